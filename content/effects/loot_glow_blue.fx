use loot_glow colour #7ab4ff
