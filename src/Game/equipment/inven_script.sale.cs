/*
 * Takes items out of the bag for money or materials, one at a time or many at once, and switches
 * the lock that protects them. A single sale has two steps: item_delete opens the confirmation
 * with the price, and item_delete_sell_click carries it out. A bulk sale gets its offers from
 * free_items. Both end in sell, which clears the slots, pays, counts the achievement and saves as
 * one unit. An empty string in inven_all_string_list is an empty slot, and select_inven_num below
 * zero means that no bag item is chosen.
 */
namespace Game;

/// <summary>Selling, dismantling and locking.</summary>
public sealed partial class inven_script
{
    /// <summary>
    /// The confirmation, the single sale and the bulk offers all ask here, so the price shown and
    /// the price paid follow the same bonuses.
    /// </summary>
    static price sale_price(item_record item) => item_prices.sale(item, achieve_script.item_sell_bonus_int, achieve_script.item_broken_bonus_int);

    // ---- one item

    public void item_delete()
    {
        if (select_inven_num < 0 || in_battle || refused_by_workshop()) return;

        player_select_info_pop_obj.Active = false;
        item_record item = item_record.parse(inven_all_string_list[select_inven_num]);
        if (!item_lock_right.refuses(item.is_locked)) one_sale.open(sale_price(item));
    }

    /// <param name="what">"sell" for gold, "broken" for iron, "stone" for stones.</param>
    public void item_delete_sell_click(string what)
    {
        // Checked again, since the bag may have changed while the confirmation was open. A sold
        // slot holds "", so another click on it pays nothing.
        if (select_inven_num < 0 || in_battle || inven_all_string_list[select_inven_num] == "") return;

        item_record item = item_record.parse(inven_all_string_list[select_inven_num]);
        if (item_lock_right.refuses(item.is_locked)) return;

        sounds.item_equip_play();
        sell([select_inven_num], bulk_sale.part(sale_price(item), what), what, sale_card.money_x);
        item_view_pop_close();
    }

    /// <summary>Goods go and money comes in one step.</summary>
    void sell(int[] slots, price gain, string what, float from_x, bool in_bulk = false)
    {
        game.save_together(() =>
        {
            // Slots are blanked, not removed: with slots 2 and 5, clearing 2 must not shift the
            // item in 5 to another index.
            foreach (int slot in slots) inven_all_string_list[slot] = "";
            money.give(gain, from_x, in_bulk);
            // Only "sell" counts as a sale; both "broken" and "stone" count as dismantling, once
            // per slot.
            game.achieve_manager_achieve_script.achieve_item_drone_sell_plus(what == "sell" ? "item_sell" : "item_broken", slots.Length);
            inven_string_remake();
            game.gold_save();
        });
        // Redraws the bag after the step is complete, so it shows the cleared slots.
        inven_set();
    }

    // ---- whole classes

    public void item_all_remove_broken_pop_open()
    {
        if (in_battle || refused_by_workshop()) return;

        // An open view may show an item that the bulk sale is about to take away.
        if (player_view_pop.Active || equip_item_view_pop_left.Active || item_view_pop.Active) views_hide();
        all_sale.open();
    }

    IEnumerable<bulk_sale.offer> free_items()
    {
        // Offers carry the index in the saved list, which sell needs later. Empty slots and
        // records that cannot be read fail try_parse and are passed over, as are locked items.
        for (int slot = 0; slot < inven_all_string_list.Count; slot++)
            if (item_record.try_parse(inven_all_string_list[slot], out item_record item) && !item.is_locked) yield return new(slot, item.item_class, sale_price(item));
    }

    // ---- lock

    /// <param name="where">"inven" for the item of the bag, "equip" for the worn one.</param>
    public void item_lock(string where)
    {
        if (refused_by_workshop()) return;

        sounds.score_up_play();
        if (where == "inven")
        {
            if (select_inven_num < 0) return;

            item_record item = turned(inven_all_string_list[select_inven_num]);
            inven_all_string_list[select_inven_num] = item.ToString();
            inven_string_remake();
            // The string has been changed in the list only; the grid and the open card each have
            // to be told.
            inven_set_order(select_inven_num);
            item_card_right.show(item.ToString());
            item_lock_right.show(item.is_locked);
            return;
        }

        // Any word but "inven" lands here. The worn item lives inside the hunter's string, so the
        // changed item is put back into that string first, and the saved text and the views are
        // renewed from it.
        item_record worn = turned(unequip_item_string);
        unequip_item_string = worn.ToString();
        hunter_string_split[click_man_slot] = hunter_record.parse(chosen_hunter).wearing(worn.kind, unequip_item_string).ToString();
        hunter_get_string_remake();
        man_slot_set(click_man_slot);
        item_card_left.show(unequip_item_string);
        item_lock_left.show(worn.is_locked);
        if (player_view_pop.Active) man_view.show(chosen_hunter);

        static item_record turned(string item_string)
        {
            item_record item = item_record.parse(item_string);
            // Unlocking gives "seen", not the state from before the lock: a new item that is
            // locked and unlocked no longer counts as new.
            return item with { state = item.is_locked ? item_record.seen : item_record.locked };
        }
    }
}
