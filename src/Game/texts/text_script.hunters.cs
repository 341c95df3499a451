namespace Game;

/// <summary>What hunters are called, what they say and what they can do.</summary>
public sealed partial class text_script
{
    const int battle_lines = 4, refusals = 3;

    /// <summary>The hunter's name, and the one that it has in English.</summary>
    public static string man_name_string = "", man_name_string_eng = "";

    /// <summary>What a hunter says, or title and text of a skill.</summary>
    public string text_string_1 = "", text_string_2 = "";

    public string type_man_string = "", type_weap_string = "", synergy_string = "";

    static string kind_of(int face) => hunter_kind.all[face - 1].name;
    static bool is_face(int face) => face >= 1 && face <= hunter_kind.all.Count;

    /// <summary>Names, one of the lines for the start of a battle, and the line for a new synergy.</summary>
    public void friend_text_set(int face)
    {
        if (!is_face(face)) return;

        string kind = kind_of(face);
        man_name_string = words.hunter(face);
        man_name_string_eng = text_table.of("ENGLISH").find(kind + "_name")!;
        text_string_1 = of($"{kind}_line_{Rng.LooksRange(1, battle_lines + 1)}");
        text_string_2 = of(kind + "_synergy_line");
    }

    public void player_type_text_set(int man_type, int weap_type) =>
        (type_man_string, type_weap_string) = (words.find($"type_man_{man_type}") ?? type_man_string, words.find($"type_weap_{weap_type}") ?? type_weap_string);

    public void synergy_text_set(int face)
    {
        if (is_face(face)) synergy_string = of(kind_of(face) + "_synergy");
    }

    /// <summary>Title and text of a hunter's skill; the line for a weapon's options comes with them.</summary>
    public void skill_text_set(string hunter)
    {
        (text_string_1, text_string_2) = (of("skill"), of(hunter + "_skill"));
        item_option_set(hunter, "skill");
    }

    /// <summary>What the next level of a hunter brings, as a choice box offers it.</summary>
    /// <param name="synergy">This level wakes the hunter's synergy.</param>
    public void friend_lvup_name_set(int face, int level, bool synergy)
    {
        if (synergy)
        {
            synergy_text_set(face);
            (select_text.Text, select_text_2.Text) = (of("string_synergy_active"), synergy_string);
            return;
        }
        select_text.Text = of("string_power_up");
        if (level > 5) select_text_2.Text = of("string_atk_increase") + " +30%";
        else if (is_face(face) && level > 1) select_text_2.Text = level_gain(face, is_even: level % 2 == 0);
    }

    string level_gain(int face, bool is_even)
    {
        string attack = of("string_atk_increase") + " +10%", speed = of("string_atk_speed_increase") + " +5%";
        string shots = of("string_bullet_add"), range = of("string_range_plus");
        (string even, string odd) = face switch
        {
            1 or 7 or 18 or 22 => (attack, speed),
            3 or 6 or 12 => (speed, attack),
            2 or 9 => (shots, speed),
            5 or 13 => (shots, attack),
            4 => (shots, range),
            10 or 11 or 19 or 21 => (range, range),
            _ => (shots, shots),
        };
        return is_even ? even : odd;
    }

    /// <summary>How the leader refuses.</summary>
    /// <param name="what">"inven_no": the bag is full; "point_no": too few power points.</param>
    public void player_text_set(string what) => text_string_1 = words.find($"{what}_{Rng.LooksRange(1, refusals + 1)}") ?? text_string_1;
}
