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

    /// <summary>One of the player's own, who joins the squad for this run.</summary>
    public static bool is_hunter(string token) => token.StartsWith("hunter", StringComparison.Ordinal);

    /// <summary>A hunter who joins the player for good.</summary>
    public static bool is_gift(string token) => cell_kind.of(token).use == cell_use.gift;

    /// <summary>Gives its reward as the car drives in.</summary>
    public static bool is_instant(string token) => cell_kind.of(token).use == cell_use.instant;

    /// <summary>Gives an achievement, whose key is the token itself.</summary>
    public static bool is_grant(string token) => cell_kind.of(token).use == cell_use.grant;
}
