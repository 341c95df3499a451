/*
 * Drives the squad's car over a zone map in the running main scene, by taps, keys and calls of the
 * scripts. open_map builds a small board with the cell under test to the right of the car,
 * go_right taps the sign that leads there, and the tests then read state, counters and map. The
 * car's place, the cleared count, the map string and the state are static members of game_manager,
 * so a test that changes the board itself has to build the icons again. Rides, flying units and
 * popups take game time, which is why run stands between the steps.
 */
using Engine;
using Game;
using Showcase;
using static Game.game_manager;

/// <summary>The squad's car on its way over the map, as the player drives it.</summary>
public sealed class map_screen_tests : game_test
{
    map_script map => game.map_manager_map_script;
    ui_script ui => game.ui_manager_ui_script;
    map_cell car => map_cell.parse(car_now_pos_string);
    /// <summary>
    /// Parses the current map string on each call, so a check sees what the game has written since.
    /// </summary>
    string cell(string place) => zone_map.parse(map_now_string)[map_cell.parse(place)];

    /// <summary>An open run: walls all around, and next to the car, to its right, what the test is about.</summary>
    void open_map(string token, params string[] squad)
    {
        // 8,7 holds the token under test and 9,7 a monster, so there is still a way on to the
        // right once 8,7 has been cleared.
        var board = new zone_map(Enumerable.Repeat("no_way", map_cell.count)) { [map_cell.start] = "monster", [new(8, 7)] = token, [new(9, 7)] = "monster" };
        zone_now_int = 1;
        clear_map_int = 1;
        car_now_pos_string = "7,7";
        map_now_string = board.ToString();
        if (squad.Length == 0) squad = ["man_pistol"];
        // Slots count from 1. Those beyond the given squad keep what was in them before.
        for (int slot = 1; slot <= squad.Length; slot++)
        {
            game.man_string[slot] = squad[slot - 1];
            game.man_hunter_script[slot].hp_now = game.man_hunter_script[slot].hp_max = 100;
        }
        // The icons are built from the values set above, so this comes after them and before the
        // canvas opens; the 1.2 seconds let the map settle before a test taps.
        map.map_icon_first_set();
        game_state = states.map;
        map.canvas_map_open();
        run(1.2);
    }

    void go_right() => tap("pos_1,0/reach");

    [Theory]
    [InlineData("map_gold_box", 1, 0, 0)]
    [InlineData("map_iron_box", 0, 1, 0)]
    [InlineData("dna_zone", 0, 0, 1)]
    public void a_box_pours_its_units_into_its_own_counter_one_by_one(string token, int gold, int iron, int dna)
    {
        open_map(token);
        (int gold, int iron, int dna) before = (game.gold_total, game.iron_total, game.dna_total);
        go_right();
        // The cell is already cleared and stored while its units are still in the air, so the
        // counters must not have moved yet.
        run(0.4);
        Assert.Equal(("8,7", 2, "clear_view"), (car_now_pos_string, clear_map_int, cell("8,7")));
        Assert.Equal(map_now_string, Settings.GetString("MAP_NOW_STRING"));
        Assert.Equal(before, (game.gold_total, game.iron_total, game.dna_total));

        run(4);
        int units = game.gold_total + game.iron_total + game.dna_total - before.gold - before.iron - before.dna;
        Assert.InRange(units, 12, 16);
        // The parameters are 1 for the wanted counter and 0 for the others, so 14 units of gold
        // have to give (14, 0, 0).
        Assert.Equal((gold * units, iron * units, dna * units), (game.gold_total - before.gold, game.iron_total - before.iron, game.dna_total - before.dna));
        // The cell is stored as empty, so what was in it has to be as well.
        Assert.Equal((game.gold_total, game.iron_total, game.dna_total), (Settings.GetInt("GOLD_TOTAL"), Settings.GetInt("IRON_TOTAL"), Settings.GetInt("DNA_TOTAL")));
    }

    [Fact]
    public void supplies_and_the_hint_to_the_gate_wait_on_the_map_as_well()
    {
        open_map("supply_item");
        go_right();
        run(1);
        Assert.True(game.box_select_manager_script.map_supply_pop_obj.Active);

        open_map("puzzle_hint_number_1234");
        go_right();
        run(2);
        Assert.True(game.puzzle_manager_puzzle_script.map_icon_puzzle_hint.Active);
    }

    [Fact]
    public void nothing_opens_under_the_cards_while_the_car_drives_to_them()
    {
        open_map("supply_item");
        go_right();
        // Pressed during the ride; it must not open the way-out popup under the cards that are
        // about to appear.
        strike(Key.Escape);
        run(1);
        Assert.Equal((states.map_supply, true, false), (game_state, game.box_select_manager_script.map_supply_pop_obj.Active, ui.map_out_pop.Active));
    }

    [Fact]
    public void no_icon_is_lost_when_a_battle_begins_or_the_map_closes()
    {
        open_map("map_gold_box");
        go_right();
        run(1.2);
        int arrived = game.gold_total;
        tap("pos_1,0/reach");
        tap("window/go");
        // Starting the battle credits what is still flying: the total is at least 12 and not below
        // what had arrived. The check three seconds later shows that no unit is added twice.
        Assert.InRange(game.gold_total, Math.Max(arrived, 12), 16);

        int gold = game.gold_total;
        run(3);
        Assert.Equal(gold, game.gold_total);
    }

    /// <summary>
    /// At 0.3 seconds the units are still flying, and by 1.4 some may have landed. Either way the
    /// stored total is whole, 12 to 16, and later landings do not raise it again.
    /// </summary>
    [Theory]
    [InlineData(0.3)]
    [InlineData(1.4)]
    public void closing_the_window_keeps_what_is_still_in_the_air(double seconds)
    {
        open_map("map_gold_box");
        go_right();
        run(seconds);
        game.FocusLost();
        int gold = Settings.GetInt("GOLD_TOTAL");
        Assert.InRange(gold, 12, 16);

        run(3);
        Assert.Equal(gold, game.gold_total);
    }

    [Fact]
    public void a_healing_cell_heals_the_living()
    {
        open_map("hp_zone", "man_pistol", "girl_uzi", "man_axe");
        // Healing gives 20 and stops at the maximum: 50 becomes 70, 95 becomes 100, and the fallen
        // hunter stays at 0.
        foreach ((int slot, int hp) in new[] { (1, 50), (2, 0), (3, 95) }) (game.man_hunter_script[slot].hp_now, game.man_hunter_script[slot].hp_max) = (hp, 100);
        go_right();
        run(1);
        Assert.Equal([70, 0, 100], game.man_hunter_script[1..4].Select(member => member.hp_now));
    }

    [Fact]
    public void a_battle_cell_asks_first_and_stays_until_it_is_won()
    {
        open_map("item_box");
        go_right();
        Assert.True(map.map_select_pop.Active);
        Assert.Equal("item_box", map_script.map_select_string);

        tap("window/go");
        run(2);
        Assert.False(map.canvas_map.Active);
        // The battle has been entered but not won, so the car has not moved, the count is still 1
        // and the cell keeps its token, now marked as seen.
        Assert.Equal(("7,7", "item_box_view", 1), (car_now_pos_string, cell("8,7"), clear_map_int));
    }

    /// <summary>Each kind of cell asks with its own words and pictures.</summary>
    [Fact]
    public void the_popup_tells_what_waits_in_the_cell()
    {
        // The columns are the token, the icon number, the ground number, and title and info joined
        // by a bar. Splitting into at most four parts keeps the spaces inside the words.
        const string told = """
            monster         1 1 Eliminate enemies.|Defeat all enemies and collect supplies.
            monster_help    1 1 Eliminate enemies.|Defeat all enemies and collect supplies.
            monster_worm    1 1 Lava worm|Many lava worms appear.
            monster_big_lava 1 1 Giant worm|Eliminate the giant worm.
            monster_bigworm 1 1 Big worm|A huge Big Worm appears.
            monster_gate    1 1 Gate|Defeat the mutant blocking the gate
            boss            2 1 Boss monster|A powerful boss monster appears.
            item_box_2      3 3 Advanced item box.|Defeat all enemies and obtain a premium item box.
            item_box        4 3 Item box.|Defeat all enemies and obtain the item box.
            car_gold        5 2 Driving|Avoid obstacles and earn gold
            car_front       6 2 Driving Attack|Avoid obstacles and kill many enemies
            search          7 2 Find artifacts.|You can obtain artifacts and items from scrap iron piles.
            power_up        8 3 Battle Point|Obtain the battle point box.
            gold_box        9 2 Gold box|Find and obtain the gold chest.
            iron_box        10 2 Parts box|Find and obtain the parts box.
            puzzle_lock_number_1234 11 2 Locked gate.|Obtain the password and open the gate.
            bonus_box       12 3 Item warehouse|Obtain a bonus item box.
            bonus_box_gold  13 3 Storage warehouse|Obtain a bonus consumable box.
            """;
        foreach (string[] cell in told.Split('\n').Select(static line => line.Split(' ', 4, StringSplitOptions.RemoveEmptyEntries)))
        {
            open_map(cell[0]);
            go_right();
            // The token stands on both sides so that a failed comparison shows which row it came
            // from.
            Assert.Equal((cell[0], cell[3], $"icons/cell/{cell[1]}", $"icons/cell/ground_{cell[2]}"),
                (cell[0], $"{map.map_select_pop_title_text.Text}|{map.map_select_pop_info_text.Text}", map.map_select_pop_icon_Image.Picture!.Name, map.map_select_pop_icon_bg_Image.Picture!.Name));
            map.map_select_close();
        }
    }

    [Fact]
    public void a_cell_that_nobody_knows_is_told_and_fought_over()
    {
        open_map("iron_bax");
        // Takes the expected message out of the list that Dispose checks. It has to follow
        // open_map, which logs the message; another one later would still fail the test.
        expect_error("iron_bax");
        go_right();
        tap("window/go");
        reach(states.battle);
    }

    [Fact]
    public void the_map_can_be_played_by_keys()
    {
        open_map("monster");
        strike(Key.Right);
        Assert.True(map.map_select_pop.Active);
        strike(Key.Escape);
        Assert.Equal((states.map, false), (game_state, map.map_select_pop.Active));

        // The same key closes the cell's popup, opens the way out and closes that, so the presses
        // need a rest between them to count as separate ones.
        rest();
        strike(Key.Escape);
        Assert.Equal((states.map_out, true), (game_state, ui.map_out_pop.Active));
        rest();
        strike(Key.Escape);
        Assert.Equal((states.map, false), (game_state, ui.map_out_pop.Active));

        strike(Key.D);
        strike(Key.Enter);
        Assert.Equal(states.car_start, game_state);
    }

    [Fact]
    public void nobody_goes_without_a_leader_or_during_a_ride()
    {
        open_map("monster");
        go_right();
        game.man_1_hunter_script.hp_now = 0;
        tap("window/go");
        Assert.Equal((states.map_select, true), (game_state, map.map_select_pop.Active));

        game.man_1_hunter_script.hp_now = 100;
        // Sends the car to the cell it already stands on, which is enough to count as a ride and
        // hold back the battle although the leader lives again.
        map.car_move_anywhere(car);
        tap("window/go");
        Assert.Equal((states.map_select, true), (game_state, map.map_select_pop.Active));
    }

    [Fact]
    public void a_leader_who_cannot_get_up_again_finds_the_way_out()
    {
        open_map("monster");
        go_right();
        // With man_1_revive_chk_int at zero as well, the press leads to the way out instead of
        // staying in the popup, as it does when hp alone is gone.
        game.man_1_hunter_script.hp_now = game.man_1_revive_chk_int = 0;
        tap("window/go");
        rest();
        Assert.Equal((states.map_out, true, false), (game_state, can_see("map_out_pop"), can_see("map_select_pop")));

        tap("map_out_pop/window/close_string");              // what needs no fight can still be fetched
        Assert.Equal((states.map, true), (game_state, can_see("pos_1,0/reach")));
    }

    /// <summary>
    /// With four members there is room: the gift turns into a hunter cell to be driven to, and the
    /// car stays at 7,7. With five the car drives there, the cell is cleared and the achievement
    /// popup shows.
    /// </summary>
    [Theory]
    [InlineData(4, "7,7", "hunter_man_baseball_view")]
    [InlineData(5, "8,7", "clear_view")]
    public void a_gift_waits_to_be_fetched_when_there_is_room(int members, string car, string left)
    {
        open_map("friend_man_baseball", new[] { "man_pistol", "girl_uzi", "man_axe", "girl_heal", "robot_micro" }[..members]);
        go_right();
        run(0.5);
        Assert.Equal((car, left), (car_now_pos_string, cell("8,7")));
        Assert.Equal(members < 5, map.map_select_pop.Active);                // the way there is offered at once
        Assert.Equal(members == 5, game.achieve_manager_achieve_script.pop_achieve.Active);      // "has joined" only when it is true
    }

    /// <summary>A class 4 or 5 weapon of a recruit fills the first free skill place.</summary>
    [Theory]
    [InlineData("girl_uzi*5L_weap/uzi_a*x*x", "man_pistol", 2)]
    [InlineData("girl_uzi*4S_weap/uzi_a*x*x", "man_pistol,man_axe", 3)]
    [InlineData("girl_uzi*5L_weap/uzi_a*x*x", "man_pistol,man_axe,girl_heal", 0)]
    [InlineData("girl_uzi*3L_weap/uzi_a*x*x", "man_pistol", 0)]
    public void a_recruit_with_a_strong_weapon_brings_a_skill(string recruit, string squad, int place)
    {
        // The recruit's gear comes from this list, found by name. With one member the place is 2,
        // with two it is 3; with three members, or with a class 3 weapon, it stays 0.
        hunter_get_string = $"man_pistol,{recruit}";
        open_map("hunter_girl_uzi", squad.Split(','));
        go_right();
        Assert.Equal(place, skill_manager.friend_come_skill_set_num);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(4, 4)]                                       // an old zone once more: the later ones stay open
    public void the_sixtieth_cell_clears_the_zone_and_reports_it_once(int cleared_before, int cleared)
    {
        save_clear_zone_int = cleared_before;
        open_map("supply_item");
        // Set after open_map, which puts the count back to 1; the next cell makes it 60. Clearing
        // zone 1 raises save_clear_zone_int from 0 to 1 but must not lower a 4.
        clear_map_int = 59;
        go_right();
        run(0.5);
        Assert.True(map.map_clear_pop.Active);
        Assert.Equal((cleared, true), (save_clear_zone_int, map_script.zone_clear_send_bool));
    }

    [Theory]
    [InlineData("hp_zone")]
    [InlineData("boss")]
    public void a_cleared_zone_is_celebrated_and_the_camp_points_to_the_next_until_it_is_visited(string last_cell)
    {
        (save_clear_zone_int, ui_script.zone_begun_int) = (0, 1);
        ui_script.battle_time_int = 3000;                    // too slow for a new companion, who would come first
        open_map(last_cell);
        clear_map_int = 59;
        go_right();
        // The boss has to be fought first, so the celebration waits until the result screen has
        // been clicked away; hp_zone clears the zone on arrival.
        if (last_cell == "boss")
        {
            tap("window/go");
            run(8);
            ui.battle_clear();
            run(6);
            Assert.False(can_see("zone_show/letters"));              // the win comes first
            ui.canvas_battle_clear_click();
        }
        run(6);
        tap("zone_show/answers/close_string");
        strike(Key.Escape);                                  // nothing is lost any more: Enter is enough to leave
        strike(Key.Enter);
        run(2);
        Assert.Equal((states.home, true), (game_state, ui.zone_open_obj.Active));

        // Choosing zone 2 counts as the visit, so home_set hides the pointer at the camp
        // afterwards.
        zone_now_int = 2;
        ui.zone_select_click_player_select_open("normal");
        ui.home_set();
        Assert.False(ui.zone_open_obj.Active);
    }

    [Fact]
    public void whoever_comes_back_to_a_cleared_map_has_celebrated_already()
    {
        open_map("hp_zone");
        clear_map_int = 59;
        go_right();
        run(6);
        Assert.True(can_see("zone_show/letters"));
        game.save_game();

        // Begins again from what was stored: the clear popup returns with the loaded map, but the
        // celebration must not play a second time.
        start();
        run(1);
        tap("map_load_btn_yes_text");
        run(6);
        Assert.True(map.map_clear_pop.Active);
        Assert.False(can_see("zone_show/letters"));
    }

    [Theory]
    [InlineData("hard", true)]
    [InlineData("normal", false)]
    public void a_run_goes_on_as_hard_as_it_was(string mode, bool is_hard)
    {
        ui.canvas_open("zone_select");
        zone_now_int = 1;
        ui.zone_select_click_player_select_open(mode);
        open_map("hp_zone");
        game.save_game();

        // Resets the static state, so the hardness has to come back from the saved run and not
        // from a leftover field.
        static_state.restore();
        start();
        run(1);
        tap("map_load_btn_yes_text");
        reach(states.map);
        Assert.Equal((is_hard, is_hard), (ui_script.is_hard, map.hard_text_obj.Active));
    }

    [Fact]
    public void a_tap_on_cleared_ground_takes_the_car_there()
    {
        open_map("supply_item");
        go_right();
        run(1);
        // The way back over cleared ground moves the car without counting a cell again, so the
        // count stays at 2.
        map.map_icon_list[map_cell.start.index].map_car_move_click();
        run(0.7);
        Assert.Equal(("7,7", 2), (car_now_pos_string, clear_map_int));
        Assert.Equal(map_script.place_of(new(7, 7)), map.car_map_obj.Position);
    }

    [Fact]
    public void a_tapped_wall_leads_to_the_free_cell_beside_it()
    {
        open_map("supply_item");
        go_right();
        run(2);                                              // until the cards lie there
        tap("map_supply_pop/close");
        // tap finds buttons by name, so the wall's icon at 7,8 gets one of its own. Its free
        // neighbour is 7,7, and the car is led there from 8,7.
        map.map_icon_list[new map_cell(7, 8).index].Object.Name = "wall";
        tap("map_icon_set/wall");
        run(0.7);
        Assert.Equal("7,7", car_now_pos_string);
    }

    [Theory]
    [InlineData("7,7", 16 / 9f)]
    [InlineData("1,1", 16 / 9f)]
    [InlineData("14,13", 16 / 9f)]
    [InlineData("1,13", 2.4f)]
    public void nothing_that_waits_lies_under_the_buttons(string place, float aspect)
    {
        float before = View.Aspect;
        View.Aspect = aspect;
        open_map("monster");
        map_now_string = new zone_map(Enumerable.Repeat("monster_view", map_cell.count)).ToString();
        car_now_pos_string = place;
        map.map_icon_first_set();
        map.canvas_map_open();
        run(1.2);
        // The free strip runs from the right edge of the shop button to the left edge of the
        // ranking button. A shop button centred at -600 and 80 wide would end at -560, so signs
        // could begin at -535.
        float left = edge(map.map_shop_obj, 1), right = edge(map.map_ui_ranking_obj, -1), half_a_sign = 25;
        // Put back before the checks, since a failed one leaves the method and the changed shape
        // would stay for later tests.
        View.Aspect = before;

        Assert.All(map.map_icon_list, icon => Assert.InRange(icon.Object.WorldPosition.X, left + half_a_sign, right - half_a_sign));
        Assert.InRange(map.car_map_obj.WorldPosition.Y, -View.Height / 2 + half_a_sign, View.Height / 2 - 120);

        static float edge(SceneObject button, int side) => button.WorldPosition.X + side * button.Get<Element>()!.Size.X / 2;
    }

    [Fact]
    public void a_run_keeps_its_houses()
    {
        open_map("monster");
        string[] houses = looks();
        go_right();
        map.map_icon_first_set();
        Assert.Equal(houses, looks());
        Assert.True(houses.Distinct().Count() > 3);

        // Row y = 7 is left out because the open cells lie in it, so the pictures compared are
        // those of walls.
        string[] looks() => [.. map.map_icon_list.Where(static icon => icon.cell.y != 7).Select(static icon => icon.sign.Picture!.Name)];
    }

    /// <summary>Walls and ways alike, or the frame would tell what the fog hides.</summary>
    [Fact]
    public void keys_reach_exactly_the_cells_that_are_seen()
    {
        open_map("monster");
        SceneObject[] reached = [.. Focus.Reachable.Select(button => button.Object)];
        // A cell is wrong if it is reachable and fogged, or neither of the two; the search covers
        // the five by five cells around the car.
        var wrong = map.map_icon_list.Where(icon => Math.Abs(icon.cell.x - 7) <= 2 && Math.Abs(icon.cell.y - 7) <= 2
            && reached.Contains(icon.Object) == icon.fog.Object.Active).Select(icon => icon.cell);
        Assert.Equal([new map_cell(8, 7)], wrong);           // the way there lies over it
    }

    [Fact]
    public void the_radar_looks_through_the_fog_until_the_map_is_looked_at_anew()
    {
        open_map("monster");
        zone_map board = zone_map.parse(map_now_string);
        board[new(12, 12)] = "bonus_box";
        map_now_string = board.ToString();
        map.map_icon_first_set();
        // The radar costs the full 200 gems and makes the fog over 12,12 transparent, until
        // map_location_set draws it again.
        game.gem_total = 200;
        map.rader_ok();
        Image fog = map.map_icon_list[new map_cell(12, 12).index].fog;
        Assert.Equal((0, 0f), (game.gem_total, fog.Color.A));

        map.map_location_set();
        Assert.Equal(1, fog.Color.A);
    }

    [Fact]
    public void auto_play_that_is_switched_off_by_mistake_is_on_again_at_once()
    {
        achieve_script.auto_play_btn_show_bool = true;
        open_map("item_box");
        map.auto_on_off_click("on");
        go_right();
        // The buttons are named after the state they show: on is there while auto play runs and
        // switches it off, and off does the reverse.
        tap("auto/on");
        Assert.False(map_script.auto_on_off_bool);
        tap("auto/off");
        Assert.True(map_script.auto_on_off_bool);
    }

    [Fact]
    public void a_stage_that_needs_hands_stops_auto_play_only_for_itself()
    {
        achieve_script.auto_play_btn_show_bool = true;
        open_map("search");
        map.auto_on_off_click("on");
        go_right();
        Assert.Equal((false, true), (map_script.auto_on_off_bool, player_control_script.manual_play_obj_show_bool));
        tap("window/close");

        // Nothing has switched auto play on again by hand; it comes back with a cell that can be
        // played without hands, and the manual flag falls.
        open_map("item_box");
        go_right();
        Assert.Equal((true, false), (map_script.auto_on_off_bool, player_control_script.manual_play_obj_show_bool));
    }

    [Fact]
    public void members_change_places_in_the_order_in_which_they_are_picked()
    {
        open_map("monster", "man_pistol", "girl_uzi", "man_axe", "girl_heal", "robot_micro");
        // Different values show that health moves with its hunter: picking 4, 3, 2, 5 turns 20,
        // 30, 40, 50 into 40, 30, 20, 50.
        for (int slot = 2; slot <= 5; slot++) game.man_hunter_script[slot].hp_now = slot * 10;
        go_right();
        tap("team/order");
        foreach (int man in new[] { 4, 3, 2, 5 }) tap($"man_{man}");
        // A second tap takes the pick back and hides ok. Tapped once more, man_3 returns to second
        // place and not to the end, as the order below shows.
        tap("man_3");
        Assert.False(can_see("team_pos_set_pop/ok"));
        tap("man_3");
        tap("team_pos_set_pop/ok");
        Assert.Equal(["girl_heal", "man_axe", "girl_uzi", "robot_micro"], game.man_string[2..6]);
        Assert.Equal([40, 30, 20, 50], game.man_hunter_script[2..6].Select(member => member.hp_now));

        // girl_heal has moved from slot 4 to slot 2, so the new level has to land in the first of
        // the four compared places.
        game.box_select_manager_script.friend_lvup_start("friend_lvup_girl_heal");      // learns where she stands now
        Assert.Equal([1, 0, 0, 0], game.man_hunter_script[2..6].Select(member => member.man_lv - 1));
    }

    [Fact]
    public void a_full_squad_finds_power_points_instead_of_hunters()
    {
        open_map("hunter_girl_uzi", "man_pistol", "girl_uzi", "man_axe", "girl_heal", "robot_micro");
        map.hunter_power_change();
        Assert.Equal("power_up_view", cell("8,7"));
    }

    [Fact]
    public void the_leader_is_not_found_on_the_way()
    {
        hunter_get_string = "man_pistol";
        zone_now_int = 1;
        map.map_location_reset();
        Assert.Single(zone_map.parse(map_now_string).cells, "hunter_man_pistol");

        // The leader carries gear after his name, and the hunter cell of that name still has to
        // go.
        game.man_1_string = "man_pistol*w*a*p";
        map.man_select_string_map_change();
        Assert.DoesNotContain(zone_map.parse(map_now_string).cells, map_token.is_hunter);
        Assert.Equal("clear", cell("7,7"));
    }

    /// <summary>From a won battle straight on: into a fight, back over free ground, or back to look at what can be had.</summary>
    [Theory]
    [InlineData("monster", "7,7", true)]
    [InlineData("clear", "8,7", false)]
    [InlineData("map_gold_box", "7,7", false)]
    public void a_won_battle_leads_into_the_next_cell(string token, string stands, bool asks)
    {
        open_map(token);
        // The map is hidden and the state is battle, as after a win. 6,7 is a wall, so no button
        // may be offered to the left.
        map.canvas_map.Active = false;
        game_state = states.battle;
        map.clear_move_btn_set();
        run(2);
        Assert.False(can_see("left/go"));
        tap("right/go");
        Assert.Equal((asks, asks), (map.map_select_pop.Active, ui.walk_battle_in_chk_bool && game_state == states.battle));

        run(2);
        Assert.Equal((stands, !asks), (car_now_pos_string, map.canvas_map.Active));
        Assert.Equal(1, clear_map_int);
    }

    [Theory]
    [InlineData("shop", true)]
    [InlineData("shop", false)]                              // without a connection it stays closed
    [InlineData("artifact", true)]                           // none is owned yet
    [InlineData("trophy", true)]
    [InlineData("bag", true)]
    [InlineData("drone", true)]
    [InlineData("team", true)]
    [InlineData("friends", true)]
    public void after_other_screens_the_map_is_as_it_was(string icon, bool online)
    {
        open_map("monster", "man_pistol", "girl_uzi", "man_axe", "girl_heal", "man_roket");
        var before = bar();
        db_script.online_chk_bool = online;
        tap($"icons/menu/{icon}");
        // Some icons open nothing here, such as the shop without a connection, and then the bar
        // must be untouched. Where a screen does open, the bar changes, and Escape has to bring
        // back state, clock and position.
        if (game_state != states.map)
        {
            Assert.NotEqual(before, bar());
            strike(Key.Escape);
        }
        Assert.Equal(before, bar());
    }

    [Fact]
    public void the_options_stay_away_from_the_cards_and_leave_the_top_bar_as_it_was()
    {
        open_map("supply_item");
        go_right();
        run(2);
        var before = bar();
        // The button can be seen while the cards lie there, but a tap on it must not change the
        // state.
        tap("option_btn");
        Assert.Equal(before, bar());
    }

    (string, bool, float) bar() => (game_state, ui.battle_time_obj.Active, game.iron_total_obj.Get<Element>()!.PlaceX);

    [Fact]
    public void new_players_cross_a_corridor_with_one_code_at_its_gate()
    {
        map.map_location_tuto();
        string[] cells = [.. zone_map.parse(map_now_string).cells];
        // 170 walls of 182 cells leave 12 open. The hint at 149 and the gate at 162 carry the same
        // code, so replacing hint by lock has to make the tokens equal.
        Assert.Equal(170, cells.Count(map_token.is_wall));
        Assert.Equal(3, cells.Count(map_token.is_gift));
        Assert.Equal(cells[149].Replace("hint", "lock"), cells[162]);
        Assert.Matches("^puzzle_lock_number_[0-9]{4}$", cells[162]);
    }
}
