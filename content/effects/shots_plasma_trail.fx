emit
picture basic/glow
rate 30
life 0.3..0.5
area 8 8
speed 5..30
size 38 10
colour #ff8af0a0 #b03cff00
add

emit
picture bits/twinkle
rate 12
life 0.3..0.5
area 22 22
speed 10..40
turn 0..90
size 6 18 4
colour #ffffff #ffb0f4
alpha 1 1 0
