# A box springs open, and it was a good one.
emit
picture basic/glow
burst 1
life 0.7
size 180 520
colour #ffd060
alpha 1 0
add

emit
picture bits/wave
burst 1
life 0.5
size 60 300 380
colour #ffe6a0
alpha 1 0.5 0

emit
picture bits/ray
burst 9
life 0.8..1.4
at 0 -20
area 40 4
turn -60..60
size 120 300 340
colour #ffdf9a
alpha 0 0.6 0
add

emit
picture bits/twinkle
burst 20
life 0.5..1.2
speed 80..300
drag 3
size 0 40 0
vary 0.5..1.2
colour #fff6c8
add

emit
picture bits/spark
burst 18
life 0.3..0.6
angle 10..170
speed 300..620
drag 3
along
size 60 20
colour #ffe08a
alpha 1 1 0
add
