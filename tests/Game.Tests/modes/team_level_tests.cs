/*
 * Checks the tower of team levels: its opening state, buying abilities, gem rewards, experience
 * and the battles of five waves. with stores a progress, restarts and opens the screen; fight goes
 * on from there into a stage with a squad that hardly dies. Many battle tests then set the wave to
 * 5 and call wave_clear, which ends the stage at once, or set health to 0 and report a defeat.
 * After that they let game time pass to see what the countdowns start.
 */
using Engine;
using Game;

public class team_level_tests : mode_test
{
    /// <summary>
    /// The settings are written before begin, which loads them. The defaults describe a new player
    /// who owns the first ability.
    /// </summary>
    void with(int level, int owned = 1, int cleared = 0, int gems_taken = 0, int dna = 0)
    {
        Settings.Set("TEAM_LV", level);
        Settings.Set("TEAM_LV_GET", owned);
        Settings.Set("TEAM_LV_STAGE", cleared);
        Settings.Set("TEAM_LV_GEM", gems_taken);
        Settings.Set("DNA_TOTAL", dna);
        begin();
        team.team_lv_open();

        // Whoever has come this far has been congratulated before: one achievement at each opening.
        achieve_script achievements = game.achieve_manager_achieve_script;
        // Waits 0.6 seconds after each opening, the first included, so that an achievement window
        // has time to appear before the check. The loop ends at the first opening without one, and
        // the tower is then free to tap.
        for (run(0.6); achievements.pop_achieve.Active; run(0.6))
        {
            achievements.achieve_pop_close();
            team.team_lv_open();
        }
    }

    /// <summary>
    /// Finds the first tower row, counted from 1, whose named child is visible, or -1 when there is
    /// none. The child must exist in the rows that are searched.
    /// </summary>
    int marked(string child) => Array.FindIndex(team.tower.rows, 1, row => row.Find(child)!.Active);

    /// <summary>
    /// The ability for sale is the one after those owned, as long as the level reaches it: level 12
    /// with 10 owned offers 11, level 4 with 4 owned offers none, hence -1. The chk mark stands at
    /// the level. The stage does not follow the cleared count alone: with 30 cleared it is 16.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 0, 1, -1, 1)]
    [InlineData(12, 4, 0, 1, 5, 12)]
    [InlineData(12, 10, 30, 16, 11, 12)]
    [InlineData(4, 4, 3, 3, -1, 4)]
    public void the_screen_opens_on_what_comes_next(int level, int owned, int cleared, int stage, int for_sale, int mark)
    {
        with(level, owned, cleared);
        Assert.Equal((stage, for_sale, mark), (team_lvup_script.select_team_lv_battle_int, marked("up"), marked("chk")));
    }

    [Fact]
    public void abilities_are_bought_in_order_with_dna()
    {
        with(level: 10, owned: 4, dna: 200);
        tap("lv_5");
        run(1);
        tap("dna_upgrade_btn");
        // The fifth ability costs 125, so 75 of 200 DNA remain, and the offer moves on to the
        // sixth.
        Assert.Equal((5, 75, 5, 6), (Settings.GetInt("TEAM_LV_GET"), Settings.GetInt("DNA_TOTAL"), team_lvup_script.team_lv_cri_atk, marked("up")));

        run(2);
        tap("lv_6");
        run(1);
        tap("dna_upgrade_btn");                              // 150 of 75
        // The refused purchase takes nothing and leaves its window open.
        Assert.Equal((5, 75, true), (game.team_lv_get, game.dna_total, team.dna_upgrade_pop.Active));
    }

    /// <summary>Any of the buttons pays the next reward; the counter follows the gems that fly to it.</summary>
    [Fact]
    public void gems_wait_on_cleared_stages()
    {
        // Seven stages cleared and four rewards taken leave gems on 5, 6 and 7.
        with(level: 20, owned: 6, cleared: 7, gems_taken: 4);
        Assert.Equal([5, 6, 7], Enumerable.Range(1, 99).Where(stage => team.tower.gem_obj[stage].Active));
        tap("lv_7/btn_gem");
        // The button of row 7 was tapped, but stage 5 is paid, as rewards go in order. The 300
        // gems are stored at once while the text still shows 1000.
        Assert.Equal((5, 1300, "1000"), (Settings.GetInt("TEAM_LV_GEM"), game.gem_total, game.gem_text.Text));
        run(1.4);
        // Partway through the flight the text must lie clearly between 1000 and 1300, which shows
        // that it counts up and does not jump.
        Assert.InRange(int.Parse(game.gem_text.Text), 1030, 1270);
        run(1);
        Assert.Equal("1300", game.gem_text.Text);
    }

    [Fact]
    public void a_level_takes_its_exp_and_no_more()
    {
        with(level: 1);
        team_lvup_script.team_lv_exp_long = 995;
        game_manager.zone_now_int = 5;
        team.team_exp_plus();
        // The level rises by one and is stored, and the experience begins again at 0.
        Assert.Equal((2, 0, 2), (game.team_lv, team_lvup_script.team_lv_exp_long, Settings.GetInt("TEAM_LV")));

        // Level 99 is the top: further experience is dropped and the text reads MAX.
        game.team_lv = 99;
        team.team_exp_plus();
        Assert.Equal((99, 0, "MAX"), (game.team_lv, team_lvup_script.team_lv_exp_long, team.exp_text_battle.Text));
    }

    // ---- the battles

    void fight(int stage)
    {
        // Chooses the stage, starts it through the squad window and waits for the battle. The huge
        // health is given only then, so that monsters do not decide the test; tests about defeat
        // set it to 0 afterwards.
        team.team_lvup_click(stage);
        tap("squad/battle");
        reach("battle");
        foreach (hunter_script member in game.man_hunter_script[1..]) member.hp_now = member.hp_max = 1_000_000;
    }

    [Fact]
    public void five_arenas_follow_each_other()
    {
        with(level: 20, owned: 20, cleared: 10);
        fight(12);
        for (int wave = 1; wave <= 5; wave++)
        {
            // Each arena lies 3000 further right and asks for 210 more kills. Wave 2 runs from
            // 4100 to 7300 and needs 477.
            Assert.Equal(($"STAGE : 12 - {wave}", 3000 * wave - 1900, 3000 * wave + 1300, 210 * wave + 57),
                (team.team_lv_right_top_text.Text, bg_manager.bg_limit_left, bg_manager.bg_limit_right, monster_manager.monster_clear_int));
            team.wave_clear();
            team.wave_clear();                               // the last of a wave fall together
            run(1.5);
            // Clearing a wave moves the right limit out by 800, from 4300 to 5100 in the first,
            // which opens the way to the trigger.
            Assert.Equal(3000 * wave + 2100, bg_manager.bg_limit_right);
            // The trigger to the next arena appears after waves 1 to 4; after the fifth the exit
            // takes its place.
            Assert.Equal(wave < 5, team.wave_clear_col_obj.Active);
            if (wave == 5) break;

            // The squad walks on into the trigger.
            game.man_1_obj.Position = new(team.wave_clear_col_obj.X, 0, 0);
            run(0.1);
        }
        Assert.Equal((12, true), (Settings.GetInt("TEAM_LV_STAGE"), team.team_lv_exit_obj.Active));

        run(15);                                             // without auto-play nothing goes on by itself
        // Fifteen seconds outlast the countdown with which auto-play would have begun the next
        // stage.
        Assert.Equal(5, team_lvup_script.team_lv_battle_wave_int);
        game.man_1_obj.Position = new(team.team_lv_exit_obj.X, 0, 0);
        run(0.1);
        tap("won/battle_clear_btn_text");
        run(2);
        Assert.Equal(("zone_team_lv", false, 12), (game_manager.game_state, team_lvup_script.team_lv_battle_bool, team_lvup_script.select_team_lv_battle_int));
        tap("zone_team_lv_title/window/close");
        Assert.Equal(("home", true), (game_manager.game_state, ui.canvas_home_ui.Active));
    }

    [Theory]
    [InlineData(10, 20, 11)]
    [InlineData(7, 1, 7)]
    [InlineData(99, 99, 99)]
    public void auto_play_goes_on_with_the_next_stage(int stage, int owned, int next)
    {
        with(level: 99, owned, cleared: 98);
        tap("auto_off");
        fight(stage);
        // Jumps to the last wave, so that the next wave_clear wins the stage.
        team_lvup_script.team_lv_battle_wave_int = 5;
        team.wave_clear();
        run(11.5);
        // At 11.5 seconds the countdown is still running, and one second later the next stage has
        // begun at wave 1. Stage 7 with only one ability owned repeats itself, and 99 has none
        // above it.
        Assert.Equal(5, team_lvup_script.team_lv_battle_wave_int);
        run(1);
        Assert.Equal((1, next), (team_lvup_script.team_lv_battle_wave_int, team_lvup_script.select_team_lv_battle_int));
    }

    /// <summary>Auto-play may go on for hours, and the tower takes nothing back. Whoever closes the program loses nothing, a crash little.</summary>
    [Theory]
    [InlineData("closed in a fight")]
    [InlineData("closed in the squad check")]
    [InlineData("closed while leaving")]
    [InlineData("killed a wave later")]
    [InlineData("killed after a won stage")]
    [InlineData("killed in the next stage")]
    public void what_auto_play_has_won_outlives_the_program(string end)
    {
        with(level: 20, owned: 20, cleared: 10);
        tap("auto_off");
        fight(5);
        team_lvup_script.team_lv_battle_wave_int = 5;
        // In this case alone the stage is won before the gains below. They come in during the
        // countdown, and the 15 seconds further down lead into the next stage.
        if (end == "killed in the next stage") team.wave_clear();
        game.gold_plus(30);
        game.iron_plus(20);
        game.dna_plus(10);
        game.inven_manager_inven_script.item_insert("1N_pack_a_1_x");
        switch (end)
        {
            case "closed in the squad check": ui.canvas_open("player_chk"); break;
            case "closed while leaving": ui.canvas_battle_out_click(); break;
            case "killed a wave later": team.wave_next(); break;
            case "killed after a won stage": team.wave_clear(); break;
            case "killed in the next stage": run(15); break;
        }
        // Only closing the program gives it a chance to save. In the killed cases the gains must
        // be in Settings already.
        if (end.StartsWith("closed")) Simulation.LoseFocus();

        // A lower bound is enough, since the fight itself may have added to the gains.
        Assert.All([("GOLD_TOTAL", 30), ("IRON_TOTAL", 20), ("DNA_TOTAL", 10)], static ((string key, int won) each) => Assert.InRange(Settings.GetInt(each.key), each.won, int.MaxValue));
        Assert.Contains("1N_pack_a_1_x", Settings.GetString("INVEN_STRING"));
    }

    /// <summary>By itself the squad walks through the opened wall, and meets the next wave.</summary>
    [Fact]
    public void auto_play_walks_into_the_next_arena()
    {
        with(level: 20, owned: 20, cleared: 10);
        tap("auto_off");
        fight(5);
        game.monster_all_hide();
        team.wave_clear();
        // Waits for the squad to reach the next arena by itself, for 60 seconds of game time at
        // most.
        for (int second = 0; second < 60 && team_lvup_script.team_lv_battle_wave_int == 1; second++) run(1);
        Assert.Equal(2, team_lvup_script.team_lv_battle_wave_int);
        // The first arena ends at 4300 and the second begins at 4100, so 4600 is well inside the
        // second.
        Assert.True(game.man_1_obj.X > 4600);
    }

    /// <summary>
    /// After a defeat the stage goes down by one, but not below 1.
    /// </summary>
    [Theory]
    [InlineData(10, 9)]
    [InlineData(1, 1)]
    public void a_lost_stage_is_tried_again_one_lower(int stage, int next)
    {
        with(level: 20, owned: 20, cleared: 10);
        fight(stage);
        game.man_1_hunter_script.hp_now = 0;
        game.game_over_start();
        run(10.8);
        // The defeat window is still open after 10.8 seconds; half a second later it has closed
        // and the lower stage is running.
        Assert.True(team.team_lv_die_pop.Active);
        run(0.5);
        Assert.Equal((false, next, true), (team.team_lv_die_pop.Active, team_lvup_script.select_team_lv_battle_int, team_lvup_script.team_lv_battle_bool));
    }

    /// <summary>A countdown that was running must not start anything once the player has left.</summary>
    [Theory]
    [InlineData(true, 3)]
    [InlineData(true, 11.2)]
    [InlineData(false, 3)]
    public void who_leaves_is_left_alone(bool won, double after)
    {
        // 3 seconds is early in the countdown, 11.2 shortly before a won stage would be followed
        // by the next.
        with(level: 20, owned: 20, cleared: 10);
        tap("auto_off");
        fight(5);
        team_lvup_script.team_lv_battle_wave_int = 5;
        if (won) team.wave_clear();
        else
        {
            game.man_1_hunter_script.hp_now = 0;
            game.game_over_start();
        }
        run(after);
        ui.canvas_battle_out_click();
        // Long enough for either countdown to have run out; the player must still be on the tower
        // screen with no battle running.
        run(15);
        Assert.Equal(("zone_team_lv", false), (game_manager.game_state, team_lvup_script.team_lv_battle_bool));
    }
}
