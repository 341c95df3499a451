namespace Engine;

/// <summary>A seeded source of chance that can be replaced by a scripted one in tests.</summary>
public class RandomSource(int seed)
{
    readonly Random random = new(seed);

    /// <summary>From 0, included, to 1, excluded.</summary>
    public virtual double Next() => random.NextDouble();
}

/// <summary>Chance for the rules of the game. Looks draw from <see cref="Looks"/>, so that they never change a battle.</summary>
public static class Rng
{
    public static RandomSource Rules { get; set; } = new(Environment.TickCount);
    public static RandomSource Looks { get; set; } = new(1);

    /// <summary>A whole number; the first bound is included and the second is not, also when the first is the larger.</summary>
    public static int Range(int first, int second) => Range(Rules, first, second);

    /// <summary>A number between the two bounds, both included.</summary>
    public static float Range(float first, float second) => Range(Rules, first, second);

    public static int LooksRange(int first, int second) => Range(Looks, first, second);
    public static float LooksRange(float first, float second) => Range(Looks, first, second);

    static int Range(RandomSource source, int first, int second)
    {
        int distance = (int)(source.Next() * Math.Abs((long)second - first));
        return second >= first ? first + distance : first - distance;
    }

    static float Range(RandomSource source, float first, float second) =>
        first + (second - first) * (float)(source.Next() * (1 + 1e-9));
}
