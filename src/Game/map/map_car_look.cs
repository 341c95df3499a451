namespace Game;

/// <summary>The squad's car on the map: it turns to where it goes, rocks on its springs and leaves dust.</summary>
public sealed class map_car_look : SceneScript
{
    const float jump = 90, slowest = 0.4f;                   // units a frame: more is no drive, less is standing
    const float rock_a_second = 14, rock_height = 5, rock_angle = 4, calm = 5, idle = 0.12f;

    // set by the scene
    public SceneObject moved = null!, body_obj = null!;
    public Image body = null!, shadow = null!;
    public SceneObject[] wheels = [];
    public Particles dust = null!;

    readonly Picture side = Pictures.Find("stages/map_car/side"), front = Pictures.Find("stages/map_car/front"), back = Pictures.Find("stages/map_car/back");
    Vector2 last;
    float swing, time;

    Vector2 place => new(moved.X, moved.Y);

    /// <summary>Waits, seen from its side.</summary>
    public void stand()
    {
        last = place;
        swing = 0;
        alpha_set(1);
        turn(new(1, 0));
        foreach (Picture other in (ReadOnlySpan<Picture>)[front, back]) Pictures.Expect(other);      // or it is gone where it turns for the first time
    }

    public void alpha_set(float alpha)
    {
        body.Color = shadow.Color = Color.White.WithAlpha(alpha);
        foreach (SceneObject wheel in wheels) wheel.Get<Image>()!.Color = body.Color;
    }

    public override void Frame()
    {
        Vector2 way = place - last;
        last = place;
        float speed = way.Length();
        bool drives = speed is > slowest and < jump;
        if (drives)
        {
            turn(way);
            swing = 1;
            foreach (SceneObject wheel in wheels) wheel.Rotation -= speed * 4;
            dust.Play();
        }
        else dust.Stop();

        // At rest the engine goes on shaking it a little.
        swing = Ease.Toward(swing, idle, calm * Time.Delta);
        time += Time.Delta;
        float rock = MathF.Sin(time * rock_a_second * MathF.Tau / 2);
        body_obj.Y = rock_height * swing * MathF.Abs(rock);
        body_obj.Rotation = rock_angle * swing * rock;
    }

    void turn(Vector2 way)
    {
        bool goes_across = MathF.Abs(way.X) >= MathF.Abs(way.Y);
        body.Picture = goes_across ? side : way.Y > 0 ? back : front;
        body.Size = new(body.Picture.Width, body.Picture.Height);
        foreach (SceneObject wheel in wheels) wheel.Active = goes_across;
        if (goes_across) Object.Scale = Object.Scale with { X = way.X < 0 ? -1 : 1 };
    }
}
