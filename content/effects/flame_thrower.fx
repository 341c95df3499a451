# A roaring cone to the right until it is stopped.
emit
picture basic/glow
rate 24
life 0.35
angle -5..5
speed 560
size 60 150
colour #ff8a2c60 #ff5a2c00
add

emit
picture bits/smoke bits/smoke_2
rate 50
life 0.4..0.52
angle -9..9
speed 480..620
drag 0.8
turn 0..360
spin -200..200
size 14 60 82
vary 0.8..1.15
colour #ffb03c #ff7a2c #d83a3a #8a3048
alpha 0.9 0.95 0.75 0

emit
picture bits/smoke bits/smoke_2
rate 44
life 0.26..0.36
angle -5..5
speed 480..620
turn 0..360
size 9 32 38
colour #ffffe0 #ffe87a #ffb03c
alpha 1 0.95 0

emit
picture bits/spark
rate 22
life 0.3..0.5
angle -13..13
speed 500..760
along
size 14 6
colour #fff0a0 #ff8a2c
alpha 1 1 0
add
