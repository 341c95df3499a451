emit
picture basic/glow
burst 1
life 0.6
follow
size 130 170
colour #6aff8a70
alpha 0 1 0
add

emit
picture bits/plus
burst 3
every 0.12
time 0.3
life 0.6..0.9
area 36 26
angle 90
speed 60..110
follow
size 0 17 19 15
vary 0.7..1.2
colour #d8ffb0 #5dec67
alpha 1 1 1 0

emit
picture bits/twinkle
burst 5
life 0.3..0.7
area 42 50
follow
size 0 16 0
colour #eaffd0
add
