namespace Game;

// What the router and the run call of screens that are still being built. Whoever brings the real thing takes its line away.

public sealed partial class upgrade_drone_script
{
    public SceneObject upgrade_pop = null!;
    [to_come] public void upgrade_drone_pop_close() { }
}

public sealed partial class drone_script
{
    [to_come] public void drone_inven_open() { }
    [to_come] public void drone_inven_close() { }
}

public sealed partial class shop_script
{
    [to_come] public void canvas_shop_open() { }
    [to_come] public void canvas_shop_close() { }
}

public sealed partial class artifact_script
{
    [to_come] public void artifact_canvas_open() { }
    [to_come] public void artifact_canvas_close() { }
}

public sealed partial class achieve_script
{
    public static int start_power_point, day_achieve_reset_map_award_chk_int;
    public SceneObject canvas_achieve = null!;
    public bool day_achieve_all_synergy_bool, day_achieve_zone_clear_bool, day_achieve_team_lv_bool;
    public static int item_broken_bonus_int, item_sell_bonus_int, achieve_storage_plus, item_upgrade_int;
    [to_come] public void achieve_item_drone_sell_plus(string what, int count) { }
    [to_come] public void achieve_item_drone_sell_chk() { }
    [to_come] public void achieve_open() { }
    [to_come] public void achieve_close() { }
    [to_come] public void day_achieve_reset_map_award() { }
}

public sealed partial class db_script
{
    public static int restore_home_btn_click_int;
}
