# Burnt ground, as wide as the blast, that the street forgets after some seconds.
emit
picture bits/scorch
burst 1
life 4.5
size 250 270 270 270
colour #2a1a30
alpha 0 0.62 0.58 0.5 0.35 0

emit
picture bits/glow_ground
burst 1
life 0.9
size 200 220
colour #ff8a3c #e2453a
alpha 0.7 0
add
