using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using Server;

namespace Bench;

/// <summary>A game server on this machine, and many players who save, load and send scores at the same time.</summary>
static class ServerLoad
{
    const int rounds = 10, bagLength = 12_000;

    public static async Task<int> Run(int players)
    {
        string folder = Directory.CreateTempSubdirectory("load").FullName;
        try
        {
            await using GameServer server = await GameServer.Start(folder, "http://127.0.0.1:0");
            using var client = new HttpClient(new SocketsHttpHandler { MaxConnectionsPerServer = players }) { BaseAddress = new(server.Address), Timeout = TimeSpan.FromSeconds(30) };
            var times = new ConcurrentBag<double>();
            int errors = 0, lost = 0;
            long start = Stopwatch.GetTimestamp();
            await Task.WhenAll(Enumerable.Range(1, players).Select(Play));
            double seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;

            double[] sorted = [.. times.Order()];
            Print("players", players);
            Print("requests_per_second", sorted.Length / seconds);
            Print("p99_ms", sorted[sorted.Length * 99 / 100]);
            Print("errors", errors);
            Print("lost", lost);
            return errors + lost == 0 ? 0 : 1;

            async Task Play(int number)
            {
                (string, string)[] identity = [("unity_google_code", $"user-{number:D20}"), ("unity_id_code", $"player_{number}")];
                string name = $"T{number}", expected = "";
                await Post("name_insert", [("input_player_name", name), ("input_google_code", $"user-{number:D20}"), ("input_id_code", $"player_{number}"), ("input_next_chk", "name_insert")]);
                for (int round = 1; round <= rounds; round++)
                {
                    string bag = $"{number}_{round}_" + new string('x', bagLength);
                    if (await Post("cloud_save_new", [.. Record(name, bag), .. identity]) == "save_ok") expected = bag;
                    await Post("ranking_send", [("unity_force_update", "0"), ("unity_player_name", name), ("unity_score", $"{number * 100 + round}"), ("unity_try", ""),
                        ("unity_man_string", "man_pistol"), ("unity_man_state", ""), ("unity_drone", "x"), ("unity_supply_string", ""), .. identity]);
                    string record = await Post("cloud_save_new", [("unity_save_load", "load"), .. identity]);
                    if (!record.Contains($"inven={expected}inven_end")) Interlocked.Increment(ref lost);
                }
                string board = await Post("ranking_get", identity);
                if (number == players && !board.Contains($"rank_1={name},{number * 100 + rounds},")) Interlocked.Increment(ref lost);
            }

            async Task<string> Post(string what, (string Name, string Value)[] fields)
            {
                long begin = Stopwatch.GetTimestamp();
                try
                {
                    using var form = new FormUrlEncodedContent(fields.Select(static field => KeyValuePair.Create(field.Name, field.Value)));
                    using HttpResponseMessage reply = await client.PostAsync($"/db/Quorvane/QV_{what}.php", form);
                    if (!reply.IsSuccessStatusCode) Interlocked.Increment(ref errors);
                    return await reply.Content.ReadAsStringAsync();
                }
                catch (Exception error) when (error is HttpRequestException or TaskCanceledException)
                {
                    Interlocked.Increment(ref errors);
                    return "";
                }
                finally
                {
                    times.Add(Stopwatch.GetElapsedTime(begin).TotalMilliseconds);
                }
            }
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    static IEnumerable<(string, string)> Record(string name, string bag)
    {
        yield return ("unity_save_load", "save");
        yield return ("unity_player_name", name);
        yield return ("unity_team_lv", "lv:1,exp:0,lv_get:0,zone_clear:0");
        yield return ("unity_inven_string", bag);
        foreach (string field in "gem gold free hunter_string save_squad_1 save_squad_2 save_squad_3 save_squad_4 save_squad_5 storage_string drone_string artifact_string achieve_string achieve_chk shop_buy day_bonus map_now_data".Split(' '))
            yield return ("unity_" + field, "0");
    }

    static void Print(string name, double value) => Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name} {value:0.#}"));
}
