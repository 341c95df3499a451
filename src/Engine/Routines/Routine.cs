namespace Engine;

/// <summary>A running sequence of steps. It belongs to a scene object and ends with it.</summary>
public readonly struct Routine
{
    readonly RoutineRun run;
    readonly int number;

    internal Routine(RoutineRun run) => (this.run, number) = (run, run.Number);

    /// <summary>False once the steps are through, or the owner or one of its parents has been hidden.</summary>
    public bool Running => run != null && run.Number == number && run.Running;

    /// <summary>Ends the routine where it stands; one that is running its steps right now goes on to its next wait.</summary>
    public void Stop()
    {
        if (Running) run.Stop();
    }
}

/// <summary>What the runner keeps of a routine. A crowd starts thousands a minute, so each serves again when its steps are through.</summary>
sealed class RoutineRun
{
    IEnumerator<Wait> steps = null!;
    SceneObject owner = null!;
    int ownerLife;
    Wait wait;
    long due, waitStart;
    bool stopped;

    /// <summary>Tells the present use from earlier ones.</summary>
    public int Number { get; private set; }

    public bool Running => !stopped && owner.RoutineLife == ownerLife;

    public void Begin(SceneObject owner, IEnumerator<Wait> steps)
    {
        this.owner = owner;
        this.steps = steps;
        ownerLife = owner.RoutineLife;
        stopped = false;
        Number++;
    }

    public void Stop() => stopped = true;

    /// <summary>Runs the steps to the next wait. False when there will be no further one.</summary>
    public bool Advance()
    {
        try
        {
            if (!steps.MoveNext()) stopped = true;
            else
            {
                wait = steps.Current;
                due = wait.Due;
                waitStart = Time.Frame;
            }
        }
        catch (Exception error)
        {
            stopped = true;
            Log.Error($"Routine {steps.GetType().Name} on {owner.Name} ended by an error", error);
        }

        return Running;
    }

    public bool IsDue()
    {
        if (Time.Frame <= waitStart) return false;

        try
        {
            return wait.IsOver(due);
        }
        catch (Exception error)
        {
            stopped = true;
            Log.Error($"Routine {steps.GetType().Name} on {owner.Name} ended by an error in its wait", error);
            return false;
        }
    }
}

/// <summary>Resumes routines in the order in which they were started, each at most once a frame.</summary>
static class RoutineRunner
{
    static readonly List<RoutineRun> runs = new(1024);
    static readonly Stack<RoutineRun> free = new(1024);

    public static int Count => runs.Count;

    public static Routine Start(SceneObject owner, IEnumerator<Wait> steps)
    {
        if (!owner.ActiveInHierarchy) return default;

        RoutineRun run = free.Count > 0 ? free.Pop() : new();
        run.Begin(owner, steps);
        var routine = new Routine(run);
        if (run.Advance()) runs.Add(run);
        else free.Push(run);
        return routine;
    }

    public static void RunFrame()
    {
        // Routines started by a resumed one join the end of the list and wait for the next frame.
        for (int i = 0, count = runs.Count; i < count; i++)
        {
            RoutineRun run = runs[i];
            if (run.Running && run.IsDue()) run.Advance();
        }

        int kept = 0;
        for (int i = 0; i < runs.Count; i++)
        {
            if (runs[i].Running) runs[kept++] = runs[i];
            else free.Push(runs[i]);
        }
        runs.RemoveRange(kept, runs.Count - kept);
    }

    public static void Clear()
    {
        foreach (RoutineRun run in runs) run.Stop();
        runs.Clear();
    }
}
