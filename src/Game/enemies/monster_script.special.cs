/*
 * Drives the stage-bound monsters. The larva has its own loop, while gate and bigworm make a short
 * entrance and then hand a table of rolls to attacks, which plays one attack at a time. Most
 * attacks wind up first, which raises boss_big_attack_bool and so stops walking and turning, and
 * they must lower it again when done. After the wind-up they look at the animation or at is_alive,
 * because the monster may have been interrupted or killed during the wait.
 */
namespace Game;

/// <summary>Lava larva, gate and bigworms: each holds a stage of its own and runs one routine of attacks.</summary>
public sealed partial class monster_script
{
    void idle_queue()
    {
        if (is_alive && !is_helpless && animation != "idle") monster_SkeletonAnimation.Queue(0, "idle", loop: true);
    }

    /// <summary>
    /// Mirrors two bullets around a direction: 90 with a spread of 20 gives 110 and 70.
    /// </summary>
    void bullet_pair(float angle, float spread, float height = 0)
    {
        bullet_fire(angle + spread, height);
        bullet_fire(angle - spread, height);
    }

    /// <summary>Announces an attack; whether it still comes is asked when the wind-up is over.</summary>
    void wind_up(string attack)
    {
        boss_big_attack_bool = true;
        monster_SkeletonAnimation.Set(0, attack, loop: false);
    }

    /// <summary>Chooses one attack after the other as long as the battle lasts.</summary>
    /// <param name="choose">The attack for a roll of 0 to 5; null for a short rest.</param>
    IEnumerator<Wait> attacks(Func<int, IEnumerator<Wait>?> choose)
    {
        while (!is_battle_left)
        {
            if (leader_lives && !is_helpless && !boss_big_attack_bool && game_state == states.battle) look_at(man_1_obj.X);
            int roll = Rng.Range(0, 6);
            if (!is_helpless && is_alive)
            {
                // The attack is stepped inside this loop instead of being started as a routine, so
                // its waits hold up the next roll and two attacks cannot overlap.
                if (choose(roll) is not { } attack) idle_chk();
                else while (attack.MoveNext()) yield return attack.Current;
            }
            idle_queue();
            // Without this wait a roll that brings no attack would spin through the loop without
            // giving the frame back.
            yield return wait_01;
        }
    }

    // ---- lava larva: rings

    IEnumerator<Wait> ai_start_monster_big_larva()
    {
        yield return wait_1;
        while (is_alive && !is_battle_left)
        {
            // One pass in five fires, so the pauses between rings vary.
            if (Rng.Range(0, 5) == 0 && !is_helpless)
            {
                sounds.crishot_play();
                float aim = target_angle();
                // Twelve bullets, 30 degrees apart, close the circle.
                for (int turn = 0; turn < 360; turn += 30) bullet_fire(aim + turn);
                yield return wait_1;
                yield return wait_1;
            }
            yield return wait_01;
        }
    }

    // ---- gate: rows and fans

    IEnumerator<Wait> ai_start_monster_gate()
    {
        yield return wait_1;
        // Of six equally likely rolls, 0 and 1 rest, so a third of them bring no attack and
        // another third a row.
        StartRoutine(attacks(roll => roll switch { 2 => gate_fan(), 3 or 4 => gate_row(), 5 => gate_double_row(), _ => null }));
    }

    IEnumerator<Wait> gate_fan()
    {
        wind_up("attack_01");
        yield return wait_1;
        yield return wait_05;
        // Another animation here means that the wind-up was broken off; then no bullet leaves, but
        // the flag below is still lowered.
        if (animation == "attack_01")
        {
            sounds.crishot_play();
            float aim = target_angle();
            bullet_fire(aim);
            bullet_fire(aim + (Rng.Range(0, 2) == 0 ? 10 : -10));
            // Pairs at 20, 30 and 40 make eight bullets with the two above. Only one side gets a
            // bullet at 10, which leaves a gap on the other.
            for (int spread = 20; spread <= 40; spread += 10) bullet_pair(aim, spread);
        }
        boss_big_attack_bool = false;
        yield return wait_05;
    }

    IEnumerator<Wait> gate_row()
    {
        gun_sounds.shot_sound_play("girl_archer");
        // Aim and height are chosen once, so the whole row follows one line even if the leader
        // moves.
        float aim = target_angle(), height = Rng.Range(0, 2) == 0 ? 200 : -200;
        // The zone sets the length, from 1 to 5: zone 3 fires three bullets with two waits between
        // them.
        for (int left = Math.Clamp(zone_now_int, 1, 5); left > 0; left--)
        {
            bullet_fire(aim, height);
            if (left > 1) yield return wait_03;
        }
        yield return wait_1;
    }

    IEnumerator<Wait> gate_double_row()
    {
        gun_sounds.shot_sound_play("girl_archer");
        float aim = target_angle();
        fire();
        if (zone_now_int >= 3)
        {
            yield return wait_03;
            fire();
        }
        yield return wait_1;

        void fire()
        {
            bullet_fire(aim, 200);
            bullet_fire(aim, -200);
        }
    }

    // ---- bigworms: under the ground and up again, fans and spirals

    IEnumerator<Wait> ai_start_bigworm()
    {
        monster_SkeletonAnimation.Set(0, "down", loop: false);
        // The worm cannot be touched until it has come up.
        my_BoxCollider2D.Enabled = false;
        yield return wait_1;
        // Several worms come one after the other.
        int number = is_bigworm_object ? Object.Name[^1] - '0' : 1;
        // The last character of the name is its number: worm 3 waits one second more than worm 1.
        if (number > 1) yield return Wait.Seconds(0.5 * (number - 1));

        sounds.kill_sound_play();
        rise(Rng.Range(3500, 4000), Rng.Range(-400, 300));
        monster_SkeletonAnimation.Queue(0, "idle", loop: true);
        yield return wait_1;
        // Death switches the collider off, and a worm killed during the wait must not get it back.
        my_BoxCollider2D.Enabled = is_alive;
        StartRoutine(attacks(roll => roll switch { 2 => worm_burrow(), 3 or 4 => worm_fan(), 5 => worm_spiral(), _ => null }));
    }

    void rise(float x, float y)
    {
        // Height doubles as depth, as it does after a jump.
        Object.Position = new(x, y, y);
        monster_SkeletonAnimation.Set(0, "up", loop: false);
        boss_skills.rock_hit_start(new(x, y - 1, y));
        boss_skills.monster_big_col_start(Object.Position);
    }

    IEnumerator<Wait> worm_burrow()
    {
        wind_up("down");
        hp_bar_obj.Active = false;
        my_BoxCollider2D.Enabled = false;
        float camera_x = game.camera_obj.X;
        // Near the camera, but never left of 2000: with the camera at 1000 the roll gives 500 to
        // 1500 and the worm rises at 2000.
        float x = MathF.Max(Rng.Range(camera_x - 500, camera_x + 500), 2000), y = Rng.Range(-400, 300);
        // The mark lies exactly where rise will put the worm, so x and y must not be rolled again
        // later.
        boss_skills.ground_red_circle_start(new(x, y, y), boss_skill_manager.great_mark, this);
        yield return Wait.Seconds(0.9);

        if (!is_alive) yield break;                          // burnt to death on its way down

        monster_SkeletonAnimation.Color = Color.White.WithAlpha(0);
        yield return wait_05;

        monster_SkeletonAnimation.Color = Color.White;
        // Colour returns before this check, so a dead worm is not left invisible. Going on would
        // switch its collider and health bar back on.
        if (!is_alive) yield break;

        rise(x, y);
        my_BoxCollider2D.Enabled = hp_bar_obj.Active = true;
        boss_big_attack_bool = false;
        yield return wait_1;
    }

    IEnumerator<Wait> worm_fan()
    {
        wind_up("attack_01");
        yield return wait_1;
        yield return wait_02;
        if (animation == "attack_01")
        {
            // Zone 1 fires three bullets, zones 2 and 3 five, and from zone 4 a second volley of
            // five follows, aimed anew.
            fire(zone_now_int >= 2);
            if (zone_now_int >= 4)
            {
                yield return wait_02;
                if (animation == "attack_01") fire(is_wide: true);
            }
        }
        boss_big_attack_bool = false;
        yield return wait_05;

        void fire(bool is_wide)
        {
            sounds.crishot_play();
            float aim = target_angle();
            bullet_fire(aim, 100);
            bullet_pair(aim, 30, 100);
            if (is_wide) bullet_pair(aim, 60, 100);
        }
    }

    IEnumerator<Wait> worm_spiral()
    {
        wind_up("attack_02");
        yield return wait_1;
        yield return wait_02;
        if (animation == "attack_02")
        {
            float aim = target_angle();
            // Nine shots 40 degrees apart go once around from a fixed aim, with a sound at shots
            // 0, 3 and 6.
            for (int shot = 0; shot < 9; shot++)
            {
                if (shot % 3 == 0) gun_sounds.shot_sound_play("girl_archer");
                bullet_fire(aim + 40 * shot);
                if (shot < 8) yield return wait_005;
            }
        }
        boss_big_attack_bool = false;
        yield return wait_05;
    }
}
