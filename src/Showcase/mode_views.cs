namespace Showcase;

/// <summary>Team level, saved squads and the three squad modes, as a player meets them who has come some way.</summary>
static class mode_views
{
    static readonly string[] squads =
    [
        "man_string_man_pistol,girl_uzi,man_roket,girl_shotgun,robot_microman_lv_6,4,5,3,2man_hp_1,1,1,1,1",
        "man_string_girl_sniper,man_flame,girl_heal,animal_laser,man_machinegunman_lv_9,8,6,7,5man_hp_1,1,1,1,1",
        "man_string_man_axe,girl_icegun,,,man_lv_2,1,1,1,1man_hp_1,1,1,1,1",
    ];

    static readonly string[] supplies = ["supply_1_atk,supply_1_atk,supply_4_hp,supply_9_def,supply_2_movespeed,", "supply_5_criatk,supply_14_fireatk,supply_14_fireatk,supply_14_fireatk,", ""];

    public static readonly IReadOnlyList<gallery_view> all =
    [
        new("squads", "the saved squads: from=home|map ask=1", options => open(options, saved_squads)),
        new("team", "the team level: level=12 owned=4 stage=7 which=|buy|achieve|new|gems|view", options => open(options, team)),
        new("challenge", "the challenge ladder: stage=12", options => open(options, static options =>
        {
            game.challenge_lv = options.number("stage", 12);
            game.challenge_manager_challenge_script.challenge_open();
        })),
        new("ranking", "the ranking dungeon: which=|ticket|none|yesterday|award|end", options => open(options, ranking)),
        new("lock", "a gate's lock: kind=number|string|arrow|oxselect|updown which=|hint|gate|door", options => open(options, gate_lock)),
        new("mode_battle", "a battle of a mode: mode=team|challenge|ranking which=|cleared|out|lost|over stage=5 wave=1", options => open(options, battle)),
    ];

    static void open(gallery_options options, Action<gallery_options> show)
    {
        Settings.UseMemory();
        Settings.Set("TUTORIAL_CHK_INT", 2);
        Settings.Set("PLAYER_NAME", "Wolves");
        Settings.Set("LANGUAGE_STRING", options.text("language", "ENGLISH"));
        Settings.Set("GEM_TOTAL", 1365);
        Settings.Set("ACHIEVE_STRING", "ok22_ok46_ok23_ok47_ok24_ok45_ok48_ok49_ok57_");    // no grant opens over the team's screen
        Settings.Set("DNA_TOTAL", 1204);
        Settings.Set("TEAM_LV", options.number("level", 12));
        Settings.Set("TEAM_LV_EXP_STRING", "51000");
        Settings.Set("TEAM_LV_GET", options.number("owned", 4));
        Settings.Set("TEAM_LV_STAGE", options.number("stage", 7));
        Settings.Set("TEAM_LV_GEM", 5);
        Settings.Set("CHALLENGE_GEM", 10);
        Settings.Set("RANKING_TICKET_INT", options.text("which") == "none" ? 0 : 3);
        Settings.Set("RANKING_SCORE", 1284);
        for (int num = 1; num <= squads.Length; num++)
        {
            Settings.Set($"SAVE_SQUAD_STRING_{num}", squads[num - 1]);
            Settings.Set($"SAVE_SQUAD_SUPPLY_STRING_{num}", supplies[num - 1]);
        }
        Settings.Set("SAVE_SQUAD_NUM_TEAM_LV", 1);
        Settings.Set("SAVE_SQUAD_NUM_CHALLENGE_LV", 2);
        Settings.Set("SAVE_SQUAD_NUM_RANKING", 1);
        game_scenes.define();
        Scenes.Start("main");
        Simulation.Run(1.5);
        db_script.online_chk_bool = true;
        Device.Services.SignIn(static _ => { });
        game.db_manager_db_script.googld_id_x_chk();
        show(options);
    }

    static void saved_squads(gallery_options options)
    {
        game.map_manager_map_script.canvas_map.Active = options.text("from") == "map";
        game.save_squard_manager_save_squard_script.save_squad_pop_open();
        if (options.number("ask", 0) == 1) game.save_squard_manager_save_squard_script.save_squad_ruok_pop_open(1);
    }

    static void team(gallery_options options)
    {
        team_lvup_script team = game.team_lvup_manager_team_lvup_script;
        team.team_lv_open();
        if (options.text("which") == "buy") team.team_lvup_click(game.team_lv_get + 1);
        if (options.text("which") == "achieve") team.team_lv_achieve_pop_open();
        if (options.text("which") == "new") team.team_lv_achieve_chk(10);
        if (options.text("which") == "view") team.squad.squad_view_detail_click();
        if (options.text("which") == "gems") team.team_lv_gem_click(team.tower.rows[game.team_lv_get + 1]);
    }

    static void ranking(gallery_options options)
    {
        ranking_dungeon_script ranking = game.ranking_dungeon_manager_script;
        string which = options.text("which");
        game.db_manager_db_script.daily_string = "Wed";
        db_script.db_ranking_get_delay_bool = true;
        ranking_dungeon_script.rank_get_string = $"score_today=my_rank=7my_rank_end{board(3)}score_yesterday=my_rank=2my_rank_endmy_yesterday_score=1120my_yesterday_score_end{board(5)}"
            + (which == "award" ? "award_score=2award_end" : "");
        ranking.ranking_dungeon_pop_open();
        if (which == "yesterday") ranking.rank_view_btn_click();
        if (which is "ticket" or "none") ranking.ranking_battle_start();
        if (which != "end") return;

        ranking.StartRoutine(ranking.rank_time_out_corou("timeover"));
        ranking.score_chk(1620);
    }

    static string board(int seed)
    {
        string[] names = ["Red Foxes", "night_owl", "붉은늑대", "Dune", "最後の六人", "Harbor 7", "mk2", "夜行者", "Stray Dogs", "Polaris"];
        return string.Concat(Enumerable.Range(1, 20).Select(place =>
            $"rank_{place}={names[(place * seed + seed) % names.Length]},{4000 - place * 137 - seed},x,man_pistol*_______girl_uzi_______{(place > 1 ? "man_axe" : "robot_micro")}_______girl_heal_______,x,x,xrank_{place}_end"));
    }

    static void gate_lock(gallery_options options)
    {
        string kind = options.text("kind", "number"), digits = kind is "oxselect" or "updown" ? "121221" : "2314";
        game_manager.map_now_string = $"no_way,puzzle_lock_{kind}_{digits},clear_view,";
        puzzle_script puzzle = game.puzzle_manager_puzzle_script;
        puzzle.chk_puzzle();
        if (options.text("which") is "gate" or "door")
        {
            battle_setup.of_zone("puzzle_lock", options.number("zone", 1), auto: false, "man_pistol", "girl_uzi", "man_axe").enter();
            Simulation.Run(8);
            game.man_1_obj.X = 3700;
            Simulation.Run(2);
            if (options.text("which") == "gate") return;

            puzzle.puzzle_lock_open();
            foreach (char digit in digits) puzzle.puzzle_number_click(digit - '0');
            return;
        }
        if (options.text("which") == "hint")
        {
            puzzle.map_select_pop_puzzle_hint_open();
            return;
        }
        puzzle.puzzle_lock_open();
        if (kind == "number") foreach (int digit in (int[])[2, 3]) puzzle.puzzle_number_click(digit);
        else if (digits.Length == 6) puzzle.puzzle_updown_click(2);
        else foreach (int dial in (int[])[1, 1, 2]) puzzle.puzzle_string_click(dial);
    }

    static void battle(gallery_options options)
    {
        switch (options.text("mode", "team"))
        {
            case "challenge":
                game.challenge_manager_challenge_script.challenge_open();
                game.challenge_manager_challenge_script.slot_click(options.number("stage", 5));
                game.challenge_manager_challenge_script.challenge_battle_click();
                break;
            case "ranking":
                game.ranking_dungeon_manager_script.ranking_dungeon_pop_open();
                game.ranking_dungeon_manager_script.ranking_battle_start();
                game.ranking_dungeon_manager_script.ranking_battle_start();
                break;
            default:
                game.team_lvup_manager_team_lvup_script.team_lv_open();
                game.team_lvup_manager_team_lvup_script.team_lv_battle_click();
                break;
        }
        Simulation.Run(6);
        foreach (hunter_script member in game.man_hunter_script[1..]) member.hp_max = member.hp_now = 9999;
        team_lvup_script team = game.team_lvup_manager_team_lvup_script;
        for (int wave = options.number("wave", 1); wave > 1; wave--) team.wave_next();
        game.man_1_obj.X = bg_manager.bg_limit_left + 1500;
        Simulation.Run(3);
        if (options.text("which") == "cleared") battle_mode.now.all_fallen();
        if (options.text("which") == "out")
        {
            team_lvup_script.team_lv_battle_wave_int = 5;
            team.wave_clear();
            Simulation.Run(3);
            ui.canvas_battle_out_open();
        }
        if (options.text("which") == "lost") game.game_over_start();
        if (options.text("which") == "over") game.challenge_manager_challenge_script.challenge_over_pop_open();
    }
}
