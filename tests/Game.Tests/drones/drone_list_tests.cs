/*
 * Checks drone records as data: what a newly made one contains, how the comma-separated list is
 * loaded, filled and saved, and what happens to a record that can't be used. Saved strings are put
 * into Settings before start(), which is when the game takes them up.
 */
using Engine;
using Game;

public sealed class drone_list_tests : game_test
{
    drone_script drones => game.drone_manager_drone_script;

    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(2, 1, 0)]
    [InlineData(3, 2, 0)]
    [InlineData(4, 3, 1)]
    [InlineData(5, 3, 2)]
    public void a_better_class_has_more_options_and_its_specials_are_at_their_best(int grade, int rolled, int specials)
    {
        var best = new Dictionary<char, int> { ['a'] = 10, ['b'] = 10, ['c'] = 10, ['d'] = 20, ['e'] = 30, ['f'] = 30, ['g'] = 30, ['h'] = 20 };
        // One drone shows five options at the very most, so many are drawn to cover the letters
        // and values.
        for (int i = 0; i < 200; i++)
        {
            drone_record drone = drone_record.made(grade);
            Assert.Equal((rolled, specials), (drone.rolled.Count(), drone.specials.Count()));
            // Rolled values run from 10 up to a best of 20 or 30, but from 5 to 10 for a, b and c.
            Assert.All(drone.rolled, option => Assert.InRange(option.value, best[option.letter] > 10 ? 10 : 5, best[option.letter]));
            Assert.All(drone.specials, option => Assert.Equal(best[option.letter], option.value));
            Assert.Equal(drone.ToString(), drone_record.parse(drone.ToString()).ToString());
        }
    }

    [Fact]
    public void drones_keep_their_slots_over_a_restart_and_new_ones_fill_the_gaps()
    {
        // The empty entry between the two commas is a free slot, and the inserted drone must land
        // there, not at the end.
        Settings.Set("DRONE_STRING", "4L_rocket_1_x_x_0/b7/e22/h15/c10,,1S_normal_3_x_x");
        start();
        drones.drone_insert("1S_fire_1_x_x");
        game.save_game();
        Assert.Equal("4L_rocket_1_x_x_0/b7/e22/h15/c10,1S_fire_1_x_x,1S_normal_3_x_x", Settings.GetString("DRONE_STRING"));

        // Far more drones than there is room for; the count has to stop at 120 and leave slot 1
        // untouched.
        for (int i = 0; i < 200; i++) drones.drone_string_make_start(1);
        Assert.Equal(120, drone_script.drone_inven_count);
        Assert.Equal("1S_fire_1_x_x", drones.drone_all_string_list[1]);
    }

    [Theory]
    [InlineData("7S_ice_1_x_x")]
    [InlineData("_ice")]
    [InlineData("3S_sun_1_x_x")]
    public void a_damaged_drone_is_as_good_as_none(string drone)
    {
        Settings.Set("DRONE_EQUIP_STRING", drone);
        start();
        run(1);
        game.ui_manager_ui_script.canvas_open("drone");
        drones.drone_battle_start_chk();
        Assert.False(drones.equip_drone_view_pop_left.Active || game.drone_set_drone_active_script.drone_2.Object.Active);
    }
}
