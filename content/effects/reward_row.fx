# A reward is taken from a list.
emit
picture basic/glow
burst 1
life 0.5
size 500 900
colour #ffe08a
alpha 0.6 0
add

emit
picture bits/twinkle
burst 16
life 0.4..1
area 340 36
speed 20..90
size 0 34 0
vary 0.6..1.2
colour #fff6c8
add
