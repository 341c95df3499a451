/*
 * Builds the player's side of a battle: camera, hunters, car, the leader's helpers, the touch
 * controls and the finish of a drive. squad_layout is the entry, and its order matters: the
 * leader's marks hang on the first hunter, and the drive effects hang on the car and the camera,
 * so these come first. References go into game_manager, player_control_script and hunter_script,
 * which move, show and hide the objects later. A method of the same name takes an Image and builds
 * the row of faces; the arguments decide which one is called.
 */
namespace Game;

public static partial class main_scene
{
    /// <summary>
    /// Shared by the hunter's collider, its effects and the blows of the bosses, so a change here
    /// moves the hits as well as the looks.
    /// </summary>
    const float body_middle = 60;                            // of a hunter, above its feet

    static readonly Color beam_blue = Color.Hex("#7fd4ff"), beam_great = Color.Hex("#ff8af0"), beam_red = Color.Hex("#ffdce0");

    static void squad_layout(SceneObject root, game_manager game)
    {
        attack_layers.set();
        player_control_script control = game.player_control_obj_player_control_script;

        camera_layout(root, game, control);
        // Slots count from 1, and slot 1 is the leader; the arrays in the game manager are filled
        // by the same number.
        for (int slot = 1; slot <= all_slots; slot++) hunter_layout(root, game, slot);
        // Has to wait for the loop, since a hunter gets its skeleton in hunter_layout.
        game.man_1_SkeletonAnimation = game.man_1_hunter_script.my_SkeletonAnimation;
        car_layout(root, game, control);
        leader_layout(root, game, control);
        controls_layout(root, game, control);
        manager<see_through>(root);
        manager<crosshair>(root).lay_out(root.Canvas("aim", layers.battle_pop - 1));
        drive_layout(root, game);
        manager<win_show>(root).lay_out(root.Canvas("win", layers.battle + 1));
    }

    static void camera_layout(SceneObject root, game_manager game, player_control_script control)
    {
        // One object under two references. It starts at x 3000 like the hunters, so that they are
        // in view from the beginning; move both together.
        game.camera_obj = control.camera_obj = new("camera", root) { Position = new(3000, 100, 0) };
        control.battle_camera = game.camera_obj.Add<Camera>();
        control.battle_camera.Background = night;
        control.picture = game.camera_obj.Add<battle_picture>();
        control.picture.battle_camera = control.battle_camera;
    }

    // ---- a hunter with everything that hangs on it

    static void hunter_layout(SceneObject root, game_manager game, int slot)
    {
        var man = new SceneObject($"man_{slot}", root) { Active = false, Position = new(3000, 0, 0) };
        hunter_script hunter = man.Add<hunter_script>();
        (game.man_obj[slot], game.man_hunter_script[slot]) = (man, hunter);

        shadow(man, 112, 34);
        // Who is ours shows also in the thick of a crowd.
        sprite(man, "ours", "effects/mark/leader", 0, 0, 118, 40, beam_blue.WithAlpha(0.6f)).Object.Order = -1;
        // The figure has an object of its own because its scale also sets which way it looks.
        // Bars, colliders and the aim hang on man and are not mirrored with it.
        hunter.my_skel_obj = new("skeleton", man) { Scale = hunter_script.right_look };
        hunter.my_SkeletonAnimation = hunter.my_skel_obj.Add(new Skeleton { DataName = "friend_0", SkinName = "friend_01_a", RimColor = slot == 1 ? Color.Hex("#fff3b8") : Color.Hex("#c4f3ff") });

        var light = man.Add<crowd_light>();
        light.hunter = hunter;
        // Needs the skeleton made above, as the echo copies from that very instance.
        light.echo = new SceneObject("echo", man).Add(new SkeletonEcho { Of = hunter.my_SkeletonAnimation });
        new SceneObject("dash_images", man) { Order = -1 }.Add(new dash_images { hunter = hunter });

        hunter.player_col_obj = collider(man, attack_names.player_col, attack_layers.hunter, Collider.Capsule(56, 110, new(0, body_middle)));
        // Leads from the collider back to its hunter, so that a hit on the shape can be charged to
        // the right one.
        hunter.player_col_obj.Add<player_col_script>().my_hunter_script = hunter;
        // Its middle is that of the body: 130 high around 60 reaches from -5 to 125. It stays
        // hidden until a push is wanted.
        hunter.push_col_obj = hidden(collider(man, attack_names.push_col, attack_layers.area_attack, Collider.Box(170, 130, new(0, body_middle))));
        hunter.defense_area_obj = hidden(sprite(man, "defense_area", "effects/basic/ring", 0, body_middle, 260, 260, beam_blue).Object);

        hunter.dash_point_angle = new("dash_point_angle", man);
        // Lies on the pivot itself for now. Moved out along x, it circles the hunter when the
        // pivot turns, which gives a point in the direction of a dash.
        hunter.dash_point = new("dash_point", hunter.dash_point_angle);

        muzzle_layout(man, hunter);
        bar_layout(man, hunter);

        hunter.bullet_empty_ParticleSystem = particles(hunter.my_skel_obj, "casing", 0.05f, 0.2f);      // mirrored with the figure
        hunter.ground_smoke_ParticleSystem = particles(hunter.my_skel_obj, "dash_dust", 0, 0.02f);
        hunter.heal_ParticleSystem = particles(man, "heal", 0, body_middle);
        hunter.heal_revive_ParticleSystem = particles(man, "revive", 0, body_middle);
        hunter.skill_act_ParticleSystem = particles(man, "skill_act", 0, body_middle);
        hunter.rage_ParticleSystem = particles(man, "rage", 0, body_middle);
        hunter.quick_ParticleSystem = particles(man, "quick", 0, body_middle);
        // The scripts look a sign up by its caption, which differs from the effect's name:
        // "moveup" plays "sign_move_speed".
        foreach ((string caption, string sign) in new[] { ("speed", "shot_speed"), ("power", "power"), ("moveup", "move_speed"), ("skill_shot", "skill_shot") })
            hunter.signs[caption] = particles(man, $"sign_{sign}", 0, body_middle);
        hunter.speed_ParticleSystem = particles(man, "speed", 0, body_middle);
        hunter.item_speed_ParticleSystem = particles(man, "item_speed", 0, body_middle);
        hunter.item_power_ParticleSystem = particles(man, "level_up", 0, body_middle);
        hunter.flame_ParticleSystem = particles(man, "flame_skill", 0, body_middle);
    }

    /// <summary>All that leaves the barrel turns with the aim.</summary>
    static void muzzle_layout(SceneObject man, hunter_script hunter)
    {
        const float barrel = 80;                             // from the shoulder to the muzzle
        SceneObject pivot = hunter.gun_point_angle = new("gun_point_angle", man) { Position = new(0, 70, 0) };
        // Lies 80 along the pivot's x axis, so it circles the shoulder: at an angle of 0 the
        // muzzle is at (80, 70) from the feet, at 90 degrees at (0, 150).
        hunter.gun_point = new("gun_point", pivot) { Position = new(barrel, 0, 0) };
        hunter.shot_ParticleSystem_orange = particles(pivot, "muzzle_orange", barrel, 0);
        hunter.shot_ParticleSystem_blue = particles(pivot, "muzzle_blue", barrel, 0);
        hunter.shot_ParticleSystem_green = particles(pivot, "muzzle_green", barrel, 0);
        hunter.shot_ParticleSystem_shotgun = particles(pivot, "muzzle_shotgun", barrel, 0);
        hunter.shot_ParticleSystem_roket = particles(pivot, "muzzle_rocket", barrel, 0);
        hunter.shot_big_fire = particles(pivot, "muzzle_big_fire", barrel + 10, 0);

        // The laser is 8 of its own units long, the flame 1: the hunter's range is their scale.
        SceneObject laser = hunter.laser_obj = new("laser", pivot) { Scale = new(60) };
        // At the scale of 60 set above, the 8 units of the beam are 480 long, and its height of
        // 0.6 is 36.
        hunter.laser_blue_obj = beam(laser, "beam", 0, 0.6f, Color.White);
        hunter.laser_big_obj = beam(laser, "laser", 0, 1.1f, beam_red);
        // The second ray of the double laser, 0.25 * 60 = 15 units above the first. It has the
        // same object name as the one before, so reach it through the field and not by Find.
        hunter.laser_double_obj = beam(laser, "laser", 0.25f, 1.1f, beam_red);
        hunter.laser_col_obj = collider(laser, attack_names.laser_col, attack_layers.area_attack, Collider.Box(8, 0.9f));
        hunter.laser_col_double_obj = collider(laser, attack_names.laser_col_double, attack_layers.area_attack, Collider.Box(8, 1.4f, new(4, 0)));

        SceneObject flame = hunter.fire_flame_obj = new("flame", pivot) { Position = new(barrel - 2, 0, 0), Scale = new(250) };
        // A short box right at the nozzle: 0.2 long around 0.1 covers 0 to 0.2, which is 50 units
        // at the scale of 250.
        hunter.fire_flame_push_col_obj = collider(flame, attack_names.push_col, attack_layers.area_attack, Collider.Box(0.2f, 0.3f, new(0.1f, 0)));
        // Both side flames hang on this one object, so a single switch turns one flame into three.
        hunter.man_flame_3way_obj = hidden(new SceneObject("flame_3way", flame));
        // The order of the entries is the order in both lists of the hunter: index 0 is the middle
        // flame, 1 and 2 are the side ones at 30 and -30 degrees.
        foreach ((SceneObject parent, float angle) in new[] { (flame, 0), (hunter.man_flame_3way_obj, 30), (hunter.man_flame_3way_obj, -30f) })
        {
            // The offset of half the length makes the box begin at the nozzle, so turning the
            // object swings it around that point and not around its middle.
            SceneObject burning = collider(parent, attack_names.fire_col, attack_layers.area_attack, Collider.Box(1, 0.4f, new(0.5f, 0)));
            Particles look = particles(parent, "flame_thrower", 0, 0);
            look.PlaysWhenShown = true;
            // The collider and the picture must get the same angle, or the fire would burn beside
            // what is seen.
            look.Object.Rotation = burning.Rotation = angle;
            hunter.fire_col_obj.Add(burning);
            hunter.flame_looks.Add(look.Object);
        }

        static SceneObject beam(SceneObject parent, string picture, float y, float height, Color light)
        {
            var place = new SceneObject(picture, parent) { Position = new(0, y, 0) };
            // A sprite is placed by its middle: 8 long at x 4, it runs from 0 to 8, where the end
            // piece sits. The light colours the two end pieces, not the ray.
            sprite(place, "ray", $"effects/lightning/{picture}", 4, 0, 8, height).Object.Add<beam_swell>();
            sprite(place, "muzzle", "effects/lightning/beam_end", 0, 0, height * 1.3f, height * 1.3f, light).Object.Order = 1;
            sprite(place, "end", "effects/lightning/beam_end", 8, 0, height * 1.5f, height * 1.5f, light).Object.Order = 1;
            return place;
        }
    }

    static void bar_layout(SceneObject man, hunter_script hunter)
    {
        hunter.hp_bar_set_obj = hidden(new SceneObject("hp_bar", man));
        SceneObject bar = hunter.reload_bar_set_obj = hidden(new SceneObject("reload_bar", man) { Position = new(0, 162, 0) });
        // A width of 64 gives a height of 14 and a rim of 2, so the cover is 60 wide. Its scale is
        // left at 1 here, which shows an empty bar until the reload script sets the share.
        hunter.reload_bar_black_obj = small_bar(bar, "yellow", width: 64, order: 1);
    }

    static void drive_layout(SceneObject root, game_manager game)
    {
        drive_show drive = manager<drive_show>(root);
        drive.lay_out(root.Canvas("drive", layers.battle + 1));
        manager<swarm_show>(root).lay_out(root.Canvas("swarm", layers.battle + 1));
        drive.dust = particles(game.car_obj, "drive_dust", -100, 6);
        drive.lines = particles(game.camera_obj, "speed_lines", 0, 0);
        // Lower z lies nearer to the viewer, so the lines pass in front of the street and whoever
        // is on it.
        drive.lines.Object.Z = -19_000;
        drive.finish_gate = hidden(new SceneObject("finish_gate", root));
        sprite(drive.finish_gate, "line", "stages/finish/line").Object.Z = 9_500;
        // The z of a tower equals its y, as it does for the car at 50: what stands lower on the
        // street is drawn in front. Thus the car passes before the far tower at 470 and behind the
        // near one at -590.
        sprite(drive.finish_gate, "far_tower", "stages/finish/tower", 203, 470).Object.Z = 470;
        sprite(drive.finish_gate, "near_tower", "stages/finish/tower", -193, -590).Object.Z = -590;
        sprite(drive.finish_gate, "beam", "stages/finish/beam").Object.Z = -600;          // the car drives below it
        // The rails hang on the root and not on the gate, so they can be placed and shown without
        // it. The length of the array sets their number.
        for (int i = 0; i < drive.rail.Length; i++) drive.rail[i] = hidden(sprite(root, "rail", "stages/finish/rail").Object);
    }

    // ---- what belongs to the leader

    static void leader_layout(SceneObject root, game_manager game, player_control_script control)
    {
        control.move_point = new("move_point", root);
        // As a child it keeps 200 units from move_point and swings around it when that turns.
        control.move_point_2 = new("move_point_2", control.move_point) { Position = new(200, 0, 0) };
        control.man_1_aim_obj = hidden(sprite(game.man_1_obj, "aim", "effects/mark/leader", 0, 0, 146, 50, Color.White.WithAlpha(0.8f)).Object);
        control.leader_mark = mark(game.man_1_obj, 170, 44, Color.Hex("#7df0ff"));

        // The same collider goes on the object and into the script's field, so a new radius set
        // through the field changes what is found. A second circle made for the field would have
        // no effect.
        Collider sight = Collider.Circle(900);
        control.find_monster_col_obj = collider(root, "find_monster_col", attack_layers.detection, sight);
        control.col_chk_monster_hunter_find_monster_script = control.find_monster_col_obj.Add<hunter_find_monster_script>();
        control.col_chk_monster_hunter_find_monster_script.my_CircleCollider2D = sight;

        control.item_get_col_CircleCollider2D = Collider.Circle(200);
        control.item_get_col_obj = collider(root, "item_get_area", attack_layers.pickup_area, control.item_get_col_CircleCollider2D);
    }

    static void car_layout(SceneObject root, game_manager game, player_control_script control)
    {
        // y and z are both 50, which keeps the car sorted by its place on the street; code that
        // moves it across has to change the two together.
        game.car_obj = control.car_obj = new("car", root) { Active = false, Position = new(2500, 50, 50) };
        var figure = new SceneObject("skeleton", game.car_obj) { Scale = hunter_script.right_look };
        // find expects the skin manager to be there already, so it must have been made under this
        // root before.
        find<skin_manager>(root).car_SkeletonAnimation = figure.Add(new Skeleton { DataName = "car", SkinName = "car" });
        control.car_gun_point_angle = new("gun_point_angle", game.car_obj) { Position = new(28, 106, 0) };
        control.car_shot_ParticleSystem = particles(control.car_gun_point_angle, "muzzle_orange", 90, 0);
    }

    // ---- sticks and buttons

    static void controls_layout(SceneObject root, game_manager game, player_control_script control)
    {
        Canvas canvas = root.Canvas("controls", layers.controls);
        game.control_ui = game.ui_manager_ui_script.canvas_control_ui = hidden(canvas);

        move_stick move = control.variableJoystick = canvas.Stick<move_stick>("move", 180, 170, 340, 320, Anchor.BottomLeft);
        move.Floats = true;
        // The stick still works without its ring: the object is hidden, not the control. The
        // exclamation mark relies on the stick having made one, though no pictures are named here.
        move.Ring!.Object.Active = false;

        // Skill buttons stand in a ring around this one, under the right thumb.
        control.variableJoystick_shot = canvas.Stick<shot_stick>("shot", -190, 150, 190, 190, Anchor.BottomRight, "ui/stick/fire_ring", "ui/stick/fire_knob");
        game.ui_manager_ui_script.battle_shot_btn = control.variableJoystick_shot.Object;

        Button dash = canvas.Button("dash", "ui/stick/dash", control.dash_btn_click, -372, 104, 104, 104, anchor: Anchor.BottomRight);
        game.ui_manager_ui_script.dash_btn = dash.Object;
        control.dash_cool_Image = dash.Image("cool", "ui/stick/cooldown", 0, 0, 104, 104);
        control.dash_cool_Image.FillKind = FillKind.Clockwise;
        // The fill is the share of the wait that is left, so 0 leaves the button uncovered and
        // ready.
        control.dash_cool_Image.Fill = 0;
        control.dash_cool_text = dash.Label("time", "", 0, 0, 90, 40, 28);
        key_cap(dash, "SPACE", "A", Key.Space);
        dash.TakesFocus = false;
        manager<battle_buttons>(root).dash = dash;

        control.manual_play_obj_RectTransform = banner("manual_play", "manual_play_text", "#ffd75a");
        control.team_lv_up_alarm_obj_RectTransform = banner("team_lv_up", "team_lv_up_alarm_text", "#5DEC67");

        Element banner(string name, string caption, string colour)
        {
            // Parked far to the right: 620 wide around 1500, its left edge is at 1190. Control
            // keeps the strip itself, so it can move it into view and back.
            Image strip = canvas.Image(name, "ui/panel/title", 1500, 50, 620, 84);
            strip.Caption(caption, 0, 4, 560, 60, 36, color: Color.Hex(colour));
            hidden(strip);
            return strip;
        }
    }
}
