/*
 * Supplies letters as pairs of pictures, a fill and an outline, made on first request and kept by
 * letter, size step and language. Find picks the step and looks the letter up; Make measures it in
 * ems and registers both halves with the PictureBook, together with a callback to Paint that draws
 * the pixels. Make and Paint must agree on margins and outline reach, or letters are cut off or
 * shifted.
 */
using System.Collections.Concurrent;
using System.Text;
using Engine;
using SkiaSharp;

namespace Art;

/// <summary>
/// Letters of the heaviest face: a white fill that turns to cream below, to be tinted, and an indigo outline that
/// reaches a little further down. They lie on the interface's texture pages.
/// </summary>
public sealed class GlyphBook(PictureBook book) : IGlyphSource
{
    const float OutlineWidth = 0.11f, OutlineDrop = 0.06f, CapitalHeight = 0.78f;   // in ems
    static readonly int[] sizes = [20, 30, 46, 70, 110];                            // pixels of an em
    const int firstChinese = 0x2e80;                                                // letters before it look the same everywhere
    const string anyLanguage = "KOREA";
    static readonly SKColor cream = SKColor.Parse("#ffeec6");

    /// <summary>
    /// GetOrAdd holds no lock while Make runs, so two threads may both make a letter; both then get
    /// the one that was stored.
    /// </summary>
    readonly ConcurrentDictionary<(int Letter, int Size, string Language), Glyph> glyphs = new();

    public float Ascent => 0.88f;
    public float Descent => 0.24f;

    public Glyph Find(int codePoint, float pixels)
    {
        // Takes the first step of at least nine tenths of the wanted size: 50 pixels ask for 45
        // and get 46, while 52 ask for 46.8 and get 70. Beyond the last step, 110 is used.
        int step = 0;
        while (step < sizes.Length - 1 && sizes[step] < pixels * 0.9f) step++;
        (int, int, string) key = (codePoint, sizes[step], codePoint < firstChinese ? anyLanguage : Glyphs.Language);
        // Found at once, a letter costs no garbage: a battle writes hundreds a second.
        return glyphs.TryGetValue(key, out Glyph? known) ? known : glyphs.GetOrAdd(key, Make);
    }

    /// <summary>Letters of a text that no face can draw.</summary>
    public static string Unknown(string text, string language) =>
        string.Concat(text.EnumerateRunes().Where(letter => letter.Value >= ' ' && !Faces.Knows(letter.Value, language)).Distinct());

    public bool CanWrite(string text, string language) => Unknown(text, language) == "";

    /// <summary>Paints letters ahead, so that a first label doesn't appear piece by piece.</summary>
    public Task Prepare(string letters, float pixels, bool stays = false) => book.Prepare(letters.EnumerateRunes()
        .Select(rune => Find(rune.Value, pixels)).SelectMany(glyph => new[] { glyph.Fill.Name, glyph.Outline.Name }), stays);

    Glyph Make((int Letter, int Size, string Language) key)
    {
        SKTypeface face = Faces.For(key.Letter, key.Language);
        string text = Rune.IsValid(key.Letter) ? new Rune(key.Letter).ToString() : "?";
        // At a size of 1 all measures come out in ems. Linear metrics without hinting keep them
        // from being fitted to the pixels of so tiny a font.
        using var font = new SKFont(face, 1) { Subpixel = true, LinearMetrics = true, Hinting = SKFontHinting.None };
        float advance = font.MeasureText(text);
        SKPath? path = font.GetTextPath(text, SKPoint.Empty);
        string name = $"letters/{key.Language}/{key.Size}/{key.Letter:x}";
        // Letters without a shape, such as a space, share the empty picture but keep their
        // advance.
        if (path == null || path.IsEmpty)
        {
            Picture nothing = book.Find("empty");
            return new(nothing, nothing, advance);
        }
        return new(Add("~fill", outline: false), Add("~line", outline: true), advance);

        Picture Add(string half, bool outline)
        {
            SKRect bounds = path.ComputeTightBounds();
            // One pixel of room for soft edges, plus the outline's reach: at size 20 that is 0.05
            // for the fill and 0.16 for the outline.
            float margin = 1f / key.Size + (outline ? OutlineWidth : 0);
            bounds.Inflate(margin, margin);
            if (outline) bounds.Bottom += OutlineDrop;
            int width = (int)MathF.Ceiling(bounds.Width * key.Size), height = (int)MathF.Ceiling(bounds.Height * key.Size);
            // Widened to whole pixels, so that one pixel stays exactly 1/size em: 0.63 em at size
            // 20 is 12.6 pixels, becomes 13 and then 0.65 em.
            bounds = SKRect.Create(bounds.Left, bounds.Top, width / (float)key.Size, height / (float)key.Size);
            // Skia counts y downwards from the baseline, so the bottom is negated: a tail reaching
            // 0.2 below gives -0.2.
            var picture = new Picture(name + half, bounds.Left, -bounds.Bottom, bounds.Width, bounds.Height);
            return book.Add(picture, PageKind.Interface, width, height, () => Paint(path, bounds, width, height, key.Size, outline));
        }
    }

    static SKBitmap Paint(SKPath path, SKRect bounds, int width, int height, int size, bool outline)
    {
        // Two pixels larger than the picture, which leaves a clear border of one pixel on each
        // side.
        var bitmap = new SKBitmap(new SKImageInfo(width + 2, height + 2, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.Translate(1, 1);
        canvas.Scale(size);
        canvas.Translate(-bounds.Left, -bounds.Top);
        using var paint = new SKPaint { IsAntialias = true };
        if (outline)
        {
            paint.Color = Look.Ink;
            paint.Style = SKPaintStyle.StrokeAndFill;
            // A stroke lies half inside its path, so twice the width is needed to reach
            // OutlineWidth outwards.
            paint.StrokeWidth = OutlineWidth * 2;
            paint.StrokeJoin = SKStrokeJoin.Round;
            canvas.DrawPath(path, paint);
            // The second drawing lengthens the outline downwards by just what Make added to the
            // bounds.
            canvas.Translate(0, OutlineDrop);
            canvas.DrawPath(path, paint);
            return bitmap;
        }
        using SKShader gradient = Look.Gradient(new(0, -CapitalHeight, 1, 0), SKColors.White, SKColors.White, cream);
        paint.Shader = gradient;
        canvas.DrawPath(path, paint);
        return bitmap;
    }
}
