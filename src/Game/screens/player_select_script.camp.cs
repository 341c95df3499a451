namespace Game;

/// <summary>Who else is at the camp: they idle around the leader and run off with it, to be met again on the map.</summary>
public sealed partial class player_select_script
{
    const float camper_size = 1.15f;

    /// <summary>Around the leader, a little farther back.</summary>
    static readonly Vector2[] camp_spots = [new(-572, -104), new(-478, -78), new(-228, -84), new(-166, -112)];

    readonly squad_figure[] campers = new squad_figure[camp_spots.Length];
    readonly string[] camper_kinds = new string[camp_spots.Length];

    void campers_layout(Element stage)
    {
        for (int i = 0; i < campers.Length; i++) campers[i] = new(stage, $"camper_{i + 1}", camp_spots[i].X, camp_spots[i].Y, camper_size);
    }

    void campers_set()
    {
        List<string> free = owned.Where(static hunter => !is_in_squad(hunter_record.kind_of(hunter))).ToList();
        for (int i = 0; i < campers.Length; i++)
        {
            campers[i].reset();
            camper_kinds[i] = "";
            if (team_select_bool || free.Count == 0) continue;

            int drawn = Rng.LooksRange(0, free.Count);
            camper_kinds[i] = hunter_record.kind_of(free[drawn]);
            campers[i].dress(free[drawn], "lobby");
            free.RemoveAt(drawn);
        }
    }

    /// <summary>The new leader steps forward from its place.</summary>
    void camper_leaves(string kind)
    {
        int place = Array.IndexOf(camper_kinds, kind);
        if (place >= 0) campers[place].reset();
    }
}
