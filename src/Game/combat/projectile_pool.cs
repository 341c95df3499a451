namespace Game;

/// <summary>Copies of one template. They are handed out in turn, the oldest again when all are in flight.</summary>
/// <param name="own_name">The copies keep the template's exact name, by which monsters and enemy bullets know heavy shots.</param>
public abstract class projectile_pool(int size, bool own_name)
{
    public SceneObject template = null!;                     // set by the scene

    public void fill(SceneObject parent)
    {
        for (int i = 0; i < size; i++) add(template.Clone(parent, own_name ? template.Name : null));
    }

    protected abstract void add(SceneObject clone);
    public abstract void all_hide();
}

public sealed class projectile_pool<T>(int size, bool own_name = false) : projectile_pool(size, own_name) where T : SceneScript
{
    public readonly List<T> list = new(size);
    int turn;

    /// <summary>Nothing while the pool is not filled yet.</summary>
    public T? next()
    {
        if (list.Count == 0) return null;

        turn = (turn + 1) % list.Count;
        return list[turn];
    }

    public void restart() => turn = 0;

    public override void all_hide()
    {
        foreach (T projectile in list) projectile.Object.Active = false;
    }

    protected override void add(SceneObject clone) => list.Add(clone.Get<T>()!);
}
