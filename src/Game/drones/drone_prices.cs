namespace Game;

/// <summary>What drones cost in the workshop, and what they bring when they go.</summary>
public static class drone_prices
{
    const float five_percent = 0.05f;

    /// <summary>Stones of a dismantled drone of the best class, by its stars.</summary>
    static readonly int[] broken_stones = [4, 10, 20, 30, 40, 50];

    /// <param name="sale_bonus">Steps of five percent that achievements add.</param>
    public static price sale(drone_record drone, int sale_bonus, int broken_bonus)
    {
        int gold = drone.grade * 159 + drone.grade * drone.level * 16, iron = drone.grade * 79 + drone.grade * drone.level * 8;
        int stones = drone.grade switch
        {
            4 => 2,
            drone_record.best_grade => broken_stones[Math.Clamp((drone.level - 1) / 10, 0, 5)],
            _ => 0,
        };
        return new(gold + gold * sale_bonus * 5 / 100, iron + iron * broken_bonus * 5 / 100, stones: stones);
    }

    /// <param name="discount">Steps of five percent that achievements take off.</param>
    public static price level_up(drone_record drone, int discount)
    {
        return new(reduced(14 * drone.grade * drone.level + 140 * drone.grade), reduced(7 * drone.grade * drone.level + 70 * drone.grade));

        int reduced(int amount) => amount - (int)(amount * five_percent * discount);
    }

    public static price star_up(drone_record drone) => new(stones: (drone.stars + 1) * 10);

    /// <summary>To be paid in gold and iron, or in gems.</summary>
    public static price class_up(drone_record drone) => with_gems(462 * drone.grade, 231 * drone.grade);

    /// <summary>To be paid in gold and iron, or in gems.</summary>
    public static price option_change(drone_record drone) => with_gems(308 * drone.grade, 154 * drone.grade);

    static price with_gems(int gold, int iron) => new(gold, iron, gold / 8 + iron / 4);
}
