namespace Game;

/// <summary>The words in the cells of a zone map: a kind, with "_view" behind it once the player has seen the cell.</summary>
public static class map_token
{
    public const string wall = "no_way", cleared = "clear", fight = "monster", lock_kind = "puzzle_lock", hint_kind = "puzzle_hint";
    const string seen_mark = "_view";

    public static string kind(string token) => token.Replace(seen_mark, "");
    public static bool is_seen(string token) => token.Contains(seen_mark);
    public static string seen(string token) => token == "" || is_seen(token) ? token : token + seen_mark;

    public static bool is_wall(string token) => kind(token) == wall;
    public static bool is_cleared(string token) => token.Contains(cleared);
    public static bool is_hunter(string token) => token.Contains("hunter");

    /// <summary>A hunter who joins the player for good.</summary>
    public static bool is_gift(string token) => token.Contains("friend_");

    /// <summary>Gives its reward as the car drives in.</summary>
    public static bool is_instant(string token) =>
        kind(token) is "hp_zone" or "map_gold_box" or "map_iron_box" or "dna_zone" or "supply_item" || token.Contains(hint_kind);

    /// <summary>Gives an achievement, whose key is the token itself.</summary>
    public static bool is_grant(string token) =>
        kind(token) is "gold_plus_1" or "iron_plus_1" or "dna_plus_1" or "map_call_chk" or "re_call" or "drone_power_1"
            or "item_upgrade_1" or "item_upgrade_2" or "drone_upgrade_1" or "drone_upgrade_2"
        || token.Contains("inven_") || token.Contains("storage_");

    /// <summary>Worth a mark in the fog.</summary>
    public static bool is_promising(string token) =>
        token is "item_box_2" or "bonus_box" or "bonus_box_gold" or "search" || token.Contains("puzzle");
}
