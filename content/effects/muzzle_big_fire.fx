use muzzle_orange size 1.6

emit
picture bits/flame bits/flame_2
burst 6
life 0.18..0.34
at 22 0
angle -18..18
speed 160..380
drag 4
turn -40..40
size 22 34 8
colour #fff0a0 #ff9a2c #e2453a
alpha 1 1 0
