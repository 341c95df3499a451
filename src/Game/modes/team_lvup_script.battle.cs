/*
 * Runs a team-level stage from start to restart. team_lv_battle_start() resets the flags and
 * begins the battle; wave_clear() then opens the way to the right, and wave_next() counts the wave
 * up and sets the next arena. In auto-play move_x_corou() walks the leader there. After the last
 * wave stage_clear() records the stage, and auto-play counts down to the next one; a defeat counts
 * down to a try one stage lower. gogo_bool stands for the way between two arenas, move_x_bool for
 * a walk that goes on by itself.
 */
namespace Game;

/// <summary>
/// A team-level stage: five waves in five arenas, each 3000 units beyond the last. When a wave has fallen the right wall
/// gives way, and the squad walks on into the next arena.
/// </summary>
public sealed partial class team_lvup_script
{
    const int max_wave = 5, stages_ahead = 6, restart_seconds = 10;
    /// <summary>
    /// The trigger must lie nearer to the wall than the reach: wave_clear() lets the squad go 400
    /// past the wall, and the trigger waits at 300. Arenas are 4000 wide but 3000 apart, so
    /// neighbours overlap by 1000.
    /// </summary>
    const float arena_step = 3000, first_right = 1700, arena_width = 4000, wall_reach = 400, trigger_beyond = 300;
    const float wall_depth = -1500, exit_depth = 1000;

    public static bool gogo_bool;
    public static bool team_lv_battle_bool => battle_mode.now is team_level_battle;

    /// <summary>In auto-play pickups come by themselves.</summary>
    public static bool item_force_get_bool;
    public static int select_team_lv_battle_int = 1, team_lv_battle_wave_int = 1;

    // set by the layout
    public SceneObject wave_clear_col_obj = null!, team_lv_exit_obj = null!, gogo_obj = null!, auto_out_obj = null!, team_lv_die_pop = null!;
    public Label team_lv_right_top_text = null!, auto_out_text = null!, team_lv_battle_die_auto_out_text = null!;

    /// <summary>
    /// Where the walls are sliding to. How far the squad may go is kept apart from this, in
    /// bg_manager.
    /// </summary>
    float bg_limit_right_pos_x, bg_limit_left_pos_x;
    bool move_x_bool;                                        // the squad walks on by itself
    int y_dir = 1;                                           // which way round an obstacle

    /// <summary>What goes on during a battle hangs here, and ends when the next one begins.</summary>
    public SceneObject battle_life = null!;

    static bool is_leader_blocked => leader.pos_x_lock != 0 || leader.wall_lock_x != 0;
    static bool is_fading => game.all_black_obj_Image.Color.A > 0;

    // ---- the start

    public void team_lv_battle_start()
    {
        if (squad.start_ing_bool) return;

        // Brings the 0 that a defeat on stage 1 leaves behind back to 1.
        select_team_lv_battle_int = Math.Clamp(select_team_lv_battle_int, 1, team_lv_max_stage);
        if (!squad.is_ready)
        {
            sounds.warning_sound_play();
            return;
        }

        // Off and on again ends the routines of the last battle, the countdown that may have
        // called this method among them. It has to come before covered() starts the walls, or they
        // would be ended too.
        battle_life.Active = false;
        battle_life.Active = true;
        gogo_bool = move_x_bool = item_force_get_bool = false;
        team_lv_battle_wave_int = 1;
        team_lv_die_pop.Active = false;
        squad.battle_start(new team_level_battle(), covered);

        void covered()
        {
            team_lv_battle_exp_bar_obj.Active = true;
            ui.zone_select_pop.Active = dna_upgrade_pop.Active = team_lv_achieve_pop_obj.Active = false;
            // Its loop runs while the battle mode is a team-level battle, so it is started from
            // the callback of battle_start() and not before.
            battle_life.StartRoutine(bg_limit_ani());
            game.save_game();                                // auto-play may go on for hours
        }
    }

    // ---- the arenas

    /// <summary>Sets the arena of the current wave.</summary>
    public void wave_clear_next_set()
    {
        int wave = team_lv_battle_wave_int;
        team_lv_right_top_text.Text = $"STAGE : {select_team_lv_battle_int} - {wave}";
        // Wave 1: right wall 4700, left wall 700, trigger 5000, and the squad keeps between 1100
        // and 4300. The last wave has no trigger, as no arena follows.
        bg_limit_right_pos_x = wave * arena_step + first_right;
        bg_limit_left_pos_x = bg_limit_right_pos_x - arena_width;
        wave_clear_col_obj.Position = new(bg_limit_right_pos_x + trigger_beyond, 0, 0);
        wave_clear_col_obj.Active = wave < max_wave;
        bg_manager.bg_limit_left = bg_limit_left_pos_x + wall_reach;
        bg_manager.bg_limit_right = bg_limit_right_pos_x - wall_reach;
    }

    /// <summary>The walls slide to where the current arena ends.</summary>
    IEnumerator<Wait> bg_limit_ani()
    {
        bg_manager stage = game.bg_obj_bg_manager;
        while (team_lv_battle_bool)
        {
            slide(stage.bg_limit_right_obj, bg_limit_right_pos_x, wall_depth, Time.Delta);
            // Half the share of the right wall, so the left one closes in more slowly behind the
            // squad.
            slide(stage.bg_limit_left_obj, bg_limit_left_pos_x, wall_depth, Time.Delta / 2);
            yield return Wait.NextFrame;
        }
    }

    static void slide(SceneObject thing, float x, float z, float share) => thing.Position = Ease.Toward(thing.Position, new Vector3(x, 0, z), share);

    // ---- a wave has fallen

    public void wave_clear()
    {
        // On the way to the next arena auto-play fights on, and the last of this wave fall.
        if (ui_script.battle_clear_bool || gogo_bool || leader.hp_now <= 0) return;

        ui.StartRoutine(ui.team_lv_wave_clear());
        // Uses the old wall, so it must come before the next line: in wave 1 the squad may now go
        // to 5100, past the trigger at 5000. The wall itself then makes for 7700, the very place
        // that wave_clear_next_set() works out for wave 2.
        bg_manager.bg_limit_right = bg_limit_right_pos_x + wall_reach;
        bg_limit_right_pos_x += arena_step;
        if (team_lv_battle_wave_int >= max_wave)
        {
            stage_clear();
            return;
        }

        battle_life.StartRoutine(gogo_corou());
        if (!squad.remember_auto_on || move_x_bool) return;

        // Keeps a second walk from starting while one is under way; gogo_corou() and wave_next()
        // lower it again.
        move_x_bool = true;
        battle_life.StartRoutine(move_x_corou());
    }

    void stage_clear()
    {
        // A stage at or below the record leaves it as it is: clearing 12 with a record of 20
        // stores nothing here.
        if (game.team_lv_stage < select_team_lv_battle_int)
        {
            game.team_lv_stage = select_team_lv_battle_int;
            game.store("TEAM_LV_STAGE");
        }
        achieve_script achieve = game.achieve_manager_achieve_script;
        achieve.day_achieve_team_lv_bool = true;
        achieve.day_achieve_ok();

        mode_squad.banner_show();
        battle_life.StartRoutine(team_lv_exit_obj_show_corou());
        if (squad.remember_auto_on) battle_life.StartRoutine(auto_out_corou());
        game.db_manager_db_script.db_send_clear_data($"team_lv_{select_team_lv_battle_int}");
        game.save_game();
    }

    /// <summary>Calls the squad on into the next arena.</summary>
    IEnumerator<Wait> gogo_corou()
    {
        // While this is true wave_clear() turns back at once, so late kills can't move the walls
        // on a second time. wave_next() lowers it, and the loop below ends with the sign switched
        // off.
        gogo_bool = true;
        ui.monster_kill_obj.Active = false;
        yield return wait_1;
        yield return wait_05;

        while (gogo_bool && team_lv_battle_bool)
        {
            gogo_obj.Active = true;
            yield return wait_03;

            gogo_obj.Active = false;
            yield return wait_03;
        }
        move_x_bool = false;
    }

    /// <summary>The leader has walked into the next arena.</summary>
    public void wave_next()
    {
        // Counted first, because the arena and the figures of the new monsters are worked out from
        // the wave.
        team_lv_battle_wave_int++;
        wave_clear_next_set();
        ui_script.battle_clear_bool = gogo_bool = false;
        game.game_manager_monster_manager.monster_first_set();
        // Has to read move_x_bool before the next line lowers it. A squad that walked by itself
        // had this check in move_x_corou().
        if (!squad.remember_auto_on && team_lv_battle_wave_int < max_wave && !move_x_bool) man_synergy_chk();
        ui.box_obj.Object.Active = move_x_bool = false;
        game.save_game();
    }

    /// <summary>
    /// The leader is checked even without health, the others while they have some left.
    /// </summary>
    static void man_synergy_chk()
    {
        foreach (int slot in game.filled_slots(squad_slots))
            if (slot == 1 || game.man_hunter_script[slot].hp_now > 0) game.supply_manager_supply_script.synergy_man_chk(slot);
    }

    // ---- auto-play walks on by itself

    /// <summary>Steers the leader to the right, and round what stands in the way, until the next wave is in sight.</summary>
    public IEnumerator<Wait> move_x_corou()
    {
        const float edge = 250;
        item_force_get_bool = squad.remember_auto_on;
        yield return wait_05;

        // Back to the middle of the street, where nothing blocks the way.
        if (MathF.Abs(leader.Object.Y) > edge)
        {
            player_control_script.joystick_angle = leader.Object.Y > 0 ? 90 : -90;
            leader.dash_start();
        }
        // Lets go of the stick, or the dash above would go on counting as steering.
        player_control_script.joystick_angle = player_control_script.control_dir = 0;
        player_control_script.control_enter_bool = false;
        yield return wait_1;
        yield return wait_1;

        if (team_lv_battle_bool)
        {
            leader.pos_x_lock = leader.wall_lock_x = 0;
            ui_script.battle_clear_bool = false;
            game_state = states.battle;
            man_synergy_chk();
        }
        while (team_lv_battle_bool)
        {
            // A player who steers takes over: the detour is left to him, and the walk does not end
            // at the first monster.
            player_control_script.control_enter_bool = player_control_script.control_dir != 0;
            if (!is_leader_blocked) walk_on();
            // Blocked on the way, the leader goes up or down a frame at a time until he is free or
            // the next arena has begun.
            while (is_leader_blocked && gogo_bool)
            {
                if (!player_control_script.control_enter_bool) walk_round();
                yield return Wait.NextFrame;
            }

            bool is_met = !gogo_bool && hunter_find_monster_script.find_monster_list.Count > 0;
            if (is_met && !player_control_script.control_enter_bool)
            {
                // Lets go of the steering, so that the fight does not begin with the leader still
                // walking right.
                control.auto_x = control.auto_y = 0;
                break;
            }
            if (gogo_bool && !is_leader_blocked) control.auto_x = 1;
            yield return Wait.NextFrame;
        }
        item_force_get_bool = false;

        static void walk_on()
        {
            (control.auto_x, control.auto_y) = (1, 0);
            player_control_script.shot_btn_enter_bool = false;
        }
    }

    void walk_round()
    {
        // The side is chosen when a detour begins, towards the middle of the street, and then
        // kept: choosing anew each frame would turn the leader round as he crosses the middle. At
        // exactly 0 the last side stands.
        if (control.auto_y == 0 && leader.Object.Y != 0) y_dir = leader.Object.Y > 0 ? -1 : 1;
        leader.pos_y_lock = leader.wall_lock_y = 0;
        leader.move_y = 1;
        (control.auto_x, control.auto_y) = (0, y_dir);
    }

    // ---- the end of a stage

    /// <summary>The way out slides in beside the reward box and stays there.</summary>
    IEnumerator<Wait> team_lv_exit_obj_show_corou()
    {
        // team_level_battle.is_won reads this, so showing the exit is also what makes the stage
        // count as won.
        team_lv_exit_obj.Active = true;
        team_lv_exit_obj.Position = new(game.camera_obj.X + 2000, 0, exit_depth);
        float target_pos_x = ui.box_obj.Object.X + 600;
        while (team_lv_battle_bool && team_lv_exit_obj.Active)
        {
            slide(team_lv_exit_obj, target_pos_x, exit_depth, Time.Delta);
            yield return Wait.NextFrame;
        }
    }

    /// <summary>Auto-play goes on with the next stage.</summary>
    IEnumerator<Wait> auto_out_corou()
    {
        auto_out_obj.Active = false;
        yield return wait_1;

        auto_out_obj.Active = true;
        for (int auto_out_int = restart_seconds; auto_out_int > 0; auto_out_int--)
        {
            texts.auto_out_text_set(auto_out_int);
            auto_out_text.Text = texts.auto_out_string;
            yield return wait_1;

            // Goes on while the player stays in this battle. An open popup, a fading screen or a
            // wave count back at 1, as after a new start, calls the restart off.
            if (game_state == states.battle && !is_fading && team_lv_battle_wave_int > 1) continue;

            if (game_state != states.battle) ui.canvas_battle_clear_pop.Active = false;
            auto_out_hide();
            yield break;
        }
        ui.canvas_battle_clear_pop.Active = false;
        auto_out_hide();
        yield return wait_1;
        // Asked again, since the player can leave or open something during the last wait.
        if (!team_lv_battle_bool || game_state != states.battle) yield break;

        // Goes no further than six beyond team_lv_get: with 10 there, stage 15 is followed by 16,
        // and 16 by itself again.
        select_team_lv_battle_int = Math.Min(select_team_lv_battle_int + 1, Math.Min(team_lv_max_stage, game.team_lv_get + stages_ahead));
        team_lv_battle_start();
    }

    void auto_out_hide()
    {
        auto_out_text.Text = "";
        auto_out_obj.Active = false;
    }

    // ---- the squad has fallen

    public void team_lv_die_auto_out() => battle_life.StartRoutine(team_lv_die_auto_out_corou());

    /// <summary>Tries again one stage lower.</summary>
    IEnumerator<Wait> team_lv_die_auto_out_corou()
    {
        team_lv_die_pop.Active = true;
        for (int auto_out_int = restart_seconds; auto_out_int > 0; auto_out_int--)
        {
            texts.auto_out_text_set(auto_out_int);
            team_lv_battle_die_auto_out_text.Text = texts.auto_out_string;
            yield return wait_1;

            // Closing the popup, leaving the battle state or a fade calls the new try off, and the
            // chosen stage stays as it was.
            if (game_state == states.battle && team_lv_die_pop.Active && !is_fading) continue;

            if (is_fading) team_lv_die_pop.Active = false;
            ui.canvas_battle_clear_pop.Active = false;
            yield break;
        }
        team_lv_die_pop.Active = false;
        // May reach 0 after stage 1; team_lv_battle_start() raises it to 1.
        select_team_lv_battle_int--;
        team_lv_battle_start();
    }
}
