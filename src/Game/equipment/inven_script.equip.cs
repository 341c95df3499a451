namespace Game;

/// <summary>Putting gear on hunters and taking it off again.</summary>
public sealed partial class inven_script
{
    /// <summary>The worn item in the left view.</summary>
    public string unequip_item_string = "";

    string chosen_hunter => hunter_string_split[click_man_slot];

    /// <param name="what">Part of a row or of the hunter view: "man_3" for the hunter, "weap3", "armo3" or "pack3" for what it wears.</param>
    public void equip_click(string what)
    {
        if (refused_by_workshop()) return;

        string part = what[..4];
        bool is_asked = player_select_info_pop_obj.Active, chooses_hunter = is_asked || part == "man_";
        click_man_slot = int.Parse(what[4..]);
        player_select_info_pop_obj.Active = one_sale.pop.Active = false;
        sounds.score_up_play();

        string item = chooses_hunter ? "" : hunter_record.parse(chosen_hunter).item_in(part);
        if (item == "" || !equip_item_view_left(item)) player_view_open();
        if (is_asked) equip_lead();
    }

    /// <summary>The wearer is shown: what is left is to put the item on.</summary>
    void equip_lead()
    {
        equip_again.Play();
        Focus.LeadTo(equip_btn);
    }

    void player_view_open()
    {
        view_hide(equip_item_view_pop_left);
        view_show(player_view_pop);
        man_view.show(chosen_hunter);
        inven_icon_x_set(chosen_hunter);
    }

    /// <summary>Shows what a hunter wears. False for a record that cannot be read: it is taken off for good.</summary>
    bool equip_item_view_left(string item_string)
    {
        if (!item_card_left.show(item_string))
        {
            item_remove_broken(item_string);
            return false;
        }

        unequip_item_string = item_string;
        view_show(equip_item_view_pop_left);
        upgrade_btn_left.Active = !in_battle;
        Focus.LeadTo((in_battle ? unequip_btn : upgrade_btn_left).Get<Button>()!);
        item_lock_left.show(item_record.parse(item_string).is_locked);
        inven_icon_x_set(chosen_hunter);
        return true;
    }

    void item_remove_broken(string item_string)
    {
        Log.Info($"!!!!!!!!! 오류 발생 {item_string}");
        hunter_string_split[click_man_slot] = string.Join('*', chosen_hunter.Split('*').Where((part, place) => place == 0 || part != "" && part != item_string));
        man_slot_set(click_man_slot);
    }

    /// <summary>Darkens the weapons that a hunter cannot carry.</summary>
    public void inven_icon_x_set(string hunter_string)
    {
        string kind = hunter_record.kind_of(hunter_string);
        grid.bar(slot => item_record.try_parse(inven_all_string_list[slot], out item_record item) && !item.fits(kind));
    }

    // ---- on

    /// <summary>The first press shows or asks for the hunter, the next one puts the item on.</summary>
    public void item_equip()
    {
        if (select_inven_num < 0 || refused_by_workshop()) return;

        item_record item = item_record.parse(inven_all_string_list[select_inven_num]);
        int wearer = item.is_weapon ? owner_of(item) : click_man_slot;       // somebody else may have been looked at since
        bool sees_wearer = wearer == click_man_slot && (player_view_pop.Active || equip_item_view_pop_left.Active);
        one_sale.pop.Active = false;
        if (!sees_wearer && !item.is_weapon) player_select_info_pop_obj.Active = true;
        else if (!item_equip_possible_chk_man_bool) sounds.warning_sound_play();
        else if (!sees_wearer)
        {
            equip_click($"man_{wearer}");
            equip_lead();
        }
        else put_on(item.kind);
    }

    void put_on(string kind)
    {
        hunter_record hunter = hunter_record.parse(chosen_hunter);
        string item = inven_all_string_list[select_inven_num], worn = hunter.item_in(kind);
        sounds.item_get_play();
        if (kind == "weap") gun_sounds.cock_sound_play("pistol");
        game.save_together(() =>
        {
            inven_all_string_list[select_inven_num] = "";
            if (worn != "") item_insert(worn);
            hunter_string_split[click_man_slot] = hunter.wearing(kind, item).ToString();
            hunter_get_string_remake();
            inven_string_remake();
        });

        view_hide(item_view_pop);
        select_inven_num = no_slot;
        rows_free();
        rows_place();
        man_slot_set(click_man_slot);
        inven_set();
        grid.choose(no_slot);
        player_view_open();
        man_view.flash(kind);
    }

    // ---- off

    public void item_unequip()
    {
        if (refused_by_workshop()) return;

        inven_empty_chk();
        if (!empty_inven_chk_bool)
        {
            sounds.warning_sound_play();
            return;
        }

        bool saw_hunter = player_view_pop.Active;
        game.save_together(() =>
        {
            hunter_string_split[click_man_slot] = hunter_record.parse(chosen_hunter).wearing(hunter_record.slot_of(unequip_item_string), "").ToString();
            item_insert(unequip_item_string);
            hunter_get_string_remake();
            inven_string_remake();
        });
        sounds.item_get_play();
        man_slot_set(click_man_slot);
        if (item_view_pop.Active) item_view_pop_close();
        equip_item_view_pop_close();
        if (saw_hunter) player_view_open();
    }
}
