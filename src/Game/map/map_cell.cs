namespace Game;

/// <summary>A place on the zone map: column 1 to 14 from the left, row 1 to 13 from the top.</summary>
public readonly record struct map_cell(int x, int y)
{
    public const int columns = 14, rows = 13, count = columns * rows;

    public static readonly map_cell start = new(7, 7);

    /// <summary>The stored map goes column by column, each from top to bottom.</summary>
    public int index => (x - 1) * rows + y - 1;
    public static map_cell at(int index) => new(index / rows + 1, index % rows + 1);
    public static IEnumerable<map_cell> all => Enumerable.Range(0, count).Select(at);

    public bool is_inside => x is >= 1 and <= columns && y is >= 1 and <= rows;

    public static map_cell operator +(map_cell cell, map_cell way) => new(cell.x + way.x, cell.y + way.y);
    public static map_cell operator -(map_cell cell, map_cell from) => new(cell.x - from.x, cell.y - from.y);

    /// <summary>A number that looks drawn by chance and is always the same for the same place: for scenery.</summary>
    public static int mix(map_cell cell, int other)
    {
        uint mixed = (uint)(cell.x * 73856093 ^ cell.y * 19349663 ^ other * 83492791);
        mixed = (mixed ^ mixed >> 15) * 0x2c1b3c6d;
        return (int)((mixed ^ mixed >> 12) & 0xffffff);
    }

    /// <summary>Reads "7,8"; as a way such as "0,-2" as well.</summary>
    public static map_cell parse(string text)
    {
        int comma = text.IndexOf(',');
        return new(int.Parse(text[..comma]), int.Parse(text[(comma + 1)..]));
    }

    public override string ToString() => $"{x},{y}";
}
