/*
 * Checks the flight, hits and reuse of the player's shots. The constructor enters a monster cell,
 * stops the waves and hides the monsters, so a test meets only those it sets up with
 * tough_monster. Shots start at the leader, and angle 0 flies to the right, where the targets
 * stand. After run has let time pass, the tests look at the active shots in in_flight or at the
 * health the monsters have lost.
 */
using System.Numerics;
using Engine;
using Game;

public sealed class shot_tests : monster_test
{
    bullet_manager bullets => game.bullet_set_bullet_manager;

    public shot_tests()
    {
        enter_cell("monster");
        monsters.StopRoutines();                             // no wave comes
        foreach (SceneObject monster in monsters.monster_obj_list) monster.Active = false;
    }

    void shoot(string kind, float angle = 0) => bullets.bullet_start(1, angle, leader.Object.Position, 50, kind);

    /// <summary>
    /// Other objects may hang under the manager too, so only active children with a bullet_script
    /// count.
    /// </summary>
    List<SceneObject> in_flight() => bullets.Object.Children.Where(shot => shot.Active && shot.Get<bullet_script>() != null).ToList();

    static bool synergy(string kind, bool on = true)
    {
        // Returns its argument, so that a caller can switch the synergy on inside a condition.
        supply_script.synergy_set(kind, on);
        return on;
    }

    /// <summary>A monster that stands still, however often it is hit.</summary>
    monster_script tough_monster(int number, float distance)
    {
        monster_script monster = monsters.monster_script_list[number];
        monster.monster_hp_first_set(leader.Object.Position + new Vector3(distance, 0, 0));
        // Only after monster_hp_first_set, so that no routine it may have started moves the
        // monster.
        monster.StopRoutines();
        // Both values must be equal, because was_hit and the loss of health are taken from their
        // difference.
        monster.monster_hp_now = monster.monster_hp_max = 1_000_000;
        return monster;
    }

    bool was_hit(monster_script monster) => monster.monster_hp_now < monster.monster_hp_max;

    // Monsters and enemy bullets know heavy shots by these names alone.
    [Theory]
    [InlineData("man_pistol", "red_big")]
    [InlineData("robot_submachinegun", "bullet_big_blue")]
    [InlineData("man_machinegun", "bullet_machinegun_big")]
    [InlineData("girl_sniper", "bullet_orange_sniper_cri")]
    [InlineData("girl_archer", "bullet_arrow_big")]
    [InlineData("girl_assasin", "bullet_dagger_big")]
    [InlineData("man_firegun_big", "bullet_fire_gun_big")]
    [InlineData("girl_icegun_big", "bullet_ice_gun_big")]
    [InlineData("drone_fire_big", "bullet_drone_big")]
    [InlineData("drone_ice_big", "bullet_drone_big")]
    public void heavy_shots_are_known_by_name(string kind, string name)
    {
        // Kinds ending in "_big" are heavy by themselves; the others need their synergy.
        bool has_synergy = !kind.EndsWith("_big") && synergy(kind);
        shoot(kind);
        // The synergy outlives the test, so it is switched off before an assertion can end the
        // method.
        if (has_synergy) synergy(kind, on: false);

        SceneObject shot = Assert.Single(in_flight());
        Assert.Equal((name, attack_layers.heavy_shot), (shot.Name, shot.Layer));
    }

    [Fact]
    public void the_oldest_shot_is_used_again_when_all_are_in_flight()
    {
        shoot("girl_uzi");
        run(0.1);
        SceneObject first = Assert.Single(in_flight());
        float flown = first.X - leader.Object.X;
        for (int i = 0; i < 20; i++) shoot("girl_uzi");

        // That makes 21 shots for 20 places: the last one takes over the first object and starts
        // again at the leader.
        Assert.Equal(20, in_flight().Count);
        Assert.True(flown > 100);
        Assert.Equal(leader.Object.X, first.X);

        run(0.1);                                            // and the old flight does not push it along as well
        // The same 0.1 seconds must give the same distance; two flights moving one object would
        // about double it.
        Assert.Equal(flown, first.X - leader.Object.X, 1f);
    }

    [Theory]
    [InlineData("girl_uzi", 1)]
    [InlineData("shotgun", 2)]
    [InlineData("girl_icegun_big", 3)]
    public void a_shot_ends_at_the_monster_that_it_cannot_pierce(string kind, int hits)
    {
        // The three stand in one line, so the number of monsters hurt tells how far the shot got.
        monster_script[] row = [tough_monster(10, 150), tough_monster(11, 250), tough_monster(12, 350)];
        if (kind == "shotgun") bullets.bullet_start_shotgun(1, 0, leader.Object.Position, 50);
        else shoot(kind);
        run(0.6);

        Assert.Equal(hits, row.Count(was_hit));
    }

    [Fact]
    public void a_great_plasma_ball_bursts_once()
    {
        monster_script monster = tough_monster(10, 150);
        shoot("girl_plasma_big");
        run(0.4);

        Assert.True(was_hit(monster));
        // The ball is gone and four split shots have taken its place; a second burst would leave
        // more.
        Assert.Equal(4, in_flight().Count);
        Assert.All(in_flight(), shot => Assert.Equal("girl_plasma_split", shot.Get<bullet_script>()!.bullet_chk_string));
    }

    [Fact]
    public void a_ball_comes_back_from_walls_twice()
    {
        var place = leader.Object.Position;
        foreach (int side in (int[])[-1, 1])
        {
            // The walls are 40 thick, so their inner faces are 180 away on either side.
            var wall = new SceneObject("wall", Scenes.Root) { Tag = attack_names.wall_tag, Layer = attack_layers.stage, Position = place + new Vector3(side * 200, 0, 0) };
            wall.Add(Collider.Box(40, 2000));
        }
        shoot("ball_count");
        bullet_script ball = in_flight()[0].Get<bullet_script>()!;

        run(0.2);
        Assert.Equal((1, true), (ball.bullet_bounce_int, ball.Object.Active));
        run(1.5);
        // The third contact is still counted but ends the flight, so two returns leave the counter
        // at 3.
        Assert.Equal((3, false), (ball.bullet_bounce_int, ball.Object.Active));
    }

    [Fact]
    public void a_third_rocket_waits_until_one_has_landed()
    {
        for (int i = 0; i < 3; i++) bullets.bullet_start_roket(1, 0, leader.Object.Position, 50);
        // The third call adds nothing while two rockets are in the air.
        Assert.Equal(2, in_flight().Count);

        run(2.1);
        Assert.Empty(in_flight());
    }

    [Fact]
    public void a_rocket_hurts_all_around_its_target_once()
    {
        damage_script.man_roket_num = 1;
        monster_script target = tough_monster(10, 200), neighbour = tough_monster(11, 290), far = tough_monster(12, 900);
        attacker(power: 100);
        bullets.bullet_start_roket(1, 0, leader.Object.Position, 50);
        run(1.2);

        // The neighbour stands 90 from the target and loses the full 100 as well. The target loses
        // 100 and not 200, so a direct hit and the blast do not add up.
        Assert.Equal((100, 100, 0), (lost(target), lost(neighbour), lost(far)));

        static long lost(monster_script monster) => monster.monster_hp_max - monster.monster_hp_now;
    }

    [Fact]
    public void a_bomb_thrown_again_in_the_air_lands_once()
    {
        bullet_throw_script bomb = bullets.bomb_obj.next()!;
        Vector3 start = leader.Object.Position;
        bomb.dynamite_start(start, start + new Vector3(-400, 0, 0), 1);
        run(0.3);
        // The same bomb is thrown the other way while its first flight is still going on.
        bomb.dynamite_start(start, start + new Vector3(400, 0, 0), 1);
        run(0.4);

        // By now the first throw would have landed and switched the collider on; it must still be
        // off, as only the second throw counts.
        Assert.True(bomb.Object.Active && !bomb.my_CircleCollider2D!.Enabled);
        Assert.InRange(bomb.Object.X - start.X, 280, 360);
        run(0.15);
        Assert.True(bomb.my_CircleCollider2D!.Enabled);
        // The bomb lands at the second target and the collider comes on there.
        Assert.Equal(400, bomb.Object.X - start.X, 15f);
        Assert.Equal(30, bomb.Object.Y - start.Y, 25f);
    }

    [Fact]
    public void firing_makes_no_garbage()
    {
        run(1);
        // The leanest of some rounds: lists still grow and code is still compiled in the first ones.
        long bytes_a_shot = Enumerable.Range(0, 6).Min(_ =>
        {
            // Counts this thread's allocations only, which works because the frames run on it.
            long before = GC.GetAllocatedBytesForCurrentThread();
            int shots = volleys(frames: 120);
            return (GC.GetAllocatedBytesForCurrentThread() - before) / shots;
        });
        // A round has 120 frames of 12 shots, 1440 in all, so 30 bytes a shot allow about 43,000
        // bytes.
        Assert.InRange(bytes_a_shot, 0, 30);

        int volleys(int frames)
        {
            int count = 0;
            for (int frame = 0; frame < frames; frame++)
            {
                // Every 30 degrees one shot, the two kinds in turn, so that both are measured.
                for (int way = 0; way < 360; way += 30, count++) shoot(way % 60 == 0 ? "girl_uzi" : "girl_plasma", way);
                Simulation.Frame();
            }
            return count;
        }
    }
}
