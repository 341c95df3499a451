using Engine;

namespace Game;

/// <summary>The code locks of the zone maps' gates.</summary>
public sealed class puzzle_script : SceneScript
{
    public SceneObject puzzle_hint_set_obj = null!, puzzle_lock_set_obj = null!, map_icon_puzzle_hint = null!;   // set by the scene

    public void puzzle_lock_open() { }
    public void chk_puzzle() { }
    public void puzzle_hint_first_get() { }
}
