namespace Game;

/// <summary>The board of one run: what every cell holds, and whether the player has seen it.</summary>
public sealed class zone_map
{
    const int fewest_walls = 100;

    readonly string[] tokens;                                // by the cell's index

    public zone_map(IEnumerable<string> tokens)
    {
        this.tokens = tokens.ToArray();
        if (this.tokens.Length != map_cell.count) throw new FormatException($"A zone map has {map_cell.count} cells, not {this.tokens.Length}");
    }

    public static zone_map parse(string text) => new(split(text));

    /// <summary>Every token is followed by a comma, the last one too.</summary>
    static string[] split(string text) => text.EndsWith(',') ? text[..^1].Split(',') : text.Split(',');

    /// <summary>Whether a stored map can be played on.</summary>
    public static bool is_whole(string text) => split(text) is { Length: map_cell.count } tokens && tokens.Count(map_token.is_wall) >= fewest_walls;

    public IReadOnlyList<string> cells => tokens;

    /// <summary>Outside the board there is nothing: "".</summary>
    public string this[map_cell cell]
    {
        get => cell.is_inside ? tokens[cell.index] : "";
        set => tokens[cell.index] = value;
    }

    /// <summary>The car stands on a cleared cell and sees all cells that it could drive to.</summary>
    public void clear(map_cell car)
    {
        this[car] = map_token.seen(map_token.cleared);
        foreach (map_move move in map_move.all)
        {
            map_cell near = car + move.way;
            if (near.is_inside) this[near] = map_token.seen(this[near]);
        }
    }

    public override string ToString() => string.Concat(tokens.Select(static token => token + ","));
}
