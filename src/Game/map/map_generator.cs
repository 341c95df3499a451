namespace Game;

/// <summary>
/// Makes the zone map of a run: walls after one of eight plans, a locked gate with the boss behind it, the hint to its
/// code, treasures, the player's own hunters, and everything else by chance.
/// </summary>
/// <param name="hunters">Those the player owns, as stored.</param>
/// <param name="is_wanted">Whether the player can still win what a grant or gift cell gives.</param>
public sealed class map_generator(int zone, bool hard, string hunters, Func<string, bool> is_wanted)
{
    public const int no_cell = 1000;
    const int most_hunters_hard = 16, few_hunters = 9, moved_hunters = 5, draws = 100;

    // By zone; "" for none.
    static readonly string[][] gifts =
    [
        ["friend_robot_submachinegun", "friend_girl_heal"], ["friend_girl_sniper", "friend_man_baseball"], ["friend_robot_micro", "friend_robot_circle"],
        ["friend_man_firegun", "friend_girl_police"], ["friend_robot_bigdog", ""],
    ];
    static readonly string[] bags = ["inven_1_25", "inven_2_26", "inven_3_27", "inven_4_28", "inven_5_53"];
    static readonly string[] storages = ["storage_1_29", "storage_2_30", "storage_3_31", "storage_4_32", "storage_5_54"];
    static readonly string[] bonuses = ["gold_plus_1", "iron_plus_1", "dna_plus_1", "map_call_chk", "drone_power_1"];
    static readonly string[] upgrades = ["item_upgrade_1", "drone_upgrade_1", "item_upgrade_2", "drone_upgrade_2", "re_call"];

    // The cells around the start, where the first hunters wait.
    static readonly int[] start_ring =
    [
        42, 43, 44, 45, 46, 47, 48, 55, 56, 58, 59, 60, 61, 62, 68, 69, 70, 71, 72, 73, 74, 81, 82, 83,
        85, 86, 87, 94, 95, 96, 97, 98, 99, 100, 107, 108, 109, 110, 111, 112, 113, 120, 121, 122, 123, 124, 125, 126,
    ];

    /// <summary>Hunters that found no room on the map.</summary>
    public List<string> man_random_string_list { get; } =
        hunters.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(static hunter => "hunter_" + hunter.Split('*')[0]).ToList();

    public string map_puzzle_what_string { get; } = gate_code();

    /// <summary>Cell of a hunter who joins for good, or <see cref="no_cell"/>.</summary>
    public int map_new_friend_num { get; private set; } = no_cell;

    /// <summary>A battle robot can be had on the first map of the first zone: the leader hears its signal.</summary>
    public bool zone_1_robot_talk_bool { get; private set; }

    /// <param name="is_fresh">Nothing has been cleared since the last run.</param>
    public zone_map make(bool is_fresh)
    {
        int first_hunter_count = man_random_string_list.Count;
        List<string> pool = [.. drawn_hunters(), .. usual_contents(), .. chance_contents(), .. zone_monsters()];
        map_layout layout = map_layout.all[Rng.Range(0, map_layout.all.Count)];
        var tokens = new string?[map_cell.count];
        tokens[map_cell.start.index] = map_token.fight;
        foreach (int wall in layout.no_way_list_int) tokens[wall] = map_token.wall;
        place_special(tokens, layout, is_fresh);

        int open = tokens.Count(static token => token == null);
        while (pool.Count < open) pool.Add(map_token.fight);
        pool.RemoveRange(open, pool.Count - open);           // a hard run with many hunters has no cell to spare
        for (int cell = 0; cell < tokens.Length; cell++) tokens[cell] ??= take(pool);
        if (first_hunter_count <= few_hunters) hunters_to_start(tokens!);
        return new(tokens!);
    }

    // ---- what fills the open cells

    List<string> drawn_hunters()
    {
        int room = hard ? most_hunters_hard : zone + 10;
        var drawn = new List<string>();
        while (man_random_string_list.Count > 0 && drawn.Count < room) drawn.Add(take(man_random_string_list));
        return drawn;
    }

    IEnumerable<string> usual_contents() =>
        cell_kind.all.SelectMany(kind => Enumerable.Repeat(kind.name, hard ? kind.count.hard : kind.count.normal));

    IEnumerable<string> chance_contents()
    {
        yield return Rng.Range(0, 4) switch
        {
            0 => hard ? "hp_zone" : "car_front",
            1 => "monster_bigworm",
            _ => "monster_help",
        };
        yield return Rng.Range(0, 4) switch
        {
            0 => hard ? "hp_zone" : "car_gold",
            1 => Rng.Range(0, 3) switch
            {
                0 when zone >= 2 => "monster_bigworm",
                1 when zone >= 3 => "monster_gate",
                2 when zone >= 4 => "monster_big_lava",
                _ => "monster_help",
            },
            _ => "monster_help",
        };
    }

    IEnumerable<string> zone_monsters()
    {
        yield return zone == 1 ? "hp_zone" : "monster_bigworm";
        if (zone >= 3) yield return "monster_gate";
        if (zone >= 4) yield return "monster_big_lava";
    }

    // ---- cells with a place of their own

    void place_special(string?[] tokens, map_layout layout, bool is_fresh)
    {
        List<int> ends = [.. layout.map_end_list], bonus_boxes = [.. layout.map_bonus_box_list];
        int gate = Rng.Range(0, layout.map_puzzle_list.Count);
        tokens[layout.map_puzzle_list[gate]] = map_token.lock_kind + map_puzzle_what_string;
        tokens[ends[gate]] = "boss";
        ends.RemoveAt(gate);
        tokens[take(ends)] = map_token.hint_kind + map_puzzle_what_string;
        tokens[take(ends)] = "item_box_2";
        tokens[take(bonus_boxes)] = tokens[take(bonus_boxes)] = "bonus_box";

        if (gift(is_fresh) is { } friend) tokens[map_new_friend_num = ends[0]] = friend;
        else tokens[ends[0]] = grant();
    }

    string? gift(bool is_fresh)
    {
        int choice = Rng.Range(0, zone <= 2 ? 2 : 3);
        zone_1_robot_talk_bool = zone == 1 && is_fresh && !hunters.Contains("robot_submachinegun");
        if (zone_1_robot_talk_bool) choice = 0;
        return choice < 2 && gifts[zone - 1][choice] is { Length: > 0 } friend && is_wanted(friend) ? friend : null;
    }

    /// <summary>At most one, the first that is drawn and can still be won.</summary>
    string? grant()
    {
        string room = (Rng.Range(0, 2) == 0 ? bags : storages)[zone - 1];
        if (is_wanted(room)) return room;
        if (Rng.Range(0, 2) == 0 && is_wanted(bonuses[zone - 1])) return bonuses[zone - 1];
        return Rng.Range(0, 2) == 0 && is_wanted(upgrades[zone - 1]) ? upgrades[zone - 1] : null;
    }

    static string gate_code() => Rng.Range(0, 5) switch
    {
        0 => "_arrow_" + digits(4, 1, 4),
        1 => "_string_" + digits(4, 0, 9),
        2 => "_number_" + digits(4, 0, 9),
        3 => "_oxselect_" + switches(),
        _ => "_updown_" + switches(),
    };

    public static string digits(int count, int lowest, int highest) =>
        string.Concat(Enumerable.Range(0, count).Select(_ => Rng.Range(lowest, highest + 1)));

    /// <summary>Never all alike: such a code would be solved before it is read.</summary>
    static string switches() => digits(6, 1, 2) switch
    {
        "222222" => "222221",
        "111111" => "111112",
        string code => code,
    };

    // ---- the first hunters

    /// <summary>Players with few hunters meet them near the start, in place of something ordinary.</summary>
    static void hunters_to_start(string[] tokens)
    {
        var ring = new List<int>(start_ring);
        var places = new List<int>();
        for (int draw = 0; draw < draws && places.Count < moved_hunters; draw++)
        {
            int cell = ring[Rng.Range(0, ring.Count)];
            if (!cell_kind.of(tokens[cell]).has(cell_trait.gives_way)) continue;

            ring.Remove(cell);
            places.Add(cell);
        }

        int[] hunter_cells = Enumerable.Range(0, tokens.Length).Where(cell => map_token.is_hunter(tokens[cell])).Take(moved_hunters).ToArray();
        foreach ((int from, int to) in hunter_cells.Zip(places))
        {
            tokens[to] = tokens[from];
            tokens[from] = map_token.fight;
        }
    }

    static T take<T>(List<T> list)
    {
        int place = Rng.Range(0, list.Count);
        T taken = list[place];
        list.RemoveAt(place);
        return taken;
    }
}
