# A box lands softly.
emit
picture bits/smoke bits/smoke_2
burst 5
life 0.3..0.5
area 36 2
angle 0..40
speed 60..170
drag 5
size 26 54
vary 0.7..1.2
colour #d9cfe8
alpha 0.55 0

emit
picture bits/smoke bits/smoke_2
burst 5
life 0.3..0.5
area 36 2
angle 140..180
speed 60..170
drag 5
size 26 54
vary 0.7..1.2
colour #d9cfe8
alpha 0.55 0
