namespace Engine;

/// <summary>What a timed routine waits for. A plain value: hundreds of routines share one.</summary>
public readonly struct Wait
{
    // Every running routine holds one, so it is kept small: game time counts up, real time down, 0 is one frame.
    readonly long ticks;
    readonly Func<bool>? condition;

    Wait(long ticks) => this.ticks = ticks;
    Wait(Func<bool> condition) => this.condition = condition;

    /// <summary>Goes on in the next frame, also while game time stands still.</summary>
    public static Wait NextFrame => default;

    /// <summary>Seconds of game time. 0 means the next frame.</summary>
    public static Wait Seconds(double seconds) => seconds <= 0 ? default : new(Time.ToTicks(seconds));

    /// <summary>Seconds of real time, which pass in pauses too.</summary>
    public static Wait RealSeconds(double seconds) => seconds <= 0 ? default : new(-Time.ToTicks(seconds));

    /// <summary>Asked once a frame, from the next frame on.</summary>
    public static Wait Until(Func<bool> condition) => new(condition);

    /// <summary>Waits for another routine to end, however it ends.</summary>
    public static implicit operator Wait(Routine routine) => Until(() => !routine.Running);

    /// <summary>The moment on the wait's own clock at which it is over.</summary>
    internal long Due => ticks > 0 ? Time.GameTicks + ticks : Time.RealTicks - ticks;

    /// <summary>Game time that ends in the very frame in which a pause begins is held until the pause is over.</summary>
    internal bool IsOver(long due) =>
        condition != null ? condition() : ticks == 0 || (ticks > 0 ? Time.Scale > 0 && Time.GameTicks >= due : Time.RealTicks >= due);
}
