# Runs over a body until it is stopped.
emit
picture bits/bolt bits/bolt_2
rate 22
life 0.07..0.14
area 26 42
turn 0..360
size 44 54
vary 0.7..1.2
colour #ffffff #8ad4ff
follow

emit
picture basic/glow
rate 12
life 0.12
area 18 30
size 60 90
colour #5ab4ff90
alpha 1 0
add
follow
