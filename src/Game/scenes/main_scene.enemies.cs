/*
 * Builds the hostile side of a battle and hands the references to the scripts that run it.
 * monster_layout is the entry: it fills the monster manager, then calls enemy_bullets and
 * boss_skills. The figures build on each other: boss starts from special, and special starts from
 * monster and replaces its body box. Boss attacks are made in pools of fixed size and start
 * inactive, so a skill has to pick one and switch it on. The monster manager must already be set
 * in the game manager, because its object becomes the parent of the monsters.
 */
namespace Game;

/// <summary>Everything hostile, made once: monsters with their scale of 300, so that their parts are placed in shares of it.</summary>
public static partial class main_scene
{
    /// <summary>
    /// Sizes below are multiplied by these: a box 0.4 wide covers 120 units on a common monster and
    /// 160 on an elite.
    /// </summary>
    const float monster_scale = 300, elite_scale = 400;

    static void monster_layout(SceneObject root, game_manager game)
    {
        monster_manager monsters = game.game_manager_monster_manager;
        SceneObject place = monsters.Object;
        monsters.monster_obj = monster(place, "monster").Object;
        // Counts from 1, so that the index equals the number in the name; slot 0 is not filled
        // here.
        for (int i = 1; i <= 5; i++)
        {
            monsters.elite_monster_script[i] = monster(place, $"monster_elite_{i}", elite_scale);
            monsters.monster_bigworm_script[i] = special(place, $"monster_big_worm_{i}", width: 0.5f, height: 0.8f);
        }
        monsters.boss_monster_script = boss(place, "monster_boss");
        monsters.boss_monster_script_2 = boss(place, "monster_boss_2");
        monsters.monster_gate_script = special(place, "monster_gate", width: 0.5f, height: 0.5f);
        monsters.monster_big_lava_script = special(place, "monster_big_lava", width: 0.7f, height: 0.4f);
        // Here the index starts at 0 while the names start at 1, so npc_1 is found at index 0. The
        // length of the array decides how many are made.
        for (int i = 0; i < monsters.npcnpc_script.Length; i++) monsters.npcnpc_script[i] = npc(place, $"npc_{i + 1}");

        new SceneObject("bind_chains", place) { Position = new(0, 0, -700) }.Add(new bind_chains());

        enemy_bullets(root);
        boss_skills(root);
        manager<boss_show>(root).lay_out(root.Canvas("boss", layers.battle - 1));
    }

    // ---- monsters

    static monster_script monster(SceneObject parent, string name, float scale = monster_scale)
    {
        SceneObject body = new(name, parent) { Tag = attack_names.monster_tag, Layer = attack_layers.monster, Scale = new(scale) };
        var monster = body.Add<monster_script>();
        // The offset is the middle of the box: 0.25 with a height of 0.4 covers 0.05 to 0.45,
        // which is 15 to 135 units above the feet at a scale of 300.
        monster.my_BoxCollider2D = body.Add(Collider.Box(0.4f, 0.4f, new(0, 0.25f)));

        SceneObject skeleton = monster.monster_skel_obj = new("monster_skel", body);
        monster.monster_SkeletonAnimation = skeleton.Add<Skeleton>();
        // Hangs on the skeleton's object and not on the body, so that it follows the figure when
        // that is turned or mirrored. Its middle lies 0.2 to the side, 60 units at a scale of 300.
        monster.hit_col_1_obj = blow(skeleton, attack_names.hit_col_1, Collider.Box(0.3f, 0.3f, new(0.2f, 0.15f)));
        monster.hit_col_1_Collider = monster.hit_col_1_obj.Get<Collider>()!;
        // blow gives back an active object, so the caller has to switch it off, or the strike
        // would be live from the start.
        monster.hit_col_1_obj.Active = false;

        monster.shadow_obj = shadow(body, 1, 1, 0.7f);
        monster.ice_obj = new("ice", body) { Order = 2, Active = false };
        monster.ice_SpriteRenderer = monster.ice_obj.Add<Sprite>();
        hp_bar(monster);

        monster.hit_blood_ParticleSystem = effect("blood", 0.2f);
        monster.hit_blood_ParticleSystem_2 = effect("blood_2", 0.2f);
        monster.dash_ParticleSystem = effect("dash_dust", 0);
        monster.red_beam_ParticleSystem = effect("red_beam", 0.2f);
        monster.ice_awake_ParticleSystem = effect("ice_awake", 0.2f);
        monster.fire_ParticleSystem = effect("monster_fire", 0.15f);
        monster.shock_ParticleSystem = effect("shock", 0.2f);
        return monster;

        // The height is a share of the body's scale too: 0.2 is 60 units on a common monster and
        // 80 on an elite. Order 3 lies between the ice at 2 and the life bar at 4.
        Particles effect(string name, float height) =>
            new SceneObject(name, body) { Position = new(0, height, 0), Order = 3 }.Add(new Particles(name));
    }

    /// <summary>
    /// Makes a separate object for the collider, because the layer belongs to the object and the
    /// body is on another one. The name is not free to choose: it tells the one who is hit what
    /// kind of blow it was.
    /// </summary>
    static SceneObject blow(SceneObject parent, string name, Collider shape)
    {
        SceneObject blow = new(name, parent) { Layer = attack_layers.monster_attack };
        blow.Add(shape);
        return blow;
    }

    /// <summary>
    /// small_bar uses three orders in a row, here 4 to 6. A width of 0.32 gives a height of 0.32 *
    /// 14 / 64 = 0.07, so at a scale of 300 the bar is 96 by 21 units.
    /// </summary>
    static void hp_bar(monster_script monster)
    {
        SceneObject bar = monster.hp_bar_obj = new("hp_bar", monster.Object) { Order = 4, Active = false };
        monster.hp_bar_black_obj = small_bar(bar, "red", width: 0.32f, order: 4);
        // The x scale of the cover is the lost share: 0 shows a full bar, and 0.25 would cover the
        // right quarter.
        monster.hp_bar_black_obj.Scale = new(0, 1, 1);
    }

    /// <summary>Bosses and special monsters keep the body that they get here.</summary>
    static monster_script special(SceneObject parent, string name, float width, float height)
    {
        monster_script special = monster(parent, name);
        special.my_BoxCollider2D.Size = new(width, height);
        // Half the height as offset puts the lower edge at the feet: a height of 0.8 reaches from
        // 0 to 0.8, or 240 units. Without this line the box would keep the middle at 0.25 that
        // monster gave it and sink into the ground.
        special.my_BoxCollider2D.Offset = new(0, height / 2);
        return special;
    }

    static monster_script boss(SceneObject parent, string name)
    {
        monster_script boss = special(parent, name, width: 0.6f, height: 0.8f);
        blow(boss.monster_skel_obj, attack_names.hit_col_boss, Collider.Box(0.4f, 0.4f, new(0.25f, 0.2f)));
        // At 0.7 this box is wider than the body's 0.6, so it stands out 0.05, or 15 units, on
        // either side. It is switched off until a skill needs it.
        boss.body_col_obj = blow(boss.Object, attack_names.boss_col, Collider.Box(0.7f, 0.25f, new(0, 0.3f)));
        boss.body_col_obj.Active = false;
        return boss;
    }

    static npc_script npc(SceneObject parent, string name)
    {
        // Lies on the layer of the monsters' attacks and carries no monster tag, so a search by
        // the monster layer or tag does not find it.
        SceneObject body = new(name, parent) { Layer = attack_layers.monster_attack, Scale = new(monster_scale) };
        var npc = body.Add<npc_script>();
        npc.my_BoxCollider2D = body.Add(Collider.Box(0.4f, 0.5f, new(0, 0.25f)));
        npc.my_skeletonAnimation = body.Add(new Skeleton { DataName = "npc", SkinName = "npc_01" });
        // The scale of 1/300 undoes that of the body, so that mark can be given plain units: a
        // height of 170 stays 170.
        npc.mark = mark(new("above", body) { Scale = new(1 / monster_scale) }, 170, 50, Color.Hex("#8dff7a"));
        return npc;
    }

    static void enemy_bullets(SceneObject root)
    {
        SceneObject pool = manager<monster_bullet_script>(root).Object;
        SceneObject bullet = new("monster_bullet_1", pool) { Tag = attack_names.monster_bullet_tag, Layer = attack_layers.monster_attack, Active = false };
        var fly = bullet.Add<monster_bullet_fly_script>();
        fly.this_SpriteRenderer = bullet.Add<Sprite>();
        fly.bullet_fly_effect = bullet.Add(new Particles("bullet_trail"));
        // A plain radius in units, since the bullet hangs on its own manager and not under a
        // scaled monster.
        bullet.Add(Collider.Circle(14));
    }

    // ---- what the bosses throw

    /// <summary>Hits those whose feet stand in a round mark, though their bodies rise above it.</summary>
    /// <param name="height">At which the blow comes down over the mark.</param>
    static Collider blow_in_mark(float mark, float height = 0) => Collider.Capsule(mark - 56, mark - 110, new(0, body_middle - height));

    static void boss_skills(SceneObject root)
    {
        var skills = manager<boss_skill_manager>(root);
        SceneObject place = skills.Object;
        skills.ground_red_line_script = pool(6, "ground_red_line", red_line);
        // Keeps the far ends in the same order as the lines, so one index serves both arrays. It
        // must follow the pool above and relies on red_line naming the child "end_pos"; with
        // another name Find would have nothing to give.
        skills.ground_red_line_end_pos = skills.ground_red_line_script.Select(line => line.Object.Find("end_pos")!).ToArray();
        skills.ground_red_circle_script = pool(20, "ground_red_circle", red_circle);
        skills.boss_2_shot_ParticleSystem = new(place, "explosion_small", 7);
        skills.mark_dust = new(place, "mark_dust", 14);
        // With PlaysWhenShown the burst needs no call of its own: activating the object starts it.
        skills.rock_particle_obj = pool(3, "rock_hit", name => hidden(name).Add(new Particles("rock_hit") { PlaysWhenShown = true }).Object);
        skills.moonster_big_col_obj = blow(place, attack_names.monster_big_col, blow_in_mark(boss_skill_manager.great_mark));
        skills.moonster_big_col_obj.Active = false;

        // The blow's middle is set at 60 - 30 = 30 above the stone, so it reaches a hunter's body
        // middle of 60 when the stone is still 30 above the mark.
        skills.boss_stone_bullet_obj = pool(3, attack_names.boss_col, name => thrown(name, "rock", 1.6f, blow_in_mark(boss_skill_manager.great_mark, height: 30)));
        skills.boss_2_shot_obj = pool(14, attack_names.boss_col, name => thrown(name, "shell", 1.2f, blow_in_mark(boss_skill_manager.dive_mark)));
        // Without a shape thrown leaves my_CircleCollider2D unset, so these shells do not hit by
        // themselves, and code that reads the field has to expect that.
        skills.boss_5_shot_obj = pool(14, "boss_5_shell", name => thrown(name, "shell", 1.5f));
        skills.boss_3_fly_obj = pool(14, "boss_3_shell", name => thrown(name, "shell", 1.3f));
        skills.boss_3_shot_obj = pool(3, "boss_3_shot", name => thrown(name, "shell", 1.6f, Collider.Circle(30)));
        // The picture's scale and the radius are both shares of the body's scale: at 300 they come
        // to 1.05 and 39 units.
        skills.boss_5_ball_obj = pool(5, attack_names.boss_col, name => thrown(name, "ball", 0.0035f, Collider.Circle(0.13f)));
        skills.boss_4_shot_obj = pool(5, attack_names.boss_col, name => thrown(name, "disc", 0.0042f, Collider.Circle(0.16f)));
        skills.boss_bullet_bomb_obj = pool(15, attack_names.boss_col, blast);

        // Inside this method the name hides the class's helper hidden: this one takes a name,
        // makes the object under the skill manager and puts it on the attack layer.
        SceneObject hidden(string name) => new(name, place) { Layer = attack_layers.monster_attack, Active = false };

        // Names are what the hunters know a blow by, so only the marks are numbered.
        static T[] pool<T>(int count, string name, Func<string, T> make) => Enumerable.Range(0, count).Select(_ => make(name)).ToArray();

        ground_red_script red_line(string name)
        {
            // Drawn along its own axis: a scale of 500 warns of 1500 units.
            const float length = 3, width = 0.25f;
            SceneObject line = hidden(name);
            var mark = line.Add<ground_red_script>();
            mark.my_SpriteRenderer = line.Add(new Sprite("effects/warning/line") { Size = new(length, width) });
            // The constructor hangs the point on the line, so the result can be dropped. As a
            // child it follows the line's turn and scale, and therefore stays at its tip.
            _ = new SceneObject("end_pos", line) { Position = new(length, 0, 0) };
            return mark;
        }

        ground_red_script red_circle(string name)
        {
            SceneObject circle = hidden(name);
            var mark = circle.Add<ground_red_script>();
            // With a size of one unit the object's scale is the diameter of the mark.
            mark.my_SpriteRenderer = circle.Add(new Sprite("effects/mark/disc") { Size = Vector2.One });
            mark.ring = circle.Add(new danger_ring());
            return mark;
        }

        boss_skill_obj_script thrown(string name, string picture, float size, Collider? hurts = null)
        {
            SceneObject body = hidden(name);
            var skill = body.Add<boss_skill_obj_script>();
            if (hurts != null) skill.my_CircleCollider2D = body.Add(hurts);
            // The picture gets a child of its own, so that its scale does not change the collider
            // on the body.
            skill.my_transform_obj = new("look", body) { Scale = new(size) };
            skill.my_transform_obj.Add(new Sprite($"effects/enemy/{picture}"));
            return skill;
        }

        boss_skill_obj_script blast(string name)
        {
            SceneObject body = hidden(name);
            var skill = body.Add<boss_skill_obj_script>();
            // The middle lies 60 - 50 = 10 above the blast's own place, since the blast goes off
            // near the ground.
            skill.my_CircleCollider2D = body.Add(blow_in_mark(boss_skill_manager.shell_mark, height: 50));
            skill.my_ParticleSystem = body.Add(new Particles("boss_blast"));
            return skill;
        }
    }
}
