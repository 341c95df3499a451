using System.Text.RegularExpressions;
using Art;
using Game;

/// <summary>The four tables belong together: a slip in one of them shows only to players of that language.</summary>
public class text_table_tests
{
    // What these texts colour in English is not there, or not a word of its own, in the other language.
    static readonly string[] colours_of_their_own = ["JAPAN player_select_no_skill_string_heal", "TAIWAN player_select_no_skill_string_heal", "TAIWAN m_bonus_bomb_chk_special"];

    static IReadOnlyDictionary<string, string> english => text_table.of("ENGLISH").own;

    [Theory]
    [InlineData("ENGLISH")]
    [InlineData("KOREA")]
    [InlineData("JAPAN")]
    [InlineData("TAIWAN")]
    public void a_language_says_what_english_says(string language)
    {
        var faults = new List<string>();
        foreach ((string key, string text) in text_table.of(language).own)
        {
            if (!english.TryGetValue(key, out string? original)) faults.Add($"{key}: nobody asks for it");
            else if (!places(text).SequenceEqual(places(original))) faults.Add($"{key}: {{0}} or {{key}} differ");
            else if (!colours_of_their_own.Contains($"{language} {key}") && !tags(text).SequenceEqual(tags(original))) faults.Add($"{key}: tags differ");

            if (tags(text).Count(tag => tag[1] == '/') * 2 != tags(text).Count()) faults.Add($"{key}: a tag stays open");
            if (GlyphBook.Unknown(text, language) is { Length: > 0 } letters) faults.Add($"{key}: no face has {letters}");
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    [Theory]
    [InlineData("KOREA")]
    [InlineData("JAPAN")]
    [InlineData("TAIWAN")]
    public void nothing_is_left_in_english(string language)
    {
        string[] missing = english.Keys.Where(key => has_words(english[key]) && !text_table.of(language).own.ContainsKey(key)).ToArray();
        Assert.True(missing.Length == 0, $"content/texts/{language}.txt lacks {string.Join(", ", missing)}");
    }

    /// <summary>False for what only refers to other texts.</summary>
    static bool has_words(string text) => !text.StartsWith('@') && Regex.IsMatch(Regex.Replace(text, @"\{\w+\}|<[^>]+>", ""), "[A-Za-z]");

    static IEnumerable<string> places(string text) => Regex.Matches(text, @"\{\w+\}").Select(match => match.Value).Order();
    static IEnumerable<string> tags(string text) => Regex.Matches(text, "<[^>]+>").Select(match => match.Value).Order();
}
