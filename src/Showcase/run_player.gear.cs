namespace Showcase;

/// <summary>At the camp: the best gear is worn, the rest is sold, and the money goes into the workshop.</summary>
public sealed partial class run_player
{
    static readonly string[] kinds = ["weap", "armo", "pack"];

    static inven_script bag => game.inven_manager_inven_script;

    static void outfit()
    {
        dress();
        clear_out();
        improve();
        for (int tries = 0; game_state == states.inven && tries < 6; tries++) press(Key.Escape);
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

    /// <summary>What nobody needs brings gold and iron in turn.</summary>
    static void clear_out()
    {
        for (int slot = 0; slot < bag.inven_all_string_list.Count; slot++)
        {
            if (bag.inven_all_string_list[slot] == "") continue;

            bag.inven_click(slot + 1);
            bag.item_delete();
            bag.item_delete_sell_click(slot % 2 == 0 ? "sell" : "broken");
            pass(0.1);
        }
    }

    /// <summary>Weapons first, those of the strongest before all others.</summary>
    static void improve()
    {
        upgrade_script workshop = game.upgrade_manager_upgrade_script;
        foreach (string kind in kinds)
            foreach (int row in Enumerable.Range(0, bag.team_count).OrderByDescending(row => power(hunter_record.parse(bag.hunter_string_split[row]).weapon)).Take(game_manager.squad_slots))
            {
                if (hunter_record.parse(bag.hunter_string_split[row]).item_in(kind) == "") continue;

                bag.equip_click($"{kind}{row}");
                bag.upgrade_click("man_slot");
                for (int gold = -1; gold != game.gold_total; pass(0.7))
                {
                    gold = game.gold_total;
                    workshop.lvup_click();
                }
                workshop.upgrade_pop_close();
                pass(0.1);
            }
    }

    /// <summary>Whoever hits hardest leads.</summary>
    static string leader() => hunter_get_string.Split(',').Select(hunter_record.parse).MaxBy(hunter => power(hunter.weapon)).kind;
}
