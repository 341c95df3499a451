namespace Game;

/// <summary>The saved squad that fights for one of the three modes, as the mode's screen shows it, and whether it fights by itself.</summary>
/// <param name="state">The state of the game while the screen is open.</param>
public sealed partial class mode_squad(int code, string state, SceneObject screen, Action reopen, Action<int> choose)
{
    // set by the layout
    public squad_panel panel = null!;
    public SceneObject squad_empty_obj = null!, auto_on_obj = null!, auto_off_obj = null!;
    public Label save_squad_num_text = null!, stage_text = null!;
    public Particles select_ParticleSystem = null!;

    /// <summary>The player's choice for battles of this mode, kept while the game runs.</summary>
    public bool remember_auto_on { get; private set; }

    /// <summary>Saved squad 1 to 5 that fights, 0 for none.</summary>
    public int num { get; private set; }

    /// <summary>Names the mode where one of the five saved squads can be named.</summary>
    public int code { get; } = code;
    public bool is_open => screen.Active;

    /// <summary>Somebody is there to fight.</summary>
    public bool is_ready => num != 0 && !squad_empty_obj.Active;

    static save_squard_script squads => game.save_squard_manager_save_squard_script;

    /// <summary>Draws the screen of the mode anew, after something that stood over it.</summary>
    public void open()
    {
        stay();
        reopen();
    }

    /// <summary>The open screen remains as it is.</summary>
    public void stay() => game_state = state;

    /// <summary>Tells the mode that the player has chosen one.</summary>
    public void take(int squad) => choose(squad);

    /// <summary>Shows the squad as the mode's screen opens. One that has been emptied meanwhile is no choice any more.</summary>
    public void squad_set()
    {
        ref int saved = ref squads.num_of(code);
        squads.save_squad_true_chk(saved);
        if (save_squard_script.save_squad_num_error_chk_bool) saved = 0;
        save_squard_script.save_squad_num_error_chk_bool = false;

        num = saved;
        if (num == 0)
        {
            save_squad_num_text.Text = "";
            squad_empty_obj.Active = true;
            panel.clear();
        }
        else view();
    }

    public void squad_select_ok(int squad)
    {
        select_ParticleSystem.Play();
        squads.num_of(code) = num = squad;
        view();
    }

    void view()
    {
        save_squad_num_text.Text = num.ToString();
        squad_empty_obj.Active = false;
        squads.squad_view_set(code);
    }

    public void squad_select_click() => squads.save_squad_pop_open();

    public void squad_view_detail_click()
    {
        if (!is_ready) return;

        game_state = states.player_chk;
        squads.squad_view_btn_click(code);
    }

    // ---- its battle

    /// <summary>A battle has been asked for, and the screen is not black yet.</summary>
    public bool start_ing_bool { get; private set; }

    /// <summary>Sends the squad into a battle.</summary>
    /// <param name="covered">Runs when the picture is black, before the battle appears.</param>
    public void battle_start(squad_battle battle, Action covered)
    {
        battle_mode.now = battle;
        start_ing_bool = ui_script.friend_first_hp_full_bool = true;
        ui.friend_come_left_obj.Active = false;
        view();                                              // another squad may have been looked at since
        squads.squad_select_data_send();
        map_script.map_select_string = battle.stage;
        ui.battle_time_first();
        game.drone_set_drone_active_script.dron_all_hide();
        game.monster_all_hide();
        ui.battle_btn_click();
        game.StartRoutine(battle_start_corou(covered));
    }

    IEnumerator<Wait> battle_start_corou(Action covered)
    {
        while (game.all_black_obj_Image.Color.A < 1) yield return Wait.NextFrame;

        start_ing_bool = screen.Active = false;
        ui.control_stop();
        covered();
    }

    /// <summary>The banner of a cleared stage. The ways back to the map are not for a mode.</summary>
    public static void banner_show()
    {
        map_script map = game.map_manager_map_script;
        ui.clear_home_btn.Active = map.clear_move_btn_set_obj.Active = false;
        ui.canvas_battle_clear_pop.Active = true;
        map.StartRoutine(map.clear_text_obj_ani_start());
    }

    // ---- auto-play

    /// <summary>All battles share one switch for auto-play; each mode sets it as its screen opens.</summary>
    public void auto_on_off_click(string on_off)
    {
        bool on = on_off == "on";
        auto_on_obj.Active = map_script.auto_on_off_bool = remember_auto_on = on;
        auto_off_obj.Active = !on;
        if (!on) player_control_script.shot_btn_enter_bool = false;
    }

    public void auto_set() => auto_on_off_click(remember_auto_on ? "on" : "off");
}
