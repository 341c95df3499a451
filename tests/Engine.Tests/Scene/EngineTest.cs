namespace Engine.Tests;

/// <summary>Starts an empty scene with all clocks at zero.</summary>
public abstract class EngineTest
{
    protected readonly SceneObject root;

    protected EngineTest()
    {
        Simulation.Reset();
        Scenes.Define("empty", static _ => { });
        Scenes.Start("empty");
        root = Scenes.Root;
    }

    protected SceneObject Make(string name, SceneObject? parent = null) => new(name, parent ?? root);

    /// <summary>Plays frames until something is true and tells how many it took.</summary>
    protected static int FramesUntil(Func<bool> reached, int limit = 1000)
    {
        int frames = 0;
        for (; !reached() && frames < limit; frames++) Simulation.Frame();
        return frames;
    }
}
