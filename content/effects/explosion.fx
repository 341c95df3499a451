use explosion_small size 2.2

emit
picture bits/wave
burst 1
life 0.3
size 60 250 300
colour #fff0d0
alpha 0.8 0.4 0

emit
picture bits/stone bits/stone_2 bits/metal
burst 9
life 0.6..1
angle 35..145
speed 260..560
gravity 1100
floor -10 0.35
spin -700..700
size 18
vary 0.5..1.2
alpha 1 1 1 0

emit
picture bits/smoke bits/smoke_2
burst 7
delay 0.08
life 0.7..1.2
area 40 16
angle 60..120
speed 50..170
drag 2
turn 0..360
spin -50..50
size 40 84 104
vary 0.7..1.2
colour #6e6278 #978a9a
alpha 0 0.75 0.45 0
