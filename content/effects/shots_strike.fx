# The doctor's lightning: a short bolt from above and a crackle where it strikes.
use shock_burst colour #d8b8ff size 0.9

emit
picture lightning/bolt_1 lightning/bolt_2
burst 1
life 0.13..0.18
at 0 105
size 240 250
alpha 1 1 0
