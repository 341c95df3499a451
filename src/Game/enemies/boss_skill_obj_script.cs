namespace Game;

/// <summary>
/// Anything that a boss throws, fires or sets off: shells from the sky, stone, diving shot, straight shot, ball, disc and
/// the blasts they leave. Hidden ones are free. Angles point from the target to the boss, so things face the other way.
/// </summary>
public sealed class boss_skill_obj_script : SceneScript
{
    const float in_front = -2000, diving = -2500, blast_depth = 1000;

    // set by the scene, as far as the kind has them
    public Collider? my_CircleCollider2D;
    public Particles? my_ParticleSystem;
    public SceneObject? my_transform_obj;                    // the part that spins

    public void hide_obj() => Object.Active = false;

    /// <summary>Begins a flight, and ends one that is still under way.</summary>
    void start(Vector3 pos, float rotation, IEnumerator<Wait> steps)
    {
        StopRoutines();
        Object.Position = pos;
        Object.Rotation = rotation;
        Object.Active = true;
        StartRoutine(steps);
    }

    void hurt(bool on) => my_CircleCollider2D!.Enabled = on;

    void fly(float speed) => Object.forward(speed * Time.Delta);

    /// <summary>Places the object on its way over the ground, highest in the middle. At 1 it is exactly on its goal.</summary>
    void arc(Vector3 from, Vector3 to, float bump, float share, float depth) =>
        Object.Position = new(from.X + (to.X - from.X) * share, from.Y + (to.Y - from.Y + bump * (1 - share)) * share, depth);

    void spin(float degrees) => my_transform_obj!.Rotation += degrees;

    // ---- shells that come down on a mark

    public void boss_5_fly_shot_start(Vector3 start_pos, Vector3 target_pos) => sky_shell_start(start_pos, target_pos, bump: 800, spin_rate: 140);
    public void boss_3_fly_shot_start(Vector3 start_pos, Vector3 target_pos) => sky_shell_start(start_pos, target_pos, bump: 600, spin_rate: 160);

    void sky_shell_start(Vector3 start_pos, Vector3 target_pos, float bump, float spin_rate)
    {
        start_pos.Y += 400;
        start(start_pos, 90, sky_shell_corou(start_pos, target_pos, bump, start_pos.X < target_pos.X ? -spin_rate : spin_rate));
    }

    IEnumerator<Wait> sky_shell_corou(Vector3 from, Vector3 to, float bump, float spin_rate)
    {
        to.Y += 50;
        for (float ani_time = 0; ani_time <= 1;)
        {
            arc(from, to, bump, ani_time, Object.Y);
            ani_time += Time.Delta;
            Object.Rotation += spin_rate * Time.Delta;
            yield return Wait.NextFrame;
        }
        arc(from, to, bump, 1, Object.Y);
        if (game_state == states.battle) boss_skills.boss_bullet_bomb(Object.Position);
        hide_obj();
    }

    // ---- the stone bursts into bullets

    public void boss_stone_start(Vector3 start_pos, Vector3 target_pos)
    {
        Vector3 from = new(start_pos.X, start_pos.Y + 100, in_front);
        start(from, 0, boss_stone_corou(from, target_pos));
    }

    IEnumerator<Wait> boss_stone_corou(Vector3 from, Vector3 to)
    {
        const float bump = 600;
        from.Y += 30;
        to.Y += 30;
        hurt(false);
        for (float ani_time = 0; ani_time <= 1; ani_time += 2 * Time.Delta)
        {
            arc(from, to, bump, ani_time, in_front);
            yield return Wait.NextFrame;
        }
        arc(from, to, bump, 1, in_front);
        hurt(true);
        boss_skills.rock_hit_start(Object.Position);
        yield return wait_01;

        hurt(false);
        for (int angle = 0; angle < 360; angle += 45)
            monster_bullets.monster_bullet_start(Object.Position with { Z = Object.Y }, angle, 1);
        hide_obj();
    }

    // ---- shots that dive onto a mark

    public void boss_2_shot_start(Vector3 start_pos, Vector3 target_pos)
    {
        float shot_angle = flight.angle(target_pos, start_pos);
        start(new(start_pos.X, start_pos.Y + 100, diving), shot_angle - 180, boss_2_shot_start_corou(target_pos));
    }

    IEnumerator<Wait> boss_2_shot_start_corou(Vector3 target_pos)
    {
        const float speed = 2000, arrival = 30;
        hurt(false);
        sounds.woosh_play();
        do
        {
            Object.Position = Ease.Step(Object.Position, target_pos, speed * Time.Delta);
            yield return Wait.NextFrame;
        }
        while (Vector2.Distance(new(Object.X, Object.Y), new(target_pos.X, target_pos.Y)) >= arrival);

        Object.Rotation = 0;                                 // the blow fits the mark only upright
        hurt(true);
        boss_skills.boss_2_shot_particle_play(Object.Position);
        sounds.roket_shot_play();
        yield return wait_01;
        hurt(false);
        hide_obj();
    }

    // ---- the straight shot bursts where it meets something

    public void boss_3_shot_start(Vector3 pos, float angle) => start(pos, angle - 180, boss_3_shot_corou());

    IEnumerator<Wait> boss_3_shot_corou()
    {
        for (float boss_3_shot_time = 0; boss_3_shot_time <= 4; boss_3_shot_time += Time.Delta)
        {
            fly(1000);
            yield return Wait.NextFrame;
        }
        hide_obj();
    }

    public override void ContactEnter(Collider other)
    {
        if (Object.Name != "boss_3_shot" || other.Object.Tag != attack_names.wall_tag && other.Object.Name != attack_names.player_col) return;

        boss_skills.boss_bullet_bomb(Object.Position);
        hide_obj();
    }

    // ---- the ball rolls on for long and shrinks away

    public void boss_5_ball_start(Vector3 pos, float angle)
    {
        Object.Scale = new(500);
        start(pos, angle - 180, boss_5_ball_corou());
    }

    IEnumerator<Wait> boss_5_ball_corou()
    {
        for (float boss_5_shot_time = 0; Object.Scale.X > 0; boss_5_shot_time += Time.Delta)
        {
            if (boss_5_shot_time > 7) shrink(1000 * Time.Delta);
            fly(300);
            spin(5);
            yield return Wait.NextFrame;
        }
        hide_obj();
    }

    void shrink(float step) => Object.Scale = new(Object.Scale.X - step, Object.Scale.Y - step, 1);

    // ---- the disc bounces off the edges of the screen

    public void boss_4_shot_start(Vector3 pos, float angle, monster_script chk_monster_script)
    {
        Object.Scale = new(400);
        start(pos with { Y = pos.Y + 50 }, angle - 180, boss_4_shot_start_corou(chk_monster_script));
        StartRoutine(bullet_bounce_start_corou());
        Object.Rotation = angle - 180;                       // at first as warned, even from beyond the edge of the screen
    }

    IEnumerator<Wait> boss_4_shot_start_corou(monster_script chk_monster_script)
    {
        for (float ani_time = 0; ani_time <= 5 && chk_monster_script.monster_hp_now >= 1; ani_time += Time.Delta)
        {
            disc_step();
            Object.Z = Object.Y;
            yield return Wait.NextFrame;
        }
        while (Object.Scale.X >= 30)
        {
            shrink(15);
            disc_step();
            yield return Wait.NextFrame;
        }
        hide_obj();

        void disc_step()
        {
            spin(10);
            fly(700);
        }
    }

    IEnumerator<Wait> bullet_bounce_start_corou()
    {
        while (game_state is not (states.map or states.home))
        {
            if (sight.is_at_edge(Object.Position))
            {
                Object.Rotation += Rng.Range(-225f, -135f);
                yield return wait_02;
            }
            else yield return wait_01;
        }
        hide_obj();
    }

    // ---- blasts

    public void boss_bullet_bomb_start(Vector3 pos) => start(pos with { Z = blast_depth }, 0, boss_bullet_bomb_start_corou());

    IEnumerator<Wait> boss_bullet_bomb_start_corou()
    {
        my_ParticleSystem!.Play();
        boss_skills.mark_strike(Object.Position);
        control.picture.shake(8, Object.Position);
        hurt(true);
        sounds.roket_bomb_play();
        yield return wait_01;
        hurt(false);
        yield return wait_1;
        hide_obj();
    }
}
