# The mouth of the plasma beam, and light that races along it.
emit
picture basic/glow
rate 30
life 0.12
size 190 240
colour #ff9af4c0 #b03cff00
add
follow

emit
picture bits/bolt bits/bolt_2
rate 40
life 0.1..0.2
at 560 0
area 560 34
turn 0..360
size 70 90
vary 0.7..1.2
colour #ffffff #ff9af4
follow

emit
picture bits/spark
rate 50
life 0.3..0.6
angle -6..6
speed 1400..2200
along
follow
size 60 30
colour #ffffff #ffb0f4
alpha 1 1 0
add
