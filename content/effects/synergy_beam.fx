# Sparks along a beam of lightning and light at its mouth.
emit
picture basic/glow
rate 24
time 0.35
life 0.1
follow
size 90 120
colour #e0c8ff90 #8a5aff00
add

emit
picture bits/bolt bits/bolt_2
rate 60
time 0.35
life 0.08..0.16
at 620 0
area 600 26
turn 0..360
size 50 64
vary 0.7..1.3
colour #ffffff #c08aff
follow
