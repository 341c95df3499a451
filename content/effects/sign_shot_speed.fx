use sign_ring colour #ffd84a

emit
picture sign/shot_speed
burst 1
life 1.1
at 0 104
angle 90
speed 70
drag 3
follow
size 10 82 68 64 64 60
alpha 1 1 1 1 1 0
