/*
 * Builds the workshop window and fills its first page. lay_out makes the hidden window with three
 * pages of equal size, the close button and the result panel, and it must run before the fields
 * are used. page_show makes one page active at a time, and on the first page first_page_show picks
 * one of four side panels by the next step of select_item_string. The class and option pages share
 * pay_layout, whose buttons pass "money" or "gem" to the start handlers.
 */
namespace Game;

/// <summary>The window beside the bag: the thing and what can be done for it, and a page each for a new class and a new option.</summary>
public abstract partial class workshop_script
{
    const float width = 702, height = 540;
    /// <summary>
    /// Resting places of the two materials, measured from the middle of the page. The merging
    /// animation moves the views away and reckons from these points, and class_up_left_pop_open
    /// puts the views back here. Loops index it up to class_materials, so it needs at least that
    /// many entries.
    /// </summary>
    static readonly Vector2[] class_up_places = [new(-130, -40), new(130, -40)];

    public SceneObject upgrade_pop = null!, upgrade_pop_first = null!, class_up_left_pop = null!, option_change_pop = null!;

    // ---- the first page: a panel for each thing that can come next

    SceneObject lvup_pop = null!, starup_pop = null!, classup_pop = null!, noup_pop = null!;
    item_card card = null!;
    Label lvup_next_lv_text = null!, lvup_next_power_text = null!;
    SceneObject lvup_btn = null!, star_up_btn = null!, class_up_btn = null!, option_change_btn = null!, option_change_select_no_text_obj = null!;
    item_change star_change = null!, class_change = null!;
    Label star_gain_text = null!, class_gain_text = null!;
    upgrade_result result = null!;
    /// <summary>
    /// The same labels serve twice: show writes the amounts into them, and can_pay flashes the one
    /// whose currency falls short.
    /// </summary>
    price_labels level_prices = null!, star_prices = null!;
    Particles burst_ParticleSystem = null!;

    // ---- a new class

    item_view class_up_my = null!;
    /// <summary>
    /// Place i shows the i-th chosen material, so the order here is the order in which the player
    /// tapped them.
    /// </summary>
    readonly item_view[] class_up_select = new item_view[class_materials];
    price_labels class_prices = null!;
    SceneObject class_up_gem_on_more_tab_obj = null!;
    Particles class_up_start_ParticleSystem = null!;

    // ---- a new option

    item_view option_change_my = null!, option_change_use = null!;
    Label option_change_select_text = null!, option_change_list_text = null!;
    Image option_change_select_class_icon_Image = null!;
    Element option_change_line_1 = null!, option_change_line_2 = null!;
    price_labels option_prices = null!;
    SceneObject option_change_gem_on_more_tab_obj = null!;
    Particles option_change_ParticleSystem_first = null!, option_change_ParticleSystem = null!;

    /// <summary>The figures of a price; what it does not ask for has none.</summary>
    sealed record price_labels(Label? gold = null, Label? iron = null, Label? gems = null, Label? stones = null)
    {
        /// <summary>
        /// Writes only where there is a label. level_prices, for instance, has gold and iron alone,
        /// so the gems and stones of a price are passed over; an amount of 0 is still written if
        /// its label exists.
        /// </summary>
        public void show(price price)
        {
            write(gold, price.gold);
            write(iron, price.iron);
            write(gems, price.gems);
            write(stones, price.stones);

            static void write(Label? label, int amount)
            {
                if (label != null) label.Text = amount.ToString("N0");
            }
        }
    }

    public override void lay_out(Canvas canvas)
    {
        Image window = canvas.Panel("upgrade_pop", -274, -62, width, height);
        upgrade_pop = hidden(window);
        first_page_layout(window);
        class_page_layout(window);
        option_page_layout(window);
        close_button(window, upgrade_pop_close);
        result = new(window);
    }

    /// <summary>
    /// The card stands on the left, and the four side panels share one place on the right. They are
    /// not hidden here; first_page_show decides which is seen, so it has to run before the page is
    /// looked at.
    /// </summary>
    void first_page_layout(Image window)
    {
        Element page = window.Group("first", 0, 0, width, height);
        upgrade_pop_first = page.Object;
        card = new(page, "item", -164, 56);
        // Options are numbered from 1 for the player's choice, but the array starts at 0: number 1
        // belongs to options[0]. 0 stays free to mean that none is chosen.
        for (int number = 1; number <= item_record.most_rolled; number++) card.options[number - 1].button.Bind(option_change_select, number);
        option_change_btn = page.Button("change_option", "ui/button_violet/normal", option_change_pop_open, -164, -218, 320, 60, "option_change_btn_text", 25).Object;
        Image hint = page.Image("select_option", "ui/panel/tab_on", -164, -166, 240, 40);
        hint.Caption("inven_upgrade_select_option_text", 0, 0, 220, 32, 21);
        option_change_select_no_text_obj = hidden(hint);

        Element level = side(page, "lvup_pop");
        lvup_pop = level.Object;
        level.Image("arrow", "icons/symbol/up", 0, 152, 70, 70, color: healthy);
        lvup_next_lv_text = level.Label("next_level", "", 0, 92, 270, 34, 24);
        lvup_next_power_text = level.Label("next_power", "", 0, 46, 270, 54, 46, color: healthy);
        (Label gold, Label iron) = (cost(level, "gold", -16), cost(level, "iron", -66));
        level_prices = new(gold, iron);
        // The main buttons of the level, star and class panels all take Enter. first_page_show
        // leaves at most one of these panels active, and each handler checks next_step again
        // before it acts.
        lvup_btn = level.Button("upgrade", "ui/button_green/normal", lvup_click, 0, -150, 262, 78, "inven_upgrade_lv_up_btn_text", 30, keys: Key.Enter).Object;

        Element star = side(page, "starup_pop");
        starup_pop = star.Object;
        star_change = new(star, "change", 0, 142, 96);
        star_gain_text = star.Label("gain", "", 0, 8, 276, 66, 18, color: healthy, wraps: true);
        // Named because stones is the last parameter; the other three labels stay null and are
        // skipped by show.
        star_prices = new(stones: cost(star, "stone", -66));
        star_up_btn = star.Button("star", "ui/button_green/normal", star_up_click, 0, -150, 262, 78, "inven_upgrade_star_up_btn_text", 30, keys: Key.Enter).Object;

        Element next_class = side(page, "classup_pop");
        classup_pop = next_class.Object;
        class_change = new(next_class, "change", 0, 142, 96);
        class_gain_text = next_class.Label("gain", "", 0, 6, 276, 76, 19, color: healthy, wraps: true);
        next_class.Caption("inven_upgrade_class_up_info_text", 0, -70, 276, 60, 19, color: cream, wraps: true);
        class_up_btn = next_class.Button("combine", "ui/button_green/normal", class_up_left_pop_open, 0, -150, 262, 78, "inven_upgrade_class_up_btn_text", 30, keys: Key.Enter).Object;

        Element none = side(page, "noup_pop");
        noup_pop = none.Object;
        none.Image("crown", "icons/symbol/star", 0, 60, 120, 120);
        none.Caption("inven_upgrade_no_upgrade_text", 0, -50, 260, 80, 25, color: cream, wraps: true);
        // The effect named here is only a start: burst sets name, size and place before each play.
        burst_ParticleSystem = effect(page, "upgrade_green");
    }

    /// <summary>
    /// Every side panel gets the same place and size, so two active at once would cover each other.
    /// </summary>
    static Element side(Element page, string name)
    {
        Image panel = page.Image(name, "ui/panel/slot", 186, -16, 298, 452);
        return panel;
    }

    /// <summary>
    /// The currency name does double duty as the name of the strip and of the icon file: "iron"
    /// loads icons/currency/iron. The label returned is empty until show writes the amount.
    /// </summary>
    static Label cost(Element panel, string money, float y)
    {
        Image back = panel.Image(money, "ui/panel/strip", 0, y, 210, 42);
        back.Image("icon", $"icons/currency/{money}", -78, 0, 38, 38).KeepsShape = true;
        return back.Label("price", "", 18, 0, 136, 36, 27, Align.Right);
    }

    // ---- what the first page shows

    void first_page_show()
    {
        string item = select_item_string;
        item_facts facts = facts_of(item);
        card.show(facts);
        // Any choice the player had made is dropped in favour of the option this thing has already
        // had changed, if there is one. It must be set before option_choice_show, which marks the
        // chosen line by it.
        option_change_select_num = facts.changed_option;
        option_choice_show();

        upgrade_step step = next_step(item);
        // The four comparisons exclude one another, so a step lights one panel at most and puts
        // out the one shown before. The switch below has no case for none, whose panel holds fixed
        // texts only.
        lvup_pop.Active = step == upgrade_step.level;
        starup_pop.Active = step == upgrade_step.star;
        classup_pop.Active = step == upgrade_step.item_class;
        noup_pop.Active = step == upgrade_step.none;
        switch (step)
        {
            case upgrade_step.level:
                // Shows the level to come: at level 9 of 20, level_text gets 10 and 20.
                lvup_next_lv_text.Text = item_card.level_text(facts.look.level + 1, facts.max_level);
                lvup_next_power_text.Text = next_power(item);
                level_prices.show(level_price(item));
                break;
            case upgrade_step.star:
                // A preview only: levelled returns a new string and select_item_string stays as it
                // is until star_up_click pays and stores the change.
                item_facts starred = facts_of(levelled(item));
                star_change.show(facts.look, facts.power, starred.look, starred.power);
                star_gain_text.Text = starred.star_line;
                star_prices.show(star_price(item));
                break;
            case upgrade_step.item_class:
                // Put together by hand, because classed would draw options by chance and show the
                // player something the real upgrade need not give. Level 1 matches the record from
                // which next_class reckons the power.
                item_look next = facts.look with { item_class = facts.look.item_class + 1, level = 1 };
                (string power, int max_level) = next_class(item);
                class_change.show(facts.look, facts.power, next, power);
                class_gain_text.Say(() => class_gains(next.item_class, max_level));
                break;
        }
    }

    /// <summary>Up to S another option comes with each class, from S on a special.</summary>
    static string class_gains(int next_class, int max_level)
    {
        // Both comparisons include s_class itself, so that class gets all three lines. One class
        // below has the level and option lines, one class above the level and special lines. Empty
        // texts are filtered out afterwards, leaving no blank line.
        string option = next_class <= item_record.s_class ? words.of("class_gain_option") : "", special = next_class >= item_record.s_class ? words.of("class_gain_special") : "";
        return string.Join('\n', ((string[])[words.of("class_gain_level", max_level), option, special]).Where(static line => line != ""));
    }

    /// <summary>
    /// Called when the page is filled and again after each choice, so the marks follow
    /// option_change_select_num. With 0 no line is marked, as the numbers begin at 1.
    /// </summary>
    void option_choice_show()
    {
        bool has_options = rolled_options(select_item_string) > 0;
        option_change_btn.Active = has_options;
        for (int number = 1; number <= item_record.most_rolled; number++)
        {
            // Lines that cannot be changed let the pointer through; option_change_select asks
            // can_change once more before it takes a number.
            card.options[number - 1].button.CatchesPointer = can_change(select_item_string, number);
            card.options[number - 1].chosen.Active = number == option_change_select_num;
        }
    }

    /// <param name="colour">green, blue, yellow or orange.</param>
    void burst(string colour, float size = 1)
    {
        burst_ParticleSystem.Object.Scale = new(size);
        burst_ParticleSystem.EffectName = $"upgrade_{colour}";
        // World coordinates are used because the effect hangs on the page and the item on the
        // card, so their local places have different origins.
        burst_ParticleSystem.Object.WorldPosition = card.item.Object.WorldPosition;
        burst_ParticleSystem.Play();
    }

    // ---- the other pages

    void class_page_layout(Image window)
    {
        Element page = window.Group("class_up_left_pop", 0, 0, width, height);
        class_up_left_pop = hidden(page);
        page.Caption("inven_upgrade_pop_class_up_text", 0, 228, 520, 40, 26, color: cream);
        class_up_start_ParticleSystem = effect(page, "upgrade", 0, 120);
        class_up_my = new(page, "item", 0, 120, 128);
        // The views start at the same points to which class_up_left_pop_open later returns them,
        // named material_1 and material_2.
        for (int i = 0; i < class_materials; i++) class_up_select[i] = new(page, $"material_{i + 1}", class_up_places[i].X, class_up_places[i].Y, 104);
        page.Caption("inven_classup_bottom_info_text", 0, -118, 560, 34, 22, color: quiet);
        (class_prices, class_up_gem_on_more_tab_obj) = pay_layout(page, class_up_start, "inven_upgrade_pop_class_up_btn_text", "inven_upgrade_pop_class_up_on_more_text");
    }

    void option_page_layout(Image window)
    {
        Element page = window.Group("option_change_pop", 0, 0, width, height);
        option_change_pop = hidden(page);
        page.Caption("option_change_info_string", 0, 222, 540, 56, 21, color: quiet, wraps: true);
        option_change_my = new(page, "item", -70, 138, 104);
        page.Image("plus", "icons/symbol/plus", 0, 138, 34, 34);
        // A single place, since a new option costs one thing: material_click lets another tap
        // replace the chosen one instead of adding to it.
        option_change_use = new(page, "material", 70, 138, 104);

        Element line = page.Group("line", 0, 24, 600, 110);
        option_change_ParticleSystem_first = effect(line, "upgrade");
        // The bars lie at 38 and -38 around the middle of the group. option_change_line_ani_corou
        // sets them to gap and -gap, and its last move heads for 38 again, so a new resting
        // distance must be changed there as well.
        option_change_line_1 = line.Image("line_1", "white", 0, 38, 600, 4, color: cream);
        option_change_line_2 = line.Image("line_2", "white", 0, -38, 600, 4, color: cream);
        option_change_select_class_icon_Image = line.Image("grade", "empty", -250, 0, 46, 46);
        option_change_select_text = line.Label("text", "", 24, 0, 480, 56, 27);
        option_change_ParticleSystem = effect(line, "upgrade_yellow");

        page.Caption("option_change_possible_text", 0, -54, 560, 30, 20, color: quiet);
        option_change_list_text = page.Label("possible", "", 0, -84, 600, 32, 21);
        page.Caption("inven_op_change_bottom_info_text", 0, -118, 560, 34, 22, color: quiet);
        (option_prices, option_change_gem_on_more_tab_obj) = pay_layout(page, option_change_start, "option_change_pop_btn_text", "option_change_pop_on_more_text");
    }

    /// <summary>Gold and iron on the left, gems on the right.</summary>
    static (price_labels prices, SceneObject one_more) pay_layout(Element page, Action<string> start, string caption, string one_more)
    {
        // The names matter beyond the layout. pay_lead_corou finds the button by "money" to lead
        // the focus there, and the start handlers compare what they are given with "gem"; anything
        // else is charged in gold and iron.
        Button money = pay(page, "money", "green", start, caption, -158);
        Button gems = pay(page, "gem", "blue", start, caption, 158);
        Label gold = price(money, "gold", -70), iron = price(money, "iron", 70), gem = price(gems, "gem", 0);
        // Hangs on the gem button and starts hidden. The first tap that could be paid only reveals
        // it through confirms_gems, and the next one pays.
        Image again = gems.Object.Get<Image>()!.Image("one_more", "ui/panel/tab_on", 0, 24, 276, 44);
        again.Caption(one_more, 0, 0, 260, 34, 22);
        return (new(gold, iron, gem), hidden(again));
    }

    /// <summary>
    /// The button is made without an action and then bound, so that one handler serves both
    /// currencies and learns from the bound string which was pressed.
    /// </summary>
    static Button pay(Element page, string money, string look, Action<string> start, string caption, float x)
    {
        Button button = page.Button(money, $"ui/button_{look}/normal", null, x, -198, 300, 98);
        button.Bind(start, money);
        button.Object.Get<Image>()!.Caption(caption, 0, 22, 280, 36, 26);
        return button;
    }

    /// <summary>
    /// x is the middle of icon and figure together: gold at -70 puts its icon at -112 and its label
    /// at -46, iron at 70 puts them at 28 and 94, so both fit side by side on one button.
    /// </summary>
    static Label price(Button button, string money, float x)
    {
        Image face = button.Object.Get<Image>()!;
        face.Image(money, $"icons/currency/{money}", x - 42, -18, 36, 36).KeepsShape = true;
        return face.Label("price", "", x + 24, -18, 90, 36, 25);
    }
}
