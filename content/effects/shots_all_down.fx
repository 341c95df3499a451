# A ring closes in on the ground, then everything within is struck down.
emit
picture bits/ground_wave
burst 1
life 0.3
size 900 240
colour #8ad4ff #ffffff
alpha 0.2 1

emit
picture bits/ground_wave
burst 1
delay 0.3
life 0.45
size 120 900 980
colour #ffffff #5ab4ff
alpha 1 0.8 0

emit
picture bits/ground_wave
burst 1
delay 0.38
life 0.45
size 80 700 760
colour #bfe6ff
alpha 0.8 0.5 0

emit
picture lightning/bolt_1 lightning/bolt_2
burst 7
delay 0.3
life 0.12..0.3
at 0 150
area 330 110
size 320 330
colour #d8f0ff
alpha 1 1 0

emit
picture basic/glow
burst 1
delay 0.3
life 0.35
size 700 900
colour #6ac0ffa0 #3a7aff00
add
