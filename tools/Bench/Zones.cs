/*
 * Plays battles through battle_soak and prints one line of averages for each pairing of zone and
 * cell. Run starts the soak once with a fixed seed, then fights with the squads in turn and reads
 * the boss's health from game_manager right after each fight. The exit code tells whether the
 * battles ended properly, not whether they were won.
 */
using Game;
using Showcase;

namespace Bench;

/// <summary>Plays the battles of every zone with the gear that squads have by then, and tells how hard they are.</summary>
static class Zones
{
    static readonly string[] Cells = ["monster", "item_box", "monster_bigworm", "monster_gate", "boss"];

    /// <summary>
    /// Squads take turns by the number of the fight: with times = 5 they go 0, 1, 2, 3, 0.
    /// </summary>
    static readonly string[][] Squads =
    [
        ["man_pistol", "girl_uzi", "man_machinegun", "man_axe", "girl_heal"],
        ["man_roket", "girl_shotgun", "robot_micro", "girl_sniper", "man_flame"],
        ["girl_police", "man_firegun", "girl_icegun", "girl_archer", "robot_bigdog"],
        ["robot_redbull", "man_bomb", "girl_assasin", "man_doctor", "girl_heal"],
    ];

    /// <summary>
    /// Needs times of at least 1, since Average throws on an empty array; only = 0 or less means
    /// zones 1 to 5.
    /// </summary>
    public static int Run(int times, int only)
    {
        battle_soak.start(seed: 7);
        Console.WriteLine($"{"zone",4} {"battle",-16} {"won",5} {"seconds",8} {"kills",6} {"squad left",11} {"boss left",10}");
        bool sound = true;
        foreach (int zone in only > 0 ? [only] : Enumerable.Range(1, 5))
        {
            foreach (string cell in Cells)
            {
                var results = new battle_result[times];
                double boss = 0;
                for (int i = 0; i < times; i++)
                {
                    results[i] = battle_soak.play(battle_setup.of_zone(cell, zone, auto: true, Squads[i % Squads.Length]));
                    monster_script monster = game_manager.game_manager_singleton.game_manager_monster_manager.boss_monster_script;
                    // Adds this fight's part of the mean: 50 of 200 health left in one of 5 fights
                    // adds 0.05. Max keeps a maximum of 0 from dividing by zero.
                    boss += (double)monster.monster_hp_now / Math.Max(1, monster.monster_hp_max) / times;
                }
                sound &= results.All(result => result.end is "won" or "lost");
                Console.WriteLine($"{zone,4} {cell,-16} {results.Count(result => result.end == "won"),2}/{times,-2} {results.Average(result => result.seconds),8:0}"
                    + $" {results.Average(result => result.kills),6:0} {results.Average(result => result.health),11:0 %} {(cell == "boss" ? $"{boss:0 %}" : ""),10}");
            }
        }
        return sound ? 0 : 1;
    }
}
