emit
picture basic/glow
burst 1
life 0.3
size 150 200
colour #a0e8ffc0 #5ab4ff00
add

emit
picture bits/smoke bits/smoke_2
burst 7
life 0.5..0.8
speed 50..170
drag 3
turn 0..360
size 26 56 68
vary 0.7..1.2
colour #ffffff #c8ecff
alpha 0.8 0.5 0

emit
picture bits/shard
burst 11
life 0.45..0.75
angle 20..160
speed 200..440
gravity 950
floor -12 0.3
spin -500..500
turn 0..360
size 26
vary 0.5..1.2
alpha 1 1 1 0

emit
picture bits/twinkle
burst 6
life 0.3..0.7
area 50 40
size 0 22 0
colour #ffffff
add
