# Someone appears, or leaves, in a column of light.
emit
picture bits/ray
burst 5
life 0.45..0.6
at 0 -60
area 20 1
turn -3..3
size 140 280 300
colour #d8f6ff #6ac0ff
alpha 0.6 0.4 0
add

emit
picture bits/ground_wave
burst 2
life 0.3..0.5
at 0 -54
size 30 150 190
colour #e0fbff
alpha 1 0.6 0

emit
picture bits/spark
burst 14
life 0.3..0.6
at 0 -30
area 30 30
angle 90
speed 160..380
along
size 30 12
colour #ffffff #6ac0ff
alpha 1 1 0
add
