using static Game.hunter_find_monster_script;

namespace Game;

/// <summary>
/// Steers the leader, from sticks, keys or by itself, and with it the squad; also moves the camera, brings the squad
/// onto the stage and drives the car.
/// </summary>
public sealed partial class player_control_script : SceneScript
{
    const float dead_zone = 0.15f, auto_aim_zone = 0.3f;
    const float start_share = 0.5f, firing_share = 0.6f, speed_rise = 300;
    const int last_kills = 9;                                // from here on the squad looks twice as far for the rest
    const int crowd = 5;
    const float crowd_radius = 130, mark_seconds = 0.6f;

    /// <summary>The leader is steered; <see cref="control_dir"/> is the side: -1, 0 or 1.</summary>
    public static bool control_enter_bool;
    public static int control_dir;

    /// <summary>The leader's speed in units a second; the followers copy it.</summary>
    public static float speed;

    /// <summary>The movement stick, and its angle 180 degrees from the way the leader goes.</summary>
    public static float horizon_joystick_float, vertical_joystick_float, joystick_angle;

    /// <summary>The squad fires.</summary>
    public static bool shot_btn_enter_bool;
    public static float horizon_joystick_float_shot, vertical_joystick_float_shot, joystick_angle_shot;

    /// <summary>Everybody aims at the nearest target instead of along the aiming stick.</summary>
    public static bool auto_shot_angle_bool;
    public static int shot_dir;

    /// <summary>1 while the leader is steered by the game.</summary>
    public static int auto_int;

    /// <summary>The squad rides in the car.</summary>
    public static bool driving_bool => game.map_manager_map_script.played_stage is "car_front" or "car_gold";

    // set by the scene
    public move_stick variableJoystick = null!;
    public shot_stick variableJoystick_shot = null!;
    public SceneObject find_monster_col_obj = null!, item_get_col_obj = null!, man_1_aim_obj = null!;
    public SceneObject leader_mark = null!;                  // tells where the leader is among the monsters that crowd him
    public SceneObject move_point = null!, move_point_2 = null!;
    public Collider item_get_col_CircleCollider2D = null!;
    public hunter_find_monster_script col_chk_monster_hunter_find_monster_script = null!;

    /// <summary>By slot: how far a follower may stray ahead of or behind the leader, and how far above it it walks.</summary>
    public readonly Vector2[] man_pos = new Vector2[all_slots + 1];

    float move_x, move_y, crowded_time;

    static bool leader_is_hindered => leader.dash_bool || leader.damage_push_bool || leader.groggy_bool;

    /// <summary>Nobody touches the movement stick, so auto-play may have it.</summary>
    bool auto_steers => auto_int == 1 && variableJoystick.Value == Vector2.Zero;

    /// <summary>After a clear the leader walks back to the middle of the street by itself.</summary>
    bool walks_home => ui_script.battle_clear_bool && game.map_manager_map_script.clear_text_obj.Active;

    public override void Created()
    {
        control_enter_bool = shot_btn_enter_bool = auto_shot_angle_bool = dash_cool_ing_bool = dash_ing_shot_btn_enter_bool = false;
        control_dir = shot_dir = auto_int = 0;
    }

    public override void FirstFrame()
    {
        leader.my_SkeletonAnimation.Set(0, "idle", loop: true);
        man_1_aim_obj.Active = false;
        variableJoystick.IsOnScreen = variableJoystick_shot.IsOnScreen = Input.UsesTouch;
        manual_play_obj_RectTransform.Object.Active = team_lv_up_alarm_obj_RectTransform.Object.Active = false;
    }

    // ---- every frame: the leader walks

    public override void Frame()
    {
        if (game_state is states.walk_start or states.car_start || ui.auto_front_shot_chk_bool) Focus.GiveWay();         // nothing to choose while the squad arrives
        if (game_state != states.battle) return;

        clicks_read();
        read_sticks();
        drawn_sticks_chk();
        if (driving_bool)
        {
            car_drive();
            return;
        }
        if (leader.hp_now < 1) return;

        if (!leader_is_hindered && (control_enter_bool || auto_int == 1 || walks_home)) step_to(leader.Object, speed);
        camera_mod_pos_speed = camera_rate();
        if (walks_home && MathF.Abs(leader.Object.Y) <= 10) ui.control_stop();
    }

    /// <summary>Goes toward the point ahead, each axis at its own pace.</summary>
    void step_to(SceneObject walker, float units_per_second)
    {
        Vector3 now = walker.Position, goal = move_point_2.WorldPosition;
        float way = units_per_second * Time.Delta;
        walker.Position = new(Ease.Step(now.X, goal.X, way * move_x), Ease.Step(now.Y, goal.Y, way * move_y), now.Y);
    }

    // ---- every physics step: where to, how fast, at whom

    public override void PhysicsStep()
    {
        if (game_state != states.battle)
        {
            hands_off();
            control_enter_bool = false;
            return;
        }

        read_sticks();
        camera_bands();
        bool has_target = shot_btn_enter_bool && find_monster_list.Count > 0;
        bullets.target_circle_start(has_target ? target_monster_obj_Vector3 : leader.Object.Position, has_target);

        if (leader.hp_now < 1) control_dir = shot_dir = 0;
        else decide();
        control_enter_bool = control_dir != 0;
        if (map_script.map_select_string == "monster_worm" && leader.monster_overlap_bool) speed = supply_script.player_speed * start_share;

        joystick_angle = angle_of(horizon_joystick_float, vertical_joystick_float);
        Vector3 place = leader.Object.Position;
        move_point.Position = find_monster_col_obj.Position = item_get_col_obj.Position = place;
        move_point.Rotation = joystick_angle - 180;
        float sight = monster_manager.monster_clear_int - monster_manager.monster_kill_int > last_kills ? 1 : 2;
        if (find_monster_col_obj.Scale.X != sight) find_monster_col_obj.Scale = new(sight);

        limits(place);
        if (shot_btn_enter_bool) take_aim();
        else speed = MathF.Min(supply_script.player_speed, speed + speed_rise * Time.StepSeconds);
        man_1_aim_obj.Active = shot_btn_enter_bool && !ui_script.battle_clear_bool;
        crowded_time = is_crowded(place) ? mark_seconds : crowded_time - Time.StepSeconds;
        leader_mark.Active = crowded_time > 0 && leader.hp_now > 0;
    }

    static bool is_crowded(Vector3 place)
    {
        int near = 0;
        foreach (SceneObject monster in find_monster_list)
            if (Vector3.DistanceSquared(monster.Position, place) < crowd_radius * crowd_radius) near++;
        return near >= crowd;
    }

    void decide()
    {
        int side = Math.Sign(horizon_joystick_float);
        if (side != 0 && side != control_dir) speed = supply_script.player_speed * start_share;
        camera_lead(side);
        control_dir = side;
        shot_dir = horizon_joystick_float_shot == 0 ? side : Math.Sign(horizon_joystick_float_shot);

        auto_int = map_script.auto_on_off_bool && !ui_script.battle_clear_bool ? 1 : 0;
        if (map_script.auto_on_off_bool && ui_script.battle_clear_bool && map_script.map_select_string is not ("gold_box" or "iron_box")) shot_btn_enter_bool = false;
        if (auto_steers) auto_steer();
        if (battle_mode.now.has_arenas && (leader.pos_x_lock == 1 || leader.wall_lock_x == 1)) shot_btn_enter_bool = true;
    }

    /// <summary>Aiming angle of a stick: 180 degrees from where it points, and 0 at rest.</summary>
    static float angle_of(float horizontal, float vertical) =>
        float.RadiansToDegrees(MathF.Atan2(0f - vertical, 0f - horizontal));                 // -0 would give -180 at rest

    /// <summary>Takes the speed off an axis on which the stick rests, or on which the stage ends or a wall stands.</summary>
    void limits(Vector3 place)
    {
        leader.pos_x_lock = leader.wall_lock_x != 0 ? leader.wall_lock_x
            : edge(place.X, bg_manager.bg_limit_left, bg_manager.bg_limit_right, horizon_joystick_float);
        leader.pos_y_lock = leader.wall_lock_y != 0 ? leader.wall_lock_y
            : edge(place.Y, bg_manager.bg_limit_down, bg_manager.bg_limit_up, vertical_joystick_float);
        move_x = is_free(horizon_joystick_float, leader.pos_x_lock) ? 1 : 0;
        move_y = is_free(vertical_joystick_float, leader.pos_y_lock) ? hunter_script.up_down_share : 0;

        static int edge(float at, float low, float high, float way) => at >= high && way > 0 ? 1 : at <= low && way < 0 ? -1 : 0;
        static bool is_free(float way, int side) => MathF.Abs(way) > dead_zone && way * side <= 0;
    }

    void take_aim()
    {
        bool is_centred = MathF.Abs(horizon_joystick_float_shot) < auto_aim_zone && MathF.Abs(vertical_joystick_float_shot) < auto_aim_zone;
        auto_shot_angle_bool = is_centred && find_monster_list.Count > 0;
        if (!auto_shot_angle_bool) joystick_angle_shot = angle_of(horizon_joystick_float_shot, vertical_joystick_float_shot);
        speed = supply_script.player_speed * firing_share;
    }
}
