emit
picture bits/splat
burst 1
life 0.2
turn 0..360
size 20 46 50
colour #8fdc3a #5faa2c
alpha 1 0.9 0

emit
picture bits/drop
burst 8
life 0.25..0.5
angle 10..170
speed 90..260
gravity 700
along
size 15 8
vary 0.7..1.3
colour #b8f04a #5faa2c

emit
picture bits/bubble
burst 3
life 0.4..0.6
angle 60..120
speed 30..70
size 8 14 16
colour #c8ff7a
alpha 1 1 0
