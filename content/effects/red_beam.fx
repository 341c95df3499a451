# Warns of an attack: red light gathers and flares.
emit
picture basic/glow
burst 1
life 0.6
follow
size 30 90 150 20
colour #ff3a3ad0
alpha 0.3 1 1
add

emit
picture bits/twinkle
burst 1
life 0.6
follow
spin 120
size 0 50 86 0
colour #ffe0d0 #ff3a3a
add

emit
picture bits/wave
burst 1
life 0.5
follow
size 190 20
colour #ff5a4a
alpha 0 1
