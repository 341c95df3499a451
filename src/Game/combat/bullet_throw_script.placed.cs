/*
 * Plays the attacks that need no throw: lightning, a circling ball of flame, bat and wave, falling
 * ice and a laser ball. Each public start method sets angle, scale or parts of the object and then
 * passes a routine to start_life, which also ends an earlier life. The routines move the object by
 * Time.Delta, switch the collider where they use it, and finish with bullet_hide. The bat alone
 * runs two routines at once, one for its place and one for its pictures.
 */
namespace Game;

/// <summary>Attacks that appear in their place, circle a hunter or are swung.</summary>
public sealed partial class bullet_throw_script
{
    const float roll_reach = 150, roll_seconds = 6, roll_growth = 0.05f;
    const float bat_unit = 0.5f;                             // the pictures are drawn for a bat of size 2
    const int bat_pictures = 4;
    const float wave_speed = 700, wave_seconds = 1.2f, wave_share = 0.8f;
    const float shard_height = 600, shard_speed = 1200, shard_depth = -1500;
    const float laser_ball_seconds = 4;

    /// <summary>
    /// Loaded once for the whole type; the index is the order within the swing.
    /// </summary>
    static readonly Picture[] swing = Enumerable.Range(0, bat_pictures).Select(number => Pictures.Find($"effects/thrown/bat_{number}")).ToArray();
    static readonly Vector2 shard_size = new(1.5f, 2.5f), shard_growth = new(4.5f, 7.5f);

    // set by the scene
    public SceneObject? fire_big_obj;                        // the ball that a roll swings around
    public SceneObject? bat_sprite_obj;                      // picture and collider of bat and wave, as large as the bat
    public Sprite? my_SpriteRenderer;

    // ---- the doctor's lightning

    public void bullet_doctor_shock_start(Vector3 target) => start_life(target, bullet_doctor_shock_start_corou());

    /// <summary>
    /// The collider is awake only for the first short wait; the longer one leaves the particles
    /// time to finish.
    /// </summary>
    IEnumerator<Wait> bullet_doctor_shock_start_corou()
    {
        my_CircleCollider2D!.Enabled = true;
        my_ParticleSystem?.Play();
        yield return wait_01;
        my_CircleCollider2D.Enabled = false;
        yield return wait_1;
        bullet_hide();
    }

    public void elect_doctor_skill_start(Vector3 target) => start_life(target, elect_doctor_skill_start_corou());

    IEnumerator<Wait> elect_doctor_skill_start_corou()
    {
        my_ParticleSystem?.Play();
        yield return wait_05;
        yield return wait_03;
        bullet_hide();
    }

    // ---- a ball of flame that spirals away from its hunter

    public void fire_big_roll_start(float pos_z, SceneObject start_obj)
    {
        // The last roll left the ball far out and shrunk, so place and scale are reset before the
        // new one starts.
        fire_big_obj!.Position = Vector3.Zero;
        fire_big_obj.Scale = Vector3.One;
        Object.Rotation = pos_z;
        start_life(start_obj.Position, fire_big_roll_start_corou(start_obj));
    }

    /// <summary>
    /// The object sits on the hunter and turns while the ball moves outwards along Y, which
    /// together draw a spiral. When the time is up the object stops following and the ball shrinks
    /// where it is.
    /// </summary>
    IEnumerator<Wait> fire_big_roll_start_corou(SceneObject start_obj)
    {
        yield return wait_0033;

        my_ParticleSystem?.Play();
        // growth raises both speed and duration, so the reach grows with its square. At level 0
        // the ball gets 150 * 6 = 900 out in 3.75 turns; at level 4 growth is 1.2, which gives 180
        // * 7.2 = 1296.
        float growth = 1 + supply_script.supply_plus_8_bulletspeed * roll_growth, roll_speed = roll_reach * growth;
        for (float time = 0; time <= roll_seconds * growth && !ui_script.battle_clear_bool && game_state is not (states.map or states.home or states.battle_out); time += Time.Delta)
        {
            Object.Position = start_obj.Position;
            Object.Rotation -= 1.5f * roll_speed * Time.Delta;
            fire_big_obj!.Y += roll_speed * Time.Delta;
            yield return Wait.NextFrame;
        }
        // A scale of 1 is gone after 0.2 seconds; on the map the shrinking is skipped.
        while (fire_big_obj!.Scale.X > 0 && game_state != states.map)
        {
            float size = fire_big_obj.Scale.X - 5 * Time.Delta;
            fire_big_obj.Scale = new(size, size, 1);
            yield return Wait.NextFrame;
        }
        my_ParticleSystem?.Stop();
        bullet_hide();
    }

    // ---- bat and its wave

    static Vector3 bat_place(SceneObject start_obj) => new(start_obj.X, start_obj.Y - 20, start_obj.Y - 100);

    /// <summary>Turns the swing to its side; to the left it is mirrored.</summary>
    void bat_set(float angle, float share)
    {
        // Angles strictly between -270 and -90 are mirrored, so -180 flips the picture and -90
        // does not.
        Object.Rotation = angle;
        Object.Scale = new(1, angle is > -270 and < -90 ? -1 : 1, 1);
        // The size comes from damage_script, where weapon_owner_set raises it with the hunter's
        // level. The starting value 3 gives a scale of 1.5 for the bat and 1.2 for its wave.
        float size = damage_script.man_baseball_bat_size_float * bat_unit * share;
        bat_sprite_obj!.Scale = new(size, size, size);
    }

    public void man_baseball_start(SceneObject start_obj, float angle)
    {
        sounds.woosh_play();
        bat_set(angle, 1);
        start_life(bat_place(start_obj), bat_pos_corou(start_obj));
        // Has to come after start_life, which ends the routines of an earlier life.
        StartRoutine(ani_start_corou());
    }

    /// <summary>
    /// Has no end of its own: it keeps the bat on its hunter while ani_start_corou decides when the
    /// swing is over.
    /// </summary>
    IEnumerator<Wait> bat_pos_corou(SceneObject start_obj)
    {
        while (true)
        {
            yield return Wait.NextFrame;
            Object.Position = bat_place(start_obj);
        }
    }

    IEnumerator<Wait> ani_start_corou()
    {
        my_CircleCollider2D!.Enabled = true;
        for (int number = 0; number < bat_pictures; number++)
        {
            my_SpriteRenderer!.Picture = swing[number];
            // The collider hits during the first three pictures; the last one only shows the swing
            // running out.
            if (number == bat_pictures - 1) my_CircleCollider2D.Enabled = false;
            yield return wait_005;
        }
        bullet_hide();
    }

    public void base_wave_start(SceneObject start_obj, float angle)
    {
        bat_set(angle, wave_share);
        start_life(bat_place(start_obj), base_wave_corou());
    }

    /// <summary>
    /// Unlike the bat, the wave leaves its hunter. It pulses for 1.2 seconds, about 840 units of
    /// flight, and then loses 2 alpha a second. The loop ends once alpha is below 0.1, at most some
    /// 0.35 seconds later.
    /// </summary>
    IEnumerator<Wait> base_wave_corou()
    {
        float alpha = 0.8f;
        for (float time = 0; alpha >= 0.1f; time += Time.Delta)
        {
            Object.forward(wave_speed * Time.Delta);
            if (time > wave_seconds) alpha -= 2 * Time.Delta;
            else alpha = soft_pulse.between(0.8f, 0.5f, time);
            my_SpriteRenderer!.Color = Color.White.WithAlpha(alpha);
            yield return Wait.NextFrame;
        }
        bullet_hide();
    }

    // ---- ice that falls from above

    public void ice_shard_drop(Vector3 start)
    {
        Vector3 landing = new(start.X + scatter(), start.Y + scatter(), shard_depth);
        // Starts at nothing, because the fall itself makes the shard grow.
        Object.Scale = Vector3.Zero;
        start_life(landing with { Y = landing.Y + shard_height }, ice_shard_drop_corou(landing.Y));

        // Size and sign are drawn separately, and again for each axis.
        static int scatter() => Rng.Range(0, 50) * (Rng.Range(0, 2) == 0 ? -1 : 1);
    }

    IEnumerator<Wait> ice_shard_drop_corou(float landing_height)
    {
        my_CircleCollider2D!.Enabled = false;
        Vector2 size = Vector2.Zero;
        while (Object.Y >= landing_height + 2 && game_state is not (states.map or states.home))
        {
            // Both axes reach their full size after a third of a second, so the proportions hold
            // throughout. The fall of 600 takes about half a second, so the shard lands fully
            // grown.
            size = Vector2.Min(size + shard_growth * Time.Delta, shard_size);
            Object.Scale = new(size, 0);
            Object.Y -= shard_speed * Time.Delta;
            yield return Wait.NextFrame;
        }
        // The loop also ends when the state turns to map or home. A shard still in the air then
        // wakes no collider and only shrinks away.
        if (Object.Y < landing_height + 2)
        {
            my_CircleCollider2D.Enabled = true;
            flash(Object.Position);
            yield return wait_01;
            my_CircleCollider2D.Enabled = false;
        }

        my_ParticleSystem?.Play();
        // Testing X is enough, since Y shrinks in the same proportion.
        for (; size.X > 0.02f; size -= shard_growth * Time.Delta)
        {
            Object.Scale = new(size, 0);
            yield return Wait.NextFrame;
        }
        bullet_hide();
    }

    // ---- ball of the laser animal's skill

    public void laser_skill_ball_start(float angle)
    {
        Object.Rotation = angle;
        // The ball starts at the origin, not at a hunter. Over four seconds its random speed takes
        // it 2400 to 3600 units. The 600f makes the draw a float one, not one of whole numbers.
        start_life(Vector3.Zero, laser_skill_ball_start_corou(Rng.Range(600f, 900)));
    }

    IEnumerator<Wait> laser_skill_ball_start_corou(float speed)
    {
        my_ParticleSystem?.Play();
        for (float time = 0; time <= laser_ball_seconds && game_state is not (states.map or states.home); time += Time.Delta)
        {
            Object.forward(speed * Time.Delta);
            yield return Wait.NextFrame;
        }
        my_ParticleSystem?.Stop();
        bullet_hide();
    }
}
