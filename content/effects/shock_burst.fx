emit
picture basic/glow
burst 1
life 0.22
size 140 190
colour #6ac0ffd0 #3a7aff00
add

emit
picture bits/bolt bits/bolt_2
burst 7
life 0.1..0.24
area 24 24
turn 0..360
size 56 78
vary 0.7..1.2
colour #ffffff #7ac8ff
alpha 1 1 0

emit
picture bits/spark
burst 9
life 0.2..0.4
speed 180..420
gravity 500
along
size 18 8
colour #e0f8ff #5ab4ff
alpha 1 1 0
add
