/*
 * Runs one routine that counts battle time and refreshes the clock and the arrows at the edges.
 * battle_time_first resets the count and leaves it paused, and battle_time_go_on lets it run. Two
 * flags share the work: battle_time_activity_bool keeps the routine alive, while
 * battle_time_ing_bool decides whether a tick counts. The routine ends when the state is home or
 * ranking_dungeon, or when the battle mode accepts that time is up.
 */
namespace Game;

/// <summary>Counts the seconds that a run has fought, and ends the battles that are played against time.</summary>
public sealed partial class ui_script
{
    public static bool battle_time_ing_bool;
    public static int battle_time_int;

    /// <summary>Monsters beyond the edges of the picture; every monster says so anew.</summary>
    public static bool monster_arrow_right_bool, monster_arrow_left_bool;

    // set by the scene
    public SceneObject battle_time_obj = null!, monster_arrow_left = null!, monster_arrow_right = null!, man_face_arrow_right = null!;
    public Label battle_time_text = null!;
    public Image battle_time_left = null!;                   // of a battle against the clock
    public Image man_face_arrow_right_Image = null!;

    public bool battle_time_activity_bool;
    Routine? battle_time_routine;

    public void battle_time_first()
    {
        battle_time_int = 0;
        battle_time_ing_bool = false;
        battle_time_set();
        battle_time_start();
    }

    /// <summary>
    /// A tick can clear battle_time_ing_bool but does not set it again, so counting resumes only
    /// through a call such as this one. It also starts the routine again if that has ended.
    /// </summary>
    void battle_time_go_on()
    {
        battle_time_ing_bool = true;
        battle_time_obj.Active = battle_mode.now.has_clock;
        battle_time_start();
    }

    /// <summary>Only one routine counts: one that was told to end may still be waiting.</summary>
    void battle_time_start()
    {
        if (battle_time_activity_bool) return;

        // The flag may be false while the old routine still waits; left running, it would count
        // alongside the new one.
        battle_time_routine?.Stop();
        battle_time_routine = StartRoutine(battle_time_start_corou());
    }

    public void battle_time_set()
    {
        const int hurry = 20;
        battle_time_text.Text = $"{battle_time_int / 60}:{battle_time_int % 60:00}";

        // With a limit of 90 and 75 counted, the text is 1:15, 15 are left, the bar is filled to a
        // sixth and the text is red. A limit of int.MaxValue means none, and hides the bar.
        int limit = battle_mode.now.time_limit, left = limit - battle_time_int;
        battle_time_left.Object.Parent!.Active = limit != int.MaxValue;
        battle_time_left.Fill = (float)left / limit;
        battle_time_text.Color = left <= hurry ? color_red : color_white;
    }

    IEnumerator<Wait> battle_time_start_corou()
    {
        monster_arrow_left.Active = monster_arrow_right.Active = man_face_arrow_right.Active = false;
        battle_time_activity_bool = true;
        battle_time_obj.Active = false;
        yield return wait_05;

        battle_time_obj.Active = battle_mode.now.has_clock;
        yield return wait_05;

        // One pass counts once and waits twice. Leaving the battle is noticed after either wait,
        // the time limit only after the second.
        while (battle_time_activity_bool)
        {
            battle_time_tick();
            yield return wait_05;
            if (is_over()) break;
            yield return wait_05;
            if (is_over() || is_time_up()) break;
        }
        battle_time_activity_bool = false;
        battle_time_obj.Active = false;

        static bool is_over() => game_state is states.home or states.ranking_dungeon;
    }

    void battle_time_tick()
    {
        string stage = map_script.map_select_string;
        puzzle_script puzzle = game.puzzle_manager_puzzle_script;
        if (puzzle.puzzle_hint_set_obj.Active || puzzle.puzzle_lock_set_obj.Active || game.map_manager_map_script.canvas_map.Active
            || battle_mode.now.is_over || stage is "bonus_box" or "bonus_box_gold" or "search" || stage.Contains("puzzle")) battle_time_ing_bool = false;

        if (battle_time_ing_bool)
        {
            battle_time_obj.Active = true;
            battle_time_int++;
            battle_time_set();
        }
        // Comes after the tick has shown the clock, so a mode without one still counts its time
        // unseen.
        if (!battle_mode.now.has_clock) battle_time_obj.Active = false;

        SceneObject recruit = game.bg_obj_bg_manager.hunter_call_obj;
        man_face_arrow_right.Active = battle_time_ing_bool && recruit.Active && stage.Contains("hunter")
            && control.battle_camera.ToViewport(recruit.WorldPosition).X > 1;
        monster_arrow_left.Active = monster_arrow_left_bool;
        monster_arrow_right.Active = monster_arrow_right_bool;
    }

    static bool is_time_up()
    {
        // time_over is asked only once the limit is reached, and may refuse by returning false;
        // the routine then goes on and asks again in the next pass.
        if (battle_time_int < battle_mode.now.time_limit || !battle_mode.now.time_over()) return false;

        player_control_script.shot_btn_enter_bool = player_control_script.control_enter_bool = false;
        return true;
    }
}
