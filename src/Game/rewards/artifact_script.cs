namespace Game;

/// <summary>The artifacts and what they add.</summary>
public sealed partial class artifact_script : screen_script
{
    /// <summary>Percent that the artifacts add; the last one to the chance of better boxes and drops.</summary>
    public static int artifact_hp_plus_int, artifact_atk_plus_int, artifact_def_plus_int, artifact_crirate_plus_int, artifact_criatk_plus_int,
        artifact_man_atk_plus_int, artifact_girl_atk_plus_int, artifact_robot_atk_plus_int, artifact_atk_plus_boss_int, artifact_magicitem_plus_int;
}
