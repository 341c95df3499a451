namespace Game;

/// <summary>The code locks of the zone maps' gates.</summary>
public sealed partial class puzzle_script : screen_script
{
    public SceneObject puzzle_hint_set_obj = null!, puzzle_lock_set_obj = null!, map_icon_puzzle_hint = null!;   // set by the scene

    /// <summary>The locks have no codes yet: the gate opens at a touch.</summary>
    public void puzzle_lock_open()
    {
        bg_manager stage = game.bg_obj_bg_manager;
        stage.puzzle_lock_area.Active = false;
        bg_manager.bg_limit_right = 7000;
        stage.door_open();
    }
    [to_come] public void chk_puzzle() { }
    [to_come] public void puzzle_hint_first_get() { }
}
