namespace Art.Sound;

/// <summary>One player of the band: an instrument, its place in the room and its loudness.</summary>
internal sealed class Part(Patch instrument)
{
    public readonly Patch Instrument = instrument;
    public int Octave = 4;
    public bool Follow;                          // steps count from the chord's root instead of the key note
    public float Level, Pan, Room;
    public float Echo, EchoSteps = 3;            // loudness of each repeat; distance in sixteenths

    public static readonly Words<Part> Words = new()
    {
        { "octave", 0, 8, (p, v) => p.Octave = (int)v.From },
        { "follow", 0, 1, (p, v) => p.Follow = v.From > 0 },
        { "level", -40, 12, (p, v) => p.Level = v.From },
        { "pan", -1, 1, (p, v) => p.Pan = v.From },
        { "room", 0, 2, (p, v) => p.Room = v.From },
        { "echo", 0, 0.8f, (p, v) => p.Echo = v.From },
        { "steps", 1, 16, (p, v) => p.EchoSteps = v.From },
    };
}

internal sealed class Section(int bars)
{
    public readonly int Bars = bars;
    public List<List<Chord>> Chords = [[new Chord(0, 0, ' ')]];
    public readonly Dictionary<Part, Pattern> Patterns = [];

    public void CopyFrom(Section model)
    {
        Chords = model.Chords;
        foreach (var (part, pattern) in model.Patterns) Patterns[part] = pattern;
    }

    public Chord ChordAt(double bar)
    {
        List<Chord> chords = Chords[(int)bar % Chords.Count];
        return chords[(int)((bar - Math.Floor(bar)) * chords.Count)];
    }
}

/// <summary>
/// A piece of music. Its file names tempo, key and parts, then the sections with a pattern for each part;
/// patterns shorter than their section repeat. "section B 8 like A" starts as a copy of A.
/// </summary>
internal sealed class Song
{
    public float Tempo = 100, Swing, Tail = 2, Level;
    public float Seconds;                        // above 0: plays once and ends there; else the song is a loop
    public Harmony Harmony = new("D", "minor");
    public readonly List<Section> Order = [];

    static readonly Words<Song> words = new()
    {
        { "tempo", 30, 300, (s, v) => s.Tempo = v.From },
        { "swing", 0, 0.6f, (s, v) => s.Swing = v.From },
        { "tail", 0.1f, 5, (s, v) => s.Tail = v.From },
        { "level", -40, 12, (s, v) => s.Level = v.From },
        { "seconds", 0.1f, 600, (s, v) => s.Seconds = v.From },
    };

    public static Song Read(string file, List<string> problems, Dictionary<string, Patch> instruments)
    {
        Song song = new();
        Dictionary<string, Part> parts = [];
        Dictionary<string, Section> sections = [];
        Section? section = null;

        TextLines.Read(file, problems, (line, indented) =>
        {
            string text = string.Join(' ', line[1..]);
            if (indented)
            {
                if (section == null) throw new FormatException("a pattern stands before the first section");
                if (line[0] == "chords") section.Chords = Harmony.ParseChords(text);
                else if (text == "off") section.Patterns.Remove(Find(parts, line[0], "part"));
                else section.Patterns[Find(parts, line[0], "part")] = Pattern.Parse(text);
                return;
            }
            switch (line)
            {
                case ["key", var key, var scale]:
                    song.Harmony = new(key, scale);
                    break;
                case ["part", var name, var instrument, ..]:
                    Part part = parts[name] = new(Find(instruments, instrument, "instrument"));
                    Part.Words.Apply(part, line.AsSpan(3));
                    break;
                case ["section", var name, var bars, ..]:
                    if (!int.TryParse(bars, out int count) || count is < 1 or > 64) throw new FormatException("a section has 1 to 64 bars");
                    section = sections[name] = new(count);
                    if (line is [_, _, _, "like", var model]) section.CopyFrom(Find(sections, model, "section"));
                    break;
                case ["play", ..]:
                    foreach (string name in line.AsSpan(1)) song.Order.Add(Find(sections, name, "section"));
                    break;
                default:
                    words.Apply(song, line);
                    break;
            }
        });
        return song;
    }

    static T Find<T>(Dictionary<string, T> things, string name, string kind) =>
        things.TryGetValue(name, out T? thing) ? thing : throw new FormatException($"unknown {kind} '{name}'");
}
