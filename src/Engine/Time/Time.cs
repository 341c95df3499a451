namespace Engine;

/// <summary>
/// The clocks of the simulation, in whole ticks of 100 ns. A frame is always a sixtieth of a second;
/// game time runs at <see cref="Scale"/>, real time goes on in pauses.
/// </summary>
public static class Time
{
    public const long TicksPerSecond = 10_000_000;
    public const long FrameTicks = 166_667;
    public const long StepTicks = 200_000;
    public const float FrameSeconds = 1 / 60f;

    /// <summary>Length of a physics step in seconds of game time.</summary>
    public const float StepSeconds = 0.02f;

    /// <summary>Speed of game time: 0 in pauses, 1, 2.</summary>
    public static float Scale { get; set; } = 1;

    public static long GameTicks { get; private set; }
    public static long RealTicks { get; private set; }
    public static long Frame { get; private set; }

    /// <summary>Length of the current frame in seconds of game time; 0 while the scale is 0.</summary>
    public static float Delta { get; private set; }

    /// <summary>Length of the current frame in real seconds.</summary>
    public static float RealDelta => FrameSeconds;

    /// <summary>Seconds of game time since the start.</summary>
    public static float Now => (float)(GameTicks / (double)TicksPerSecond);

    static long stepDebt;

    internal static void BeginFrame()
    {
        long ticks = (long)(FrameTicks * (double)Scale);
        Frame++;
        RealTicks += FrameTicks;
        GameTicks += ticks;
        stepDebt += ticks;
        Delta = FrameSeconds * Scale;
    }

    internal static bool TakeStep()
    {
        if (stepDebt < StepTicks || Scale == 0) return false;

        stepDebt -= StepTicks;
        return true;
    }

    internal static void Reset()
    {
        Scale = 1;
        GameTicks = RealTicks = Frame = stepDebt = 0;
        Delta = 0;
    }

    public static long ToTicks(double seconds) => (long)Math.Round(seconds * TicksPerSecond);
}
