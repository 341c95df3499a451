namespace Game;

/// <summary>
/// One of the six hunters of a battle. The object's name is the squad slot: "man_1" leads, "man_2" to "man_5" follow,
/// "man_6" is the guest that some squads bring along. A hunter with no hit points is dead until it is revived.
/// </summary>
public sealed partial class hunter_script : SceneScript
{
    const float shot_wait_least = 0.07f;
    const int heal_base = 10, heal_item_bonus = 20;
    public const int heal_per_supply = 5;
    const int first_dash_reach = 400;
    const float flame_reach = 250;

    public static readonly Vector3 left_look = new(-300, 300, 300), right_look = new(300, 300, 300);

    // ---- who it is

    /// <summary>Squad slot 1 to 6, which every shot carries to the damage.</summary>
    public int player_bullet_num;
    public string weapon_name = "";
    public int my_face_num, man_lv = 1;
    public int man_type_chk_int, weap_type_chk_int;
    public bool my_synergy_bool;

    public int hp_max, hp_now, hp_red_int_chk;
    public int my_def, my_avoid_rate;
    public float my_shot_wait_time, my_shot_wait_time_origin;
    public float my_heal_float, my_speed;
    public int range_plus_int;

    // ---- what it is doing

    public bool attack_bool, my_shot_enter_bool;
    public bool skill_bool, dash_bool;
    public bool groggy_bool, damage_push_bool, shot_push_bool, damage_color_bool;
    public bool monster_overlap_bool;
    public bool speed_atk_bool, moveup_bool, rage_bool, skill_buff_act_bool;

    /// <summary>Sides on which the way is barred: -1, 0 or 1, by the stage's limits and by walls.</summary>
    public int pos_x_lock, pos_y_lock, wall_lock_x, wall_lock_y;

    /// <summary>1 where a follower may walk on an axis, else 0.</summary>
    public float move_x, move_y;

    /// <summary>Aiming angles lie 180 degrees from the direction of fire; the other two are that direction.</summary>
    public float shot_angle, shot_angle_mod, shot_angle_drone;

    float my_bullet_start_y_pos;
    Vector3 shot_fire_vector_3;

    // ---- its body, set by the scene

    public SceneObject my_skel_obj = null!, player_col_obj = null!, push_col_obj = null!;
    public Skeleton my_SkeletonAnimation = null!;
    public SceneObject gun_point_angle = null!, gun_point = null!, dash_point_angle = null!, dash_point = null!;
    public SceneObject hp_bar_set_obj = null!, reload_bar_set_obj = null!, reload_bar_black_obj = null!;
    public SceneObject laser_obj = null!, laser_blue_obj = null!, laser_big_obj = null!, laser_double_obj = null!, laser_col_obj = null!, laser_col_double_obj = null!;
    public SceneObject fire_flame_obj = null!, fire_flame_push_col_obj = null!, man_flame_3way_obj = null!;

    /// <summary>What burns: the flame itself, then the two beside it.</summary>
    public readonly List<SceneObject> fire_col_obj = [], flame_looks = [];
    public SceneObject defense_area_obj = null!;

    public Particles shot_ParticleSystem_orange = null!, shot_ParticleSystem_blue = null!, shot_ParticleSystem_green = null!;
    public Particles shot_ParticleSystem_shotgun = null!, shot_ParticleSystem_roket = null!, shot_big_fire = null!, bullet_empty_ParticleSystem = null!;
    public Particles ground_smoke_ParticleSystem = null!, heal_ParticleSystem = null!, heal_revive_ParticleSystem = null!, skill_act_ParticleSystem = null!;
    public Particles rage_ParticleSystem = null!, speed_ParticleSystem = null!, item_speed_ParticleSystem = null!, flame_ParticleSystem = null!,
        item_power_ParticleSystem = null!;

    public Particles quick_ParticleSystem = null!;

    /// <summary>By caption: what a buff shows when it begins.</summary>
    public readonly Dictionary<string, Particles> signs = [];

    /// <summary>The muzzle flash of the hunter's kind.</summary>
    Particles shot_ParticleSystem = null!;

    int my_slot;
    bool is_leader => my_slot == 1;
    public bool faces_right => my_skel_obj.Scale.X > 0;

    /// <summary>The point one skeleton's width ahead, for whoever throws without a target.</summary>
    Vector3 ahead => Object.Position + new Vector3(my_skel_obj.Scale.X, 0, 0);

    public override void Created()
    {
        my_slot = Object.Name[^1] - '0';
        shot_ParticleSystem = shot_ParticleSystem_orange;
        beams_hide();
    }

    // ---- set-up

    /// <summary>Looks who stands in a squad slot, works out the stats, and publishes those that the damage reads by owner slot.</summary>
    public void hunter_state_set(int man_num)
    {
        inven_script sheet = game.inven_manager_inven_script;
        if (man_num is >= 1 and <= all_slots)
        {
            sheet.player_state_set(game.man_string[man_num]);
            my_face_num = skins.select_face_num;
            weapon_name = skins.select_player_name;
            player_bullet_num = man_num;
            skin_manager.man_power[man_num] = sheet.select_state_atk;
            skin_manager.man_boss_power[man_num] = sheet.select_state_boss_atk;
            skin_manager.man_cri_rate[man_num] = sheet.select_state_cri_rate;
            skin_manager.man_cri_power[man_num] = sheet.select_state_cri_atk;
            skin_manager.man_push_power[man_num] = skins.select_push_power;
            skin_manager.man_headshot_float[man_num] = sheet.select_state_headshot_rate;
            skin_manager.man_weap_type[man_num] = skins.select_weap_type_num;
        }

        hp_max = sheet.select_state_hp;
        my_def = sheet.select_state_def;
        my_shot_wait_time_origin = sheet.select_state_atk_speed;
        shot_wait_set();
        my_avoid_rate = skins.select_avoid_rate;
    }

    /// <summary>The gear may change while a speed-up runs, and a speed-up may run while the machine gun pours.</summary>
    public void shot_wait_set()
    {
        bool pours = my_synergy_bool && weapon_name == "man_machinegun";
        my_shot_wait_time = (pours ? shot_wait_least : MathF.Max(my_shot_wait_time_origin, shot_wait_least)) * (speed_atk_bool ? speed_atk_share : 1);
    }

    /// <summary>Makes the hunter ready for a battle. The hunter string of its slot is already the current one.</summary>
    public void hunter_set()
    {
        state_reset();
        hunter_state_set(my_slot);

        shot_angle = player_control_script.joystick_angle = player_control_script.joystick_angle_shot = 0;
        hunter_find_monster_script.target_monster_obj_Vector3 = new(Object.X + 100, 0, 0);

        kind_set();
        game.supply_manager_supply_script.synergy_man_chk(player_bullet_num);

        dash_point.Position = new(first_dash_reach, 0, 0);
        player_col_obj.Active = true;
        hp_red_int_chk = (int)(hp_max * 0.25f);
        hp_set();

        healer_set();
        if (!is_leader) man_pos_distance();

        if (player_control_script.driving_bool) my_SkeletonAnimation.Color = color_alpha_0;          // the squad rides in the car
        else if (weapon_name is "robot_micro" or "robot_circle" && game_state == states.battle) sounds.robot_play_1();

        range_set();
        if (Object.Active) StartRoutine(supply_chk_delay());
    }

    /// <summary>Ends whatever an earlier battle left running, so that no flag of it stays behind.</summary>
    void state_reset()
    {
        StopRoutines();
        pos_x_lock = pos_y_lock = wall_lock_x = wall_lock_y = 0;
        dash_bool = attack_bool = my_shot_enter_bool = skill_bool = false;
        groggy_bool = damage_push_bool = shot_push_bool = damage_color_bool = monster_overlap_bool = false;
        my_synergy_bool = moveup_bool = rage_bool = speed_atk_bool = skill_buff_act_bool = turret_start_corou_active_bool = false;
        reload_time_float = 0;
        beams_hide();
        push_col_obj.Active = hp_bar_set_obj.Active = reload_bar_set_obj.Active = defense_area_obj.Active = false;
    }

    void kind_set()
    {
        man_type_chk_int = skins.select_man_type_num;
        weap_type_chk_int = skins.select_weap_type_num;
        my_bullet_start_y_pos = skins.select_bullet_start_y_pos;
        shot_fire_vector_3 = skins.select_shot_fire_vector_3;
        gun_point_angle.Position = new(0, my_bullet_start_y_pos, 0);
        my_speed = 9 + 0.09f * supply_script.supply_plus_2_movespeed;

        my_SkeletonAnimation.DataName = skins.select_SkeletonDataAsset;
        my_SkeletonAnimation.SkinName = skins.select_skin_name;
        my_SkeletonAnimation.Rebuild();
        my_SkeletonAnimation.Color = Color.White;
        my_SkeletonAnimation.FillPhase = 0;

        bullet_empty_ParticleSystem.EffectName = weapon_name == "man_machinegun" ? "casing_belt" : "casing";
        shot_ParticleSystem = weapon_name switch
        {
            "robot_submachinegun" or "robot_micro" or "girl_icegun" or "man_doctor" or "girl_plasma" or "robot_bigdog" or "robot_circle" => shot_ParticleSystem_blue,
            "girl_heal" => shot_ParticleSystem_green,
            _ => shot_ParticleSystem_orange,
        };
    }

    void healer_set()
    {
        my_heal_float = heal_base + heal_per_supply * supply_script.supply_plus_6_heal;
        if (weapon_name != "girl_heal" || hp_now <= 0) return;

        if (supply_script.girl_heal_item_synergy_bool) my_heal_float += heal_item_bonus;
        // The first three slots have a skill button for it.
        if (Object.Active && my_slot > 3) StartRoutine(heal_target_chk_corou());
    }

    /// <summary>The beam and the flame grow with the hunter's level and the supplies.</summary>
    void range_set()
    {
        range_plus_int = 2 * Math.Clamp(man_lv - 1, 0, 4) + supply_script.supply_plus_8_bulletspeed;
        if (weapon_name == "animal_laser")
        {
            damage_script.animal_laser_num = player_bullet_num;
            laser_blue_obj.Active = true;
            laser_big_obj.Active = laser_double_obj.Active = false;
            laser_col_obj.Position = new(4, 0, 0);
            float size = 7 * range_plus_int + 60;
            laser_obj.Scale = new(size, size, 0);
        }
        else if (weapon_name == "man_flame")
        {
            float reach = 35 * range_plus_int + flame_reach;
            fire_flame_obj.Scale = new(reach, reach, 0);
            foreach (SceneObject look in flame_looks) look.Scale = new(reach / flame_reach);
            man_flame_3way_obj.Active = false;
        }
        else range_plus_int = 0;
    }

    /// <summary>Keeps the hit points within their maximum and shows them at the top of the screen.</summary>
    public void hp_set()
    {
        hp_now = Math.Min(hp_now, hp_max);
        float missing = hp_now < hp_max ? 1 - (float)hp_now / hp_max : 0;
        ui.top_hp_set(player_bullet_num, missing);
    }

    void beams_hide()
    {
        laser_obj.Active = fire_flame_obj.Active = fire_flame_push_col_obj.Active = false;
        beams_hurt(false);
    }

    /// <summary>Beams and flames strike anew whenever their colliders are switched on.</summary>
    void beams_hurt(bool on)
    {
        bool is_double = my_synergy_bool && supply_script.animal_laser_item_synergy_bool;
        laser_col_obj.Active = on && !is_double;
        laser_col_double_obj.Active = on && is_double;
        foreach (SceneObject fire in fire_col_obj) fire.Active = on;
    }
}
