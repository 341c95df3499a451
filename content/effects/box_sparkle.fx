# A box of the two best classes glitters on its way down.
emit
picture basic/glow
rate 14
life 0.35
size 150 60
colour #ffc860
alpha 0.5 0
follow
add

emit
picture bits/twinkle
rate 55
life 0.4..0.8
area 40 40
angle 60..120
speed 20..120
size 0 34 0
vary 0.6..1.2
colour #fff2b0
add
