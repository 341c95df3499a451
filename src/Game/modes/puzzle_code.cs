namespace Game;

/// <summary>The code of a map's gate: its kind ("arrow", "string", "number", "oxselect" or "updown") and its digits.</summary>
public sealed record puzzle_code(string kind, string digits)
{
    const string lock_cell = "puzzle_lock", hint_cell = "puzzle_hint", seen = "_view";

    /// <summary>Four digits are typed or dialled, six are toggled between 1 and 2.</summary>
    public bool is_toggled => kind is "oxselect" or "updown";

    /// <summary>The gate that a map still has, null for none. The token of its cell ends in "_lock_arrow_1324", and in "_view" once it has been seen.</summary>
    public static puzzle_code? find(string map)
    {
        string? cell = map.Split(',').LastOrDefault(static cell => cell.Contains(lock_cell));
        string[] parts = cell?.Replace(lock_cell + "_", "").Replace(seen, "").Split('_') ?? [];
        return parts.Length == 2 ? new(parts[0], parts[1]) : null;
    }

    /// <summary>The paper with the code has been picked up, and there is still a gate to open with it.</summary>
    public static bool is_hint_found(string map) => map.Contains(lock_cell) && !map.Contains(hint_cell);
}
