# The end of a mutant: a flash, a burst that hangs in the air for a moment, and dust where the body comes down.
emit
picture basic/glow
burst 1
life 0.16
size 150 210
colour #ffd890b0 #ff6a4a00
add

emit
picture bits/burst bits/burst_2
burst 1
life 0.11
turn 0..360
size 60 130 90
colour #fffbe6 #ffb45a

emit
picture bits/splat
burst 2
life 0.2..0.32
area 14 14
turn 0..360
size 40 86 94
colour #c81e3c #701434
alpha 1 1 0

emit
picture bits/drop
burst 5..7
life 0.5..0.85
angle 15..165
speed 160..430
gravity 1200
floor -56 0
along
size 26 18 17
vary 0.5..1.5
colour #c81e3c #701434
alpha 1 1 1 1 0

emit
picture bits/smoke bits/smoke_2
burst 5
delay 0.34
life 0.35..0.55
at 0 -48
area 46 6
angle 10..170
speed 20..80
turn 0..360
size 18 46
colour #efe2d4
alpha 0.75 0
