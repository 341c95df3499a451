namespace Game;

/// <summary>A kind of artifact: each copy adds some percent for good.</summary>
/// <param name="bonus">What it raises, by the key of its text.</param>
/// <param name="most">Copies that are to be found.</param>
public sealed record artifact_kind(string bonus, int percent, int most)
{
    const string attack = "string_atk_increase", defence = "string_def_increase", health = "string_hp_increase", bosses = "string_boss_damage_increase";

    /// <summary>By their numbers, which begin with 1.</summary>
    static readonly artifact_kind[] all =
    [
        new(attack, 2, 15), new(health, 2, 15), new(defence, 2, 15), new(attack, 1, 30), new(health, 1, 30),                                           // 1
        new("string_cri_atk_increase", 2, 15), new(defence, 1, 30), new("string_man_atk_increase", 3, 15), new("string_robot_atk_increase", 3, 15), new(attack, 2, 15),
        new("string_girl_atk_increase", 3, 15), new("string_magic_item", 1, 10), new("string_fire_atk", 2, 15), new("string_ice_atk", 2, 15), new("string_elec_atk", 2, 15),     // 11
        new(defence, 2, 10), new(attack, 2, 10), new(health, 2, 10), new(bosses, 2, 15), new(bosses, 2, 15),
        new(bosses, 2, 15), new(bosses, 2, 15), new(bosses, 2, 15),                                                                                     // 21
    ];

    public const int last_number = 23;

    public static artifact_kind of(int number) => all[number - 1];
}
