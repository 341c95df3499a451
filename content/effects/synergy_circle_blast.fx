# The round robot lets the cold out: a flash, a wave along the street, splinters thrown up all around. The robot itself stays in sight.
emit
picture basic/glow
burst 1
life 0.35
at 0 40
size 420 760
colour #c8f4ffd0 #3d8bff00
add

emit
picture bits/ground_wave
burst 1
life 0.4
size 120 700 780
colour #ffffff #7fe0ff
alpha 1 0.8 0

emit
picture bits/ground_wave
burst 1
delay 0.1
life 0.5
size 80 560 700
colour #c8f4ff
alpha 0.9 0.5 0

emit
picture bits/smoke bits/smoke_2
burst 12
life 0.5..0.8
area 250 90
angle 60..120
speed 20..90
turn 0..360
size 40 90 110
vary 0.7..1.2
colour #ffffff #bfeaff
alpha 0.75 0.5 0

emit
picture synergy/spikes synergy/spikes_2
burst 6
delay 0.06
life 0.6..0.9
at -210 0
area 110 95
turn -6..6
size 0 130 124 124 118 110
vary 0.6..1.1
alpha 1 1 1 1 0

emit
picture synergy/spikes synergy/spikes_2
burst 6
delay 0.06
life 0.6..0.9
at 210 0
area 110 95
turn -6..6
size 0 130 124 124 118 110
vary 0.6..1.1
alpha 1 1 1 1 0

emit
picture bits/shard
burst 20
delay 0.06
life 0.6..0.9
area 200 70
angle 30..150
speed 300..640
gravity 1100
spin -500..500
turn 0..360
size 34
vary 0.5..1.3
alpha 1 1 1 0

emit
picture bits/bolt bits/bolt_2
burst 12
every 0.09
time 0.28
life 0.1..0.16
area 270 90
turn 0..360
size 90 110
vary 0.7..1.2
colour #ffffff #8ad4ff
