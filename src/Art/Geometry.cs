/*
 * Builds the Skia paths for shapes written in art files. Read takes the shape's name, pulls its
 * numbers from the words and passes them to the matching builder; malformed shapes end in an
 * ArtException. Spline, Polygon and Stroked are the shared groundwork: tubes, stars, arcs and
 * scatter areas are made from them. Moved and Stroked also serve ArtReader, which places shapes
 * and turns strokes into areas. No state is kept between calls.
 */
using SkiaSharp;

namespace Art;

/// <summary>The outlines of the shapes that art files speak of.</summary>
static class Geometry
{
    const float Degree = MathF.PI / 180;

    /// <summary>Reads a shape's name and numbers. Lines come with the width of their stroke, all others with 0.</summary>
    public static (SKPath Path, float Stroke) Read(Words words)
    {
        // Arguments are evaluated from left to right and each one consumes words, so their order
        // in the calls below is the order of numbers in the file. Swapping two of them changes the
        // format.
        string kind = words.Word("the shape");
        switch (kind)
        {
            case "box": return (Box(X(), Y(), Size("width"), Size("height"), words.Number("corner radius", 0)), 0);
            case "ell":
            case "glow": return (Ellipse(X(), Y(), Size("radius"), words), 0);
            case "poly": return (Polygon(Size("corner radius"), words.Points(3)), 0);
            case "blob": return (Spline(words.Points(3), closed: true), 0);
            case "line": return Line(Size("width"), words.Points(2));
            case "tube": return (Tube(words.Pair("width", 0), words.Points(2)), 0);
            case "star": return (Star(X(), Y(), words), 0);
            case "ring": return (Arc(X(), Y(), Size("radius"), Size("width"), 0, 360), 0);
            case "arc": return (Arc(X(), Y(), Size("radius"), Size("width"), words.Number("start angle"), words.Number("end angle")), 0);
            case "pie": return (Pie(X(), Y(), Size("radius"), words.Number("start angle"), words.Number("end angle")), 0);
            case "text": return (Letters(X(), Y(), Size("size"), words.Rest()), 0);
            case "scatter": return (Scatter((int)words.Number("count"), Size("size"), (int)words.Number("seed"), words.Points(3)), 0);
            case "path":
                return (SKPath.ParseSvgPathData(words.Rest()) ?? throw new ArtException("the path cannot be read"), 0);
            default: throw new ArtException($"unknown shape \"{kind}\"");
        }

        float X() => words.Number("x");
        float Y() => words.Number("y");
        float Size(string what) => words.Number(what) is var size and >= 0 ? size : throw new ArtException($"{what} is negative");
    }

    public static SKPath Box(float x, float y, float width, float height, float radius)
    {
        using var builder = new SKPathBuilder();
        builder.AddRoundRect(new SKRoundRect(new(x, y, x + width, y + height), radius), SKPathDirection.Clockwise);
        return builder.Detach();
    }

    public static SKPath Moved(SKPath path, SKMatrix by)
    {
        // A new builder starts with the winding rule, so the fill type is carried over; otherwise
        // holes in an even-odd path could fill up.
        using var builder = new SKPathBuilder { FillType = path.FillType };
        builder.AddPath(path, in by, SKPathAddMode.Append);
        return builder.Detach();
    }

    /// <summary>The area a pen of the given width covers on its way along the path.</summary>
    public static SKPath Stroked(SKPath path, float width)
    {
        using var pen = new SKPaint
        {
            Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
        };
        SKPath area = pen.GetFillPath(path) ?? throw new ArtException("the line is too short to draw");
        // Simplify removes overlaps where the pen crosses its own track; if it fails, the raw area
        // is used.
        return area.Simplify() ?? area;
    }

    static SKPath Ellipse(float x, float y, float radiusX, Words words)
    {
        float radiusY = words.Number("second radius", radiusX);
        using var builder = new SKPathBuilder();
        builder.AddOval(new(x - radiusX, y - radiusY, x + radiusX, y + radiusY), SKPathDirection.Clockwise);
        return builder.Detach();
    }

    static (SKPath, float) Line(float width, SKPoint[] points) => (Spline(points, closed: false), width);

    /// <summary>
    /// A smooth curve through all the points. Each handle is a sixth of the way between the point's
    /// two neighbours: with (0, 0), (6, 0) and (12, 6) in a row, the handle leaving (6, 0) lies at
    /// (8, 1).
    /// </summary>
    static SKPath Spline(SKPoint[] points, bool closed)
    {
        int count = points.Length;
        using var builder = new SKPathBuilder();
        builder.MoveTo(points[0]);
        // A closed curve needs one more piece, from the last point back to the first.
        for (int i = 0; i < (closed ? count : count - 1); i++)
        {
            SKPoint before = At(i - 1), from = At(i), to = At(i + 1), after = At(i + 2);
            builder.CubicTo(
                new(from.X + (to.X - before.X) / 6, from.Y + (to.Y - before.Y) / 6),
                new(to.X - (after.X - from.X) / 6, to.Y - (after.Y - from.Y) / 6), to);
        }
        if (closed) builder.Close();
        return builder.Detach();

        // Closed curves wrap round, so -1 means the last point; open ones repeat their end points,
        // which have no neighbour beyond.
        SKPoint At(int i) => points[closed ? (i + count) % count : Math.Clamp(i, 0, count - 1)];
    }

    /// <summary>
    /// Each corner is replaced by a curve that starts and ends a little way along its two edges.
    /// With radius 0 both ends fall on the corner, which stays sharp.
    /// </summary>
    static SKPath Polygon(float radius, SKPoint[] points)
    {
        using var builder = new SKPathBuilder();
        for (int i = 0; i < points.Length; i++)
        {
            SKPoint corner = points[i];
            SKPoint start = Towards(corner, points[(i + points.Length - 1) % points.Length]);
            if (i == 0) builder.MoveTo(start);
            else builder.LineTo(start);
            builder.QuadTo(corner, Towards(corner, points[(i + 1) % points.Length]));
        }
        builder.Close();
        return builder.Detach();

        SKPoint Towards(SKPoint corner, SKPoint other)
        {
            float length = SKPoint.Distance(corner, other);
            // At most half an edge is used, so that the roundings of two neighbouring corners meet
            // but never cross: radius 4 takes 0.4 of an edge of 10, but only 0.5 of an edge of 6.
            // Points that coincide give 0 instead of a division by zero.
            float share = length > 0 ? MathF.Min(radius, length / 2) / length : 0;
            return new(corner.X + (other.X - corner.X) * share, corner.Y + (other.Y - corner.Y) * share);
        }
    }

    /// <summary>A rounded hose along a curve, as wide as given at its start and its end: tails, horns, cables.</summary>
    static SKPath Tube(SKPoint widths, SKPoint[] points)
    {
        using SKPath curve = Spline(points, closed: false);
        // An even width needs no sampling; the round pen already gives round ends.
        if (widths.X == widths.Y) return Stroked(curve, widths.X);

        const int steps = 24;
        using var measure = new SKPathMeasure(curve);
        var left = new SKPoint[steps + 1];
        var right = new SKPoint[steps + 1];
        for (int i = 0; i <= steps; i++)
        {
            measure.GetPositionAndTangent(measure.Length * i / steps, out SKPoint at, out SKPoint along);
            // The width changes evenly along the length: from 10 to 4 it is 7 at the middle, so
            // half is 3.5.
            float half = (widths.X + (widths.Y - widths.X) * i / steps) / 2;
            left[i] = new(at.X + along.Y * half, at.Y - along.X * half);
            // Filled from the back, so that left followed by right runs once round the hose
            // without crossing over.
            right[steps - i] = new(at.X - along.Y * half, at.Y + along.X * half);
        }
        using SKPath body = Polygon(0, [.. left, .. right]);
        using SKPath caps = Circles((points[0], widths.X / 2), (points[^1], widths.Y / 2));
        // The sampled body ends flat; the circles at both ends round it off.
        return body.Op(caps, SKPathOp.Union) ?? throw new ArtException("the tube cannot be drawn");
    }

    static SKPath Circles(params ReadOnlySpan<(SKPoint Center, float Radius)> circles)
    {
        using var builder = new SKPathBuilder();
        foreach (var (center, radius) in circles) builder.AddCircle(center.X, center.Y, radius, SKPathDirection.Clockwise);
        return builder.Detach();
    }

    static SKPath Star(float x, float y, Words words)
    {
        int tips = (int)words.Number("number of tips");
        float outer = words.Number("outer radius"), inner = words.Number("inner radius"), round = words.Number("corner radius", 0);
        if (tips is < 2 or > 200) throw new ArtException("a star has 2 to 200 tips");
        var points = new SKPoint[tips * 2];
        for (int i = 0; i < points.Length; i++)
        {
            // Even points are tips and odd ones the notches between. Five tips give ten points 36
            // degrees apart, the first at -90, which is straight up.
            float radius = i % 2 == 0 ? outer : inner;
            (float sin, float cos) = MathF.SinCos((i * 180f / tips - 90) * Degree);
            points[i] = new(x + cos * radius, y + sin * radius);
        }
        return Polygon(round, points);
    }

    /// <summary>Angles run clockwise from the top.</summary>
    static SKPath Arc(float x, float y, float radius, float width, float from, float to)
    {
        using var builder = new SKPathBuilder();
        // A full ring is drawn as two circles in opposite directions, so that the winding rule
        // leaves the middle open: radius 10 and width 4 give circles of 12 and 8. A width of twice
        // the radius or more leaves no hole.
        if (MathF.Abs(to - from) >= 360)
        {
            builder.AddCircle(x, y, radius + width / 2, SKPathDirection.Clockwise);
            builder.AddCircle(x, y, MathF.Max(0, radius - width / 2), SKPathDirection.CounterClockwise);
            return builder.Detach();
        }
        // Skia measures angles from the right, hence the 90 degrees taken off; the sweep is a
        // difference and needs no shift.
        builder.AddArc(new(x - radius, y - radius, x + radius, y + radius), from - 90, to - from);
        using SKPath curve = builder.Detach();
        return Stroked(curve, width);
    }

    static SKPath Pie(float x, float y, float radius, float from, float to)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(x, y);
        // Without a forced move the arc is joined to the centre by a straight edge, and Close
        // draws the other one.
        builder.ArcTo(new SKRect(x - radius, y - radius, x + radius, y + radius), from - 90, to - from, false);
        builder.Close();
        return builder.Detach();
    }

    static SKPath Letters(float x, float y, float size, string text)
    {
        using var font = new SKFont(Faces.Heaviest, size) { Subpixel = true };
        // x is the middle of the text and y its baseline, so the start is moved left by half the
        // measured width.
        return font.GetTextPath(text, new SKPoint(x - font.MeasureText(text) / 2, y)) ?? throw new ArtException("no letters to draw");
    }

    /// <summary>Many small leaves or crumbs within an outline; the same seed always gives the same ones.</summary>
    static SKPath Scatter(int count, float size, int seed, SKPoint[] outline)
    {
        // The count is the number of tries. Pieces whose centre falls outside the outline are
        // dropped, so fewer may appear.
        if (count is < 1 or > 5000) throw new ArtException("scatter takes 1 to 5000 pieces");
        using SKPath area = Spline(outline, closed: true);
        SKRect bounds = area.Bounds;
        var random = new Random(seed);
        using var builder = new SKPathBuilder();
        for (int i = 0; i < count; i++)
        {
            float x = bounds.Left + random.NextSingle() * bounds.Width, y = bounds.Top + random.NextSingle() * bounds.Height;
            // Half the length of a leaf, from 0.6 to 1.4 times the size. These numbers are drawn
            // before the test below; adding, removing or reordering draws changes the picture that
            // a seed gives.
            float length = size * (0.6f + 0.8f * random.NextSingle());
            if (!area.Contains(x, y)) continue;
            using var leaf = new SKPathBuilder();
            leaf.AddOval(new(-length, -length * 0.55f, length, length * 0.55f), SKPathDirection.Clockwise);
            using SKPath piece = leaf.Detach();
            // Turned about its own centre first, then moved into place. Half a turn covers all
            // directions, as an oval looks the same after 180 degrees.
            SKMatrix place = SKMatrix.CreateRotationDegrees(random.Next(180)).PostConcat(SKMatrix.CreateTranslation(x, y));
            builder.AddPath(piece, in place, SKPathAddMode.Append);
        }
        return builder.Detach();
    }
}
