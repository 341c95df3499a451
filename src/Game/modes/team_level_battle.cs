/*
 * Gives the general battle the figures and events of a team-level stage. It keeps no state: stage
 * and wave are read from team_lvup_script at each call, so one object serves all five waves. When
 * a wave has fallen it hands over to wave_clear() there, and victory and defeat are read from
 * whether the exit or the defeat popup is showing.
 */
using static Game.monster_manager;

namespace Game;

/// <summary>A team-level stage: five waves, without a clock.</summary>
public sealed class team_level_battle : squad_battle
{
    static team_lvup_script team => game.team_lvup_manager_team_lvup_script;
    static int level => team_lvup_script.select_team_lv_battle_int;
    static int wave => team_lvup_script.team_lv_battle_wave_int;

    public override string stage => "team_lv_battle";

    // ---- the monsters

    public override int first_wave => 10 * wave + 57;
    public override int kill_target => 210 * wave + 57;
    public override int wave_distance => wave >= 2 ? 2500 : 0;

    public override int growth_set()
    {
        // The cast cuts the product before the rest is taken off. Stage 1, wave 1: 1.01 * 22 =
        // 22.22, cut to 22, less 3 and 10 gives 9.
        monster_power = level + wave * share(level, 0.3f);
        zone_now_int = 0;
        return (int)((level * 0.01f + 1) * ((wave + 10) * (level + 1))) - 3 * wave * level - 10;
    }

    // ---- what it brings

    public override int exp_for_team => team_exp.of_kill(level, level - game.team_lv);
    public override int[] artifacts => artifact_script.team_level_kinds;
    public override int artifact_one_in => artifact_one_in_at(level);

    /// <summary>
    /// Whole tens count, as the division comes first: stage 47 gives 45 - 4 * 5 = 25. From 50 on it
    /// falls by one per ten stages, from 24 to 20 at stage 99.
    /// </summary>
    public static int artifact_one_in_at(int stage) => stage switch
    {
        < 5 => 50,
        < 50 => 45 - stage / 10 * 5,
        _ => 29 - stage / 10,
    };

    public override int box_pickups(int by_zone)
    {
        // From 4 below stage 10 up to 10 from stage 60 on; by_zone plays no part.
        int least = Math.Min(10, level / 10 + 4);
        return Rng.Range(least, least + 5);
    }

    /// <summary>
    /// Tested from the top, so a border belongs to the lower group: stage 80 gives tiers 1 to 4,
    /// stage 81 begins at 2.
    /// </summary>
    public override (int least, int most)? gear_tiers(bool weapon) =>
        level switch { > 80 => (2, weapon ? 6 : 5), > 60 => (1, 4), > 40 => (1, 3), > 20 => (1, 2), _ => (1, 1) };

    // ---- the street

    public override void limits_set() => team.wave_clear_next_set();
    public override bool has_arenas => true;
    public override bool is_between_arenas => team_lvup_script.gogo_bool;

    // ---- its end

    public override bool plays_itself => team.squad.remember_auto_on;

    public override void all_fallen() => team.wave_clear();
    public override bool has_clock => false;
    public override bool is_won => team.team_lv_exit_obj.Active;
    public override bool is_over => team.team_lv_die_pop.Active;
    public override void die_pop_open() => team.team_lv_die_auto_out();

    protected override void left()
    {
        // Closing the popup also ends the countdown to another try, which checks for it.
        team.team_lv_die_pop.Active = false;
        game.team_lv_exp_save();
        game.gold_save();
    }

    protected override void screen_open() => team.team_lv_open();
}
