using System.Numerics;

namespace Engine;

/// <summary>The ways in which things move toward a goal.</summary>
public static class Ease
{
    /// <summary>From 0 to 1, a tenth too far on the way.</summary>
    public static float Over(float time)
    {
        float left = 1 - Math.Clamp(time, 0, 1);
        return 1 + left * left * (1.7f - 2.7f * left);
    }

    /// <summary>Covers the given share of the remaining way: fast first, then ever slower.</summary>
    public static float Toward(float from, float to, float share) => from + (to - from) * Math.Clamp(share, 0, 1);

    public static Vector2 Toward(Vector2 from, Vector2 to, float share) => from + (to - from) * Math.Clamp(share, 0, 1);

    public static Vector3 Toward(Vector3 from, Vector3 to, float share) => from + (to - from) * Math.Clamp(share, 0, 1);

    /// <summary>Goes at most the given distance and stops exactly on the goal.</summary>
    public static float Step(float from, float to, float distance) =>
        MathF.Abs(to - from) <= distance ? to : from + MathF.CopySign(distance, to - from);

    public static Vector2 Step(Vector2 from, Vector2 to, float distance)
    {
        float left = Vector2.Distance(from, to);
        return left <= distance ? to : from + (to - from) * (distance / left);
    }

    public static Vector3 Step(Vector3 from, Vector3 to, float distance)
    {
        float left = Vector3.Distance(from, to);
        return left <= distance ? to : from + (to - from) * (distance / left);
    }
}
