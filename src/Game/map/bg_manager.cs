namespace Game;

/// <summary>Builds the stage of a battle: ground, obstacles, limits, and what is special about the entered cell.</summary>
public sealed partial class bg_manager : SceneScript
{
    const int zones = 5, streets = 2, obstacles = 70, templates = 10, grounds = 20;
    const int near_entry = 10, row = 30;                     // obstacles that frame the entry, and of each side of the road
    const float left_origin = 2000, right_origin = 7000, down_origin = -600, up_origin = 480;
    const float expansion = 800;
    const float tile_width = 3072;
    public const float tile_depth = 100_000;
    const int tiles_left = 5, tiles_right = 20;

    /// <summary>The field of battle. Squad, monsters and camera keep within it.</summary>
    public static float bg_limit_left = left_origin, bg_limit_right = right_origin, bg_limit_down = down_origin, bg_limit_up = up_origin;
    public static float camera_limit_down = -270, camera_limit_up = 240;

    /// <summary>Room for the camera beyond the right limit, and its size after the battle.</summary>
    public static int bg_right_limit_plus, clear_camera_size = 380;

    /// <summary>Monsters that are stuck may not jump on this stage.</summary>
    public static bool jump_no_bool;
    public static bool monster_show_bool = true, synergy_no_start_bool;

    // set by the scene
    public SceneObject bg_obj = null!;                       // a tile of the ground
    public readonly SceneObject[][] bg_obj_templates = new SceneObject[zones + 1][];         // ten for each zone, some more than once
    public readonly SceneObject[] bg_obj_dummy = new SceneObject[zones + 1];
    public Particles air_ParticleSystem = null!;             // hangs on the camera
    public SceneObject bg_arena = null!, bg_limit_left_obj = null!, bg_limit_right_obj = null!, clear_col_car = null!;
    public SceneObject bg_obj_nohit_top_1 = null!, bg_obj_nohit_top_2 = null!, bg_obj_nohit_bot_1 = null!, bg_obj_nohit_bot_2 = null!;
    public SceneObject bg_obj_nohit_center_1 = null!, bg_obj_nohit_center_2 = null!, bg_obj_nohit_zone_4 = null!;

    /// <summary>The crates that spill gold or iron: 1 to 6, place 0 stays empty.</summary>
    public readonly box_hit_script[] box_obj_box_hit_script = new box_hit_script[7];

    readonly List<street_tile> bg_list_street = [];
    readonly List<SceneObject>[] bg_obj_list_zone = new List<SceneObject>[zones + 1], bg_obj_ground_dummy_list_zone = new List<SceneObject>[zones + 1];

    /// <summary>The obstacles of the current zone, in the order in which they were made.</summary>
    public List<SceneObject> bg_obj_list = [];
    List<SceneObject> bg_obj_ground_dummy_list = [];
    readonly List<Collider> bg_obj_list_BoxCollider2D = [];
    readonly List<wall_hit_script> bg_obj_list_wall_hit_script = [];

    /// <summary>The same in the order of the current layout; empty before the first one.</summary>
    public readonly List<SceneObject> bg_obj_list_final = [];
    int bg_ran, ran_int;

    static string stage => map_script.map_select_string;

    SceneObject[]? nohit_wall_list;

    SceneObject[] nohit_walls => nohit_wall_list ??=
        [bg_obj_nohit_top_1, bg_obj_nohit_top_2, bg_obj_nohit_bot_1, bg_obj_nohit_bot_2, bg_obj_nohit_center_1, bg_obj_nohit_center_2, bg_obj_nohit_zone_4];

    /// <summary>Those of them that stand on this street.</summary>
    public readonly List<wall_ground> walls = [];

    public override void PhysicsStep()
    {
        walls.Clear();
        foreach (SceneObject wall in nohit_walls)
            if (wall.Active) walls.Add(wall_ground.of(wall));
    }

    // ---- made once

    public override void FirstFrame()
    {
        for (int tile = -tiles_left + 1; tile < tiles_right; tile++) tile_add(tile);
        bg_obj.Active = false;

        for (int zone = 1; zone <= zones; zone++)
        {
            List<SceneObject> list = bg_obj_list_zone[zone] = new(obstacles);
            list.AddRange(bg_obj_templates[zone]);
            for (int i = 0; i < obstacles - templates; i++) list.Add(list[i].Clone(Object, list[i].Name));
            bg_obj_ground_dummy_list_zone[zone] = Enumerable.Range(0, grounds).Select(_ => bg_obj_dummy[zone].Clone(Object)).ToList();
            foreach (SceneObject thing in (IEnumerable<SceneObject>)[.. list, .. bg_obj_ground_dummy_list_zone[zone], bg_obj_dummy[zone]]) thing.Active = false;
        }
        bg_first_install();
        limits_reset();
        bg_arena.Active = false;

        void tile_add(int place)
        {
            SceneObject tile = bg_obj.Clone(Object);
            tile.Position = new(bg_obj.X + place * tile_width, bg_obj.Y, tile_depth);
            bg_list_street.Add(tile.Get<street_tile>()!);
        }
    }

    /// <summary>Makes the obstacles of the current zone those of the coming stages.</summary>
    public void bg_first_install()
    {
        int zone = zone_now_int is >= 1 and <= zones ? zone_now_int : 1;
        bg_obj_list = bg_obj_list_zone[zone];
        bg_obj_ground_dummy_list = bg_obj_ground_dummy_list_zone[zone];
        bg_obj_list_BoxCollider2D.Clear();
        bg_obj_list_wall_hit_script.Clear();
        foreach (SceneObject obstacle in bg_obj_list)
        {
            bg_obj_list_BoxCollider2D.Add(obstacle.Get<Collider>()!);
            bg_obj_list_wall_hit_script.Add(obstacle.Get<wall_hit_script>()!);
        }
    }

    // ---- a new stage

    /// <summary>Builds the stage of the entered cell, under the black cover.</summary>
    public void bg_set()
    {
        StopRoutines();                                      // what still moves in the last stage
        limits_reset();
        special_sets_hide();
        if (stage.Contains("hunter")) hunter_call_set();
        if (!is_map_battle && !battle_mode.now.is_arena)
        {
            zone_now_int = Rng.Range(1, zones + 1);
            bg_first_install();
        }
        background_set();
        if (bg_obj_list_final.Count > 0) bg_obj_all_hide(0);
        ground_hide();                                       // that of the last stage
        bg_obj_set();
    }

    /// <summary>The heaps and puddles that lie about.</summary>
    public void ground_hide()
    {
        foreach (List<SceneObject> zone in bg_obj_ground_dummy_list_zone[1..])
            foreach (SceneObject ground in zone) ground.Active = false;
    }

    static void limits_reset()
    {
        clear_camera_size = 380;
        bg_right_limit_plus = 0;
        (bg_limit_left, bg_limit_right, bg_limit_down, bg_limit_up) = (left_origin, right_origin, down_origin, up_origin);
        (camera_limit_down, camera_limit_up) = (-270, 240);
    }

    /// <summary>The next battle is on one of the zone's streets: both are painted while the player chooses his way.</summary>
    public static void streets_expect()
    {
        for (int number = 1; number <= streets; number++) Pictures.Expect(street(number));
    }

    static Picture street(int number) => (zone_now_int, number) switch
    {
        (1, 2) => pictures.bg_1_2,
        (2, 1) => pictures.bg_2_1,
        (2, 2) => pictures.bg_2_2,
        (3, 1) => pictures.bg_3_1,
        (3, 2) => pictures.bg_3_2,
        (4, 1) => pictures.bg_4_1,
        (4, 2) => pictures.bg_4_2,
        (5, 1) => pictures.bg_5_1,
        (5, 2) => pictures.bg_5_2,
        _ => pictures.bg_1_1,
    };

    void background_set()
    {
        bg_ran = Rng.Range(1, streets + 1);
        if (stage == "car_front") bg_ran = zone_now_int == 2 ? 2 : 1;
        Picture bg_select_SpriteRenderer = street(bg_ran);
        foreach (street_tile part in bg_list_street) part.tile = bg_select_SpriteRenderer;

        air_ParticleSystem.Clear();
        air_ParticleSystem.EffectName = (zone_now_int, bg_ran) switch { (2, _) => "leaves", (3, 2) => "rain", (4, _) => "snow", (5, _) => "embers", _ => "dust_motes" };
        air_ParticleSystem.Play();
    }

    /// <summary>Puts z where y is: the lower, the nearer.</summary>
    static void place(SceneObject thing, float x, float y) => thing.Position = new(x, y, y);

    /// <summary>Lays out the obstacles, then what the kind of the cell asks for.</summary>
    public void bg_obj_set()
    {
        shuffle();
        ReadOnlySpan<Vector2> entry_places =
            [new(1700, 250), new(1700, -200), new(1400, 350), new(1400, -300), new(900, 350), new(900, -400), new(800, 100), new(1100, -200), new(1200, 150), new(1300, -150)];
        for (int i = 0; i < near_entry; i++) place(bg_obj_list_final[i], entry_places[i].X, entry_places[i].Y);
        rows_set();
        for (int k = 0; k < grounds; k++)
            bg_obj_ground_dummy_list[k].Position = new(Rng.Range(200 + 2000 * k, 1800 + 2000 * k), Rng.Range(-250, 250), 10_000);

        obstacles_show(0, obstacles);
        foreach (SceneObject ground in bg_obj_ground_dummy_list) ground.Active = true;
        bg_limit_left_obj.X = 1550;
        bg_limit_right_obj.X = 7500;
        limit_markers_show(true);
        battle_mode.now.limits_set();

        jump_no_bool = synergy_no_start_bool = false;
        monster_show_bool = true;
        puzzle_hint_battle_obj.Active = false;
        special_stage_set();
        if (stage is "monster" or "monster_help") bg_nohit_wall_set();
        arena_set();
        if (stage is "gold_box" or "iron_box") crates_set(stage == "gold_box" ? "gold" : "iron");
    }

    void shuffle()
    {
        bg_obj_list_final.Clear();
        List<int> bg_obj_list_ran_int = Enumerable.Range(0, obstacles).ToList();
        while (bg_obj_list_ran_int.Count > 0)
        {
            int drawn = Rng.Range(0, bg_obj_list_ran_int.Count);
            bg_obj_list_final.Add(bg_obj_list[bg_obj_list_ran_int[drawn]]);
            bg_obj_list_ran_int.RemoveAt(drawn);
        }
    }

    /// <summary>One row of obstacles above the road and one below; the road itself is free at the start.</summary>
    void rows_set()
    {
        const int free_start = 5, edge = 450;
        ran_int = Rng.Range(0, 3);
        if (stage.Contains("hunter")) ran_int = 0;
        int step = 1200 - 200 * ran_int, far = 1000 - 150 * ran_int;
        int near = (ran_int switch { 0 => 200, 1 => 180, _ => 150 }) + (zone_now_int == 5 ? 50 : 0);

        for (int side = 1; side >= -1; side -= 2)
            for (int i = 0; i < row; i++)
            {
                (int from, int to, int inner) = stage switch
                {
                    "car_front" or "car_gold" => (1000 * i + 300, 1000 * i + 700, -200),
                    "gold_box" or "iron_box" => (100 + 500 * i, 400 + 500 * i, 0),
                    _ => (near + i * step, far + i * step, near),
                };
                int x = Rng.Range(from, to), y = Rng.Range(i <= free_start ? 200 : inner, edge);
                place(bg_obj_list_final[near_entry + (side > 0 ? i : row + i)], x + 2000, side * y);
            }
    }

    void obstacles_show(int from, int to)
    {
        foreach (wall_hit_script obstacle in bg_obj_list_wall_hit_script) obstacle.reset_obj();
        for (int i = from; i < to; i++) bg_obj_list_final[i].Active = true;
    }

    void limit_markers_show(bool shown) => bg_limit_left_obj.Active = bg_limit_right_obj.Active = shown;

    void arena_set()
    {
        bg_arena.Active = battle_mode.now.is_arena;
        if (!bg_arena.Active) return;

        (bg_limit_down, bg_limit_up, camera_limit_down, camera_limit_up) = (-600, 600, -290, 380);
        bg_obj_all_hide(0);
    }

    void crates_set(string box_hit_string)
    {
        clear_camera_size = 420;
        ReadOnlySpan<(int left, int right, int low, int high)> areas = [(2500, 5000, 50, 350), (2500, 5000, -50, -350), (3500, 6000, 50, 350), (3500, 6000, -50, -350)];
        for (int i = 0; i < areas.Length; i++) crate(i + 1, Rng.Range(areas[i].left, areas[i].right), Rng.Range(areas[i].low, areas[i].high));

        ran_int = Rng.Range(0, 5);
        if (ran_int <= 2) crate(5, Rng.Range(3000, 6000), Rng.Range(-200, 200));
        if (ran_int == 0) crate(6, Rng.Range(3000, 6000), Rng.Range(-200, 200));

        void crate(int number, int x, int y)
        {
            box_hit_script box = box_obj_box_hit_script[number];
            place(box.Object, x, y);
            box.Object.Active = true;
            box.box_first_set(box_hit_string);
        }
    }

    /// <summary>Few obstacles, and only near the entry: behind them the special part of the stage begins.</summary>
    public void bg_obj_set_front_only()
    {
        const int last = 20;
        for (int i = 1; i <= near_entry; i++) bg_obj_list_final[i].Active = false;

        int near = 200 - 50 * ran_int, step = ran_int switch { 0 => 500, 1 => 450, _ => 350 }, far = ran_int switch { 0 => 400, 1 => 350, _ => 250 };
        for (int side = 1; side >= -1; side -= 2)
            for (int i = 0; i < 5; i++)
            {
                int x = Rng.Range(near + i * step, far + i * step), y = Rng.Range(side > 0 && zone_now_int == 5 ? 250 : 200, 450);
                place(bg_obj_list_final[near_entry + (side > 0 ? i : 5 + i)], x + 1000, side * y);
            }
        obstacles_show(near_entry, last);
        foreach (SceneObject ground in bg_obj_ground_dummy_list) ground.Active = false;
    }

    // ---- clearing away

    /// <param name="from">The first obstacle of the layout that goes; those before it frame the entry.</param>
    public void bg_obj_all_hide(int from)
    {
        foreach (SceneObject wall in nohit_walls) wall.Active = false;
        if (bg_obj_list_final.Count == 0) return;

        for (int i = from; i < obstacles; i++) bg_obj_list_final[i].Active = false;
        clear_col_car.Active = false;
        limit_markers_show(false);
        foreach (box_hit_script crate in box_obj_box_hit_script[1..]) crate.Object.Active = false;
    }

    /// <summary>Walls that nobody can break and everybody has to walk around, in zones 3 and 4.</summary>
    public void bg_nohit_wall_set()
    {
        foreach (SceneObject wall in nohit_walls) wall.Active = false;
        if (zone_now_int == 4)
        {
            int drawn = Rng.Range(0, 3);
            if (drawn == 2) return;

            bg_obj_nohit_zone_4.Position = drawn == 0 ? new(Rng.Range(3000, 5000), 580, 1000) : new(Rng.Range(3000, 5000), -600, 0);
            bg_obj_nohit_zone_4.Active = true;
        }
        if (zone_now_int != 3) return;

        const float top = 542, center = 500, bottom_1 = -495, bottom_2 = -598;
        ((SceneObject wall, float y) first, (SceneObject wall, float y)? second) = Rng.Range(0, 5) switch
        {
            0 => ((bg_obj_nohit_top_1, top), (bg_obj_nohit_bot_1, bottom_1)),
            1 => ((bg_obj_nohit_center_1, center), null),
            2 => ((bg_obj_nohit_bot_2, bottom_2), (bg_obj_nohit_top_2, top)),
            3 => ((bg_obj_nohit_bot_1, bottom_1), (bg_obj_nohit_top_2, top)),
            _ => ((bg_obj_nohit_bot_2, bottom_2), ((SceneObject, float)?)(bg_obj_nohit_center_1, center)),
        };
        show(first, Rng.Range(3500, 4500));
        if (second is { } other) show(other, Rng.Range(5000, 6000));

        static void show((SceneObject wall, float y) what, int x)
        {
            place(what.wall, x, what.y);
            what.wall.Active = true;
        }
    }

    /// <summary>Gives the squad room to walk on after the battle.</summary>
    public void bg_limit_expand()
    {
        bg_limit_left = left_origin - expansion;
        bg_limit_right = right_origin + expansion;
        if (bg_limit_left_obj.Active && bg_limit_right_obj.Active) StartRoutine(markers_corou());
    }

    IEnumerator<Wait> markers_corou()
    {
        while (bg_limit_left_obj.X >= 510)
        {
            slide(bg_limit_left_obj, 500);
            slide(bg_limit_right_obj, 8500);
            yield return Wait.NextFrame;
        }

        static void slide(SceneObject marker, float x) => marker.Position = Ease.Toward(marker.Position, new Vector3(x, 0, marker.Z), 2 * Time.Delta);
    }
}
