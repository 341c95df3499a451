using System.Numerics;
using Engine;

namespace Game;

/// <summary>The edge of a round warning mark. It grows with the mark but does not shrink with it: it stays until the blow has landed.</summary>
public sealed class danger_ring : Visual
{
    static readonly Picture ring = Pictures.Find("effects/mark/edge");

    /// <summary>Width of the marked ground.</summary>
    public float size { get; private set; }

    bool is_over;

    public void begin() => (size, is_over) = (0, false);
    public void grow(float mark_size) => size = MathF.Max(size, mark_size);
    public void end() => is_over = true;

    public override bool IsEmpty => is_over;

    public override void Draw(DrawList list) =>
        list.Add(ring, Matrix3x2.CreateScale(size / ring.Width) * Matrix3x2.CreateTranslation(Object.X, Object.Y), Color);
}
