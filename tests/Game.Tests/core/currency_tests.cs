/*
 * Checks the balances of gold, gems, tickets and iron, and what the screen shows of them: caps and
 * stored values, the iron counter that appears in battle, the red flash of a refusal, and the note
 * about stones. Amounts are changed through the game's own methods, and the simulated clock is
 * moved on to see displays go away.
 */
using Engine;
using Game;

public class currency_tests : game_test
{
    [Fact]
    public void balances_stop_at_their_caps()
    {
        game.gold_total = 10_000_005;
        // Adding nothing still refreshes the text, which shows 9999999 although more was set
        // directly.
        game.gold_plus(0);
        game.gem_plus(999_999);
        // The sum goes beyond the range of an int; the balance must stay at its cap and not turn
        // negative.
        game.gem_plus(int.MaxValue);
        game.free_item_ticket_plus(9_995);
        // 9,995 and 10 would be 10,005, which is cut to 9,999.
        game.free_item_ticket_plus(10);
        game.iron_plus(50);
        game.iron_plus(-20);

        Assert.Equal(("9999999", 999_999, 9_999, 30), (game.gold_text.Text, game.gem_total, game_manager.free_item_ticket, game.iron_total));
        Assert.Equal((999_999, 9_999), (Settings.GetInt("GEM_TOTAL"), Settings.GetInt("FREE_ITEM_TICKET")));
    }

    [Fact]
    public void gains_in_a_row_keep_the_battle_counter_on_screen()
    {
        game.iron_plus(5);
        Assert.False(game.iron_total_battle_obj.Active);

        game_manager.game_state = states.battle;
        // The gains follow each other every 0.5 seconds, and each must begin the waiting time
        // anew. The counter has to be gone 2 seconds after the last one.
        for (int gain = 0; gain < 5; gain++)
        {
            game.iron_plus(5);
            run(0.5);
            Assert.True(game.iron_total_battle_obj.Active);
        }
        run(1.5);
        Assert.False(game.iron_total_battle_obj.Active);
    }

    [Fact]
    public void a_refusal_flashes_red_and_ends_white()
    {
        game.gold_no();
        Assert.Equal(game_manager.color_red, game.gold_text.Color);
        run(1);
        Assert.Equal(game_manager.color_white, game.gold_text.Color);
    }

    [Theory]
    [InlineData("inven", "main_inven/window/close")]
    [InlineData("storage", "main_inven/window/close")]
    [InlineData("drone", "main_drone/window/close")]
    public void what_stones_are_for_is_told_only_beside_their_counter(string screen, string cross)
    {
        run(1);                                              // the black picture of the start fades
        game.ui_manager_ui_script.canvas_open(screen);
        tap("stone_total");
        Assert.True(can_see("stone_info"));
        tap(cross);
        // Closing the window must take the note away together with the counter.
        Assert.False(can_see("stone_total") || can_see("stone_info"));
    }
}
