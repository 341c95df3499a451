/*
 * Plays the game itself against a GameServer in the same process: buttons are clicked through the
 * game's scripts, frames are run by Simulation, and requests travel over real HTTP. Begin starts
 * the game anew over whatever Settings holds, so calling it again is a restart on the same
 * machine, and calling it after Settings.UseMemory is a start on another. Until runs frames until
 * an awaited answer has shown its effect. The HTTP client, device services, settings and scenes
 * belong to the whole process, so they are set before each test, and the first two are put back
 * after it.
 */
using Engine;
using Game;

namespace Server.Tests;

/// <summary>The whole game against a real server.</summary>
public sealed class GameTests : IAsyncLifetime
{
    /// <summary>
    /// Gives the game a signed-in user. Tests that speak to the server directly send the same
    /// UserId to be taken for this player.
    /// </summary>
    sealed class SignedIn : DeviceServices
    {
        public override string UserId => "a-long-id-drawn-by-chance";
        public override string UserName => "me";
    }

    readonly string folder = Directory.CreateTempSubdirectory("server").FullName;
    readonly Clock clock = new();
    /// <summary>
    /// Remembered when the test object is made, before InitializeAsync replaces both.
    /// </summary>
    readonly (IHttp, DeviceServices) before = (Http.Client, Device.Services);
    GameServer server = null!;

    /// <summary>
    /// These look up the current object at each use. Begin builds the scenes again, and a reference
    /// kept from before would point into the old game.
    /// </summary>
    static game_manager game => game_manager.game_manager_singleton;
    static db_script link => game.db_manager_db_script;
    static option_script options => game.option_option_script;

    public async Task InitializeAsync()
    {
        // The server goes first because the link needs its address, and Begin goes last because
        // the game reads settings and asks the server as it starts.
        server = await GameServer.Start(folder, "http://127.0.0.1:0", clock);
        Http.Client = new HttpLink(server.Address);
        Device.Services = new SignedIn();
        Settings.UseMemory();
        Settings.Set("TUTORIAL_CHK_INT", 2);
        Settings.Set("PLAYER_NAME", "Wolves");
        Begin();
    }

    public async Task DisposeAsync()
    {
        (Http.Client, Device.Services) = before;
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Starts the game from nothing but Settings and waits for the server's first answer, seen by
    /// the bonus popup or the name of the day. Clicks made before that would meet a game that does
    /// not yet know the date.
    /// </summary>
    static void Begin()
    {
        Simulation.Reset();
        game_scenes.define();
        Scenes.Start("main");
        Until(() => link.day_bonus_pop.Active || link.daily_string != "");
    }

    /// <summary>Answers come in real time, so the game has to be played slowly.</summary>
    static void Until(Func<bool> condition)
    {
        // Each try runs one frame and then yields a millisecond of real time, in which the server
        // can answer. At least one frame passes even if the condition already holds, and after 30
        // seconds the test fails.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            Simulation.Frame();
            Thread.Sleep(1);
            return condition();
        }, TimeSpan.FromSeconds(30)));
    }

    /// <summary>The bonuses of the day come first.</summary>
    static void UntilTold(Func<bool> condition) => Until(() =>
    {
        // The day's popups may open at any frame, so they are closed again before each look at the
        // condition.
        link.day_bonus_pop_close();
        link.day_welcome_close();
        return condition();
    });

    [Fact]
    public void A_new_day_brings_one_login_bonus_and_one_welcome_step()
    {
        // From 12:30:05 to midnight are 11 hours, 29 minutes and 55 seconds; the seconds are
        // dropped.
        Assert.Equal(("11 hour 29 min", "Sun", 1), (db_script.time_left_final, link.daily_string, link.day_bonus_get_number));
        Until(() => link.day_bonus_pop.Active);
        // Only day 1 is due. The click on day 3 and the second click on day 1 must bring nothing,
        // so one ticket is expected further down.
        link.day_get_click(3);
        link.day_get_click(1);
        link.day_get_click(1);
        Assert.False(link.day_welcome_pop.Active);           // one after the other
        link.day_bonus_pop_close();
        Until(() => link.day_welcome_pop.Active);
        Assert.Equal((1, 0), (game_manager.free_item_ticket, game_manager.free_drone_ticket));
        // Step 2 is tried before and after step 1, but a day allows one step, so the three clicks
        // make 1000 gems in all.
        link.day_welcome_click(2);
        link.day_welcome_click(1);
        link.day_welcome_click(2);
        Assert.Equal(1000, game.gem_total);

        Begin();                                             // the same day again
        Assert.False(link.day_bonus_pop.Active);
        clock.Now += TimeSpan.FromDays(1);
        // Used up here so that the next day can be seen to fill the tickets up to 3.
        Settings.Set("RANKING_TICKET_INT", 0);
        Begin();
        // The second day is due and not yet taken.
        Assert.Equal((2, 0, 2), (link.day_bonus_get_number, link.day_bonus_get_chk, link.day_bonus_sp_number));
        Assert.Equal(3, Settings.GetInt("RANKING_TICKET_INT"));
    }

    [Fact]
    public void A_save_in_the_cloud_replaces_another_games_state_even_a_damaged_one()
    {
        (game.team_lv, game.gold_total) = (12, 777);
        // An item, a level and gold are three things a new game does not have, so finding them
        // later proves where they came from.
        game.inven_manager_inven_script.item_insert("1S_pack_a_1_x");
        Save();
        Assert.True(options.cloud_save_ok_pop.Active);

        // Another machine, whose own save cannot be read.
        Settings.UseMemory();
        Settings.Set("TUTORIAL_CHK_INT", 2);
        // A squad that cannot be read makes the start report a load error, which must not keep the
        // player from loading a save.
        Settings.Set("SAVE_MAN_STRING", "broken");
        Begin();
        Assert.True(game.load_error_bool);
        // Loading takes two steps: this click fetches the record and shows whose it is, and the
        // restart click writes it and goes to the title. The game shows the loaded state only
        // after the next start.
        options.cloud_load_click();
        Until(() => options.cloud_load_ok_pop.Active);
        Assert.StartsWith("Lv. 12   Wolves", options.cloud_load_chk_name_text.Text);
        options.cloud_load_ok_restart_click();
        Until(() => Scenes.Current == "title");
        Begin();
        Assert.Equal((false, 12, 777, "Wolves", "1S_pack_a_1_x"), (game.load_error_bool, game.team_lv, game.gold_total, game_manager.player_name, Settings.GetString("INVEN_STRING")));
    }

    /// <param name="hard">2 for a hard run; the other machine has left one of the other kind.</param>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_run_goes_on_on_another_machine(int hard)
    {
        Simulation.Run(1);
        game_manager.zone_now_int = 2;
        // The first entry fills many of its fields, so that a part lost on the way is noticed. The
        // squad below takes its text up to the first comma, which keeps list and squad in
        // agreement.
        game_manager.hunter_get_string = "man_pistol*5N_weap/man/pistol_c_9_x_0/b12/d20/a5/skill/atk**,girl_uzi,robot_bigdog**1N_armo_a_1_x*";
        (game.man_string[1], game.man_string[2]) = (game_manager.hunter_get_string.Split(',')[0], "girl_uzi");
        (game.man_1_hunter_script.man_lv, game.man_1_hunter_script.hp_now, game.man_hunter_script[2].hp_now) = (4, 33, 0);
        (game.save_squad_string[2], game.save_squad_supply_string[2]) = ("man_string_girl_uzi,,,,man_lv_1,1,1,1,1man_hp_1,1,1,1,1", "supply_1_atk,");
        game_manager.drone_equip_string = "5S_ice_3_x_x_0/a12/b5/c7/x/y";
        // The map is laid out for the zone set above, so the zone has to come first.
        game.map_manager_map_script.map_location_reset();
        game_manager.clear_map_int = 7;
        ui_script.hard_mode_int = hard;
        (game.power_point_now, game.exp_now, game.kill_now, game.kill_lv, ui_script.battle_time_int, game.supply_string) = (3, 12, 5, 2, 321, "supply_1_atk,supply_1_atk,supply_4_hp,");
        game_manager.game_state = states.map;
        game.map_manager_map_script.canvas_map_open();
        Simulation.Run(1);
        // Set after the frames have run and written at once, before the game is saved.
        game.man_revive_chk_int[2] = 0;
        game.save_revive_int();
        game.save_game();
        game.power_point_save();
        // Taken after the game has written everything to Settings and before the cloud is
        // involved.
        Dictionary<string, string> before = Stored();
        Save();

        Settings.UseMemory();
        Settings.Set("TUTORIAL_CHK_INT", 2);
        // The opposite of the saved run: 1 leaves 2 here and 2 leaves 1, so a mode that is not
        // carried over shows up.
        Settings.Set("HARD_MODE", 3 - hard);
        Begin();
        options.cloud_load_click();
        Until(() => options.cloud_load_ok_pop.Active);
        options.cloud_load_ok_restart_click();
        Until(() => Scenes.Current == "title");
        // Read at the title and before another start, so it shows what loading wrote and not what
        // the game made of it.
        Dictionary<string, string> after = Stored();
        // Lists every key that differs with both values, so a failure names them all and not just
        // the first.
        Assert.Equal("", string.Join("\n", before.Where(pair => after[pair.Key] != pair.Value).Select(pair => $"{pair} became {after[pair.Key]}")));
    }

    /// <summary>What was saved at the camp has no run, and leaves the open one as it is.</summary>
    [Fact]
    public void A_record_without_a_run_makes_no_hard_run_easier()
    {
        // Saved before any run is open. The hard run begun afterwards exists only on this machine
        // and must survive the load.
        Save();
        (game_manager.zone_now_int, ui_script.hard_mode_int) = (2, 2);
        game.map_manager_map_script.map_location_reset();
        game_manager.clear_map_int = 7;
        game_manager.game_state = states.map;
        game.map_manager_map_script.canvas_map_open();
        options.cloud_load_click();
        Until(() => options.cloud_load_ok_pop.Active);
        options.cloud_load_ok_restart_click();
        Until(() => Scenes.Current == "title");
        Begin();
        Assert.Equal((7, true), (game_manager.clear_map_int, ui_script.is_hard));
    }

    /// <summary>
    /// The form that the first games sent, with another value everywhere. What it holds must reach its place in the game, and go
    /// back as it came.
    /// </summary>
    [Fact]
    public async Task Every_value_of_a_record_comes_to_its_place_and_goes_back_unchanged()
    {
        // One entry for each cell, since the map is read back cell by cell.
        string map = string.Concat(Enumerable.Repeat("no_way,", map_cell.count));
        (string, string)[] record =
        [
            ("unity_player_name", "Bears"), ("unity_team_lv", "lv:12,exp:3400,lv_get:9,zone_clear:4,lv_stage:6,lv_gem:2,ch:15,ch_gem:1"), ("unity_gem", "21"),
            ("unity_gold", "gold:22,iron:23,dna:24,stone:25"), ("unity_free", "26,27"), ("unity_hunter_string", "man_pistol,girl_uzi,man_bomb"),
            .. Enumerable.Range(1, 5).Select(static squad => ($"unity_save_squad_{squad}", $"man_string_man_pistol,,,,man_lv_{squad},1,1,1,1man_hp_1,1,1,1,1_____supply_{squad}_atk,")),
            ("unity_inven_string", "1N_pack_a_1_x"), ("unity_storage_string", "1N_armo_a_2_x"), ("unity_drone_string", "5S_ice_3_x_x_0/a12/b5/c7/x/y_____5S_ice_4_x_x_0/a12/b5/c7/x/y"),
            ("unity_artifact_string", "artifact_3_2"), ("unity_achieve_string", "ok1_ok2_"),
            ("unity_achieve_chk", "stage_clear:31stage_clear_endboss_kill:2boss_kill_endgate_open:3gate_open_enditem_broken:34item_broken_enddrone_broken:35drone_broken_enditem_sell:36item_sell_enddrone_sell:37drone_sell_end"),
            ("unity_shop_buy", "1,0,1"), ("unity_day_bonus", "2026-03-01,1,5,3,4"),
            ("unity_map_now_data", $"revive:0,1,0,1,1___clear_map_int:41___pp_now:42___exp_now:43___kill_now:44___kill_lv:45___man_string:man_string_girl_uzi,man_bomb,,,man_lv_7,8,1,1,1man_hp_46,47,1,1,1"
                + $"___car_now_pos_string:3,5___map_now_string:{map}___zone_now_int:2___battle_time_int:48___supply_string:supply_1_atk,"),
            ("unity_etc", ""),
        ];
        (string, string)[] who = [("unity_language", "English"), ("unity_google_id", "me"), ("unity_google_code", Device.Services.UserId), ("unity_id_code", "20250101_1"), ("unity_version", "1023")];
        // Sent under the game's own UserId, so the game finds the record as its own. The numbers
        // are chosen to differ, so that two swapped values would be seen.
        Assert.Equal("save_ok", await new Player(server.Address, 1).Post("cloud_save_new", [("unity_save_load", "save"), .. record, .. who, ("unity_save_count", "save"), ("unity_time", "2026-03-01 10:00:00")]));
        // What the server gives back before the game has touched the record; the end of the test
        // compares with it.
        string sent = await Loaded();
        (link.event_stored, ui_script.hard_mode_int) = ("5", 2);         // younger than the record
        options.cloud_load_click();
        Until(() => options.cloud_load_ok_pop.Active);
        options.cloud_load_ok_restart_click();
        Until(() => Scenes.Current == "title");
        Begin();
        Simulation.Run(1);

        Assert.Equal(("Bears", "20250101_1", 12, 9, 4), (game_manager.player_name, game_manager.player_code, game.team_lv, game.team_lv_get, game_manager.save_clear_zone_int));
        Assert.Equal((3400, 6, 2, 15, 1), (team_lvup_script.team_lv_exp_long, game.team_lv_stage, game.team_lv_gem, game.challenge_lv, game.challenge_gem));
        Assert.Equal(("", 1), (link.event_stored, ui_script.hard_mode_int));
        Assert.Equal((21, 22, 23, 24, 25), (game.gem_total, game.gold_total, game.iron_total, game.dna_total, game.stone_total));
        // The tickets come from "26,27", and the two shop values are the second and third of
        // "1,0,1".
        Assert.Equal((26, 27, 0, 1), (game_manager.free_item_ticket, game_manager.free_drone_ticket, game_manager.shop_inven_get_int, game_manager.shop_storage_get_int));
        Assert.Equal(("1N_pack_a_1_x", "1N_armo_a_2_x"), (game.inven_string, game.storage_string));
        Assert.Equal(("5S_ice_3_x_x_0/a12/b5/c7/x/y", "5S_ice_4_x_x_0/a12/b5/c7/x/y"), (game_manager.drone_equip_string, game.drone_string));
        Assert.Equal((31, 2, 3, 34), (achieve_script.achieve_stage_clear, achieve_script.achieve_boss_kill, achieve_script.achieve_gate_open, achieve_script.achieve_item_broken));
        Assert.Equal((35, 36, 37), (achieve_script.achieve_drone_broken, achieve_script.achieve_item_sell, achieve_script.achieve_drone_sell));
        Assert.Equal((1, 5, 3, 4), (link.day_bonus_get_chk, link.day_bonus_get_number, link.day_bonus_sp_get_int, link.day_bonus_sp_number));
        Assert.Equal((41, 42, 43, 44, 45), (game_manager.clear_map_int, game.power_point_now, game.exp_now, game.kill_now, game.kill_lv));
        // The run names girl_uzi and man_bomb with levels 7,8 and health 46,47, so the second
        // hunter has 8 and 47. The revive list "0,1,0,1,1" begins with 0 and 1 for the first two.
        Assert.Equal(("girl_uzi", 8, 47, 0, 1), (game.man_1_string, game.man_hunter_script[2].man_lv, game.man_hunter_script[2].hp_now, game.man_1_revive_chk_int, game.man_2_revive_chk_int));
        Assert.Equal(("3,5", 2, 48, "supply_1_atk,"), (game_manager.car_now_pos_string, game_manager.zone_now_int, ui_script.battle_time_int, game.supply_string));

        game.map_manager_map_script.canvas_map.Active = true;        // the run is sent from the map alone
        options.cloud_save_click("save");
        Until(() => options.cloud_save_ok_pop.Active);
        // Compared only up to "etc=", because the date comes after it and changes with each save.
        Assert.StartsWith(sent[..sent.IndexOf("etc=")], await Loaded());

        // Asks for the record as the game would, with the same identity both times.
        Task<string> Loaded() => new Player(server.Address, 1).Post("cloud_save_new", [("unity_save_load", "load"), .. who]);
    }

    /// <summary>
    /// Collects what a run leaves in Settings, with numbers turned into text so that one dictionary
    /// can be compared with another. A value that should travel with a save is only checked if its
    /// key is listed here.
    /// </summary>
    static Dictionary<string, string> Stored()
    {
        string[] texts = ["HUNTER_GET_STRING", "SAVE_MAN_STRING", "SAVE_SQUAD_STRING_2", "SAVE_SQUAD_SUPPLY_STRING_2", "DRONE_EQUIP_STRING", "DRONE_STRING", "INVEN_STRING", "MAP_NOW_STRING", "CAR_NOW_POS_STRING", "SUPPLY_STRING", "MAN_REVIVE_CHK_STRING", "ACHIEVE_STRING", "DAILY_YMD_STRING_SAVE"];
        string[] numbers = ["CLEAR_MAP_INT", "ZONE_NOW_INT", "BATTLE_TIME", "POWER_POINT_NOW", "KILL_NOW", "KILL_lV", "HARD_MODE", "DAY_BONUS_GET_NUMBER"];
        return texts.Select(static key => (key, Settings.GetString(key))).Concat(numbers.Select(static key => (key, $"{Settings.GetInt(key)}"))).Append(("EXP_NOW", $"{Settings.GetFloat("EXP_NOW")}")).ToDictionary();
    }

    /// <summary>Today's best stands on today's board, and brings an award tomorrow, once.</summary>
    [Fact]
    public async Task A_score_is_ranked_and_awarded()
    {
        // The name is registered before anything is scored, because the server refuses a score
        // under a name that is not the player's. The code comes from Settings, where the first
        // start has put it.
        using (var client = new HttpClient())
            await client.PostAsync($"{server.Address}/db/Quorvane/QV_name_insert.php", new FormUrlEncodedContent(new Dictionary<string, string>
            {
                ["input_player_name"] = "Wolves", ["input_google_code"] = Device.Services.UserId, ["input_id_code"] = Settings.GetString("PLAYER_CODE"), ["input_next_chk"] = "name_insert",
            }));
        // Written before Begin, which is when the game reads its squads.
        Settings.Set("SAVE_SQUAD_STRING_1", "man_string_man_pistol,girl_uzi,,,man_lv_2,1,1,1,1man_hp_1,1,1,1,1");
        Begin();
        Simulation.Run(1);
        ranking_dungeon_script ranking = game.ranking_dungeon_manager_script;
        (game.man_1_string, game.man_2_string) = ("man_pistol", "girl_uzi");
        ranking_dungeon_script.rank_hard_int = 2;
        // 100 points with rank_hard_int at 2 stand on the board as 125, a quarter more.
        ranking.score_chk(100);
        // The score travels in the background. Opening the board before the row exists could fetch
        // a list without it.
        await using (Database scores = Database.OfServer(folder)) Until(() => scores.Read(static connection => connection.Number("SELECT count(*) FROM scores")) == 1);
        ranking.ranking_dungeon_pop_open();
        Until(() => ranking.rank_name_text[1].Text != "");
        Assert.Equal(("Wolves", "125"), (ranking.rank_name_text[1].Text, ranking.rank_score_text[1].Text));
        // Two hunters were in the squad, so two faces have a picture and the other places stay
        // empty.
        Assert.Equal(2, ranking.rank_man_Image[1].Count(static face => face.Picture != sprite_manager.sprite_manager_singlton.empty_sprite));

        clock.Now += TimeSpan.FromDays(1);
        Begin();
        // Begin has built a new manager, and the variable still held the one of yesterday.
        ranking = game.ranking_dungeon_manager_script;
        int gems = game.gem_total;
        ranking.ranking_dungeon_pop_open();
        Until(() => ranking.award_pop_get_btn.Active);
        // The new day's board starts without yesterday's score, which now counts only for the
        // award.
        Assert.Equal((0, ""), (game_manager.ranking_my_score, ranking.rank_name_text[1].Text));
        ranking.award_get_click();
        Assert.Equal(gems + 1000, game.gem_total);
    }

    [Fact]
    public void A_higher_team_is_not_written_over_without_a_question()
    {
        game.team_lv = 12;
        Save();
        // Closed by hand, so that finding it closed at the end means the second save has not gone
        // through.
        options.cloud_save_ok_pop.Active = false;
        game.team_lv = 3;
        // save_chk first looks at what is stored. Level 3 over level 12 must stop at the question,
        // which shows the stored team and not the current one.
        options.cloud_save_click("save_chk");
        Until(() => options.save_ruok_pop_obj.Active);
        Assert.Equal("Lv. 12   Wolves", options.save_chk_name_text.Text);
        Assert.False(options.cloud_save_ok_pop.Active);
    }

    /// <summary>
    /// Goes through without a question as long as no higher team is stored.
    /// </summary>
    static void Save()
    {
        options.cloud_save_click("save_chk");
        Until(() => options.cloud_save_ok_pop.Active);
    }

    [Theory]
    [InlineData("player_name")]
    [InlineData("shop_buy")]
    public void A_broken_record_changes_nothing(string section)
    {
        Save();
        options.cloud_load_click();
        Until(() => options.cloud_load_ok_pop.Active);
        // Breaks one section and alters another in the fetched text. Had the game taken over
        // values before finding the damage, it would show 5 gems.
        db_script.cloud_load_all_string = db_script.cloud_load_all_string.Replace(section + "=", "").Replace("gem=0", "gem=5");
        options.cloud_load_ok_restart_click();
        Assert.True(link.error_pop.Active);
        // Still in the main scene: a refused record must not lead to the restart either.
        Assert.Equal(("main", 0), (Scenes.Current, game.gem_total));
    }

    [Fact]
    public async Task Without_an_answer_the_popup_says_so_and_can_be_closed()
    {
        await server.DisposeAsync();
        options.cloud_save_click("save_chk");
        Until(() => options.cloud_save_error_close_btn.Active);
        Assert.Equal(Captions.Find("cloud_save_fail_string"), options.cloud_save_wait_text.Text);
        // The test's own cleanup stops the server once more, so there has to be a running one.
        server = await GameServer.Start(folder, "http://127.0.0.1:0", clock);
    }

    /// <summary>A hotel's network answers everything with its own page, and with success.</summary>
    [Fact]
    public void A_foreign_page_is_no_answer()
    {
        // Replaces the link to the server with a page that even contains an equals sign, so a
        // reply is not to be trusted for having one.
        Http.Client = new LocalServer { [db_script.address("cloud_save_new")] = static _ => "<html>Welcome! Please sign in=</html>" };
        foreach (string what in (string[])["save_chk", "save"])
        {
            // Hidden again, or the second round would take the button left by the first for its
            // own answer.
            options.cloud_save_error_close_btn.Active = false;
            options.cloud_save_click(what);
            Until(() => options.cloud_save_error_close_btn.Active);
            Assert.Equal(("cloud_save_fail_string", false), (options.cloud_save_wait_text.Caption, options.cloud_save_ok_pop.Active));
        }
        options.cloud_load_click();
        Until(() => options.cloud_load_error_close_btn.Active);
        Assert.Equal("cloud_load_fail_string", options.cloud_load_wait_text.Caption);
    }

    /// <summary>
    /// The server's clock stands at 12:30:05, so 12:10:00 gives 20 full minutes. A time in the
    /// future and one that cannot be read both count as 0.
    /// </summary>
    [Theory]
    [InlineData("2026-03-01 12:10:00", 20)]
    [InlineData("2030-01-01 00:00:00", 0)]
    [InlineData("soon", 0)]
    public void The_time_played_counts_from_the_last_bonus(string last, int minutes)
    {
        Settings.Set("DAY_CONNECT_TIME_CLICK_STRING", last);
        Begin();
        Assert.Equal(minutes, db_script.game_connect_min_int);
    }

    [Fact]
    public async Task Whoever_comes_with_a_name_that_is_taken_can_choose_another()
    {
        Settings.Set("PLAYER_NAME", "Bears");
        // Another user takes the name before the game starts with it, so the check made at that
        // start meets a name in use.
        await new Player(server.Address, 2).TakeName("Bears");
        Begin();
        UntilTold(() => link.name_taken_pop.Active);
        options.nickname_btn_click();
        Until(() => Scenes.Current == "title");
        Assert.Equal("", Settings.GetString("PLAYER_NAME"));
    }

    /// <summary>The game may be closed at any moment: before the gift is taken, and before the server has heard of it.</summary>
    [Fact]
    public async Task A_gift_comes_until_it_is_taken_and_is_never_taken_twice()
    {
        await using (var database = new Database(folder)) await new Offers(database).AddGift("all", "gem_300", "");
        for (int start = 1; start <= 2; start++)
        {
            // The first start shows the gift and leaves it untaken. The second, like a game closed
            // too early, must show it again.
            Begin();
            UntilTold(() => game.event_pop.Object.Active && game.event_get_btn.Active);
        }
        game.event_pop_click();
        Assert.Equal(300, game.gem_total);
        // Rebuilds the server's offer with the id the game has just stored, to be handed in as if
        // it had been long on its way.
        string offer = $"id={Settings.GetString("EVENT_STORED")}id_endgift=gem_300gift_end";
        Begin();
        link.event_chk(offer);                               // a late answer
        Assert.False(game.event_pop.Object.Active);
        // The start above tells the server the stored id, and only then is the gift noted as sent,
        // so the row may take a while to appear.
        await using (var database = new Database(folder)) Until(() => database.Read(static connection => connection.Number("SELECT count(*) FROM gifts_sent")) == 1);
    }

    [Fact]
    public async Task The_support_sends_a_repair_once()
    {
        await using (var database = new Database(folder))
            await new Offers(database).AddRestore(Settings.GetString("PLAYER_CODE"), ["gem=300", "iron=500,20", "man=girl_sniper,nobody", "item=1N_pack_a_1_x,,x", "memo=Have fun!"]);
        // Asks the server again within the running game, so no restart is needed to receive a
        // repair.
        link.db_first_chk();
        UntilTold(() => link.restore_memo_pop.Active);
        // "iron=500,20" carries two numbers, the first for iron and the second for stone.
        Assert.Equal((300, 500, 20), (game.gem_total, game.iron_total, game.stone_total));
        // The known hunter is added at the end of the list and "nobody" is passed over. Likewise
        // only the first of the three items reaches the bag.
        Assert.EndsWith(",girl_sniper", Settings.GetString("HUNTER_GET_STRING"));
        Assert.Equal("1N_pack_a_1_x", Settings.GetString("INVEN_STRING"));

        // This second check tells the server that the repair is stored, and the server then
        // removes it. The gems must stay at 300 and not become 600.
        link.db_first_chk();
        await using (var database = new Database(folder)) Until(() => database.Read(static connection => connection.Number("SELECT count(*) FROM restores")) == 0);
        Assert.Equal(300, game.gem_total);
    }

    [Fact]
    public async Task A_repair_that_cannot_be_read_is_reported()
    {
        await using (var database = new Database(folder)) await new Offers(database).AddRestore(Settings.GetString("PLAYER_CODE"), ["memo=day_welcome_reset", "gem=300"]);
        link.db_first_chk();
        Until(() => link.error_pop.Active);
        // A repair counts as a whole: when one part cannot be read, the gems beside it are not
        // given either.
        Assert.Equal(0, game.gem_total);
    }
}
