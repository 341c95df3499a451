/*
 * Supplies the drone side of the shared box popup: prices, odds, tickets, room and how a drone is
 * made. The base class runs the purchase, calling made once for each box and keep once after the
 * last, then hands each record to show. Room is read from a stored count, which the count text
 * refreshes when the popup opens and after the boxes have fallen.
 */
namespace Game;

/// <summary>Boxes of drones.</summary>
public sealed class drone_boxes(shop_script shop) : box_counter(shop)
{
    /// <summary>
    /// Prices are for 1, 5 and 10 boxes; odds run from class 5 down to 1 in thousandths, so 5 means
    /// 0.5% for the best class.
    /// </summary>
    protected override box_kind normal { get; } = new([2000, 9700, 19000], new(5, 25, 120, 350, 500), 10);
    /// <summary>
    /// The last share is 0, so class 1 cannot be drawn here and is left out of the odds shown.
    /// </summary>
    protected override box_kind advanced { get; } = new([500, 2400, 4700], new(40, 200, 360, 400, 0), 11);
    protected override sprite_script closed_pictures => pictures.drone_box_sprite_script;

    protected override string record => "drone";
    protected override int tickets => game_manager.free_drone_ticket;
    protected override void tickets_plus(int amount) => game.free_drone_ticket_plus(amount);
    protected override int free_slots => drone_script.drone_slots - drone_script.drone_inven_count;

    protected override string count
    {
        get
        {
            // Recounts before the text is built, so reading this property also renews the number
            // that free_slots subtracts.
            game.drone_manager_drone_script.drone_inven_all_count();
            return $"{drone_script.drone_inven_count}/{drone_script.drone_slots}";
        }
    }

    protected override string made(int item_class)
    {
        // Leaves its result in a shared static string, which must be read before the next drone is
        // made.
        game.drone_manager_drone_script.drone_string_make_start(item_class);
        return drone_script.drone_string_make;
    }

    protected override void keep() => game.drone_manager_drone_script.drone_string_remake();
    protected override void day_count(int num) => game.achieve_manager_achieve_script.day_achieve_drone_open_plus(num);
    protected override void show(shop_box_script box, float landing_y, string item) => box.drone_set(landing_y, item);
}
