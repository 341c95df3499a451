use upgrade colour #6aff7a
