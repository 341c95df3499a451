use ice_burst size 1.5

emit
picture bits/ground_wave
burst 1
life 0.4
size 80 330 390
colour #d8f6ff
alpha 0.9 0.5 0
