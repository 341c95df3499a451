namespace Game;

/// <summary>The board: made for every run, changed with every cell, and stored after each change.</summary>
public sealed partial class map_script
{
    const int cells_to_clear = 60;                           // every open cell but the start, boss and gate included

    /// <summary>The current map has been reported as cleared.</summary>
    public static bool zone_clear_send_bool;

    public SceneObject map_clear_pop = null!;                // set by the scene

    Button map_clear_save_btn = null!, map_clear_out_btn = null!;
    Label map_clear_next_text = null!;

    zone_map? board;                                         // none outside a run
    bool is_cheered;
    map_generator? generated;

    // ---- new maps

    /// <summary>Makes the map of a new run. Whoever starts the run stores it.</summary>
    public void map_location_reset()
    {
        map_drop_gold_all_hide();
        zone_1_robot_talk_set_hide();
        zone_clear_send_bool = false;

        generated = new(zone_now_int, ui_script.is_hard, hunter_get_string, is_wanted);
        map_now_string = generated.make(is_fresh: clear_map_int == 0).ToString();
        zone_1_robot_talk_bool = generated.zone_1_robot_talk_bool;
        car_now_pos_string = map_cell.start.ToString();
        car_pos_read();

        map_icon_first_set();
        map_clear_pop.Active = is_cheered = false;
        auto_on_off_click("off");
        if (achieve_script.auto_play_btn_show_bool) auto_on_off_click("on");
        box_select_manager.box_re_count = achieve_script.re_call_total;
        Settings.Set("BOX_RE_COUNT", box_select_manager.box_re_count);
        Settings.Flush();
    }

    /// <summary>Whether what a grant or gift cell gives is still to be won.</summary>
    static bool is_wanted(string token)
    {
        achieve_script achievements = game.achieve_manager_achieve_script;
        if (map_token.is_gift(token))
        {
            achievements.zone_get_friend_chk(token);
            return achieve_script.zone_show_friend_chk_bool;
        }
        if (token.StartsWith("inven_"))
        {
            achievements.zone_get_inven_chk(token);
            return achieve_script.zone_show_inven_bool;
        }
        if (token.StartsWith("storage_"))
        {
            achievements.zone_get_storage_chk(token);
            return achieve_script.zone_show_storage_bool;
        }
        if (token.Contains("upgrade") || token == "re_call")
        {
            achievements.zone_get_upgrade_achieve_chk(token);
            return achieve_script.zone_show_upgrade_achieve_bool;
        }
        achievements.zone_get_gold_iron_dna_plus_chk(token);
        return achieve_script.zone_show_gold_iron_dna_plus_bool;
    }

    /// <summary>The one map that every new player crosses first: a corridor with three hunters to be won.</summary>
    public void map_location_tuto()
    {
        string code = "_number_" + map_generator.digits(4, 0, 9);
        var map = new zone_map(map_cell.all.Select(cell => cell.ToString() switch
        {
            "7,7" or "9,7" or "13,4" => map_token.fight,
            "8,7" => "friend_girl_uzi",
            "9,6" => "supply_item",
            "10,6" => "friend_girl_shotgun",
            "11,6" => "car_front",
            "11,7" => "item_box",
            "12,7" => map_token.hint_kind + code,
            "13,7" => map_token.lock_kind + code,
            "13,6" => "hp_zone",
            "13,5" => "friend_man_roket",
            _ => map_token.wall,
        }));
        zone_now_int = 1;
        car_now_pos_string = map_cell.start.ToString();
        map_now_string = map.ToString();
        generated = null;
        map_icon_first_set();
    }

    // ---- upkeep

    /// <summary>Takes up the stored map.</summary>
    public void map_icon_first_set()
    {
        board = zone_map.parse(map_now_string);
        is_cheered = clear_map_int >= cells_to_clear;        // before the game was closed
        scenery = map_cell.all.Where(cell => map_token.is_wall(board[cell])).Sum(static cell => cell.index * cell.index);
        string[] unknown = board.cells.Where(static token => cell_kind.find(token) == null).Distinct().ToArray();
        if (unknown.Length > 0) Log.Error($"Nobody knows these cells of the map: {string.Join(' ', unknown)}");
        foreach (map_cell cell in map_cell.all) cell_show(cell);
        fog_set(at_once: true);
        roads_set();
    }

    public void map_location_set()
    {
        car_pos_read();
        map_clear_update();
    }

    /// <summary>The car's cell is cleared, what lies around it comes out of the fog, and all of it is stored.</summary>
    public void map_clear_update()
    {
        if (board == null) return;                           // a battle out of any run

        board.clear(car);
        cell_show(car);
        fog_set(at_once: false);
        roads_set();
        map_store();
        if (clear_map_int >= cells_to_clear) zone_clear();
    }

    void map_store()
    {
        map_now_string = board!.ToString();
        game.map_save();
    }

    void token_set(map_cell cell, string token)
    {
        board![cell] = token;
        cell_show(cell);
    }

    /// <summary>The panel comes with every cell from now on, the report goes out once a map.</summary>
    public void zone_clear()
    {
        map_clear_pop.Active = true;
        if (!is_cheered) zone_show.zone_show_singleton.celebrate(is_first: save_clear_zone_int < zone_now_int);
        is_cheered = true;
        if (save_clear_zone_int < zone_now_int)
        {
            save_clear_zone_int = zone_now_int;
            game.store("SAVE_CLEAR_ZONE_INT");
        }
        map_clear_next_text.Say(next_zone_text);
        if (zone_clear_send_bool) return;

        zone_clear_send_bool = true;
        game.achieve_manager_achieve_script.achieve_chk("zone_clear");
        game.db_manager_db_script.db_send_clear_data($"zone_{(ui_script.is_hard ? "h_" : "")}{zone_now_int}");
    }

    /// <summary>Nothing on a map that the player has come back to.</summary>
    static string next_zone_text() => save_clear_zone_int == zone_now_int && zone_now_int < ui_script.zones
        ? words.of("zone_won_open", words.of($"zone_text_{zone_now_int + 1}")) : "";

    // ---- hunters on the map

    /// <summary>The leader has been chosen and cannot be found on the way: somebody else waits there.</summary>
    public void man_select_string_map_change()
    {
        if (board == null) return;

        string token = "hunter_" + game.man_1_string.Split('*')[0].Replace(",", "");
        int found = Array.IndexOf(board.cells.ToArray(), token);
        if (found >= 0)
        {
            map_cell cell = map_cell.at(found);
            if (generated is { man_random_string_list: { Count: > 0 } spare })
            {
                int drawn = Rng.Range(0, spare.Count);
                token_set(cell, spare[drawn]);
                spare.RemoveAt(drawn);
            }
            else
            {
                token_set(cell, board[map_cell.start]);
                token_set(map_cell.start, map_token.cleared);
            }
        }
        map_store();
    }

    /// <summary>A hunter has joined during a battle. If it is lost, nobody waits there any more.</summary>
    public void hunter_get_map_change()
    {
        if (board == null) return;

        if (!ui_script.battle_clear_bool) token_set(target, map_token.fight);
        hunter_power_change();
    }

    /// <summary>A full squad finds power points instead of hunters.</summary>
    public void hunter_power_change()
    {
        if (board == null) return;

        if (game.man_5_string != "")
            foreach (map_cell cell in map_cell.all)
                if (map_token.is_hunter(board[cell])) token_set(cell, map_token.is_seen(board[cell]) ? "power_up_view" : "power_up");
        map_store();
    }
}
