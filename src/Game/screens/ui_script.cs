using Engine;

namespace Game;

/// <summary>The screen router, the run and the life of every battle, the home screen and the battle's top bar.</summary>
public sealed class ui_script : SceneScript
{
    public static ui_script ui_script_singlton = null!;

    public static bool battle_clear_bool, battle_time_ing_bool, friend_first_hp_full_bool, friend_come_ing_bool;
    public static bool monster_arrow_right_bool, monster_arrow_left_bool;
    public static int battle_time_int;
    public static int hard_mode_int = 1;                     // 1 normal, 2 hard

    // set by the scene
    public SceneObject battle_time_obj = null!, canvas_control_ui = null!, canvas_home_ui = null!, canvas_battle_out_pop_battle_out = null!;
    public SceneObject canvas_battle_clear_pop = null!, map_load_pop = null!, top_lv_set_obj = null!, battle_shot_btn = null!;
    public SceneObject friend_come_left_obj = null!, man_face_arrow_right = null!, hunter_call_pop = null!;
    public Image man_face_arrow_right_Image = null!, hunter_call_pop_face_Image = null!;

    public SceneObject? box_open_select_obj;                 // the box under the leader
    public bool auto_front_shot_chk_bool, walk_battle_in_chk_bool;
    public int car_hp_now, car_hp_max, car_atk_power;

    public override void Created()
    {
        ui_script_singlton = this;
        battle_clear_bool = battle_time_ing_bool = friend_first_hp_full_bool = friend_come_ing_bool = false;
        monster_arrow_right_bool = monster_arrow_left_bool = false;
    }

    // ---- screens

    public void canvas_open(string what) { }
    public void canvas_close(string what) { }
    public void home_set() { }
    public void lock_ui_chk() { }
    public void zone_select_click_player_select_open(string what) { }

    // ---- the run

    public void game_reset_click() { }
    public void exp_plus(int exp_int) { }
    public void power_point_plus(int n) { }

    // ---- the battle

    public void battle_btn_click() { }
    public void battle_btn_show() { }
    public void select_btn_show() { }
    public void battle_clear() { }
    public void clear_btn_show() { }
    public void canvas_battle_clear_click() { }
    public void canvas_battle_die_open() { }
    public void canvas_battle_out_open() { }
    public void canvas_battle_out_click() { }
    public void control_stop() { }
    public void monster_kill_chk() { }
    public void battle_time_set() { }

    public IEnumerator<Wait> friend_come_corou(string hunter_token)
    {
        yield break;
    }

    public void box_open() { }
    public void box_open_pop_click(string what) { }
    public void box_open_ad_ok() { }

    public void car_hp_set(int change) { }
    public void car_reset() { }

    // ---- top bar

    public void top_hp_first_set() { }
    public void top_hp_first_hide() { }
    public void top_hp_set(int man_num, float scale_x) { }
    public void top_iron_left() { }
    public void top_iron_right() { }
}
