namespace Game;

/// <summary>What the make-up of the squad is worth: bonuses for all, and sometimes a sixth member.</summary>
public sealed partial class m_bonus_script : screen_script
{
    const int whole_squad = 5, element_team = 3;

    /// <summary>Members by the element of their weapon; an equipped drone counts as one more.</summary>
    public static int fire_chk, ice_chk, elect_chk, bomb_chk, special_chk;

    /// <summary>Percentage points, the sum of all active bonuses.</summary>
    public static int member_bonus_atk, member_bonus_hp, member_bonus_def, member_bonus_cri_atk, member_bonus_cri_rate,
        member_bonus_atk_spd, member_bonus_avoid, member_bonus_skill_cool;

    /// <summary>A bonus and what it adds; without numbers it is a rule of its own that others look up.</summary>
    sealed record bonus(string name, Func<m_bonus_script, bool> holds, int atk = 0, int hp = 0, int def = 0, int cri_rate = 0, int cri_atk = 0,
        int atk_spd = 0, int avoid = 0, int skill_cool = 0);

    static readonly bonus[] bonuses =
    [
        new("man_chk", squad => squad.man_chk == whole_squad, atk: 100, hp: 50),
        new("girl_chk", squad => squad.girl_chk == whole_squad, atk: 50, cri_atk: 50, avoid: 5),
        new("robot_5_chk", squad => squad.robot_chk == whole_squad),
        new("couple_chk", squad => squad is { girl_chk: 2, man_chk: 2, robot_chk: 1 }, atk: 50, atk_spd: 5, skill_cool: 10),
        new("big_man_chk", squad => squad.big_man_chk == whole_squad),
        new("bullet_chk", squad => squad.bullet_chk == whole_squad, atk: 50, cri_rate: 2, cri_atk: 50),
        new("special_chk", _ => special_chk == whole_squad),
        new("army_chk", squad => squad.army_chk == whole_squad, atk: 100, def: 100),
        new("mili_chk", squad => squad.mili_chk == whole_squad, atk: 100, hp: 100),
        new("elect_chk", _ => elect_chk >= element_team),
        new("fire_chk", _ => fire_chk >= element_team),
        new("ice_chk", _ => ice_chk >= element_team),
        new("bomb_chk", _ => bomb_chk >= element_team),
        new("robot_chk", squad => squad.robot_chk >= element_team, atk: 50, def: 50),
    ];
    public static readonly int bonus_kinds = bonuses.Length;

    static readonly string[] big_men = ["man_axe", "man_baseball", "man_machinegun", "man_roket", "man_firegun"];
    static readonly string[] army =
        ["girl_plasma", "man_roket", "man_machinegun", "girl_shotgun", "girl_police", "girl_heal", "girl_sniper", "girl_assasin", "man_flame"];
    static readonly string[] militia =
        ["man_pistol", "girl_uzi", "man_bomb", "girl_archer", "man_baseball", "man_axe", "man_doctor", "girl_icegun", "man_firegun"];
    static readonly string[] robots = ["robot_redbull", "robot_micro", "animal_laser", "robot_submachinegun", "robot_circle", "robot_bigdog"];

    // set by the scene
    public SceneObject m_bponus_pop = null!, m_bonus_0_obj = null!;
    public bonus_row[] b_obj_list = [], m_bonus_obj = [];    // all kinds in the list; the active ones on the squad screens

    /// <summary>Texts of one bonus, and what lights up behind them.</summary>
    public sealed record bonus_row(SceneObject obj, Label name, Label info, SceneObject bg_line);

    int man_chk, girl_chk, robot_chk, big_man_chk, bullet_chk, army_chk, mili_chk;

    /// <summary>Counts the squad, publishes and shows its bonuses, and chooses the sixth member.</summary>
    public void player_chk_m_bonus_set()
    {
        m_bonus_all_reset();
        drone_count();
        for (int slot = 1; slot <= squad_slots; slot++) member_count(slot);

        int shown = 0;
        foreach (bonus_row line in m_bonus_obj) line.obj.Active = false;
        for (int i = 0; i < bonuses.Length; i++)
        {
            bool holds = bonuses[i].holds(this);
            if (i < b_obj_list.Length) b_obj_list[i].bg_line.Active = holds;
            if (!holds) continue;

            add(bonuses[i]);
            // A sixth bonus counts too, but takes the last line.
            if (m_bonus_obj.Length > 0) show(bonuses[i], m_bonus_obj[Math.Min(shown++, m_bonus_obj.Length - 1)]);
        }
        m_bonus_0_obj.Active = shown == 0;
        game.man_6_string = sixth_member();
    }

    public void m_bonus_all_reset()
    {
        man_chk = girl_chk = robot_chk = big_man_chk = bullet_chk = army_chk = mili_chk = 0;
        fire_chk = ice_chk = elect_chk = bomb_chk = special_chk = 0;
        member_bonus_atk = member_bonus_hp = member_bonus_def = member_bonus_cri_atk = member_bonus_cri_rate = 0;
        member_bonus_atk_spd = member_bonus_avoid = member_bonus_skill_cool = 0;
    }

    static void drone_count()
    {
        if (drone_equip_string == "") return;

        game.drone_manager_drone_script.drone_chk(drone_equip_string);       // the last one looked at may be another
        switch (drone_script.drone_weap_name)
        {
            case "ice": ice_chk = 1; break;
            case "rocket": bomb_chk = 1; break;
            case "fire": fire_chk = 1; break;
            case "elect": elect_chk = 1; break;
        }
    }

    void member_count(int slot)
    {
        bool is_filled = slot == 1 || game.man_string[slot] != "";
        if (is_filled) skins.skin_and_power_set(game.man_string[slot]);
        if (!is_filled) return;

        _ = skins.select_man_type_num switch { 1 => man_chk++, 2 => girl_chk++, _ => robot_chk++ };
        _ = skins.select_weap_type_num switch { 1 => bullet_chk++, 2 => fire_chk++, 3 => ice_chk++, 4 => elect_chk++, 5 => bomb_chk++, _ => 0 };
        if (skins.select_weap_type_num is >= 2 and <= 5) special_chk++;

        string kind = skins.select_player_name;
        if (big_men.Contains(kind)) big_man_chk++;
        if (army.Contains(kind)) army_chk++;
        if (militia.Contains(kind)) mili_chk++;
    }

    static void add(bonus active)
    {
        member_bonus_atk += active.atk;
        member_bonus_hp += active.hp;
        member_bonus_def += active.def;
        member_bonus_cri_rate += active.cri_rate;
        member_bonus_cri_atk += active.cri_atk;
        member_bonus_atk_spd += active.atk_spd;
        member_bonus_avoid += active.avoid;
        member_bonus_skill_cool += active.skill_cool;
    }

    /// <summary>Five heavy fighters bring the big robot; five robots bring another one, owned or not.</summary>
    string sixth_member()
    {
        if (robot_chk == whole_squad)
        {
            string[] free = robots.Where(robot => !game.man_string[1..^1].Any(member => member.Contains(robot))).ToArray();
            return free.Length == 0 ? "" : with_gear(free[Rng.Range(0, free.Length)]);
        }
        return big_man_chk == whole_squad ? with_gear("robot_micro") : "";
    }

    static string with_gear(string kind) => hunter_get_string.Trim(',').Split(',').FirstOrDefault(hunter => hunter.Contains(kind)) ?? kind;

    // ---- texts

    static void show(bonus shown, bonus_row row)
    {
        texts.m_bonus_text_set(shown.name);
        row.obj.Active = true;
        row.name.Text = text_script.m_bonus_name_string;

        (string word, int amount)[] stats =
        [
            (texts.string_atk, shown.atk), (texts.string_hp, shown.hp), (texts.string_def, shown.def), (texts.string_cri_rate, shown.cri_rate),
            (texts.string_cri_atk, shown.cri_atk), (texts.string_atk_speed, shown.atk_spd), (texts.string_avoid_rate, shown.avoid),
            (texts.of("string_skill_cool"), -shown.skill_cool),
        ];
        string line = string.Join(", ", stats.Where(stat => stat.amount != 0).Select(stat => $"{stat.word}<color='#5DEC67'> {stat.amount:+0;-0}%</color>"));
        row.info.Text = line == "" ? text_script.m_bonus_special_string : line;
    }

    /// <summary>Lists all kinds. While the list is open nobody has a bonus.</summary>
    public void m_bonus_pop_open()
    {
        m_bponus_pop.Active = true;
        for (int i = 0; i < b_obj_list.Length; i++)
        {
            show(bonuses[i], b_obj_list[i]);
            b_obj_list[i].name.Text += text_script.m_bonus_make_string;
        }
        player_chk_m_bonus_set();
        m_bonus_all_reset();
    }

    public void m_bonus_pop_close()
    {
        m_bponus_pop.Active = false;
        if (game_state != states.select_player) player_chk_m_bonus_set();    // a squad that is still being chosen has none yet
    }
}
