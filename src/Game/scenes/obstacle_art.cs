namespace Game;

public static partial class main_scene
{
    /// <summary>Feet and toughness of everything that stands on the streets, as it is drawn in content/stages.</summary>
    static class obstacle_art
    {
        public static readonly string[] folders = ["", "city", "forest", "harbour", "snow", "lava"];

        public static readonly obstacle_kind[][] kinds =
        [
            [],
            kinds_of(10),
            kinds_of(10),
            kinds_of(4),
            kinds_of(6),
            kinds_of(10),
        ];

        static obstacle_kind[] kinds_of(int count) => Enumerable.Range(1, count).Select(number => new obstacle_kind($"{number}", 110, 90, 5)).ToArray();

        /// <summary>Which obstacles make up a zone's ten; some come more often.</summary>
        public static readonly int[][] order =
        [
            [],
            [1, 2, 3, 4, 5, 6, 7, 8, 9, 10],
            [1, 2, 3, 4, 5, 6, 7, 8, 9, 10],
            [1, 2, 3, 4, 1, 2, 3, 4, 1, 2],
            [1, 2, 3, 4, 5, 4, 5, 6, 4, 6],
            [1, 2, 3, 4, 5, 6, 7, 8, 9, 10],
        ];

        /// <summary>Left, right, bottom and top of the walls that nobody can break.</summary>
        public static readonly Dictionary<string, (float left, float right, float bottom, float top)> nohit_feet = new()
        {
            ["top_1"] = (-200, 200, -160, 0),
            ["top_2"] = (-200, 200, -160, 0),
            ["bot_1"] = (-200, 200, -100, 160),
            ["bot_2"] = (-200, 200, 0, 160),
            ["center_1"] = (-200, 200, -600, -400),
            ["center_2"] = (-200, 200, -600, -400),
            ["zone_4"] = (-200, 200, -100, 100),
        };
    }
}
