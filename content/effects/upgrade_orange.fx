use upgrade colour #ff9a3c
