# Fire bursts out of the ground all around the red robot.
use shots_stun_circle colour #ff9a7a

emit
picture bits/flame bits/flame_2
burst 22
delay 0.2
life 0.35..0.8
area 160 150
angle 84..96
speed 80..260
turn -12..12
size 50 84 14
vary 0.7..1.3
colour #fff3a0 #ff8a2c #d8303a
alpha 1 1 0

emit
picture bits/flame bits/flame_2
burst 22
delay 0.2
life 0.35..0.8
area 270 105
angle 84..96
speed 80..260
turn -12..12
size 50 84 14
vary 0.7..1.3
colour #fff3a0 #ff8a2c #d8303a
alpha 1 1 0

emit
picture bits/flame bits/flame_2
burst 18
delay 0.2
life 0.35..0.8
area 350 45
angle 84..96
speed 80..260
turn -12..12
size 50 84 14
vary 0.7..1.3
colour #fff3a0 #ff8a2c #d8303a
alpha 1 1 0

emit
picture bits/bolt bits/bolt_2
burst 16
delay 0.2
life 0.2..0.5
area 280 90
turn 0..360
size 60 80
colour #ffffff #ffb04a
alpha 1 0.3 1 0
