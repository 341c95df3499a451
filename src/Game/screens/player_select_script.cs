namespace Game;

/// <summary>Chooses the hunters of a new run.</summary>
public sealed partial class player_select_script : screen_script
{
    public SceneObject player_select_pop = null!;            // set by the scene
}
