/*
 * Checks the price, the timing and the prizes of the roulette, which the constructor opens after
 * two seconds at the camp. A spin costs 300 and is over within the two seconds the tests let pass.
 * What the player owns and what the counters show are compared separately, because they differ
 * while the light runs.
 */
using Engine;
using Game;

/// <summary>The DNA roulette at the camp.</summary>
public sealed class dna_roulette_tests : game_test
{
    public dna_roulette_tests()
    {
        run(2);
        game.ui_manager_ui_script.canvas_open("dna_roll");
    }

    [Fact]
    public void a_spin_is_paid_at_once_and_cannot_be_left()
    {
        // 599 pays for one spin and leaves 299, one short of a second. The later tap on start must
        // therefore change nothing.
        game.dna_plus(599);
        tap("dna_start");
        // This tap falls in the middle of the spin and must be ignored; the same tap after the
        // spin leads home.
        tap("main_dna_roll/window/close");
        Assert.Equal((299, 299), (game.dna_total, Settings.GetInt("DNA_TOTAL")));
        Assert.Equal(states.dna_roll, game_manager.game_state);
        Assert.True(game.stone_total_obj.Active);            // the next prize may be stones

        run(2);
        tap("dna_start");
        Assert.Equal(299, game.dna_total);
        tap("main_dna_roll/window/close");
        Assert.Equal(states.home, game_manager.game_state);
    }

    /// <summary>The prize is the player's at once, but no counter tells before the light stops.</summary>
    [Fact]
    public void the_counters_wait_for_the_light()
    {
        game.dna_plus(300 * 10);
        for (int spin = 0; spin < 10; spin++)
        {
            string[] before = shown();
            game.ui_manager_ui_script.dna_change_start_click();
            run(0.5);
            // Half a second in, the texts must still be the old ones. After two seconds in all
            // they must equal the totals, whichever prize came.
            Assert.Equal(before, shown());
            run(1.5);
            Assert.Equal([$"{game.gem_total}", $"{game.gold_total}", $"{game.iron_total}", $"{game.stone_total}"], shown());
        }

        string[] shown() => [game.gem_text.Text, game.gold_text.Text, game.iron_text.Text, game.stone_text.Text];
    }

    [Fact]
    public void every_prize_is_won_sooner_or_later()
    {
        game.dna_plus(300 * 60);
        for (int spin = 0; spin < 60; spin++)
        {
            game.ui_manager_ui_script.dna_change_start_click();
            run(2);
        }
        // These are lower bounds for sixty spins together, so a kind of prize that never came up
        // would fail here.
        Assert.True(game.gold_total >= 3000 && game.iron_total >= 1500 && game.gem_total >= 100 && game.stone_total >= 3);
        Assert.True(game_manager.free_item_ticket >= 4 && game_manager.free_drone_ticket >= 2);
    }
}
