emit
picture basic/glow
rate 50
life 0.2..0.3
size 22 6
colour #a8f04a #4f9a2c
alpha 0.8 0
