# Sticky blue light that holds what it catches.
emit
picture basic/glow
burst 1
life 0.5
size 260 320
colour #6a8affb0 #4a4aff00
add

emit
picture bits/ground_wave
burst 2
life 0.35..0.55
size 40 240 270
colour #b0c8ff #6a7aff
alpha 1 0.7 0

emit
picture bits/bolt bits/bolt_2
burst 10
life 0.25..0.6
area 70 26
turn 0..360
spin -90..90
size 50 74 50
vary 0.7..1.2
colour #ffffff #9ab8ff
alpha 1 0.4 1 0
