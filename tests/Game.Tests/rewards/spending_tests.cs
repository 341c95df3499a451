/*
 * Checks that a press repeated out of habit, by finger or by key, cannot sell, spend or end
 * anything. Two tables name the situations, each with a method from the end of the class that
 * brings the game there; the theories receive only the name and look the rest up. For taps, the
 * area of the button that opens a window is compared with the areas of the dangerous buttons that
 * appear after it. For keys, the same window is visited three times: to leave the frame on the
 * price, to press Enter alone, and to buy on purpose.
 */
using Engine;
using Game;
using System.Numerics;
using static Game.game_manager;

/// <summary>Nothing that can be lost for good goes by a press that was meant for something else.</summary>
public sealed class spending_tests : game_test
{
    const string best_pack = "4S_pack_a_1_x_0/a9/e22/c14/packh", good_pack = "3S_pack_a_1_x_0/a9/e22";

    /// <summary>
    /// These shortcuts ask the singleton at each use. The tables below are static and outlive a
    /// single test, so their actions must not hold on to one game's objects.
    /// </summary>
    static inven_script bag => game_manager_singleton.inven_manager_inven_script;
    static drone_script drones => game_manager_singleton.drone_manager_drone_script;
    static ui_script ui => game_manager_singleton.ui_manager_ui_script;
    static shop_script shop => game_manager_singleton.shop_shop_script;
    static ranking_dungeon_script ranking => game_manager_singleton.ranking_dungeon_manager_script;

    public spending_tests()
    {
        Device.Services.SignIn(static _ => { });
        db_script.online_chk_bool = true;
        game.gem_plus(50_000);
        run(1.5);                                            // until the black cover is gone
    }

    /// <summary>
    /// For each situation: how to get there, the end of the path of the button that leads on, and
    /// the names of the buttons that must not appear under the same finger.
    /// </summary>
    static readonly Dictionary<string, (Action open, string opener, string[] dangerous)> openers = new()
    {
        ["the sale of an item"] = (look_at_item, "item_view_pop/sell", ["sell", "broken", "stone"]),
        ["the sale of a drone"] = (look_at_drone, "drone_view_pop_right/sell", ["sell", "broken", "stone"]),
        ["stones for all of the best"] = (sell_many, "item_all_remove_broken_pop/window/stone", ["sell", "broken"]),
        ["a called supply"] = (call_supply, "map_force_call_gem_btn_text", ["buy_1", "buy_2", "buy_3", "buy_4", "buy_5"]),
        ["tickets"] = (ask_for_tickets, "ranking_ticket_no/buy", ["start"]),
        ["the end of a run"] = (go_without_leader, "map_select_pop/window/go", ["map_out_btn_text"]),
        ["the end of a run of the last time"] = (static () => ui.canvas_open("map_load"), "map_load_btn_no_text", ["map_out_btn_text"]),
    };

    public static TheoryData<string> opener_names => new(openers.Keys);

    [Theory]
    [MemberData(nameof(opener_names))]
    public void nothing_that_cannot_be_undone_lies_where_the_way_to_it_was(string name)
    {
        (Action open, string opener, string[] dangerous) = openers[name];
        open();
        run(0.5);
        // Measured before the tap, because the button may be gone after it. The slash in front
        // makes the first name match as a whole, and Single fails if no button or more than one
        // fits.
        Vector4 pressed = area(Focus.Reachable.Single(button => path(button).EndsWith("/" + opener, StringComparison.Ordinal)));
        tap(opener);
        run(2);
        // Without this the next check would also pass if the window had never opened.
        Assert.Contains(Focus.Reachable, button => dangerous.Contains(button.Object.Name));
        Assert.DoesNotContain(Focus.Reachable, button => dangerous.Contains(button.Object.Name) && overlaps(area(button), pressed));
    }

    /// <summary>
    /// The keys lead from the frame's first place to the button with the price, and the last number
    /// is what that button costs in gems. For a box, one step down reaches the offer for 1,900.
    /// </summary>
    static readonly Dictionary<string, (Action open, Key[] way, int price)> gem_windows = new()
    {
        ["tickets"] = (ask_for_tickets, [Key.Down], 300),
        ["a hunter"] = (static () => shop.friend_get_pop_open(), [Key.Down], 3000),
        ["a box"] = (static () => shop.shop_item_get_pop_open("gem"), [Key.Down], 1900),
        ["a drone"] = (static () => shop.shop_drone_get_pop_open("gem"), [Key.Down], 4700),
        ["gold"] = (static () => shop.shop_gold_buy_pop_open(), [Key.Down], 2000),
        ["a look from above"] = (look_from_above, [Key.Right], 200),
        ["a better chest"] = (static () => ui.box_open_pop_open("item_gem"), [Key.Right], 300),
    };

    public static TheoryData<string> gem_window_names => new(gem_windows.Keys);

    /// <summary>Whoever uses no mouse finds the frame in every window; the last visit must not have left it on the price.</summary>
    [Theory]
    [MemberData(nameof(gem_window_names))]
    public void enter_alone_never_spends_gems(string name)
    {
        (Action open, Key[] way, int price) = gem_windows[name];
        // The first key only brings up the frame. Tab uses that up here, so that the keys of the
        // way really move it.
        Input.Press(Key.Tab);
        run(0.1);
        Input.Release(Key.Tab);
        int gems = game.gem_total;
        open();
        run(0.6);
        // First visit: the frame is moved onto the price, and the window is left without buying.
        foreach (Key key in way) strike(key);
        strike(Key.Escape);
        run(0.6);
        Assert.Equal(gems, game.gem_total);

        open();
        run(0.6);
        // Second visit: Enter falls on whatever the frame chose by itself, which must not be the
        // price that was left a moment ago.
        strike(Key.Enter);
        Assert.Equal(gems, game.gem_total);

        run(0.6);
        open();
        run(0.6);
        // Third visit: the same keys and Enter do buy. This proves that the way leads to the price
        // and that the visits before were a real test.
        foreach (Key key in way) strike(key);
        strike(Key.Enter);
        run(0.5);
        // Pressed only if nothing has been paid yet, as a second Enter could otherwise buy twice.
        if (game.gem_total == gems) strike(Key.Enter);       // some ask again
        Assert.Equal(gems - price, game.gem_total);
    }

    [Fact]
    public void whoever_greets_a_recruit_by_enter_does_not_pay_for_the_next_one()
    {
        shop.friend_get_pop_open();
        run(0.6);
        strike(Key.Down);                                    // the frame appears
        strike(Key.Down);
        // Five presses, one payment: 50,000 - 3,000 = 47,000. The presses after the first meet the
        // greeting and what follows it.
        for (int press = 0; press < 5; press++)
        {
            strike(Key.Enter);
            run(1.2);
        }
        Assert.Equal(47_000, game.gem_total);
    }

    static string path(Button button)
    {
        // Built from the button upwards, each parent set in front, so the result reads from the
        // root down: "/.../item_view_pop/sell".
        string path = "";
        for (SceneObject? place = button.Object; place != null; place = place.Parent) path = $"/{place.Name}{path}";
        return path;
    }

    /// <summary>Left, lower, right and upper edge on the screen.</summary>
    static Vector4 area(Button button)
    {
        // Bounds holds the lower left and the upper right corner in the button's own space. World
        // carries both to the screen, where areas of different windows can be compared.
        Vector4 edges = button.Bounds;
        Vector2 low = Vector2.Transform(new(edges.X, edges.Y), button.Object.World), high = Vector2.Transform(new(edges.Z, edges.W), button.Object.World);
        return new(low, high.X, high.Y);
    }

    /// <summary>
    /// Edges that only touch do not count: areas from 0 to 10 and from 10 to 20 lie side by side.
    /// </summary>
    static bool overlaps(Vector4 one, Vector4 other) => one.X < other.Z && other.X < one.Z && one.Y < other.W && other.Y < one.W;

    // ---- the places

    static void look_at_item()
    {
        ui.canvas_open("inven");
        // The list is changed first and shown by inven_set after that, so that the click finds the
        // new item.
        bag.inven_all_string_list[0] = best_pack;
        bag.inven_set();
        bag.inven_click(1);
    }

    static void look_at_drone()
    {
        ui.canvas_open("drone");
        drones.drone_string_make_start(5);
        drones.drone_inven_set();
        drones.drone_click(1);
    }

    static void sell_many()
    {
        ui.canvas_open("inven");
        (bag.inven_all_string_list[0], bag.inven_all_string_list[1]) = (best_pack, good_pack);
        // Chosen before the popup opens, so that it comes up with this selection.
        Settings.Set("item_all_select_save_string", "as");
        bag.item_all_remove_broken_pop_open();
    }

    static void look_from_above()
    {
        // The theory with the keys opens this window three times. A map that is already open is
        // kept, as open_map would set it up anew.
        if (!game_manager_singleton.map_manager_map_script.canvas_map.Active) open_map();
        game_manager_singleton.map_manager_map_script.rader_pop_open();
    }

    static void call_supply()
    {
        open_map();
        game_manager_singleton.map_manager_map_script.force_call_pop_open();
    }

    static void go_without_leader()
    {
        open_map();
        // A leader without health is what makes the popup offer the end of the run.
        game_manager_singleton.man_1_hunter_script.hp_now = game_manager_singleton.man_1_revive_chk_int = 0;
        map_script map = game_manager_singleton.map_manager_map_script;
        // Tries the ways one after another, clicks only those on offer, and stops as soon as a
        // click has opened the popup.
        for (int way = 0; way < map.move_buttons.Count && !map.map_select_pop.Active; way++)
            if (map.move_buttons[way].is_offered) map.map_click(map.move_buttons[way].move.way.ToString());
    }

    static void open_map()
    {
        map_script map = game_manager_singleton.map_manager_map_script;
        // Zone, place, leader, health and power are set before the canvas opens, so that the map
        // is drawn from them.
        zone_now_int = 1;
        map.map_location_reset();
        game_manager_singleton.man_1_string = "man_pistol";
        game_manager_singleton.man_1_hunter_script.hp_now = game_manager_singleton.man_1_hunter_script.hp_max = 100;
        game_manager_singleton.power_point_now = 9;
        ui.canvas_open("map");
        run(1.5);
    }

    static void ask_for_tickets()
    {
        game_manager_singleton.save_squad_string[1] = "man_string_man_pistol,girl_uzi,man_roket,girl_shotgun,robot_microman_lv_6,4,5,3,2man_hp_1,1,1,1,1";
        player_name = "Wolves";
        // With no ticket left, the start at the end of this method leads to the window that sells
        // them. The squad saved above under 1 is the one selected below.
        ranking_ticket_int = 0;
        ui.lock_ui_chk();
        ranking.ranking_dungeon_pop_open();
        ranking.squad_select_ok_ranking(1);
        ranking.ranking_battle_start();
    }
}
