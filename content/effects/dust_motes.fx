emit
warm 6
picture basic/glow
rate 5
life 4..6
area 960 400
angle -30..30
speed 6..24
size 6 11 6
vary 0.6..1.5
colour #fff0c8
alpha 0 0.4 0.15 0.4 0
add
