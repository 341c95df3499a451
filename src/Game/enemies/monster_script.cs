using static Game.monster_manager;

namespace Game;

/// <summary>
/// One monster of any kind: the 200 of the pool, bosses, elites and special monsters. Its kind is the skin name of its
/// skeleton. The same object comes into battle again and again; each set-up begins a new life.
/// </summary>
public sealed partial class monster_script : SceneScript
{
    const float blow_ahead = 0.1f;                           // in shares of the monster's scale
    const int fire_look = 1;                                 // picture of the bullets

    // ---- its body, set by the scene

    public SceneObject monster_skel_obj = null!, hp_bar_obj = null!, hp_bar_black_obj = null!, ice_obj = null!, hit_col_1_obj = null!;
    public Skeleton monster_SkeletonAnimation = null!;
    public Collider my_BoxCollider2D = null!, hit_col_1_Collider = null!;
    public Sprite ice_SpriteRenderer = null!;
    public Particles hit_blood_ParticleSystem = null!, hit_blood_ParticleSystem_2 = null!, dash_ParticleSystem = null!, red_beam_ParticleSystem = null!;
    public Particles ice_awake_ParticleSystem = null!, fire_ParticleSystem = null!, shock_ParticleSystem = null!;

    /// <summary>Hurts whom a boss runs over; ordinary monsters have none.</summary>
    public SceneObject? body_col_obj;

    // ---- what it is

    public long monster_hp_max, monster_hp_now;
    long hp_chk_15, hp_chk_30;

    /// <summary>Height at which the monster's numbers are shown.</summary>
    public int my_size_y = 300;

    /// <summary>A boss or one of the special monsters; the second flag is for true bosses only.</summary>
    public bool boss_monster_bool, monster_hp_boss_chk_bool;
    public bool elite_monster_bool;

    /// <summary>It attacks from afar, so that touching a hunter does not matter to it.</summary>
    public bool attack_long_monster_chk_bool;
    int attack_range_long_int, monster_bullet_sprite_int;

    float move_speed = 100;
    bool zombie_run_bool;
    Vector3 left_look, right_look;

    // By name, which never changes.
    bool is_boss_object, is_elite_object, is_bigworm_object;

    // By kind and stage, compared once at set-up and not in every step.
    bool is_bigworm, is_worm_stage, is_lava_stage, is_gate_stage, is_driving_stage;

    static SceneObject man_1_obj => game.man_1_obj;
    static bool leader_lives => leader.hp_now >= 1;

    static bool is_battle_left => game_state is states.home or states.battle_out or states.select_player or states.map or states.zone_team_lv;

    string animation => monster_SkeletonAnimation.Current();
    bool is_alive => monster_hp_now >= 1;

    /// <summary>Knocked down, frozen or shocked.</summary>
    bool is_helpless => groggy_bool || ice_ing_bool || shock_bool;

    public override void Created()
    {
        is_boss_object = Object.Name is "monster_boss" or "monster_boss_2";
        is_elite_object = Object.Name.Contains("monster_elite");
        is_bigworm_object = Object.Name.Contains("monster_big_worm");
    }

    // ---- set-up

    /// <summary>Begins a new life at a place: kind, hit points, speed and behaviour.</summary>
    public void monster_hp_first_set(Vector3 pos)
    {
        StopRoutines();                                      // a fading body must not hide its successor
        monster_spawn_int++;
        Object.Position = pos;
        stage_remember(map_script.map_select_string);
        kind_choose();
        life_reset();
        body_set();
        Object.Active = true;

        hp_set();
        look_set();
        looks_fit();
        behaviour_start();
    }

    void stage_remember(string stage)
    {
        is_worm_stage = stage == "monster_worm";
        is_lava_stage = stage == "monster_big_lava";
        is_gate_stage = stage == "monster_gate";
        is_driving_stage = stage is "car_front" or "car_gold";
    }

    void kind_choose()
    {
        monster_manager manager = game.game_manager_monster_manager;
        bool is_first_lesson = tutorial_script.tutorial_bool && game.tutorial_chk_int == 0;
        string kind = is_first_lesson ? Object.Name switch { "0" => "zombie_01", "1" => "zombie_05", "2" => "zombie_09", "3" => "zombie_10", "4" => "zombie_07", _ => "" } : "";

        if (kind != "") monster_figures.set(monster_SkeletonAnimation, kind);
        else if (is_boss_object) manager.boss_skeleton_select(monster_SkeletonAnimation);
        else if (is_bigworm_object) monster_figures.set(monster_SkeletonAnimation, "bigworm");
        else if (is_gate_stage) monster_figures.set(monster_SkeletonAnimation, "mold");
        else manager.monster_skin_select(monster_SkeletonAnimation);
        is_bigworm = monster_SkeletonAnimation.SkinName == "bigworm";
    }

    void life_reset()
    {
        escape_bool = jump_bool = overlap_col_chk_bool = false;
        wall_lock_x = wall_lock_y = pos_x_lock = pos_y_lock = 0;
        monster_over_lab_int = force_move_time = chk_pos_error = 0;
        jump_time = next_flash = next_jolt = 0;
        move_x = move_y = 1;

        boss_big_attack_bool = attack_bool = attack_ready_bool = touches_hunter = cri_bool = monster_die_bool = false;
        plasma_skill_overlap_bool = laser_overlap_bool_1 = laser_overlap_bool_2 = false;
        groggy_bool = ice_ing_bool = bind_bool = shock_bool = fire_ing_bool = damage_push_bool = damage_color_bool = false;
        pushes.Clear();
    }

    void body_set()
    {
        if (body_col_obj != null) body_col_obj.Active = false;
        ice_obj.Active = hp_bar_obj.Active = hit_col_1_obj.Active = false;
        hp_bar_black_obj.Scale = hp_bar_black_obj.Scale with { X = 0 };
        my_BoxCollider2D.Enabled = true;
        monster_SkeletonAnimation.Color = Color.White;
        monster_SkeletonAnimation.FillPhase = 0;
    }

    /// <summary>Hit points, speed, size and range.</summary>
    void hp_set()
    {
        string kind = monster_SkeletonAnimation.SkinName;
        monster_kind traits = monster_kind.of(kind);
        int growth = Math.Max(battle_mode.now.growth_set(), 1);     // comes first: modes have no zone

        role_set(kind, traits);
        if (is_ordinary) crowd_set(kind);
        pace_set(kind, traits);

        long hp = battle_mode.now.hp(this, hp_of_kind(kind, traits, growth));
        monster_hp_max = monster_hp_now = hp;
        hp_chk_15 = share(hp, 0.15f);
        hp_chk_30 = share(hp, 0.3f);
    }

    /// <summary>No boss and none of those that hold a stage of their own.</summary>
    bool is_ordinary => !boss_monster_bool && !is_bigworm;

    void role_set(string kind, monster_kind traits)
    {
        elite_monster_bool = is_elite_object;
        monster_hp_boss_chk_bool = kind.Contains("boss");
        boss_monster_bool = monster_hp_boss_chk_bool || kind is "bigworm" or "mold" or "big_larva";
        attack_long_monster_chk_bool = traits.range > 0;
        if (attack_long_monster_chk_bool) attack_range_long_int = traits.range;
        if (attack_long_monster_chk_bool || boss_monster_bool) monster_bullet_sprite_int = fire_look;
        zombie_run_bool = false;
    }

    void crowd_set(string kind)
    {
        ran_int = Rng.Range(0, 5);
        zombie_run_bool = ran_int <= 2;
        crowd_side = new(Rng.Range(-1f, 1f), Rng.Range(-1f, 1f));
        bool is_worm = kind == "worm_01";
        my_BoxCollider2D.Size = is_worm ? new(0.3f, 0.25f) : new(0.4f, 0.4f);
        my_BoxCollider2D.Offset = new(0, is_worm ? 0.05f : 0.25f);
        // The blow reaches whomever the body touches, and a little farther ahead.
        hit_col_1_Collider.Size = my_BoxCollider2D.Size + new Vector2(2 * blow_ahead, blow_ahead);
        hit_col_1_Collider.Offset = my_BoxCollider2D.Offset + new Vector2(blow_ahead / 2, 0);
    }

    void pace_set(string kind, monster_kind traits)
    {
        if (kind != "big_larva")
        {
            move_speed = zombie_run_bool ? traits.run : traits.walk;
            my_size_y = traits.size;
            hp_bar_obj.Position = new(traits.bar, 0);
        }
        move_speed = battle_mode.now.speed_grown(move_speed);
        if (elite_monster_bool) move_speed *= 0.8f;
    }

    /// <summary>A product with a fraction is cut to a whole number at every step.</summary>
    long hp_of_kind(string kind, monster_kind traits, int growth)
    {
        int cleared = clear_map_int, time = ui_script.battle_time_int, zone = zone_now_int, hp_times = battle_mode.now.hp_times;
        long hp = hp_times * (zone + growth + 8);

        if (monster_hp_boss_chk_bool)
        {
            // Up to 1000 seconds a boss is as strong as on a map with 50 cleared cells, from 1201 on as with 60.
            if (time is <= 999 or >= 1201) hp = hp_times * (zone + (time <= 999 ? 50 : 60) * (zone + 7) + 8);
            hp = share(battle_mode.now.boss_hp(hp), by_zone(1, 0.1f, 0.25f, 0.5f, 0.8f, 1.1f));
        }
        else if (is_bigworm) hp = hp * (share(cleared, 1.5f) + 20) + 200;
        else if (kind == "mold") hp = hp * (share(cleared, 1.5f) + 50) + 500;
        else if (kind == "big_larva") hp = hp * (share(cleared, 1.5f) + 80) + 1500;
        else if (!elite_monster_bool) hp *= traits.hp_times;

        return elite_monster_bool ? hp * battle_mode.now.elite_hp_times : hp;
    }

    void look_set()
    {
        left_look = new(-1, 1, 1);
        right_look = is_gate_stage ? left_look : Vector3.One;            // the gate never turns round
        if (is_gate_stage) special_body(new(0.5f, 0.5f), 0.3f, 0.72f);
        else if (is_lava_stage) special_body(new(0.7f, 0.4f), 0.2f, 0.6f);

        monster_skel_obj.Scale = left_look;
        hp_bar_obj.Scale = Object.Name == "monster_boss" ? Vector3.Zero : new(boss_monster_bool ? 2 : 1, 1, 1);       // his own stands at the top
        monster_SkeletonAnimation.ClearTracks();
        monster_SkeletonAnimation.Set(0, "idle", loop: true);
    }

    void special_body(Vector2 size, float height, float bar)
    {
        boss_monster_bool = true;
        my_BoxCollider2D.Size = size;
        my_BoxCollider2D.Offset = new(0, height);
        hp_bar_obj.Position = new(0, bar, 0);
    }

    void behaviour_start()
    {
        StartRoutine(overlap_col_chk_bool_corou());
        switch (monster_SkeletonAnimation.SkinName)
        {
            case "bigworm":
                StartRoutine(ai_start_bigworm());
                break;
            case "mold":
                StartRoutine(ai_start_monster_gate());
                break;
            case "big_larva":
                StartRoutine(ai_start_monster_big_larva());
                StartRoutine(move_start_corou());
                break;
            default:
                StartRoutine(move_start_corou());
                StartRoutine(move_speed_corou());
                break;
        }
    }

    // ---- coming back into play

    /// <summary>Begins a new life just outside the screen.</summary>
    public void monster_new_spawn()
    {
        const float above = 950, below = -980;               // the picture never shows that much of the arena
        float camera_y = game.camera_obj.Y, x, y;
        // A street is seen from kerb to kerb: there everybody comes from its ends.
        if (!battle_mode.now.is_arena || camera_y is >= -50 and <= 50 || Rng.Range(0, 3) != 0)
        {
            int offset = Rng.Range(-100, 100);
            x = offset > 0 ? sight.right + offset : sight.left + offset;
            y = Math.Clamp(Rng.Range(man_1_obj.Y - 500, man_1_obj.Y + 500), bg_manager.bg_limit_down, bg_manager.bg_limit_up);
        }
        else
        {
            x = game.camera_obj.X + Rng.Range(-1200, 1200);
            y = camera_y < 0 ? above : below;
        }
        if (map_script.map_select_string == "car_front") x = sight.right + 1000;
        monster_hp_first_set(new(x, y, y));
    }

    /// <summary>Moves a monster that fell behind or ran ahead to the other side of the screen; it stays what it is.</summary>
    /// <param name="dir">1 ahead of the camera, -1 behind it.</param>
    void monster_re_spawn(int dir)
    {
        if (is_worm_stage)
        {
            if (dir < 0) Object.Active = false;              // crawled out on the left
            return;
        }
        int distance = Rng.Range(1700, 2200);
        // The car only ever meets what lies ahead.
        float x = game.camera_obj.X + (map_script.map_select_string == "car_front" ? 2 : dir) * distance;
        float y = Rng.Range(bg_manager.bg_limit_down, bg_manager.bg_limit_up);
        Object.Position = new(x, y, y);
    }
}
