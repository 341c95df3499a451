# A blow: a bright spark of the hit itself, then a few heavy drops that fall and stay where they land.
emit
picture bits/burst bits/burst_2
burst 1
life 0.08
turn 0..360
size 30 62 40
colour #fff8dc #ffc070

emit
picture bits/splat
burst 1
life 0.16
delay 0.03
turn 0..360
size 22 46 48
colour #d02844 #8a1a38
alpha 1 0.9 0

emit
picture bits/drop
burst 2..4
life 0.35..0.6
angle 20..160
speed 120..300
gravity 1200
floor -52 0
along
size 20 13 12
vary 0.5..1.4
colour #d02844 #7e1636
alpha 1 1 1 0
