/*
 * Plays the tutorial with a simulated player up to a chosen step and then does what an impatient,
 * slow or returning player might do there. Most tests begin with play_to, act through keys, taps
 * or direct calls, let simulated time pass and check the step together with the game state.
 * win_first_battle builds on play_to for the tests about the first companion. Several tests call
 * start() in the middle to begin the program again from what has been stored.
 */
using Engine;
using Game;
using Showcase;
using System.Numerics;

/// <summary>A new player's first minutes.</summary>
public sealed class tutorial_tests() : game_test(tutorial_done: false)
{
    tutorial_script tutorial => game.tutorial_manager_tutorial_script;
    ui_script ui => game.ui_manager_ui_script;

    /// <summary>
    /// Leads a willing player with a fixed seed to the given step. The field game is then read
    /// again from the singleton, so that later lines act on the instance that is current after the
    /// lesson, and the assertion stops a test that would begin at the wrong step.
    /// </summary>
    void play_to(int step)
    {
        new run_player().learn(seed: 5, lesson_manner.willing, until: step);
        game = game_manager.game_manager_singleton;
        Assert.Equal(step, tutorial.tutorial_step);
    }

    [Fact]
    public void the_story_leads_over_the_training_field_to_the_first_map()
    {
        Assert.True(tutorial.intro_set_obj.Active);
        Assert.False(ui.canvas_home_ui.Active);
        play_to(4);
        Assert.False(game.option_btn.Active);
        play_to(16);
        Assert.Equal(("map", 1), (game_manager.game_state, game_manager.zone_now_int));
        Assert.True(game.map_manager_map_script.canvas_map.Active);
        Assert.Equal("man_pistol", game.man_1_string);
        Assert.False(game.bg_obj_bg_manager.bg_obj.Active);  // the template of the street would hide the squad
    }

    [Theory]
    [InlineData(lesson_manner.willing)]
    [InlineData(lesson_manner.curious)]
    [InlineData(lesson_manner.restless)]
    public void every_kind_of_player_arrives_at_the_camp(lesson_manner manner)
    {
        // The player is kept here instead of using play_to, because the steps it has seen and its
        // troubles are needed for the checks and the failure message.
        var player = new run_player();
        bool arrived = player.learn(seed: 5, manner);
        game = game_manager.game_manager_singleton;

        Assert.True(arrived, $"steps {string.Join(' ', player.steps_seen)}: {string.Join('\n', player.troubles)}");
        // Only 18, 20, 22 and everything from 24 on are compared, so 19, 21 and 23 may be seen or
        // missed. Repeats are dropped but the order stays: 17 18 18 19 20 22 24 25 26 becomes 18
        // 20 22 24 25 26, while a 27 would fail.
        Assert.Equal([18, 20, 22, 24, 25, 26], player.steps_seen.Where(static step => step is 18 or 20 or 22 or >= 24).Distinct());
        Assert.Equal("man_pistol,girl_uzi,girl_shotgun,man_roket", owned());
        Assert.Equal(["4N_weap/girl/uzi_a_1_x_0/a10/b10/c10/skill", "4N_weap/man/pistol_a_1_x_0/a10/b10/c10/skill"],
            game.inven_manager_inven_script.inven_all_string_list.Where(static item => item.StartsWith("4N", StringComparison.Ordinal)).Order());
        // Slot 0 is left out; the squad is counted from 1, and all its places must be empty again
        // at the camp.
        Assert.All(game.man_string[1..], static man => Assert.Equal("", man));
        Camera camera = game.player_control_obj_player_control_script.battle_camera;
        Assert.Equal((1, default), (camera.Zoom, camera.Lift));                 // the camp fills the picture
        Assert.Equal(("home", 0, 2, false), (game_manager.game_state, game_manager.clear_map_int, game.tutorial_chk_int, tutorial_script.tutorial_bool));

        start();                                             // nobody has to learn it twice
        Assert.Equal(("home", false, "man_pistol,girl_uzi,girl_shotgun,man_roket"), (game_manager.game_state, tutorial_script.tutorial_bool, owned()));

        static string owned() => string.Join(',', game_manager.hunter_get_string.Split(',').Select(hunter_record.kind_of));      // some wear what they have found
    }

    [Fact]
    public void the_arrow_over_the_next_cell_stays_out_of_the_bag()
    {
        play_to(20);
        run(1);
        Assert.True(tutorial.pointer.Object.Active);

        ui.canvas_open("inven");
        run(0.5);
        Assert.False(tutorial.pointer.Object.Active);

        ui.canvas_close("inven");
        run(0.5);
        Assert.True(tutorial.pointer.Object.Active);
    }

    [Fact]
    public void the_infected_are_in_sight_while_the_leader_speaks_of_them()
    {
        play_to(11);
        run(1);
        // Both this monster and the leader must be inside the picture at once; viewport X runs
        // from 0 at the left edge to 1 at the right.
        SceneObject nearest = game.game_manager_monster_manager.monster_obj_list[0];
        Assert.InRange(Camera.Main!.ToViewport(nearest.Position).X, 0, 0.95f);
        Assert.InRange(Camera.Main!.ToViewport(game.man_1_obj.Position).X, 0.05f, 0.9f);
    }

    [Fact]
    public void early_kills_count()
    {
        play_to(11);
        // The count is filled while step 11 is still running, so reaching step 13 shows that the
        // kills were not thrown away when the talk ended.
        tutorial_script.kill_5_chk_int = 5;                  // before the leader has stopped talking
        play_to(13);
    }

    [Theory]
    [InlineData(16, false)]                                  // on the map, where Tab leads to other screens
    [InlineData(16, true)]
    [InlineData(18, false)]                                  // on the street, among the boxes
    [InlineData(18, true)]
    public void whoever_has_no_patience_goes_on_with_the_talk_and_opens_nothing(int step, bool pad)
    {
        play_to(step);
        Input.UsesPad = pad;
        string state = game_manager.game_state;
        // Forty rounds are the limit, so a talk that hangs ends in the failed assertion below and
        // not in an endless loop.
        for (int i = 0; i < 40 && tutorial.tutorial_step == step; i++)
        {
            if (!pad) strike(Key.Tab);
            strike(pad ? Key.Space : Key.Enter);
            // The state is compared only while the step is unchanged, because moving on may
            // rightly change it.
            if (tutorial.tutorial_step == step) Assert.Equal(state, game_manager.game_state);
        }
        Assert.Equal(step + 1, tutorial.tutorial_step);
    }

    [Theory]
    [InlineData(16)]
    [InlineData(18)]
    public void tab_goes_on_with_a_talk_and_leads_nowhere_else(int step)
    {
        play_to(step);
        for (int i = 0; i < 40 && tutorial.tutorial_step == step; i++)
        {
            strike(Key.Tab);
            // Either nothing is framed or it is the button that continues the talk; the last
            // argument names the wrong object when this fails.
            Assert.True(Focus.Current is not { } framed || framed.Object == tutorial.btn_next_bottom, Focus.Current?.Object.Name);
            run(0.5);
        }
        Assert.Equal(step + 1, tutorial.tutorial_step);
    }

    /// <summary>However impatient a new player is after the first victory, and whenever his companion has come.</summary>
    [Theory]
    [InlineData(false, 0.1)]
    [InlineData(true, 0.1)]
    [InlineData(true, 0.9)]
    public void nobody_leaves_the_first_victory_before_the_boxes_are_explained(bool met_early, double between)
    {
        play_to(17);
        // Right and Enter take turns until a place on the map has been chosen and the battle
        // begins.
        for (int i = 0; i < 40 && game_manager.game_state != states.battle; i++)
        {
            strike(i % 2 == 0 ? Key.Right : Key.Enter);
            run(0.5);
        }
        run(3);
        if (met_early)
        {
            // Putting the leader on the spot of the caller brings about the meeting before the
            // battle is won.
            game.man_1_obj.Position = game.bg_obj_bg_manager.hunter_call_obj.WorldPosition;
            run(6);
        }
        // The battle is ended by a direct call, so the test does not depend on how the fighting
        // goes.
        ui.battle_clear();
        // Escape and Enter are struck in turn, with the given pause between them, and the popup is
        // answered whenever it is visible. If a key led out of the street, the step would stay at
        // 17 or the state would not be tuto.
        for (int i = 0; i < 120 && tutorial.tutorial_step == 17; i++)
        {
            if (can_see("hunter_call_pop")) tap("come");
            else strike(i % 2 == 0 ? Key.Escape : Key.Enter);
            run(between);
        }
        Assert.Equal((18, states.tuto), (tutorial.tutorial_step, game_manager.game_state));
    }

    [Fact]
    public void the_prices_are_seen_while_the_leader_speaks_of_them()
    {
        play_to(18);
        run(12);                                             // a slow reader
        Element speech = tutorial.man_bottom_set_obj.Get<Element>()!;
        // Turns the upper edge of the speech into viewport height, where 0.5 is the middle of the
        // view. With a view 1000 high, a middle at -300 and a size of 200 this gives 0.5 + (-300 +
        // 100) / 1000 = 0.3.
        float speech_top = 0.5f + (speech.Middle.Y + speech.Size.Y / 2) / View.Height;
        Vector3 stand = game.box_select_manager_script.stands[1].Object.WorldPosition;
        // The point row_below under the stand must lie above the speech, or the talk would cover
        // the prices.
        Assert.InRange(Camera.Main!.ToViewport(stand - new Vector3(0, box_select_manager.row_below, 0)).Y, speech_top, 0.6f);
    }

    [Theory]
    [InlineData(18)]                                         // on the street, before the boxes
    [InlineData(24)]                                         // on the map
    public void a_talk_waits_under_the_bag_and_goes_on_when_it_closes(int step)
    {
        play_to(step);
        // Long enough for the button that continues the talk to appear, which the next line makes
        // sure of.
        run(12);
        Assert.True(can_see("btn_next_bottom"));
        ui.canvas_open("inven");
        run(0.5);
        // Neither the key nor a tap on the old place of the button may reach the talk while the
        // bag lies over it.
        strike(Key.Enter);
        tap("btn_next_bottom");                              // where it was
        Assert.Equal((step, "inven"), (tutorial.tutorial_step, game_manager.game_state));

        while (game_manager.game_state == "inven") ui.canvas_close("inven");   // something in the bag has been looked at
        rest();
        strike(Key.Enter);
        run(0.5);
        // The step moves by exactly one: from 18 to 19 with the battle running, from 24 to 25 on
        // the map.
        Assert.Equal((step + 1, step == 18 ? "battle" : "map"), (tutorial.tutorial_step, game_manager.game_state));
    }

    [Fact]
    public void the_arrow_over_the_boxes_lies_under_the_bag()
    {
        play_to(18);
        run(2);
        Assert.True(tutorial.pointer.Object.Active);
        ui.canvas_open("inven");
        Assert.InRange(layer(tutorial.pointer.Object), 0, layer(game.inven_manager_inven_script.canvas_inven) - 1);

        // Climbs from the object to the nearest ancestor that carries a Canvas and takes its
        // order. It needs such an ancestor, since it would fail at the root otherwise.
        static int layer(SceneObject place) => place.Get<Canvas>() != null ? place.Order : layer(place.Parent!);
    }

    /// <summary>Whatever the battle comes to under a window must not be undone by its closing.</summary>
    [Theory]
    [InlineData("inven")]
    [InlineData("player_chk")]
    public void a_lesson_that_ends_under_a_window_has_ended(string window)
    {
        play_to(18);
        ui.canvas_open(window);
        // The lesson ends while the window is still open. Closing must therefore leave the state
        // at battle and time at full speed, and not bring back what was there when the window
        // opened.
        tutorial.tutorial_next_click();
        ui.canvas_close(window);
        Assert.Equal(("battle", 1), (game_manager.game_state, Time.Scale));
    }

    [Fact]
    public void options_that_were_open_as_the_map_came_close_over_the_map()
    {
        play_to(15);
        ui.canvas_open("option");
        // The map arrives during these seconds, under the open options; closing them must then
        // leave the state at map.
        run(3);
        Assert.True(game.map_manager_map_script.canvas_map.Active);
        ui.canvas_close("option");
        Assert.Equal("map", game_manager.game_state);
    }

    [Fact]
    public void a_box_that_rose_before_the_leader_during_the_talk_can_be_opened()
    {
        play_to(18);
        run(4);
        Vector3 box = game.box_select_manager_script.stands[1].Object.WorldPosition;
        // The third coordinate repeats Y, as for the other figures on the street, so the leader
        // stands at the same depth as the box.
        game.man_1_obj.Position = new(box.X, box.Y, box.Y);
        run(0.5);
        tutorial.tutorial_next_click();
        run(2);
        if (game.achieve_manager_achieve_script.pop_achieve.Active) tap("panel/window/confirm_string");       // who has come during the fight is introduced
        tap("select/open");
        Assert.False(game.box_select_manager_script.stands[1].panel.text.Active);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]                                      // a save of older days, which knows of no squad
    public void whoever_comes_back_in_the_middle_goes_on_with_a_leader(bool squad_is_stored)
    {
        play_to(16);
        // Adds the girl as a companion before the restart, so the stored squad is more than the
        // leader alone.
        game.achieve_manager_achieve_script.achieve_pop_start("friend_girl_uzi");
        run(1);
        if (!squad_is_stored) Settings.Delete("SAVE_MAN_STRING");
        start();
        run(1);
        Assert.True(tutorial_script.tutorial_bool);
        // Refusing to load during the tutorial only raises an alert; after it has been confirmed
        // the question can still be answered with yes.
        tap("map_load_btn_no_text");
        Assert.True(ui.tuto_alert_pop.Active);

        tap("tuto_alert_pop/window/confirm_string");
        tap("map_load_btn_yes_text");
        run(2);
        Assert.Equal(("map", "man_pistol"), (game_manager.game_state, game.man_1_string));
    }

    [Fact]
    public void the_leader_stands_still_while_he_speaks_also_after_a_look_at_the_options()
    {
        play_to(5);
        tap("option_btn");
        tap("option_title_text/window/close");
        float before = game.man_1_obj.X;
        // The key is held for a whole second, and the position must stay exactly the same, so even
        // a small step fails.
        Input.Press(Key.D);
        run(1);
        Input.Release(Key.D);
        Assert.Equal(before, game.man_1_obj.X);
    }

    /// <summary>The field has no pause, and its way out would lead past the rest of the lesson.</summary>
    [Theory]
    [InlineData(7)]
    [InlineData(10)]
    [InlineData(12)]
    public void the_lesson_goes_on_for_whoever_has_left_the_window(int step)
    {
        play_to(step);
        Simulation.LoseFocus();
        Simulation.GainFocus();
        run(0.1);
        Assert.Equal((1, false), (Time.Scale, ui.is_paused));
    }

    /// <summary>It comes over a player who has just learned to dash.</summary>
    [Theory]
    [InlineData(false, Key.Enter)]
    [InlineData(false, Key.E)]
    [InlineData(true, Key.E)]
    public void a_dash_does_not_close_the_lesson_about_shooting(bool pad, Key ok)
    {
        play_to(8);
        Input.UsesPad = pad;
        Input.Press(Key.D);
        for (int i = 0; i < 4; i++)
        {
            run(1);
            strike(Key.Space);
        }
        // Makes sure of the starting point: the lesson is still open and the dash is still cooling
        // down after four dashes, so only the next key can close it.
        Assert.Equal((8, true, true), (tutorial.tutorial_step, can_see("tuto_shot"), player_control_script.dash_cool_ing_bool));

        strike(ok);
        Assert.Equal(9, tutorial.tutorial_step);
    }

    /// <summary>
    /// Goes from step 17 into the first battle and ends it by a direct call. It takes the first
    /// move on offer, so the map must offer at least one.
    /// </summary>
    void win_first_battle()
    {
        play_to(17);
        game.map_manager_map_script.move_buttons.Find(static move => move.is_offered)!.button.Click();
        run(1);
        strike(Key.Enter);
        reach(states.battle);
        run(2);
        ui.battle_clear();
    }

    [Theory]
    [InlineData("pause")]
    [InlineData("inven")]
    public void the_first_companion_joins_the_most_impatient_player(string button)
    {
        win_first_battle();
        run(1);
        tap(button);
        rest();
        // Where the button has stopped time, Escape starts it again; otherwise the companion would
        // not come during the seconds that follow.
        if (Time.Scale == 0) strike(Key.Escape);
        run(3);
        tap("hunter_call_pop/window/come");
        run(8);
        tap("panel/window/confirm_string");                  // who has come is introduced
        run(5);
        // Only the beginning is compared, because the entry may go on after the kind.
        Assert.Equal((18, true), (tutorial.tutorial_step, game.man_2_string.StartsWith("girl_uzi", StringComparison.Ordinal)));
    }

    /// <summary>She has been won with the first battle, which nobody fights again.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(6)]
    public void the_first_companion_outlives_the_program(double seconds)
    {
        // With 0 seconds the program ends right after the victory, with 6 a while later; the
        // companion must be stored in both cases.
        win_first_battle();
        run(seconds);

        start();
        ui.map_load_yes_click();
        reach(states.map);
        Assert.Equal((1, 1, "girl_uzi"), (game.tutorial_chk_int, game_manager.clear_map_int, hunter_record.kind_of(game.man_2_string)));
    }

    [Theory]
    [InlineData(false, false, "Walk with WASD or the arrow keys.")]
    [InlineData(true, false, "Walk with the left stick.")]
    [InlineData(false, true, "Drag the controller to move.")]
    public void hints_speak_of_what_the_player_holds(bool pad, bool touch, string hint)
    {
        play_to(5);
        (Input.UsesPad, Input.UsesTouch) = (pad, touch);
        // The flags are set only around this click, so the hint must be made during it, and their
        // reset must not change the text.
        tutorial.tutorial_next_click();
        (Input.UsesPad, Input.UsesTouch) = (false, false);
        Assert.Equal(hint, tutorial.tuto_con_text.Text.Trim());
    }

    [Fact]
    public void the_story_can_be_seen_again_and_changes_nothing()
    {
        // Marks the tutorial as done before the start, so the game opens at the camp and not in
        // the story.
        Settings.Set("TUTORIAL_CHK_INT", 2);
        start();
        run(2);
        game.man_1_string = "man_pistol";
        game_manager.clear_map_int = 3;                      // a run is open
        // Taken after the squad and the cleared map have been set, so the comparison at the end
        // also covers the open run.
        Dictionary<string, string> before = run_player.known();

        tap("option_btn");
        tap("window/tutorial");
        for (int picture = 1; picture <= 3; picture++)
        {
            run(5);
            Assert.Equal(picture, tutorial.tutorial_step);
            tap("btn_next");
        }
        run(1);
        Assert.True(ui.canvas_home_ui.Active);
        Assert.False(tutorial.tutorial_canvas.Active);
        Assert.Equal(before, run_player.known());
    }

    [Fact]
    public void scenes_change_through_black()
    {
        game.all_black_start();
        run(0.3);

        // The expected colour borrows the image's own alpha, so only red, green and blue are
        // checked and the fade may be at any point.
        Assert.Equal(Color.Black.WithAlpha(game.all_black_obj_Image.Color.A), game.all_black_obj_Image.Color);
    }
}
