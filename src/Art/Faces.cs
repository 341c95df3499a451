using SkiaSharp;

namespace Art;

/// <summary>The type faces: own files next to the program, else whatever the system has.</summary>
static class Faces
{
    static readonly Lazy<Dictionary<string, SKTypeface>> files = new(Load);

    // Language of the texts, file of its face, tag for the system's choice.
    static readonly (string Language, string File, string Tag)[] languages =
    [
        ("KOREA", "NotoSansKR", "ko"), ("ENGLISH", "NotoSansKR", "en"), ("JAPAN", "NotoSansJP", "ja"), ("TAIWAN", "NotoSansTC", "zh-TW"),
    ];

    public static SKTypeface Heaviest => Own("NotoSansKR") ?? SKTypeface.FromFamilyName(null, SKFontStyle.Bold) ?? SKTypeface.Default;

    /// <summary>The face that has the letter: the language's own first, then the others, then the system's.</summary>
    public static SKTypeface For(int letter, string language)
    {
        var own = languages.FirstOrDefault(each => each.Language == language, languages[0]);
        foreach (var each in languages.Prepend(own))
            if (Own(each.File) is { } face && Has(face, letter)) return face;
        return SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, [own.Tag], letter) ?? Heaviest;
    }

    public static bool Knows(int letter, string language) => Has(For(letter, language), letter);

    static bool Has(SKTypeface face, int letter)
    {
        using var font = new SKFont(face);
        return font.ContainsGlyph(letter);
    }

    static SKTypeface? Own(string file) => files.Value.GetValueOrDefault(file);

    static Dictionary<string, SKTypeface> Load()
    {
        string folder = Path.Combine(AppContext.BaseDirectory, "fonts");
        var faces = new Dictionary<string, SKTypeface>();
        if (!Directory.Exists(folder)) return faces;
        foreach (string file in Directory.GetFiles(folder, "*.ttf"))
            if (SKTypeface.FromFile(file) is { } face) faces[Path.GetFileName(file).Split('_')[0]] = face;
        return faces;
    }
}
