namespace Game;

/// <summary>What makes a pickup lively: coins spin in the air, everything hops when it lands and glints now and then.</summary>
public sealed partial class item_script
{
    const float spin = 900, tilt = 0.08f;                    // degrees a second; degrees for each unit of sideways speed
    const float above_crowd = -400;                          // loot in the air is seen over every head
    const float glint_seconds = 0.45f, glint_pause = 2.6f;

    const float hop_seconds = 0.24f, hop_height = 44;        // once after the landing, in units of the picture
    const float squash = 0.3f, squash_seconds = 0.09f;

    public SceneObject look_obj = null!;                     // holds the picture; set by the scene
    public Sprite shadow_SpriteRenderer = null!, glint_SpriteRenderer = null!;
    public Particles shine_ParticleSystem = null!;

    enum look : byte { resting, tossed, landing, flying }

    look look_now;
    float look_time, glint_time;

    void look_reset()
    {
        look_now = look.resting;
        look_place(0, 1, 1, 0);
        look_depth(0);
        shadow_SpriteRenderer.Enabled = true;
        shadow_SpriteRenderer.Object.Y = 0;
        glint_SpriteRenderer.Enabled = false;
        glint_time = Rng.LooksRange(0, glint_pause);
    }

    void look_toss()
    {
        look_start(look.tossed);
        look_depth(above_crowd);
    }

    void look_depth(float z) => look_obj.Z = shine_SpriteRenderer.Object.Z = z / usual_scale;

    void look_land()
    {
        look_depth(0);
        // From now on it stands among the fighters like everybody else.
        Object.Z = Object.Y;
        shadow_SpriteRenderer.Object.Y = 0;
        look_start(look.landing);
        glint_time = 0;
    }

    void look_fly()
    {
        look_start(look.flying);
        shadow_SpriteRenderer.Enabled = glint_SpriteRenderer.Enabled = false;
    }

    void look_start(look next)
    {
        look_now = next;
        look_time = 0;
    }

    void look_place(float up, float width, float height, float turn)
    {
        look_obj.Y = up * picture_scale;
        look_obj.Scale = new(width * picture_scale, height * picture_scale, 1);
        look_obj.Rotation = turn;
    }

    /// <summary>A picture of 90 units is 48 wide at the usual scale.</summary>
    public const float picture_scale = 48 / 90f / usual_scale;

    public override void Frame()
    {
        if (Time.Delta == 0) return;

        look_time += Time.Delta;
        switch (look_now)
        {
            case look.tossed:
                shadow_SpriteRenderer.Object.Y = (remember_start_y_pos - Object.Y) / Object.Scale.Y;
                toss_look();
                break;
            case look.landing: hop_look(); break;
            case look.resting: glint(); break;
        }
    }

    void toss_look()
    {
        if (Object.Name == "gold") look_place(0, MathF.Cos(look_time * spin * (MathF.PI / 180)), 1, 0);
        else look_place(0, 1, 1, -pos_x_ran * tilt);
    }

    void hop_look()
    {
        float way = look_time / hop_seconds;
        if (way < 1)
        {
            float flat = squash * MathF.Max(0, 1 - look_time / squash_seconds);
            look_place(4 * hop_height * way * (1 - way), 1 + flat, 1 - flat, 0);
            return;
        }
        look_place(0, 1, 1, 0);
        look_now = look.resting;
    }

    void glint()
    {
        glint_time -= Time.Delta;
        if (glint_time > 0) return;

        float way = -glint_time / glint_seconds;
        glint_SpriteRenderer.Enabled = way < 1;
        if (way >= 1) glint_time = glint_pause;
        else
        {
            float size = MathF.Sin(way * MathF.PI);
            glint_SpriteRenderer.Object.Scale = new(size, size, 1);
            glint_SpriteRenderer.Object.Rotation = way * 90;
        }
    }
}
