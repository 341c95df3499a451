use sign_ring colour #5ac0ff

emit
picture sign/move_speed
burst 1
life 1.1
at 0 104
angle 90
speed 70
drag 3
follow
size 10 82 68 64 64 60
alpha 1 1 1 1 1 0
