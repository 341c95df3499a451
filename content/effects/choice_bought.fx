# A card has been bought.
emit
picture basic/glow
burst 1
life 0.45
size 120 420
colour #fff2b0
alpha 0.9 0
add

emit
picture bits/twinkle
burst 26
life 0.5..0.9
area 100 150
angle 0..360
speed 40..260
drag 3
spin -90..90
size 10 34 0
vary 0.6..1.3
colour #ffffff #ffd04a
add
