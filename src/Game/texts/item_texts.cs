namespace Game;

/// <summary>What the player's things are called and what they are worth, in the player's language.</summary>
public static class item_texts
{
    const string green = "#5DEC67", orange = "#FF9000";
    const int options_at_most = 5;

    // ---- names

    /// <summary>Null for a weapon, armour or pack that there is not.</summary>
    /// <param name="kind_path">Such as "weap/man/pistol", or "armo" or "pack".</param>
    /// <param name="make">From "a" on.</param>
    public static string? gear(string kind_path, string make) =>
        words.find(kind_path.StartsWith("weap/") ? $"{hunter_of(kind_path)}_weap_{make}" : $"{kind_path}_{make}");

    /// <summary>The hunter that a weapon is made for: "man_pistol" of "weap/man/pistol".</summary>
    static string hunter_of(string kind_path) => kind_path.Replace("weap/", "").Replace('/', '_');

    // ---- supplies

    /// <summary>What a supply does for the squad at a level.</summary>
    public static string supply_bonus(int number, int level)
    {
        level = Math.Max(1, level);
        return number switch
        {
            1 => percent("string_atk_increase", 10),
            2 => percent("string_move_speed", 5),
            3 => words.of("string_dash_time"),
            4 => percent("string_hp_increase", 10),
            5 => percent("string_cri_atk_increase", 20),
            6 => percent("string_heal", 5),
            7 => percent("string_atk_speed_increase", 5),
            8 => percent("string_bullet_spd_range", 5),
            9 => percent("string_def_increase", 10),
            10 => percent("string_magic_item", 10),
            11 => percent("string_avoid_rate_increase", 3),
            12 => percent("string_cri_rate_increase", 3),
            13 => $"{percent("string_hp", 5)}, {close_up(percent("string_atk", 5))}",
            14 => percent("string_fire_atk", 20),
            15 => percent("string_ice_atk", 20),
            16 => percent("string_elec_atk", 20),
            17 => $"{percent("string_cri_rate", 1)}, {close_up(percent("string_cri_atk", 10))}",
            18 => percent("string_bomb_atk", 20),
            19 => $"{words.of("string_heal_every_sec")} +{level}",
            20 => percent("string_exp", 5),
            24 => percent("string_robot_all", 10),
            _ => "",
        };

        string percent(string bonus, int each_level) => $"{words.of(bonus)} +{each_level * level}%";

        // Both bonuses of the first level have to fit into a choice box.
        string close_up(string bonus) => level == 1 ? bonus.Replace(" +", "+") : bonus;
    }

    // ---- artifacts

    /// <summary>What an artifact raises, by how many percent each copy does, and where it is found.</summary>
    public static (string bonus, int percent, string place) artifact(int number)
    {
        (string bonus, int percent, string place) = number switch
        {
            1 => ("string_atk_increase", 2, "zone_1"),
            2 => ("string_hp_increase", 2, "zone_1"),
            3 => ("string_def_increase", 2, "zone_1"),
            4 => ("string_atk_increase", 1, "zone_team_lv"),
            5 => ("string_hp_increase", 1, "zone_team_lv"),
            6 => ("string_cri_atk_increase", 2, "zone_2"),
            7 => ("string_def_increase", 1, "zone_team_lv"),
            8 => ("string_man_atk_increase", 3, "zone_2"),
            9 => ("string_robot_atk_increase", 3, "zone_3"),
            10 => ("string_atk_increase", 2, "zone_2"),
            11 => ("string_girl_atk_increase", 3, "zone_4"),
            12 => ("string_magic_item", 1, "zone_4"),
            13 => ("string_fire_atk", 2, "zone_4"),
            14 => ("string_ice_atk", 2, "zone_3"),
            15 => ("string_elec_atk", 2, "zone_3"),
            16 => ("string_def_increase", 2, "zone_5"),
            17 => ("string_atk_increase", 2, "zone_5"),
            18 => ("string_hp_increase", 2, "zone_5"),
            _ => ("string_boss_damage_increase", 2, $"zone_{number - 18}_hard_boss"),
        };
        return (words.of(bonus), percent, words.of(place + "_ran_string"));
    }

    // ---- options of gear

    /// <summary>The options of an item, a line each.</summary>
    /// <param name="codes">How often they were changed, and up to five: "0/b12/d20".</param>
    public static string options(string kind_path, string codes) =>
        string.Join('\n', codes.Split('/').Skip(1).Take(options_at_most).Select(code => option(hunter_of(kind_path), code)));

    /// <param name="hunter">Whom the weapon is made for; other gear does not ask.</param>
    /// <param name="code">A rolled option such as "b12", or a special.</param>
    public static string option(string hunter, string code) => code switch
    {
        "skill" => special($"{words.of("skill")} : {words.of(hunter + "_skill")}"),
        "synergy" => special($"{words.of("item_synergy")} : {words.of(hunter + "_item_synergy")}"),
        "atk" => special(words.of(hunter + "_item_atk")),
        "weapa" => special(words.of("string_atk_increase") + " +100%"),
        ['a', 'r', 'm', 'o', _] or ['p', 'a', 'c', 'k', _] => special(gear_special(code[^1])),
        [var letter, .. var number] when int.TryParse(number, out int amount) => rolled(letter, amount),
        _ => "",
    };

    static string special(string text) => $"<color='{orange}'>{text}</color>";

    static string gear_special(char letter) => letter switch
    {
        'a' => words.of("string_def_increase") + " +20%",
        'b' => words.of("string_avoid_rate_increase") + " +5%",
        'c' => words.of("string_hp_increase") + " +20%",
        'd' => words.of("string_atk_increase") + " +20%",
        'e' => words.of("string_normal_atk") + " +30%",
        'f' => words.of("string_bomb_atk") + " +30%",
        'g' => words.of("string_elec_atk") + " +30%",
        'h' => words.of("string_fire_atk") + " +30%",
        'i' => words.of("string_ice_atk") + " +30%",
        'j' => words.of("string_headshot"),
        _ => "",
    };

    static string rolled(char letter, int amount)
    {
        string tenths = (amount * 0.1).ToString("F1");
        return letter switch
        {
            'a' => percent("string_hp_increase", $"{amount}"),
            'b' => percent("string_atk_increase", $"{amount}"),
            'c' => percent("string_def_increase", $"{amount}"),
            'd' => percent("string_cri_rate_increase", tenths),
            'e' => percent("string_cri_atk_increase", $"{amount}"),
            'f' => percent("string_atk_speed_increase", tenths),
            'g' => percent("string_avoid_rate_increase", tenths),
            _ => "",
        };

        static string percent(string bonus, string value) => $"{words.of(bonus)}<color='{green}'> +{value}%</color>";
    }
}
