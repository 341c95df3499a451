namespace Game;

/// <summary>
/// The bag with the owned hunters beside it. Over the screen lie up to three views: an item of the bag, a hunter, and
/// what a hunter wears. Going back closes the uppermost one, and the screen when there is none.
/// </summary>
public sealed partial class inven_script : screen_script
{
    const int no_slot = -1;

    /// <summary>The slot whose item is in the view.</summary>
    public int select_inven_num = no_slot;

    readonly List<SceneObject> views = [];                   // the open ones, the uppermost last

    /// <summary>The item in the view can be put on now.</summary>
    public bool item_equip_possible_chk_man_bool;

    /// <summary>The screen lies, or would lie, over a battle.</summary>
    public bool in_battle => !ui.canvas_home_ui.Active && !game.map_manager_map_script.canvas_map.Active;
    upgrade_script workshop => game.upgrade_manager_upgrade_script;

    public override void Created() => inven_max_set_bool = false;

    // ---- open and close

    public void inven_open()
    {
        if (!ui.canvas_home_ui.Active) game.iron_dna_top_show(true);
        game.iron_total_battle_obj.Active = game.dna_total_battle_obj.Active = false;
        sounds.score_up_play();

        canvas_inven.Active = true;
        ui.tuto_end_equip_pop.Active = false;
        sell_all_btn.Active = !in_battle;
        views_hide();
        workshop.upgrade_pop.Active = all_sale.pop.Active = false;
        inven_hunter_set();
        inven_set();
        grid.to_top();
        game.stone_total_show(true);
    }

    /// <summary>Goes back one step: a view, or the whole screen.</summary>
    public void inven_close()
    {
        SceneObject? view = views.LastOrDefault();
        if (all_sale.pop.Active) all_sale.close();
        else if (one_sale.pop.Active) one_sale.close();
        else if (view == item_view_pop) item_view_pop_close();
        else if (view == player_view_pop) player_view_pop_close();
        else if (view == equip_item_view_pop_left) equip_item_view_pop_close();
        else
        {
            inven_shut();
            return;
        }
        game_state = states.inven;                           // the caller took the screen for closed
    }

    /// <summary>Closes the screen with all its views.</summary>
    public void inven_shut()
    {
        views_hide();
        canvas_inven.Active = false;
        for (int slot = 0; slot < inven_all_string_list.Count; slot++) state_set(slot, item_record.new_item, item_record.seen);
        game.save_together(() =>
        {
            inven_string_remake();
            hunter_get_string_remake();
        });

        if (in_battle) back_to_battle();
        else game_state = game.map_manager_map_script.canvas_map.Active ? states.map : states.home;
        if (game_state == states.map) game.squad_state_set();
        game.stone_total_show(false);
        game.achieve_manager_achieve_script.achieve_item_drone_sell_chk();
        money.hide();
    }

    void back_to_battle()
    {
        ui.battle_go_on();
        game.iron_dna_top_show(false);
        foreach (int slot in game.filled_slots(squad_slots)) game.man_hunter_script[slot].hunter_state_set(slot);
        StartRoutine(item_get_col_reflash_corou());
    }

    /// <summary>The leader touches anew what lies around: there may be room for it now.</summary>
    static IEnumerator<Wait> item_get_col_reflash_corou()
    {
        if (achieve_script.magnet_bool && ui_script.battle_clear_bool) control.item_get_col_clear_expand();
        control.item_get_col_CircleCollider2D.Enabled = false;
        yield return wait_01;

        control.item_get_col_CircleCollider2D.Enabled = true;
    }

    /// <summary>An open workshop works on a slot or a row: nothing may move under it.</summary>
    bool refused_by_workshop()
    {
        if (!workshop.upgrade_pop.Active) return false;

        sounds.warning_sound_play();
        return true;
    }

    // ---- views

    /// <summary>Opens a view, or lifts it above the others.</summary>
    void view_show(SceneObject view)
    {
        views.Remove(view);
        views.Add(view);
        view.Active = true;
    }

    void view_hide(SceneObject view)
    {
        views.Remove(view);
        view.Active = false;
    }

    void views_hide()
    {
        foreach (SceneObject view in (SceneObject[])[item_view_pop, equip_item_view_pop_left, player_view_pop]) view_hide(view);
        player_select_info_pop_obj.Active = one_sale.pop.Active = false;
        select_inven_num = no_slot;
        grid.free();
        rows_free();
        rows_place();
    }

    public void equip_item_view_pop_close()
    {
        sounds.score_up_play();
        view_hide(equip_item_view_pop_left);
        if (!player_view_pop.Active) grid.free();
    }

    public void player_view_pop_close()
    {
        sounds.score_up_play();
        view_hide(player_view_pop);
        grid.free();
        if (!item_view_pop.Active) rows_free();
    }

    public void item_view_pop_close()
    {
        sounds.score_up_play();
        view_hide(item_view_pop);
        one_sale.pop.Active = player_select_info_pop_obj.Active = false;
        select_inven_num = no_slot;
        grid.choose(no_slot);
        rows_free();
        rows_place();
    }

    // ---- an item of the bag

    /// <param name="number">From 1 on.</param>
    public void inven_click(int number)
    {
        int slot = number - 1;
        if (slot >= inven_all_string_list.Count || inven_all_string_list[slot] == "") return;

        if (!workshop.upgrade_pop.Active) inven_view_open(slot);
        else if (!grid.cells[slot].is_barred) workshop.material_click(slot);
    }

    void inven_view_open(int slot)
    {
        sounds.score_up_play();
        bool was_open = item_view_pop.Active, is_asked_twice = was_open && slot == select_inven_num;
        select_inven_num = slot;
        player_select_info_pop_obj.Active = one_sale.pop.Active = false;
        view_show(item_view_pop);
        equip_again.Stop();
        item_card_right.show(inven_all_string_list[slot]);
        state_set(slot, item_record.new_item, item_record.seen);
        inven_set_order(slot);
        grid.choose(slot);

        bool moves = game_state == states.inven;
        equip_btn.Object.Active = item_lock_right.Object.Active = moves;
        upgrade_btn_right.Active = delete_btn_right.Active = moves && !in_battle;
        storage_hint.Active = !moves;
        item_lock_right.show(item_record.parse(inven_all_string_list[slot]).is_locked);
        if (!moves) return;

        if (is_asked_twice) Focus.LeadTo(equip_btn);           // keys go on to what can be done with it
        if (!was_open) rows_place();
        man_slot_move(item_record.parse(inven_all_string_list[slot]));
    }

    void state_set(int slot, char from, char to)
    {
        if (inven_all_string_list[slot] is [_, var state, ..] item && state == from) inven_all_string_list[slot] = $"{item[0]}{to}{item[2..]}";
    }

    /// <summary>Armour and packs fit everybody. A weapon looks for its hunter, who must fight in the run that goes on.</summary>
    void man_slot_move(item_record item)
    {
        rows_free();
        item_equip_possible_chk_man_bool = !item.is_weapon;
        if (!item.is_weapon) return;

        int owner = owner_of(item);
        item_equip_possible_chk_man_bool = owner >= 0 && (owner < team_count || in_battle);
        for (int row = 0; row < team_count; row++) rows[row].is_barred = row != owner;
        if (owner != click_man_slot) hunter_hide();
        if (!item_equip_possible_chk_man_bool) return;

        click_man_slot = owner;
        if (owner < team_count) StartRoutine(scroll_move(owner));
    }

    /// <summary>Row of the hunter for whom a weapon is made; -1 while nobody owns that one.</summary>
    int owner_of(item_record weapon) => Array.FindIndex(hunter_string_split, hunter => hunter_record.kind_of(hunter) == weapon.owner);

    /// <summary>Whoever is looked at makes room for somebody else.</summary>
    void hunter_hide()
    {
        view_hide(player_view_pop);
        view_hide(equip_item_view_pop_left);
        grid.free();
        grid.choose(select_inven_num);
    }

    // ---- the workshop

    /// <param name="what">"inven" for the item of the bag, "man_slot" for the worn one.</param>
    public void upgrade_click(string what)
    {
        if (in_battle || refused_by_workshop()) return;

        int place = what == "inven" ? select_inven_num : click_man_slot;
        string item = what == "inven" ? inven_all_string_list[place] : unequip_item_string;
        sounds.score_up_play();
        views_hide();
        workshop.upgrade_pop_open(item, place, what);
    }
}
