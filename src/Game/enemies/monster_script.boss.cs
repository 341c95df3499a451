/*
 * Carries a boss's attack from warning to recovery. attack_start_boss_corou decides whether an
 * attack comes, gets the routine for skin and roll from boss_pattern and steps through it itself,
 * so attack_bool stays set until the last step. The attack routines keep one order: set the
 * animation, lay the mark, wait, and strike only if that animation is still current. If
 * StopRoutines cuts one off halfway, life_reset and body_set clear the flags and the body collider
 * for the next life.
 */
namespace Game;

/// <summary>The bosses' attacks. Each is announced by a red mark and a wind-up, and comes only if the wind-up was not broken off.</summary>
public sealed partial class monster_script
{
    const float sky_shot_range = 1200;

    public bool boss_big_attack_bool;

    /// <summary>End of the last warning line, toward which a charge runs.</summary>
    public Vector3 red_line_end_pos;

    IEnumerator<Wait> attack_start_boss_corou()
    {
        attack_bool = true;
        if (Rng.Range(0, 2) == 0 && is_alive && !boss_big_attack_bool && game_state == states.battle)
        {
            // role_set raises this flag for skin names containing "boss"; other kinds get null
            // from boss_pattern and go straight on to idle_chk.
            boss_big_attack_bool = monster_hp_boss_chk_bool;
            if (boss_pattern(Rng.Range(0, 2)) is { } steps)
                while (steps.MoveNext()) yield return steps.Current;
        }
        idle_chk();
        // Cleared before the last pause, so that pause no longer counts as part of the attack.
        boss_big_attack_bool = attack_bool = false;
        yield return wait_03;
    }

    /// <summary>
    /// Null means no attack this time. That holds for other skins and also when a guard fails,
    /// because no second arm takes the same roll: boss_03 with roll 1 shoots at distance 1199 and
    /// does nothing at 1200. The chosen iterator runs none of its body before the first MoveNext.
    /// </summary>
    IEnumerator<Wait>? boss_pattern(int roll) => (monster_SkeletonAnimation.SkinName, roll) switch
    {
        ("boss_01", 1) => boss_stone(),
        ("boss_01", 0) => boss_charge(500, wait: 1.5f, speed: 3500, time: 1, sounds.boss_run_play),
        ("boss_02", 1) => boss_sky_shot("attack_02", boss_skills.boss_2_salvo, wait: 1.5f, rest: 0.5f),
        ("boss_02", 0) => boss_charge(700, wait: 1.5f, speed: 4000, time: 1.2f, sounds.arrow_fly_play),
        ("boss_03", 1) when target_distance < sky_shot_range => boss_sky_shot("attack_03", boss_skills.boss_3_salvo, wait: 1, rest: 1),
        ("boss_03", 0) => boss_aimed_shot(new(1000, 600), 0, boss_skills.boss_3_shot),
        ("boss_04", 1) when !boss_skills.boss_2_salvo[0].ing_bool => boss_disc(),
        ("boss_04", 0) => boss_charge(700, wait: 1, speed: 2500, time: 1.5f, boss_4_charge_sound, stops_at_limits: true),
        ("boss_05", 1) when target_distance < sky_shot_range => boss_sky_shot("attack_03", boss_skills.boss_5_salvo, wait: 1, rest: 1),
        ("boss_05", 0) => boss_aimed_shot(new(800, 600), 250, boss_skills.boss_5_ball),
        _ => null,
    };

    static void boss_4_charge_sound()
    {
        sounds.boss_run_play();
        sounds.arrow_fly_play();
    }

    /// <summary>Lays the warning line at the leader and gives its angle.</summary>
    float aimed_line(Vector2 size, float height = 0)
    {
        // Measured once, from the height at which the line is laid. Shots reuse the returned angle
        // after their wind-up, so they follow the warned line and not a leader who has moved on.
        float redline_angle = target_angle(height);
        boss_skills.ground_red_line_start(new(Object.X, Object.Y + height, Object.Z), size.X, size.Y, this, redline_angle);
        sounds.red_ground_sound_play();
        return redline_angle;
    }

    IEnumerator<Wait> boss_stone()
    {
        monster_SkeletonAnimation.Set(0, "attack_02", loop: false);
        // Read before the waits and used for both mark and stone, so the stone comes down where
        // the warning was.
        Vector3 red_circle = man_1_obj.Position;
        sounds.red_ground_sound_play();
        boss_skills.ground_red_circle_start(red_circle, boss_skill_manager.great_mark, this);
        yield return wait_1;
        yield return wait_1;
        if (animation == "attack_02")
        {
            sounds.woosh_play();
            boss_skills.boss_stone_start(Object.Position, red_circle);
        }
        yield return wait_05;
    }

    IEnumerator<Wait> boss_sky_shot(string attack, boss_salvo[] salvos, float wait, float rest)
    {
        // A salvo still in progress cannot be used again. With none free the attack ends here,
        // before any animation, sound or mark.
        if (Array.Find(salvos, static salvo => !salvo.ing_bool) is not { } free) yield break;

        monster_SkeletonAnimation.Set(0, attack, loop: false);
        sounds.red_ground_sound_play();
        StartRoutine(free.telegraph(man_1_obj.Position, this));
        yield return Wait.Seconds(wait);
        // Runs as a routine of its own, so the attack lasts only wait plus rest, 1.5 + 0.5 = 2
        // seconds for boss_02, however long the salvo takes.
        if (animation == attack) StartRoutine(free.shoot(Object.Position));
        yield return Wait.Seconds(rest);
    }

    IEnumerator<Wait> boss_aimed_shot(Vector2 line, float height, Action<Vector3, float> shoot)
    {
        monster_SkeletonAnimation.Set(0, "attack_02", loop: false);
        look_at(man_1_obj.X);
        float redline_angle = aimed_line(line, height);
        yield return wait_05;
        gun_sounds.cock_sound_play("pistol");
        yield return wait_05;
        if (animation == "attack_02")
        {
            shoot(Object.Position, redline_angle);
            sounds.thunder_play();
        }
        yield return wait_1;
    }

    IEnumerator<Wait> boss_disc()
    {
        monster_SkeletonAnimation.Set(0, "attack_02", loop: false);
        float redline_angle = aimed_line(new(700, 700));
        yield return wait_1;
        yield return wait_03;
        if (animation == "attack_02")
        {
            sounds.woosh_play();
            boss_skills.boss_4_shot_start(Object.Position, redline_angle, this);
        }
        yield return wait_05;
    }

    /// <summary>Runs down the warned line; whoever stands there is hurt by the boss's body.</summary>
    IEnumerator<Wait> boss_charge(float line, float wait, float speed, float time, Action run_sound, bool stops_at_limits = false)
    {
        monster_SkeletonAnimation.Set(0, "attack_03", loop: false);
        look_at(man_1_obj.X);
        aimed_line(new(line, 700));
        yield return Wait.Seconds(wait);
        if (stops_at_limits) sounds.thunder_play();
        if (animation != "attack_03") yield break;

        run_sound();
        // Switched on only after the wind-up has held, so the boss's body does not hurt anybody
        // during the warning. A boss that charges must have this object set by the scene.
        body_col_obj!.Active = true;
        // The line lies on the ground, deeper than anybody stands: only its place counts, not its depth.
        var goal = new Vector2(red_line_end_pos.X, red_line_end_pos.Y);
        // Time or a knock-down ends the run, not arrival at the goal. At speed 3500 a frame of
        // 0.02 seconds allows a step of 70.
        for (float big_attack_time = 0; big_attack_time <= time && !groggy_bool; big_attack_time += Time.Delta)
        {
            Vector2 next = Ease.Step(new Vector2(Object.X, Object.Y), goal, speed * Time.Delta);
            // Depth follows Y, as wherever monsters are placed.
            Object.Position = new(next, next.Y);
            float limit = Math.Clamp(next.Y, bg_manager.bg_limit_down, bg_manager.bg_limit_up);
            if (limit != next.Y)
            {
                if (stops_at_limits) break;
                // The step just taken crossed the edge of the street. From here the goal is the
                // edge at the present X, so the boss returns to it and runs no farther along the
                // line.
                goal = new(next.X, limit);
            }
            yield return Wait.NextFrame;
        }
        body_col_obj.Active = false;
    }
}
