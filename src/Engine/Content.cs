using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Where the game's own art, sounds and descriptions lie: the folder "content" beside the program or above it.</summary>
public static class Content
{
    const string folderName = "content";

    static string? folder;

    /// <summary>Full path of the folder; where none is found, the place beside the program at which it is missed.</summary>
    public static string Folder
    {
        get => folder ??= FindAbove(AppContext.BaseDirectory) ?? FindAbove(SourceFolder()) ?? Path.Combine(AppContext.BaseDirectory, folderName);
        set => folder = Path.GetFullPath(value);
    }

    /// <summary>Full path of a file or folder in it: Content.At("effects", "fire.fx").</summary>
    public static string At(params ReadOnlySpan<string> parts) => Path.Combine([Folder, .. parts]);

    // For developers' builds whose output lies outside the project.
    static string SourceFolder([CallerFilePath] string file = "") => Path.GetDirectoryName(file) ?? "";

    static string? FindAbove(string start)
    {
        if (!Directory.Exists(start)) return null;

        for (DirectoryInfo? place = new(start); place != null; place = place.Parent)
        {
            string candidate = Path.Combine(place.FullName, folderName);
            if (Directory.Exists(candidate)) return candidate;
        }
        return null;
    }
}
