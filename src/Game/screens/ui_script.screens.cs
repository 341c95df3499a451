/*
 * Turns a screen's name into the calls that open or close it. canvas_open and canvas_close switch
 * on the name, set the shared game_state for some screens and leave it to the called script for
 * others. Whoever closes a screen has to put back the state of what lay below: below_option
 * remembers it for the options, and map_is_in_front finds it from the map itself. After the
 * switch, both methods read the resulting game_state to place the iron and DNA counters left or
 * right, so a case must have settled the state before it ends.
 */
namespace Game;

/// <summary>The screen router: every screen and popup opens and closes here, by its name.</summary>
public sealed partial class ui_script
{
    /// <summary>State in which the options were opened.</summary>
    public string below_option { get; private set; } = "";

    /// <summary>
    /// Looked up anew at each use, so it follows whatever script game holds at that moment.
    /// </summary>
    static map_script map => game.map_manager_map_script;

    /// <summary>
    /// While the car drives, a request for another screen than the map or the map choice returns
    /// here silently, with no sound, no change of state and no moved counters.
    /// </summary>
    public void canvas_open(string what)
    {
        if (map.is_driving && what is not ("map" or "map_select")) return;         // it would lie under what opens where the car arrives

        db_script.restore_home_btn_click_int = 0;
        // The map choice is opened before the switch and skips top_iron_right, so the counters
        // stay where they are; its case below only keeps the name from being logged as unknown.
        if (what == "map_select")
        {
            game_state = states.map_select;
            map.map_select_open();
        }
        else top_iron_right();
        if (what != "map_load") sounds.score_up_play();

        switch (what)
        {
            case "option":
                // Opening the options twice must not store the options as their own background.
                // From battle, the first call stores battle and a second leaves it, so closing
                // still leads back to battle.
                if (game_state != states.option) below_option = game_state;
                game_state = states.option;
                game.option_option_script.canvas_option_open();
                break;
            // This guarded case has to stand before the plain one. Without a first squad member
            // only the warning sounds, and game_state stays as it was.
            case "map" when game.man_1_string == "":
                sounds.warning_sound_play();
                break;
            case "map":
                game_state = states.map;
                home_hide();
                map.canvas_map_open();
                zone_select_close();
                game.player_select_manager_player_select_script.player_select_pop_close();
                break;
            case "inven":
                // An inventory opened during a battle hands its canvas to battle_hold, while the
                // state is still the one it was opened from.
                if (game.inven_manager_inven_script.in_battle) battle_hold(game.inven_manager_inven_script.canvas_inven);
                game_state = states.inven;
                game.inven_manager_inven_script.inven_open();
                break;
            case "zone_select":
                game_state = states.zone_select;
                zone_select_open();
                break;
            case "achieve":
                game_state = states.achieve;
                game.achieve_manager_achieve_script.achieve_open();
                break;
            case "map_load":
                game_state = states.map_load;
                map_load_pop_open();
                break;
            case "artifact":
                game_state = states.artifact;
                game.artifact_manager_script.artifact_canvas_open();
                break;
            case "drone":
                game_state = states.drone;
                game.drone_manager_drone_script.drone_inven_open();
                break;

            // These set the state themselves.
            case "select_player": game.player_select_manager_player_select_script.player_select_pop_open(); break;
            case "battle_die": canvas_battle_die_open(); break;
            case "challenge": game.challenge_manager_challenge_script.challenge_open(); break;
            case "player_chk": game.player_chk_manager_player_chk_script.player_chk_pop_open(); break;
            case "storage": game.storage_manager_storage_script.storage_open(); break;
            case "dna_roll": dna_change_open(); break;
            case "save_squad": game.save_squard_manager_save_squard_script.save_squad_pop_open(); break;
            case "shop": game.shop_shop_script.canvas_shop_open(); break;
            case "zone_team_lv": game.team_lvup_manager_team_lvup_script.team_lv_open(); break;
            case "map_select": break;                        // open already
            // Names are matched exactly, so a new screen needs its own case here and another in
            // canvas_close.
            default: Log.Error($"No screen is called \"{what}\""); break;
        }
        // The counters went right before the switch, when the outcome was still unknown. If the
        // state is now a map state, whether the map opened or another request left it in front,
        // they go back left.
        if (game_state is states.map or states.map_supply) top_iron_left();        // it was refused
    }

    /// <summary>Closes the topmost layer of a screen, and says what then lies in front.</summary>
    public void canvas_close(string what)
    {
        sounds.score_up_play();
        switch (what)
        {
            case "option":
                // below_option is restored only if the options are still in front. If they were
                // opened in battle and the state has since become home, it stays home.
                if (game_state == states.option) game_state = below_option;        // else what lay below has moved on
                game.option_option_script.canvas_option_close();
                if (game_state == states.map) map.map_rotation_particle_chk();
                break;
            case "select_player":
                game_state = states.home;
                game.player_select_manager_player_select_script.player_select_pop_close();
                map.map_rotation_particle_chk();
                break;
            case "map":
                map_close();
                break;
            case "map_out":
                game_state = states.map;
                map_out_pop_close();
                map.map_rotation_particle_chk();
                break;
            case "map_select":
                game_state = states.map;
                map.map_select_close();
                break;
            case "inven":
                inven_close();
                break;
            case "player_chk":
                game_state = states.map;
                game.player_chk_manager_player_chk_script.player_chk_pop_close();
                break;
            case "zone_select":
                game_state = states.home;
                zone_select_close();
                music.music_change("home");
                break;
            // The loading popup can be closed only once tutorial_chk_int is 2; before that, the
            // case below shows an alert and leaves popup and state alone. The guarded case must
            // come first.
            case "map_load" when game.tutorial_chk_int == 2:
                game_state = states.home;
                game_reset_click();
                break;
            case "map_load":
                tuto_alert_pop.Active = true;
                sounds.warning_sound_play();
                break;
            case "artifact":
                // Home is only the first guess: map_is_in_front replaces it with the map when the
                // map's canvas is active.
                game_state = states.home;
                game.artifact_manager_script.artifact_canvas_close();
                map_is_in_front();
                break;
            case "achieve":
                game_state = states.home;
                game.achieve_manager_achieve_script.achieve_close();
                break;
            // One call closes one layer. With the upgrade popup over the drones, the first call
            // closes that popup and a second one closes the drones.
            case "drone" when game.upgrade_drone_manager_upgrade_drone_script.upgrade_pop.Active:
                game.upgrade_drone_manager_upgrade_drone_script.upgrade_drone_pop_close();
                break;
            case "drone":
                game.drone_manager_drone_script.drone_inven_close();
                break;
            case "storage":
                game.storage_manager_storage_script.storage_close();
                map_is_in_front();
                break;

            case "battle_die": canvas_battle_die_close(); break;
            case "dna_roll": dna_change_close(); break;
            case "save_squad_pop" or "save_squad": game.save_squard_manager_save_squard_script.save_squad_pop_close(); break;
            case "ranking_dungeon": game.ranking_dungeon_manager_script.ranking_dungeon_pop_close(); break;
            case "shop": game.shop_shop_script.canvas_shop_close(); break;
            case "zone_team_lv": game.team_lvup_manager_team_lvup_script.team_lv_close(); break;
            default: Log.Error($"No screen is called \"{what}\""); break;
        }

        // Read after the switch, so it judges what is in front now and not what was closed. Home,
        // a full screen or the achievements put the counters right; otherwise they go left, where
        // top_iron_left also decides about the clock.
        bool is_full_screen = game_state is states.shop or states.inven or states.drone or states.storage || game.is_mode_screen_open;
        if (canvas_home_ui.Active || is_full_screen || game.achieve_manager_achieve_script.canvas_achieve.Active) top_iron_right();
        else top_iron_left();
    }

    /// <summary>Screens that can be opened from the map as well as from home lead back to it.</summary>
    static void map_is_in_front()
    {
        // Asks the canvas and not game_state, because callers may already have overwritten the
        // state with home. When the map is not active, the caller's state stands.
        if (!map.canvas_map.Active) return;

        game_state = states.map;
        map.map_rotation_particle_chk();
    }

    /// <summary>What lies over the map closes first, one at a time; then the question whether to leave it.</summary>
    void map_close()
    {
        player_chk_script squad_check = game.player_chk_manager_player_chk_script;
        db_script server = game.db_manager_db_script;
        SceneObject hint = game.puzzle_manager_puzzle_script.puzzle_hint_set_obj, day_achieve = game.achieve_manager_achieve_script.day_achieve_canvas_obj;

        // Each call takes only the first branch that applies. With the squad check over the map,
        // one call closes the check and the next gets to the question. The state becomes map_out
        // only with nothing on top, the car standing and tutorial_chk_int at 2; closing map_out
        // sets it back to map.
        if (hint.Active) hint.Active = false;
        else if (server.day_bonus_pop.Active) server.day_bonus_pop_close();
        else if (server.day_welcome_pop.Active) server.day_welcome_close();
        else if (squad_check.player_map_get_chk_pop_obj.Active) squad_check.player_map_get_chk_pop_close();
        else if (day_achieve.Active) day_achieve.Active = false;
        else if (map.is_driving) return;
        else if (game.tutorial_chk_int != 2) sounds.warning_sound_play();     // the first map is played to its end
        else
        {
            game_state = states.map_out;
            map_out_pop_open();
        }
    }

    /// <summary>What only team-level battles show.</summary>
    public void team_lv_obj_all_hide()
    {
        team_lvup_script team = game.team_lvup_manager_team_lvup_script;
        // One false runs through the whole chain of assignments, so an object added to it is
        // hidden with the others.
        control.team_lv_up_alarm_obj_RectTransform.Object.Active = team.team_lv_battle_exp_bar_obj.Active = team.wave_clear_col_obj.Active = team.auto_out_obj.Active
            = team.gogo_obj.Active = team.team_lv_exit_obj.Active = false;
        team.team_lv_right_top_text.Text = "";
        // A static flag that hiding gogo_obj does not clear by itself, so it is reset together
        // with the object.
        team_lvup_script.gogo_bool = false;
    }

    /// <summary>With the workshop open, only that steps back.</summary>
    static void inven_close()
    {
        upgrade_script workshop = game.upgrade_manager_upgrade_script;
        // The state is settled in steps: home first, then map if the map is active, then inven if
        // the workshop is open. The order matters, as each step overrides the one before.
        game_state = states.home;
        map_is_in_front();
        if (workshop.upgrade_pop.Active)
        {
            // Setting inven here makes the last check fail, so the inventory stays open under the
            // closing workshop. Without the workshop the state is map or home, and the inventory
            // closes.
            game_state = states.inven;
            workshop.upgrade_pop_close();
        }
        if (game_state is states.map or states.home) game.inven_manager_inven_script.inven_close();
    }
}
