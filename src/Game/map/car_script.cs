using Engine;

namespace Game;

/// <summary>The squad's car in driving stages.</summary>
public sealed class car_script : SceneScript
{
    /// <summary>The car shakes after a hit.</summary>
    public static bool car_col_bool;
}
