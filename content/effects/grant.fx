# A grant has arrived: a flash, a ring, light and paper in the house's colours.
emit
picture basic/glow
burst 1
life 0.5
size 300 1100
colour #fff2c8
alpha 0.9 0
add

emit
picture bits/wave
burst 1
life 0.6
size 200 900 1100
colour #ffe6a0
alpha 1 0.5 0

emit
picture bits/spark
burst 40
life 0.4..0.8
area 260 120
speed 500..1100
drag 2.5
along
size 90 30
colour #ffe9a8
alpha 1 1 0
add

emit
picture bits/twinkle
burst 26
life 0.6..1.6
area 330 190
speed 30..120
spin -120..120
size 0 46 0
vary 0.5..1.3
colour #fff6c8
add
use confetti size 2
