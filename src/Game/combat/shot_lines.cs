using System.Numerics;
using Engine;

namespace Game;

/// <summary>Thin lines of light in the air behind the fastest shots. They shorten to nothing where the shot ended.</summary>
public sealed class shot_lines : Visual, IAnimated
{
    const int most = 8, pieces = 4;
    const float seconds = 0.15f, thickness = 5, barrel = 100;

    struct line
    {
        public bullet_script? shot;
        public Vector2 start, end, heading;
        public float longest;
    }

    static readonly Picture light = Pictures.Find("white");

    readonly line[] lines = new line[most];
    int turn, shown;

    public override bool IsEmpty => shown == 0;

    public void start(bullet_script shot)
    {
        (float sin, float cos) = MathF.SinCos(shot.Object.Rotation * (MathF.PI / 180));
        Vector2 heading = new(cos, sin), muzzle = new Vector2(shot.Object.X, shot.Object.Y) + heading * barrel;
        for (int i = 0; i < most; i++)
            if (lines[i].shot == shot) lines[i].shot = null;     // flies anew
        turn = (turn + 1) % most;
        lines[turn] = new() { shot = shot, start = muzzle, end = muzzle, heading = heading, longest = shot.speed * seconds };
        shown++;
    }

    public void Advance(float gameSeconds)
    {
        if (gameSeconds == 0) return;

        shown = 0;
        foreach (ref line line in lines.AsSpan())
        {
            if (line.longest <= 0) continue;

            if (line.shot is { Object.Active: true } shot)
            {
                Vector2 place = new(shot.Object.X, shot.Object.Y);
                if (Vector2.Dot(place - line.start, line.heading) > 0) line.end = place;
            }
            else
            {
                line.shot = null;
                line.longest -= line.longest * 0.25f + 5;
            }
            Vector2 way = line.end - line.start;
            float length = way.Length();
            if (length > line.longest) line.start = line.end - way * (MathF.Max(line.longest, 0) / length);
            if (line.longest > 0) shown++;
        }
    }

    public override void Draw(DrawList list)
    {
        foreach (ref readonly line line in lines.AsSpan())
        {
            if (line.longest <= 0 || line.start == line.end) continue;

            Vector2 way = (line.end - line.start) / pieces, across = Vector2.Normalize(new(-way.Y, way.X)) * thickness;
            for (int piece = 0; piece < pieces; piece++)
            {
                Vector2 middle = line.start + way * (piece + 0.5f);
                list.Add(light, new(way.X / light.Width, way.Y / light.Width, across.X / light.Height, across.Y / light.Height, middle.X, middle.Y),
                    Color.WithAlpha((piece + 1f) / pieces), additive: true);
            }
        }
    }
}
