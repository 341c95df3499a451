# Shines on something that can be taken until it is stopped; the coloured ones are made of it.
emit
warm 0.8
picture bits/ray
rate 5
life 1..1.5
at 0 -6
area 14 1
turn -10..10
follow
size 80 120 130
vary 0.7..1.1
colour #ffffff
alpha 0 0.4 0
add

emit
picture basic/glow
rate 2
life 1.2
follow
size 90 110
colour #ffffff70
alpha 0 1 0
add

emit
picture bits/twinkle
rate 6
life 0.5..0.9
area 30 24
angle 90
speed 14..40
follow
size 0 16 0
colour #ffffff
add
