namespace Game;

/// <summary>The challenge ladder of 99 stages.</summary>
public sealed partial class challenge_script : screen_script
{
    public static bool challenge_battle_bool;
    public static int select_challenge_battle_int = 1;

    public SceneObject challenge_canvas = null!, challenge_over_pop_obj = null!;     // set by the scene

    public override void Created() => challenge_battle_bool = false;

    [to_come] public void challenge_over_pop_open() { }
    [to_come] public void challenge_clear() { }
}
