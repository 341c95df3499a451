# Five boxes burst out of the street at once, and land.
use landing_dust size 1.7

emit
picture basic/glow
burst 1
life 0.35
size 160 360
colour #ffe9a0
alpha 0.7 0
add
