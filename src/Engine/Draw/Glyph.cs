namespace Engine;

/// <summary>One letter. Its pictures and its advance are measured in ems: a label multiplies them by its size.</summary>
/// <param name="Outline">Drawn dark under the fill of the whole line, so that no outline covers a neighbour.</param>
public sealed record Glyph(Picture Fill, Picture Outline, float Advance);

public interface IGlyphSource
{
    /// <param name="pixels">Height of an em on the screen; the source keeps a few sizes and picks the next larger one.</param>
    Glyph Find(int codePoint, float pixels);

    /// <summary>There is a face for every letter of a text.</summary>
    bool CanWrite(string text, string language) => true;

    /// <summary>Highest and lowest reach of a line around its baseline, in ems.</summary>
    float Ascent { get; }
    float Descent { get; }
}

public static class Glyphs
{
    public static IGlyphSource Source { get; set; } = new PlainGlyphs();

    /// <summary>KOREA, ENGLISH, JAPAN or TAIWAN: decides whose forms the shared Chinese characters take.</summary>
    public static string Language { get; set; } = "ENGLISH";

    /// <summary>Letters of fixed width without pixels, for runs that draw nothing.</summary>
    sealed class PlainGlyphs : IGlyphSource
    {
        static readonly Glyph narrow = Make(0.55f), wide = Make(1);

        public float Ascent => 0.88f;
        public float Descent => 0.24f;
        public Glyph Find(int codePoint, float pixels) => codePoint < 0x1100 ? narrow : wide;

        static Glyph Make(float advance)
        {
            var picture = new Picture("letter", 0, 0, advance, 0.7f);
            return new(picture, picture, advance);
        }
    }
}
