/*
 * Plays through the bag as a player would: dressing hunters, taking gear off, sorting, selling,
 * breaking down and storing it. A test opens the bag with a text of hunters and a list of items,
 * acts by taps, keys or direct calls, and then compares what is held and what is stored. In the
 * stored text commas part hunters or slots, and stars part a hunter's name from the gear, weapon
 * before armour. An empty slot between two items keeps its comma, so positions can be checked too.
 * Slots count from 1 in taps and inven_click, but from 0 in inven_all_string_list.
 */
using Engine;
using Game;

/// <summary>Looking at gear, putting it on, and getting rid of it.</summary>
public sealed class bag_tests : gear_test
{
    [Fact]
    public void a_hunter_is_dressed_by_taps_and_the_old_gear_comes_back()
    {
        open($"man_pistol*{pistol},girl_uzi", vest, armour, pack);
        tap("inven_2");
        tap("equip");                                        // armour fits everybody: who shall wear it?
        tap("man_0");
        Assert.True(can_see("player_view_pop"));
        tap("equip");
        Assert.Equal([vest, pack], held);

        // The hunter is still in view, so one tap on equip is enough this time. The armour goes
        // into the slot the vest has left, and slot 2 stays empty.
        tap("inven_1");
        tap("equip");
        Assert.Equal([armour, pack], held);
        Assert.Equal(($"man_pistol*{pistol}*{vest},girl_uzi", $"{armour},,{pack}"), stored);
    }

    /// <summary>Nothing but the button says that the item is not yet put on.</summary>
    [Theory]
    [InlineData(armour, false)]
    [InlineData(pack, true)]
    [InlineData(pistol, false)]
    public void the_button_that_is_still_needed_lights_up_and_has_the_frame(string item, bool by_key)
    {
        open("man_pistol,girl_uzi", item);
        tap("inven_1");
        // Kept from before the first tap, to prove later that the frame has come to this same
        // button.
        Button equip = Focus.Reachable.Single(static button => button.Object.Name == "equip");
        tap("equip");
        // A pistol has only one hunter it fits and brings him up by itself; the other items wait
        // for a choice, and until then the button must stay dark.
        if (item != pistol)
        {
            Assert.False(lights);
            if (by_key)
            {
                Focus.LeadTo(Focus.Reachable.First(static button => button.Object.Name == "man_0"));
                strike(Key.Right);                           // the frame appears there
                strike(Key.Enter);
            }
            else tap("man_0");
        }
        Assert.True(lights && can_see("player_view_pop"));
        Assert.Equal([item], held);

        rest();
        // After taps no frame is shown, and the first arrow key only makes it appear. With keys it
        // is there already.
        if (!by_key) strike(Key.Right);
        Assert.Same(equip, Focus.Current);
        strike(Key.Enter);
        Assert.Empty(held);
    }

    /// <summary>
    /// True while any particle effect directly under the equip button is playing.
    /// </summary>
    bool lights => bag.item_view_pop.Find("equip")!.Children.Any(static child => child.Get<Particles>() is { IsPlaying: true });

    [Theory]
    [InlineData(2)]
    [InlineData(6)]
    public void the_hunters_begin_at_the_top_of_their_list_and_fill_it_before_it_scrolls(int count)
    {
        open(string.Join(',', hunter_kind.all.Take(count).Select(static kind => kind.name)));
        Element[] rows = Enumerable.Range(0, count).Select(row => Focus.Reachable.First(button => button.Object.Name == $"man_{row}")).ToArray<Element>();
        // The scroll view sits two levels above a row.
        ScrollView list = rows[0].Object.Parent!.Parent!.Get<ScrollView>()!;
        float top = list.Middle.Y + list.Size.Y / 2, height = rows[0].Size.Y / 2;
        // Y grows upwards, so this is the gap between the upper edge of the list and that of the
        // first row. The check after it takes the lower edge of each row, which shows that even
        // six fit without scrolling.
        Assert.InRange(top - rows[0].Middle.Y - height, 0, 10);
        Assert.All(rows, row => Assert.True(list.Contains(row.Middle - new System.Numerics.Vector2(0, height))));
    }

    [Fact]
    public void a_weapon_finds_its_hunter_and_nobody_else_can_take_it()
    {
        open($"man_pistol*{armour},girl_uzi*{vest}", pistol, uzi);
        tap("inven_1");
        foreach (bool closes in (bool[])[false, true])
        {
            // Another hunter's armour is looked at, while the weapon is still in the view.
            bag.equip_click("armo1");
            if (closes) tap("equip_item_view_pop_left/close");
            tap("equip");
            // The first tap on equip only turns the view from the second hunter to the pistol's
            // own, slot 0. Nothing is put on until the tap after the loop.
            Assert.Equal((0, true), (bag.click_man_slot, can_see("player_view_pop")));
        }
        tap("equip");
        Assert.Equal($"man_pistol*{pistol}*{armour},girl_uzi*{vest}", stored.hunters);

        // The first hunter is still in the view when the next weapon is tapped.
        tap("inven_2");
        Assert.True(can_see("item_view_pop") && !can_see("player_view_pop"));
        tap("equip");
        tap("equip");
        Assert.Equal($"man_pistol*{pistol}*{armour},girl_uzi*{uzi}*{vest}", stored.hunters);
    }

    [Fact]
    public void gear_is_taken_off_only_into_a_free_slot()
    {
        open($"man_pistol*{pistol}*{armour}", Enumerable.Repeat(pack, inven_script.inven_max_int).ToArray());
        bag.equip_click("armo0");
        tap("unequip");
        // With every slot taken, unequip changes nothing.
        Assert.Equal($"man_pistol*{pistol}*{armour}", stored.hunters);

        // Makes room in the fourth slot, the only place the armour can go.
        bag.inven_all_string_list[3] = "";
        bag.equip_click("pack0");                            // nothing there: the hunter comes back
        Assert.False(can_see("unequip"));
        bag.equip_click("armo0");
        tap("unequip");
        Assert.Equal($"man_pistol*{pistol}", stored.hunters);
        Assert.Equal(armour, stored.bag.Split(',')[3]);
    }

    [Fact]
    public void going_back_closes_one_view_at_a_time()
    {
        // The second character of an item is its state: N for new, which a look at it removes, and
        // L for locked.
        open($"man_pistol*{armour}", $"1N{pack[2..]}");
        bag.inven_click(1);
        Assert.Equal(pack, bag.inven_all_string_list[0]);    // not new any more
        bag.equip_click("armo0");
        // Each name is what should still be open after that step: first the gear of the hunter
        // closes, then the item, then the bag itself.
        foreach (string left in (string[])["item_view_pop", "canvas_inven", ""])
        {
            bag.inven_close();
            Assert.False(can_see("equip_item_view_pop_left"));
            Assert.Equal(left == "item_view_pop", can_see("item_view_pop"));
            Assert.Equal(left != "", bag.canvas_inven.Active);
        }
        Assert.Equal(states.home, game_manager.game_state);
    }

    [Fact]
    public void escape_and_enter_do_what_taps_do()
    {
        open("man_pistol,girl_uzi", pistol);
        bag.inven_click(1);
        strike(Key.Enter);                                   // finds the hunter
        strike(Key.Enter);                                   // puts it on
        Assert.Empty(held);
        strike(Key.Escape);
        Assert.False(can_see("player_view_pop"));
        strike(Key.Escape);
        Assert.Equal((false, states.home), (bag.canvas_inven.Active, game_manager.game_state));
    }

    [Fact]
    public void sorting_puts_the_best_gear_first_and_closes_the_view()
    {
        // The empty first slot shows that sorting also closes gaps. The click on slot 2 opens the
        // view which sorting has to close.
        open("man_pistol", "", pack, vest, "1L_weap/man/pistol_a_1_x");
        bag.inven_click(2);
        tap("sort");
        Assert.Equal([vest, pack, "1L_weap/man/pistol_a_1_x"], held);
        Assert.Equal(vest, bag.inven_all_string_list[0]);
        Assert.False(can_see("item_view_pop"));
    }

    [Fact]
    public void damaged_gear_is_dropped_and_the_bag_stays_open()
    {
        // The question mark stands where other items have a number, so this one cannot be read and
        // is left out.
        open("man_pistol", "1S_armo_a_?_x", pack);
        Assert.Equal([pack], held);
        Assert.True(bag.canvas_inven.Active);
    }

    // ---- getting rid of it

    [Fact]
    public void a_sale_pays_at_once_and_only_once()
    {
        open("man_pistol", pack, vest);
        bag.inven_click(1);
        tap("item_view_pop/sell");
        tap("item_delete_pop/sell");
        // The gold is in the settings as well as in the game right after the tap, before any time
        // has run.
        Assert.Equal((65, 65), (game.gold_total, Settings.GetInt("GOLD_TOTAL")));
        Assert.Equal($",{vest}", stored.bag);

        // Calls the sale again although its item is gone, as a second tap might; the gold must
        // stay at 65.
        bag.item_delete_sell_click("sell");
        Assert.Equal(65, game.gold_total);
        // The shown figure gets three seconds to arrive at the total.
        run(3);
        Assert.Equal("65", game.gold_text.Text);
    }

    [Fact]
    public void locked_gear_stays()
    {
        open("man_pistol", pack);
        tap("inven_1");
        tap("item_view_pop/lock");
        // While the item is locked, sell does not even ask for confirmation.
        tap("item_view_pop/sell");
        Assert.False(can_see("item_delete_pop"));
        Assert.Equal("1L_pack_a_1_x", stored.bag);

        tap("item_view_pop/lock");
        Assert.Equal(pack, stored.bag);
    }

    [Fact]
    public void whole_classes_go_together()
    {
        const string s_armour = "4S_armo_a_1_x_0/a9/b9/c9/armoa", ss_armour = "5S_armo_a_1_x_0/a9/b9/c9/armoa/armob";
        open("man_pistol", pack, s_armour, $"1L{pack[2..]}", ss_armour, vest);
        tap("sell_all");
        // Each tap adds a class to the choice, and the order c, ss, s makes no difference to the
        // result.
        foreach (string grade in (string[])["c", "ss", "s"]) tap($"item_all_remove_broken_pop/window/{grade}");
        tap("item_all_remove_broken_pop/window/stone");      // S and SS only
        Assert.Equal([pack, $"1L{pack[2..]}", vest], held);
        // The two armours bring three stones together, while the plain pack stays although its
        // class is chosen too.
        Assert.Equal(3, game.stone_total);
        Assert.Equal((0, 0), (game.gold_total, game.iron_total));

        tap("item_all_remove_broken_pop/window/broken");
        // The choice still holds for the second button. The locked pack is spared, and the vest is
        // of a class that was not chosen.
        Assert.Equal([$"1L{pack[2..]}", vest], held);
        Assert.Equal(32, game.iron_total);
    }

    /// <summary>
    /// Two s in a row are taken as one ss before a single s is considered, so sss gives ss and s.
    /// In csbss the first s stands alone because a b follows.
    /// </summary>
    [Theory]
    [InlineData("", "")]
    [InlineData("ss", "ss")]
    [InlineData("sss", "ss s")]
    [InlineData("csbss", "c s b ss")]
    public void the_stored_classes_are_read_from_the_left(string stored, string grades) => Assert.Equal(grades, string.Join(' ', bulk_sale.grades_of(stored)));

    // ---- hunters

    [Fact]
    public void list_and_squad_agree_after_the_bag_was_opened()
    {
        (game.man_string[1], game.man_string[3]) = ($"girl_uzi*{uzi}", "man_pistol");
        // The squad knows less than the list here: its girl_uzi lacks the pack and its man_pistol
        // the armour. The list also holds an entry without a name and man_roket twice.
        open($"man_pistol*{armour},man_roket,girl_uzi*{uzi}*{pack},*{vest}*{pack},man_roket*{pistol}");
        // Squad members come first, in squad order and with the gear from the list. The second
        // man_roket is dropped, and his pistol goes to the bag with the nameless gear.
        Assert.Equal([$"girl_uzi*{uzi}*{pack}", $"man_pistol*{armour}", "man_roket"], bag.hunter_string_split);
        Assert.Equal(bag.hunter_string_split[..2], new[] { game.man_string[1], game.man_string[3] });
        Assert.Equal([vest, pack, pistol], held);            // nobody's gear
    }

    [Fact]
    public void gear_of_nobody_waits_until_the_bag_has_room()
    {
        string[] full = Enumerable.Repeat(pack, inven_script.inven_max_int).ToArray();
        open($"man_pistol,*{vest}*{armour}", full);
        Assert.Equal($"man_pistol,*{vest}*{armour}", stored.hunters);

        // One free slot takes one item: the vest moves in, and the armour keeps waiting in the
        // nameless entry.
        full[7] = "";
        open(game_manager.hunter_get_string, full);
        Assert.Equal(($"man_pistol,*{armour}", vest), (stored.hunters, bag.inven_all_string_list[7]));
    }

    [Fact]
    public void a_bag_that_has_become_smaller_forgets_nothing()
    {
        game_manager.shop_inven_get_int = 1;
        // The size follows shop_inven_get_int only when inven_max_set is called, so each change of
        // it needs this call.
        bag.inven_max_set();
        // Slot 60 lies beyond the smaller bag, so the vest is out of reach while the bag is small
        // and must survive the text being rebuilt.
        bag.inven_all_string_list[60] = vest;
        bag.inven_string_remake();
        game_manager.shop_inven_get_int = 0;
        bag.inven_max_set();
        bag.item_insert(pack);
        bag.inven_string_remake();
        game_manager.shop_inven_get_int = 1;
        bag.inven_max_set();
        Assert.Equal((pack, vest), (bag.inven_all_string_list[0], bag.inven_all_string_list[60]));
    }

    // ---- storage

    [Fact]
    public void gear_moves_between_bag_and_storage()
    {
        open("man_pistol", pack, vest);
        bag.inven_shut();
        game.ui_manager_ui_script.canvas_open("storage");
        tap("inven_1");
        tap("storage_3");
        tap("inven_2");
        tap("storage_3");                                    // they change places
        // The pack went to storage slot 3 first, then the vest took its place and sent it back to
        // the vest's old slot, the second. Empty slots at the end are not stored.
        Assert.Equal(("," + pack, ",," + vest), (stored.bag, Settings.GetString("STORAGE_STRING")));

        tap("storage_3");
        tap("out");
        // The vest comes out into the first free slot of the bag, ahead of the pack.
        Assert.Equal([vest, pack], held);

        tap("all_in");
        run(1);
        // Everything moves over in bag order and fills the storage from its first slot.
        Assert.Equal(("", $"{vest},{pack}"), (stored.bag, Settings.GetString("STORAGE_STRING")));
        storage.storage_close();
        Assert.False(bag.canvas_inven.Active || storage.canvas_storage_obj.Active);
        Assert.Equal(states.home, game_manager.game_state);
    }
}
