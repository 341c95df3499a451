/*
 * Builds the attacks of the battle scene with their effects, damage numbers and skill buttons, and
 * stores them in fields of the managers that use them. combat_layout runs the parts: attack makes
 * an object with its picture in a child, then straight, throwable or homing adds the script and
 * the collider. Pooled attacks hang under attack_templates and are handed over through a pool's
 * template field, while single ones hang directly under their manager. Many colliders start hidden
 * or disabled and have to be woken when the attack lands or the skill begins. The object names
 * given here matter as much as the layers, because a hit is recognised by them.
 */
using static Game.attack_names;

namespace Game;

public static partial class main_scene
{
    // Templates wait below every stage until their copies are made.
    static readonly Vector3 off_stage = new(0, -10000, 0);

    // A hit on an ordinary and on a heavy layer, and what only monsters and bullets notice.
    const int light = attack_layers.shot, heavy = attack_layers.heavy_shot, area = attack_layers.area_attack;

    /// <summary>
    /// Needs the bullet, skill and interface managers to be set on game, and canvas_control_ui to
    /// carry a Canvas already. Order counts near the end too: the call for explosions_layout gives
    /// effect_skill_script its object through manager, and the next line looks that script up with
    /// find.
    /// </summary>
    static void combat_layout(SceneObject root, game_manager game)
    {
        // One parent for the templates of shots, thrown and swung attacks; rockets need none, as
        // they are built straight under the bullet manager.
        var templates = new SceneObject("attack_templates", root);
        bullet_manager bullets = game.bullet_set_bullet_manager;
        shots_layout(templates, bullets);
        rokets_layout(bullets);
        thrown_layout(templates, bullets);
        swung_layout(templates, bullets);

        numbers_layout(manager<damage_script>(root));
        flashes_layout(manager<effect_script_1>(root));
        explosions_layout(manager<effect_skill_script>(root));
        skill_areas_layout(game, find<effect_skill_script>(root));
        skill_buttons_layout(game.ui_manager_ui_script.canvas_control_ui.Get<Canvas>()!, game.skill_manager_skill_manager);
    }

    /// <summary>An attack with its picture in a child, so that the picture can spin while the attack flies straight.</summary>
    static SceneObject attack(SceneObject parent, string name, int layer, string picture = "", string effect = "")
    {
        var place = new SceneObject(name, parent) { Layer = layer, Position = off_stage };
        // The picture has to be the first child, since picture_of takes child 0. Without picture
        // and effect names the child is still made, only empty, so scripts can be given it in any
        // case.
        var look = new SceneObject("picture", place);
        if (picture != "") look.Add(new Sprite($"effects/{picture}"));
        // Picture and effect sit on the same child, so a trail moves and turns with the picture.
        if (effect != "") look.Add(new Particles(effect) { PlaysWhenShown = true });
        return place;
    }

    /// <summary>
    /// Holds only for objects made by attack, and only while nothing is put in front of the picture
    /// child.
    /// </summary>
    static SceneObject picture_of(SceneObject place) => place.Children[0];

    // ---- what flies straight

    static void shots_layout(SceneObject templates, bullet_manager b)
    {
        // Name, picture, width and height of the collider, layer, effect that it trails.
        shot(b.bullet_orange, "bullet_orange", "shot/orange", 50, 14);
        // Rows that stop after the height take the defaults of shot: layer light and no trail.
        shot(b.bullet_blue, "bullet_blue", "shot/blue", 50, 14);
        shot(b.bullet_green, "bullet_green", "shot/green", 46, 22);
        shot(b.bullet_car, "bullet_car", "shot/car", 80, 18);
        shot(b.bullet_turret, "bullet_turret", "shot/turret_shot", 36, 14);
        // Equal width and height make the capsule round, here with a radius of 15.
        shot(b.ball_obj, "ball", "shot/ball", 30, 30, light, "bullet_trail");
        shot(b.robot_ball_obj, "robot_ball", "shot/robot_ice_ball", 38, 38, light, "shots_ice_trail");
        shot(b.bullet_shotgun, "bullet_shotgun", "shot/shotgun", 20, 20);
        shot(b.bullet_shotgun_2, "bullet_shotgun_2", "shot/shotgun_2", 28, 28);
        shot(b.bullet_sniper, "bullet_sniper", "shot/sniper", 60, 14);
        shot(b.bullet_arrow_obj, "bullet_arrow", "shot/arrow", 70, 14);
        shot(b.bullet_dagger_obj, "bullet_dagger", "thrown/dagger_1", 56, 56);
        shot(b.bullet_fire_gun, "bullet_fire_gun", "shot/fire", 60, 34, light, "shots_fire_trail");
        shot(b.bullet_icegun_obj, "bullet_ice_gun", "shot/ice", 60, 26, light, "shots_ice_trail");
        shot(b.bullet_shock_obj, "bullet_shock", "shot/shock", 44, 44);
        shot(b.bullet_shock_obj_big, "bullet_shock_big", "shot/shock_big", 76, 76, light, "shots_shock_trail");
        shot(b.plasma_obj, "plasma", "shot/plasma", 52, 52, light, "shots_plasma_trail");
        shot(b.plasma_obj_big, "plasma_big", "shot/plasma_big", 100, 100, light, "shots_plasma_trail");
        shot(b.plasma_obj_split, "plasma_split", "shot/plasma_split", 30, 30);

        // The strong versions go on the heavy layer. Their names are shared symbols instead of
        // literals, so the code that compares names after a hit can use the same ones.
        shot(b.bullet_red_big, red_big, "shot/red_big", 90, 28, heavy);
        shot(b.bullet_blue_big, bullet_big_blue, "shot/blue_big", 84, 28, heavy);
        shot(b.bullet_machinegun_big, bullet_machinegun_big, "shot/machinegun_big", 90, 24, heavy);
        shot(b.bullet_sniper_cri, bullet_orange_sniper_cri, "shot/sniper_cri", 90, 24, heavy);
        shot(b.bullet_arrow_big_obj, bullet_arrow_big, "shot/arrow_big", 100, 28, heavy);
        shot(b.bullet_dagger_obj_big, bullet_dagger_big, "thrown/dagger_big", 80, 80, heavy);
        shot(b.bullet_fire_gun_big, bullet_fire_gun_big, "shot/fire_big", 120, 80, heavy, "shots_fire_trail");
        shot(b.bullet_icegun_big_obj, bullet_ice_gun_big, "shot/ice_big", 110, 50, heavy, "shots_ice_trail");
        // Fire and ice share one name here, so the name of the object does not tell the two drone
        // shots apart; their pools, pictures and trails do.
        shot(b.bullet_fire_drone_big, bullet_drone_big, "shot/fire_drone", 70, 70, heavy, "shots_fire_trail");
        shot(b.bullet_ice_drone_big, bullet_drone_big, "shot/ice_drone", 70, 70, heavy, "shots_ice_trail");

        // Add returns the component it was given, so the field holds the shot_lines and not the
        // object around it.
        b.lines = new SceneObject("lines", b.Object) { Position = new(0, 0, -900) }.Add(new shot_lines { Color = Color.Hex("#d8f2ff") });

        // An empty picture name makes attack skip the sprite: burning ground shows through its
        // particles alone.
        shot(b.fire_walk_obj, fire_ground_walk, "", 120, 50, area, "ground_fire");
        // The mine is a shot with two more children. Its own capsule is small and on the light
        // layer, and the wide blast is a separate object with its own name on the heavy layer.
        bullet_script mine = shot(b.bomb_mine_obj, "bomb_mine", "thrown/mine", 70, 40);
        mine.mine_red_icon_obj = hidden(sprite(mine.Object, "mine_on", "effects/thrown/mine_on", 0, 0, 0, 0).Object);
        mine.mine_red_icon_obj.Order = 1;
        // Hidden, so that the blast touches nobody until it is shown; the body of the mine can be
        // met before that.
        mine.bomb_mine_col_obj = hidden(collider(mine.Object, bomb_mine_col, heavy, Collider.Circle(effect_skill_script.bomb_reach)));

        // Builds the template, hands it to the pool and returns its script, which lets the mine go
        // on adding children. Such additions belong in this layout, before copies of the template
        // are made.
        bullet_script shot(projectile_pool<bullet_script> pool, string name, string picture, float width, float height, int layer = light, string trail = "")
        {
            pool.template = attack(templates, name, layer, picture, trail);
            return straight(pool.template, Collider.Capsule(width, height));
        }
    }

    /// <summary>
    /// Expects a place made by attack, because it reads the picture child. The collider is live at
    /// once, and in spite of the field's name it may have any shape: shots and rockets pass
    /// capsules.
    /// </summary>
    static bullet_script straight(SceneObject place, Collider shape)
    {
        bullet_script bullet = place.Add<bullet_script>();
        bullet.my_obj = picture_of(place);
        bullet.my_CircleCollider2D = place.Add(shape);
        return bullet;
    }

    /// <summary>A rocket touches with its body and hurts with its blast, which monsters know by its own name.</summary>
    static void rokets_layout(bullet_manager b)
    {
        // The arrays must already have their length, as only their elements are filled. Object
        // names count from 1, so element 0 is called roket_1.
        for (int i = 0; i < b.bullet_roket_obj.Length; i++) b.bullet_roket_obj[i] = rocket($"roket_{i + 1}", "rocket", roket, effect_skill_script.roket_reach);
        for (int i = 0; i < b.bullet_roket_obj_big_add.Length; i++) b.bullet_roket_obj_big_add[i] = rocket($"roket_add_{i + 1}", "rocket", roket, effect_skill_script.roket_reach);
        b.bullet_roket_big = rocket("roket_big", "rocket_big", roket, effect_skill_script.great_reach);
        // Drone rockets carry blast names of their own, which keeps their hits distinct from those
        // of the other rockets, which all use roket.
        b.bullet_roket_obj_drone = rocket("roket_drone", "rocket_drone", rocket_col_drone, effect_skill_script.drone_reach);
        b.bullet_roket_obj_drone_101 = rocket("roket_drone_101", "rocket_drone", rocket_col_drone_101, effect_skill_script.drone_reach);

        // The body has the name passed in and the light layer; the child has the blast name and
        // the heavy layer. A new kind of rocket therefore needs a blast name that the receiving
        // side knows.
        bullet_script rocket(string name, string picture, string blast, float reach)
        {
            // The body capsule is the same for each rocket, the big one included; only the radius
            // of the blast differs.
            bullet_script bullet = straight(attack(b.Object, name, light, $"shot/{picture}", "smoke_trail"), Collider.Capsule(90, 34));
            // The blast is a child, so it goes where the rocket goes, and stays hidden until the
            // rocket has to burst.
            bullet.roket_col_obj = hidden(collider(bullet.Object, blast, heavy, Collider.Circle(reach)));
            return bullet;
        }
    }

    // ---- what is thrown or sent on a curve

    static void thrown_layout(SceneObject templates, bullet_manager b)
    {
        // The collider wakes where it lands: its radius is that of the blast.
        b.bomb_obj.template = thrown(dynamite, "thrown/bomb_1", effect_skill_script.bomb_reach, heavy).Object;
        // The pool wants the scene object while thrown returns the script, hence the Object at the
        // end of these rows.
        b.dynamite_obj.template = thrown(dynamite_skill, "thrown/dynamite", effect_skill_script.dynamite_reach, heavy).Object;
        b.ice_bomb_obj.template = thrown(ice_bomb, "thrown/ice_bomb", 170, heavy).Object;
        // Radius 0 leaves this attack with a collider that has no extent, so the throwing script
        // still finds one in its field.
        b.robot_fire_mi.template = thrown("robot_fire_mi", "thrown/fire_missile", 0, area, "smoke_trail").Object;
        // Not pooled: the field keeps the script of this one bomb, so the bomb itself is used and
        // has to be inactive until it is thrown.
        b.bullet_throw_script_bind_bomb_1 = thrown(binding_bomb, "thrown/bomb_3", 280, area);
        b.bullet_throw_script_bind_bomb_1.Object.Active = false;

        // The picture child holds the legs and the gun is a second child, so the gun can turn
        // while the legs stand still. The orders put the shadow at -1, the legs between and the
        // gun at 1.
        bullet_throw_script turret = thrown("turret", "shots_turret/legs", 0, area);
        turret.turret_rotation_obj = new("gun", turret.Object) { Position = new(0, 34, 0), Order = 1 };
        sprite(turret.Object, "shadow", "effects/basic/shadow", 0, -2, 70, 22, Color.Black.WithAlpha(0.4f)).Object.Order = -1;
        turret.turret_rotation_obj.Add(new Sprite("effects/shots_turret/gun"));
        b.turret_obj.template = turret.Object;

        // Potions touch nobody; the shock bomb touches only while it darts.
        b.bullet_micro.template = homing("bullet_micro", "shot/micro", 34, "");
        // The third value is a diameter: 44 gives a collider with a radius of 22.
        b.bullet_micro_big.template = homing("bullet_micro_big", "shot/micro_big", 44, "bullet_trail");
        b.bullet_micro_big_skill.template = homing("bullet_micro_skill", "shot/micro_skill", 44, "bullet_trail");
        b.bullet_heal.template = homing("bullet_heal", "thrown/potion", 0, "shots_heal_trail");
        b.shock_bomb_obj.template = homing("shock_bomb", "thrown/shock_bomb", 44, "");
        // Collider and particles share one hidden object, so showing it wakes the blast and starts
        // the burst together. Its radius of 150 is far above the 22 of the bomb's own collider.
        SceneObject burst = collider(b.shock_bomb_obj.template, shock_bomb_col, heavy, Collider.Circle(150));
        burst.Add(new Particles("shock_burst") { PlaysWhenShown = true });
        b.shock_bomb_obj.template.Get<bullet_homing_script>()!.my_particle_obj = hidden(burst);

        // Radius and layer describe the landing, not the flight, because throwable switches the
        // collider off.
        bullet_throw_script thrown(string name, string picture, float radius, int layer, string trail = "") =>
            throwable(attack(templates, name, layer, picture, trail), Collider.Circle(radius));

        SceneObject homing(string name, string picture, float size, string trail)
        {
            SceneObject place = attack(templates, name, light, picture, trail);
            bullet_homing_script missile = place.Add<bullet_homing_script>();
            missile.my_obj = picture_of(place);
            missile.my_CircleCollider2D = place.Add(Collider.Circle(size / 2));
            // Size 34 gives radius 17 and a live collider; size 0, as for the potion, gives a
            // collider that exists but is off, so the field is never left empty.
            missile.my_CircleCollider2D.Enabled = size > 0;
            return place;
        }
    }

    /// <summary>
    /// Adds the throwing script to a place made by attack. With a shape, the collider is stored and
    /// switched off, to be woken later. With null, nothing is stored, and the caller puts a
    /// collider where it needs one, on a child or on the place itself.
    /// </summary>
    static bullet_throw_script throwable(SceneObject place, Collider? shape)
    {
        bullet_throw_script attack = place.Add<bullet_throw_script>();
        attack.my_obj = picture_of(place);
        // Attacks made without a picture, such as the doctor's shock, have no sprite to be found
        // here.
        attack.my_SpriteRenderer = attack.my_obj.Get<Sprite>();
        if (shape == null) return attack;

        attack.my_CircleCollider2D = place.Add(shape);
        shape.Enabled = false;
        return attack;
    }

    // ---- what is swung, circles or falls

    static void swung_layout(SceneObject templates, bullet_manager b)
    {
        // The same builder serves a pool template and, below, a single object under the manager
        // that stays inactive until used.
        b.axe_GameObject.template = axes(templates, "axe", 30).Object;
        b.axe_all_axe_rotation = axes(b.Object, "axe_all", 36);
        b.axe_all_axe_rotation.Object.Active = false;

        // The offset moves the capsule 40 to the side of the pivot, so it covers the bat and not
        // the hand. Both bats share the touch name bat_col; the waves have another.
        b.bullet_baseball_script_1 = bat("bat", bat_col, "thrown/bat_0", Collider.Capsule(70, 150, new(40, 0)));
        b.bullet_baseball_script_big_1 = bat("bat_big", bat_col, "thrown/bat_0", Collider.Capsule(90, 190, new(45, 0)));
        for (int i = 0; i < b.base_wave.Length; i++) b.base_wave[i] = bat($"bat_wave_{i + 1}", bat_wave_col, "thrown/bat_wave", Collider.Capsule(40, 120, new(10, 0)));
        for (int i = 0; i < b.bullet_doctor_shock.Length; i++)
        {
            // Passing the circle through throwable means that it starts disabled, unlike the
            // strikes of the doctor's skill in skill_areas_layout.
            b.bullet_doctor_shock[i] = throwable(attack(b.Object, bullet_doctor_shock_col, area), Collider.Circle(90));
            b.bullet_doctor_shock[i].my_ParticleSystem = particles(b.bullet_doctor_shock[i].Object, "shots_strike", 0, 0);
        }

        bullet_throw_script shard = throwable(attack(templates, bullet_ice_gun_big_shard, heavy, "ice/shard"), Collider.Circle(60));
        shard.my_ParticleSystem = particles(shard.Object, "ice_burst", 0, 0);
        b.bullet_ice_shard_obj.template = shard.Object;

        // The roll itself has no collider. Its child carries the touch name, the heavy layer, the
        // circle, the sprite and the trail, so these move as one.
        bullet_throw_script roll = throwable(attack(templates, "fire_roll", area), null);
        roll.fire_big_obj = collider(roll.Object, bullet_fire_gun_big_roll, heavy, Collider.Circle(50));
        roll.fire_big_obj.Add(new Sprite("effects/thrown/fire_roll"));
        roll.my_ParticleSystem = particles(roll.fire_big_obj, "shots_fire_trail", 0, 0);
        b.fire_roll_obj.template = roll.Object;

        b.bullet_ratget_circle = sprite(b.Object, "target_circle", "effects/mark/circle", 0, 0, 190, 190, Color.White.WithAlpha(0.35f)).Object;
        b.defense_area_shot_obj = hidden(collider(b.Object, defense_area_col_hit, area, Collider.Circle(110)));
        // The ring is drawn 220 wide, twice the radius of 110, so the picture shows the true
        // reach; change both together.
        b.defense_area_shot_obj.Add(new Sprite("effects/basic/ring") { Size = new(220, 220), Color = beam_blue });
        b.micro_skill_all_down_obj = hidden(new SceneObject("micro_skill_all_down", b.Object));
        b.micro_skill_all_down_ParticleSystem = particles(b.micro_skill_all_down_obj, "shots_all_down", 0, 0);
        // Not hidden by itself: it wakes with its hidden parent. The area is 880 wide and 440
        // high.
        b.micro_skill_all_down_col_obj = collider(b.micro_skill_all_down_obj, "all_down_col", area, ground_circle(880));

        bullet_throw_script bat(string name, string touch, string picture, Collider shape)
        {
            SceneObject place = attack(b.Object, name, area, picture);
            bullet_throw_script swing = throwable(place, null);
            // The picture child takes over the touch name and the layer, because it gets the
            // collider below. That way the touching shape swings with the picture.
            swing.bat_sprite_obj = picture_of(place);
            (swing.bat_sprite_obj.Name, swing.bat_sprite_obj.Layer) = (touch, area);
            // Added here and not by throwable, so this collider stays enabled; the inactive place
            // is what keeps the bat from hitting.
            swing.my_CircleCollider2D = swing.bat_sprite_obj.Add(shape);
            place.Active = false;
            return swing;
        }

        // Does not go through attack, as there are five pictures and not one, so it sets the
        // position below the stage itself. The arms get no position here.
        static axe_rotation axes(SceneObject parent, string name, float radius)
        {
            const int arms = 5;
            var place = new SceneObject(name, parent) { Position = off_stage };
            axe_rotation axe = place.Add<axe_rotation>();
            // ToArray is needed: a bare Select would build new objects each time it is read. Both
            // arrays keep the same order, so index i means the same arm in each.
            axe.axe_obj_col = Enumerable.Range(0, arms).Select(_ => collider(place, axe_obj_col, area, Collider.Circle(radius))).ToArray();
            axe.axe_obj_SpriteRenderer = axe.axe_obj_col.Select(col => new SceneObject("picture", col).Add(new Sprite("effects/thrown/axe_1"))).ToArray();
            place.Add(new axe_arc { axe = axe, Color = Color.Hex("#ffe9b8") });
            return axe;
        }
    }

    // ---- numbers, flashes, explosions

    static void numbers_layout(damage_script numbers)
    {
        // Small letters at a large scale: the swelling adds to the scale, so it is gentler, and never turns the label over.
        numbers.damage_num_obj = new("damage_num", numbers.Object) { Scale = new(3), Order = 100 };
        // Size 12 at a scale of 3 shows like size 36 while the number is at rest.
        Label text = numbers.damage_num_obj.Add<Label>();
        text.FontSize = 12;
        text.IsOnTop = true;
        numbers.damage_num_obj.Add<damage_num_script>().damage_text = text;
    }

    static void flashes_layout(effect_script_1 effects)
    {
        effects.bullet_flash = new(effects.Object, "hit_flash", 20);
        effects.monster_bullet_green = new(effects.Object, "green_splash", 5);
    }

    static void explosions_layout(effect_skill_script effects)
    {
        effects.ground_bomb = new(effects.Object, "ground_bomb", 20);
        effects.scorch = new(effects.Object, "scorch", 16);
        effects.ground_ice = new(effects.Object, "ground_ice", 10);
        effects.bind_bomb = new(effects.Object, "bind_bomb", 3);
        effects.roket_big_hit = new(effects.Object, "rocket_big_hit", 1);
        effects.man_damage = new(effects.Object, "man_hit", 6);
        effects.man_dash = new(effects.Object, "dash_dust", 6);
        effects.heal_skill = new(effects.Object, "heal_area", 1);

        // Two steps must come before fill: the patch is finished and made inactive, and it is set
        // as the template that the pool fills itself from.
        bullet_throw_script patch = throwable(attack(effects.Object, robot_redbull_mi_ground, area), Collider.Capsule(170, 80));
        patch.my_ParticleSystem = particles(patch.Object, "ground_fire", 0, 0);
        patch.Object.Active = false;
        effects.robot_redbull_ground_fire_obj.template = patch.Object;
        effects.robot_redbull_ground_fire_obj.fill(effects.Object);

        effects.roket_all_set = new("roket_all_set", effects.Object);
        for (int i = 0; i < effects.roket_all_obj.Length; i++)
        {
            // Rocket and blast are hidden separately, so showing the rocket does not set off its
            // blast. The loop runs over roket_all_obj, and roket_all_col must be at least as long.
            SceneObject rocket = effects.roket_all_obj[i] = hidden(attack(effects.roket_all_set, $"roket_fly_{i + 1}", light, "shot/rocket", "smoke_trail"));
            rocket.Rotation = -45;
            effects.roket_all_col[i] = hidden(collider(rocket, roket, heavy, Collider.Circle(effect_skill_script.barrage_reach)));
        }
    }

    // ---- skills

    static void skill_areas_layout(game_manager game, effect_skill_script effects)
    {
        (effects.groggy_circle_obj, effects.groggy_circle_col_obj) = circle("groggy_circle", "shots_stun_circle", down_circle_col, 760);
        (effects.redbull_skill_obj, effects.redbull_skill_col_obj) = circle("redbull_circle", "shots_fire_circle", down_col_rebull_skill, 760);
        (effects.flame_skill_obj, effects.flame_fire_col_obj) = circle("flame_skill_set", "flame_skill", flame_skill, 620);
        // Child 0 is the particle object, because circle adds it before the collider.
        effects.flame_skill_ParticleSystem = effects.flame_skill_obj.Children[0].Get<Particles>()!;
        // Only the particles are enlarged; the colliders beside them keep their width of 620.
        effects.flame_skill_ParticleSystem.Object.Scale = new(1.7f);
        // A second area of the same size under another name. It is live as soon as the skill
        // object is shown, while the burning one stays hidden until it is switched on.
        effects.flame_push_col_obj = collider(effects.flame_skill_obj, push_col, area, ground_circle(620));

        const float beam_length = 1300, beam_height = 90;
        // The box is centred at 1300 / 2 + 60 = 710, so the beam reaches from 60 to 1360 and
        // starts clear of the shooter.
        effects.plasma_skill_obj = collider(effects.Object, plasma_skill_col, area, Collider.Box(beam_length, beam_height, new(beam_length / 2 + 60, 0)));
        // Same centre and length as the box, but 90 * 1.6 = 144 high, so the glow reaches past the
        // part that hurts.
        sprite(effects.plasma_skill_obj, "beam", "effects/lightning/beam", beam_length / 2 + 60, 0, beam_length, beam_height * 1.6f, beam_great).Object.Add<beam_swell>();
        particles(effects.plasma_skill_obj, "shots_beam", 70, 0).PlaysWhenShown = true;

        for (int i = 0; i < effects.elect_doctor_skill.Length; i++)
        {
            bullet_throw_script strike = effects.elect_doctor_skill[i] = throwable(attack(effects.Object, bullet_doctor_shock_col, area), null);
            // Added after throwable was given null, so the circle is enabled from the start and
            // the script's collider field is not set by this layout.
            strike.Object.Add(Collider.Circle(190));
            strike.my_ParticleSystem = particles(strike.Object, "shots_thunder", 0, 0);
        }

        effects.laser_skill_set_obj = new("laser_skill_set", effects.Object);
        for (int i = 0; i < effects.laser_skill.Length; i++)
        {
            effects.laser_skill[i] = throwable(attack(effects.laser_skill_set_obj, laser_col_skill, area, "shot/plasma_split", "shots_plasma_trail"), null);
            effects.laser_skill[i].Object.Add(Collider.Circle(34));
            effects.laser_skill[i].Object.Active = false;
        }

        // Hangs on the first man and so follows him; man_1_obj must exist by now. The loop runs
        // for -1 and 1 only, placing balls at -130 and 130.
        effects.around_ball_man_1 = new("bullet_around", game.man_1_obj) { Position = new(0, body_middle, 0) };
        for (int side = -1; side <= 1; side += 2)
            collider(effects.around_ball_man_1, around_obj, area, Collider.Circle(30)).Add(new Sprite("effects/shot/robot_ball")).Object.X = 130 * side;

        (SceneObject circle, SceneObject col) circle(string name, string effect, string touch, float width)
        {
            SceneObject place = new(name, effects.Object) { Active = false };
            // Must stay the first child, since the flame skill fetches its particles by position.
            // The collider is hidden on its own, so the effect can be seen before the area hurts.
            particles(place, effect, 0, 0).PlaysWhenShown = true;
            return (place, hidden(collider(place, touch, area, ground_circle(width))));
        }
    }

    /// <summary>The street is seen from the side: a circle on it is half as high as wide.</summary>
    static Collider ground_circle(float width) => Collider.Capsule(width, width / 2);

    /// <summary>In a ring around the shot stick; the rules say where, by their number.</summary>
    static void skill_buttons_layout(Canvas controls, skill_manager skills)
    {
        const float size = 104;
        Element ring = controls.Group("skills", -190, 150, anchor: Anchor.BottomRight);
        // Slot 0 gets no button; the numbers from 1 on are also the key captions and the argument
        // of the click.
        for (int slot = 1; slot < skills.skill.Length; slot++)
        {
            skill_button skill = skills.skill[slot];
            Button button = ring.Button($"skill_{slot}", "ui/stick/skill", null, 0, 0, size, size);
            // The slot is handed over with the click, so one handler serves all the buttons.
            button.Bind(skills.skill_btn_click, slot);
            skill.place = button;
            skill.obj = hidden(button.Object);
            skill.man_icon = button.Image("face", "icons/faces/00", 0, 0, size * 0.72f, size * 0.72f);
            skill.man_icon.KeepsShape = true;
            skill.cool_icon = button.Image("cool", "ui/stick/cooldown", 0, 0, size, size);
            skill.cool_icon.FillKind = FillKind.Clockwise;
            skill.cool_text = button.Label("time", "", 0, 0, size, 40, 28);
            skill.dead_mark = hidden(button.Image("dead", "icons/symbol/close", 0, 0, size * 0.7f, size * 0.7f).Object);
            (string name, Key pad) = slot switch { 1 => ("X", Key.PadX), 2 => ("Y", Key.PadY), _ => ("B", Key.Back) };
            // Digit keys follow each other, so slot 3 gives D1 + 2 = D3. Any slot after the second
            // would get the same pad key, B.
            key_cap(button, slot.ToString(), name, Key.D1 + (slot - 1), pad);
            button.TakesFocus = false;
        }
    }
}
