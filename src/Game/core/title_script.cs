/*
 * Leads from the logo to the main scene. FirstFrame starts the sign-in, reads the stored settings
 * and starts logo_corou, which begins loading the main scene and then blinks the prompt until
 * title_tab stops it. A player who has a name, or once went on without one, goes straight to
 * loading_corou; anyone else gets the name pop-up, or the no-account pop-up when not signed in or
 * offline. A new name is sent off and stored only after it is accepted. The loaded scene opens
 * only when loading_corou allows it.
 */
using System.Text;

namespace Game;

/// <summary>The title: signs the player in, asks a new one for a team name, and loads the main scene behind it.</summary>
public sealed partial class title_script : screen_script
{
    /// <summary>
    /// From ready_progress on, the background load counts as finished.
    /// </summary>
    const float music_volume = 0.8f, ready_progress = 0.9f;
    const double answer_seconds = 10;
    /// <summary>
    /// A load progress of 0.9 gives the bar a goal of 90, just above last_stretch, so the bar can
    /// get there before the scene is allowed to open.
    /// </summary>
    const int last_stretch = 89, all_loaded = 99;            // percent

    public const int game_v = game_manager.version;

    // who signed in; "x" when nobody did
    public static string title_google_id = "x", title_google_id_code = "x";
    public static bool title_google_login_bool;

    // ---- set by the scene

    public Image halcrest_logo_Image = null!, all_black_Image = null!;
    public SceneObject title_obj = null!, title_ani_obj = null!;
    public Skeleton title_SkeletonAnimation = null!;
    public SceneObject screen_btn_obj = null!, canvas_policy = null!;
    public Label game_v_text = null!, tab_to_start_text = null!;
    public SceneObject loading_obj = null!;
    public Image loading_bar_obj = null!;
    public Label loading_num_text = null!;
    public SceneObject canvas_name_input_pop = null!, btn_next_time = null!, make_ok_pop_obj = null!, wait_pop = null!, google_no_pop = null!;
    public InputField player_name_insert_text = null!;
    public Label alert_text = null!, bottom_no_text_info_text = null!, name_final_text = null!, wait_pop_text = null!;
    public AudioSource music_AudioSource = null!, sound_manager_AudioSource = null!;

    // ---- state

    string player_name = "";
    /// <summary>
    /// A sound or music volume below 0 means off; 0 still plays.
    /// </summary>
    int player_name_no_chk_int, sound_volume_int, music_volume_int;
    bool tab_to_start_chk_bool;
    float load_progress;
    SceneLoad asyncload = null!;

    public override void Created()
    {
        text_script.language_set_first();
        game_v_text.Text = version_text;
    }

    public override void FirstFrame()
    {
        sign_in();
        player_name = Settings.GetString("PLAYER_NAME");
        player_name_no_chk_int = Settings.GetInt("PLAYER_NAME_NO_CHK_INT");
        sound_volume_int = Settings.GetInt("SOUND_VOLUME");
        music_volume_int = Settings.GetInt("MUSIC_VOLUME");
        StartRoutine(logo_corou());
    }

    static void sign_in()
    {
        // These fields are static and outlive a reload of the title, so an earlier sign-in is
        // wiped first. Until the callback runs, the player counts as not signed in.
        title_google_id = title_google_id_code = "x";
        title_google_login_bool = false;
        Device.Services.SignIn(signed_in =>
        {
            Log.Info(signed_in ? "Signed in" : "Nobody is signed in");
            if (!signed_in) return;

            title_google_login_bool = true;
            title_google_id = option_script.google_id = db_script.or_x(Device.Services.UserName);
            title_google_id_code = option_script.google_id_code = db_script.or_x(Device.Services.UserId);
        });
    }

    // ---- logo, picture, prompt

    IEnumerator<Wait> logo_corou()
    {
        yield return StartRoutine(fade_corou(halcrest_logo_Image, 1));

        Visuals.Expect(Scenes.Root);
        intro_music_play();
        // Must be set before loading_corou runs, since that reads its progress. The button that
        // title_tab hides again is shown only further down.
        asyncload = Scenes.LoadInBackground("main");
        Pictures.Expect(Pictures.Find("stages/camp/place"));
        Pictures.Expect(Pictures.Find("stages/bg_1_1/tile").Half);
        yield return Wait.Seconds(0.3);
        yield return StartRoutine(fade_corou(halcrest_logo_Image, 0));

        // Black covers the screen before the title is switched on, so the picture appears out of
        // black and not at once.
        all_black_Image.Color = Color.Black;
        title_obj.Active = true;
        yield return StartRoutine(fade_corou(all_black_Image, 0));

        title_ani_obj.Active = true;
        title_SkeletonAnimation.Set(0, "start_long", loop: false);
        // Queued on the same track, so the loop follows when the opening animation has run once.
        title_SkeletonAnimation.Queue(0, "roof", loop: true);
        yield return Wait.Seconds(1);

        screen_btn_obj.Active = true;
        tab_to_start_text.Caption = "tab_to_start_text";
        float goal = 1;
        while (!tab_to_start_chk_bool)
        {
            fade(tab_to_start_text, goal);
            // The prompt fades to 1, then to 0, and so on. The turn comes only when the alpha
            // equals the goal exactly, so the step has to land on it.
            if (tab_to_start_text.Color.A == goal) goal = 1 - goal;
            yield return Wait.NextFrame;
        }
    }

    static IEnumerator<Wait> fade_corou(Visual visual, float alpha)
    {
        // Ends only on exact equality; a visual already at this alpha finishes without waiting a
        // frame.
        while (visual.Color.A != alpha)
        {
            fade(visual, alpha);
            yield return Wait.NextFrame;
        }
    }

    static void fade(Visual visual, float alpha) => visual.Color = visual.Color.WithAlpha(Ease.Step(visual.Color.A, alpha, 2 * Time.Delta));

    public void title_tab()
    {
        screen_btn_obj.Active = false;
        cock_sound_play();
        tab_to_start_chk_bool = true;
        // Either a stored name or an earlier choice to go on without one is enough to skip the
        // pop-ups.
        if (player_name != "" || player_name_no_chk_int != 0)
        {
            StartRoutine(loading_corou());
            return;
        }

        score_up_play();
        // An id code of "x" means nobody signed in, or no answer yet. Being online matters too,
        // because the name has to be sent to the server.
        bool signed_in = title_google_id_code != "x" && Device.Services.IsOnline;
        if (signed_in) name_pop_open();
        else google_no_pop_open();
        // Assigned in both cases, so the policy is also hidden whenever one of the conditions
        // fails.
        canvas_policy.Active = signed_in && Device.Services.SystemLanguage == "Korean" && Settings.GetInt("TUTORIAL_CHK_INT") == 0;
    }

    public void policy_close()
    {
        score_up_play();
        canvas_policy.Active = false;
    }

    // ---- no account

    void google_no_pop_open() => google_no_pop.Active = true;

    /// <summary>
    /// Loading the title anew runs FirstFrame again and with it another sign-in.
    /// </summary>
    public void google_no_pop_click() => Scenes.Load("title");

    // ---- team name

    void name_pop_open()
    {
        btn_next_time.Active = true;
        make_ok_pop_obj.Active = false;
        alert_text.Caption = "player_name_alert_no_change";
        canvas_name_input_pop.Active = true;
        player_name_insert_text.HasFocus = true;
    }

    /// <summary>A space is not even written, and the player reads why.</summary>
    bool name_letter_chk(Rune letter)
    {
        // False refuses the letter. The next letter that is no space puts the usual hint back.
        bool is_space = Rune.IsWhiteSpace(letter);
        alert_text.Caption = is_space ? "player_name_alert_space" : "player_name_alert_no_change";
        return !is_space;
    }

    public void name_create_click()
    {
        player_name_insert_text.HasFocus = true;             // whatever is wrong can be mended at once
        string name = player_name_insert_text.Text;
        if (name == "") return;

        // The name pattern would refuse a space as well; testing it first gives "my team" the more
        // exact alert.
        if (name.Contains(' ')) alert_text.Caption = "player_name_alert_space";
        else if (!team_name.is_allowed(name)) alert_text.Caption = "player_name_wrong";
        else
        {
            bottom_no_text_info_text.Text = "";
            // The request goes out while the arguments are evaluated, before the waiting begins.
            StartRoutine(name_wait_corou(name, name_request(name, "name_insert")));
        }
    }

    /// <summary>Goes on without a name; the options offer one later.</summary>
    public void start_btn_click_name_next()
    {
        player_name_no_chk_int = 1;
        // Stored, so that title_tab goes straight to loading on later starts too.
        Settings.Set("PLAYER_NAME_NO_CHK_INT", 1);
        canvas_name_input_pop.Active = false;
        // Nobody waits for this reply: loading goes on whether or not the server answers.
        name_request("", "name_no");
        StartRoutine(loading_corou());
    }

    static Reply name_request(string name, string what)
    {
        // Comes first because the code is read for the fields below.
        game_manager.player_code_make();
        return Http.Client.Post(db_script.address("name_insert"),
        [
            ("input_player_name", name),
            ("input_language", Device.Services.SystemLanguage),
            ("input_version", $"v{game_v}"),
            ("input_google_id", db_script.or_x(title_google_id)),
            ("input_google_code", db_script.or_x(title_google_id_code)),
            ("input_id_code", game_manager.player_code),
            ("input_next_chk", what),
        ], answer_seconds);
    }

    IEnumerator<Wait> name_wait_corou(string name, Reply reply)
    {
        string[] waiting = ["", ".", "..", "..."];
        // Takes away typing and the way to go on without a name while an answer is pending; both
        // return if the name is refused.
        player_name_insert_text.HasFocus = btn_next_time.Active = false;
        wait_pop.Active = true;
        long latest = Time.RealTicks + Time.ToTicks(answer_seconds);
        // Checked only after a full round of four texts at 0.2 seconds each, so an answer can show
        // about 0.8 seconds late and the wait can overrun its limit by as much.
        while (!reply.IsDone && Time.RealTicks < latest)
        {
            foreach (string dots in waiting)
            {
                // Trim removes the two spaces left over when there are no dots.
                wait_pop_text.Text = $"{dots} {words.of("wait_pop_text")} {dots}".Trim();
                yield return Wait.Seconds(0.2);
            }
        }
        wait_pop.Active = false;

        if (reply.Text == "insert_ok")
        {
            name_created(name);
            yield break;
        }

        player_name_insert_text.HasFocus = btn_next_time.Active = true;
        // Any text other than these two refusals counts as a network error.
        string alert = reply.Text switch
        {
            "name_exist" => "player_name_alert_same",
            "wrong_name" => "player_name_wrong",
            _ => "player_name_network_error",
        };
        // Three blinks of 0.2 seconds each, ending with the alert visible.
        for (int blink = 0; blink < 3; blink++)
        {
            alert_text.Text = "";
            yield return Wait.Seconds(0.1);
            alert_text.Caption = alert;
            yield return Wait.Seconds(0.1);
        }
    }

    void name_created(string name)
    {
        bomb_play();
        name_final_text.Text = name;
        make_ok_pop_obj.Active = true;
        // Set for the running game and in the settings, where FirstFrame finds it at the next
        // start.
        game_manager.player_name = name;
        Settings.Set("PLAYER_NAME", name);
        Settings.Flush();
    }

    public void start_btn_click()
    {
        canvas_name_input_pop.Active = false;
        StartRoutine(loading_corou());
    }

    // ---- loading

    IEnumerator<Wait> loading_corou()
    {
        tab_to_start_text.Text = "";
        loading_obj.Active = true;
        // Read once before the bar moves: a scene that is ready at this point lets the bar run at
        // the quick pace from the start.
        bool was_ready = asyncload.Progress >= ready_progress;
        // Halves round to even: 98.5 still gives 98 and only more than that gives 99, which ends
        // the loop. Since 99 itself is not drawn, the view is set to 100 afterwards.
        for (int percent = 0; percent < all_loaded; percent = (int)MathF.Round(load_progress, MidpointRounding.ToEven))
        {
            loading_view(percent);
            // The last stretch runs by itself, so that nobody watches a bar that stands.
            load_progress = was_ready || percent >= last_stretch
                ? Ease.Toward(load_progress, 100, 5 * Time.Delta)
                : Ease.Toward(load_progress, asyncload.Progress * 100, Time.Delta);
            yield return Wait.NextFrame;
        }
        loading_view(100);
        all_black_Image.Color = Color.Black;                 // the camp begins black, and making it takes longer than a frame
        asyncload.AllowActivation = true;
    }

    void loading_view(int percent)
    {
        loading_num_text.Text = percent.ToString();
        loading_bar_obj.Fill = percent * 0.01f;
        // The music fades as the bar fills: 0.8 at the start, 0.4 at 40 percent, and held at 0
        // from 80 on, where the difference would turn negative.
        music_AudioSource.Volume = Math.Max(0, music_volume - percent * 0.01f);
    }

    // ---- sounds

    void intro_music_play()
    {
        music_AudioSource.Volume = music_volume;
        if (music_volume_int >= 0) music_AudioSource.Play();
    }

    public void cock_sound_play() => play("cock_sound");
    public void score_up_play() => play("score_up");
    /// <summary>
    /// Plays the clip "equip", despite the method's name.
    /// </summary>
    public void bomb_play() => play("equip");
    public void stone_sound_play() => play("stone_sound");

    void play(string clip)
    {
        // The volume setting is read only in FirstFrame, so a change made later counts from the
        // next time the title opens.
        if (sound_volume_int >= 0) sound_manager_AudioSource.PlayOnce(clip);
    }
}
