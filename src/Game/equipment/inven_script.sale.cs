namespace Game;

/// <summary>Selling, dismantling and locking.</summary>
public sealed partial class inven_script
{
    const float single_sale_x = 300;

    // Codes of the classes, as the chosen ones are stored one after the other.
    static readonly string[] grades = ["c", "b", "a", "s", "ss"];

    /// <summary>Classes that are sold together. It is also the key of the store.</summary>
    public string item_all_select_save_string = "";

    static price sale_price(item_record item) => item_prices.sale(item, achieve_script.item_sell_bonus_int, achieve_script.item_broken_bonus_int);

    // ---- one item

    public void item_delete()
    {
        if (select_inven_num < 0 || in_battle || refused_by_workshop()) return;

        player_select_info_pop_obj.Active = false;
        item_record item = item_record.parse(inven_all_string_list[select_inven_num]);
        if (refused_by_lock(item)) return;

        sounds.score_up_play();
        price price = sale_price(item);
        item_sell_cost_text.Text = price.gold.ToString("N0");
        item_broken_cost_text.Text = price.iron.ToString("N0");
        item_broken_stone_cost_text.Text = price.stones.ToString();
        item_broken_stone_btn_obj.Active = price.stones > 0;
        item_delete_pop_obj.Active = true;
    }

    public void item_delete_pop_close()
    {
        sounds.score_up_play();
        item_delete_pop_obj.Active = false;
    }

    /// <param name="what">"sell" for gold, "broken" for iron, "stone" for stones.</param>
    public void item_delete_sell_click(string what)
    {
        if (select_inven_num < 0 || in_battle || inven_all_string_list[select_inven_num] == "") return;

        item_record item = item_record.parse(inven_all_string_list[select_inven_num]);
        if (refused_by_lock(item)) return;

        sounds.item_equip_play();
        sell([select_inven_num], gain(sale_price(item), what), what, single_sale_x);
        item_view_pop_close();
    }

    static price gain(price all, string what) =>
        what switch { "sell" => new(gold: all.gold), "broken" => new(iron: all.iron), _ => new(stones: all.stones) };

    /// <summary>Goods go and money comes in one step.</summary>
    void sell(int[] slots, price gain, string what, float from_x)
    {
        game.save_together(() =>
        {
            foreach (int slot in slots) inven_all_string_list[slot] = "";
            money.give(gain, from_x);
            game.achieve_manager_achieve_script.achieve_item_drone_sell_plus(what == "sell" ? "item_sell" : "item_broken", slots.Length);
            inven_string_remake();
            game.gold_save();
        });
        inven_set();
    }

    bool refused_by_lock(item_record item)
    {
        if (!item.is_locked) return false;

        sounds.warning_sound_play();
        StartRoutine(lock_icon_shake_corou());
        return true;
    }

    IEnumerator<Wait> lock_icon_shake_corou()
    {
        SceneObject icon = item_lock_right.button.Object;
        foreach (float way in (float[])[3, -6, 3])
        {
            icon.X += way;
            yield return wait_005;
        }
    }

    // ---- whole classes

    public void item_all_remove_broken_pop_open()
    {
        if (in_battle || refused_by_workshop()) return;

        sounds.score_up_play();
        if (player_view_pop.Active || equip_item_view_pop_left.Active || item_view_pop.Active) views_hide();
        item_all_select_save_string = Settings.GetString(nameof(item_all_select_save_string));
        item_all_remove_broken_pop.Active = true;
        item_delete_all_cost_set();
    }

    /// <summary>"ss" is one code, so "sss" names both S and SS.</summary>
    public static IEnumerable<string> grades_of(string chosen)
    {
        for (int i = 0; i < chosen.Length; i++)
        {
            bool is_double = chosen[i] == 's' && i + 1 < chosen.Length && chosen[i + 1] == 's';
            yield return is_double ? "ss" : chosen[i].ToString();
            if (is_double) i++;
        }
    }

    bool is_ticked(int item_class) => grades_of(item_all_select_save_string).Contains(grades[item_class - 1]);

    /// <summary>Ticks a class, or takes the tick away.</summary>
    public void item_all_select_click(string grade)
    {
        sounds.score_up_play();
        string[] chosen = grades_of(item_all_select_save_string).ToArray();
        item_all_select_save_string = string.Concat(chosen.Contains(grade) ? chosen.Where(other => other != grade) : chosen.Append(grade));
        item_delete_all_cost_set();
    }

    public void item_all_select_pop_close()
    {
        sounds.score_up_play();
        Settings.Set(nameof(item_all_select_save_string), item_all_select_save_string);
        item_all_remove_broken_pop.Active = false;
    }

    IEnumerable<(int slot, item_record item)> free_items()
    {
        for (int slot = 0; slot < inven_all_string_list.Count; slot++)
            if (item_record.try_parse(inven_all_string_list[slot], out item_record item) && !item.is_locked) yield return (slot, item);
    }

    price ticked_total() => free_items().Where(each => is_ticked(each.item.item_class)).Aggregate(new price(), static (sum, each) => sum + sale_price(each.item));

    void item_delete_all_cost_set()
    {
        for (int i = 0; i < grades.Length; i++)
        {
            int item_class = i + 1;
            item_all_select_rows[i].count.Text = free_items().Count(each => each.item.item_class == item_class).ToString();
            item_all_select_rows[i].chk.Active = is_ticked(item_class);
        }

        price total = ticked_total();
        total_gold_Text.Text = total.gold.ToString("N0");
        total_iron_Text.Text = total.iron.ToString("N0");
        item_all_broken_stone_cost_Text.Text = total.stones.ToString("N0");
        item_all_broken_stone_btn_obj.Active = total.stones > 0;
    }

    /// <param name="what">"sell" or "broken" for all ticked classes, "stone" only for S and SS.</param>
    public void item_all_remove_broken_click(string what)
    {
        int[] slots = free_items().Where(each => is_ticked(each.item.item_class) && (what != "stone" || each.item.item_class >= item_record.s_class))
            .Select(static each => each.slot).ToArray();
        if (slots.Length == 0)
        {
            sounds.warning_sound_play();
            return;
        }

        sounds.item_equip_play();
        sell(slots, gain(ticked_total(), what), what, 0);
        Settings.Set(nameof(item_all_select_save_string), item_all_select_save_string);
        item_delete_all_cost_set();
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
            inven_set_order(select_inven_num);
            item_card_right.show(item.ToString());
            lock_show(item_lock_right, item);
            return;
        }

        item_record worn = turned(unequip_item_string);
        unequip_item_string = worn.ToString();
        hunter_string_split[click_man_slot] = hunter_record.parse(chosen_hunter).wearing(worn.kind, unequip_item_string).ToString();
        hunter_get_string_remake();
        man_slot_set(click_man_slot);
        item_card_left.show(unequip_item_string);
        lock_show(item_lock_left, worn);
        if (player_view_pop.Active) man_view.show(chosen_hunter);

        static item_record turned(string item_string)
        {
            item_record item = item_record.parse(item_string);
            return item with { state = item.is_locked ? item_record.seen : item_record.locked };
        }
    }
}
