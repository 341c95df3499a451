namespace Game;

/// <summary>What the server tells of the ranking: today's board and yesterday's. What is missing or damaged stays blank.</summary>
public sealed record ranking_reply(ranking_day today, ranking_day yesterday)
{
    const string today_mark = "score_today=", yesterday_mark = "score_yesterday=";

    public static ranking_reply parse(string text)
    {
        int middle = text.IndexOf(yesterday_mark, StringComparison.Ordinal);
        if (middle < 0) middle = text.Length;
        return new(new(text[..middle].Replace(today_mark, "")), new(text[middle..].Replace(yesterday_mark, "")));
    }
}

/// <summary>One day of the ranking. Its values stand between a key with "=" and the same key with "_end".</summary>
public sealed class ranking_day(string text)
{
    public const int rows = 20;

    /// <summary>The player's place, null for one who is not placed.</summary>
    public string? my_rank => section("my_rank=", "my_rank_end");

    /// <summary>The player's score on the day before, as yesterday's part tells it.</summary>
    public string my_yesterday_score => my_rank == null ? "" : section("my_yesterday_score=", "my_yesterday_score_end") ?? "";

    /// <summary>The player's place, as long as its award has not been collected; 0 for none.</summary>
    public int award => int.TryParse(section("award_score=", "award_end"), out int place) && place > 0 ? place : 0;

    /// <param name="place">1 to 20.</param>
    public ranking_row row(int place) => ranking_row.parse(section($"rank_{place}=", $"rank_{place}_end") ?? "");

    string? section(string key, string end)
    {
        int from = text.IndexOf(key, StringComparison.Ordinal);
        if (from < 0) return null;

        from += key.Length;
        int to = text.IndexOf(end, from, StringComparison.Ordinal);
        return to < 0 ? null : text[from..to];
    }
}

/// <summary>A player on the board.</summary>
/// <param name="hunters">Kinds of the five, "" for an empty place.</param>
public sealed record ranking_row(string name, string score, string[] hunters)
{
    const string hunter_gap = "_______";

    public static ranking_row parse(string record)
    {
        string[] fields = record.Split(',');
        string[] squad = field(3).Split(hunter_gap);
        return new(field(0), field(1), Enumerable.Range(0, squad_slots).Select(i => i < squad.Length ? squad[i].Split('*')[0] : "").ToArray());

        string field(int number) => number < fields.Length ? fields[number] : "";
    }
}
