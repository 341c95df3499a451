using System.Numerics;

namespace Engine;

/// <summary>A random number between two bounds.</summary>
readonly record struct Between(float From, float To)
{
    public float Draw() => From == To ? From : Rng.LooksRange(From, To);
}

/// <summary>One source of particles within an effect. Units, seconds, degrees counter-clockwise from the right.</summary>
sealed record Emitter
{
    const int steps = 64;

    public string[] Pictures { get; set; } = ["effects/basic/glow"];

    // When: a burst at the delay (and every so many seconds after it), or a steady rate for a time.
    public Between Burst { get; set; }
    public float Every { get; set; }
    public float Rate { get; set; }
    public float Delay { get; set; }
    public float Duration { get; set; } = float.PositiveInfinity;

    /// <summary>Seconds that already lie behind an effect when it starts: air is full of dust from the first moment.</summary>
    public float Warm { get; set; }

    // Where and how they start.
    public Vector2 Offset { get; set; }
    public Vector2 Area { get; set; }
    public Between Life { get; set; } = new(0.5f, 0.5f);
    public Between Angle { get; set; } = new(0, 360);
    public Between Speed { get; set; }
    public Between Vary { get; set; } = new(1, 1);
    public Between Turn { get; set; }
    public Between Spin { get; set; }

    // How they go on.
    public float Gravity { get; set; }
    public float Drag { get; set; }
    public float Floor { get; set; } = float.NegativeInfinity;
    public float Bounce { get; set; }
    public bool Along { get; set; }
    public bool Follow { get; set; }
    public bool Additive { get; set; }

    // Over a particle's life.
    public float[] Size { get; set; } = [20];
    public Color[] Colors { get; set; } = [Color.White];
    public float[] Alpha { get; set; } = [1];

    float[] sizes = [];
    Color[] colors = [];
    uint[] packed = [];
    Picture[] found = [];
    IPictureSource? foundIn;

    /// <summary>Particles that are to have been made when the effect has run for some seconds.</summary>
    public int MadeBy(double time) => time <= Delay ? 0 : (int)(Rate * Math.Min(time - Delay, Duration));

    /// <summary>Bursts that are to have happened by then.</summary>
    public int BurstsBy(double time)
    {
        if (Burst.To == 0 || time < Delay) return 0;
        return Every == 0 ? 1 : 1 + (int)(Math.Min(time - Delay, Duration) / Every);
    }

    /// <summary>When the last particle is made; endless ones go on until they are stopped.</summary>
    public float End => Rate > 0 || Every > 0 ? Delay + Duration : Delay;

    /// <summary>Writes the courses of size and colour out in small steps, so that drawing only looks them up.</summary>
    public void Prepare()
    {
        sizes = new float[steps];
        colors = new Color[steps];
        packed = new uint[steps];
        for (int i = 0; i < steps; i++)
        {
            float life = i / (steps - 1f);
            sizes[i] = At(Size, life, static (a, b, t) => a + (b - a) * t);
            Color color = At(Colors, life, Color.Lerp);
            colors[i] = color.WithAlpha(color.A * At(Alpha, life, static (a, b, t) => a + (b - a) * t));
            packed[i] = colors[i].Premultiplied(Additive);
        }
    }

    static T At<T>(T[] course, float life, Func<T, T, float, T> mix)
    {
        float place = life * (course.Length - 1);
        int index = Math.Min((int)place, course.Length - 1);
        return mix(course[index], course[Math.Min(index + 1, course.Length - 1)], place - index);
    }

    public float SizeAt(float life) => sizes[(int)(life * (steps - 1))];

    public uint ColorAt(float life, Color tint)
    {
        int step = (int)(life * (steps - 1));
        return tint == Color.White ? packed[step] : (colors[step] * tint).Premultiplied(Additive);
    }

    public Picture Picture(int number)
    {
        if (foundIn != Engine.Pictures.Source)
        {
            found = Array.ConvertAll(Pictures, Engine.Pictures.Find);
            foundIn = Engine.Pictures.Source;
        }
        return found[number];
    }
}
