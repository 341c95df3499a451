# Burns until it is stopped.
emit
warm 0.25
picture basic/glow
rate 5
life 0.6
at 0 16
size 130 160
colour #ff8a2c66
alpha 0 1 0
add
follow

emit
picture bits/flame bits/flame_2
rate 20
life 0.35..0.6
area 36 5
angle 84..96
speed 30..80
turn -10..10
size 26 34 8
vary 0.7..1.3
colour #ff8a2c #f0582c #c8303a
alpha 0.9 1 0

emit
picture bits/flame bits/flame_2
rate 14
life 0.25..0.4
area 26 4
angle 84..96
speed 20..50
turn -10..10
size 16 22 5
vary 0.7..1.2
colour #fff3a0 #ffc83c #ff9a2c
alpha 1 1 0

emit
picture basic/glow
rate 9
life 0.6..1.1
area 34 8
angle 70..110
speed 70..150
size 7 3
colour #ffe08a #ff7a2c
alpha 1 1 0
add
