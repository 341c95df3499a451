using System.Text.RegularExpressions;
using Microsoft.AspNetCore.Http;

namespace Server;

/// <summary>A request that cannot be used. The player's game gets the short reason, and nothing changes.</summary>
public sealed class BadPostException(string reason) : Exception(reason);

/// <summary>The fields of a form. Whoever asks for one says what may stand in it.</summary>
public sealed partial class Post(IFormCollection form, string from)
{
    /// <summary>The address of the player's machine.</summary>
    public string From => from;

    const int longestWord = 200;

    /// <summary>Any text, up to a length. A name that comes twice has to say the same both times.</summary>
    public string Text(string name, int longest)
    {
        if (!form.TryGetValue(name, out var values) || values.Count == 0) throw new BadPostException($"error_missing {name}");
        string value = values[0] ?? "";
        if (values.Any(other => other != value)) throw new BadPostException($"error_doubled {name}");
        if (value.Length > longest) throw new BadPostException($"error_long {name}");
        return value;
    }

    public bool Has(string name) => form.ContainsKey(name);
    public IEnumerable<string> Names => form.Keys;

    public string Word(string name) => Text(name, longestWord);

    public int Number(string name) => int.TryParse(Word(name), out int number) ? number : throw new BadPostException($"error_number {name}");

    /// <summary>
    /// Something that is shown to other players' games inside a reply: it must not hold a comma, nor what looks like the beginning
    /// or the end of a section.
    /// </summary>
    public string Shown(string name, int longest = 4000)
    {
        string value = Text(name, longest);
        return value.Contains("_end") || !ShownLetters().IsMatch(value) ? throw new BadPostException($"error_form {name}") : value;
    }

    /// <summary>The same for what nobody looks at: whatever must not be in it is left out.</summary>
    public string Cleaned(string name) => OtherLetters().Replace(Text(name, 4000), "").Replace("_end", "");

    [GeneratedRegex(@"[^A-Za-z0-9_*/.:+%\- ]")]
    private static partial Regex OtherLetters();

    [GeneratedRegex(@"^[A-Za-z0-9_*/.:+%\- ]*\z")]
    private static partial Regex ShownLetters();

    /// <summary>The player whom the sign-in knows; "" for nobody. Ids are long and drawn by chance, so that none can be guessed.</summary>
    public string UserId()
    {
        const int shortest = 16;
        string id = Word("unity_google_code");
        return id.Length < shortest ? throw new BadPostException("error_sign_in") : id;
    }

    /// <summary>The code that the player's game made for itself.</summary>
    public string PlayerCode()
    {
        string code = Word("unity_id_code");
        return code is "" or "x" ? throw new BadPostException("error_player") : code;
    }

    /// <summary>All fields as they came, for the records that only people read. The name that the player has on their machine is nobody's business.</summary>
    public string Everything()
    {
        const int longest = 20_000;
        string all = string.Join('\n', form.Where(static field => field.Key != "unity_google_id").SelectMany(static field => field.Value, static (field, value) => $"{field.Key}={value}"));
        return all.Length > longest ? throw new BadPostException("error_long") : all;
    }
}
