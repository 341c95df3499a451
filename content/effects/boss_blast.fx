use explosion_large

emit
picture bits/stone bits/stone_2
burst 12
life 0.8..1.2
angle 30..150
speed 400..760
gravity 1200
floor -10 0.3
spin -600..600
size 26
vary 0.6..1.4
alpha 1 1 1 0
