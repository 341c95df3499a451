namespace Game;

/// <summary>The battle camera: looks ahead of the leader, and rests while the leader is in the middle of the picture.</summary>
public sealed partial class player_control_script
{
    const float band = 0.2f;                                 // of the way from the middle of the picture to its edge
    const float battle_size = 480, battle_size_goal = 490, size_rate = 3;
    const float stage_end = 400;                             // the camera stops this far before the ends of a stage
    const float car_lead = 1100, car_lead_wreck = 700;
    const float shake = 10;

    public SceneObject camera_obj = null!;                   // set by the scene
    public Camera battle_camera = null!;

    public battle_picture picture = null!;

    int camera_move_int_x, camera_move_int_y;
    float camera_mod_pos_x = 250, camera_mod_pos_speed;

    /// <summary>Shakes what is seen, not where the camera is.</summary>
    public void camera_shake() => picture.shake(shake);

    /// <summary>The camera follows on an axis only when the leader leaves the middle of the picture.</summary>
    void camera_bands()
    {
        (bool x, bool y) = sight.band_left(leader.Object.Position, band);
        camera_move_int_x = x || battle_mode.now.is_between_arenas ? 1 : 0;
        camera_move_int_y = y ? 1 : 0;
    }

    /// <summary>How far ahead of the leader the camera looks.</summary>
    void camera_lead(int side)
    {
        int ahead = leader.dash_bool ? 500 : 400;
        if (side != 0)
        {
            bool fires_back = shot_btn_enter_bool && leader.faces_right != side > 0;
            camera_mod_pos_x = side * (fires_back ? -100 : ahead);
            return;
        }
        if (!auto_steers) return;

        string stage = map_script.map_select_string;
        bool is_before_gate = !ui_script.battle_clear_bool && camera_obj.X < 3800 && stage is "monster_gate" or "monster_lava";
        if (battle_mode.now.is_between_arenas || stage == "monster_big_lava") camera_mod_pos_x = 700;
        else if (is_before_gate)
        {
            camera_mod_pos_x = stage == "monster_gate" ? 1000 : 800;
            camera_move_int_x = 1;
        }
        else camera_mod_pos_x = leader.faces_right ? ahead : -ahead;
    }

    /// <summary>Share of the way that the camera covers in a second.</summary>
    float camera_rate()
    {
        if (!control_enter_bool && auto_int == 0) return 0.25f;
        if (shot_btn_enter_bool) return auto_steers ? 0.35f : 0.3f;
        if (team_lvup_script.gogo_bool) return auto_steers ? 1 : 0.5f;
        return (auto_steers ? 0.5f : 0.4f) + (leader.dash_bool ? 0.2f : 0);
    }

    public override void AfterFrame()
    {
        if (game_state != states.battle) return;

        Vector3 place = camera_obj.Position;
        if (driving_bool) place = car_follow(place);
        else
        {
            if (leader.hp_now > 0) place = leader_follow(place);
            float left = bg_manager.bg_limit_left + stage_end, right = bg_manager.bg_limit_right - stage_end + bg_manager.bg_right_limit_plus;
            if (place.X < left) place.X = Ease.Toward(place.X, left, Time.Delta);
            else if (place.X > right) place.X = right;
        }
        place.Y = MathF.Max(MathF.Min(place.Y, bg_manager.camera_limit_up), bg_manager.camera_limit_down);
        camera_obj.Position = place;
        picture.frame(place);
    }

    Vector3 leader_follow(Vector3 place)
    {
        Vector3 goal = leader.Object.Position;
        float share = Time.Delta * camera_mod_pos_speed;
        place.X = Ease.Toward(place.X, goal.X + camera_mod_pos_x, share * camera_move_int_x);
        bool is_cleared_fight = walks_home && bg_manager.monster_show_bool && map_script.map_select_string is not ("gold_box" or "iron_box" or "boss");
        place.Y = is_cleared_fight
            ? Ease.Toward(place.Y, 50, Time.Delta * camera_move_int_y)
            : Ease.Toward(place.Y, goal.Y + vertical_joystick_float * 400, share * camera_move_int_y);

        float size = battle_camera.Size, size_goal = size < battle_size ? battle_size_goal : size;
        if (ui_script.battle_clear_bool) size_goal = size > bg_manager.clear_camera_size + 10 ? bg_manager.clear_camera_size : size;
        battle_camera.Size = Ease.Toward(size, size_goal, size_rate * Time.Delta);
        return place;
    }

    Vector3 car_follow(Vector3 place)
    {
        if (ui_script.battle_clear_bool || game.map_manager_map_script.clear_move_btn_set_obj.Active) return place;

        Vector3 car = car_obj.Position;
        float lead = ui.car_hp_now == 0 ? car_lead_wreck : car_lead;
        place.X = Ease.Toward(place.X, car.X + lead, 2 * Time.Delta);
        return place with { Y = car.Y, Z = car.Z };
    }
}
