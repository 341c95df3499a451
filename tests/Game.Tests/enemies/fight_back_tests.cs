/*
 * Tests monsters, bosses and their attacks in a running battle: that they keep coming, reach the
 * leader, get round walls, warn before great blows, and leave no state behind in reused objects.
 * Many tests empty the field first, place chosen monsters by hand with monster_hp_first_set and
 * advance the simulation frame by frame. Frames count as sixtieths of a second, so loop limits
 * such as 25 * 60 are seconds of game time. The leader is often put back after a frame so that his
 * own movement can't decide the outcome.
 */
using System.Numerics;
using Engine;
using Game;

public sealed class fight_back_tests : monster_test
{
    [Fact]
    public void dead_monsters_are_followed_by_new_ones_until_the_battle_is_won()
    {
        enter_cell("monster", zone: 2, cleared: 12);
        attacker(1_000_000, critical: -1);
        int target = monster_manager.monster_clear_int;
        // Gives up after 200 seconds, so a battle whose supply of monsters dries up fails at the
        // assertion instead of running forever.
        for (int second = 0; second < 200 && monster_manager.monster_kill_int < target; second++)
        {
            // Skips bodies that are still dying, and takes a snapshot first because a hit may
            // change who is on the field.
            foreach (monster_script monster in on_field.Where(monster => !monster.monster_die_bool).Take(8).ToArray()) monster.damage_start("bullet", 1, 1);
            run(1);
        }
        Assert.True(monster_manager.monster_kill_int >= target, $"{monster_manager.monster_kill_int} of {target}");
        Assert.True(monster_manager.monster_spawn_int >= target);
    }

    [Fact]
    public void a_faded_body_does_not_hide_its_successor()
    {
        enter_cell("monster");
        monster_script monster = monsters.monster_script_list[0];
        attacker(1_000_000, critical: -1);
        monster.damage_start("bullet", 1, 1);
        // Takes the same object into use again while its death is still playing out. If the old
        // fade went on, it would hide the new monster during the following 1.5 seconds.
        run(0.8);
        monster.monster_hp_first_set(leader.Object.Position + new Vector3(900, 0, 0));
        run(1.5);
        Assert.True(monster.Object.Active && monster.monster_hp_now > 0);
    }

    [Fact]
    public void monsters_come_to_the_leader_and_hurt_him()
    {
        enter_cell("monster", zone: 3, cleared: 20);
        // The leader isn't held in place here, and the monsters come from the ordinary spawning.
        run(25);
        Assert.True(leader.hp_now < leader.hp_max);
        Assert.Contains(on_field, monster => Vector3.Distance(monster.Object.Position, leader.Object.Position) < 200);
    }

    [Fact]
    public void all_of_a_crowd_reach_a_leader_who_stands_still()
    {
        enter_cell("monster");
        // Spawning is stopped before the field is emptied, or new monsters would mix with the ones
        // placed below. The short run afterwards lets the hiding take effect.
        monsters.StopRoutines();
        game.car_obj.Active = false;
        monsters.monster_all_hide();
        run(0.2);
        const int crowd = 16;
        Vector3 stand = leader.Object.Position;
        for (int i = 0; i < crowd; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / crowd);
            // Spreads the crowd over an ellipse, 900 to the sides and 350 up and down, with Z
            // equal to Y as in the other placements. Number 4 of 16 stands a quarter turn round,
            // at (0, 350, 350) from the leader.
            monsters.monster_script_list[i].monster_hp_first_set(stand + new Vector3(900 * cos, 350 * sin, 350 * sin));
        }
        var touched = new HashSet<monster_script>();
        for (int frame = 0; frame < 25 * 60; frame++)
        {
            Simulation.Frame();
            leader.Object.Position = stand;
            // Collects whoever has been ready to strike in some frame. They needn't be ready at
            // the same time, so a monster may be pushed away again and still count.
            touched.UnionWith(on_field.Where(monster => monster.attack_ready_bool));
        }
        Assert.Equal(crowd, touched.Count);
    }

    /// <summary>Shooters stand still to fire; beside a wall they must set out again, or nobody ever gets at them.</summary>
    [Fact]
    public void no_shooter_stays_behind_a_wall()
    {
        const int lives = 8, patience = 20 * 60;
        // Eight lives of up to 20 seconds take 160 seconds, which the battle time of 200 has to
        // outlast.
        enter_cell("monster", zone: 3, battle_time: 200);
        monsters.StopRoutines();
        game.car_obj.Active = false;
        monsters.monster_all_hide();
        run(0.2);
        SceneObject wall = game.bg_obj_bg_manager.bg_obj_nohit_center_1;
        // Stands between the shooter's start at 3250 and the leader at 4084.
        wall.Position = new(3710, 500, 500);
        wall.Active = true;

        monster_script shooter = monsters.elite_monster_script_1;
        for (int life = 0; life < lives; life++)
        {
            // Whether a monster shoots from afar is settled anew when it is set up, so this
            // repeats until it is a shooter.
            do shooter.monster_hp_first_set(new(3250, 40, 40));
            while (!shooter.attack_long_monster_chk_bool);
            // A life ends as soon as the shooter has passed the wall's X; running out of patience
            // leaves it short of that and fails below.
            for (int frame = 0; frame < patience && shooter.Object.X < wall.X; frame++)
            {
                Simulation.Frame();
                leader.Object.Position = new(4084, -186, -186);
            }
            Assert.True(shooter.Object.X >= wall.X, $"still at {shooter.Object.Position}");
        }
    }

    /// <summary>Whoever waits behind a wall sees them come round it within seconds, and nobody vanishes on the way.</summary>
    [Theory]
    [InlineData("center_1", 500, 0)]
    [InlineData("top_1", 542, 400)]
    [InlineData("bot_1", -495, -500)]
    [InlineData("zone_4", 580, 420)]
    public void a_crowd_comes_round_a_wall_in_seconds(string kind, int wall_y, int height)
    {
        enter_cell("monster", zone: 3);
        monsters.StopRoutines();
        game.car_obj.Active = false;
        monsters.monster_all_hide();
        run(0.2);
        bg_manager stage = game.bg_obj_bg_manager;
        // The last arm takes zone_4, and would also take a misspelt kind without complaint.
        SceneObject wall = kind switch { "center_1" => stage.bg_obj_nohit_center_1, "top_1" => stage.bg_obj_nohit_top_1, "bot_1" => stage.bg_obj_nohit_bot_1, _ => stage.bg_obj_nohit_zone_4 };
        wall.Position = new(4500, wall_y, wall_y);
        wall.Active = true;

        const int crowd = 10;
        Vector3 stand = new(5100, height, height);
        monster_script[] behind = [.. monsters.monster_script_list.Take(crowd)];
        // Lines them up 60 apart, from 3900 back to 3360, with the wall at 4500 between them and
        // the leader at 5100.
        for (int i = 0; i < crowd; i++) behind[i].monster_hp_first_set(new(3900 - 60 * i, height, height));
        var arrived = new HashSet<monster_script>();
        for (int frame = 0; frame < 20 * 60; frame++)
        {
            float[] before = [.. behind.Select(monster => monster.Object.X)];
            Simulation.Frame();
            leader.Object.Position = stand;
            for (int i = 0; i < crowd; i++)
            {
                // A step of more than 50 in one frame would be a jump, not a walk, so a monster
                // that was hidden and set down elsewhere fails here.
                Assert.InRange(behind[i].Object.X - before[i], -50, 50);
                // Once within 400 of the leader a monster stays counted, even if the crowd pushes
                // it back later.
                if (Vector3.Distance(behind[i].Object.Position, stand) < 400) arrived.Add(behind[i]);
            }
        }
        Assert.Equal(crowd, arrived.Count);
    }

    /// <summary>A leader who gets up again cannot be touched for two seconds, and may be gone by then.</summary>
    [Fact]
    public void nobody_strikes_at_a_leader_who_has_left()
    {
        enter_cell("monster");
        monsters.StopRoutines();
        game.car_obj.Active = false;
        monsters.monster_all_hide();
        run(0.2);
        monster_script monster = monsters.monster_script_list[0];
        // Without this collider the leader can't be hit, so the monster gets ready beside him and
        // stays ready.
        leader.player_col_obj.Active = false;
        monster.monster_hp_first_set(leader.Object.Position + new Vector3(20, 0, 0));
        run(2);
        Assert.True(monster.attack_ready_bool);

        // He is moved away before his collider returns; in the other order the monster could
        // strike at him where he stood.
        leader.Object.X += 600;
        leader.player_col_obj.Active = true;
        run(1.5);
        Assert.False(monster.attack_ready_bool);
    }

    /// <summary>From wherever a monster's body touches the leader, its blow hits him.</summary>
    [Theory]
    [InlineData(85, 0)]
    [InlineData(-85, 0)]
    [InlineData(0, 90)]
    [InlineData(0, -120)]
    [InlineData(-60, -120)]
    public void who_touches_the_leader_can_hurt_him(float x, float y)
    {
        enter_cell("monster");
        monsters.StopRoutines();
        game.car_obj.Active = false;
        monsters.monster_all_hide();
        run(0.2);
        Vector3 stand = leader.Object.Position;
        monster_script monster = monsters.monster_script_list[0];
        monster.monster_hp_first_set(stand + new Vector3(x, y, y));
        for (int frame = 0; frame < 20 * 60 && leader.hp_now == leader.hp_max; frame++)
        {
            Simulation.Frame();
            leader.Object.Position = stand;
            // Pins both of them in every frame, so the monster can't step closer and the blow has
            // to reach from exactly this offset.
            monster.Object.Position = stand + new Vector3(x, y, y);
        }
        // Demands readiness as well as damage, so lost hit points alone don't suffice.
        Assert.True(monster.attack_ready_bool && leader.hp_now < leader.hp_max);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void a_boss_warns_before_it_hurts(int zone)
    {
        enter_cell("boss", zone, cleared: 20);
        monsters.monster_all_hide();
        run(0.2);
        monster_script boss = monsters.boss_monster_script;
        boss.monster_hp_first_set(leader.Object.Position + new Vector3(700, 0, 0));
        foreach (SceneObject arm in Scenes.Root.all<Collider>().Select(collider => collider.Object).Where(o => o.Name == attack_names.hit_col_boss))
            arm.Active = false;                              // only great attacks count here

        // Circles and lines both count as a warning, since the great attacks may use either.
        ground_red_script[] marks = [.. boss_skill_manager.boss_skill_manager_singlton.ground_red_circle_script,
            .. boss_skill_manager.boss_skill_manager_singlton.ground_red_line_script];
        // -1 stands for not yet seen. If the boss does no harm in 60 seconds, hurt stays at -1 and
        // the test fails too.
        float warned = -1, hurt = -1;
        for (int frame = 0; frame < 60 * 60 && hurt < 0; frame++)
        {
            Simulation.Frame();
            if (warned < 0 && marks.Any(mark => mark.Object.Active)) warned = frame / 60f;
            if (leader.hp_now < leader.hp_max) hurt = frame / 60f;
        }
        // The first mark has to come more than 0.9 seconds before the first loss of hit points.
        Assert.True(warned >= 0 && hurt > warned + 0.9f, $"warned at {warned}, hurt at {hurt}");
    }

    /// <summary>
    /// The number is the mark's diameter. For 300 the edge lies at 150, so the leader is tried at
    /// 105, where he must be hurt, and at 195, where he must not.
    /// </summary>
    [Theory]
    [InlineData("stone", 300)]
    [InlineData("shell", 200)]
    [InlineData("dive", 150)]
    [InlineData("worm", 300)]
    public void a_blow_hurts_in_its_mark_and_nowhere_else(string blow, int mark)
    {
        enter("man_pistol");
        monster_manager.monster_power = monster_manager.boss_power = 10;
        Vector3 center = leader.Object.Position;
        boss_skill_manager skills = boss_skill_manager.boss_skill_manager_singlton;
        for (int angle = 0; angle < 360; angle += 45)
            foreach (float share in (float[])[0.7f, 1.3f])
            {
                (float sin, float cos) = MathF.SinCos(angle * MathF.PI / 180);
                leader.Object.Position = center + new Vector3(cos, sin, sin) * (mark / 2 * share);
                // Refilled before every blow, so the comparison below speaks of this blow alone.
                leader.hp_now = leader.hp_max;
                strike();
                // Comparisons bind tighter than ==, so this reads: he was hurt exactly when he
                // stood inside the edge.
                Assert.True(leader.hp_now < leader.hp_max == share < 1, $"{leader.hp_now} hit points at {angle} degrees, {share} of the way to the edge");
                // Clears what is still flying and waits, so that no remnant of this blow hits him
                // at the next position.
                monster_bullet_script.monster_bullet_script_singlton.monster_bullet_all_hide();
                run(3);
            }

        void strike()
        {
            Vector3 from = center + new Vector3(900, 0, 0);
            if (blow == "worm") skills.monster_big_col_start(center);
            else if (blow == "stone") skills.boss_stone_start(from, center);
            else if (blow == "shell") skills.boss_5_shot_obj[0].boss_5_fly_shot_start(from, center);
            else skills.boss_2_shot_obj[0].boss_2_shot_start(from, center with { Z = -2000 });
            // Waits until the blow has landed; the worm strikes almost at once, while the shell
            // needs its flight time.
            run(blow switch { "worm" => 0.1, "stone" => 0.58, "shell" => 1.2, _ => 0.7 });
        }
    }

    [Fact]
    public void a_mark_pulses_slowly_and_keeps_its_edge_until_the_blow()
    {
        enter_cell("boss", zone: 1);
        boss_skill_manager skills = boss_skill_manager.boss_skill_manager_singlton;
        Vector3 place = leader.Object.Position + new Vector3(5000, 0, 0);
        skills.ground_red_circle_start(place, 300, monster("zombie_01"));
        ground_red_script mark = skills.ground_red_circle_script.Single(mark => mark.Object.Active);

        int turns = 0;
        float last = 0, way = 0;
        for (int frame = 0; frame < 150; frame++)
        {
            Simulation.Frame();
            float alpha = mark.my_SpriteRenderer.Color.A, step = alpha - last;
            // A turn is a change of direction in the opacity. Frames without change are passed
            // over, so a pause at the top or bottom doesn't hide the turn: 0.2, 0.5, 0.5, 0.4
            // counts as one.
            if (step != 0 && step * way < 0) turns++;
            if (step != 0) (last, way) = (alpha, step);
        }
        Assert.InRange(turns, 6, 15);                        // two or three pulses a second
        // The ring already has its full 300 while the mark's own scale is still below 150, so the
        // player sees the whole danger area early.
        Assert.True(mark.Object.Scale.X < 150 && mark.ring!.size >= 300 && !mark.ring.IsEmpty);

        skills.mark_strike(place);
        Assert.True(mark.ring.IsEmpty && mark.my_SpriteRenderer.Color.A == 0);
    }

    [Fact]
    public void a_knocked_down_boss_withdraws_its_warning_and_its_attack()
    {
        enter_cell("boss", zone: 1);
        monsters.monster_all_hide();
        run(0.2);
        monster_script boss = monsters.boss_monster_script;
        boss.monster_hp_first_set(leader.Object.Position + new Vector3(700, 0, 0));
        // Waits up to 50 seconds for a great attack to begin; the next line fails if none did.
        for (int frame = 0; frame < 3000 && !boss.boss_big_attack_bool; frame++) Simulation.Frame();
        Assert.True(boss.boss_big_attack_bool);

        // A power of 1 keeps the boss alive, so its attack can't end through death.
        attacker(1, critical: -1);
        boss.damage_start("bullet", 1, 1);
        run(0.1);
        // Builds the wave by hand: the name and layer together mark it as a knock-down area, and
        // its circle of 200 lies right on the boss.
        var wave = new SceneObject(attack_names.down_circle_col, Scenes.Root) { Layer = attack_layers.area_attack, Position = boss.Object.Position };
        wave.Add(Collider.Circle(200));
        run(0.2);
        Assert.False(boss.boss_big_attack_bool);
        Assert.DoesNotContain(boss_skill_manager.boss_skill_manager_singlton.ground_red_circle_script, mark => mark.Object.Active);
    }

    [Fact]
    public void a_bullet_that_is_taken_again_flies_no_faster()
    {
        enter("man_pistol");
        monster_bullet_script pool = monster_bullet_script.monster_bullet_script_singlton;
        // Requests a hundred bullets in a row, so that some are handed out again while they still
        // fly.
        for (int i = 0; i < 100; i++) pool.monster_bullet_start(new(5000, 0, 0), 180, 1);
        float[] before = pool.monster_bullet_fly_script_list.Select(bullet => bullet.Object.X).ToArray();
        run(1);
        // Every bullet must cover 300 in the second. One that kept its earlier flight as well
        // would move twice per frame and cover about 600. At angle 180 the way leads towards
        // larger X.
        foreach ((monster_bullet_fly_script bullet, float start) in pool.monster_bullet_fly_script_list.Zip(before))
            Assert.Equal(300, bullet.Object.X - start, 1f);
    }

    [Fact]
    public void a_boss_that_died_while_it_shot_can_shoot_again_in_the_next_battle()
    {
        enter_cell("boss", zone: 5);
        boss_salvo salvo = boss_skill_manager.boss_skill_manager_singlton.boss_5_salvo[0];
        // The salvo runs as a routine of the boss object, so hiding the boss cuts it off before it
        // can finish by itself. monster_first_set then has to clear ing_bool, or the next boss
        // would count as still shooting.
        monsters.monster_boss_obj.StartRoutine(salvo.shoot(Vector3.Zero));
        run(0.2);
        monsters.monster_boss_obj.Active = false;
        run(3);
        monsters.monster_first_set();
        Assert.False(salvo.ing_bool);
    }

    [Fact]
    public void worms_out_of_a_searched_heap_fight_whatever_the_last_battle_left()
    {
        enter("man_pistol");
        cell_set("search", zone: 1, cleared: 5);
        game.bg_obj_bg_manager.bg_search_stage_set_obj.Active = true;
        // Leaves the counters as after a battle already won, 29 of 29. The worms must appear and
        // fight in spite of that.
        monster_manager.monster_kill_int = monster_manager.monster_clear_int = 29;
        monsters.monster_worm_spawn_search_stage(leader.Object.Position + new Vector3(2500, 0, 0));
        run(1);
        Assert.Equal(15, on_field.Count(monster => monster.monster_hp_now > 0));

        attacker(1_000_000, critical: -1);
        foreach (monster_script worm in on_field.ToArray()) worm.damage_start("bullet", 1, 1);
        run(2);
        Assert.Empty(on_field);
        // Killing the worms must not announce a victory either, although the kill count has
        // reached its target.
        Assert.False(ui_script.battle_clear_bool);
    }

    [Fact]
    public void the_leader_frees_a_helper_once()
    {
        enter_cell("monster_help");
        monsters.monster_all_hide();
        run(0.2);
        npc_script npc = monsters.npcnpc_script[0];
        npc.npc_help_start("npc_02");
        // Close enough to the leader to be freed without further action.
        npc.Object.Position = leader.Object.Position + new Vector3(100, 0, 0);
        run(0.5);
        Assert.Equal("good", npc.my_skeletonAnimation.Current());
        run(1.5);
        // He is still beside the leader's place after two seconds. Were he freed a second time, he
        // would be back at "good" instead of running off and vanishing.
        Assert.Equal("run", npc.my_skeletonAnimation.Current());
        run(6);
        Assert.False(npc.Object.Active);
    }
}
