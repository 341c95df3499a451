using Engine;

namespace Game;

public sealed partial class game_manager
{
    // ---- statics: the title scene and the server use them without the main scene

    public static string player_code = "", player_name = "";
    public static string car_now_pos_string = "7,7", map_now_string = "", hunter_get_string = "", drone_equip_string = "";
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
    public readonly string[] save_squad_string = Enumerable.Repeat("", 6).ToArray(), save_squad_supply_string = Enumerable.Repeat("", 6).ToArray();
    public int save_squad_num_ranking, save_squad_num_team_lv, save_squad_num_challenge_lv;

    /// <summary>A part of the save could not be read.</summary>
    public bool load_error_bool;

    /// <summary>The last full save left out what an unfinished battle may still lose.</summary>
    public bool game_force_out_save_no_chk;

    public void load_game() { }
    public void save_game() { }
    public void save_player() { }
    public void map_save() { }
    public void save_drone() { }
    public void save_inven() { }
    public void save_storage() { }
    public void artifact_save() { }
    public void team_lv_exp_save() { }
    public void save_squad() { }
    public void power_point_save() { }
    public void save_supply() { }
    public void save_revive_int() { }
    public void save_man_string_split_set() { }
    public void car_now_pos_string_error_chk() { }
}
