namespace Game;

/// <summary>What gear costs in the workshop, and what it brings when it goes.</summary>
public static class item_prices
{
    const float five_percent = 0.05f;

    /// <summary>Stones for the star that follows levels 9, 19, 29, 39 and 49.</summary>
    static readonly int[] star_stones = [2, 4, 7, 10, 14];

    /// <summary>Stones of a dismantled SS item by its stars.</summary>
    static readonly int[] broken_stones = [1, 2, 4, 7, 10, 14];

    /// <summary>From 1 on. Armour and packs have two makes to a step.</summary>
    public static int make_step(item_record item)
    {
        int place = item.make[0] - 'a';
        return item.make is not [>= 'a' and <= 'j'] ? 1 : item.is_weapon ? 1 + place : 1 + place / 2;
    }

    /// <summary>What it brings: gold when it is sold, iron or stones when it is dismantled.</summary>
    /// <param name="sale_bonus">Steps of five percent that achievements add.</param>
    public static price sale(item_record item, int sale_bonus, int broken_bonus)
    {
        int item_class = item.item_class, make = make_step(item);
        int gold = 59 * item_class + 6 * item_class * item.level + 12 * (make - 1), iron = 29 * item_class + 3 * item_class * item.level + 6 * (make - 1);
        int stones = item_class switch
        {
            item_record.s_class => make,
            item_record.ss_class => broken_stones[Math.Clamp((item.level - 1) / 10, 0, 5)] + make,
            _ => 0,
        };
        return new(gold + (int)(gold * sale_bonus * five_percent), iron + (int)(iron * broken_bonus * five_percent), stones: stones);
    }

    /// <param name="discount">Steps of five percent that achievements take off.</param>
    public static price level_up(item_record item, int discount)
    {
        int each = item.item_class * item.level, make = make_step(item);
        return new(reduced(8 * each + 80 * item.item_class + 20 * make - 20), reduced(4 * each + 40 * item.item_class + 10 * make - 10));

        int reduced(int amount) => amount - (int)(amount * five_percent * discount);
    }

    public static price star_up(item_record item) => new(stones: star_stones[Math.Clamp(item.level / 10, 0, 4)] + make_step(item));

    /// <summary>To be paid in gold and iron, or in gems.</summary>
    public static price class_up(item_record item) => with_gems(264 * item.item_class + 60 * make_step(item) - 60, 132 * item.item_class + 30 * make_step(item) - 30);

    /// <summary>To be paid in gold and iron, or in gems.</summary>
    public static price option_change(item_record item) => with_gems(176 * item.item_class + 40 * make_step(item) - 40, 88 * item.item_class + 20 * make_step(item) - 20);

    static price with_gems(int gold, int iron) => new(gold, iron, gold / 8 + iron / 4);
}
