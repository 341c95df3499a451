use explosion size 1.5

emit
picture basic/glow
burst 1
life 0.5
size 700 500
colour #ffb05a80 #ff7a2c00
add
