namespace Engine;

/// <summary>
/// The shown components of one kind, in the order in which they were shown. Components may come and go while
/// the list is walked: new ones wait for the next walk, gone ones are skipped.
/// </summary>
sealed class Enlisted<T> where T : Component
{
    readonly List<(T component, int life)> entries = [];

    public void Add(T component) => entries.Add((component, component.Life));

    public int Count => entries.Count;

    /// <summary>The component at a place, or null when it has gone.</summary>
    public T? this[int index] => entries[index] is var (component, life) && component.Life == life ? component : null;

    public void RemoveGone() => entries.RemoveAll(static entry => entry.component.Life != entry.life);

    public void Clear() => entries.Clear();
}
