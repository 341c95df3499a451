namespace Game;

/// <summary>Talks to the game server and keeps the server's day.</summary>
public sealed partial class db_script : screen_script
{
    const string click_time_key = "DAY_CONNECT_TIME_CLICK_STRING";

    /// <summary>The internet counts as reachable.</summary>
    public static bool online_chk_bool;

    /// <summary>Time left to the server's midnight; "" until the next answer.</summary>
    public static string time_left_final = "";

    /// <summary>Minutes played since the bonus for them was last collected.</summary>
    public static int game_connect_min_int;

    /// <summary>The whole answer of the start-up check; later questions look for words in it.</summary>
    public static string first_chk_string_all = "";

    /// <summary>Page of the players' community; a setting of the build.</summary>
    public static string community_page = "";

    // set by the scene
    public SceneObject day_welcome_pop = null!, day_bonus_pop = null!, error_pop = null!;
    public Label error_pop_text = null!;

    public string daily_ymd_string_save = "";
    public int day_bonus_get_chk, day_bonus_get_number, day_bonus_sp_get_int, day_bonus_sp_number;
    DateTime entered;

    public override void Created()
    {
        entered = Device.Services.LocalTime;
        daily_ymd_string_save = Settings.GetString("DAILY_YMD_STRING_SAVE");
        day_bonus_get_chk = Settings.GetInt("DAY_BONUS_GET_CHK");
        day_bonus_get_number = Settings.GetInt("DAY_BONUS_GET_NUMBER");
        day_bonus_sp_get_int = Settings.GetInt("DAY_BONUS_SP_GET_INT");
        day_bonus_sp_number = Settings.GetInt("DAY_BONUS_SP_NUMBER");
    }

    public void day_string_save()
    {
        Settings.Set("DAILY_YMD_STRING_SAVE", daily_ymd_string_save);
        Settings.Set("DAY_BONUS_GET_CHK", day_bonus_get_chk);
        Settings.Set("DAY_BONUS_GET_NUMBER", day_bonus_get_number);
        Settings.Set("DAY_BONUS_SP_GET_INT", day_bonus_sp_get_int);
        Settings.Set("DAY_BONUS_SP_NUMBER", day_bonus_sp_number);
    }

    /// <summary>The bonus for connected time counts from the start of this game again.</summary>
    public void day_connent_time_click_string_restore()
    {
        Settings.Set(click_time_key, entered.ToString("yyyy-MM-dd HH:mm:ss"));
        Settings.Flush();
    }

    /// <summary>The minutes are paid: they are counted from 0 again.</summary>
    [to_come] public void achieve_day_save() { }

    // ---- requests

    public static string address(string request) => $"/db/Quorvane/QV_{request}.php";

    [to_come] public void db_first_chk() { }
    public void get_time() => StartRoutine(get_connect_time());

    public IEnumerator<Wait> get_connect_time()
    {
        yield break;
    }

    [to_come] public void db_gem_use(string what) { }
    [to_come] public void db_send_clear_data(string report) { }

    // ---- the ranking

    /// <summary>The board has been asked for within the last minute.</summary>
    public static bool db_ranking_get_delay_bool;

    /// <summary>The server's weekday: "Mon" to "Sun".</summary>
    public string daily_string = "";

    /// <summary>On the ranking screen: how long the server's day still lasts.</summary>
    public Label ranking_left_time = null!;

    [to_come] public void db_ranking_get() { }
    [to_come] public void db_ranking_send_score(int score, int hard) { }
    [to_come] public void db_ranking_send_score_force_update(int score) { }

    /// <summary>Reports an award with what the player had before.</summary>
    [to_come] public IEnumerator<Wait> db_ranking_award_corou(int place, int items_before, int drones_before, int gems_before, int gems) { yield break; }

    public void v_chk(int server_version)
    {
        if (server_version > game_manager.game_version) game.game_v_pop_open();
    }

    /// <summary>Who plays, as the sign-in knows it now; "x" stands for what is missing.</summary>
    public void googld_id_x_chk()
    {
        option_script.google_id = or_x(Device.Services.UserName);
        option_script.google_id_code = or_x(Device.Services.UserId);
        game_manager.player_code = or_x(Settings.GetString("PLAYER_CODE"));
    }

    public static string or_x(string id) => id is "" or "0" ? "x" : id;

    public void cafe_click() => Device.Services.OpenWebPage(community_page);

    // ---- popups

    public void day_welcome_close() => day_welcome_pop.Active = false;

    public void day_bonus_pop_close()
    {
        if (day_bonus_pop.Active) sounds.score_up_play();
        day_bonus_pop.Active = false;
    }

    public void network_connect_pop_open() => game.network_pop_open();
    public void network_connect_pop_close() => game.network_pop_close();

    public void error_pop_open(string text)
    {
        error_pop_text.Text = text;
        error_pop.Active = true;
        sounds.warning_sound_play();
    }

    public void error_pop_close() => error_pop.Active = false;
}
