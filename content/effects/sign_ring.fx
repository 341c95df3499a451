# The burst of light behind the signs; each gives it a colour.
emit
picture basic/glow
burst 1
life 0.35
follow
size 120 230
colour #ffffffa0 #ffffff00
add

emit
picture bits/wave
burst 1
life 0.35
follow
size 40 170 200
alpha 1 0.7 0

emit
picture bits/spark
burst 10
life 0.25..0.45
angle 0..360
speed 200..340
drag 3
along
size 40 14
alpha 1 1 0
add
