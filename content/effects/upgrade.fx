# Something was put on, bought or improved. Tint it by the object's colour.
emit
picture basic/glow
burst 1
life 0.5
follow
size 120 280
colour #ffffffa0
alpha 1 0
add

emit
picture bits/wave
burst 1
life 0.4
follow
size 40 220 260
colour #ffffff
alpha 1 0.6 0

emit
picture bits/twinkle
burst 14
life 0.4..0.9
speed 90..260
drag 3
follow
spin -120..120
size 0 30 0
vary 0.6..1.2
colour #ffffff
add

emit
picture bits/spark
burst 16
life 0.25..0.5
speed 260..460
drag 3
follow
along
size 40 14
colour #ffffff
alpha 1 1 0
add
