namespace Showcase;

/// <summary>The largest battle there is: all that the last zone can send against six robots. tools/Bench measures it.</summary>
static class crowd_view
{
    const int cleared_for_most = 146;                        // from here on a first wave is as large as it gets
    const int endless = 1_000_000_000;

    public static void show(gallery_options options)
    {
        // These five bring a sixth along.
        new battle_setup("monster", zone: 5, cleared_for_most, hard: false, level: 5, gear: 0, seconds: 0, auto: true,
            "robot_submachinegun", "robot_micro", "robot_circle", "robot_bigdog", "animal_laser").start();
        while (game_state != states.battle) Simulation.Frame();

        // Nobody falls, and whoever falls of the others comes again.
        foreach (hunter_script hunter in game.man_hunter_script[1..]) hunter.hp_max = hunter.hp_now = endless;
    }
}
