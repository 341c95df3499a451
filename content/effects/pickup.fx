# A pickup reaches the leader.
emit
picture basic/glow
burst 1
life 0.18
size 50 90
colour #ffe08ab0 #ffb84a00
add

emit
picture bits/twinkle
burst 4
life 0.2..0.4
speed 60..170
drag 3
size 8 20 0
vary 0.7..1.2
colour #fff6c8
add
