/*
 * Checks the map rules: the layouts, the zone maps that the generator builds from them, the rules
 * of sight and travel, and the test for a damaged map. Results that hang on chance are tried over
 * many seeds, and Rng.Rules is set before the generator is constructed, because its gate code
 * exists before make is called. Cells are text tokens, and a _view ending marks one that has been
 * seen. A board has 182 cells, of which 61 are open in a layout.
 */
using Engine;
using Game;

/// <summary>Zone maps as they are made and explored, without a scene.</summary>
public sealed class map_rules_tests
{
    const string ten_hunters = "man_pistol*a*b*c,girl_uzi,man_axe,man_machinegun,girl_shotgun,girl_heal,man_roket,robot_micro,man_flame,girl_sniper";

    static readonly map_cell[] sides = [new(1, 0), new(-1, 0), new(0, 1), new(0, -1)];

    public static TheoryData<int> layouts => [.. Enumerable.Range(0, map_layout.all.Count)];

    [Theory, MemberData(nameof(layouts))]
    public void every_plan_can_be_driven_through_and_hides_its_ends_behind_gates(int number)
    {
        map_layout plan = map_layout.all[number];
        HashSet<map_cell> open = [.. map_cell.all.Where(cell => !plan.no_way_list_int.Contains(cell.index))];
        Assert.Equal(61, open.Count);

        var reached = new List<map_cell> { map_cell.start };
        // The list grows while the loop reads it, so the loop ends when no new open neighbour
        // turns up. Except reads the reached cells into a set before the first new one is added,
        // so changing the list is harmless here.
        for (int i = 0; i < reached.Count; i++) reached.AddRange(neighbours(reached[i]).Except(reached));
        Assert.Equal(open.Count, reached.Count);

        Assert.Equal(12, plan.map_puzzle_list.Concat(plan.map_end_list).Concat(plan.map_bonus_box_list).Distinct().Count(cell => open.Contains(map_cell.at(cell))));
        // Gates and ends are paired by position, and the gate has to be the one open neighbour of
        // its end, so no other way leads there.
        foreach ((int gate, int end) in plan.map_puzzle_list.Zip(plan.map_end_list)) Assert.Equal([map_cell.at(gate)], neighbours(map_cell.at(end)));

        IEnumerable<map_cell> neighbours(map_cell cell) => sides.Select(side => cell + side).Where(open.Contains);
    }

    [Theory]
    [InlineData(1, false, 10)]
    [InlineData(3, false, 10)]
    [InlineData(1, false, 16)]
    [InlineData(5, true, 16)]
    public void every_map_holds_what_a_zone_needs(int zone, bool hard, int owned)
    {
        string hunters = string.Join(',', hunter_kind.all.Take(owned).Select(kind => kind.name));
        for (int seed = 0; seed < 50; seed++)
        {
            Rng.Rules = new(seed);
            var generator = new map_generator(zone, hard, hunters, static _ => true);
            zone_map map = generator.make(is_fresh: true);
            string[] cells = [.. map.cells];

            Assert.Equal(121, cells.Count(map_token.is_wall));
            Assert.Equal("monster", map[map_cell.start]);
            // Gate and hint carry the code in their token, for instance puzzle_lock followed by
            // _number_1234, so the generator's own string is appended for the comparison.
            Assert.Equal([1, 1, 1, 1, 2], new[] { "boss", "puzzle_lock", "puzzle_hint", "item_box_2", "bonus_box" }
                .Select(kind => cells.Count(cell => cell == kind || kind.StartsWith("puzzle") && cell == kind + generator.map_puzzle_what_string)));
            // A normal zone places up to zone + 10 hunters: in zone 1, 16 owned give 11 and 10
            // owned give 10. The hard one places up to 16.
            Assert.Equal(Math.Min(owned, hard ? 16 : zone + 10), cells.Count(map_token.is_hunter));
            Assert.True(cells.Count(cell => map_token.is_grant(cell) || map_token.is_gift(cell)) <= 1);
            Assert.DoesNotContain(cells, map_token.is_seen);
            Assert.Equal(hard ? 0 : 2, cells.Count(cell => cell == "map_gold_box"));

            // The map does not name its layout, so it is found again by its walls. Gate and boss
            // must then have the same position in the two lists, which puts the boss behind the
            // locked gate.
            map_layout plan = map_layout.all.First(plan => plan.no_way_list_int.All(wall => map_token.is_wall(cells[wall])));
            int gate = Array.FindIndex(cells, cell => cell.StartsWith("puzzle_lock")), boss = Array.IndexOf(cells, "boss");
            Assert.Equal(plan.map_puzzle_list.ToList().IndexOf(gate), plan.map_end_list.ToList().IndexOf(boss));
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void maps_hold_only_kinds_that_the_game_knows(bool hard)
    {
        // Counts the questions across the maps so that every third gets a yes, which mixes allowed
        // and refused things; the zone runs through 1 to 5 with the seed.
        int asked = 0;
        var unknown = new SortedSet<string>();
        for (int seed = 0; seed < 250; seed++)
        {
            Rng.Rules = new(seed);
            zone_map map = new map_generator(seed % 5 + 1, hard, ten_hunters, _ => ++asked % 3 == 0).make(is_fresh: false);
            unknown.UnionWith(map.cells.Where(static token => cell_kind.find(token) == null));
        }
        Assert.Empty(unknown);
    }

    [Fact]
    public void every_cell_that_asks_first_has_words() =>
        Assert.Empty(cell_kind.all.Where(static kind => kind.use == cell_use.fight).SelectMany(static kind => new[] { $"cell_{kind.name}_title", $"cell_{kind.name}_info" })
            .Except(text_table.of("ENGLISH").own.Keys));

    /// <summary>Their stored list may hold stray commas.</summary>
    [Theory]
    [InlineData("man_pistol", 1)]
    [InlineData(",man_pistol*w*a*p,,girl_uzi,", 2)]
    [InlineData(ten_hunters, 0)]
    public void few_hunters_wait_near_the_start(string hunters, int expected)
    {
        for (int seed = 0; seed < 30; seed++)
        {
            Rng.Rules = new(seed);
            zone_map map = new map_generator(1, hard: false, hunters, static _ => false).make(is_fresh: false);
            IEnumerable<map_cell> found = map_cell.all.Where(cell => map_token.is_hunter(map[cell]));
            // A positive number is the exact count expected in the area around 7,7; 0 marks the
            // list of ten, where the total on the map is checked instead.
            if (expected > 0) Assert.Equal(expected, found.Count(cell => cell.x is >= 4 and <= 10 && cell.y is >= 4 and <= 11));
            else Assert.Equal(10, found.Count());
        }
    }

    [Fact]
    public void what_has_been_won_is_not_given_again()
    {
        for (int seed = 0; seed < 30; seed++)
        {
            Rng.Rules = new(seed);
            var generator = new map_generator(2, hard: false, ten_hunters, static _ => false);
            Assert.DoesNotContain(generator.make(is_fresh: true).cells, cell => map_token.is_grant(cell) || map_token.is_gift(cell));
            Assert.Equal(map_generator.no_cell, generator.map_new_friend_num);
        }
    }

    /// <summary>
    /// The robot needs a fresh map, a callback that allows its token and no robot among the
    /// hunters; in the last case the gear after the name must not hide that one is owned.
    /// </summary>
    [Theory]
    [InlineData("man_pistol", true, true)]
    [InlineData("man_pistol", false, false)]
    [InlineData("robot_submachinegun*a*b*c", true, false)]
    public void the_first_map_hides_a_robot_for_who_has_none(string hunters, bool is_fresh, bool expected)
    {
        for (int seed = 0; seed < 20; seed++)
        {
            Rng.Rules = new(seed);
            var generator = new map_generator(1, hard: false, hunters, static token => token == "friend_robot_submachinegun");
            zone_map map = generator.make(is_fresh);
            Assert.Equal(expected, generator.zone_1_robot_talk_bool);
            if (expected) Assert.Equal("friend_robot_submachinegun", map.cells[generator.map_new_friend_num]);
        }
    }

    [Fact]
    public void no_gate_code_is_all_alike()
    {
        for (int seed = 0; seed < 400; seed++)
        {
            Rng.Rules = new(seed);
            string code = new map_generator(1, hard: false, "", static _ => false).map_puzzle_what_string;
            string digits = code[(code.LastIndexOf('_') + 1)..];
            // Codes beginning with _ox or _up have six signs of exactly two kinds, the others
            // four. In _number_1234 the part after the last underscore is 1234.
            Assert.Equal(code.StartsWith("_ox") || code.StartsWith("_up") ? 6 : 4, digits.Length);
            if (digits.Length == 6) Assert.True(digits.Distinct().Count() == 2, code);
        }
    }

    // ---- on the way

    static zone_map plain(string token = "monster") => new(Enumerable.Repeat(token, map_cell.count));

    /// <summary>
    /// Fogged cells up to two steps away along x and y become visible, 12 around the middle and 5
    /// in a corner. Clearing the same cell twice must not spoil the tokens or widen the view.
    /// </summary>
    [Theory]
    [InlineData("1,1", "1,2 1,3 2,1 2,2 3,1")]
    [InlineData("14,13", "12,13 13,12 13,13 14,11 14,12")]
    [InlineData("7,7", "5,7 6,6 6,7 6,8 7,5 7,6 7,8 7,9 8,6 8,7 8,8 9,7")]
    public void the_car_sees_every_cell_that_it_could_drive_to(string car, string seen)
    {
        zone_map map = plain();
        map.clear(map_cell.parse(car));
        map.clear(map_cell.parse(car));

        Assert.Equal("clear_view", map[map_cell.parse(car)]);
        Assert.Equal(seen, string.Join(' ', map_cell.all.Where(cell => map[cell] == "monster_view")));
    }

    // Seen cells around a car at 7,7; all others are fights in the fog.
    [Theory]
    [InlineData("", "0,1 0,-1 1,0 -1,0")]
    [InlineData("8,7=clear_view", "0,1 0,-1 1,0 2,0 -1,0")]
    [InlineData("8,7=clear_view 9,7=no_way_view 7,6=no_way_view", "0,1 1,0 -1,0")]
    [InlineData("8,8=clear_view 6,6=clear 6,8=monster_view", "0,1 0,-1 1,0 -1,0 1,1")]
    public void long_ways_need_a_free_road_and_corners_known_ground(string cells, string offered)
    {
        zone_map map = plain();
        foreach (string[] cell in cells.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(cell => cell.Split('='))) map[map_cell.parse(cell[0])] = cell[1];
        // One step along x or y is offered unless a seen wall is there. Two steps need cleared
        // ground between and no wall at the goal. A corner has to be clear and seen, so
        // 8,8=clear_view counts, while 6,6=clear and 6,8=monster_view do not.
        Assert.Equal(offered, string.Join(' ', map_move.all.Where(move => move.is_offered(map, map_cell.start)).Select(move => move.way)));
    }

    /// <summary>
    /// A whole map has exactly 182 cells and enough walls: 121 pass and 99 do not. An unknown name
    /// in the other cells is no damage here.
    /// </summary>
    [Theory]
    [InlineData(182, 121, true)]
    [InlineData(182, 99, false)]
    [InlineData(181, 121, false)]
    [InlineData(183, 121, false)]
    public void a_damaged_map_is_known(int cells, int walls, bool is_whole) =>
        Assert.Equal(is_whole, zone_map.is_whole(string.Concat(Enumerable.Range(0, cells).Select(cell => cell < walls ? "no_way_view," : "something_new,"))));
}
