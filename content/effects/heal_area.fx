use heal size 1.6

emit
picture bits/ground_wave
burst 1
life 0.5
at 0 -40
size 40 190 220
colour #a8ff9a
alpha 0.9 0.5 0
