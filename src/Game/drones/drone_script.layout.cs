/*
 * Builds the drone screen once from code and keeps handles to the parts that change later. lay_out
 * puts the equipped drone on the left, the hangar in the middle and the grid with its row of
 * buttons beside them, then the view of a chosen drone over the hangar's place. The buttons lead
 * to handlers elsewhere in drone_script; those that serve both views pass "equip" or "inven" to
 * tell them apart.
 */
namespace Game;

public sealed partial class drone_script
{
    const float left_x = -446, middle_x = -90, views_y = -24, view_width = 352, view_height = 536;

    public SceneObject canvas_drone = null!, equip_drone_view_pop_left = null!, drone_view_pop_right = null!, drone_no_info = null!;
    /// <summary>
    /// Must exist before a drone is inserted or the slots are filled, even with the screen closed:
    /// drone_inven_all_count writes to it unconditionally.
    /// </summary>
    public Label drone_inven_count_text = null!;
    public Image hangar_drone = null!;
    public Particles drone_equip_ParticleSystem = null!;

    public item_grid grid { get; private set; } = null!;
    item_card card_left = null!, card_right = null!;
    money_flight money = null!;
    lock_button lock_left = null!, lock_right = null!;
    sale_card one_sale = null!;
    bulk_sale all_sale = null!;

    public override void lay_out(Canvas canvas)
    {
        (canvas_drone, Image window) = screen(canvas, "main_drone", static () => ui.canvas_close("drone"), inven_script.window_width, room: "hangar");
        money = money_flight.put(this, canvas_drone);
        equipped_layout(window);
        hangar_layout(window);

        // The grid reports cells by number from 1, which drone_click turns into a slot from 0.
        grid = new(window, "drone", 346, 12, 452, drone_click);
        Element foot = window.Group("list_buttons", 346, -254, item_grid.width, 60);
        (_, drone_inven_count_text) = room_count(foot, "drone", -188, 0);
        foot.Button("sort", "ui/button_blue/normal", drone_sort, -38, 0, 126, 58, "inven_sort_text", 22);
        foot.Button("sell_all", "ui/button_orange/normal", drone_all_remove_broken_pop_open, 116, 0, 164, 58, "drone_btn_sell_all_text", 21);
        foot.Button("shop", "ui/button_blue/square", drone_shop_click, 236, 0, 58, 58).Image("icon", "icons/menu/shop", 0, 2, 42, 42).KeepsShape = true;

        looked_at_layout(window);
        // free_drones is handed over as a method, so the offers come from the slots as they are
        // when it is run. The lambda is needed because sell has a fifth, optional parameter, which
        // a plain method reference could not leave out.
        all_sale = new(canvas, "drone_all_remove_broken_pop", "drone_all_select_save_string", "drone_btn_sell_all_text", "drone_sell_all_info_text", free_drones,
            (slots, gain, what, from_x) => sell(slots, gain, what, from_x, in_bulk: true));
    }

    void equipped_layout(Image window)
    {
        Image panel = window.Image("equipped", "ui/panel/slot", left_x + 4, views_y, view_width - 8, view_height);
        drone_no_info = panel.Caption("drone_no_info_text", 0, 0, 300, 80, 26, color: quiet, wraps: true).Object;
        Element view = panel.Group("view", 0, 0, view_width, view_height);
        // The card and its buttons hang in this group and the "no drone" caption beside it, so
        // that drone_equip_view_set can show one and hide the other.
        equip_drone_view_pop_left = view.Object;
        card_left = new(view, "drone", 0, 66);
        view.Button("unequip", "ui/button_blue/normal", drone_unequip, -38, -164, 236, 62, "drone_btn_unequip_text", 26);
        view.Button("upgrade", "ui/button_green/normal", null, 0, -228, 312, 58, "drone_left_pop_upgrade_btn_text", 24, keys: Key.Enter)
            .Bind(upgrade_click_drone, "equip");
        lock_left = new(view, drone_lock_click, "equip");
        drone_equip_ParticleSystem = effect(view, "upgrade_yellow", -112, 194);
    }

    /// <summary>The equipped drone hovers over its pad as long as no other one is looked at.</summary>
    void hangar_layout(Image window)
    {
        Element hangar = window.Group("hangar", middle_x, views_y, view_width, view_height);
        hangar.Image("pad", "effects/basic/shadow", 0, -150, 280, 90, color: Color.Hex("#5fb8ff").WithAlpha(0.8f));
        Element place = hangar.Group("place", 0, -16);
        // The mark sits on the group that holds the picture; the pad belongs to the hangar itself
        // and stays out of the movement.
        place.Object.Add<hover_mark>().height = 10;
        hangar_drone = place.Image("drone", "empty", 0, 0, 260, 260);
        hangar_drone.KeepsShape = true;
    }

    void looked_at_layout(Image window)
    {
        Image panel = window.Panel("drone_view_pop_right", middle_x, views_y, view_width, view_height);
        drone_view_pop_right = hidden(panel);
        cross(panel, drone_view_right_close);
        card_right = new(panel, "drone", 0, 66);
        panel.Button("equip", "ui/button_green/normal", drone_equip_click, -38, -164, 236, 62, "drone_btn_equip_text", 26, keys: Key.Enter);
        panel.Button("upgrade", "ui/button_blue/normal", null, -66, -228, 180, 58, "drone_right_pop_upgrade_btn_text", 24).Bind(upgrade_click_drone, "inven");
        panel.Button("sell", "ui/button_orange/normal", drone_delete_pop_open, 92, -228, 128, 58, "drone_btn_sell_text", 24);
        lock_right = new(panel, drone_lock_click, "inven");
        one_sale = new(panel, "drone_delete_pop", "drone_delete_info_text", drone_delete_click);
    }

    /// <summary>
    /// Only the second character counts: "4L_ice_1" shows as locked, while "4S_ice_1" and "" do
    /// not.
    /// </summary>
    static void lock_show(lock_button button, string drone) => button.show(drone is [_, 'L', ..]);
}
