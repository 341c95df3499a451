using System.Numerics;

namespace Engine;

public enum FillKind { LeftToRight, BottomToTop, Clockwise }

/// <summary>A picture on a canvas, stretched to the element (a sliced one keeps its corners).</summary>
public sealed class Image : Element
{
    const float sweepStep = 0.5f;            // height in units of the strips along the moving edge of a clockwise fill

    public Picture? Picture { get; set; }

    /// <summary>Drawn in place of the picture while a button is pressed or off; scripts go on reading their own.</summary>
    internal Picture? StandIn { get; set; }

    /// <summary>Part that is drawn, from 0 to 1.</summary>
    public float Fill { get; set; } = 1;
    public FillKind FillKind { get; set; }

    /// <summary>Keeps the picture's proportions inside the element.</summary>
    public bool KeepsShape { get; set; }

    public override void Draw(DrawList list)
    {
        if ((StandIn ?? Picture) is not { } picture || Color.A <= 0 || Fill <= 0) return;

        uint color = Color.Premultiplied(Additive);
        Vector4 box = KeepsShape ? Fitted(picture) : Bounds;
        if (IsBlurred(picture, box.W - box.Y))
        {
            // The usual one steps in until the finer one is painted.
            if (picture.Double.Page != Picture.NotReady) picture = picture.Double;
            else Pictures.Expect(picture.Double);
        }
        float width = box.Z - box.X, height = box.W - box.Y, fill = MathF.Min(Fill, 1);
        Vector4 part = FillKind == FillKind.BottomToTop ? box with { W = box.Y + height * fill } : box with { Z = box.X + width * fill };
        bool sweeps = FillKind == FillKind.Clockwise && fill < 1;
        // A sliced bar grows with its round end; any other picture is uncovered.
        bool grows = picture.Slice != Vector4.Zero && !sweeps;
        var pen = new Pen(list, picture, Object.World, color, grows ? part : box);
        if (!sweeps) pen.Draw(part.X, part.Y, part.Z, part.W);
        else DrawSweep(pen, box, fill);
    }

    /// <summary>Icons that are shown in large; bars and panels only stretch, and rays are soft by themselves.</summary>
    bool IsBlurred(Picture picture, float height)
    {
        const float sharpEnough = 1.9f, largest = 200;       // pixels a unit of the picture; units
        if (picture.Density != 0 || picture.Slice != Vector4.Zero || picture.Height > largest || picture.Missing) return false;

        ref readonly Matrix3x2 place = ref Object.World;
        return height / picture.Height * new Vector2(place.M21, place.M22).Length() * View.PixelsPerUnit > sharpEnough;
    }

    /// <summary>Draws it once more as light.</summary>
    internal void DrawLight(DrawList list, float strength)
    {
        (Color color, bool additive) = (Color, Additive);
        (Color, Additive) = (color.WithAlpha(color.A * strength), true);
        Draw(list);
        (Color, Additive) = (color, additive);
    }

    Vector4 Fitted(Picture picture)
    {
        Vector4 box = Bounds;
        float scale = MathF.Min((box.Z - box.X) / picture.Width, (box.W - box.Y) / picture.Height);
        var middle = new Vector2(box.X + box.Z, box.Y + box.W) / 2;
        Vector2 half = new Vector2(picture.Width, picture.Height) * (scale / 2);
        return new(middle.X - half.X, middle.Y - half.Y, middle.X + half.X, middle.Y + half.Y);
    }

    /// <summary>Four quarters from the top to the right; the one in which the edge stands is drawn in strips.</summary>
    static void DrawSweep(in Pen pen, Vector4 box, float fill)
    {
        float midX = (box.X + box.Z) / 2, midY = (box.Y + box.W) / 2;
        for (int quarter = 0; quarter < 4; quarter++)
        {
            float part = fill * 4 - quarter;
            if (part <= 0) return;

            bool right = quarter < 2, top = quarter is 0 or 3;
            float outer = right ? box.Z : box.X, bottom = top ? midY : box.Y, end = top ? box.W : midY;
            if (part >= 1)
            {
                pen.Draw(MathF.Min(midX, outer), bottom, MathF.Max(midX, outer), end);
                continue;
            }

            // In the first and third quarter the edge starts upright and the filled part is next to the middle line.
            bool fromMiddle = quarter is 0 or 2;
            float slope = MathF.Tan((fromMiddle ? part : 1 - part) * MathF.PI / 2);
            for (float y = bottom; y < end; y += sweepStep)
            {
                float next = MathF.Min(y + sweepStep, end);
                float reach = MathF.Min(MathF.Abs((y + next) / 2 - midY) * slope, MathF.Abs(outer - midX));
                float edge = right ? midX + reach : midX - reach, side = fromMiddle ? midX : outer;
                pen.Draw(MathF.Min(edge, side), y, MathF.Max(edge, side), next);
            }
        }
    }

    /// <summary>Draws any part of the stretched picture; a sliced one is made of up to nine pieces.</summary>
    readonly struct Pen(DrawList list, Picture picture, Matrix3x2 place, uint color, Vector4 box)
    {
        static float Between(float from, float to, float value, float low, float high) => from + (to - from) * (value - low) / (high - low);

        public void Draw(float left, float bottom, float right, float top)
        {
            Vector4 slice = picture.Slice;
            if (slice == Vector4.Zero)
            {
                Piece(new(left, bottom, right, top), box, new(0, 0, 1, 1));
                return;
            }

            // An element smaller than its corners squeezes them.
            float shrinkX = MathF.Min(1, (box.Z - box.X) / (slice.X + slice.Z + 0.001f));
            float shrinkY = MathF.Min(1, (box.W - box.Y) / (slice.Y + slice.W + 0.001f));
            ReadOnlySpan<float> xs = [box.X, box.X + slice.X * shrinkX, box.Z - slice.Z * shrinkX, box.Z];
            ReadOnlySpan<float> ys = [box.Y, box.Y + slice.Y * shrinkY, box.W - slice.W * shrinkY, box.W];
            ReadOnlySpan<float> us = [0, slice.X / picture.Width, 1 - slice.Z / picture.Width, 1];
            ReadOnlySpan<float> vs = [0, slice.Y / picture.Height, 1 - slice.W / picture.Height, 1];
            for (int row = 0; row < 3; row++)
                for (int column = 0; column < 3; column++)
                    Piece(new(left, bottom, right, top), new(xs[column], ys[row], xs[column + 1], ys[row + 1]),
                        new(us[column], vs[row], us[column + 1], vs[row + 1]));
        }

        /// <param name="wanted">What may be drawn.</param>
        /// <param name="whole">Where the whole piece would stand.</param>
        /// <param name="part">The piece within the picture, from 0 to 1, y up.</param>
        void Piece(Vector4 wanted, Vector4 whole, Vector4 part)
        {
            float left = MathF.Max(wanted.X, whole.X), right = MathF.Min(wanted.Z, whole.Z);
            float bottom = MathF.Max(wanted.Y, whole.Y), top = MathF.Min(wanted.W, whole.W);
            if (right <= left || top <= bottom) return;

            float u0 = Between(part.X, part.Z, left, whole.X, whole.Z), u1 = Between(part.X, part.Z, right, whole.X, whole.Z);
            float v0 = Between(part.Y, part.W, bottom, whole.Y, whole.W), v1 = Between(part.Y, part.W, top, whole.Y, whole.W);
            float width = picture.U1 - picture.U0, height = picture.V0 - picture.V1;
            list.Add(picture, place, color, left, bottom, right, top,
                picture.U0 + width * u0, picture.V1 + height * v1, picture.U0 + width * u1, picture.V1 + height * v0);
        }
    }
}
