# A shower over the camera's view, with splashes where it lands.
emit
warm 1
picture bits/spark
rate 190
life 0.5..0.7
at 120 330
area 1500 420
angle 256
speed 1300..1600
along
size 64
vary 0.7..1.4
colour #cfe4ff
alpha 0.4 0.45 0.25
emit
warm 1
picture bits/ground_wave
rate 60
life 0.25..0.4
at 0 -160
area 1500 330
size 6 34
colour #d8ecff
alpha 0.6 0
