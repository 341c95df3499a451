namespace Game;

// What the router and the run call of screens that are still being built. Whoever brings the real thing takes its line away.

public sealed partial class upgrade_drone_script
{
    public SceneObject upgrade_pop = null!;
    [to_come] public void upgrade_drone_pop_close() { }
}

public sealed partial class drone_script
{
    [to_come] public void drone_inven_open() { }
    [to_come] public void drone_inven_close() { }
}
