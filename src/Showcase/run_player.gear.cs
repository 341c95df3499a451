namespace Showcase;

/// <summary>In the bag: the best gear is worn, the workshop improves it, and the rest is sold.</summary>
public sealed partial class run_player
{
    static readonly string[] kinds = ["weap", "armo", "pack"];

    static inven_script bag => game.inven_manager_inven_script;

    const int money_for_a_look = 500;

    string seen_gear = "";
    static string gear_now => $"{game.inven_string} {game.gold_total / money_for_a_look}";

    /// <summary>The bag holds something that the player has not looked through, or there is money to spend.</summary>
    bool has_finds => !is_careless && seen_gear != gear_now;

    void outfit()
    {
        dress();
        improve();
        clear_out();
        for (int tries = 0; game_state == states.inven && tries < 6; tries++) press(Key.Escape);
        seen_gear = gear_now;
    }

    static void dress()
    {
        for (int row = 0; row < bag.team_count; row++)
            foreach (string kind in kinds)
            {
                hunter_record hunter = hunter_record.parse(bag.hunter_string_split[row]);
                int best = Enumerable.Range(0, bag.inven_all_string_list.Count).Where(slot => is_for(bag.inven_all_string_list[slot], kind, hunter.kind))
                    .OrderByDescending(slot => power(bag.inven_all_string_list[slot])).FirstOrDefault(-1);
                if (best < 0 || power(bag.inven_all_string_list[best]) <= power(hunter.item_in(kind))) continue;

                bag.equip_click($"man_{row}");
                bag.inven_click(best + 1);                   // places are numbered from 1
                bag.item_equip();
                pass(0.1);
            }

        static bool is_for(string item, string kind, string hunter) => item != "" && hunter_record.slot_of(item) == kind && item_record.parse(item).fits(hunter);
    }

    static int power(string item)
    {
        if (item == "") return 0;

        bag.item_power_set(item);
        return bag.item_view_power_int;
    }

    /// <summary>Some of the best wait as material. What nobody needs brings stones first, then gold and iron, of which the workshop takes half as much.</summary>
    static void clear_out()
    {
        const int stones_for_a_star = 12;
        var kept = new Dictionary<string, int>();
        for (int slot = 0; slot < bag.inven_all_string_list.Count; slot++)
        {
            if (!item_record.try_parse(bag.inven_all_string_list[slot], out item_record item)) continue;

            bool is_good = item.item_class >= worth_money;
            if (item.item_class == worth_money && (kept[item.kind] = kept.GetValueOrDefault(item.kind) + 1) <= class_materials) continue;

            bag.inven_click(slot + 1);
            bag.item_delete();
            bag.item_delete_sell_click(is_good && game.stone_total < stones_for_a_star ? "stone" : game.gold_total <= 2 * game.iron_total ? "sell" : "broken");
            pass(0.1);
        }
    }

    /// <summary>Damage a second, as the hunter's sheet tells it.</summary>
    static float strength(string hunter)
    {
        bag.player_state_set(hunter);
        return bag.select_state_atk / bag.select_state_atk_speed;
    }

    /// <summary>Whoever hits hardest leads.</summary>
    static string leader() => hunter_record.kind_of(hunter_get_string.Split(',').MaxBy(strength)!);
}
