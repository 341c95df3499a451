/*
 * Drops things near or far from the leader, lets the simulation run and looks at what is still
 * lying and what the totals have become. Pickups live in a fixed list of scene objects that are
 * used again, so a test holds on to an object and reads its Name and Active later. The constructor
 * enters a battle with two hunters and sets luck, mode, zone and money to known values. Times
 * passed to run matter: a drop first falls and can be taken only afterwards.
 */
using Engine;
using Game;

/// <summary>What falls to the ground, who gets it, and what it brings.</summary>
public class pickup_tests : battle_test
{
    /// <summary>
    /// Far enough for a pickup to stay where it is until a test moves the leader, unless something
    /// else fetches it.
    /// </summary>
    const float out_of_reach = 700;                          // from the leader

    static item_manager items => item_manager.item_manager_sington;

    /// <summary>
    /// Luck, mode, zone and the two flags are static and would carry over from an earlier test.
    /// Each total is brought to zero by adding its own negative, so the tests can compare plain
    /// amounts.
    /// </summary>
    public pickup_tests()
    {
        enter("man_pistol", "girl_uzi");
        items.item_all_hide();
        items.item_drop_man_now_chk();
        (supply_script.magic_item_chance, ui_script.hard_mode_int, game_manager.zone_now_int) = (0, 1, 1);
        achieve_script.magnet_bool = team_lvup_script.item_force_get_bool = false;
        game.iron_plus(-game.iron_total);
        game.gold_plus(-game.gold_total);
        game.dna_plus(-game.dna_total);
    }

    SceneObject drop(string what, float beside = 0)
    {
        items.item_drop(what, game.man_1_obj.X + beside, game.man_1_obj.Y, game.man_1_obj.Y);
        // item_drop leaves the index of the object it used in item_select_int. It has to be read
        // before the next drop changes it.
        return items.item_obj_list[items.item_select_int];
    }

    string[] lying => items.item_obj_list.Where(pickup => pickup.Active).Select(pickup => pickup.Name).ToArray();

    [Theory]
    [InlineData("gold", 1, 0, 0, 0)]
    [InlineData("iron_box", 0, 1, 0, 0)]
    [InlineData("dna", 0, 0, 1, 0)]
    [InlineData("supply_0_pp_ad", 0, 0, 0, 1)]
    public void money_counts_when_it_reaches_the_leader(string what, int gold, int iron, int dna, int points)
    {
        // Unlike the money, the points aren't set to zero beforehand, so only their difference
        // counts.
        int points_before = game.power_point_now;
        SceneObject pickup = drop(what);
        run(0.9);
        Assert.True(pickup.Active);                          // still falls or lies there

        run(1.6);
        Assert.False(pickup.Active);
        Assert.Equal((gold, iron, dna, points), (game.gold_total, game.iron_total, game.dna_total, game.power_point_now - points_before));
    }

    [Fact]
    public void a_pickup_waits_for_the_leader_and_a_pause_holds_it_in_the_air()
    {
        SceneObject pickup = drop("gold", out_of_reach);
        run(0.2);
        float height = pickup.Y;
        // With the scale at 0 a further second must not move the pickup, although it was stopped
        // in mid-fall.
        Time.Scale = 0;
        run(1);
        Assert.Equal(height, pickup.Y);

        Time.Scale = 1;
        run(4);
        Assert.True(pickup.Active);
        Assert.InRange(pickup.Y, game.man_1_obj.Y - 130, game.man_1_obj.Y);

        // Time alone brought nothing in; putting the leader on the spot is what earns the gold.
        game.man_1_obj.X = pickup.X;
        run(1);
        Assert.Equal(1, game.gold_total);
    }

    [Fact]
    public void loot_falls_toward_the_squad_and_every_name_can_be_read()
    {
        for (int i = 0; i < 8; i++) drop(i % 2 == 0 ? "item_s" : "item_a", out_of_reach);
        run(2);
        Label[] names = items.item_Text_list.Where(name => name.Object.ActiveInHierarchy).ToArray();
        Assert.InRange(names.Length, 4, 8);                  // the nearest may have been taken
        // Dropped 700 away, the loot must land on average between 150 and 600 from the leader:
        // clearly nearer, but not on top of the squad.
        Assert.InRange(names.Average(name => name.Object.WorldPosition.X) - game.man_1_obj.X, 150, out_of_reach - 100);
        // Two names may share a height only if their centres are at least half of both widths
        // apart, less 1 for rounding. Widths of 100 and 80 need a distance of 89. From 18 apart in
        // height, the sideways distance no longer matters.
        foreach (Label name in names)
            Assert.DoesNotContain(names, other => other != name && Math.Abs(other.Object.WorldPosition.Y - name.Object.WorldPosition.Y) < 18
                && Math.Abs(other.Object.WorldPosition.X - name.Object.WorldPosition.X) < (other.TextSize.X + name.TextSize.X) / 2 - 1);
    }

    [Fact]
    public void a_full_bag_refuses_gear_until_there_is_room_and_the_leader_comes_again()
    {
        inven_script bag = game.inven_manager_inven_script;
        for (int slot = 0; slot < bag.inven_all_string_list.Count; slot++) bag.inven_all_string_list[slot] = "1S_armo_a_1_x";
        // The list was written directly, so the bag has to count again before it knows that it is
        // full. The same holds after slot 5 is emptied.
        bag.inven_item_all_count();
        SceneObject pickup = drop("item_b");
        string item = pickup.Name;
        run(2);
        Assert.True(pickup.Active);
        Assert.True(bag.player_text_obj.Active);

        bag.inven_all_string_list[5] = "";
        bag.inven_item_all_count();
        float place = game.man_1_obj.X;
        // The leader goes away and comes back because a refused pickup is tried again on a new
        // approach; the short run lets the game notice that he has left.
        game.man_1_obj.X += out_of_reach;
        run(0.2);
        game.man_1_obj.X = place;
        run(1);
        Assert.False(pickup.Active);
        // The item goes into the gap and not to the end, and with that the bag has no free slot
        // again.
        Assert.Equal(item, bag.inven_all_string_list[5]);
        Assert.False(inven_script.empty_inven_chk_bool);
    }

    [Fact]
    public void the_bag_comes_back_from_the_save_with_its_gaps()
    {
        inven_script bag = game.inven_manager_inven_script;
        bag.inven_all_string_list[0] = bag.inven_all_string_list[2] = "1S_pack_a_1_x";
        // Writes the slots to the save that start reads again. Without this call the two packs
        // would exist only in the list.
        bag.inven_string_remake();
        start();

        Assert.Equal(["1S_pack_a_1_x", "", "1S_pack_a_1_x", ""], game.inven_manager_inven_script.inven_all_string_list.Take(4));
        Assert.Equal(2, inven_script.inven_item_count);
    }

    [Fact]
    public void auto_play_takes_what_lands_after_the_fight_and_leaves_what_lay_there()
    {
        map_script.auto_on_off_bool = true;
        // Both fall equally far away, yet only the power_up is fetched during the fight.
        SceneObject early = drop("gold", -out_of_reach), point = drop("power_up", -out_of_reach);      // the squad walks the other way
        run(2.5);
        Assert.True(early.Active);
        Assert.False(point.Active);

        // The flag must be set before the iron drops: what lands from then on is collected, while
        // the earlier gold stays.
        ui_script.battle_clear_bool = true;
        drop("iron", -out_of_reach);
        run(3);
        Assert.Equal(["gold"], lying);
    }

    [Fact]
    public void the_oldest_pickup_makes_room_for_the_newest()
    {
        SceneObject first = drop("gold", out_of_reach);
        // One drop more than there are objects: the last iron takes over the object of the first
        // gold. That gold isn't lost but credited, which is why the total is 1 although the leader
        // never came near.
        for (int i = 0; i < items.item_obj_list.Count; i++) drop("iron", out_of_reach);
        run(3);
        Assert.Equal(("iron", 1), (first.Name, game.gold_total));
        Assert.Equal(items.item_obj_list.Count, lying.Length);

        items.item_all_hide();
        run(1);
        Assert.Empty(lying);
    }

    /// <summary>
    /// From a chance of 100 on luck is certain, so twenty drops can be compared exactly. The class
    /// stops at 4 even for item_s with a chance of 200 in mode 2.
    /// </summary>
    [Theory]
    [InlineData("item_c", 0, 1, '1')]
    [InlineData("item_c", 0, 2, '2')]                        // hard runs
    [InlineData("item_c", 100, 1, '2')]                      // luck: one class, never two
    [InlineData("item_b", 100, 2, '3')]
    [InlineData("item_a", 200, 1, '4')]
    [InlineData("item_s", 200, 2, '4')]
    public void luck_and_hard_runs_make_gear_better(string what, int chance, int mode, char item_class)
    {
        (supply_script.magic_item_chance, ui_script.hard_mode_int) = (chance, mode);
        // A dropped item's Name is its record, so the first character is the class.
        for (int i = 0; i < 20; i++) Assert.Equal(item_class, drop(what, out_of_reach).Name[0]);
    }

    /// <summary>Light over an area that flickers faster is dangerous for some players.</summary>
    [Fact]
    public void the_glow_of_great_loot_pulses_less_than_three_times_a_second()
    {
        Sprite glow = drop("artifact_7", out_of_reach).Get<item_script>()!.shine_SpriteRenderer;
        int pulses = 0;
        bool was_bright = false;
        for (int frame = 0; frame < 300; frame++)
        {
            Simulation.Frame();
            bool is_bright = glow.Color.A > 0.65f;
            // Only the change from dark to bright counts, so a pulse that stays bright for many
            // frames is still one. At 60 frames a second the 300 frames last 5 seconds, and 10 to
            // 15 pulses make two to three a second.
            if (is_bright && !was_bright) pulses++;
            was_bright = is_bright;
        }
        Assert.InRange(pulses, 10, 15);
    }

    [Fact]
    public void ordinary_monsters_rarely_leave_something()
    {
        // The keys are also the list of what may fall: any other name would throw at the
        // increment. The empty text stands for no drop.
        var found = new Dictionary<string, int> { ["gold"] = 0, ["dna"] = 0, [""] = 0 };
        for (int i = 0; i < 10_000; i++)
        {
            items.item_drop("normal", 0, 0, 0);
            found[items.item_string]++;
        }
        // The bounds lie around 3 % for gold and 2 % for dna, about three standard deviations to
        // either side.
        Assert.InRange(found["gold"], 250, 350);
        Assert.InRange(found["dna"], 150, 250);
    }

    [Theory]
    [InlineData("iron", 3, 7)]
    [InlineData("iron_search", 15, 25)]
    [InlineData("boss", 4, 6)]
    [InlineData("monster_gate", 3, 6)]
    [InlineData("nobody", 0, 0)]
    public void showers_are_as_rich_as_their_source(string what, int least, int most)
    {
        for (int i = 0; i < 10; i++)
        {
            // Clears the round before, or its leftovers would be counted again.
            items.item_all_hide();
            items.item_drop_many(what, game.man_1_obj.X + out_of_reach, 0, 0);
            run(1.2);
            Assert.InRange(lying.Length, least, most);
            if (what == "boss") Assert.StartsWith("4N_", lying[0]);
        }
    }

    [Fact]
    public void the_road_of_gold_winds_and_has_a_point_every_now_and_then()
    {
        // The map has to be chosen first, since the road's gold is worth more there: the single
        // piece taken below brings 5, where an ordinary one brings 1.
        map_script.map_select_string = "car_gold";
        items.StartRoutine(items.item_ground_set_corou("gold"));
        run(6);
        Assert.Equal([0, 40, 80, 120], Enumerable.Range(0, 150).Where(i => items.item_obj_list[i].Name == "power_up"));
        Assert.All(items.item_obj_list, pickup => Assert.InRange(pickup.Y, -350, 350));
        // Pieces lie 150 apart from 3800 on, so the last of the 150 is at 26150.
        Assert.Equal(3800 + 150 * 149, items.item_obj_list[149].X);

        items.item_item_script_list[10].item_get();
        run(2);
        Assert.Equal(5, game.gold_total);
    }
}
