using System.Numerics;

namespace Engine;

/// <summary>The picture that the player sees, in units: always 720 high, as wide as the window's shape asks.</summary>
public static class View
{
    public const float Height = 720;
    public const float NarrowestAspect = 16 / 9f, WidestAspect = 2.4f;           // "21:9" windows are 2560x1080 or 3440x1440

    static float aspect = 2;

    /// <summary>Width by height; beyond the two limits the host shows bars at the edges.</summary>
    public static float Aspect
    {
        get => aspect;
        set => aspect = Math.Clamp(value, NarrowestAspect, WidestAspect);
    }

    public static Vector2 Size => new(Height * aspect, Height);

    /// <summary>How finely the host draws: letters are chosen by it.</summary>
    public static float PixelsPerUnit { get; set; } = 1;

    /// <summary>From canvas units (origin in the middle, y up) to view units (origin top left, y down).</summary>
    public static Matrix3x2 FromCanvas => new(1, 0, 0, -1, Size.X / 2, Height / 2);
}

/// <summary>Looks at the scene from the front.</summary>
public sealed class Camera : Component
{
    /// <summary>The camera that is drawn and asked for places on the screen.</summary>
    public static Camera? Main { get; set; }

    /// <summary>Half of the visible height in scene units.</summary>
    public float Size { get; set; } = 480;

    /// <summary>The picture shows so many times more than <see cref="Size"/>, which belongs to the rules.</summary>
    public float Zoom { get; set; } = 1;

    float Half => Size * Zoom;

    public Color Background { get; set; } = Color.Black;

    /// <summary>An offset for shakes, which rules never see.</summary>
    public Vector2 Shake { get; set; }

    /// <summary>A lasting offset of the picture, for more sky or more ground.</summary>
    public Vector2 Lift { get; set; }

    Vector3 Middle => Object.WorldPosition + new Vector3(Lift, 0);

    public Matrix3x2 ToView
    {
        get
        {
            float scale = View.Height / (2 * Half);
            Vector3 place = Middle + new Vector3(Shake, 0);
            return new(scale, 0, 0, -scale, View.Size.X / 2 - place.X * scale, View.Height / 2 + place.Y * scale);
        }
    }

    /// <summary>Where a place is in the picture: 0 to 1 from left to right and from bottom to top.</summary>
    public Vector2 ToViewport(Vector3 scenePoint)
    {
        Vector3 place = Middle;
        return new(0.5f + (scenePoint.X - place.X) / (2 * Half * View.Aspect), 0.5f + (scenePoint.Y - place.Y) / (2 * Half));
    }

    public Vector2 FromViewport(Vector2 point)
    {
        Vector3 place = Middle;
        return new(place.X + (point.X - 0.5f) * 2 * Half * View.Aspect, place.Y + (point.Y - 0.5f) * 2 * Half);
    }

    protected override void Shown() => Main ??= this;
}
