namespace Game;

/// <summary>How a drone shows what it does: it leans into its flight, kicks back at each shot and looks where it aims.</summary>
public sealed partial class battle_drone
{
    const float lean = 0.09f, lean_most = 24;                // degrees, for each unit a second
    const float lean_change = 7;
    const float bob = 5, bob_speed = 5;
    const float kick = 11, kick_fade = 14;
    const float glance = 3.5f;                               // of the eye, toward the target
    const float turn_speed = 16;
    const float glint_every = 2.6f, glint_time = 0.35f;      // seconds

    const float halo_strength = 0.6f;                        // it lifts the drone out of a crowd

    static readonly Vector2[] mast = [default, new(30, 18), new(36, 24)];    // of the right propeller, by look

    // set by the scene
    public SceneObject drone_gun_obj = null!;                // turned to the aim at once; the barrel that is seen swings after it
    public SceneObject hull = null!, shell = null!, barrel = null!, shadow = null!;
    public Sprite drone_body_SpriteRenderer = null!, drone_gun_SpriteRenderer = null!, drone_center_SpriteRenderer = null!;
    public Sprite jet = null!, halo = null!, glint = null!;
    public SceneObject[] rotors = [];
    public Particles drone_shot_ParticleSystem = null!;

    const float face_low = 70, face_high = 148, face_reach = 74;     // of a hunter: above the feet, and to each side with half a drone
    const float half_height = 36, lift_speed = 7;

    Vector2 pushed;
    float lift;
    float last_x, since_start;

    /// <param name="look">1 or 2: that of the best classes.</param>
    public void look_set(string type, int look)
    {
        drone_pictures layers = pictures.drone_sprite_script[type];
        drone_body_SpriteRenderer.Picture = layers.body.sprite_img[look];
        drone_gun_SpriteRenderer.Picture = layers.gun.sprite_img[look];
        drone_center_SpriteRenderer.Picture = layers.center.sprite_img[look];
        drone_kind kind = drone_kind.find(type)!;
        jet.Color = kind.light;
        halo.Color = kind.light.WithAlpha(halo_strength);
        for (int i = 0; i < rotors.Length; i++) rotors[i].Position = new(i == 0 ? -mast[look].X : mast[look].X, mast[look].Y, 0);
        drone_shot_ParticleSystem.EffectName = kind.muzzle;
    }

    void look_start() => (last_x, since_start, lift, pushed) = (Object.X, 0, 0, Vector2.Zero);

    /// <summary>Turns the gun and shows the shot.</summary>
    public void recoil(float angle)
    {
        drone_gun_obj.Rotation = angle;
        barrel.Rotation = angle;
        pushed = -kick * direction(angle);
        drone_shot_ParticleSystem.Play();
    }

    public override void Frame()
    {
        if (Time.Delta == 0) return;

        float speed = (Object.X - last_x) / Time.Delta;
        last_x = Object.X;
        since_start += Time.Delta;

        pushed = Ease.Toward(pushed, Vector2.Zero, kick_fade * Time.Delta);
        lift = Ease.Toward(lift, clear_of_faces(), lift_speed * Time.Delta);
        hull.Position = new(pushed.X, pushed.Y + lift + bob * MathF.Sin(bob_speed * since_start), hull.Z);
        shell.Rotation = Ease.Toward(shell.Rotation, Math.Clamp(-lean * speed, -lean_most, lean_most), lean_change * Time.Delta);
        shadow.WorldPosition = new(Object.X, hunter.Object.Y, hunter.Object.Y + 1);

        aim_look();
        shine();
    }

    /// <summary>For the eye only: how much higher it has to be seen, so that it hides nobody's face.</summary>
    float clear_of_faces()
    {
        float height = Object.Y;
        for (int round = 0; round < 2; round++)              // above one there may be another
            foreach (SceneObject man in game.man_obj.AsSpan(1))
            {
                bool hides = man.Active && MathF.Abs(man.X - Object.X) < face_reach && height - half_height < man.Y + face_high && height + half_height > man.Y + face_low;
                if (hides) height = man.Y + face_high + half_height;
            }
        return height - Object.Y;
    }

    void aim_look()
    {
        barrel.Rotation = Ease.Toward(barrel.Rotation, drone_gun_obj.Rotation, turn_speed * Time.Delta);
        Vector2 ahead = direction(barrel.Rotation);
        barrel.Scale = new(1, ahead.X < 0 ? -1 : 1, 1);      // never upside down
        drone_center_SpriteRenderer.Object.Position = new(glance * ahead, 0);
    }

    void shine()
    {
        foreach (SceneObject rotor in rotors) rotor.Scale = rotor.Scale with { X = -rotor.Scale.X };
        jet.Object.Scale = new(1, Rng.LooksRange(0.8f, 1.2f), 1);

        float way = since_start % glint_every / glint_time;  // over the shell: from 0 to 1
        glint.Enabled = way < 1;
        glint.Object.Position = new(float.Lerp(-18, 14, way), 12, 0);
        glint.Object.Scale = new(MathF.Sin(way * MathF.PI));
    }

    static Vector2 direction(float angle)
    {
        (float sin, float cos) = MathF.SinCos(angle * (MathF.PI / 180));
        return new(cos, sin);
    }
}
