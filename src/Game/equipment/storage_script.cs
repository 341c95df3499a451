namespace Game;

/// <summary>The storage: items that are kept but not carried.</summary>
public sealed class storage_script : SceneScript
{
    /// <summary>The grid holds the saved list.</summary>
    public static bool storage_max_set_bool;

    public SceneObject canvas_storage_obj = null!;           // set by the scene

    public override void Created() => storage_max_set_bool = false;

    public void storage_max_set() { }
    public void storge_string_remake() { }
}
