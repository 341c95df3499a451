using System.Globalization;
using SkiaSharp;

namespace Art;

/// <summary>A colour by name with its steps towards light ("+") or shade ("-"), or a plain "#rrggbb".</summary>
readonly record struct Tint(string Name, int Steps)
{
    public static Tint Read(string word)
    {
        string name = word.TrimEnd('+', '-');
        return new(name, word[name.Length..].Sum(sign => sign == '+' ? 1 : -1));
    }
}

enum Surface { Solid, Flat, Glow }

abstract record Mark(int Line);

/// <summary>One painted shape; a stroke of 0 fills it.</summary>
sealed record ShapeMark(int Line, SKPath Path, SKRect Bounds, Surface Surface, Tint Top, Tint Bottom, float Alpha, float Stroke, float Blur)
    : Mark(Line);

/// <summary>Another part, drawn here as a whole.</summary>
sealed record CopyMark(int Line, string Part, SKMatrix Place, SKPath? Clip) : Mark(Line);

/// <summary>A named picture. Each layer has one outline round all of its solid shapes.</summary>
sealed class ArtPart(ArtSheet home, string name)
{
    public ArtSheet Home { get; } = home;
    public string Name { get; } = name;
    public List<List<Mark>> Layers { get; } = [[]];
    public Dictionary<string, string> Settings { get; } = [];
}

/// <summary>What one art file gives: colours, settings and parts, its own and those it took over.</summary>
sealed class ArtSheet(string name)
{
    public string Name { get; } = name;
    public Dictionary<string, string> Palette { get; } = [];
    public Dictionary<string, string> Settings { get; } = [];
    public Dictionary<string, ArtPart> Parts { get; } = [];
    public List<(int Line, string Name)> Uses { get; } = [];
    public HashSet<string> Hidden { get; } = [];
    public HashSet<string> Continued { get; } = [];          // parts that add to the one taken over

    public string Setting(ArtPart part, string setting, string otherwise) =>
        part.Settings.TryGetValue(setting, out string? own) || Settings.TryGetValue(setting, out own) ? own : otherwise;

    public float Number(ArtPart part, string setting, float otherwise) =>
        float.TryParse(Setting(part, setting, ""), CultureInfo.InvariantCulture, out float value) ? value : otherwise;

    public float[]? Numbers(ArtPart part, string setting) =>
        Setting(part, setting, "") is { Length: > 0 } text
            ? text.Split(' ').Select(word => float.Parse(word, CultureInfo.InvariantCulture)).ToArray() : null;

    public SKColor Color(Tint tint)
    {
        SKColor color = Find(tint.Name, depth: 0) ?? throw new ArtException($"unknown colour \"{tint.Name}\"");
        return tint.Steps switch
        {
            > 0 => Look.Light(color, 1 - MathF.Pow(0.72f, tint.Steps)),
            < 0 => Look.Shade(color, Math.Min(1.6f, -0.4f * tint.Steps)),
            _ => color,
        };
    }

    // A colour may be given as another one's name; the depth ends circles.
    SKColor? Find(string word, int depth)
    {
        if (word.StartsWith('#')) return SKColor.TryParse(word, out SKColor color) ? color : null;
        if (depth > 8 || !Palette.TryGetValue(word, out string? meaning)) return null;
        Tint tint = Tint.Read(meaning);
        return tint.Steps == 0 ? Find(tint.Name, depth + 1) : Color(tint);
    }

    /// <summary>Takes over everything of another sheet that this one does not say itself.</summary>
    public void Inherit(ArtSheet other)
    {
        foreach (var (key, value) in other.Palette) Palette.TryAdd(key, value);
        foreach (var (key, value) in other.Settings) Settings.TryAdd(key, value);
        foreach (var (key, part) in other.Parts)
        {
            if (Hidden.Contains(key)) continue;
            if (!Parts.TryAdd(key, part) && Continued.Contains(key)) Parts[key].Layers.InsertRange(0, part.Layers);
        }
    }
}
