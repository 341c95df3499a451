namespace Game;

/// <summary>Sends the save state to the server and fetches it. The options' cloud popups wait for the answers.</summary>
public sealed partial class db_script
{
    /// <summary>Answers to "save_chk" and "save", and to "load". A request without an answer ends as "error_".</summary>
    public static string cloud_save_end_string = "", cloud_load_all_string = "";

    const string failed = "error_network";

    public void cloud_save_start(string save_string_chk)
    {
        cloud_save_end_string = "";
        if (save_string_chk == "save")
        {
            // A damaged save must not take the place of a whole one.
            if (game.load_error_bool)
            {
                cloud_save_end_string = failed;
                return;
            }
            game.save_game();                                // the lists are only now what the open grids hold
        }
        StartRoutine(cloud_corou(save_string_chk, static answer => cloud_save_end_string = answer, save_string_chk == "save" ? whole_state : short_form));
    }

    static (string, string)[] whole_state() =>
        [.. cloud_record.fields(), .. identity(version_mark: ""), ("unity_save_count", "save"), ("unity_time", Device.Services.LocalTime.ToString(time_format))];

    static (string, string)[] short_form() =>
        [("unity_player_name", player_name), ("unity_google_code", option_script.google_id_code), ("unity_id_code", game_manager.player_code)];

    public void cloud_load_start()
    {
        cloud_load_all_string = "";
        StartRoutine(cloud_corou("load", static answer => cloud_load_all_string = answer, static () => identity(version_mark: "")));
    }

    /// <summary>Tells the server that a load was applied.</summary>
    public void cloud_load_ok_send_count_start() => StartRoutine(cloud_corou("load_count", static _ => { }, static () => identity()));

    IEnumerator<Wait> cloud_corou(string what, Action<string> answered, Func<(string, string)[]> form)
    {
        if (!Device.Services.IsOnline)
        {
            network_connect_pop_open();
            answered(failed);
            yield break;
        }
        if (what is "save_chk" or "save") yield return wait_05;

        googld_id_x_chk();
        if (option_script.google_id_code == "x")
        {
            game.google_no_pop_open();
            answered(failed);
            yield break;
        }
        Reply reply = send("cloud_save_new", [("unity_save_load", what), .. form()]);
        yield return reply.Wait;

        answered(is_answer(what, reply.Text) ? reply.Text : failed);
    }

    // Foreign networks answer with a page of their own, and with success.
    static bool is_answer(string what, string text) => what switch
    {
        "save_chk" => section(text, "team_lv") != null || text.Contains("no_save_data"),
        "save" => text == "save_ok",
        "load" => section(text, "team_lv") != null || text.Contains("no_data") || text.Contains("time_wait"),
        _ => true,
    };
}
