namespace Game;

/// <summary>What the looks of a monster say about it: its skin is its kind.</summary>
/// <param name="hp_times">Multiplies the hit points of all but elites.</param>
/// <param name="size">Height at which its numbers are shown.</param>
/// <param name="bar">Place of the hit-point bar, in units of the monster's scale.</param>
/// <param name="range">Shoots from this far; 0 for melee.</param>
public sealed record monster_kind(int hp_times, float walk, float run, int size, Vector2 bar, int range = 0)
{
    const int gun_range = 1000, boss_range = 2000;

    static readonly monster_kind
        ordinary = new(1, 150, 250, 100, new(0, 0.5f)),
        strong = ordinary with { hp_times = 2 },
        giant = new(3, 200, 300, 150, new(0.05f, 0.59f)),
        heavy = new(4, 120, 200, 120, new(0, 0.57f)),
        shooter = new(1, 150, 250, 120, new(0, 0.57f), gun_range),
        strong_shooter = shooter with { hp_times = 2 },
        boss = new(1, 200, 200, 300, new(0, 0.9f), boss_range);

    static readonly Dictionary<string, monster_kind> kinds = new()
    {
        ["zombie_04"] = giant,
        ["zombie_2_19"] = giant,
        ["zombie_18"] = new(1, 170, 350, 70, new(0.05f, 0.59f)),
        ["zombie_03"] = heavy,
        ["zombie_2_20"] = heavy,
        ["zombie_02"] = strong,
        ["zombie_12"] = strong,
        ["zombie_w_01"] = strong_shooter,
        ["zombie_w_04"] = strong_shooter,
        ["zombie_w_02"] = shooter,
        ["zombie_w_03"] = shooter,
        ["zombie_2_w_05"] = shooter,
        ["boss_01"] = boss with { walk = 150 },
        ["boss_02"] = boss with { walk = 250, bar = new(0, 0.95f) },
        ["boss_03"] = boss,
        ["boss_04"] = boss,
        ["boss_05"] = boss,
        ["bigworm"] = new(1, 0, 0, 300, new(0, 0.9f), 500),
        ["mold"] = new(1, 0, 0, 300, new(0, 0.5f), 1500),
    };

    public static monster_kind of(string skin) => kinds.GetValueOrDefault(skin, ordinary);
}
