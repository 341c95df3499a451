using System.Numerics;

namespace Engine;

/// <summary>
/// Tells what cannot be seen because solid parts of nearer pictures lie over it. In a crowd that is a third of
/// all pictures. The view is divided into small cells, one bit each, and asked from the front to the back.
/// </summary>
sealed class Foreground
{
    const int cell = 4, mostWide = (int)(View.Height * View.WidestAspect) / cell + 1, words = (mostWide + 63) / 64;
    const int rows = (int)View.Height / cell;
    const float smallest = 9 * cell * cell;                  // covers so few cells otherwise that it is not worth the time

    readonly ulong[] covered = new ulong[rows * words];

    public void Clear() => Array.Clear(covered);

    /// <summary>Whether nothing can be seen of a quad within a clip rectangle.</summary>
    public bool Hides(in Quad quad, in Vector4 clip)
    {
        Vector2 low = Vector2.Min(Vector2.Min(quad.TopLeft, quad.TopRight), Vector2.Min(quad.BottomLeft, quad.BottomRight));
        Vector2 high = Vector2.Max(Vector2.Max(quad.TopLeft, quad.TopRight), Vector2.Max(quad.BottomLeft, quad.BottomRight));
        int left = (int)(MathF.Max(low.X, clip.X) / cell), right = (int)MathF.Ceiling(MathF.Min(high.X, clip.Z) / cell);
        int top = (int)(MathF.Max(low.Y, clip.Y) / cell), bottom = (int)MathF.Ceiling(MathF.Min(high.Y, clip.W) / cell);
        for (int row = top; row < bottom; row++)
            for (int word = left >> 6; word << 6 < right; word++)
                if ((~covered[row * words + word] & Bits(word, left, right)) != 0) return false;
        return true;
    }

    /// <summary>Adds the solid part of a quad to what covers all that is farther away.</summary>
    public void Add(in Quad quad, in Vector4 clip)
    {
        (float left, float top, float right, float bottom) = quad.Solid.Shares;
        Vector2 across = quad.TopRight - quad.TopLeft, down = quad.BottomLeft - quad.TopLeft;
        Vector2 corner = quad.TopLeft + across * left + down * top;
        across *= right - left;
        down *= bottom - top;
        float area = across.X * down.Y - across.Y * down.X;
        if (MathF.Abs(area) < smallest) return;

        float low = corner.Y + MathF.Min(across.Y, 0) + MathF.Min(down.Y, 0), high = corner.Y + MathF.Max(across.Y, 0) + MathF.Max(down.Y, 0);
        int first = (int)MathF.Ceiling(MathF.Max(low, clip.Y) / cell), last = (int)(MathF.Min(high, clip.W) / cell);
        if (first >= last) return;

        // A cell is covered when the lines above and below it are, from its left to its right.
        (float from, float to) = Stretch(first * cell);
        for (int row = first; row < last; row++)
        {
            (float nextFrom, float nextTo) = Stretch((row + 1) * cell);
            int start = (int)MathF.Ceiling(MathF.Max(MathF.Max(from, nextFrom), clip.X) / cell), end = (int)(MathF.Min(MathF.Min(to, nextTo), clip.Z) / cell);
            for (int word = start >> 6; start < end && word << 6 < end; word++) covered[row * words + word] |= Bits(word, start, end);
            (from, to) = (nextFrom, nextTo);
        }

        // Where a horizontal line runs through the solid part.
        (float From, float To) Stretch(float y)
        {
            y -= corner.Y;
            (float from, float to) = Between(down.Y / area, -y * down.X / area);
            (float from2, float to2) = Between(-across.Y / area, y * across.X / area);
            return (corner.X + MathF.Max(from, from2), corner.X + MathF.Min(to, to2));
        }
    }

    // Where slope * x + start is from 0 to 1.
    static (float From, float To) Between(float slope, float start)
    {
        if (MathF.Abs(slope) < 1e-9f) return start is >= 0 and <= 1 ? (float.MinValue, float.MaxValue) : (float.MaxValue, float.MinValue);

        float a = -start / slope, b = (1 - start) / slope;
        return a < b ? (a, b) : (b, a);
    }

    static ulong Bits(int word, int from, int to)
    {
        from = Math.Max(from - (word << 6), 0);
        to = Math.Min(to - (word << 6), 64);
        return from >= to ? 0 : ulong.MaxValue >> (64 - to + from) << from;
    }
}
