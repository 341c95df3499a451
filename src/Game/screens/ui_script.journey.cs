namespace Game;

/// <summary>A run from its start to its end: begun from the zone list, left from the map, resumed at the next start of the game.</summary>
public sealed partial class ui_script
{
    /// <summary>One figure of the popup that offers to go on with a run.</summary>
    public sealed record map_load_man(Skeleton figure, SceneObject lv_obj, Label lv_text);

    // set by the layout
    public SceneObject map_out_pop = null!, map_out_save_squad_btn = null!, tuto_alert_pop = null!, map_load_out_pop = null!;
    public SceneObject map_out_first_info_text = null!;
    public Button map_out_btn = null!;
    public Label map_out_info_text = null!;
    public Image map_out_zone_Image = null!, map_load_zone_Image = null!;
    public Label map_load_pop_team_lv_text = null!;
    public readonly map_load_man[] map_load_men = new map_load_man[squad_slots + 1];      // from place 1

    Routine map_change;                                      // leaving or resuming is under way

    // ---- start

    /// <param name="what">"hard", or anything else for a normal run.</param>
    public void zone_select_click_player_select_open(string what)
    {
        hard_mode_int = what == "hard" ? 2 : 1;
        zone_begun_int = Math.Max(zone_begun_int, zone_now_int);
        music.select_music_start();
        Array.Fill(game.man_string, "", 1, squad_slots);
        game.supply_string = "";
        map.map_location_reset();
        top_lv_reset();
        game.save_game();
        game.bg_obj_bg_manager.bg_first_install();
        canvas_open("select_player");
        battle_time_first();
    }

    // ---- end

    /// <summary>Ends the run.</summary>
    public void game_reset_click()
    {
        game.m_bonus_manager_m_bonus_script.m_bonus_all_reset();
        zone_now_int = clear_map_int = 0;
        hard_mode_int = 1;
        game.supply_string = "";
        game.supply_manager_supply_script.supply_all_reset();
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
        top_lv_reset();
        game.save_game();

        map_load_pop_close();
        game.iron_dna_top_show(true);
        top_hp_first_hide();
        top_iron_right();
        if (achieve_script.day_achieve_reset_map_award_chk_int == 1) game.achieve_manager_achieve_script.day_achieve_reset_map_award();
    }

    // ---- leaving the map

    public void map_out_pop_open()
    {
        if (game.tutorial_chk_int != 2) return;

        map_out_pop.Active = true;
        map_out_save_squad_btn.Active = game.man_5_string != "";
        map_out_zone_Image.Picture = zone_picture;

        // Nothing is lost any more once all is cleared.
        bool is_won = map.map_clear_pop.Active;
        map_out_info_text.Caption = is_won ? "map_out_won_text" : "map_out_info_text";
        map_out_info_text.PlaceY = is_won ? 36 : 86;
        map_out_first_info_text.Active = !is_won;
        map_out_btn.Keys = is_won ? [Key.Enter] : [];
        map_out_btn.Wear(is_won ? "ui/button_green/normal" : "ui/button_red/normal");
    }

    public void map_out_pop_close() => map_out_pop.Active = false;

    static Picture zone_picture => pictures.zone_sprite_script.sprite_img[zone_now_int];

    public void map_out_click()
    {
        if (map_change.Running) return;

        if (map_script.zone_clear_send_bool)
        {
            game.achieve_manager_achieve_script.day_achieve_zone_clear_bool = true;
            game.achieve_manager_achieve_script.day_achieve_ok();
            map_script.zone_clear_send_bool = false;
        }
        if (!map.clear_text_obj.Active) map_change = StartRoutine(map_out_corou());
    }

    IEnumerator<Wait> map_out_corou()
    {
        game.all_black_start();
        while (!is_covered) yield return wait_0016;

        game_reset_click();
        map.canvas_map_close();
        home_set();
        map_out_pop.Active = false;
        game.db_manager_db_script.get_time();
        game.db_manager_db_script.db_first_chk();
    }

    // ---- a run from the last time

    public void map_load_pop_open()
    {
        map_load_pop.Active = true;
        tuto_alert_pop.Active = false;
        map_load_zone_Image.Picture = pictures.zone_strip_sprite_script.sprite_img[zone_now_int];
        // The hunters' full health asks for both, and nobody may have more than that.
        game.supply_manager_supply_script.supply_load_pop_set();
        game.m_bonus_manager_m_bonus_script.player_chk_m_bonus_set();
        map_load_men_show();

        battle_time_set();
        battle_time_obj.Active = true;
        game.iron_dna_top_show(true);
        kill_plus(0);
        exp_next_set();
        exp_bar_set();
        power_point_plus(0);
        top_hp_first_set();
        canvas_top_hp.Active = false;                        // it is filled for the map, and lies on the camp's signs until then
        map_load_pop_team_lv_text.Text = $"TEAM LEVEL : {game.team_lv}";
        game.iron_dna_top_show(false);
        top_lv_set_obj.Active = false;
    }

    /// <summary>They stand side by side in the middle, however many there are.</summary>
    void map_load_men_show()
    {
        float x = -load_step * (game.filled_slots(squad_slots).Count() - 1) / 2;
        for (int slot = 1; slot <= squad_slots; slot++)
        {
            map_load_man place = map_load_men[slot];
            bool is_filled = slot == 1 || game.man_string[slot] != "";
            place.lv_obj.Active = is_filled;
            place.figure.Color = color_alpha_0;
            if (!is_filled) continue;

            hunter_script hunter = game.man_hunter_script[slot];
            hunter.hunter_set();
            hunter_view.dress(place.figure, game.man_string[slot]);
            place.figure.Color = color_white;
            place.lv_text.Text = hunter.man_lv.ToString();
            place.figure.Object.X = x;
            place.lv_obj.X = x + load_star;
            x += load_step;
        }
    }

    void map_load_pop_close()
    {
        map_load_pop.Active = false;
        canvas_top_hp.Active = true;
    }

    /// <summary>Says first that the run is lost. The tutorial's cannot be.</summary>
    void map_load_no_click()
    {
        if (game.tutorial_chk_int == 2) map_load_out_pop.Active = true;
        else canvas_close("map_load");
    }

    void map_load_out_click()
    {
        map_load_out_pop.Active = false;
        canvas_close("map_load");
    }

    public void map_load_yes_click()
    {
        if (map_change.Running) return;

        sounds.score_up_play();
        map_change = StartRoutine(map_load_yes_corou());
    }

    IEnumerator<Wait> map_load_yes_corou()
    {
        game.all_black_start();
        map.map_icon_first_set();
        map.hunter_power_change();                           // who was on his way when the program ended may have filled the squad
        while (!is_covered) yield return wait_0016;

        map_load_pop_close();
        music.select_music_start();
        canvas_open("map");
        battle_time_start();
        if (achieve_script.auto_play_btn_show_bool) map.auto_on_off_click("on");
    }
}
