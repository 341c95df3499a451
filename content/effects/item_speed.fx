use upgrade size 0.8 colour #9ae8ff

emit
picture bits/chevron
burst 3
every 0.1
time 0.25
life 0.5..0.7
area 36 30
angle 90
speed 110..190
follow
size 12 20 14
colour #d8faff #5ac8ff
alpha 1 1 0
