namespace Game;

/// <summary>The challenge ladder: 99 battles against the clock, each for one of the saved squads.</summary>
public sealed partial class challenge_script : screen_script
{
    public const int challenge_max_stage = stage_tower.top;

    public static bool challenge_battle_bool => battle_mode.now is challenge_battle;
    public static int select_challenge_battle_int = 1;

    // set by the layout
    public SceneObject challenge_canvas = null!, challenge_over_pop_obj = null!;
    public Label challenge_over_text = null!;
    public Label player_name_text = null!, player_lv_text = null!;
    public mode_squad squad = null!;
    public stage_tower tower = null!;
    public gem_shower gems = null!;

    int remember_clear_stage;                                // cleared last since the game started, 0 for none

    public override void Created() => select_challenge_battle_int = 1;

    public override void FirstFrame() => StartRoutine(challenge_scroll_first_set());

    IEnumerator<Wait> challenge_scroll_first_set()
    {
        yield return wait_02;

        tower.build();
        gems.build();
    }

    // ---- the screen

    /// <summary>Opens the screen, or draws it anew.</summary>
    public void challenge_open()
    {
        ui.battle_time_activity_bool = ui_script.battle_time_ing_bool = false;
        game.map_manager_map_script.clear_text_obj.Active = ui.battle_time_obj.Active = false;
        foreach (hunter_script member in game.man_hunter_script[1..(squad_slots + 1)]) member.hp_now = 1;
        if (is_refused())
        {
            if (challenge_canvas.Active) squad.stay();
            return;
        }

        challenge_canvas.Active = true;
        game_state = states.challenge_lv;
        player_name_text.Say(name_shown);
        player_lv_text.Text = game.team_lv.ToString();

        int cleared = game.challenge_lv, chosen = remember_clear_stage > 0 ? remember_clear_stage : cleared;
        tower.height_set(cleared, cleared, opens_at: chosen);
        squad.auto_set();
        squad.squad_set();
        tower.gems_show(game.challenge_gem, cleared);
        select_challenge_battle_int = cleared <= 1 ? 1 : chosen;
        tower.text_set(select_challenge_battle_int);
        tower.mark(select_challenge_battle_int);
        gems.hide();
        tower.border_start(this, challenge_canvas);
    }

    /// <summary>The ladder needs a saved squad, the internet and a signed-in player.</summary>
    static bool is_refused()
    {
        if (ui.home_ui_challenge_lock.Active) ui.no_info_pop_open("save_squad");
        else if (!db_script.online_chk_bool) game.db_manager_db_script.network_connect_pop_open();
        else if (option_script.google_id_code == "x") game.google_no_pop_open();
        else return false;
        return true;
    }

    public void challenge_close()
    {
        battle_mode.over();
        challenge_canvas.Active = ui.battle_time_obj.Active = false;
        game_state = states.home;
        ui.game_reset_click();                               // the squad leaves the run's slots, and its supplies with it
    }

    public void slot_click(int lv_int)
    {
        tower.choose(lv_int);
        select_challenge_battle_int = lv_int;
    }

    public void squad_select_ok_challenge(int num) => squad.squad_select_ok(num);

    /// <summary>Pays the next reward in order, whichever row was tapped.</summary>
    public void challenge_gem_click(SceneObject get_obj)
    {
        get_obj.Find("btn_gem")!.Active = false;
        game.save_together(() =>
        {
            game.challenge_gem++;
            game.store("CHALLENGE_GEM");
            gems.start(get_obj, static () => $"challenge_gem_{game.challenge_gem}");
        });
    }

    // ---- the battle

    public void challenge_battle_click()
    {
        sounds.score_up_play();
        challenge_battle_start();
    }

    public void challenge_battle_start()
    {
        if (squad.start_ing_bool) return;

        select_challenge_battle_int = Math.Clamp(select_challenge_battle_int, 1, challenge_max_stage);
        if (!squad.is_ready)
        {
            sounds.warning_sound_play();
            return;
        }

        squad.battle_start(new challenge_battle(), static () => { });
    }

    /// <summary>Enough have fallen. Those that fall afterwards change nothing.</summary>
    public void challenge_clear()
    {
        ui_script.battle_clear_bool = true;
        game.challenge_lv = Math.Min(challenge_max_stage, Math.Max(game.challenge_lv, select_challenge_battle_int));
        game.store("CHALLENGE_LV");
        game.flush();
        remember_clear_stage = select_challenge_battle_int;

        mode_squad.banner_show();
        game.db_manager_db_script.db_send_clear_data($"challenge_{select_challenge_battle_int}");
    }

    /// <summary>The time is over, or the leader has fallen. A stage that is cleared stays so.</summary>
    public void challenge_over_pop_open()
    {
        if (ui_script.battle_clear_bool) return;

        challenge_over_pop_obj.Active = true;
        challenge_over_text.Caption = leader.hp_now < 1 ? "battle_die_title" : "challenge_time_text";
        ui.canvas_control_ui.Active = false;
        ui_script.battle_clear_bool = true;
    }
}
