/*
 * Builds the start panel, where a battle, a zone and the squad's faces are chosen. home_layout
 * makes the battle_panel first, because the buttons bind to its click methods and the layouts fill
 * its arrays. The battles table drives the main grid: one entry gives one button with its icon and
 * name. Clicks carry a value to the panel: the cell's name, the zone's number or the slot's index.
 */
namespace Game;

public static partial class main_scene
{
    // Every kind of battle with its sign and its name.
    static readonly (string cell, int icon, string name)[] battles =
    [
        ("monster", 1, "STREET"), ("monster_help", 1, "RESCUE"), ("hunter_girl_uzi", 8, "RECRUIT"), ("boss", 2, "BOSS"), ("monster_gate", 2, "NEST"), ("monster_big_lava", 2, "LARVA"),
        ("monster_worm", 1, "WORMS"), ("monster_bigworm", 2, "BIG WORM"), ("item_box", 3, "GEAR"), ("item_box_2", 4, "BEST GEAR"), ("gold_box", 9, "GOLD"), ("iron_box", 10, "IRON"),
        ("car_front", 6, "DRIVE"), ("car_gold", 5, "GOLD DRIVE"), ("bonus_box", 12, "BOXES"), ("bonus_box_gold", 13, "TREASURE"), ("search", 7, "SEARCH"), ("puzzle_lock", 11, "GATE"),
    ];

    /// <summary>The start panel: every battle can be entered from here.</summary>
    static void home_layout(SceneObject root, game_manager game)
    {
        var panel = manager<battle_panel>(root);
        Canvas home = root.Canvas("home", layers.home);
        game.ui_manager_ui_script.canvas_home_ui = home.Object;
        home.Image("camp", "stages/camp/scene");
        home.Cover("dusk", night.WithAlpha(0.35f));

        Image window = home.Panel("window", 0, -52, 1120, 600);
        title_strip(window, "battles_title");
        zones_layout(window, panel);
        // The 18 entries fill three rows of six; one more would open a fourth row and needs room
        // above the squad's faces. Steps of 176 by 112 leave gaps of 10 between buttons of 166 by
        // 102.
        foreach ((int i, float x, float y) in Layout.Grid(battles.Length, 6, 176, 112)) battle_button(window, panel, battles[i], x, y - 10);
        squad_layout(window, panel);
    }

    static void zones_layout(Image window, battle_panel panel)
    {
        const int zones = 5;
        panel.zone_marks = new SceneObject[zones];
        foreach ((int i, float x, _) in Layout.Grid(zones, zones, 212))
        {
            Button zone = window.Button($"zone_{i + 1}", $"stages/zone/{i + 1}", null, x, 214, 150, 82);
            // The panel gets zone numbers from 1 to 5, while zone_marks counts from 0: zone 3 has
            // its frame at index 2.
            zone.Bind(panel.zone_click, i + 1);
            panel.zone_marks[i] = zone.Image("chosen", "ui/select/0", 0, 0, 166, 98).Object;
        }
    }

    static void battle_button(Image window, battle_panel panel, (string cell, int icon, string name) battle, float x, float y)
    {
        Button button = window.Button(battle.cell, "ui/panel/slot", null, x, y, 166, 102);
        // The cell's name is both the name of the button and the value for fight_click, so
        // changing it in the table changes which battle is asked for.
        button.Bind(panel.fight_click, battle.cell);
        button.Image("icon", $"icons/cell/{battle.icon}", 0, 14, 76, 62).KeepsShape = true;
        button.Label("name", battle.name, 0, -34, 160, 28, 19);
    }

    static void squad_layout(Image window, battle_panel panel)
    {
        window.Label("squad", "SQUAD", -330, -240, 160, 40, 26, color: cream);
        panel.faces = new Image[squad_slots];
        foreach ((int i, float x, _) in Layout.Grid(panel.faces.Length, panel.faces.Length, 96))
        {
            Button slot = window.Button($"slot_{i + 1}", "ui/panel/glass", null, x, -240, 86, 80);
            // Unlike the zones, a slot is passed by its index from 0, the same that finds its
            // picture in faces: slot_1 sends 0.
            slot.Bind(panel.face_click, i);
            panel.faces[i] = slot.Image("face", "icons/faces/01", 0, 2, 70, 70);
        }
        window.Label("hint", "Tap a face to change it", 380, -240, 240, 40, 19, color: quiet);
    }
}
