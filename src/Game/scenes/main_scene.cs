/*
 * Puts the main scene together under one root object. build first creates the central game_manager
 * and the other managers, then publishes the singleton, then runs the layouts that make sounds,
 * squad, attacks, monsters and stage, and lays out the screens last. The steps depend on each
 * other: layouts read managers from the fields of game and fill in objects that later steps use.
 * manager gives a script its object or returns the one already there, so asking again for the same
 * type is harmless.
 */
namespace Game;

/// <summary>What the main scene contains and where it stands. Each subsystem lays its own part out in a file of its own.</summary>
public static partial class main_scene
{
    public static void build(SceneObject root)
    {
        // Comes first, because nearly all the later steps take game as an argument or read their
        // manager from it.
        game_manager game = manager<game_manager>(root);
        manager<text_script>(root);
        managers(root, game);

        // Screens lay themselves out, and call each other's operations while they do.
        game_manager.game_manager_singleton = game;
        // Relies on the sound and music managers that managers has just created; find would have
        // nothing to look up before that.
        audio_layout(root);
        squad_layout(root, game);
        // Reads game.man_1_obj and the canvas of the battle controls, so whatever fills them has
        // to run above this line.
        combat_layout(root, game);
        supplies_layout(game.supply_manager_supply_script);
        choice_boxes_layout(game.box_select_manager_script);
        drones_layout(game.drone_set_drone_active_script);
        monster_layout(root, game);
        stage_layout(root, game);
        equipment_layout(root, game);
        // Stays last, so that the screens can use what the layouts above have made.
        screens_layout(game);
    }

    /// <summary>One line a screen: where it stands among the layers.</summary>
    static void screens_layout(game_manager game)
    {
        // The central object is a screen as well: its own layout is the top bar.
        lay_out(game, layers.top_bar);
        lay_out(game.ui_manager_ui_script, layers.battle);
        lay_out(game.map_manager_map_script, layers.map);
        // No field of game keeps this script, so it is created here, under the same parent as the
        // central object.
        lay_out(manager<zone_show>(game.Object.Parent!), layers.pop);

        // These share one layer, so the layer number does not order them against each other, only
        // against the other groups.
        lay_out(game.player_select_manager_player_select_script, layers.screen);
        lay_out(game.inven_manager_inven_script, layers.screen);
        lay_out(game.storage_manager_storage_script, layers.screen);
        lay_out(game.upgrade_manager_upgrade_script, layers.screen);
        lay_out(game.drone_manager_drone_script, layers.screen);
        lay_out(game.upgrade_drone_manager_upgrade_drone_script, layers.screen);
        lay_out(game.shop_shop_script, layers.screen);
        lay_out(game.achieve_manager_achieve_script, layers.screen);
        lay_out(game.artifact_manager_script, layers.screen);
        lay_out(game.team_lvup_manager_team_lvup_script, layers.screen);
        lay_out(game.challenge_manager_challenge_script, layers.screen);
        lay_out(game.ranking_dungeon_manager_script, layers.screen);

        // Also without a field in game, like zone_show, and therefore created on the spot.
        lay_out(manager<fallen_show>(game.Object.Parent!), layers.battle_pop);
        lay_out(game.box_select_manager_script, layers.battle_pop);
        lay_out(game.puzzle_manager_puzzle_script, layers.battle_pop);
        lay_out(game.player_chk_manager_player_chk_script, layers.squad_check);
        lay_out(game.m_bonus_manager_m_bonus_script, layers.pop);
        lay_out(game.save_squard_manager_save_squard_script, layers.squads);
        lay_out(game.option_option_script, layers.option);
        lay_out(game.ad_manager_ad_script, layers.pop);
        lay_out(game.tutorial_manager_tutorial_script, layers.tutorial);
        lay_out(game.db_manager_db_script, layers.system);
    }

    /// <summary>
    /// Makes a canvas beside the script's object, with the same name, and lets the script fill it.
    /// The object must have a parent, which holds for those made under the root.
    /// </summary>
    static void lay_out(screen_script script, int layer) => script.lay_out(script.Object.Parent!.Canvas(script.Object.Name, layer));

    /// <summary>Every manager that the central object names gets an object of its own; a layout may have given it one already.</summary>
    static void managers(SceneObject root, game_manager game)
    {
        // A script used through game needs its line here: the layouts read these fields without
        // checking them, and this method runs before them all.
        game.m_bonus_manager_m_bonus_script = manager<m_bonus_script>(root);
        game.challenge_manager_challenge_script = manager<challenge_script>(root);
        game.team_lvup_manager_team_lvup_script = manager<team_lvup_script>(root);
        game.ranking_dungeon_manager_script = manager<ranking_dungeon_script>(root);
        game.save_squard_manager_save_squard_script = manager<save_squard_script>(root);
        game.puzzle_manager_puzzle_script = manager<puzzle_script>(root);
        game.ad_manager_ad_script = manager<ad_script>(root);
        game.db_manager_db_script = manager<db_script>(root);
        game.tutorial_manager_tutorial_script = manager<tutorial_script>(root);
        game.player_select_manager_player_select_script = manager<player_select_script>(root);
        game.player_chk_manager_player_chk_script = manager<player_chk_script>(root);
        game.ui_manager_ui_script = manager<ui_script>(root);
        game.achieve_manager_achieve_script = manager<achieve_script>(root);
        game.shop_shop_script = manager<shop_script>(root);
        game.artifact_manager_script = manager<artifact_script>(root);
        game.upgrade_drone_manager_upgrade_drone_script = manager<upgrade_drone_script>(root);
        game.drone_manager_drone_script = manager<drone_script>(root);
        game.drone_set_drone_active_script = manager<drone_active_script>(root);
        game.storage_manager_storage_script = manager<storage_script>(root);
        game.upgrade_manager_upgrade_script = manager<upgrade_script>(root);
        game.inven_manager_inven_script = manager<inven_script>(root);
        game.box_select_manager_script = manager<box_select_manager>(root);
        game.supply_manager_supply_script = manager<supply_script>(root);
        game.skill_manager_skill_manager = manager<skill_manager>(root);
        game.option_option_script = manager<option_script>(root);
        game.player_control_obj_player_control_script = manager<player_control_script>(root);
        game.game_manager_monster_manager = manager<monster_manager>(root);
        game.map_manager_map_script = manager<map_script>(root);
        game.bg_obj_bg_manager = manager<bg_manager>(root);
        game.bullet_set_bullet_manager = manager<bullet_manager>(root);

        // These have no field in game and are reached by their type instead. The last three must
        // exist before audio_layout runs, as it adds a sound source to each.
        manager<item_manager>(root);
        manager<sprite_manager>(root);
        manager<skin_manager>(root);
        manager<music_manager>(root);
        manager<sound_manager>(root);
        manager<sound_bullet_manager>(root);
    }
}
