# Fire ahead, and a thick cloud out of the tube's end.
use muzzle_orange size 1.45

emit
picture bits/smoke bits/smoke_2
burst 7
life 0.5..0.9
at -40 0
angle 160..200
speed 80..320
drag 4
turn 0..360
spin -60..60
size 18 46 58
vary 0.7..1.2
colour #fff0dc #cfc4cc
alpha 0.85 0.6 0
