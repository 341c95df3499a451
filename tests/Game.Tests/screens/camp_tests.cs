/*
 * Drives the camp through the same taps a player makes and checks the state that results. The
 * constructor lets the opening cover pass first, so a test can tap at once. A test then writes
 * progress straight into the game's fields or strings, asks the screen to redraw or taps its way
 * in, and compares states, visible objects and stored settings. Much of that progress is static,
 * on game_manager, ui_script or Settings, and one test starts the program again to see what
 * outlives it.
 */
using Engine;
using Game;

/// <summary>The camp, the choice of a zone, and a run from its start to its end.</summary>
public class camp_tests : game_test
{
    ui_script ui => game.ui_manager_ui_script;

    public camp_tests() => run(1.5);                         // the black cover swallows taps until it is gone

    [Theory]
    [InlineData("zone_select_pop/close", "zone_select", "zone_select", "home")]
    [InlineData("", "inven", "inven", "home")]
    [InlineData("zone_team_lv_title/window/close", "player/star", "zone_team_lv", "home")]
    public void every_screen_leads_back_to_the_camp(string close, string button, string open_state, string closed_state)
    {
        game.save_squad_string[1] = "man_pistol";
        ui.lock_ui_chk();
        tap($"home/{button}");
        Assert.Equal(open_state, game_manager.game_state);
        // An empty close means the row names no close button to tap, so the canvas is shut by
        // name; the button's own name serves as the canvas name, as with "inven".
        if (close == "") ui.canvas_close(button);
        else tap(close);
        Assert.Equal((closed_state, true), (game_manager.game_state, ui.canvas_home_ui.Active));
    }

    [Theory]
    [InlineData(0, 1, false)]
    [InlineData(1, 2, true)]
    [InlineData(5, 5, true)]
    public void a_cleared_zone_opens_the_next_one_and_its_own_hard_mode(int cleared, int open, bool hard)
    {
        game_manager.save_clear_zone_int = cleared;
        tap("home/zone_select");
        // Entry 0 of zone_cards is skipped, so index and zone number agree. A card counts as open
        // when it is shown without its lock: nothing cleared gives 1, one cleared gives 2, and
        // five cleared still gives 5.
        Assert.Equal(open, ui.zone_cards[1..].Count(card => card.zone.Active && !card.zone_lock.Active));
        tap("zone_1");
        // Zone 1 offers either the hard button with its info or the plain select button, never
        // both. Hard needs zone 1 itself cleared, which is why the row with 0 cleared expects only
        // select.
        Assert.Equal((hard, !hard, hard), (can_see("chosen/hard"), can_see("chosen/select"), can_see("hard_mode_info")));
    }

    [Theory]
    [InlineData(1, "", 0, 0)]
    [InlineData(1, "ok1_ok2_ok18_ok25_ok29_ok33_ok39_", 59, 98)]
    [InlineData(1, "ok1_ok2_ok18_ok25_ok29_ok33_ok39_", 60, 100)]
    [InlineData(4, "ok39_", 0, 3)]
    [InlineData(5, "ok36_", 0, 0)]
    public void a_zone_tells_how_much_of_its_treasures_is_found(int zone, string achievements, int artifacts, int percent)
    {
        game.achieve_manager_achieve_script.achieve_string = achievements;
        // Zero artifacts must be an empty string, since "artifact_1_0" would still be an entry.
        // Otherwise the count is the last part: 59 gives "artifact_1_59", which is one short and
        // must show 98, not 100.
        game.artifact_string = artifacts == 0 ? "" : $"artifact_1_{artifacts}";
        ui.zone_collect_set();
        // The space before the number matters: without it an expected 0% would also match a text
        // ending in 100%.
        Assert.EndsWith($" {percent}%</size>", ui.zone_cards[zone].collect_text.Text);
    }

    [Fact]
    public void a_look_at_the_options_does_not_end_the_run_that_is_being_chosen()
    {
        tap("home/zone_select");
        tap("zone_1");
        // The options open and close between choosing zone 1 and confirming it. If closing them
        // cleared the choice, the last tap could not reach select_player with zone_now_int still
        // 1.
        ui.canvas_open("option");
        ui.canvas_close("option");
        tap("chosen/select");
        Assert.Equal((states.select_player, 1), (game_manager.game_state, game_manager.zone_now_int));
    }

    [Fact]
    public void a_run_begins_anew_and_is_stored_with_its_mode()
    {
        tap("home/zone_select");
        (game.kill_lv, game.power_point_now, game_manager.zone_now_int) = (7, 9, 2);
        // The leftovers 7 and 9 set above differ from the expected 1, so the check passes only if
        // opening the player choice resets both. Hard is mode 2, and it must reach the static
        // field and the stored setting alike.
        ui.zone_select_click_player_select_open("hard");
        Assert.Equal((1, 1, 2, 2), (game.kill_lv, game.power_point_now, ui_script.hard_mode_int, Settings.GetInt("HARD_MODE")));
    }

    /// <summary>The program ends without warning. Only what has been cleared makes a run that can go on.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void a_hard_run_goes_on_as_one_and_the_camp_is_never_hard(int cleared)
    {
        tap("home/zone_select");
        game_manager.zone_now_int = 2;
        ui.zone_select_click_player_select_open("hard");
        game_manager.clear_map_int = cleared;
        Settings.Set("HARD_MODE", 1);                        // full saves may be off: the mode is stored with its map
        game.map_save();
        // 3 is neither of the two expected modes, so the 1 or 2 found after start() must have been
        // set during the restart.
        ui_script.hard_mode_int = 3;                         // whatever the last program knew
        start();
        run(1);
        // With one map cleared the offer to go on appears and the mode is 2; with none there is no
        // offer and the mode falls back to 1.
        Assert.Equal((cleared > 0, cleared > 0 ? 2 : 1), (can_see("map_load_pop"), ui_script.hard_mode_int));

        ui.canvas_close("map_load");                         // ends it
        Assert.Equal(1, ui_script.hard_mode_int);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(12)]
    public void whoever_joins_at_the_camp_is_there_at_once(int owned)
    {
        string[] men = [.. hunter_kind.all.Select(kind => kind.name).Where(kind => !kind.Contains("robot"))];
        // Take(owned) uses indexes 0 to owned - 1, so men[owned] is the first hunter not yet
        // owned. The list must therefore hold at least owned + 1 names that are not robots.
        game_manager.hunter_get_string = string.Join(',', men.Take(owned));
        ui.home_set();
        achieve_script.hunter_join(men[owned]);
        skin_manager.skin_manager_singlton.skin_and_power_set(men[owned]);
        // With 12 owned the ten places at the fire are already full, so the newcomer has to appear
        // in place of another.
        Assert.Contains(ui.home_man, man => man.Object.Active && man.SkinName == skin_manager.skin_manager_singlton.select_skin_name);
    }

    [Fact]
    public void twelve_hunters_are_at_most_ten_at_the_fire_and_each_has_its_own_place()
    {
        // The robot is added by hand after the twelve because it has an object of its own,
        // home_robot, and takes none of the ten places.
        game_manager.hunter_get_string = string.Join(',', hunter_kind.all.Where(kind => !kind.name.Contains("robot")).Take(12).Select(kind => kind.name)) + ",robot_micro";
        ui.home_set();
        Skeleton[] here = ui.home_man.Where(man => man.Object.Active).ToArray();
        Assert.Equal((10, 10, true), (here.Length, here.Select(man => man.SkinName).Distinct().Count(), ui.home_robot.Object.Active));
    }

    [Fact]
    public void the_tutorial_ends_with_two_strong_weapons()
    {
        ui.first_gift_tell();
        run(3);
        Assert.Equal(0, Time.Scale);
        tap("tuto_end_bonus_pop/window/ad_pop_supply_ok_btn_text");
        Assert.Equal((1f, true), (Time.Scale, can_see("tuto_end_equip_pop")));
        // inven_string is read only after save_game, so the two weapons are counted in what is
        // stored.
        game.save_game();
        Assert.Equal(2, game.inven_string.Split(',').Count(item => item.StartsWith("4N_weap")));
    }
}
