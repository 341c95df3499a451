emit
picture bits/ray
burst 7
life 0.7..1
at 0 -50
area 34 2
turn -8..8
follow
size 90 260 300
vary 0.7..1.1
colour #fff3b0 #ffd060
alpha 0 0.26 0
add

emit
picture basic/glow
burst 1
life 0.8
follow
size 160 260
colour #ffd06a80
alpha 0 1 0
add

emit
picture bits/ground_wave
burst 2
life 0.4..0.7
at 0 -40
size 30 200 240
colour #fff0b0
alpha 1 0.6 0

emit
picture bits/twinkle
rate 30
time 0.6
life 0.5..0.9
area 46 50
angle 90
speed 50..140
follow
size 0 22 0
colour #fff6c8
add
