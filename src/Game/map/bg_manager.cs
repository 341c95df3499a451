using Engine;

namespace Game;

/// <summary>Builds the stage of a battle.</summary>
public sealed class bg_manager : SceneScript
{
    public static float bg_limit_left = -1500, bg_limit_right = 1500, bg_limit_down = -350, bg_limit_up = 350;
    public static float camera_limit_up = 60, camera_limit_down = -60;
    public static int bg_right_limit_plus, clear_camera_size = 420;
    public static bool monster_show_bool = true, synergy_no_start_bool;

    public void bg_first_install() { }
    public void bg_set() { }
    public void bg_obj_set() { }
    public void bg_limit_expand() { }
    public void door_open() { }
    public void hunter_call_get_start(float x, float y, float z) { }
}
