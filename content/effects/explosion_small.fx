emit
picture basic/glow
burst 1
life 0.22
size 150 190
colour #ffd68ae0 #ff7a2c00
add

emit
picture bits/smoke bits/smoke_2
burst 6
life 0.45..0.75
angle 0..360
speed 50..150
gravity -60
drag 3
turn 0..360
spin -60..60
size 24 48 56
vary 0.7..1.2
colour #8a7a8c #a598a6
alpha 0.9 0.6 0

emit
picture bits/smoke bits/smoke_2
burst 8
life 0.2..0.36
angle 0..360
speed 70..210
drag 4
turn 0..360
size 24 48 34
vary 0.8..1.2
colour #ffe07a #ff9a2c #d8403a
alpha 1 1 0

emit
picture bits/burst
burst 1
life 0.1
turn 0..360
size 50 92 80
colour #fff6c8 #ffd060
alpha 1 0.6

emit
picture bits/spark
burst 8
life 0.2..0.42
angle 0..360
speed 240..560
gravity 500
drag 3
along
size 26 10
colour #fff2b0 #ff9a3c
alpha 1 1 0
