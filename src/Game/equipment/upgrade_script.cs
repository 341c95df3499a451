/*
 * Supplies the rules for gear to the workshop. upgrade_pop_open starts the work, and the base
 * class then calls the overrides for prices, previews and results. Things travel as strings: an
 * override parses one into an item_record, lets item_upgrade, item_prices or item_manager decide,
 * and turns a changed record back into a string. Only write_back puts a result into the bag or
 * onto the hunter.
 */
namespace Game;

/// <summary>The workshop for gear.</summary>
public sealed partial class upgrade_script : workshop_script
{
    inven_script bag => game.inven_manager_inven_script;

    /// <param name="slot">Slot of the bag, or row of the hunter who wears it.</param>
    /// <param name="where">"inven" or "man_slot".</param>
    public void upgrade_pop_open(string item_string, int slot, string where) => open(item_string, slot, is_in_bag: where == "inven");

    protected override item_grid grid => bag.grid;
    protected override List<string> slots => bag.inven_all_string_list;

    protected override item_facts facts_of(string item) => item_facts.of(item)!;
    protected override upgrade_step next_step(string item) => item_record.parse(item).next_step;
    /// <summary>
    /// Raises a copy of the record and reads the power from its facts, so asking changes nothing
    /// that is stored.
    /// </summary>
    protected override string next_power(string item) => item_facts.of(item_upgrade.levelled(item_record.parse(item)).ToString())!.power;

    /// <summary>
    /// Works on a made-up record one class higher, at level 1 and with options "0". item_power_set
    /// leaves its answer in the bag's item_view_power_int, so it has to be called before that is
    /// read, and what stood there is overwritten.
    /// </summary>
    protected override (string power, int max_level) next_class(string item)
    {
        item_record now = item_record.parse(item), next = now with { item_class = now.item_class + 1, level = 1, options = "0" };
        bag.item_power_set(next.ToString());
        return (bag.item_view_power_int.ToString(), next.max_level);
    }

    protected override price level_price(string item) => item_prices.level_up(item_record.parse(item), achieve_script.item_upgrade_int);
    protected override price star_price(string item) => item_prices.star_up(item_record.parse(item));
    protected override price class_price(string item) => item_prices.class_up(item_record.parse(item));
    protected override price option_price(string item) => item_prices.option_change(item_record.parse(item));

    /// <summary>
    /// Serves both levels and stars: the base class calls it from lvup_click and from
    /// star_up_click.
    /// </summary>
    protected override string levelled(string item) => item_upgrade.levelled(item_record.parse(item)).ToString();

    /// <summary>
    /// The options are drawn for the class being reached, not the present one: a thing of class 2
    /// asks options_gained for class 3. Two calls may therefore differ, which is why previews use
    /// next_class instead.
    /// </summary>
    protected override string classed(string item)
    {
        item_record record = item_record.parse(item);
        return item_upgrade.classed(record, item_manager.options_gained(record.item_class + 1, record.kind)).ToString();
    }

    protected override string option_changed(string item, int number)
    {
        item_record record = item_record.parse(item);
        return item_upgrade.changed(record, number, item_manager.new_option(record.kind)).ToString();
    }

    protected override int rolled_options(string item) => item_record.parse(item).rolled_options;
    protected override bool can_change(string item, int number) => item_upgrade.can_change(item_record.parse(item), number);

    /// <summary>
    /// Any kind but "armo" and "pack" gets the last list. Its cast to string[] gives the switch a
    /// type, which bare collection expressions lack.
    /// </summary>
    protected override string possible_options(string item) => string.Join(", ", item_record.parse(item).kind switch
    {
        "armo" => [texts.string_atk, texts.string_hp, texts.string_def, texts.string_avoid_rate],
        "pack" => [texts.string_hp, texts.string_def, texts.string_cri_atk, texts.string_avoid_rate],
        _ => (string[])[texts.string_atk, texts.string_cri_rate, texts.string_cri_atk, texts.string_atk_speed],
    });

    protected override bool is_material(string material, string item) => item_upgrade.is_material(item_record.parse(material), item_record.parse(item));

    /// <summary>
    /// Runs inside the joint save of change, after the material slots have been emptied. A worn
    /// thing has no slot in the bag, so worn_change gets the old and the new string.
    /// </summary>
    protected override void write_back(string before, string after)
    {
        if (is_in_bag) slots[select_item_slot_int] = after;
        else bag.worn_change(select_item_slot_int, before, after);
        // Has to follow the slot changes, so that the emptied materials and the new string are
        // both taken in.
        bag.inven_string_remake();
    }

    /// <summary>
    /// The hunter's row is drawn again only for a worn thing; for one in the bag
    /// select_item_slot_int is a bag slot, not a row.
    /// </summary>
    protected override void surroundings_show()
    {
        bag.inven_set();
        if (!is_in_bag) bag.man_slot_set(select_item_slot_int);
    }
}
