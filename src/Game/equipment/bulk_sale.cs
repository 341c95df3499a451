namespace Game;

/// <summary>
/// Sells or dismantles whole classes at once: a window with a tick for each class and what the ticked ones bring. The bag and
/// the drones have one each. Locked things never take part.
/// </summary>
public sealed class bulk_sale
{
    // Codes of the classes, as the chosen ones are stored one after the other.
    static readonly string[] grades = ["c", "b", "a", "s", "ss"];

    /// <summary>Something that may go.</summary>
    public readonly record struct offer(int slot, int item_class, price price);

    const float apart = 212;                                 // from one way to sell to the next

    readonly string key;
    readonly Func<IEnumerable<offer>> offers;
    readonly Action<int[], price, string, float> sell;
    readonly (Label count, SceneObject chk)[] rows = new (Label, SceneObject)[grades.Length];
    readonly Label gold, iron, stones;
    readonly SceneObject gold_button, iron_button, stone_button;
    string chosen = "";

    public readonly SceneObject pop;

    /// <param name="key">Under which the ticked classes are stored.</param>
    /// <param name="sell">Gets the slots, what they bring, "sell", "broken" or "stone", and where the button for that stands.</param>
    public bulk_sale(Canvas canvas, string name, string key, string title, string info, Func<IEnumerable<offer>> offers, Action<int[], price, string, float> sell)
    {
        (this.key, this.offers, this.sell) = (key, offers, sell);
        (pop, Image window) = screen_pieces.pop(canvas, name, 700, 430, title);
        close_button(window, close);
        window.Caption(info, 0, 132, 560, 36, 24);
        foreach ((int i, float x, _) in Layout.Grid(grades.Length, grades.Length, 124))
        {
            Button tick = window.Button(grades[i], $"ui/class_{i + 1}/item", null, x, 44, 108, 112);
            tick.Bind(tick_click, grades[i]);
            Image frame = tick.Object.Get<Image>()!;
            frame.Image("class", $"icons/grade/class_{i + 1}", 0, 18, 48, 48);
            rows[i] = (frame.Label("count", "", 0, -28, 90, 32, 26), hidden(frame.Image("chk", "icons/symbol/check", 36, 40, 46, 46)));
        }
        (gold_button, gold) = pay_button(window, "sell", "gold", "inven_delete_all_sell_btn_text", sell_click, -apart, -118, 198);
        (iron_button, iron) = pay_button(window, "broken", "iron", "inven_delete_all_broken_btn_text", sell_click, 0, -118, 198);
        (stone_button, stones) = pay_button(window, "stone", "stone", "inven_delete_all_broken_stone_btn_text", sell_click, apart, -118, 198);
    }

    public void open()
    {
        sounds.score_up_play();
        chosen = Settings.GetString(key);
        pop.Active = true;
        show();
        buttons_place();
    }

    public void close()
    {
        sounds.score_up_play();
        Settings.Set(key, chosen);
        pop.Active = false;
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

    bool is_ticked(int item_class) => grades_of(chosen).Contains(grades[item_class - 1]);

    void tick_click(string grade)
    {
        sounds.score_up_play();
        string[] ticked = grades_of(chosen).ToArray();
        chosen = string.Concat(ticked.Contains(grade) ? ticked.Where(other => other != grade) : ticked.Append(grade));
        show();
        buttons_place();
    }

    void show()
    {
        offer[] all = offers().ToArray();
        for (int i = 0; i < grades.Length; i++)
        {
            rows[i].count.Text = all.Count(offer => offer.item_class == i + 1).ToString();
            rows[i].chk.Active = is_ticked(i + 1);
        }
        price total = total_of(all.Where(offer => is_ticked(offer.item_class)));
        gold.Text = total.gold.ToString("N0");
        iron.Text = total.iron.ToString("N0");
        stones.Text = total.stones.ToString("N0");
        stone_button.Active = total.stones > 0;
    }

    /// <summary>Side by side in the middle. After a sale they stay: another one would come under the finger.</summary>
    void buttons_place()
    {
        gold_button.X = stone_button.Active ? -apart : -apart / 2;
        iron_button.X = stone_button.Active ? 0 : apart / 2;
    }

    static price total_of(IEnumerable<offer> offers) => offers.Aggregate(new price(), static (sum, each) => sum + each.price);

    /// <param name="what">"sell" or "broken" for all ticked classes, "stone" only for S and SS.</param>
    void sell_click(string what)
    {
        offer[] going = offers().Where(offer => is_ticked(offer.item_class) && (what != "stone" || offer.item_class >= item_record.s_class)).ToArray();
        if (going.Length == 0)
        {
            sounds.warning_sound_play();
            return;
        }
        sounds.item_equip_play();
        SceneObject button = what switch { "sell" => gold_button, "broken" => iron_button, _ => stone_button };
        sell(going.Select(static offer => offer.slot).ToArray(), part(total_of(going), what), what, button.X);
        Settings.Set(key, chosen);
        show();
    }

    /// <summary>What one of the three ways to part with something brings.</summary>
    public static price part(price all, string what) =>
        what switch { "sell" => new(gold: all.gold), "broken" => new(iron: all.iron), _ => new(stones: all.stones) };
}
