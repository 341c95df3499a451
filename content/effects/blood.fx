emit
picture bits/splat
burst 1
life 0.16
turn 0..360
size 18 44 48
colour #d8304a #a01c3c
alpha 1 0.9 0

emit
picture bits/drop
burst 7..10
life 0.3..0.55
angle -30..80
speed 120..340
gravity 900
along
size 18 9
vary 0.6..1.3
colour #e83a50 #8f1c3c
alpha 1 1 0
