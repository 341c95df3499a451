/*
 * Plays short battles in simulated time and checks how the squad enters, walks, follows, dashes
 * and aims. Typically a test calls enter to put hunters on the street, feeds Input with keys or a
 * pointer, lets run pass some seconds, and then compares positions and flags of the leader or of
 * game.man_obj. Squad slots count from 1, so slices such as [1..4] leave out index 0. A key or
 * pointer stays down until it is released, so the order of press, run and release decides what is
 * measured.
 */
using System.Numerics;
using Engine;
using Game;

public sealed class movement_tests : battle_test
{
    [Fact]
    public void the_squad_closes_its_gaps_and_runs_in_one_behind_the_other()
    {
        // Level and revive flag carry the slot number, so that after the gaps close it shows which
        // slot each value came from.
        for (int slot = 1; slot <= 5; slot++)
        {
            game.man_hunter_script[slot].man_lv = slot;
            game.man_revive_chk_int[slot] = slot;
        }
        bring_in("man_pistol", "", "girl_uzi", "", "man_axe");

        Assert.Equal(["man_pistol", "girl_uzi", "man_axe", "", ""], game.man_string[1..6]);
        Assert.Equal([1, 3, 5], game.man_hunter_script[1..4].Select(man => man.man_lv));
        Assert.Equal([1, 3, 5], game.man_revive_chk_int[1..4]);
        // The saved order fits swapping rather than overwriting: 1,2,3,4,5 becomes 1,3,2,4,5 when
        // slot 3 moves to 2, then 1,3,5,4,2 when slot 5 moves to 3.
        Assert.Equal("1,3,5,4,2", Settings.GetString("MAN_REVIVE_CHK_STRING"));
        Assert.Equal([true, true, true, false, false, false], game.man_obj[1..].Select(man => man.Active));
        // Integer division rounds down to steps of 50, so 2712 counts as 2700. The three run in 50
        // apart, the leader in front.
        Assert.Equal([2700, 2650, 2600], game.man_obj[1..4].Select(man => (int)man.X / 50 * 50));
        Assert.All(game.man_hunter_script[1..4], man => Assert.True(man.hp_now > 0 && man.hp_now == man.hp_max));
    }

    [Fact]
    public void the_fallen_stay_behind()
    {
        enter("man_pistol", "girl_uzi", "man_axe");
        game.man_2_hunter_script.hp_now = 0;
        // With this flag cleared, the zero health of the second hunter has to survive the
        // entrance. All are hidden first, so whoever is active afterwards was brought in by
        // player_first_start.
        ui_script.friend_first_hp_full_bool = false;
        foreach (SceneObject man in game.man_obj[1..]) man.Active = false;
        game_manager.game_state = states.walk_start;
        control.player_first_start();
        run(1);
        Assert.Equal([true, false, true], game.man_obj[1..4].Select(man => man.Active));
    }

    [Theory]
    [InlineData(Key.D, 1, 0)]
    [InlineData(Key.A, -1, 0)]
    [InlineData(Key.W, 0, 1)]
    [InlineData(Key.Down, 0, -1)]
    public void a_key_is_answered_at_once(Key key, int x, int y)
    {
        enter("man_pistol");
        Vector3 start = leader.Object.Position;
        Input.Press(key);
        run(2 / 60.0);
        Vector3 way = leader.Object.Position - start;
        Assert.Equal((x, y), (Math.Sign(way.X), Math.Sign(way.Y)));

        // After the release two sixtieths of a second are allowed for stopping. From then on the
        // position must be exactly the same half a second later, so even a slow drift fails.
        run(0.5);
        Input.Release(key);
        run(2 / 60.0);
        start = leader.Object.Position;
        run(0.5);
        Assert.Equal(start, leader.Object.Position);
    }

    [Fact]
    public void followers_take_their_places_around_the_leader()
    {
        enter("man_pistol", "girl_uzi", "man_machinegun", "girl_heal", "girl_sniper");
        Input.Press(Key.D);
        run(3);
        Input.Release(Key.D);
        run(3);
        // Both arrays are read at slot - 2: slot 2 stands 60 above the leader and at most 60 to
        // his side, slot 5 stands 75 below and at most 160 to his side. The side itself does not
        // matter, only the distance.
        int[] heights = [60, -50, 70, -75], reach = [60, 80, 140, 160];
        for (int slot = 2; slot <= 5; slot++)
        {
            Vector3 place = game.man_obj[slot].Position - leader.Object.Position;
            Assert.InRange(place.Y, heights[slot - 2] - 2, heights[slot - 2] + 2);
            Assert.InRange(MathF.Abs(place.X), 0, reach[slot - 2] + 2);
        }
    }

    [Fact]
    public void the_mouse_aims_through_the_drawn_sticks_while_keys_steer()
    {
        enter("man_pistol");
        shot_stick drawn = control.variableJoystick_shot;
        // The sticks have to be drawn first, otherwise there is nothing under the pointer that
        // could take it.
        drag_sticks();
        Input.Pointer = new(drawn.Object.WorldPosition.X, drawn.Object.WorldPosition.Y);
        Input.PointerDown = true;
        run(0.1);
        Assert.True(Input.PointerTaken);

        Input.PointerDown = false;
        Input.Press(Key.D);
        run(0.1);
        // The pointer still lies on the drawn stick, but with a key held the press must pass
        // through to the aim: it is not taken, and yet the stick shows a direction.
        Input.PointerDown = true;
        run(0.1);
        Assert.False(Input.PointerTaken);
        Assert.NotEqual(Vector2.Zero, drawn.Value);

        Input.PointerDown = false;
        Input.Release(Key.D);
        run(20);
        Assert.False(drawn.IsOnScreen);                      // whoever knows the keys is left alone
    }

    /// <summary>Draws the mouse like a finger where the left stick would be.</summary>
    void drag_sticks()
    {
        // Press, move and release each get their own stretch of time, so that the game sees them
        // as separate steps of one drag. The pointer moves 80 to the right.
        Input.Pointer = control.variableJoystick.Middle;
        Input.PointerDown = true;
        run(0.1);
        Input.Pointer += new Vector2(80, 0);
        run(0.1);
        Input.PointerDown = false;
        run(0.1);
    }

    [Fact]
    public void drawn_sticks_are_there_only_for_those_who_drag_them()
    {
        enter("man_pistol");
        shot_stick drawn = control.variableJoystick_shot;
        // A pointer held in one place for ten seconds is shooting, not dragging, so it must not
        // bring up the sticks.
        Input.PointerDown = true;                            // fires at the middle of the street
        run(10);
        Assert.False(drawn.IsOnScreen);
        Assert.False(Input.ShowsPointer);                    // the crosshair stands in its place

        Input.PointerDown = false;
        run(20);
        Assert.False(drawn.IsOnScreen);                      // whoever rests wants nothing

        drag_sticks();
        Input.Pointer = drawn.Middle;
        Input.PointerDown = true;
        run(0.1);
        Input.PointerDown = false;
        run(1);
        Assert.Equal((true, true, true), (drawn.IsOnScreen, Input.UsesTouch, Input.ShowsPointer));

        // A single key press is enough to go back from touch to keys, and the sticks vanish with
        // it.
        Input.Press(Key.A);
        run(0.1);
        Assert.Equal((false, false), (drawn.IsOnScreen, Input.UsesTouch));
    }

    [Fact]
    public void nobody_leaves_the_stage()
    {
        enter("man_pistol", "girl_uzi");
        // The leader starts just short of the right end and pushes into the corner for four
        // seconds, long enough to be stopped by both limits.
        leader.Object.X = 7400;
        Input.Press(Key.D);
        Input.Press(Key.W);
        run(4);
        Assert.InRange(leader.Object.X, 7450, 7510);
        Assert.InRange(leader.Object.Y, 395, 410);
    }

    [Theory]
    [InlineData(Key.None, 1)]
    [InlineData(Key.A, -1)]
    [InlineData(Key.D, 1)]
    public void a_dash_goes_where_the_stick_points_and_cannot_be_hit(Key key, int side)
    {
        enter("man_pistol", "girl_uzi");
        // Both stand far from the ends of the stage, so that no limit shortens the dash or turns
        // it round.
        leader.Object.X = game.man_2_obj.X = 4000;
        if (key != Key.None) Input.Press(key);
        run(0.1);
        float start = leader.Object.X;
        Input.Press(Key.Space);
        run(0.1);
        Assert.True(leader.dash_bool && game.man_2_hunter_script.dash_bool);
        // This hit falls into the dash and must cost nothing, which the health of 100 shows after
        // the dash has ended.
        leader.damage_start(50, 1, groggy_bool: true);
        run(0.9);
        Assert.False(leader.dash_bool);
        Assert.Equal(100, leader.hp_now);
        // Multiplying by side makes a dash to the left count as positive too, so one range serves
        // both directions. Without a key the dash goes right.
        Assert.InRange((leader.Object.X - start) * side, 150, 900);

        // The same hit after the dash does count and takes 60, from 100 down to 40. The cooldown
        // outlasts the dash itself and is over 1.2 seconds later.
        leader.damage_start(50, 1, groggy_bool: false);
        Assert.Equal(40, leader.hp_now);
        Assert.True(player_control_script.dash_cool_ing_bool);
        run(1.2);
        Assert.False(player_control_script.dash_cool_ing_bool);
    }

    [Theory]
    [InlineData(Key.A, 7500, 0, -1, 0)]
    [InlineData(Key.D, 7500, 0, 0, 0)]
    [InlineData(Key.S, 4000, 400, 0, -1)]
    [InlineData(Key.W, 4000, 400, 0, 0)]
    public void a_dash_leads_away_from_the_edge_of_the_stage_but_not_over_it(Key key, float x, float y, int side, int up)
    {
        enter("man_pistol");
        leader.Object.Position = new(x, y, y);
        Input.Press(key);
        run(0.05);
        leader.dash_start();
        run(0.6);
        Vector3 way = leader.Object.Position - new Vector3(x, y, y);
        // Truncation to hundreds forgives small shifts: a way of -250 becomes -2 and gives -1,
        // while one of 60 becomes 0. So a dash towards the edge has to stay under 100.
        Assert.Equal((side, up), (Math.Sign((int)way.X / 100), Math.Sign((int)way.Y / 100)));
    }

    [Fact]
    public void a_wall_beside_which_the_leader_fell_does_not_hold_him_afterwards()
    {
        enter("man_pistol");
        // The wall is put right on the leader, so that contact sets his lock to the right without
        // his having to walk there.
        SceneObject wall = new(attack_names.limit_right, Scenes.Root) { Layer = attack_layers.stage, Position = leader.Object.Position };
        wall.Add(Collider.Box(40, 200));
        run(0.1);
        Assert.Equal(1, leader.wall_lock_x);

        leader.damage_start(1000, 1, groggy_bool: false);
        // The wall disappears while he lies on the ground, so the lock has to be cleared without
        // his walking away from a wall that is still there.
        wall.Active = false;                                 // or he was thrown away from it
        leader.hunter_revive();
        run(3);
        Assert.Equal((0, 0), (leader.wall_lock_x, leader.pos_x_lock));
    }

    [Fact]
    public void a_new_battle_frees_whoever_was_cut_off()
    {
        // Heal, dash and hit overlap on purpose, to leave several routines unfinished when the
        // next battle starts.
        enter("girl_heal");
        leader.my_synergy_bool = true;
        leader.heal_start();
        leader.dash_start();
        leader.damage_start(5, 1, groggy_bool: false);
        Assert.True(leader.skill_bool && leader.damage_color_bool);

        // Entering again must reset the flags and the tint that the interrupted routines would
        // otherwise have cleared at their own end.
        enter("girl_heal");
        Assert.False(leader.skill_bool || leader.damage_color_bool || leader.dash_bool || leader.damage_push_bool);
        Assert.Equal(0, leader.my_SkeletonAnimation.FillPhase);
    }

    [Theory]
    [InlineData("man_pistol", 400)]
    [InlineData("man_axe", 100)]
    public void auto_play_finds_the_monster_and_keeps_its_distance(string kind, float distance)
    {
        enter(kind);
        map_script.auto_on_off_bool = true;
        SceneObject monster = target(5200, 100);
        run(12);
        // The range scales with the weapon: 240 to 600 for the pistol, 60 to 150 for the axe.
        Assert.InRange(Vector3.Distance(leader.Object.Position, monster.Position), distance * 0.6f, distance * 1.5f);
        Assert.True(player_control_script.shot_btn_enter_bool);

        int turns = 0;
        (int x, int y) side = default;
        for (int frame = 0; frame < 600; frame++)
        {
            // The product is negative only when an axis flips straight from one sign to the other.
            // A change by way of 0, such as 1, 0, -1, is not counted as a turn.
            if (control.auto_x * side.x < 0 || control.auto_y * side.y < 0) turns++;
            side = (control.auto_x, control.auto_y);
            Simulation.Frame();
        }
        Assert.InRange(turns, 0, 60);                        // weaves, but does not tremble
    }

    [Fact]
    public void the_aim_follows_a_single_jump_of_the_mouse()
    {
        enter("man_pistol");
        Input.Pointer = new(500, 0);
        Input.PointerDown = true;
        run(0.5);
        // The aim angle is near 180 when the pointer is to the right and near 0 when it is to the
        // left. After the jump to the other side it must follow within two sixtieths of a second.
        Assert.InRange(MathF.Abs(player_control_script.joystick_angle_shot), 150, 180);
        Assert.True(leader.faces_right);
        Input.Pointer = new(-500, 0);
        run(2 / 60.0);
        Assert.InRange(MathF.Abs(player_control_script.joystick_angle_shot), 0, 30);
        Assert.False(leader.faces_right);
        Input.PointerDown = false;
    }

    [Fact]
    public void axes_stand_still_while_the_leader_lies_on_the_ground()
    {
        enter("man_axe");
        player_control_script.shot_btn_enter_bool = true;
        run(0.5);
        SceneObject axe = Scenes.Root.all<axe_rotation>().First(each => each.Object.Active).Object;
        // Health is set directly, without a hit, so the axes must go by hp_now itself. Giving it
        // back has to set them turning again.
        leader.hp_now = 0;
        run(0.1);
        float angle = axe.Rotation;
        run(2);
        Assert.Equal(angle, axe.Rotation);
        leader.hp_now = leader.hp_max;
        run(0.2);
        Assert.NotEqual(angle, axe.Rotation);
    }

    [Theory]
    [InlineData(View.NarrowestAspect)]
    [InlineData(View.WidestAspect)]
    public void a_slow_car_stays_in_the_picture_of_every_window(float aspect)
    {
        enter("man_pistol");
        map_script.map_select_string = "car_front";
        game.ui_manager_ui_script.car_hp_now = 100;
        game.car_obj.Active = true;
        View.Aspect = aspect;
        Input.Press(Key.A);
        // Four seconds of driving to the left let the camera settle behind the car before its
        // place is measured.
        run(4);
        Assert.InRange(control.battle_camera.ToViewport(game.car_obj.Position).X, 0.1f, 0.4f);
        // The camera keeps 858 ahead of the car in world units, within 5, at both aspects. Only
        // the share of the picture that this makes differs.
        Assert.Equal(858, game.camera_obj.X - game.car_obj.X, 5f);       // whatever the window shows of it
        Assert.Equal(game.car_obj.Position, leader.Object.Position);
        // The aspect is static and outlives this test, so it is put back for whichever runs next.
        View.Aspect = 2;
    }
}
