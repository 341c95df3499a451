emit
picture bits/smoke bits/smoke_2
burst 7
life 0.4..0.7
angle -8..18
speed 60..230
drag 4.5
turn 0..360
size 12 30 38
vary 0.7..1.2
colour #f2e4d2 #d8c8bc
alpha 0.8 0.5 0

emit
picture bits/smoke bits/smoke_2
burst 7
life 0.4..0.7
angle 162..188
speed 60..230
drag 4.5
turn 0..360
size 12 30 38
vary 0.7..1.2
colour #f2e4d2 #d8c8bc
alpha 0.8 0.5 0

emit
picture bits/stone bits/stone_2
burst 5
life 0.4..0.6
angle 45..135
speed 90..210
gravity 700
floor 0 0.3
spin -400..400
size 9
vary 0.6..1.1
alpha 1 1 0
