emit
picture bits/smoke bits/smoke_2
rate 46
time 0.22
life 0.35..0.65
area 12 4
angle 130..185
speed 30..150
gravity -30
drag 3
turn 0..360
spin -50..50
size 12 34 42
vary 0.7..1.2
colour #f2e4d2 #d8c8bc
alpha 0.8 0.55 0

emit
picture bits/spark
burst 5
life 0.18..0.3
area 10 40
at -10 48
angle 180
speed 300..520
along
size 70 30
colour #ffffff
alpha 0.55 0
