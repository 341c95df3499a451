namespace Game;

/// <summary>The permanent and the daily achievements with what they unlock.</summary>
public sealed partial class achieve_script : screen_script
{
    public static int dash_upgrade_int;

    /// <summary>Percent taken off every skill's cooldown.</summary>
    public static int skill_colltime_minus;

    /// <summary>Percent added to the equipped drone's power.</summary>
    public static int drone_power_plus;

    public static int re_call_total;

    /// <summary>Percent more attack against bosses.</summary>
    public static int boss_atk_plus;

    /// <summary>Slots that the bag has gained.</summary>
    public static int achieve_inven_plus;
    public static int map_gold_plus_int, map_iron_plus_int, map_dna_plus_int;        // 0 or 1

    // what the player has unlocked
    public static bool magnet_bool, hunter_map_now_btn_bool, force_call_btn_bool, rader_btn_bool, auto_play_btn_show_bool, auto_map_select_particle_show_bool;

    // answers of the grant checks, read right after the call
    public static bool zone_show_friend_chk_bool, zone_show_inven_bool, zone_show_storage_bool;
    public static bool zone_show_gold_iron_dna_plus_bool, zone_show_upgrade_achieve_bool;

    public SceneObject day_achieve_canvas_obj = null!, day_achieve_btn_map = null!;  // set by the scene

    public bool day_achieve_driving_100pro_bool, day_achieve_pass_paper_bool, day_achieve_boss_kill_bool, day_achieve_search_clear_bool;

    /// <summary>The won achievements, each as "ok", its number and "_".</summary>
    public string achieve_string = "";
    public int achieve_stage, achieve_boss_kill, achieve_gate_open;
    public static int day_achieve_item_open_int, day_achieve_drone_open_int;          // boxes opened today
    public int achieve_item_sell, achieve_drone_sell, achieve_item_broken, achieve_drone_broken;

    public void achieve_load()
    {
        achieve_string = Settings.GetString("ACHIEVE_STRING");
        achieve_stage = Settings.GetInt("ACHIEVE_STAGE");
        achieve_boss_kill = Settings.GetInt("ACHIEVE_BOSS_KILL");
        achieve_gate_open = Settings.GetInt("ACHIEVE_GATE_OPEN");
        achieve_item_sell = Settings.GetInt("ACHIEVE_ITEM_SELL");
        achieve_drone_sell = Settings.GetInt("ACHIEVE_DRONE_SELL");
        achieve_item_broken = Settings.GetInt("ACHIEVE_ITEM_BROKEN");
        achieve_drone_broken = Settings.GetInt("ACHIEVE_DRONE_BROKEN");
        achieve_up_chk();
    }

    public void achieve_save()
    {
        if (!game.can_store(save_block.lists)) return;

        Settings.Set("ACHIEVE_STAGE", achieve_stage);
        Settings.Set("ACHIEVE_BOSS_KILL", achieve_boss_kill);
        Settings.Set("ACHIEVE_GATE_OPEN", achieve_gate_open);
        Settings.Set("ACHIEVE_STRING", achieve_string);
        Settings.Set("ACHIEVE_ITEM_SELL", achieve_item_sell);
        Settings.Set("ACHIEVE_DRONE_SELL", achieve_drone_sell);
        Settings.Set("ACHIEVE_ITEM_BROKEN", achieve_item_broken);
        Settings.Set("ACHIEVE_DRONE_BROKEN", achieve_drone_broken);
        game.flush();
    }

    /// <summary>Works out from the won achievements what the player has.</summary>
    public void achieve_up_chk()
    {
        skill_colltime_minus = won(49) ? 10 : 0;
        boss_atk_plus = won(57) ? 10 : 0;
        drone_power_plus = won(55) ? 10 : 0;
        map_gold_plus_int = won(33) ? 1 : 0;
        map_iron_plus_int = won(34) ? 1 : 0;
        map_dna_plus_int = won(35) ? 1 : 0;
        achieve_inven_plus = 6 * new[] { 25, 26, 27, 28, 53 }.Count(number => won(number));
        supply_script.supply_max_int = won(15) ? 8 : won(13) ? 7 : won(11) ? 6 : 5;
        supply_script.hunter_max_level = won(24) ? 9 : won(23) ? 8 : won(22) ? 7 : 6;
    }

    bool won(int number) => achieve_string.Contains($"ok{number}_");
    bool won(string number) => achieve_string.Contains($"ok{number}_");

    [to_come] public void achieve_active(string reward_key) { }
    [to_come] public void achieve_chk(string what) { }
    [to_come] public void achieve_pop_start(string key) { }

    [to_come] public void day_achieve_btn_hide() { }
    [to_come] public void day_achieve_chk_map_open() { }
    [to_come] public void day_achieve_free_chk() { }
    [to_come] public void day_achieve_ok() { }

    // ---- is a cell's grant still to be had?

    public void zone_get_friend_chk(string token)
    {
        string kind = token.Replace("friend_", "");
        zone_show_friend_chk_bool = !hunter_get_string.Split(',').Any(hunter => hunter.Contains(kind));
    }

    public void zone_get_gold_iron_dna_plus_chk(string token) => zone_show_gold_iron_dna_plus_bool = !won(token switch
    {
        "gold_plus_1" => 33,
        "iron_plus_1" => 34,
        "dna_plus_1" => 35,
        "map_call_chk" => 36,
        "drone_power_1" => 55,
        _ => 0,
    });

    public void zone_get_upgrade_achieve_chk(string token) => zone_show_upgrade_achieve_bool = !won(token switch
    {
        "item_upgrade_1" => 37,
        "drone_upgrade_1" => 38,
        "item_upgrade_2" => 39,
        "drone_upgrade_2" => 40,
        "re_call" => 56,
        _ => 0,
    });

    public void zone_get_inven_chk(string token) => zone_show_inven_bool = !won(token.Split('_')[^1]);
    public void zone_get_storage_chk(string token) => zone_show_storage_bool = !won(token.Split('_')[^1]);
}
