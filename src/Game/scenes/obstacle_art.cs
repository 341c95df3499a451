/*
 * Holds fixed tables that describe the obstacles of the streets, as data only and without any
 * logic. folders, kinds and order run side by side and take the zone number as index: row 0 is
 * blank in all three, so zones count from 1 to 5. A zone added to one table therefore needs a row
 * at the same index in the other two. nohit_feet stands apart and is looked up by a wall's name.
 */
namespace Game;

public static partial class main_scene
{
    /// <summary>Feet and toughness of everything that stands on the streets, as it is drawn in content/stages.</summary>
    static class obstacle_art
    {
        public static readonly string[] folders = ["", "city", "forest", "harbour", "snow", "lava"];

        /// <summary>
        /// Within a row the names count up from "1", so the kind called "n" sits at index n - 1.
        /// The numbers in order are these names: its row for zone 4 reads 1, 2, 3, 4, 5, 4, 5, 6,
        /// 4, 6 and so stays within the six kinds listed here.
        /// </summary>
        public static readonly obstacle_kind[][] kinds =
        [
            [],
            [
                new("1", 80, 70, 2), new("2", 100, 74, 3), new("3", 104, 90, 6), new("4", 124, 84, 8), new("5", 170, 70, 14),
                new("6", 180, 70, 10), new("7", 180, 74, 100), new("8", 240, 84, 19), new("9", 100, 76, 20), new("10", 112, 84, 22),
            ],
            [
                new("1", 96, 62, 1), new("2", 170, 60, 2), new("3", 96, 60, 8), new("4", 170, 86, 8), new("5", 170, 80, 4),
                new("6", 180, 80, 100), new("7", 236, 62, 14), new("8", 136, 110, 16), new("9", 104, 62, 20), new("10", 116, 76, 24),
            ],
            [new("1", 140, 96, 4), new("2", 180, 70, 16), new("3", 230, 92, 100), new("4", 176, 80, 24)],
            [new("1", 122, 66, 3), new("2", 84, 120, 2), new("3", 168, 90, 12), new("4", 200, 76, 14), new("5", 100, 76, 20), new("6", 144, 84, 24)],
            [
                new("1", 116, 56, 2), new("2", 120, 70, 3), new("3", 84, 110, 5), new("4", 148, 100, 100), new("5", 180, 80, 18),
                new("6", 204, 70, 12), new("7", 226, 100, 19), new("8", 100, 76, 20), new("9", 126, 80, 21), new("10", 150, 70, 26),
            ],
        ];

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
            ["top_1"] = (-222, 226, -228, 60),
            ["top_2"] = (-270, 220, -236, 60),
            ["bot_1"] = (-340, 340, -160, 115),
            ["bot_2"] = (-340, 340, -100, 235),
            ["center_1"] = (-340, 340, -625, -390),
            ["center_2"] = (-306, 306, -612, -400),
            ["zone_4"] = (-400, 400, -236, 200),
        };
    }
}
