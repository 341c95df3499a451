namespace Game;

/// <summary>The battle of a saved squad, from the screen of its mode and back to it.</summary>
public abstract class squad_battle : battle_mode
{
    /// <summary>What the battle is called in place of a cell of the map.</summary>
    public abstract string stage { get; }

    public sealed override IEnumerator<Wait> way_back()
    {
        left();
        while (!ui_script.is_covered) yield return wait_0016;

        game.monster_all_hide();
        game.drone_set_drone_active_script.dron_all_hide();
        place_open();
        db_script.db_ranking_get_delay_bool = false;
        screen_open();
        game.save_game();
    }

    /// <summary>While the battle can still be seen.</summary>
    protected abstract void left();

    /// <summary>What the screen of the mode stands over.</summary>
    protected virtual void place_open() => ui.home_set();

    protected abstract void screen_open();
}
