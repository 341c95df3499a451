use upgrade colour #6ac0ff
