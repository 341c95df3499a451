namespace Game;

/// <summary>What monsters decide: whom to go for, when to strike, how to get round a wall.</summary>
public sealed partial class monster_script
{
    const float attack_find_range = 1500, touch_range = 50, boss_near_range = 500, boss_close_range = 1000;
    const float camera_reach = 2500;
    const float crowd_near = 500, crowd_width = 250;         // nearer than this they close in, from so far around him
    const float crowd_closes = 0.8f, crowd_touch = 75;       // share of the way left after each decision, and where it ends
    const float crowd_flat = 0.8f;                           // the street is seen from a slant

    public bool attack_bool, attack_ready_bool;
    bool touches_hunter;
    float monster_shot_angle;

    float target_distance
    {
        get
        {
            float way_x = man_1_obj.X - Object.X, way_y = man_1_obj.Y - Object.Y;
            return MathF.Sqrt(way_x * way_x + way_y * way_y);
        }
    }

    /// <summary>From the target to the monster: everything that is fired flies the other way.</summary>
    float target_angle(float height = 0) => flight.angle(man_1_obj.Position, Object.Position + new Vector3(0, height, 0));

    // ---- the decision loop

    IEnumerator<Wait> move_start_corou()
    {
        yield return wait_05;
        while (true)
        {
            if (leader_lives && game_state == states.battle && !is_helpless && !damage_push_bool && !boss_big_attack_bool)
            {
                target_choose();
                if (!attack_bool && is_alive)
                {
                    pace_choose();
                    if (attack_ready_bool && !boss_monster_bool)
                    {
                        StartRoutine(attack_start_corou());
                        yield return wait_05;
                    }
                    else if (attack_ready_bool)
                        for (IEnumerator<Wait> call = boss_attack_call(); call.MoveNext();) yield return call.Current;
                }
                if (!ice_ing_bool && !shock_bool && (wall_lock_x != 0 || wall_lock_y != 0))
                    for (IEnumerator<Wait> escape = wall_escape(); escape.MoveNext();) yield return escape.Current;

                if (!is_alive) move_x = move_y = 0;
                if (!is_alive || is_battle_left) yield break;
            }

            if (!leader_lives)
            {
                move_x = move_y = 0;
                idle_chk();
            }
            for (float waited = 0; waited < 1 && !attack_ready_bool && !attack_bool; waited += boss_monster_bool ? 2 * Time.Delta : Time.Delta)
                yield return Wait.NextFrame;

            camera_chk();
            escape_bool = false;
            yield return wait_02;
        }
    }

    void camera_chk()
    {
        if (boss_monster_bool) return;

        float ahead = Object.X - game.camera_obj.X;
        if (ahead > camera_reach && map_script.map_select_string != "car_front") monster_re_spawn(1);
        else if (ahead < -camera_reach) monster_re_spawn(-1);
    }

    /// <summary>Turns to the leader and finds out whether it wants to attack.</summary>
    void target_choose()
    {
        float distance = target_distance;
        close_in(distance);
        look_at(ahead_x);
        if (distance >= attack_find_range)
        {
            attack_ready_bool = false;
            return;
        }

        // Melee monsters want to when they touch somebody, or stand before a leader who cannot be touched.
        if (attack_long_monster_chk_bool)
            attack_ready_bool = distance <= attack_range_long_int
                && (Rng.Range(0, boss_monster_bool ? 2 : 3) == 0 || boss_monster_bool && distance < boss_near_range);
        else if (!touches_hunter) attack_ready_bool = false;
        if (!attack_bool && distance < touch_range) attack_ready_bool = true;
    }

    /// <summary>They come from all sides and not in a column, each on its own way, but all of these end at the leader.</summary>
    void close_in(float distance)
    {
        bool is_near = distance < crowd_near;
        crowd_room = is_near ? MathF.Max(crowd_room * crowd_closes, crowd_touch) : crowd_width;
        move_target_pos_x = man_1_obj.X + crowd_side.X * crowd_room;
        if (is_near && is_ordinary && !escape_bool) move_target_pos_y = man_1_obj.Y + crowd_side.Y * crowd_room * crowd_flat;
    }

    string gait => zombie_run_bool ? "run" : "walk";

    void pace_choose()
    {
        bool stands = move_x == 0 && move_y == 0 || attack_ready_bool && !boss_monster_bool;
        string pace = stands ? "idle" : gait;
        if (animation != pace) monster_SkeletonAnimation.Set(0, pace, loop: true);
    }

    IEnumerator<Wait> boss_attack_call()
    {
        // A boss that is nearly beaten does not hesitate, except in close combat.
        int monster_ani_ran = monster_hp_now < hp_chk_30 ? 0 : Rng.Range(0, 2);
        if (target_distance < boss_close_range) monster_ani_ran = Rng.Range(0, 2);
        else yield return wait_02;

        if (monster_ani_ran == 0 && !boss_big_attack_bool) StartRoutine(attack_start_boss_corou());
        yield return wait_02;
    }

    /// <summary>Follows a wall until it ends or the leader is near.</summary>
    IEnumerator<Wait> wall_escape()
    {
        if (wall_lock_x != 0)
        {
            float way = Object.Y > man_1_obj.Y ? -50 : 50;
            do
            {
                move_target_pos_y = Object.Y + (wall_lock_y != 0 ? -50 * wall_lock_y : way);
                move_target_pos_x = Object.X + (Object.X > man_1_obj.X ? -50 : 50);
                walk_on();
                yield return wait_01;
            }
            while (!is_free());
        }
        if (wall_lock_y != 0)
        {
            float way = Object.X > man_1_obj.X ? -50 : 50;
            look(right: way > 0);
            do
            {
                move_target_pos_x = Object.X + (wall_lock_x != 0 ? -50 * wall_lock_x : way);
                move_target_pos_y = Object.Y + (Object.Y > man_1_obj.Y ? -50 : 50);
                walk_on();
                yield return wait_01;
            }
            while (!is_free());
        }

        bool is_free() => wall_lock_y == -wall_lock_x || target_distance < 100;

        // Whoever has struck or was held stands, and nobody who stands gets round a wall.
        void walk_on()
        {
            if (animation == "idle" && is_alive && leader_lives && !attack_bool && !is_helpless) monster_SkeletonAnimation.Set(0, gait, loop: true);
        }
    }

    // ---- the blow

    /// <summary>One attempt: a melee monster strikes one time in three, a shooting one fires one time in ten.</summary>
    IEnumerator<Wait> attack_start_corou()
    {
        if (attack_bool) yield break;

        attack_bool = true;
        if (Rng.Range(0, attack_long_monster_chk_bool ? 10 : 3) == 0 && is_alive)
        {
            look_at(man_1_obj.X);
            monster_SkeletonAnimation.Set(0, "attack", loop: false);
            yield return wait_02;

            // A hit or a fall in between takes the blow away.
            if (animation == "attack")
            {
                if (attack_long_monster_chk_bool)
                {
                    monster_shot_angle = target_angle();
                    bullet_fire(monster_shot_angle);
                }
                else
                {
                    hit_col_1_obj.Active = true;
                    yield return wait_01;
                    hit_col_1_obj.Active = false;
                }
            }
        }
        yield return wait_03;
        idle_chk();
        attack_bool = false;
    }

    void bullet_fire(float angle, float height = 0) =>
        monster_bullets.monster_bullet_start(new(Object.X, Object.Y + height, Object.Y), angle, monster_bullet_sprite_int);
}
