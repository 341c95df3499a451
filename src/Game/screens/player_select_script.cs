namespace Game;

/// <summary>Chooses the hunters of a new run.</summary>
public sealed class player_select_script : SceneScript
{
    public SceneObject player_select_pop = null!;            // set by the scene
}
