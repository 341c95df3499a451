use ground_fire size 0.8
