namespace Game;

/// <summary>
/// Answers the game's requests within the program, so that a player gets in without a network. It knows the team
/// names of this machine only.
/// </summary>
public static class local_server
{
    public const string name_insert_path = "/db/Quorvane/QV_name_insert.php";
    const int longest_name = 12;

    public static LocalServer create()
    {
        var owners = new Dictionary<string, string>();
        return new() { [name_insert_path] = form => name_insert(form, owners) };
    }

    static string name_insert(Form form, Dictionary<string, string> owners)
    {
        if (form["input_next_chk"] != "name_insert") return "";

        string name = form["input_player_name"], player = form["input_google_code"];
        if (!team_name.is_allowed(name) || name.Length > longest_name) return "wrong_name";
        if (!owners.TryAdd(name, player) && owners[name] != player) return "name_exist";
        return "insert_ok";
    }
}
