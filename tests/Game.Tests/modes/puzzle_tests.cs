/*
 * Plays the gate puzzle of a puzzle_lock battle: entering the code, closing and reopening the
 * lock, reading the hint, and pausing or leaving while the door opens. All tests but the last
 * begin with at_the_gate, which enters a battle with a chosen code and opens the lock. Success
 * shows in battle_clear_bool and in clear_map_int, which goes from 3 to 4.
 */
using Engine;
using Game;

public class puzzle_tests : mode_test
{
    puzzle_script puzzle => game.puzzle_manager_puzzle_script;
    bg_manager stage => game.bg_obj_bg_manager;
    float door => stage.puzzle_door_up.Y;

    /// <summary>The leader stands before a gate with this code.</summary>
    void at_the_gate(string code)
    {
        // The code travels inside the map string, which has to be in place before the battle is
        // entered.
        game_manager.map_now_string = $"clear_view,puzzle_lock_{code}_view,no_way,";
        new battle_setup("puzzle_lock", zone: 1, cleared: 3, hard: false, level: 1, gear: 0, seconds: 0, auto: false, "man_pistol").enter();
        reach("battle");
        run(3);
        puzzle.puzzle_lock_open();
        run(1);
    }

    void press(string buttons)
    {
        foreach (string button in buttons.Split(' ')) tap(button);
    }

    /// <summary>
    /// In arrow_1211 each digit is a number of presses, so dial 2 needs two. In string_0000 nine
    /// presses leave dial 1 wrong and the tenth brings it round to 0. Toggles start at 2 and flip
    /// to 1, so 122221 takes toggles 1 and 6. key_100 wipes the 9 typed before it, and a 5 after
    /// the right code changes nothing.
    /// </summary>
    [Theory]
    [InlineData("number_4071", "key_4 key_0 key_7 key_1", true)]
    [InlineData("number_4071", "key_4 key_0 key_7 key_2", false)]
    [InlineData("number_4071", "key_9 key_100 key_4 key_0 key_7 key_1 key_5", true)]
    [InlineData("arrow_1211", "dial_1 dial_2 dial_2 dial_3 dial_4", true)]
    [InlineData("arrow_1211", "dial_1 dial_2 dial_2 dial_3 dial_4 dial_4", false)]
    [InlineData("string_0000", "dial_1 dial_1 dial_1 dial_1 dial_1 dial_1 dial_1 dial_1 dial_1", false)]
    [InlineData("string_0000", "dial_1 dial_1 dial_1 dial_1 dial_1 dial_1 dial_1 dial_1 dial_1 dial_1", true)]
    [InlineData("oxselect_122221", "toggle_1 toggle_6", true)]
    [InlineData("updown_222222", "toggle_3 toggle_3", true)]
    [InlineData("updown_222222", "toggle_3", false)]
    public void the_right_code_opens_the_door(string code, string buttons, bool opens)
    {
        at_the_gate(code);
        press(buttons);
        run(8);
        Assert.Equal((opens, !opens, opens ? 4 : 3), (ui_script.battle_clear_bool, puzzle.puzzle_lock_set_obj.Active, game_manager.clear_map_int));
    }

    [Fact]
    public void a_code_that_is_known_by_heart_opens_as_well()
    {
        at_the_gate("number_4071");
        puzzle.puzzle_lock_open();                           // still on its way up
        // The digits go straight to the script with no time run since the reopening, so they have
        // to count before the lock has arrived.
        foreach (int digit in (int[])[4, 0, 7, 1]) puzzle.puzzle_number_click(digit);
        run(8);
        Assert.True(ui_script.battle_clear_bool);
    }

    [Fact]
    public void a_lock_that_is_closed_begins_anew()
    {
        at_the_gate("number_4071");
        game.man_1_obj.X = bg_manager.bg_limit_right;
        run(1);
        press("key_4 key_0 puzzle_lock/close");
        Assert.Equal((false, true), (puzzle.puzzle_lock_set_obj.Active, ui.canvas_control_ui.Active));
        run(2);
        Assert.False(puzzle.puzzle_lock_set_obj.Active);
        strike(Key.D, 2);                                    // on toward the gate
        // With the 4 and 0 from before the closing these would complete 4071; the gate stays shut
        // because closing dropped them.
        press("key_7 key_1");
        run(3);
        Assert.False(ui_script.battle_clear_bool);
    }

    [Fact]
    public void the_paper_can_be_read_at_the_lock_and_the_gate_asks_again()
    {
        at_the_gate("number_4071");
        game.man_1_obj.X = stage.puzzle_lock_area.WorldPosition.X;
        run(1);
        tap("puzzle_hint_lock");
        run(1);
        Assert.True(can_see("puzzle_hint_number"));
        tap("puzzle_hint/close");
        // Closing the paper leads back to the lock, so the battle controls stay hidden until the
        // lock itself is closed.
        Assert.Equal((true, false), (puzzle.puzzle_lock_set_obj.Active, ui.canvas_control_ui.Active));

        tap("puzzle_lock/close");
        run(2);
        Assert.False(puzzle.puzzle_lock_set_obj.Active);     // nobody is asked who only stands there
        Input.Press(Key.D);
        run(1);
        Assert.True(puzzle.puzzle_lock_set_obj.Active);
    }

    /// <summary>The door opens only for who stands before it, whenever the battle is left.</summary>
    [Theory]
    [InlineData(0.1)]
    [InlineData(1)]
    [InlineData(3)]
    public void who_leaves_an_opening_gate_has_cleared_nothing(double after)
    {
        at_the_gate("number_4071");
        press("key_4 key_0 key_7 key_1");
        // Once the code is right, closing by hand must have no effect.
        puzzle.puzzle_lock_close();
        Assert.True(puzzle.puzzle_lock_set_obj.Active);
        run(after);
        ui.canvas_battle_out_open();
        ui.canvas_battle_out_click();
        // Longer than the eight seconds in which an undisturbed gate opens and clears, so a clear
        // that still came after leaving would show.
        run(12);
        Assert.Equal((3, true), (game_manager.clear_map_int, door < 399));
    }

    /// <summary>Whatever the player looks at while the gate opens, it opens on, and the squad walks through.</summary>
    [Theory]
    [InlineData("inven", 1.5)]
    [InlineData("inven", 3.7)]
    [InlineData("top_hp/man_1", 1.5)]
    [InlineData("pause", 1.5)]
    public void an_opening_gate_waits_for_a_pause(string button, double after)
    {
        at_the_gate("number_4071");
        press("key_4 key_0 key_7 key_1");
        run(after);
        tap(button);
        Assert.Equal(0, Time.Scale);
        // At scale 0 these five seconds must not use up the opening; it goes on in the eight after
        // Escape.
        run(5);
        strike(Key.Escape);
        run(8);
        Assert.Equal((true, states.battle, true), (ui_script.battle_clear_bool, game_manager.game_state, ui.canvas_control_ui.Active));
    }

    [Fact]
    public void whoever_leaves_the_window_finds_the_keypad_again()
    {
        at_the_gate("number_4071");
        press("key_4 key_0");
        Simulation.LoseFocus();
        Simulation.GainFocus();
        // Losing the window, unlike closing the lock, keeps the 4 and 0, so two more keys complete
        // the code. The scale of 1 shows that no pause is left behind.
        press("key_7 key_1");
        run(8);
        Assert.Equal((true, 1), (ui_script.battle_clear_bool, Time.Scale));
    }

    /// <summary>
    /// The first row names both lock and hint but without _view, and so counts as not found. The
    /// signs tell the papers apart: 4 for the number one, 6 for the one that serves updown.
    /// </summary>
    [Theory]
    [InlineData("puzzle_lock_number_1234,puzzle_hint_number_1234,", false, 0)]
    [InlineData("puzzle_lock_number_1234_view,clear_view,", true, 4)]
    [InlineData("puzzle_lock_updown_121221_view,clear_view,", true, 6)]
    [InlineData("clear_view,", false, 0)]
    public void the_paper_helps_once_it_is_found(string map, bool found, int signs)
    {
        game_manager.map_now_string = map;
        puzzle.chk_puzzle();
        Assert.Equal(found, puzzle.map_icon_puzzle_hint.Active);
        if (!found) return;

        puzzle.map_select_pop_puzzle_hint_open();
        run(1);
        Assert.Equal((signs == 4, signs == 6), (can_see("puzzle_hint_number"), can_see("puzzle_hint_ox_updown")));
        tap("puzzle_hint/close");
        Assert.False(puzzle.puzzle_hint_set_obj.Active);
    }
}
