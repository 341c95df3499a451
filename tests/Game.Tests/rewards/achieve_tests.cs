/*
 * Checks how achievements are granted, stored, shown and turned into bonuses. Won achievements
 * live in one string of marks such as "ok1_ok10_", which grows at its end, so the tests compare
 * either the whole string or only what was added after a given length. Bonuses and caps are static
 * values that achieve_up_chk derives from that string. Popups are queued separately from the
 * grants, and a test has to run simulated time before it can see one.
 */
using Engine;
using Game;

public sealed class achieve_tests : game_test
{
    achieve_script achievements => game.achieve_manager_achieve_script;

    /// <summary>
    /// Replaces the whole record and derives the bonuses again, so nothing of an earlier record is
    /// added to. With no arguments the record is empty and the values fall back to their base.
    /// </summary>
    void record(params int[] won)
    {
        achievements.achieve_string = string.Concat(won.Select(number => $"ok{number}_"));
        achievements.achieve_up_chk();
    }

    /// <summary>What was granted since the record was as long as this, in order.</summary>
    string won_since(int length) => achievements.achieve_string[length..];

    [Fact]
    public void a_hunter_joins_with_its_popup_and_the_game_waits_for_the_player()
    {
        achievements.achieve_active("friend_man_axe");
        Assert.Equal("ok1_", Settings.GetString("ACHIEVE_STRING"));
        Assert.EndsWith(",man_axe", Settings.GetString("HUNTER_GET_STRING"));

        // The grant is stored at once, while the popup needs simulated time to arrive; the checks
        // on the settings therefore come before this line and those on the view after it.
        run(2.5);
        Assert.True(achievements.pop_achieve.Active && achievements.achieve_friend_obj.Active && achievements.pop_achieve_panel.PlaceY >= 0);
        // An open popup stops game time; closing it has to bring the scale back to 1, or the game
        // would stay frozen.
        Assert.Equal(0, Time.Scale);

        strike(Key.Enter);
        Assert.Equal((false, 1f), (achievements.pop_achieve.Active, Time.Scale));
    }

    [Fact]
    public void each_of_several_grants_is_seen()
    {
        achievements.achieve_active("auto");
        achievements.achieve_active("friend_man_axe");
        achievements.achieve_pop_start("artifact_7");
        Assert.EndsWith(",man_axe", Settings.GetString("HUNTER_GET_STRING"));        // has joined before it is seen

        // The views are listed in the order of the grants. Each popup is closed before time runs
        // on, which lets the next one in the queue appear.
        foreach (Func<SceneObject> view in (Func<SceneObject>[])[() => achievements.achieve_achieve_obj, () => achievements.achieve_friend_obj, () => achievements.achieve_artifact_obj])
        {
            run(2.5);
            Assert.True(achievements.pop_achieve.Active && view().Active);
            achievements.achieve_pop_close();
        }
        // With all three closed, further time must not bring up a fourth popup.
        run(1);
        Assert.False(achievements.pop_achieve.Active);
    }

    [Fact]
    public void a_battle_that_plays_itself_closes_an_artifact_that_had_to_wait()
    {
        run(2);                                              // the camp has come out of the dark
        battle_mode.now = new team_level_battle();
        game.team_lvup_manager_team_lvup_script.squad.auto_on_off_click("on");
        // The black cover holds the popup back: it is requested now, five seconds pass, and it
        // shows only after the cover is gone.
        game.all_black_obj.Active = true;
        achievements.achieve_pop_start("artifact_7");
        run(5);
        game.all_black_obj.Active = false;
        run(1);
        Assert.True(achievements.pop_achieve.Active);

        // No key is pressed here. In a battle on auto the popup has to close by itself and restore
        // the time scale, although it was delayed.
        run(4);
        Assert.Equal((false, 1f), (achievements.pop_achieve.Active, Time.Scale));
    }

    [Fact]
    public void nobody_joins_twice_and_the_list_of_hunters_never_begins_with_a_comma()
    {
        // Starts from an empty list, where joining with a comma regardless would give ",man_bomb".
        game_manager.hunter_get_string = "";
        achievements.achieve_active("friend_man_bomb");
        achievements.achieve_active("boss_kill");            // the same achievement
        Assert.Equal(("man_bomb", "ok10_"), (game_manager.hunter_get_string, achievements.achieve_string));
    }

    [Fact]
    public void what_the_achievements_give_follows_from_the_record_alone()
    {
        // The order of the numbers is arbitrary, since the bonuses depend on which marks are
        // present.
        record(11, 15, 22, 24, 25, 26, 27, 28, 53, 33, 37, 39, 49);
        Assert.Equal((8, 9, 30, 1, 2, 10), (supply_script.supply_max_int, supply_script.hunter_max_level, achieve_script.achieve_inven_plus,
            achieve_script.map_gold_plus_int, achieve_script.item_upgrade_int, achieve_script.skill_colltime_minus));
        Assert.Equal(72, inven_script.inven_max_int);

        // An empty record has to take the bonuses away again: the supply cap goes from 8 back to 5
        // and the hunter level from 9 back to 6.
        record();
        Assert.Equal((5, 6, 0, 0, 0, 0), (supply_script.supply_max_int, supply_script.hunter_max_level, achieve_script.achieve_inven_plus,
            achieve_script.map_gold_plus_int, achieve_script.item_upgrade_int, achieve_script.skill_colltime_minus));
    }

    [Fact]
    public void a_reroll_that_is_earned_can_be_used_at_once()
    {
        // Both the static count and the stored setting must rise, so that the reroll is usable now
        // and after a restart.
        box_select_manager.box_re_count = 0;
        achievements.achieve_active("re_call");
        Assert.Equal((1, 1), (box_select_manager.box_re_count, Settings.GetInt("BOX_RE_COUNT")));
    }

    [Fact]
    public void the_map_still_points_to_auto_play_after_the_grant()
    {
        // Fifteen single steps reach the goal of achievement 14; both flags have to be set once it
        // is won.
        for (int battle = 0; battle < 15; battle++) achievements.achieve_chk("stage");
        Assert.True(achievements.won(14) && achieve_script.auto_play_btn_show_bool && achieve_script.auto_map_select_particle_show_bool);
    }

    [Fact]
    public void team_levels_are_granted_one_at_a_time()
    {
        // Level 35 satisfies three achievements at once, yet each call grants one at most. The
        // fourth call finds nothing left and must add nothing.
        game.team_lv = 35;
        for (int opening = 0; opening < 4; opening++) achievements.achieve_chk("team_lv");
        Assert.Equal("ok22_ok46_ok23_", achievements.achieve_string);
    }

    /// <summary>
    /// The lowest of the five levels decides: 3,3,3,3,2 counts as 2 and earns 11, and only when the
    /// last one reaches 3 does 13 follow. Four nines beside a zero earn nothing.
    /// </summary>
    [Theory]
    [InlineData("3,3,3,3,2", "", "ok11_")]
    [InlineData("3,3,3,3,3", "ok11_", "ok13_")]
    [InlineData("3,3,3,3,3", "ok11_ok13_", "")]
    [InlineData("9,9,9,9,0", "", "")]
    public void supplies_are_granted_by_the_weakest_of_five(string levels, string won, string granted)
    {
        achievements.achieve_string = won;
        // The counts are copied in from index 1, because supplies are numbered from 1.
        levels.Split(',').Select(int.Parse).ToArray().CopyTo(game.supply_manager_supply_script.supply_get_count, 1);
        achievements.achieve_chk("supply");
        Assert.Equal(granted, won_since(won.Length));
    }

    /// <summary>
    /// The time limit is inclusive: 1200 seconds wins the speed reward and 1201 does not. In zone 5
    /// the machine reward comes only when speed is missed or already won, so one clear grants a
    /// single mark.
    /// </summary>
    [Theory]
    [InlineData(1, 1200, "", "man_pistol", 5, "ok1_")]
    [InlineData(1, 1201, "", "man_pistol", 5, "")]
    [InlineData(5, 1200, "", "robot_micro", 5, "ok51_")]
    [InlineData(5, 1201, "", "robot_micro", 5, "ok58_")]
    [InlineData(5, 1000, "ok51_", "robot_micro", 5, "ok58_")]
    [InlineData(5, 1000, "ok51_", "man_pistol", 5, "")]
    [InlineData(5, 1201, "", "robot_micro", 3, "")]          // the others were in the squad of the run before
    public void a_cleared_zone_rewards_speed_first_and_then_machines(int zone, int seconds, string won, string most_of_squad, int members, string granted)
    {
        achievements.achieve_string = won;
        game_manager.zone_now_int = zone;
        ui_script.battle_time_int = seconds;
        // Slot 5 is a man_axe throughout, so a full squad has four of the given kind. With three
        // members, slot 4 keeps its weapon_name but has an empty man_string; counting by
        // weapon_name alone would wrongly find four robots.
        for (int slot = 1; slot <= 5; slot++)
        {
            string kind = game.man_hunter_script[slot].weapon_name = slot == 5 ? "man_axe" : most_of_squad;
            game.man_string[slot] = slot <= members ? kind : "";
        }
        achievements.achieve_chk("zone_clear");
        Assert.Equal(granted, won_since(won.Length));
    }

    [Fact]
    public void sales_count_up_to_their_goal_and_are_granted_one_by_one()
    {
        // 600 sales are cut to the goal of 500.
        achievements.achieve_item_drone_sell_plus("item_sell", 600);
        achievements.achieve_item_drone_sell_plus("drone_broken", 100);
        Assert.Equal(500, achieve_script.achieve_item_sell);

        // Two goals are reached and each call grants one, so the third call has nothing to add.
        for (int closing = 0; closing < 3; closing++) achievements.achieve_item_drone_sell_chk();
        Assert.Equal("ok42_ok43_", achievements.achieve_string);
    }

    [Fact]
    public void counters_beyond_their_caps_are_loaded_at_them()
    {
        // Each stored value lies above its cap, the last two by just one; start() reads them again
        // and must cut them.
        Settings.Set("ACHIEVE_STAGE", 1500);
        Settings.Set("ACHIEVE_BOSS_KILL", 16);
        Settings.Set("ACHIEVE_DRONE_BROKEN", 101);
        start();
        Assert.Equal((1000, 15, 100), (achieve_script.achieve_stage_clear, achieve_script.achieve_boss_kill, achieve_script.achieve_drone_broken));
    }

    [Fact]
    public void maps_offer_only_what_is_still_to_be_had()
    {
        // The last number in a map's name is the achievement it leads to: 27 is won, so inven_3_27
        // is no longer offered, while 31 is open and storage_3_31 still is.
        record(27);
        achievements.zone_get_inven_chk("inven_3_27");
        achievements.zone_get_storage_chk("storage_3_31");
        achievements.zone_get_friend_chk("friend_man_pistol");
        Assert.Equal((false, true, false), (achieve_script.zone_show_inven_bool, achieve_script.zone_show_storage_bool, achieve_script.zone_show_friend_chk_bool));
    }
}
