namespace Game;

/// <summary>A section of the record in the cloud: one saved value, or several in one text, such as "gold:5,iron:7,dna:0".</summary>
/// <param name="least">older records end after so many parts; the values behind stay as they are</param>
public class cloud_section(string name, string separator, int least, params (string label, saved_value value)[] parts)
{
    const string not_given = "x";

    public cloud_section(string name, saved_value value) : this(name, "", 1, ("", value)) { }

    public string name { get; } = name;

    /// <summary>Its name in the form that the game sends.</summary>
    public string field { get; init; } = $"unity_{name}";

    /// <summary>A part at the front that nobody reads.</summary>
    public string lead { get; init; } = "";

    /// <summary>Without it the section has no values now.</summary>
    public Func<bool>? is_given { get; init; }

    /// <summary>The first records did not have it.</summary>
    public bool may_miss { get; init; }

    public IEnumerable<saved_value> values => parts.Select(static part => part.value);
    protected (string label, saved_value value)[] parts { get; } = parts;

    public string text() => is_given?.Invoke() == false ? not_given : lead + joined();

    protected virtual string joined() => string.Join(separator, parts.Select(static part => part.label + part.value.in_cloud()));

    /// <summary>Reads everything, and gives back what takes it over.</summary>
    /// <param name="text">null when the record has no such section</param>
    /// <exception cref="FormatException">something is missing, or is no number</exception>
    public IEnumerable<Action> read(string? text)
    {
        if (text == null && may_miss) return parts.Select(static part => part.value.read(null));
        if (is_given != null && text is null or "" or not_given) return [];
        return text != null ? taken_apart(text[Math.Min(lead.Length, text.Length)..]) : throw new FormatException($"the record has no {name}");
    }

    protected virtual IEnumerable<Action> taken_apart(string text)
    {
        string[] found = separator == "" ? [text] : text.Split(separator);
        if (found.Length < least) throw new FormatException($"'{text}' has fewer than {least} parts");

        return parts.Zip(found, static (part, text) =>
            text.StartsWith(part.label, StringComparison.Ordinal) ? part.value.read(text[part.label.Length..]) : throw new FormatException($"'{text}' is no {part.label}"));
    }
}
