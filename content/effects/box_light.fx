# The counter of the shop: light stands behind its boxes.
emit
warm 1
picture bits/ray
rate 9
life 1.2..1.9
at 0 -60
area 230 4
turn -12..12
follow
size 260 420 460
vary 0.7..1.2
colour #ffdf9a
alpha 0 0.3 0
add

emit
warm 1
picture bits/twinkle
rate 12
life 0.7..1.3
area 260 110
angle 90
speed 12..50
follow
size 0 26 0
colour #fff6c8
add
