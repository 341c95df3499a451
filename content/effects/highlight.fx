# Sparkles round a button or a row until it is stopped.
emit
warm 0.5
picture bits/twinkle
rate 9
life 0.5..0.9
area 44 30
follow
spin -60..60
size 0 22 0
vary 0.6..1.2
colour #fff6c8 #ffd060
add
