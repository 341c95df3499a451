emit
picture basic/glow
burst 1
life 0.14
size 60 90
colour #ffd27ac0 #ff8a2c00
add

emit
picture bits/burst bits/burst_2
burst 1
life 0.11
turn 0..360
size 26 48 40
colour #ff9a2c #ff6a2c
alpha 1 0.8

emit
picture bits/burst bits/burst_2
burst 1
life 0.1
turn 0..360
size 18 32 14
colour #fffbe0

emit
picture bits/spark
burst 5..8
life 0.14..0.3
angle 0..360
speed 160..420
gravity 500
drag 3
along
size 20 10
colour #fff2b0 #ff9a3c
alpha 1 1 0
