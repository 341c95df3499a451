namespace Game;

/// <summary>The storage: items that are kept but not carried.</summary>
public sealed partial class storage_script : screen_script
{
    /// <summary>The grid holds the saved list.</summary>
    public static bool storage_max_set_bool;

    public SceneObject canvas_storage_obj = null!;           // set by the scene

    public override void Created() => storage_max_set_bool = false;

    [to_come] public void storage_max_set() { }
    [to_come] public void storge_string_remake() { }
}
