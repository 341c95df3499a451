namespace Game;

/// <summary>
/// A box popup of the shop. It sells normal boxes for gold and advanced ones for gems or free tickets, 1, 5 or 10 at a
/// time. What was bought is the player's before the first box falls.
/// </summary>
public abstract class box_counter(shop_script shop)
{
    protected const int most_boxes = 10;
    const float centre_scale = 0.7f, centre_swell = 0.8f;
    const float start_y = 200;
    public const float buttons_apart = 290;

    protected static readonly int[] counts = [1, 5, 10];

    /// <summary>A kind of box: what 1, 5 and 10 cost, what comes out, and the pictures on the counter.</summary>
    protected sealed record box_kind(int[] prices, box_odds odds, params int[] pictures);

    /// <summary>A box's place in an opening: when it falls, and where it lands.</summary>
    readonly record struct drop(int box, float wait, float x, float landing_y);

    static readonly drop[] one = [new(1, 0, 0, 0)];
    static readonly drop[] five = [new(4, 0, -40, -30), new(5, 0, 40, -30), new(1, 0.3f, 0, 40), new(2, 0.2f, -80, 40), new(3, 0, 80, 40)];
    static readonly drop[] ten =
    [
        new(2, 0, -75, 40), new(3, 0, 0, 40), new(4, 0, 75, 40), new(1, 0.2f, -150, 40), new(5, 0, 150, 40),
        new(7, 0.2f, -75, -30), new(8, 0, 0, -30), new(9, 0, 75, -30), new(6, 0.2f, -150, -30), new(10, 0, 150, -30),
    ];

    // ---- set by the layout

    public SceneObject pop = null!, get_btn_set = null!;
    public Label[] cost_text = [];
    public Image[] cost_icon = [];
    public Label count_text = null!, odds_text = null!;

    /// <summary>Says over the pressed button that there is no room for so many.</summary>
    public Image full_bubble = null!;
    public Label full_text = null!;
    Routine full_routine;

    /// <summary>Free tickets: on the popup and on the offer in the shop.</summary>
    public Element ticket_badge = null!;
    public SceneObject ticket_badge_shop = null!;
    public Label ticket_text = null!, ticket_text_shop = null!;

    /// <summary>The closed boxes on the counter, and the ten that are opened (place 0 stays empty).</summary>
    public Image[] centre_boxes = [];
    public Particles centre_ParticleSystem = null!;
    public readonly shop_box_script[] boxes = new shop_box_script[most_boxes + 1];

    /// <summary>It sells the advanced box, for gems.</summary>
    public bool is_advanced { get; private set; }

    /// <summary>What the boxes of the last opening held.</summary>
    public readonly string[] results = Enumerable.Repeat("", most_boxes + 1).ToArray();

    // ---- what gear and drones do not share

    protected abstract box_kind normal { get; }
    protected abstract box_kind advanced { get; }
    protected abstract sprite_script closed_pictures { get; }

    /// <summary>First word of the records that tell the server what gems and tickets were spent on.</summary>
    protected abstract string record { get; }
    protected abstract int tickets { get; }
    protected abstract void tickets_plus(int amount);
    protected abstract int free_slots { get; }
    protected abstract string count { get; }

    /// <summary>Makes one of a class, puts it away and gives back its record.</summary>
    protected abstract string made(int item_class);
    protected abstract void keep();
    protected abstract void day_count(int num);
    protected abstract void show(shop_box_script box, float landing_y, string item);

    box_kind kind => is_advanced ? advanced : normal;

    // ---- the counter

    /// <param name="what">"gem" for the advanced box.</param>
    public virtual void open(string what)
    {
        if (!shop_script.is_signed_in() || !shop_script.is_online()) return;

        is_advanced = what == "gem";
        sounds.score_up_play();
        pop.Active = get_btn_set.Active = true;
        lead_back(pop);
        game.iron_dna_top_show(false);
        odds_text.Text = string.Join("    ", kind.odds.chances.Select(static chance => $"<color='{class_color(chance.item_class)}'>{class_name(chance.item_class)}</color> {chance.percent:0.#}%"));
        for (int i = 0; i < centre_boxes.Length; i++)
        {
            centre_boxes[i].Picture = closed_pictures.sprite_img[kind.pictures[i]];
            centre_boxes[i].Object.Scale = new(centre_scale);
        }
        foreach (Image icon in cost_icon) icon.Picture = is_advanced ? pictures.gem_SpriteRenderer : pictures.gold_SpriteRenderer;
        centre_ParticleSystem.Object.Active = is_advanced;
        centre_ParticleSystem.Play();
        reset();
        count_text_set();
        btn_set();
        if (is_advanced && tickets > 0) shop.StartRoutine(ticket_ani_corou());
    }

    static string class_name(int item_class) => item_class switch { 5 => "SS", 4 => "S", 3 => "A", 2 => "B", _ => "C" };
    static string class_color(int item_class) => item_class switch { 5 => "#FF8000", 4 => "#FFCC00", 3 => "#00CCFF", 2 => "#00D933", _ => "#FFFFFF" };

    public void close()
    {
        pop.Active = full_bubble.Object.Active = false;
        game.iron_dna_top_show(true);
        btn_set();
    }

    /// <summary>Prices and tickets as they are now.</summary>
    public void btn_set()
    {
        for (int i = 0; i < counts.Length; i++)
        {
            bool is_free = is_advanced && tickets >= counts[i];
            if (is_free) cost_text[i].Caption = "free_string";
            else cost_text[i].Text = kind.prices[i].ToString();
            cost_text[i].Color = is_free ? color_sky : color_white;
            cost_icon[i].Object.Active = !is_free;
        }
        ticket_badge.Object.Active = is_advanced && tickets > 0;
        ticket_badge_shop.Active = tickets > 0;
        ticket_text.Text = ticket_text_shop.Text = tickets.ToString();
    }

    public void count_text_set() => count_text.Text = count;

    void reset()
    {
        for (int box = 1; box <= most_boxes; box++) boxes[box].hide();
    }

    // ---- buying

    /// <param name="num">1, 5 or 10.</param>
    public void buy(int num)
    {
        if (!shop_script.is_signed_in() || !shop_script.is_online() || shop.item_get_ani_bool) return;

        int choice = Array.IndexOf(counts, num);
        if (choice < 0) return;

        if (free_slots < num)
        {
            shop.StartRoutine(count_warning_corou());
            full_routine.Stop();
            full_routine = full_bubble.Object.Parent!.StartRoutine(full_corou(choice));
            return;
        }
        if (!can_pay(choice))
        {
            shop.StartRoutine(shop_script.gem_no_corou(cost_text[choice]));
            if (is_advanced) game.gem_no();
            else game.gold_no();
            return;
        }

        drop[] drops = num switch { 1 => one, 5 => five, _ => ten };
        game.save_together(() =>
        {
            pay(choice);
            foreach (drop drop in drops) results[drop.box] = made(kind.odds.draw());
            keep();
        });
        shop.StartRoutine(opening_corou(drops));
    }

    bool can_pay(int choice) =>
        !is_advanced ? game.gold_total >= kind.prices[choice] : tickets >= counts[choice] || game.gem_total >= kind.prices[choice];

    /// <summary>Tickets pay all or nothing.</summary>
    void pay(int choice)
    {
        int num = counts[choice], price = kind.prices[choice];
        if (!is_advanced)
        {
            game.gold_plus(-price);
            game.gold_save();
            return;
        }
        if (tickets >= num)
        {
            tickets_plus(-num);
            game.db_manager_db_script.db_gem_use($"{record}_free_{num}");
        }
        else
        {
            game.gem_plus(-price);
            game.db_manager_db_script.db_gem_use($"{record}_{price}");
        }
        day_count(num);
    }

    // ---- the opening

    IEnumerator<Wait> opening_corou(drop[] drops)
    {
        shop.item_get_ani_bool = true;
        btn_set();
        get_btn_set.Active = false;
        reset();
        centre_ParticleSystem.Object.Active = true;
        centre_ParticleSystem.Play();
        if (centre_boxes[0].Object.Scale.X == centre_scale) shop.StartRoutine(centre_out_corou());
        sounds.skill_act_play();

        foreach (drop drop in drops)
        {
            if (drop.wait > 0) yield return Wait.Seconds(drop.wait);
            shop_box_script box = boxes[drop.box];
            box.place.Place = new(drop.x, start_y);
            show(box, drop.landing_y, results[drop.box]);
        }
        count_text_set();
        yield return Wait.Seconds(drops.Length switch { 1 => 2, 5 => 2, _ => 2.4 });

        shop.item_get_ani_bool = false;
        get_btn_set.Active = true;
        btn_set();
    }

    /// <summary>The boxes on the counter swell and vanish, one faster than the other.</summary>
    IEnumerator<Wait> centre_out_corou()
    {
        while (centre_boxes[0].Object.Scale.X < centre_swell - 0.01f)
        {
            foreach (Image box in centre_boxes) box.Object.Scale = Ease.Toward(box.Object.Scale, new Vector3(centre_swell), 10 * Time.Delta);
            yield return Wait.NextFrame;
        }
        while (centre_boxes[0].Object.Scale.X > 0.1f)
        {
            for (int i = 0; i < centre_boxes.Length; i++)
                centre_boxes[i].Object.Scale = Ease.Toward(centre_boxes[i].Object.Scale, Vector3.Zero, 10 * (i + 1) * Time.Delta);
            yield return Wait.NextFrame;
        }
        foreach (Image box in centre_boxes) box.Object.Scale = Vector3.Zero;
    }

    IEnumerator<Wait> ticket_ani_corou()
    {
        ticket_badge.Place = new(100, 450);
        while (pop.Active && ticket_badge.PlaceY >= 282)
        {
            ticket_badge.Place = Ease.Toward(ticket_badge.Place, new Vector2(100, 280), 5 * Time.Delta);
            yield return Wait.NextFrame;
        }
    }

    IEnumerator<Wait> full_corou(int choice)
    {
        full_bubble.PlaceX = (choice - 1) * buttons_apart;
        full_text.Text = count;
        full_bubble.Object.Active = true;
        yield return wait_1;
        full_bubble.Object.Active = false;
    }

    /// <summary>There is no room for so many.</summary>
    IEnumerator<Wait> count_warning_corou()
    {
        sounds.warning_sound_play();
        foreach (Color color in (Color[])[color_red, color_gray_9, color_red])
        {
            count_text.Color = color;
            yield return wait_005;
        }
        count_text.Color = color_gray_9;
    }
}
