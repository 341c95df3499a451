use ground_fire size 1.4

emit
picture bits/smoke bits/smoke_2
rate 7
life 1..1.6
at 0 50
area 26 8
angle 80..110
speed 50..90
turn 0..360
spin -40..40
size 26 60 84
colour #6a5f74 #8a8094
alpha 0 0.6 0.4 0
