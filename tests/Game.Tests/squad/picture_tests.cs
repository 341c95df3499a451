/*
 * Checks what the player sees in a battle: framing by the camera, recoil, the boss's name and
 * health bar, the win message, and buttons or monsters that hide a hunter. World positions are
 * turned into viewport coordinates and compared with ranges there, since the camera moves along
 * with the fight. Several tests therefore write positions anew before each Simulation.Frame,
 * holding the figures in place while the picture settles. Boss tests stop the boss's own routines
 * where his movement would disturb the measurement.
 */
using System.Numerics;
using Engine;
using Game;

/// <summary>How a battle looks, whatever the rules do.</summary>
public sealed class picture_tests : monster_test
{
    /// <summary>
    /// Gives a place in parts of the picture, with 0 at the lower edge and 1 at the upper one.
    /// height is added in world units first, so the same place can be measured at the feet and at
    /// the head.
    /// </summary>
    static Vector2 seen(Vector3 place, float height = 0) =>
        Camera.Main!.ToViewport(place + new Vector3(0, height, 0));

    /// <summary>Below the bar at the top, above the skills, and nobody steps on unpainted ground.</summary>
    [Theory]
    [InlineData(480, 480)]
    [InlineData(480, 0)]
    [InlineData(0, 480)]
    [InlineData(-600, -600)]
    [InlineData(-300, 200)]
    public void leader_and_boss_fight_in_the_middle_of_the_picture(float leader_y, float boss_y)
    {
        enter_cell("boss");
        monsters.monster_all_hide();
        run(0.2);
        monster_script boss = monsters.boss_monster_script;
        boss.monster_hp_first_set(leader.Object.Position + new Vector3(500, 0, 0));
        // With his routines stopped the boss neither walks nor attacks, and his place depends on
        // the loop below alone.
        boss.StopRoutines();
        for (int frame = 0; frame < 180; frame++)
        {
            leader.Object.Position = leader.Object.Position with { Y = leader_y };
            boss.Object.Position = leader.Object.Position + new Vector3(500, boss_y - leader_y, 0);
            Simulation.Frame();
        }
        Assert.InRange(seen(leader.Object.Position).Y, 0.08f, 0.7f);
        Assert.InRange(seen(leader.Object.Position, 160).Y, 0.2f, 0.86f);
        Assert.InRange(seen(boss.Object.Position).Y, 0.08f, 0.8f);
        Assert.InRange(seen(boss.Object.Position, boss.height).Y, 0.2f, 1);
        // These heights must stay outside the picture, 850 above its upper edge and -780 below its
        // lower one, wherever the two are fighting.
        Assert.InRange(seen(new(0, 850, 0)).Y, 1, 2);
        Assert.InRange(seen(new(0, -780, 0)).Y, -1, 0);
    }

    /// <summary>Wherever on the street the last monster fell.</summary>
    [Theory]
    [InlineData(480)]
    [InlineData(-330)]
    public void the_whole_offer_is_seen(float leader_y)
    {
        enter_cell("monster");
        monsters.monster_all_hide();
        ui_script.battle_clear_bool = true;
        box_select_manager boxes = game.box_select_manager_script;
        boxes.box_show("supply");
        // The leader is held at the given height for 300 frames, so that the camera has come to
        // rest between him and the boxes.
        for (int frame = 0; frame < 300; frame++)
        {
            leader.Object.Position = leader.Object.Position with { Y = leader_y };
            Simulation.Frame();
        }
        Assert.InRange(seen(boxes.box_obj.Position).Y, 0.05f, 0.8f);
        Assert.InRange(seen(boxes.box_obj.Position, 310).Y, 0.2f, 0.84f);
        Assert.InRange(seen(leader.Object.Position, 80).Y, 0.08f, 0.86f);
    }

    [Theory]
    [InlineData("girl_sniper", true)]
    [InlineData("girl_shotgun", true)]
    [InlineData("man_roket", true)]
    [InlineData("man_pistol", false)]
    public void heavy_guns_throw_the_picture_back_for_a_moment(string kind, bool heavy)
    {
        enter(kind);
        target(leader.Object.X + 600, leader.Object.Y);
        run(0.1);
        player_control_script.shot_btn_enter_bool = true;
        float farthest = 0;
        for (int frame = 0; frame < 20; frame++)
        {
            Simulation.Frame();
            // The kick fades quickly, so its greatest length over 20 frames is kept instead of one
            // reading at the end.
            farthest = MathF.Max(farthest, control.battle_camera.Shake.Length());
        }
        // Heavy guns must reach a length between 3 and 4. For the others the range is 0 to 0, so
        // the slightest shake fails.
        Assert.InRange(farthest, heavy ? 3 : 0, heavy ? 4 : 0);
        player_control_script.shot_btn_enter_bool = false;
        run(0.5);
        Assert.Equal(default, control.battle_camera.Shake);
    }

    [Fact]
    public void a_boss_is_announced_once_and_falls_before_the_win_is_cheered()
    {
        enter_cell("boss", zone: 2);
        monster_script boss = monsters.boss_monster_script;
        boss_show show = boss_show.boss_show_singleton;
        Assert.False(show.name_place.Active || show.bar_place.Active);

        // Two places that are in the picture but too near its right edge, at 0.97 and 0.8 of the
        // width, must not set off the name yet.
        Vector2 edge = Camera.Main!.FromViewport(new(0.97f, 0.4f));
        boss.Object.Position = new(edge, edge.Y);
        Simulation.Frame();
        Assert.False(show.name_place.Active, "his name is called while half of him is outside");

        boss.Object.Position = new(Camera.Main!.FromViewport(new(0.8f, 0.4f)), 0);
        Simulation.Frame();
        Assert.False(show.name_place.Active, "his name is called while he stands at the edge");

        boss.Object.Position = leader.Object.Position + new Vector3(700, 0, 0);
        run(0.5);
        Assert.True(show.name_place.Active);
        Assert.Equal("HORNET QUEEN", show.name_text.Text);
        run(3);
        // The name gives way to the health bar, so that they are not both left standing.
        Assert.Equal((false, true), (show.name_place.Active, show.bar_place.Active));

        boss.monster_hp_now = boss.monster_hp_max / 2;
        run(1);
        Assert.Equal(0.5f, show.bar.Fill, 0.02f);
        // A quarter of the largest int fells the boss in one hit and still leaves room before an
        // overflow when damage is multiplied.
        attacker(int.MaxValue / 4, critical: -1);
        boss.damage_start("bullet", 1, 1);
        Assert.True(boss.monster_die_bool);
        game.ui_manager_ui_script.battle_clear();
        SceneObject words = Scenes.Root.all<win_show>().First().place;
        // The words have to wait for the fall: hidden one second after the win, shown after two.
        // The health bar is gone after three.
        run(1);
        Assert.False(words.Active, "the words of the win cover the boss's fall");
        run(1);
        Assert.True(words.Active);
        run(1);
        Assert.False(show.bar_place.Active);
    }

    [Theory]
    [InlineData(-500)]
    [InlineData(-50)]
    [InlineData(100)]
    [InlineData(200)]
    [InlineData(450)]
    public void a_boss_is_named_where_the_squad_is_not(float leader_y)
    {
        // The two are in different units: half_a_letter is measured on the interface and
        // to_the_face in the world, from the feet upwards. Both become parts of the picture before
        // they are compared.
        const float half_a_letter = 24, to_the_face = 110;
        enter("man_pistol", "girl_uzi", "man_machinegun", "girl_shotgun", "girl_heal");
        cell_set("boss", zone: 1, cleared: 0);
        monsters.monster_first_set();
        monsters.monster_all_hide();
        leader.Object.Position = leader.Object.Position with { Y = leader_y };
        run(2);                                              // the others follow
        monster_script boss = monsters.boss_monster_script;
        boss.monster_hp_first_set(leader.Object.Position + new Vector3(900, 0, 0));
        boss.StopRoutines();
        boss_show show = boss_show.boss_show_singleton;
        // Waits at most 300 frames, so a name that never comes fails at the next line instead of
        // hanging the test.
        for (int frame = 0; frame < 300 && !show.name_place.Active; frame++) Simulation.Frame();
        Assert.True(show.name_place.Active);
        run(0.3);                                            // the picture turns to him while the letters come in

        for (; show.name_place.Active; Simulation.Frame())
        {
            // Interface coordinates have their origin in the middle of the view. Dividing by the
            // height and adding 0.5 gives the same scale as seen, so a text at 0 lies at 0.5.
            float name = 0.5f + Vector2.Transform(Vector2.Zero, show.name_text.Object.World).Y / View.Height;
            foreach (hunter_script member in game.man_hunter_script[1..6])
            {
                float feet = seen(member.Object.Position).Y, face = seen(member.Object.Position, to_the_face).Y;
                // Two spans overlap when each begins before the other ends. With half a letter at
                // 0.02 and the name at 0.60, a hunter from 0.50 to 0.61 is covered, while one from
                // 0.50 to 0.57 is not.
                Assert.False(feet < name + half_a_letter / View.Height && face > name - half_a_letter / View.Height,
                    $"{member.Object.Name} stands from {feet:0.00} to {face:0.00}, and the name at {name:0.00}");
            }
        }
    }

    [Theory]
    [InlineData("boss")]
    [InlineData("monster")]
    public void who_joins_for_a_win_does_not_cover_it(string cell)
    {
        enter_cell(cell);
        game.ui_manager_ui_script.battle_clear();
        achieve_script achievements = game.achieve_manager_achieve_script;
        // The notice is asked for right after the win and has to be held back: still hidden after
        // two seconds, but not lost, since it shows by the sixth.
        achievements.achieve_pop_start("friend_man_axe");
        run(2);
        Assert.False(achievements.pop_achieve.Active);
        run(4);
        Assert.True(achievements.pop_achieve.Active);
    }

    [Fact]
    public void what_covers_the_leader_turns_clear()
    {
        enter("man_pistol");
        Element dash = game.ui_manager_ui_script.dash_btn.Get<Element>()!;
        for (int frame = 0; frame < 60; frame++)
        {
            // The button's place is turned into a world position in each frame, because the camera
            // follows the leader and the spot under the button moves with it.
            Vector2 button = Vector2.Transform(Vector2.Zero, dash.Object.World) / View.Size + new Vector2(0.5f);
            Vector2 there = Camera.Main!.FromViewport(button);
            leader.Object.Position = new(there, there.Y);
            Simulation.Frame();
        }
        Assert.InRange(dash.Opacity, 0.1f, 0.5f);
        // An element that is not over the leader keeps its full opacity, so the fading is not
        // applied to the whole interface.
        Assert.Equal(1, game.ui_manager_ui_script.battle_time_obj.Get<Element>()!.Opacity);

        leader.Object.Position = new(game.camera_obj.X, 0, 0);
        run(1);
        Assert.InRange(dash.Opacity, 0.98f, 1);
    }

    [Fact]
    public void a_hunter_shines_through_the_monsters_that_hide_him()
    {
        enter("man_pistol");
        SkeletonEcho echo = leader.Object.Find("echo")!.Get<SkeletonEcho>()!;
        monsters.monster_all_hide();
        run(0.5);
        Assert.True(echo.IsEmpty);

        SceneObject monster = monsters.monster_obj_list[0];
        monster.Active = true;
        for (int frame = 0; frame < 30; frame++)
        {
            // The monster stands 20 lower and 20 nearer to the viewer, so it is drawn over the
            // leader. A smaller Z is in front, which is why the echo must end up below the
            // monster's Z.
            monster.Position = leader.Object.Position + new Vector3(0, -20, -20);
            Simulation.Frame();
        }
        Assert.False(echo.IsEmpty);
        Assert.True(echo.Object.WorldPosition.Z < monster.Z, "it is drawn behind whoever hides him");
    }
}
