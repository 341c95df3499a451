namespace Showcase;

/// <summary>The great moments of a battle, from their first frame: "strip=12 every=0.2" shows how they go.</summary>
static class moment_views
{
    const float near = 650, arm = 350;
    const int patience = 60 * 60;                            // frames until the moment has to come

    public static readonly IReadOnlyList<gallery_view> all =
    [
        new("kill", "a monster falls: zone=1", kill),
        new("hunter_hit", "the leader is struck: zone=1 down=0 (1: off his feet)", hunter_hit),
        new("fallen", "the leader has fallen: zone=1", fallen),
        new("dash", "the leader dashes: zone=1", dash),
        new("level_up", "a hunter rises a level: zone=1", level_up),
        new("boss_entrance", "a boss comes into sight: zone=1", options => boss_battle(options)),
        new("boss_blow", "a boss marks the ground and strikes: zone=1", boss_blow),
        new("boss_death", "a boss falls: zone=1 hard=0", boss_death),
        new("win", "the moment of a win: zone=1", win),
        new("drive", "full speed toward the finish: zone=1 left=2500 (units to go)", drive),
    ];

    static monster_script boss => game.game_manager_monster_manager.boss_monster_script;

    static void fight(gallery_options options, string cell, bool auto = true)
    {
        int zone = options.number("zone", 1);
        new battle_setup(cell, zone, cleared: 10, hard: options.number("hard", 0) == 1, level: 5, gear: 5, seconds: 0, auto,
            "man_pistol", "girl_uzi", "man_machinegun", "girl_shotgun", "girl_heal").start();
        until(() => game_state == states.battle);
    }

    static void kill(gallery_options options)
    {
        monster_script? victim = null;
        fight(options, "monster", auto: false);
        until(() => (victim = game.game_manager_monster_manager.monster_script_list.Find(is_near)) != null);
        victim!.monster_hp_now = 1;
        victim.damage_start("bullet", 1, 1);
    }

    static bool is_near(monster_script monster) =>
        monster is { Object.Active: true, monster_hp_now: > 0 } && Vector3.Distance(monster.Object.Position, game.man_1_obj.Position) < arm;

    static void hunter_hit(gallery_options options)
    {
        fight(options, "monster", auto: false);
        Simulation.Run(1);
        leader.damage_start(5, 1, groggy_bool: options.number("down", 0) == 1);
    }

    static void fallen(gallery_options options)
    {
        fight(options, "monster", auto: false);
        Simulation.Run(1);
        leader.hp_now = 0;
        leader.die_start();
    }

    static void dash(gallery_options options)
    {
        fight(options, "monster", auto: false);
        Simulation.Run(1);
        leader.dash_start();
    }

    static void level_up(gallery_options options)
    {
        fight(options, "monster", auto: false);
        Simulation.Run(1);
        game.box_select_manager_script.friend_lvup_start("friend_lvup_man_pistol");
    }

    static void boss_battle(gallery_options options)
    {
        fight(options, "boss");
        until(() => boss_show.boss_show_singleton.name_place.Active);
    }

    static void boss_blow(gallery_options options)
    {
        boss_battle(options);
        boss.monster_hp_now = 1_000_000;
        until(static () => Array.Exists(boss_skills.ground_red_circle_script, static mark => mark.Object.Active));
    }

    static void boss_death(gallery_options options)
    {
        boss_battle(options);
        boss.monster_hp_now = 1_000_000;                     // nobody fells him before he is well in sight
        until(() => boss_show.boss_show_singleton.bar_place.Active && Vector3.Distance(boss.Object.Position, game.man_1_obj.Position) < near);
        boss.monster_hp_now = 1;
        until(() => boss.monster_hp_now < 1);
    }

    static void win(gallery_options options)
    {
        fight(options, "monster");
        Simulation.Run(6);
        game.gold_plus(240);
        game.iron_plus(35);
        ui.battle_clear();
    }

    static void drive(gallery_options options)
    {
        fight(options, "car_gold");
        game.car_obj.X = game.bg_obj_bg_manager.clear_col_car.X - options.number("left", 2500);
        game.camera_obj.X = game.car_obj.X + 600;
        Input.Press(Key.D);
    }

    static void until(Func<bool> has_come)
    {
        for (int frame = 0; frame < patience && !has_come(); frame++) Simulation.Frame();
    }
}
