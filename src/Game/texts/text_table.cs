using System.Text.RegularExpressions;

namespace Game;

/// <summary>
/// What the game says in one language, from content/texts. A line is "key = text"; "\n" breaks the line, "\-" lets
/// it break in a long word, and quotes keep blanks at the ends. "@key" says what that key says, "{key}" says it within a text, and "{0}" leaves room for a number
/// or a name. What a language does not say for itself it takes from English, so such references stand there only.
/// </summary>
public sealed partial class text_table
{
    public static readonly IReadOnlyList<string> languages = ["ENGLISH", "KOREA", "JAPAN", "TAIWAN"];

    static readonly Dictionary<string, text_table> tables = [];

    readonly Dictionary<string, string> texts;

    /// <summary>As they stand in the language's own file.</summary>
    public IReadOnlyDictionary<string, string> own { get; }

    text_table(string language)
    {
        own = read(Content.At("texts", language + ".txt"));
        Dictionary<string, string> all = language == "ENGLISH" ? new(own) : new(of("ENGLISH").own);
        foreach ((string key, string text) in own) all[key] = text;
        texts = all.Keys.ToDictionary(key => key, key => complete(all, key, depth: 0));
    }

    public static text_table of(string language)
    {
        if (!tables.TryGetValue(language, out text_table? table)) tables[language] = table = new(language);
        return table;
    }

    /// <summary>Null for a key that there is not.</summary>
    public string? find(string key) => texts.GetValueOrDefault(key);

    static Dictionary<string, string> read(string file)
    {
        var texts = new Dictionary<string, string>();
        if (!File.Exists(file)) return texts;

        foreach (string line in File.ReadLines(file))
        {
            int sign = line.IndexOf('=');
            if (sign < 0 || line.StartsWith('#')) continue;

            string text = line[(sign + 1)..].Trim();
            if (text is ['"', .., '"']) text = text[1..^1];
            texts[line[..sign].TrimEnd()] = text.Replace("\\n", "\n").Replace("\\-", "\u200b");
        }
        return texts;
    }

    static string complete(Dictionary<string, string> all, string key, int depth)
    {
        const int deepest = 8;
        if (depth > deepest || !all.TryGetValue(key, out string? text)) throw new InvalidDataException($"A text refers to \"{key}\", which says nothing");

        return text.StartsWith('@')
            ? complete(all, text[1..], depth + 1)
            : reference().Replace(text, match => complete(all, match.Groups[1].Value, depth + 1));
    }

    [GeneratedRegex(@"\{([A-Za-z]\w*)\}")]
    private static partial Regex reference();
}
