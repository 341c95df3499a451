namespace Game;

/// <summary>A team-level stage: five waves, without a clock.</summary>
public sealed class team_level_battle : squad_battle
{
    static team_lvup_script team => game.team_lvup_manager_team_lvup_script;

    public override string stage => "team_lv_battle";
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
