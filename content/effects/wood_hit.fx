emit
picture bits/splinter
burst 7
life 0.5..0.8
angle 25..155
speed 160..380
gravity 1000
floor -36 0.35
spin -700..700
turn 0..360
size 24
vary 0.5..1.2
alpha 1 1 1 0

emit
picture bits/smoke bits/smoke_2
burst 4
life 0.3..0.5
speed 30..90
turn 0..360
size 14 32
colour #ecd8bc
alpha 0.7 0
