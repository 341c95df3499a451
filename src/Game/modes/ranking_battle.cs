/*
 * Sets the rules of a ranking battle for the shared squad_battle: monsters that grow with the
 * battle time and the chosen rank, a time limit, and a score taken from the kills. Running out of
 * time and dying both lead through end, which starts the closing routine and hands over the score.
 * The result pop-up doubles as the mark that the battle is over, until left hides it.
 */
using static Game.monster_manager;

namespace Game;

/// <summary>A battle of the ranking dungeon: two minutes in an arena, and every kill counts.</summary>
public sealed class ranking_battle : squad_battle
{
    static ranking_dungeon_script ranking => game.ranking_dungeon_manager_script;

    public override string stage => "ranking_dungeon";
    public override bool is_arena => true;
    public override bool is_scored => true;

    // ---- the monsters

    public override int first_wave => monster_max_spawn;
    public override int kill_target => 100_000_000;          // it ends by time or death
    public override int elite_kills => 100;
    public override int elite_hp_times => 70;
    /// <summary>
    /// Grows with time from a base of 10,000: with hp_times 2 at time 60 it is 2 * 60 * 20 + 10,000
    /// = 12,400.
    /// </summary>
    public override long boss_hp(long hp) => hp_times * ui_script.battle_time_int * 20 + 10_000;

    public override int growth_set()
    {
        int time = ui_script.battle_time_int, growth = time * 4, power = share(time, 0.5f);
        (float more, int start) = ranking_dungeon_script.rank_hard_int switch { 3 => (0.5f, 200), 2 => (0.25f, 100), _ => (0, 0) };
        // A side effect besides the returned growth: the monsters' power is set here too, so it
        // rises only when this method is called.
        monster_power = power + share(power, more);
        return growth + share(growth, more) + start;
    }

    public override float speed_grown(float speed)
    {
        float growth = ranking_dungeon_script.rank_hard_int switch { 3 => 0.007f, 2 => 0.006f, _ => 0.005f };
        // The growth is a share of the speed per unit of time: at rank 3 and time 100 it is 0.7,
        // so a speed of 10 becomes 17.
        return speed + speed * (ui_script.battle_time_int * growth);
    }

    public override void vanguard_start(monster_manager monsters)
    {
        int y = Rng.Range(-600, 600);
        // The same random number serves as y and z, so height and depth agree; x is 2000 to the
        // right of the camera.
        monsters.elite_monster_script_1.monster_hp_first_set(new(game.camera_obj.X + 2000, y, y));
    }

    // ---- its end

    public override int time_limit => 120;
    public override bool can_wait => false;
    public override bool is_over => ranking.ranking_end_pop.Active;

    public override bool time_over()
    {
        // A dead leader is left to lost, and an open pop-up means the result is already in; either
        // way the time must not end the battle a second time.
        if (leader.hp_now <= 0 || is_over) return false;

        game_state = states.ranking_dungeon;
        end("timeover");
        return true;
    }

    public override void lost() => end("die");

    static void end(string what)
    {
        ranking.StartRoutine(ranking.rank_time_out_corou(what));
        ranking.score_chk(monster_kill_int);
    }

    protected override void left() => ranking.ranking_end_pop.Active = false;

    protected override void place_open()
    {
        // Two ways back: normally the base decides, but with this flag set the map is shown and
        // the dungeon's pop-up closed.
        if (!ranking_dungeon_script.map_ranking_click_chk_bool)
        {
            base.place_open();
            return;
        }
        game.map_manager_map_script.canvas_map.Active = true;
        ranking.ranking_dungeon_pop_close();
    }

    protected override void screen_open() => ranking.ranking_dungeon_pop_open();
}
