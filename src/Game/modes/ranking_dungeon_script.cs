namespace Game;

/// <summary>The daily ranking dungeon.</summary>
public sealed partial class ranking_dungeon_script : screen_script
{
    public static bool ranking_battle_bool;

    /// <summary>1 while the run's own squad is set aside for a visit to the dungeon.</summary>
    public static int ranking_force_out_error_chk_int;
    public static int rank_hard_int = 1;

    public SceneObject ranking_dungeon_pop_obj = null!, ranking_end_pop = null!;     // set by the scene

    public override void Created() => ranking_battle_bool = false;

    [to_come] public void score_chk(int score) { }

    public IEnumerator<Wait> rank_time_out_corou(string what)
    {
        yield break;
    }
}
