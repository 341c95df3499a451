emit
picture bits/plus
rate 26
life 0.3..0.55
area 8 8
speed 10..40
gravity -60
size 10 16 6
vary 0.7..1.2
colour #d8ffd0 #6ee05a
alpha 1 1 0
