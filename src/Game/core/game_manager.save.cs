namespace Game;

/// <summary>The whole save: what is loaded at the start, and what is written back when.</summary>
public sealed partial class game_manager
{
    const string starter_hunter = "man_pistol", starter_hunters = "man_pistol,girl_uzi,man_roket,girl_shotgun";
    internal const string map_middle = "7,7", all_revives = "1,1,1,1,1";
    const int map_width = 14, map_height = 13, map_middle_cell = 7;

    // ---- statics: the title scene and the server use them without the main scene

    public static string player_code = "", player_name = "";

    /// <summary>What stands where the team's name goes: it can be made later.</summary>
    public static string name_shown() => player_name != "" ? player_name : texts.of("team_without_name");

    public static string car_now_pos_string = map_middle, map_now_string = "", hunter_get_string = "", drone_equip_string = "";
    public static int game_version, zone_now_int, save_clear_zone_int, clear_map_int;
    public static int ranking_ticket_int, ranking_my_score, shop_inven_get_int, shop_storage_get_int;

    // ---- counters

    public int team_lv = 1, team_lv_get = 1, team_lv_stage, team_lv_gem, challenge_lv, challenge_gem;
    public string team_lv_exp_string = "0";
    public int kill_lv, kill_now, power_point_now;
    public float exp_now;

    // ---- lists of the subsystems, as they are stored

    public string artifact_string = "", supply_string = "", inven_string = "", storage_string = "", drone_string = "";
    public string save_man_string = "", man_revive_chk_string = "";

    /// <summary>Saved squads 1 to 5 (place 0 stays empty) with their supplies.</summary>
    public readonly string[] save_squad_string = Enumerable.Repeat("", squad_slots + 1).ToArray(),
        save_squad_supply_string = Enumerable.Repeat("", squad_slots + 1).ToArray();
    public int save_squad_num_ranking, save_squad_num_team_lv, save_squad_num_challenge_lv;

    // ---- state

    /// <summary>A part of the save could not be read, or a script failed before it had: full saves are off until the next start.</summary>
    public bool load_error_bool => damaged_blocks.Count > 0 || !Scenes.IsWhole && !replaced_bool;

    /// <summary>The last full save left out what an unfinished battle may still lose.</summary>
    public bool game_force_out_save_no_chk;

    readonly HashSet<save_block> damaged_blocks = [];
    bool saves_together, replaced_bool;

    // ---- storing

    /// <summary>False for values that could not be read: what is stored of them must not be written over.</summary>
    public bool can_store(save_block block) => !damaged_blocks.Contains(block);

    /// <summary>Stores values as they are now, by their keys.</summary>
    public void store(params ReadOnlySpan<string> keys)
    {
        foreach (string key in keys) store(save_table.of(key));
    }

    void store(saved_value value)
    {
        bool is_aside = value.pause.HasFlag(save_pause.run_aside) && ranking_dungeon_script.is_run_aside;
        if (can_store(value.block) && !is_aside) value.store();
    }

    public void flush()
    {
        if (!saves_together) Settings.Flush();
    }

    // ---- load

    static bool store_state_told;

    /// <summary>Once a start: the save file was damaged, and what became of it.</summary>
    void store_state_tell()
    {
        if (Settings.State == StoreState.Sound || store_state_told) return;

        store_state_told = true;
        db_manager_db_script.error_pop_open(texts.of(Settings.State == StoreState.FromBackup ? "string_save_from_backup" : "string_save_lost"));
    }

    /// <summary>Tells the player once when what happens now will be lost.</summary>
    IEnumerator<Wait> save_watch_corou()
    {
        while (Settings.Trouble == null && !load_error_bool || game_state == states.battle) yield return wait_1;

        if (Settings.Trouble is { } trouble) db_manager_db_script.error_pop_open(texts.of("string_save_impossible", trouble));
        else if (damaged_blocks.Count == 0) db_manager_db_script.error_pop_open(texts.of("string_start_failed"));
    }

    public void load_game()
    {
        damaged_blocks.Clear();
        load_block(save_block.revives);
        load_block(save_block.counters);
        car_hp_player_name.Say(name_shown);
        player_chk_player_name.Say(name_shown);
        currencies_show();
        load_block(save_block.squad);
        load_block(save_block.lists, lists_loaded);
    }

    void load_block(save_block block, Action? loaded = null)
    {
        try
        {
            save_table.load(block);
            loaded?.Invoke();
        }
        catch (Exception error)
        {
            Log.Info($"{(int)block} 오류 발생 load_game  {error.Message}");
            damaged_blocks.Add(block);
            if (block == save_block.revives) reset_revives();
            if (block is save_block.squad or save_block.lists) game_state = states.home;
            db_manager_db_script.error_pop_open($"Error load_game {(int)block}");
        }
    }

    /// <summary>Everything has been replaced by values that are whole: saving is safe again.</summary>
    public void load_error_clear()
    {
        replaced_bool = true;
        damaged_blocks.Clear();
    }

    void reset_revives()
    {
        man_revive_chk_string = all_revives;
        Array.Fill(man_revive_chk_int, 1);
    }

    void lists_loaded()
    {
        if (hunter_get_string == "") hunter_get_string = tutorial_chk_int > 1 ? starter_hunters : starter_hunter;
        car_now_pos_string_error_chk();
        achieve_manager_achieve_script.achieve_load();
    }

    /// <summary>Puts the squad of <see cref="save_man_string"/> into the slots.</summary>
    public void save_man_string_split_set()
    {
        squad_record squad = squad_record.parse(save_man_string);
        for (int slot = 1; slot <= squad_slots; slot++)
        {
            man_string[slot] = squad.hunters[slot - 1];
            hunter_script hunter = man_hunter_script[slot];
            hunter.weapon_name = man_string[slot].Split('*')[0];
            hunter.my_face_num = face_of(hunter.weapon_name);
            hunter.man_lv = squad.levels[slot - 1];
            hunter.hp_now = squad.hit_points[slot - 1];
        }
    }

    static int face_of(string kind)
    {
        if (kind == "") return 0;

        skins.small_face_set(kind);
        return skins.select_face_num;
    }

    public void car_now_pos_string_error_chk()
    {
        try
        {
            string[] cell = car_now_pos_string.Split(',');
            car_now_pos_string = $"{inside(int.Parse(cell[0]), map_width)},{inside(int.Parse(cell[1]), map_height)}";
        }
        catch (Exception error)
        {
            Log.Info($"!!!!!!!!! 오류 발생 car_now_pos_string_error_chk   {error.Message}");
            db_manager_db_script.error_pop_open("Error car_now_pos_string_error_chk");
            car_now_pos_string = map_middle;
        }

        static int inside(int cell, int last) => cell >= 1 && cell <= last ? cell : map_middle_cell;
    }

    // ---- full save

    public void save_game()
    {
        if (load_error_bool) return;

        save_together(save_all);
    }

    /// <summary>Whatever a change stores is written in one step, so that no crash can tear payment and goods apart.</summary>
    public void save_together(Action change)
    {
        if (saves_together)
        {
            change();
            return;
        }

        saves_together = true;
        try
        {
            change();
        }
        finally
        {
            saves_together = false;
        }
        flush();
    }

    void save_all()
    {
        game_force_out_save_no_chk = is_mid_battle();
        if (!game_force_out_save_no_chk) save_player();
        save_grids();
        team_lv_exp_save();
        if (team_lvup_script.team_lv_battle_bool) gold_save();               // the tower takes nothing back
        save_pause left_out = game_force_out_save_no_chk ? save_pause.full_save | save_pause.battle : save_pause.full_save;
        foreach (saved_value value in save_table.all)
            if ((value.pause & left_out) == 0) store(value);
    }

    /// <summary>An unfinished battle may still be lost, and its gains with it; elsewhere the squad in the slots may not be the run's own.</summary>
    bool is_mid_battle() =>
        (game_state == states.battle || is_battle_held) && !ui_script.battle_clear_bool
        || game_state == states.battle_out
        || game_state == states.player_chk && !is_battle_held && !map_manager_map_script.canvas_map.Active
        || !battle_mode.now.can_wait
        || ranking_dungeon_manager_script.ranking_dungeon_pop_obj.Active
        || save_squard_manager_save_squard_script.save_squad_pop_obj.Active;

    /// <summary>A grid that has been filled knows more than the string it was filled from.</summary>
    void save_grids()
    {
        if (drone_script.drone_max_set_bool) drone_manager_drone_script.drone_string_remake();
        else save_drone();
        if (inven_script.inven_max_set_bool) inven_manager_inven_script.inven_string_remake();
        else save_inven();
        if (storage_script.storage_max_set_bool) storage_manager_storage_script.storge_string_remake();
        else save_storage();
    }

    // ---- partial savers

    public void save_player()
    {
        save_squard_script saved_squads = save_squard_manager_save_squard_script;
        if (saved_squads.save_squad_pop_obj.Active) saved_squads.save_squad_pop_close();

        hunter_script[] hunters = man_hunter_script[1..(squad_slots + 1)];
        squad_record squad = new(man_string[1..(squad_slots + 1)], hunters.Select(hunter => hunter.man_lv).ToArray(),
            hunters.Select(hunter => hunter.hp_now).ToArray());
        ui_manager_ui_script.who_arrives_add(squad);
        save_man_string = squad.ToString();
        store("SAVE_MAN_STRING");
        save_hunters();
    }

    public void save_hunters()
    {
        hunter_get_string = hunter_get_string.TrimEnd(',');
        store("HUNTER_GET_STRING");
        flush();
    }

    public void map_save()
    {
        store("CLEAR_MAP_INT", "CAR_NOW_POS_STRING", "MAP_NOW_STRING", "ZONE_NOW_INT", "HARD_MODE", "BATTLE_TIME");
        flush();
    }

    public void save_drone()
    {
        drone_string = drone_string.TrimEnd(',');
        store("DRONE_STRING", "DRONE_EQUIP_STRING");
        flush();
    }

    public void save_inven()
    {
        inven_string = inven_string.TrimEnd(',');
        store("INVEN_STRING");
        flush();
    }

    public void save_storage()
    {
        storage_string = storage_string.TrimEnd(',');
        store("STORAGE_STRING");
        flush();
    }

    public void artifact_save() => store("ARTIFACT_STRING");

    public void team_lv_exp_save()
    {
        team_lv_exp_string = team_lvup_script.team_lv_exp_long.ToString();
        store("TEAM_LV", "TEAM_LV_EXP_STRING");
    }

    public void save_squad()
    {
        for (int squad = 1; squad <= squad_slots; squad++)
        {
            store($"SAVE_SQUAD_STRING_{squad}", $"SAVE_SQUAD_SUPPLY_STRING_{squad}");
        }
        store("SAVE_SQUAD_NUM_RANKING", "SAVE_SQUAD_NUM_TEAM_LV", "SAVE_SQUAD_NUM_CHALLENGE_LV");
        flush();
    }

    public void power_point_save()
    {
        store("POWER_POINT_NOW", "EXP_NOW", "KILL_lV", "KILL_NOW");
        flush();
    }

    public void save_supply()
    {
        store("SUPPLY_STRING");
        flush();
    }

    public void save_revive_int()
    {
        man_revive_chk_string = string.Join(',', man_revive_chk_int[1..(squad_slots + 1)]);
        store("MAN_REVIVE_CHK_STRING");
        flush();
    }
}
