namespace Game;

/// <summary>The shop.</summary>
public sealed class shop_script : SceneScript
{
    public SceneObject canvas_shop = null!;                  // set by the scene
}
