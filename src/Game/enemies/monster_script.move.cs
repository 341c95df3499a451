using static Game.monster_manager;

namespace Game;

/// <summary>
/// How monsters walk. Each physics step decides where to and which ways are barred; after each frame the monster moves.
/// This runs for every monster of the field, so it touches only the monster's own fields and creates nothing.
/// </summary>
public sealed partial class monster_script
{
    const float leash = 3000;                                // farther from the leader nobody stays behind
    const int last_shown = 19, last_finished = 2;            // kills left: arrows point to the rest; the very last ones off screen give up
    const int stuck_steps = 91;
    const float progress = 50;
    const float in_front = -10000;                           // depth of what flies over everything

    /// <summary>Where it wants to go, its speed, and how much of that speed each axis may use.</summary>
    float move_target_pos_x, move_target_pos_y;
    float move_speed_now, move_x, move_y, move_y_speed;
    float move_speed_ran;
    bool move_bool;

    // Sides on which the way is barred: 1 right or up, -1 left or down.
    int wall_lock_x, wall_lock_y, pos_x_lock, pos_y_lock;
    bool escape_bool;

    Vector2 remember_pos;
    int chk_pos_error;
    bool jump_bool;
    float jump_time;

    /// <summary>Its own distance from the leader's height, so that nobody walks in a row.</summary>
    int ran_int;
    int ran_move_target_pos_y_count;

    /// <summary>Its side of the leader, from -1 to 1 on both axes (0 for bosses), and how far from him it still keeps.</summary>
    Vector2 crowd_side;
    float crowd_room;

    bool overlap_col_chk_bool;
    int monster_over_lab_int, force_move_time;
    SceneObject? monster_over_lab_obj;

    bool looks_right => monster_skel_obj.Scale.X > 0;

    void look(bool right)
    {
        // Worms and larvae crawl on, whatever happens behind them.
        if (right && (is_worm_stage || is_lava_stage) && !groggy_bool) right = false;
        Vector3 wanted = right ? right_look : left_look;
        if (monster_skel_obj.Scale != wanted) monster_skel_obj.Scale = wanted;
    }

    void look_at(float x) => look(right: x >= Object.X);

    // ---- each physics step: where to

    public override void PhysicsStep()
    {
        move_bool = false;
        if (game_state != states.battle) return;

        move_bool = is_alive && !is_helpless && !damage_push_bool && !attack_bool && !boss_big_attack_bool && leader_lives
            && animation is not ("damage" or "idle");
        Vector3 leader = man_1_obj.Position;
        if (!is_driving_stage)
        {
            leash_chk(leader);
            if (!Object.Active) return;
            screen_chk();
        }
        walls_chk();

        bool is_barred = pos_x_lock != 0 || pos_y_lock != 0;
        if (monster_hp_boss_chk_bool && !boss_big_attack_bool && is_barred) StartRoutine(attack_start_boss_corou());
        stuck_chk();
        if (!escape_bool) height_choose(leader);
        way_choose(leader);
        stage_line();
    }

    void leash_chk(Vector3 leader)
    {
        float ahead = Object.X - leader.X;
        if (ahead > leash)
        {
            if (!is_worm_stage && !is_gate_stage && !is_lava_stage && !elite_monster_bool) screen_pos_set(1);
        }
        else if (ahead < -leash)
        {
            if (is_worm_stage && !elite_monster_bool) Object.Active = false;
            else screen_pos_set(-1);
        }
    }

    /// <summary>Puts a monster that is lost far away nearer to the leader, on its side of the screen.</summary>
    void screen_pos_set(int side)
    {
        int distance = Rng.Range(2500, 3000);
        float y = Math.Clamp(Rng.Range(Object.Y - 200, Object.Y + 200), bg_manager.bg_limit_down, bg_manager.bg_limit_up);
        Object.Position = new(man_1_obj.X + distance * side, y, Object.Z);
    }

    /// <summary>Arrows at the screen's edges point to the last monsters; the very last ones do not make the player search.</summary>
    void screen_chk()
    {
        if (is_worm_stage || is_lava_stage) return;

        int left = monster_clear_int - monster_kill_int;
        int side = left <= last_shown && is_alive ? sight.side_of(Object.X) : 0;
        if (side > 0) ui_script.monster_arrow_right_bool = true;
        else if (side < 0) ui_script.monster_arrow_left_bool = true;
        else
        {
            ui_script.monster_arrow_right_bool = ui_script.monster_arrow_left_bool = false;
            return;
        }
        if (left > last_finished || sight.holds(Object.X) || boss_monster_bool || elite_monster_bool || is_gate_stage) return;

        monster_hp_now = 0;
        StartRoutine(monster_die_start_corou());
    }

    void walls_chk()
    {
        move_x = move_y = 1;
        pos_x_lock = wall_lock_x;
        pos_y_lock = wall_lock_y;
        escape_bool = wall_lock_x != 0 || wall_lock_y != 0;
        if (wall_lock_x != 0) move_y_speed += Time.StepSeconds;
        if (wall_lock_y != 0) move_x = 1 + Time.StepSeconds;

        Vector3 now = Object.Position;
        if (pos_x_lock > 0 && move_target_pos_x > now.X) move_x = now.X < bg_manager.bg_limit_left ? 1 : 0;
        else if (pos_x_lock < 0 && move_target_pos_x < now.X) move_x = now.X > bg_manager.bg_limit_right ? 1 : 0;

        if (pos_y_lock * (move_target_pos_y - now.Y) > 0)
        {
            move_y = 0;
            if (pos_y_lock * now.Y > 0) move_target_pos_y = now.Y - 50 * pos_y_lock;
        }

        if (!jump_bool) return;
        move_x = move_y = 1;
        pos_x_lock = pos_y_lock = 0;
    }

    void stuck_chk()
    {
        if (battle_mode.now.is_arena || bg_manager.jump_no_bool || is_bigworm || !leader_lives) return;

        var now = new Vector2(Object.X, Object.Y);
        if (attack_bool || is_helpless || Vector2.DistanceSquared(now, remember_pos) > progress * progress)
        {
            remember_pos = now;
            chk_pos_error = 0;
            return;
        }
        if (++chk_pos_error < stuck_steps) return;

        chk_pos_error = 0;
        if (!is_alive || jump_time != 0) return;

        if (monster_hp_boss_chk_bool && !boss_big_attack_bool)
        {
            pos_x_lock = pos_y_lock = wall_lock_x = wall_lock_y = 0;
            StartRoutine(attack_start_boss_corou());
        }
        else StartRoutine(jump());
    }

    /// <summary>Far from the leader everybody keeps a height of its own and closes in slowly.</summary>
    void height_choose(Vector3 leader)
    {
        float way_x = leader.X - Object.X, way_y = leader.Y - Object.Y;
        if (way_x * way_x + way_y * way_y < 400 * 400) move_y_speed = 1;
        else if (MathF.Abs(way_x) <= 200)
        {
            ran_int = Rng.Range(-100, 100);
            move_target_pos_y = leader.Y + ran_int;
            move_y_speed = move_y_speed > 1 ? 1 : move_y_speed + 2 * Time.StepSeconds;
        }
        else
        {
            move_y_speed = 0.01f;
            if (++ran_move_target_pos_y_count >= 31 && pos_x_lock == 0 && pos_y_lock == 0)
            {
                ran_move_target_pos_y_count = 0;
                ran_int = Rng.Range(-200, 200);
                move_y_speed = 0.1f;
            }
            move_target_pos_y = leader.Y + ran_int;
        }
    }

    /// <summary>Some stages lead their monsters along a line or hold them in place.</summary>
    void stage_line()
    {
        if (is_worm_stage)
        {
            crawl(ui_script.battle_clear_bool ? 300 : 150);
            if (ui_script.battle_clear_bool) attack_bool = attack_ready_bool = false;
            if (Object.X < 1000 && !sight.holds(Object.X)) Object.Active = false;
        }
        else if (is_lava_stage) crawl(Object.X < 3000 ? 0 : 50);
        else if (is_bigworm || is_gate_stage)
        {
            move_x = move_y = move_speed_now = monster_over_lab_int = 0;
            move_target_pos_x = Object.X;
            move_target_pos_y = Object.Y;
        }
    }

    void crawl(float speed)
    {
        move_target_pos_x = 0;
        move_target_pos_y = Object.Y;
        (move_x, move_y) = (1, 0);
        monster_over_lab_int = 0;
        move_speed_now = speed;
    }

    // ---- after each frame: one step on the way

    public override void AfterFrame()
    {
        damage_color_fade();
        pushes_go_on();
        if (!bind_bool && !move_bool || !leader_lives) return;

        Vector3 now = Object.Position;
        float reach = move_speed_now * Time.Delta;
        if (bind_bool)
        {
            step_to(Ease.Step(now.X, bind_target_pos.X, 2 * reach), Ease.Step(now.Y, bind_target_pos.Y, 2 * reach * move_y_speed));
            return;
        }

        if (!battle_mode.now.is_arena && (now.Y > bg_manager.bg_limit_up || now.Y < bg_manager.bg_limit_down))
        {
            pos_y_lock = now.Y > bg_manager.bg_limit_up ? 1 : -1;
            Object.Position = new(now.X, pos_y_lock > 0 ? bg_manager.bg_limit_up : bg_manager.bg_limit_down, now.Y);
            return;
        }
        if (goes_round)
        {
            Vector2 next = Ease.Step(new Vector2(now.X, now.Y), corner, reach);
            step_to(next.X, next.Y);
        }
        else step_to(Ease.Step(now.X, move_target_pos_x, reach * move_x), Ease.Step(now.Y, move_target_pos_y, reach * move_y * move_y_speed));
    }

    // ---- speed and crowding

    /// <summary>Picks up speed step by step, and makes room when monsters stand in each other.</summary>
    IEnumerator<Wait> move_speed_corou()
    {
        while (!is_battle_left)
        {
            if (move_speed_ran == 0 || move_speed_ran < move_speed_now) move_speed_ran = Rng.Range(10, 100);
            if (game_state == states.battle) move_speed_now += move_speed_ran;
            move_speed_now = MathF.Min(move_speed_now, move_speed);

            if (monster_over_lab_int >= 1) overlap_leave();
            if (fire_ing_bool) move_speed_now = 0.5f * move_speed;
            yield return wait_02;
        }
    }

    void overlap_leave()
    {
        SceneObject other = monster_over_lab_obj!;
        if (looks_right ? other.X > Object.X : other.X < Object.X) move_speed_now = move_speed;
        move_target_pos_y = Object.Y + (other.Y < Object.Y ? 30 : -30);
        move_y_speed = move_x = move_y = 1;
        force_move_time += 2;
        if (force_move_time >= 10) monster_over_lab_int = force_move_time = 0;
    }

    void overlap_end()
    {
        monster_over_lab_int = force_move_time = 0;
        move_speed_now = move_speed;
    }

    /// <summary>Monsters make room in short pulses only, so that a crowd costs little and does not tremble.</summary>
    IEnumerator<Wait> overlap_col_chk_bool_corou()
    {
        while (is_alive)
        {
            overlap_col_chk_bool = true;
            crowd_chk();
            yield return wait_0033;
            overlap_col_chk_bool = false;
            for (int i = 0; i < 3; i++) yield return wait_03;
        }
    }

    // Steps aside are counted by hand: in a crowd they would be most of all routines.
    const int push_frames = 10;
    readonly List<(Vector2 force, int left, long frame)> pushes = [];

    void overlap_force_move(Vector2 force)
    {
        move_speed_now = 0;
        push_step(force);
        pushes.Add((force, push_frames, Time.Frame));
    }

    void pushes_go_on()
    {
        if (Time.Delta == 0) return;

        for (int i = pushes.Count - 1; i >= 0; i--)
        {
            var (force, left, frame) = pushes[i];
            if (frame == Time.Frame) continue;

            if (--left > 0)
            {
                push_step(force);
                pushes[i] = (force, left, Time.Frame);
                continue;
            }
            pushes.RemoveAt(i);
            move_speed_now = move_speed;
        }
    }

    void push_step(Vector2 force)
    {
        if (bind_bool || animation == "groggy") return;

        step_to(Object.X + force.X, Object.Y + force.Y);
    }

    /// <summary>A monster that got nowhere for a while leaps over whatever holds it.</summary>
    IEnumerator<Wait> jump()
    {
        const float half = 0.25f, back = 400;
        bool is_target_below = man_1_obj.Y < Object.Y;
        (float jump_up_speed, float jump_down_speed) = is_target_below ? (300, 800) : (800, 300);

        jump_bool = true;
        dash_ParticleSystem.Play();
        for (jump_time = 0; jump_time < 2 * half;)
        {
            jump_time += Time.Delta;
            bool is_rising = jump_time <= half;
            float speed = is_rising ? jump_up_speed : -jump_down_speed;
            if (is_rising ? Object.Y > bg_manager.bg_limit_up : Object.Y < bg_manager.bg_limit_down)
            {
                move_y = 0;
                speed = is_rising ? -back : back;
            }
            step_to(Object.X, Object.Y + speed * Time.Delta, in_front);
            yield return Wait.NextFrame;
        }
        Object.Z = Object.Y;
        jump_time = 0;
        jump_bool = false;
    }
}
