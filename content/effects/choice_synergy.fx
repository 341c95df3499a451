# Wakes a synergy: light breathes behind what a choice box holds, with sparks around it.
emit
warm 2
picture basic/glow
rate 1.4
life 1.6
follow
size 150 190 170
colour #ffd04a
alpha 0 0.55 0
add

emit
warm 1
picture bits/twinkle
rate 12
life 0.5..1
area 70 60
follow
speed 10..40
angle 60..120
size 0 24 0
vary 0.6..1.2
colour #fff6c8 #ffc83d
add
