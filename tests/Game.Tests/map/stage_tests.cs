/*
 * Builds stages through bg_manager and checks what stands on them: limits and flags by cell,
 * grounds by zone, obstacles, the car and the bonus boxes. Each test goes through build, which
 * sets the static cell and zone and then has the manager of the running game lay out the stage.
 * Several tests build more than once on the same manager, so that leftovers of an earlier stage
 * would show.
 */
using Engine;
using Game;

/// <summary>What stands on the stages, and how it breaks.</summary>
public class stage_tests : game_test
{
    bg_manager stage => game.bg_obj_bg_manager;

    /// <summary>
    /// Cell and zone have to be set before the two stage calls, which take no arguments and so are
    /// not told them here.
    /// </summary>
    void build(string cell, int zone = 1)
    {
        map_script.map_select_string = cell;
        game_manager.zone_now_int = zone;
        stage.bg_first_install();
        stage.bg_set();
    }

    [Theory]
    [InlineData("monster", true, false, false, 7000, true)]
    [InlineData("monster_worm", true, true, false, 7000, true)]
    [InlineData("monster_gate", true, true, false, 4400, true)]
    [InlineData("car_front", true, false, true, 7000, false)]
    [InlineData("bonus_box", false, true, true, 7000, false)]
    [InlineData("search", false, true, true, 7000, false)]
    [InlineData("puzzle_lock_3", false, true, true, 4400, false)]
    public void every_cell_has_its_own_stage(string cell, bool monsters, bool no_jumps, bool no_synergies, float right, bool barricades)
    {
        build("monster_gate");                               // whatever was there before
        build(cell);

        Assert.Equal((monsters, no_jumps, no_synergies, right),
            (bg_manager.monster_show_bool, bg_manager.jump_no_bool, bg_manager.synergy_no_start_bool, bg_manager.bg_limit_right));
        // Only the monster_gate cell may show the gate; as that stage was built just before, a
        // gate left standing fails the other rows.
        Assert.Equal((barricades, cell == "monster_gate"), (stage.bg_limit_left_obj.Active, stage.bg_monster_gate_obj.Active));
    }

    [Fact]
    public void the_ground_of_another_zone_goes_with_it()
    {
        build("monster", zone: 4);
        SceneObject[] ice = shown_grounds();
        Assert.Equal(20, ice.Length);
        build("monster", zone: 1);
        // Compares the objects themselves, as the names start alike in both zones: none of the
        // twenty from zone 4 may still be shown.
        Assert.Empty(ice.Intersect(shown_grounds()));

        SceneObject[] shown_grounds() => stage.Object.Children.Where(thing => thing.Active && thing.Name.StartsWith("ground", StringComparison.Ordinal)).ToArray();
    }

    [Fact]
    public void a_street_leaves_the_road_free_at_its_start_and_never_grows()
    {
        // Zone 1 comes twice, so a list that gained entries with each build would no longer hold
        // 70.
        foreach (int zone in (int[])[1, 2, 3, 4, 5, 1, 0])
        {
            build("monster", zone);
            Assert.Equal((70, 70), (stage.bg_obj_list.Count, stage.bg_obj_list_final.Count));
            SceneObject[] shown = stage.bg_obj_list.Distinct().Where(obstacle => obstacle.Active).ToArray();
            Assert.InRange(shown.Length, 50, 70);            // some zones show a thing only once that they hold several times
            Assert.All(shown, obstacle => Assert.Equal(obstacle.Y, obstacle.Z));
            Assert.DoesNotContain(shown, obstacle => obstacle.X is > 2000 and < 3500 && MathF.Abs(obstacle.Y) < 150);
        }
    }

    /// <summary>
    /// Toughness 19 outlasts twelve plain shots but not twelve heavy ones, so a heavy one counts
    /// for more; 100 stands even after forty. At x 900 nothing breaks, and with area attacks the
    /// name decides: push_col breaks nothing.
    /// </summary>
    [Theory]
    [InlineData(0, 2500, attack_layers.shot, 12, true)]
    [InlineData(19, 2500, attack_layers.shot, 12, false)]
    [InlineData(19, 2500, attack_layers.heavy_shot, 12, true)]
    [InlineData(100, 2500, attack_layers.heavy_shot, 40, false)]
    [InlineData(0, 900, attack_layers.heavy_shot, 12, false)]
    [InlineData(0, 2500, attack_layers.area_attack, 12, true, attack_names.axe_obj_col)]
    [InlineData(0, 2500, attack_layers.area_attack, 12, true, attack_names.bat_col)]
    [InlineData(0, 2500, attack_layers.area_attack, 12, true, attack_names.bullet_doctor_shock_col)]
    [InlineData(0, 2500, attack_layers.area_attack, 12, false, attack_names.push_col)]
    public void obstacles_break_when_they_have_taken_enough(int toughness, float x, int layer, int hits, bool breaks, string attack = "shot")
    {
        build("monster");
        SceneObject obstacle = stage.bg_obj_list[0];
        obstacle.Get<wall_hit_script>()!.wall_destroy_int = toughness;
        obstacle.Position = new(x, -500, -500);
        run(0.1);

        var shot = new SceneObject(attack, Scenes.Root) { Layer = layer, Position = new(x, -480, 0), Active = false };
        shot.Add(Collider.Circle(10));
        // One collider is switched on and off, 0.05 s each, to land as separate hits: twelve take
        // 1.2 s.
        for (int i = 0; i < hits; i++)
        {
            shot.Active = true;
            run(0.05);
            shot.Active = false;
            run(0.05);
        }
        run(0.6);
        Assert.Equal(!breaks, obstacle.Active);

        // The rebuild has to bring back the same object, with whatever breaking did to its alpha
        // and rotation undone.
        build("monster");
        Assert.True(obstacle.Active);
        Assert.Equal((1, 0), (obstacle.Get<Sprite>()!.Color.A, obstacle.Rotation));
    }

    [Fact]
    public void the_car_outlasts_a_wall_that_nobody_can_break()
    {
        build("monster", zone: 3);
        SceneObject wall = stage.bg_obj_nohit_top_1, car = game.car_obj;
        wall.Position = new(3000, 0, 0);
        car.Position = new(2600, 0, 0);
        wall.Active = car.Active = true;
        // Sixty steps of 20 add up to 1200, enough to take the car from 2600 past the wall at
        // 3000.
        for (int frame = 0; frame < 60; frame++)
        {
            car.X += 20;
            Simulation.Frame();
        }
        Assert.True(car.Find(attack_names.car_spine)!.Active);
    }

    [Fact]
    public void boxes_are_better_for_the_lucky()
    {
        // Of a thousand rolls so many give each grade.
        supply_script.magic_item_chance = 0;
        var boxes = new Dictionary<string, int>();
        for (int i = 0; i < 250; i++)
        {
            build("bonus_box", zone: 3);
            // Slots 1 to 4 over 250 builds make the thousand rolls; the grade is read from the
            // name of the box's object.
            foreach (stage_box box in stage.bg_bonus_box[1..5]) boxes[box.Object.Name] = boxes.GetValueOrDefault(box.Object.Name) + 1;
        }
        Assert.InRange(boxes["item_s"], 2, 25);
        Assert.InRange(boxes["item_a"], 60, 120);
        Assert.InRange(boxes["item_b"], 350, 450);
        Assert.InRange(boxes["item_c"], 440, 560);
    }
}
