emit
picture bits/smoke bits/smoke_2
rate 16
life 0.5..0.9
angle 160..185
speed 70..150
gravity -60
drag 1.5
turn 0..360
size 10 30 42
vary 0.8..1.2
colour #d8ccd2
alpha 0.7 0.4 0
