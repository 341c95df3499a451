namespace Art.Sound;

/// <summary>A chord on a step of the scale; its third may be raised to major or held up to a fourth, over a perfect fifth.</summary>
internal readonly record struct Chord(int Degree, int Shift, char Quality);

/// <summary>Scale and chords. Pitches are semitones above the lowest C (MIDI numbers).</summary>
internal sealed class Harmony
{
    const int degrees = 7;
    const int third = 2, fifth = 4;

    static readonly Dictionary<string, int[]> scales = new()
    {
        ["major"] = [0, 2, 4, 5, 7, 9, 11],
        ["minor"] = [0, 2, 3, 5, 7, 8, 10],
        ["dorian"] = [0, 2, 3, 5, 7, 9, 10],
        ["phrygian"] = [0, 1, 3, 5, 7, 8, 10],
        ["mixolydian"] = [0, 2, 4, 5, 7, 9, 10],
    };

    readonly int root;
    readonly int[] scale;

    public Harmony(string key, string scaleName)
    {
        string[] keys = ["C", "C#", "D", "Eb", "E", "F", "F#", "G", "Ab", "A", "Bb", "B"];
        root = Array.IndexOf(keys, key);
        if (root < 0) throw new FormatException($"unknown key '{key}'");
        scale = scales.GetValueOrDefault(scaleName) ?? throw new FormatException($"unknown scale '{scaleName}'");
    }

    /// <summary>Chords between "|" as in a pattern: 1-7, M for a major third, S for a fourth instead of it.</summary>
    public static List<List<Chord>> ParseChords(string text)
    {
        List<List<Chord>> bars = [];
        foreach (string bar in text.Split('|'))
        {
            List<Chord> chords = [];
            foreach (string word in bar.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                int shift = word[0] switch { '^' => 1, '_' => -1, _ => 0 };
                string name = word[Math.Abs(shift)..];
                if (name.Length is < 1 or > 2 || name[0] is < '1' or > '7' || name.Length == 2 && name[1] is not ('M' or 'S'))
                    throw new FormatException($"'{word}' is no chord");
                chords.Add(new(name[0] - '1', shift, name[^1]));
            }
            if (chords.Count == 0) throw new FormatException("a bar has no chord");
            bars.Add(chords);
        }
        return bars;
    }

    public int Pitch(Step step, int octave) => Pitch(step.Degree, octave + step.Octave) + step.Shift;

    /// <summary>The step counted from the chord's root. Chords on the upper steps go below the key note, so that basses stay close.</summary>
    public int Pitch(Step step, int octave, Chord chord)
    {
        int start = chord.Degree > 3 ? chord.Degree - degrees : chord.Degree;
        int chordRoot = Pitch(start, octave + step.Octave) + chord.Shift;
        int pitch = (step.Degree % degrees, chord.Quality) switch
        {
            (0, _) => chordRoot,
            (third, 'M') => chordRoot + 4,
            (third, 'S') => chordRoot + 5,
            (fifth, 'M' or 'S') => chordRoot + 7,
            _ => Pitch(start + step.Degree % degrees, octave + step.Octave),
        };
        return pitch + step.Degree / degrees * 12 + step.Shift;
    }

    /// <summary>The triad in the inversion whose voices move least from the chord before.</summary>
    public int[] Voicing(Chord chord, int octave, int[]? before)
    {
        int[] triad = [.. new[] { 0, third, fifth }.Select(degree => Pitch(new Step(Step.Note, 0, 0, degree, 0, 0), octave, chord))];
        before ??= triad;
        int centre = Pitch(0, octave) + 5;
        return Inversions(triad).MinBy(voices =>
            voices.Zip(before, (to, from) => Math.Abs(to - from)).Sum() + Math.Abs(voices.Sum() / 3 - centre) * 0.5f)!;
    }

    static IEnumerable<int[]> Inversions(int[] triad)
    {
        for (int octave = -12; octave <= 12; octave += 12)
            for (int lifted = 0; lifted < triad.Length; lifted++)
                yield return [.. triad.Select((pitch, i) => pitch + octave + (i < lifted ? 12 : 0)).Order()];
    }

    int Pitch(int degree, int octave)
    {
        int lift = (int)MathF.Floor((float)degree / degrees);
        return (octave + 1 + lift) * 12 + root + scale[degree - lift * degrees];
    }
}
