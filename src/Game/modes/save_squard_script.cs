namespace Game;

/// <summary>The five saved squads.</summary>
public sealed partial class save_squard_script : screen_script
{
    public SceneObject save_squad_pop_obj = null!;           // set by the scene

    public void save_squad_pop_close() => save_squad_pop_obj.Active = false;
}
