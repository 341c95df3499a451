using Engine;

namespace Game;

/// <summary>The floating stick that steers the leader. Its ring shows where the finger came down.</summary>
public sealed class move_stick : Stick
{
    /// <summary>Shows the ring before the first touch.</summary>
    public void dummy_show() { }
}
