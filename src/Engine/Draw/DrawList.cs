using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Four corners in view units (y down, 720 high), texture rectangle and colour: all a renderer needs.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Quad
{
    public Vector2 TopLeft, TopRight, BottomRight, BottomLeft;
    public float U0, V0, U1, V1;
    public uint Color;
    public short Page;
    public short Clip;                       // index into DrawList.Clips
    public SolidPart Solid;
}

/// <summary>What one frame shows, from back to front. Reused every frame, so it allocates only while it grows.</summary>
public sealed class DrawList
{
    const float sharpEnough = 0.64f;         // a fifth fewer pixels than the screen has, squared

    Quad[] quads = new Quad[8192];
    readonly Stack<short> clipStack = new();
    readonly Foreground foreground = new();
    Matrix3x2 view = Matrix3x2.Identity;

    public int Count { get; private set; }
    /// <summary>So many quads at the start cover all that is behind them: they need no blending.</summary>
    public int Opaque { get; private set; }

    public ReadOnlySpan<Quad> Quads => quads.AsSpan(0, Count);

    /// <summary>Clip rectangles in view units (left, top, right, bottom); number 0 is the whole view.</summary>
    public List<Vector4> Clips { get; } = [];

    /// <summary>Pictures that should be seen and are still being painted.</summary>
    public int Missing { get; private set; }

    public Vector2 ViewSize { get; private set; }
    public Color ClearColor { get; set; } = Color.Black;

    /// <summary>How many of the screen's pixels a unit of the current space measures.</summary>
    public float Pixels { get; private set; } = 1;

    /// <summary>The part of the current space that can be seen (left, bottom, right, top): use it to skip work.</summary>
    public Vector4 Visible { get; private set; }

    public void Begin(Vector2 viewSize)
    {
        Pictures.Frame++;
        Count = Opaque = Missing = 0;
        ViewSize = viewSize;
        Clips.Clear();
        Clips.Add(new(0, 0, viewSize.X, viewSize.Y));
        clipStack.Clear();
        clipStack.Push(0);
    }

    /// <summary>Sets how the coordinates of the following pictures (y up) become view units (y down).</summary>
    public void SetView(Matrix3x2 toView)
    {
        view = toView;
        Pixels = MathF.Abs(toView.M22) * View.PixelsPerUnit;
        Matrix3x2.Invert(toView, out Matrix3x2 back);
        Vector2 a = Vector2.Transform(Vector2.Zero, back), b = Vector2.Transform(ViewSize, back);
        Visible = new(MathF.Min(a.X, b.X), MathF.Min(a.Y, b.Y), MathF.Max(a.X, b.X), MathF.Max(a.Y, b.Y));
    }

    /// <summary>Skips nothing until the next view is set.</summary>
    internal void SeeAll() => Visible = new(float.NegativeInfinity, float.NegativeInfinity, float.PositiveInfinity, float.PositiveInfinity);

    public void Add(Picture picture, in Matrix3x2 place, Color color, bool additive = false) =>
        Add(picture, place, color.Premultiplied(additive));

    /// <summary>Draws a picture with its pivot at the origin of <paramref name="place"/>.</summary>
    public void Add(Picture picture, in Matrix3x2 place, uint color)
    {
        picture = InFittingSize(picture, place);
        int before = Count;
        Add(picture, place, color, picture.Left, picture.Bottom, picture.Left + picture.Width, picture.Bottom + picture.Height,
            picture.U0, picture.V0, picture.U1, picture.V1);
        if (Count > before && color >> 24 == 255) quads[before].Solid = picture.Solid;
    }

    /// <summary>The other size steps in until the right one is painted.</summary>
    Picture InFittingSize(Picture picture, in Matrix3x2 place)
    {
        if (picture.Density == 0) return picture;

        float scale = MathF.Max(place.M11 * place.M11 + place.M12 * place.M12, place.M21 * place.M21 + place.M22 * place.M22);
        float needed = Pixels * Pixels * scale, half = picture.Density * picture.Density / 4;
        (Picture best, Picture other) = needed * sharpEnough < half ? (picture.Half, picture) : (picture, picture.Half);
        if (best.Page != Picture.NotReady || other.Page == Picture.NotReady) return best;

        Pictures.Source.Request(best);
        return other;
    }

    /// <summary>Draws a part of a picture's texture into a rectangle of its own (stretched images, fills).</summary>
    public void Add(Picture picture, in Matrix3x2 place, uint color, float left, float bottom, float right, float top,
        float u0, float v0, float u1, float v1)
    {
        if (color == 0) return;
        int page = picture.Page;
        if (page == Picture.NotReady)
        {
            Pictures.Source.Request(picture);
            Missing++;
            return;
        }

        picture.LastSeen = Pictures.Frame;
        Matrix3x2 m = place * view;
        var origin = new Vector2(m.M31, m.M32);
        Vector2 x0 = new Vector2(m.M11, m.M12) * left, x1 = new Vector2(m.M11, m.M12) * right;
        Vector2 y0 = new Vector2(m.M21, m.M22) * bottom + origin, y1 = new Vector2(m.M21, m.M22) * top + origin;
        short clip = clipStack.Peek();
        if (IsOutside(Clips[clip], x0, x1, y0, y1)) return;

        if (Opaque == Count && picture.IsOpaque && color >> 24 == 255) Opaque++;
        if (Count == quads.Length) Array.Resize(ref quads, Count * 2);
        ref Quad quad = ref quads[Count++];
        quad.TopLeft = x0 + y1;
        quad.TopRight = x1 + y1;
        quad.BottomRight = x1 + y0;
        quad.BottomLeft = x0 + y0;
        quad.U0 = u0;
        quad.V0 = v0;
        quad.U1 = u1;
        quad.V1 = v1;
        quad.Color = color;
        quad.Page = (short)page;
        quad.Clip = clip;
        quad.Solid = default;
    }

    // A corner is the sum of a side's x and a side's y. In a crowd every fifth picture stands or flies beyond the edge.
    static bool IsOutside(in Vector4 clip, Vector2 x0, Vector2 x1, Vector2 y0, Vector2 y1)
    {
        Vector2 low = Vector2.Min(x0, x1) + Vector2.Min(y0, y1), high = Vector2.Max(x0, x1) + Vector2.Max(y0, y1);
        return high.X <= clip.X || high.Y <= clip.Y || low.X >= clip.Z || low.Y >= clip.W;
    }

    /// <summary>Limits the following pictures to an upright rectangle of the current space, within the clip in force.</summary>
    public void PushClip(in Matrix3x2 place, float left, float bottom, float right, float top)
    {
        Matrix3x2 m = place * view;
        Vector2 a = Vector2.Transform(new(left, bottom), m), b = Vector2.Transform(new(right, top), m);
        Vector4 outer = Clips[clipStack.Peek()];
        Clips.Add(new(MathF.Max(outer.X, MathF.Min(a.X, b.X)), MathF.Max(outer.Y, MathF.Min(a.Y, b.Y)),
            MathF.Min(outer.Z, MathF.Max(a.X, b.X)), MathF.Min(outer.W, MathF.Max(a.Y, b.Y))));
        clipStack.Push((short)(Clips.Count - 1));
    }

    public void PopClip() => clipStack.Pop();

    /// <summary>Removes what cannot be seen, once all is drawn.</summary>
    internal void DropHidden()
    {
        foreground.Clear();
        int first = Count, opaque = 0;
        for (int i = Count - 1; i >= 0; i--)
        {
            ref Quad quad = ref quads[i];
            Vector4 clip = Clips[quad.Clip];
            if (foreground.Hides(quad, clip)) continue;

            if (!quad.Solid.IsEmpty && quad.Color >> 24 == 255) foreground.Add(quad, clip);
            if (i < Opaque) opaque++;
            quads[--first] = quad;
        }
        quads.AsSpan(first, Count - first).CopyTo(quads);
        (Count, Opaque) = (Count - first, opaque);
    }

    /// <summary>Takes back everything drawn since <see cref="Count"/> had a value.</summary>
    public void TakeBack(int first)
    {
        Count = first;
        Opaque = Math.Min(Opaque, first);
    }

    /// <summary>Makes everything drawn since <see cref="Count"/> had a value more transparent.</summary>
    public void Fade(int first, float opacity)
    {
        Opaque = Math.Min(Opaque, first);
        for (int i = first; i < Count; i++) quads[i].Color = Fainter(quads[i].Color, opacity);
    }

    static uint Fainter(uint color, float opacity)
    {
        uint share = (uint)(opacity * 256);
        return ((color & 0xff00ff) * share >> 8) & 0xff00ff | (color >> 8 & 0xff00ff) * share & 0xff00ff00;
    }

    /// <summary>
    /// Lets everything drawn since <see cref="Count"/> had a value grow transparent from one height to a greater one, where it ends.
    /// Pictures that are turned stay as they are.
    /// </summary>
    public void FadeUpward(int first, in Matrix3x2 place, float begins, float ends)
    {
        const int bands = 12;
        Matrix3x2 m = place * view;
        float low = Vector2.Transform(new(0, begins), m).Y, band = (low - Vector2.Transform(new(0, ends), m).Y) / bands;
        if (low <= 0) return;

        Opaque = Math.Min(Opaque, first);
        for (int i = first, last = Count; i < last; i++)
        {
            Quad whole = quads[i];
            float top = whole.TopLeft.Y, bottom = whole.BottomLeft.Y;
            if (top >= low || top != whole.TopRight.Y || whole.TopLeft.X != whole.BottomLeft.X || bottom <= top) continue;

            // What lies below takes the place of the whole; bands, each a little fainter, follow behind all others.
            quads[i] = Slice(whole, MathF.Min(low, bottom), bottom);
            if (Count + bands > quads.Length) Array.Resize(ref quads, quads.Length * 2);
            for (int step = 0; step < bands; step++)
            {
                float from = MathF.Max(top, low - (step + 1) * band), to = MathF.Min(bottom, low - step * band);
                if (from >= to) continue;

                quads[Count] = Slice(whole, from, to);
                quads[Count++].Color = Fainter(whole.Color, 1 - (step + 0.5f) / bands);
            }
        }
    }

    /// <summary>The part of an upright quad between two heights of the view.</summary>
    static Quad Slice(Quad quad, float from, float to)
    {
        float top = quad.TopLeft.Y, share = (quad.V1 - quad.V0) / (quad.BottomLeft.Y - top), start = quad.V0;
        quad.TopLeft.Y = quad.TopRight.Y = from;
        quad.BottomLeft.Y = quad.BottomRight.Y = to;
        (quad.V0, quad.V1) = (start + (from - top) * share, start + (to - top) * share);
        quad.Solid = default;
        return quad;
    }

    /// <summary>Darkens everything drawn since <see cref="Count"/> had a value, such as a button that cannot be tapped.</summary>
    public void Darken(int first, float brightness)
    {
        uint share = (uint)(brightness * 256);
        for (int i = first; i < Count; i++)
        {
            uint color = quads[i].Color;
            uint redBlue = ((color & 0xff00ff) * share >> 8) & 0xff00ff, green = ((color & 0xff00) * share >> 8) & 0xff00;
            quads[i].Color = color & 0xff000000 | redBlue | green;
        }
    }
}
