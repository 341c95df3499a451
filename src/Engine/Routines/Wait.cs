namespace Engine;

/// <summary>What a timed routine waits for. A plain value: hundreds of routines share one.</summary>
public readonly struct Wait
{
    enum Kind : byte { Frame, Game, Real, Condition }

    readonly Kind kind;
    readonly long ticks;
    readonly Func<bool>? condition;

    Wait(Kind kind, long ticks = 0, Func<bool>? condition = null) => (this.kind, this.ticks, this.condition) = (kind, ticks, condition);

    /// <summary>Goes on in the next frame, also while game time stands still.</summary>
    public static Wait NextFrame => default;

    /// <summary>Seconds of game time. 0 means the next frame.</summary>
    public static Wait Seconds(double seconds) => seconds <= 0 ? default : new(Kind.Game, Time.ToTicks(seconds));

    /// <summary>Seconds of real time, which pass in pauses too.</summary>
    public static Wait RealSeconds(double seconds) => seconds <= 0 ? default : new(Kind.Real, Time.ToTicks(seconds));

    /// <summary>Asked once a frame, from the next frame on.</summary>
    public static Wait Until(Func<bool> condition) => new(Kind.Condition, 0, condition);

    /// <summary>Waits for another routine to end, however it ends.</summary>
    public static implicit operator Wait(Routine routine) => Until(() => !routine.Running);

    internal long Due => kind switch
    {
        Kind.Game => Time.GameTicks + ticks,
        Kind.Real => Time.RealTicks + ticks,
        _ => 0,
    };

    internal bool IsOver(long due) => kind switch
    {
        Kind.Game => Time.GameTicks >= due,
        Kind.Real => Time.RealTicks >= due,
        Kind.Condition => condition!(),
        _ => true,
    };
}
