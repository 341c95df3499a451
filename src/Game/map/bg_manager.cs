using Engine;

namespace Game;

/// <summary>Builds the stage of a battle: ground, obstacles, limits, and what is special about the entered cell.</summary>
public sealed class bg_manager : SceneScript
{
    /// <summary>The field of battle. Squad, monsters and camera keep within it.</summary>
    public static float bg_limit_left = 2000, bg_limit_right = 7000, bg_limit_down = -600, bg_limit_up = 480;
    public static float camera_limit_down = -270, camera_limit_up = 240;
    public static int bg_right_limit_plus, clear_camera_size = 380;

    /// <summary>Monsters that are stuck may not jump on this stage.</summary>
    public static bool jump_no_bool;
    public static bool monster_show_bool = true, synergy_no_start_bool;

    // set by the scene
    public SceneObject bg_arena = null!, bg_limit_left_obj = null!, bg_limit_right_obj = null!;
    public SceneObject hunter_call_obj = null!, bg_search_stage_set_obj = null!, puzzle_lock_area = null!, puzzle_hint_battle_obj = null!;
    public SceneObject box_1_obj = null!, box_2_obj = null!, box_3_obj = null!, box_4_obj = null!, box_5_obj = null!, box_6_obj = null!;

    public void bg_first_install() { }
    public void bg_set() { }
    public void bg_obj_set() { }
    public void bg_obj_all_hide(int from) { }
    public void bg_obj_set_front_only() { }
    public void bg_nohit_wall_set() { }
    public void bg_limit_expand() { }

    public void hunter_call_get_start(float x, float y, float z) { }
    public void door_open() { }
    public IEnumerator<Wait> show_battle_hint() { yield break; }
}
