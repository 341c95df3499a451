/*
 * Checks the screens by operating them and reading back the state of the game. The table of rows
 * drives one theory: a row opens something on the fresh game, its buttons are tapped in order, and
 * a value read afterwards is compared with the expected one. Device.Services is exchanged for a
 * recording double while a test lives and put back in Dispose. The remaining facts cover the way
 * by keys, a change of language and a screen name that does not exist.
 */
using Engine;
using Game;

/// <summary>What follows a tap on each button of options and popups.</summary>
public class tap_tests : game_test
{
    /// <summary>
    /// The taps are button paths parted by single spaces, so a path must not contain a space
    /// itself. The result is boxed as object, which lets a row compare a bool, a string or a whole
    /// tuple by value.
    /// </summary>
    sealed record row(Action<game_manager> open, string taps, Func<game_manager, object> follows, object expected);

    static option_script option => game_manager.game_manager_singleton.option_option_script;
    static sound_manager sounds => sound_manager.sound_singleton;
    static music_manager music => music_manager.music_singleton;
    static readonly Action<game_manager> options = static game => game.ui_manager_ui_script.canvas_open("option");

    static readonly Dictionary<string, row> rows = new()
    {
        ["the gear opens the options"] = new(static _ => { }, "option_btn", static _ => game_manager.game_state, "option"),
        ["the cross closes them"] = new(options, "option_title_text/window/close", static _ => option.canvas_option.Active, false),
        ["sound goes off alone"] = new(options, "option_sound_text/on", static _ => (sounds.sound_manager_AudioSource.Volume == 0, music.music_manager_AudioSource.Volume == 0), (true, false)),
        ["music goes off alone"] = new(options, "option_music_text/on", static _ => (sounds.sound_manager_AudioSource.Volume == 0, music.music_manager_AudioSource.Volume == 0), (false, true)),
        ["music comes back"] = new(options, "option_music_text/on option_music_text/off", static _ => music.music_manager_AudioSource.Volume > 0, true),
        ["thirty frames"] = new(options, "fps_30", static _ => Device.Services.FramesPerSecond, 30),
        ["sixty again"] = new(options, "fps_30 fps_60", static _ => Device.Services.FramesPerSecond, 60),
        ["a language"] = new(options, "JAPAN", static _ => (text_script.language_string, Settings.GetString("LANGUAGE_STRING")), ("JAPAN", "JAPAN")),
        ["quit asks first"] = new(options, "quit", static game => game.game_quit_pop.Active, true),
        ["yes, leave"] = new(options, "quit game_quit_pop/window/quit_pop_btn_yes_text", static _ => ((machine)Device.Services).has_quit, true),
        ["no, stay"] = new(options, "quit game_quit_pop/window/close_string", static game => game.game_quit_pop.Active, false),
        ["a team name begins at the title"] = new(options, "nick nick_name_pop/window/confirm_string", static _ => { Simulation.Run(2); return Scenes.Current; }, "title"),
        ["an error is read and gone"] = new(static game => game.db_manager_db_script.error_pop_open("x"), "error_pop/window/confirm_string", static game => game.db_manager_db_script.error_pop.Active, false),
        ["a free supply can be left"] = new(static game => game.ad_manager_ad_script.supply_ad_pop_open(2, "map", "supply_0_hpup_ad"), "supply_ad_pop/window/close_string", static _ => ad_script.ad_what_string, ""),
    };

    sealed class machine : DeviceServices
    {
        /// <summary>
        /// Quit only raises this flag and does not call the base, so the test goes on and can read
        /// it.
        /// </summary>
        public bool has_quit;
        public override void Quit() => has_quit = true;
    }

    /// <summary>
    /// Field initialisers run before any constructor body, so this still holds the services from
    /// before the exchange.
    /// </summary>
    readonly DeviceServices before = Device.Services;

    public tap_tests() => Device.Services = new machine();

    public override void Dispose()
    {
        Device.Services = before;
        base.Dispose();
    }

    /// <summary>
    /// The theory is given only the keys, because a row holds delegates; the test looks its row up
    /// again by name.
    /// </summary>
    public static TheoryData<string> names => new(rows.Keys);

    [Theory]
    [MemberData(nameof(names))]
    public void a_tap_does_what_the_button_says(string name)
    {
        row row = rows[name];
        run(1);                                              // until the black cover is gone
        row.open(game);
        run(0.2);
        // Each tap gets its own rest before the next, since a later button may exist only through
        // the earlier one, as the confirm button does after "quit".
        foreach (string button in row.taps.Split(' '))
        {
            tap(button);
            rest();
        }
        Assert.Equal(row.expected, row.follows(game));
    }

    [Fact]
    public void the_keys_lead_from_the_zone_list_to_the_hunters()
    {
        run(1);
        tap("home/zone_select");
        strike(Key.Left);                                    // the frame appears on the zone
        strike(Key.Enter);
        strike(Key.Enter);
        Assert.Equal(states.select_player, game_manager.game_state);
    }

    [Fact]
    public void a_team_without_a_name_has_a_plate_in_every_language()
    {
        Label plate = game.ui_manager_ui_script.home_player_nam_text;
        string english = plate.Text;
        // Without this check a plate that was empty at first would pass the comparison below as
        // soon as any text appeared.
        Assert.NotEqual("", english);
        run(1);
        game.ui_manager_ui_script.canvas_open("option");
        run(0.2);
        tap("JAPAN");
        Assert.NotEqual(english, plate.Text);
    }

    [Fact]
    public void a_button_to_a_screen_that_nobody_knows_is_reported()
    {
        game.ui_manager_ui_script.canvas_open("garden");
        expect_error("garden");
    }
}
