emit
picture basic/glow
burst 1
life 0.35
follow
size 120 240
colour #ffc85ac0 #ff8a2c00
add

emit
picture bits/wave
burst 1
life 0.35
follow
size 40 190 220
colour #fff0b0 #ffb03c
alpha 1 0.7 0

emit
picture bits/spark
burst 14
life 0.25..0.45
angle 0..360
speed 220..380
drag 3
along
size 44 16
colour #fff6c8 #ffab2e
alpha 1 1 0
add
