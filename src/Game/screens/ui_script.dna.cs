/*
 * Sells a spin for DNA, and settles it before the light starts to run. The click draws the prize,
 * then pays the price and books the prize in one common save; the coroutine afterwards only plays
 * the show, so what was won does not depend on its end. In between, the counters get their old
 * texts back, so that they do not give the result away. One index ties together the prize, its
 * cell and the place where the light stops.
 */
namespace Game;

/// <summary>The DNA roulette at home: a light runs round ten prizes and stops at one of them.</summary>
public sealed partial class ui_script
{
    const int dna_price = 300;

    // The tenth cell gives both tickets.
    static readonly (string what, int amount)[] dna_prizes =
    [
        ("ticket_item", 1), ("gem", 100), ("gold", 1000), ("iron", 500), ("ticket_drone", 1),
        ("ticket_item", 2), ("stone", 3), ("gold", 2000), ("iron", 1000), ("ticket_both", 1),
    ];

    // set by the layout
    public SceneObject dna_change_pop = null!, dna_start_btn = null!;
    public Element dna_change_select_frame = null!;
    public Particles dna_win_ParticleSystem = null!;
    /// <summary>
    /// Same order as dna_prizes; dna_layout fills it, and the light needs it filled.
    /// </summary>
    public readonly Element[] dna_cells = new Element[dna_prizes.Length];

    /// <summary>It cannot be closed while it spins.</summary>
    bool dna_change_start_bool;

    public void dna_change_open()
    {
        game_state = states.dna_roll;
        sounds.score_up_play();
        dna_change_pop.Active = dna_start_btn.Active = true;
        game.stone_total_show(true);
        dna_change_select_frame.Object.Active = false;
    }

    public void dna_change_close()
    {
        sounds.score_up_play();
        if (dna_change_start_bool) return;

        game.stone_total_show(false);
        game_state = states.home;
        dna_change_pop.Active = false;
    }

    public void dna_change_start_click()
    {
        if (dna_change_start_bool) return;

        if (game.dna_total < dna_price)
        {
            game.dna_no();
            return;
        }

        // What follows is only the show: its counters wait for the light.
        int won = Rng.Range(0, dna_prizes.Length);
        // Has to be read before the booking below changes the texts. The DNA counter is not among
        // them, so the price is not hidden.
        Label[] counters = [game.gem_text, game.gold_text, game.iron_text, game.stone_text];
        string[] before = [.. counters.Select(static counter => counter.Text)];
        game.save_together(() =>
        {
            game.dna_plus(-dna_price);
            dna_prize_give(dna_prizes[won].what, dna_prizes[won].amount);
            game.gold_save();
        });
        for (int i = 0; i < counters.Length; i++) counters[i].Text = before[i];
        StartRoutine(dna_change_start_corou(won));
    }

    IEnumerator<Wait> dna_change_start_corou(int won)
    {
        dna_change_start_bool = true;
        dna_start_btn.Active = false;
        dna_change_select_frame.Object.Active = true;
        dna_win_ParticleSystem.Stop();
        sounds.potion_play();
        sounds.dna_roll_sound_play();
        // Two full rounds, steps 0 to 19, always ending on cell 9. Only then does the light jump
        // to the prize: with won = 3 it goes from cell 9 straight to cell 3, the 500 iron.
        for (int step = 0; step < 2 * dna_prizes.Length; step++)
        {
            frame_move(step % dna_prizes.Length);
            yield return step == 2 * dna_prizes.Length - 1 ? wait_005 : wait_0033;
        }

        frame_move(won);
        // The prize is booked already, so the amount must be 0 here; the real one would pay it
        // twice.
        dna_prize_give(dna_prizes[won].what, 0);             // shows it
        dna_win_ParticleSystem.Play();
        sounds.skill_act_play();
        yield return wait_05;

        dna_change_start_bool = false;
        dna_start_btn.Active = true;

        void frame_move(int cell)
        {
            dna_change_select_frame.Place = dna_cells[cell].Place;
            dna_win_ParticleSystem.Object.Position = dna_cells[cell].Object.Position;
        }
    }

    static void dna_prize_give(string what, int amount)
    {
        switch (what)
        {
            case "gem": game.gem_plus(amount); break;
            case "gold": game.gold_plus(amount); break;
            case "iron": game.iron_plus(amount); break;
            case "stone": game.stone_plus(amount); break;
        }
        // "ticket_both" meets both conditions, so its amount of 1 gives one ticket of each kind.
        if (what is "ticket_item" or "ticket_both") game.free_item_ticket_plus(amount);
        if (what is "ticket_drone" or "ticket_both") game.free_drone_ticket_plus(amount);
    }
}
