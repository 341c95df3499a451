# An empty case hops out backwards and comes to rest by the shooter's boots.
emit
picture bits/casing
burst 1
life 0.7..0.9
angle 105..135
speed 170..250
spin 500..1100
gravity 900
floor -50 0.35
size 13
alpha 1 1 1 1 0

emit
picture bits/smoke
burst 1
life 0.35
angle 80..110
speed 30
size 5 16
colour #ffffff
alpha 0.4 0
