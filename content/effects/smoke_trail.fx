emit
picture bits/smoke bits/smoke_2
rate 60
life 0.35..0.6
speed 8..24
turn 0..360
size 12 26 32
vary 0.8..1.2
colour #ffd08a #eadfe0 #c8bec8
alpha 0.9 0.6 0
