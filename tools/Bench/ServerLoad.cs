/*
 * Starts the server as a child process on a temporary folder and puts two loads on it. In Run all
 * players go at once: each sends its name, then ten rounds of save, score and load, and at last
 * asks for the ranking, while Post times the requests and counts failures. Storm then sends its
 * 1500 large saves through the same client. The server's peak memory is read after each load; a
 * peak does not fall, so the players have to come first. The exit code rests on the players'
 * errors and losses, not on the storm.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using System.Net;
using System.Text;
using Server;

namespace Bench;

/// <summary>
/// A game server in a process of its own: many players who save, load and send scores at the same time, then one client that
/// sends large saves under many ids at once.
/// </summary>
static class ServerLoad
{
    const int rounds = 10, bagLength = 12_000, stormSaves = 1500;

    /// <param name="stormBytes">Size of each save of the one client.</param>
    public static async Task<int> Run(int players, int stormBytes)
    {
        string folder = Directory.CreateTempSubdirectory("load").FullName;
        using Process server = Process.Start(new ProcessStartInfo("dotnet", [typeof(GameServer).Assembly.Location, $"data={folder}", "address=http://127.0.0.1:0"]) { RedirectStandardOutput = true })!;
        try
        {
            // Port 0 lets the system choose a free one, so the address is known only from the
            // server's first line of output. Reading blocks until that line is there.
            string address = server.StandardOutput.ReadLine()!.Split(' ').First(static word => word.StartsWith("http"));
            // The limit covers the larger of the two loads. With a lower one, requests would queue
            // in the client, and that wait would be counted as the server's time.
            using var client = new HttpClient(new SocketsHttpHandler { MaxConnectionsPerServer = Math.Max(players, stormSaves) }) { BaseAddress = new(address), Timeout = TimeSpan.FromSeconds(30) };
            var times = new ConcurrentBag<double>();
            // Many tasks raise these at the same time, so that needs Interlocked. errors counts
            // failed requests, lost counts answers without the data that they should hold.
            int errors = 0, lost = 0;
            long start = Stopwatch.GetTimestamp();
            await Task.WhenAll(Enumerable.Range(1, players).Select(Play));
            double seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;

            double[] sorted = [.. times.Order()];
            Print("players", players);
            // A player sends 1 + 10 * 3 + 1 = 32 requests, so 1000 players make 32,000. Failed
            // ones are among them, as Post notes the time in its finally block.
            Print("requests_per_second", sorted.Length / seconds);
            Print("p99_ms", sorted[sorted.Length * 99 / 100]);
            Print("errors", errors);
            Print("lost", lost);
            Print("server_peak_mb", PeakMemory(server));
            await Storm(client, stormBytes);
            Print("storm_peak_mb", PeakMemory(server));
            return errors + lost == 0 ? 0 : 1;

            async Task Play(int number)
            {
                (string, string)[] identity = [("unity_google_code", $"user-{number:D20}"), ("unity_id_code", $"player_{number}")];
                // Players come from everywhere, as through a proxy.
                string name = $"T{number}", expected = "", home = $"10.1.{number / 250}.{number % 250 + 1}";
                // home differs between players, as its last two numbers come from number / 250 and
                // number % 250 + 1: player 249 gets 0 and 250, player 250 gets 1 and 1.
                await Post(home, "name_insert", [("input_player_name", name), ("input_google_code", $"user-{number:D20}"), ("input_id_code", $"player_{number}"), ("input_next_chk", "name_insert")]);
                for (int round = 1; round <= rounds; round++)
                {
                    // Player and round stand in front, so that neither another player's bag nor
                    // one of an earlier round can pass for this one.
                    string bag = $"{number}_{round}_" + new string('x', bagLength);
                    // expected moves on when the server has confirmed the save. After a refusal,
                    // the load below must still bring the bag of the last confirmed round.
                    if (await Post(home, "cloud_save_new", [.. Record(name, bag), .. identity]) == "save_ok") expected = bag;
                    await Post(home, "ranking_send", [("unity_force_update", "0"), ("unity_player_name", name), ("unity_score", $"{number * 100 + round}"), ("unity_try", ""),
                        ("unity_man_string", "man_pistol"), ("unity_man_state", ""), ("unity_drone", "x"), ("unity_supply_string", ""), .. identity]);
                    string record = await Post(home, "cloud_save_new", [("unity_save_load", "load"), .. identity]);
                    if (!record.Contains($"inven={expected}inven_end")) Interlocked.Increment(ref lost);
                }
                string board = await Post(home, "ranking_get", identity);
                // The last player has the best score, as ten rounds cannot make up for the 100
                // between neighbours: of 1000 players it ends with 100,010, the one before with
                // 99,910. It must therefore be first however far the others have come.
                if (number == players && !board.Contains($"rank_1={name},{number * 100 + rounds},")) Interlocked.Increment(ref lost);
            }

            // An error status is counted, but its body is still returned. A broken connection or a
            // timeout is counted too and gives an empty text, so the player carries on and its
            // next comparison fails instead.
            async Task<string> Post(string home, string what, (string Name, string Value)[] fields)
            {
                long begin = Stopwatch.GetTimestamp();
                try
                {
                    using var form = new FormUrlEncodedContent(fields.Select(static field => KeyValuePair.Create(field.Name, field.Value)));
                    using var request = new HttpRequestMessage(HttpMethod.Post, $"/db/Quorvane/QV_{what}.php") { Content = form };
                    request.Headers.Add("X-Forwarded-For", home);
                    using HttpResponseMessage reply = await client.SendAsync(request);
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
            // The server has to be gone before its folder is deleted, as a running process may
            // still hold files there.
            server.Kill();
            server.WaitForExit();
            Directory.Delete(folder, recursive: true);
        }
    }

    static double PeakMemory(Process server)
    {
        // Process remembers the values it has read; without Refresh the second call could repeat
        // the first peak.
        server.Refresh();
        return server.PeakWorkingSet64 / 1e6;
    }

    static async Task Storm(HttpClient client, int bytes)
    {
        const string largeFields = "storage_string drone_string artifact_string achieve_string hunter_string";
        // Five fields share the size: 200,000 bytes make 40,000 letters each. Names and small
        // fields come on top.
        string filling = new('x', bytes / largeFields.Split(' ').Length);
        // [6..] cuts off "unity_", so unity_drone_string is looked up as drone_string. Contains
        // searches the whole list as one text, so a new field whose name is a mere piece of it
        // would be filled too.
        byte[] record = Encoding.ASCII.GetBytes(string.Join('&', Record("x", "").Select(field => $"{field.Item1}={(largeFields.Contains(field.Item1[6..]) ? filling : field.Item2)}")));
        int stored = 0, refused = 0, unanswered = 0;
        long start = Stopwatch.GetTimestamp();
        await Task.WhenAll(Enumerable.Range(0, stormSaves).Select(async number =>
        {
            try
            {
                using HttpResponseMessage reply = await client.PostAsync("/db/Quorvane/QV_cloud_save_new.php", new StormForm($"unity_google_code=storm-{number:D20}&unity_id_code=storm&", record));
                if (reply.IsSuccessStatusCode) Interlocked.Increment(ref stored);
                else Interlocked.Increment(ref refused);
            }
            catch (Exception error) when (error is HttpRequestException or TaskCanceledException)
            {
                Interlocked.Increment(ref unanswered);       // a refusal may close the connection before all has been sent
            }
        }));
        Print("storm_seconds", Stopwatch.GetElapsedTime(start).TotalSeconds);
        Print("storm_stored", stored);
        Print("storm_refused", refused);
        Print("storm_cut_off", unanswered);
    }

    /// <summary>All of them share the large part, so that the client stays small.</summary>
    sealed class StormForm : HttpContent
    {
        readonly byte[] id, record;

        public StormForm(string id, byte[] record)
        {
            (this.id, this.record) = (Encoding.ASCII.GetBytes(id), record);
            Headers.ContentType = new("application/x-www-form-urlencoded");
        }

        protected override async Task SerializeToStreamAsync(Stream stream, TransportContext? context)
        {
            await stream.WriteAsync(id);
            await stream.WriteAsync(record);
        }

        /// <summary>
        /// With a known length the request carries Content-Length, and the server can judge the
        /// size before the body arrives. It must equal what SerializeToStreamAsync writes.
        /// </summary>
        protected override bool TryComputeLength(out long length)
        {
            length = id.Length + record.Length;
            return true;
        }
    }

    static IEnumerable<(string, string)> Record(string name, string bag)
    {
        yield return ("unity_save_load", "save");
        yield return ("unity_player_name", name);
        yield return ("unity_team_lv", "lv:1,exp:0,lv_get:0,zone_clear:0");
        yield return ("unity_inven_string", bag);
        // Storm relies on this prefix of six characters, which all names here carry.
        foreach (string field in "gem gold free hunter_string save_squad_1 save_squad_2 save_squad_3 save_squad_4 save_squad_5 storage_string drone_string artifact_string achieve_string achieve_chk shop_buy day_bonus map_now_data".Split(' '))
            yield return ("unity_" + field, "0");
    }

    static void Print(string name, double value) => Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name} {value:0.#}"));
}
