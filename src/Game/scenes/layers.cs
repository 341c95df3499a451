namespace Game;

/// <summary>Layers of the interface, from back to front.</summary>
public static class layers
{
    public const int home = 10, map = 20, controls = 30, battle = 40, battle_won = 45, screen = 50, battle_pop = 60;

    // above every screen: the money, what opens over screens, and what opens over that
    public const int top_bar = 80, tutorial = 110, option = 120, window = 140, squads = 142, squad_check = 144, pop = 150, grant = 160, system = 180, black = 200;
}
