emit
picture bits/wave
burst 1
life 0.4
size 30 300 380
colour #ffffff #bfe6ff
alpha 1 0.6 0

emit
picture bits/wave
burst 1
delay 0.07
life 0.4
size 20 220 300
colour #9ad8ff
alpha 0.8 0.4 0
