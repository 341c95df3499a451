/*
 * Builds the objects of the street and hands them to the scripts that run a battle, mostly by
 * filling fields of bg_manager. stage_layout is the entry: it lays tiles, obstacle templates and
 * end triggers, then calls a layout method for each special set, and last those for the car and
 * the dust. They share a few builders (obstacle, crate, box, across, exit), and much of what is
 * built starts hidden. The game must already hold its bg_manager, camera, car and ui script, since
 * these are read at once. A larger Z lies deeper; boxes and barrels take their y as Z, so lower
 * ones cover higher ones.
 */
namespace Game;

/// <summary>The street of every battle, its obstacles, and the sets that only some stages have.</summary>
public static partial class main_scene
{
    /// <summary>
    /// Centred on -60 and 1300 high, a trigger spans y from -710 to 590, which takes in the barrels
    /// and drums at up to 430 on either side.
    /// </summary>
    const float street_middle = -60, street_height = 1300;   // clear triggers reach across the whole street
    const float marks_depth = 1500;                          // behind everybody; marks on the ground lie deeper
    /// <summary>
    /// The first box of both bonus sets stands at 3500 and is within reach from 3380, half of
    /// box_reach before it. The trigger at 3150 is 60 wide and ends at 3180, so it is met first. A
    /// first box at 3300 or nearer would lose that order.
    /// </summary>
    const float clear_line = 3150, way_out = 7350;           // bonus stages are won a little before their first box

    /// <param name="picture">Its name in the zone's art.</param>
    /// <param name="toughness">Hits it stands: up to 5 wood, up to 19 stone and steel, from 20 on it blows up, 100 never breaks.</param>
    readonly record struct obstacle_kind(string picture, float width, float height, int toughness);

    static void stage_layout(SceneObject root, game_manager game)
    {
        bg_manager stage = game.bg_obj_bg_manager;
        SceneObject place = stage.Object;
        stage.bg_obj = new("tile", place) { Position = new(3000, 0, 0) };
        stage.bg_obj.Add(new street_tile { tile = Pictures.Find("stages/bg_1_1/tile") });
        // The second house_front keeps a reference to this one, so this has to exist first. The
        // pair marks two depths: one step nearer than the tiles, and marks_depth.
        house_front first = new SceneObject("marks_begin", place) { Position = new(0, 0, bg_manager.tile_depth - 1) }.Add(new house_front());
        new SceneObject("marks_end", place) { Position = new(0, 0, marks_depth) }.Add(new house_front { first = first });
        stage.bg_arena = arena(place);
        // Zones count from 1, so this loop leaves slot 0 of the manager's arrays alone, and the
        // tables in obstacle_art need entries up to index 5.
        for (int zone = 1; zone <= 5; zone++)
        {
            string art = obstacle_art.folders[zone];
            // Each kind is built once per zone, hidden, and named after its picture.
            SceneObject[] kinds = obstacle_art.kinds[zone].Select(kind => obstacle(place, $"stages/{art}/", kind).Object).ToArray();
            // The order table counts kinds from 1, hence the minus one: an order of 2, 2, 1 gives
            // kinds[1], kinds[1], kinds[0]. A repeated number yields the same object again, not a
            // copy, so a change made through one slot shows in the other.
            stage.bg_obj_templates[zone] = obstacle_art.order[zone].Select(number => kinds[number - 1]).ToArray();
            stage.bg_obj_dummy[zone] = sprite(place, "ground", $"stages/{art}/ground").Object;
        }

        stage.bg_limit_left_obj = sprite(place, "bg_limit_left", "stages/set/limit").Object;
        stage.bg_limit_right_obj = sprite(place, "bg_limit_right", "stages/set/limit").Object;
        // Both ends of the street use one picture; the negative x scale mirrors it for the right
        // end.
        stage.bg_limit_right_obj.Scale = new(-1, 1, 1);
        stage.clear_col_car = across(place, "car_clear_col", 33_000);
        // The finish picture on the next line is a child of this trigger, so it moves and hides
        // together with it. The car's own line lies much farther out, at 33,000 against 9000.
        stage.clear_col_obj = across(place, "clear_col", 9000);
        sprite(stage.clear_col_obj, "line", "stages/finish/line").Object.Z = 9_500;

        nohit_layout(place, stage);
        for (int i = 1; i <= 6; i++) stage.box_obj_box_hit_script[i] = crate(place, $"box_{i}");
        recruit_layout(place, stage);
        search_layout(place, stage);
        bonus_box_layout(place, stage);
        gold_box_layout(place, stage);
        gate_layout(place, stage);
        battle_car_layout(game);
        air_layout(game);
    }

    /// <summary>Dust lies over street and houses.</summary>
    static void air_layout(game_manager game)
    {
        // The camera is the parent, so the dust travels with the view instead of staying at one
        // place on the street.
        Particles air = game.bg_obj_bg_manager.air_ParticleSystem = particles(game.camera_obj, "dust_motes", 0, 100);
        air.Object.Z = -20_000;
    }

    static SceneObject arena(SceneObject parent)
    {
        const float tile_width = 3072;
        var arena = hidden(new SceneObject("bg_arena", parent) { Position = new(0, 0, 99_999) });
        // Five tiles, one tile width apart, at x -72, 3000, 6072, 9144 and 12216. A picture of
        // another width needs tile_width changed with it, or gaps or overlaps appear.
        for (int i = -1; i <= 3; i++) sprite(arena, "tile", "stages/arena/tile", 3000 + i * tile_width, 0);
        return arena;
    }

    // ---- obstacles

    static wall_hit_script obstacle(SceneObject parent, string folder, obstacle_kind kind)
    {
        SceneObject body = hidden(new SceneObject(kind.picture, parent) { Tag = attack_names.wall_tag, Layer = attack_layers.stage });
        var obstacle = body.Add<wall_hit_script>();
        obstacle.this_SpriteRenderer = body.Add(new Sprite(folder + kind.picture));
        // Raised by half its height, the collider stands on the object's origin: a barrel 80 high
        // covers 0 to 80 above its position. Positions are therefore where the obstacle touches
        // the ground.
        obstacle.this_BoxCollider2D = body.Add(Collider.Box(kind.width, kind.height, new(0, kind.height / 2)));
        obstacle.wall_destroy_int = kind.toughness;
        return obstacle;
    }

    static void nohit_layout(SceneObject place, bg_manager stage)
    {
        stage.bg_obj_nohit_top_1 = wall("top_1");
        stage.bg_obj_nohit_top_2 = wall("top_2");
        stage.bg_obj_nohit_bot_1 = wall("bot_1");
        stage.bg_obj_nohit_bot_2 = wall("bot_2");
        stage.bg_obj_nohit_center_1 = wall("center_1");
        stage.bg_obj_nohit_center_2 = wall("center_2");
        stage.bg_obj_nohit_zone_4 = wall("zone_4");

        // Each wall gets one collider for its whole footprint and four thin ones along its edges.
        // All seven bodies bear the same object name, so they are told apart by the manager's
        // fields, not by a search.
        SceneObject wall(string picture)
        {
            const float edge = 20;                           // thickness of the sides that stop a walk
            (float left, float right, float bottom, float top) = obstacle_art.nohit_feet[picture];
            // The footprint is given by its edges, so the centre is half the sum and the size is
            // the difference: left 100, right 300 gives centre 200 and width 200.
            Vector2 middle = new(left + right, bottom + top), size = new(right - left, top - bottom);
            middle /= 2;

            SceneObject body = hidden(new SceneObject(attack_names.bg_obj_no_hit, place) { Tag = attack_names.wall_tag, Layer = attack_layers.stage });
            var script = body.Add<wall_hit_script>();
            script.this_SpriteRenderer = body.Add(new Sprite($"stages/nohit/{picture}"));
            script.this_BoxCollider2D = body.Add(Collider.Box(size.X, size.Y, middle));

            // Named after the walk that they stop.
            side(attack_names.limit_right, Collider.Box(edge, size.Y - 2 * edge, middle with { X = left }));
            // Each side straddles its edge by 10 and is shortened by 40, so that neighbours do not
            // meet at the corners. A footprint 200 by 100 gets upright sides 60 long and level
            // sides 160 long. One of 40 or less in either direction would leave a side with no
            // length.
            side(attack_names.limit_left, Collider.Box(edge, size.Y - 2 * edge, middle with { X = right }));
            side(attack_names.limit_up, Collider.Box(size.X - 2 * edge, edge, middle with { Y = bottom }));
            side(attack_names.limit_down, Collider.Box(size.X - 2 * edge, edge, middle with { Y = top }));
            return body;

            void side(string name, Collider shape) => collider(body, name, attack_layers.stage, shape);
        }
    }

    static box_hit_script crate(SceneObject parent, string name)
    {
        SceneObject body = hidden(new SceneObject(name, parent) { Tag = attack_names.hit_box_tag, Layer = attack_layers.stage });
        shadow(body, 110, 33);
        var crate = body.Add<box_hit_script>();
        crate.box_SpriteRenderer = sprite(body, "box_sprite", "icons/box_11/closed", 0, 40);
        // The box spans 0 to 90 above the origin, so the crate's position is its foot, as with
        // obstacles, but its tag is the one for hit boxes, not for walls.
        crate.this_BoxCollider2D = body.Add(Collider.Box(100, 90, new(0, 45)));
        return crate;
    }

    // ---- triggers

    /// <summary>Nobody passes it unnoticed.</summary>
    internal static SceneObject across(SceneObject parent, string name, float x)
    {
        // The shape is centred on its own object and only the object is moved, so later code can
        // shift the line by setting X alone. At 3150 it covers x from 3120 to 3180.
        SceneObject line = hidden(collider(parent, name, attack_layers.stage, Collider.Box(60, street_height, new(0, street_middle))));
        line.X = x;
        return line;
    }

    internal static SceneObject exit(SceneObject parent, float x)
    {
        // Unlike across(), this does not hide its object: an exit appears along with the set it is
        // a child of.
        SceneObject way = collider(parent, "exit", attack_layers.stage, Collider.Box(120, street_height, new(0, street_middle)));
        way.X = x;
        sprite(way, "sign", "stages/set/exit").Object.Z = 200;
        return way;
    }

    // ---- boxes

    /// <summary>Nobody has to push through his own squad to a box, and those in a row do not get in each other's way.</summary>
    const float box_reach = 240;

    internal static stage_box box(SceneObject parent, float x, float y, float reach = box_reach)
    {
        SceneObject body = hidden(new SceneObject("box", parent) { Tag = "item_box", Layer = attack_layers.stage, Position = new(x, y, y) });
        shadow(body, 110, 33);
        var box = body.Add<stage_box>();
        box.SpriteRenderer = sprite(body, "box_sprite", "icons/box_1/closed", 0, 40);
        // The reach is the full width, so the default 240 lets a box at 3500 be touched from 3380
        // to 3620. It is far wider than the picture on purpose; narrowing it to fit would make
        // boxes in a crowd hard to get at.
        box.BoxCollider2D = body.Add(Collider.Box(reach, 270, new(0, 10)));
        box.mark = mark(body, 150, 56, Color.Hex("#ffd75a"));
        return box;
    }

    /// <summary>Barrels along the kerbs and drums between the boxes, which can be shot away.</summary>
    static void barrels(SceneObject parent)
    {
        ReadOnlySpan<Vector2> barrels = [new(2900, 390), new(3020, 420), new(4100, -400), new(4220, -430), new(5200, 400), new(5320, 430), new(6300, -420), new(6420, -390)];
        ReadOnlySpan<Vector2> drums = [new(3500, -410), new(4700, 420), new(5800, -410), new(6700, 410)];
        // By the bands of obstacle_kind, a toughness of 3 makes barrels wooden, while 20 is the
        // lowest value that blows up, so drums explode. Lowering a drum to 19 would turn it into
        // stone or steel.
        for (int i = 0; i < barrels.Length; i++) put($"bg_obj_bari_{i + 1}", new("barrel", 70, 80, 3), barrels[i]);
        for (int i = 0; i < drums.Length; i++) put($"bg_obj_drum_{i + 1}", new("drum", 70, 90, 20), drums[i]);

        void put(string name, obstacle_kind kind, Vector2 at)
        {
            SceneObject thing = obstacle(parent, "stages/set/", kind).Object;
            // obstacle() names a thing after its picture; the numbered name replaces that, so that
            // things of one kind can be told apart within a set.
            thing.Name = name;
            thing.Position = new(at, at.Y);
        }
    }

    static void bonus_box_layout(SceneObject place, bg_manager stage)
    {
        SceneObject set = stage.bg_box_stage_set_obj = hidden(new SceneObject("bg_box_stage_set", place));
        ReadOnlySpan<Vector2> places =
            [new(3500, 200), new(3500, -200), new(4000, 200), new(4000, -200), new(6500, 0), new(4600, 0), new(5000, 250), new(6500, 250), new(5500, 0), new(6000, -220)];
        // Boxes are numbered from 1: places[0] becomes box 1 and places[9] box 10, so the array
        // needs at least 11 slots.
        for (int i = 0; i < places.Length; i++) stage.bg_bonus_box[i + 1] = box(set, places[i].X, places[i].Y);
        stage.bg_bonus_box_pp_ad = box(set, 5000, -250);
        // The gem and gold boxes share the spot of numbered box 9, at 5500, 0. Showing two of them
        // together would stack their pictures and their reach.
        stage.bg_bonus_box_pp_gem = box(set, 5500, 0);
        stage.bg_bonus_box_pp_gold = box(set, 5500, 0);
        barrels(set);
        stage.clear_col_bonus_box = across(set, "clear_col", clear_line);
        exit(set, way_out);
    }

    static void gold_box_layout(SceneObject place, bg_manager stage)
    {
        SceneObject set = stage.bg_gold_box_stage_set_obj = hidden(new SceneObject("bg_gold_box_stage_set", place));
        ReadOnlySpan<Vector2> places = [new(3500, 0), new(4500, 0), new(3900, 230), new(3900, -230), new(5100, 230), new(5100, -230), new(5700, 0)];
        for (int i = 0; i < places.Length; i++) stage.bg_gold_box[i + 1] = box(set, places[i].X, places[i].Y);
        // These three take the spots of numbered boxes 7, 5 and 3, by index into places.
        // Reordering that list moves them too.
        stage.bg_gold_pp_gem_box = box(set, places[6].X, places[6].Y);
        stage.bg_gold_pp_ad_box = box(set, places[4].X, places[4].Y);
        stage.bg_gold_pp_gold_box = box(set, places[2].X, places[2].Y);
        barrels(set);
        stage.clear_col_bonus_box_gold = across(set, "clear_col", clear_line);
        exit(set, way_out);
    }

    // ---- a hunter to take along, a heap to search

    static void recruit_layout(SceneObject place, bg_manager stage)
    {
        // Scaled by 100, so the sizes below are hundredths: the collider of 1.4 by 1 is 140 by 100
        // on the street, with its centre 40 up.
        SceneObject call = stage.hunter_call_obj = hidden(new SceneObject("hunter_call", place) { Tag = "hunter_call", Layer = attack_layers.stage, Scale = new(100) });
        stage.hunter_call_BoxCollider2D = call.Add(Collider.Box(1.4f, 1, new(0, 0.4f)));
        sprite(call, "shadow", "effects/basic/shadow", 0, 0, 1.3f, 0.4f, Color.Black.WithAlpha(0.8f));
        stage.hunter_call_box_obj = new("box", call);
        sprite(stage.hunter_call_box_obj, "back", "stages/set/recruit_box", 0, 0, 0.9f, 0.9f).Object.Order = 1;
        stage.hunter_call_SpriteRenderer = sprite(stage.hunter_call_box_obj, "face", "icons/faces/01", 0, 0, 0.7f, 0.7f);
        stage.hunter_call_SpriteRenderer.Object.Order = 2;
        stage.hunter_call_frame_obj = sprite(call, "frame", "stages/set/recruit_frame", 0, 0, 1.2f, 0.6f).Object;
        stage.hunter_call_frame_obj.Order = 3;
        // A child of the street and not of the call, so the effect does not depend on the call
        // still being shown.
        stage.hunter_call_get_ParticleSystem = particles(place, "recruit", 0, 0);
    }

    static void search_layout(SceneObject place, bg_manager stage)
    {
        const float set_x = -1000, scale = 300;              // the set is always put to this x
        SceneObject set = stage.bg_search_stage_set_obj = hidden(new SceneObject("bg_search_stage_set", place));
        // Places inside the set are street places minus set_x: 4000 on the street is 5000 here,
        // and once the set stands at -1000 the two agree.
        var heap = new SceneObject("heap", set) { Position = new(4000 - set_x, 0, 0), Scale = new(scale) };
        // The inverse scale cancels the heap's 300, so the dummy's picture and collider keep
        // street units. The icon stays a plain child, and its 0.26 becomes 78.
        SceneObject dummy = stage.search_dummy_obj = new("search_dummy", heap) { Layer = attack_layers.stage, Scale = new(1 / scale) };
        stage.search_dummy_SpriteRenderer = dummy.Add(new Sprite("stages/search_1/dummy"));
        stage.search_dummy_BoxCollider2D = dummy.Add(Collider.Box(260, 160, new(0, 50)));
        stage.search_icon = sprite(heap, "icon", "icons/map/search", 0, 0, 0.26f, 0.26f).Object;
        stage.clear_col_search_stage = across(set, "clear_col", 3000 - set_x);
        exit(set, 5400 - set_x);                             // nothing else stands on this street
    }

    // ---- gates

    static void gate_layout(SceneObject place, bg_manager stage)
    {
        stage.bg_monster_gate_obj = hidden(sprite(place, "bg_monster_gate", "stages/gate/nest").Object);

        // Everything here is placed relative to the set, so the whole gate can be moved at once.
        // From left to right come the lock area at -160, the clear line at 300, the boxes from 700
        // on and the exit at 2250.
        SceneObject set = stage.puzzle_lock_obj_set = hidden(new SceneObject("puzzle_lock_set", place));
        sprite(set, "frame", "stages/gate/frame").Object.Z = 9000;
        stage.puzzle_door_up = sprite(set, "puzzle_door_up", "stages/gate/door_up").Object;
        stage.puzzle_door_down = sprite(set, "puzzle_door_down", "stages/gate/door_down").Object;
        stage.puzzle_lock_area = collider(set, "puzzle_lock_area", attack_layers.stage, Collider.Box(120, street_height, new(0, street_middle)));
        stage.puzzle_lock_area.X = -160;
        sprite(stage.puzzle_lock_area, "lock", "stages/gate/lock", 60, 0);

        stage.puzzle_item_s_obj = box(set, 700, 0);
        stage.puzzle_item_box_gem_obj = box(set, 1100, 250);
        stage.puzzle_item_box_ad_obj = box(set, 1100, 0);
        stage.puzzle_item_box_gold_obj = box(set, 1100, -250);
        stage.clear_col_puzzle = across(set, "clear_col", 300);
        exit(set, 2250);
    }

    // ---- the car as a fighter

    static void battle_car_layout(game_manager game)
    {
        // The car object exists already and is only added to, so running this twice would give it
        // a second script and second colliders.
        SceneObject car = game.car_obj;
        car.Layer = attack_layers.stage;
        car.Add<car_script>();
        // The body that feels and the spine that breaks are of one shape: an obstacle that is gone costs nothing.
        car.Add(body());
        // body() is called anew here, so the spine has a collider of its own and can be switched
        // off without touching the car's.
        collider(car, attack_names.car_spine, attack_layers.stage, body()).Tag = attack_names.wall_tag;
        static Collider body() => Collider.Box(280, 110, new(0, 60));

        // Shifted 20 forward, it covers x from -130 to 170 against the body's -140 to 140, so it
        // meets things 30 ahead of the car.
        collider(car, attack_names.push_col_car, attack_layers.area_attack, Collider.Box(300, 130, new(20, 60)));

        ui_script ui = game.ui_manager_ui_script;
        ui.car_ParticleSystem = particles(car, "exhaust", -150, 20);
        // Fires start at slot 1 and step back by 60: the first at x 30, the second at -30. The
        // array's length decides how many there are, so it has to be allocated before.
        for (int i = 1; i < ui.car_fire.Length; i++) ui.car_fire[i] = particles(car, "car_fire", 90 - 60 * i, 90);
    }
}
