emit
picture bits/wave
burst 3
every 0.25
time 0.6
life 0.9
size 10 420 520
colour #8affc8 #3ad8a0
alpha 0.5 0.3 0
