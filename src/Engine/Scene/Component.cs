namespace Engine;

/// <summary>Something that a scene object carries: a picture, a collider, a script.</summary>
public abstract class Component
{
    public SceneObject Object { get; private set; } = null!;

    /// <summary>Changes whenever the component is shown or hidden; lists know by it whether an entry still counts.</summary>
    internal int Life { get; private set; }

    internal void Attach(SceneObject owner) => Object = owner;

    /// <summary>A shallow copy; <see cref="Cloner"/> points its references into the template at the copies.</summary>
    internal Component Copy()
    {
        var copy = (Component)MemberwiseClone();
        copy.Life = 0;
        copy.Copied();
        return copy;
    }

    internal void Show()
    {
        Life++;
        Shown();
    }

    internal void Hide()
    {
        Life++;
        Hidden();
    }

    /// <summary>Gives a copy its own state where the template's must not be shared.</summary>
    protected virtual void Copied() { }

    /// <summary>The object and all its parents are shown now.</summary>
    protected virtual void Shown() { }

    /// <summary>The object or one of its parents has been hidden, or the object was removed.</summary>
    protected virtual void Hidden() { }
}
