namespace Game;

/// <summary>Pause, retreat, and the death of the leader.</summary>
public sealed partial class ui_script
{
    // set by the layout
    public SceneObject canvas_battle_out_pop = null!, canvas_battle_out_pop_battle_out = null!, canvas_battle_die_pop = null!;
    public SceneObject battle_out_won_obj = null!;

    Routine way_back;                                        // under way from a battle to the map or to the screen of a mode

    /// <summary>A second tap, or a forced return that comes too late, must not leave again.</summary>
    public bool is_leaving => way_back.Running || map.canvas_map.Active || canvas_home_ui.Active;

    /// <summary>The pause button.</summary>
    public void canvas_battle_out_open()
    {
        if (!is_map_battle)
        {
            if (is_mode_battle_over) return;

            battle_out_won_obj.Active = battle_mode.now.is_won;
            canvas_battle_out_pop_battle_out.Find("window")!.Active = !battle_out_won_obj.Active;
            pause(canvas_battle_out_pop_battle_out);
        }
        else if (game_state != states.battle || canvas_battle_die_pop.Active || game.all_black_obj.Active) return;       // time has to go on
        else if (game.box_select_manager_script.will_explain) sounds.warning_sound_play();
        else if (canvas_battle_clear_pop.Active)
        {
            if (!battle_clear_bool || friend_come_ing_bool || boxes_after_friend.Running) return;

            if (hunter_waits)
            {
                hunter_call.Stop();                          // nobody leaves without having heard him
                hunter_call_pop_open();
                return;
            }

            // The first press brings the way on into sight, so that nobody leaves a reward by mistake.
            if (!clear_home_btn.Active) StartRoutine(clear_btn_call_corou());
            else if (!is_way_on_new) canvas_battle_out_click();
        }
        else if (battle_clear_bool)
        {
            sounds.score_up_play();
            clear_btn_show();
            map.clear_text_obj.Active = false;
        }
        else
        {
            pause(canvas_battle_out_pop);
            game_state = states.battle_out_pop;
        }
    }

    /// <summary>A battle that has ended, or has not begun, must not be resumed through the pause.</summary>
    bool is_mode_battle_over => game.all_black_obj.Active || auto_front_shot_chk_bool || battle_mode.now.is_over;

    void pause(SceneObject pop)
    {
        sounds.score_up_play();
        battle_hold(pop);
        pop.Active = true;
    }

    public void canvas_battle_out_close()
    {
        sounds.score_up_play();
        canvas_battle_out_pop.Active = canvas_battle_out_pop_battle_out.Active = false;
        battle_go_on();
    }

    /// <summary>Leaves the battle. One that is not won gives nothing.</summary>
    public void canvas_battle_out_click()
    {
        if (is_leaving) return;

        box_open_pop.Active = canvas_battle_out_pop.Active = canvas_battle_out_pop_battle_out.Active = canvas_battle_die_pop.Active = false;
        Time.Scale = 1;
        battle_state_leave();
        game_state = states.battle_out;
        game.all_black_start();
        battle_mode left = battle_mode.now;
        battle_mode.over();
        way_back = StartRoutine(left.way_back());
    }

    // ---- a battle stands still while the bag, the squad check or the pause is open over it

    bool had_controls;

    /// <param name="window">What is about to open. One that is open already holds the battle.</param>
    public void battle_hold(SceneObject window)
    {
        if (window.Active) return;

        battle_state_hold();
        had_controls = canvas_control_ui.Active;
        Time.Scale = 0;
        canvas_control_ui.Active = false;
    }

    public void battle_go_on()
    {
        battle_state_show();
        canvas_control_ui.Active = had_controls;
        Time.Scale = 1;
        way_on_again();
    }

    public bool is_paused => canvas_battle_out_pop.Active || canvas_battle_out_pop_battle_out.Active;

    // ---- the leader has fallen

    public void canvas_battle_die_open()
    {
        if (is_leaving) return;

        battle_mode.now.die_pop_open();
        canvas_control_ui.Active = false;
        battle_time_ing_bool = false;
    }

    public void canvas_battle_die_close()
    {
        canvas_battle_die_pop.Active = false;
        canvas_control_ui.Active = true;
    }

    public void canvas_revive_click()
    {
        canvas_battle_die_close();
        sounds.skill_act_play();
        leader.hunter_revive();
        battle_time_ing_bool = true;
    }
}
