namespace Showcase;

/// <summary>At the camp between two runs: the day's rewards, boxes for the gems, the workshop and a drone.</summary>
public sealed partial class run_player
{
    const int boxes_at_once = 5, boxes_price = 970, drone_price = 500, roll_price = 300;     // gems, the last one DNA

    bool has_collected;

    /// <summary>One thing after the other; false when nothing is left but to set out.</summary>
    bool prepare()
    {
        if (is_careless) return false;
        if (!has_collected)
        {
            has_collected = true;
            collect_day();
        }
        else if (wants_gems && tap("home/challenge")) pass(0.3);
        else if (wants_drone && tap("home/shop")) buy("shop_drone_box_2_info_text", 1, () => wants_drone);
        else if (wants_boxes && tap("home/shop")) buy("shop_box_2_info_text", boxes_at_once, () => wants_boxes);
        else if (has_new_drone && tap("home/drone")) equip_drone();
        else if (has_finds && tap("home/inven")) outfit();
        else if (game.dna_total >= roll_price + next_ability_price && tap("home/dna_roll")) roll();
        else return false;
        return true;
    }

    void collect_day()
    {
        if (!tap("home/quest")) return;

        while (tap("Button_get") || tap("connect_bonus")) pass(0.5);
        press(Key.Escape);
        pass(2);
    }

    /// <summary>The light runs round and stops somewhere.</summary>
    void roll()
    {
        while (game.dna_total >= roll_price + next_ability_price && tap("dna_start")) pass(2);
        press(Key.Escape);
    }

    // ---- the shop

    bool wants_boxes => (game.gem_total >= boxes_price || game_manager.free_item_ticket >= boxes_at_once) && inven_script.inven_item_count + boxes_at_once <= inven_script.inven_max_int;

    void buy(string offer, int count, Func<bool> wants_more)
    {
        const double opening = 3;
        tap($"{offer}/open");
        while (wants_more() && tap($"buy_{count}")) pass(opening);
        for (int tries = 0; game_state == states.shop && tries < 6; tries++) press(Key.Escape);
    }

    // ---- the drone

    static drone_script hangar => game.drone_manager_drone_script;
    static IEnumerable<string> spare_drones => hangar.drone_all_string_list.Where(drone_record.is_drone);
    static bool wants_drone => !drone_record.is_drone(drone_equip_string) && !spare_drones.Any() && (game.gem_total >= drone_price || game_manager.free_drone_ticket > 0);
    static bool has_new_drone => spare_drones.Any(static drone => drone[0] > (drone_record.is_drone(drone_equip_string) ? drone_equip_string[0] : '0'));

    static void equip_drone()
    {
        hangar.drone_click(hangar.drone_all_string_list.IndexOf(spare_drones.MaxBy(static drone => drone[0])!) + 1);
        hangar.drone_equip_click();
        pass(1);
        press(Key.Escape);
    }
}
