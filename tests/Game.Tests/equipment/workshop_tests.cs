/*
 * Plays the workshop, where gear is levelled, starred, combined and given new options, by taps and
 * by direct calls of its methods. A test typically fills the purse with rich, puts items in the
 * bag with open_workshop, presses, and compares totals with stored strings. The bag is stored as
 * comma-separated tokens in slot order, and a spent item leaves an empty place between its
 * neighbours.
 */
using Engine;
using Game;

/// <summary>The workshop takes what it costs and gives what was paid for, in one step.</summary>
public sealed class workshop_tests : gear_test
{
    /// <summary>
    /// The item to work on lands in slot 1, which inven_click opens; the others follow from slot 2,
    /// so tests can tap them as inven_2, inven_3 and so on.
    /// </summary>
    void open_workshop(string item, params string[] others)
    {
        open("man_pistol", [item, .. others]);
        bag.inven_click(1);
        tap("item_view_pop/upgrade");
    }

    void rich(int gold = 0, int iron = 0, int stones = 0, int gems = 0)
    {
        game.gold_plus(gold);
        game.iron_plus(iron);
        game.stone_plus(stones);
        game.gem_plus(gems);
    }

    /// <summary>
    /// From 200 and 200 the first level leaves 112 gold and 156 iron, a price of 88 and 44; the
    /// second costs 96 and 48 and leaves 16 and 108.
    /// </summary>
    [Fact]
    public void a_level_costs_gold_and_iron_and_the_second_one_its_own_price()
    {
        rich(gold: 200, iron: 200);
        open_workshop(pack);
        tap("lvup_pop/upgrade");
        Assert.Equal("1S_pack_a_2_x", stored.bag);
        Assert.Equal((112, 156), (Settings.GetInt("GOLD_TOTAL"), Settings.GetInt("IRON_TOTAL")));

        run(1);
        tap("lvup_pop/upgrade");
        Assert.Equal((16, 108), (game.gold_total, game.iron_total));
        run(1);
        Assert.True(can_see("classup_pop"));                 // class C ends at level 3
    }

    /// <summary>
    /// Gold is there but no iron, so the iron price alone turns red, for less than a second, and
    /// neither gold nor item changes.
    /// </summary>
    [Fact]
    public void the_price_that_is_short_blinks()
    {
        rich(gold: 200);
        open_workshop(pack);
        Label gold = price("gold"), iron = price("iron");
        tap("lvup_pop/upgrade");
        Assert.Equal((game_manager.color_white, game_manager.color_red), (gold.Color, iron.Color));
        run(1);
        Assert.Equal(game_manager.color_white, iron.Color);
        Assert.Equal((200, pack), (game.gold_total, stored.bag));

        Label price(string money) => workshop.upgrade_pop.Find("lvup_pop")!.Find(money)!.Find("price")!.Get<Label>()!;
    }

    [Fact]
    public void a_star_is_paid_in_stones_once()
    {
        // The calls follow each other with no game time between, yet one payment of 5 stones is
        // taken, while the level in the token goes from 9 to 11.
        rich(stones: 20);
        open_workshop("5S_armo_e_9_x_0/a9/b9/c9/armoa/armob");
        workshop.star_up_click();
        workshop.star_up_click();
        workshop.lvup_click();
        Assert.Equal((15, "5S_armo_e_11_x_0/a9/b9/c9/armoa/armob"), (game.stone_total, stored.bag));
    }

    [Fact]
    public void two_things_make_a_better_one_even_if_the_player_leaves_at_once()
    {
        rich(gems: 100);
        open_workshop("1S_pack_a_3_x", pack, vest, $"1L{pack[2..]}", pack, pack);
        tap("combine");
        foreach (int slot in (int[])[2, 3, 4, 5, 6]) tap($"inven_{slot}");   // another kind, a locked one, and one too many
        tap("class_up_left_pop/gem");                        // asks
        Assert.Equal(100, game.gem_total);
        tap("class_up_left_pop/gem");
        Assert.Equal(34, Settings.GetInt("GEM_TOTAL"));
        // Slots 2 and 5 are spent and leave empty places, slots 3, 4 and 6 keep their items, and
        // slot 1 goes from class 1 level 3 to class 2 level 1 with one option. The price was 100 -
        // 34 = 66 gems.
        Assert.Matches(@"^2S_pack_a_1_x_0/[aceg]\d+,,2S_armo_b_2_x_0/a9,1L_pack_a_1_x,,1S_pack_a_1_x$", stored.bag);

        tap("upgrade_pop/close");                            // waits until it has been seen
        Assert.True(can_see("upgrade_pop"));
        run(4);
        tap("result/confirm_string");
        tap("upgrade_pop/close");
        Assert.False(can_see("upgrade_pop"));
        Assert.Equal(4, held.Length);
    }

    [Fact]
    public void the_second_of_two_quick_presses_pays_for_no_combination()
    {
        rich(gold: 50_000, iron: 50_000);
        open_workshop("1S_pack_a_3_x", pack, pack);
        tap("combine");
        tap("inven_2");
        // With the focus on inven_3 the first Enter picks the second material; the next one begins
        // 0.1 seconds later, too soon to be taken as a payment.
        Focus.LeadTo(Focus.Reachable.Single(static button => button.Object.Name == "inven_3"));
        strike(Key.Enter);
        strike(Key.Enter);
        run(1);
        Assert.Equal(50_000, game.gold_total);

        strike(Key.Enter);                                   // chosen again, and read this time
        run(1);
        strike(Key.Enter);
        Assert.True(game.gold_total < 50_000);
    }

    [Fact]
    public void only_the_option_that_was_changed_can_be_changed_again()
    {
        rich(gold: 5000, iron: 5000);
        open_workshop("3S_armo_a_1_x_0/a5/b5", "3S_armo_a_1_x_0/a9/b9", "3S_armo_b_1_x_0/a9/b9");
        tap("change_option");                                // which one?
        Assert.False(can_see("option_change_pop"));
        run(2);
        tap("option_2");
        tap("change_option");
        tap("option_change_pop/money");                      // no material
        run(2);
        Assert.Equal(5000, game.gold_total);

        tap("inven_2");
        tap("option_change_pop/money");
        Assert.Equal(5000 - 528, game.gold_total);
        // The number after x_ goes from 0 to 2 and records which option was changed; a5 stays and
        // the material in slot 2 is gone.
        Assert.Matches(@"^3S_armo_a_1_x_2/a5/[abcg]\d+,,3S_armo_b", stored.bag);

        run(2);
        workshop.upgrade_pop_close();
        // Asks for the first option, yet a5 is still there afterwards, and the armour of another
        // kind is spent as material.
        workshop.option_change_select(1);
        tap("change_option");
        tap("inven_3");
        tap("option_change_pop/money");
        Assert.Matches(@"^3S_armo_a_1_x_2/a5/[abcg]\d+$", stored.bag);
    }

    [Fact]
    public void worn_gear_grows_on_its_hunter_and_in_the_squad()
    {
        rich(gold: 100, iron: 100);
        // The hunter stands in squad slot 2 and in the stored list, so an upgrade that reached one
        // copy would leave the old weapon in the other.
        game.man_string[2] = $"girl_uzi*{uzi}";
        open($"man_pistol,girl_uzi*{uzi}");
        bag.equip_click("weap0");                            // the squad's row comes first
        tap("equip_item_view_pop_left/upgrade");
        tap("lvup_pop/upgrade");
        string grown = "girl_uzi*1S_weap/girl/uzi_a_2_x";
        Assert.Equal(($"{grown},man_pistol", grown), (stored.hunters, game.man_string[2]));
    }

    [Fact]
    public void nothing_moves_under_an_open_workshop()
    {
        // These methods are called directly, past the buttons, so they have to refuse by
        // themselves while the workshop is open.
        open_workshop(pack, vest);
        bag.inven_sort();
        bag.item_all_remove_broken_pop_open();
        bag.equip_click("man_0");
        bag.item_equip();
        Assert.Equal([pack, vest], held);
        Assert.False(can_see("player_view_pop") || can_see("item_all_remove_broken_pop"));
    }
}
