/*
 * Brings a chosen squad onto a plain street in the running main scene and leaves it ready to play.
 * The show method first sets limits, flags and slots, then lets the squad walk in for 1.2 seconds,
 * and only then switches to battle, adds monsters and presses any requested key or the fire
 * button.
 */
using Engine;

namespace Game;

/// <summary>Any squad runs onto a bare street and can be played there by keys, mouse, pad, sticks or auto-play.</summary>
static class squad_view
{
    const string standard = "man_pistol,girl_uzi,man_machinegun,girl_shotgun,girl_heal";

    public static void show(gallery_options options)
    {
        string[] squad = options.text("squad", standard).Split(',');
        int level = options.number("level", 1);
        bool auto = options.number("auto", 0) == 1;
        string key = options.text("key");

        // Must come before the scene starts, so that the game's settings are already in memory
        // when its scripts first run.
        Settings.UseMemory();
        game_scenes.define();
        Scenes.Start("main");
        Simulation.Run(2);                                   // until all shots are made

        game_manager game = game_manager.game_manager_singleton;
        (bg_manager.bg_limit_left, bg_manager.bg_limit_right, bg_manager.bg_limit_down, bg_manager.bg_limit_up) = (1550, 7500, -450, 230);
        (bg_manager.camera_limit_down, bg_manager.camera_limit_up) = (-60, 60);
        map_script.map_select_string = "monster";
        map_script.auto_on_off_bool = auto;
        ui_script.battle_clear_bool = false;
        ui_script.battle_time_ing_bool = ui_script.friend_first_hp_full_bool = true;
        game.ui_manager_ui_script.canvas_home_ui.Active = false;
        game.control_ui.Active = true;
        // At 9000 the street is wider than the limits from 1550 to 7500, so there is ground beyond
        // both ends.
        new SceneObject("street", Scenes.Root) { Position = new(4500, 0, 900000) }
            .Add(new Sprite("effects/basic/white") { Size = new(9000, 1400), Color = Color.Hex("#6d6480") });

        // Slots count from 1 and the names from 0. A short squad leaves the remaining slots as the
        // scene set them.
        for (int slot = 1; slot <= squad.Length; slot++)
        {
            game.man_string[slot] = squad[slot - 1];
            game.man_hunter_script[slot].man_lv = level;
        }
        game.car_obj.Position = new(2500, 50, 50);
        game.camera_obj.Position = new(3000, 50, 0);
        game_manager.game_state = "walk_start";
        game.player_control_obj_player_control_script.player_first_start();
        Simulation.Run(1.2);

        game_manager.game_state = "battle";
        if (options.number("monsters", 1) == 1) game.game_manager_monster_manager.monster_first_set();
        // The text must be the exact name of a Key, capitals included; an unknown name throws.
        if (key != "") Input.Press(Enum.Parse<Key>(key));
        if (options.number("fire", 0) == 1) player_control_script.shot_btn_enter_bool = true;
    }
}
