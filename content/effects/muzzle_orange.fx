# The tongue of fire at a gun's mouth. It points where the object points.
emit
picture bits/flash bits/flash_2
burst 1
life 0.07
angle 0
along
follow
size 62 84 60
vary 0.85..1.15
colour #ff7a1c #ff5a1cd0

emit
picture bits/flash bits/flash_2
burst 1
life 0.06
angle 0
along
follow
size 42 56 30
colour #ffe27a #ffd060

emit
picture basic/glow
burst 1
life 0.09
at 14 0
follow
size 110 130
colour #ffab4ab0 #ff7a1c00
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
colour #ffe9a0 #ff9a3c00
add

# lights up the ground and whoever stands near
emit
picture basic/glow
burst 1
life 0.08
at 30 -20
size 300 260
colour #ff9a3c48 #ff9a3c00
add
