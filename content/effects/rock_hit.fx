use landing_dust size 1.3

emit
picture bits/stone bits/stone_2
burst 10
life 0.6..0.9
angle 35..145
speed 220..460
gravity 1100
floor -6 0.35
spin -600..600
size 22
vary 0.5..1.3
alpha 1 1 1 0
