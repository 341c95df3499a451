/*
 * Plays purchases through the shop: each test starts signed in and online, with 10,000 gems and
 * 10,000 gold stored and the shop open. A test opens one popup, taps or calls the purchase, and
 * compares what is left with the sum that the price allows. Where Settings is read straight after
 * a tap, with no time run in between, payment and goods must be stored before any animation has
 * played. Other tests repeat a tap, close too early or lack room, tickets or money, and expect no
 * second payment and no half purchase.
 */
using Engine;
using Game;

public sealed class shop_tests : game_test
{
    shop_script shop => game.shop_shop_script;

    public shop_tests()
    {
        Device.Services.SignIn(static _ => { });
        // Must be set before the shop is opened below, since canvas_shop_open refuses while it is
        // false.
        db_script.online_chk_bool = true;
        game.gem_plus(10_000);
        game.gold_plus(10_000);
        game.gold_save();
        game.save_player();
        run(1);                                              // the first picture fades in
        shop.canvas_shop_open();
    }

    /// <summary>
    /// Counts the filled entries of a stored comma list. "a,b," gives 2, and an empty string gives
    /// 0, although Split returns one empty entry for it.
    /// </summary>
    static int owned(string key) => Settings.GetString(key).Split(',').Count(static entry => entry != "");

    /// <summary>
    /// The rows give what is left of 10,000: ten boxes cost 1,900 gems, one costs 200, and five
    /// cost 3,800 gold. The other currency must stay untouched.
    /// </summary>
    [Theory]
    [InlineData("gem", 10, 8_100, 10_000, 10)]
    [InlineData("gem", 1, 9_800, 10_000, 1)]
    [InlineData("gold", 5, 10_000, 6_200, 5)]
    public void boxes_are_the_players_before_the_first_one_falls(string kind, int num, int gems, int gold, int items)
    {
        shop.shop_item_get_pop_open(kind);
        tap($"buy_{num}");
        Assert.Equal((gems, gold, items), (Settings.GetInt("GEM_TOTAL"), Settings.GetInt("GOLD_TOTAL"), owned("INVEN_STRING")));

        shop.canvas_shop_close();                            // nobody leaves in the middle
        Assert.True(shop.item_boxes.pop.Active);
        run(3.2);
        // Entry 0 is not part of the row: a purchase of five fills entries 1 to 5.
        Assert.All(shop.item_boxes.boxes[1..(num + 1)], static box => Assert.True(box.item_frame.Object.Active && box.item_frame.PlaceY > 23));
        shop.canvas_shop_close();
        Assert.False(shop.item_boxes.pop.Active);
    }

    /// <summary>
    /// Four tickets cover a single drone, hence "FREE", but not five, so the five cost 2,400 gems
    /// and leave all tickets. The single one then takes one ticket: 7,600 gems, 3 tickets and 5 + 1
    /// drones.
    /// </summary>
    [Fact]
    public void tickets_pay_a_whole_purchase_or_nothing()
    {
        game.free_drone_ticket_plus(4);
        shop.shop_drone_get_pop_open("gem");
        Assert.Equal(["FREE", "2400", "4700"], shop.drone_boxes.cost_text.Select(static price => price.Text));

        shop.drone_get_start(5);
        run(4);
        shop.drone_get_start(1);
        Assert.Equal((7_600, 3, 6), (game.gem_total, game_manager.free_drone_ticket, owned("DRONE_STRING")));
    }

    /// <summary>
    /// With 9 of 42 places free, ten boxes are refused and the popup tells 33/42. Taking away 9,900
    /// gems then leaves exactly 100, which also proves that the refusal cost nothing; one box at
    /// 200 is now too dear.
    /// </summary>
    [Fact]
    public void without_room_or_money_nothing_is_spent()
    {
        shop.shop_item_get_pop_open("gem");
        inven_script bag = game.inven_manager_inven_script;
        while (inven_script.inven_max_int - inven_script.inven_item_count > 9) bag.item_insert("1N_pack_a_1_x");
        shop.item_get_start(10);
        Image refusal = shop.Object.Parent!.all<Image>().Single(static image => image.Object.Name == "full" && image.Object.Active);
        Assert.Equal((box_counter.buttons_apart, "33/42"), (refusal.PlaceX, shop.item_boxes.full_text.Text));

        game.gem_plus(-9_900);
        shop.item_get_start(1);
        Assert.Equal((100, 9), (game.gem_total, inven_script.inven_max_int - inven_script.inven_item_count));
    }

    /// <summary>
    /// Shares are parts of 1,000, from class 5 down to class 1: 40 becomes 4 percent. A share of 0
    /// is not listed.
    /// </summary>
    [Theory]
    [InlineData(new[] { 40, 200, 400, 360, 0 }, "5:4 4:20 3:40 2:36")]
    [InlineData(new[] { 5, 25, 120, 350, 500 }, "5:0.5 4:2.5 3:12 2:35 1:50")]
    public void the_odds_on_the_popup_are_those_of_the_draw(int[] shares, string told)
    {
        var odds = new box_odds(shares);
        Assert.Equal(told, string.Join(' ', odds.chances.Select(static chance => $"{chance.item_class}:{chance.percent}")));

        const int draws = 40_000;
        int[] drawn = new int[6];
        for (int i = 0; i < draws; i++) drawn[odds.draw()]++;
        // The margin is 15 percent of the chance plus 0.05 points, so 0.5 percent may come out
        // between 0.375 and 0.625, or 150 to 250 draws.
        Assert.All(odds.chances, chance => Assert.InRange(drawn[chance.item_class] * 100f / draws, chance.percent * 0.85f - 0.05f, chance.percent * 1.15f + 0.05f));
        // If the listed classes add up to all draws, no class with a share of 0 was drawn.
        Assert.Equal(draws, odds.chances.Sum(chance => drawn[chance.item_class]));
    }

    /// <summary>
    /// A tap on another offer asks anew instead of confirming the first. Only the second tap on the
    /// same one pays 800 gems for 3,200 iron, and after that the question starts over.
    /// </summary>
    [Fact]
    public void an_exchange_asks_again_before_it_spends()
    {
        shop.shop_gold_buy_pop_open();
        tap("exchange_2");
        tap("exchange_5");
        Assert.Equal(10_000, game.gem_total);
        tap("exchange_5");
        Assert.Equal((9_200, 3_200), (Settings.GetInt("GEM_TOTAL"), Settings.GetInt("IRON_TOTAL")));
        tap("exchange_5");
        Assert.Equal(9_200, game.gem_total);
    }

    /// <summary>
    /// Asking for the storage withdraws the question for the bag, so the bag needs two taps again
    /// before it costs 3,000 gems.
    /// </summary>
    [Fact]
    public void room_is_bought_once_and_with_a_second_tap()
    {
        shop.shop_inven_expand_click();
        shop.shop_storage_expand_click();
        Assert.True(shop.one_more_storage_obj.Active && !shop.one_more_inven_obj.Active);

        int before = inven_script.inven_max_int;
        shop.shop_inven_expand_click();
        shop.shop_inven_expand_click();
        Assert.Equal((7_000, 1, before + 30), (game.gem_total, Settings.GetInt("SHOP_INVEN_GET_INT"), inven_script.inven_max_int));
        Assert.True(shop.shop_inven_expand_get_obj.Active && !shop.shop_inven_expand_btn.Active);

        start();                                             // each keeps what was bought for it
        Assert.Equal((before + 30, 42), (inven_script.inven_max_int, storage_script.storage_max_int));
    }

    /// <summary>Whatever is tapped meanwhile, one payment brings one hunter, who is stored with it.</summary>
    [Fact]
    public void a_recruit_joins_for_its_price_once()
    {
        int before = owned("HUNTER_GET_STRING");
        shop.friend_get_pop_open();
        tap("recruit");
        Assert.Equal((7_000, before + 1), (Settings.GetInt("GEM_TOTAL"), owned("HUNTER_GET_STRING")));
        string joined = Settings.GetString("HUNTER_GET_STRING").Split(',')[^1];

        shop.canvas_shop_close();
        shop.friend_get_pop_open();
        shop.friend_get_click();
        run(2);
        Assert.True(game.achieve_manager_achieve_script.pop_achieve.Active);
        Assert.Equal((7_000, before + 1), (game.gem_total, owned("HUNTER_GET_STRING")));
        Assert.DoesNotContain(joined, shop.chk_friend_ran_list);
    }

    [Fact]
    public void escape_goes_back_one_step_at_a_time()
    {
        shop.shop_item_get_pop_open("gem");
        Assert.Equal((true, true), (shop.item_boxes.pop.Active, shop.canvas_shop.Active));
        strike(Key.Escape);
        Assert.Equal((false, true), (shop.item_boxes.pop.Active, shop.canvas_shop.Active));
        rest();
        strike(Key.Escape);
        Assert.Equal((false, states.home), (shop.canvas_shop.Active, game_manager.game_state));
    }

    [Fact]
    public void offline_the_shop_stays_closed()
    {
        // The constructor has opened the shop already, so it is closed before the connection goes.
        shop.canvas_shop_close();
        db_script.online_chk_bool = false;
        shop.canvas_shop_open();
        Assert.Equal((false, true, states.home), (shop.canvas_shop.Active, game.game_network_pop.Active, game_manager.game_state));
    }
}
