/*
 * Plays one game client against the server's PHP pages, deriving a distinct identity from a
 * number. Each request method gathers form fields and passes them through Post to Send, which adds
 * the player's address and turns the reply into a string. Nothing is remembered between calls, so
 * a test sets the order of requests itself.
 */
namespace Server.Tests;

/// <summary>A player's game as the server sees it.</summary>
sealed class Player(string address, int number)
{
    /// <summary>
    /// One client serves all players, so whatever tells them apart has to go into the single
    /// request.
    /// </summary>
    static readonly HttpClient client = new();

    public string Name { get; init; } = $"Team{number}";
    /// <summary>
    /// Padded to twenty digits: 7 gives user-00000000000000000007.
    /// </summary>
    public string User => $"user-{number:D20}";
    /// <summary>Where the player's machine stands.</summary>
    public string Home { get; init; } = $"10.0.{number / 250}.{number % 250 + 1}";
    /// <summary>
    /// Together with User this is what Identity and TakeName send to say who is calling.
    /// </summary>
    public string Code => $"2026_{number}";

    public Task<string> Post(string what, params (string Name, string Value)[] fields) =>
        Send(what, new FormUrlEncodedContent(fields.Select(field => KeyValuePair.Create(field.Name, field.Value))));

    /// <summary>The reply, or the status and the reason of a refusal.</summary>
    public async Task<string> Send(string what, HttpContent form)
    {
        // Disposing the request disposes the form too, so a form can be sent only once.
        using var request = new HttpRequestMessage(HttpMethod.Post, $"{address}/db/Quorvane/QV_{what}.php") { Content = form };
        request.Headers.Add("X-Forwarded-For", Home);
        using HttpResponseMessage reply = await client.SendAsync(request);
        string text = await reply.Content.ReadAsStringAsync();
        // A refusal is returned, not thrown: status 403 with the text "no" reads "403 no".
        return reply.IsSuccessStatusCode ? text : $"{(int)reply.StatusCode} {text}";
    }

    /// <summary>
    /// The order matters: Score takes the first three by position.
    /// </summary>
    public (string, string)[] Identity => [("unity_language", "English"), ("unity_google_id", "me"), ("unity_google_code", User), ("unity_id_code", Code), ("unity_version", "v1023")];

    public Task<string> TakeName(string name) => Post("name_insert",
        ("input_player_name", name), ("input_google_code", User), ("input_id_code", Code), ("input_next_chk", "name_insert"));

    /// <summary>The check of the first games.</summary>
    public Task<string> Check(params (string, string)[] stored) => Post("first_chk", [("unity_player_name", Name), .. Identity, .. stored]);

    /// <summary>
    /// Only builds the fields; nothing is sent until they are given to Post. The one squad text
    /// fills all five slots.
    /// </summary>
    public (string Name, string Value)[] Record(string bag, string squad = "_____") =>
    [
        ("unity_save_load", "save"), ("unity_player_name", Name), ("unity_team_lv", $"lv:{number},exp:0,lv_get:0,zone_clear:1"), ("unity_gem", "5"),
        ("unity_gold", "gold:1,iron:2,dna:3,stone:4"), ("unity_free", "0,0"), ("unity_hunter_string", "man_pistol"),
        .. Enumerable.Range(1, 5).Select(slot => ($"unity_save_squad_{slot}", squad)),
        ("unity_inven_string", bag), ("unity_storage_string", ""), ("unity_drone_string", "_____"), ("unity_artifact_string", ""), ("unity_achieve_string", ""),
        ("unity_achieve_chk", "stage_clear:0stage_clear_end"), ("unity_shop_buy", "1,0,0"), ("unity_day_bonus", ",0,0,0,0"), ("unity_map_now_data", "x"), ("unity_etc", ""),
        .. Identity,
    ];

    public Task<string> Save(string bag) => Post("cloud_save_new", Record(bag));
    /// <summary>
    /// Same page as Save; unity_save_load alone tells it which way to go.
    /// </summary>
    public Task<string> Load() => Post("cloud_save_new", [("unity_save_load", "load"), .. Identity]);

    /// <summary>
    /// The first three identity fields go out twice, since the whole of Identity follows at the
    /// end.
    /// </summary>
    public Task<string> Score(int score, string squad = "man_pistol*1N_weap/man/pistol_a_1_x**") => Post("ranking_send",
        [("unity_force_update", "0"), ("unity_player_name", Name), ("unity_score", $"{score}"), .. Identity[..3], ("unity_try", "1:02_1_nor_hp:5/9"),
            ("unity_man_string", squad), ("unity_man_state", "3_<b>_9,9"), ("unity_drone", "x"), ("unity_supply_string", "supply_1_atk=2*supply_4_hp=1"), .. Identity]);

    public Task<string> Board() => Post("ranking_get", [("unity_player_name", Name), .. Identity]);
}
