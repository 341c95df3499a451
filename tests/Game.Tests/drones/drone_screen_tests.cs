/*
 * Works the drone screen through taps on named buttons and compares the saved strings and purse
 * afterwards. open() prepares the save, starts the game, fills the purse and shows the screen;
 * saved reads the result back from Settings, so a change that stayed in memory would fail. The
 * remaining tests skip the buttons and exercise drone_record and drone_facts directly on record
 * strings.
 */
using Engine;
using Game;

/// <summary>The drone screen by its buttons: worn, sold and improved drones, and what the save says of them.</summary>
public sealed class drone_screen_tests : game_test
{
    drone_script drones => game.drone_manager_drone_script;
    upgrade_drone_script workshop => game.upgrade_drone_manager_upgrade_drone_script;

    /// <summary>
    /// The strings go in before start() so that the game loads them, and the purse is set after it
    /// so that loading can't overwrite the amounts. List entries become slots in order: the first
    /// is drone_1.
    /// </summary>
    void open(string equipped, params string[] list)
    {
        Settings.Set("DRONE_STRING", string.Join(',', list));
        Settings.Set("DRONE_EQUIP_STRING", equipped);
        start();
        run(1);
        (game.gold_total, game.iron_total, game.stone_total) = (10_000, 10_000, 100);
        game.ui_manager_ui_script.canvas_open("drone");
        run(0.2);
    }

    static (string, string) saved => (Settings.GetString("DRONE_EQUIP_STRING"), Settings.GetString("DRONE_STRING"));

    [Fact]
    public void putting_a_drone_on_gives_the_old_one_its_slot()
    {
        open("2S_fire_1_x_x_0/b7", "1N_normal_1_x_x", "3S_ice_2_x_x_0/a9/b5");
        tap("drone_2");
        tap("equip");
        // The two drones trade places: the old one takes slot 2, which the new one left. From
        // a9/b5 come the 9 hit points and 5 attack checked next.
        Assert.Equal(("3S_ice_2_x_x_0/a9/b5", "1N_normal_1_x_x,2S_fire_1_x_x_0/b7"), saved);
        Assert.Equal((9, 5), (drone_script.drone_man_hp_plus, drone_script.drone_man_atk_plus));

        tap("unequip");
        // Taken off, the drone goes to the first free slot, here the third.
        Assert.Equal(("", "1N_normal_1_x_x,2S_fire_1_x_x_0/b7,3S_ice_2_x_x_0/a9/b5"), saved);
        Assert.Equal(0, drone_script.drone_man_hp_plus);
    }

    [Fact]
    public void a_worn_drone_stays_on_while_there_is_no_room_for_it()
    {
        // Fills every slot, so taking the drone off has nowhere to put it. Exchanging it still
        // works, because the chosen drone vacates its own slot.
        open("2S_fire_1_x_x_0/b7", [.. Enumerable.Repeat("1S_normal_1_x_x", drone_script.drone_slots)]);
        tap("unequip");
        Assert.Equal("2S_fire_1_x_x_0/b7", game_manager.drone_equip_string);
        tap("drone_1");
        tap("equip");
        Assert.Equal("1S_normal_1_x_x", saved.Item1);
        Assert.StartsWith("2S_fire_1_x_x_0/b7,1S_normal_1_x_x,", saved.Item2);
    }

    [Theory]
    [InlineData("2S_fire_3_x_x_0/b7", "sell", 414, 0, 0)]
    [InlineData("2S_fire_3_x_x_0/b7", "broken", 0, 206, 0)]
    [InlineData("5S_fire_59_x_x_0/b7", "sell", 5515, 0, 0)]
    [InlineData("5S_fire_11_x_x_0/b7", "stone", 0, 0, 10)]
    public void a_sold_drone_is_gone_and_paid_for_in_one_step(string drone, string way, int gold, int iron, int stones)
    {
        open("", drone, "1S_normal_1_x_x");
        tap("drone_1");
        tap("drone_view_pop_right/sell");
        tap($"drone_delete_pop/{way}");
        // The three amounts are read from the save, as is the emptied slot below, so payment and
        // removal must both have been written by that one tap.
        Assert.Equal((10_000 + gold, 10_000 + iron, 100 + stones), (Settings.GetInt("GOLD_TOTAL"), Settings.GetInt("IRON_TOTAL"), Settings.GetInt("STONE_TOTAL")));
        // The leading comma keeps the sold drone's slot as a gap, so the drone in slot 2 doesn't
        // move up.
        Assert.Equal(("", ",1S_normal_1_x_x"), saved);
        Assert.False(can_see("drone_delete_pop"));
    }

    [Fact]
    public void locked_drones_stay()
    {
        // L after the class digit marks a locked drone, S an unlocked one. Breaking up class c
        // takes the unlocked drone of class 1 and spares the locked one and the one of class 2.
        open("", "1L_normal_1_x_x", "1S_fire_1_x_x", "2S_fire_1_x_x_0/b7");
        tap("drone_1");
        tap("drone_view_pop_right/sell");
        Assert.False(can_see("drone_delete_pop"));
        tap("drone_view_pop_right/close");
        tap("sell_all");
        tap("c");
        tap("drone_all_remove_broken_pop/window/sell");
        Assert.Equal(("", "1L_normal_1_x_x,,2S_fire_1_x_x_0/b7"), saved);
    }

    [Fact]
    public void the_workshop_takes_money_and_materials_with_the_change()
    {
        open("1S_normal_2_x_x", "1S_fire_1_x_x", "1L_ice_1_x_x", "1S_roll_1_x_x");
        tap("equipped/view/upgrade");
        tap("lvup_pop/upgrade");
        Assert.Equal("1S_normal_3_x_x", saved.Item1);
        Assert.Equal(10_000 - 168, Settings.GetInt("GOLD_TOTAL"));
        run(1);

        tap("classup_pop/combine");
        // The locked second drone is tapped as well but not accepted, so the first and third are
        // used up.
        foreach (string drone in (string[])["drone_1", "drone_2", "drone_3"]) tap(drone);
        tap("class_up_left_pop/money");
        Assert.StartsWith("2S_normal_1_x_x_0/", saved.Item1);
        // Slot 1 stays as a gap before the locked drone, while the emptied last slot leaves no
        // trailing comma.
        Assert.Equal(",1L_ice_1_x_x", saved.Item2);
    }

    [Fact]
    public void only_the_option_that_was_changed_can_be_changed_again()
    {
        drone_record drone = drone_record.parse("3S_fire_4_x_x_0/b7/c9").option_changed(2);
        // The number before the first slash goes from 0 to 2, the position of the changed option,
        // and it is what bars option 1 from then on.
        Assert.StartsWith("3S_fire_4_x_x_2/b7/", drone.ToString());
        Assert.Equal((false, true), (drone.can_change(1), drone.can_change(2)));
    }

    /// <summary>
    /// Level 9 goes to 11 because 10 is skipped. A missing or unreadable level counts as 1 and so
    /// becomes 2, and of b7/?/c just b7 survives.
    /// </summary>
    [Theory]
    [InlineData("5S_ice_9_x_x_0/a5/a5/a5/a10/a10", "5S_ice_11_x_x_0/a5/a5/a5/a10/a10")]
    [InlineData("5S_ice_58_x_x_0", "5S_ice_59_x_x")]
    [InlineData("4S_ice", "4S_ice_2_x_x")]
    [InlineData("3S_ice_x_x_x_b7/?/c", "3S_ice_2_x_x_0/b7")]
    public void levels_skip_a_step_at_each_star_and_damaged_records_are_read_as_far_as_they_go(string before, string after) =>
        Assert.Equal(after, drone_record.parse(before).levelled.ToString());

    [Theory]
    [InlineData("5L_ice_23_x_x_2/a9/e27/d14/g30/h20", 60)]   // two stars and an option
    [InlineData("1S_normal_1_x_x", 0)]
    public void the_view_tells_what_a_drone_adds_to_its_own_power(string drone, int percent)
    {
        // Neither a worn nor a listed drone is loaded, so the percentage has to come from the
        // record string itself.
        open("");
        Assert.Equal(percent, drone_facts.of(drone).power_gain);
    }
}
