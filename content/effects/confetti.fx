# A gift, a win: paper in the house's colours.
emit
picture basic/white
burst 46
life 1.1..1.9
angle 40..140
speed 260..640
gravity 520
drag 1.6
turn 0..360
spin -500..500
follow
size 9
vary 0.7..1.4
colour #ffab2e
alpha 1 1 1 0

emit
picture basic/white
burst 36
life 1.1..1.9
angle 40..140
speed 260..640
gravity 520
drag 1.6
turn 0..360
spin -500..500
follow
size 9
vary 0.7..1.4
colour #5dd0ff
alpha 1 1 1 0

emit
picture bits/twinkle
burst 12
life 0.5..1.2
area 150 90
follow
size 0 34 0
colour #fff6c8
add
