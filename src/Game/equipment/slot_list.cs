namespace Game;

/// <summary>
/// The slots of a grid as they are stored: their records joined by ",", without the empty ones at the end. Records
/// behind the last slot are kept there until the grid has grown.
/// </summary>
public static class slot_list
{
    /// <summary>Gives the list as many slots as there is room for, and gives back what did not fit.</summary>
    public static string fill(List<string> slots, string stored, int room)
    {
        string[] records = stored.TrimEnd(',').Split(',');
        slots.Clear();
        for (int slot = 0; slot < room; slot++) slots.Add(slot < records.Length ? records[slot] : "");
        return records.Length > room ? string.Join(',', records[room..]) : "";
    }

    /// <param name="beyond">What did not fit when the slots were filled.</param>
    public static string stored(IEnumerable<string> slots, string beyond) => string.Join(',', slots.Append(beyond)).TrimEnd(',');
}
