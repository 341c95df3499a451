namespace Game;

/// <summary>Pause, retreat, and the death of the leader.</summary>
public sealed partial class ui_script
{
    // set by the scene
    public SceneObject canvas_battle_out_pop = null!, canvas_battle_out_pop_battle_out = null!, canvas_battle_die_pop = null!;

    /// <summary>The pause button.</summary>
    public void canvas_battle_out_open()
    {
        if (!is_map_battle) pause(canvas_battle_out_pop_battle_out);
        else if (game_state != states.battle) return;
        else if (canvas_battle_clear_pop.Active)
        {
            if (battle_clear_bool && !friend_come_ing_bool) canvas_battle_out_click();
        }
        else if (battle_clear_bool)
        {
            sounds.score_up_play();
            clear_btn_show();
            game.map_manager_map_script.clear_text_obj.Active = false;
        }
        else
        {
            pause(canvas_battle_out_pop);
            game_state = states.battle_out_pop;
        }
    }

    void pause(SceneObject pop)
    {
        sounds.score_up_play();
        pop.Active = true;
        Time.Scale = 0;
        canvas_control_ui.Active = false;
    }

    public void canvas_battle_out_close()
    {
        sounds.score_up_play();
        canvas_battle_out_pop.Active = canvas_battle_out_pop_battle_out.Active = false;
        game_state = states.battle;
        Time.Scale = 1;
        canvas_control_ui.Active = true;
    }

    /// <summary>Leaves the battle. One that is not won gives nothing.</summary>
    public void canvas_battle_out_click()
    {
        box_open_pop.Active = canvas_battle_out_pop.Active = canvas_battle_out_pop_battle_out.Active = canvas_battle_die_pop.Active = false;
        Time.Scale = 1;
        game_state = states.battle_out;
        game.all_black_start();
        if (!is_map_battle)
        {
            StartRoutine(battle_out_mode_corou());
            return;
        }
        if (!battle_clear_bool) lv_exp_rollback();
        StartRoutine(battle_out_corou());
    }

    /// <summary>Back to the screen of the mode.</summary>
    IEnumerator<Wait> battle_out_mode_corou()
    {
        ranking_dungeon_script.ranking_battle_bool = team_lvup_script.team_lv_battle_bool = challenge_script.challenge_battle_bool = false;
        game.challenge_manager_challenge_script.challenge_over_pop_obj.Active = false;
        while (!is_covered) yield return wait_0016;

        game.ranking_dungeon_manager_script.ranking_end_pop.Active = false;
        game.monster_all_hide();
        game.drone_set_drone_active_script.dron_all_hide();
        game.map_manager_map_script.clear_text_obj.Active = false;
        home_set();
    }

    // ---- the leader has fallen

    public void canvas_battle_die_open()
    {
        canvas_battle_die_pop.Active = true;
        canvas_control_ui.Active = false;
        battle_time_ing_bool = false;
    }

    public void canvas_revive_click()
    {
        canvas_battle_die_pop.Active = false;
        sounds.skill_act_play();
        leader.hunter_revive();
        battle_time_ing_bool = true;
        canvas_control_ui.Active = true;
    }
}
