/*
 * Checks what the game stores and how it loads it again: whole saves, damaged ones, unfinished
 * battles and squads put aside. Most tests write chosen keys through restart, which clears the
 * settings and starts the game on them, and then look at the loaded fields and at what later saves
 * write. The rule behind many of them is that a block which couldn't be read must not be
 * overwritten: load_error_bool stops the general save, while the separate saves skip only what is
 * damaged.
 */
using Engine;
using Game;

public class save_tests : game_test
{
    /// <summary>
    /// Three lists of five entries each, for names, levels and health, written without a separator
    /// between them, so "man_lv_" follows the last name directly. The second hunter here is
    /// girl_uzi with level 2 and 50 health; the last three places are empty.
    /// </summary>
    const string squad = "man_string_man_pistol*1n_weap/man/pistol_a_1_x,girl_uzi,,,man_lv_3,2,1,1,1man_hp_41,50,1,1,1";
    /// <summary>
    /// Each cell ends in a comma, the last one included.
    /// </summary>
    static readonly string whole_map = string.Concat(Enumerable.Repeat("no_way,", map_cell.count));

    [Fact]
    public void a_new_player_begins_with_the_starters()
    {
        Assert.False(game.load_error_bool);
        Assert.Equal("man_pistol,girl_uzi,man_roket,girl_shotgun", game_manager.hunter_get_string);
        Assert.Equal((1, 1, "7,7"), (game.team_lv, game.man_5_revive_chk_int, game_manager.car_now_pos_string));
        // Only the last six digits may vary; everything before them must come out the same in each
        // run.
        Assert.Matches(@"^20260101_120000_v1023_English_\d{6}$", Settings.GetString("PLAYER_CODE"));
    }

    /// <summary>What is loaded is written back, whole, and nothing else changes.</summary>
    [Fact]
    public void a_full_save_writes_back_what_was_loaded()
    {
        // The currencies hold 11 to 15, so two that were swapped on the way would be noticed.
        var stored = new Dictionary<string, object>
        {
            ["TUTORIAL_CHK_INT"] = 2, ["PLAYER_NAME"] = "Wolves", ["PLAYER_CODE"] = "20260101_1", ["CLEAR_MAP_INT"] = 4, ["ZONE_NOW_INT"] = 3,
            ["MAP_NOW_STRING"] = whole_map,
            ["IRON_TOTAL"] = 11, ["GOLD_TOTAL"] = 12, ["GEM_TOTAL"] = 13, ["DNA_TOTAL"] = 14, ["STONE_TOTAL"] = 15,
            ["TEAM_LV"] = 7, ["TEAM_LV_EXP_STRING"] = "9876543210", ["TEAM_LV_GET"] = 5, ["TEAM_LV_STAGE"] = 4, ["TEAM_LV_GEM"] = 3,
            ["CHALLENGE_LV"] = 21, ["CHALLENGE_GEM"] = 2, ["FREE_ITEM_TICKET"] = 6, ["FREE_DRONE_TICKET"] = 8, ["RANKING_TICKET_INT"] = 3,
            ["SAVE_MAN_STRING"] = squad, ["HUNTER_GET_STRING"] = "man_pistol,girl_uzi,man_bomb", ["SUPPLY_STRING"] = "supply_1_atk",
            ["INVEN_STRING"] = "a,,b", ["STORAGE_STRING"] = "c", ["DRONE_STRING"] = "d,e", ["DRONE_EQUIP_STRING"] = "f", ["ARTIFACT_STRING"] = "artifact_3_2",
            ["CAR_NOW_POS_STRING"] = "3,5", ["BATTLE_TIME"] = 99, ["SAVE_CLEAR_ZONE_INT"] = 2, ["SHOP_INVEN_GET_INT"] = 1, ["SHOP_STORAGE_GET_INT"] = 1,
            ["SAVE_SQUAD_STRING_2"] = squad, ["SAVE_SQUAD_SUPPLY_STRING_5"] = "s", ["SAVE_SQUAD_NUM_RANKING"] = 2, ["MAN_REVIVE_CHK_STRING"] = "1,0,1,1,1",
            ["ACHIEVE_STRING"] = "ok1_ok49_", ["ACHIEVE_STAGE"] = 17, ["DAILY_YMD_STRING_SAVE"] = "2026-01-01", ["DAY_BONUS_GET_NUMBER"] = 4,
        };
        restart(stored);
        Assert.Equal((41, 2, "girl_uzi"), (game.man_1_hunter_script.hp_now, game.man_2_hunter_script.man_lv, game.man_2_string));

        // With the store emptied, whatever is found below was written by the two saves and not
        // left over.
        Settings.DeleteAll();
        game.save_game();
        game.save_revive_int();

        // These two keys are not compared. For the others the type of the stored value decides how
        // it is read back, and the key is part of the comparison so that a failure names it.
        foreach ((string key, object value) in stored.Where(each => each.Key is not ("TUTORIAL_CHK_INT" or "PLAYER_CODE")))
            Assert.Equal((key, value), (key, value is int ? Settings.GetInt(key) : Settings.GetString(key)));
    }

    /// <summary>Full health rests on the squad's bonuses, its supplies, the artifacts and the team's abilities.</summary>
    [Theory]
    [InlineData(1, 143)]
    [InlineData(99, 158)]
    public void a_resumed_run_finds_its_squad_in_the_health_it_was_left_in(int abilities, int full)
    {
        // The stored health is exactly the full health expected, 143 or 158. If it were capped
        // before all bonuses are counted, hp_now would come out lower than hp_max.
        restart(new()
        {
            ["TUTORIAL_CHK_INT"] = 2, ["CLEAR_MAP_INT"] = 4, ["ZONE_NOW_INT"] = 1, ["MAP_NOW_STRING"] = whole_map,
            ["SAVE_MAN_STRING"] = "man_string_man_pistol,girl_uzi,man_bomb,girl_archer,man_axeman_lv_1,1,1,1,1man_hp_" + full + ",1,1,1,1",
            ["TEAM_LV"] = abilities, ["TEAM_LV_GET"] = abilities,
            ["SUPPLY_STRING"] = "supply_4_hp,supply_4_hp,", ["ARTIFACT_STRING"] = "artifact_2_9",
        });
        Assert.True(can_see("map_load_pop"));
        Assert.Equal((full, full), (game.man_1_hunter_script.hp_now, game.man_1_hunter_script.hp_max));
    }

    /// <summary>A section is found by its name, wherever that comes first: "lv" would be found in "team_lv".</summary>
    [Fact]
    public void no_section_of_the_cloud_record_hides_another()
    {
        // Each section contains its own name, so a wrong cut is recognised: a section x is written
        // as "x=in xx_end" and must give "in x".
        string record = string.Concat(save_table.sections.Select(static section => $"{section.name}=in {section.name}{section.name}_end"));
        foreach (cloud_section section in save_table.sections) Assert.Equal($"in {section.name}", db_script.section(record, section.name));
    }

    [Theory]
    [InlineData("battle", false, true)]
    [InlineData("battle", true, false)]
    [InlineData("battle_out_pop", false, true)]
    [InlineData("battle_out", true, true)]
    [InlineData("player_chk", false, true)]
    [InlineData("player_chk", true, false)]
    [InlineData("inven", false, true)]
    [InlineData("inven", true, false)]
    [InlineData("map", false, false)]
    public void an_unfinished_battle_keeps_its_gains_out_of_the_save(string state, bool cleared, bool left_out)
    {
        // Stores the state before the gains, which is what must still be there when they are left
        // out.
        game.save_game();
        game.ui_manager_ui_script.canvas_home_ui.Active = false;
        // These screens lie over a battle, so the battle's state is put on hold before theirs is
        // set.
        if (state is "battle_out_pop" or "player_chk" or "inven") game_manager.battle_state_hold();
        game_manager.game_state = state;
        // A cleared battle normally lets its gains into the save; "battle_out" keeps them out even
        // so, and "map" always lets them in.
        ui_script.battle_clear_bool = cleared;
        game.gold_plus(100);
        game.stone_total += 5;
        game.supply_string = "supply_1_atk";
        game.man_1_string = "girl_uzi";
        // Losing the focus is what makes the game save here.
        Simulation.LoseFocus();

        Assert.Equal(left_out ? 0 : 100, Settings.GetInt("GOLD_TOTAL"));
        Assert.Equal(left_out, !Settings.GetString("SAVE_MAN_STRING").Contains("girl_uzi"));
        Assert.Equal(left_out ? "" : "supply_1_atk", Settings.GetString("SUPPLY_STRING"));
        // Stones are stored in every case, also when gold, squad and supplies are left out.
        Assert.Equal(5, Settings.GetInt("STONE_TOTAL"));
    }

    /// <summary>Each block can be damaged by itself. Nothing writes over what could not be read, and the player is told.</summary>
    [Theory]
    [InlineData("MAN_REVIVE_CHK_STRING", "1,1")]
    [InlineData("TEAM_LV_EXP_STRING", "many")]
    [InlineData("SAVE_MAN_STRING", "man_string_,,,,,man_lv_1,1,1,one,1man_hp_1,1,1,1,1")]
    [InlineData("SAVE_MAN_STRING", "man_string_,,,,")]
    public void damage_is_not_written_over(string key, string damaged)
    {
        // Only one block is damaged: two entries where five belong, a word for a number, or a
        // squad without its levels and health. The inventory beside it must load as usual.
        restart(new() { ["TUTORIAL_CHK_INT"] = 2, ["GOLD_TOTAL"] = 500, ["INVEN_STRING"] = "a,b", [key] = damaged });
        Assert.True(game.load_error_bool);
        Assert.True(game.db_manager_db_script.error_pop.Active);
        Assert.Equal("a,b", game.inven_string);

        game.inven_string = "c";
        game.save_game();
        // After a load error the general save writes nothing, not even the blocks that were read
        // well.
        Assert.Equal("a,b", Settings.GetString("INVEN_STRING"));

        game.save_revive_int();
        game.team_lv_exp_save();
        game.save_player();
        game.save_inven();
        // The separate saves tell the blocks apart: the damaged one keeps its text, while the
        // inventory is written.
        Assert.Equal(damaged, Settings.GetString(key));
        Assert.Equal("c", Settings.GetString("INVEN_STRING"));
    }

    /// <summary>
    /// Makes a script fail at its start, as soon as it asks whether the device is online.
    /// </summary>
    sealed class broken_device : DeviceServices
    {
        public override bool IsOnline => throw new UriFormatException("no address");
    }

    /// <summary>A script that fails at its start has not loaded its part: what is stored of it stays.</summary>
    [Fact]
    public void a_start_that_failed_is_not_stored()
    {
        DeviceServices device = Device.Services;
        Device.Services = new broken_device();
        try
        {
            restart(new() { ["TUTORIAL_CHK_INT"] = 2, ["DAY_BONUS_GET_NUMBER"] = 7 });
        }
        finally
        {
            // The services are static and must work again before the second start below, which has
            // to succeed.
            Device.Services = device;
        }
        expect_error("no address");
        run(1);
        Assert.Equal(text_table.of("ENGLISH").find("string_start_failed"), game.db_manager_db_script.error_pop_text.Text);
        // This would normally save; the 7 has to survive because its script never loaded it.
        Simulation.LoseFocus();
        Assert.Equal(7, Settings.GetInt("DAY_BONUS_GET_NUMBER"));

        start();
        Assert.Equal((false, 7), (game.load_error_bool, game.db_manager_db_script.day_bonus_get_number));
    }

    [Theory]
    [InlineData("3,20", "3,7", false)]
    [InlineData("0,5", "7,5", false)]
    [InlineData("14,13", "14,13", false)]
    [InlineData("14,14", "14,7", false)]
    [InlineData("here", "7,7", true)]
    public void the_car_stays_on_the_map(string stored, string place, bool told)
    {
        // Each coordinate is judged by itself, and one that doesn't fit becomes 7: "3,20" keeps
        // its 3, "0,5" its 5. The first may be 14, the second 13 but not 14. Only a text that
        // can't be read at all is reported to the player.
        restart(new() { ["TUTORIAL_CHK_INT"] = 2, ["CAR_NOW_POS_STRING"] = stored });
        Assert.Equal(place, game_manager.car_now_pos_string);
        Assert.Equal(told, game.db_manager_db_script.error_pop.Active);
        // Even the unreadable place is replaced without a load error, so the game can still be
        // saved.
        Assert.False(game.load_error_bool);
    }

    [Theory]
    [InlineData(182, true)]
    [InlineData(181, false)]
    [InlineData(0, false)]
    public void a_run_goes_on_only_with_a_whole_map(int cells, bool goes_on)
    {
        // 182 cells are a whole map, and 181 is one short. Without a whole map the run is dropped:
        // progress goes back to 0, there is no offer to resume, and the stored squad isn't taken
        // over.
        string map = string.Concat(Enumerable.Repeat("no_way,", cells));
        restart(new() { ["TUTORIAL_CHK_INT"] = 2, ["CLEAR_MAP_INT"] = 4, ["MAP_NOW_STRING"] = map, ["SAVE_MAN_STRING"] = squad });
        Assert.Equal(goes_on ? 4 : 0, game_manager.clear_map_int);
        Assert.Equal(goes_on, game.ui_manager_ui_script.map_load_pop.Active);
        Assert.Equal(goes_on, game.man_2_string == "girl_uzi");
    }

    [Fact]
    public void a_run_of_the_last_time_is_not_given_up_without_a_word()
    {
        restart(new() { ["TUTORIAL_CHK_INT"] = 2, ["CLEAR_MAP_INT"] = 4, ["ZONE_NOW_INT"] = 1, ["MAP_NOW_STRING"] = whole_map, ["SAVE_MAN_STRING"] = squad });
        run(1);
        tap("map_load_btn_no_text");
        rest();
        tap("map_load_out_pop/window/close_string");
        // Stepping back from the question must leave the run as it was, in memory and in the
        // store.
        Assert.Equal((states.map_load, 4, 4), (game_manager.game_state, game_manager.clear_map_int, Settings.GetInt("CLEAR_MAP_INT")));

        rest();
        tap("map_load_btn_no_text");
        rest();
        tap("map_load_out_pop/window/map_out_btn_text");
        // Only the second button really gives the run up.
        Assert.Equal((states.home, 0, false), (game_manager.game_state, game_manager.clear_map_int, can_see("map_load_pop")));
    }

    /// <summary>A squad that could not be read stays as it is, and with it the way back to the one put aside.</summary>
    [Fact]
    public void the_squad_put_aside_is_kept_until_it_can_be_stored()
    {
        // The squad "x" can't be read, so it may not be overwritten, not even by the good one put
        // aside. The mark stays 1 so that a later start can try again.
        restart(new() { ["TUTORIAL_CHK_INT"] = 2, ["ranking_force_out_error_chk_int"] = 1, ["remember_origin_save_man_string"] = squad, ["SAVE_MAN_STRING"] = "x" });
        Assert.Equal("x", Settings.GetString("SAVE_MAN_STRING"));
        Assert.Equal(1, Settings.GetInt("ranking_force_out_error_chk_int"));
    }

    [Theory]
    [InlineData(squad, "girl_uzi")]
    [InlineData("", "man_bomb")]
    [InlineData("man_string_x", "man_bomb")]
    [InlineData("man_string_,,,,man_lv_1,1,1,1,1man_hp_99999999999,1,1,1,1", "man_bomb")]
    public void a_crash_in_the_ranking_dungeon_gives_the_runs_squad_back(string put_aside, string second)
    {
        // The second hunter tells the squads apart: girl_uzi in the one put aside, man_bomb in the
        // one stored. An empty, incomplete or unreadable squad, such as one whose health is too
        // large for an int, must not replace the stored one.
        restart(new()
        {
            ["TUTORIAL_CHK_INT"] = 2, ["CLEAR_MAP_INT"] = 4, ["MAP_NOW_STRING"] = whole_map, ["ranking_force_out_error_chk_int"] = 1, ["remember_origin_save_man_string"] = put_aside,
            ["SAVE_MAN_STRING"] = squad.Replace("girl_uzi", "man_bomb"),
        });
        Assert.Equal(second, game.man_2_string);
        Assert.Contains(second, Settings.GetString("SAVE_MAN_STRING"));
        // The mark is cleared whether or not the squad could be given back, so the next start
        // doesn't try again.
        Assert.Equal(0, Settings.GetInt("ranking_force_out_error_chk_int"));
    }

    [Theory]
    [InlineData("HUNTER_GET_STRING", "man_pistol,man_nobody*x,girl_uzi", "man_pistol,girl_uzi,man_roket,girl_shotgun")]
    [InlineData("HUNTER_GET_STRING", "man_pistol*1n_weap/man/pistol_a_4/9_x,girl_uzi,man_roket", "man_pistol*1n_weap/man/pistol_a_4_x,girl_uzi,man_roket,girl_shotgun")]
    [InlineData("INVEN_STRING", "1n_armo_a_4/9_x,,1n_armo_a_10_x", "1n_armo_a_4_x,,1n_armo_a_10_x")]
    [InlineData("STORAGE_STRING", "1n_armo_a_0/9_x", "1n_armo_a_0/9_x")]
    [InlineData("SAVE_SQUAD_STRING_2", "man_string_man_pistol*1n_weap/man/pistol_a_4/9_x,,,,man_lv_1,1,1,1,1man_hp_1,1,1,1,1", "man_string_man_pistol*1n_weap/man/pistol_a_4_x,,,,man_lv_1,1,1,1,1man_hp_1,1,1,1,1")]
    [InlineData("ARTIFACT_STRING", "artifact_3_2,artifact_5_1,artifact_3_1", "artifact_5_1,artifact_3_2")]
    public void old_damage_can_be_repaired(string key, string damaged, string repaired)
    {
        restart(new() { ["TUTORIAL_CHK_INT"] = 2, [key] = damaged });
        for (int tap = 1; tap <= 11; tap++)
        {
            // Looks before each press, so the first ten must leave the window closed and the
            // eleventh opens it.
            Assert.False(game.force_restore_pop.Active);
            game.force_restore_click();
        }
        Assert.True(game.force_restore_pop.Active);

        // The repair drops unknown hunters and adds missing starters, cuts "4/9" to "4" but leaves
        // "0/9" alone, and keeps one artifact_3 of two, the one ending in 2. Empty places in the
        // inventory stay where they are.
        game.force_restore_start();
        game.save_game();
        Assert.Equal(repaired, Settings.GetString(key));
    }

    [Fact]
    public void a_repair_keeps_what_was_found_since_the_last_save()
    {
        // Changed in memory only and not saved, so a repair that simply read the store again would
        // lose it, as it would the hunter added below.
        game.inven_string = "1n_armo_a_3_x";
        game.inven_manager_inven_script.inven_reload();
        game_manager.hunter_get_string += ",man_bomb";
        game.force_restore_start();
        Assert.Contains("1n_armo_a_3_x", game.inven_string);
        Assert.Contains("man_bomb", game_manager.hunter_get_string);
    }

    /// <summary>A new team name sends the player through the title, which starts the game anew.</summary>
    [Fact]
    public void a_new_team_name_costs_nothing()
    {
        game_manager.player_name = "Wolves";
        // Both amounts exist only in memory. They must be stored before the title throws the
        // running game away, while the name is emptied so that it can be asked for again.
        game.gold_total = 70;
        game.iron_total = 80;
        game.option_option_script.nickname_btn_click();
        Assert.Equal((70, 80, ""), (Settings.GetInt("GOLD_TOTAL"), Settings.GetInt("IRON_TOTAL"), Settings.GetString("PLAYER_NAME")));
    }

    /// <summary>
    /// Replaces the whole store with the given values and starts the game on it. Keys not given are
    /// absent, as for a new player, which is why the tests set TUTORIAL_CHK_INT themselves. Values
    /// must be int or string; the cast fails on anything else.
    /// </summary>
    void restart(Dictionary<string, object> stored)
    {
        Settings.DeleteAll();
        foreach ((string key, object value) in stored)
        {
            if (value is int number) Settings.Set(key, number);
            else Settings.Set(key, (string)value);
        }
        start();
    }
}
