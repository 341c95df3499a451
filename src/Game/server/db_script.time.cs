using System.Globalization;

namespace Game;

/// <summary>The server's clock decides the day: what a new one brings, and how long the player has been here.</summary>
public sealed partial class db_script
{
    const string time_format = "yyyy-MM-dd HH:mm:ss", click_time_key = "DAY_CONNECT_TIME_CLICK_STRING";
    const int time_answer_length = 23, login_days = 10, welcome_steps = 8;
    const int first_minutes_to_show = 10, minutes_to_show = 30;
    const double time_window = 60;

    /// <summary>Time left to the server's midnight; "" until the next answer.</summary>
    public static string time_left_final = "";

    /// <summary>Minutes that the player has been here since the bonus for them was taken.</summary>
    public static int game_connect_min_int;

    /// <summary>The server's weekday: "Mon" to "Sun".</summary>
    public string daily_string = "";
    public static string daily_ymd_string = "";

    // ---- the day as it is stored

    public string daily_ymd_string_save = "", day_connent_time_click_string = "";
    public int day_bonus_get_number, day_bonus_get_chk;      // day of the login bonus, 1 to 10, and whether it is taken
    public int day_bonus_sp_number, day_bonus_sp_get_int;    // welcome steps unlocked and taken

    public Label day_pop_left_time = null!, day_welcome_left_time = null!, ranking_left_time = null!;

    DateTime game_in_DateTime, day_connent_time_click_string_DateTime;
    bool time_db_connect_delay_bool, game_connect_time_start_corou_bool;

    static void day_string_load() => save_table.load(save_block.days);

    public void day_string_save()
    {
        game.store("DAILY_YMD_STRING_SAVE", "DAY_BONUS_GET_CHK", "DAY_BONUS_GET_NUMBER", "DAY_BONUS_SP_GET_INT", "DAY_BONUS_SP_NUMBER");
        game.flush();
    }

    // ---- asking for the time

    /// <summary>At most once a minute.</summary>
    public void get_time()
    {
        if (time_db_connect_delay_bool) return;

        StartRoutine(get_connect_time());
        StartRoutine(window_corou(time_window, open => time_db_connect_delay_bool = open));
    }

    static IEnumerator<Wait> window_corou(double seconds, Action<bool> set)
    {
        set(true);
        yield return Wait.Seconds(seconds);
        set(false);
    }

    public IEnumerator<Wait> get_connect_time()
    {
        time_left_final = day_pop_left_time.Text = "";
        day_string_load();
        online_chk_bool = Device.Services.IsOnline;
        if (!online_chk_bool) yield break;

        Reply reply = Http.Client.Get("/datetime.php");
        yield return reply.Wait;

        if (reply.Text.Length < time_answer_length || !try_read_time(reply.Text[..19], out DateTime now)) yield break;

        time_left_final = time_left();
        foreach (Label label in (ReadOnlySpan<Label>)[day_pop_left_time, day_welcome_left_time, ranking_left_time]) label.Say(() => texts.of("time_left_string") + time_left());
        daily_string = reply.Text[20..23];
        daily_ymd_string = reply.Text[..10];
        if (daily_ymd_string != daily_ymd_string_save) game.save_together(new_day);

        day_welcome_home_btn.Active = day_welcome_btn_map.Active = day_bonus_sp_get_int < welcome_steps;
        day_bonus_btn_map.Active = true;
        achieve_script achievements = game.achieve_manager_achieve_script;
        achievements.day_achieve_gold = achievements.day_achieve_iron = achievements.day_achieve_dna = 0;
        game.ranking_dungeon_manager_script.day_icon_first_set();
        minutes_count(now);
        if (achievements.day_achieve_canvas_obj.Active) achievements.day_achieve_chk();      // the player has waited for it

        string time_left() => texts.of("time_left_format", 23 - now.Hour, 59 - now.Minute);
    }

    static bool try_read_time(string text, out DateTime time) =>
        DateTime.TryParseExact(text, time_format, CultureInfo.InvariantCulture, DateTimeStyles.None, out time);

    /// <summary>Any other day than the stored one is a new one, an earlier one too.</summary>
    void new_day()
    {
        daily_ymd_string_save = daily_ymd_string;
        day_bonus_get_number = day_bonus_get_number % login_days + 1;
        day_bonus_get_chk = 0;
        ui.tell(day_bonus_pop, () =>
        {
            if (day_bonus_get_chk == 0) day_bonus_show();
        });
        day_bonus_new.Active = day_bonus_map_new.Active = day_welcome_new.Active = day_welcome_map_new.Active = true;

        game.ranking_dungeon_manager_script.ranking_reset();
        day_bonus_sp_number = Math.Min(day_bonus_sp_number + 1, welcome_steps);
        day_string_save();
        ui.tell(day_welcome_pop, () =>
        {
            if (day_bonus_sp_get_int >= day_bonus_sp_number) return;

            day_welcome_show();
            StartRoutine(error_chk_man_get_corou());
            day_welcome_contents.NormalizedPosition = new(day_bonus_sp_get_int > 4 ? 1 : 0, 0);      // the next step is in sight
        });
        game.achieve_manager_achieve_script.day_achieve_reset();
    }

    // ---- minutes that the player has been here

    void minutes_count(DateTime now)
    {
        game_in_DateTime = now;
        // A clock that once ran ahead has left a time that is still to come.
        if (!try_read_time(day_connent_time_click_string, out day_connent_time_click_string_DateTime) || day_connent_time_click_string_DateTime > now)
            day_connent_time_click_string_restore();
        game_connect_min_int = (int)(now - day_connent_time_click_string_DateTime).TotalMinutes;
        if (game_connect_time_start_corou_bool) return;

        game_connect_time_start_corou_bool = true;
        StartRoutine(minutes_corou());
    }

    IEnumerator<Wait> minutes_corou()
    {
        achieve_script achievements = game.achieve_manager_achieve_script;
        if (game_connect_min_int > first_minutes_to_show) achievements.day_achieve_btn_show();
        else achievements.day_achieve_btn_hide();

        while (true)
        {
            yield return Wait.RealSeconds(60);

            game_in_DateTime = game_in_DateTime.AddMinutes(1);
            game_connect_min_int++;
            if (game_connect_min_int >= minutes_to_show && game_state != states.battle) achievements.day_achieve_btn_show();
        }
    }

    /// <summary>The bonus for the counted minutes has been paid.</summary>
    public void achieve_day_save()
    {
        day_connent_time_click_string_DateTime = day_connent_time_click_string_DateTime.AddMinutes(game_connect_min_int);
        game_connect_min_int = 0;
        click_time_store($"{day_connent_time_click_string_DateTime:yyyy-MM-dd HH:mm}:{game_in_DateTime:ss}");
        game.achieve_manager_achieve_script.day_achieve_btn_hide();
    }

    /// <summary>The bonus for connected time counts from now again.</summary>
    public void day_connent_time_click_string_restore()
    {
        if (game_in_DateTime == default) game_in_DateTime = Device.Services.LocalTime;
        day_connent_time_click_string_DateTime = game_in_DateTime;
        game_connect_min_int = 0;
        click_time_store(game_in_DateTime.ToString(time_format));
    }

    void click_time_store(string time)
    {
        day_connent_time_click_string = time;
        game.store(click_time_key);
        game.flush();
    }
}
