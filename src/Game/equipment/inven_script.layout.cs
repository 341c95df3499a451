/*
 * Builds the equipment screen and keeps the handles that the rest of the class works with. lay_out
 * creates the window and then lets one method fill each area: hunters, bag, worn gear, worn item,
 * storage hint and bag item. The buttons made here hold no logic; they call handlers such as
 * inven_click, item_equip and item_delete, and where two buttons share a handler, a word passed
 * along tells which side was clicked. The object fields are null until lay_out has run, so
 * storage_beside, which rearranges the finished screen, has to come after it.
 */
namespace Game;

/// <summary>Hunters on the left, the bag on the right. What is looked at opens over the hunters.</summary>
public sealed partial class inven_script
{
    public const float window_width = 1256, view_width = 352, view_height = 536;
    /// <summary>
    /// The left and middle views stand 344 apart and are 352 wide, so side by side they overlap by
    /// 8.
    /// </summary>
    const float left_x = -446, middle_x = -102, views_y = -24, bag_height = 452;
    static readonly Vector2 bag_place = new(346, 12), count_place = new(154, -254);

    public SceneObject canvas_inven = null!, item_view_pop = null!, equip_item_view_pop_left = null!, player_view_pop = null!;
    public SceneObject player_select_info_pop_obj = null!;
    public Label inven_count_text = null!;

    /// <summary>The bag itself; the storage moves it to its own side.</summary>
    public item_grid grid { get; private set; } = null!;

    item_card item_card_right = null!, item_card_left = null!;
    hunter_view man_view = null!;
    /// <summary>
    /// One row for each hunter kind; the index of a row is what its click hands to equip_click.
    /// </summary>
    readonly hunter_row[] rows = new hunter_row[hunter_kind.all.Count];
    ScrollView face_scoll = null!;
    money_flight money = null!;
    Element bag_count = null!;
    Button equip_btn = null!;
    Particles equip_again = null!;                           // the wearer is shown, and the item not yet put on
    SceneObject hunters_place = null!, bag_buttons = null!;
    SceneObject upgrade_btn_right = null!, upgrade_btn_left = null!, delete_btn_right = null!, sell_all_btn = null!, storage_hint = null!, storage_way = null!;
    SceneObject unequip_btn = null!;
    lock_button item_lock_right = null!, item_lock_left = null!;
    sale_card one_sale = null!;
    bulk_sale all_sale = null!;

    public override void lay_out(Canvas canvas)
    {
        (canvas_inven, Image window) = screen(canvas, "main_inven", back, window_width, room: "garage");
        // sell pays out through this object, so it has to exist before anything can be sold.
        money = money_flight.put(this, canvas_inven);
        hunters_layout(window);
        bag_layout(window);
        player_view_layout(window);
        equip_view_layout(window);
        storage_way_layout(window);
        item_view_layout(window);
        // free_items is passed as a method, not as a finished list, so the offers come from the
        // bag as it is when they are enumerated. The callback sends the result through the same
        // sell as a single item, only marked as bulk.
        all_sale = new(canvas, "item_all_remove_broken_pop", "item_all_select_save_string", "inven_all_sell_btn_text", "inven_delete_all_info_text", free_items,
            (slots, gain, what, from_x) => sell(slots, gain, what, from_x, in_bulk: true));
    }

    /// <summary>
    /// The storage shows this same window beside its own, so the state of the game decides under
    /// which name it is closed.
    /// </summary>
    void back() => ui.canvas_close(game_state == states.storage ? "storage" : "inven");

    void hunters_layout(Image window)
    {
        // The centre lies midway between the two views, (-446 - 102) / 2 = -274, so that a view
        // opened on either side covers hunters and not the bag.
        Element place = window.Group("hunters", (left_x + middle_x) / 2, views_y, 2 * (hunter_row.width + 10) + 4, view_height);
        hunters_place = place.Object;
        face_scoll = place.Scroll("rows", 0, 0, place.Size.X, place.Size.Y, place.Size.X, place.Size.Y);
        for (int row = 0; row < rows.Length; row++)
        {
            rows[row] = new(face_scoll.Content, $"man_{row}", 0, 0, Anchor.TopLeft);
            rows[row].bind(equip_click, row);
        }

        // The hint hangs on the window, not on the hunters group. Hiding hunters_place therefore
        // leaves it as it is, and it has to be switched off by itself, as item_delete does.
        Image hint = window.Image("player_select_info_pop", "ui/panel/tab_on", left_x + 10, 268, 350, 44);
        hint.Caption("inven_select_man_text", 0, 0, 320, 34, 21);
        player_select_info_pop_obj = hidden(hint);
    }

    void bag_layout(Image window)
    {
        grid = new(window, "inven", bag_place.X, bag_place.Y, bag_height, inven_click);
        Element foot = window.Group("bag_buttons", 346, -254, item_grid.width, 60);
        bag_buttons = foot.Object;
        foot.Button("sort", "ui/button_blue/normal", inven_sort, -30, 0, 130, 58, "inven_sort_text", 22);
        sell_all_btn = foot.Button("sell_all", "ui/button_orange/normal", item_all_remove_broken_pop_open, 155, 0, 220, 58, "inven_all_sell_btn_text", 22).Object;
        (bag_count, inven_count_text) = room_count(window, "bag", count_place.X, count_place.Y);
    }

    // ---- beside the storage

    public const float storage_scale = 0.82f;

    /// <summary>The bag makes itself smaller, and there is nobody to give gear to.</summary>
    public void storage_beside(bool is_open)
    {
        hunters_place.Active = bag_buttons.Active = !is_open;
        storage_way.Active = is_open;
        // Scaling shrinks the whole grid, its height included, which the call of height_set below
        // makes up for.
        grid.place.Object.Scale = new(is_open ? storage_scale : 1);
        grid.place.Place = is_open ? new(394, 12) : bag_place;
        // Reads the place that the grid has just been given, so it must stay after that line:
        // beside the storage the count moves to x 394 with the bag and keeps its own height.
        bag_count.Place = is_open ? count_place with { X = grid.place.PlaceX } : count_place;
        // Dividing by the scale cancels it out: 452 / 0.82 is about 551 inside the grid, which
        // shows as 452 again. The bag gets narrower but shows more rows instead of getting
        // shorter.
        grid.height_set(is_open ? bag_height / storage_scale : bag_height);
        // With the hunters gone, the item view takes the middle of the window, between bag and
        // storage.
        item_view_pop.Get<Element>()!.PlaceX = is_open ? 0 : middle_x;
    }

    /// <summary>Between bag and storage, until an item that is looked at covers it.</summary>
    void storage_way_layout(Image window)
    {
        Element way = window.Group("storage_way", 0, 20);
        way.Image("there", "icons/symbol/left", -44, 60, 70, 70, color: palette.quiet);
        way.Image("back", "icons/symbol/right", 44, 60, 70, 70, color: palette.quiet);
        way.Caption("storage_bottom_info_text", 0, -30, 280, 90, 23, color: palette.quiet, wraps: true);
        storage_way = hidden(way);
    }

    // ---- views

    static Image view_panel(Image window, string name, float x, Action close)
    {
        // Views differ only in name, x and what their cross does; they share size and height so
        // that one can stand in the place of another.
        Image panel = window.Panel(name, x, views_y, view_width, view_height);
        cross(panel, close);
        return panel;
    }

    void player_view_layout(Image window)
    {
        Image panel = view_panel(window, "player_view_pop", left_x, player_view_pop_close);
        player_view_pop = hidden(panel);
        man_view = new(panel, "man", 0, 0);
        man_view.bind_items(worn_click);
    }

    /// <summary>
    /// The slot is text, so + joins instead of adding: slot "a" of hunter 2 becomes "a2". This lets
    /// equip_click tell a worn item from a row, which passes only a number.
    /// </summary>
    void worn_click(string slot) => equip_click(slot + click_man_slot);

    void equip_view_layout(Image window)
    {
        Image panel = view_panel(window, "equip_item_view_pop_left", left_x, equip_item_view_pop_close);
        equip_item_view_pop_left = hidden(panel);
        item_card_left = new(panel, "item", 0, 66);
        unequip_btn = panel.Button("unequip", "ui/button_blue/normal", item_unequip, -38, -164, 236, 62, "inven_unequip_btn_text", 26).Object;
        // The word "man_slot" tells upgrade_click to take the worn item; the button in the bag's
        // item view passes "inven" to the same handler.
        upgrade_btn_left = button(panel, "upgrade", "ui/button_green/normal", upgrade_click, "man_slot", 0, -228, 312, "inven_upgrade_left_pop_btn_text");
        item_lock_left = new(panel, item_lock, "equip");
    }

    void item_view_layout(Image window)
    {
        Image panel = view_panel(window, "item_view_pop", middle_x, item_view_pop_close);
        item_view_pop = hidden(panel);
        item_card_right = new(panel, "item", 0, 66);
        equip_btn = panel.Button("equip", "ui/button_green/normal", item_equip, -38, -164, 236, 62, "inven_equip_btn_text", 26, keys: Key.Enter);
        equip_again = effect(equip_btn, "highlight");
        upgrade_btn_right = button(panel, "upgrade", "ui/button_blue/normal", upgrade_click, "inven", -66, -228, 180, "inven_upgrade_right_pop_btn_text");
        delete_btn_right = panel.Button("sell", "ui/button_orange/normal", item_delete, 92, -228, 128, 58, "inven_sell_btn_text", 24).Object;
        item_lock_right = new(panel, item_lock, "inven");
        storage_hint = hidden(panel.Caption("storage_bottom_info_text", 0, -190, 300, 90, 24, color: cream, wraps: true));
        one_sale = new(panel, "item_delete_pop", "inven_delete_info_text", item_delete_sell_click);
    }

    static SceneObject button(Image panel, string name, string look, Action<string> click, string what, float x, float y, float width, string caption)
    {
        // The button is made without a click, because its handler wants a word; Bind adds handler
        // and word together afterwards.
        Button button = panel.Button(name, look, null, x, y, width, 58, caption, 24);
        button.Bind(click, what);
        return button.Object;
    }
}
