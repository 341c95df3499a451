using Engine;
using Game;
using Showcase;
using System.Numerics;

/// <summary>
/// Starts the main scene without a window, as a player with a finished tutorial meets it. Every test begins alike, and
/// fails when an error was logged during it.
/// </summary>
public abstract class game_test : IDisposable
{
    protected game_manager game = null!;

    readonly Action<string> log_before = Log.Sink;
    readonly IHttp server_before = Http.Client;
    readonly List<string> errors = [];

    protected game_test() : this(tutorial_done: true) { }

    protected game_test(bool tutorial_done)
    {
        static_state.restore();
        Log.Sink = line =>
        {
            if (line.StartsWith("ERROR", StringComparison.Ordinal)) errors.Add(line);
            log_before(line);
        };
        Settings.UseMemory();
        if (tutorial_done) Settings.Set("TUTORIAL_CHK_INT", 2);
        start();
    }

    public virtual void Dispose()
    {
        Log.Sink = log_before;
        Http.Client = server_before;
        Assert.True(errors.Count == 0, string.Join("\n", errors));
    }

    /// <summary>For a test of damage that the game should survive and tell.</summary>
    protected void expect_error(string words)
    {
        Assert.Contains(errors, line => line.Contains(words));
        errors.RemoveAll(line => line.Contains(words));
    }

    /// <summary>Starts the main scene with what is stored now, as the next start of the program would.</summary>
    protected void start()
    {
        Simulation.Reset();
        Rng.Rules = new(1);
        Rng.Looks = new(1);
        game_scenes.define();
        Scenes.Start("main");
        game = game_manager.game_manager_singleton;
        run(0.5);
    }

    /// <summary>Plays some seconds of game time; in a pause, of real time.</summary>
    protected static void run(double seconds) => Simulation.Run(seconds);

    /// <summary>Plays on until the game is in a state; 20 seconds are enough for all.</summary>
    protected static void reach(string state)
    {
        for (int frames = 0; frames < 1200 && game_manager.game_state != state; frames++) Simulation.Frame();
        Assert.Equal(state, game_manager.game_state);
    }

    /// <summary>Taps a button that can be seen, by its name or a path such as "main_shop/window/close", as a finger would.</summary>
    protected static void tap(string button)
    {
        SceneObject place = seen(Scenes.Root, button).FirstOrDefault() ?? throw new Xunit.Sdk.XunitException($"no button \"{button}\" can be seen");
        Vector4 edges = place.Get<Element>()!.Bounds;
        Input.Pointer = Vector2.Transform(new((edges.X + edges.Z) / 2, (edges.Y + edges.W) / 2), place.World);
        Input.PointerDown = true;
        run(0.05);
        Input.PointerDown = false;
        run(0.05);
    }

    /// <summary>Holds a key for a moment and lets it go.</summary>
    protected static void strike(Key key, double seconds = 0.05)
    {
        Input.Press(key);
        run(seconds);
        Input.Release(key);
        run(0.05);
    }

    /// <summary>Until the next press is a new one, and not the second half of the last.</summary>
    protected static void rest() => run(0.5);

    protected static bool can_see(string name) => seen(Scenes.Root, name).Any();

    static IEnumerable<SceneObject> seen(SceneObject place, string path)
    {
        if (!place.Active) return [];
        string full = full_path(place);
        IEnumerable<SceneObject> below = place.Children.SelectMany(child => seen(child, path));
        return full.EndsWith("/" + path, StringComparison.Ordinal) && place.Get<Element>() != null ? below.Prepend(place) : below;
    }

    static string full_path(SceneObject place) => place.Parent == null ? "" : $"{full_path(place.Parent)}/{place.Name}";
}
