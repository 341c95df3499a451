# Golden streaks round a hunter whose shots come faster.
emit
warm 0.2
picture bits/spark
rate 16
life 0.25..0.4
area 34 44
angle 88..92
speed 120..220
along
follow
size 34 12
colour #fff2a0 #ffc02e
alpha 0 0.9 0

emit
picture basic/glow
rate 4
life 0.7
follow
size 110 140
colour #ffd04a48
alpha 0 1 0
add
