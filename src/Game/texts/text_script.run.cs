namespace Game;

/// <summary>What the zone map, the tutorial, the squad and its modes have to say.</summary>
public sealed partial class text_script
{
    // ---- cells of the zone map

    /// <summary>Title and text of a cell's popup.</summary>
    public string map_select_string_1 = "", map_select_string_2 = "";

    /// <summary>Also chooses icon and ground of the popup; that of a hunter shows its face instead.</summary>
    /// <param name="kind">What waits in the cell, such as "item_box"; any hunter is "hunter".</param>
    public void map_select_pop_text_set(string kind)
    {
        map_select_string_1 = words.find($"cell_{kind}_title") ?? "";
        map_select_string_2 = words.find($"cell_{kind}_info") ?? "";

        if (cell_kind.find(kind)?.popup is { } popup) (map_script.map_select_pop_icon_num, map_script.map_select_pop_icon_bg_num) = popup;
    }

    // ---- tutorial

    /// <summary>The text of a step, and the second hint of those that have two.</summary>
    public string tuto_string = "", tuto_string_2 = "";

    public void tuto_string_set(int step) =>
        (tuto_string, tuto_string_2) = (words.find($"tuto_{step}") ?? tuto_string, words.find($"tuto_{step}_2") ?? tuto_string_2);

    // ---- squad bonuses

    /// <summary>Name of a bonus, who has to be in the squad, and what it does where numbers do not tell.</summary>
    public static string m_bonus_name_string = "", m_bonus_make_string = "", m_bonus_special_string = "";

    /// <param name="bonus">Such as "man_chk".</param>
    public void m_bonus_text_set(string bonus)
    {
        m_bonus_name_string = of($"m_bonus_{bonus}_name");
        m_bonus_make_string = $"<size=21> - {of($"m_bonus_{bonus}_make")}</size>";
        m_bonus_special_string = words.find($"m_bonus_{bonus}_special") ?? "";
    }

    // ---- modes

    public string auto_out_string = "";

    /// <summary>The player's own line of the ranking screen.</summary>
    public Label? my_ranking_text;

    /// <param name="ability">1 to 9.</param>
    public void team_lv_icon_info_set(Label label, int ability)
    {
        string bonus = ability switch
        {
            1 => "string_hp_increase",
            2 => "string_atk_increase",
            3 => "string_def_increase",
            4 => "string_cri_rate_increase",
            5 => "string_cri_atk_increase",
            6 => "string_avoid_rate_increase",
            7 => "string_atk_speed_increase",
            8 => "string_move_speed",
            9 => "string_exp",
            _ => "",
        };
        if (bonus != "") label.Say(() => $"{of(bonus)} +{team_ability.step_of(ability)}%");
    }

    /// <param name="rank">As the server wrote it; "no" below the first hundred.</param>
    public void my_ranking_text_set(string rank)
    {
        my_ranking_text?.Say(() => rank == "no" ? of("my_ranking_no") : of("my_ranking", rank));
    }

    /// <summary>Counts down to the next team-level stage and names it. The chosen stage stays within what the team may play.</summary>
    public void auto_out_text_set(int seconds)
    {
        const int stages_ahead = 6;
        int highest = Math.Min(team_lvup_script.team_lv_max_stage, game.team_lv_get + stages_ahead);
        ref int stage = ref team_lvup_script.select_team_lv_battle_int;
        bool is_lost = leader.hp_now < 1;
        int next = is_lost ? Math.Max(1, stage - 1) : Math.Min(stage + 1, highest);
        if (is_lost ? stage <= next : stage >= next) stage = next;
        auto_out_string = of("auto_out", seconds) + of("auto_out_next", next);
    }
}
