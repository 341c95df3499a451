# Tongues of fire that a burning shot leaves behind.
emit
picture bits/flame bits/flame_2
rate 55
life 0.16..0.34
area 6 10
turn 0..360
speed 10..40
gravity -120
size 30 22 6
vary 0.7..1.2
colour #ffd04a #ff7a2c #c8303a
alpha 1 1 0

emit
picture basic/glow
rate 26
life 0.3..0.5
area 10 10
speed 20..80
size 8 3
colour #ffe08a #ff7a2c
alpha 1 1 0
add
