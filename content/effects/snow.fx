# Falls over the camera's view; wider than it, so that a running squad never leaves it behind.
emit
warm 8
picture basic/disc
rate 60
life 6..8
at 0 420
area 1700 160
angle 245..285
speed 90..160
size 7
vary 0.5..1.5
colour #ffffff
alpha 0 0.85 0.85 0
emit
warm 6
picture basic/disc
rate 9
life 3..4
at 200 420
area 1700 100
angle 240..265
speed 230..300
size 15
vary 0.6..1.2
colour #f4f8ff
alpha 0 0.55 0.55 0
