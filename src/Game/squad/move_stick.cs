namespace Game;

/// <summary>The floating stick that steers the leader. Its ring shows where the finger came down.</summary>
public sealed class move_stick : Stick
{
    /// <summary>Shows the ring before the first touch.</summary>
    public void dummy_show() => Ring!.Object.Active = true;

    public override void PointerDown(Vector2? at)
    {
        base.PointerDown(at);
        player_control_script.control_enter_bool = true;
    }

    public override void PointerUp()
    {
        base.PointerUp();
        player_control_script.control_enter_bool = false;
    }
}
