namespace Engine;

/// <summary>
/// What opens over a fight by itself finds the player's thumb on a skill or on the dash. It takes the pad's B for neither
/// "back" nor, for a moment, its A for "yes"; Start and the frame reach all of it.
/// </summary>
static class Interruption
{
    static Element? cover;                   // of what has interrupted the last fight
    static Element? opened;                  // by the player
    static Element? before;
    static bool fought;

    /// <summary>Before a frame's presses are answered.</summary>
    public static void Look()
    {
        before = Input.AnyPressed || Input.PointerReleased ? Focus.Cover : null;
        if (Focus.Fights)
        {
            fought = true;
            cover = opened = null;
        }
        else if (fought && Focus.Cover is { } found)
        {
            fought = false;
            cover = found == opened ? null : found;
        }
    }

    /// <summary>After they have been answered.</summary>
    public static void LookAgain()
    {
        if ((Input.AnyPressed || Input.PointerReleased) && Focus.Cover is { } found && found != before) opened = found;
    }

    public static bool IsOn => cover != null && Focus.Cover == cover;

    public static void Forget()
    {
        cover = opened = before = null;
        fought = false;
    }
}
