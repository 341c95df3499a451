namespace Game;

/// <summary>Whether the coming battle plays itself: the player's choice, and what the cell allows.</summary>
public sealed partial class map_script
{
    /// <summary>Auto-play in the coming or running battle, and the player's own choice.</summary>
    public static bool auto_on_off_bool, remember_auto_on_off_bool;

    // set by the scene
    public SceneObject auto_on_off_obj = null!, auto_on_obj = null!, auto_off_obj = null!;
    public Particles auto_on_off_particle = null!;

    /// <summary>Auto-play was on when the last battle was left.</summary>
    public bool auto_play_map_out_chk_bool;

    public void auto_on_off_click(string what)
    {
        bool is_on = what == "on";
        remember_auto_on_off_bool = auto_on_off_bool = auto_on_obj.Active = is_on;
        auto_off_obj.Active = !is_on;
        if (is_on) auto_on_off_particle.Stop();
        else player_control_script.shot_btn_enter_bool = false;
    }

    public void auto_on_off_chk_map()
    {
        auto_on_off_bool = remember_auto_on_off_bool;
        player_control_script.manual_play_obj_show_bool = player_control_script.shot_btn_enter_bool = auto_on_off_obj.Active = false;
        cell_kind kind = cell_kind.of(map_select_string);
        if (kind.has(cell_trait.by_hand))
        {
            player_control_script.manual_play_obj_show_bool = auto_on_off_bool || auto_play_map_out_chk_bool;
            auto_play_map_out_chk_bool = auto_on_off_bool = false;
        }
        else if (kind.use == cell_use.fight)
        {
            auto_on_off_obj.Active = true;
            if (achieve_script.auto_map_select_particle_show_bool) auto_on_off_particle.Play();
        }

        if (!achieve_script.auto_play_btn_show_bool)
            player_control_script.manual_play_obj_show_bool = auto_on_off_obj.Active = auto_on_off_bool = false;
    }
}
