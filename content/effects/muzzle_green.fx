emit
picture bits/flash bits/flash_2
burst 1
life 0.07
angle 0
along
follow
size 60 80 58
vary 0.85..1.15
colour #2fae4a #2f9e5ad0

emit
picture bits/flash bits/flash_2
burst 1
life 0.06
angle 0
along
follow
size 42 54 30
colour #eaffb0 #b8ff9a

emit
picture basic/glow
burst 1
life 0.09
at 14 0
follow
size 110 130
colour #6affa0a0 #2fae4a00
add

emit
picture bits/plus
burst 1..2
life 0.3..0.45
at 22 0
angle 10..70
speed 50..110
size 9 12 6
colour #b8ff9a
alpha 1 1 0

# lights up the ground and whoever stands near
emit
picture basic/glow
burst 1
life 0.08
at 30 -20
size 300 260
colour #7ef07a48 #7ef07a00
add
