namespace Game;

/// <summary>Makes new items. An item is nothing but its record, such as "4N_pack_d_1_x_0/a9/e22/c14/packh".</summary>
public sealed partial class item_manager
{
    const int b_class = 2, s_class = 4, ss_class = 5;

    /// <summary>Option letters of each kind, and what each letter may bring (both bounds included).</summary>
    static readonly Dictionary<string, string> option_letters = new() { ["weap"] = "bdef", ["armo"] = "abcg", ["pack"] = "aceg" };

    static readonly Dictionary<char, (int least, int most)> option_range = new()
    {
        ['a'] = (5, 15), ['b'] = (5, 15), ['c'] = (5, 15), ['d'] = (15, 30), ['e'] = (10, 30), ['f'] = (20, 40), ['g'] = (20, 40),
    };

    /// <summary>Kinds of hunters whose weapons may drop.</summary>
    public readonly List<string> item_man_now_string_list = [];

    /// <summary>Weapons drop for the squad; the shop has them for every hunter the player owns.</summary>
    public void item_drop_man_now_chk()
    {
        item_man_now_string_list.Clear();
        if (game_state == states.shop)
            item_man_now_string_list.AddRange(hunter_get_string.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(hunter => hunter.Split('*')[0]));
        else item_man_now_string_list.AddRange(game.filled_slots(squad_slots).Select(slot => game.man_hunter_script[slot].weapon_name));

        item_man_now_string_list.RemoveAll(string.IsNullOrEmpty);
        if (item_man_now_string_list.Count == 0) item_man_now_string_list.Add("man_pistol");
    }

    /// <summary>Leaves the record of a new item in <see cref="item_string"/> and its picture in <see cref="item_SpriteRenderer"/>.</summary>
    /// <param name="class_int">1 to 5.</param>
    public void item_string_set(int class_int)
    {
        if (item_man_now_string_list.Count == 0) item_drop_man_now_chk();

        string kind = Rng.Range(0, 4) switch { 2 => "armo", 3 => "pack", _ => "weap" }, path = kind;
        if (kind == "weap") path = $"weap/{item_man_now_string_list[Rng.Range(0, item_man_now_string_list.Count)].Replace('_', '/')}";
        string make = kind == "weap" ? weapon_tier(tier_value(weapon: true)) : gear_tier(tier_value(weapon: false));

        item_string = $"{class_int}N_{path}_{make}_1_x";
        if (class_int >= b_class) item_string += "_0";
        for (int step = b_class; step <= class_int; step++) item_string += $"/{options_gained(step, kind)}";
        item_SpriteRenderer.Picture = item_look.picture_of(item_record.parse(item_string));
    }

    // ---- how good its make is

    static int tier_value(bool weapon)
    {
        (int least, int most) = tiers(weapon);
        return Rng.Range(least, most + 1);
    }

    static (int least, int most) tiers(bool weapon)
    {
        int zone = zone_now_int;
        if (battle_mode.now.gear_tiers(weapon) is { } tiers) return tiers;
        if (game_state == states.shop) return (1, weapon ? 6 : 5);

        return zone switch { 3 => (1, weapon ? 4 : 3), 5 => weapon ? (3, 6) : (1, 5), _ => (1, zone) };
    }

    static string weapon_tier(int value) => value switch { 1 or 2 => "a", 5 or 6 => "c", _ => "b" };
    static string gear_tier(int value) => value switch { 1 => "a", 2 => "b", 3 => "c", 5 => "e", _ => "d" };

    // ---- options

    /// <param name="kind">"weap", "armo" or "pack".</param>
    public static string new_option(string kind)
    {
        string letters = option_letters[kind];
        char letter = letters[Rng.Range(0, letters.Length)];
        (int least, int most) = option_range[letter];
        return $"{letter}{Rng.Range(least, most + 1)}";
    }

    /// <summary>What an item gains when it reaches a class: an option up to S, and specials from there on.</summary>
    public static string options_gained(int item_class, string kind)
    {
        return item_class switch
        {
            s_class => $"{new_option(kind)}/{(kind == "weap" ? "skill" : special())}",
            ss_class => kind == "weap" ? Rng.Range(0, 3) switch { 0 => "atk", 1 => "synergy", _ => "weapa" } : special(),
            _ => new_option(kind),
        };

        string special() => kind + (char)('a' + Rng.Range(0, 10));
    }
}
