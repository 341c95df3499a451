namespace Game;

/// <summary>A won battle: the banner, the reward box, and the way back.</summary>
public sealed partial class ui_script
{
    const int item_ss = 5, power_up = 9, gold_box = 11, iron_box = 12;       // grades of the reward box; 1 to 4 are C to S

    /// <summary>The battle is won. It can be won only once.</summary>
    public static bool battle_clear_bool;

    bool win_waits;                                          // all is done, but the leader lies on the ground

    /// <summary>Grade of the reward box; 0 for none.</summary>
    public static int clear_box_int;

    // set by the scene
    public SceneObject canvas_battle_clear_pop = null!, clear_home_btn = null!, clear_home_key = null!;
    public SceneObject battle_shot_btn = null!, battle_select_btn_set = null!;

    static string stage => map_script.map_select_string;

    public void battle_clear()
    {
        if (battle_clear_bool || game_state == states.battle_out) return;

        win_waits = leader.hp_now < 1;
        if (win_waits) return;

        battle_mode.now.won();
        if (game.man_5_string == "") return;

        game.team_lv_exp_save();
        Settings.Flush();
    }

    /// <summary>The leader stands again: what was won without him counts now.</summary>
    public void battle_clear_make_up()
    {
        if (win_waits) battle_clear();
    }

    public IEnumerator<Wait> battle_clear_corou()
    {
        battle_clear_bool = true;
        control_stop();
        clear_map_int++;
        game.bg_obj_bg_manager.bg_limit_expand();
        monster_arrow_right_bool = monster_arrow_left_bool = false;
        if (achieve_script.magnet_bool) control.item_get_col_clear_expand();
        battle_time_ing_bool = false;
        map.car_pos_update();
        if (stage.Contains("hunter") && hunter_waits) who_arrives = hunter_of(stage);
        game.save_together(() =>
        {
            map.map_clear_update();
            game.power_point_save();
            if (who_arrives != "") game.save_player();       // nobody finds him in a cleared cell again
        });
        canvas_battle_clear_pop.Active = true;
        map.StartRoutine(map.clear_text_obj_ani_start());
        clear_home_btn.Active = false;
        for (int slot = 1; slot <= squad_slots; slot++)
            if (slot == 1 || game.man_hunter_script[slot].is_here) game.man_hunter_script[slot].idle_ani();
        if (player_control_script.driving_bool) StartRoutine(battle_clear_car_right_move());

        clear_box_int = reward_grade();
        if (stage.Contains("hunter"))
        {
            if (hunter_waits) hunter_call = StartRoutine(hunter_call_corou());
            else choice_boxes_show();
        }
        else if (clear_box_int == 0 && cell_kind.find(stage) is { use: cell_use.fight } kind && !kind.has(cell_trait.by_hand)) choice_boxes_show();
        yield return wait_1;
        if (!battle_clear_bool || !is_fighting) yield break; // left already

        game_state = states.battle;
        control_stop();
        if (player_control_script.driving_bool) game.game_over_start_force_back();
        if (clear_box_int == 0) yield break;

        yield return box_item_show();
        yield return wait_05;                                // to be seen
    }

    /// <summary>A battle is on, or its squad is just arriving.</summary>
    static bool is_fighting => game_state is states.battle or states.car_start or states.walk_start;

    static bool hunter_waits => game.bg_obj_bg_manager is { hunter_call_obj.Active: true, hunter_call_BoxCollider2D.Enabled: true } && game_state == states.battle;

    Routine hunter_call, boxes_after_friend;

    /// <summary>Whoever stands on the stage speaks after the victory, unless the leader has been there first.</summary>
    IEnumerator<Wait> hunter_call_corou()
    {
        yield return wait_05;
        yield return win_show.is_seen;
        if (!battle_clear_bool || !is_fighting) yield break;

        if (hunter_waits) hunter_call_pop_open();
        else choice_boxes_show();
    }

    static int reward_grade()
    {
        int chance = supply_script.magic_item_chance;
        switch (stage)
        {
            case "item_box_2": return Rng.Range(0, 1000) < chance + 10 ? item_ss : 4;
            case "boss": return 4;
            case "item_box":
                int drawn = Rng.Range(0, 100);
                return drawn < chance + 7 ? 3 : drawn < chance + 40 ? 2 : 1;
            case "power_up": return power_up;
            case "gold_box": return gold_box;
            case "iron_box": return iron_box;
            default: return 0;
        }
    }

    static void choice_boxes_show() => game.box_select_manager_script.box_show("ran");

    /// <summary>The way on; the squad modes have their own.</summary>
    public void clear_btn_show()
    {
        if (!is_map_battle || is_leaving) return;

        if (!clear_home_btn.Active || !canvas_battle_clear_pop.Active) way_on_since = Time.Now;
        canvas_battle_clear_pop.Active = clear_home_btn.Active = true;
        map.clear_move_btn_set();
        if (battle_select_btn_set.Active) select_btn_show();
    }

    /// <summary>From the victory on, until the box has been seen.</summary>
    public Routine reward_arrival;

    /// <summary>The way on is asked for. Nobody leaves before he has seen what he has won.</summary>
    IEnumerator<Wait> clear_btn_call_corou()
    {
        while (reward_arrival.Running || items.is_pouring) yield return wait_01;
        if (battle_clear_bool && game_state == states.battle) clear_btn_show();
    }

    /// <summary>The leader has come back from the way on to choose. Where he can have nothing more, it stays.</summary>
    public void clear_btn_make_room()
    {
        if (game.box_select_manager_script.is_choosing) clear_btn_put_off();
    }

    /// <summary>Something is being opened: a way on that is there already comes again after it.</summary>
    void clear_btn_put_off()
    {
        if (!clear_home_btn.Active) return;

        clear_home_btn.Active = map.clear_move_btn_set_obj.Active = false;
        StartRoutine(clear_btn_show_delay());
    }

    /// <summary>
    /// It would cover the boxes: it comes when the choice is made, or the leader walks away from them. Nor must a second press
    /// leave what the first has opened or bought, and what is still in the air.
    /// </summary>
    public IEnumerator<Wait> clear_btn_show_delay()
    {
        do yield return wait_05;
        while (game_state == states.map_supply || items.is_pouring || game.box_select_manager_script.is_choosing);
        if (battle_clear_bool && game_state == states.battle) clear_btn_show();
    }

    // ---- back to the map

    float way_on_since;

    /// <summary>What lay over it has closed: whoever closes once too often stays.</summary>
    public void way_on_again() => way_on_since = Time.Now;

    /// <summary>The way on has only just come: whoever presses pause or Escape again did not mean to leave.</summary>
    bool is_way_on_new => Time.Now - way_on_since < 0.8f;

    public void canvas_battle_clear_click()
    {
        if (is_leaving) return;

        canvas_battle_clear_pop.Active = false;
        battle_state_leave();
        game_state = states.battle_clear_out;
        Time.Scale = 1;
        game.all_black_start();
        way_back = StartRoutine(battle_out_corou());
    }

    /// <summary>Under the black cover the battle gives way to the map.</summary>
    public IEnumerator<Wait> battle_out_corou()
    {
        if (battle_clear_bool) friend_gets_out();
        while (!is_covered) yield return wait_0016;

        friend_come_end();
        items.item_all_hide();                               // what flies to the squad has arrived, what lies there is lost
        if (!battle_clear_bool) lv_exp_rollback();           // also what was won while the picture went dark
        if (map_script.auto_on_off_bool) map.auto_play_map_out_chk_bool = true;
        game.monster_all_hide();
        box_obj_all_hide();
        foreach (SceneObject man in game.man_obj[1..]) man.Active = false;
        battle_time_obj.Active = canvas_battle_ui.Active = canvas_battle_clear_pop.Active = map.clear_text_obj.Active = false;
        canvas_open("map");
        map_script.map_select_string = "";
        music.music_change("map");
        game.save_game();
    }

    public void spd_2_click() => Time.Scale = 2;

    IEnumerator<Wait> battle_clear_car_right_move()
    {
        while (!is_covered)
        {
            game.car_obj.X += car_speed * Time.Delta;
            yield return Wait.NextFrame;
        }
    }
}
