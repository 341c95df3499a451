namespace Game;

/// <summary>
/// What the game says in one language, from content/texts. A line is "key = text"; "\n" breaks the line, quotes keep
/// blanks at the ends, and "@key" says what that key says.
/// </summary>
public sealed class text_table
{
    static readonly Dictionary<string, text_table> tables = [];

    readonly Dictionary<string, string> texts = [];

    text_table(string language)
    {
        string file = Content.At("texts", language + ".txt");
        if (!File.Exists(file)) return;

        foreach (string line in File.ReadLines(file))
        {
            int sign = line.IndexOf('=');
            if (sign < 0 || line.StartsWith('#')) continue;

            string text = line[(sign + 1)..].Trim();
            if (text is ['"', .., '"']) text = text[1..^1];
            texts[line[..sign].TrimEnd()] = text.Replace("\\n", "\n");
        }
    }

    public static text_table of(string language)
    {
        if (!tables.TryGetValue(language, out text_table? table)) tables[language] = table = new(language);
        return table;
    }

    public IReadOnlyCollection<string> keys => texts.Keys;

    /// <summary>What a key says in a language; English where that language is silent, null where all are.</summary>
    public static string? find(string language, string key) => of(language).find(key) ?? of("ENGLISH").find(key);

    string? find(string key)
    {
        const int longest_chain = 8;
        for (int i = 0; i < longest_chain; i++)
        {
            if (!texts.TryGetValue(key, out string? text)) return null;
            if (!text.StartsWith('@')) return text;

            key = text[1..];
        }
        return null;
    }
}
