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
        monster_power = level + wave * share(level, 0.3f);
        zone_now_int = 0;
        return (int)((level * 0.01f + 1) * ((wave + 10) * (level + 1))) - 3 * wave * level - 10;
    }

    // ---- its end

    public override void all_fallen() => team.wave_clear();
    public override bool has_clock => false;
    public override bool is_over => team.team_lv_die_pop.Active;
    public override void die_pop_open() => team.team_lv_die_auto_out();

    protected override void left()
    {
        team.team_lv_die_pop.Active = false;
        game.team_lv_exp_save();
        Settings.Flush();
    }

    protected override void screen_open() => team.team_lv_open();
}
