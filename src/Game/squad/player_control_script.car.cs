namespace Game;

/// <summary>Driving stages: the car goes by itself, the stick changes its pace and its lane, the trigger fires its gun.</summary>
public sealed partial class player_control_script
{
    const float car_pace = 500, road_end = 55000, car_gun_height = 100;
    const float road_ahead = 1000;                           // after a clear the empty car still rolls this far

    /// <summary>Speed factor of the car in this frame; its shots fly faster with it.</summary>
    public static float car_speed;

    public SceneObject car_obj = null!, car_gun_point_angle = null!;       // set by the scene
    public Particles car_shot_ParticleSystem = null!;

    float target_car_move_pos;
    bool car_shot_bool;

    void car_drive()
    {
        int car_hp_now = ui.car_hp_now;
        car_speed = car_script.car_col_bool ? 0.5f : 1.5f + 0.5f * control_dir;
        if (car_hp_now == 0) car_speed *= 0.3f;
        else if (shot_btn_enter_bool) car_shot();

        bool squad_rides = !ui_script.battle_clear_bool || !game.map_manager_map_script.clear_move_btn_set_obj.Active;
        if (squad_rides) target_car_move_pos = car_obj.X + road_ahead;
        if (car_hp_now >= 1 && car_obj.X < road_end)
        {
            Vector3 now = car_obj.Position;
            float way = car_pace * Time.Delta;
            car_obj.Position = new(Ease.Step(now.X, target_car_move_pos, way * car_speed), Ease.Step(now.Y, move_point_2.WorldPosition.Y, way * move_y), now.Y);
        }
        if (squad_rides) leader.Object.Position = car_obj.Position;
    }

    void car_shot()
    {
        float angle = car_shot_angle(joystick_angle_shot) - 180;
        car_gun_point_angle.Rotation = angle;
        Vector3 aim = car_shot_ParticleSystem.Object.WorldPosition - car_obj.WorldPosition;
        car_figure.SetBone("aim", new(aim.X, aim.Y));
        if (!car_shot_bool) StartRoutine(car_shot_start_corou(angle));
    }

    static Skeleton car_figure => skins.car_SkeletonAnimation;

    /// <summary>The gun does not turn to the rear: it then points straight ahead, up or down.</summary>
    public static float car_shot_angle(float aim) => aim switch
    {
        0 => 180,
        > 0 and < 90 => 90,
        < 0 and > -90 => -90,
        _ => aim,
    };

    IEnumerator<Wait> car_shot_start_corou(float angle)
    {
        car_shot_bool = true;
        gun_sounds.shot_sound_play("robot_submachinegun");
        car_shot_ParticleSystem.Play();
        car_figure.Set(1, "aim", loop: true);
        car_figure.Set(2, "shoot", loop: false);
        bullets.bullet_start(0, angle, car_obj.Position, car_gun_height, shot_kind.car_bullet);
        yield return wait_01;
        car_shot_bool = false;
    }
}
