namespace Showcase;

/// <summary>The title and the screens of the main scene, each as a new player or one with some progress sees it.</summary>
static class screen_views
{
    public static readonly IReadOnlyList<gallery_view> all =
    [
        new("title", "the title: state=opening|picture|name|made|wait|account|loading", show_title),
        new("home", "the camp with the player's hunters: which=|locked|gift|hint|zones|leave|resume|lose cleared=1 (zones) won=0 (1: leaves a cleared map)", options => show_main(options, camp(options), () => Settings.Set("SAVE_CLEAR_ZONE_INT", options.number("cleared", 1)))),
        new("gear", "items and hunters as all screens show them", gear_page.show),
        new("bag", $"the bag and the workshop for gear: state={gear_page.state_names} go=1|2|3 (combines, changes, or asks for gems) full=0", gear_page.show_bag),
        new("storage", "the storage beside the bag: state=empty|bag|stored", gear_page.show_storage),
        new("map", map_view.shows, map_view.show),
        new("tutorial", "the first minutes: step=1..26 (played up to there)", show_tutorial),
        new("option", "the options", options => show_main(options, static _ => ui.canvas_open("option"))),
        new("pop", "a popup over the camp: which=network|account|version|quit|repair|free|error|name|stone", options => show_main(options, pop(options.text("which", "network")))),
    ];

    static void show_tutorial(gallery_options options) => new run_player().learn(seed: 1, lesson_manner.willing, until: options.number("step", 1));

    static void show_title(gallery_options options)
    {
        Settings.UseMemory();
        game_scenes.define();
        Scenes.Start("title");
        title_script title = Scenes.Root.Find(nameof(title_script))!.Get<title_script>()!;
        string state = options.text("state", "picture");
        if (state == "opening") return;

        Simulation.Run(4);
        if (state == "picture") return;

        if (state == "loading") Settings.Set("PLAYER_NAME_NO_CHK_INT", 1);
        title.title_tab();
        if (state == "loading") title.start_btn_click_name_next();
        if (state == "made") title.make_ok_pop_obj.Active = true;
        if (state == "made") title.name_final_text.Text = "붉은늑대7";
        if (state == "wait") title.wait_pop.Active = true;
        if (state == "wait") title.wait_pop_text.Text = "... PLEASE WAIT ...";
        if (state == "account") title.google_no_pop.Active = true;
    }

    static Action<game_manager> camp(gallery_options options) => game =>
    {
        switch (options.text("which"))
        {
            case "locked": ui.no_info_pop_open("save_squad"); break;
            case "gift": ui.first_gift_tell(); break;
            case "hint": ui.tuto_end_bonus_pop_close(); break;
            case "zones":
                ui.canvas_open("zone_select");
                ui.zone_select_click(1);
                break;
            case "leave" or "resume" or "lose":
                game_manager.zone_now_int = 2;
                hunter_get_string.Split(',').Take(game_manager.squad_slots).ToArray().CopyTo(game.man_string, 1);
                game.supply_string = "supply_1_atk,supply_1_atk,supply_4_hp,supply_9_def,";
                game.map_manager_map_script.map_clear_pop.Active = options.number("won", 0) == 1;
                if (options.text("which") == "leave") ui.map_out_pop_open();
                else ui.canvas_open("map_load");
                ui.map_load_out_pop.Active = options.text("which") == "lose";
                break;
        }
    };

    /// <param name="save">Changes what the player has.</param>
    public static void show_main(gallery_options options, Action<game_manager> open, Action? save = null)
    {
        Settings.UseMemory();
        Settings.Set("PLAYER_NAME", "Red Wolves");
        Settings.Set("HUNTER_GET_STRING", string.Join(',', hunter_kind.all.Select(static kind => kind.name).Take(options.number("hunters", 14))));
        save?.Invoke();
        Settings.Set("TUTORIAL_CHK_INT", 2);
        Settings.Set("GOLD_TOTAL", 128_450);
        Settings.Set("GEM_TOTAL", 365);
        Settings.Set("IRON_TOTAL", 9_120);
        Settings.Set("DNA_TOTAL", 1_204);
        Settings.Set("STONE_TOTAL", 42);
        game_scenes.define();
        Scenes.Start("main");
        Simulation.Run(1.5);
        open(game);
    }

    static Action<game_manager> pop(string which) => game =>
    {
        switch (which)
        {
            case "network": game.network_pop_open(); break;
            case "account": game.google_no_pop_open(); break;
            case "version": game.game_v_pop_open(); break;
            case "quit": game.game_quit_pop_open(); break;
            case "repair": game.force_restore_pop_open(); break;
            case "free": game.ad_manager_ad_script.supply_ad_pop_open(1, "map", "supply_0_hpup_ad"); break;
            case "error": game.db_manager_db_script.error_pop_open("Error load_game 1"); break;
            case "name": game.option_option_script.nickname_pop_open(); break;
            case "stone":
                game.stone_total_obj.Active = true;
                game.stone_info_obj_open();
                break;
        }
    };
}
