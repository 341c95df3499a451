use ice_burst size 1.5

emit
picture bits/wave
burst 1
life 0.4
size 60 260 300
colour #d8f6ff
alpha 0.9 0.5 0
