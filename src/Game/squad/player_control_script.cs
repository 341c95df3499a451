using System.Numerics;
using Engine;

namespace Game;

/// <summary>
/// Steers the leader, from sticks, keys or by itself, and with it the squad; also moves the camera, brings the squad
/// onto the stage and drives the car.
/// </summary>
public sealed partial class player_control_script : SceneScript
{
    /// <summary>The leader is steered; <see cref="control_dir"/> is the side: -1, 0 or 1.</summary>
    public static bool control_enter_bool;
    public static int control_dir;
    public static float speed;

    /// <summary>The movement stick, and its angle 180 degrees from the way the leader goes.</summary>
    public static float horizon_joystick_float, vertical_joystick_float, joystick_angle;

    /// <summary>The squad fires.</summary>
    public static bool shot_btn_enter_bool;
    public static float horizon_joystick_float_shot, vertical_joystick_float_shot, joystick_angle_shot;
    public static bool auto_shot_angle_bool;
    public static int shot_dir;

    /// <summary>1 while the leader is steered by the game.</summary>
    public static int auto_int;

    public static bool dash_cool_ing_bool, dash_ing_shot_btn_enter_bool;
    public static float dash_cool_time = 2;
    public static bool manual_play_obj_show_bool;
    public static float car_speed;

    public move_stick variableJoystick = null!;
    public shot_stick variableJoystick_shot = null!;
    public SceneObject camera_obj = null!, car_obj = null!, item_get_col_obj = null!;
    public hunter_find_monster_script col_chk_monster_hunter_find_monster_script = null!;

    /// <summary>Auto-play's steering: -1, 0 or 1 on each axis.</summary>
    public int auto_x, auto_y;

    public void dash_btn_click() { }
    public void shot_btn_enter() { }
    public void shot_btn_exit() { }
    public void dash_reset() { }

    public void item_get_area_set() { }
    public void item_get_col_clear_expand() { }
    public void manual_play_obj_show() { }
    public IEnumerator<Wait> team_lv_up_alarm_obj_show_corou() { yield break; }

    public void camera_shake() { }

    public void player_first_start() { }

    /// <summary>Brings the hunter of a slot (1 to 6) onto the stage; 0.05 s marks a recruit who joins in mid-battle.</summary>
    public IEnumerator<Wait> man_go_corou(int man_num, float wait_time) { yield break; }
}
