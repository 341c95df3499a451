namespace Engine;

/// <summary>In what state the store was found when it was opened; the game tells the player unless it was sound.</summary>
public enum StoreState
{
    Sound,

    /// <summary>The file was damaged or gone: the values are those of the last start.</summary>
    FromBackup,

    /// <summary>Neither the file nor its backup could be read: everything begins anew. Both files are kept aside.</summary>
    Lost,
}

/// <summary>
/// The settings store, in which the whole save lives. Values are in memory at once and on disk after a flush;
/// values flushed together are stored together or not at all. For the main thread only.
/// </summary>
public static class Settings
{
    static Dictionary<string, object> values = [];
    static Dictionary<string, object?> changes = [];             // null: deleted
    static SettingsWriter? writer;                               // none: values live in memory only

    public static StoreState State { get; private set; }

    /// <summary>The file that could not take the latest changes; null while all is well.</summary>
    public static string? Trouble => writer?.Trouble;

    /// <summary>Reads the store from its file, making folder and file on the first start.</summary>
    /// <exception cref="StoreInUseException">The game runs already.</exception>
    /// <exception cref="IOException">The file cannot be used now, or there is no room for one.</exception>
    /// <exception cref="UnauthorizedAccessException">It lies where this user may not write.</exception>
    public static void Open(string path)
    {
        Close();
        SettingsFile file = SettingsFile.Open(path, out Dictionary<string, object> stored, out StoreState state);
        values = stored;
        changes = [];
        State = state;
        writer = new(file);
    }

    /// <summary>Starts with an empty store without a file.</summary>
    public static void UseMemory()
    {
        Close();
        values = [];
        changes = [];
        State = StoreState.Sound;
    }

    /// <summary>Stores what is left and lets go of the file. False when something could not be stored.</summary>
    public static bool Close()
    {
        Flush();
        bool stored = WaitForWriter();
        writer?.Dispose();
        writer = null;
        return stored;
    }

    public static int GetInt(string key, int standard = 0) => values.GetValueOrDefault(key) is int value ? value : standard;
    public static float GetFloat(string key, float standard = 0) => values.GetValueOrDefault(key) is float value ? value : standard;
    public static string GetString(string key, string standard = "") => values.GetValueOrDefault(key) is string value ? value : standard;

    public static void Set(string key, int value) => Change(key, value);
    public static void Set(string key, float value) => Change(key, value);
    public static void Set(string key, string value) => Change(key, value);

    // A full save writes hundreds of values that mostly stay the same; only real changes reach the disk.
    static void Change<T>(string key, T value) where T : notnull
    {
        if (values.TryGetValue(key, out object? old) && old is T same && EqualityComparer<T>.Default.Equals(same, value)) return;

        changes[key] = values[key] = value;
    }

    public static bool Has(string key) => values.ContainsKey(key);

    public static void Delete(string key)
    {
        if (values.Remove(key)) changes[key] = null;
    }

    public static void DeleteAll()
    {
        foreach (string key in values.Keys) changes[key] = null;
        values.Clear();
    }

    /// <summary>Hands all changes to the writer and returns at once.</summary>
    public static void Flush()
    {
        if (changes.Count == 0) return;

        writer?.Hand(changes);
        changes.Clear();
    }

    /// <summary>
    /// Returns when everything flushed is on the disk: for exit, loss of focus and scene reloads. False when it
    /// could not be stored; it is kept and tried again with the next flush or wait.
    /// </summary>
    public static bool WaitForWriter() => writer?.Wait() ?? true;
}
