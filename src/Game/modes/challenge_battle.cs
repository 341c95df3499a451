namespace Game;

/// <summary>A stage of the challenge ladder, against the clock.</summary>
public sealed class challenge_battle : squad_battle
{
    static challenge_script challenge => game.challenge_manager_challenge_script;

    public override string stage => "team_lv_battle";
    public override int time_limit => 120;
    public override bool is_over => challenge.challenge_over_pop_obj.Active;

    public override bool time_over()
    {
        lost();
        return true;
    }

    public override void lost() => challenge.challenge_over_pop_open();
    protected override void left() => challenge.challenge_over_pop_obj.Active = false;

    protected override void screen_open()
    {
        challenge.challenge_open();
        game.map_manager_map_script.clear_text_obj.Active = false;
    }
}
