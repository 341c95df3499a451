/*
 * Checks that a visit to the ranking dungeon leaves a run in progress untouched, both in Settings
 * and in memory. The constructor stores a run and a different saved squad, starts the game and
 * resumes on the map. The steps table then plays a visit from opening to closing, and tests run
 * all of it or cut it off at a chosen point. stored_run and run_now take snapshots of the two
 * sides, which are compared before and after. The steps build on each other, so they have to run
 * from the first one on.
 */
using Engine;
using Game;

/// <summary>
/// A visit to the ranking dungeon in the middle of a run. Whatever happens there, and at whatever moment the game is
/// ended, the run is found again exactly as it was left.
/// </summary>
public class run_aside_tests : game_test
{
    /// <summary>
    /// Three hunters and two empty slots, then five levels and five health values. The second
    /// hunter has health 0, and MAN_REVIVE_CHK_STRING has its 0 at the same place, so a fallen
    /// member has to survive the visit too.
    /// </summary>
    const string run_squad = "man_string_man_pistol,girl_uzi,man_bomb,,man_lv_4,3,2,1,1man_hp_33,0,21,1,1";
    /// <summary>
    /// Shares no hunter with the run's squad and has other levels and health, so a mix-up of the
    /// two shows in any slot.
    /// </summary>
    const string saved_squad = "man_string_girl_sniper,man_axe,girl_heal,man_flame,robot_microman_lv_7,7,7,7,7man_hp_1,1,1,1,1";

    /// <summary>
    /// The settings that make up the run; stored_run reads them by these exact names. The spelling
    /// KILL_lV has to match the one the constructor writes, or the comparison would look at another
    /// key.
    /// </summary>
    static readonly string[] keys_of_run =
    [
        "SAVE_MAN_STRING", "SUPPLY_STRING", "MAN_REVIVE_CHK_STRING", "BATTLE_TIME", "CLEAR_MAP_INT", "ZONE_NOW_INT", "HARD_MODE", "MAP_NOW_STRING",
        "CAR_NOW_POS_STRING", "POWER_POINT_NOW", "EXP_NOW", "KILL_lV", "KILL_NOW", "GOLD_TOTAL", "IRON_TOTAL", "DNA_TOTAL", "BOX_RE_COUNT",
    ];

    ui_script ui => game.ui_manager_ui_script;
    ranking_dungeon_script ranking => game.ranking_dungeon_manager_script;

    /// <summary>
    /// The settings are written before start, so that the game loads them as an existing run.
    /// </summary>
    public run_aside_tests()
    {
        Settings.Set("PLAYER_NAME", "Wolves");
        Settings.Set("RANKING_TICKET_INT", 3);
        Settings.Set("CLEAR_MAP_INT", 4);
        Settings.Set("ZONE_NOW_INT", 2);
        // One entry for each map cell: 112 closed ones followed by 70 with monsters, 182 in all.
        Settings.Set("MAP_NOW_STRING", string.Concat(Enumerable.Repeat("no_way,", 112)) + string.Concat(Enumerable.Repeat("monster,", 70)));
        Settings.Set("SAVE_MAN_STRING", run_squad);
        Settings.Set("SUPPLY_STRING", "supply_1_atk,supply_4_hp,");
        Settings.Set("MAN_REVIVE_CHK_STRING", "1,0,1,1,1");
        Settings.Set("BATTLE_TIME", 321);
        Settings.Set("POWER_POINT_NOW", 5);
        Settings.Set("KILL_lV", 3);
        Settings.Set("KILL_NOW", 88);
        Settings.Set("EXP_NOW", 150f);
        Settings.Set("GOLD_TOTAL", 700);
        Settings.Set("SAVE_SQUAD_STRING_2", saved_squad);
        Settings.Set("SAVE_SQUAD_SUPPLY_STRING_2", "supply_9_def,");
        // Selects the slot the ranking screen fights with; it must be the number in the
        // SAVE_SQUAD_STRING_2 and supply keys above.
        Settings.Set("SAVE_SQUAD_NUM_RANKING", 2);
        Device.Services.SignIn(_ => { });
        start();
        resume();
    }

    /// <summary>
    /// Goes from a fresh start back to the map by accepting the offer to load it. The waits give
    /// the offer and then the map time to appear. Each start in these tests needs this before live
    /// state can be compared.
    /// </summary>
    void resume()
    {
        run(1.5);
        ui.map_load_yes_click();
        run(3);
        Assert.Equal(("map", true), (game_manager.game_state, game.map_manager_map_script.canvas_map.Active));
    }

    // The steps of a visit, in their order.
    static readonly (string name, Action<run_aside_tests> step)[] steps =
    [
        ("the screen opens", test => test.ranking.ranking_dungeon_pop_open()),
        ("the saved squads open over it", test => test.ranking.squad.squad_select_click()),
        ("one of them is chosen", test => test.game.save_squard_manager_save_squard_script.squad_select_ok(2)),
        ("it is looked at", test => test.ranking.squad.squad_view_detail_click()),
        ("the look ends", test => test.ranking.ranking_dungeon_pop_open()),
        ("a ticket is asked for", test => test.ranking.ranking_battle_start()),
        ("the battle is asked for", test => test.ranking.ranking_battle_start()),
        ("the squad arrives", _ => run(1.5)),
        ("the battle runs", test => test.fight_on()),
        ("there have been losses", test => test.fight()),
        ("the battle is paused", test => test.ui.canvas_battle_out_open()),
        ("it goes on", test => test.ui.canvas_battle_out_close()),
        ("the time is over", test => test.time_out()),
        ("the player leaves", test => test.ui.canvas_battle_out_click()),
        ("the screen is back", _ => run(3)),
        ("the screen closes", test => test.ranking.ranking_dungeon_pop_close()),
    ];

    /// <summary>
    /// The battle must be running with the saved squad: girl_sniper leads it, while man_pistol
    /// leads the run.
    /// </summary>
    void fight_on()
    {
        run(6);
        Assert.Equal(("battle", "girl_sniper"), (game_manager.game_state, game.man_1_hunter_script.weapon_name));
    }

    /// <summary>
    /// Changes health, a level, the supplies and the kill counter, which the run uses as well.
    /// Without these changes a visit that forgot to put one of them back could pass unnoticed.
    /// </summary>
    void fight()
    {
        game.man_3_hunter_script.hp_now = 0;
        game.man_4_hunter_script.man_lv++;
        game.supply_manager_supply_script.supply_insert("supply_12_crirate");
        monster_manager.monster_kill_int += 40;
        run(1);
    }

    /// <summary>
    /// Sets the battle clock to 120 and waits until the end window shows, instead of playing the
    /// time through.
    /// </summary>
    void time_out()
    {
        ui_script.battle_time_int = 120;
        run(2.5);
        Assert.True(ranking.ranking_end_pop.Active);
    }

    /// <summary>
    /// Reads each key as whole number, fraction and text together, so the list needs no types. The
    /// key name in front tells which setting differs when a comparison fails.
    /// </summary>
    static object[] stored_run() => keys_of_run.Select(key => (object)$"{key} {Settings.GetInt(key)}{Settings.GetFloat(key)}{Settings.GetString(key)}").ToArray();

    /// <summary>
    /// The live counterpart of stored_run. The range 1..6 takes slots 1 to 5. Arrays are joined
    /// into text, so a snapshot keeps its values while the game goes on changing them.
    /// </summary>
    object[] run_now() =>
    [
        string.Join(',', game.man_string[1..6]), string.Join(',', game.man_hunter_script[1..6].Select(man => $"{man.man_lv}/{man.hp_now}")), game.supply_string,
        string.Join(',', game.man_revive_chk_int[1..6]), string.Join(',', game.supply_manager_supply_script.supply_get_string), supply_script.supply_plus_9_def,
        ui_script.battle_time_int, game_manager.clear_map_int, game_manager.zone_now_int, ui_script.hard_mode_int, game_manager.map_now_string,
        game_manager.car_now_pos_string, game.power_point_now, game.exp_now, game.kill_lv, game.kill_now, game.gold_total, map_script.map_select_string,
    ];

    /// <summary>
    /// Gives the index of the last step to play, each once without and once with saving: 16 steps
    /// make 32 cases.
    /// </summary>
    public static TheoryData<int, bool> every_moment()
    {
        var moments = new TheoryData<int, bool>();
        for (int last = 0; last < steps.Length; last++)
        {
            moments.Add(last, false);
            moments.Add(last, true);
        }
        return moments;
    }

    /// <summary>The power goes, or the window is closed, which saves first.</summary>
    [Theory]
    [MemberData(nameof(every_moment))]
    public void the_run_survives_the_end_of_the_game_at_every_moment(int last, bool saves_first)
    {
        // Brings Settings and memory into line first, so that both snapshots describe the same
        // run.
        game.save_game();
        object[] stored = stored_run(), before = run_now();
        // The last step is included: 0 only opens the screen, 15 plays the visit to its close.
        for (int i = 0; i <= last; i++) steps[i].step(this);
        if (saves_first) Simulation.LoseFocus();

        // Compared before the restart, because loading could hide that the visit had written over
        // the run. The second comparison then shows that the stored run also loads back into the
        // same live state.
        Assert.Equal(stored, stored_run());
        start();
        resume();
        Assert.Equal(before, run_now());
    }

    /// <summary>Also when the player goes on without an end in between, and comes a second time.</summary>
    [Fact]
    public void the_run_goes_on_as_it_was()
    {
        // What changed on the map is not stored yet.
        game.man_1_hunter_script.man_lv = 5;
        (game.man_2_string, game.man_3_string) = (game.man_3_string, game.man_2_string);
        // Taken after the changes above, so reading the run back from the last save would not be
        // enough to pass.
        object[] before = run_now();
        for (int visit = 0; visit < 2; visit++)
        {
            foreach ((_, Action<run_aside_tests> step) in steps) step(this);
            Assert.Equal(before, run_now());
            // Besides the values, the map must be on screen and the flag for a run set aside must
            // be cleared, or the second visit would start from a wrong state.
            Assert.Equal(("map", true, false), (game_manager.game_state, game.map_manager_map_script.canvas_map.Active, ranking_dungeon_script.is_run_aside));
            run(1.5);
        }
        // Each visit starts one battle, so two visits take the 3 tickets down to 1.
        Assert.Equal(1, game_manager.ranking_ticket_int);
    }

    /// <summary>A cell that heals or gives something must meet the squad that drove there.</summary>
    [Fact]
    public void nobody_takes_the_squads_place_while_its_car_is_on_the_way()
    {
        map_script map = game.map_manager_map_script;
        // Sends the car one cell on. While it drives, neither the ranking screen nor the saved
        // squads may open, so the state stays at map; two seconds later the same call works.
        map.car_move_anywhere(new(map.car_now_pos_x + 1, map.car_now_pos_y));
        ranking.ranking_dungeon_pop_open();
        ui.canvas_open("save_squad");
        Assert.Equal("map", game_manager.game_state);
        run(2);
        ranking.ranking_dungeon_pop_open();
        Assert.Equal("ranking_dungeon", game_manager.game_state);
    }

    /// <summary>What a hunter takes off during the visit is in the bag, and must not be on it as well.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void gear_that_was_changed_in_between_is_not_doubled(bool game_ends)
    {
        // The same hunter with a weapon attached. The list of owned hunters and the squad on the
        // map both start with it.
        const string with_rifle = "man_pistol*1n_weap/man/pistol_a_1_x";
        game.man_1_string = with_rifle;
        game_manager.hunter_get_string = $"{with_rifle},girl_uzi,man_bomb";
        // The first nine steps end with the battle running, so the run's squad is set aside while
        // its gear changes.
        foreach ((_, Action<run_aside_tests> step) in steps[..9]) step(this);
        // The weapon is gone from the owned hunter, but the squad that was set aside was still
        // wearing it.
        game_manager.hunter_get_string = "man_pistol,girl_uzi,man_bomb";
        game.save_player();
        if (game_ends)
        {
            start();
            resume();
        }
        else
        {
            ui.canvas_battle_out_click();
            run(3);
            ranking.ranking_dungeon_pop_close();
        }
        // On both ways back the leader must take over the present gear, here none, and the next
        // slot must keep its hunter.
        Assert.Equal(("man_pistol", "girl_uzi"), (game.man_1_string, game.man_2_string));
    }

    /// <summary>Without the internet an open screen is not drawn anew, but it still belongs to the map.</summary>
    [Fact]
    public void a_screen_reopened_without_the_internet_still_leads_back_to_the_run()
    {
        object[] before = run_now();
        ranking.ranking_dungeon_pop_open();
        // From here on the second opening finds no connection. Closing must still know that a run
        // waits behind the screen.
        db_script.online_chk_bool = false;
        ranking.ranking_dungeon_pop_open();
        ranking.ranking_dungeon_pop_close();
        Assert.Equal(before, run_now());
        Assert.Equal("map", game_manager.game_state);
    }

    /// <summary>The host pauses the game when its window loses focus; the battle is given up when it is back.</summary>
    [Fact]
    public void leaving_the_game_gives_the_battle_up_and_not_the_run()
    {
        object[] before = run_now();
        foreach ((_, Action<run_aside_tests> step) in steps[..9]) step(this);
        // Losing and regaining focus in mid-battle ends up on the ranking screen with no score.
        // The ticket stays spent, so 2 of 3 are left.
        Simulation.LoseFocus();
        Simulation.GainFocus();
        run(3);
        Assert.Equal(("ranking_dungeon", 0, 2), (game_manager.game_state, Settings.GetInt("RANKING_SCORE"), game_manager.ranking_ticket_int));
        ranking.ranking_dungeon_pop_close();
        Assert.Equal(before, run_now());
    }

    /// <summary>Full health is that of the run's own squad, whoever stood in its place meanwhile.</summary>
    [Theory]
    [InlineData("ranking")]
    [InlineData("saved squads")]
    public void healing_on_the_map_hurts_nobody(string visit)
    {
        game.man_1_hunter_script.hp_now = 64;                // of 66: 60, and a tenth from a supply
        if (visit == "ranking")
        {
            ranking.ranking_dungeon_pop_open();
            // Called twice on purpose: the first call asks for the ticket, the second starts the
            // battle.
            ranking.ranking_battle_start();
            ranking.ranking_battle_start();
            run(9);
            ui.canvas_battle_out_click();
            run(4);
            ranking.ranking_dungeon_pop_close();
        }
        else
        {
            save_squard_script squads = game.save_squard_manager_save_squard_script;
            squads.save_squad_pop_open();
            // Only looking at squad 2 already puts its hunters into the live slots, so this short
            // way can disturb the health limits as well.
            squads.squad_view_btn_click(2);
            game.player_chk_manager_player_chk_script.player_chk_pop_close();
            squads.save_squad_pop_close();
        }
        run(1);
        // Healing from 64 must stop at 66. A limit left over from the other squad would show up as
        // a wrong health or a wrong maximum.
        game.supply_manager_supply_script.supply_insert("supply_0_hpup");
        Assert.Equal((66, 66), (game.man_1_hunter_script.hp_now, game.man_1_hunter_script.hp_max));
    }
}
