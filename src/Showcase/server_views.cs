namespace Showcase;

/// <summary>What the game server brings: the bonuses of the day, gifts, and the save in the cloud.</summary>
static class server_views
{
    public static readonly IReadOnlyList<gallery_view> all =
    [
        new("server", "what comes from the server: which=login|welcome|owned|review|memo|taken|gift|save|found|saved|load|look day=4 gift=gift_3_gem", show),
    ];

    static void show(gallery_options options)
    {
        screen_views.show_main(options, game => open(game, options));
    }

    static void open(game_manager game, gallery_options options)
    {
        db_script server = game.db_manager_db_script;
        option_script cloud = game.option_option_script;
        int day = options.number("day", 4);
        db_script.online_chk_bool = true;
        db_script.time_left_final = string.Format(texts.of("time_left_format"), 11, 29);
        server.day_pop_left_time.Text = server.day_welcome_left_time.Text = texts.of("time_left_string") + db_script.time_left_final;
        (server.day_bonus_get_number, server.day_bonus_sp_number) = (day, day);
        Settings.Set("DAY_BONUS_SP_GET_INT", day - 1);
        string which = options.text("which", "login"), gift = options.text("gift", "gift_3_gem");
        if (which is "save" or "found" or "saved" or "load" or "look") ui.canvas_open("option");
        switch (which)
        {
            case "login": server.day_bonus_pop_open(); break;
            case "welcome": server.day_welcome_open(); break;
            case "owned": server.day_welcome_gem_alt_pop_open("3000"); break;
            case "review": server.review_pop_obj.Active = true; break;
            case "memo": server.restore_memo_pop_open("Thank you for your report! Here is what was lost."); break;
            case "taken": server.name_taken_pop.Active = true; break;
            case "gift": game.event_pop_open(gift, "깜짝 선물!"); break;
            case "save": cloud.cloud_save_pop_obj.Active = true; break;
            case "load": cloud.cloud_load_pop_obj.Active = true; break;
            case "saved":
                cloud.cloud_save_pop_obj.Active = cloud.cloud_save_ok_pop.Active = true;
                cloud.cloud_save_ask.Active = false;
                break;
            case "found":
                cloud.cloud_save_pop_obj.Active = cloud.save_ruok_pop_obj.Active = true;
                cloud.cloud_save_ask.Active = false;
                (cloud.save_chk_name_text.Text, cloud.save_chk_time_text.Text) = ("Lv. 12   Red Wolves", "2026-03-01 12:30:05");
                break;
            case "look":
                cloud.cloud_chk_pop_obj.Active = true;
                (cloud.cloud_chk_name_text.Text, cloud.cloud_chk_time_text.Text) = ("Lv. 12   Red Wolves", "2026-03-01 12:30:05");
                break;
        }
    }
}
