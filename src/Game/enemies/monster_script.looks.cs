namespace Game;

/// <summary>Shadow, ice and flames as large as the body that they belong to, from a worm to a boss.</summary>
public sealed partial class monster_script
{
    const float ordinary_height = 0.47f;                     // in shares of the monster's scale, like all of these
    const float widest_shadow = 1.2f;
    public const float jolt_seconds = 0.05f, jolt_strength = 4;
    const float jolt_gap = 0.2f, boss_jolt_gap = 0.6f;       // a stream of critical hits must not freeze anybody
    const float death_light = 3;
    const int death_flash_frames = 3;

    public SceneObject shadow_obj = null!;                   // set by the scene

    Vector2 body_size;
    float next_jolt;

    /// <summary>From its feet to the bar above its head, in units of the stage.</summary>
    public float height => hp_bar_obj.Y * Object.Scale.Y;

    /// <summary>Measures the figure once its kind is known.</summary>
    void looks_fit()
    {
        Vector4 body = monster_SkeletonAnimation.Bounds();
        body_size = new(MathF.Max(-body.X, body.Z) * 2, MathF.Max(body.W, 0.1f));

        hp_bar_obj.Y = MathF.Max(hp_bar_obj.Y, body.W + 0.04f);              // hats and horns would hide it

        float width = Math.Clamp((body.Z - body.X) * 0.9f, 0.2f, widest_shadow);
        shadow_obj.Scale = new(width, width * 0.32f, 1);
        ReadOnlySpan<Particles> on_the_body = [fire_ParticleSystem, shock_ParticleSystem, ice_awake_ParticleSystem, red_beam_ParticleSystem, hit_blood_ParticleSystem_2];
        foreach (Particles effect in on_the_body)
        {
            effect.Object.Scale = new(Math.Clamp(body_size.Y / ordinary_height, 0.6f, 3));
            effect.Object.Y = body_size.Y * 0.42f;
        }
        fire_ParticleSystem.Object.Y = body_size.Y * 0.25f;
    }

    /// <summary>Where a heavy blow lands the figure stands still for a moment. The monster itself goes on.</summary>
    void jolt()
    {
        if (Time.Now < next_jolt) return;

        next_jolt = Time.Now + (boss_monster_bool ? boss_jolt_gap : jolt_gap);
        monster_SkeletonAnimation.Jolt(jolt_seconds, jolt_strength);
    }

    void death_flash()
    {
        monster_SkeletonAnimation.Color = Color.White;
        monster_SkeletonAnimation.FillPhase = boss_monster_bool ? 1 : death_light;
        damage_color_bool = true;
        damage_color_frames = death_flash_frames;
        next_jolt = 0;
        jolt();
    }

    void ice_show()
    {
        ice_SpriteRenderer.Picture = pictures.ice_sprite_script.sprite_img[Rng.LooksRange(1, 4)];
        ice_fit();
        ice_obj.Active = true;
    }

    /// <summary>The block stands on the ground and holds the monster whole, also while it still reels from the blow.</summary>
    void ice_fit()
    {
        const float wider = 1.45f, taller = 1.24f;           // it narrows toward its top
        Vector4 body = monster_SkeletonAnimation.Bounds();
        ice_SpriteRenderer.Size = new((body.Z - body.X) * wider, body.W * taller);
        ice_obj.X = (body.X + body.Z) / 2 * monster_skel_obj.Scale.X;
    }
}
