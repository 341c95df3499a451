/*
 * Enters battles with a chosen hunter, level, supply and weapon special, lets simulated time run,
 * and looks at what the synergy does: flags, shots in flight, healing, circles, beams and turrets.
 * The private enter puts the supplies and the level in place before the battle begins, because the
 * synergy is judged from them. Results are read partly from the hunter and partly from static
 * fields of supply_script. Where a test changes the situation during a battle, it calls
 * synergy_man_chk or item_special_chk to have the flags judged again.
 */
using System.Numerics;
using Engine;
using Game;

public sealed class synergy_tests : battle_test
{
    supply_script supplies => game.supply_manager_supply_script;

    /// <summary>
    /// Level and supplies must be set before the inner enter call. An empty supply stays empty,
    /// without a lone comma, and two names joined by a comma count as two picks. The special
    /// becomes the last part of the weapon string.
    /// </summary>
    void enter(string kind, int level, string supply, string special = "")
    {
        game.supply_string = supply == "" ? "" : supply + ",";
        supplies.supply_chk(game.supply_string);
        leader.man_lv = level;
        bg_manager.synergy_no_start_bool = false;
        enter($"{kind}*5S_weap_1_1_x_x/x/x/x/x/{special}");
    }

    /// <summary>
    /// Shots that are switched off remain among the children, so only active ones are counted.
    /// </summary>
    int flying<T>() where T : SceneScript => game.bullet_set_bullet_manager.Object.all<T>().Count(shot => shot.Object.Active);

    [Theory]
    [InlineData("man_firegun", 6, "supply_14_fireatk", true)]
    [InlineData("man_firegun", 5, "supply_14_fireatk", false)]
    [InlineData("man_firegun", 6, "supply_15_iceatk", false)]
    [InlineData("girl_plasma", 6, "supply_13_cross", true)]
    public void a_synergy_needs_the_level_and_the_supply(string kind, int level, string supply, bool works)
    {
        enter(kind, level, supply);
        // The hunter's own flag and the static flag of its kind must agree. The failing rows miss
        // one condition at a time: level 5, or a supply meant for another kind.
        Assert.Equal((works, works), (leader.my_synergy_bool, kind == "girl_plasma" ? supply_script.synergy_girl_plasma_bool : supply_script.synergy_man_firegun_bool));
    }

    [Fact]
    public void in_the_car_and_on_the_map_nothing_wakes()
    {
        enter("man_axe", 6, "supply_4_hp");
        Assert.True(leader.my_synergy_bool);

        map_script.map_select_string = "car_gold";
        supplies.synergy_man_chk(1);
        Assert.False(leader.my_synergy_bool);

        // Back to a normal map first, so that the game state alone can be what keeps the synergy
        // asleep in the second half.
        map_script.map_select_string = "monster";
        game_manager.game_state = states.map;
        supplies.synergy_man_chk(1);
        Assert.False(leader.my_synergy_bool);
    }

    [Fact]
    public void the_machine_gun_pours_on_through_a_speed_up()
    {
        enter("man_machinegun", 6, "supply_3_dash");
        Assert.Equal(0.07f, leader.my_shot_wait_time);
        leader.speed_atk_start(1);
        // The speed-up multiplies the synergy's short wait, 0.07 to 0.049, instead of replacing
        // it; when it has run out the wait must return to 0.07 and not to that of an ordinary
        // weapon.
        Assert.Equal(0.07f * 0.7f, leader.my_shot_wait_time);
        run(2);
        Assert.Equal(0.07f, leader.my_shot_wait_time);
    }

    [Theory]
    [InlineData("", 2)]
    [InlineData("synergy", 4)]
    public void fire_rolls_when_the_squad_shoots_again(string special, int balls)
    {
        enter("man_firegun", 6, "supply_14_fireatk", special);
        run(8);
        // Waiting alone rolls nothing, however long it lasts; the balls come within a tenth of a
        // second of the button going down.
        Assert.Equal(0, flying<bullet_throw_script>());

        player_control_script.shot_btn_enter_bool = true;
        run(0.1);
        Assert.Equal(balls, flying<bullet_throw_script>());
        player_control_script.shot_btn_enter_bool = false;
    }

    [Fact]
    public void the_ground_burns_only_where_the_flame_walks()
    {
        enter("man_flame", 6, "supply_10_magicitem");
        run(5);
        // Taken as the baseline after five seconds on one spot, so that the step of 50 has to add
        // exactly one burning patch.
        int standing = flying<bullet_script>();
        leader.Object.X += 50;
        run(0.4);
        Assert.Equal(standing + 1, flying<bullet_script>());
    }

    [Theory]
    [InlineData("", 60)]
    [InlineData("synergy", 64)]
    public void healing_ground_heals_at_every_pulse(string special, int healed)
    {
        enter("girl_uzi", 6, "supply_2_movespeed", special);
        leader.hp_now = 50;
        run(6);
        ui_script.battle_time_ing_bool = false;
        run(10);
        Assert.False(supplies.heal_ground_obj.Active);

        ui_script.battle_time_ing_bool = true;
        run(13);
        // Starting from 50, the ground gives 10 in all, or 14 with the special. The pause with
        // battle_time_ing_bool off lies in between, so the total also covers going on afterwards.
        Assert.Equal(healed, leader.hp_now);
        Assert.False(supplies.heal_ground_obj.Active);
    }

    [Fact]
    public void a_round_robot_always_has_its_circle()
    {
        enter("robot_circle", 3, "supply_8_bulletspeed,supply_8_bulletspeed");
        // Level 3 is below the 6 that synergies ask for, so the circle belongs to this robot from
        // the start. The scale is the one that goes with two bullet speed picks.
        Assert.Equal((true, new Vector3(264, 176, 300)), (supplies.protect_circle_obj.Active, supplies.protect_circle_obj.Scale));

        int switched_on = 0;
        for (int frame = 0; frame < 180; frame++)
        {
            // Comparing the state before and after a frame counts only the moments of switching
            // on; a collider that stays on for several frames counts once.
            bool before = supplies.protect_circle_col_obj.Active;
            Simulation.Frame();
            if (!before && supplies.protect_circle_col_obj.Active) switched_on++;
        }
        Assert.Equal(3, switched_on);

        ui_script.battle_clear_bool = true;
        run(0.1);
        Assert.False(supplies.protect_circle_obj.Active);
    }

    [Fact]
    public void every_second_request_sends_a_beam()
    {
        enter("man_doctor", 1, "");
        int beams = 0;
        for (int volley = 0; volley < 4; volley++)
        {
            leader.StartRoutine(supplies.shock_beam_corou(0, leader.Object));
            // Read straight after StartRoutine, so the beam has to be switched on in the routine's
            // first step. The 0.7 that follows is long enough for it to go out before the next
            // request.
            if (supplies.shock_beam_obj.Object.Active) beams++;
            run(0.7);
            Assert.False(supplies.shock_beam_obj.Object.Active);
        }
        Assert.Equal(2, beams);
    }

    [Theory]
    [InlineData(5, false, false)]
    [InlineData(100, true, false)]
    [InlineData(101, false, true)]
    public void each_drone_has_its_own_beam(int owner, bool first, bool second)
    {
        enter("man_pistol", 1, "");
        supplies.StartRoutine(supplies.shock_beam_fire_corou_drone(30, leader.Object, owner));
        Assert.Equal((first, second), (supplies.shock_beam_obj_drone.Object.Active, supplies.shock_beam_obj_drone_2.Object.Active));
    }

    [Fact]
    public void only_the_living_bring_their_weapons_special()
    {
        enter("man_pistol*5S_weap_1_1_x_x/x/x/x/x/atk", "man_bomb*5S_weap_1_1_x_x/x/x/x/x/synergy", "girl_uzi*4S_weap_1_1_x_x/x/x/x/x/atk");
        // The third hunter has a special too, but on a 4S weapon, and gets no flag.
        Assert.Equal((true, true, false), (supply_script.man_pistol_item_a_bool, supply_script.man_bomb_item_synergy_bool, supply_script.girl_uzi_item_a_bool));

        game.man_hunter_script[2].hp_now = 0;
        // The check also takes flags back: without health the second hunter loses his, while the
        // first keeps his.
        supplies.item_special_chk();
        Assert.Equal((true, false), (supply_script.man_pistol_item_a_bool, supply_script.man_bomb_item_synergy_bool));
    }

    [Fact]
    public void a_guest_sets_turrets_with_the_leaders_synergy_and_keeps_its_wounds()
    {
        enter("man_axe", 6, "supply_4_hp");
        game.man_6_string = "robot_submachinegun";
        control.StartRoutine(control.man_go_corou(6, 0));
        run(1);
        hunter_script guest = game.man_6_hunter_script;
        Assert.Equal((guest, true), (supply_script.synergy_turret_hunter_script, guest.turret_start_corou_active_bool));

        int wounded = guest.hp_now = guest.hp_max / 2;
        // Judging the synergy again must not refill health, so half of the maximum has to remain.
        supplies.synergy_man_chk(1);
        Assert.Equal(wounded, guest.hp_now);
    }
}
