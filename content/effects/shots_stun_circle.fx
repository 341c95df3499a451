# A thud that rolls outwards and leaves stars.
emit
picture bits/ground_wave
burst 1
delay 0.18
every 0.14
time 0.32
life 0.5
size 100 740 800
colour #fff3c0 #ffc83c
alpha 1 0.8 0

emit
picture basic/glow
burst 1
delay 0.18
life 0.35
size 500 680
colour #ffd04a90 #ff9a2c00
add

emit
picture hit/star
burst 22
delay 0.2
life 0.5..0.9
area 60 24
angle 0..360
speed 260..640
drag 2.4
gravity 60
spin -300..300
size 34 40 12
vary 0.7..1.2
alpha 1 1 0
