using Engine;

namespace Game;

/// <summary>Leads a new player through the first minutes.</summary>
public sealed class tutorial_script : SceneScript
{
    public static bool tutorial_bool;
    public static int kill_5_chk_int;
    public static float right_move_x;

    public void tutorial_hide() => tutorial_bool = false;
    public void tutorial_start() { }
    public void tuto_start_option() { }
    public void tutorial_force_next(int step) { }
}
