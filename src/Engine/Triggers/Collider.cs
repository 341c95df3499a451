using System.Numerics;

namespace Engine;

/// <summary>
/// A sensor: it reports what it overlaps and stops nobody. Every shape is a box core grown by a radius,
/// so one test serves circles, boxes and capsules.
/// </summary>
public sealed class Collider : Component
{
    Vector2 half, offset;
    float radius;
    bool enabled = true;

    public static Collider Circle(float radius, Vector2 offset = default) => new() { radius = radius, offset = offset };
    public static Collider Box(float width, float height, Vector2 offset = default) => new() { half = new(width / 2, height / 2), offset = offset };

    /// <summary>An upright capsule of the given full size; lying when it is wider than high.</summary>
    public static Collider Capsule(float width, float height, Vector2 offset = default)
    {
        float radius = MathF.Min(width, height) / 2;
        return new() { radius = radius, half = new(width / 2 - radius, height / 2 - radius), offset = offset };
    }

    /// <summary>The collider's own switch, apart from that of its object.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            Switched();
        }
    }

    public float Radius { get => radius; set => radius = value; }
    public Vector2 Offset { get => offset; set => offset = value; }
    public Vector2 Size { get => half * 2 + new Vector2(radius * 2); set => half = Vector2.Max(Vector2.Zero, value / 2 - new Vector2(radius)); }

    public bool IsOn => enabled && Object.ActiveInHierarchy;

    /// <summary>Counts every switching on and off: what was overlapped before counts as new afterwards.</summary>
    internal int Switchings { get; private set; }
    internal int Id;
    internal bool Listed;

    // Where the shape is in the current step.
    internal Vector2 Center, AxisX, AxisY, Extent;
    internal float Left, Right, Bottom, Top, WorldRadius;
    internal bool Turned;

    void Switched()
    {
        Switchings++;
        if (IsOn) Triggers.Enlist(this);
    }

    protected override void Shown() => Switched();
    protected override void Hidden() => Switchings++;

    protected override void Copied()
    {
        Id = 0;
        Listed = false;
    }

    internal void Place()
    {
        ref readonly Matrix3x2 world = ref Object.World;
        var x = new Vector2(world.M11, world.M12);
        var y = new Vector2(world.M21, world.M22);
        float scaleX = x.Length(), scaleY = y.Length();
        AxisX = scaleX > 0 ? x / scaleX : Vector2.UnitX;
        AxisY = scaleY > 0 ? y / scaleY : Vector2.UnitY;
        Center = Vector2.Transform(offset, world);
        Extent = new(half.X * scaleX, half.Y * scaleY);
        WorldRadius = radius * MathF.Max(scaleX, scaleY);
        Turned = MathF.Abs(AxisX.Y) > 1e-4f && Extent != Vector2.Zero;

        Vector2 reach = Vector2.Abs(AxisX) * Extent.X + Vector2.Abs(AxisY) * Extent.Y + new Vector2(WorldRadius);
        Left = Center.X - reach.X;
        Right = Center.X + reach.X;
        Bottom = Center.Y - reach.Y;
        Top = Center.Y + reach.Y;
    }

    internal static bool Overlap(Collider a, Collider b)
    {
        float reach = a.WorldRadius + b.WorldRadius;
        if (!a.Turned && !b.Turned)
        {
            Vector2 gap = Vector2.Max(Vector2.Zero, Vector2.Abs(a.Center - b.Center) - a.Extent - b.Extent);
            return gap.LengthSquared() <= reach * reach;
        }
        return Distance(a, b) <= reach;
    }

    /// <summary>Distance between two turned boxes: 0 when they cross, else that of the nearest corner to a side.</summary>
    static float Distance(Collider a, Collider b)
    {
        if (!Separated(a, b) && !Separated(b, a)) return 0;

        return MathF.Min(CornersToBox(a, b), CornersToBox(b, a));
    }

    static bool Separated(Collider a, Collider b)
    {
        Vector2 between = b.Center - a.Center;
        return Beyond(a.AxisX, a.Extent.X) || Beyond(a.AxisY, a.Extent.Y);

        bool Beyond(Vector2 axis, float extent) =>
            MathF.Abs(Vector2.Dot(between, axis)) > extent + MathF.Abs(Vector2.Dot(b.AxisX, axis)) * b.Extent.X + MathF.Abs(Vector2.Dot(b.AxisY, axis)) * b.Extent.Y;
    }

    static float CornersToBox(Collider corners, Collider box)
    {
        float nearest = float.MaxValue;
        for (int i = 0; i < 4; i++)
        {
            Vector2 corner = corners.Center + corners.AxisX * ((i & 1) == 0 ? corners.Extent.X : -corners.Extent.X)
                + corners.AxisY * ((i & 2) == 0 ? corners.Extent.Y : -corners.Extent.Y) - box.Center;
            var inBox = new Vector2(MathF.Abs(Vector2.Dot(corner, box.AxisX)), MathF.Abs(Vector2.Dot(corner, box.AxisY)));
            nearest = MathF.Min(nearest, Vector2.Max(Vector2.Zero, inBox - box.Extent).Length());
        }
        return nearest;
    }
}
