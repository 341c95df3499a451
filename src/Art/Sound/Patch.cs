namespace Art.Sound;

internal enum Source { Sine, Triangle, Saw, Square, Noise, Crackle, Pluck, Metal, Bell }

/// <summary>One oscillator with its envelope and filters. Times in seconds, pitches and filters in Hz.</summary>
internal sealed class Layer
{
    const float releaseOfHits = 0.004f;

    public Source Source;
    public float At, Length, Volume = 1;
    public float Attack = 0.0005f, Hold, Decay, Sustain, Release = releaseOfHits;
    public Sweep Hz = 440;
    public float Fall = 1;                       // above 1 the sweeps hurry at the start
    public float Ratio = 1, Voices = 1, Detune;  // detune in cents
    public Sweep Index = 0;                      // depth of the sine's frequency modulation
    public float Vibrato, Rate = 6, Shake;       // vibrato and shake in semitones
    public float Chop;                           // depth of the tremolo
    public Sweep Low = 0, High = 0, Band = 0, Vowel = -1;
    public float Q = 0.7f, Drive;
    public float Times = 1, Gap = 0.1f;

    /// <summary>Layers without a length of their own last as long as their note is held.</summary>
    public float LengthFor(float held) => Length > 0 ? Length : held + Release;

    public float EndFor(float held) => At + (Times - 1) * Gap + LengthFor(held);

    public static readonly Words<Layer> Words = new()
    {
        { "at", 0, 10, (l, v) => l.At = v.From },
        { "len", 0.001f, 10, (l, v) => l.Length = v.From },
        { "vol", 0, 4, (l, v) => l.Volume = v.From },
        { "attack", 0, 10, (l, v) => l.Attack = v.From },
        { "hold", 0, 10, (l, v) => l.Hold = v.From },
        { "decay", 0.001f, 20, (l, v) => l.Decay = v.From },
        { "sustain", 0, 1, (l, v) => l.Sustain = v.From },
        { "release", 0.001f, 10, (l, v) => l.Release = v.From },
        { "hz", 0.1f, 20000, (l, v) => l.Hz = v },
        { "fall", 0.1f, 20, (l, v) => l.Fall = v.From },
        { "ratio", 0.01f, 50, (l, v) => l.Ratio = v.From },
        { "index", 0, 50, (l, v) => l.Index = v },
        { "voices", 1, Voice.MaxVoices, (l, v) => l.Voices = v.From },
        { "detune", 0, 1200, (l, v) => l.Detune = v.From },
        { "vibrato", 0, 24, (l, v) => l.Vibrato = v.From },
        { "rate", 0.01f, 400, (l, v) => l.Rate = v.From },
        { "shake", 0, 24, (l, v) => l.Shake = v.From },
        { "chop", 0, 1, (l, v) => l.Chop = v.From },
        { "low", 20, 20000, (l, v) => l.Low = v },
        { "high", 20, 20000, (l, v) => l.High = v },
        { "band", 20, 20000, (l, v) => l.Band = v },
        { "vowel", 0, 4, (l, v) => l.Vowel = v },
        { "q", 0.3f, 40, (l, v) => l.Q = v.From },
        { "drive", 0, 50, (l, v) => l.Drive = v.From },
        { "times", 1, 100, (l, v) => l.Times = v.From },
        { "gap", 0.001f, 5, (l, v) => l.Gap = v.From },
    };
}

/// <summary>A sound effect or an instrument: layers that sound together, then a common drive and room.</summary>
internal sealed class Patch(string name)
{
    public string Name { get; } = name;
    public readonly List<Layer> Layers = [];
    public float Level;                          // dB above or below the usual loudness
    public float Drive, Room, Tail = 0.5f;       // room: share of reverberation; tail: seconds until it is gone
    public bool IsHeavy, IsTuned;                // heavy: the music steps back; tuned: always as written

    static readonly Words<Patch> words = new()
    {
        { "level", -40, 12, (p, v) => p.Level = v.From },
        { "drive", 0, 50, (p, v) => p.Drive = v.From },
        { "room", 0, 2, (p, v) => p.Room = v.From },
        { "tail", 0.05f, 5, (p, v) => p.Tail = v.From },
        { "heavy", 0, 1, (p, v) => p.IsHeavy = v.From > 0 },
        { "tuned", 0, 1, (p, v) => p.IsTuned = v.From > 0 },
    };

    /// <summary>Reads patches: a name at the start of a line, its layers indented below it.</summary>
    public static void Read(string file, List<string> problems, Dictionary<string, Patch> patches)
    {
        Patch? patch = null;
        TextLines.Read(file, problems, (line, indented) =>
        {
            if (!indented)
            {
                patch = new Patch(line[0]);
                if (!patches.TryAdd(patch.Name, patch)) throw new FormatException($"'{patch.Name}' is there twice");
                words.Apply(patch, line.AsSpan(1));
                return;
            }
            if (patch == null) throw new FormatException("a layer stands before the first name");
            if (!Enum.TryParse(line[0], ignoreCase: true, out Source source) || !char.IsLetter(line[0][0]))
                throw new FormatException($"unknown source '{line[0]}'");

            Layer layer = new() { Source = source };
            Layer.Words.Apply(layer, line.AsSpan(1));
            patch.Layers.Add(layer);
        });
    }
}
