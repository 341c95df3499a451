using Engine;

namespace Game;

/// <summary>The squad's car in driving stages.</summary>
public sealed class car_script : SceneScript
{
    /// <summary>The car shakes after a hit: it drives at half speed, and further obstacles cost nothing.</summary>
    public static bool car_col_bool;

    public override void Created() => car_col_bool = false;
}
