# Air of a burning street; lay it over the camera's view.
emit
warm 5
picture basic/glow
rate 9
life 3..5
area 960 420
angle 50..110
speed 24..70
size 4 8 3
colour #ffd08a #ff7a3c
alpha 0 0.9 0.5 0.9 0
add
