namespace Game;

/// <summary>What the workshop makes of an item. Chance is drawn by whoever calls.</summary>
public static class item_upgrade
{
    /// <summary>The next level; a star skips one, so that 9 is followed by 11.</summary>
    public static item_record levelled(item_record item) => item with { level = item.level + (item.next_step == upgrade_step.star ? 2 : 1) };

    /// <summary>The next class, at level 1 again.</summary>
    /// <param name="gained">The options that come with it, such as "b12" or "a9/packh".</param>
    public static item_record classed(item_record item, string gained) => item with
    {
        item_class = item.item_class + 1,
        level = 1,
        options = item.item_class < item_record.b_class ? $"0/{gained}" : $"{item.options}/{gained}",
    };

    /// <param name="number">1 to 3; from now on it is the only one that can be changed.</param>
    public static item_record changed(item_record item, int number, string option)
    {
        string[] options = item.options.Split('/');
        options[0] = number.ToString();
        options[number] = option;
        return item with { options = string.Join('/', options) };
    }

    /// <summary>Only whole option fields can be changed: a damaged one is left as it is.</summary>
    public static bool can_change(item_record item, int number) =>
        number >= 1 && number <= item.rolled_options && item.options.Split('/') is [_, ..] options && options.Length > number && int.TryParse(options[0], out _)
        && (item.changed_option == 0 || item.changed_option == number);

    /// <summary>Whether an item of the bag can be used up for another one: same class and kind, and not locked.</summary>
    public static bool is_material(item_record material, item_record item) =>
        material.item_class == item.item_class && material.kind == item.kind && !material.is_locked;
}
