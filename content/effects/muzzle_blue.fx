emit
picture bits/flash bits/flash_2
burst 1
life 0.07
angle 0
along
follow
size 60 82 58
vary 0.85..1.15
colour #2c7bff #2c5affd0

emit
picture bits/flash bits/flash_2
burst 1
life 0.06
angle 0
along
follow
size 42 56 30
colour #d8faff #a0ecff

emit
picture basic/glow
burst 1
life 0.09
at 14 0
follow
size 110 130
colour #4aa8ffb0 #1c6aff00
add

emit
picture bits/spark
burst 2..4
life 0.1..0.2
at 20 0
angle -24..24
speed 260..520
drag 4
along
size 16 10
colour #c8f4ff #3c9aff00
add

# lights up the ground and whoever stands near
emit
picture basic/glow
burst 1
life 0.08
at 30 -20
size 300 260
colour #58b4ff48 #58b4ff00
add
