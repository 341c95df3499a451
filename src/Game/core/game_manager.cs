namespace Game;

/// <summary>The heart of the main scene: the player's state, the way to all other managers, the start of the game.</summary>
public sealed partial class game_manager : screen_script
{
    public const int version = 1023;
    public static readonly string version_text = $"v {version / 1000}.{version % 1000:000}";

    public static game_manager game_manager_singleton = null!;

    /// <summary>The current screen or phase of a battle, such as "home", "map" or "battle".</summary>
    public static string game_state
    {
        get => state_in_front;
        set
        {
            if (is_battle_held && value is states.battle or states.tuto) state_beneath = value;
            else state_in_front = value;
        }
    }

    static string state_in_front = "", state_beneath = "";

    /// <summary>A window holds the battle. What the battle comes to meanwhile is seen when it closes.</summary>
    public static bool is_battle_held { get; private set; }

    public static void battle_state_hold() => (is_battle_held, state_beneath) = (true, game_state);

    public static void battle_state_show()
    {
        battle_state_leave();
        game_state = state_beneath;
    }

    /// <summary>Whoever leaves the battle does not return to it.</summary>
    public static void battle_state_leave() => is_battle_held = false;

    /// <summary>A battle of the run, not of one of the squad modes.</summary>
    public static bool is_map_battle => battle_mode.now is run_battle;

    // ---- what every script shares

    public static readonly Wait wait_001 = Wait.Seconds(0.01), wait_0016 = Wait.Seconds(0.016), wait_0033 = Wait.Seconds(0.033),
        wait_005 = Wait.Seconds(0.05), wait_01 = Wait.Seconds(0.1), wait_015 = Wait.Seconds(0.15), wait_02 = Wait.Seconds(0.2),
        wait_03 = Wait.Seconds(0.3), wait_04 = Wait.Seconds(0.4), wait_05 = Wait.Seconds(0.5), wait_1 = Wait.Seconds(1);

    public static readonly Color color_gray_9 = new(0.6f, 0.6f, 0.6f), color_gray = new(0.3f, 0.3f, 0.3f), color_white = Color.White,
        color_green = new(0, 0.85f, 0.2f), color_blue = new(0, 0.8f, 1), color_violet = new(1, 0, 1), color_yellow = new(1, 0.8f, 0),
        color_red = new(1, 0.3f, 0), color_orange = new(1, 0.5f, 0), color_sky = new(0.5f, 1, 1);

    public static readonly Color color_alpha_0 = white(0), color_alpha_015 = white(0.15f), color_alpha_03 = white(0.3f), color_alpha_04 = white(0.4f),
        color_alpha_05 = white(0.5f), color_alpha_1 = white(1);

    static Color white(float alpha) => Color.White.WithAlpha(alpha);

    // ---- the managers, set by the scene

    public m_bonus_script m_bonus_manager_m_bonus_script = null!;
    public challenge_script challenge_manager_challenge_script = null!;
    public team_lvup_script team_lvup_manager_team_lvup_script = null!;
    public ranking_dungeon_script ranking_dungeon_manager_script = null!;
    public save_squard_script save_squard_manager_save_squard_script = null!;
    public puzzle_script puzzle_manager_puzzle_script = null!;
    public ad_script ad_manager_ad_script = null!;
    public db_script db_manager_db_script = null!;
    public tutorial_script tutorial_manager_tutorial_script = null!;
    public player_select_script player_select_manager_player_select_script = null!;
    public player_chk_script player_chk_manager_player_chk_script = null!;
    public ui_script ui_manager_ui_script = null!;
    public achieve_script achieve_manager_achieve_script = null!;
    public shop_script shop_shop_script = null!;
    public artifact_script artifact_manager_script = null!;
    public upgrade_drone_script upgrade_drone_manager_upgrade_drone_script = null!;
    public drone_script drone_manager_drone_script = null!;
    public drone_active_script drone_set_drone_active_script = null!;
    public storage_script storage_manager_storage_script = null!;
    public upgrade_script upgrade_manager_upgrade_script = null!;
    public inven_script inven_manager_inven_script = null!;
    public box_select_manager box_select_manager_script = null!;
    public supply_script supply_manager_supply_script = null!;
    public skill_manager skill_manager_skill_manager = null!;
    public option_script option_option_script = null!;
    public player_control_script player_control_obj_player_control_script = null!;
    public monster_manager game_manager_monster_manager = null!;
    public map_script map_manager_map_script = null!;
    public bg_manager bg_obj_bg_manager = null!;
    public bullet_manager bullet_set_bullet_manager = null!;

    // ---- scene objects

    public SceneObject car_obj = null!, camera_obj = null!, option_btn = null!, control_ui = null!, control_dummy_obj = null!, all_black_obj = null!;
    public Image all_black_obj_Image = null!;
    public Skeleton man_1_SkeletonAnimation = null!;
    public Label player_chk_player_name = null!, car_hp_player_name = null!;

    // ---- state

    /// <summary>0 first start, 1 past the tutorial's recruit, 2 tutorial done.</summary>
    public int tutorial_chk_int;
    public bool focus_out_bool, ranking_battle_out_focus_bool;

    public override void Created()
    {
        Device.Services.VerticalSync = true;
        Device.Services.FramesPerSecond = 60;
        Device.Services.KeepAwake = true;
        game_manager_singleton = this;
        battle_state_leave();
        battle_mode.over();
    }

    // ---- start

    public override void FirstFrame()
    {
        game_version = version;
        all_black_obj.Active = false;
        tutorial_chk_int = Settings.GetInt("TUTORIAL_CHK_INT");
        tutorial_manager_tutorial_script.tutorial_hide();
        load_game();
        if (player_code is "" or "x") player_code_make();
        store_state_tell();
        StartRoutine(save_watch_corou());

        if (tutorial_chk_int > 1) start_game();
        else if (tutorial_chk_int == 1) resume_tutorial();
        else start_tutorial();
        all_black_first_start();
    }

    public void start_game()
    {
        tutorial_chk_int = 2;
        StartRoutine(first_game_set_corou());
        db_script.online_chk_bool = Device.Services.IsOnline;
        db_manager_db_script.get_time();
        db_manager_db_script.db_first_chk();
    }

    void resume_tutorial()
    {
        ranking_ticket_int = 3;
        tutorial_script.tutorial_bool = true;
        if (man_1_string == "")
        {
            man_1_string = man_1_hunter_script.weapon_name = starter_hunter;
            man_1_hunter_script.my_face_num = face_of(starter_hunter);
        }
        StartRoutine(first_game_set_corou_tuto());
    }

    void start_tutorial()
    {
        all_black_obj.Active = true;
        black_alpha = 1;
        tutorial_manager_tutorial_script.tutorial_start();
    }

    /// <summary>A code that tells this player's reports apart; it holds when and where it was made.</summary>
    public static void player_code_make()
    {
        DateTime now = Device.Services.LocalTime;
        player_code = $"{now:yyyyMMdd}_{now:HHmmss}_v{version}_{Device.Services.SystemLanguage}_{Rng.Range(100000, 999999)}";
        Settings.Set("PLAYER_CODE", player_code);
        Settings.Flush();
    }

    IEnumerator<Wait> first_game_set_corou()
    {
        yield return wait_01;

        foreach (SceneObject man in man_obj[1..]) man.Active = false;
        ui_manager_ui_script.home_set();
        ui_manager_ui_script.first_gift_chk();
        map_load_chk();
        if (ui_manager_ui_script.map_load_pop.Active) game_state = states.map_load;
        yield return wait_01;

        fill_grids();
    }

    IEnumerator<Wait> first_game_set_corou_tuto()
    {
        yield return wait_01;

        ui_manager_ui_script.home_set();
        ui_manager_ui_script.canvas_open("map_load");
        bg_obj_bg_manager.bg_first_install();
        yield return wait_01;

        fill_grids();
    }

    void fill_grids()
    {
        inven_manager_inven_script.inven_max_set();
        storage_manager_storage_script.storage_max_set();
        drone_manager_drone_script.drone_max_set();
    }

    // ---- the saved run

    /// <summary>Offers to go on with an open run; a run whose map is broken ends.</summary>
    public void map_load_chk()
    {
        ui_manager_ui_script.map_load_pop.Active = false;
        ranking_crash_restore();

        bool run_open = clear_map_int != 0;
        if (map_now_string == "" ? run_open : !zone_map.is_whole(map_now_string))
        {
            game_state = states.home;
            ui_manager_ui_script.game_reset_click();
        }
        if (clear_map_int == 0)
        {
            ui_script.hard_mode_int = 1;                     // a hard one was chosen, and never begun
            return;
        }

        ui_manager_ui_script.canvas_open("map_load");
        bg_obj_bg_manager.bg_first_install();
    }

    /// <summary>The game ended during a ranking battle, which had put the run's own squad aside: it comes back.</summary>
    void ranking_crash_restore()
    {
        const string flag = "ranking_force_out_error_chk_int";
        if (Settings.GetInt(flag) != 1) return;

        Log.Info("!!!!!!!!!!!!!!!!!!!!!!!!");
        Log.Info("랭킹에서 강제 종료 확인됨. ");
        Log.Info("!!!!!!!!!!!!!!!!!!!!!!!!");
        string loaded_squad = save_man_string;
        try
        {
            save_man_string = Settings.GetString("remember_origin_save_man_string");
            save_man_string_split_set();
            gear_refresh();
            supply_string = Settings.GetString("remember_origin_supply_string");
        }
        catch (FormatException error)
        {
            Log.Info($"The squad that was put aside is damaged, the loaded one stays: {error.Message}");
            save_man_string = loaded_squad;
        }

        // The flag goes last, and only when both are stored: a later start must find it otherwise.
        save_player();
        save_supply();
        if (!can_store(save_block.squad) || !can_store(save_block.lists)) return;

        Settings.Set(flag, 0);
        Settings.Flush();
    }

    // ---- focus

    public override void FocusLost()
    {
        focus_out_bool = true;
        db_manager_db_script.day_welcome_close();
        db_manager_db_script.day_bonus_pop_close();
        achieve_manager_achieve_script.day_achieve_canvas_obj.Active = false;
        if (tutorial_chk_int == 2 && !battle_mode.now.can_wait) ranking_battle_out_focus_bool = true;
        map_manager_map_script.map_drop_gold_all_hide();     // the cell is cleared already, so its gold must not be lost
        if (ui_script.battle_clear_bool) item_manager.item_manager_sington.item_all_arrive();
        save_game();
    }

    public override void FocusGained()
    {
        achieve_manager_achieve_script.day_achieve_btn_hide();
        if (!focus_out_bool) return;

        ui_script ui = ui_manager_ui_script;
        bool can_pause = ui.battle_pause_btn_obj.Active && ui.canvas_control_ui.Active;          // neither on the training field nor behind a keypad
        if (game_state == states.battle && !ui_script.battle_clear_bool && can_pause) ui.canvas_battle_out_open();
        if (!battle_mode.now.can_wait && ui.canvas_battle_out_pop_battle_out.Active) ui.canvas_battle_out_click();
        focus_out_bool = false;

        if (tutorial_chk_int <= 1 || game_state == states.battle) return;

        db_script.time_left_final = "";
        StartRoutine(db_manager_db_script.get_connect_time());
    }

    // ---- fades; others wait for the cover's full black and change the scene under it

    /// <summary>Fades in from black.</summary>
    public void all_black_first_start() => StartRoutine(all_black_first_corou());

    /// <summary>Fades out to black and in again.</summary>
    public void all_black_start() => StartRoutine(all_black_corou());

    float black_alpha
    {
        get => all_black_obj_Image.Color.A;
        set => all_black_obj_Image.Color = all_black_obj_Image.Color.WithAlpha(Math.Clamp(value, 0, 1));
    }

    int fades_out;                                           // a new one takes the cover over: two would hold it half dark for ever

    IEnumerator<Wait> all_black_first_corou()
    {
        all_black_obj.Active = true;
        black_alpha = 1;
        yield return wait_01;
        yield return StartRoutine(clear_up_corou(1, fades_out));
    }

    IEnumerator<Wait> all_black_corou()
    {
        int own = ++fades_out;
        if (!all_black_obj.Active) black_alpha = 0;
        all_black_obj.Active = true;
        for (; black_alpha < 1; black_alpha += 2 * Time.Delta)
        {
            yield return Wait.NextFrame;
            if (own != fades_out) yield break;
        }
        yield return wait_02;
        yield return StartRoutine(clear_up_corou(2, own));
    }

    IEnumerator<Wait> clear_up_corou(float rate, int own)
    {
        for (; own == fades_out && black_alpha > 0; black_alpha -= rate * Time.Delta) yield return Wait.NextFrame;
        if (own == fades_out) all_black_obj.Active = false;
    }

    // ---- ends of battles

    /// <summary>The leader has fallen.</summary>
    public void game_over_start() => StartRoutine(game_over_corou());

    IEnumerator<Wait> game_over_corou()
    {
        yield return wait_1;

        battle_mode.now.lost();
    }

    /// <summary>The battle ends at once: the car is destroyed, or a driving stage is over. Another battle puts the car aside, and this with it.</summary>
    public void game_over_start_force_back() => car_obj.StartRoutine(game_over_force_back_corou());

    IEnumerator<Wait> game_over_force_back_corou()
    {
        yield return wait_1;
        ui_manager_ui_script.canvas_battle_clear_click();
    }

    public void monster_all_hide() => game_manager_monster_manager.monster_all_hide();

    public void control_dummy_obj_show() => control_dummy_obj.Active = true;
    public void control_dummy_obj_hide() => control_dummy_obj.Active = false;

    /// <summary>Shows the tutorial's pages again, from the options at home.</summary>
    public void toto_test_view()
    {
        if (game_state != states.option || !ui_manager_ui_script.canvas_home_ui.Active) return;

        ui_manager_ui_script.home_set();
        tutorial_manager_tutorial_script.tuto_start_option();
        all_black_first_start();
        ui_manager_ui_script.canvas_close("option");
        all_black_first_start();             // two at once clear the cover in half the time
    }
}
