namespace Game;

/// <summary>
/// A workshop: it raises levels, stars and classes of one thing and changes its options, for money and for other things
/// out of the same bag. What it works on, and by which rules, is told by the scripts that derive from it.
/// </summary>
public abstract partial class workshop_script : screen_script
{
    const int class_materials = 2;

    // ---- what it works on

    protected string select_item_string = "";

    /// <summary>Slot of the bag, or the place of whoever wears it.</summary>
    protected int select_item_slot_int;

    /// <summary>It lies in the bag, so it must not be used up for itself.</summary>
    protected bool is_in_bag;

    readonly List<int> materials = [];                       // slots of the bag
    int option_change_select_num;
    bool shows_change;                                       // nothing else may begin before it has been seen

    // ---- the rules

    protected abstract item_grid grid { get; }
    protected abstract List<string> slots { get; }

    protected abstract item_facts facts_of(string item);
    protected abstract upgrade_step next_step(string item);

    /// <summary>How strong it is one level higher.</summary>
    protected abstract string next_power(string item);

    /// <summary>How strong it begins in the next class, and how far its levels go there. Chance has no part in it.</summary>
    protected abstract (string power, int max_level) next_class(string item);

    protected abstract price level_price(string item);
    protected abstract price star_price(string item);
    protected abstract price class_price(string item);
    protected abstract price option_price(string item);

    protected abstract string levelled(string item);

    /// <summary>Draws the options that come with the next class.</summary>
    protected abstract string classed(string item);

    /// <summary>Draws a new option in place of one of the first three.</summary>
    protected abstract string option_changed(string item, int number);
    protected abstract int rolled_options(string item);
    protected abstract bool can_change(string item, int number);

    /// <summary>Names of the stats that a new option may raise.</summary>
    protected abstract string possible_options(string item);
    protected abstract bool is_material(string material, string item);

    /// <summary>Puts the changed thing where it came from and stores the bag.</summary>
    protected abstract void write_back(string before, string after);

    /// <summary>Shows the bag, and whoever wears the thing, as they are now.</summary>
    protected abstract void surroundings_show();

    // ---- open and close

    protected void open(string item, int place, bool is_in_bag)
    {
        (select_item_string, select_item_slot_int, this.is_in_bag) = (item, place, is_in_bag);
        option_change_select_num = 0;
        upgrade_pop.Active = true;
        page_show(upgrade_pop_first);
    }

    /// <summary>Goes back one page, or closes the window; not before the player has seen what was just paid for.</summary>
    public void upgrade_pop_close()
    {
        if (result.is_shown) result.close();
        if (shows_change) return;

        sounds.score_up_play();
        if (!upgrade_pop_first.Active)
        {
            SceneObject opened_by = class_up_left_pop.Active ? class_up_btn : option_change_btn;
            page_show(upgrade_pop_first);
            Focus.LeadTo(opened_by.Get<Button>()!);          // the frame was on a material, which answers nothing any more
            return;
        }
        materials_free();
        upgrade_pop.Active = false;
    }

    void page_show(SceneObject page)
    {
        materials_free();
        upgrade_pop_first.Active = page == upgrade_pop_first;
        class_up_left_pop.Active = page == class_up_left_pop;
        option_change_pop.Active = page == option_change_pop;
        if (page == upgrade_pop_first) first_page_show();
    }

    // ---- money

    /// <summary>Whoever is short of money sees which price it is.</summary>
    bool can_pay(price price, price_labels labels)
    {
        bool can = true;
        look(game.gold_total, price.gold, labels.gold);
        look(game.iron_total, price.iron, labels.iron);
        look(game.gem_total, price.gems, labels.gems);
        look(game.stone_total, price.stones, labels.stones);
        return can;

        void look(int total, int needed, Label? label)
        {
            if (total >= needed) return;

            can = false;
            sounds.warning_sound_play();
            if (label != null) StartRoutine(refuse_corou(label));
        }
    }

    static IEnumerator<Wait> refuse_corou(Label price)
    {
        for (int flash = 0; flash < 3; flash++)
        {
            price.Color = color_red;
            yield return wait_01;

            price.Color = color_white;
            yield return wait_01;
        }
    }

    /// <summary>Payment, materials and result are stored in one step; what follows only shows it.</summary>
    void change(string after, price price)
    {
        game.save_together(() =>
        {
            game.gold_plus(-price.gold);
            game.iron_plus(-price.iron);
            if (price.gems > 0) game.gem_plus(-price.gems);
            if (price.stones > 0) game.stone_plus(-price.stones);
            foreach (int slot in materials) slots[slot] = "";
            write_back(select_item_string, after);
            game.gold_save();
        });
        select_item_string = after;
    }

    // ---- levels and stars

    public void lvup_click()
    {
        if (shows_change || next_step(select_item_string) != upgrade_step.level) return;

        price price = level_price(select_item_string);
        if (!can_pay(price, level_prices)) return;

        sounds.skill_act_play();
        change(levelled(select_item_string), price);
        StartRoutine(lvup_power_number_ani_corou(starred: null));
    }

    public void star_up_click()
    {
        if (shows_change || next_step(select_item_string) != upgrade_step.star) return;

        price price = star_price(select_item_string);
        if (!can_pay(price, star_prices)) return;

        sounds.gem_play();
        sounds.skill_act_play();
        item_facts before = facts_of(select_item_string);
        change(levelled(select_item_string), price);
        StartRoutine(lvup_power_number_ani_corou(before));
    }

    /// <summary>The power counts up to what it is now; then the page follows.</summary>
    /// <param name="starred">As it was, when it has got a star.</param>
    IEnumerator<Wait> lvup_power_number_ani_corou(item_facts? starred)
    {
        const int steps = 8;
        shows_change = true;
        burst(starred != null ? "orange" : "green", starred != null ? 1.8f : 1);
        item_facts now = facts_of(select_item_string);
        if (int.TryParse(card.power.Text, out int from) && int.TryParse(now.power, out int to))
        {
            for (int step = 1; step <= steps; step++)
            {
                card.power.Text = (from + (to - from) * step / steps).ToString();
                yield return wait_0016;
            }
        }
        first_page_show();
        surroundings_show();
        yield return wait_01;

        if (starred != null) yield return StartRoutine(result.show_corou(starred, now));
        shows_change = false;
        if (starred != null) StartRoutine(option_6_ani_corou());
    }

    /// <summary>The line that tells what the stars add flickers.</summary>
    IEnumerator<Wait> option_6_ani_corou()
    {
        for (int i = 0; i < 40 && upgrade_pop.Active; i++)
        {
            card.star_line.Enabled = i % 2 == 1;
            yield return wait_0033;
        }
        card.star_line.Enabled = true;
    }

    // ---- materials

    /// <summary>The player taps a slot of the bag while the workshop is open.</summary>
    public void material_click(int slot)
    {
        int most = class_up_left_pop.Active ? class_materials : option_change_pop.Active ? 1 : 0;
        if (most == 0 || shows_change || !is_free(slot)) return;

        sounds.score_up_play();
        if (!materials.Remove(slot))
        {
            if (most == 1) materials.Clear();                // another one takes its place
            if (materials.Count < most) materials.Add(slot);
            if (materials.Count == most) StartRoutine(pay_lead_corou());
        }
        materials_show();
    }

    /// <summary>Keys go on to the price, but not at once: whoever strikes Enter twice would have paid.</summary>
    IEnumerator<Wait> pay_lead_corou()
    {
        int[] chosen = [.. materials];
        yield return wait_03;
        SceneObject page = class_up_left_pop.Active ? class_up_left_pop : option_change_pop;
        if (page.ActiveInHierarchy && !shows_change && materials.SequenceEqual(chosen)) Focus.LeadTo(page.Find("money")!.Get<Button>()!);
    }

    bool is_free(int slot) => slots[slot] != "" && !(is_in_bag && slot == select_item_slot_int) && is_material(slots[slot], select_item_string);

    void materials_free()
    {
        materials.Clear();
        grid.free();
    }

    void materials_ask()
    {
        grid.bar(slot => !is_free(slot));
        materials_show();
        int first = Enumerable.Range(0, slots.Count).FirstOrDefault(is_free, -1);
        if (first >= 0) Focus.LeadTo(grid.cells[first].button);
    }

    void materials_show()
    {
        for (int slot = 0; slot < slots.Count; slot++) grid.cells[slot].is_chosen = materials.Contains(slot);
        item_view[] places = class_up_left_pop.Active ? class_up_select : [option_change_use];
        for (int i = 0; i < places.Length; i++) places[i].show(i < materials.Count ? item_look_of(slots[materials[i]]) : default);
    }

    item_look item_look_of(string item) => facts_of(item).look;

    bool has_materials(int needed, item_view[] places)
    {
        if (materials.Count == needed) return true;

        sounds.warning_sound_play();
        StartRoutine(no_item_corou(places.Where((_, place) => place >= materials.Count).ToArray()));
        return false;
    }

    static IEnumerator<Wait> no_item_corou(item_view[] places)
    {
        for (int i = 0; i < 6; i++)
        {
            foreach (item_view place in places) place.is_chosen = i % 2 == 0;
            yield return wait_01;
        }
    }

    /// <summary>Gems are given on the second tap only.</summary>
    static bool confirms_gems(SceneObject one_more)
    {
        if (one_more.Active) return true;

        sounds.score_up_play();
        one_more.Active = true;
        return false;
    }

    // ---- classes

    public void class_up_left_pop_open()
    {
        if (shows_change || next_step(select_item_string) != upgrade_step.item_class) return;

        sounds.score_up_play();
        page_show(class_up_left_pop);
        class_up_my.show(facts_of(select_item_string).look);
        class_prices.show(class_price(select_item_string));
        class_up_gem_on_more_tab_obj.Active = false;
        for (int i = 0; i < class_materials; i++) class_up_select[i].place.Place = class_up_places[i];
        materials_ask();
    }

    /// <param name="money">"gem", or anything else for gold and iron.</param>
    public void class_up_start(string money)
    {
        if (shows_change || !has_materials(class_materials, class_up_select)) return;

        price price = part_of(class_price(select_item_string), money);
        if (!can_pay(price, class_prices) || money == "gem" && !confirms_gems(class_up_gem_on_more_tab_obj)) return;

        item_facts before = facts_of(select_item_string);
        change(classed(select_item_string), price);
        StartRoutine(class_up_start_corou(before));
    }

    static price part_of(price price, string money) => money == "gem" ? new(gems: price.gems) : new(price.gold, price.iron);

    /// <summary>Both materials draw back and rush into the item, which bursts in the colour of its new class.</summary>
    IEnumerator<Wait> class_up_start_corou(item_facts before)
    {
        const float draw_back = 14, back_rate = 5, rush_rate = 11, near = 2, merged = 10;
        shows_change = true;
        sounds.roket_shot_play();
        class_up_start_ParticleSystem.Play();
        Vector2 target = class_up_my.place.Place;
        for (float left = draw_back; left > near; left -= left * back_rate * Time.Delta)
        {
            for (int i = 0; i < class_materials; i++)
                class_up_select[i].place.Place = class_up_places[i] + Vector2.Normalize(class_up_places[i] - target) * (draw_back - left);
            yield return Wait.NextFrame;
        }
        yield return wait_015;

        while (Vector2.Distance(class_up_select[0].place.Place, target) > merged)
        {
            foreach (item_view material in class_up_select) material.place.Place = Vector2.Lerp(material.place.Place, target, Math.Clamp(rush_rate * Time.Delta, 0, 1));
            yield return Wait.NextFrame;
        }

        sounds.skill_act_play();
        page_show(upgrade_pop_first);
        surroundings_show();
        item_facts after = facts_of(select_item_string);
        burst(colour_of(after), 2.4f);
        yield return wait_03;

        yield return StartRoutine(result.show_corou(before, after));
        shows_change = false;
    }

    /// <summary>Of the light in which a class appears.</summary>
    public static string colour_of(item_facts item) => item.look.item_class switch { 2 => "green", 3 => "blue", 4 => "yellow", _ => "orange" };

    // ---- options

    /// <param name="number">1 to 3.</param>
    public void option_change_select(int number)
    {
        if (shows_change || !can_change(select_item_string, number)) return;

        sounds.score_up_play();
        option_change_select_num = number;
        option_choice_show();
    }

    public void option_change_pop_open()
    {
        if (shows_change) return;

        int only = facts_of(select_item_string).changed_option;
        if (only > 0) option_change_select_num = only;
        if (!can_change(select_item_string, option_change_select_num))
        {
            sounds.warning_sound_play();
            StartRoutine(option_change_select_no_text_corou());
            return;
        }

        sounds.score_up_play();
        page_show(option_change_pop);
        option_page_show();
        materials_ask();
        StartRoutine(option_change_line_ani_corou((56, 38, 5)));
    }

    void option_page_show()
    {
        item_facts item = facts_of(select_item_string);
        option_change_my.show(item.look);
        option_change_select_text.Text = item.options.ElementAtOrDefault(option_change_select_num - 1) ?? "";
        option_change_select_class_icon_Image.Picture = item.grades.ElementAtOrDefault(option_change_select_num - 1);
        option_change_list_text.Text = possible_options(select_item_string);
        option_prices.show(option_price(select_item_string));
        option_change_gem_on_more_tab_obj.Active = false;
    }

    /// <param name="money">"gem", or anything else for gold and iron.</param>
    public void option_change_start(string money)
    {
        if (shows_change || !has_materials(1, [option_change_use])) return;

        price price = part_of(option_price(select_item_string), money);
        if (!can_pay(price, option_prices) || money == "gem" && !confirms_gems(option_change_gem_on_more_tab_obj)) return;

        change(option_changed(select_item_string, option_change_select_num), price);
        StartRoutine(option_change_start_corou());
    }

    /// <summary>The old line is crushed between two bars, and the new one springs out.</summary>
    IEnumerator<Wait> option_change_start_corou()
    {
        shows_change = true;
        option_change_select_text.Text = "";
        option_change_select_class_icon_Image.Picture = null;
        option_change_ParticleSystem_first.Play();
        sounds.roket_shot_play();
        StartRoutine(option_change_line_ani_corou((38, 6, 7), (6, 58, 15), (58, 38, 5)));
        materials.Clear();
        yield return wait_05;

        sounds.skill_act_play();
        option_change_ParticleSystem.Play();
        surroundings_show();
        option_page_show();
        materials_ask();
        shows_change = false;
    }

    /// <summary>Moves the two bars around the chosen option, away from its middle or toward it.</summary>
    IEnumerator<Wait> option_change_line_ani_corou(params (float from, float to, float rate)[] moves)
    {
        foreach (var (from, to, rate) in moves)
            for (float gap = from; MathF.Abs(gap - to) > 1; gap += (to - gap) * Math.Clamp(rate * Time.Delta, 0, 1))
            {
                option_change_line_1.PlaceY = gap;
                option_change_line_2.PlaceY = -gap;
                yield return Wait.NextFrame;
            }
    }

    /// <summary>The options that can be chosen blink.</summary>
    IEnumerator<Wait> option_change_select_no_text_corou()
    {
        option_change_select_no_text_obj.Active = rolled_options(select_item_string) > 0;
        for (int i = 0; i < 6; i++)
        {
            for (int number = 1; number <= rolled_options(select_item_string); number++) card.options[number - 1].text.Enabled = i % 2 == 1;
            yield return wait_01;
        }
        yield return wait_04;

        option_change_select_no_text_obj.Active = false;
    }
}
