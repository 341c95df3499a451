namespace Game;

/// <summary>The storage: items that are kept but not carried. The bag stands beside it.</summary>
public sealed partial class storage_script : screen_script
{
    const int first_slots = 42, bought_slots = 30;
    const int no_slot = -1;

    public static int storage_max_int;

    /// <summary>The grid holds the saved list.</summary>
    public static bool storage_max_set_bool;

    public readonly List<string> storage_all_string_list = [];
    string beyond = "";                                      // records for which the storage has become too small
    int select_storage_slot_num = no_slot;

    static inven_script bag => game.inven_manager_inven_script;

    public override void Created() => storage_max_set_bool = false;

    // ---- the slots

    /// <summary>Works out how large the storage is and fills it from the save, or from itself once it is in use.</summary>
    public void storage_max_set()
    {
        storage_max_int = first_slots + (shop_storage_get_int == 1 ? bought_slots : 0) + achieve_script.achieve_storage_plus;
        if (storage_max_set_bool) storge_string_remake();

        beyond = slot_list.fill(storage_all_string_list, game.storage_string, storage_max_int);
        grid.room_set(storage_max_int);
        storage_max_set_bool = true;
        storage_set();
    }

    /// <summary>Takes over what the save says now, whatever the storage held.</summary>
    public void storage_reload()
    {
        storage_max_set_bool = false;
        storage_max_set();
    }

    public void storge_string_remake()
    {
        game.storage_string = slot_list.stored(storage_all_string_list, beyond);
        game.save_storage();
    }

    void storage_set()
    {
        for (int slot = 0; slot < storage_all_string_list.Count; slot++) grid.cells[slot].show(storage_all_string_list[slot]);
        storage_count_text.Text = $"{storage_all_string_list.Count(static item => item != "")}/{storage_max_int}";
    }

    // ---- open and close

    public void storage_open()
    {
        canvas_storage_obj.Active = true;
        bag.inven_open();
        bag.storage_beside(true);
        game_state = states.storage;
        bag.inven_set();
        storage_item_view_close();
        storage_set();
        grid.to_top();
    }

    /// <summary>Goes back one step: a view, or both screens.</summary>
    public void storage_close()
    {
        if (wait_pop.Active) return;

        if (bag.item_view_pop.Active) bag.item_view_pop_close();
        else if (storage_item_view_pop.Active) storage_item_view_close();
        else
        {
            sounds.score_up_play();
            storge_string_remake();
            bag.storage_beside(false);
            canvas_storage_obj.Active = false;
            bag.inven_shut();
            return;
        }
        game_state = states.storage;
    }

    void storage_item_view_close()
    {
        storage_item_view_pop.Active = false;
        select_storage_slot_num = no_slot;
        grid.choose(no_slot);
    }

    // ---- moving

    /// <summary>An item of the bag that is being looked at goes into the tapped slot, and what was there into the bag.</summary>
    /// <param name="number">From 1 on.</param>
    public void storage_click(int number)
    {
        int slot = number - 1, from = bag.select_inven_num;
        if (slot >= storage_all_string_list.Count || wait_pop.Active) return;

        if (from >= 0)
        {
            game.save_together(() =>
            {
                (storage_all_string_list[slot], bag.inven_all_string_list[from]) = (bag.inven_all_string_list[from], storage_all_string_list[slot]);
                bag.inven_string_remake();
                storge_string_remake();
            });
            sounds.item_get_play();
            if (bag.inven_all_string_list[from] != "") bag.grid.flash(from);
            grid.flash(slot);
            both_show();
        }
        else if (storage_all_string_list[slot] != "" && storage_card.show(storage_all_string_list[slot]))
        {
            sounds.score_up_play();
            select_storage_slot_num = slot;
            storage_item_view_pop.Active = true;
            grid.choose(slot);
        }
    }

    void both_show()
    {
        bag.inven_set();
        if (bag.item_view_pop.Active) bag.item_view_pop_close();
        storage_item_view_close();
        storage_set();
    }

    /// <summary>Takes what is being looked at into the bag.</summary>
    public void storage_item_out()
    {
        bag.inven_empty_chk();
        if (!inven_script.empty_inven_chk_bool || select_storage_slot_num < 0)
        {
            sounds.warning_sound_play();
            return;
        }

        sounds.item_get_play();
        game.save_together(() =>
        {
            bag.item_insert(storage_all_string_list[select_storage_slot_num]);
            storage_all_string_list[select_storage_slot_num] = "";
            bag.inven_string_remake();
            storge_string_remake();
        });
        both_show();
    }

    public void storage_all_insert()
    {
        if (wait_pop.Active) return;

        sounds.score_up_play();
        if (bag.item_view_pop.Active) bag.item_view_pop_close();
        storage_item_view_close();
        StartRoutine(storage_all_insert_corou());
    }

    /// <summary>One item after the other leaves the bag, as long as there is room. Each step is stored.</summary>
    IEnumerator<Wait> storage_all_insert_corou()
    {
        wait_pop.Active = true;
        for (int from = 0; from < bag.inven_all_string_list.Count; from++)
        {
            if (bag.inven_all_string_list[from] == "") continue;

            int slot = storage_all_string_list.IndexOf("");
            if (slot < 0) break;

            (storage_all_string_list[slot], bag.inven_all_string_list[from]) = (bag.inven_all_string_list[from], "");
            game.save_together(() =>
            {
                bag.inven_string_remake();
                storge_string_remake();
            });
            bag.inven_set_order(from);
            storage_set();
            grid.flash(slot);
            yield return wait_005;
        }
        bag.inven_item_all_count();
        wait_pop.Active = false;
    }
}
