namespace Engine;

/// <summary>Plays the game frame by frame. The host calls <see cref="Frame"/> sixty times a second; tests as fast as they can.</summary>
public static class Simulation
{
    const int maxCatchUp = 5;

    static double debt;

    /// <summary>The host's own pause (a minimised window): nothing moves at all.</summary>
    public static bool Paused { get; set; }

    /// <summary>Plays the frames due after some real seconds; a long hitch is dropped rather than caught up.</summary>
    public static void Advance(double realSeconds)
    {
        if (Paused) return;

        debt += realSeconds * 60;
        int frames = (int)(debt + 1e-3);
        debt = frames > maxCatchUp ? 0 : debt - frames;
        for (int i = Math.Min(frames, maxCatchUp); i > 0; i--) Frame();
    }

    public static void Frame()
    {
        Scenes.StartLoaded();
        Time.BeginFrame();
        Http.DeliverReplies();
        Scripts.RunFirstFrames();
        Input.BeginFrame();

        while (Time.TakeStep())
        {
            Scripts.RunPhysicsStep();
            Triggers.Step();
        }
        Visuals.Advance();
        Scripts.RunFrame();
        RoutineRunner.RunFrame();
        Scripts.RunAfterFrame();
    }

    /// <summary>Plays some seconds at once.</summary>
    public static void Run(double seconds)
    {
        for (int frames = (int)Math.Ceiling(seconds * 60 - 1e-6); frames > 0; frames--) Frame();
    }

    /// <summary>Starts all clocks anew; for tests, each of which begins in the same state.</summary>
    public static void Reset()
    {
        debt = 0;
        Paused = false;
        Time.Reset();
        Input.Reset();
    }

    public static void LoseFocus() => Scripts.TellFocus(gained: false);
    public static void GainFocus() => Scripts.TellFocus(gained: true);
}
