/*
 * Covers drones in battle: the strength read from a record, the bonuses they give hunters, their
 * shot patterns, and when they appear, follow, fire and leave. drone_chk turns a record into
 * static values of drone_script, which the character sheet and the battle drones then use.
 * enter_with() brings a squad and an equipped drone onto the field, and shots_of() isolates the
 * bullets of a single call, so patterns can be compared as sorted angles.
 */
using System.Numerics;
using Engine;
using Game;

public sealed class drone_tests : battle_test
{
    drone_active_script drones => game.drone_set_drone_active_script;

    /// <summary>Enters with a drone whose shots all fly to the right, and waits until nobody shoots.</summary>
    void enter_with(string drone, params string[] squad)
    {
        enter(squad);
        // The map must be chosen before the check below, since that check gives no drone on a car
        // map.
        map_script.map_select_string = "monster_1";
        game_manager.drone_equip_string = drone;
        game.drone_manager_drone_script.drone_battle_start_chk();
        // With the aim at 0, the angles in the pattern table are offsets from the drone's own line
        // of fire.
        leader.shot_angle_drone = 0;
    }

    /// <summary>Directions of the shots that one call brings, in degrees from 0 to 359.</summary>
    IEnumerable<int> shots_of(battle_drone drone)
    {
        bullet_script[] bullets = Scenes.Root.all<bullet_script>().ToArray();
        // Hides the bullets already in flight, so that whatever is active after the call was fired
        // by it.
        foreach (bullet_script bullet in bullets) bullet.Object.Active = false;
        drones.drone_shot(drone);
        // Adding 360 before the remainder turns -30 into 330, and sorting makes the result
        // independent of the order in which bullets are taken.
        return bullets.Where(bullet => bullet.Object.Active).Select(bullet => ((int)bullet.Object.Rotation + 360) % 360).Order();
    }

    [Theory]
    [InlineData("1N_normal_1_x_x", 5, 4, 150, 0.55f)]
    [InlineData("2N_elect_1_x_x_0/a5", 9, 3, 170, 0.9f)]
    [InlineData("4N_rocket_1_x_x_0/b7/e22/h15/c10", 58, 1, 120, 3.5f)]
    [InlineData("5L_ice_23_x_x_2/a9/e27/d14/g30/h20", 126, 2, 150, 0.5f)]
    public void a_drone_is_as_strong_as_its_record_says(string record, int power, float cri_rate, int cri_atk, float wait)
    {
        game.drone_manager_drone_script.drone_chk(record);
        Assert.Equal((power, power, cri_rate, cri_atk, Wait.Seconds(wait)),
            (drone_script.drone_power, drone_script.drone_power_boss, drone_script.drone_cri_rate, drone_script.drone_cri_atk, drone_script.drone_shot_wait_time));
    }

    /// <summary>
    /// Without the option the sheet reads 60, 4, 3, 5, 150, 0.5 and 10; every case moves one of
    /// these. a, b and c are percentages (a50 makes 60 into 90), e adds its points directly, and d
    /// and g add a tenth (d30 makes 5 into 8).
    /// </summary>
    [Theory]
    [InlineData("a50", 90, 4, 3, 5, 150, 0.5f, 10)]
    [InlineData("b50", 60, 6, 3, 5, 150, 0.5f, 10)]
    [InlineData("c100", 60, 4, 6, 5, 150, 0.5f, 10)]
    [InlineData("d30", 60, 4, 3, 8, 150, 0.5f, 10)]
    [InlineData("e30", 60, 4, 3, 5, 180, 0.5f, 10)]
    [InlineData("f200", 60, 4, 3, 5, 150, 0.4f, 10)]
    [InlineData("g30", 60, 4, 3, 5, 150, 0.5f, 13)]
    public void each_option_helps_a_hunter_in_its_own_way(string option, int hp, int attack, int defence, float cri_rate, int cri_atk, float wait, float avoid)
    {
        // Has to come before player_state_set, which works the drone's static bonuses into the
        // sheet.
        game.drone_manager_drone_script.drone_chk($"5S_normal_1_x_x_0/{option}");
        inven_script sheet = game.inven_manager_inven_script;
        sheet.player_state_set("man_pistol");
        Assert.Equal((hp, attack, defence, cri_rate, cri_atk, avoid),
            (sheet.select_state_hp, sheet.select_state_atk, sheet.select_state_def, sheet.select_state_cri_rate, sheet.select_state_cri_atk, sheet.select_state_avoid_rate));
        Assert.Equal(wait, sheet.select_state_atk_speed, 0.001f);
    }

    [Fact]
    public void options_help_the_squad_only_while_that_drone_is_the_one_looked_at()
    {
        game.drone_manager_drone_script.drone_chk("5L_ice_23_x_x_2/a9/e27/d14/g30/h20");
        Assert.Equal((9, 27, 14, 30), (drone_script.drone_man_hp_plus, drone_script.drone_man_cri_atk_plus, drone_script.drone_man_cri_rate_plus, drone_script.drone_man_avoid_plus));

        // An empty record must clear the bonuses; being static, they would otherwise stay with the
        // squad.
        game.drone_manager_drone_script.drone_chk("");
        Assert.Equal((0, 0), (drone_script.drone_man_hp_plus, drone_script.drone_man_avoid_plus));
    }

    /// <summary>
    /// Angles are listed in ascending order, so a pair at plus and minus 30 degrees reads 30, 330.
    /// shots_before tells how many shots the same drone has fired already, which matters for fire
    /// drones of class 4.
    /// </summary>
    [Theory]
    [InlineData("3S_multi_1_x_x", 0, 0, 30, 330)]
    [InlineData("4S_multi_1_x_x", 0, 0, 25, 50, 310, 335)]
    [InlineData("3S_roll_1_x_x", 0, 0, 180)]
    [InlineData("5S_roll_1_x_x", 0, 0, 90, 180, 270)]
    [InlineData("1S_double_1_x_x", 0, 0, 0)]
    [InlineData("1S_rocket_1_x_x", 0, 0)]
    [InlineData("4S_fire_1_x_x", 3, 0)]
    [InlineData("4S_fire_1_x_x", 4, 0, 0)]                   // the fifth brings a fireball
    [InlineData("4S_fire_1_x_x", 5, 0)]
    [InlineData("3S_fire_1_x_x", 4, 0)]
    [InlineData("5S_double_1_x_x", 4, 0, 0)]
    public void each_type_has_its_pattern(string drone, int shots_before, params int[] angles)
    {
        enter_with(drone, "man_pistol");
        for (int i = 0; i < shots_before; i++) drones.drone_shot(drones.drone_2);
        Assert.Equal(angles, shots_of(drones.drone_2));
    }

    [Fact]
    public void a_squad_of_elements_gets_a_second_drone_until_its_leader_falls()
    {
        enter_with("1S_normal_1_x_x", "girl_icegun", "man_firegun", "man_doctor", "man_roket", "man_flame");
        // The second drone's power comes from skin_manager.man_power[1], not from the equipped
        // record, whose 5 is checked next.
        Assert.Equal(("drone_ice", skin_manager.man_power[1]), (drones.drone_3.drone_bullet_string, drone_script.drone_power_2));
        Assert.Equal(5, drone_script.drone_power);           // the equipped one keeps its own

        // Moves the leader far away at a stroke; within six seconds both drones must be near him
        // again, 100 to 250 above.
        leader.Object.X += 1500;
        run(6);
        foreach (battle_drone drone in new[] { drones.drone_2, drones.drone_3 })
        {
            Vector3 way = drone.Object.Position - leader.Object.Position;
            Assert.InRange(way.X, -240, 240);
            Assert.InRange(way.Y, 100, 250);
        }

        leader.hp_now = 0;
        run(0.05);
        Assert.False(drones.drone_2.Object.Active || drones.drone_3.Object.Active);
    }

    [Fact]
    public void in_the_car_there_is_no_place_for_a_drone()
    {
        // Uses plain enter(), because enter_with() would choose a map where drones are allowed.
        enter("man_pistol");
        map_script.map_select_string = "car_gold";
        game_manager.drone_equip_string = "1S_normal_1_x_x";
        game.drone_manager_drone_script.drone_battle_start_chk();
        Assert.False(drones.drone_2.Object.Active);
    }

    [Fact]
    public void a_drone_that_comes_again_fires_no_faster()
    {
        enter("man_pistol");
        // Hides and starts the drone three times. A firing routine left over from an earlier round
        // would add its shots to those of the last.
        for (int i = 0; i < 3; i++)
        {
            drones.dron_all_hide();
            drones.drone_start_man_pistol(1, leader, "man_pistol");
        }
        // Stops the leader's own routines so that attack_bool stays as set here and alone decides
        // whether the drone fires.
        leader.StopRoutines();
        leader.attack_bool = true;
        // A shot every 0.15 + 1/60 seconds makes 12 in two seconds; a second routine would bring
        // about 24.
        Assert.InRange(shots_in(2).Count, 11, 13);           // each 0.15 seconds and a frame

        leader.attack_bool = false;
        // Lets a wait that has already begun run out before the silence is measured.
        run(0.2);
        Assert.Empty(shots_in(1));
    }
}
