namespace Game;

/// <summary>One of the twelve ways in which the car can leave its cell: one or two straight on, or one across a corner.</summary>
public sealed record map_move(map_cell way)
{
    public static readonly IReadOnlyList<map_move> all =
    [
        new(0, 1), new(0, 2), new(0, -1), new(0, -2), new(1, 0), new(2, 0), new(-1, 0), new(-2, 0),
        new(1, 1), new(1, -1), new(-1, -1), new(-1, 1),
    ];

    map_move(int x, int y) : this(new map_cell(x, y)) { }

    public bool is_long => Math.Abs(way.x) == 2 || Math.Abs(way.y) == 2;
    bool is_diagonal => way.x != 0 && way.y != 0;

    /// <summary>The cell that a long move drives through.</summary>
    public map_cell through(map_cell car) => car + new map_cell(way.x / 2, way.y / 2);

    /// <summary>A long move needs a free road.</summary>
    public bool is_blocked(zone_map map, map_cell car) => is_long && (car + way).is_inside && !map_token.is_cleared(map[through(car)]);

    /// <summary>What is still in the fog may be tried, whatever it is; corners are cut on known ground only.</summary>
    public bool is_offered(zone_map map, map_cell car)
    {
        map_cell goal = car + way;
        if (!goal.is_inside || is_blocked(map, car)) return false;

        return is_diagonal ? map[goal] == "clear_view" : map[goal] != "no_way_view";
    }
}
