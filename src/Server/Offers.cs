using Game;

namespace Server;

/// <summary>What the game asks at its start: the newest version, and what waits for this player. Gifts and repairs are sent once.</summary>
sealed class Offers(Database database)
{
    // A game reads all of them, so all are there.
    static readonly string[] restoreSections = ["memo", "gem", "gold", "iron", "dna", "free", "man", "item", "drone", "artifact", "achieve", "lv", "load"];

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

    public Task AddGift(string audience, string kind, string text) =>
        database.Write(connection => connection.Run("INSERT INTO gifts (audience, kind, text) VALUES ($1, $2, $3)", audience, kind, text));

    /// <param name="sections">Such as "gem=300"; the others stay empty.</param>
    public Task AddRestore(string player, IEnumerable<string> sections)
    {
        Dictionary<string, string> values = sections.Select(static section => section.Split('=', 2)).ToDictionary(static pair => pair[0], static pair => pair.ElementAtOrDefault(1) ?? "");
        if (values.Keys.Except(restoreSections).FirstOrDefault() is { } unknown) throw new ArgumentException($"There is no section \"{unknown}\", only {string.Join(", ", restoreSections)}");

        string block = string.Concat(restoreSections.Select(section => Reply.Section(section, values.GetValueOrDefault(section, ""))));
        return database.Write(connection => connection.Run("INSERT INTO restores (player, block) VALUES ($1, $2)", player, block));
    }
}
