# Splinters and cold air behind an icy shot.
emit
picture basic/glow
rate 40
life 0.25..0.4
size 30 12
colour #8fe0ff90 #4aa8ff00
add

emit
picture bits/twinkle
rate 24
life 0.25..0.5
area 8 14
speed 10..50
turn 0..90
size 16 20 4
vary 0.6..1.2
colour #ffffff #aee8ff
alpha 1 1 0
