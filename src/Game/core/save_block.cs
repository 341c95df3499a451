namespace Game;

/// <summary>The parts of the save that are read apart from each other, so that damage to one leaves the others whole.</summary>
public enum save_block
{
    revives = 1, counters, squad, lists,

    /// <summary>Read anew whenever the server is asked for the time.</summary>
    days,
}
