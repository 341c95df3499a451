/*
 * Plays the title scene from name entry to the main scene, by calling the script's click handlers
 * or feeding it keys. The constructor resets the static state, settings and simulation and
 * installs a local server before it starts the scene, and xUnit builds a new instance for every
 * case, so no case inherits a saved name. The tests then let simulated time pass and read the
 * outcome from widgets, settings and the current scene.
 */
using Engine;
using Game;
using Showcase;

public class title_tests
{
    /// <summary>
    /// Reports itself reachable but hands back a bare Reply that nothing here fills in, so a name
    /// request gets no result.
    /// </summary>
    sealed class Silent : IHttp
    {
        public bool IsReachable => true;
        public Reply Post(string path, IReadOnlyList<(string name, string value)> fields, double timeoutSeconds = 10) => new();
        public Reply Get(string path, double timeoutSeconds = 10) => new();
    }

    readonly title_script title;

    public title_tests()
    {
        static_state.restore();
        Settings.UseMemory();
        Simulation.Reset();
        // Must be in place before a name is sent. The three characters of "늑대7" get insert_ok;
        // thirteen or more would get wrong_name.
        Http.Client = new LocalServer { [db_script.address("name_insert")] = static form => form["input_player_name"].Length > 12 ? "wrong_name" : "insert_ok" };
        game_scenes.define();
        Scenes.Start("title");
        title = Scenes.Root.Find(nameof(title_script))!.Get<title_script>()!;
        Simulation.Run(4);
    }

    [Fact]
    public void a_new_player_finds_a_name_and_gets_in()
    {
        title.title_tab();
        title.player_name_insert_text.Text = "늑대7";
        title.name_create_click();
        Simulation.Run(1);
        Assert.True(title.make_ok_pop_obj.Active);
        Assert.Equal("늑대7", Settings.GetString("PLAYER_NAME"));

        title.start_btn_click();
        Simulation.Run(3);
        Assert.Equal("main", Scenes.Current);
        Assert.Equal("늑대7", game_manager.player_name);
    }

    [Fact]
    public void a_player_without_a_name_gets_in_too_and_is_not_asked_again()
    {
        title.title_tab();
        title.start_btn_click_name_next();
        Simulation.Run(3);
        Assert.Equal("main", Scenes.Current);

        // Restarts the scene but not the settings or static state, so the earlier choice must be
        // remembered there. The title field still points into the old scene, hence the new lookup.
        Scenes.Start("title");
        Simulation.Run(4);
        title_script again = Scenes.Root.Find(nameof(title_script))!.Get<title_script>()!;
        again.title_tab();
        Assert.False(again.canvas_name_input_pop.Active);
    }

    [Theory]
    [InlineData("two words", "Spaces")]
    [InlineData("a_b", "word")]
    [InlineData("Ёлка", "word")]
    [InlineData("", "Please decide")]
    public void some_names_are_refused_at_once(string name, string alert)
    {
        title.title_tab();
        title.player_name_insert_text.Text = name;
        title.name_create_click();
        Assert.Contains(alert, title.alert_text.Text);
        // No waiting window means the name was turned down before a request went out.
        Assert.False(title.wait_pop.Active);
    }

    [Fact]
    public void by_keys_alone_a_refused_name_is_mended_and_taken()
    {
        title.title_tab();
        type("Iron -");
        // The space is dropped during typing, while the hyphen gets through and is refused on
        // Enter.
        Assert.Equal("Iron-", title.player_name_insert_text.Text);

        strike(Key.Enter);
        Assert.Contains("word", title.alert_text.Text);
        strike(Key.Down);                                    // off to the buttons, and back
        strike(Key.Up);
        strike(Key.Enter);
        strike(Key.Backspace);
        type("s");
        strike(Key.Enter);
        Simulation.Run(1);
        Assert.Equal("Irons", Settings.GetString("PLAYER_NAME"));

        strike(Key.Enter);
        Simulation.Run(3);
        Assert.Equal("main", Scenes.Current);

        static void type(string letters)
        {
            Input.Typed = letters;
            Simulation.Frame();
        }

        // Press and release get a frame of their own, so striking one key twice counts as two
        // presses.
        static void strike(Key key)
        {
            Input.Press(key);
            Simulation.Frame();
            Input.Release(key);
            Simulation.Frame();
        }
    }

    [Fact]
    public void a_server_that_never_answers_is_given_up()
    {
        Http.Client = new Silent();
        title.title_tab();
        title.player_name_insert_text.Text = "Wolves";
        title.name_create_click();
        Simulation.Run(9);
        Assert.True(title.wait_pop.Active);

        // The window is still up after 9 seconds and gone after 12, which brackets the moment of
        // giving up.
        Simulation.Run(3);
        Assert.False(title.wait_pop.Active);
        Assert.True(title.btn_next_time.Active);
        Assert.Equal("Network Error !", title.alert_text.Text);
    }
}
