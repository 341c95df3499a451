/*
 * Stages a battle scene from the given options: one hunter facing a row of targets, attacking in
 * one chosen way. It starts the main scene, clears the monsters already there, sets up its own
 * targets, then equips the hunter and lets the simulation run briefly before the attack. The order
 * matters, because the scene and its monsters must exist before they are changed, and the hunter's
 * text, level and supplies are filled in before hunter_set is called.
 */
namespace Showcase;

/// <summary>One hunter shows its weapon or its skill to a row of targets.</summary>
static class attack_view
{
    /// <summary>
    /// Targets and the camera's X are measured from here. Y and Z are equal, as target() also makes
    /// them for the monsters.
    /// </summary>
    static readonly Vector3 stand = new(3000, -60, -60);

    public static void show(gallery_options options)
    {
        string kind = options.text("kind", "man_pistol");
        int level = options.number("level", 5), targets = options.number("targets", 6);
        bool synergy = options.number("synergy", 0) == 1, is_skill = options.number("skill", 0) == 1;

        Settings.Set("TUTORIAL_CHK_INT", 2);
        game_scenes.define();
        Scenes.Start("main");
        Simulation.Run(2);

        ui.canvas_home_ui.Active = false;
        game_state = states.battle;
        zone_now_int = 1;
        map_script.map_select_string = "monster";
        ui_script.battle_clear_bool = false;
        Camera.Main!.Object.Position = new(stand.X + 380, 60, 0);
        monster_manager monsters = game.game_manager_monster_manager;
        monsters.monster_first_set();                        // chooses the kinds; its own wave goes again
        // Stopped before the monsters are hidden, so that no routine still running on the manager
        // goes on with the wave.
        monsters.StopRoutines();
        foreach (SceneObject monster in monsters.monster_obj_list) monster.Active = false;
        // The targets go 130 further right each time and through three heights: offsets (380,
        // -90), (510, 0), (640, 90), then (770, -90). Asking for more than monster_script_list
        // holds fails on the index.
        for (int i = 0; i < targets; i++) target(monsters.monster_script_list[i], stand + new Vector3(380 + 130 * i, i % 3 * 90 - 90, 0));

        game.supply_string = synergy ? supply_kind.of_synergy(kind) + "," : "";
        game.supply_manager_supply_script.supply_chk(game.supply_string);
        game.man_string[1] = $"{kind}*5S_weap_1_1_x_x/x/x/x/x/{options.text("special")}";
        hunter_script hunter = leader;
        game.man_1_obj.Position = stand;
        game.man_1_obj.Active = true;
        // A synergy raises the level to at least 6: 5 becomes 6, while 8 stays 8.
        hunter.man_lv = synergy ? Math.Max(level, 6) : level;
        hunter.hp_now = 100000;
        Simulation.Run(0.1);
        ui_script.battle_time_ing_bool = true;
        game.supply_manager_supply_script.item_special_chk();
        hunter.hunter_set();
        game.skill_manager_skill_manager.skill_set();
        game.control_ui.Active = options.number("controls", 0) == 1;
        Simulation.Run(0.3);

        string what = options.text("fires");
        // A named effect goes before the skill, and the skill before the weapon. For the weapon
        // the shot button is left pressed, as nothing here lets it go.
        if (what != "") fire(what, bullets, game.man_1_obj);
        else if (is_skill) game.skill_manager_skill_manager.skill_act(hunter.my_face_num, hunter);
        else player_control_script.shot_btn_enter_bool = true;
    }

    /// <summary>What supplies and synergies fire by themselves.</summary>
    static void fire(string what, bullet_manager bullets, SceneObject man)
    {
        // Places are taken from the hunter's own, so the effects move along with it. A word that
        // is not listed fires nothing and gives no error.
        switch (what)
        {
            case "turret": bullets.turret_start(man.Position, man.Position + new Vector3(200, 60, 0), 1); break;
            case "mine": bullets.bomb_mine_select(man.Position + new Vector3(150, 0, 0)); break;
            case "roll": bullets.fire_gun_roll_start(0, man); break;
            case "ground": bullets.fire_ground_start(man.Position); break;
            case "missiles": bullets.robot_fire_mi_start_chk(man, man.Position + new Vector3(420, 0, 0)); break;
            case "shards":
                bullets.ice_shard_drop(man);
                bullets.ice_shard_drop(man);
                break;
            case "defence": man.StartRoutine(bullets.defense_area_shot(man, 0)); break;
        }
    }

    /// <summary>Strong enough to stand the whole show.</summary>
    static void target(monster_script monster, Vector3 place)
    {
        // Z takes the value of Y, so a place at (3380, -150, 0) becomes (3380, -150, -150). The
        // health is written after this call, so that it replaces whatever the call sets.
        monster.monster_hp_first_set(place with { Z = place.Y });
        monster.monster_hp_now = monster.monster_hp_max = 1_000_000;
    }
}
