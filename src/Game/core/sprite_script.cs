namespace Game;

/// <summary>Pictures of one kind, read by number.</summary>
public sealed class sprite_script(IEnumerable<string> pictures)
{
    public readonly Picture[] sprite_img = pictures.Select(Pictures.Find).ToArray();

    /// <param name="pattern">Name of the pictures with {0} for the number, which begins with 0.</param>
    public sprite_script(string pattern, int count) : this(pattern, 0..count) { }

    /// <summary>Only some numbers have a picture: all others up to the last one are empty.</summary>
    /// <param name="numbers">From the first to before the last, as in 1..6.</param>
    public sprite_script(string pattern, params Range[] numbers) : this(Enumerable.Range(0, numbers[^1].End.Value)
        .Select(number => numbers.Any(range => number >= range.Start.Value && number < range.End.Value) ? string.Format(pattern, number) : "empty")) { }
}
