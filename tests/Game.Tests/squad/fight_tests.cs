/*
 * Tests the fighting rules of the squad, from the pure formulas for damage and healing to whole
 * battles in simulated time. Nearly all battles start with enter, which gives each member 100 hit
 * points and takes away defence and dodging, so losses can be stated as exact numbers. Shots are
 * fired through the control or the pointer and counted with shots_in, while dummy targets stand
 * still to be aimed at. Time moves only through run and the simulated frames.
 */
using Engine;
using Game;

public sealed class fight_tests : battle_test
{
    /// <summary>
    /// The rows fit damage minus defence, but at least 1, plus a fifth of the damage rounded down.
    /// So 10 against 3 gives 7 + 2 = 9, 4 against 3 gives 1 + 0 = 1, and 50 against 1000 still
    /// gives 1 + 10 = 11.
    /// </summary>
    [Theory]
    [InlineData(10, 3, 9)]
    [InlineData(3, 10, 1)]
    [InlineData(4, 3, 1)]
    [InlineData(0, 0, 1)]
    [InlineData(50, 1000, 11)]
    public void defence_stops_most_of_a_blow(int damage, int defence, int loss) => Assert.Equal(loss, hunter_script.damage_taken(damage, defence));

    /// <summary>
    /// Ten percent of 125 is 12.5 and becomes 12, while 13.5 becomes 14: a half goes to the even
    /// neighbour.
    /// </summary>
    [Theory]
    [InlineData(10, 125, 12)]
    [InlineData(10, 135, 14)]
    [InlineData(2, 100, 2)]
    [InlineData(30, 0, 0)]
    public void heals_round_halves_to_even(float percent, int hp_max, int heal) => Assert.Equal(heal, hunter_script.heal_amount(percent, hp_max));

    // The first volley of each kind: how many straight shots at level 1, and at level 5.
    [Theory]
    [InlineData("man_pistol", 1, 1)]
    [InlineData("girl_uzi", 3, 5)]
    [InlineData("man_machinegun", 1, 1)]
    [InlineData("girl_shotgun", 3, 5)]
    [InlineData("robot_submachinegun", 1, 5)]
    [InlineData("girl_sniper", 1, 1)]
    [InlineData("girl_police", 1, 3)]
    [InlineData("man_firegun", 1, 3)]
    [InlineData("girl_icegun", 1, 3)]
    [InlineData("girl_archer", 1, 5)]
    [InlineData("robot_circle", 1, 1)]
    [InlineData("girl_assasin", 1, 5)]
    [InlineData("girl_plasma", 1, 1)]
    [InlineData("robot_bigdog", 1, 8)]
    [InlineData("robot_redbull", 1, 5)]
    public void volleys_grow_with_the_level(string kind, int at_level_1, int at_level_5)
    {
        Assert.Equal(at_level_1, volley(1));
        Assert.Equal(at_level_5, volley(5));

        int volley(int level)
        {
            enter(kind);
            leader.man_lv = level;
            // An interval of 3 seconds is longer than the 2 seconds watched below, so only a
            // single volley is counted.
            leader.my_shot_wait_time = leader.my_shot_wait_time_origin = 3;
            control.shot_btn_enter();
            int shots = shots_in(2).Count;
            control.shot_btn_exit();
            return shots;
        }
    }

    [Fact]
    public void letting_go_ends_a_volley_and_holding_on_repeats_it()
    {
        enter("girl_uzi");
        control.shot_btn_enter();
        // Three frames are enough for the first shot of the volley but not for the second.
        int first = shots_in(0.05).Count;
        control.shot_btn_exit();
        Assert.Equal((1, 1), (first, shots_in(2).Count));    // the second one was already on its way

        // 3 shots a tenth of a second apart, then the interval.
        leader.my_shot_wait_time_origin = 0.8f;
        control.shot_btn_enter();
        // About five volleys of three fit into five seconds, which makes 15, with one shot of
        // leeway on either side.
        Assert.InRange(shots_in(5).Count, 14, 16);
    }

    [Fact]
    public void the_mouse_aims_the_whole_squad()
    {
        enter("man_pistol", "girl_police");
        Input.Pointer = new(0, 330);
        Input.PointerDown = true;
        List<int> upward = shots_in(0.3);
        // Two shots at least, since both members have to fire; 90 degrees is straight up.
        Assert.True(upward.Count >= 2);
        Assert.All(upward, angle => Assert.InRange(angle, 20, 160));

        Input.PointerDown = false;
        // Shots that were already on their way may still leave during this second, so the check
        // for silence comes after it.
        run(1);
        Assert.Empty(shots_in(1));
    }

    [Fact]
    public void a_trigger_held_from_one_battle_into_the_next_fires_in_both()
    {
        Input.Pointer = new(0, 330);
        for (int battle = 0; battle < 2; battle++)
        {
            enter("man_pistol");
            // The button is never let go between the rounds, so the second battle must fire
            // without a new press.
            Input.PointerDown = true;
            Assert.NotEmpty(shots_in(1));
            game_manager.game_state = states.map;
            game.ui_manager_ui_script.control_stop();
        }
    }

    [Fact]
    public void without_an_aim_everybody_shoots_at_the_nearest()
    {
        enter("man_pistol", "girl_police");
        leader.Object.Position = game.man_2_obj.Position = new(4000, 0, 0);
        // From 4000 this target is 600 away and the one at 3600 only 400, so the squad has to turn
        // left, towards 180 degrees.
        target(4600);
        SceneObject near = target(3600);
        run(0.5);
        Assert.Same(near, hunter_find_monster_script.target_monster_obj);
        control.shot_btn_enter();
        Assert.All(shots_in(0.3), angle => Assert.InRange(angle, 150, 210));
        Assert.True(leader.my_skel_obj.Scale.X < 0);

        // An inactive monster must be dropped as a target, and the farther one takes its place.
        near.Active = false;
        run(0.3);
        Assert.Equal(4600, hunter_find_monster_script.target_monster_obj_Vector3.X);
    }

    [Fact]
    public void the_target_list_takes_monsters_beyond_the_stage_only_at_the_end()
    {
        enter("man_pistol");
        // The stage ends at 7500 on the right, so the target at 7700 is near enough to shoot at
        // but stands outside.
        leader.Object.X = 7300;
        SceneObject outside = target(7700);
        run(0.5);
        Assert.Empty(hunter_find_monster_script.find_monster_list);

        // With 90 of the 100 monsters needed for victory killed, those outside the stage count as
        // well, so that the last ones can be found.
        monster_manager.monster_kill_int = 90;
        run(3);
        Assert.Equal([outside], hunter_find_monster_script.find_monster_list);
    }

    [Fact]
    public void a_squad_sees_who_already_stands_there_and_never_loses_sight()
    {
        enter("man_pistol");
        SceneObject monster = target(3000);
        run(0.5);
        control.col_chk_monster_hunter_find_monster_script.find_monster_reset();         // as at the start of the next battle
        run(0.05);
        // Each of the 180 frames is checked alone, because a target lost for a single frame would
        // not show at the end.
        for (int frame = 0; frame < 180; frame++)
        {
            Simulation.Frame();
            Assert.Equal([monster], hunter_find_monster_script.find_monster_list);
            Assert.Equal(monster.Position, hunter_find_monster_script.target_monster_obj_Vector3);
        }
    }

    [Fact]
    public void a_stunning_blow_throws_back_once_and_death_ends_all()
    {
        enter("man_pistol", "girl_uzi");
        hunter_script second = game.man_2_hunter_script;
        second.Object.X = 4000;
        float start = second.Object.X;
        second.damage_start(10, 1, groggy_bool: true);
        second.damage_start(10, 1, groggy_bool: true);
        run(0.5);
        Assert.True(second.groggy_bool);
        // Each blow of 10 costs 12, so both have taken hit points: 100 - 24 = 76.
        Assert.Equal(76, second.hp_now);
        Assert.True(second.Object.X < start - 100);

        second.damage_start(500, 1, groggy_bool: false);
        Assert.Equal(0, second.hp_now);
        // A heal must not bring back the dead, which is what hunter_revive is for.
        second.heal_start(50);
        Assert.Equal(0, second.hp_now);
        Assert.False(second.player_col_obj.Active);
    }

    // A blow of 10 costs 12: a fifth always comes on top.
    [Theory]
    [InlineData(attack_names.hit_col_1, "", 12, false)]
    [InlineData(attack_names.hit_col_boss, "", 14, false)]
    [InlineData("bullet", attack_names.monster_bullet_tag, 12, false)]
    [InlineData(attack_names.boss_col, "", 30, true)]
    [InlineData(attack_names.monster_big_col, "", 36, true)]
    [InlineData("passer_by", "", 0, false)]
    public void what_touches_a_hunter_hurts_it(string name, string tag, int loss, bool stuns)
    {
        // The second member is the one that is hit. With the powers set here, a plain touch costs
        // 10 + 2 = 12 and the boss 25 + 5 = 30, the fifth included.
        enter("man_pistol", "girl_uzi");
        (monster_manager.monster_power, monster_manager.boss_power) = (10, 25);
        var arm = new SceneObject("arm", new SceneObject("monster", Scenes.Root) { Position = game.man_2_obj.Position });
        new SceneObject(name, arm) { Tag = tag, Layer = attack_layers.monster_attack }.Add(Collider.Circle(30, new(0, 50)));
        run(0.1);
        Assert.Equal((100 - loss, stuns), (game.man_2_hunter_script.hp_now, game.man_2_hunter_script.groggy_bool));
    }

    [Fact]
    public void a_healer_looks_after_the_most_wounded()
    {
        enter("girl_heal", "girl_uzi", "man_axe");
        (leader.hp_now, game.man_2_hunter_script.hp_now, game.man_3_hunter_script.hp_now) = (90, 0, 40);
        leader.my_heal_float = 30;
        leader.heal_start();
        run(1);
        // The member with 0 is dead and is passed over although it has the least. The heal of 30
        // percent goes to the one with 40, which ends at 70.
        Assert.Equal([90, 0, 70], game.man_hunter_script[1..4].Select(man => man.hp_now));
    }

    [Fact]
    public void a_revived_leader_blinks_and_is_safe_for_two_seconds()
    {
        enter("man_pistol", "girl_uzi");
        leader.damage_start(500, 1, groggy_bool: false);
        leader.hunter_revive();
        run(0.6);
        Assert.Equal(leader.hp_max, leader.hp_now);
        Assert.False(leader.player_col_obj.Active);
        // The collider is still off 0.6 seconds after the revival and must be on again after 2.7.
        run(2.1);
        Assert.True(leader.player_col_obj.Active);
    }

    [Fact]
    public void a_second_speed_up_lengthens_the_first_and_is_not_added()
    {
        enter("man_pistol");
        float wait = leader.my_shot_wait_time;
        leader.speed_atk_start(5);
        run(3);
        // The new end is 8 seconds after the first start, not after this call: the speed-up still
        // holds at 7.5 seconds and is over at 8.5. The factor stays 0.7 and does not become 0.49.
        leader.speed_atk_start(8);
        Assert.Equal(wait * 0.7f, leader.my_shot_wait_time, 4);
        run(4.5);
        Assert.True(leader.speed_atk_bool);
        run(1);
        Assert.False(leader.speed_atk_bool);
        Assert.Equal(wait, leader.my_shot_wait_time);
    }

    [Fact]
    public void regeneration_started_twice_runs_once()
    {
        enter("man_pistol");
        leader.hp_now = 10;
        for (int i = 0; i < 2; i++) game.supply_manager_supply_script.StartRoutine(leader.heal_start_auto_corou(1, 10));
        run(31);
        // One routine brings 33 points in this time, so the result is 43; two side by side would
        // bring 66 and end at 76.
        Assert.Equal(10 + 3 * 11, leader.hp_now);
    }

    [Fact]
    public void a_flame_burns_a_standing_monster_at_every_volley()
    {
        enter("man_flame");
        leader.Object.Position = new(4000, 0, 0);
        var burns = target(4150).Add<contact_counter>();
        leader.my_shot_wait_time = 0.5f;
        control.shot_btn_enter();
        run(3);
        // Half a second between volleys makes about six in three seconds. The target never moves,
        // so each new contact has to come from a new flame.
        Assert.InRange(burns.of(attack_names.fire_col), 5, 7);
        control.shot_btn_exit();
        // Lets the last flame go out before the count is taken that must not grow any more.
        run(0.6);
        int before = burns.of(attack_names.fire_col);
        run(1);
        Assert.Equal(before, burns.of(attack_names.fire_col));
    }

    /// <summary>
    /// Notes the name of whatever begins to touch its object; a contact that merely lasts is not
    /// counted again.
    /// </summary>
    sealed class contact_counter : SceneScript
    {
        readonly List<string> names = [];
        public int of(string name) => names.Count(touched => touched == name);
        public override void ContactEnter(Collider other) => names.Add(other.Object.Name);
    }

    [Theory]
    [InlineData("man_pistol,girl_uzi,man_axe,girl_heal,robot_circle", "couple", "")]
    [InlineData("man_axe,man_baseball,man_machinegun,man_roket,man_firegun", "men", "robot_micro")]
    [InlineData("robot_redbull,robot_micro,animal_laser,robot_submachinegun,robot_circle", "robots", "robot_bigdog*gear")]
    [InlineData("man_pistol,,,,", "", "")]
    public void the_make_up_of_the_squad_counts(string squad, string bonus, string sixth)
    {
        game_manager.hunter_get_string = "man_pistol,robot_bigdog*gear,";
        string[] members = squad.Split(',');
        // Slot 0 stays untouched. Each row has five entries, empty ones included, so no member
        // from before is left in a slot.
        members.CopyTo(game.man_string, 1);
        game.m_bonus_manager_m_bonus_script.player_chk_m_bonus_set();
        Assert.Equal(sixth, game.man_6_string);
        (int atk, int hp, int def, int cool) expected = bonus switch { "couple" => (50, 0, 0, 10), "men" => (100, 50, 0, 0), "robots" => (50, 0, 50, 0), _ => default };
        // Where no bonus is named, the expected tuple is all zeros, so a bonus that lingers from
        // another squad would fail too.
        Assert.Equal(expected, (m_bonus_script.member_bonus_atk, m_bonus_script.member_bonus_hp, m_bonus_script.member_bonus_def, m_bonus_script.member_bonus_skill_cool));
    }

    [Fact]
    public void a_haste_ends_after_its_time_and_can_come_again()
    {
        enter("man_pistol");
        for (int haste = 0; haste < 2; haste++)
        {
            leader.moveup_start(2);
            run(1);
            Assert.Equal((true, 600), (leader.moveup_bool, supply_script.player_speed));
            run(2);
            // One second past its end the haste must have given back the old speed; the second
            // round would fail if the flag or the speed had stayed.
            Assert.Equal((false, 400), (leader.moveup_bool, supply_script.player_speed));
        }
    }

    [Fact]
    public void a_heal_cut_off_by_the_battles_end_does_not_bar_the_next_dash()
    {
        enter("girl_heal");
        leader.my_synergy_bool = true;
        leader.heal_start();
        Assert.True(leader.skill_bool);
        // No time passes between the heal and this call, so only hunter_set itself can clear the
        // running skill that would otherwise bar the dash.
        leader.hunter_set();                                 // for the next battle
        leader.dash_start();
        Assert.True(leader.dash_bool);
    }
}
