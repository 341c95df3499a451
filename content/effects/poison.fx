emit
warm 0.4
picture basic/glow
rate 5
life 0.9
area 30 8
size 70 100
colour #7ad43a50
alpha 0 1 0
follow

emit
picture bits/bubble
rate 12
life 0.6..1.1
area 34 10
angle 80..100
speed 24..60
size 5 12 14
vary 0.6..1.3
colour #b8f04a
alpha 0 1 1 0
