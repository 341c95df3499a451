/*
 * Splits a line at white space and hands out its words in order through one cursor, next. Word,
 * Number and Pair take one word at a time, while Points and Rest take all that are left, so
 * callers must ask in the order in which the line is written. A fallback counts only at the end of
 * the line: a malformed word throws an ArtException.
 */
using System.Globalization;
using SkiaSharp;

namespace Art;

/// <summary>A line that cannot be drawn; the text says why.</summary>
public sealed class ArtException(string message) : Exception(message);

/// <summary>Reads one line of an art file word by word.</summary>
sealed class Words(string line)
{
    readonly string[] words = line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
    int next;

    public bool AtEnd => next >= words.Length;

    public string Word(string what) => AtEnd ? throw new ArtException($"{what} is missing") : words[next++];

    public float Number(string what)
    {
        string word = Word(what);
        return ToNumber(word) ?? throw new ArtException($"{what} should be a number, not \"{word}\"");
    }

    public float Number(string what, float otherwise) => AtEnd ? otherwise : Number(what);

    /// <summary>"4" gives 4 and 4, "4,2" gives 4 and 2.</summary>
    public SKPoint Pair(string what, float otherwise)
    {
        if (AtEnd) return new(otherwise, otherwise);
        string word = Word(what);
        return word.Contains(',') ? ToPoint(word) : ToNumber(word) is { } both ? new(both, both)
            : throw new ArtException($"{what} should be one or two numbers, not \"{word}\"");
    }

    public SKPoint[] Points(int least)
    {
        SKPoint[] points = words[next..].Select(ToPoint).ToArray();
        next = words.Length;
        return points.Length >= least ? points : throw new ArtException($"at least {least} points x,y are needed");
    }

    public string Rest()
    {
        string rest = string.Join(' ', words[next..]);
        next = words.Length;
        return rest;
    }

    static SKPoint ToPoint(string word)
    {
        int comma = word.IndexOf(',');
        // The second part runs to the end of the word, so "1,2,3" fails because "2,3" is no
        // number.
        if (comma > 0 && ToNumber(word[..comma]) is { } x && ToNumber(word[(comma + 1)..]) is { } y) return new(x, y);
        throw new ArtException($"\"{word}\" is no point x,y");
    }

    /// <summary>
    /// Reads a decimal point whatever the system's language; a value too large for a float becomes
    /// infinite and gives null.
    /// </summary>
    static float? ToNumber(string word) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out float value) && float.IsFinite(value) ? value : null;
}
