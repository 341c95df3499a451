# Behind the wheels of a car at full speed.
emit
picture bits/smoke bits/smoke_2
rate 34
area 24 6
life 0.45..0.9
angle 150..182
speed 120..330
drag 2
turn 0..360
spin -80..80
size 18 52 76
vary 0.7..1.3
colour #efdcc6 #cbb8ae
alpha 0.75 0.45 0

emit
picture bits/stone bits/stone_2
rate 12
life 0.35..0.6
angle 120..170
speed 200..420
gravity 900
floor -8 0.3
spin -600..600
size 9
vary 0.6..1.2
alpha 1 1 0
