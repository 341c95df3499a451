using Game;

/// <summary>A battle entered from a cell of the map, by a squad that hits hard enough to win it.</summary>
public abstract class map_battle_test : game_test
{
    protected ui_script ui => game.ui_manager_ui_script;

    protected void enter(string cell, params string[] squad)
    {
        new battle_setup(cell, zone: 1, cleared: 3, hard: false, level: 1, gear: 0, seconds: 0, auto: false, squad) { strength = 1000 }.enter();
        reach(states.battle);
    }
}
