/*
 * Holds the full price list of rewards and exchanges as text, one numbered line per button. The
 * helper paid presses each button in turn, compares the possessions before and after, and writes
 * down only what changed. A test sets up the state in which all its buttons may be used and
 * compares the resulting text with the expected constant, so a wrong amount and an unexpected
 * extra payment both show.
 */
using Engine;
using Game;

/// <summary>What everything pays that is collected or exchanged by a tap.</summary>
public sealed class payment_tests : game_test
{
    const string daily_rows = """
        1: 1000 gold, 500 iron
        2: 300 dna
        3: 500 iron
        4: 100 gem
        5: 500 gold, 500 iron
        6: 300 dna
        7: 100 gem
        8: 100 gem
        9: 200 gem
        10: 100 gem
        11: 200 gem
        12: 300 gem
        13: 200 gem
        14: 400 gem
        15: 600 gem
        16: 1000 gold
        17: 500 iron
        18: 1000 gold
        19: 500 iron
        20: 1000 gold, 100 gem
        21: 100 gem
        """;

    const string login_days = """
        1: 1 item ticket
        2: 500 gem
        3: 1 drone ticket
        4: 3000 gold, 1500 iron
        5: 700 gem
        6: 2 item ticket
        7: 1000 gem
        8: 1 item ticket, 1 drone ticket
        9: 2 drone ticket
        10: 1500 gem
        """;

    const string welcome_steps = """
        1: 1000 gem
        2: 1 hunter
        3: 1500 gem
        4: 2000 gem
        5: 3000 gem
        6: 4000 gem
        7: 1 hunter
        8: 5000 gem
        """;

    /// <summary>
    /// Gems are spent, so they appear as a negative change after the gain.
    /// </summary>
    const string exchanges = """
        1: 3200 gold, -400 gem
        2: 6400 gold, -800 gem
        3: 16000 gold, -2000 gem
        4: 1600 iron, -400 gem
        5: 3200 iron, -800 gem
        6: 8000 iron, -2000 gem
        """;

    [Fact]
    public void every_row_of_the_day_pays_its_own()
    {
        achieve_script achievements = game.achieve_manager_achieve_script;
        // Marks all 21 rows as ready, as a row pays only when it can be collected.
        Settings.Set("DAY_ACHIEVE_GET_SAVE_STRING", string.Concat(Enumerable.Range(1, 21).Select(static row => $"ok{row}_")));
        achievements.day_achieve_open();
        Assert.Equal(daily_rows, paid(21, row => achievements.day_achieve_click(achievements.day_achieve_obj_list[row].Object)));
    }

    [Fact]
    public void every_login_day_and_welcome_step_pays_its_own()
    {
        db_script link = game.db_manager_db_script;
        // The day number is set and the taken mark cleared before each click, so ten days can be
        // collected in one run without moving the clock.
        Assert.Equal(login_days, paid(10, day =>
        {
            (link.day_bonus_get_number, link.day_bonus_get_chk) = (day, 0);
            link.day_get_click(day);
        }));

        (db_script.online_chk_bool, link.day_bonus_sp_number) = (true, 8);
        Assert.Equal(welcome_steps, paid(8, link.day_welcome_click));
    }

    [Fact]
    public void every_exchange_gives_what_it_says()
    {
        shop_script shop = game.shop_shop_script;
        Device.Services.SignIn(static _ => { });
        db_script.online_chk_bool = true;
        // Enough for the whole list: the six exchanges cost 2 × (400 + 800 + 2000) = 6400 gems
        // together.
        game.gem_plus(10_000);
        shop.shop_gold_buy_pop_open();
        Assert.Equal(exchanges, paid(6, button =>
        {
            // Both clicks fall between the two snapshots, so a line tells their joint result.
            shop.shop_gold_buy_click(button);
            shop.shop_gold_buy_click(button);
        }));
    }

    /// <summary>What each of them changes, a line each.</summary>
    string paid(int count, Action<int> collect) => string.Join('\n', Enumerable.Range(1, count).Select(number =>
    {
        (string name, int amount)[] before = owned();
        // The snapshot is taken anew for each number, which keeps one payment out of the next
        // line.
        collect(number);
        // The new amounts come first in each pair, so gains are positive. Unchanged ones are left
        // out, and the rest keep the order of owned(), which the expected texts have to follow.
        // Hunters are counted by the entries of their list.
        return $"{number}: " + string.Join(", ", owned().Zip(before).Where(static pair => pair.First.amount != pair.Second.amount)
            .Select(static pair => $"{pair.First.amount - pair.Second.amount} {pair.First.name}"));
    }));

    (string name, int amount)[] owned() =>
    [
        ("gold", game.gold_total), ("iron", game.iron_total), ("dna", game.dna_total), ("gem", game.gem_total), ("item ticket", game_manager.free_item_ticket),
        ("drone ticket", game_manager.free_drone_ticket), ("hunter", game_manager.hunter_get_string.Split(',').Length),
    ];
}
