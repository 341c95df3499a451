using Game;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>Every team name belongs to one player, and every player has one.</summary>
sealed class Names(Database database)
{
    const int longest = 12;

    public async Task<string> Insert(Post post)
    {
        if (post.Word("input_next_chk") != "name_insert") return Reply.Ok;

        string name = post.Word("input_player_name"), user = post.Word("input_google_code"), code = post.Word("input_id_code");
        if (!IsName(name)) return "wrong_name";

        return await database.Write(connection => Claim(connection, name, user, code)) ? "insert_ok" : "name_exist";
    }

    static bool IsName(string name) => name.Length <= longest && team_name.is_allowed(name);

    /// <summary>
    /// Gives a free name to the player who uses it, perhaps since before they came to this server; an earlier one becomes free.
    /// False when somebody else has it. The same player may ask again, from another machine too.
    /// </summary>
    public static bool Claim(SqliteConnection connection, string name, string user, string player)
    {
        if (!IsName(name)) return false;

        connection.Run("INSERT INTO names VALUES ($1, $2, $3) ON CONFLICT DO NOTHING", name, user, player);
        if (!connection.IsOwner(name, user, player)) return false;

        connection.Run("DELETE FROM names WHERE name <> $1 AND (player = $3 OR user_id = $2 AND user_id NOT IN ('', 'x'))", name, user, player);
        return true;
    }
}
