/*
 * Covers the row of boxes after a won battle: what they offer, what they cost, how a box is taken
 * by click, key or card, and when the way back to the map opens. win sets up the cleared battle
 * with no supplies, supplies_are gives the run its supplies, and box_show starts an offer. The
 * boxes need some seconds to fly in, so most tests run the clock before they touch them. Paying
 * and receiving are two steps: power points go when a box is taken, and the effect comes when the
 * dropped item is picked up.
 */
using System.Numerics;
using Engine;
using Game;

/// <summary>What the boxes after a battle offer, and what taking one costs and brings.</summary>
public sealed class choice_box_tests : game_test
{
    /// <summary>
    /// Each entry ends with a comma, so further supplies can simply be appended. The last comma has
    /// to be trimmed before splitting, or an empty sixth entry appears.
    /// </summary>
    const string five_kinds = "supply_1_atk,supply_2_movespeed,supply_3_dash,supply_4_hp,supply_5_criatk,";

    box_select_manager offer => game.box_select_manager_script;
    /// <summary>
    /// Boxes and stands are numbered from 1, so index 0 is left out. A box and its stand share the
    /// same number.
    /// </summary>
    IEnumerable<choice_box> boxes => offer.boxes.Skip(1);

    /// <summary>A won battle, with the squad on the street.</summary>
    void win(params string[] squad)
    {
        // The battle is started for real and then declared won by hand: monsters hidden, the flag
        // set, and the supplies emptied both in the manager and in the string of the run.
        new battle_setup("monster", 1, cleared: 3, hard: false, level: 3, gear: 0, seconds: 0, auto: false, squad).enter();
        run(8);
        game.monster_all_hide();
        ui_script.battle_clear_bool = true;
        game.supply_manager_supply_script.supply_all_reset();
        game.supply_string = "";
    }

    /// <summary>
    /// The string of the run and the levels that the manager derives from it are set together, so
    /// that they cannot disagree.
    /// </summary>
    void supplies_are(string supplies) => game.supply_manager_supply_script.supply_chk(game.supply_string = supplies);

    [Fact]
    public void an_offer_raises_each_member_at_most_once_and_fills_up_with_supplies()
    {
        win("man_pistol", "girl_uzi", "man_roket");
        // The second hunter is at the highest level and the third has fallen, so man_pistol is the
        // only one who can still be raised.
        game.man_2_hunter_script.man_lv = supply_script.hunter_max_level;
        game.man_3_hunter_script.hp_now = 0;
        // Offers are drawn anew each time, so one look proves little. Twenty rounds alternate
        // between the two kinds of offer.
        for (int i = 0; i < 20; i++)
        {
            offer.box_show(i % 2 == 0 ? "lvup" : "ran");
            run(3);

            Assert.Equal(5, boxes.Select(box => box.what_string).Distinct().Count());
            string[] raised = boxes.Where(box => !box.is_supply).Select(box => box.what_string).ToArray();
            // A "ran" offer may hold no level-up at all, but a "lvup" offer must hold exactly one.
            // It leads from level 3 to 4 and costs 3.
            Assert.True(raised is [] or ["friend_lvup_man_pistol"], string.Join(' ', raised));
            if (i % 2 == 0) Assert.Equal(("4", 3), boxes.Where(box => !box.is_supply).Select(box => (box.lv_text, box.cost)).Single());
        }
    }

    [Fact]
    public void a_supply_costs_one_point_more_for_each_level_that_the_run_has()
    {
        win("man_pistol");
        // supply_1_atk appears twice and so stands at level 2, the other four at level 1. The next
        // level is also the price: 3 for the first, 2 for the rest.
        supplies_are(five_kinds + "supply_1_atk,");
        offer.box_show("supply");
        run(3);

        // With five kinds in hand the offer consists of just these five, so none may be marked as
        // new.
        Assert.Equal(five_kinds.Trim(',').Split(','), boxes.Select(box => box.what_string).Order());
        Assert.All(boxes, box => Assert.Equal(box.what_string == "supply_1_atk" ? (3, "3") : (2, "2"), (box.cost, box.lv_text)));
        Assert.DoesNotContain(boxes, box => box.is_new);
    }

    /// <summary>A level-up must not sell a synergy that the squad has got from a supply since the battle.</summary>
    [Theory]
    [InlineData(5, "", false)]
    [InlineData(5, "supply_1_atk,", true)]
    [InlineData(6, "supply_1_atk,", false)]
    public void a_box_promises_only_what_is_new(int level, string supplies, bool promised)
    {
        win("man_pistol");
        // The limit is raised to 9, so that a hunter at level 5 or 6 can still be offered a
        // level-up. Only the step from 5 to 6 with supply_1_atk in hand wakes something new; at 6
        // it is already awake.
        supply_script.hunter_max_level = 9;
        game.man_1_hunter_script.man_lv = level;
        supplies_are(supplies);
        offer.box_show("lvup");
        run(3);
        Assert.Equal(promised, boxes.Single(static box => !box.is_supply).wakes_synergy);
    }

    [Theory]
    [InlineData("ran", 3)]
    [InlineData("lvup", 5)]
    [InlineData("supply", 5)]
    public void new_players_choose_from_three(string what, int shown)
    {
        win("man_pistol");
        tutorial_script.tutorial_bool = true;
        offer.box_show(what);
        run(5);
        // A stand counts only if it is shown and its collider is on, so one that is visible but
        // cannot be chosen would be missed here. In the tutorial only the "ran" offer shrinks to
        // three.
        Assert.Equal(shown, offer.stands.Skip(1).Count(stand => stand.Object.Active && stand.BoxCollider2D.Enabled));
    }

    [Fact]
    public void a_reroll_while_the_boxes_still_fly_leaves_one_tidy_row()
    {
        Settings.Set("BOX_RE_COUNT", 1);
        win("man_pistol");
        offer.box_show("supply");
        // After 0.9 seconds the boxes are still on their way, so the reroll has to stop the old
        // flight before it starts the new one.
        run(0.9);
        offer.box_re_click();
        run(4);

        // Places are rounded to tens and sorted, because it matters that the five spots are
        // filled, not which box stands where.
        Assert.Equal([-600, -300, 0, 300, 600], offer.stands.Skip(1).Select(stand => (int)MathF.Round(stand.Object.X / 10) * 10).Order());
        Assert.Equal(0, Settings.GetInt("BOX_RE_COUNT"));
        Assert.False(offer.box_re_btn_stage.Active);

        string[] offered = boxes.Select(box => box.what_string).ToArray();
        // No reroll is left, so this click must neither push the count below 0 nor change the
        // offer.
        offer.box_re_click();
        Assert.Equal((0, string.Join(',', offered)), (Settings.GetInt("BOX_RE_COUNT"), string.Join(',', boxes.Select(box => box.what_string))));
    }

    [Fact]
    public void a_box_is_paid_when_taken_and_works_when_picked_up()
    {
        win("man_pistol", "girl_uzi");
        offer.box_show("lvup");
        run(4);
        // The search covers the whole array with index 0, so the number found fits offer.stands
        // directly.
        int number = Array.FindIndex(offer.boxes, box => box.what_string == "friend_lvup_man_pistol");
        game.man_1_obj.Position = offer.stands[number].Object.WorldPosition;
        // The level-up costs 3. With 2 points the tap must be refused and nothing taken.
        game.power_point_now = 2;
        run(0.2);
        tap("select/open");
        Assert.Equal(2, game.power_point_now);

        game.power_point_now = 3;
        tap("select/open");
        // Payment is immediate, but the level is still 3 until the dropped item reaches the
        // hunter; three seconds later it is 4.
        Assert.Equal((0, 3), (game.power_point_now, game.man_1_hunter_script.man_lv));
        run(3);
        Assert.Equal(4, game.man_1_hunter_script.man_lv);
    }

    /// <summary>A choice is taken only by a click that was meant for it: not by one that was still a shot.</summary>
    [Theory]
    [InlineData(0.2)]
    [InlineData(0.35)]
    public void who_shoots_on_click_by_click_walks_at_once_and_takes_nothing_for_a_second(double apart)
    {
        win("man_pistol");
        offer.box_show("supply");
        run(5);
        game.power_point_now = 20;
        Input.Pointer = new(0, 300);
        // Eight clicks away from the boxes make the player someone who is shooting, so the next
        // ones on a stand may start the walk but not take anything.
        for (int shot = 0; shot < 8; shot++) click();

        Vector3 from = game.man_1_obj.Position, stand = offer.stands[1].Object.WorldPosition;
        point_at(offer.stands[1]);
        click();
        click();
        Assert.True(Vector3.Distance(game.man_1_obj.Position, stand) < Vector3.Distance(from, stand) - 20, "he does not walk");

        // Two seconds of rest end the shooting. The single click after it starts a new series,
        // from which the second of waiting is counted.
        Input.Pointer = new(0, 300);
        run(2);
        click();
        point_at(offer.stands[1]);
        // Clicks go on for just under a second: two of them at 0.35 apart, four at 0.2. None may
        // take the box, but the two that follow must.
        for (double time = apart; time < 1; time += apart) click();
        Assert.False(offer.stands[1].is_taken);
        click();
        click();
        Assert.True(offer.stands[1].is_taken, "he clicks in vain");

        void click()
        {
            // One click lasts as long as apart says, 0.05 seconds of it pressed, so the distance
            // from one press to the next is exact.
            Input.PointerDown = true;
            run(0.05);
            Input.PointerDown = false;
            run(apart - 0.05);
        }
    }

    static void point_at(choice_stand stand)
    {
        // Aims 150 above the foot of the stand, at the box itself. The pointer counts from the
        // middle of the view, so 0.5 is taken off before scaling: the centre of the picture
        // becomes (0, 0).
        Vector2 picture = Camera.Main!.ToViewport(stand.Object.WorldPosition + new Vector3(0, 150, 0));
        Input.Pointer = (picture - new Vector2(0.5f)) * View.Size;
    }

    /// <summary>Nobody has read them while they still fly in.</summary>
    [Theory]
    [InlineData(Key.Escape)]
    [InlineData(Key.Enter)]
    public void cards_can_be_closed_once_they_lie_there(Key key)
    {
        win("man_pistol");
        game.power_point_now = 0;
        map_script.map_select_string = "supply_item";
        offer.box_show("supply");
        foreach (choice_box box in boxes) (box.what_string, box.cost) = ("supply_0_hpup", 2);
        // At 0.3 seconds the cards are still flying, so this key must be ignored. The same key
        // closes the popup two seconds later.
        run(0.3);
        strike(key);
        run(2);
        Assert.Equal((true, states.map_supply), (can_see("map_supply_pop"), game_manager.game_state));

        strike(key);
        run(1);
        Assert.False(can_see("map_supply_pop"));
    }

    [Fact]
    public void one_click_on_an_offer_leads_there_and_the_next_takes_it()
    {
        win("man_pistol");
        offer.box_show("supply");
        run(5);
        game.power_point_now = 9;
        click(offer.stands[1]);
        run(2);
        // The first click selects the stand and costs nothing, so all 9 points are still there on
        // arrival.
        Assert.Equal((offer.stands[1].Object, 9), (game.ui_manager_ui_script.box_open_select_obj, game.power_point_now));
        click(offer.stands[1]);
        Assert.True(offer.stands[1].is_taken);

        click(offer.stands[2]);
        // A movement key calls off the walk to the second stand. He may be at most 30 from where
        // he stood a second earlier.
        strike(Key.A);                                       // has thought better of it
        float there = game.man_1_obj.X;
        run(1);
        Assert.Equal(there, game.man_1_obj.X, 30f);

        static void click(choice_stand stand)
        {
            point_at(stand);
            Input.PointerDown = true;
            run(0.05);
            Input.PointerDown = false;
            run(0.05);
        }
    }

    [Fact]
    public void what_lies_on_the_street_takes_up_room_too()
    {
        win("man_pistol");
        // Four kinds are in hand, which leaves room for one more. Both boxes are then given kinds
        // that the squad does not have.
        supplies_are(five_kinds.Replace("supply_5_criatk,", ""));
        offer.box_show("supply");
        run(4);
        game.power_point_now = 9;
        (offer.boxes[1].what_string, offer.boxes[2].what_string) = ("supply_9_def", "supply_10_magicitem");
        // Out of reach, the first purchase stays on the street. It must already count as the fifth
        // kind, so the second box is refused: no points go, and its stand stays open.
        game.man_1_obj.X -= 3000;                            // nobody picks anything up
        offer.select_drop("select_box_1");
        int left = game.power_point_now;
        offer.select_drop("select_box_2");
        Assert.Equal(left, game.power_point_now);
        Assert.True(offer.stands[2].BoxCollider2D.Enabled);
    }

    /// <summary>It falls at his feet, also when he stands above the box, and stays in the picture.</summary>
    [Theory]
    [InlineData(0.1, true)]
    [InlineData(1.1, true)]
    [InlineData(2.5, false)]
    public void what_was_bought_reaches_the_squad_however_soon_it_leaves(double seconds, bool leaves)
    {
        win("man_pistol");
        supplies_are("");
        offer.box_show("supply");
        run(4);
        game.power_point_now = 9;
        offer.boxes[1].what_string = "supply_9_def";
        // He stands 130 above the box, so an item that simply fell at the box would miss the
        // height checked below.
        game.man_1_obj.Position = offer.stands[1].Object.WorldPosition + new Vector3(0, 130, 0);
        offer.select_drop("select_box_1");
        // item_select_int points at the item just dropped, so it is read before time goes on.
        SceneObject bought = item_manager.item_manager_sington.item_obj_list[item_manager.item_manager_sington.item_select_int];
        run(seconds);
        if (seconds == 1.1) Assert.Equal(game.man_1_obj.Y, bought.Y, 40f);
        if (leaves)
        {
            // Leaving after 0.1 or 1.1 seconds cuts off the fall or the pick-up. The supply has
            // been paid for and must still be counted once.
            game.ui_manager_ui_script.canvas_battle_clear_click();
            reach(states.map);
        }
        Assert.Equal("supply_9_def,", game.supply_string);
    }

    [Fact]
    public void keys_go_on_to_the_way_back_when_nothing_more_can_be_paid()
    {
        win("man_pistol");
        map_script.map_select_string = "supply_item";
        offer.box_show("supply");
        foreach (choice_box box in boxes) (box.what_string, box.cost) = ("supply_0_hpup", 2);
        // Three points pay for one card at 2 and leave 1, which is too little for another. The
        // focus must then move from the cards to the close button.
        game.power_point_now = 3;
        run(5);
        strike(Key.Right);
        Assert.StartsWith("buy_", Focus.Current!.Object.Name);

        strike(Key.Enter);
        run(2);
        Assert.Equal((1, "close"), (game.power_point_now, Focus.Current!.Object.Name));
        strike(Key.Enter);
        run(1);
        Assert.False(can_see("map_supply_pop"));
    }

    [Fact]
    public void cards_work_at_once_and_the_popup_closes_with_the_last_one()
    {
        win("man_pistol");
        map_script.map_select_string = "supply_item";
        offer.box_show("supply");
        run(3);
        Assert.Equal(states.map_supply, game_manager.game_state);

        game.power_point_now = 0;
        // Free cards keep what they hold. The others get a known kind, so that the purchases do
        // not depend on the draw.
        foreach (choice_box box in boxes.Where(box => !box.is_free)) box.what_string = "supply_0_hpup";
        tap("buy_1");
        run(2);
        // Without points the tap must not use up the card: it either stays or leads to the offer
        // of an ad, which is closed again before going on.
        Assert.True(can_see("buy_1") || can_see("supply_ad_pop"));
        game.ad_manager_ad_script.supply_ad_pop_close();

        game.power_point_now = 50;
        for (int i = 1; i <= 5; i++)
        {
            tap($"buy_{i}");
            // A card may ask for an ad instead of points. Showing it completes the purchase, so
            // that all five cards are gone at the end and the popup closes by itself.
            if (can_see("supply_ad_pop")) game.ad_manager_ad_script.ad_show();
        }
        run(3);
        Assert.False(can_see("map_supply_pop"));
        Assert.Equal(states.battle, game_manager.game_state);
    }

    [Fact]
    public void who_walks_to_the_exit_may_go_on_at_once()
    {
        win("man_pistol");
        offer.box_show("ran");
        run(5);
        // He is put on the exit without having taken a box, so leaving must not depend on a
        // purchase.
        game.man_1_obj.Position = offer.exit_obj.WorldPosition;
        run(0.2);
        tap("battle_clear_pop/home");
        reach(states.map);
    }

    [Fact]
    public void the_exit_beside_the_boxes_leads_on()
    {
        win("man_pistol");
        offer.box_show("ran");
        run(5);
        // The flag is cleared so that reaching the exit has to set it again by itself.
        ui_script.battle_clear_bool = false;
        game.man_1_obj.Position = offer.exit_obj.WorldPosition;
        run(0.2);
        Assert.True(ui_script.battle_clear_bool && can_see("battle_clear_pop/home"));

        // Each box costs 2 and he has 1 point, so the way on has to be open even while he stands
        // at a box.
        foreach (choice_box box in boxes) (box.what_string, box.cost) = ("supply_9_def", 2);
        game.power_point_now = 1;
        game.man_1_obj.Position = offer.stands[1].Object.WorldPosition;
        run(0.2);
        Button go_on = game.ui_manager_ui_script.clear_home_btn.Get<Button>()!;
        Assert.True(go_on.IsInFront && can_see("select/open"), "nothing can be bought, and no way leads on");

        // A visit to the exit brings the button up first; back at the box with 2 points he can
        // buy, and it has to make room for the opening button.
        game.man_1_obj.Position = offer.exit_obj.WorldPosition;
        run(0.2);
        game.power_point_now = 2;
        game.man_1_obj.Position = offer.stands[1].Object.WorldPosition;
        run(1);
        Assert.False(can_see("battle_clear_pop/home"), "the way on lies where a box is opened");

        // The purchase uses up both points, so nothing more can be bought and the way on returns
        // without his walking to the exit.
        tap("select/open");
        run(2);
        Assert.True(can_see("battle_clear_pop/home"), "all is spent, and no way leads on");
    }
}
