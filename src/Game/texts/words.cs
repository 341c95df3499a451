namespace Game;

/// <summary>What the game says in the player's language. Needs no scene.</summary>
public static class words
{
    /// <summary>Null for a key that there is not.</summary>
    public static string? find(string key) => text_table.of(text_script.spoken).find(key);

    /// <summary>Signs and numbers have no key: they say themselves.</summary>
    public static string of(string key) => find(key) ?? key;

    /// <summary>With what belongs into the places {0}, {1} ... of the text.</summary>
    public static string of(string key, params ReadOnlySpan<object?> parts) => string.Format(null, of(key), parts);

    /// <summary>The name of a hunter by its face number, "" for none.</summary>
    public static string hunter(int face) => of(hunter_key(face));

    public static string hunter_key(int face) => face < 1 || face > hunter_kind.all.Count ? "" : hunter_kind.all[face - 1].name + "_name";
}
