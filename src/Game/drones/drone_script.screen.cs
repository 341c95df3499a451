/*
 * Runs the drone screen from opening to closing. The slot list is the truth: handlers change its
 * strings, then redraw the cells from it and mostly store it through drone_string_remake. Clicking
 * a filled slot puts its drone in the view, and select_drone_inven_num names that slot until the
 * view closes; equipping, locking and selling rely on it. While the workshop's pop is open, grid
 * clicks go to it as material and most buttons refuse.
 */
namespace Game;

/// <summary>The drone screen: the equipped one on the left, the list on the right, and between them what is looked at.</summary>
public sealed partial class drone_script
{
    /// <summary>
    /// Lies outside the slots 0 to 119, and also tells the grid to mark no cell.
    /// </summary>
    const int no_slot = -1;

    /// <summary>The slot whose drone is in the view.</summary>
    public int select_drone_inven_num = no_slot;

    static upgrade_drone_script workshop => game.upgrade_drone_manager_upgrade_drone_script;

    // ---- open and close

    public void drone_inven_open()
    {
        sounds.score_up_play();
        // The slots have to be filled before drone_inven_set draws them. Once filled, the list is
        // kept and not read from the save again until the flag is cleared.
        if (!drone_max_set_bool) drone_max_set();
        canvas_drone.Active = true;
        drone_view_right_close();
        all_sale.pop.Active = workshop.upgrade_pop.Active = false;
        drone_equip_view_set();
        drone_inven_set();
        grid.free();
        grid.to_top();
        game.stone_total_show(true);
    }

    /// <summary>Goes back one step: a view, or the whole screen.</summary>
    public void drone_inven_close()
    {
        game_state = states.drone;
        // One layer goes per call, the topmost first. The single sale has to be asked before the
        // view, because closing the view takes the sale card with it.
        if (all_sale.pop.Active) all_sale.close();
        else if (one_sale.pop.Active) one_sale.close();
        else if (drone_view_pop_right.Active)
        {
            sounds.score_up_play();
            drone_view_right_close();
        }
        else drone_inven_shut();
    }

    void drone_inven_shut()
    {
        sounds.score_up_play();
        game_state = states.home;
        // With the map still active beneath this screen the player returns there instead of home.
        if (game.map_manager_map_script.canvas_map.Active)
        {
            game_state = states.map;
            game.squad_state_set();
            game.map_manager_map_script.map_rotation_particle_chk();
        }
        canvas_drone.Active = false;
        // Leaving the screen clears the mark of new drones, looked at or not. This comes before
        // the list is stored, so that the save has it too.
        for (int slot = 0; slot < drone_slots; slot++) seen(slot);
        drone_string_remake();
        game.stone_total_show(false);
        game.achieve_manager_achieve_script.achieve_item_drone_sell_chk();
        money.hide();
    }

    void seen(int slot)
    {
        string drone = drone_all_string_list[slot];
        // "4N_rocket_1_x_x" becomes "4S_rocket_1_x_x"; locked drones and empty slots do not match
        // and stay. Only the list changes, so the caller redraws and stores.
        if (drone is [_, 'N', ..]) drone_all_string_list[slot] = $"{drone[0]}S{drone[2..]}";
    }

    /// <summary>
    /// Plays the warning itself, so callers ask it last, after the silent checks for a missing
    /// selection.
    /// </summary>
    static bool refused_by_workshop()
    {
        if (!workshop.upgrade_pop.Active) return false;

        sounds.warning_sound_play();
        return true;
    }

    public void drone_shop_click()
    {
        if (refused_by_workshop()) return;

        drone_view_right_close();
        drone_inven_shut();
        ui.canvas_open("shop");
    }

    // ---- the list

    public void drone_inven_set()
    {
        for (int slot = 0; slot < drone_slots; slot++) drone_slot_show(slot);
        drone_inven_all_count();
    }

    void drone_slot_show(int slot)
    {
        string drone = drone_all_string_list[slot];
        // A record without a class from 1 to 5 or a known type, such as "6N_rocket_1", is erased
        // from the list, not just hidden, and the next store makes that lasting. Empty slots pass
        // by without a log entry.
        if (drone != "" && !drone_record.is_drone(drone))
        {
            Log.Info($"!!!!!!!!! 오류 발생 {drone}");
            drone = drone_all_string_list[slot] = "";
        }
        grid.cells[slot].show(drone_facts.look_of(drone), tells_new: true);
    }

    /// <param name="number">From 1 on.</param>
    public void drone_click(int number)
    {
        int slot = number - 1;
        if (drone_all_string_list[slot] == "" || grid.cells[slot].is_barred) return;

        if (workshop.upgrade_pop.Active) workshop.material_click(slot);
        else
        {
            sounds.score_up_play();
            drone_view_set_right(slot);
        }
    }

    /// <summary>The best drones first, without gaps.</summary>
    public void drone_sort()
    {
        if (refused_by_workshop()) return;

        sounds.score_up_play();
        sounds.item_equip_play();
        // Compares the strings backwards, so the class digit decides first: "5L" comes before
        // "4S". Within a class the state follows, S before N before L. Empty strings are the
        // smallest and end up last, which closes the gaps.
        drone_all_string_list.Sort(static (one, other) => string.CompareOrdinal(other, one));
        // Sorting moves drones to other slots, so the selected number could now mean a different
        // one.
        drone_view_right_close();
        drone_inven_set();
    }

    // ---- the two views

    public void drone_view_set_right(int slot)
    {
        select_drone_inven_num = slot;
        card_right.show(drone_facts.of(drone_all_string_list[slot]));
        lock_show(lock_right, drone_all_string_list[slot]);
        // The cell is drawn after the mark is cleared and so loses it at once; the card above was
        // filled while the drone still had it.
        seen(slot);
        drone_slot_show(slot);
        grid.choose(slot);
        // A sale card left open would show the price of the drone looked at before.
        one_sale.pop.Active = false;
        drone_view_pop_right.Active = true;
    }

    public void drone_view_right_close()
    {
        drone_view_pop_right.Active = one_sale.pop.Active = false;
        grid.choose(no_slot);
        select_drone_inven_num = no_slot;
    }

    public void drone_equip_view_set()
    {
        bool is_equipped = drone_record.is_drone(drone_equip_string);
        equip_drone_view_pop_left.Active = is_equipped;
        drone_no_info.Active = !is_equipped;
        // Cleared before the early return, so that the pad is empty when nothing is equipped.
        hangar_drone.Picture = null;
        if (!is_equipped) return;

        if (drone_equip_string is [_, 'N', ..]) drone_equip_string = $"{drone_equip_string[0]}S{drone_equip_string[2..]}";
        item_facts facts = drone_facts.of(drone_equip_string);
        card_left.show(facts);
        hangar_drone.Picture = facts.look.picture;
        lock_show(lock_left, drone_equip_string);
    }

    /// <summary>Tells again what the open cards say, in a new language.</summary>
    public void cards_show()
    {
        if (drone_equip_string != "") card_left.show(drone_facts.of(drone_equip_string));
        if (select_drone_inven_num != no_slot) card_right.show(drone_facts.of(drone_all_string_list[select_drone_inven_num]));
    }

    /// <param name="where">"inven" for the drone in the view, "equip" for the equipped one.</param>
    public void drone_lock_click(string where)
    {
        if (refused_by_workshop()) return;

        sounds.score_up_play();
        if (where == "equip")
        {
            drone_equip_string = turned(drone_equip_string);
            lock_show(lock_left, drone_equip_string);
            card_left.show(drone_facts.of(drone_equip_string));
        }
        else if (select_drone_inven_num != no_slot)
        {
            int slot = select_drone_inven_num;
            drone_all_string_list[slot] = turned(drone_all_string_list[slot]);
            lock_show(lock_right, drone_all_string_list[slot]);
            card_right.show(drone_facts.of(drone_all_string_list[slot]));
            drone_slot_show(slot);
        }
        drone_string_remake();

        // Locking forgets whether a drone was new: N and S both become L, and L becomes S. It
        // needs at least two characters, so "" must not get here.
        static string turned(string drone) => $"{drone[0]}{(drone[1] == 'L' ? 'S' : 'L')}{drone[2..]}";
    }

    // ---- equip

    public void drone_equip_click()
    {
        if (select_drone_inven_num == no_slot || refused_by_workshop()) return;

        int slot = select_drone_inven_num;
        (drone_equip_string, drone_all_string_list[slot]) = (drone_all_string_list[slot], drone_equip_string);
        drone_string_remake();
        sounds.item_equip_play();
        // Works out the combat values again, which still belong to the drone that was equipped
        // before.
        drone_chk(drone_equip_string);
        drone_view_right_close();
        drone_inven_set();
        drone_equip_view_set();
        drone_equip_ParticleSystem.Play();
        StartRoutine(drone_achieve_chk_corou());
    }

    public IEnumerator<Wait> drone_achieve_chk_corou()
    {
        if (!drone_equip_string.Contains("_ice_")) yield break;

        yield return wait_05;
        game.achieve_manager_achieve_script.achieve_chk("drone_get");
    }

    public void drone_unequip()
    {
        if (drone_equip_string == "" || refused_by_workshop()) return;

        drone_inven_empty_chk();
        // Read before the insertion, because drone_insert counts again at its end and sets the
        // flag anew. If the drone takes the last free slot, 119 becomes 120 and the flag turns
        // false although it fitted; it would then stay equipped and be in the list as well.
        bool has_room = empty_drone_inven_chk_bool;
        drone_insert(drone_equip_string);                    // warns when there is none
        if (!has_room) return;

        drone_equip_string = "";
        // Without a drone the bonuses to the hunters go back to zero.
        drone_chk("");
        sounds.item_get_play();
        drone_view_right_close();
        drone_equip_view_set();
        drone_string_remake();
    }

    /// <param name="where">"inven" or "equip".</param>
    public void upgrade_click_drone(string where)
    {
        if (refused_by_workshop()) return;

        sounds.score_up_play();
        // Copied first, since closing the view resets the selection. For "equip" the number may be
        // no_slot, and the workshop has to go by where.
        int slot = select_drone_inven_num;
        if (where == "inven" && slot == no_slot) return;

        string drone = where == "inven" ? drone_all_string_list[slot] : drone_equip_string;
        drone_view_right_close();
        workshop.upgrade_pop_open(drone, slot, where);
    }

    // ---- sale

    static price sale_price(drone_record drone) => drone_prices.sale(drone, achieve_script.drone_sell_bonus_int, achieve_script.drone_broken_bonus_int);

    IEnumerable<bulk_sale.offer> free_drones()
    {
        // Empty, unreadable and locked slots are passed over. The slot number travels with the
        // offer, so the sale can find the drone again.
        for (int slot = 0; slot < drone_slots; slot++)
            if (drone_record.is_drone(drone_all_string_list[slot]) && drone_record.parse(drone_all_string_list[slot]) is { is_locked: false } drone)
                yield return new(slot, drone.grade, sale_price(drone));
    }

    public void drone_all_remove_broken_pop_open()
    {
        if (refused_by_workshop()) return;

        drone_view_right_close();
        all_sale.open();
    }

    public void drone_delete_pop_open()
    {
        if (select_drone_inven_num == no_slot || refused_by_workshop()) return;

        drone_record drone = drone_record.parse(drone_all_string_list[select_drone_inven_num]);
        // The card gets the whole price: class 4 at level 5 without bonuses makes 636 + 320 = 956
        // gold, 316 + 160 = 476 iron and 2 stones.
        if (!lock_right.refuses(drone.is_locked)) one_sale.open(sale_price(drone));
    }

    /// <param name="what">"sell", "broken" or "stone".</param>
    public void drone_delete_click(string what)
    {
        int slot = select_drone_inven_num;
        if (slot == no_slot || drone_all_string_list[slot] == "") return;

        drone_record drone = drone_record.parse(drone_all_string_list[slot]);
        // Asked again, because locking does not close the sale card and the drone may have been
        // locked since it opened.
        if (lock_right.refuses(drone.is_locked)) return;

        sounds.item_equip_play();
        sell([slot], bulk_sale.part(sale_price(drone), what), what, sale_card.money_x);
        drone_view_right_close();
    }

    /// <summary>Drones go and money comes in one step.</summary>
    void sell(int[] slots, price gain, string what, float from_x, bool in_bulk = false)
    {
        game.save_together(() =>
        {
            foreach (int slot in slots) drone_all_string_list[slot] = "";
            money.give(gain, from_x, in_bulk);
            // Whatever is not "sell" counts as broken, "stone" included, by the number of slots.
            game.achieve_manager_achieve_script.achieve_item_drone_sell_plus(what == "sell" ? "drone_sell" : "drone_broken", slots.Length);
            // Has to follow the emptying above, or the sold drones would be stored again beside
            // the money.
            drone_string_remake();
            game.gold_save();
        });
        drone_inven_set();
    }
}
