/*
 * Drives battles to their end and disturbs them on the way: with early or repeated presses, a lost
 * window focus, a pause or a restart of the program. Most tests enter a cell, end the fight by
 * battle_clear or a fall, let a chosen time pass, and then act at the moment when something is
 * still due. What they compare afterwards is the game state, the time scale, what can be seen, and
 * the sums in memory or in Settings. The times are part of each test: they decide whether a press
 * comes before, during or after a fade, a chest or a popup. Helpers further down prepare a won
 * street with known neighbours or a leader at the chest.
 */
using System.Numerics;
using Engine;
using Game;

/// <summary>What an impatient hand, a crash or a late blow must not do to a battle's end.</summary>
public class battle_end_tests : map_battle_test
{
    /// <summary>
    /// The 700 gold come after the win and before the squad leaves, so they belong to the battle.
    /// The number of cleared cells goes from 3 to 4; tests of battles that are not won find it
    /// still at 3.
    /// </summary>
    [Fact]
    public void what_a_battle_brought_is_stored_as_soon_as_the_map_is_back()
    {
        enter("monster", "man_pistol");
        ui.battle_clear();
        game.gold_plus(700);
        run(2);
        ui.canvas_battle_clear_click();
        reach(states.map);
        Assert.Equal((game.gold_total, 4), (Settings.GetInt("GOLD_TOTAL"), Settings.GetInt("CLEAR_MAP_INT")));
    }

    [Fact]
    public void on_a_street_without_monsters_a_sign_points_to_what_comes_next()
    {
        enter("search", "man_pistol");
        bg_manager stage = game.bg_obj_bg_manager;
        // Leader and camera move together, so that the heap is in the picture and needs no sign.
        game.man_1_obj.X = game.camera_obj.X = stage.search_dummy_obj.WorldPosition.X;
        run(1);
        Assert.False(can_see("reward_right"));

        // The state of a heap that has been searched: no icon, and nothing left to touch. From
        // here on only the way out remains to be shown.
        stage.search_icon.Active = stage.search_dummy_BoxCollider2D.Enabled = false;
        run(1);
        Assert.True(can_see("reward_right"), "nothing tells where the way out is");
    }

    /// <summary>
    /// The chest decides the side: in view there is no arrow, and with the leader 3,000 to the
    /// right of it only the left one shows. Tapping the arrow makes the squad walk back until the
    /// chest is selected, and opening it removes the arrow.
    /// </summary>
    [Fact]
    public void an_arrow_points_back_to_a_reward_that_the_squad_has_run_past()
    {
        enter("item_box", "man_pistol");
        ui.battle_clear();
        run(3);
        Assert.Equal((false, false), (can_see("reward_left"), can_see("reward_right")));

        game.man_1_obj.X = ui.box_obj.Object.X + 3000;
        run(3);
        Assert.Equal((true, false), (can_see("reward_left"), can_see("reward_right")));

        tap("reward_left");                                  // leads there
        run(8);
        Assert.Equal(ui.box_obj.Object, ui.box_open_select_obj);
        ui.box_open();
        run(0.1);
        Assert.False(can_see("reward_left"));
    }

    /// <summary>
    /// The class at the start of the name decides: 5S is worth an arrow, 1N is not. Each row tries
    /// the same two places, so only the gear makes the difference.
    /// </summary>
    [Theory]
    [InlineData("5S_weap/man/roket_a_1_x_0/a10/b10/c10/skill", true)]
    [InlineData("1N_weap/man/pistol_a_1_x_0/a10", false)]
    public void an_arrow_points_to_the_best_gear_that_lies_out_of_sight_or_behind_the_way_on(string gear, bool is_shown)
    {
        enter("monster", "man_pistol");
        ui.battle_clear();
        item_manager items = item_manager.item_manager_sington;
        item_script found = items.item_item_script_list[0];
        found.item_drop(game.man_1_obj.Position - new Vector3(0, 2000, 0), items.empty_obj, text_view: false);        // nobody picks it up there
        // The name is given after the drop and carries the class that the arrow goes by.
        found.Object.Name = gear;
        run(3);
        // The boxes to choose from are hidden and the buttons of the way on are shown, so that
        // only the gear can call for the arrow, and the second place below really lies behind
        // something.
        game.box_select_manager_script.box_obj.Active = false;
        game.map_manager_map_script.clear_move_btn_set_obj.Active = true;
        run(0.1);
        Assert.False(can_see("reward_right"));

        // The first place is far outside the picture on the right. The second is inside it, but
        // covered by the way on.
        foreach (Vector3 place in new Vector3[] { new(3000, 0, 0), new(560, 200, 0) })
        {
            found.Object.Position = game.camera_obj.Position + place;
            run(0.1);
            Assert.Equal(is_shown, can_see("reward_right"));
        }
    }

    /// <summary>
    /// The sums before the battle are 10, 20 and 30. Giving up takes back the 5 iron and 5 dna
    /// gained in it, and the gold, the experience and the win that arrive later must change
    /// nothing. The second click on the way out is the impatient one.
    /// </summary>
    [Fact]
    public void a_battle_cannot_be_won_or_paid_for_once_it_is_given_up()
    {
        (game.gold_total, game.iron_total, game.dna_total) = (10, 20, 30);
        enter("monster", "man_pistol");
        game.iron_plus(5);
        game.dna_plus(5);
        int kills = game.kill_now;
        ui.canvas_battle_out_click();
        ui.canvas_battle_out_click();
        game.gold_plus(100);                                 // a coin that was still flying
        ui.exp_plus(100);
        ui.battle_clear();
        reach(states.map);
        Assert.Equal((10, 20, 30), (game.gold_total, game.iron_total, game.dna_total));
        Assert.Equal((false, 3), (ui_script.battle_clear_bool, game_manager.clear_map_int));
        Assert.True(game.kill_now < kills);                  // the battle's start had counted one
    }

    /// <summary>
    /// The prices are 300 gems and 3,000 gold. The exact price is enough, as 300 leaves 0, while
    /// one less buys nothing and takes nothing: 299 and 2,999 stay as they are.
    /// </summary>
    [Theory]
    [InlineData("item_gem", 300, 0, 0, 0)]
    [InlineData("item_gem", 299, 0, 299, 0)]
    [InlineData("pp_gold", 0, 3500, 0, 500)]
    [InlineData("pp_gold", 0, 2999, 0, 2999)]
    public void a_better_box_costs_what_it_says(string box, int gems, int gold, int gems_left, int gold_left)
    {
        enter("monster", "man_pistol");
        ui.battle_clear();
        // The sums are set only now, so that what the win itself brings cannot shift them.
        run(4);
        (game.gem_total, game.gold_total) = (gems, gold);
        ui.box_open_pop_click(box);
        run(0.1);
        Assert.Equal((gems_left, gold_left), (game.gem_total, game.gold_total));
    }

    [Fact]
    public void a_better_box_is_opened_even_if_a_dash_has_carried_the_leader_off_it()
    {
        enter("item_box", "man_pistol");
        ui.battle_clear();
        run(3);
        game.gem_total = 300;
        ui.box_open_select_obj = ui.box_obj.Object;
        ui.box_open_pop_open("item_gem");
        // What a dash does between the offer and the payment: no chest is selected any more. The
        // payment must still reach the chest for which the popup was opened, or 300 gems would be
        // gone for nothing.
        ui.box_open_select_obj = null;
        ui.box_open_pop_pay();
        Assert.Equal((0, "item_s", false), (game.gem_total, ui.box_obj.Object.Name, ui.box_obj.BoxCollider2D.Enabled));
    }

    /// <summary>
    /// A fade turns black and then clears. The second one starts from a half clear picture and must
    /// neither be swallowed nor be ended by what is left of the first: it is fully black after 0.4
    /// seconds and gone a second later.
    /// </summary>
    [Fact]
    public void a_fade_that_begins_while_another_clears_still_turns_black_and_clears()
    {
        run(2);
        game.all_black_start();
        run(1);                                              // half clear again
        game.all_black_start();
        run(0.4);
        Assert.Equal(1, game.all_black_obj_Image.Color.A);
        run(1);
        Assert.False(game.all_black_obj.Active);
    }

    [Fact]
    public void a_wreck_loses_the_stage_once_and_cannot_finish_it()
    {
        enter("car_front", "man_pistol");
        run(1);
        ui.car_hp_set(-1000);
        // A blow after the wreck must not start the loss again, and a win reported after it must
        // not count. The three seconds on the map leave time for a second way back to show itself.
        ui.car_hp_set(-5);
        ui.battle_clear();
        Assert.False(ui_script.battle_clear_bool);
        reach(states.map);
        run(3);
        Assert.Equal((states.map, 3), (game_manager.game_state, game_manager.clear_map_int));
    }

    [Fact]
    public void a_second_tap_does_not_start_a_second_battle()
    {
        // Entered through the setup itself, because the test needs the moment between the tap and
        // the street. The start of a battle counts a kill, so an unchanged count proves that the
        // second tap started nothing.
        new battle_setup("monster", 1, 3, false, 1, 0, 0, false, "man_pistol").enter();
        int kills = game.kill_now;
        run(0.2);
        ui.battle_btn_click();
        Assert.Equal(kills, game.kill_now);
        reach(states.battle);
        run(5);
        Assert.Equal(states.battle, game_manager.game_state);
    }

    [Fact]
    public void the_clear_does_not_call_a_left_battle_back()
    {
        enter("item_box", "man_pistol");
        ui.battle_clear();
        // Early enough that the chest has not come yet. If its arrival did not check whether the
        // battle is still on, it would turn up over the map.
        run(0.3);
        ui.canvas_battle_clear_click();
        reach(states.map);
        run(2);
        Assert.Equal((states.map, false), (game_manager.game_state, ui.box_obj.Object.Active));
    }

    /// <summary>
    /// Two presses, two seconds after the win, are too early and must not lead out, whether by key
    /// or by button. Once "home" can be seen, a single press is enough.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void a_won_battle_is_left_only_once_the_way_on_is_seen(bool by_key)
    {
        enter("boss", "man_pistol");
        ui.battle_clear();
        run(2);
        press();
        press();
        run(2);
        Assert.Equal((states.battle, true), (game_manager.game_state, can_see("battle_clear_pop/home")));

        press();
        reach(states.map);

        void press()
        {
            if (by_key) strike(Key.Escape);
            else tap("pause");
        }
    }

    /// <summary>Keys that were still meant for the fight.</summary>
    [Theory]
    [InlineData(0, 0.2)]
    [InlineData(0.9, 0.2)]
    [InlineData(0.3, 0.9)]
    public void nobody_leaves_before_the_chest_has_landed(double after, double then)
    {
        // Two keys at different moments after the win, for instance at 0.3 seconds and about 0.9
        // seconds later. Neither may leave the street, and neither may keep the chest or the way
        // on from coming.
        enter("iron_box", "man_pistol");
        run(1);
        ui.battle_clear();
        run(after);
        strike(Key.Escape);
        run(then);
        strike(Key.E);
        run(2);
        Assert.Equal((states.battle, true, true), (game_manager.game_state, ui.box_obj.Object.Active, can_see("battle_clear_pop/home")));
    }

    /// <summary>The end of a driving stage leads back to the map, but not out of the battle that has begun meanwhile.</summary>
    [Theory]
    [InlineData("monster")]
    [InlineData("car_front")]
    public void who_has_driven_on_is_not_called_back(string next)
    {
        enter("car_gold", "man_pistol");
        run(1);
        ui.battle_clear();
        run(1.1);                                            // the way back is about to begin
        // The next cell is put straight into the static selection, which the battle button then
        // starts. The return to the map from the driving stage is still pending at this moment and
        // must find that it is no longer wanted.
        map_script.map_select_string = next;
        ui.battle_btn_click();
        run(6);
        Assert.Equal((states.battle, false), (game_manager.game_state, game.map_manager_map_script.canvas_map.Active));
    }

    [Fact]
    public void boxes_that_come_too_late_leave_the_map_alone()
    {
        enter("monster_gate", "man_pistol");
        ui.battle_clear();
        run(0.1);
        // The boxes follow the win with a delay, so they fall due when the squad is already on the
        // map. Three seconds there are enough to see whether they still appear.
        ui.canvas_battle_out_click();                        // out at once, while the boxes are still to come
        reach(states.map);
        run(3);
        Assert.Equal((false, false), (ui.canvas_battle_clear_pop.Active, game.box_select_manager_script.box_obj.Active));
    }

    /// <summary>
    /// Each window returns to the one below it: from the squad check to the choice of the cell, and
    /// from there to the street. Time stands still in between, so the last step must also set it
    /// going and bring back the shot button.
    /// </summary>
    [Fact]
    public void a_look_at_the_squad_on_the_way_to_the_next_cell_leads_back_into_the_battle()
    {
        map_script map = game.map_manager_map_script;
        enter("monster", "man_pistol");
        win_beside("monster");
        run(1);
        tap("right/go");
        tap("man_1");
        Assert.Equal((states.player_chk, 0), (game_manager.game_state, Time.Scale));
        ui.canvas_close("player_chk");
        Assert.True(map.map_select_pop.Active);
        tap("map_select_pop/window/close");
        Assert.Equal((states.battle, 1, true), (game_manager.game_state, Time.Scale, ui.battle_shot_btn.Active));
    }

    /// <summary>The battle is won, and all cells around are of one kind.</summary>
    void win_beside(string cell)
    {
        // With one kind of cell everywhere, it does not matter which way a test taps. The icons
        // are read from this string, so it is replaced first and the battle is won after that.
        game_manager.map_now_string = new zone_map(Enumerable.Repeat(cell, map_cell.count)).ToString();
        game.map_manager_map_script.map_icon_first_set();
        ui.battle_clear();
        run(5);
        ui.clear_btn_show();
    }

    /// <summary>
    /// Looking at a driving stage changes the static selection, but driving begins only when the
    /// squad goes there. Closing the popup has to restore the old cell, as the won street goes on
    /// using it.
    /// </summary>
    [Fact]
    public void a_look_at_a_driving_stage_leaves_the_won_battle_as_it_was()
    {
        map_script map = game.map_manager_map_script;
        enter("monster", "man_pistol");
        win_beside("car_gold");
        run(1);
        map.map_select_open_clear_move("left");
        tap("right/go");
        Assert.Equal(("car_gold", false), (map_script.map_select_string, player_control_script.driving_bool));
        tap("map_select_pop/window/close");
        Assert.Equal(("monster", false), (map_script.map_select_string, player_control_script.driving_bool));
    }

    [Fact]
    public void coins_in_the_air_are_worth_no_more_on_the_way_to_a_street_of_gold()
    {
        enter("monster", "man_pistol");
        win_beside("car_gold");
        run(1);
        // Brought to zero, so that the final sum is what the ten coins are worth.
        game.gold_plus(-game.gold_total);
        tap("right/go");
        for (int i = 0; i < 10; i++) item_manager.item_manager_sington.item_drop("gold", game.man_1_obj.X, game.man_1_obj.Y, game.man_1_obj.Y);
        // Going on collects the coins that still fly. They have to be counted before the driving
        // stage begins: ten coins make 10, and any larger sum would mean that they were paid at
        // the rate of the street of gold.
        tap("map_select_pop/window/go");
        Assert.Equal((10, true), (game.gold_total, player_control_script.driving_bool));
    }

    /// <summary>Nobody finds it again in cleared cells. What the unfinished battle has brought is not won yet.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void what_was_won_and_paid_for_on_the_way_straight_on_outlives_the_program(bool killed)
    {
        enter("boss", "man_pistol");
        win_beside("monster");
        // The better chest costs 3,000 of these 3,050. What is left, with the coins of the win,
        // must therefore lie between 50 and 3,050, which the check below uses as proof of the
        // payment.
        game.gold_plus(3050);
        ui.box_open_select_obj = ui.box_obj.Object;
        ui.box_open_pop_open("item_gold");
        ui.box_open_pop_pay();
        run(3);
        ui.clear_btn_show();
        run(1);
        tap("right/go");
        tap("map_select_pop/window/go");
        // The state is still that of the old battle at first, so waiting for the battle alone
        // would end at once. The walk in between marks the new one.
        reach(states.walk_start);
        reach(states.battle);
        (int gold, int gear) = (game.gold_total, gear_found);
        Assert.True(gold is >= 50 and < 3050 && gear > 0);

        // Earned in the unfinished battle and therefore missing after the restart. When the
        // program is killed, no loss of focus comes first, so everything else must have been
        // stored on the way here.
        game.gold_plus(700);
        if (!killed) Simulation.LoseFocus();
        start();
        Assert.Equal((gold, gear), (game.gold_total, gear_found));
    }

    /// <summary>A pause under the darkness could never be ended.</summary>
    [Fact]
    public void whoever_leaves_the_window_on_the_way_to_the_next_cell_arrives()
    {
        map_script map = game.map_manager_map_script;
        enter("monster", "man_pistol");
        win_beside("monster");
        map.map_select_open_clear_move("left");
        tap("right/go");
        tap("map_select_pop/window/go");
        // Focus is lost and regained in each of 120 frames, about two seconds, so no moment of the
        // way is left out. A pause that does open in the light is closed as a player would do it.
        for (int i = 0; i < 120; i++)
        {
            Simulation.LoseFocus();
            Simulation.GainFocus();
            Simulation.Frame();
            if (!game.all_black_obj.Active && Time.Scale == 0) tap("battle_out_btn_close_text");
        }
        run(5);
        Assert.Equal((1f, false), (Time.Scale, game.all_black_obj.Active));
    }

    /// <summary>The faces of the squad that has just arrived would lie on the map's way back.</summary>
    [Fact]
    public void whoever_leaves_as_the_squad_arrives_finds_the_map_as_it_was()
    {
        enter("monster", "man_pistol");
        run(3);
        // Makes the battle button continue on foot from the won street instead of from the map.
        ui.walk_battle_in_chk_bool = true;
        ui.battle_btn_click();
        reach(states.walk_start);
        reach(states.battle);
        ui.canvas_battle_out_click();
        reach(states.map);
        run(2);
        // Escape is the probe: it opens the question about leaving the map only if nothing of the
        // squad's arrival has been left over it.
        strike(Key.Escape);
        Assert.True(ui.map_out_pop.Active);
    }

    /// <summary>A boss that fell counts as one, however soon the battle is left.</summary>
    [Theory]
    [InlineData("boss", true)]
    [InlineData("monster", false)]
    public void a_win_is_counted_as_what_it_was(string cell, bool is_boss)
    {
        enter(cell, "man_pistol");
        ui.battle_clear();
        ui.canvas_battle_out_click();
        reach(states.map);
        run(2);
        Assert.Equal((is_boss, is_boss ? 0 : 1), (game.achieve_manager_achieve_script.day_achieve_boss_kill_bool, achieve_script.achieve_stage_clear));
    }

    [Fact]
    public void nobody_asks_for_a_revival_in_a_battle_that_has_been_left()
    {
        enter("monster", "man_pistol");
        game.man_1_hunter_script.hp_now = 0;
        game.game_over_start();
        // The question about the revival comes some time after the fall. The squad leaves before
        // that, so it would appear over the map if it did not look at the state again.
        run(0.2);
        ui.canvas_battle_out_click();
        reach(states.map);
        run(1);
        Assert.False(ui.canvas_battle_die_pop.Active);
    }

    /// <summary>The pause would lie under the darkness, and hold the time in which the answers come.</summary>
    [Theory]
    [InlineData(0.5, true)]
    [InlineData(1.5, false)]
    public void whoever_leaves_the_window_while_the_leader_falls_is_still_asked(double seconds, bool is_paused)
    {
        enter("monster", "man_pistol");
        game.man_1_hunter_script.hp_now = 0;
        game.game_over_start();
        // After half a second the pause still opens and has to be closed first. After one and a
        // half the picture is dark, no pause may come, and the question must appear without help.
        run(seconds);
        Simulation.LoseFocus();
        Simulation.GainFocus();
        run(0.1);
        if (is_paused) tap("battle_out_btn_close_text");
        run(3);
        tap("player_chk_revive_btn_yes_text");
        run(1);
        Assert.True(game.man_1_hunter_script.hp_now > 0);
    }

    /// <summary>Its close would let the battle go on under the pause or the squad check.</summary>
    [Theory]
    [InlineData("pause")]
    [InlineData("top_hp/man_1")]
    public void a_find_is_announced_after_the_pause(string pause)
    {
        achieve_script achievements = game.achieve_manager_achieve_script;
        enter("monster", "man_pistol");
        run(1);
        tap(pause);
        // Requested while time stands still. It has to wait, because closing it sets time going
        // again, which would run the battle behind the open window.
        achievements.achieve_pop_start("artifact_1");
        run(1);
        Assert.Equal((false, 0), (achievements.pop_achieve.Active, Time.Scale));
        strike(Key.Escape);
        run(1);
        Assert.True(achievements.pop_achieve.Active);
        achievements.achieve_pop_close();
        Assert.Equal((states.battle, 1), (game_manager.game_state, Time.Scale));
    }

    /// <summary>What comes a second after a win or a fall, when a pause begins in the very frames in which it is due.</summary>
    [Theory]
    [InlineData("item_box", Key.B)]
    [InlineData("monster", Key.B)]
    [InlineData("monster", Key.Escape)]
    public void what_is_due_as_a_pause_begins_comes_after_it(string cell, Key pause)
    {
        // What follows a win or a fall is due after about 60 frames. The six rounds put the pause
        // right before, on and right after that frame, from 0.95 to 1.03 seconds.
        for (int frame = 57; frame <= 62; frame++)
        {
            enter(cell, "man_pistol");
            run(1);
            if (cell == "item_box") ui.battle_clear();
            else
            {
                game.man_1_hunter_script.hp_now = 0;
                game.man_1_hunter_script.die_start();
            }
            run(frame / 60.0);
            strike(pause);
            rest();
            // In some rounds the awaited window may win the race and no pause opens. Escape is
            // only struck when time really stands still.
            if (Time.Scale == 0) strike(Key.Escape);
            run(2);
            Assert.True(cell == "item_box" ? ui.box_obj.Object.Active : can_see("player_chk_revive_btn_yes_text"), $"lost by a pause in frame {frame}");
            // Each round begins with the game started anew, so that nothing is carried over from
            // the one before.
            start();
        }
    }

    /// <summary>The letters of the win are seen first. Whoever is too impatient for them hears the hunter at once.</summary>
    [Theory]
    [InlineData("inven", 0.1)]
    [InlineData("inven", 0.52)]
    [InlineData("inven", 2)]
    [InlineData("top_hp/man_1", 1)]
    [InlineData("pause", 0.1)]
    [InlineData("pause", 2)]
    public void a_rescued_hunter_is_heard_before_the_squad_leaves(string button, double after)
    {
        enter("hunter_girl_uzi", "man_pistol");
        run(1);
        ui.battle_clear();
        run(after);
        tap(button);
        rest();
        // Closes what the tap may have opened. At other moments the same button only hurries the
        // letters, and then there is nothing to close.
        if (Time.Scale == 0) strike(Key.Escape);
        run(3);
        tap("hunter_call_pop/window/come");
        while (!game.box_select_manager_script.is_choosing) tap("pause");
        // By now the impatient taps have gone on until the boxes were there to choose from. The
        // hunter must stand in the second place and the squad must still be on the street.
        run(3);
        Assert.Equal((states.battle, "girl_uzi", true), (game_manager.game_state, game.man_2_string, game.box_select_manager_script.box_obj.Active));
    }

    [Fact]
    public void a_find_that_is_closed_leaves_the_pause_alone()
    {
        achieve_script achievements = game.achieve_manager_achieve_script;
        enter("monster", "man_pistol");
        run(2);
        achievements.achieve_pop_start("artifact_1");
        run(1);
        // The pause comes up while the find is shown. Closing the find would normally set time
        // going, but here the pause still holds it at 0, and only the pause may end that.
        Simulation.LoseFocus();
        Simulation.GainFocus();
        achievements.achieve_pop_close();
        Assert.Equal((0, true), (Time.Scale, can_see("battle_out_btn_close_text")));
        tap("battle_out_btn_close_text");
        Assert.Equal((1, states.battle), (Time.Scale, game_manager.game_state));
    }

    /// <summary>
    /// The win shows what was gained since the battle began: 70 before the pause and 7 after it
    /// make +77. If the pause took a new starting sum, only +7 would be left.
    /// </summary>
    [Fact]
    public void a_pause_in_a_fight_does_not_shorten_what_the_win_counts()
    {
        enter("monster", "man_pistol");
        run(1);
        game.gold_plus(70);
        strike(Key.Escape);
        rest();
        strike(Key.Escape);
        game.gold_plus(7);
        ui.battle_clear();
        run(2);
        Assert.Contains("+77", win_show.win_show_singleton.won_text.Select(static label => label.Text));
    }

    [Fact]
    public void whoever_looks_into_the_bag_while_the_car_leaves_stays_in_the_bag()
    {
        enter("monster", "man_pistol");                      // the car is still racing away
        // Opened while the arrival is still running. Its end must not set the state to battle
        // behind the open bag, or closing the bag would find the wrong state.
        ui.canvas_open("inven");
        run(0.5);
        Assert.Equal(states.inven, game_manager.game_state);
        ui.canvas_close("inven");
        Assert.Equal((states.battle, 1), (game_manager.game_state, Time.Scale));
    }

    /// <summary>
    /// Level 3 needs 1,200. The two bonuses are added before they are taken off: 10 + 20 = 30
    /// percent leave 840, whereas one after the other they would leave 864.
    /// </summary>
    [Theory]
    [InlineData(3, 0, 0, 1200)]
    [InlineData(3, 10, 20, 840)]
    public void bonuses_shorten_the_way_to_the_next_level(int level, int team, int book, int exp)
    {
        (game.kill_lv, game.exp_now, game_manager.zone_now_int) = (level, 0, 0);
        team_lvup_script.team_lv_pp_get = team;
        supply_script.supply_plus_20_exp = book;
        ui.exp_next_set();
        // Each gain is raised by the book's 20 points, so 819 counts as 839, one short of 840.
        // With the book put away, the last point is just one point and brings the level.
        ui.exp_plus(exp - book - 1);
        Assert.Equal(level, game.kill_lv);
        supply_script.supply_plus_20_exp = 0;
        ui.exp_plus(1);
        Assert.Equal(level + 1, game.kill_lv);
    }

    [Fact]
    public void who_joins_is_let_out_beside_the_leader_and_has_something_to_say()
    {
        // The whole stored entry, name and gear together, is what has to end up in the squad, and
        // not the bare name.
        const string friend = "girl_uzi*4S_weap/girl/uzi_a_1_x*1S_armo_a_1_x";
        game_manager.hunter_get_string = $"man_pistol,{friend}";
        enter("hunter_girl_uzi", "man_pistol");
        ui.friend_come("hunter_girl_uzi");
        run(4);
        Assert.Equal(friend, game.man_2_string);             // in what he wears
        Assert.True(ui.friend_come_left_obj.Active && ui.friend_come_left_Text.Text != "");
        // The arrival is left unfinished on purpose: after the way back its flag has to be cleared
        // and the car has to be gone.
        ui.canvas_battle_out_click();
        reach(states.map);
        run(4);
        Assert.Equal((false, false), (ui_script.friend_come_ing_bool, game.car_obj.Active));
    }

    /// <summary>However early the squad goes on, he is with it, and his arrival stays on the street.</summary>
    [Theory]
    [InlineData(0.1, states.map)]
    [InlineData(0.1, states.map_select)]
    [InlineData(1.9, states.map_select)]
    [InlineData(2.6, states.map)]
    public void who_was_rescued_comes_along_with_those_who_leave_at_once(double seconds, string then)
    {
        enter("hunter_girl_uzi", "man_pistol");
        ui.battle_clear();
        // Asks ten times a second for at most ten seconds, as the moment of the call depends on
        // what the win shows first.
        for (int tenths = 0; tenths < 100 && !can_see("hunter_call_pop"); tenths++) run(0.1);
        tap("come");
        run(seconds);
        ui.clear_btn_show();                                 // as at the end of the street
        run(0.9);
        tap("battle_clear_pop/home");
        reach(states.map);
        // Set by hand for a player who has already chosen the next cell. What is left of the
        // arrival must cope with both states, not only with the plain map.
        game_manager.game_state = then;
        run(4);
        Assert.StartsWith("girl_uzi", game.man_2_string);
        Assert.Equal(game.man_2_hunter_script.hp_max, game.man_2_hunter_script.hp_now);
        // Equal values alone would also pass with 0 of 0.
        Assert.True(game.man_2_hunter_script.hp_now > 0);
        Assert.Equal((false, false, false, false),
            (ui_script.friend_come_ing_bool, ui_script.friend_first_hp_full_bool, game.car_obj.Active, ui.top_man_set[1].obj.Active));
    }

    /// <summary>His cell is cleared: nobody would find him there again.</summary>
    /// <param name="seconds">After the victory, or after the answer.</param>
    [Theory]
    [InlineData("", 0, true)]
    [InlineData("", 0.5, false)]
    [InlineData("", 8, false)]
    [InlineData("", 8, true)]
    [InlineData("come", 0.1, false)]
    [InlineData("come", 2, true)]
    [InlineData("come", 5, false)]
    [InlineData("points", 0.1, false)]
    public void a_rescued_hunter_outlives_the_program(string answer, double seconds, bool killed)
    {
        enter("hunter_girl_uzi", "man_pistol", "man_bomb");
        game_manager.map_now_string = new zone_map(Enumerable.Repeat("no_way", map_cell.count)).ToString();
        game.map_manager_map_script.map_icon_first_set();
        game_manager.hunter_get_string = $"man_pistol,man_bomb,girl_uzi*{uzi}";
        ui.battle_clear();
        if (answer != "")
        {
            for (int tenths = 0; tenths < 100 && !can_see("hunter_call_pop"); tenths++) run(0.1);
            tap($"hunter_call_pop/window/{answer}");
        }
        run(seconds);
        // A lost focus gives the game a last chance to store. A killed program gets none, so in
        // those rows everything must have been stored before.
        if (!killed) Simulation.LoseFocus();

        start();
        Assert.True(can_see("map_load_pop"));
        Assert.Equal(answer == "points" ? "" : $"girl_uzi*{uzi}", game.man_3_string);
        if (answer != "points") Assert.Equal(game.man_3_hunter_script.hp_max, game.man_3_hunter_script.hp_now);
        else Assert.InRange(game.power_point_now, 2, 4);
    }

    const string uzi = "4N_weap/girl/uzi_a_1_x_0/a10/b10/c10/skill";

    // ---- what has been opened or paid for

    int gear_found => inven_script.inven_item_count;

    /// <summary>The leader stands at the boss's chest.</summary>
    void reach_chest(string cell)
    {
        enter(cell, "man_pistol");
        ui.battle_clear();
        run(3);
        // The leader is put there directly, and the moment after it lets the touch be noticed,
        // which selects the chest for the key E.
        game.man_1_obj.Position = ui.box_obj.Object.WorldPosition;
        run(0.3);
    }

    [Theory]
    [InlineData(0.15)]
    [InlineData(0.45)]
    [InlineData(0.7)]
    [InlineData(0.9)]
    public void a_second_press_at_a_chest_does_not_leave_it(double seconds)
    {
        reach_chest("boss");
        int before = gear_found;
        strike(Key.E);
        // The second press falls at different points between the lid and the last piece in the
        // air. The gear counted at the end shows that the first press did open the chest.
        run(seconds - 0.1);
        strike(Key.E);
        run(3);
        Assert.Equal(states.battle, game_manager.game_state);
        Assert.True(gear_found > before);
    }

    /// <summary>"GO ON" waits until nothing is in the air, answers as soon as it is seen, and comes for every kind of chest.</summary>
    [Theory]
    [InlineData("boss", "", false)]
    [InlineData("boss", "", true)]
    [InlineData("gold_box", "", false)]
    [InlineData("gold_box", "", true)]
    [InlineData("boss", "item_gem", false)]
    [InlineData("boss", "item_gem", true)]
    public void the_way_on_answers_as_soon_as_it_is_seen(string cell, string better, bool was_there)
    {
        reach_chest(cell);
        // Here the way on is visible before the chest is opened. It has to step back while the
        // reward flies; if it stayed, the wait below would end at once and the check after it
        // would fail.
        if (was_there) ui.clear_btn_show();
        game.gem_total = 300;
        if (better == "") strike(Key.E);
        else
        {
            ui.box_open_pop_open(better);
            ui.box_open_pop_pay();
            run(0.1);
        }
        // Steps by single frames, at most 600, to stop at the very first one that shows the way
        // on. Enter is struck in that state, without any further delay, and must work.
        for (int frames = 0; frames < 600 && !can_see("battle_clear_pop/home"); frames++) Simulation.Frame();
        Assert.False(item_manager.item_manager_sington.is_pouring, "it can be left while the reward is in the air");

        strike(Key.Enter);
        reach(states.map);
    }

    /// <summary>What still lies there would be lost. Whoever presses on and on gets away all the same.</summary>
    [Theory]
    [InlineData(Key.E)]
    [InlineData(Key.Enter)]
    public void a_press_before_the_way_on_came_is_not_meant_for_it(Key key)
    {
        enter("boss", "man_pistol");
        ui.battle_clear();
        run(3);
        // This press and the one shortly after the way on came both belong to what was done
        // before. Only someone who goes on pressing at short intervals, three more times here,
        // gets away.
        strike(key);
        ui.clear_btn_show();
        run(0.3);
        strike(key);
        Assert.Equal(states.battle, game_manager.game_state);

        for (int i = 0; i < 3; i++)
        {
            run(0.1);
            strike(key);
        }
        Assert.NotEqual(states.battle, game_manager.game_state);
    }

    /// <summary>The key that opens is the key that goes on.</summary>
    [Theory]
    [InlineData("search")]
    [InlineData("monster")]
    public void a_second_press_does_not_leave_what_the_first_has_opened(string cell)
    {
        enter(cell, "man_pistol");
        run(3);
        // Just enough for one supply at the price of 4 set below, so the first press can buy and a
        // second one could not.
        game.power_point_now = 4;
        if (cell == "monster")
        {
            game.monster_all_hide();
            ui_script.battle_clear_bool = true;
            game.box_select_manager_script.box_show("supply");
            run(5);
            // All boxes get the same content and price, so it does not matter what was drawn for
            // them.
            foreach (choice_box box in game.box_select_manager_script.boxes) (box.what_string, box.cost) = ("supply_9_def", 4);
        }
        SceneObject heap = cell == "monster" ? game.box_select_manager_script.stands[1].Object : game.bg_obj_bg_manager.search_dummy_obj;
        game.man_1_obj.Position = heap.WorldPosition;
        run(0.3);
        ui_script.battle_clear_bool = true;
        ui.clear_btn_show();
        run(1);
        strike(Key.E);
        // A disabled collider shows that the first press was used by the heap or the stand.
        // Without this check the test would also pass if the key had done nothing.
        Assert.False(heap.Get<Collider>()!.Enabled, "nothing was opened");
        run(0.35);
        strike(Key.E);
        Assert.Equal(states.battle, game_manager.game_state);
    }

    /// <summary>Whoever is gone before the lid is up, or while all is in the air, gets it as well.</summary>
    [Theory]
    [InlineData("boss", 0)]
    [InlineData("boss", 0.6)]
    [InlineData("gold_box", 0)]
    [InlineData("gold_box", 0.6)]
    public void what_comes_out_of_a_chest_reaches_those_who_have_left(string cell, double seconds)
    {
        reach_chest(cell);
        (int gear, int gold) = (gear_found, game.gold_total);
        // Opened and left at once, or while the pieces fly. Gear has to show up in the bag, and a
        // chest of gold has to pay 7 to 16, although nobody stood there to pick it up.
        ui.box_open();
        run(seconds);
        ui.canvas_battle_out_click();
        reach(states.map);
        if (cell == "boss") Assert.True(gear_found > gear);
        else Assert.InRange(game.gold_total - gold, 7, 16);

        run(3);
        // Credited pieces must also leave the scene; one that still lay there could be taken a
        // second time.
        Assert.DoesNotContain(item_manager.item_manager_sington.item_obj_list, static pickup => pickup.Active);
    }

    /// <summary>The payment is stored then, and so must be what it was for. Whoever only looks away finds the rest as it was.</summary>
    [Theory]
    [InlineData("chest", 0)]
    [InlineData("chest", 0.5)]
    [InlineData("chest", 1.2)]
    [InlineData("supply", 0)]
    [InlineData("supply", 0.6)]
    public void what_is_paid_for_on_a_won_street_outlives_the_program(string what, double seconds)
    {
        reach_chest("boss");
        box_select_manager boxes = game.box_select_manager_script;
        int gear = gear_found;
        if (what == "chest")
        {
            game.gem_total = 300;
            ui.box_open_select_obj = ui.box_obj.Object;
            ui.box_open_pop_open("item_gem");
            tap("shop_box_1_btn_text");
        }
        else
        {
            boxes.box_show("ran");
            run(4);
            // Given after the boxes have come, so that the price is certainly covered, and the
            // content is fixed in the next line because these boxes are drawn at random.
            game.power_point_now = 50;
            boxes.boxes[1].what_string = "supply_1_atk";
            boxes.select_drop("select_box_1");
        }
        run(seconds);
        // Losing the focus is what stores here. The values are then read from Settings as a
        // restart would find them: the payment and what it bought must both be there, at whatever
        // point of the opening this happened.
        Simulation.LoseFocus();
        if (what == "chest") Assert.Equal((0, true), (Settings.GetInt("GEM_TOTAL"), Settings.GetString("INVEN_STRING").Contains("4")));
        else Assert.Equal((game.power_point_now, "supply_1_atk,"), (Settings.GetInt("POWER_POINT_NOW"), Settings.GetString("SUPPLY_STRING")));

        int found = gear_found;
        Simulation.GainFocus();
        run(3);
        // What was stored early is still to be seen falling once the focus is back. The same count
        // as before proves that it is not given a second time when it lands.
        Assert.Equal((states.battle, found, false), (game_manager.game_state, gear_found, items_fly));
    }

    static bool items_fly => item_manager.item_manager_sington.is_pouring;

    /// <summary>Nor does it count against them that it lands while the picture goes dark.</summary>
    [Fact]
    public void what_is_in_the_air_when_the_squad_leaves_comes_along()
    {
        reach_chest("boss");
        ui.box_open();
        item_script[] thrown;
        do
        {
            run(0.02);
            // Gear is told from coins by the slash in its name. Only pieces that are active and
            // still in the air are kept, and the list is taken anew every 0.02 seconds.
            thrown = [.. item_manager.item_manager_sington.item_item_script_list.Where(static pickup => pickup is { Object.Active: true, is_in_the_air: true } && pickup.Object.Name.Contains('/'))];
        }
        while (!thrown.Any(static pickup => pickup.Object.Y <= pickup.remember_start_y_pos));
        // The names are written down now, since the pickups themselves change once they are
        // collected.
        string[] gear = [.. thrown.Select(static pickup => pickup.Object.Name)];
        // Without the collider nothing can be picked up by touch, so leaving is the only way for
        // the gear to reach the bag.
        game.player_control_obj_player_control_script.item_get_col_CircleCollider2D.Enabled = false;         // nobody stands below it
        ui.canvas_battle_clear_click();
        reach(states.map);
        Assert.All(gear, each => Assert.Contains(each, game.inven_manager_inven_script.inven_all_string_list));
    }

    /// <summary>Closing the bag once too often is not a farewell to what still lies there.</summary>
    [Theory]
    [InlineData(0.5, states.battle)]
    [InlineData(1, states.battle_out)]
    public void whoever_closes_the_bag_on_a_won_street_stays_there(double seconds, string then)
    {
        // The way on is shown, so Escape would mean leaving. The first one only closes the bag;
        // another after half a second is still taken for the bag, and one after a full second
        // really leads out.
        reach_chest("boss");
        ui.clear_btn_show();
        run(2);
        strike(Key.B);
        rest();
        strike(Key.Escape);
        Assert.Equal(states.battle, game_manager.game_state);
        run(seconds - 0.05);
        strike(Key.Escape);
        Assert.Equal(then, game_manager.game_state);
    }

    /// <summary>Nor is closing the popup that came over it.</summary>
    [Theory]
    [InlineData(Key.Escape)]
    [InlineData(Key.Enter)]
    [InlineData(Key.E)]
    public void whoever_closes_an_achievement_on_a_won_street_stays_there(Key key)
    {
        reach_chest("boss");
        // Beside the chest the keys would open it. Far away from it they can only mean the way on,
        // which makes a wrong exit visible.
        game.man_1_obj.X += 1500;                            // where the keys mean the way on
        ui.clear_btn_show();
        run(3);
        game.achieve_manager_achieve_script.achieve_pop_start("artifact_7");
        run(4);
        Assert.True(game.achieve_manager_achieve_script.pop_achieve.Active);
        strike(key);
        run(0.45);
        // Struck 0.45 seconds after the popup was closed, when it may still have been meant for
        // the popup. After a rest the same key must lead out, so the delay does not block for
        // good.
        strike(key);
        Assert.Equal((false, states.battle), (game.achieve_manager_achieve_script.pop_achieve.Active, game_manager.game_state));

        rest();
        strike(key);
        Assert.NotEqual(states.battle, game_manager.game_state);
    }

    // ---- with a pad

    [Fact]
    public void a_dash_never_leaves_the_street_and_a_button_of_its_own_does()
    {
        enter("monster", "man_pistol");
        Input.UsesPad = true;
        ui.battle_clear();
        run(5);
        // Nothing to choose or to open is left nearby, so both keys that follow can only concern
        // the way on.
        game.box_select_manager_script.box_obj_hide();
        run(0.1);
        ui.clear_btn_show();
        run(1);
        strike(Key.Space);
        run(1);
        Assert.Equal(states.battle, game_manager.game_state);
        strike(Key.E);                                       // what the pad's shoulder button sends
        reach(states.map);
    }

    /// <summary>Whoever presses his skills on and on decides nothing, and still gets out.</summary>
    [Theory]
    [InlineData("fallen", "battle_die_pop", Key.Space)]
    [InlineData("cards", "map_supply_pop", Key.Escape)]
    public void no_skill_button_answers_what_opens_during_a_fight(string what, string pop, Key answer)
    {
        enter("monster", "man_pistol");
        Input.UsesPad = true;
        // With this switch on, the cards open by themselves after the win. In the other row the
        // question after a fall opens, and there it has to be off.
        map_script.auto_on_off_bool = what == "cards";
        game.power_point_now = 20;
        if (what == "cards") ui.battle_clear();
        else
        {
            game.man_1_hunter_script.hp_now = 0;
            game.game_over_start();
        }
        for (int i = 0; i < 30; i++)
        {
            // The three buttons take turns for 30 presses, which begin before the window opens and
            // go on after it. It must still be there at the end, with all 20 points unspent.
            strike(i % 3 == 0 ? Key.PadX : i % 3 == 1 ? Key.PadY : Key.Back);
            run(0.1);
        }
        run(1);
        Assert.Equal((true, 20), (can_see(pop), game.power_point_now));

        // The proper button has to work right after all those ignored ones, so the window cannot
        // simply be deaf.
        strike(answer);
        run(1);
        Assert.Equal((false, states.battle), (can_see(pop), game_manager.game_state));
    }

    /// <summary>The button of the dash also says yes.</summary>
    [Fact]
    public void whoever_dashes_on_buys_nothing_from_cards_that_have_come_by_themselves()
    {
        enter("monster", "man_pistol");
        Input.UsesPad = map_script.auto_on_off_bool = true;
        game.power_point_now = 20;
        ui.battle_clear();
        // Time counts only while the cards can be seen, at 0.2 a round, so the dashing goes on for
        // about two seconds after they have come, however long they took.
        for (double shown = 0; shown < 2; shown += can_see("map_supply_pop") ? 0.2 : 0)
        {
            strike(Key.Space);
            run(0.1);
        }
        Assert.Equal((true, 20), (can_see("map_supply_pop"), game.power_point_now));

        // Once the button has been at rest, one press is an answer again. It may buy something or
        // close the cards, and either is enough here.
        run(3);
        strike(Key.Space);
        run(1);
        Assert.True(game.power_point_now < 20 || !can_see("map_supply_pop"), "the pad answers no cards");
    }

    /// <summary>
    /// The pause was asked for by the player, so the back button may close it. Windows that open by
    /// themselves during a fight ignore the same button.
    /// </summary>
    [Fact]
    public void what_the_player_opens_in_a_fight_closes_with_the_pads_back_button()
    {
        enter("monster", "man_pistol");
        Input.UsesPad = true;
        run(1);
        strike(Key.Escape);
        Assert.Equal(0, Time.Scale);
        rest();
        strike(Key.Back);
        Assert.Equal(1, Time.Scale);
    }
}
