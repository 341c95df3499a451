emit
warm 6
picture basic/glow
rate 9
life 4..6
area 960 400
angle -30..30
speed 6..24
size 5 8 5
vary 0.6..1.5
colour #fff0c8
alpha 0 0.5 0.2 0.5 0
add
