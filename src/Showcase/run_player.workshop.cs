namespace Showcase;

/// <summary>In the workshop: the money goes into what will be kept, and into the leader's weapon before all else.</summary>
public sealed partial class run_player
{
    const int worth_money = item_record.s_class;             // lesser gear is soon replaced
    const int class_materials = 2;
    const float for_the_leader = 0.25f, for_a_weapon = 0.6f; // so much of its price counts when the player chooses

    /// <summary>What a hunter of a row wears.</summary>
    readonly record struct worn_item(int row, string kind)
    {
        public string now => hunter_record.parse(bag.hunter_string_split[row]).item_in(kind);
    }

    /// <summary>Always the cheapest step for its use. Whoever cannot pay it saves for it.</summary>
    static void improve()
    {
        int[] fighters = [.. Enumerable.Range(0, bag.team_count).OrderByDescending(static row => strength(bag.hunter_string_split[row])).Take(squad_slots)];
        List<worn_item> worth = fighters.SelectMany(static _ => kinds, static (row, kind) => new worn_item(row, kind))
            .Where(static item => item_record.try_parse(item.now, out item_record worn) && worn.item_class >= worth_money).ToList();
        while (worth.Count > 0)
        {
            worn_item next = worth.MinBy(item => price_of(item).gold * (item.kind != "weap" ? 1 : item.row == fighters[0] ? for_the_leader : for_a_weapon));
            string before = next.now;
            if (price_of(next) is var price && (price.gold > game.gold_total || price.iron > game.iron_total)) return;

            bag.equip_click($"{next.kind}{next.row}");
            bag.upgrade_click("man_slot");
            raise(item_record.parse(before));
            game.upgrade_manager_upgrade_script.upgrade_pop_close();
            pass(0.1);
            if (next.now == before) worth.Remove(next);      // stones or materials are missing
        }
    }

    static price price_of(worn_item worn)
    {
        item_record item = item_record.parse(worn.now);
        return item.next_step switch
        {
            upgrade_step.level => item_prices.level_up(item, achieve_script.item_upgrade_int),
            upgrade_step.item_class => item_prices.class_up(item),
            _ => default,
        };
    }

    /// <summary>One step in the open workshop: a level, a star, or the next class for two things like it.</summary>
    static void raise(item_record item)
    {
        const double shown = 0.7;
        upgrade_script workshop = game.upgrade_manager_upgrade_script;
        if (item.next_step == upgrade_step.level) workshop.lvup_click();
        else if (item.next_step == upgrade_step.star) workshop.star_up_click();
        else if (item.next_step == upgrade_step.item_class) combine(workshop, item);
        pass(shown);
    }

    static void combine(upgrade_script workshop, item_record item)
    {
        const double merged = 4;
        int[] materials = Enumerable.Range(0, bag.inven_all_string_list.Count)
            .Where(slot => item_record.try_parse(bag.inven_all_string_list[slot], out item_record material) && item_upgrade.is_material(material, item)).Take(class_materials).ToArray();
        if (materials.Length < class_materials) return;

        workshop.class_up_left_pop_open();
        foreach (int slot in materials) bag.inven_click(slot + 1);
        workshop.class_up_start("money");
        pass(merged);
        if (workshop.class_up_left_pop.Active) workshop.upgrade_pop_close();
    }
}
