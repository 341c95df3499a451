# Dust flies up over the whole of a struck mark, 200 units wide.
emit
picture bits/ground_wave
burst 1
life 0.4
size 130 215 225
colour #fff0dc
alpha 0.9 0.6 0

emit
picture bits/smoke bits/smoke_2
burst 14
life 0.45..0.85
area 82 30
angle 55..125
speed 40..150
gravity 60
drag 3
turn 0..360
spin -50..50
size 18 44 56
vary 0.7..1.2
colour #f0e2d0 #cdbdb6
alpha 0.85 0.6 0

emit
picture bits/stone bits/stone_2
burst 6
life 0.5..0.8
area 70 20
angle 50..130
speed 140..330
gravity 1000
floor -8 0.3
spin -600..600
size 13
vary 0.6..1.2
alpha 1 1 1 0
