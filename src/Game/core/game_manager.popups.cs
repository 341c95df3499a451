namespace Game;

/// <summary>The popups that belong to no single screen: sign-in missing, no network, new version, quit.</summary>
public sealed partial class game_manager
{
    const float reconnect_seconds = 5;

    /// <summary>Page from which a newer version is to be had; a setting of the build.</summary>
    public static string store_page = "";

    // set by the scene
    public SceneObject google_no_pop = null!, google_wait_obj = null!, google_no_btn_1 = null!, google_no_btn_2 = null!;
    public SceneObject game_network_pop = null!, network_wait_obj = null!, network_btn_1 = null!, network_btn_2 = null!;
    public SceneObject game_v_pop = null!, game_quit_pop = null!;

    // ---- a feature needs a signed-in player

    public void google_no_pop_open()
    {
        google_no_pop.Active = true;
        google_no_wait(false);
    }

    public void google_no_pop_close() => google_no_pop.Active = false;

    /// <summary>The title signs the player in.</summary>
    public void google_no_pop_restart_click()
    {
        google_no_wait(true);
        save_game();
        option_option_script.load_title();
    }

    void google_no_wait(bool waits)
    {
        google_wait_obj.Active = waits;
        google_no_btn_1.Active = google_no_btn_2.Active = !waits;
    }

    // ---- a feature needs the internet

    public void network_pop_open()
    {
        game_network_pop.Active = true;
        network_wait(false);
    }

    public void network_pop_close()
    {
        sounds.score_up_play();
        game_network_pop.Active = false;
    }

    public void network_click()
    {
        if (!Device.Services.IsOnline)
        {
            sounds.warning_sound_play();
            return;
        }
        sounds.score_up_play();
        db_script.online_chk_bool = true;
        network_wait(true);
        StartRoutine(network_corou());
    }

    IEnumerator<Wait> network_corou()
    {
        for (float waited = 0; waited <= reconnect_seconds && game_network_pop.Active; waited += Time.RealDelta)
        {
            if (Device.Services.IsOnline)
            {
                // Popups may stand over a paused battle.
                yield return Wait.RealSeconds(1);
                db_script.online_chk_bool = true;
                break;
            }
            yield return Wait.NextFrame;
        }

        if (db_script.online_chk_bool)
        {
            game_network_pop.Active = false;
            StartRoutine(db_manager_db_script.get_connect_time());
            yield break;
        }
        network_wait(false);
        sounds.warning_sound_play();
    }

    void network_wait(bool waits)
    {
        network_wait_obj.Active = waits;
        network_btn_1.Active = network_btn_2.Active = !waits;
    }

    // ---- a newer version

    public void game_v_pop_open() => game_v_pop.Active = true;
    public void game_v_pop_close() => game_v_pop.Active = false;
    public void game_v_click() => Device.Services.OpenWebPage(store_page);

    // ---- quit

    public void game_quit_pop_open() => game_quit_pop.Active = true;

    public void game_quit_pop_close()
    {
        sounds.score_up_play();
        game_quit_pop.Active = false;
    }

    public void game_quit_click() => Device.Services.Quit();
}
