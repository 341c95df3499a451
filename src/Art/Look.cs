using SkiaSharp;

namespace Art;

/// <summary>The light and the colours that all pictures share, whoever drew them.</summary>
static class Look
{
    public static readonly SKColor Ink = SKColor.Parse("#1d1733");       // outlines: dark indigo, never black
    static readonly SKColor warmLight = SKColor.Parse("#fff2c0");
    static readonly SKPoint toLight = new(0.42f, -0.9f);                 // above and slightly in front

    public static SKColor Mix(SKColor a, SKColor b, float share)
    {
        return new(Channel(a.Red, b.Red), Channel(a.Green, b.Green), Channel(a.Blue, b.Blue), a.Alpha);

        byte Channel(byte from, byte to) => (byte)Math.Clamp(from + (to - from) * share + 0.5f, 0, 255);
    }

    /// <summary>Shade leans towards plum instead of grey.</summary>
    public static SKColor Shade(SKColor color, float share) =>
        Mix(color, new((byte)(color.Red * 0.62f), (byte)(color.Green * 0.42f), (byte)(color.Blue * 0.58f)), share);

    public static SKColor Light(SKColor color, float share) => Mix(color, warmLight, share);

    /// <summary>Paints a solid shape: soft gradient, a crescent of shade away from the light, a warm rim towards it, a thin edge.</summary>
    public static void PaintSolid(SKCanvas canvas, SKPath path, SKRect bounds, SKColor top, SKColor bottom, float relief, float edge)
    {
        float thickness = MathF.Min(bounds.Width, bounds.Height);
        float shade = Math.Clamp(thickness * 0.17f, 0.6f, 7) * relief, rim = Math.Clamp(thickness * 0.07f, 0.4f, 2.4f) * relief;
        SKColor middle = Mix(top, bottom, 0.5f);

        using var paint = new SKPaint { IsAntialias = true };
        using (var gradient = Gradient(bounds, Light(top, 0.16f), middle, Shade(bottom, 0.2f)))
        {
            paint.Shader = gradient;
            canvas.DrawPath(path, paint);
            paint.Shader = null;
        }

        if (relief > 0)
        {
            canvas.Save();
            canvas.ClipPath(path, SKClipOperation.Intersect, true);
            PaintCrescent(toLight.X * shade, toLight.Y * shade, Shade(middle, 0.68f));
            PaintCrescent(-toLight.X * rim, -toLight.Y * rim, Light(middle, 0.5f));
            canvas.Restore();
        }

        if (edge <= 0) return;
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = edge;
        paint.StrokeJoin = SKStrokeJoin.Round;
        paint.Color = Mix(Shade(middle, 1), Ink, 0.55f);
        canvas.DrawPath(path, paint);

        // What the shape leaves free of itself when it is moved a little.
        void PaintCrescent(float x, float y, SKColor color)
        {
            canvas.Save();
            using SKPath moved = Geometry.Moved(path, SKMatrix.CreateTranslation(x, y));
            canvas.ClipPath(moved, SKClipOperation.Difference, true);
            paint.Color = color;
            canvas.DrawPath(path, paint);
            canvas.Restore();
        }
    }

    public static SKShader Gradient(SKRect bounds, params SKColor[] colors) =>
        SKShader.CreateLinearGradient(new(bounds.MidX, bounds.Top), new(bounds.MidX, bounds.Bottom), colors, null, SKShaderTileMode.Clamp);
}
