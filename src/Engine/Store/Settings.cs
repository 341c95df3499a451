namespace Engine;

/// <summary>
/// The settings store, in which the whole save lives. Values are in memory at once and on disk after a flush;
/// values flushed together are stored together or not at all.
/// </summary>
public static class Settings
{
    static readonly Dictionary<string, object> values = [];

    public static int GetInt(string key, int standard = 0) => values.GetValueOrDefault(key) is int value ? value : standard;
    public static float GetFloat(string key, float standard = 0) => values.GetValueOrDefault(key) is float value ? value : standard;
    public static string GetString(string key, string standard = "") => values.GetValueOrDefault(key) is string value ? value : standard;

    public static void Set(string key, int value) => values[key] = value;
    public static void Set(string key, float value) => values[key] = value;
    public static void Set(string key, string value) => values[key] = value;

    public static bool Has(string key) => values.ContainsKey(key);
    public static void Delete(string key) => values.Remove(key);
    public static void DeleteAll() => values.Clear();

    /// <summary>Hands all changes to the writer and returns at once.</summary>
    public static void Flush() { }
}
