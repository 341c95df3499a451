# Great lightning that strikes the same spot three times.
emit
picture lightning/bolt_1 lightning/bolt_2
burst 1
every 0.22
time 0.5
life 0.16..0.2
at 0 205
turn -4..4
size 470 490
alpha 1 1 0.8 0

emit
picture bits/ground_wave
burst 1
every 0.22
time 0.5
life 0.35
size 60 360 400
colour #ffffff #b06cff
alpha 1 0.6 0

emit
picture basic/glow
burst 1
every 0.22
time 0.5
life 0.25
at 0 20
size 260 340
colour #b08affc0 #6a4aff00
add

emit
picture bits/spark
burst 14
every 0.22
time 0.5
life 0.25..0.5
angle 20..160
speed 240..620
gravity 900
along
size 26 10
colour #ffffff #b08aff
alpha 1 1 0
add
