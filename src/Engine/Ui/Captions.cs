namespace Engine;

/// <summary>What the captions of labels say in the player's language.</summary>
public static class Captions
{
    /// <summary>The text of a key, null for a key that there is not.</summary>
    public static Func<string, string?> Source { get; set; } = static _ => null;

    /// <summary>Signs and numbers have no key: they say themselves.</summary>
    public static string Find(string key) => Source(key) ?? key;

    /// <summary>Writes every caption of the scene anew, hidden ones too, after the language has changed.</summary>
    public static void Refresh() => Refresh(Scenes.Root);

    static void Refresh(SceneObject place)
    {
        foreach (Component component in place.Components) (component as Label)?.RefreshCaption();
        foreach (SceneObject child in place.Children) Refresh(child);
    }
}
