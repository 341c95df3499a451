using System.Globalization;

namespace Engine;

/// <summary>A straight (not premultiplied) colour; channels run from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(1, 1, 1, 0);

    /// <summary>Reads "#RRGGBB" or "#RRGGBBAA".</summary>
    /// <exception cref="FormatException">the text is no colour</exception>
    public static Color Hex(string text) => TryHex(text, out Color color) ? color : throw new FormatException($"\"{text}\" is no colour like #ff8040");

    public static bool TryHex(ReadOnlySpan<char> text, out Color color)
    {
        color = default;
        if (text.Length is not (7 or 9) || text[0] != '#'
            || !uint.TryParse(text[1..], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint value)) return false;

        if (text.Length == 7) value = value << 8 | 0xff;
        color = new((value >> 24) / 255f, (value >> 16 & 0xff) / 255f, (value >> 8 & 0xff) / 255f, (value & 0xff) / 255f);
        return true;
    }

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static Color Lerp(Color a, Color b, float t) =>
        new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);

    /// <summary>Packed premultiplied RGBA bytes, red lowest, as the renderer's vertices hold them.</summary>
    public uint Premultiplied(bool additive = false)
    {
        float a = Math.Clamp(A, 0, 1);
        uint r = Channel(R * a), g = Channel(G * a), b = Channel(B * a);
        // Premultiplied colour with alpha 0 adds light: one blend state serves both kinds.
        return r | g << 8 | b << 16 | (additive ? 0 : Channel(a)) << 24;

        static uint Channel(float value) => (uint)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
    }
}
