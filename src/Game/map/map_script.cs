using Engine;

namespace Game;

/// <summary>The zone map and its screen.</summary>
public sealed class map_script : SceneScript
{
    public static bool auto_on_off_bool;
    public static string map_select_string = "";

    public SceneObject canvas_map = null!, clear_text_obj = null!, clear_move_btn_set_obj = null!;   // set by the scene
    public int map_select_pop_icon_num, map_select_pop_icon_bg_num;

    public void car_pos_update() { }
    public void map_clear_update() { }
    public void chk_skill_add_text() { }
    public void map_location_reset() { }
}
