namespace Game;

/// <summary>The zone map of 14 x 13 cells and its screen.</summary>
public sealed partial class map_script : screen_script
{
    /// <summary>Token of the cell that is being entered and fought, or a mode's name for its battle.</summary>
    public static string map_select_string = "";

    /// <summary>Auto-play in the coming or running battle, and the player's own choice.</summary>
    public static bool auto_on_off_bool, remember_auto_on_off_bool;

    /// <summary>From the car's cell to the one being entered.</summary>
    public static int car_move_x, car_move_y;
    public static int map_select_pop_icon_num, map_select_pop_icon_bg_num;
    public static bool zone_1_robot_talk_bool, zone_clear_send_bool;

    public int car_now_pos_x = 7, car_now_pos_y = 7;
    public bool auto_play_map_out_chk_bool;

    // set by the scene
    public SceneObject canvas_map = null!, clear_text_obj = null!, clear_move_btn_set_obj = null!, top_gem_obj = null!;
    public Label map_power_point_text = null!;

    // ---- the map itself

    [to_come] public void map_location_reset() { }
    [to_come] public void map_location_tuto() { }
    [to_come] public void map_icon_first_set() { }
    [to_come] public void map_location_set() { }
    [to_come] public void map_clear_update() { }
    [to_come] public void zone_clear() { }
    [to_come] public void man_select_string_map_change() { }
    [to_come] public void hunter_get_map_change() { }
    [to_come] public void hunter_power_change() { }
    public void hunter_icon_set(string token) => skins.small_face_set(token);
    [to_come] public void map_drop_gold_all_hide() { }

    // ---- its screen

    [to_come] public void canvas_map_open() { }
    [to_come] public void canvas_map_close() { }
    [to_come] public void map_select_open() { }
    [to_come] public void map_select_close() { }
    [to_come] public void map_select_click() { }
    [to_come] public void map_select_skeleton_set() { }
    [to_come] public void auto_on_off_click(string what) { }
    [to_come] public void auto_on_off_chk_map() { }
    [to_come] public void chk_skill_add_text() { }
    [to_come] public void map_rotation_particle_chk() { }
    [to_come] public void rader_ok() { }
    [to_come] public void talk_next_click() { }
    public IEnumerator<Wait> bottom_text_corou() { yield break; }

    // ---- moves and rewards

    [to_come] public void map_click(string offset) { }
    [to_come] public void car_pos_update() { }
    public void clear_move_btn_set() => clear_move_btn_set_obj.Active = true;
    [to_come] public void map_select_open_clear_move(string side) { }

    // ---- the banner of a won battle

    bool clear_text_ing_bool;

    /// <summary>Rises from below, counts the victory, and falls away.</summary>
    public IEnumerator<Wait> clear_text_obj_ani_start()
    {
        if (challenge_script.challenge_battle_bool) player_control_script.shot_btn_enter_bool = false;
        yield return Wait.Seconds(Rng.Range(0, 0.1f));
        if (clear_text_ing_bool) yield break;

        clear_text_ing_bool = clear_text_obj.Active = true;
        clear_text_obj.Position = new(0, -500, 0);
        while (clear_text_obj.Active && clear_text_obj.Y <= 60)
        {
            clear_text_obj.Position = Ease.Toward(clear_text_obj.Position, new Vector3(0, 70, 0), 5 * Time.Delta);
            yield return Wait.NextFrame;
        }
        yield return wait_02;

        victory_count();
        yield return wait_02;

        while (clear_text_obj.Active && clear_text_obj.Y >= -500)
        {
            clear_text_obj.Position = Ease.Toward(clear_text_obj.Position, new Vector3(0, -510, 0), 7 * Time.Delta);
            yield return Wait.NextFrame;
        }
        clear_text_obj.Active = clear_text_ing_bool = false;
        if (challenge_script.challenge_battle_bool) ui.canvas_battle_out_click();
    }

    static void victory_count()
    {
        if (!is_map_battle) return;

        achieve_script achievements = game.achieve_manager_achieve_script;
        if (map_select_string != "boss")
        {
            achievements.achieve_chk("stage");
            return;
        }
        achievements.day_achieve_boss_kill_bool = true;
        achievements.day_achieve_ok();
        achievements.achieve_chk("boss_kill");
    }

    // ---- rewards

    public IEnumerator<Wait> map_car_dna_start_corou() { yield break; }
    public IEnumerator<Wait> map_car_hint_paper_start_corou() { yield break; }
}
