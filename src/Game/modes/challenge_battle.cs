/*
 * Sets the rules of a challenge battle from the stage chosen in challenge_script, which is read
 * anew at each use. The stage gives the kill target, the great monsters, and the hit points and
 * power of what appears. Victory and defeat are passed on to challenge_script, whose
 * battle_clear_bool lets the first of them count.
 */
using static Game.monster_manager;

namespace Game;

/// <summary>A stage of the challenge ladder, against the clock.</summary>
public sealed class challenge_battle : squad_battle
{
    /// <summary>Bosses, elites and bigworms up to a stage.</summary>
    static readonly (int stage, int bosses, int elites, int bigworms)[] ladder =
    [
        (3, 1, 1, 0), (7, 1, 2, 0), (10, 1, 2, 1), (15, 1, 2, 2), (20, 1, 3, 2), (25, 1, 3, 3), (30, 1, 4, 3), (35, 1, 5, 3), (40, 1, 5, 4),
        (50, 2, 3, 2), (60, 2, 3, 3), (70, 2, 4, 3), (80, 2, 4, 4), (90, 2, 5, 4), (100, 2, 5, 5),
    ];

    static challenge_script challenge => game.challenge_manager_challenge_script;
    static int level => challenge_script.select_challenge_battle_int;

    public override string stage => "team_lv_battle";

    // ---- the monsters

    public override int first_wave => 10;
    /// <summary>
    /// Stage 5 asks for 10 kills, stage 37 for 37 and stage 80 for 50.
    /// </summary>
    public override int kill_target => Math.Clamp(level, 10, 50);
    public override int growth_set() => 0;
    public override int boss_draw() => Rng.Range(level > 30 ? 2 : 1, 6);
    public override int squad_distance => 1000;
    public override bool has_successors => false;

    /// <summary>
    /// Takes the first row that reaches the stage, so rows must ascend: stage 12 gets the row of
    /// 15, with 1 boss, 2 elites and 2 bigworms. A stage beyond the last row would make First
    /// throw.
    /// </summary>
    public override void great_ones_start(monster_manager monsters)
    {
        (_, int bosses, int elites, int bigworms) = ladder.First(static row => level <= row.stage);
        monsters.great_ones_start(bosses, elites, bigworms);
    }

    /// <summary>Only the stage counts, whatever the kind. It also sets how hard monsters hit.</summary>
    public override long hp(monster_script monster, long hp)
    {
        if (monster.monster_hp_boss_chk_bool)
        {
            boss_power = 3 * level + 10;
            return 6000 * level + 12000;
        }
        // At stage 10 an ordinary monster gets power 25 and 1200 hit points, an elite 30 and
        // 24000.
        monster_power = 2 * level + (monster.boss_monster_bool || monster.elite_monster_bool ? 10 : 5);
        return monster.boss_monster_bool ? 3000 * level + 6000 : monster.elite_monster_bool ? 2000 * level + 4000 : 100 * level + 200;
    }

    public override void drop(monster_script monster) => monster.drop_many("challenge");

    // ---- its end

    public override bool ends_with_banner => true;
    public override void won() => challenge.challenge_clear();
    public override int time_limit => 120;
    public override bool is_over => challenge.challenge_over_pop_obj.Active;

    public override bool time_over()
    {
        lost();
        return true;
    }

    public override void lost() => challenge.challenge_over_pop_open();
    /// <summary>
    /// Closing the popup also turns is_over false, as that reads whether it is active.
    /// </summary>
    protected override void left() => challenge.challenge_over_pop_obj.Active = false;

    protected override void screen_open()
    {
        challenge.challenge_open();
        game.map_manager_map_script.clear_text_obj.Active = false;
    }
}
