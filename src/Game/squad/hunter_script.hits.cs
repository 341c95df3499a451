/*
 * Takes a blow through avoidance and defence to one of three ends: a flinch, a stun or death.
 * Flinch, stun, tint and recoil are coroutines that may overlap, and they share their progress
 * through flags and timers in fields. state_reset clears the flags after StopRoutines, because a
 * stopped coroutine cannot do so itself. die_start switches the body's collider off, and a revive
 * switches it on again only after the blinking.
 */
namespace Game;

/// <summary>What a blow does to a hunter, up to death and revive.</summary>
public sealed partial class hunter_script
{
    const float number_height = 120;
    const float blink = 0.2f;

    float groggy_ani_time, groggy_speed, damage_ani_time;

    /// <param name="hit_dir">Side of the attacker: -1 left, 1 right.</param>
    /// <param name="groggy_bool">The blow stuns and throws the hunter back.</param>
    public void damage_start(int damage, int hit_dir, bool groggy_bool)
    {
        if (hp_now <= 0 || leader.hp_now <= 0 || game_state != states.battle || ui_script.battle_clear_bool || player_control_script.driving_bool) return;

        if (hit_dir != 0) look(hit_dir);
        if (Rng.Range(0, 100) < my_avoid_rate || moveup_bool)
        {
            caption("avoid");
            dash_go();
            return;
        }
        if (dash_bool) return;

        // A blow of 100 against defence 30 costs 70 + 20 = 90; a blow of 10 against 50 still costs
        // 1 + 2 = 3.
        int loss = damage_taken(damage, my_def);
        numbers.damage_start(loss, Object.Position, number_height, "red");
        sounds.player_damage_sound_play();

        int least = tutorial_script.tutorial_bool ? 1 : 0;               // nobody dies while learning
        // Never below zero, so the tests for death below can ask for exactly 0.
        hp_now = Math.Max(hp_now - loss, least);
        effects.damage_particle_start(player_bullet_num);
        StartRoutine(damage_color_delay_corou());
        hp_set();

        // This is the parameter, which hides the field of the same name; the field turns true in
        // groggy_start_corou.
        if (groggy_bool || hp_now == 0) my_SkeletonAnimation.Jolt(monster_script.jolt_seconds, monster_script.jolt_strength);
        if (hp_now == 0) die_start();
        else if (groggy_bool) StartRoutine(groggy_start_corou(hit_dir));
        else StartRoutine(damage_ani_start());
    }

    /// <summary>Defence cannot stop everything: a fifth of the blow always comes through, and never less than 1.</summary>
    public static int damage_taken(int damage, int defence) => Math.Max(1, damage - defence) + (int)(damage * 0.2f);

    void caption(string kind) => numbers.damage_start(0, Object.Position, number_height, kind);

    IEnumerator<Wait> groggy_start_corou(int hit_dir)
    {
        if (my_SkeletonAnimation.Current() == "groggy") yield break;

        groggy_bool = true;
        if (is_leader) control.picture.shake(12);            // thrown off his feet
        fall();
        groggy_speed = 20;
        // Makes 63 steps. The speed drops by 0.5 before each move, so the first 39 steps carry the
        // hunter 19.5 + 19 + ... + 0.5 = 390 units away from the attacker, and in the rest it lies
        // still.
        for (groggy_ani_time = 0; groggy_ani_time <= 1; groggy_ani_time += 0.016f)
        {
            groggy_speed = MathF.Max(0, groggy_speed - 0.5f);
            slide(-groggy_speed * hit_dir);
            yield return wait_0016;
        }
        yield return wait_05;
        groggy_bool = false;
    }

    void fall()
    {
        my_SkeletonAnimation.ClearTracks();
        my_SkeletonAnimation.SetupPose();
        my_SkeletonAnimation.Set(0, "groggy", loop: false);
    }

    /// <summary>Moves a thrown hunter, but not out of the stage.</summary>
    void slide(float way)
    {
        float limit = way < 0 ? bg_manager.bg_limit_left : bg_manager.bg_limit_right;
        // Zero or less means that it already stands at or beyond the limit it is heading for, or
        // that there is no way to go.
        if ((limit - Object.X) * way <= 0) return;

        Object.Position = new(Object.X + way, Object.Y, Object.Y);
    }

    IEnumerator<Wait> damage_ani_start()
    {
        if (!skill_bool && !groggy_bool)
        {
            my_SkeletonAnimation.Set(0, "damage", loop: false);
            my_SkeletonAnimation.Queue(0, "idle", loop: true);
        }

        damage_ani_time = 0;                                             // a push that is under way starts over
        // A second blow leaves here, having set the shared timer back to 0 for the loop that is
        // already running.
        if (damage_push_bool || pos_x_lock != 0) yield break;

        damage_push_bool = true;
        for (; damage_ani_time <= 2; damage_ani_time += 0.2f)
        {
            // Backwards from where it faces; damage_start has turned it towards the attacker, so
            // this leads away from the blow. The steps shrink from 6 towards 4.
            if (pos_x_lock == 0) slide((6 - damage_ani_time) * (faces_right ? -1 : 1));
            yield return wait_0016;
        }
        damage_push_bool = false;
    }

    IEnumerator<Wait> damage_color_delay_corou()
    {
        // A hit during the flash neither restarts nor prolongs it.
        if (damage_color_bool) yield break;

        damage_color_bool = true;
        my_SkeletonAnimation.FillPhase = 0.9f;
        yield return wait_005;
        my_SkeletonAnimation.FillPhase = 0;
        damage_color_bool = false;
    }

    /// <summary>The recoil of the heavy guns.</summary>
    IEnumerator<Wait> shot_push_corou(int push_int)
    {
        shot_push_bool = true;
        // A push of 2 moves 2 + 1.6 + 1.2 + 0.8 + 0.4 = 6 units against the line of fire.
        for (float push = push_int; push >= 0; push -= 0.4f)
        {
            if (pos_x_lock == 0) slide(faces_right ? -push : push);
            yield return wait_0016;
        }
        shot_push_bool = false;
    }

    // ---- death and revive

    public void die_start()
    {
        volley?.Stop();
        beams_hide();
        attack_bool = my_shot_enter_bool = false;
        player_col_obj.Active = false;
        bullet_empty_ParticleSystem.Stop();
        // One who dies while stunned is already falling, so the animation does not start again.
        if (my_SkeletonAnimation.Current() != "groggy")
        {
            fall();
            Object.Z = Object.Y;
        }
        if (is_leader && game_state == states.battle) game.game_over_start();
        game.skill_manager_skill_manager.skill_btn_x_ck(my_face_num);
    }

    public void hunter_revive() => StartRoutine(hunter_revive_corou());

    IEnumerator<Wait> hunter_revive_corou()
    {
        heal_revive_ParticleSystem.Play();
        yield return wait_05;

        // Starts before the hit points return, but the collider stays off until the blinking ends,
        // so the two run side by side.
        StartRoutine(hunter_super_corou(2));
        hp_now = hp_max;
        hp_set();
        game.skill_manager_skill_manager.skill_btn_x_clear(my_face_num);
        game.supply_manager_supply_script.synergy_man_chk(player_bullet_num);
        if (is_leader) ui.battle_clear_make_up();
    }

    /// <summary>Blinks, and cannot be hit until that is over.</summary>
    IEnumerator<Wait> hunter_super_corou(float super_time)
    {
        // For 2 seconds, 2 / 0.4 gives 5 blinks. Rounding comes before the cast, which would
        // otherwise cut a result just under 5 down to 4.
        for (int blinks = (int)MathF.Round(super_time / (2 * blink)); blinks > 0; blinks--)
        {
            my_SkeletonAnimation.Color = color_alpha_05;
            yield return wait_02;
            my_SkeletonAnimation.Color = color_alpha_1;
            yield return wait_02;
        }
        player_col_obj.Active = true;
    }
}
