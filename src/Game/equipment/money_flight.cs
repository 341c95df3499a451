/*
 * Pays out gold, iron and stones and animates the counter of each. FirstFrame builds one stream
 * per currency with its hidden icons, and give starts fly_corou for each amount above zero. That
 * routine books the money, sends off the icons and starts count_corou, which moves the label up.
 * Both routines work on the same stream, and both cut the show short once the screen is no longer
 * active.
 */
namespace Game;

/// <summary>
/// Gives money to the player and shows it: icons fly to its counter, which then counts up. All in real time, for a
/// screen may stand over a paused battle.
/// </summary>
public sealed class money_flight : SceneScript
{
    const int icons = 10;
    const float start_y = -100, gold_an_icon = 100, single_sale = 10;
    const float count_after = 1, count_step = 0.1f;          // seconds

    static readonly Wait next_icon = Wait.RealSeconds(0.1);

    /// <summary>One kind of money on its way.</summary>
    sealed class stream(string kind, Func<int> total, Action<int> plus, SceneObject counter, Label label)
    {
        public readonly map_car_drop[] icons = new map_car_drop[money_flight.icons];
        public readonly string kind = kind;
        public readonly Func<int> total = total;
        public readonly Action<int> plus = plus;
        public readonly SceneObject counter = counter;
        public readonly Label label = label;
        public bool flies;
        /// <summary>
        /// Rewritten by each gain, even while count_corou is still reading them.
        /// </summary>
        public int old_total, each;
    }

    Element from = null!;
    SceneObject screen = null!;
    stream gold = null!, iron = null!, stones = null!;

    /// <param name="screen">What flies ends with it.</param>
    public static money_flight put(SceneScript owner, SceneObject screen)
    {
        money_flight flight = owner.Object.Add<money_flight>();
        flight.screen = screen;
        flight.from = owner.Object.Parent!.Canvas($"{owner.Object.Name}_money", layers.top_bar + 1).Group("from");
        return flight;
    }

    /// <summary>
    /// The streams are null until this has run, so give and hide may only be called afterwards.
    /// </summary>
    public override void FirstFrame()
    {
        gold = put("gold", () => game.gold_total, game.gold_plus, game.gold_total_obj, game.gold_text);
        iron = put("iron", () => game.iron_total, game.iron_plus, game.iron_total_obj, game.iron_text);
        stones = put("stone", () => game.stone_total, game.stone_plus, game.stone_total_obj, game.stone_text);

        stream put(string kind, Func<int> total, Action<int> plus, SceneObject counter, Label label)
        {
            var stream = new stream(kind, total, plus, counter, label);
            for (int i = 0; i < icons; i++)
            {
                Image icon = from.Image($"{kind}_{i + 1}", $"icons/currency/{kind}", 0, 0, 26, 26);
                icon.KeepsShape = true;
                stream.icons[i] = hidden(icon).Add<map_car_drop>();
            }
            return stream;
        }
    }

    /// <summary>The money is the player's at once, whatever becomes of the icons.</summary>
    /// <param name="x">Where they start.</param>
    /// <param name="in_bulk">For the same money fewer of them fly.</param>
    public void give(price gain, float x, bool in_bulk)
    {
        from.Place = new(x, start_y);
        // 250 gold sends 2 icons in bulk; otherwise it asks for 25, which fly_corou cuts to 10.
        float an_icon = in_bulk ? gold_an_icon : gold_an_icon / single_sale;
        if (gain.gold > 0) StartRoutine(fly_corou(gold, gain.gold, (int)(gain.gold / an_icon)));
        if (gain.iron > 0) StartRoutine(fly_corou(iron, gain.iron, (int)(gain.iron / an_icon)));
        if (gain.stones > 0) StartRoutine(fly_corou(stones, gain.stones, gain.stones));
    }

    public void hide()
    {
        foreach (map_car_drop icon in (map_car_drop[])[.. gold.icons, .. iron.icons, .. stones.icons]) icon.hide_obj();
    }

    IEnumerator<Wait> fly_corou(stream money, int amount, int count)
    {
        // Must be read before the money is added, or the label would start at the new total.
        money.old_total = money.total();
        // A tenth of the amount however many icons fly, rounded down: 1234 gives 123.
        money.each = amount / icons;
        money.plus(amount);
        money.label.Text = money.old_total.ToString();
        if (money.flies) yield break;                        // the one before counts on to the new total

        money.flies = true;
        // Small gains still send one icon, and none may exceed the length of the array.
        count = Math.Clamp(count, 1, icons);
        StartRoutine(count_corou(money, count));
        for (int i = 0; i < count && screen.Active; i++)
        {
            // Looked up anew for each icon, so each heads for where the counter is when it sets
            // off.
            Vector3 target = money.counter.Find("icon")!.WorldPosition;
            money.icons[i].item_drop(target.X, target.Y, target.Z, money.kind, states.inven);
            yield return next_icon;
        }
        money.flies = false;
    }

    IEnumerator<Wait> count_corou(stream money, int steps)
    {
        // Waits frame by frame rather than in one piece, so that a closed screen ends the wait
        // early.
        for (float waited = 0; waited <= count_after && screen.Active; waited += Time.RealDelta) yield return Wait.NextFrame;
        for (int step = 1; step < steps && screen.Active; step++)
        {
            yield return Wait.RealSeconds(count_step);
            money.label.Text = (money.old_total + money.each * step).ToString();
        }
        // Makes up for rounding and skipped steps: 250 gold with 2 steps shows the old total plus
        // 25, then the full sum.
        money.label.Text = money.total().ToString();
    }
}
