# A box springs open.
emit
picture basic/glow
burst 1
life 0.35
size 90 220
colour #ffffff
alpha 0.7 0
add

emit
picture bits/spark
burst 10
life 0.2..0.4
angle 20..160
speed 200..420
drag 3
along
size 40 14
colour #ffffff
alpha 1 0
add
