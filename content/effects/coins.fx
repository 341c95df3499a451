emit
picture basic/glow
burst 1
life 0.3
size 90 150
colour #ffd86ac0 #ffab2e00
add

emit
picture bits/coin
burst 9
life 0.7..1
angle 55..125
speed 260..460
gravity 1100
floor -30 0.45
spin -300..300
size 22
vary 0.75..1.1
alpha 1 1 1 0

emit
picture bits/twinkle
burst 7
life 0.3..0.8
area 46 44
size 0 22 0
colour #fff6c8
add
