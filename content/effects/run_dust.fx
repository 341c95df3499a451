emit
picture bits/smoke bits/smoke_2
burst 2
life 0.3..0.5
area 8 2
angle 120..170
speed 20..70
drag 3
turn 0..360
size 7 18 22
vary 0.7..1.2
colour #e6d6c4
alpha 0.6 0.4 0
