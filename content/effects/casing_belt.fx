# The cases of a machine gun pour over its shooter's shoulder.
emit
picture bits/casing
burst 2..3
life 0.7..1.1
area 6 4
angle 95..140
speed 190..330
spin 500..1300
gravity 900
floor -50 0.4
size 15
alpha 1 1 1 1 0
