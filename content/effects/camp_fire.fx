# What rises from the fire of the camp: sparks, and a thin smoke.
emit
warm 4
picture bits/smoke bits/smoke_2
rate 2.4
at 0 90
life 2.6..3.6
angle 80..104
speed 34..54
size 26 90
colour #6a5a78 #3a3458
alpha 0 0.28 0.16 0
spin -20..20
emit
warm 3
picture basic/glow
rate 9
at 0 40
area 22 6
life 1..2.2
angle 74..110
speed 50..130
size 7 3
vary 0.6..1.4
colour #ffe08a #ff6a2c
alpha 1 0.9 0
add
