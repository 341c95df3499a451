using Game;

namespace Server;

/// <summary>Every team name belongs to one player.</summary>
sealed class Names(Database database)
{
    const int longest = 12;

    public async Task<string> Insert(Post post)
    {
        if (post.Word("input_next_chk") != "name_insert") return Reply.Ok;

        string name = post.Word("input_player_name"), user = post.Word("input_google_code"), code = post.Word("input_id_code");
        if (name.Length > longest || !team_name.is_allowed(name)) return "wrong_name";

        // The same player may ask again, from another machine too.
        return await database.Write(connection =>
        {
            connection.Run("INSERT INTO names VALUES ($1, $2, $3) ON CONFLICT DO NOTHING", name, user, code);
            return connection.IsOwner(name, user, code) ? "insert_ok" : "name_exist";
        });
    }
}
