namespace Game;

/// <summary>The shop.</summary>
public sealed partial class shop_script : screen_script
{
    public SceneObject canvas_shop = null!;                  // set by the scene
}
