/*
 * Sets up one hunter before a row of targets and has it fire its weapon or use its skill. The show
 * method starts the main scene, sets the battle state by hand, lays out ground and targets, then
 * equips and activates the hunter in slot 1. The order counts: the game singleton is read only
 * once the scene runs, and the attack starts last, when hunter, weapon and skills are set.
 */
using System.Numerics;
using System.Reflection;
using Engine;

namespace Game;

/// <summary>One hunter shows its weapon or its skill to a row of targets.</summary>
static class attack_view
{
    static readonly Vector3 stand = new(3000, -60, -60);

    public static void show(gallery_options options)
    {
        string kind = options.text("kind", "man_pistol");
        int level = options.number("level", 5), targets = options.number("targets", 6);
        bool synergy = options.number("synergy", 0) == 1, is_skill = options.number("skill", 0) == 1;

        game_scenes.define();
        Scenes.Start("main");
        Simulation.Run(2);

        game_manager game = game_manager.game_manager_singleton;
        game.ui_manager_ui_script.canvas_home_ui.Active = false;
        game_manager.game_state = "battle";
        map_script.map_select_string = "monster";
        ui_script.battle_clear_bool = false;
        Camera.Main!.Object.Position = new(stand.X + 380, 60, 0);
        ground(Scenes.Root);
        // Targets stand 130 apart and cycle through three heights: for i = 4 the offset is 900 and
        // 0, so that one stands at x 3900, y -60.
        for (int i = 0; i < targets; i++) target(Scenes.Root, stand + new Vector3(380 + 130 * i, i % 3 * 90 - 90, 0));

        // The field is found by its name, so a kind without such a field passes silently and only
        // the hunter's own flag below is set.
        typeof(supply_script).GetField($"synergy_{kind}_bool")?.SetValue(null, synergy);
        game.man_string[1] = $"{kind}*5S_weap/{kind}_1_1_x_x";
        hunter_script hunter = game.man_1_hunter_script;
        game.man_1_obj.Position = stand;
        game.man_1_obj.Active = true;
        hunter.man_lv = level;
        hunter.hp_now = 100000;
        Simulation.Run(0.1);
        hunter.hunter_set();
        hunter.my_synergy_bool = synergy;
        damage_script.damage_script_singleton.weapon_owner_set(hunter);
        game.skill_manager_skill_manager.skill_set();
        game.control_ui.Active = true;
        Simulation.Run(0.3);

        if (is_skill) game.skill_manager_skill_manager.skill_act(hunter.my_face_num, hunter);
        else player_control_script.shot_btn_enter_bool = true;
    }

    static void ground(SceneObject root)
    {
        // The huge z puts the ground behind the figures, whose z is their small y.
        var street = new SceneObject("ground", root) { Position = new(stand.X + 380, 60, 900000) };
        street.Add(new Sprite("effects/basic/white") { Size = new(3000, 1200), Color = Color.Hex("#6d6480") });
    }

    static void target(SceneObject root, Vector3 place)
    {
        // Whatever z comes in is replaced by y, so that lower targets are drawn in front.
        var dummy = new SceneObject("target", root) { Tag = attack_names.monster_tag, Layer = attack_layers.monster, Position = place with { Z = place.Y } };
        dummy.Add(new Sprite("effects/mark/disc") { Size = new(70, 110) });
        dummy.Add(Collider.Capsule(60, 110));
        dummy.Add<monster_script>();
    }
}
