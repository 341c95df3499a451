namespace Game;

/// <summary>The squad check popup: who goes into the next battle, and the revive of a fallen member.</summary>
public sealed class player_chk_script : SceneScript
{
    public SceneObject player_chk_pop = null!, player_map_get_chk_pop_obj = null!, player_map_get_chk_pop_btn_obj = null!;
    public Canvas fixed_left_bottom_bg = null!;

    public void player_chk_pop_open() { }
    public void revive_start() { }
    public void revive_ok() { }
}
