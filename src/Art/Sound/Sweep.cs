using System.Globalization;

namespace Art.Sound;

/// <summary>A value that moves while a sound plays, written "900" or "900>200".</summary>
internal readonly record struct Sweep(float From, float To)
{
    const string vowels = "aeiou";

    public static implicit operator Sweep(float value) => new(value, value);

    /// <summary>Even steps to the ear: for pitches and filters, whose values are above 0.</summary>
    public float Glide(float progress) => From == To ? From : From * MathF.Pow(To / From, progress);

    public float Slide(float progress) => From + (To - From) * progress;

    public static Sweep Parse(string text)
    {
        int arrow = text.IndexOf('>');
        return arrow < 0 ? Number(text) : new Sweep(Number(text[..arrow]), Number(text[(arrow + 1)..]));
    }

    // A vowel counts as its place in the alphabet of vowels, so "a>o" is a sweep as well.
    static float Number(string text)
    {
        if (text.Length == 1 && vowels.Contains(text[0])) return vowels.IndexOf(text[0]);
        if (float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float value) && float.IsFinite(value))
            return value;
        throw new FormatException($"'{text}' is not a number");
    }
}
