using System.Text.RegularExpressions;

namespace Game;

/// <summary>Which letters a team's name may have.</summary>
public static partial class team_name
{
    // Latin letters and digits; Hangul; hiragana, katakana and their marks; ideographs; Cyrillic.
    [GeneratedRegex(@"^[A-Za-z0-9\uAC00-\uD7A3\u3041-\u3094\u30A1-\u30F4\u30FC\u3005\u3006\u3024\u4E00-\u9FA5\u0430-\u044F\u0410-\u042F]+\z")]
    private static partial Regex allowed();

    public static bool is_allowed(string name) => allowed().IsMatch(name);
}
