namespace Game;

/// <summary>
/// The choice boxes of a run: hunter level-ups and supplies for power points. An offer of up to five boxes stands on
/// the street after a battle, or comes as cards.
/// </summary>
public sealed partial class box_select_manager : screen_script
{
    const int box_count = 5, tutorial_boxes = 3;
    const string lvup = "lvup", supply = "supply";

    /// <summary>Rerolls left on this map.</summary>
    public static int box_re_count;

    /// <summary>Boxes 1 to 5 of the present offer; place 0 stays empty.</summary>
    public readonly choice_box[] boxes = Enumerable.Range(0, box_count + 1).Select(static _ => new choice_box()).ToArray();

    /// <summary>How many of them are shown.</summary>
    public int show_num;

    readonly List<string> ran_string_list = [];              // the kinds that are still in the bag
    readonly List<hunter_script> hunter_script_list = [];    // who has no level-up in this offer yet
    bool re_call_bool, force_box_show_bool;

    static supply_script supplies => game.supply_manager_supply_script;

    public override void FirstFrame()
    {
        box_obj_hide();
        map_supply_pop_obj.Active = false;
    }

    // ---- an offer

    /// <param name="box_what">"lvup" or "supply" for one kind only, "ran" for a mixed offer.</param>
    public void box_show(string box_what)
    {
        box_obj_hide();
        box_re_box_chk();
        box_ran_first_set();
        bool is_mixed = box_what is not (lvup or supply);
        show_num = is_mixed && tutorial_script.tutorial_bool ? tutorial_boxes : box_count;
        if (!is_mixed)
        {
            ran_string_list.Clear();
            ran_string_list.AddRange(Enumerable.Repeat(box_what, box_count));
        }
        foreach (choice_box box in boxes.AsSpan(1))
        {
            box.clear_looks();
            box.what_string = draw(ran_string_list);
            box.box_picture = box.what_string == lvup ? pictures.lvup_box_SpriteRenderer : pictures.supply_box_SpriteRenderer;
        }
        present();
    }

    /// <summary>One level-up for each member, and always enough supplies.</summary>
    void box_ran_first_set()
    {
        ran_string_list.Clear();
        hunter_script_list.Clear();
        ran_string_list.AddRange(Enumerable.Repeat(supply, box_count));
        foreach (int slot in game.filled_slots(squad_slots))
        {
            hunter_script member = game.man_hunter_script[slot];
            ran_string_list.Add(lvup);
            hunter_script_list.Add(member);

            // A box must not promise what a supply taken since the last battle has woken already.
            supplies.synergy_bool_chk(member.weapon_name, member.man_lv);
            if (supplies.synergy_chk_bool) member.my_synergy_bool = true;
        }
    }

    static T draw<T>(List<T> list)
    {
        int ran_int = Rng.Range(0, list.Count);
        T drawn = list[ran_int];
        list.RemoveAt(ran_int);
        return drawn;
    }

    void present()
    {
        if (force_box_show_bool)
        {
            show_num = box_count;
            map_supply_pop_open();
        }
        else if (map_script.map_select_string == "supply_item" || re_call_bool && map_supply_pop_obj.Active) map_supply_pop_open();
        else if (has_left) return;
        else if (!map_script.auto_on_off_bool) stage_boxes_show();
        else cards_routine = StartRoutine(map_supply_pop_open_delay_corou());
    }

    /// <summary>The cards come at once, wherever the squad is.</summary>
    public void force_box_show()
    {
        force_box_show_bool = true;
        box_show("ran");
    }

    // ---- rerolls

    void box_re_box_chk()
    {
        box_re_count = Settings.GetInt("BOX_RE_COUNT");
        box_re_count_set();
        box_re_btn_map.Active = box_re_count > 0;
    }

    void box_re_count_set() => box_re_count_text.Text = box_re_count.ToString();

    /// <summary>All boxes are drawn anew, bought ones too.</summary>
    public void box_re_click()
    {
        if (box_re_count <= 0 || any_card_leaves) return;

        box_re_count--;
        box_re_count_set();
        Settings.Set("BOX_RE_COUNT", box_re_count);
        Settings.Flush();
        sounds.roket_shot_play();
        re_call_bool = true;
        box_show("ran");
        re_call_bool = false;
    }
}
