/*
 * Works out how large a part of an art sheet is and paints it into a bitmap. Measuring and
 * painting walk the same layers of marks: a shape is handled on the spot, while a copy is looked
 * up by FindCopy and leads back into the same walk for the other part, one level deeper. Callers
 * measure first and hand the rectangle, perhaps widened, to Paint, so whatever PaintShape or
 * PaintOutline adds around a path must also be counted in MeasureShape. Nothing is kept between
 * calls; the sheets are only read.
 */
using SkiaSharp;

namespace Art;

/// <summary>
/// Whole paints outlines and insides, Line and Fill one of them each, Rim only a wider outline in
/// white. Copied parts are painted in the same half.
/// </summary>
enum Half { Whole, Line, Fill, Rim }

/// <summary>Knows how large a part is and paints it.</summary>
sealed class Painter(IReadOnlyDictionary<string, ArtSheet> sheets)
{
    const float OutlineWidth = 3.1f, EdgeWidth = 1.3f;

    /// <summary>How far a rim of light stands out around the outline.</summary>
    public const float RimWidth = 3.2f;
    /// <summary>
    /// Ends parts that copy each other in a circle. Measuring and painting stop at the same depth,
    /// so the size fits what is drawn.
    /// </summary>
    const int CopyDepth = 6;

    /// <summary>The part's rectangle in art units, y down; empty for a part without shapes.</summary>
    public SKRect Measure(ArtSheet sheet, ArtPart part)
    {
        // A written size is left, top, width, height and replaces measuring; whatever sticks out
        // further is cut off by the bitmap.
        if (sheet.Numbers(part, "size") is { } size) return SKRect.Create(size[0], size[1], size[2], size[3]);
        return MeasureShapes(sheet, part, 0);
    }

    SKRect MeasureShapes(ArtSheet sheet, ArtPart part, int depth)
    {
        float outline = sheet.Number(part, "outline", OutlineWidth);
        SKRect all = SKRect.Empty;
        foreach (Mark mark in part.Layers.SelectMany(layer => layer))
        {
            SKRect bounds = mark is ShapeMark shape ? MeasureShape(shape, outline) : MeasureCopy(sheet, (CopyMark)mark, depth);
            // A union with the empty rectangle would pull in the origin: a lone shape from 10 to
            // 20 would then count as 0 to 20.
            if (!bounds.IsEmpty) all = all.IsEmpty ? bounds : SKRect.Union(all, bounds);
        }
        return all;
    }

    static SKRect MeasureShape(ShapeMark shape, float outline)
    {
        SKRect bounds = shape.Bounds;
        // A stroke is centred on its path, so only half of it stands out. A solid shape without
        // stroke or blur reaches 0.5 + 3.1 = 3.6 units with the usual outline.
        float reach = 0.5f + shape.Stroke / 2 + shape.Blur * 2.5f + (shape.Surface == Surface.Solid ? outline : 0);
        bounds.Inflate(reach, reach);
        return bounds;
    }

    SKRect MeasureCopy(ArtSheet sheet, CopyMark copy, int depth)
    {
        if (depth >= CopyDepth || FindCopy(sheet, copy) is not var (home, part)) return SKRect.Empty;
        SKRect bounds = copy.Place.MapRect(MeasureShapes(home, part, depth + 1));
        // The clip is in the units of the copying part, hence after the mapping, just as PaintCopy
        // clips before it applies the matrix.
        if (copy.Clip != null && !bounds.IsEmpty) bounds.Intersect(copy.Clip.Bounds);
        return bounds;
    }

    public (ArtSheet Sheet, ArtPart Part)? FindCopy(ArtSheet sheet, CopyMark copy)
    {
        // The own sheet goes first. Otherwise the last slash divides sheet and part: "a/b/c" is
        // part "c" of sheet "a/b". The sheet found is returned too, as the copy takes its colours
        // and settings from there.
        if (sheet.Parts.TryGetValue(copy.Part, out ArtPart? near)) return (sheet, near);
        int slash = copy.Part.LastIndexOf('/');
        if (slash < 0 || !sheets.TryGetValue(copy.Part[..slash], out ArtSheet? other)) return null;
        return other.Parts.TryGetValue(copy.Part[(slash + 1)..], out ArtPart? far) ? (other, far) : null;
    }

    /// <summary>Paints the rectangle <paramref name="bounds"/> of a part into the given number of pixels, with one more pixel on every side.</summary>
    public SKBitmap Paint(ArtSheet sheet, ArtPart part, Half half, SKRect bounds, int width, int height)
    {
        // The caller owns the bitmap and must dispose of it.
        var bitmap = new SKBitmap(new SKImageInfo(width + 2, height + 2, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        // These apply to a point from the last to the first: with left -50, width 100 and 200
        // pixels, x = -50 lands on 1 and x = 50 on 201. An empty rectangle would divide by zero,
        // so callers replace it beforehand.
        canvas.Translate(1, 1);
        canvas.Scale(width / bounds.Width, height / bounds.Height);
        canvas.Translate(-bounds.Left, -bounds.Top);
        Paint(canvas, sheet, part, half, 0);
        return bitmap;
    }

    void Paint(SKCanvas canvas, ArtSheet sheet, ArtPart part, Half half, int depth)
    {
        float outline = sheet.Number(part, "outline", OutlineWidth);
        float edge = sheet.Number(part, "edge", EdgeWidth), relief = sheet.Number(part, "relief", 1);
        SKColor ink = sheet.Setting(part, "ink", "") is { Length: > 0 } name ? sheet.Color(Tint.Read(name)) : Look.Ink;

        foreach (List<Mark> layer in part.Layers)
        {
            // Outlines of a whole layer come before its insides, so its solid shapes merge into
            // one figure without lines between them.
            if (half == Half.Rim && outline > 0) PaintOutline(canvas, layer, outline + RimWidth, SKColors.White);
            else if (half != Half.Fill && outline > 0) PaintOutline(canvas, layer, outline, ink);
            foreach (Mark mark in layer)
            {
                if (mark is CopyMark copy) PaintCopy(canvas, sheet, copy, half, depth);
                else if (half is Half.Whole or Half.Fill) PaintShape(canvas, sheet, (ShapeMark)mark, relief, edge);
            }
        }
    }

    static void PaintOutline(SKCanvas canvas, List<Mark> layer, float width, SKColor ink)
    {
        // Half of the stroke falls inside the path, so twice the width leaves the full width
        // outside.
        using var paint = new SKPaint
        {
            IsAntialias = true, StrokeWidth = width * 2, StrokeJoin = SKStrokeJoin.Round, Color = ink,
        };
        foreach (Mark mark in layer)
        {
            if (mark is not ShapeMark { Surface: Surface.Solid } shape) continue;
            // Not both in one go: that would fill holes.
            paint.Style = SKPaintStyle.Stroke;
            canvas.DrawPath(shape.Path, paint);
            paint.Style = SKPaintStyle.Fill;
            canvas.DrawPath(shape.Path, paint);
        }
    }

    void PaintCopy(SKCanvas canvas, ArtSheet sheet, CopyMark copy, Half half, int depth)
    {
        if (depth >= CopyDepth || FindCopy(sheet, copy) is not var (home, part)) return;
        canvas.Save();
        if (copy.Clip != null) canvas.ClipPath(copy.Clip, SKClipOperation.Intersect, true);
        SKMatrix place = copy.Place;
        canvas.Concat(in place);
        Paint(canvas, home, part, half, depth + 1);
        canvas.Restore();
    }

    static void PaintShape(SKCanvas canvas, ArtSheet sheet, ShapeMark shape, float relief, float edge)
    {
        SKColor top = sheet.Color(shape.Top), bottom = sheet.Color(shape.Bottom);
        if (shape.Surface == Surface.Solid)
        {
            // Stroke, blur and alpha of the mark play no part for a solid shape.
            Look.PaintSolid(canvas, shape.Path, shape.Bounds, top, bottom, relief, edge);
            return;
        }

        using var paint = new SKPaint { IsAntialias = true, Color = top.WithAlpha((byte)(top.Alpha * shape.Alpha + 0.5f)) };
        using SKMaskFilter? blur = shape.Blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, shape.Blur) : null;
        paint.MaskFilter = blur;
        if (shape.Stroke > 0)
        {
            paint.Style = SKPaintStyle.Stroke;
            paint.StrokeWidth = shape.Stroke;
            paint.StrokeCap = SKStrokeCap.Round;
            paint.StrokeJoin = SKStrokeJoin.Round;
        }
        using SKShader? shader = shape.Surface == Surface.Glow ? Glow(shape.Bounds, top, bottom)
            : shape.Top != shape.Bottom ? Look.Gradient(shape.Bounds, top, bottom) : null;
        if (shader != null)
        {
            paint.Shader = shader;
            // With a shader only the alpha of this colour counts. The tints bring their own alpha
            // in the gradient, so that of the top one must not be applied again.
            paint.Color = SKColors.White.WithAlpha((byte)(255 * shape.Alpha + 0.5f));
        }
        canvas.DrawPath(shape.Path, paint);
    }

    // Falls off smoothly from the middle to nothing at the edge.
    static SKShader Glow(SKRect bounds, SKColor inner, SKColor outer)
    {
        SKColor half = Look.Mix(inner, outer, 0.6f);
        // Stretches a circle of radius 1 around the origin into the ellipse that fills the bounds:
        // 40 by 20 gives radii of 20 and 10.
        SKMatrix stretch = SKMatrix.CreateTranslation(bounds.MidX, bounds.MidY).PreConcat(SKMatrix.CreateScale(bounds.Width / 2, bounds.Height / 2));
        return SKShader.CreateRadialGradient(SKPoint.Empty, 1,
            [inner, half.WithAlpha((byte)(half.Alpha * 0.58f)), outer.WithAlpha((byte)(outer.Alpha * 0.16f)), outer.WithAlpha(0)],
            [0, 0.35f, 0.72f, 1], SKShaderTileMode.Clamp, stretch);
    }
}
