emit
picture bits/smoke bits/smoke_2
rate 60
time 0.1
life 0.35..0.7
area 16 3
angle 60..170
speed 20..90
gravity -24
drag 2.5
turn 0..360
size 10 26 36
vary 0.7..1.2
colour #f2e4d2 #d8c8bc
alpha 0.75 0.45 0
