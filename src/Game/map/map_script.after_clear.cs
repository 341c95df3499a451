namespace Game;

/// <summary>What a won battle shows of the map: the banner, and the four ways that lead straight on.</summary>
public sealed partial class map_script
{
    // set by the scene
    public SceneObject clear_text_obj = null!, clear_move_btn_set_obj = null!;

    /// <summary>Left, right, top and bottom.</summary>
    public readonly List<clear_move_button> clear_move_btns = [];

    public sealed record clear_move_button(string side, map_cell way, SceneObject button, Image image, SceneObject cross);

    bool clear_text_ing_bool;
    string won_cell = "";                                    // the battle behind the popup of the next cell

    /// <summary>Token of the stage that is played. A won one goes on while the player looks at the next cell.</summary>
    public string played_stage => map_select_pop.Active && !canvas_map.Active ? won_cell : map_select_string;

    // ---- straight on into the next cell

    public void clear_move_btn_set()
    {
        if (board == null) return;                           // a battle out of any run leads nowhere

        foreach (clear_move_button way in clear_move_btns)
        {
            string token = board[car + way.way];
            way.button.Active = token != "" && !map_token.is_wall(token);
            way.cross.Active = !way.button.Active;
            if (way.button.Active) map_location_sprite_set(way.image, car + way.way);
        }
        if (clear_move_btn_set_obj.Active) return;

        clear_move_btn_set_obj.Active = true;
        StartRoutine(clear_move_map_ani_start());
    }

    IEnumerator<Wait> clear_move_map_ani_start()
    {
        const float from = 260, rest = -170, done = 2;       // from beyond the right edge
        Element panel = clear_move_btn_set_obj.Get<Element>()!;
        sounds.score_up_play();
        for (panel.PlaceX = from; panel.PlaceX > rest + done && game_state != states.map; panel.PlaceX = Ease.Toward(panel.PlaceX, rest, 5 * Time.Delta))
            yield return Wait.NextFrame;
    }

    /// <param name="side">"top", "bottom", "left" or "right".</param>
    public void map_select_open_clear_move(string side)
    {
        if (ui_script.friend_come_ing_bool || board == null) return;

        if (!map_select_pop.Active) won_cell = map_select_string;
        map_cell way = clear_move_btns.First(button => button.side == side).way;
        (car_move_x, car_move_y) = (way.x, way.y);
        string kind = map_select_string = map_token.kind(board[target]);
        ui.walk_battle_in_chk_bool = true;
        auto_on_off_chk_map();
        if (kind == map_token.cleared || map_token.is_instant(kind) || map_token.is_grant(kind) || map_token.is_gift(kind))
        {
            ui.canvas_battle_clear_click();
            if (kind == map_token.cleared) car_pos_update();
            return;
        }

        map_select_pop.Active = map_scroll.Clips = true;
        ui.battle_shot_btn.Active = map_select_pop_team_obj.Active = map_select_pop_all_black.Active = false;
        battle_show(kind);
    }

    /// <summary>The squad stays: its stage goes on as what it is.</summary>
    void clear_move_close()
    {
        map_select_string = won_cell;
        auto_on_off_chk_map();
        map_select_close();
    }

    // ---- the banner

    /// <summary>Rises from below, counts the victory, and falls away.</summary>
    public IEnumerator<Wait> clear_text_obj_ani_start()
    {
        string? won = is_map_battle ? map_select_string : null;          // the battle may be left before it is counted
        if (battle_mode.now.ends_with_banner) player_control_script.shot_btn_enter_bool = false;
        yield return Wait.Seconds(Rng.Range(0, 0.1f));
        if (clear_text_ing_bool) yield break;

        clear_text_ing_bool = clear_text_obj.Active = true;
        clear_text_obj.Position = new(0, -500, 0);
        while (clear_text_obj.Active && clear_text_obj.Y <= 60)
        {
            clear_text_obj.Position = Ease.Toward(clear_text_obj.Position, new Vector3(0, 70, 0), 5 * Time.Delta);
            yield return Wait.NextFrame;
        }
        yield return wait_02;

        if (won != null) victory_count(won);
        yield return wait_02;

        while (clear_text_obj.Active && clear_text_obj.Y >= -500)
        {
            clear_text_obj.Position = Ease.Toward(clear_text_obj.Position, new Vector3(0, -510, 0), 7 * Time.Delta);
            yield return wait_0016;                          // nobody is led back out of a pause
        }
        clear_text_obj.Active = clear_text_ing_bool = false;
        if (battle_mode.now.ends_with_banner) ui.canvas_battle_out_click();
    }

    static void victory_count(string cell)
    {
        achieve_script achievements = game.achieve_manager_achieve_script;
        if (cell != "boss")
        {
            achievements.achieve_chk("stage");
            return;
        }
        achievements.day_achieve_boss_kill_bool = true;
        achievements.day_achieve_ok();
        achievements.achieve_chk("boss_kill");
    }
}
