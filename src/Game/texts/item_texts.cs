namespace Game;

/// <summary>What the player's things are called and what they are worth, in the player's language.</summary>
public static class item_texts
{
    const string green = "#5DEC67", orange = "#FF9000";
    const int options_at_most = 5;
    const int better_items_told = 10;                        // of a level; the draws for boxes and drops rise by 2 in 100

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
        if (supply_kind.find(number) is not { } kind) return "";

        return number switch
        {
            3 => words.of(kind.bonus),
            6 => percent(kind.bonus, hunter_script.heal_per_supply),
            8 => percent(kind.bonus, bullet_script.percent_per_supply),
            10 => percent(kind.bonus, better_items_told),
            13 => $"{percent(kind.bonus, kind.per_level)}, {close_up(percent("string_atk", kind.per_level))}",
            17 => $"{percent(kind.bonus, kind.per_level)}, {close_up(percent("string_cri_atk", inven_script.cri_atk_per_cri))}",
            19 => $"{words.of(kind.bonus)} +{kind.per_level * level}",
            _ => percent(kind.bonus, kind.per_level),
        };

        string percent(string bonus, int each_level) => $"{words.of(bonus)} +{each_level * level}%";

        // Both bonuses of the first level have to fit into a choice box.
        string close_up(string bonus) => level == 1 ? bonus.Replace(" +", "+") : bonus;
    }

    // ---- artifacts

    /// <summary>What an artifact raises, by how many percent each copy does, and where it is found.</summary>
    public static (string bonus, int percent, string place) artifact(int number)
    {
        artifact_kind kind = artifact_kind.of(number);
        return (words.of(kind.bonus), kind.percent, words.of(artifact_script.place_of(number) + "_ran_string"));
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
        "weapa" => special($"{words.of("string_atk_increase")} +{gear_special.weapon_attack}%"),
        ['a', 'r', 'm', 'o', _] or ['p', 'a', 'c', 'k', _] => special(gear_bonus(code[^1])),
        [var letter, .. var number] when int.TryParse(number, out int amount) => rolled(letter, amount),
        _ => "",
    };

    static string special(string text) => $"<color='{orange}'>{text}</color>";

    static string gear_bonus(char letter) => gear_special.find(letter) switch
    {
        null => "",
        { percent: 0 } told => words.of(told.bonus),
        { } counted => $"{words.of(counted.bonus)} +{counted.percent}%",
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
