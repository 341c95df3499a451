/*
 * Keeps track of which scripts are due for which call, and shields the engine from errors they
 * throw. A scene is built inside Build, which holds back Created until all its objects exist;
 * scripts that are shown enter through Enlist and wait for RunFirstFrames. In each frame the
 * simulation runs first frames before physics steps, then Frame and AfterFrame. Clear empties the
 * shared lists between scenes, while the table of overrides per class is kept.
 */
using System.Reflection;

namespace Engine;

/// <summary>Calls the game's scripts: creation, first frame, then each step and frame what a class overrides.</summary>
static class Scripts
{
    record Calls(bool Physics, bool Frame, bool AfterFrame, bool Focus);

    static readonly Dictionary<Type, Calls> callsOf = [];
    static readonly Enlisted<SceneScript> physics = new(), frame = new(), after = new(), focus = new();
    /// <summary>
    /// Scripts in unborn still await Created, those in waiting their FirstFrame.
    /// </summary>
    static readonly List<SceneScript> unborn = [], waiting = [];
    static bool building;

    /// <summary>No script has failed at its start since the scene began.</summary>
    public static bool AllStarted { get; private set; } = true;

    /// <summary>Classes whose first frame must come after that of all others, in this order; see <see cref="Scenes.FirstFrameOrder"/>.</summary>
    public static IReadOnlyList<Type> First = [], Last = [];

    public static void Announce(SceneScript script)
    {
        if (building) unborn.Add(script);
        else Begin(script, static s => s.Created());
    }

    public static void Enlist(SceneScript script)
    {
        // A script that is shown again is already Ready, so it rejoins the call lists without a
        // second first frame.
        if (!script.Ready) waiting.Add(script);
        Calls calls = CallsOf(script.GetType());
        if (calls.Physics) physics.Add(script);
        if (calls.Frame) frame.Add(script);
        if (calls.AfterFrame) after.Add(script);
        if (calls.Focus) focus.Add(script);
    }

    public static void Build(Action build)
    {
        building = true;
        try
        {
            build();
        }
        finally
        {
            // Reset before Created is called, so that a script announced from within Created
            // begins at once instead of joining unborn.
            building = false;
        }
        foreach (SceneScript script in unborn.ToArray()) Begin(script, static s => s.Created());
        unborn.Clear();
    }

    public static void RunFirstFrames()
    {
        // A first frame may show further scripts, which land in waiting; the loop gives them
        // theirs before this frame goes on.
        while (waiting.Count > 0)
        {
            // The sort is stable: scripts of equal rank keep the order in which they were
            // enlisted.
            SceneScript[] due = waiting.Count == 1 ? [waiting[0]] : waiting.OrderBy(Rank).ToArray();
            waiting.Clear();
            foreach (SceneScript script in due)
            {
                // One that was hidden meanwhile comes back here when it is shown.
                if (script.Ready || !script.Object.ActiveInHierarchy) continue;

                // Set before the call, so a FirstFrame that throws is not repeated.
                script.Ready = true;
                Begin(script, static s => s.FirstFrame());
            }
        }
    }

    /// <summary>
    /// With two types in First they rank -2 and -1, those in Last 1 and 2, all others 0. Only the
    /// exact class matches, not one derived from it.
    /// </summary>
    static int Rank(SceneScript script)
    {
        for (int i = 0; i < First.Count; i++)
            if (First[i] == script.GetType()) return i - First.Count;
        for (int i = 0; i < Last.Count; i++)
            if (Last[i] == script.GetType()) return i + 1;
        return 0;
    }

    public static void RunPhysicsStep() => Run(physics, static script => script.PhysicsStep());
    public static void RunFrame() => Run(frame, static script => script.Frame());
    public static void RunAfterFrame() => Run(after, static script => script.AfterFrame());
    public static void TellFocus(bool gained) => Run(focus, gained ? static script => script.FocusGained() : static script => script.FocusLost());

    public static void Clear()
    {
        foreach (Enlisted<SceneScript> list in new[] { physics, frame, after, focus }) list.Clear();
        waiting.Clear();
        unborn.Clear();
        AllStarted = true;
    }

    /// <summary>
    /// The operator &amp;= does not short-circuit, so scripts are still called after one has
    /// failed. Run uses Guard directly, hence later errors leave AllStarted alone.
    /// </summary>
    static void Begin(SceneScript script, Action<SceneScript> call) => AllStarted &= Guard(script, call);

    static void Run(Enlisted<SceneScript> scripts, Action<SceneScript> call)
    {
        for (int i = 0, count = scripts.Count; i < count; i++)
            if (scripts[i] is { Ready: true } script) Guard(script, call);
        scripts.RemoveGone();
    }

    /// <summary>An error in one script must not stop the others. False when there was one.</summary>
    public static bool Guard(SceneScript script, Action<SceneScript> call)
    {
        try
        {
            call(script);
            return true;
        }
        catch (Exception error)
        {
            Log.Error($"{script.GetType().Name} on {script.Object.Name} failed", error);
            return false;
        }
    }

    static Calls CallsOf(Type type)
    {
        if (callsOf.TryGetValue(type, out Calls? calls)) return calls;

        return callsOf[type] = new(Overrides(nameof(SceneScript.PhysicsStep)), Overrides(nameof(SceneScript.Frame)),
            Overrides(nameof(SceneScript.AfterFrame)), Overrides(nameof(SceneScript.FocusLost)) || Overrides(nameof(SceneScript.FocusGained)));

        // An override is declared by a class other than SceneScript, be it the script's own or one
        // in between.
        bool Overrides(string name) =>
            type.GetMethod(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, Type.EmptyTypes)!.DeclaringType != typeof(SceneScript);
    }
}
