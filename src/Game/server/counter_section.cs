/*
 * Writes a group of counters as one string and reads it back, taking the labelled form if the
 * first label is present and the comma form otherwise; a missing counter throws only once the
 * caller enumerates the returned actions.
 */
namespace Game;

/// <summary>The counters of the achievements: "stage_clear:12stage_clear_endboss_kill:3boss_kill_end" and so on.</summary>
public sealed class counter_section(string name, params (string label, saved_value value)[] parts) : cloud_section(name, "", parts.Length, parts)
{
    protected override string joined() => string.Concat(parts.Select(static part => $"{part.label}:{part.value.in_cloud()}{part.label}_end"));

    // The oldest records hold the first three numbers alone.
    protected override IEnumerable<Action> taken_apart(string text)
    {
        if (text.Contains(parts[0].label + ":")) return parts.Select(part => part.value.read(counter(text, part.label)));

        string[] numbers = text.Split(',');
        return numbers.Length >= 3 ? parts.Take(3).Zip(numbers, static (part, number) => part.value.read(number)) : throw new FormatException($"'{text}' has fewer than 3 numbers");
    }

    static string? counter(string text, string label)
    {
        int start = text.IndexOf(label + ":", StringComparison.Ordinal), end = text.IndexOf(label + "_end", StringComparison.Ordinal);
        if (start < 0 && label == "drone_sell") return null;             // younger than the others
        // The first match counts, so a label must not be the tail of one standing before it. In
        // "boss_kill:3boss_kill_end" the slice [10..11] gives "3".
        return start < 0 || end < start ? throw new FormatException($"no counter {label}") : text[(start + label.Length + 1)..end];
    }
}
