using Game;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>
/// What the game asks at its start: the newest version, whether its team name is its own, and what waits for this player. A gift
/// or a repair waits until the game has stored it.
/// </summary>
sealed class Offers(Database database)
{
    // A game reads all of them, so all are there.
    static readonly string[] restoreSections = ["memo", "gem", "gold", "iron", "dna", "free", "man", "item", "drone", "artifact", "achieve", "lv", "load"];
    static readonly string[] numberSections = ["gem", "gold", "iron", "dna", "free", "lv", "load"];

    public async Task<string> FirstCheck(Post post)
    {
        string player = post.PlayerCode(), name = post.Word("unity_player_name"), language = post.Word("unity_language");
        string reply = Reply.Section("v", game_manager.version);                     // first: the game looks for the first "v="
        if (name != "" && !await HasName(name, post.Word("unity_google_code"), player)) reply += Reply.Section("team_name", "name_exist");

        // Older games do not say what they have stored. They get everything once.
        bool tells = post.Has("unity_event_stored");
        if (tells) await ForgetStored(player, post.Word("unity_event_stored"), post.Word("unity_restore_stored"));

        Waiting waiting = database.Read(read);
        if (!tells && waiting != default)
        {
            waiting = await database.Write(connection =>
            {
                Waiting sent = read(connection);
                Forget(connection, player, sent.Gift?.Id, sent.Repair?.Id);
                return sent;
            });
        }
        if (waiting.Gift is { } gift) reply += Reply.Section("event_get", id(gift.Id) + Reply.Section("kor_chk", gift.Audience) + Reply.Section("gift", gift.Kind) + Reply.Section("text", gift.Text));
        if (waiting.Repair is { } repair) reply += Reply.Section("restore", id(repair.Id) + repair.Block);
        return reply;

        // A game without a team name would not take a repair.
        Waiting read(SqliteConnection connection) => new(NextGift(connection, player, language), name == "" ? null : NextRepair(connection, player));
        string id(long number) => tells ? Reply.Section("id", number) : "";
    }

    readonly record struct Waiting(Gift? Gift, Repair? Repair);
    sealed record Gift(long Id, string Audience, string Kind, string Text);
    sealed record Repair(long Id, string Block);

    async Task<bool> HasName(string name, string user, string player) =>
        database.Read(connection => connection.IsOwner(name, user, player)) || await database.Write(connection => Names.Claim(connection, name, user, player));

    /// <summary>The oldest gift that this player has not had and that their game would show.</summary>
    static Gift? NextGift(SqliteConnection connection, string player, string language) => connection.All(
        static row => new Gift(row.GetInt64(0), row.GetString(1), row.GetString(2), row.GetString(3)),
        "SELECT id, audience, kind, text FROM gifts WHERE id NOT IN (SELECT gift FROM gifts_sent WHERE player = $1) ORDER BY id", player)
        .Find(gift => db_script.is_for(gift.Audience, language) && game_manager.event_gift_content.of(gift.Kind) != null);

    static Repair? NextRepair(SqliteConnection connection, string player) =>
        connection.All(static row => new Repair(row.GetInt64(0), row.GetString(1)), "SELECT id, block FROM restores WHERE player = $1 ORDER BY id LIMIT 1", player).FirstOrDefault();

    /// <summary>A game says at each check which gift and which repair it has stored last.</summary>
    async Task ForgetStored(string player, string giftStored, string repairStored)
    {
        long? gift = long.TryParse(giftStored, out long id) ? id : null, repair = long.TryParse(repairStored, out id) ? id : null;
        bool isNew = database.Read(connection =>
            gift != null && connection.Number("SELECT 1 FROM gifts WHERE id = $1 AND id NOT IN (SELECT gift FROM gifts_sent WHERE player = $2)", gift, player) != null
            || repair != null && connection.Number("SELECT 1 FROM restores WHERE id = $1 AND player = $2", repair, player) != null);
        if (isNew) await database.Write(connection => Forget(connection, player, gift, repair));
    }

    static int Forget(SqliteConnection connection, string player, long? gift, long? repair) =>
        (gift == null ? 0 : connection.Run("INSERT INTO gifts_sent SELECT id, $2 FROM gifts WHERE id = $1 ON CONFLICT DO NOTHING", gift, player))
        + (repair == null ? 0 : connection.Run("DELETE FROM restores WHERE id = $1 AND player = $2", repair, player));

    // A game remembers what it has stored, and may go from one server to another: a number made of the time comes from one alone.
    static string NewId(string table) => $"max($1, coalesce((SELECT max(id) + 1 FROM {table}), 0))";
    static long Now => DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();

    /// <exception cref="ArgumentException">No game would give it to anybody, or all would.</exception>
    public Task AddGift(string audience, string kind, string text)
    {
        if (!db_script.gift_audiences.Contains(audience)) throw new ArgumentException($"There is no audience \"{audience}\", only {string.Join(", ", db_script.gift_audiences)}");
        if (game_manager.event_gift_content.of(kind) == null) throw new ArgumentException($"There is no gift \"{kind}\", only such as gem_300, dna_50, item_2, drone_1, gift_1 to gift_3");

        return database.Write(connection => connection.Run($"INSERT INTO gifts (id, audience, kind, text) VALUES ({NewId("gifts")}, $2, $3, $4)", Now, audience, kind, text));
    }

    /// <summary>False for a code that no game has reported anything with.</summary>
    public bool Knows(string player) => database.Read(connection =>
        connection.Number("SELECT 1 WHERE EXISTS (SELECT 1 FROM names WHERE player = $1) OR EXISTS (SELECT 1 FROM scores WHERE player = $1) OR EXISTS (SELECT 1 FROM records WHERE player = $1)", player) != null);

    /// <param name="sections">Such as "gem=300"; the others stay empty.</param>
    /// <exception cref="ArgumentException">The player's game could not read it.</exception>
    public Task AddRestore(string player, IEnumerable<string> sections)
    {
        Dictionary<string, string> values = sections.Select(static section => section.Split('=', 2)).ToDictionary(static pair => pair[0], static pair => pair.ElementAtOrDefault(1) ?? "");
        if (values.Keys.Except(restoreSections).FirstOrDefault() is { } unknown) throw new ArgumentException($"There is no section \"{unknown}\", only {string.Join(", ", restoreSections)}");
        foreach (string section in numberSections)
            if (values.GetValueOrDefault(section, "").Split(',', StringSplitOptions.RemoveEmptyEntries).FirstOrDefault(static part => !int.TryParse(part, out _)) is { } wrong)
                throw new ArgumentException($"{section} takes numbers, not \"{wrong}\"");

        string block = string.Concat(restoreSections.Select(section => Reply.Section(section, values.GetValueOrDefault(section, ""))));
        return database.Write(connection => connection.Run($"INSERT INTO restores (id, player, block) VALUES ({NewId("restores")}, $2, $3)", Now, player, block));
    }
}
