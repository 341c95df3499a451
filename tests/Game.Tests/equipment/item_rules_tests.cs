/*
 * Checks the rules for gear on plain text records, with no game running. An item's text is parsed
 * into an item_record, which item_prices and item_upgrade take as input; upgrades hand back
 * another record, compared through its text. The last tests turn to the records around an item:
 * what a hunter wears, and the comma-separated slots of a bag. Since these texts are also the
 * saved form, parsing and writing must give back the same characters.
 */
using Game;

/// <summary>What gear is, what it costs and what the workshop makes of it.</summary>
public class item_rules_tests
{
    /// <summary>
    /// The class sets the highest level of a step: 3, 4, 7 and 9 for classes 1, 2, 4 and 5. In
    /// class 5 the level number also holds the stars: 23 is two stars and step level 3, and each
    /// star is worth 5, so the bonus is 10. A full step leads to the next class, or in class 5 to a
    /// star, until 59 leaves nothing to raise.
    /// </summary>
    [Theory]
    [InlineData("1N_weap/man/pistol_a_1_x", "man_pistol", 3, 1, 0, 0, upgrade_step.level)]
    [InlineData("1S_armo_c_3_x", "", 3, 3, 0, 0, upgrade_step.item_class)]
    [InlineData("2L_pack_e_4_x_1/a9", "", 4, 4, 0, 0, upgrade_step.item_class)]
    [InlineData("4S_weap/robot/submachinegun_b_6_x_0/b9/b9/b9/skill", "robot_submachinegun", 7, 6, 0, 0, upgrade_step.level)]
    [InlineData("5S_armo_a_9_x_0/a9/a9/a9/armoa/armob", "", 9, 9, 0, 0, upgrade_step.star)]
    [InlineData("5S_armo_a_23_x_0/a9/a9/a9/armoa/armob", "", 9, 3, 2, 10, upgrade_step.level)]
    [InlineData("5S_armo_a_49_x_0/a9/a9/a9/armoa/armob", "", 9, 9, 4, 20, upgrade_step.star)]
    [InlineData("5S_armo_a_59_x_0/a9/a9/a9/armoa/armob", "", 9, 9, 5, 25, upgrade_step.none)]
    public void a_record_tells_what_an_item_is(string text, string owner, int max_level, int step_level, int stars, int star_bonus, upgrade_step next)
    {
        item_record item = item_record.parse(text);
        Assert.Equal((owner, max_level, step_level, stars, star_bonus, next), (item.owner, item.max_level, item.step_level, item.stars, item.star_bonus, item.next_step));
        Assert.Equal(text, item.ToString());
    }

    /// <summary>
    /// One fault per row: class not a number, letter after it missing, unknown kind, level not a
    /// number, parts missing. The empty text fails as well, and try_parse reports them by its
    /// result, without an exception.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("xN_armo_a_1_x")]
    [InlineData("1_armo_a_1_x")]
    [InlineData("1S_hat_a_1_x")]
    [InlineData("1S_armo_a_?_x")]
    [InlineData("1S_armo")]
    public void a_damaged_record_is_noticed(string text) => Assert.False(item_record.try_parse(text, out _));

    /// <summary>
    /// Without a bonus, gold is twice the iron plus the class: 2 * 129 + 3 = 261. A bonus of 1 adds
    /// 5 % to both, with the fraction dropped: 261 becomes 274 and 129 becomes 135.
    /// </summary>
    [Theory]
    [InlineData("1S_pack_a_1_x", 0, 65, 32, 0)]
    [InlineData("3S_weap/man/pistol_b_4_x_0/b9/b9", 0, 261, 129, 0)]
    [InlineData("3S_weap/man/pistol_b_4_x_0/b9/b9", 1, 274, 135, 0)]
    [InlineData("5S_armo_e_23_x_0/a9/a9/a9/armoa/armoa", 0, 1009, 502, 7)]
    [InlineData("4S_weap/man/pistol_c_1_x_0/b9/b9/b9/skill", 0, 284, 140, 3)]
    [InlineData("4S_armo_b_1_x_0/a9/a9/a9/armoa", 0, 260, 128, 1)]
    [InlineData("5S_armo_a_10_x_0/a9/a9/a9/armoa/armoa", 0, 595, 295, 2)]
    [InlineData("5S_armo_a_51_x_0/a9/a9/a9/armoa/armoa", 0, 1825, 910, 15)]
    public void gear_brings_money(string item, int bonus, int gold, int iron, int stones) =>
        Assert.Equal(new price(gold, iron, stones: stones), item_prices.sale(item_record.parse(item), bonus, bonus));

    /// <summary>
    /// Each step of discount takes off 5 %, so 2760 falls to 2622 and then 2484. Fractions go
    /// against the player: 88 less 10 % would be 79.2 and costs 80.
    /// </summary>
    [Theory]
    [InlineData("1S_weap/man/pistol_a_1_x", 0, 88, 44)]
    [InlineData("1S_weap/man/pistol_a_1_x", 2, 80, 40)]
    [InlineData("5S_weap/man/pistol_c_58_x_0/b9", 0, 2760, 1380)]
    [InlineData("5S_weap/man/pistol_c_58_x_0/b9", 1, 2622, 1311)]
    [InlineData("5S_weap/man/pistol_c_58_x_0/b9", 2, 2484, 1242)]
    public void a_level_costs_more_the_better_the_item(string item, int discount, int gold, int iron) =>
        Assert.Equal(new price(gold, iron), item_prices.level_up(item_record.parse(item), discount));

    [Fact]
    public void stars_classes_and_options_have_their_price()
    {
        // From no star to four the price climbs by 12 stones, three for each star on average.
        Assert.Equal(5, item_prices.star_up(item_record.parse("5S_armo_e_9_x_0/a9")).stones);
        Assert.Equal(17, item_prices.star_up(item_record.parse("5S_armo_e_49_x_0/a9")).stones);
        Assert.Equal(new price(264, 132, 66), item_prices.class_up(item_record.parse("1S_armo_a_3_x")));
        // The third amount is 146 and not 147, so it can't be had by simply halving the second.
        Assert.Equal(new price(588, 294, 146), item_prices.class_up(item_record.parse("2S_armo_c_4_x_0/a9")));
        Assert.Equal(new price(1176, 588, 294), item_prices.class_up(item_record.parse("4S_weap/man/pistol_c_7_x_0/b9")));
        // For the same item a changed option costs two thirds of the next class: 784 against 1176
        // gold.
        Assert.Equal(new price(784, 392, 196), item_prices.option_change(item_record.parse("4S_weap/man/pistol_c_7_x_0/b9")));
        Assert.Equal(new price(528, 264, 132), item_prices.option_change(item_record.parse("3S_weap/man/pistol_a_7_x_0/b9/b9")));
    }

    [Fact]
    public void the_workshop_raises_levels_and_classes()
    {
        // The step from 9 to the first star skips 10 and lands on 11, which reads as one star and
        // step level 1.
        Assert.Equal("5S_armo_a_11_x_0/a9", item_upgrade.levelled(item_record.parse("5S_armo_a_9_x_0/a9")).ToString());
        Assert.Equal("5L_armo_a_12_x_0/a9", item_upgrade.levelled(item_record.parse("5L_armo_a_11_x_0/a9")).ToString());
        // A new class starts again at level 1 and brings one more option. An item that had none
        // also gets the leading 0, which says that no option has been changed yet.
        Assert.Equal("2S_armo_c_1_x_0/g27", item_upgrade.classed(item_record.parse("1S_armo_c_3_x"), "g27").ToString());
        // The 2 before the options survives the new class, so an upgrade doesn't free another
        // option for changing.
        Assert.Equal("5L_pack_a_1_x_2/a9/a8/a7/packa/packb", item_upgrade.classed(item_record.parse("4L_pack_a_7_x_2/a9/a8/a7/packa"), "packb").ToString());
    }

    /// <summary>
    /// The number before the options names the one already changed, 0 for none. Once it is 2, only
    /// option 2 may be changed again. Number 4 is refused although the item has a fourth option,
    /// because that one is a special and not a rolled one.
    /// </summary>
    [Theory]
    [InlineData("2S_armo_a_1_x_0/a9", 1, true)]
    [InlineData("2S_armo_a_1_x_0/a9", 2, false)]
    [InlineData("5S_armo_a_1_x_2/a9/b8/c7/armoa/armob", 2, true)]
    [InlineData("5S_armo_a_1_x_2/a9/b8/c7/armoa/armob", 1, false)]
    [InlineData("5S_armo_a_1_x_0/a9/b8/c7/armoa/armob", 4, false)]
    [InlineData("1S_armo_a_1_x", 1, false)]
    [InlineData("3S_armo_a_1_x_a9/b8", 1, false)]           // damaged: which one has been changed is lost
    public void only_one_option_of_an_item_changes_for_ever(string text, int number, bool changes)
    {
        item_record item = item_record.parse(text);
        Assert.Equal(changes, item_upgrade.can_change(item, number));
        if (!changes) return;

        item_record changed = item_upgrade.changed(item, number, "g20");
        // Splitting the options puts the leading number at index 0, so the rolled options count
        // from 1, just like the number passed in.
        Assert.Equal((number, "g20"), (changed.changed_option, changed.options.Split('/')[number]));
    }

    /// <summary>
    /// Level, make and weapon type don't matter: a uzi of make c at level 2 serves a pistol of make
    /// a at level 3. Class and kind must agree, and the letter L rules an item out.
    /// </summary>
    [Theory]
    [InlineData("1S_weap/girl/uzi_c_2_x", true)]            // whoever carries it
    [InlineData("1L_weap/man/pistol_a_1_x", false)]
    [InlineData("2S_weap/man/pistol_a_1_x_0/b9", false)]
    [InlineData("1S_armo_a_1_x", false)]
    public void only_free_gear_of_the_same_class_and_kind_is_material(string material, bool fits) =>
        Assert.Equal(fits, item_upgrade.is_material(item_record.parse(material), item_record.parse("1S_weap/man/pistol_a_3_x")));

    /// <summary>
    /// The result is in the order weap, armo, pack whatever the order before, and an empty item
    /// takes the slot's gear off without leaving an empty part behind.
    /// </summary>
    [Theory]
    [InlineData("girl_uzi*P_pack*A_armo", "weap", "W_weap", "girl_uzi*W_weap*A_armo*P_pack")]
    [InlineData("girl_uzi", "pack", "P_pack", "girl_uzi*P_pack")]
    [InlineData("girl_uzi*W_weap*A_armo*P_pack", "armo", "B_armo", "girl_uzi*W_weap*B_armo*P_pack")]
    [InlineData("girl_uzi*W_weap*A_armo*P_pack", "weap", "", "girl_uzi*A_armo*P_pack")]
    public void a_hunter_wears_one_item_of_each_kind(string hunter, string slot, string item, string after) =>
        Assert.Equal(after, hunter_record.parse(hunter).wearing(slot, item).ToString());

    [Fact]
    public void slots_keep_their_gaps_and_what_does_not_fit()
    {
        List<string> slots = [];
        // Only three entries fit, so the rest is returned and must be handed to stored again, or
        // the items past the last slot would be lost on saving.
        string beyond = slot_list.fill(slots, "A,,B,C,,D", 3);
        Assert.Equal(["A", "", "B"], slots);
        slots[0] = slots[2] = "";
        // The emptied slots still write their commas, so C stays the fourth entry and D the sixth.
        Assert.Equal(",,,C,,D", slot_list.stored(slots, beyond));

        Assert.Equal("", slot_list.fill(slots, "", 2));
        Assert.Equal("", slot_list.stored(slots, ""));
    }
}
