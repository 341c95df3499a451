/*
 * Keeps the numbers of a run in game and writes them to the labels and the exp bar. exp_plus takes
 * a kill, raises the level when the threshold is reached, and passes the rest to kill_plus and
 * power_point_plus, which with 0 only write the text anew. remember_lv_exp takes a snapshot of the
 * run and lv_exp_rollback puts it back.
 */
namespace Game;

/// <summary>What a run gathers: exp, levels, kills and power points. A lost battle gives back what it brought.</summary>
public sealed partial class ui_script
{
    const int exp_a_level = 400, exp_bar_full = 100;
    const float swollen = 1.9f, swell_rate = 5;

    // set by the scene
    public Label top_power_point_text = null!, kill_text = null!, monster_kill_text = null!, monster_kill_score_text = null!;
    public SceneObject top_power_point_icon = null!, exp_bar_obj = null!, monster_kill_obj = null!, monster_kill_score_obj = null!;

    float exp_next = exp_a_level;

    /// <summary>How the run stood when the battle began.</summary>
    (int time, float exp, int power_points, int kills, int level, int gold, int iron, int dna) remembered;

    public void top_lv_reset()
    {
        game.exp_now = 0;
        // A negative bonus counts as 0, so a run starts with at least one point.
        game.power_point_now = 1 + Math.Max(0, achieve_script.start_power_point);
        game.kill_now = 0;
        game.kill_lv = 1;
        game.power_point_save();
        kill_plus(0);
        power_point_plus(0);
    }

    /// <summary>Both bonuses are taken off the whole threshold.</summary>
    public void exp_next_set()
    {
        // At level 3 the threshold is 1200; bonuses of 10 and 20 percent take off 120 and 240,
        // which leaves 840.
        int exp_next_float = game.kill_lv * exp_a_level;
        exp_next = exp_next_float - share(team_lvup_script.team_lv_pp_get) - share(supply_script.supply_plus_20_exp);

        int share(int percent) => percent * exp_next_float / 100;
    }

    /// <summary>One kill. What goes beyond the next level is lost.</summary>
    public void exp_plus(int exp_int)
    {
        if (!battle_mode.now.is_scored)
        {
            // The supply bonus helps twice: here as flat exp for each kill, and in exp_next_set as
            // a percentage off the threshold.
            game.exp_now += exp_int + zone_now_int + supply_script.supply_plus_20_exp;
            kill_plus(1);
        }
        if (game.exp_now >= exp_next)
        {
            game.exp_now = 0;
            game.kill_lv++;
            // Has to follow the raised kill_lv, from which the new threshold is worked out.
            exp_next_set();
            power_point_plus(1);
        }
        exp_bar_set();
    }

    void exp_bar_set()
    {
        // With 210 of 840 the scale is 25 and the fill 0.25. Zero exp is not divided, so it gives
        // 0 whatever the threshold.
        exp_bar_obj.Scale = exp_bar_obj.Scale with { X = game.exp_now == 0 ? 0 : game.exp_now / exp_next * exp_bar_full };
        exp_fill.Fill = exp_bar_obj.Scale.X / exp_bar_full;
    }

    public void kill_plus(int num)
    {
        game.kill_now += num;
        kill_text.Text = game.kill_now.ToString();
    }

    public void power_point_plus(int num)
    {
        game.power_point_now += num;
        top_power_point_text.Text = map.map_power_point_text.Text = game.box_select_manager_script.map_supply_power_text.Text = game.power_point_now.ToString();
        if (num > 0) StartRoutine(power_point_swell_corou());
    }

    IEnumerator<Wait> power_point_swell_corou()
    {
        SceneObject icon = top_power_point_icon;
        for (icon.Scale = new(swollen); icon.Scale.X > 1; icon.Scale = new(Ease.Step(icon.Scale.X, 1, swell_rate * Time.Delta))) yield return Wait.NextFrame;
    }

    /// <summary>
    /// The order must match the declaration of remembered and the rollback. Most entries are
    /// numbers of the same type, so a swapped pair would still compile.
    /// </summary>
    void remember_lv_exp() => remembered =
        (battle_time_int, game.exp_now, game.power_point_now, game.kill_now, game.kill_lv, game.gold_total, game.iron_total, game.dna_total);

    public void lv_exp_rollback()
    {
        (battle_time_int, game.exp_now, game.power_point_now, game.kill_now, game.kill_lv, game.gold_total, game.iron_total, game.dna_total) = remembered;
        battle_time_set();
        power_point_plus(0);
        kill_plus(0);
        game.gold_plus(0);
        game.iron_plus(0);
        game.dna_plus(0);
        // Comes before exp_bar_set, which divides by the threshold of the restored level. Saving
        // comes last, so that it stores the restored values.
        exp_next_set();
        exp_bar_set();
        game.save_game();
    }

    /// <summary>Shows how many are left, or in the ranking dungeon how many have fallen.</summary>
    public void monster_kill_chk()
    {
        bool is_scored = battle_mode.now.is_scored;
        monster_kill_score_obj.Active = is_scored;
        monster_kill_obj.Active = !is_scored;
        if (is_scored)
        {
            monster_kill_score_text.Text = monster_manager.monster_kill_int.ToString();
            return;
        }

        // More kills than needed show as 0: 30 to clear and 32 fallen would otherwise give -2.
        monster_kill_text.Text = Math.Max(0, monster_manager.monster_clear_int - monster_manager.monster_kill_int).ToString();
        if (stage is "car_front" or "car_gold" or "monster_big_lava" or "monster_gate" or "monster_worm") monster_kill_obj.Active = false;

        team_lvup_script team = game.team_lvup_manager_team_lvup_script;
        // Scored battles have returned above and add no team exp. On the map it is added only
        // while the team's bar is shown, in other modes regardless.
        if (!is_map_battle || team.team_lv_battle_exp_bar_obj.Active) team.team_exp_plus();
    }
}
