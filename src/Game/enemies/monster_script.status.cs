/*
 * Gives a monster its reactions to hits and hindrances. A state's routine raises a flag, waits in
 * small steps and lowers the flag again. Burning, freeze and shock keep their counters in fields,
 * so that a new hit can start the count over without a second routine. The states also act on each
 * other: fire or a knockdown breaks a freeze. The white flash has no routine and lasts until
 * repeated calls of damage_color_fade have counted it down. Pushes and slides move the monster
 * through step_to, which stops them at walls.
 */
namespace Game;

/// <summary>Pushed, flashing, bound, burning, frozen, shocked, knocked down: each is a timed routine with a flag that others read.</summary>
public sealed partial class monster_script
{
    static readonly Color frozen_tint = new(0.5f, 0.5f, 1), shocked_tint = new(0.7f, 0.7f, 1);

    const int flash_frames = 2;
    const float flash_gap = 0.35f, boss_flash_gap = 0.45f;   // bodies under fire would flicker white all over
    const float flash_light = 0.9f, next_light = 0.3f, boss_light = 0.4f;
    int damage_color_frames;
    float next_flash;

    public bool damage_push_bool, damage_color_bool, bind_bool, fire_ing_bool, ice_ing_bool, shock_bool, groggy_bool;

    public Vector3 bind_target_pos { get; private set; }
    /// <summary>
    /// Fields and not locals, because a new hit rewrites them while the first routine goes on
    /// burning with them. The time counts rounds of damage.
    /// </summary>
    float fire_damage_ing_time, fire_damage_ing_float;
    float ice_time_ing, ice_time_end, shock_time_ing, groggy_time;
    float groggy_pos_x, groggy_pos_y;

    /// <summary>How much a freeze or a shock of this monster is shortened.</summary>
    float status_share => boss_monster_bool ? 0.2f : elite_monster_bool ? 0.5f : 1;

    void idle_play()
    {
        if (animation != "idle") monster_SkeletonAnimation.Set(0, "idle", loop: true);
    }

    void idle_chk()
    {
        if (is_alive && !is_helpless) idle_play();
    }

    // ---- push and flash

    /// <summary>A hit of some weight throws the monster back a little, against where it looks and walks.</summary>
    void damage_ani_push(float push_x, float push_y)
    {
        // The damage must exceed hp_chk_15; a hit that just equals it does not push.
        if (is_helpless || boss_big_attack_bool || !is_alive || push_power <= 0 || damage_power_final <= hp_chk_15) return;

        StartRoutine(damage_ani_push_corou(push_x, push_y));
    }

    IEnumerator<Wait> damage_ani_push_corou(float push_x, float push_y)
    {
        if (is_bigworm) push_x = push_y = 0;
        // A big worm that plays "up" or "down" keeps that animation, and its push is zero in any
        // case.
        if (!is_bigworm || animation is not ("up" or "down"))
        {
            monster_SkeletonAnimation.SetupPose();
            monster_SkeletonAnimation.Set(0, "damage", loop: false);
        }

        // Only one push moves the monster at a time. A hit that lands meanwhile replays the
        // animation above but adds no steps, and a boss gets the animation alone.
        if (!damage_push_bool && !boss_monster_bool)
        {
            if (move_target_pos_y > Object.Y) push_y = -push_y;
            if (looks_right) push_x = -push_x;
            damage_push_bool = true;
            push_chk(push_x, push_y);
            // With the step just made there are seven: a push_x of 10 adds up to 70, unless a wall
            // or a locked axis holds the monster.
            for (int steps = 6; steps > 0; steps--)
            {
                yield return wait_0016;
                push_chk(push_x, push_y);
            }
            damage_push_bool = false;
        }

        // Death or another state may have come during the waits, and its animation must not be
        // followed by a walk.
        if (!is_alive || is_helpless) yield break;

        string next = move_x == 0 && move_y == 0 ? "idle" : gait;
        if (animation != next) monster_SkeletonAnimation.Queue(0, next, loop: true);
    }

    void push_chk(float push_x, float push_y)
    {
        Vector3 now = Object.Position;
        step_to(pos_x_lock == 0 ? now.X + push_x : now.X, pos_y_lock == 0 ? now.Y + push_y : now.Y);
    }

    // The flash of a hit is counted by hand: a crowd under fire would start hundreds of routines a second for it.
    void damage_color_delay()
    {
        bool follows = Time.Now < next_flash;
        // Before next_flash a boss does not flash again, while the others get the weak next_light.
        if (damage_color_bool || !is_alive || follows && boss_monster_bool) return;

        damage_color_bool = true;
        damage_color_frames = flash_frames;
        monster_SkeletonAnimation.FillPhase = boss_monster_bool ? boss_light : follows ? next_light : flash_light;
        // Weak flashes leave next_flash as it is, so under steady fire a strong one can return
        // after 0.35 seconds.
        if (!follows) next_flash = Time.Now + (boss_monster_bool ? boss_flash_gap : flash_gap);
    }

    void damage_color_fade()
    {
        // From 2 the first two counted calls only lower the number, to 1 and then 0; the third
        // ends the flash. A frame with Time.Delta 0 is not counted, so the flash holds while time
        // stands still.
        if (!damage_color_bool || Time.Delta == 0 || damage_color_frames-- > 0) return;

        monster_SkeletonAnimation.FillPhase = 0;
        damage_color_bool = false;
        if (!is_alive) monster_SkeletonAnimation.Color = dead;
    }

    // ---- bound: pulled toward the bomb

    IEnumerator<Wait> bind_start_corou(Vector3 bind_bomb_pos)
    {
        if (bind_bool || groggy_bool || !is_alive || boss_monster_bool) yield break;

        // Stored before the flag goes up, so that whoever sees bind_bool finds the goal of this
        // bomb. The routine itself does not move the monster.
        bind_target_pos = bind_bomb_pos;
        bind_bool = true;
        monster_SkeletonAnimation.Set(0, "damage", loop: false);
        shock_ParticleSystem.Play();
        for (float bind_time = 0; bind_time <= 1.2f && game_state is not (states.battle_out or states.map); bind_time += Time.Delta)
            yield return Wait.NextFrame;
        bind_bool = false;
    }

    // ---- burning

    /// <summary>Sets the monster on fire. One that burns already takes a hit and burns on from the beginning.</summary>
    IEnumerator<Wait> flame_damage_corou(string weap_name, int man_num, float damage_mod_float)
    {
        fire_damage_ing_time = 0;
        fire_damage_ing_float = damage_mod_float;
        fire_ParticleSystem.Play();
        damage_start(weap_name, man_num, damage_mod_float);
        // The routine that runs already takes over the new damage and the count from 0, but keeps
        // its first weap_name, man_num, length and growth.
        if (fire_ing_bool) yield break;

        // Fixed when the fire starts: 3, or 8 with the supply, and 1 more with the bonus. As the
        // loop includes the end, 3 gives four rounds after the first hit.
        int fire_end_time = (supply_script.man_flame_item_a_bool ? 8 : 3) + (m_bonus_script.fire_chk >= 3 ? 1 : 0);
        float flame_damage_plus_float = 0;
        fire_ing_bool = true;
        yield return wait_05;
        yield return wait_05;
        while (fire_damage_ing_time <= fire_end_time && !ice_ing_bool && is_alive)
        {
            damage_start(weap_name, man_num, fire_damage_ing_float + flame_damage_plus_float);
            yield return wait_05;
            fire_damage_ing_time++;
            // Rounds add 0, 0.3, 0.6 and so on to the damage factor. The longest fire, ten rounds,
            // reaches 2.7, so the cap of 3 matters only when new hits prolong it.
            flame_damage_plus_float = MathF.Min(flame_damage_plus_float + 0.3f, 3);
            yield return wait_05;
        }
        fire_ParticleSystem.Stop();
        fire_ing_bool = false;
    }

    // ---- frozen

    void ice_start(float ice_time, int man_num)
    {
        // Stands before the guard so that a hit on a frozen monster starts the count over. The
        // length stays that of the first freeze.
        ice_time_ing = 0;
        if (ice_ing_bool || !is_alive || boss_big_attack_bool) return;

        // A freeze of 3 seconds lasts about 1.5 on an elite monster and 0.6 on a boss.
        ice_time_end = ice_time * status_share;
        StartRoutine(ice_start_corou(man_num));
    }

    IEnumerator<Wait> ice_start_corou(int man_num)
    {
        monster_SkeletonAnimation.Set(0, "damage", loop: false);
        ice_ing_bool = true;
        monster_SkeletonAnimation.Color = frozen_tint;
        ice_show();

        float ice_time_bonus = 0;
        // On a monster that burns already the loop ends before its first wait, so the freeze is
        // over at once and the fire goes on.
        while (ice_time_ing < ice_time_end && !groggy_bool && !fire_ing_bool)
        {
            ice_time_ing += 0.1f;
            ice_time_bonus += 0.1f;
            // Counted apart from ice_time_ing, which new hits set back to 0; the damage about once
            // a second keeps its rhythm.
            if (ice_time_bonus >= 1 && m_bonus_script.ice_chk >= 3)
            {
                ice_time_bonus = 0;
                damage_start("ice_ing", man_num, 1);
            }
            yield return wait_01;
            ice_fit();
        }
        ice_obj.Active = false;
        ice_ing_bool = false;
        monster_SkeletonAnimation.Color = is_alive ? Color.White : dead;
        ice_awake_ParticleSystem.Play();
        if (!boss_big_attack_bool) idle_chk();
    }

    // ---- shocked

    void shock_start(float shock_time)
    {
        shock_time_ing = 0;
        shock_ParticleSystem.Play();
        // The bonus is added before status_share applies: a shock of 1 second becomes 1.5 and
        // lasts about 0.3 on a boss.
        if (!shock_bool && is_alive && !boss_big_attack_bool)
            StartRoutine(shock_start_corou(m_bonus_script.elect_chk >= 3 ? shock_time + 0.5f : shock_time));
    }

    IEnumerator<Wait> shock_start_corou(float shock_time)
    {
        if (!is_helpless)
        {
            sounds.shock_sound_play();
            monster_SkeletonAnimation.Set(0, "damage", loop: false);
        }
        shock_bool = true;
        monster_SkeletonAnimation.Color = shocked_tint;
        for (float end = shock_time * status_share; shock_time_ing < end; shock_time_ing += 0.1f) yield return wait_01;

        shock_bool = false;
        monster_SkeletonAnimation.Color = is_alive ? Color.White : dead;
        if (!boss_big_attack_bool) idle_chk();
    }

    // ---- knocked down

    /// <summary>Knocks the monster down unless it is a boss.</summary>
    public void groggy_start_monster_chk(float down_speed)
    {
        if (!boss_monster_bool) groggy_start(down_speed);
    }

    void groggy_start(float down_speed) => StartRoutine(groggy_start_corou(down_speed));

    IEnumerator<Wait> groggy_start_corou(float down_speed)
    {
        // With a speed of 0 the goal of the slide is the monster's own place, so it goes down
        // where it stands.
        if (is_worm_stage || is_gate_stage || is_bigworm || map_script.map_select_string == "monster_bigworm" || monster_SkeletonAnimation.SkinName == "big_larva")
            down_speed = 0;

        // Away from where it looks, and away from the leader's height.
        Vector3 now = Object.Position, leader = man_1_obj.Position;
        // Each axis counts at most 100 of the distance to the leader. At a down_speed of 1.5, a
        // leader 250 away gives a slide of 150, one 40 away only 60.
        float way_x = MathF.Min(MathF.Abs(leader.X - now.X), 100) * down_speed, way_y = MathF.Min(MathF.Abs(leader.Y - now.Y), 100) * down_speed;
        groggy_pos_x = looks_right ? now.X - way_x : now.X + way_x;
        groggy_pos_y = now.Y > leader.Y ? now.Y + way_y : now.Y - way_y;

        move_speed_now = groggy_time = 0;
        groggy_bool = true;
        boss_big_attack_bool = false;
        monster_SkeletonAnimation.Set(0, "groggy", loop: false);
        while (groggy_time <= 0.5f)
        {
            groggy_slide();
            yield return Wait.NextFrame;
            groggy_time += Time.Delta;
        }

        // The slide of half a second is over. A living monster now stays down for another 1 to 1.5
        // seconds.
        groggy_time = 0;
        if (is_alive)
        {
            groggy_time = Rng.Range(1f, 1.5f);
            yield return Wait.Seconds(groggy_time);
            groggy_bool = false;
            // Asked again because it may have died while it lay there; the flag falls either way.
            if (is_alive) idle_play();
        }
        else if (animation != "groggy") groggy_bool = false;
    }

    void groggy_slide()
    {
        Vector3 now = Object.Position;
        // On a locked axis the goal becomes the present place, so nothing is left to slide.
        if (pos_x_lock != 0) groggy_pos_x = now.X;
        if (pos_y_lock != 0) groggy_pos_y = now.Y;

        float share = 5 * Time.Delta;
        // Outside an arena the height changes only strictly between the two limits; a monster that
        // stands on one slides sideways alone.
        bool moves_y = battle_mode.now.is_arena || now.Y > bg_manager.bg_limit_down && now.Y < bg_manager.bg_limit_up;
        step_to(Ease.Toward(now.X, groggy_pos_x, share), moves_y ? Ease.Toward(now.Y, groggy_pos_y, share) : now.Y);
    }
}
