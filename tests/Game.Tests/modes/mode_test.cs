/*
 * Prepares the player that the mode tests share: settings first, then the sign-in, then begin,
 * which starts the game on them. Derived tests may change settings and call begin again.
 */
using Engine;
using Game;

/// <summary>A player at the camp with two saved squads, of which the modes have chosen the first.</summary>
public abstract class mode_test : game_test
{
    /// <summary>
    /// Names, levels and hp follow the same order, each list running straight into the next marker:
    /// man_axe, the second, has level 6. Empty places keep their commas, as in small.
    /// </summary>
    protected const string strong = "man_string_girl_sniper,man_axe,girl_heal,man_flame,robot_microman_lv_7,6,5,4,3man_hp_1,1,1,1,1", small = "man_string_man_pistol,,,,man_lv_2,1,1,1,1man_hp_1,1,1,1,1";

    /// <summary>
    /// Looked up through game at each use, as a script kept from before a second begin could belong
    /// to the earlier game.
    /// </summary>
    protected ui_script ui => game.ui_manager_ui_script;
    protected save_squard_script squads => game.save_squard_manager_save_squard_script;
    protected team_lvup_script team => game.team_lvup_manager_team_lvup_script;
    protected challenge_script challenge => game.challenge_manager_challenge_script;
    protected ranking_dungeon_script ranking => game.ranking_dungeon_manager_script;

    protected mode_test()
    {
        Settings.Set("PLAYER_NAME", "Wolves");
        Settings.Set("GEM_TOTAL", 1000);
        Settings.Set("ACHIEVE_STRING", "ok22_ok46_ok23_ok47_ok24_ok45_ok48_ok49_ok57_");  // no grant opens over the team's screen
        Settings.Set("RANKING_TICKET_INT", 3);
        Settings.Set("SAVE_SQUAD_STRING_1", strong);
        Settings.Set("SAVE_SQUAD_SUPPLY_STRING_1", "supply_1_atk,supply_1_atk,supply_9_def,");
        Settings.Set("SAVE_SQUAD_STRING_2", small);
        foreach (string mode in (string[])["TEAM_LV", "CHALLENGE_LV", "RANKING"]) Settings.Set($"SAVE_SQUAD_NUM_{mode}", 1);
        Device.Services.SignIn(_ => { });
        begin();
    }

    protected void begin()
    {
        start();
        run(1);
        game.db_manager_db_script.googld_id_x_chk();
    }
}
