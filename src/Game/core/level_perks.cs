namespace Game;

/// <summary>Percent of attack and of attack speed that hunters gain with their level in a run.</summary>
public static class level_perks
{
    const int last_step = 5, attack_beyond = 30;

    // for the levels 2 to 5
    static readonly Dictionary<char, (int[] attack, int[] speed)> ways = new()
    {
        ['A'] = ([0, 10, 10, 20], [0, 0, 0, 0]),
        ['B'] = ([0, 10, 10, 20], [5, 5, 10, 10]),
        ['C'] = ([10, 10, 20, 20], [0, 5, 5, 10]),
        ['D'] = ([0, 0, 0, 0], [0, 5, 5, 10]),
        ['E'] = ([0, 0, 0, 0], [0, 0, 0, 0]),
    };

    public static (int attack, int speed) of(char way, int level)
    {
        if (level < 2) return (0, 0);

        int step = Math.Min(level, last_step) - 2;
        return (ways[way].attack[step] + attack_beyond * Math.Max(0, level - last_step), ways[way].speed[step]);
    }
}
