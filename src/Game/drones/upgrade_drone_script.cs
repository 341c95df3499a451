/*
 * Answers the questions that the shared workshop_script asks about an item, here always a drone. A
 * drone is held as a string: the overrides parse it into a drone_record, read facts or prices from
 * it, and turn a changed record back into a string. No parsed record is kept between calls, so the
 * string alone carries the drone's state. A visit begins with upgrade_pop_open, which tells the
 * base whether the bag or the equipped drone is meant, and write_back stores the result on that
 * side.
 */
namespace Game;

/// <summary>The workshop for drones.</summary>
public sealed partial class upgrade_drone_script : workshop_script
{
    drone_script drones => game.drone_manager_drone_script;

    /// <param name="slot">Slot of the list; any number for the equipped drone.</param>
    /// <param name="where">"inven" or "equip".</param>
    public void upgrade_pop_open(string drone_item_string, int slot, string where) => open(drone_item_string, slot, is_in_bag: where == "inven");

    public void upgrade_drone_pop_close() => upgrade_pop_close();

    protected override item_grid grid => drones.grid;
    protected override List<string> slots => drones.drone_all_string_list;

    protected override item_facts facts_of(string item) => drone_facts.of(item);
    protected override upgrade_step next_step(string item) => drone_record.parse(item).next_step;
    protected override string next_power(string item) => drone_facts.of(drone_record.parse(item).levelled.ToString()).power;

    protected override (string power, int max_level) next_class(string item)
    {
        // The preview is one grade up at level 1: a drone of grade 3, level 12 is shown with the
        // power and level limit of grade 4, level 1. The with expression makes a copy, so now
        // keeps its values.
        drone_record now = drone_record.parse(item), next = now with { grade = now.grade + 1, level = 1 };
        return (drone_facts.of(next.ToString()).power, next.max_level);
    }

    protected override price level_price(string item) => drone_prices.level_up(drone_record.parse(item), achieve_script.drone_upgrade_int);
    protected override price star_price(string item) => drone_prices.star_up(drone_record.parse(item));
    protected override price class_price(string item) => drone_prices.class_up(drone_record.parse(item));
    protected override price option_price(string item) => drone_prices.option_change(drone_record.parse(item));

    protected override string levelled(string item) => drone_record.parse(item).levelled.ToString();
    protected override string classed(string item) => drone_record.parse(item).classed().ToString();
    protected override string option_changed(string item, int number) => drone_record.parse(item).option_changed(number).ToString();
    protected override int rolled_options(string item) => drone_record.parse(item).rolled.Count();
    protected override bool can_change(string item, int number) => drone_record.parse(item).can_change(number);

    protected override string possible_options(string item) => string.Join(", ",
        texts.string_atk, texts.string_hp, texts.string_def, texts.string_cri_rate, texts.string_cri_atk, texts.string_atk_speed, texts.string_avoid_rate);

    protected override bool is_material(string material, string item)
    {
        drone_record drone = drone_record.parse(material);
        // A locked drone is refused whatever its grade, and a grade 2 drone takes grade 2 material
        // only, neither lower nor higher.
        return !drone.is_locked && drone.grade == drone_record.parse(item).grade;
    }

    protected override void write_back(string before, string after)
    {
        // Replaces the entry by index, so the order of the list must not change between choosing
        // the slot and this call.
        if (is_in_bag) slots[select_item_slot_int] = after;
        else
        {
            drone_equip_string = after;
            drones.drone_chk(after);
            StartRoutine(drones.drone_achieve_chk_corou());
        }
        // Needed after both branches, and last, so that it works on the string just stored.
        drones.drone_string_remake();
    }

    protected override void surroundings_show()
    {
        drones.drone_inven_set();
        drones.drone_equip_view_set();
    }
}
