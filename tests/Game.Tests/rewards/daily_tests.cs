/*
 * Covers the daily quest rows, the login gifts and the bonus for minutes online. A row's state is
 * kept in one string: "ok20_" means it can be collected, "get20_" that it was paid. Counters are
 * raised first, and day_achieve_ok then turns them into ready rows. Row 20 is ready from the
 * start, which is why it appears in nearly every expected list. Where dates matter, a local server
 * replaces the shared HTTP client and answers with the date the test wants.
 */
using Engine;
using Game;

public sealed class daily_tests : game_test
{
    /// <summary>
    /// The client is static and outlives the test, so it is remembered here and put back in
    /// Dispose; otherwise later tests would talk to this test's server.
    /// </summary>
    readonly IHttp server_before = Http.Client;

    public daily_tests() => run(1);                          // the first picture fades in

    public override void Dispose()
    {
        Http.Client = server_before;
        base.Dispose();
    }

    achieve_script achievements => game.achieve_manager_achieve_script;

    /// <summary>The rows that can be collected, in order.</summary>
    string ready => string.Join(' ', Enumerable.Range(1, 21).Where(row => achievements.day_achieve_get_save_string.Contains($"ok{row}_")));

    [Fact]
    public void a_collected_row_is_paid_once_and_stored_with_its_pay()
    {
        tap("quest");
        Assert.Equal("20", ready);
        tap("achieve_20/Button_get");
        // Money and mark are read from the settings, not from memory: the pay must be stored
        // together with the change from "ok20_" to "get20_", or a restart could pay twice.
        Assert.Equal((100, 1000, "get20_"), (Settings.GetInt("GEM_TOTAL"), Settings.GetInt("GOLD_TOTAL"), Settings.GetString("DAY_ACHIEVE_GET_SAVE_STRING")));
        Assert.False(can_see("achieve_20/Button_get"));

        // The number on the screen climbs to the new total over time and would be too low right
        // after the tap.
        run(2.5);
        Assert.Equal("1000", game.gold_text.Text);           // the counter has counted up
    }

    [Fact]
    public void the_mark_for_a_waiting_reward_stays_until_it_is_collected()
    {
        // Losing and regaining focus must not clear the mark while a reward is still waiting.
        Simulation.LoseFocus();
        Simulation.GainFocus();
        Assert.True(can_see("quest/new_icon"));

        tap("quest");
        tap("achieve_20/Button_get");
        achievements.day_achieve_close();
        Assert.False(can_see("quest/new_icon"));
    }

    [Fact]
    public void cleared_cells_make_their_rows_ready()
    {
        // 35 cells are enough for rows 1, 18 and 19; a later test shows that 15 open only row 18.
        game_manager.clear_map_int = 35;
        achievements.day_achieve_ok();
        Assert.Equal("1 18 19 20", ready);
    }

    [Fact]
    public void one_cleared_zone_counts_for_one_row()
    {
        string[] after = new string[2];
        for (int zone = 0; zone < 2; zone++)
        {
            // The flag is set anew for each zone, and each pass opens one more row: first 8, then
            // 9.
            achievements.day_achieve_zone_clear_bool = true;
            achievements.day_achieve_ok();
            after[zone] = ready;
        }
        Assert.Equal(["8 20", "8 9 20"], after);
    }

    [Fact]
    public void boxes_count_over_the_day()
    {
        // The amounts of separate calls add up: 10 and 5 drone boxes count as 15.
        achievements.day_achieve_item_open_plus(5);
        achievements.day_achieve_drone_open_plus(10);
        achievements.day_achieve_drone_open_plus(5);
        Assert.Equal("10 13 14 20", ready);
    }

    [Fact]
    public void a_new_day_in_the_middle_of_a_run_opens_its_rows_when_the_run_ends()
    {
        game_manager.clear_map_int = 20;
        achievements.day_achieve_item_open_plus(5);
        achievements.day_achieve_ok();
        // The reset drops the rows earned so far but leaves the run's 20 cleared cells. Those
        // belong to the old day, so row 18 is shown as failed and does not open again when the
        // rows are checked.
        achievements.day_achieve_reset();
        achievements.day_achieve_ok();
        Assert.Equal("20", ready);
        Assert.True(achievements.day_achieve_failed_List[18].Active);

        // The end of the run sets the cell count back to 0, and only then does the reset lift the
        // block; 15 new cells open row 18 again.
        game_manager.clear_map_int = 0;
        achievements.day_achieve_reset_map_award();
        Assert.False(achievements.day_achieve_failed_List[18].Active);
        game_manager.clear_map_int = 15;
        achievements.day_achieve_ok();
        Assert.Equal("18 20", ready);
    }

    /// <summary>Nobody is sent away from the eleventh day on.</summary>
    [Fact]
    public void every_day_brings_its_gift_and_its_login_bonus()
    {
        DateTime today = new(2026, 1, 1, 12, 0, 0);
        // The lambda reads the variable today on each request, so the loop's step to the next day
        // changes the server's answer without a new server.
        Http.Client = new LocalServer { ["/datetime.php"] = _ => today.ToString("yyyy-MM-dd HH:mm:ss ddd") };
        for (int day = 1; day <= 12; day++, today = today.AddDays(1))
        {
            start();
            run(3);
            string before = owned();
            // The ten gifts repeat: day 10 takes number 10, day 11 number 1 and day 12 number 2.
            tap($"day_{(day - 1) % 10 + 1}/take");
            Assert.NotEqual(before, owned());

            // Other windows may lie over the home screen after the gift. Escape closes them until
            // the quest button can be reached, with four tries as the limit so that a stuck window
            // fails the test instead of hanging it.
            for (int windows = 0; windows < 4 && !Focus.Reachable.Any(static button => button.Object.Name == "quest"); windows++)
            {
                rest();
                strike(Key.Escape);
            }
            // Read after the gift is taken, since some gifts are gems too and would spoil the
            // difference of 100.
            int gems = game.gem_total;
            tap("quest");
            tap("achieve_20/Button_get");
            Assert.Equal(gems + 100, game.gem_total);
        }

        string owned() => $"{game.gold_total} {game.gem_total} {game_manager.free_item_ticket} {game_manager.free_drone_ticket}";
    }

    [Fact]
    public void rows_that_can_be_collected_come_first()
    {
        Settings.Set("DAY_ACHIEVE_GET_SAVE_STRING", "ok7_ok3_get20_");
        achievements.day_achieve_open();
        // A greater Y is higher on the screen. Ready rows 3 and 7 lead in the order of their
        // numbers, not in that of the stored string, and the open rows follow.
        Assert.Equal([3, 7, 1, 2, 4], Enumerable.Range(1, 21).OrderByDescending(row => achievements.day_achieve_obj_list[row].Object.Y).Take(5));
    }

    [Theory]
    [InlineData("")]
    [InlineData("2031-05-01 00:00:00")]                      // the clock once ran ahead
    public void minutes_count_from_the_first_answer_when_the_last_bonus_tells_nothing(string last)
    {
        Settings.Set("DAY_CONNECT_TIME_CLICK_STRING", last);
        // The first start finds no usable time and begins counting at 12:00; the second, at 12:45,
        // must find 45 minutes.
        foreach (string time in (string[])["12:00:00", "12:45:00"])
        {
            Http.Client = new LocalServer { ["/datetime.php"] = _ => $"2031-01-01 {time} Wed" };
            start();
        }
        Assert.Equal(45, db_script.game_connect_min_int);
    }

    /// <summary>
    /// One hunter earns 3 gold a minute, so 45 minutes give 135, and eight hunters raise 300 to
    /// 360. Iron is half the gold and DNA a tenth, both cut down: 63 gives 31 and 6. Nine minutes
    /// are too few to pay anything.
    /// </summary>
    [Theory]
    [InlineData(9, 1, 0, 0, 0)]
    [InlineData(45, 1, 135, 67, 13)]
    [InlineData(15, 13, 63, 31, 6)]                          // 62 when it is not rounded after each step
    [InlineData(100, 8, 360, 180, 36)]
    [InlineData(800, 19, 3456, 1728, 345)]
    public void minutes_are_worth_more_with_more_hunters(int minutes, int hunters, int gold, int iron, int dna)
    {
        // Hunters are counted by the entries in the list; the same name repeated counts each time.
        game_manager.hunter_get_string = string.Join(',', Enumerable.Repeat("man_axe", hunters));
        (db_script.online_chk_bool, db_script.time_left_final, db_script.game_connect_min_int) = (true, "3 : 10", minutes);
        achievements.day_achieve_open();
        Assert.Equal((gold, iron, dna, $"{minutes} Min"), (achievements.day_achieve_gold, achievements.day_achieve_iron, achievements.day_achieve_dna, achievements.bonus_min_text.Text));
        Assert.Equal(gold > 0, can_see("connect_bonus"));
        // Without pay the button is hidden and there is nothing to tap.
        if (gold == 0) return;

        tap("connect_bonus");
        Assert.Equal((gold, iron, dna), (Settings.GetInt("GOLD_TOTAL"), Settings.GetInt("IRON_TOTAL"), Settings.GetInt("DNA_TOTAL")));
    }
}
