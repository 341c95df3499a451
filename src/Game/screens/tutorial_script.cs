namespace Game;

/// <summary>Leads a new player through the first minutes.</summary>
public sealed partial class tutorial_script : screen_script
{
    public static bool tutorial_bool;
    public static int kill_5_chk_int;
    public static float right_move_x;

    public void tutorial_hide() => tutorial_bool = false;

    /// <summary>There are no steps to lead through yet: a new player begins at home with the starters.</summary>
    public void tutorial_start()
    {
        game.tutorial_chk_int = 2;
        Settings.Set("TUTORIAL_CHK_INT", game.tutorial_chk_int);
        game.load_game();
        game.start_game();
    }

    [to_come] public void tuto_start_option() { }
    [to_come] public void tutorial_force_next(int step) { }
}
