# The ice round a monster breaks.
emit
picture bits/shard
burst 14
life 0.5..0.8
area 26 44
angle 10..170
speed 120..330
gravity 950
floor -60 0.3
spin -500..500
turn 0..360
size 30
vary 0.5..1.2
alpha 1 1 1 0

emit
picture bits/smoke
burst 5
life 0.4..0.6
area 24 36
speed 20..70
turn 0..360
size 22 48
colour #e0f6ff
alpha 0.7 0
