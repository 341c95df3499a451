emit
warm 7
picture bits/leaf
rate 2
life 5..7
at 0 300
area 1000 200
angle 200..250
speed 50..100
turn 0..360
spin -120..120
size 15
vary 0.6..1.2
alpha 0 1 1 1 0
