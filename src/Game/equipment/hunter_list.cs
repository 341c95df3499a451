namespace Game;

/// <summary>
/// All hunters that the player owns, as they are stored: hunter strings joined by ",". Gear that nobody wears may stand
/// among them, as "*" and its records.
/// </summary>
public sealed class hunter_list
{
    public readonly List<string> hunters = [], free_gear = [];

    /// <summary>
    /// The squad comes first, in the order of its slots. Where squad and list disagree about what a hunter wears, the
    /// list is right.
    /// </summary>
    public static hunter_list arrange(string stored, IEnumerable<string> squad)
    {
        var list = new hunter_list();
        foreach (string entry in stored.Split(',', StringSplitOptions.RemoveEmptyEntries)) list.add(entry);

        int place = 0;
        foreach (string member in squad.Where(static member => member != ""))
        {
            int at = list.find(member);
            string hunter = at < 0 ? member : list.hunters[at];
            if (at >= 0) list.hunters.RemoveAt(at);
            list.hunters.Insert(place++, hunter);
        }
        return list;
    }

    void add(string entry)
    {
        int twin = entry[0] == '*' ? -1 : find(entry);
        if (entry[0] != '*' && twin < 0) hunters.Add(entry);
        else free_gear.AddRange(entry.Split('*').Skip(1).Where(item => item != "" && (twin < 0 || !hunters[twin].Contains(item))));
    }

    int find(string hunter)
    {
        string kind = hunter_record.kind_of(hunter);
        return hunters.FindIndex(owned => hunter_record.kind_of(owned) == kind);
    }

    /// <summary>As it is stored.</summary>
    public static string stored(IEnumerable<string> hunters, IReadOnlyCollection<string> free_gear) =>
        string.Join(',', hunters) + (free_gear.Count == 0 ? "" : $",*{string.Join('*', free_gear)}");
}
