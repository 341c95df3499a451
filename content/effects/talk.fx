emit
picture bits/twinkle
burst 6
life 0.25..0.5
area 36 20
size 0 20 0
colour #ffffff

emit
picture bits/wave
burst 1
life 0.3
size 20 100 120
colour #ffffff
alpha 0.7 0
