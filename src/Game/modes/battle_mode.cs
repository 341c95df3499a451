namespace Game;

/// <summary>
/// What a kind of battle does in its own way. Every kind decides for itself what is abstract here; the rest says what a
/// battle is like unless its kind knows better.
/// </summary>
public abstract class battle_mode
{
    /// <summary>The battle that goes on; between battles that of the run.</summary>
    public static battle_mode now { get; set; } = new run_battle();

    /// <summary>Nothing of a squad mode lasts beyond its battle.</summary>
    public static void over() => now = new run_battle();

    // ---- time

    public virtual bool has_clock => true;

    /// <summary>Seconds until <see cref="time_over"/>.</summary>
    public virtual int time_limit => int.MaxValue;

    /// <summary>Ends the battle, unless it has ended just now.</summary>
    public virtual bool time_over() => false;

    /// <summary>Leaving the game for a moment pauses the battle; otherwise it is given up.</summary>
    public virtual bool can_wait => true;

    // ---- its end

    /// <summary>The popup of its end stands on the screen.</summary>
    public virtual bool is_over => false;

    /// <summary>The leader has fallen.</summary>
    public virtual void lost() => ui.canvas_battle_die_open();

    /// <summary>Asks the player what to do about it.</summary>
    public virtual void die_pop_open() => ui.canvas_battle_die_pop.Active = true;

    /// <summary>Back to where the battle was chosen, under the black cover.</summary>
    public abstract IEnumerator<Wait> way_back();
}
