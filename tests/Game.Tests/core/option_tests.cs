/*
 * Checks the options screen: when it opens, that its switches follow taps and keys alike, that
 * choices survive a restart, and which state the game returns to when it closes. Most tests act
 * through the interface and then read game_manager.game_state or what can be seen. One test deals
 * with the window for free rewards, which must forget its reward when closed.
 */
using Engine;
using Game;

public class option_tests : game_test
{
    [Fact]
    public void options_stay_behind_the_inventory()
    {
        game.inven_manager_inven_script.canvas_inven.Active = true;
        // With the inventory open the request is turned down, and the state becomes "inven", not
        // "option".
        game.ui_manager_ui_script.canvas_open("option");
        Assert.Equal((false, "inven"), (game.option_option_script.canvas_option.Active, game_manager.game_state));
    }

    [Fact]
    public void choices_outlive_a_restart_that_began_in_a_pause()
    {
        option_script option = game.option_option_script;
        option.sound_off();
        option.language_set("JAPAN");
        // Stands for a pause. Loading the title has to set the scale back to 1, or the new scene
        // would stand still.
        Time.Scale = 0;
        option.load_title();
        run(0.1);
        Assert.Equal(("title", 1f), (Scenes.Current, Time.Scale));

        start();
        Assert.True(game.option_option_script.sound_off_btn.Active && game.option_option_script.music_on_btn.Active);
        // start() builds the game anew, so the volume of 0 can only come from the stored choice.
        Assert.Equal(0, sound_manager.sound_singleton.sound_manager_AudioSource.Volume);
        text_script.language_string = "ENGLISH";              // as a new process begins
        start();
        game.ui_manager_ui_script.canvas_open("option");
        Assert.True(game.option_option_script.language_btn_jpn_on.Active);
        Assert.Equal("JAPAN", Settings.GetString("LANGUAGE_STRING"));
    }

    [Theory]
    [InlineData("option_sound_text/on", "option_sound_text/off")]
    [InlineData("option_music_text/on", "option_music_text/off")]
    [InlineData("option_sign_in_text/on", "option_sign_in_text/off")]
    [InlineData("option_frames_text/fps_30", "option_frames_text/fps_60")]
    public void a_switch_follows_every_press(string on, string off)
    {
        // One of the rows is the sign-in switch, so signing in is begun before the options are
        // opened.
        Device.Services.SignIn(static _ => { });
        run(1);
        tap("option_btn");
        rest();
        // Brings the switch to "on", whatever it was, so that the round below can begin with
        // "off".
        if (!can_see(on)) tap(off);
        foreach (bool by_key in (bool[])[false, true])
        {
            rest();
            if (by_key)
            {
                // Buttons called "on" occur in several rows, so the parent's name is needed to
                // tell them apart. Single fails if the button can't be reached.
                Focus.LeadTo(Focus.Reachable.Single(button => $"{button.Object.Parent!.Name}/{button.Object.Name}" == on));
                strike(Key.Right);                           // the frame appears there
            }
            foreach (string next in (string[])[off, on, off, on])
            {
                // Enter presses whatever has the focus, so the focus must follow the switch as its
                // buttons change places. A tap goes to the button now in sight, the opposite of
                // the next.
                if (by_key) strike(Key.Enter);
                else tap(next == off ? on : off);
                Assert.True(can_see(next), $"{next} {by_key}");
            }
        }
    }

    [Theory]
    [InlineData("revive", false)]
    [InlineData("supply_0_hpup_ad", true)]
    public void a_free_reward_that_is_closed_is_gone(string reward, bool heals)
    {
        ad_script free = game.ad_manager_ad_script;
        free.supply_ad_pop_open(2, "map", reward);
        Assert.Equal(heals, free.supply_ad_pop_icon_hp.Active);
        free.supply_ad_pop_close();
        // The name of the reward has to be emptied too, so that it can't be granted later.
        Assert.Equal(("", false), (ad_script.ad_what_string, free.supply_ad_pop.Active));
    }

    [Theory]
    [InlineData("drone")]
    [InlineData("zone_select")]
    [InlineData("artifact")]
    [InlineData("achieve")]
    [InlineData("dna_roll")]
    [InlineData("shop")]
    [InlineData("map")]
    public void the_options_give_way_to_the_screen_below(string screen)
    {
        ui_script ui = game.ui_manager_ui_script;
        game.man_1_string = "man_pistol";
        // The lock is lifted because one of the rows opens the artifacts.
        ui.home_ui_artifact_lock.Active = false;
        ui.canvas_open(screen);
        run(1);
        string state = game_manager.game_state;
        // Without this, a screen that failed to open would leave the game at home, and the check
        // at the end would prove nothing.
        Assert.NotEqual(states.home, state);

        tap("option_btn");
        Assert.Equal(states.option, game_manager.game_state);
        ui.canvas_close("option");
        Assert.Equal(state, game_manager.game_state);
    }
}
