/*
 * Drives the popups for saving to the cloud, loading from it and looking at what it holds. A click
 * has to pass can_ask, then starts a request on db_script and a routine that waits until a static
 * answer string there is no longer empty. Saving first sends "save_chk" and asks the player only
 * if the stored team level is higher than the present one; then it sends "save". Loading shows
 * whose record was found, and the confirmation parses it, applies it and returns to the title.
 * Saving and loading share a countdown that keeps their popups from opening again, while the mere
 * look neither checks nor starts it.
 */
namespace Game;

/// <summary>The cloud part of the options: save, load, or see what the server keeps.</summary>
public sealed partial class option_script
{
    /// <summary>
    /// The "x" of a player who is not signed in has one character and so falls short of
    /// shortest_id.
    /// </summary>
    const int pause_seconds = 15, shortest_id = 5;
    static readonly string[] waiting = ["Plese Wait", ".Plese Wait.", "..Plese Wait..", "...Plese Wait...", "....Plese Wait...."];

    // set by the scene
    public SceneObject cloud_save_btn = null!, cloud_load_btn = null!, cloud_chk_btn = null!;
    public SceneObject cloud_save_pop_obj = null!, cloud_save_ask = null!, cloud_save_wait_pop = null!, cloud_save_error_close_btn = null!, cloud_save_ok_pop = null!, save_ruok_pop_obj = null!;
    public SceneObject cloud_load_pop_obj = null!, cloud_load_ask = null!, cloud_load_wait_pop = null!, cloud_load_error_close_btn = null!, cloud_load_ok_pop = null!;
    public SceneObject cloud_chk_pop_obj = null!, cloud_chk_wait_obj = null!, cloud_chk_view_obj = null!;
    public Label cloud_save_wait_text = null!, save_chk_name_text = null!, save_chk_time_text = null!;
    public Label cloud_load_wait_text = null!, cloud_load_chk_name_text = null!, cloud_load_chk_time_text = null!;
    public Label cloud_chk_name_text = null!, cloud_chk_time_text = null!, cloud_save_delay_text = null!;

    /// <summary>Seconds until the popups for saving and loading open again.</summary>
    public int cloud_save_delay_int;
    /// <summary>
    /// True while the countdown routine runs, so that pause_start never starts a second one, which
    /// would count twice as fast.
    /// </summary>
    bool cloud_save_delay_bool;
    /// <summary>
    /// Set once a record has been parsed and not cleared here, so that a second click on the
    /// confirmation does nothing before the title loads.
    /// </summary>
    cloud_record? loaded;

    static db_script server => game.db_manager_db_script;
    static bool is_signed_in => google_id_code.Length >= shortest_id;

    // ---- what may begin

    /// <summary>Refuses with its reason.</summary>
    static bool can_ask(bool needs_network)
    {
        // The network is tested before the sign-in, so a player who lacks both sees only the
        // network popup. The popups for saving and loading open without a network; the click that
        // sends the request is what needs it.
        server.googld_id_x_chk();
        if (needs_network && !Device.Services.IsOnline)
        {
            server.network_connect_pop_open();
            return false;
        }
        if (is_signed_in) return true;

        sounds.warning_sound_play();
        game.google_no_pop_open();
        return false;
    }

    /// <summary>
    /// Hands its argument back and sounds the warning if it is true. In a chain of || the first
    /// refusal ends the evaluation, so only one reason is given.
    /// </summary>
    static bool warns(bool refused)
    {
        if (refused) sounds.warning_sound_play();
        return refused;
    }

    public void cloud_save_pop_open()
    {
        server.googld_id_x_chk();
        // In the tutorial the chain ends before can_ask, so no sign-in popup appears there. The
        // countdown comes last and only has its sound, as its remaining seconds are on the screen.
        if (warns(tutorial_script.tutorial_bool) || !can_ask(needs_network: false) || warns(cloud_save_delay_int != 0)) return;

        sounds.score_up_play();
        cloud_save_pop_obj.Active = cloud_save_ask.Active = true;
        cloud_save_wait_pop.Active = cloud_save_ok_pop.Active = save_ruok_pop_obj.Active = false;
    }

    public void cloud_save_pop_close()
    {
        sounds.score_up_play();
        cloud_save_pop_obj.Active = false;
    }

    /// <summary>
    /// Declining closes the whole save popup. Only "save_chk" has been sent by then, so "save" was
    /// not asked for.
    /// </summary>
    public void cloud_save_ruok_pop_close()
    {
        save_ruok_pop_obj.Active = false;
        cloud_save_pop_close();
    }

    public void cloud_load_pop_open()
    {
        if (!can_ask(needs_network: false) || warns(cloud_save_delay_int != 0)) return;

        sounds.score_up_play();
        cloud_load_pop_obj.Active = cloud_load_ask.Active = true;
        cloud_load_wait_pop.Active = cloud_load_ok_pop.Active = false;
    }

    public void cloud_load_pop_close()
    {
        sounds.score_up_play();
        cloud_load_pop_obj.Active = false;
    }

    void pause_start()
    {
        // A running countdown is set back rather than doubled: if "save" is confirmed with 9
        // seconds left, the same routine goes on from 15.
        cloud_save_delay_int = pause_seconds;
        if (!cloud_save_delay_bool) StartRoutine(cloud_save_delay_corou());
    }

    IEnumerator<Wait> cloud_save_delay_corou()
    {
        cloud_save_delay_bool = true;
        // Shows 15 down to 1 and ends at 0, the value that lets the popups open again.
        for (; cloud_save_delay_int > 0; cloud_save_delay_int--)
        {
            cloud_save_delay_text.Text = $"WAIT TIME : {cloud_save_delay_int}";
            yield return wait_1;
        }
        cloud_save_delay_text.Text = "";
        cloud_save_delay_bool = false;
    }

    // ---- save: first a look at what the server has

    /// <param name="what">"save_chk" or "save".</param>
    public void cloud_save_click(string what)
    {
        // The countdown is not checked here, because the confirmation of the overwrite question
        // comes while the countdown from "save_chk" may still run.
        if (!can_ask(needs_network: true) || warns(tutorial_script.tutorial_bool)) return;

        cloud_save_ask.Active = save_ruok_pop_obj.Active = false;
        // The request goes out before the routine starts. The old answer must be emptied by then,
        // or wait_corou would take it for the new one and end at once.
        server.cloud_save_start(what);
        StartRoutine(what == "save" ? cloud_save_wait_corou() : cloud_save_chk_corou());
        pause_start();
    }

    /// <summary>
    /// Takes a function and not a string, because the answer is replaced during the wait and a
    /// string handed over would stay "". The close button is hidden until there is a result. The
    /// panel is still open at the end: the caller either hides it or writes the reason of a failure
    /// into it.
    /// </summary>
    IEnumerator<Wait> wait_corou(SceneObject panel, Label label, SceneObject close, Func<string> answer)
    {
        close.Active = false;
        panel.Active = true;
        // The answer is looked at once per round of the five texts, so it may be noticed up to
        // five waits after it came.
        while (answer() == "")
        {
            foreach (string dots in waiting)
            {
                label.Text = dots;
                yield return wait_02;
            }
        }
        label.Text = "";
    }

    IEnumerator<Wait> cloud_save_chk_corou()
    {
        yield return StartRoutine(wait_corou(cloud_save_wait_pop, cloud_save_wait_text, cloud_save_error_close_btn, static () => db_script.cloud_save_end_string));

        string answer = db_script.cloud_save_end_string;
        // Failure is sorted out first, so that an error text is never read as a stored record.
        if (answer.Contains("error_"))
        {
            refused(cloud_save_wait_text, cloud_save_error_close_btn, "cloud_save_fail_string");
            yield break;
        }
        cloud_save_wait_pop.Active = false;
        // With nothing stored there is nothing to compare, and the save goes ahead without a
        // question.
        if (!answer.Contains("no_save_data"))
        {
            save_chk_name_text.Text = stored_name(answer, "find_name");
            save_chk_time_text.Text = db_script.section(answer, "date") ?? "";
            // A higher team is not written over without a question.
            if (game.team_lv < stored_level(answer))
            {
                // Ends here with the question open. Its confirm button calls
                // cloud_save_click("save"), which starts the second half. An equal or lower stored
                // level doesn't get this far.
                save_ruok_pop_obj.Active = true;
                yield break;
            }
        }
        // Goes straight to the server and not through cloud_save_click, so the countdown begun by
        // the first click runs on.
        server.cloud_save_start("save");
        StartRoutine(cloud_save_wait_corou());
    }

    /// <summary>
    /// A level that is missing or no number counts as 0.
    /// </summary>
    static int stored_level(string answer) => int.TryParse(stored_level_text(answer), out int level) ? level : 0;
    /// <summary>
    /// Takes the part before the first comma and drops its mark: "lv:12,340" becomes "lv:12" and
    /// then "12". A missing section gives "".
    /// </summary>
    static string stored_level_text(string answer) => (db_script.section(answer, "team_lv") ?? "").Split(',')[0].Replace("lv:", "");
    /// <summary>
    /// The key differs by request: the answer to "save_chk" has the name under "find_name", the
    /// loaded record under "player_name".
    /// </summary>
    static string stored_name(string answer, string key) => $"Lv. {stored_level_text(answer)}   {db_script.section(answer, key)}";

    /// <summary>
    /// The reason appears in the wait panel itself, so its close button has to come back, or the
    /// player could not leave.
    /// </summary>
    static void refused(Label label, SceneObject close, string caption)
    {
        close.Active = true;
        label.Caption = caption;
    }

    /// <summary>
    /// Both ways to a save end here, the direct one and the one after the question. The success
    /// panel opens only after the wait panel is hidden, as both fill the same window.
    /// </summary>
    IEnumerator<Wait> cloud_save_wait_corou()
    {
        yield return StartRoutine(wait_corou(cloud_save_wait_pop, cloud_save_wait_text, cloud_save_error_close_btn, static () => db_script.cloud_save_end_string));

        if (db_script.cloud_save_end_string.Contains("error_"))
        {
            refused(cloud_save_wait_text, cloud_save_error_close_btn, "cloud_save_fail_string");
            yield break;
        }
        sounds.alarm_play();
        cloud_save_wait_pop.Active = false;
        cloud_save_ok_pop.Active = true;
    }

    // ---- load

    public void cloud_load_click()
    {
        if (!can_ask(needs_network: true)) return;

        cloud_load_ask.Active = false;
        server.cloud_load_start();
        // Loading starts the same countdown as saving, so either one holds back both popups.
        pause_start();
        StartRoutine(cloud_load_wait_corou());
    }

    IEnumerator<Wait> cloud_load_wait_corou()
    {
        // Cleared first, so that the name and date of an earlier load are gone while this one is
        // waiting.
        cloud_load_chk_name_text.Text = cloud_load_chk_time_text.Text = "";
        yield return StartRoutine(wait_corou(cloud_load_wait_pop, cloud_load_wait_text, cloud_load_error_close_btn, static () => db_script.cloud_load_all_string));

        string answer = db_script.cloud_load_all_string;
        if (answer.Contains("no_data")) refused(cloud_load_wait_text, cloud_load_error_close_btn, "cloud_load_empty_string");
        else if (answer.Contains("time_wait"))
        {
            cloud_load_error_close_btn.Active = true;
            // What is left without the mark is the number of minutes: "time_wait12" puts "12"
            // between the two texts.
            cloud_load_wait_text.Text = $"{texts.of("cloud_load_time_wait_string")}{answer.Replace("time_wait", "")} {texts.of("minutes_string")}";
        }
        else if (answer.Contains("error_")) refused(cloud_load_wait_text, cloud_load_error_close_btn, "cloud_load_fail_string");
        else
        {
            sounds.alarm_play();
            cloud_load_wait_pop.Active = false;
            cloud_load_chk_name_text.Text = stored_name(answer, "player_name");
            cloud_load_chk_time_text.Text = db_script.section(answer, "date") ?? "";
            cloud_load_ok_pop.Active = true;
        }
    }

    /// <summary>Replaces everything by what the server keeps, and begins anew from the title.</summary>
    public void cloud_load_ok_restart_click()
    {
        if (loaded != null) return;                          // it is under way

        try
        {
            // Parsed before anything is applied: if the format is wrong, the exception comes
            // before the assignment, loaded stays null, the game's values are not replaced by
            // apply, and the player can try again.
            loaded = new(db_script.cloud_load_all_string);
        }
        catch (FormatException error)
        {
            Log.Info($"cloud_load: {error.Message}");
            server.error_pop_open("Error cloud_load");
            cloud_load_pop_close();
            return;
        }
        cloud_load_ok_pop.Active = false;
        cloud_load_wait_pop.Active = true;
        // No wait_corou runs here, so the text stands still until the title loads.
        cloud_load_wait_text.Text = waiting[^1];
        game.control_dummy_obj_show();
        apply(loaded);
        server.cloud_load_ok_send_count_start();
        StartRoutine(restart_corou());
    }

    /// <summary>
    /// The order matters: the record comes first, then the values that must hold whatever it says,
    /// such as the finished tutorial, and the saving last, so that it stores the result of both.
    /// </summary>
    static void apply(cloud_record record)
    {
        game.load_error_clear();
        record.apply();
        game.tutorial_chk_int = 2;
        // The lists are stored as they came, not as the open grids know them.
        drone_script.drone_max_set_bool = inven_script.inven_max_set_bool = storage_script.storage_max_set_bool = false;
        game.achieve_manager_achieve_script.day_achieve_all_get();
        ranking_ticket_int = 0;
        if (tutorial_script.tutorial_bool) clear_map_int = 0;

        game.save_together(static () =>
        {
            Settings.Set("TUTORIAL_CHK_INT", 2);
            // nickname_btn_click sets the same value to 0 when it clears the name.
            Settings.Set("PLAYER_NAME_NO_CHK_INT", 1);
            Settings.Set("PLAYER_CODE", player_code);
            game.save_game();
            game.power_point_save();
            game.save_revive_int();
        });
    }

    /// <summary>
    /// The wait panel stays up through two pauses; load_title then writes the settings out before
    /// it changes the scene.
    /// </summary>
    IEnumerator<Wait> restart_corou()
    {
        yield return wait_1;
        yield return wait_1;
        load_title();
    }

    // ---- only a look

    public void cloud_chk_click()
    {
        sounds.score_up_play();
        if (!can_ask(needs_network: true)) return;

        // The same request as the first step of a save, with its answer in the same string, but
        // nothing follows it except the view.
        server.cloud_save_start("save_chk");
        StartRoutine(cloud_chk_corou());
    }

    public void cloud_chk_close()
    {
        cloud_chk_pop_obj.Active = false;
        sounds.score_up_play();
    }

    IEnumerator<Wait> cloud_chk_corou()
    {
        cloud_chk_view_obj.Active = false;
        cloud_chk_pop_obj.Active = cloud_chk_wait_obj.Active = true;
        yield return Wait.Until(static () => db_script.cloud_save_end_string != "");

        string answer = db_script.cloud_save_end_string;
        cloud_chk_wait_obj.Active = false;
        cloud_chk_view_obj.Active = true;
        // Both "nothing stored" and an error count as not found; the error is tested again below
        // only to pick the text.
        bool found = !answer.Contains("no_save_data") && !answer.Contains("error_");
        cloud_chk_name_text.Text = found ? stored_name(answer, "find_name")
            : $"<size=22>{texts.of(answer.Contains("error_") ? "cloud_load_fail_string" : "cloud_load_empty_string")}</size>";
        // The ?? belongs to the found case: a record without a date shows an empty line.
        cloud_chk_time_text.Text = found ? db_script.section(answer, "date") ?? "" : "";
    }
}
