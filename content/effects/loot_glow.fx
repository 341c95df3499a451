use loot_shine colour #ffb24a
