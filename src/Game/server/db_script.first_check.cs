namespace Game;

/// <summary>What the server has for this player at the start: a newer version, a gift, a repair by the support.</summary>
public sealed partial class db_script
{
    static readonly (string audience, string[] languages)[] audiences =
    [
        ("kor", ["Korean"]), ("asia", ["Korean", "Japanese", "ChineseTraditional"]), ("eng", ["English"]), ("jpn", ["Japanese"]),
        ("twa", ["ChineseTraditional"]), ("spa", ["Spanish"]), ("por", ["Portuguese"]),
    ];

    /// <summary>For whom a gift may be.</summary>
    public static IEnumerable<string> gift_audiences => audiences.Select(static each => each.audience).Prepend("all");

    /// <summary>The latest answer, in which some words are looked for later.</summary>
    public static string first_chk_string_all = "";
    public int v_int;

    /// <summary>The gift and the repair that are in the save already. The server hears of them with the next check, and offers them until then.</summary>
    public string event_stored = "", restore_stored = "";
    string event_offered = "";

    public SceneObject name_taken_pop = null!;
    bool name_taken_bool;

    public void db_first_chk() => StartRoutine(db_first_chk_corou());

    IEnumerator<Wait> db_first_chk_corou()
    {
        if (!online_chk_bool) yield break;

        googld_id_x_chk();
        Reply reply = send("first_chk",
        [
            ("unity_player_name", player_name),
            ("unity_team_lv", $"{game.team_lv}"),
            ("unity_team_lv_get", $"{game.team_lv_get}"),
            ("unity_team_lv_stage", $"{game.team_lv_stage}"),
            ("unity_team_lv_gem", $"{game.team_lv_gem}"),
            ("unity_team_ch_stage", $"{game.challenge_lv}"),
            ("unity_team_ch_gem", $"{game.challenge_gem}"),
            ("unity_gem", $"{game.gem_total}"),
            ("unity_gold", $"{game.gold_total}"),
            .. identity(),
            ("unity_event_stored", event_stored),
            ("unity_restore_stored", restore_stored),
        ]);
        yield return reply.Wait;

        first_chk_string_all = reply.Text;
        if (!int.TryParse(section(reply.Text, "v"), out int version)) yield break;

        v_chk(version);
        if (section(reply.Text, "team_name") == "name_exist") name_taken_tell();
        if (section(reply.Text, "event_get") is { } gift) event_chk(gift);
        if (section(reply.Text, "restore") is not { } repair) yield break;

        yield return wait_03;
        restore_chk(repair);
    }

    public void v_chk(int server_version)
    {
        v_int = server_version;
        if (server_version > game_version) ui.tell(game.game_v_pop, game.game_v_pop_open);
    }

    /// <summary>The device's language decides, not the one chosen in the game.</summary>
    public void event_chk(string offer)
    {
        string id = section(offer, "id") ?? "";
        if (id != "" && (id == event_stored || id == event_offered) || !is_for(section(offer, "kor_chk") ?? "", Device.Services.SystemLanguage)) return;

        event_offered = id;
        ui.tell(game.event_pop.Object, () => game.event_pop_open(section(offer, "gift") ?? "", section(offer, "text") ?? ""));
    }

    /// <summary>An audience that nobody knows is everybody.</summary>
    public static bool is_for(string audience, string language) => audiences.FirstOrDefault(each => each.audience == audience).languages?.Contains(language) ?? true;

    /// <summary>Goes into the save together with what the gift has brought.</summary>
    public void event_store()
    {
        event_stored = event_offered;
        game.store("EVENT_STORED");
    }

    // ---- the team's name belongs to somebody else on this server

    /// <summary>Once a start.</summary>
    void name_taken_tell()
    {
        if (name_taken_bool) return;

        name_taken_bool = true;
        ui.tell(name_taken_pop, () =>
        {
            sounds.warning_sound_play();
            name_taken_pop.Active = true;
        });
    }

    public void name_taken_pop_close() => name_taken_pop.Active = false;

    /// <summary>Tells the server what a gift has brought.</summary>
    public IEnumerator<Wait> db_event_get_corou(int gems, int items, int drones, string note)
    {
        if (!online_chk_bool) yield break;

        googld_id_x_chk();
        send("event_get",
        [
            ("unity_player_name", player_name),
            ("unity_gem", $"{gems}  >  {game.gem_total}"),
            ("unity_free_box", $"{items}  >  {free_item_ticket}"),
            ("unity_free_drone", $"{drones}  >  {free_drone_ticket}"),
            ("unity_etc_string", note),
            ("unity_team_lv", team_block),
            .. identity(),
        ]);
    }
}
