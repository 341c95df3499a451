namespace Game;

/// <summary>The choice boxes of a run: hunter level-ups and supplies for power points.</summary>
public sealed partial class box_select_manager : screen_script
{
    /// <summary>Rerolls left in this run.</summary>
    public static int box_re_count;

    public SceneObject map_supply_pop_obj = null!;           // set by the scene

    /// <summary>There are no choice boxes yet: the way on is open at once.</summary>
    public void box_show(string what)
    {
        ui.StartRoutine(ui.clear_btn_show_delay());
    }

    [to_come] public void box_obj_hide() { }
    [to_come] public void friend_lvup_start(string what) { }
    public void force_box_show() => box_show("ran");
    [to_come] public void map_supply_select_click(int box_num) { }
    [to_come] public void box_ad_ok(int box_num, string map_or_battle) { }
}
