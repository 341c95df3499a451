use blood size 1.35

emit
picture bits/drop
burst 8
life 0.4..0.7
angle 40..140
speed 200..420
gravity 1000
along
size 20 10
vary 0.6..1.4
colour #c8283e #7a1638
alpha 1 1 0

emit
picture bits/haze
burst 3
life 0.35
speed 20..60
size 30 70
colour #b8243c
alpha 0.6 0
