namespace Engine;

/// <summary>The figures of the content folder, read when they are first needed.</summary>
public static class Skeletons
{
    static readonly Dictionary<string, SkeletonFile> files = [];         // also the lock
    static string folder = "";

    /// <summary>Names of the skins that a file has, in its order.</summary>
    public static IReadOnlyCollection<string> Skins(string data) => Find(data).Figures.Keys;

    /// <summary>Names of the animations that a skin can play.</summary>
    public static IEnumerable<string> Animations(string data, string skin) => Find(data, skin)?.AnimationNames ?? [];

    /// <summary>Names of the pictures that a skin shows, for whoever paints them ahead of time.</summary>
    public static IReadOnlyCollection<string> PictureNames(string data, string skin) =>
        Find(data, skin)?.Parts.Select(part => part.Find(close: false)).OfType<Picture>().Select(picture => picture.Name).ToHashSet() ?? [];

    /// <summary>A skin that the file does not have gives its first one.</summary>
    internal static Figure? Find(string data, string skin)
    {
        if (data == "") return null;
        SkeletonFile file = Find(data);
        return file.Figures.GetValueOrDefault(skin) ?? file.Figures.Values.FirstOrDefault();
    }

    /// <summary>Reads all files, from any thread: a scene with many figures is then made sooner.</summary>
    public static void ReadAhead()
    {
        string place = Content.At("skeletons");
        if (!Directory.Exists(place)) return;

        foreach (string file in Directory.GetFiles(place, "*.skel")) Find(Path.GetFileNameWithoutExtension(file));
    }

    internal static SkeletonFile Find(string data)
    {
        lock (files) return FindOrRead(data);
    }

    static SkeletonFile FindOrRead(string data)
    {
        if (folder != Content.Folder)
        {
            folder = Content.Folder;
            files.Clear();
        }
        if (files.TryGetValue(data, out SkeletonFile? file)) return file;

        string path = Content.At("skeletons", data + ".skel");
        string[] lines = [];
        if (File.Exists(path)) lines = File.ReadAllLines(path);
        else Log.Error($"There is no skeleton \"{data}\": {path}");
        files[data] = new();                 // ends circles of files that use each other
        return files[data] = SkeletonReader.Read($"skeletons/{data}.skel", lines);
    }
}

/// <summary>What a skeleton file gives: its own rig and its skins.</summary>
sealed class SkeletonFile
{
    public Rig Rig { get; } = new();
    public Dictionary<string, Figure> Figures { get; } = [];
}
