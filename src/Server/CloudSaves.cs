using System.Text;

namespace Server;

/// <summary>The whole save of each signed-in player, stored and given back in one piece.</summary>
sealed class CloudSaves(Database database, TimeProvider clock)
{
    const int longestField = 400_000;

    // What a field of the post is called in the reply.
    static readonly (string Field, string Section)[] sections =
    [
        ("unity_player_name", "player_name"), ("unity_team_lv", "team_lv"), ("unity_gem", "gem"), ("unity_gold", "gold"), ("unity_free", "free"),
        ("unity_hunter_string", "hunter_string"), ("unity_save_squad_1", "save_squad_1"), ("unity_save_squad_2", "save_squad_2"),
        ("unity_save_squad_3", "save_squad_3"), ("unity_save_squad_4", "save_squad_4"), ("unity_save_squad_5", "save_squad_5"),
        ("unity_inven_string", "inven"), ("unity_storage_string", "storage"), ("unity_drone_string", "drone"), ("unity_artifact_string", "artifact"),
        ("unity_achieve_string", "achieve"), ("unity_achieve_chk", "achieve_chk"), ("unity_shop_buy", "shop_buy"), ("unity_day_bonus", "day_bonus"),
        ("unity_map_now_data", "map_now_data"), ("unity_id_code", "id_code"),
    ];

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
        var record = new StringBuilder();
        foreach ((string field, string section) in sections)
        {
            string value = post.Text(field, longestField);
            // It would end a section early, and the load would read something else than was saved.
            if (sections.Any(other => value.Contains(other.Section + "_end") || value.Contains(other.Section + "="))) throw new BadPostException($"error_form {field}");
            record.Append(Reply.Section(section, value));
        }
        record.Append(Reply.Section("date", now));
        string level = post.Word("unity_team_lv"), name = post.Word("unity_player_name");
        if (!level.StartsWith("lv:", StringComparison.Ordinal)) throw new BadPostException("error_form unity_team_lv");

        await database.Write(connection => connection.Run("INSERT OR REPLACE INTO saves VALUES ($1, $2, $3, $4, $5)", user, now, level, name, record.ToString()));
        return "save_ok";
    }
}
