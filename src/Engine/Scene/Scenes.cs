namespace Engine;

/// <summary>A scene that is being made ready; it begins when it may and can.</summary>
public sealed class SceneLoad(string name, Func<float> prepared)
{
    const float loadedProgress = 0.9f;

    public string Name { get; } = name;

    /// <summary>Set this when the scene may begin; until then it waits at a progress of 0.9.</summary>
    public bool AllowActivation { get; set; }

    /// <summary>From 0 to 0.9; 0.9 means ready, waiting for activation.</summary>
    public float Progress => Math.Clamp(prepared(), 0, 1) * loadedProgress;

    internal bool CanStart => AllowActivation && prepared() >= 1;
}

/// <summary>The scenes of the game, of which one is played at a time.</summary>
public static class Scenes
{
    static readonly Dictionary<string, Action<SceneObject>> builders = [];
    static SceneLoad? loading;

    public static SceneObject Root { get; private set; } = new("none");
    public static string Current => Root.Name;

    /// <summary>False once a script of this scene has failed at its start: what it should have loaded may be missing.</summary>
    public static bool IsWhole => Scripts.AllStarted;

    /// <summary>Makes art and sounds of a scene ready in the background; gives back how far it is, from 0 to 1.</summary>
    public static Func<string, Func<float>> Prepare { get; set; } = static _ => static () => 1;

    public static void Define(string name, Action<SceneObject> build) => builders[name] = build;

    /// <summary>Scripts whose first frame comes before, or after, that of all others.</summary>
    public static void FirstFrameOrder(IReadOnlyList<Type> first, IReadOnlyList<Type> last) => (Scripts.First, Scripts.Last) = (first, last);

    /// <summary>Leaves the current scene at the end of this frame.</summary>
    public static void Load(string name) => loading = new(name, static () => 1) { AllowActivation = true };

    public static SceneLoad LoadInBackground(string name) => loading = new(name, Prepare(name));

    /// <summary>Begins a scene at once: for the start of the program and for tests.</summary>
    public static void Start(string name)
    {
        Action<SceneObject> build = builders[name];
        Leave();
        var root = new SceneObject(name);
        Root = root;
        Scripts.Build(() =>
        {
            build(root);
            root.ShowAsRoot();
        });
    }

    internal static void StartLoaded()
    {
        if (loading is not { CanStart: true } load) return;

        Start(load.Name);
    }

    static void Leave()
    {
        loading = null;
        Root.Active = false;
        RoutineRunner.Clear();
        Scripts.Clear();
        Triggers.Clear();
        Visuals.Clear();
        Time.Scale = 1;
    }
}
