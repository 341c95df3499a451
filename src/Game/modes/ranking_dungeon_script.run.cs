namespace Game;

/// <summary>
/// A visit from the map. The dungeon is fought with a saved squad in the run's own slots, so the run is stored first and
/// stays so: until it is given back, nothing writes over what is stored of it, and the next start finds it whatever
/// happens here.
/// </summary>
public sealed partial class ranking_dungeon_script
{
    /// <summary>The open screen was opened over the map.</summary>
    public static bool map_ranking_click_chk_bool;

    /// <summary>1 while the run's own squad is set aside.</summary>
    public static int ranking_force_out_error_chk_int;

    public static bool is_run_aside => ranking_force_out_error_chk_int == 1;

    string remember_origin_save_man_string = "", remember_origin_supply_string = "";
    int remember_battle_time;

    void run_set_aside()
    {
        // What has changed on the map since the last save is in the slots only.
        game.save_player();
        game.save_supply();
        game.map_save();
        remember_origin_save_man_string = game.save_man_string;
        remember_origin_supply_string = game.supply_string;
        remember_battle_time = ui_script.battle_time_int;
        ranking_force_out_error_chk_int = 1;
        flag_store();
    }

    void run_give_back()
    {
        ui_script.friend_first_hp_full_bool = map_ranking_click_chk_bool = false;
        game_state = states.map;
        map_script.map_select_string = "";
        game.save_man_string = remember_origin_save_man_string;
        game.supply_string = remember_origin_supply_string;
        ui_script.battle_time_int = remember_battle_time;
        game.supply_manager_supply_script.supply_chk(game.supply_string);
        game.save_man_string_split_set();
        game.gear_refresh();
        ranking_force_out_error_chk_int = 0;
        flag_store();
        game.map_manager_map_script.canvas_map_open();
    }

    void flag_store()
    {
        Settings.Set("remember_origin_save_man_string", remember_origin_save_man_string);
        Settings.Set("remember_origin_supply_string", remember_origin_supply_string);
        Settings.Set("ranking_force_out_error_chk_int", ranking_force_out_error_chk_int);
        Settings.Flush();
    }
}
