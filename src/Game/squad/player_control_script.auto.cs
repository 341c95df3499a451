using static Game.hunter_find_monster_script;

namespace Game;

/// <summary>Auto-play: a virtual stick that finds monsters, keeps the weapon's distance and fires.</summary>
public sealed partial class player_control_script
{
    const float height_limit = 400;
    const float half_cycle = 0.5f;
    const float near_enough = 10, weave = 60;                // more than a step: else the leader would tremble to and fro

    /// <summary>Auto-play's steering: -1, 0 or 1 on each axis.</summary>
    public int auto_x, auto_y;

    float auto_dir_change_time;

    /// <summary>Nearer than this the leader backs away.</summary>
    int man_auto_back_int = 400;

    void auto_steer()
    {
        if (!leader_is_hindered)
        {
            if (find_monster_list.Count == 0) auto_search();
            else auto_fight(find_monster_list[0].Position - leader.Object.Position);
        }
        control_dir = auto_x;
        (horizon_joystick_float, vertical_joystick_float) = (auto_x, auto_y);
    }

    void auto_search()
    {
        int arrow = ui_script.monster_arrow_right_bool ? 1 : ui_script.monster_arrow_left_bool ? -1 : 0;
        if (arrow != 0 && monster_manager.monster_kill_int >= 1)
        {
            (auto_x, auto_y) = (arrow, 0);
            return;
        }
        if (!team_lvup_script.gogo_bool) auto_x = auto_y = 0;
        if (monster_manager.monster_kill_int == 0 && !shot_btn_enter_bool && map_script.map_select_string != "monster_bigworm") (auto_x, auto_y) = (1, 0);
        else if (!battle_mode.now.has_arenas) auto_x = 0;
    }

    /// <summary>Half a second it only backs away sideways, half a second it also closes in, on both axes.</summary>
    void auto_fight(Vector3 to_monster)
    {
        float too_far = new Vector2(to_monster.X, to_monster.Y).Length() - man_auto_back_int;
        bool is_near = too_far <= 0;
        auto_dir_change_time = (auto_dir_change_time + Time.StepSeconds) % (2 * half_cycle);
        if (auto_dir_change_time < half_cycle) auto_x = is_near ? -Math.Sign(to_monster.X) : 0;
        else if (MathF.Abs(too_far) < near_enough) auto_x = 0;
        else
        {
            int toward = is_near ? -1 : 1;
            auto_x = toward * Math.Sign(to_monster.X);
            if (is_near || MathF.Abs(to_monster.Y) > weave || auto_y == 0) auto_y = toward * Math.Sign(to_monster.Y);
            if (leader.Object.Y * auto_y >= height_limit) auto_y = 0;
            if (map_script.map_select_string == "monster_worm" && auto_x < 0) auto_x = 0;
        }
        shot_btn_enter_bool = true;
    }
}
