namespace Game;

/// <summary>The screen router, the run and the life of every battle, the home screen and the battle's top bar.</summary>
public sealed partial class ui_script : screen_script
{
    public static ui_script ui_script_singlton = null!;

    const float home_size = 480;

    public static bool friend_first_hp_full_bool;
    public static int hard_mode_int = 1;                     // 1 normal, 2 hard
    public static bool is_hard => hard_mode_int == 2;

    // set by the scene
    public SceneObject canvas_control_ui = null!, canvas_home_ui = null!, canvas_battle_ui = null!, map_load_pop = null!;
    public SceneObject friend_come_left_obj = null!, hunter_call_pop = null!;
    public Image hunter_call_pop_face_Image = null!;

    public override void Created()
    {
        ui_script_singlton = this;
        battle_clear_bool = battle_time_ing_bool = friend_first_hp_full_bool = friend_come_ing_bool = false;
        monster_arrow_right_bool = monster_arrow_left_bool = false;
        battle_time_int = 0;
    }

    // ---- screens

    public void canvas_open(string what)
    {
        switch (what)
        {
            case "option":
                game_state = states.option;
                game.option_option_script.canvas_option_open();
                break;
            case "map":
                home_set();                                  // a run has no map yet: battles begin at the start panel
                break;
            case "battle_die":
                canvas_battle_die_open();
                break;
            case "map_load":
                map_load_pop.Active = true;
                break;
        }
    }

    public void canvas_close(string what)
    {
        if (what != "option") return;

        game_state = states.home;
        game.option_option_script.canvas_option_close();
        if (game.map_manager_map_script.canvas_map.Active && !game.shop_shop_script.canvas_shop.Active) game_state = states.map;
    }

    /// <summary>The resting screen between runs. Whatever a battle has left goes.</summary>
    public void home_set()
    {
        game_state = states.home;
        music.music_change("home");
        player_control_script.shot_btn_enter_bool = false;
        map_script.auto_on_off_bool = map_script.remember_auto_on_off_bool = false;
        car_reset();
        control.battle_camera.Size = home_size;
        game.camera_obj.Position = new(0, 0, game.camera_obj.Z);

        game.monster_all_hide();
        monster_bullets.monster_bullet_all_hide();
        foreach (SceneObject man in game.man_obj[1..]) man.Active = false;
        bg_manager stage = game.bg_obj_bg_manager;
        stage.bg_obj_all_hide(0);
        effects.skill_all_hide();
        boss_skills.boss_obj_all_hide();
        items.item_all_hide();

        foreach (SceneObject shown in (ReadOnlySpan<SceneObject>)[canvas_battle_ui, canvas_control_ui, monster_kill_obj, monster_kill_score_obj, monster_arrow_left,
            monster_arrow_right, man_face_arrow_right, battle_time_obj, stage.bg_arena, stage.puzzle_hint_battle_obj, game.map_manager_map_script.clear_text_obj,
            control.manual_play_obj_RectTransform.Object]) shown.Active = false;
        canvas_home_ui.Active = game.option_btn.Active = true;
        game.iron_dna_top_show(true);

        bool is_between_runs = game.tutorial_chk_int >= 2 && clear_map_int == 0;
        for (int slot = 1; slot <= squad_slots; slot++)
        {
            if (is_between_runs) game.man_string[slot] = "";
            game.man_hunter_script[slot].my_face_num = 0;
            game.man_hunter_script[slot].my_synergy_bool = false;
        }
        top_hp_first_hide();
        top_iron_right();
        lock_ui_chk();
        game.achieve_manager_achieve_script.day_achieve_free_chk();
    }

    [to_come] public void lock_ui_chk() { }
    [to_come] public void zone_select_click_player_select_open(string what) { }

    // ---- the run

    /// <summary>Ends the run.</summary>
    public void game_reset_click()
    {
        zone_now_int = 0;
        clear_map_int = 0;
        for (int slot = 1; slot <= squad_slots; slot++)
        {
            game.man_string[slot] = "";
            game.man_revive_chk_int[slot] = 1;
            hunter_script hunter = game.man_hunter_script[slot];
            hunter.man_lv = hunter.hp_now = 1;
            hunter.my_face_num = 0;
            hunter.my_synergy_bool = false;
        }
        game.save_revive_int();
        game.supply_string = "";
        game.supply_manager_supply_script.supply_all_reset();
        game.kill_lv = game.kill_now = 0;
        game.exp_now = 0;
        game.m_bonus_manager_m_bonus_script.m_bonus_all_reset();
        game.save_game();
        map_load_pop.Active = false;
        top_hp_first_set();
    }
}
