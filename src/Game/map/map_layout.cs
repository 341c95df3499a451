namespace Game;

/// <summary>
/// One of the eight plans that zone maps are built on: where the walls stand, and which cells may carry the gate,
/// the boss behind it and the treasures. All lists hold cell indices.
/// </summary>
public sealed class map_layout
{
    // # wall, C the car, B place for a bonus box; behind the gate 1 lies the end a, behind 2 b, and so on.
    const string first_four = """
        #a############  a############c  #a##########c#  a############c
        #1#####.....#c  1####......##3  #1##########3#  1########..B.3
        #B#####.###.B3  .B....####.#B.  #B##########B#  ..B######.####
        #.#####.####.#  #####.####.#.#  #.#...######.#  ##.#...##.####
        #.#####..###.#  ####...###...#  ..#.#...####.#  ##.#.#.##.####
        #.#...##.###.#  ####.#.###.###  .##.#........#  ##.#.#.##.####
        #...#.C...##.#  ####.#C###.###  .##.#.C.######  ##....C...####
        ######.##.##.#  ####.#.#...###  ....#...######  ####.#.##.####
        ######.##.##.#  ####.#...#..##  #####...######  ####.#..#.####
        ######....##.#  ####...####.##  #######.....##  ####.#.##.####
        #######.#...B4  ..B..######B##  #######.###B##  ..B........B##
        b2B.....#####d  2##########.##  b2B.....###.4d  2##########.##
        ##############  b##########.4d  ##############  b##########.4d
        """;
    const string last_four = """
        a#############  ##a###########  ..B##########c  a1##########3c
        1####...##.B3c  #.1#######.B.#  1#.##########3  #.##########.#
        ..B...#....###  #B###......#3c  a#.####....B..  #B######...B.#
        ###.#####..###  #........#.###  ##.####.######  #.####...##.##
        ###.#####.####  ####..####.###  ##..###...####  #.####.####.##
        ###.#####.####  ####.####..###  ###.#####.####  #.####.####..#
        ###.##C...####  ####..C##.####  ###...C....###  #.#...C...##.#
        ###.#####.####  ####.####.####  ####.#####.###  #.#.##.##.##.#
        ###.#####.####  ####..##..####  ####..####.###  #...##.##.#..#
        ###.#...#.####  #.........####  #####.##.....#  #.####.##.#.##
        ..B.#.#.#..B##  #B###..##.####  #.B...##.###B#  #B####.##..B##
        2##...#...#.##  #2#######..B.4  #.###....###.#  #.####.####.4d
        b##########.4d  #b###########d  #2b#########4d  b2############
        """;

    public static readonly IReadOnlyList<map_layout> all = [.. read(first_four), .. read(last_four)];

    public readonly IReadOnlyList<int> no_way_list_int, map_puzzle_list, map_end_list, map_bonus_box_list;

    map_layout(string[] plan)
    {
        no_way_list_int = places('#');
        map_puzzle_list = "1234".SelectMany(places).ToArray();
        map_end_list = "abcd".SelectMany(places).ToArray();
        map_bonus_box_list = places('B');

        int[] places(char mark) => map_cell.all.Where(cell => plan[cell.y - 1][cell.x - 1] == mark).Select(static cell => cell.index).ToArray();
    }

    static IEnumerable<map_layout> read(string drawing)
    {
        string[][] lines = drawing.Split('\n').Select(static line => line.Split("  ")).ToArray();
        return Enumerable.Range(0, lines[0].Length).Select(plan => new map_layout(lines.Select(line => line[plan]).ToArray()));
    }
}
