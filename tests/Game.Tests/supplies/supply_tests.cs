/*
 * Feeds supply_script with picks written as one string of names, each ending in a comma, and
 * checks what it makes of them: levels, bonuses, the list offered next and the synergy marks on
 * the boxes. supply_chk reads such a string directly, supply_insert adds to the stored one, and
 * synergy_bool_chk reads game.supply_string. The calls return nothing that is used here; answers
 * are left in fields, many of them static, so a test sets its own picks first and reads right
 * after the call.
 */
using Game;

public sealed class supply_tests : game_test
{
    const string fillers = "supply_0_hpup,supply_0_hpup_ad,supply_0_pp_ad";

    supply_script supplies => game.supply_manager_supply_script;

    /// <summary>
    /// Repeats a name with its comma, so ("supply_1_atk", 2) gives "supply_1_atk,supply_1_atk,".
    /// The level of a supply is simply how often its name occurs.
    /// </summary>
    static string picks(params (string name, int times)[] taken) =>
        string.Concat(taken.SelectMany(pick => Enumerable.Repeat(pick.name + ",", pick.times)));

    [Fact]
    public void picks_become_levels_and_bonuses()
    {
        supplies.supply_chk("supply_1_atk,supply_9_def,supply_1_atk,supply_17_cri,");

        Assert.Equal((20, 10, 1, 0), (supply_script.supply_plus_1_atk, supply_script.supply_plus_9_def, supply_script.supply_plus_17_cri, supply_script.supply_plus_4_hp));
        // Names fill the slots from 1 in the order of their first pick. The second supply_1_atk
        // raises its level to 2 and takes no new slot, so slot 4 stays empty.
        Assert.Equal(["supply_1_atk", "supply_9_def", "supply_17_cri", ""], supplies.supply_get_string[1..5]);
        supplies.supply_lv_chk("supply_1_atk");
        Assert.Equal(2, supply_script.supply_lv_chk_int);
        supplies.supply_lv_chk("supply_2_movespeed");
        Assert.Equal(0, supply_script.supply_lv_chk_int);
    }

    /// <summary>It adds to every kill and makes the next level cheaper; neither alone would do for the third kill.</summary>
    [Fact]
    public void a_run_that_learns_faster_levels_up_sooner()
    {
        supplies.supply_chk(picks(("supply_20_exp", 4)));
        game_manager.zone_now_int = 3;
        game.ui_manager_ui_script.top_lv_reset();
        game.ui_manager_ui_script.exp_next_set();
        for (int kill = 1; kill <= 3; kill++)
        {
            // Checked before the kill is counted, so level 1 must still hold after 200 points and
            // only the third kill may lift it.
            Assert.Equal(1, game.kill_lv);
            game.ui_manager_ui_script.exp_plus(100);
        }
        Assert.Equal(2, game.kill_lv);
    }

    [Fact]
    public void a_pick_is_stored_and_a_filler_works_at_once()
    {
        int points = game.power_point_now;
        supplies.supply_insert("supply_3_dash");
        supplies.supply_insert("supply_3_dash");
        supplies.supply_insert("supply_0_pp_ad");

        // The filler pays out its one power point and leaves no trace in the stored string, while
        // both dash picks are kept.
        Assert.Equal("supply_3_dash,supply_3_dash,", Engine.Settings.GetString("SUPPLY_STRING"));
        Assert.Equal((points + 1, 1.6f), (game.power_point_now, player_control_script.dash_cool_time));
    }

    [Fact]
    public void new_kinds_are_offered_while_there_is_room()
    {
        supplies.supply_chk(picks(("supply_1_atk", 5), ("supply_2_movespeed", 1)));
        supplies.supply_item_get_count();
        // Three fillers plus all kinds but one: five picks have brought supply_1_atk to its top,
        // while supply_2_movespeed at level 1 can still grow.
        Assert.Equal(3 + supply_kind.all.Count - 1, supplies.supply_item_string_list.Count);
        Assert.DoesNotContain("supply_1_atk", supplies.supply_item_string_list);

        tutorial_script.tutorial_bool = true;
        supplies.supply_item_get_count();
        // The flag is static, so it is cleared before the assertion; a failure would otherwise
        // leave it set for later tests.
        tutorial_script.tutorial_bool = false;
        Assert.DoesNotContain("supply_0_hpup", supplies.supply_item_string_list);
    }

    [Theory]
    [InlineData(1, "supply_1_atk,supply_2_movespeed,supply_3_dash,supply_4_hp,supply_5_criatk")]
    [InlineData(5, fillers + "," + fillers)]
    public void a_full_run_is_offered_only_what_it_holds(int level, string offered)
    {
        supplies.supply_chk(picks(("supply_1_atk", level), ("supply_2_movespeed", level), ("supply_3_dash", level), ("supply_4_hp", level), ("supply_5_criatk", level)));
        supplies.supply_item_get_count();
        Assert.Equal(offered, string.Join(',', supplies.supply_item_string_list));
    }

    [Theory]
    [InlineData("man_baseball*5S_weap_1_1_x_x", "supply_7_atkspeed", 6, true, true)]
    [InlineData("man_baseball", "supply_7_atkspeed", 5, true, false)]
    [InlineData("girl_plasma", "supply_7_atkspeed", 6, false, false)]
    [InlineData("nobody", "supply_7_atkspeed", 6, false, false)]
    public void boxes_know_which_synergy_a_supply_wakes(string hunter, string supply, int level, bool owned, bool active)
    {
        game.supply_string = supply + ",";
        supplies.synergy_bool_chk(hunter, level);
        Assert.Equal((owned, active), (supplies.synergy_item_get_bool, supplies.synergy_chk_bool));
    }
}
