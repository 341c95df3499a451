# The air at full speed, across the whole picture.
emit
picture hit/speed_line
rate 30
at 1300 0
area 200 520
life 0.5..0.75
angle 180
speed 3600..4800
along
follow
size 300 420
vary 0.5..1.3
colour #fff6e2
alpha 0 0.75 0.6 0
add
