use loot_shine colour #5aa8ff
