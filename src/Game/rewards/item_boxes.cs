/*
 * Supplies the gear side of the shared box popup: prices, odds, tickets, room and how an item is
 * made. For each box bought, the base class calls made, which puts the new item in the bag at
 * once, and after the last one it calls keep a single time. The bag's stored count decides whether
 * there is room, and reading count renews it.
 */
namespace Game;

/// <summary>Boxes of gear.</summary>
public sealed class item_boxes(shop_script shop) : box_counter(shop)
{
    /// <summary>
    /// Classes 5 and 4 have a share of 0. A drawn number from 0 to 99 gives class 3, 100 to 499
    /// class 2 and 500 to 999 class 1. The last three numbers index the closed pictures, one for
    /// each box on the counter.
    /// </summary>
    protected override box_kind normal { get; } = new([800, 3800, 7500], new(0, 0, 100, 400, 500), 3, 2, 1);
    protected override box_kind advanced { get; } = new([200, 970, 1900], new(40, 200, 400, 360, 0), 5, 4, 3);
    protected override sprite_script closed_pictures => pictures.box_sprite;

    protected override string record => "box";
    protected override int tickets => game_manager.free_item_ticket;
    protected override void tickets_plus(int amount) => game.free_item_ticket_plus(amount);
    protected override int free_slots => inven_script.inven_max_int - inven_script.inven_item_count;

    protected override string count
    {
        get
        {
            game.inven_manager_inven_script.inven_item_all_count();
            return $"{inven_script.inven_item_count}/{inven_script.inven_max_int}";
        }
    }

    /// <summary>Weapons come for every hunter that the player owns.</summary>
    public override void open(string what)
    {
        // The base may return early when sign-in or connection is missing; the hunter check after
        // it runs either way.
        base.open(what);
        items.item_drop_man_now_chk();
    }

    protected override string made(int item_class)
    {
        // The new item passes through the shared items.item_string, so setting, inserting and
        // returning it must stay together, before the next box overwrites it.
        items.item_string_set(item_class);
        game.inven_manager_inven_script.item_insert(items.item_string);
        return items.item_string;
    }

    protected override void keep() => game.inven_manager_inven_script.inven_string_remake();
    protected override void day_count(int num) => game.achieve_manager_achieve_script.day_achieve_item_open_plus(num);
    protected override void show(shop_box_script box, float landing_y, string item) => box.box_set(landing_y, item);
}
