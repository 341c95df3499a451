namespace Game;

/// <summary>The challenge ladder of 99 stages.</summary>
public sealed class challenge_script : SceneScript
{
    public static bool challenge_battle_bool;
    public static int select_challenge_battle_int = 1;

    public SceneObject challenge_canvas = null!, challenge_over_pop_obj = null!;     // set by the scene

    public override void Created() => challenge_battle_bool = false;

    public void challenge_over_pop_open() { }
    public void challenge_clear() { }
}
