/*
 * Turns a hunter string, which is a kind and its worn items joined by '*', into the stats that are
 * shown and fought with. player_state_set runs the steps in a fixed order: base_set takes the bare
 * values, items_add adds what the gear gives, bonuses_sum adds up the percentages of all sources,
 * and bonuses_apply raises and caps the stats. Nothing is returned; the result stays in fields
 * that the next call overwrites, so a caller has to read it before asking for another hunter. For
 * a member of the squad, member_set also copies a part of it to the hunter object.
 */
namespace Game;

/// <summary>The stat sheet: it turns a hunter with its gear into numbers.</summary>
public sealed partial class inven_script
{
    const float highest_rate = 90, highest_headshot_rate = 20;           // percent
    const float shortest_wait = 0.07f;                                   // seconds between two volleys
    const float percent = 0.010001f;                                     // a little more: sums that should end in .5 round up
    const float tenth = 0.1f;                                            // some bonuses count tenths of a percent
    const int ss_class = 5, bomb_team = 3, bomb_team_speed = 20;
    public const int cri_atk_per_cri = 10;

    /// <summary>Level of the hunter whose sheet is being computed; 1 outside the squad.</summary>
    public static int chk_man_lv = 1;

    /// <summary>Percent that the hunter's level adds; the hunter catalog adds its share.</summary>
    public static int lv_plus_atk, lv_plus_atkspeed;

    /// <summary>The grid holds the saved list.</summary>
    public static bool inven_max_set_bool;

    // ---- the last sheet, read right after player_state_set

    public int select_state_hp, select_state_atk, select_state_boss_atk, select_state_def, select_state_cri_atk;
    /// <summary>
    /// select_state_atk_speed is a wait in seconds, so smaller is faster; the three rates are
    /// percent.
    /// </summary>
    public float select_state_cri_rate, select_state_atk_speed, select_state_avoid_rate, select_state_headshot_rate;
    public int select_weap_type_int, select_man_type_int;

    /// <summary>Percent that all sources together add.</summary>
    public int plus_hp, plus_atk, plus_def, plus_cri_atk;
    public float plus_cri_rate, plus_atk_speed, plus_avoid, plus_headshot;

    /// <summary>The hunter belongs to the squad; then its battle object follows the sheet. The leader stands in for others and keeps its own stats.</summary>
    public bool man_string_chk_my_team_bool;
    public hunter_script chk_hunter_script { get; private set; } = null!;

    // what its items add to the percentages
    public int item_hp_persent_plus_final, item_atk_persent_plus_final, item_def_persent_plus_final, item_cri_atk_persent_plus_final;
    /// <summary>
    /// Rate, speed and avoid are collected in tenths of a percent, so 25 means 2.5; headshot is in
    /// whole percent.
    /// </summary>
    public float item_cri_rate_persent_plus_final, item_atk_spd_persent_plus_final, item_avoid_persent_plus_final, item_headshot_persent_plus_final;

    /// <summary>Computes the sheet of a hunter string; a member of the squad takes up what its battle object needs.</summary>
    public void player_state_set(string man_string)
    {
        // The search starts at 1, the leader's slot. An empty string is kept out of it, because it
        // would match an empty place in the squad.
        int slot = man_string == "" ? -1 : Array.IndexOf(game.man_string, man_string, 1);
        man_string_chk_my_team_bool = slot > 0;
        // A hunter outside the squad gives slot -1, which becomes 1, the leader. Code that writes
        // to chk_hunter_script must therefore check man_string_chk_my_team_bool first.
        chk_hunter_script = game.man_hunter_script[Math.Max(slot, 1)];
        chk_man_lv = man_string_chk_my_team_bool ? chk_hunter_script.man_lv : 1;

        base_set(man_string);
        string[] parts = man_string.Split('*');
        items_add(parts);
        // Has to come before bonuses_sum, which reads the bonuses of drone_script.
        if (drone_equip_string != "") game.drone_manager_drone_script.drone_chk(drone_equip_string);
        bonuses_sum(kind: parts[0]);
        bonuses_apply();
        if (man_string_chk_my_team_bool) member_set();
        state_text_set();
    }

    void base_set(string man_string)
    {
        // Cleared before the catalog is asked, or the shares of the hunter computed last would be
        // carried into this sheet.
        lv_plus_atk = lv_plus_atkspeed = 0;
        skins.skin_and_power_set(man_string);
        select_state_hp = skins.select_hp_max;
        select_state_atk = skins.select_weap_power;
        select_state_def = skins.select_def;
        select_state_cri_rate = skins.select_cri_rate;
        select_state_cri_atk = skins.select_cri_power;
        // Despite the field's name, this is the time between shots.
        select_state_atk_speed = skins.select_shot_wait_time;
        select_state_avoid_rate = skins.select_avoid_rate;
        select_state_headshot_rate = skins.select_headshot_int;
        select_weap_type_int = skins.select_weap_type_num;
        select_man_type_int = skins.select_man_type_num;
    }

    void items_add(string[] parts)
    {
        // After the kind in parts[0] come up to three items; whatever follows them in the string
        // is ignored, and an empty place is skipped.
        const int worn = 3;
        item_hp_persent_plus_final = item_atk_persent_plus_final = item_def_persent_plus_final = item_cri_atk_persent_plus_final = 0;
        item_cri_rate_persent_plus_final = item_atk_spd_persent_plus_final = item_avoid_persent_plus_final = item_headshot_persent_plus_final = 0;
        foreach (string item in parts.Skip(1).Take(worn).Where(static part => part != ""))
        {
            // Leaves its result in the item_ fields read below, so they must be used before the
            // next item is handled.
            item_power_set(item);
            // Flat values join the base here, before any percentage, so the bonuses later raise
            // the item's share too.
            select_state_hp += item_hp;
            select_state_atk += item_atk;
            select_state_def += item_def;

            // Stars raise only health, attack and defence; a record that cannot be read adds none.
            int stars = item_record.try_parse(item, out item_record record) ? record.star_bonus : 0;
            item_hp_persent_plus_final += item_option_total_hp + stars;
            item_atk_persent_plus_final += item_option_total_atk + stars;
            item_def_persent_plus_final += item_option_total_def + stars;
            item_cri_atk_persent_plus_final += item_option_total_cri_atk;
            item_cri_rate_persent_plus_final += item_option_total_cri_rate;
            item_atk_spd_persent_plus_final += item_option_total_atk_spd;
            item_avoid_persent_plus_final += item_option_total_avoid;
            item_headshot_persent_plus_final += item_option_total_headshot;
        }
    }

    // Single precision, in this order: the last digit decides how a stat rounds.
    void bonuses_sum(string kind)
    {
        bool is_robot = select_man_type_int is 3 or 4;
        // Counts for health, attack and defence alike, and is 0 for everyone who is not a robot.
        int robot = is_robot ? supply_script.supply_plus_24_robot : 0;
        int element = select_weap_type_int switch
        {
            2 => supply_script.supply_plus_14_fireatk,
            3 => supply_script.supply_plus_15_iceatk,
            4 => supply_script.supply_plus_16_elecatk,
            5 => supply_script.supply_plus_18_bomb,
            _ => 0,
        };
        // Types 3 and 4 take the robot bonus and 1 the man bonus; every other type falls through
        // to the last one.
        int people = is_robot ? artifact_script.artifact_robot_atk_plus_int
            : select_man_type_int == 1 ? artifact_script.artifact_man_atk_plus_int
            : artifact_script.artifact_girl_atk_plus_int;

        // Percentages are added, not multiplied: 10 and 20 from two sources make 30 percent of the
        // base, not 32.
        plus_hp = supply_script.supply_plus_4_hp + supply_script.supply_plus_13_cross + item_hp_persent_plus_final + artifact_script.artifact_hp_plus_int
            + drone_script.drone_man_hp_plus + team_lvup_script.team_lv_hp + robot + m_bonus_script.member_bonus_hp;

        // Stands in the middle of the sums on purpose of order: health, element, robot and people
        // have been read by now, attack and all that follows are read afterwards. Moving it can
        // change which values they see.
        game.supply_manager_supply_script.synergy_bool_chk(kind, chk_hunter_script.man_lv);
        plus_atk = supply_script.supply_plus_13_cross + supply_script.supply_plus_1_atk + lv_plus_atk + element + people + robot + m_bonus_script.member_bonus_atk
            + item_atk_persent_plus_final + artifact_script.artifact_atk_plus_int + drone_script.drone_man_atk_plus + team_lvup_script.team_lv_atk;

        plus_def = team_lvup_script.team_lv_def + drone_script.drone_man_def_plus + artifact_script.artifact_def_plus_int + item_def_persent_plus_final
            + supply_script.supply_plus_9_def + robot + m_bonus_script.member_bonus_def;

        plus_cri_rate = item_cri_rate_persent_plus_final * tenth + (supply_script.supply_plus_12_crirate + supply_script.supply_plus_17_cri)
            + artifact_script.artifact_crirate_plus_int + drone_script.drone_man_cri_rate_plus * tenth + team_lvup_script.team_lv_cri_rate + m_bonus_script.member_bonus_cri_rate;

        // One point of supply_plus_17_cri counts twice: 3 points give 3 percent of critical rate
        // above and 3 * 10 = 30 of critical damage here.
        plus_cri_atk = supply_script.supply_plus_5_criatk + cri_atk_per_cri * supply_script.supply_plus_17_cri + item_cri_atk_persent_plus_final
            + artifact_script.artifact_criatk_plus_int + drone_script.drone_man_cri_atk_plus + team_lvup_script.team_lv_cri_atk + m_bonus_script.member_bonus_cri_atk;

        plus_atk_speed = item_atk_spd_persent_plus_final * tenth + (supply_script.supply_plus_7_atkspeed + lv_plus_atkspeed)
            + drone_script.drone_man_atk_spd_plus * tenth + team_lvup_script.team_lv_atk_spd + m_bonus_script.member_bonus_atk_spd;
        // Only bomb weapons gain from this, and only when bomb_chk has reached 3.
        if (select_weap_type_int == 5 && m_bonus_script.bomb_chk >= bomb_team) plus_atk_speed += bomb_team_speed;

        plus_avoid = item_avoid_persent_plus_final * tenth + supply_script.supply_plus_11_avoid
            + drone_script.drone_man_avoid_plus * tenth + team_lvup_script.team_lv_avoid + m_bonus_script.member_bonus_avoid;

        plus_headshot = item_headshot_persent_plus_final;
    }

    void bonuses_apply()
    {
        select_state_hp = raised(select_state_hp, plus_hp);
        // Must come before the next line, since it starts from the unraised attack. With attack
        // 200, plus_atk 50 and 25 against bosses, it gives 350 and the plain attack 300; in the
        // other order the boss value would be raised twice, to 525.
        select_state_boss_atk = raised(select_state_atk, plus_atk + achieve_script.boss_atk_plus + artifact_script.artifact_atk_plus_boss_int);
        select_state_atk = raised(select_state_atk, plus_atk);
        select_state_def = raised(select_state_def, plus_def);

        // Critical damage is itself a percentage, so the bonus is added as points and not taken as
        // a share of it.
        select_state_cri_atk += plus_cri_atk;
        select_state_cri_rate = Math.Min(highest_rate, select_state_cri_rate + plus_cri_rate);
        select_state_avoid_rate = Math.Min(highest_rate, select_state_avoid_rate + plus_avoid);
        select_state_headshot_rate = Math.Min(highest_headshot_rate, select_state_headshot_rate + plus_headshot);
        // The bonus shortens the wait: 0.5 seconds with 20 percent becomes about 0.4. From 100
        // percent on the result would be zero or negative, and the lower limit keeps it at 0.07.
        select_state_atk_speed = Math.Max(shortest_wait, select_state_atk_speed + select_state_atk_speed * plus_atk_speed * -percent);
    }

    /// <summary>
    /// 50 with a bonus of 5 gives 2.50025, which rounds to 3 and makes 53; with a plain 0.01 it
    /// would be 2.5, which rounds to the even 2. value * bonus is multiplied as int first, so the
    /// product has to stay within the range of int.
    /// </summary>
    static int raised(int value, int bonus) => value + (int)MathF.Round(value * bonus * percent, MidpointRounding.ToEven);

    void member_set()
    {
        // Only for squad members, as the object would otherwise be the leader's. Current health is
        // not touched here; hp_text lowers it when it exceeds the new maximum.
        chk_hunter_script.my_face_num = skins.select_face_num;
        chk_hunter_script.hp_max = select_state_hp;
        chk_hunter_script.weap_type_chk_int = select_weap_type_int;
        chk_hunter_script.man_type_chk_int = select_man_type_int;
    }
}
