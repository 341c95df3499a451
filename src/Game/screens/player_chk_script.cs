namespace Game;

/// <summary>The squad check popup: who goes into the next battle, and the revive of a fallen member.</summary>
public sealed partial class player_chk_script : screen_script
{
    public SceneObject player_chk_pop = null!, player_map_get_chk_pop_obj = null!, player_map_get_chk_pop_btn_obj = null!;
    public Canvas fixed_left_bottom_bg = null!;

    /// <summary>The level of the supply whose text is looked up; 0 at all other times.</summary>
    public static int supply_get_count;

    [to_come] public void player_chk_pop_open() { }
    [to_come] public void player_map_get_chk_pop_open() { }
    [to_come] public void revive_start() { }
    [to_come] public void revive_ok() { }
}
