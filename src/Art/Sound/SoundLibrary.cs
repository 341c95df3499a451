using System.Collections.Concurrent;

namespace Art.Sound;

/// <summary>All sound effects and music, made on demand from the text files in content/sounds and content/music.</summary>
public sealed class SoundLibrary
{
    public const int Rate = Synth.Rate;

    readonly Dictionary<string, Patch> effects = [];
    readonly Dictionary<string, Song> songs = [];
    readonly ConcurrentDictionary<string, Lazy<short[]>> finished = new();
    readonly List<string> problems = [];

    public SoundLibrary(string contentFolder)
    {
        foreach (string file in Files("sounds")) Patch.Read(file, problems, effects);

        Dictionary<string, Patch> instruments = [];
        string music = Path.Combine("music", "instruments");
        foreach (string file in Files(music)) Patch.Read(file, problems, instruments);
        foreach (string file in Files("music")) songs.Add(Path.GetFileNameWithoutExtension(file), Song.Read(file, problems, instruments));

        IEnumerable<string> Files(string folder)
        {
            string path = Path.Combine(contentFolder, folder);
            if (Directory.Exists(path)) return Directory.EnumerateFiles(path, "*.txt").Order(StringComparer.Ordinal);
            problems.Add($"{path}: folder is missing");
            return [];
        }
    }

    public IReadOnlyCollection<string> Effects => effects.Keys;
    public IReadOnlyCollection<string> Tracks => songs.Keys;

    /// <summary>Damaged lines as "file:line: message"; everything else loads all the same.</summary>
    public IReadOnlyList<string> Problems => problems;

    /// <summary>Effects are mono, music is stereo.</summary>
    public int Channels(string name) => effects.ContainsKey(name) ? 1 : 2;

    /// <summary>A blast or a roar, for which everything else steps back.</summary>
    public bool IsHeavy(string name) => effects.TryGetValue(name, out Patch? patch) && patch.IsHeavy;

    /// <summary>A shot, a blow or a voice, which never sounds twice the same; tuned signals and music do.</summary>
    public bool Varies(string name) => effects.TryGetValue(name, out Patch? patch) && !patch.IsTuned;

    /// <summary>Of these, the ones that are known by how they begin: a groan swells, and a passing bullet comes out of silence.</summary>
    public bool Cracks(string name) => Varies(name) && effects[name].Layers.Exists(layer => layer is { At: 0, Attack: < 0.01f });

    /// <summary>
    /// 16-bit samples, 44100 a second and channel; stereo lies left, right, left. May be called from any thread.
    /// Effects are kept, music (10 MB a track) is made anew at each call: keep what the sound device makes of it.
    /// </summary>
    /// <param name="cores">How many may make music together; may be changed while they do. Null: all.</param>
    /// <exception cref="KeyNotFoundException">there is no such effect or track</exception>
    public short[] Samples(string name, ParallelOptions? cores = null)
    {
        if (songs.TryGetValue(name, out Song? song)) return Band.Play(song, cores ?? new());
        if (!effects.TryGetValue(name, out Patch? patch)) throw new KeyNotFoundException($"no sound is named '{name}'");
        return finished.GetOrAdd(name, _ => new(() => Master.Effect(Synth.Play(patch, 1, 0, Seed(name)), patch))).Value;
    }

    /// <summary>Makes all effects at once on all cores, so that none is late in its first battle.</summary>
    public void PrepareEffects() => Parallel.ForEach(effects.Keys, name => Samples(name));

    // string.GetHashCode differs from start to start; a sound should not.
    static int Seed(string name) => name.Aggregate(17, (seed, letter) => seed * 31 + letter);
}
