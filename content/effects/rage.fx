# Red heat round a strengthened hunter until it is stopped.
emit
warm 0.2
picture bits/flame bits/flame_2
rate 20
life 0.35..0.6
at 0 -40
area 36 8
angle 86..94
speed 90..170
turn -6..6
follow
size 20 30 6
vary 0.7..1.2
colour #ff8a4a #e2303a
alpha 0 0.75 0

emit
picture basic/glow
rate 4
life 0.7
follow
size 130 160
colour #ff4a3a60
alpha 0 1 0
add
