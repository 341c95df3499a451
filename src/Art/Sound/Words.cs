/*
 * Keeps a table of setting words, each with a range and a setter, and applies a line of word and
 * value pairs to a target. Add together with the enumerator lets a collection initializer fill the
 * table; enumerating yields the words.
 */
using System.Collections;

namespace Art.Sound;

/// <summary>The "word value" settings a line may carry, with the range each value must keep.</summary>
internal sealed class Words<T> : IEnumerable<string>
{
    readonly Dictionary<string, (float Min, float Max, Action<T, Sweep> Set)> words = [];

    public void Add(string word, float min, float max, Action<T, Sweep> set) => words.Add(word, (min, max, set));

    /// <summary>
    /// Pairs are set as they are read, so those before a faulty one stay set when it throws.
    /// </summary>
    public void Apply(T target, ReadOnlySpan<string> line)
    {
        for (int i = 0; i < line.Length; i += 2)
        {
            if (!words.TryGetValue(line[i], out var word)) throw new FormatException($"unknown word '{line[i]}'");
            if (i + 1 == line.Length) throw new FormatException($"'{line[i]}' has no value");

            Sweep value = Sweep.Parse(line[i + 1]);
            if (Math.Min(value.From, value.To) < word.Min || Math.Max(value.From, value.To) > word.Max)
                throw new FormatException($"'{line[i]}' must be from {word.Min} to {word.Max}");
            word.Set(target, value);
        }
    }

    public IEnumerator<string> GetEnumerator() => words.Keys.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
