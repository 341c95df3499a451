/*
 * Turns a gift's kind, a string, into amounts, shows them in a popup that slides up, and credits
 * them on a click. event_pop_open keeps the parsed amounts in gift and starts particle_dealy,
 * which turns the button on once the window has arrived. event_pop_click credits what gift holds
 * in one joint save, then starts event_pop_close_corou, which slides the window out and passes on
 * the totals from before the gift. The button's Active flag is the lock between these steps.
 */
namespace Game;

/// <summary>A gift from the server slides up from below, and away when it is taken.</summary>
public sealed partial class game_manager
{
    /// <summary>
    /// The slide up aims at event_rest but ends above event_arrived, 5 units short of it, so the
    /// loop ends even if easing only nears its target.
    /// </summary>
    const float event_below = -800, event_rest = -120, event_arrived = -125;

    public Element event_pop = null!;
    public Label event_info_text = null!, event_gem_text = null!, event_dna_text = null!, event_item_text = null!, event_drone_text = null!;
    public SceneObject event_get_btn = null!;
    /// <summary>
    /// The order must match contents in event_pop_open and the places given to content in
    /// event_layout.
    /// </summary>
    public readonly SceneObject[] event_gift = new SceneObject[4];           // gems, DNA, boxes of gear, boxes of drones
    public Particles event_ParticleSystem = null!, event_get_ParticleSystem = null!;

    event_gift_content gift;

    /// <summary>What a kind of gift holds; null for one that nobody knows.</summary>
    public readonly record struct event_gift_content(int gems, int dna, int items, int drones)
    {
        /// <summary>
        /// Markers are tested before whole names. "gift_2_gem" has no underscore after "gem", so it
        /// passes the first test and reaches the switch.
        /// </summary>
        public static event_gift_content? of(string kind)
        {
            if (kind.Contains("gem_") && kind.Split("gem_")[1] is var gems) return amount(gems, static number => new(number, 0, 0, 0));
            if (kind.Contains("dna_") && kind.Split("dna_")[1] is var dna) return amount(dna, static number => new(0, number, 0, 0));
            if (kind.Contains("item_")) return new(0, 0, boxes(kind), 0);
            if (kind.Contains("drone")) return new(0, 0, 0, boxes(kind));
            return kind switch
            {
                "gift_1" => new(0, 0, 1, 1),
                "gift_2" => new(0, 0, 2, 2),
                "gift_3" => new(0, 0, 3, 3),
                "gift_2_gem" => new(500, 0, 2, 2),
                "gift_3_gem" => new(1000, 0, 3, 3),
                _ => null,
            };

            // "gem_500" gives 500 gems; "gem_0", "gem_x" or a number too large for an int gives
            // null, and then no popup opens.
            static event_gift_content? amount(string text, Func<int, event_gift_content> of) => int.TryParse(text, out int number) && number > 0 ? of(number) : null;
            // Only the ending counts: "item_3" gives 3 boxes, "item_2" gives 2, and any other
            // ending gives 1.
            static int boxes(string kind) => kind.EndsWith("_3", StringComparison.Ordinal) ? 3 : kind.EndsWith("_2", StringComparison.Ordinal) ? 2 : 1;
        }
    }

    /// <param name="text">The title in Korean; the other languages have their own.</param>
    public void event_pop_open(string kind, string text)
    {
        event_pop.Object.Active = false;
        if (event_gift_content.of(kind) is not { } content) return;

        gift = content;
        if (text_script.language_string == "KOREA" && text != "") event_info_text.Text = text;
        else event_info_text.Caption = "event_info_text";
        (int amount, Label label)[] contents = [(gift.gems, event_gem_text), (gift.dna, event_dna_text), (gift.items, event_item_text), (gift.drones, event_drone_text)];
        // Shown tiles are centred, 150 apart: two stand at -75 and 75, three at -150, 0 and 150.
        // Only a tile with an amount uses up a place, so no gaps appear.
        int shown = contents.Count(static each => each.amount > 0), place = 0;
        for (int i = 0; i < contents.Length; i++)
        {
            event_gift[i].Active = contents[i].amount > 0;
            contents[i].label.Text = contents[i].amount.ToString();
            if (event_gift[i].Active) event_gift[i].X = (place++ - (shown - 1) / 2f) * 150;
        }
        // Off until the slide ends, since event_pop_click ignores clicks while the button is
        // inactive.
        event_get_btn.Active = false;
        event_pop.Place = new(0, event_below);
        event_pop.Object.Active = true;
        StartRoutine(particle_dealy());
    }

    IEnumerator<Wait> particle_dealy()
    {
        yield return wait_02;
        while (event_pop.PlaceY <= event_arrived)
        {
            event_pop.PlaceY = Ease.Toward(event_pop.PlaceY, event_rest, Time.Delta * 5);
            yield return Wait.NextFrame;
        }
        event_get_btn.Active = true;
        event_ParticleSystem.Play();
    }

    public void event_pop_click()
    {
        if (!event_get_btn.Active) return;

        sounds.alarm_play();
        // Turned off before anything is credited, so a second click returns early and cannot
        // credit the gift twice.
        event_get_btn.Active = false;
        event_get_ParticleSystem.Play();
        (int gems, int items, int drones, int dna) = (gem_total, free_item_ticket, free_drone_ticket, dna_total);
        // Flushes asked for inside are held back until the end, so the credited amounts and the
        // event's own record are written in one step.
        save_together(() =>
        {
            if (gift.gems > 0) gem_plus(gift.gems);
            if (gift.dna > 0)
            {
                dna_plus(gift.dna);
                gold_save();
            }
            if (gift.items > 0) free_item_ticket_plus(gift.items);
            if (gift.drones > 0) free_drone_ticket_plus(gift.drones);
            db_manager_db_script.event_store();
        });
        // The totals were copied before crediting, while dna_total is read after it: going from 40
        // to 65 gives "dna : 40 > 65". Without DNA the note is empty.
        StartRoutine(event_pop_close_corou(gems, items, drones, gift.dna > 0 ? $"dna : {dna} > {dna_total}" : ""));
    }

    IEnumerator<Wait> event_pop_close_corou(int gems, int items, int drones, string note)
    {
        yield return wait_05;
        while (event_pop.PlaceY >= event_below)
        {
            // The target lies 8 units below event_below, so the position really passes the limit
            // and the loop ends.
            event_pop.PlaceY = Ease.Toward(event_pop.PlaceY, event_below - 8, Time.Delta * 7);
            yield return Wait.NextFrame;
        }
        event_pop.Object.Active = false;
        yield return wait_01;
        StartRoutine(db_manager_db_script.db_event_get_corou(gems, items, drones, note));
    }
}
