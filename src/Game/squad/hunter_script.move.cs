/*
 * Moves a hunter, turns it, aims it and picks the gesture of its body. A follower is steered on
 * three clocks: man_move_corou decides speed and detours a few times a second, PhysicsStep finds
 * the target place and barred sides through find_way, and Frame takes the step in follow. They
 * meet in shared fields such as move_target_pos, move_x, move_y, speed_ran and the locks.
 * PhysicsStep also aims and ends in shot_start, which may begin a volley. man_pos_distance fills
 * the formation and starts man_move_corou, so followers need it before they can keep their place.
 */
using static Game.player_control_script;

namespace Game;

/// <summary>How a hunter keeps its place in the squad, faces and aims.</summary>
public sealed partial class hunter_script
{
    const float run_off_speed = 500;
    public const float up_down_share = 0.8f;                        // the stage is seen from a slant: depth takes longer
    const float escape_step = 50, escape_near = 100;         // around a wall, and how near the leader it ends
    const int patience_steps = 120, patience_rounds = 10;    // until a stuck follower dashes free
    /// <summary>
    /// Counted in calls of idle_ani. The leader calls it at each physics step, a resting follower
    /// once per round of 0.1 to 0.2 seconds, so 60 calls last a follower about 6 to 12 seconds.
    /// </summary>
    const int idle_calls = 60;
    const float reload_start = 1 / 3f;
    const float still = 0.0001f;                             // squared

    // Places of slots 2 to 5: the most that a follower stays ahead of or behind the leader, and how far above it.
    static readonly Vector2[] two = [new(120, 0)];
    static readonly Vector2[] three = [new(55, 60), new(70, -50)], three_big = [new(55, -50), new(80, 60)];
    static readonly Vector2[] four = [new(50, 60), new(60, -60), new(120, 0)], four_big = [new(50, -60), new(80, 60), new(120, 0)];
    static readonly Vector2[] five = [new(60, 60), new(80, -50), new(140, 70), new(160, -75)];

    /// <summary>
    /// Share of my_speed that follow uses. The detours around walls can raise it above 1, and
    /// keep_up caps it at 1 again.
    /// </summary>
    float speed_ran;
    Vector2 move_pos, move_target_pos;
    /// <summary>
    /// Three separate marks: for find_way's patience, for the choice between rest and keep_up, and
    /// for stuck_chk's test for standing still.
    /// </summary>
    Vector2 remember_pos, remember_my_pos, remeber_my_pos;
    int chk_pos_error, chk_pos_stop_error, remember_wall_pos_chk_count, man_idle_chk_int;
    /// <summary>
    /// While true, find_way leaves move_target_pos alone, so a detour chosen by man_move_corou is
    /// not overwritten.
    /// </summary>
    bool escape_bool;
    Routine? move_routine;

    Vector2 place => new(Object.X, Object.Y);
    float leader_distance => Vector2.Distance(place, leader.place);
    bool is_hindered => dash_bool || groggy_bool || damage_push_bool || skill_bool;

    /// <summary>Lays out the formation for the squad's size; the big robot walks at the back.</summary>
    public void man_pos_distance()
    {
        // The patterns count from the end and skip the last entry, so with seven entries the first
        // one matches when slots 3 to 5 are empty.
        string[] squad = game.man_string;
        Vector2[] places = control.man_pos;
        (squad switch
        {
            [.., "", "", "", _] => two,
            [.., "", "", _] => is_big(3) ? three_big : three,
            [.., "", _] => is_big(3) ? four_big : four,
            _ => five,
        }).CopyTo(places, 2);

        if (squad[5] != "")
        {
            if (is_big(2)) (places[2], places[4]) = (new(150, 70), new(50, 60));
            if (is_big(3)) (places[3], places[4]) = (new(150, 70), new(60, -50));
            if (is_big(5)) (places[4], places[5]) = (new(130, -75), new(150, 70));
            if (squad[6] != "") places[6] = new(230, 0);
        }

        // Stopped before a new start, or two loops would write the same target and speed.
        move_routine?.Stop();
        if (!ui.map_load_pop.Active) move_routine = StartRoutine(man_move_corou());

        bool is_big(int slot) => squad[slot].Contains("robot_micro");
    }

    // ---- every frame

    public override void Frame()
    {
        if (hp_now <= 0) return;

        if (game_state == states.battle) follow();
        else if (game_state == states.battle_out) run_off(-1);
        else if (game_state == states.battle_clear_out) run_off(1);
    }

    void follow()
    {
        if (is_leader || is_hindered || driving_bool) return;

        // With my_speed 300, speed_ran 0.5 and a frame of 0.02 seconds this is 3 units across, and
        // 2.4 in depth.
        float way = my_speed * speed_ran * Time.Delta;
        Vector3 now = Object.Position;
        Object.Position = new(Ease.Step(now.X, move_target_pos.X, way * move_x), Ease.Step(now.Y, move_target_pos.Y, way * move_y * up_down_share), now.Y);
    }

    void run_off(int side)
    {
        run_ani();
        Object.X += side * run_off_speed * Time.Delta;
        look(side);
    }

    public void look(int side)
    {
        Vector3 scale = side < 0 ? left_look : right_look;
        if (my_skel_obj.Scale != scale) my_skel_obj.Scale = scale;
    }

    // ---- every physics step

    public override void PhysicsStep()
    {
        if (game_state != states.battle || hp_now <= 0)
        {
            fire_stop();
            return;
        }
        if (groggy_bool || damage_push_bool) return;

        // The button is shared by the squad, so followers shoot along with the leader and stop
        // when it dies.
        my_shot_enter_bool = shot_btn_enter_bool && !driving_bool && leader.hp_now > 0;
        if (!my_shot_enter_bool) bullet_empty_ParticleSystem.Stop();
        my_speed = speed;
        turn();
        // A dashing leader needs find_way too, because the dash reads the side locks that it sets.
        if (!is_leader || dash_bool) find_way();
        else if (control_dir == 0 && joystick_angle == 0) idle_ani();
        else if (my_shot_enter_bool) walk_ani();
        else run_ani();

        if (!my_shot_enter_bool || dash_bool)
        {
            fire_stop();
            return;
        }
        if (ui_script.battle_clear_bool && map_script.map_select_string is not ("gold_box" or "iron_box" or "search")) return;

        Vector3 target = hunter_find_monster_script.target_monster_obj_Vector3;
        shot_angle = auto_shot_angle_bool ? flight.angle(target, Object.Position) : joystick_angle_shot;
        shot_angle_chk();
    }

    void fire_stop()
    {
        fire_flame_obj.Active = laser_obj.Active = false;
        my_SkeletonAnimation.ClearTrack(1);
    }

    void turn()
    {
        if (my_shot_enter_bool)
        {
            if (auto_shot_angle_bool) shot_dir = Object.X < hunter_find_monster_script.target_monster_obj_Vector3.X ? 1 : -1;
            look(shot_dir < 0 ? -1 : 1);
        }
        else if (control_dir != 0) look(control_dir);
    }

    /// <summary>Where a follower wants to go and which sides are barred.</summary>
    void find_way()
    {
        Vector2 now = place;
        // 1 bars the way up or right, -1 down or left. A wall lock takes precedence over the edge
        // of the stage.
        pos_y_lock = now.Y >= bg_manager.bg_limit_up ? 1 : now.Y <= bg_manager.bg_limit_down ? -1 : 0;
        pos_x_lock = now.X >= bg_manager.bg_limit_right ? 1 : now.X <= bg_manager.bg_limit_left ? -1 : 0;
        if (wall_lock_x != 0) pos_x_lock = wall_lock_x;
        if (wall_lock_y != 0) pos_y_lock = wall_lock_y;
        if (wall_lock_x != 0 || wall_lock_y != 0) escape_bool = true;
        // At the right edge the lock is 1: a goal 80 to the right gives 80 and stops x, a goal 80
        // to the left gives -80 and lets it move.
        move_x = is_barred(move_target_pos.X - now.X, pos_x_lock) ? 0 : 1;
        move_y = is_barred(move_target_pos.Y - now.Y, pos_y_lock) ? 0 : 1;

        // The count rises at each step spent within 200 of the mark, even without a wall; past 120
        // a hunter in escape that is not idle jumps.
        if (Vector2.Distance(now, remember_pos) > 200)
        {
            remember_pos = now;
            chk_pos_error = 0;
        }
        else if (++chk_pos_error > patience_steps && escape_bool && my_SkeletonAnimation.Current() != "idle") jump();

        if (escape_bool) return;

        // Between the two ends of its place a follower lets the leader stroll without running after it.
        Vector2 goal = leader.place;
        // With 55 for move_pos.X and the leader at 500, a follower at 400 heads for 445 and one at
        // 600 for 555; between 445 and 555 the old target stays.
        if (MathF.Abs(now.X - goal.X) > move_pos.X) move_target_pos.X = now.X < goal.X ? goal.X - move_pos.X : goal.X + move_pos.X;
        move_target_pos.Y = goal.Y + move_pos.Y;

        static bool is_barred(float way, int side) => way * side > 0;
    }

    // ---- aim

    void shot_angle_chk()
    {
        my_SkeletonAnimation.Set(1, "aim", loop: true);
        // Angles count 180 as right and 0 as left, and 0 also stands for no aim, so the facing
        // decides which one it is.
        if (shot_angle == 0) shot_angle = faces_right ? 180 : 0;
        gun_point_angle.Rotation = shot_angle - 180;

        Vector3 muzzle = gun_point.WorldPosition - Object.WorldPosition;
        // X is mirrored for a hunter that faces left, because its skeleton is flipped by the
        // scale.
        my_SkeletonAnimation.SetBone("aim", new(faces_right ? muzzle.X : -muzzle.X, muzzle.Y));

        if (ui_script.battle_clear_bool && map_script.map_select_string == "search") map_script.auto_on_off_bool = false;

        bool nobody_near = map_script.auto_on_off_bool && !ui_script.battle_clear_bool && hunter_find_monster_script.find_monster_list.Count == 0;
        shot_angle_mod = nobody_near ? 0 : shot_angle - 180;
        // Called at each step of shooting; shot_angle_mod is stored first because later stages of
        // a volley read it as their aim.
        shot_start(shot_angle_mod);
        shot_angle_drone = shot_angle_mod;
    }

    /// <summary>Sound and gesture of a shot, and its flash when there is a barrel.</summary>
    public void shot_ani_start()
    {
        gun_sounds.shot_sound_play(weapon_name);
        my_SkeletonAnimation.Set(2, "shoot", loop: false);
        if (weapon_name is not ("man_axe" or "man_baseball" or "man_bomb" or "girl_assasin" or "girl_archer")) shot_ParticleSystem.Play();
    }

    // ---- the follower's mind

    /// <summary>Decides a few times a second: close up, rest, get around a wall or out of a corner.</summary>
    IEnumerator<Wait> man_move_corou()
    {
        speed_ran = 0.2f;
        while (game_state is not (states.home or states.battle_out or states.zone_team_lv))
        {
            if (dash_bool) speed_ran = 0.2f;
            // Read anew each round, because dash_free shrinks it to 1.
            move_pos = control.man_pos[my_slot];
            if (game_state == states.battle && hp_now > 0 && !is_hindered)
            {
                if (!my_shot_enter_bool && move_target_pos.X != Object.X) look(move_target_pos.X > Object.X ? 1 : -1);

                // The mark moves in keep_up, not in rest. rest zeroes move_x and move_y just until
                // the next find_way, so a resting follower can still creep on and leave the 10
                // units.
                if (Vector2.Distance(place, remember_my_pos) < 10 && !escape_bool) rest();
                else
                {
                    keep_up();
                    // Around the side of a wall first, then along its floor or ceiling.
                    if (wall_lock_x != 0)
                    {
                        float detour = Object.Y > leader.Object.Y ? -escape_step : escape_step;
                        speed_ran = 0.5f;
                        do
                        {
                            // The target is set anew from the present place at each pass, 50 units
                            // off, so it keeps running ahead until is_free.
                            move_target_pos = place + new Vector2(toward(leader.Object.X - Object.X), wall_lock_y == 0 ? detour : -escape_step * wall_lock_y);
                            speed_ran += 0.1f;
                            yield return wait_01;
                        }
                        while (!is_free());
                    }
                    if (wall_lock_y != 0)
                    {
                        float detour = toward(leader.Object.X - Object.X);
                        look(detour < 0 ? -1 : 1);
                        speed_ran = 0.5f;
                        do
                        {
                            move_target_pos = place + new Vector2(wall_lock_x == 0 ? detour : -escape_step * wall_lock_x, toward(leader.Object.Y - Object.Y));
                            speed_ran += 0.1f;
                            yield return wait_01;
                        }
                        while (!is_free());
                    }
                    // Six such rounds, not necessarily in a row, and the follower dashes.
                    if (leader_distance > 400 && faces_right == leader.faces_right && ++remember_wall_pos_chk_count > 5)
                    {
                        remember_wall_pos_chk_count = 0;
                        dash_free();
                    }
                }
            }
            yield return Wait.Seconds(Rng.Range(0.1f, 0.2f));
            stuck_chk();
        }

        static float toward(float way) => way < 0 ? -escape_step : escape_step;
        // Locks of 0 and 0 pass the first test, and so do 1 and -1; 1 and 1 do not.
        bool is_free() => wall_lock_y == -wall_lock_x || leader_distance < escape_near || game_state != states.battle;
    }

    void keep_up()
    {
        remember_my_pos = place;
        if (my_shot_enter_bool)
        {
            walk_ani();
            speed_ran = 1;
        }
        else run_ani();
        if (my_SkeletonAnimation.Current() != "idle") speed_ran = MathF.Min(1, speed_ran + 0.5f);
    }

    void rest()
    {
        move_x = move_y = 0;
        idle_ani();
        speed_ran = my_slot <= 3 ? Rng.Range(0.2f, 1f) : Rng.Range(0.1f, 0.4f);
    }

    void stuck_chk()
    {
        // Counts rounds without movement though a side is open; the 11th, after some 1.1 to 2.2
        // seconds of waiting, nudges the follower 10 units towards a leader more than 300 away and
        // dashes.
        if (Vector2.DistanceSquared(place, remeber_my_pos) > still)
        {
            remeber_my_pos = place;
            chk_pos_stop_error = 0;
        }
        else if ((move_x != 0 || move_y != 0) && ++chk_pos_stop_error > patience_rounds && hp_now > 0 && leader_distance > 300)
        {
            Vector3 to_leader = leader.Object.Position - Object.Position;
            Object.Position += new Vector3(to_leader.X > 0 ? 10 : -10, to_leader.Y > 0 ? 10 : -10, 0);
            dash_free();
        }
        escape_bool = false;
    }

    void jump()
    {
        if (is_leader) return;

        effects.dash_particle_start(player_bullet_num);
        dash_free();
    }

    void dash_free()
    {
        // Locks left set would hold back the dash at once, since its loop tests them.
        pos_x_lock = pos_y_lock = wall_lock_x = wall_lock_y = 0;
        move_pos = Vector2.One;
        dash_start();
    }

    // ---- gestures of the body

    void ani(string name)
    {
        if (my_SkeletonAnimation.Current() != name) my_SkeletonAnimation.Set(0, name, loop: true);
    }

    public void run_ani()
    {
        man_idle_chk_int = 0;
        if (my_SkeletonAnimation.Current() != "damage") ani("run");
    }

    public void walk_ani()
    {
        man_idle_chk_int = 0;
        // control_dir 1 while facing left compares true with false, which gives walk_back.
        if (my_SkeletonAnimation.Current() != "damage") ani(control_dir == 0 || control_dir > 0 == faces_right ? "walk_front" : "walk_back");
    }

    /// <summary>Stands; after a while of it the hunter plays with its weapon.</summary>
    public void idle_ani()
    {
        if (is_leader) speed = supply_script.player_speed * 0.5f;

        string now = my_SkeletonAnimation.Current();
        man_idle_chk_int++;
        // About one call in a hundred skips the wait by setting the count to 61.
        if (now != "reload" && Rng.Range(0, 100) == 0) man_idle_chk_int = idle_calls + 1;
        if (man_idle_chk_int <= idle_calls || shot_push_bool || attack_bool || my_shot_enter_bool)
        {
            if (now != "damage") ani("idle");
            return;
        }
        if (now == "reload") return;

        if (!is_leader && Vector2.Distance(place, move_target_pos) >= 100)
        {
            walk_ani();
            return;
        }
        my_SkeletonAnimation.ClearTracks();
        my_SkeletonAnimation.SetupPose();
        my_SkeletonAnimation.Set(0, "reload", loop: true);
        if (reload_time_float != 0) my_SkeletonAnimation.SetTime(0, reload_start);
        my_SkeletonAnimation.Queue(0, "idle", loop: true);
    }
}
