use revive size 0.9

emit
picture bits/chevron
burst 3
every 0.12
time 0.4
life 0.6..0.8
at 0 -20
area 40 20
angle 90
speed 130..220
follow
size 12 26 20
vary 0.7..1.2
colour #fffbd0 #ffb82e
alpha 1 1 0
