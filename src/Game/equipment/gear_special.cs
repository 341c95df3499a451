namespace Game;

/// <summary>What armour and packs of the two best classes add besides their rolled options.</summary>
/// <param name="bonus">Key of its text.</param>
/// <param name="percent">0 for what is not told in numbers.</param>
/// <param name="weapon_types">Whom it serves, as in <see cref="hunter_kind"/>; none for everybody.</param>
public sealed record gear_special(string bonus, int percent, params int[] weapon_types)
{
    /// <summary>Attack that a weapon of the best class may add, in percent.</summary>
    public const int weapon_attack = 100;

    /// <summary>By the last letter of their code, such as "armoh".</summary>
    static readonly Dictionary<char, gear_special> all = new()
    {
        ['a'] = new("string_def_increase", 20),
        ['b'] = new("string_avoid_rate_increase", 5),
        ['c'] = new("string_hp_increase", 20),
        ['d'] = new("string_atk_increase", 20),
        ['e'] = new("string_normal_atk", 30, 1, 6),
        ['f'] = new("string_bomb_atk", 30, 5),
        ['g'] = new("string_elec_atk", 30, 4),
        ['h'] = new("string_fire_atk", 30, 2),
        ['i'] = new("string_ice_atk", 30, 3),
        ['j'] = new("string_headshot", 0, 1, 6),
    };

    public static gear_special? find(char letter) => all.GetValueOrDefault(letter);

    public bool serves(int weapon_type) => weapon_types.Length == 0 || weapon_types.Contains(weapon_type);
}
