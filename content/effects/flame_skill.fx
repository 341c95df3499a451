emit
picture basic/glow
burst 1
life 0.5
size 300 420
colour #ff8a2cb0 #ff5a2c00
add

emit
picture bits/smoke bits/smoke_2
burst 26
life 0.35..0.65
angle 0..360
speed 180..520
drag 3
turn 0..360
spin -200..200
size 36 92 70
vary 0.7..1.2
colour #ffe87a #ff9a2c #d83a3a #7a3048
alpha 1 1 0.8 0

emit
picture bits/flame bits/flame_2
burst 14
life 0.4..0.8
area 120 40
angle 80..100
speed 90..240
turn -15..15
size 34 52 10
colour #fff3a0 #ffab2c #e2453a
alpha 1 1 0
