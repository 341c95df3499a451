use upgrade colour #ffe04a
