using Game;

namespace Server;

/// <summary>What the game asks at its start: the newest version, and what waits for this player. Gifts and repairs are sent once.</summary>
sealed class Offers(Database database)
{
    // A game reads all of them, so all are there.
    static readonly string[] restoreSections = ["memo", "gem", "gold", "iron", "dna", "free", "man", "item", "drone", "artifact", "achieve", "lv", "load"];
    static readonly string[] numberSections = ["gem", "gold", "iron", "dna", "free", "lv", "load"];

    public async Task<string> FirstCheck(Post post)
    {
        string player = post.PlayerCode(), name = post.Word("unity_player_name");
        string version = Reply.Section("v", game_manager.version);                   // first: the game looks for the first "v="
        if (!database.Read(connection => Waiting(connection, player))) return version;

        return version + await database.Write(connection =>
        {
            string reply = "";
            var gifts = connection.All(static row => (id: row.GetInt64(0), audience: row.GetString(1), kind: row.GetString(2), text: row.GetString(3)),
                "SELECT id, audience, kind, text FROM gifts WHERE id NOT IN (SELECT gift FROM gifts_sent WHERE player = $1) ORDER BY id LIMIT 1", player);
            foreach (var gift in gifts)
            {
                connection.Run("INSERT INTO gifts_sent VALUES ($1, $2)", gift.id, player);
                reply += Reply.Section("event_get", Reply.Section("kor_chk", gift.audience) + Reply.Section("gift", gift.kind) + Reply.Section("text", gift.text));
            }

            // A game without a team name would not take it.
            var restores = name == "" ? [] : connection.All(static row => (id: row.GetInt64(0), block: row.GetString(1)),
                "SELECT id, block FROM restores WHERE player = $1 ORDER BY id LIMIT 1", player);
            foreach (var restore in restores)
            {
                connection.Run("DELETE FROM restores WHERE id = $1", restore.id);
                reply += Reply.Section("restore", restore.block);
            }
            return reply;
        });
    }

    static bool Waiting(Microsoft.Data.Sqlite.SqliteConnection connection, string player) =>
        connection.Number("SELECT 1 FROM gifts WHERE id NOT IN (SELECT gift FROM gifts_sent WHERE player = $1) LIMIT 1", player) != null
        || connection.Number("SELECT 1 FROM restores WHERE player = $1 LIMIT 1", player) != null;

    /// <exception cref="ArgumentException">No game would give it to anybody, or all would.</exception>
    public Task AddGift(string audience, string kind, string text)
    {
        if (!db_script.gift_audiences.Contains(audience)) throw new ArgumentException($"There is no audience \"{audience}\", only {string.Join(", ", db_script.gift_audiences)}");
        if (game_manager.event_gift_content.of(kind) == null) throw new ArgumentException($"There is no gift \"{kind}\", only such as gem_300, dna_50, item_2, drone_1, gift_1 to gift_3");

        return database.Write(connection => connection.Run("INSERT INTO gifts (audience, kind, text) VALUES ($1, $2, $3)", audience, kind, text));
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
        return database.Write(connection => connection.Run("INSERT INTO restores (player, block) VALUES ($1, $2)", player, block));
    }
}
