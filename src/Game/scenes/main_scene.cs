using Engine;

namespace Game;

/// <summary>What the main scene contains and where it stands. Each subsystem lays its own part out in a file of its own.</summary>
public static partial class main_scene
{
    public static void build(SceneObject root)
    {
    }

    /// <summary>A script that others reach: it sits on an object of its own that is never hidden, so that its routines live on.</summary>
    static T manager<T>(SceneObject root) where T : SceneScript, new() => new SceneObject(typeof(T).Name, root).Add<T>();
}
