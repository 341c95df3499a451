# Rises from the healing ground as long as it lies there.
emit
picture bits/plus
rate 9
warm 0.4
life 0.8..1.3
area 190 80
angle 90
speed 50..100
follow
size 0 24 26 18
vary 0.7..1.2
colour #e6ffc8 #5dec67
alpha 1 1 1 0

emit
picture bits/twinkle
rate 14
life 0.5..0.9
area 200 85
angle 90
speed 20..70
follow
size 0 18 0
colour #eaffd0
add

emit
picture bits/ground_wave
burst 1
every 1.1
life 0.7
follow
size 120 430 500
colour #c8ffb8
alpha 0.9 0.5 0
