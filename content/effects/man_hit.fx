emit
picture bits/burst
burst 1
life 0.13
turn 0..360
size 30 62 54
colour #ff5a5a #d8304a
alpha 1 0.7

emit
picture bits/burst_2
burst 1
life 0.11
turn 0..360
size 22 40 20
colour #ffffff

emit
picture bits/spark
burst 6
life 0.2..0.32
speed 180..360
drag 3
along
size 22 10
colour #ffd0c0 #ff5a5a
alpha 1 1 0
