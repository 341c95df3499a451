/*
 * Keeps the permanent team level: it counts the exp of kills, raises the level and turns the owned
 * abilities into percent bonuses. Created resets the battle choices and the bonuses; FirstFrame
 * then reads the stored exp and writes to labels, so the layout must have run by then. In battle,
 * team_exp_plus adds exp, calls level_up when the threshold is reached and redraws the bar. Exp
 * and bonuses are static, while the threshold belongs to the instance.
 */
namespace Game;

/// <summary>The permanent team level with its abilities, and the team-level stages of five waves.</summary>
public sealed partial class team_lvup_script : screen_script
{
    public const int team_lv_max_stage = stage_tower.top;

    public static long team_lv_exp_long;

    // Percent that the owned abilities add, by their kind.
    static int[] bonuses = team_ability.bonuses(1);
    /// <summary>
    /// These properties return references into the present array, so a write through one changes
    /// that array. team_lv_up_chk assigns the array anew, so don't hold such a reference across it.
    /// </summary>
    public static ref int team_lv_hp => ref bonuses[1];
    public static ref int team_lv_atk => ref bonuses[2];
    public static ref int team_lv_def => ref bonuses[3];
    public static ref int team_lv_cri_rate => ref bonuses[4];
    public static ref int team_lv_cri_atk => ref bonuses[5];
    public static ref int team_lv_avoid => ref bonuses[6];
    public static ref int team_lv_atk_spd => ref bonuses[7];
    public static ref int team_lv_mov_spd => ref bonuses[8];
    public static ref int team_lv_pp_get => ref bonuses[9];

    // set by the layout
    public Label tema_lv_stat_text = null!;
    public Label exp_text_battle = null!, team_lv_text_battle = null!;
    public SceneObject exp_bar_black_battle_obj = null!, team_lv_battle_exp_bar_obj = null!;

    long team_lv_next_exp;

    /// <summary>
    /// The cast comes before the division, so 150 of 600 exp gives 0.25 and not 0. team_lv_next_exp
    /// must be set first, since it is the divisor.
    /// </summary>
    float persent_float => (float)team_lv_exp_long / team_lv_next_exp;

    public override void Created()
    {
        gogo_bool = item_force_get_bool = false;
        select_team_lv_battle_int = team_lv_battle_wave_int = 1;
        bonuses = team_ability.bonuses(1);
    }

    public override void FirstFrame()
    {
        team_lv_up_chk();
        StartRoutine(team_lv_scroll_first_set());
    }

    // ---- the level

    /// <summary>One kill. What goes beyond the next level is lost.</summary>
    public void team_exp_plus()
    {
        long exp = battle_mode.now.exp_for_team;
        if (exp == 0) return;

        team_lv_exp_long += exp;
        // At the top level exp is held at zero and level_up is not reached, so kills can't carry
        // the level past the cap.
        if (game.team_lv >= team_lv_max_stage) team_lv_exp_long = 0;
        else if (team_lv_exp_long >= team_lv_next_exp) level_up();
        battle_bar_set();
    }

    void level_up()
    {
        sounds.skill_act_play();
        team_lv_exp_long = 0;
        game.team_lv++;
        // Must follow the raised level, because the caller redraws the bar with this threshold
        // right after.
        team_lv_next_exp_set();
        StartRoutine(control.team_lv_up_alarm_obj_show_corou());
        game.team_lv_exp_save();
        game.flush();
    }

    void battle_bar_set()
    {
        bool is_top = game.team_lv >= team_lv_max_stage;
        exp_text_battle.Text = is_top ? "MAX" : $"{persent_float * 100:N2}";
        team_lv_text_battle.Text = $"Lv. {Math.Min(game.team_lv, team_lv_max_stage)}";
        // The cover lies over the part still to be earned: a share of 0.25 leaves it at 0.75 of
        // its width.
        cover_set(exp_bar_black_battle_obj, is_top ? 1 : 1 - persent_float);
    }

    static void cover_set(SceneObject black, float share) => black.Scale = black.Scale with { X = share };

    void team_lv_next_exp_set() => team_lv_next_exp = team_exp.for_next(game.team_lv);

    // ---- the abilities

    /// <summary>Works out the bonuses of the owned abilities. Exp since the last save is lost.</summary>
    public void team_lv_up_chk()
    {
        // A string that is no number gives 0 exp. The threshold comes next, before battle_bar_set
        // divides by it.
        long.TryParse(game.team_lv_exp_string, out team_lv_exp_long);
        team_lv_next_exp_set();
        bonuses = team_ability.bonuses(game.team_lv_get);
        tema_lv_stat_text.Say(summary);
        battle_bar_set();
    }

    /// <summary>
    /// Bonuses of 0 are left out, so HP 5 and attack 3 give just two lines, +5% and +3%. The boss
    /// and drone lines come from achievements and not from the array.
    /// </summary>
    static string summary()
    {
        (string caption, int bonus)[] lines =
        [
            ("string_hp_increase", team_lv_hp), ("string_atk_increase", team_lv_atk), ("string_def_increase", team_lv_def),
            ("string_cri_rate_increase", team_lv_cri_rate), ("string_cri_atk_increase", team_lv_cri_atk), ("string_atk_speed_increase", team_lv_atk_spd),
            ("string_avoid_rate_increase", team_lv_avoid), ("string_move_speed", team_lv_mov_spd), ("string_power_point_get", team_lv_pp_get),
            ("string_boss_damage_increase", achieve_script.boss_atk_plus), ("string_drone_atk", achieve_script.drone_power_plus),
        ];
        // The HP line is the first of its label; all others begin with a break.
        IEnumerable<string> shown = lines.Where(static line => line.bonus > 0)
            .Select(static line => $"{(line.caption == "string_hp_increase" ? "" : "\n")}{texts.of(line.caption)}<color='#5DEC67'> +{line.bonus}%</color>");
        return string.Concat(shown) + "\n";
    }
}
