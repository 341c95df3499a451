namespace Game;

/// <summary>
/// Talks to the game server: every request of the main scene goes through here. This part holds what all of them share: who
/// plays, whether there is a connection, and how forms are filled and answers read.
/// </summary>
public sealed partial class db_script : screen_script
{
    const int online_chk_seconds = 5;
    const string squad_separator = "_______";

    /// <summary>The internet counts as reachable.</summary>
    public static bool online_chk_bool;

    // set by the scene
    public SceneObject error_pop = null!;
    public Label error_pop_text = null!;

    public override void Created()
    {
        online_chk_bool = Device.Services.IsOnline;
        db_ranking_get_delay_bool = false;
        // A full save may come before the server has told the day.
        day_string_load();
    }

    public override void FirstFrame()
    {
        day_bonus_pop.Active = day_welcome_pop.Active = day_welcome_btn_map.Active = day_bonus_btn_map.Active = false;
        day_bonus_new.Active = day_bonus_map_new.Active = day_welcome_new.Active = day_welcome_map_new.Active = false;
        StartRoutine(online_chk_corou());
    }

    static IEnumerator<Wait> online_chk_corou()
    {
        while (true)
        {
            for (int second = 0; second < online_chk_seconds; second++) yield return wait_1;
            online_chk_bool = Device.Services.IsOnline;
        }
    }

    // ---- who plays

    /// <summary>Who plays, as the sign-in knows it now; "x" stands for what is missing.</summary>
    public void googld_id_x_chk()
    {
        option_script.google_id = or_x(Device.Services.UserName);
        option_script.google_id_code = or_x(Device.Services.UserId);
        game_manager.player_code = or_x(Settings.GetString("PLAYER_CODE"));
    }

    public static string or_x(string id) => id is "" or "0" ? "x" : id;

    // ---- forms

    public static string address(string request) => $"/db/Quorvane/QV_{request}.php";

    static Reply send(string request, params IEnumerable<(string, string)> form) => Http.Client.Post(address(request), [.. form]);

    /// <summary>The last five fields of most forms.</summary>
    static (string, string)[] identity(string version_mark = "v") =>
    [
        ("unity_language", Device.Services.SystemLanguage),
        ("unity_google_id", option_script.google_id),
        ("unity_google_code", option_script.google_id_code),
        ("unity_id_code", game_manager.player_code),
        ("unity_version", $"{version_mark}{game_version}"),
    ];

    static string team_block => $"{game.team_lv},{game.team_lv_get},{game.team_lv_stage},{game.team_lv_gem},{game.challenge_lv},{game.challenge_gem}";

    static (string, string)[] squad_fields() =>
    [
        ("unity_man_string", string.Join(squad_separator, game.man_string[1..(squad_slots + 1)])),
        ("unity_man_state", string.Join(squad_separator, ranking_dungeon_script.man_stat[1..(squad_slots + 1)])),
        ("unity_drone", drone_equip_string == "" ? "x" : drone_equip_string),
        ("unity_supply_string", supply_counts(game.supply_string)),
    ];

    /// <summary>"a,b,a," becomes "a=2*b=1".</summary>
    public static string supply_counts(string supplies) => string.Join('*',
        supplies.Split(',', StringSplitOptions.RemoveEmptyEntries).GroupBy(static name => name).Select(static group => $"{group.Key}={group.Count()}"));

    // ---- answers

    /// <summary>What stands between "key=" and "key_end" in an answer; null when it is not there.</summary>
    public static string? section(string text, string key)
    {
        int start = text.IndexOf(key + "=", StringComparison.Ordinal), end = text.IndexOf(key + "_end", StringComparison.Ordinal);
        return start < 0 || end < start ? null : text[start..end].Replace(key + "=", "");
    }

    // ---- popups and links

    public void network_connect_pop_open() => game.network_pop_open();

    public void error_pop_open(string text)
    {
        error_pop_text.Text = text;
        error_pop.Active = true;
        sounds.warning_sound_play();
    }

    public void error_pop_close() => error_pop.Active = false;
}
