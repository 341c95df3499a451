/*
 * Answers the cloud save requests of signed-in players: whether a save exists, storing one,
 * loading it. Answer picks the action by a word of the form; checking and loading read the saves
 * table directly, while Save collects named sections, checks them and merges them with the stored
 * record on the database's single writer. The record is one string of such sections, which
 * LaterSections takes apart at the next save. Bad input ends in a BadPostException, whose message
 * becomes the reply.
 */
using System.Text.RegularExpressions;
using System.Threading.RateLimiting;
using Game;

namespace Server;

/// <summary>The whole save of each signed-in player, stored and given back in one piece.</summary>
sealed partial class CloudSaves(Database database, TimeProvider clock)
{
    /// <summary>
    /// mostStrangers caps two things separately: unknown fields taken from a post, and old sections
    /// carried over.
    /// </summary>
    const int longestField = 100_000, longestRecord = 300_000, mostStrangers = 20;

    readonly PartitionedRateLimiter<string> newSaves = Limits.NewSaves();

    // These tell who saves, not what.
    static readonly string[] aboutTheSender =
        ["unity_save_load", "unity_language", "unity_google_id", "unity_google_code", "unity_version", "unity_save_count", "unity_time"];

    readonly record struct Section(string Name, string Value);

    public Task<string> Answer(Post post) => post.Word("unity_save_load") switch
    {
        "save_chk" => Task.FromResult(Describe(post.UserId())),
        "save" => Save(post),
        "load" => Task.FromResult(database.Read(connection => connection.Text("SELECT record FROM saves WHERE user_id = $1", post.UserId())) ?? "no_data"),
        "load_count" => Task.FromResult(Reply.Ok),
        _ => throw new BadPostException("error_form unity_save_load"),
    };

    string Describe(string user) => database.Read(connection => connection.All(
        static row => Reply.Section("team_lv", row.GetString(0)) + Reply.Section("find_name", row.GetString(1)) + Reply.Section("date", row.GetString(2)),
        "SELECT team_lv, player_name, saved_at FROM saves WHERE user_id = $1", user)).FirstOrDefault() ?? "no_save_data";

    async Task<string> Save(Post post)
    {
        string user = post.UserId(), now = clock.GetLocalNow().ToString("yyyy-MM-dd HH:mm:ss");
        List<Section> sections =
        [
            .. save_table.sections.Where(section => !section.may_miss || post.Has(section.field)).Select(section => new Section(section.name, post.Text(section.field, longestField))),
            .. Strangers(post),
        ];
        // Each value is checked against every name in the list, its own too: in a section gem, the
        // value 5gem_end7 would be read back as 5.
        foreach (Section section in sections)
        {
            // It would end a section early, and the load would read something else than was saved.
            if (sections.Any(other => section.Value.Contains(other.Name + "_end") || section.Value.Contains(other.Name + "="))) throw new BadPostException($"error_form {section.Name}");
        }
        string level = post.Word("unity_team_lv"), name = post.Word("unity_player_name");
        if (!level.StartsWith("lv:", StringComparison.Ordinal)) throw new BadPostException("error_form unity_team_lv");

        // The writer runs one change at a time, so no other save comes between reading the old
        // record and replacing it. A BadPostException thrown in here undoes this change alone and
        // comes out of the await.
        await database.Write(connection =>
        {
            string? before = connection.Text("SELECT record FROM saves WHERE user_id = $1", user);
            // Only a player without a stored save uses up a permit.
            if (before == null && !newSaves.AttemptAcquire(post.From).IsAcquired) throw new BadPostException("error_many");

            IEnumerable<Section> kept = LaterSections(before ?? "").Where(old => sections.All(section => section.Name != old.Name)).Take(mostStrangers);
            // The date is written anew at the end; LaterSections drops the old one, so it is not
            // carried along.
            string record = string.Concat(sections.Concat(kept).Append(new("date", now)).Select(static section => Reply.Section(section.Name, section.Value)));
            if (record.Length > longestRecord) throw new BadPostException("error_long");

            // The values go by position, in the table's column order: user_id, saved_at, team_lv,
            // player_name, record.
            return connection.Run("INSERT OR REPLACE INTO saves VALUES ($1, $2, $3, $4, $5)", user, now, level, name, record);
        });
        return "save_ok";
    }

    /// <summary>What a newer game than this server knows has to save.</summary>
    static IEnumerable<Section> Strangers(Post post) => post.Names
        .Except(aboutTheSender).Except(save_table.sections.Select(static section => section.field))
        .Select(static field => (field, match: StrangersField().Match(field))).Where(static each => each.match.Success).Take(mostStrangers)
        .Select(each => new Section(each.match.Groups[1].Value, post.Text(each.field, longestField)));

    /// <summary>The sections behind those that every record has. An older game does not send them all, and must not wipe them out.</summary>
    static IEnumerable<Section> LaterSections(string record) =>
        StoredSection().Matches(record, Math.Max(0, record.IndexOf("id_code=", StringComparison.Ordinal)))
            .Select(static match => new Section(match.Groups[1].Value, match.Groups[2].Value)).Where(static section => section.Name != "date" && !section.Name.StartsWith("use_", StringComparison.Ordinal));

    // The support's own sections begin with "use_".
    [GeneratedRegex(@"^unity_(?!use_|date\z)([a-z0-9_]{1,40})\z")]
    private static partial Regex StrangersField();

    /// <summary>
    /// \G ties each match to the end of the one before, so reading stops at the first text that is
    /// not name=value closed by name_end. From a=1a_endb=2b_end come a with 1 and b with 2.
    /// </summary>
    [GeneratedRegex(@"\G([a-z0-9_]+?)=(.*?)\1_end", RegexOptions.Singleline)]
    private static partial Regex StoredSection();
}
