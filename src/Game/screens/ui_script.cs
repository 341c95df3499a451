/*
 * Keeps the shared instance and the hard mode switch, and brings the screen to its starting state.
 * Created publishes the instance and clears the static battle flags, which would otherwise keep
 * their values from an earlier instance. FirstFrame then works on the scene objects and hides the
 * squad and the battle's bar.
 */
namespace Game;

/// <summary>The screen router, the run and the life of every battle, the camp and the battle's top bar.</summary>
public sealed partial class ui_script : screen_script
{
    public static ui_script ui_script_singlton = null!;

    public static bool friend_first_hp_full_bool;
    public static int hard_mode_int = 1;                     // 1 normal, 2 hard
    public static bool is_hard => hard_mode_int == 2;

    // set by the layout
    public SceneObject canvas_control_ui = null!, canvas_home_ui = null!, canvas_battle_ui = null!, canvas_top_hp = null!, battle_pause_btn_obj = null!, map_load_pop = null!;

    public override void Created()
    {
        ui_script_singlton = this;
        battle_clear_bool = battle_time_ing_bool = friend_first_hp_full_bool = friend_come_ing_bool = false;
        monster_arrow_right_bool = monster_arrow_left_bool = false;
        battle_time_int = 0;
    }

    public override void FirstFrame()
    {
        foreach (SceneObject man in game.man_obj[1..]) man.Active = false;
        canvas_top_hp.Active = true;
        top_hp_first_hide();
        canvas_battle_ui.Active = battle_time_obj.Active = map_out_pop.Active = false;
        zone_select_close();
        battle_time_text.Text = "0:00";
        // Remembers the X given by the layout, so it has to be read before the object is moved.
        friend_come_left_obj_first_pos_x = friend_come_left_obj.X;
        screen_ui_set(0);
        home_man_first_pos_remem();
    }
}
