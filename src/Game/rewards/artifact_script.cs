using Engine;

namespace Game;

/// <summary>The artifacts and what they add.</summary>
public sealed partial class artifact_script : SceneScript
{
    /// <summary>Percent that the artifacts add to the chance of better boxes and drops.</summary>
    public static int artifact_magicitem_plus_int;
}
