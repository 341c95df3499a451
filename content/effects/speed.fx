emit
warm 0.2
picture bits/spark
rate 24
life 0.16..0.3
at -10 0
area 22 48
angle 180
speed 320..560
along
size 64 24
colour #e0fbff #6ad0ff
alpha 0 0.8 0
