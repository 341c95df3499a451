use muzzle_orange size 1.3

emit
picture bits/spark
burst 9
life 0.1..0.22
at 16 0
angle -26..26
speed 420..760
drag 5
along
size 26 14
colour #ffe9a0 #ff8a2c00
add

emit
picture bits/smoke bits/smoke_2
burst 3
life 0.4..0.6
at 24 0
angle -20..30
speed 60..160
drag 4
turn 0..360
size 12 30 38
colour #e8dcd2
alpha 0.55 0.35 0
