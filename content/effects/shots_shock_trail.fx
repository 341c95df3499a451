emit
picture bits/bolt bits/bolt_2
rate 34
life 0.08..0.18
area 20 20
turn 0..360
size 38 50
vary 0.7..1.2
colour #ffffff #c08aff
alpha 1 1 0
