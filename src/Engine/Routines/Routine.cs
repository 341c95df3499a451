namespace Engine;

/// <summary>A running sequence of steps. It belongs to a scene object and ends with it.</summary>
public sealed class Routine
{
    readonly IEnumerator<Wait> steps;
    readonly SceneObject owner;
    readonly int ownerLife;
    Wait wait;
    long due, waitStart;
    bool stopped;

    internal Routine(SceneObject owner, IEnumerator<Wait> steps)
    {
        this.owner = owner;
        this.steps = steps;
        ownerLife = owner.RoutineLife;
    }

    /// <summary>False once the steps are through, or the owner or one of its parents has been hidden.</summary>
    public bool Running => !stopped && owner.RoutineLife == ownerLife;

    Func<bool>? hasEnded;
    internal Func<bool> HasEnded => hasEnded ??= () => !Running;

    /// <summary>Ends the routine where it stands; one that is running its steps right now goes on to its next wait.</summary>
    public void Stop() => stopped = true;

    /// <summary>Runs the steps to the next wait. False when there will be no further one.</summary>
    internal bool Advance()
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

    internal bool IsDue()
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
    static readonly List<Routine> routines = new(1024);

    public static int Count => routines.Count;

    public static Routine Start(SceneObject owner, IEnumerator<Wait> steps)
    {
        var routine = new Routine(owner, steps);
        if (!owner.ActiveInHierarchy) routine.Stop();
        else if (routine.Advance()) routines.Add(routine);
        return routine;
    }

    public static void RunFrame()
    {
        // Routines started by a resumed one join the end of the list and wait for the next frame.
        for (int i = 0, count = routines.Count; i < count; i++)
        {
            Routine routine = routines[i];
            if (routine.Running && routine.IsDue()) routine.Advance();
        }
        routines.RemoveAll(static routine => !routine.Running);
    }

    public static void Clear()
    {
        foreach (Routine routine in routines) routine.Stop();
        routines.Clear();
    }
}
