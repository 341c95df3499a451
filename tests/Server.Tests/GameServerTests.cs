/*
 * Starts a real GameServer for each test, on a loopback port the system picks and over an empty
 * temporary folder, and speaks HTTP to it. Most requests go through Player, and replies are
 * compared as raw text, with Section cutting out one part of the form key=...key_end. Tests turn
 * the shared Clock to bring the server to another day, and open a Database on the same folder to
 * plant offers or see what was written. Exit codes, kills and log output need a process of their
 * own, so those tests launch the server's assembly with dotnet.
 */
using System.Diagnostics;
using System.Net.Http.Headers;
using System.Net.Sockets;
using System.Text;

namespace Server.Tests;

public sealed class GameServerTests : IAsyncLifetime
{
    /// <summary>
    /// The test framework makes a new instance for each test case, so folder, clock and server
    /// begin fresh and no test sees the records of another.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("server").FullName;
    readonly Clock clock = new();
    GameServer server = null!;

    /// <summary>
    /// Port 0 lets the system choose a free port, and server.Address then tells which. The server
    /// gets the very Clock object the tests hold, so setting Now takes effect while it runs.
    /// </summary>
    public async Task InitializeAsync() => server = await GameServer.Start(folder, "http://127.0.0.1:0", clock);

    public async Task DisposeAsync()
    {
        // The server has to stop before its folder goes, as it works on the database file in
        // there.
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Makes a new object on each call. Two calls with the same number still mean the same player,
    /// because what is remembered about a player lies on the server.
    /// </summary>
    Player Player(int number) => new(server.Address, number);

    /// <summary>
    /// Returns what stands between the first "key=" and the next "key_end": "gold=5gold_end" gives
    /// "5" for gold. A missing "key=" throws and so fails the test, while a missing end returns the
    /// whole rest. A key also matches at the end of a longer one, so "rank" would be found in
    /// "my_rank=".
    /// </summary>
    static string Section(string reply, string key) => reply.Split(key + "=", 2)[1].Split(key + "_end", 2)[0];

    [Fact]
    public async Task The_time_tells_the_weekday() =>
        Assert.Equal("2026-03-01 12:30:05 Sun", await new HttpClient().GetStringAsync(server.Address + "/datetime.php"));

    [Fact]
    public async Task A_save_comes_back_whole_and_only_to_its_owner()
    {
        // Holds what could be mangled on the way: quotes and a statement for SQL, commas, letters
        // outside ASCII, and the signs that form encoding gives a meaning.
        const string bag = "1N_weap/man/pistol_a_1_x,'; DROP TABLE saves; --,한글 & + %";
        Assert.Equal("no_data", await Player(1).Load());
        Assert.Equal("save_ok", await Player(1).Save(bag));
        Assert.Equal("save_ok", await Player(2).Save("other"));
        string record = await Player(1).Load();
        Assert.Equal((bag, "2026_1", "gold:1,iron:2,dna:3,stone:4"), (Section(record, "inven"), Section(record, "id_code"), Section(record, "gold")));
        // save_chk asks only for a description, so the bag is not in the reply. Name and id code
        // are wrong on purpose: the record is found by unity_google_code alone.
        string described = await Player(1).Post("cloud_save_new", [("unity_save_load", "save_chk"), ("unity_player_name", "x"), ("unity_google_code", Player(1).User), ("unity_id_code", "y")]);
        Assert.Equal("team_lv=lv:1,exp:0,lv_get:0,zone_clear:1team_lv_endfind_name=Team1find_name_enddate=2026-03-01 12:30:05date_end", described);
    }

    /// <summary>The same player may have a newer game on one machine than on another.</summary>
    [Fact]
    public async Task What_only_a_newer_game_saves_outlives_a_save_by_an_older_one()
    {
        // Medals and use_gem are added to what Record sends. The later saves leave both out, and
        // medals must be carried over while use_gem is never given back.
        await Player(1).Post("cloud_save_new", [.. Player(1).Record("new"), ("unity_medals", "7"), ("unity_use_gem", "9")]);
        Assert.Equal("save_ok", await Player(1).Save("old"));
        // A second old save shows that the medals are carried from save to save, not just once.
        await Player(1).Save("older");
        string record = await Player(1).Load();
        Assert.Equal(("older", "7"), (Section(record, "inven"), Section(record, "medals")));
        Assert.DoesNotContain("use_gem", record);
        // A value that is sent again replaces the carried one: 8 takes the place of 7.
        await Player(1).Post("cloud_save_new", [.. Player(1).Record("new"), ("unity_medals", "8")]);
        Assert.EndsWith("etc=etc_endmedals=8medals_enddate=2026-03-01 12:30:05date_end", await Player(1).Load());
    }

    [Theory]
    [InlineData("missing")]
    [InlineData("doubled")]
    [InlineData("ends a section early")]
    [InlineData("a short id")]
    [InlineData("half a megabyte in a field")]
    [InlineData("megabytes")]
    [InlineData("no form")]
    [InlineData("a form cut off")]
    [InlineData("a forbidden encoding")]
    public async Task A_bad_save_gets_a_short_error_and_changes_nothing(string fault)
    {
        Player player = Player(1);
        // A good save goes first, so that the end of the test can tell a refused record from one
        // that was partly written.
        await player.Save("good");
        var record = player.Record("bad").ToList();
        int bag = record.FindIndex(field => field.Name == "unity_inven_string");
        // Six of the faults are made by spoiling the good record. The other three are no record at
        // all and get their body in the switch below.
        switch (fault)
        {
            case "missing": record.RemoveAt(bag + 1); break;
            case "doubled": record.Add(("unity_gem", "999999")); break;
            // The value closes its own section and opens another, so whoever loaded it would read
            // a use_gem that was never sent as such.
            case "ends a section early": record[bag] = ("unity_inven_string", "xinven_enduse_gem=9use_gem_end"); break;
            case "a short id": record[record.FindIndex(field => field.Name == "unity_google_code")] = ("unity_google_code", "admin"); break;
            case "half a megabyte in a field": record[bag] = ("unity_inven_string", new string('x', 500_000)); break;
            case "megabytes": record[bag] = ("unity_inven_string", new string('x', 5_000_000)); break;
        }
        string reply;
        // A server that refuses a long body may close the line while the client is still sending,
        // which the client sees as an exception. Only the megabytes case is excused for this; in
        // the others an exception fails the test.
        try
        {
            reply = fault switch
            {
                "no form" => await player.Send("cloud_save_new", new StringContent("{}")),
                "a form cut off" => await player.Send("cloud_save_new", Body("--x\r\nContent-Disposition: form-data; name=\"unity_gem\"\r\n\r\n5", "multipart/form-data; boundary=x")),
                "a forbidden encoding" => await player.Send("cloud_save_new", Body("unity_save_load=save", "application/x-www-form-urlencoded; charset=utf-7")),
                _ => await player.Post("cloud_save_new", [.. record]),
            };
        }
        catch (HttpRequestException) when (fault == "megabytes")
        {
            reply = "400 error_ hung up";            // it need not listen to the end
        }
        Assert.StartsWith("400 error_", reply);
        // The upper bound keeps the answer to a short code, with no room for a stack trace or the
        // sent text.
        Assert.InRange(reply.Length, 5, 60);
        Assert.Equal("good", Section(await player.Load(), "inven"));
    }

    /// <summary>
    /// Sets the content type as written, so that a test can name a boundary or charset that does
    /// not suit the body.
    /// </summary>
    static ByteArrayContent Body(string text, string type) => new(Encoding.ASCII.GetBytes(text)) { Headers = { ContentType = MediaTypeHeaderValue.Parse(type) } };

    [Fact]
    public async Task One_address_cannot_fill_the_disk_nor_keep_others_waiting()
    {
        // The 800 players differ in number but share one Home, so a limit that counted players
        // would let them all in.
        string[] replies = await Task.WhenAll(Enumerable.Range(1000, 800).Select(number => new Player(server.Address, number) { Home = "10.9.9.9" }.Save("x")));
        // Exactly 100 of the 800 are stored. The rest are turned away either with error_many or
        // with a bare 429, and both kinds must occur.
        Assert.Equal(100, replies.Count(static reply => reply == "save_ok"));
        Assert.Contains("400 error_many", replies);
        Assert.Contains("429 ", replies);
        // A player without that Home is still served after the flood.
        Assert.Equal("save_ok", await Player(1).Save("x"));
    }

    [Fact]
    public async Task Forms_that_never_end_leave_room_for_others()
    {
        var lines = new List<TcpClient>();
        for (int i = 0; i < 200; i++)
        {
            var line = new TcpClient("127.0.0.1", new Uri(server.Address).Port);
            // Promises 99 bytes of form and sends one, so the server is left waiting on each of
            // the 200 connections.
            await line.GetStream().WriteAsync("POST /db/Quorvane/QV_first_chk.php HTTP/1.1\r\nHost: x\r\nContent-Type: application/x-www-form-urlencoded\r\nContent-Length: 99\r\n\r\na="u8.ToArray());
            lines.Add(line);
        }
        // Must be answered while all 200 lines are still open, which is why they are closed only
        // afterwards. WaitAsync throws after four seconds.
        Assert.Equal("save_ok", await Player(1).Save("x").WaitAsync(TimeSpan.FromSeconds(4)));
        foreach (TcpClient line in lines) line.Dispose();
    }

    [Fact]
    public async Task On_a_full_disk_everybody_is_answered_and_later_all_goes_on()
    {
        // A database of its own, apart from the one the running server uses, because the limit
        // below would stop that one too.
        await using var database = new Database(Path.Combine(folder, "full"));
        long pages = await database.Write(static connection => connection.Number("PRAGMA page_count")!.Value);
        // SQLite reports a full disk once the file would grow past this many pages. At its default
        // of 4096 bytes a page, 20 more pages are about 80 KB, while the 300 rows need about 900
        // KB, so some must fail.
        await database.Write(connection => connection.Run($"PRAGMA max_page_count = {pages + 20}"));
        Task<int>[] changes = Enumerable.Range(0, 300).Select(number => Insert(number)).ToArray();
        // Awaiting WhenAll by itself would throw at the first failed insert, or wait forever if
        // one were never answered. WhenAny does neither, and the next two lines look at each task.
        await Task.WhenAny(Task.WhenAll(changes), Task.Delay(TimeSpan.FromSeconds(20)));
        Assert.All(changes, static change => Assert.True(change.IsCompleted));
        Assert.Contains(changes, static change => change.IsFaulted);

        await database.Write(connection => connection.Run("PRAGMA max_page_count = 100000"));
        Assert.Equal(1, await Insert(300));
        // Rows and successes must agree: 40 successful inserts and the later one make 41 rows. A
        // failed insert has left nothing behind, and none was called successful without being
        // stored.
        Assert.Equal(changes.Count(static change => change.IsCompletedSuccessfully) + 1, database.Read(static connection => connection.Number("SELECT count(*) FROM records")));

        Task<int> Insert(int number) => database.Write(connection => connection.Run("INSERT INTO records VALUES ('', '', $1, $2)", $"{number}", new string('x', 3000)));
    }

    [Fact]
    public async Task A_damaged_file_is_kept_and_the_server_begins_anew()
    {
        string data = Directory.CreateDirectory(Path.Combine(folder, "damaged")).FullName;
        // 9000 question marks are no SQLite file, as the header is wrong.
        File.WriteAllText(Path.Combine(data, "server.db"), new string('?', 9000));
        await using GameServer again = await GameServer.Start(data, "http://127.0.0.1:0");
        Assert.Equal("save_ok", await new Player(again.Address, 1).Save("x"));
        // The unreadable file is moved aside under a new name at its full length, and the save
        // above went into a new database.
        Assert.Equal(9000, new FileInfo(Path.Combine(data, "server.db.damaged-1")).Length);
    }

    [Fact]
    public async Task Old_records_go_while_the_server_runs()
    {
        await Report(1);
        // Only the clock moves; the server is not restarted. After the second report the first
        // player's record must be gone, and Single fails if both or neither are left.
        clock.Now += TimeSpan.FromDays(61);
        await Report(2);
        await using var database = new Database(folder);
        Assert.Equal(Player(2).Code, Assert.Single(database.Read(static connection => connection.All(static row => row.GetString(0), "SELECT player FROM records"))));

        Task<string> Report(int number) => Player(number).Post("gem_use_insert", Player(number).Identity);
    }

    /// <summary>Whoever runs the server is told what is wrong in one sentence.</summary>
    [Theory]
    [InlineData("port=6000", 2, "no option \"port\"")]
    [InlineData("gift everyone gem_300", 2, "no audience \"everyone\"")]
    [InlineData("gift all gems", 2, "no gift \"gems\"")]
    [InlineData("gift all gem_300 Hello", 0, "")]
    [InlineData("restore nobody gem=5", 2, "No player has the code \"nobody\"")]
    [InlineData("restore 2026_1 gem=abc", 2, "gem takes numbers, not \"abc\"")]
    [InlineData("restore 2026_1 gem=5", 0, "")]
    [InlineData("address=TAKEN", 1, "address already in use")]
    [InlineData("data=/proc/nowhere", 1, "/proc/nowhere")]
    [InlineData("data=/proc/nowhere gift all gem_300", 1, "No server keeps its data there")]
    public async Task A_command_that_cannot_be_followed_says_why(string command, int code, string reason)
    {
        // Makes the player with the code 2026_1 known to the server, which the restore commands
        // rely on.
        await Player(1).TakeName("Team1");
        // TAKEN becomes the address of the running server, so a second one cannot listen there.
        // Commands that name no data folder get this test's folder put in front, and each word is
        // passed as one argument.
        string[] words = command.Replace("TAKEN", server.Address).Split(' ');
        using Process process = Process.Start(new ProcessStartInfo("dotnet", [typeof(GameServer).Assembly.Location, .. command.Contains("data=") ? words : [$"data={folder}", .. words]]) { RedirectStandardError = true })!;
        // Reads to the end before waiting for the exit; the other way round, a child with a full
        // pipe would never finish.
        string said = await process.StandardError.ReadToEndAsync();
        await process.WaitForExitAsync();
        // Code 2 stands for a command that is wrong in itself, 1 for one that fails on its
        // surroundings, such as a taken address or a folder that cannot be used.
        Assert.Equal(code, process.ExitCode);
        Assert.Contains(reason, said);
        Assert.InRange(said.Count(static letter => letter == '\n'), 0, 1);
    }

    [Fact]
    public async Task A_copy_made_while_the_server_runs_is_whole()
    {
        await Player(1).Save("before");
        string copy = Directory.CreateDirectory(Path.Combine(folder, "copy")).FullName;
        // The copy is taken between two saves with the server running, and must hold the first
        // save and not the second.
        await using (Database database = Database.OfServer(folder)) database.CopyTo(Path.Combine(copy, "server.db"));
        await Player(1).Save("after");
        await using GameServer restored = await GameServer.Start(copy, "http://127.0.0.1:0");
        Assert.Equal("before", Section(await new Player(restored.Address, 1).Load(), "inven"));
    }

    [Fact]
    public async Task A_team_name_belongs_to_one_player()
    {
        Assert.Equal("insert_ok", await Player(1).TakeName("늑대"));
        Assert.Equal("name_exist", await Player(2).TakeName("늑대"));
        // Asking again for one's own name is no clash. The comma below is refused; it separates
        // the fields of a line on the board.
        Assert.Equal("insert_ok", await Player(1).TakeName("늑대"));
        Assert.Equal("wrong_name", await Player(1).TakeName("a,b"));
    }

    /// <summary>Whoever has played alone before comes with a name.</summary>
    [Fact]
    public async Task A_free_name_is_taken_with_the_first_check_and_an_earlier_one_becomes_free()
    {
        // Two players come with the same name. Whoever checks first gets it, and may check again
        // without being told it exists.
        Player wolves = new(server.Address, 1) { Name = "Wolves" }, rivals = new(server.Address, 2) { Name = "Wolves" };
        Assert.Equal("v=1023v_end", await wolves.Check());
        Assert.Equal("v=1023v_endteam_name=name_existteam_name_end", await rivals.Check());
        Assert.Equal("v=1023v_end", await wolves.Check());
        // Taking Bears frees Wolves, the rival's next check claims it, and so the first player can
        // no longer go back to it.
        await wolves.TakeName("Bears");
        Assert.Equal("v=1023v_end", await rivals.Check());
        Assert.Equal("name_exist", await wolves.TakeName("Wolves"));
    }

    [Fact]
    public async Task The_board_ranks_a_day_and_awards_the_day_before_once()
    {
        // Scores run from 100 for player 1 to 2500 for player 25, which puts player 24 in second
        // place with 2400.
        for (int number = 1; number <= 25; number++)
        {
            Assert.Equal("ok", await Player(number).Score(number * 100));
        }
        await Player(25).Score(5);                           // worse than before
        string today = await Player(24).Board();
        Assert.Equal("2", Section(today, "my_rank"));
        Assert.StartsWith("Team25,2500,1:02_1_nor_hp:5/9,man_pistol*", Section(today, "rank_1"));
        Assert.Equal("error_name", await new Player(server.Address, 99) { Name = "Team1" }.Score(1));

        clock.Now += TimeSpan.FromDays(1);
        string board = await Player(24).Board();
        // Only the part before score_yesterday= speaks of today, where this player has no score
        // yet.
        Assert.DoesNotContain("my_rank", board[..board.IndexOf("score_yesterday=")]);
        Assert.Equal(("2400", "2award_end"), (Section(board, "my_yesterday_score"), board.Split("award_score=")[1]));
        // Reports the award as taken; from then on the board says already_gift in place of the
        // number.
        await Player(24).Post("ranking_award_chk", Player(24).Identity);
        Assert.EndsWith("award_score=already_giftaward_end", await Player(24).Board());
        // Player 1 was last of 25 and is offered no award.
        Assert.DoesNotContain("award_score", await Player(1).Board());
    }

    [Fact]
    public async Task Nobody_can_write_into_the_boards_of_others()
    {
        // The name is taken first, so that the refusals below are for the text in the score and
        // not for the name. The first text would add an award section to the board, the second
        // would close a rank early.
        await Player(1).TakeName("Team1");
        Assert.StartsWith("400", await Player(1).Score(9, "x,award_score=1award_end"));
        Assert.StartsWith("400", await Player(1).Score(9, "rank_1_end"));
    }

    [Fact]
    public async Task A_report_is_kept_without_the_players_name_on_their_machine()
    {
        await Player(1).Post("gem_use_insert", [("unity_use_gem", "box_200"), .. Player(1).Identity]);
        await using var database = new Database(folder);
        string form = database.Read(static connection => connection.Text("SELECT form FROM records"))!;
        Assert.Contains("unity_use_gem=box_200", form);
        Assert.DoesNotContain("unity_google_id", form);
    }

    /// <summary>Older games do not tell what they have stored.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Gifts_and_repairs_wait_until_they_are_stored_or_go_once_to_an_older_game(bool tells)
    {
        // Offers are written straight into the database of the running server, which has to find
        // them at the next check.
        await using (var database = new Database(folder))
        {
            var offers = new Offers(database);
            await offers.AddGift("kor", "gem_1", "for others");
            await offers.AddGift("all", "gem_300", "선물");
            await offers.AddGift("all", "gem_400", "second");
            await offers.AddRestore(Player(1).Code, ["gem=5", "memo=hello"]);
        }
        // The gift for kor was added first, but this player is not among its audience and gets
        // gem_300.
        string first = await check("", "");
        Assert.Matches("^v=1023v_endevent_get=(id=[0-9]+id_end)?kor_chk=allkor_chk_endgift=gem_300gift_end", first);
        Assert.Matches("restore=(id=[0-9]+id_end)?memo=hellomemo_endgem=5gem_endgold=gold_end", first);
        Assert.DoesNotContain("restore", await Player(2).Check());
        // The gift's id stands first in the reply, the repair's after "restore=". An older game is
        // sent no ids, so there is nothing to read.
        string gift = tells ? Section(first, "id") : "", repair = tells ? Section(first.Split("restore=")[1], "id") : "";
        // A game that tells has confirmed nothing yet and must get the same offers again. An older
        // one is not asked twice, since for it sending already counts as stored.
        if (tells) Assert.Equal(first, await check("", ""));

        // Gifts come one at a time: gem_400 follows only when gem_300 is settled. The repair does
        // not come back.
        string second = await check(gift, repair);
        Assert.Contains("gem_400", second);
        Assert.DoesNotContain("restore", second);
        Assert.Equal("v=1023v_end", await check(tells ? Section(second, "id") : "", repair));

        Task<string> check(string gift, string repair) => Player(1).Check(tells ? [("unity_event_stored", gift), ("unity_restore_stored", repair)] : []);
    }

    [Fact]
    public async Task Whatever_was_answered_outlives_a_kill()
    {
        string data = Path.Combine(folder, "killed");
        // The last round confirmed to each player. Each slot is written by just one task.
        int[] answered = new int[20];
        using (Process process = Start(data, out string address))
        {
            Task[] players = Enumerable.Range(0, answered.Length).Select(number => Task.Run(async () =>
            {
                var player = new Player(address, number + 1);
                for (int round = 1; ; round++)
                {
                    if (await player.Save(new string('x', 3000) + round) != "save_ok") return;
                    answered[number] = round;
                }
            })).ToArray();
            while (answered.Sum() < 200) await Task.Delay(10);
            // Ends the process with no chance to finish or close anything, after at least 200
            // confirmed saves and in the midst of others.
            process.Kill();
            await process.WaitForExitAsync();
            // Players whose line broke end with an exception; the continuation lets the test wait
            // for them without failing.
            await Task.WhenAll(players.Select(player => player.ContinueWith(static _ => { })));
        }
        await using GameServer again = await GameServer.Start(data, "http://127.0.0.1:0");
        for (int number = 0; number < answered.Length; number++)
        {
            if (answered[number] == 0) continue;
            string bag = Section(await new Player(again.Address, number + 1).Load(), "inven");
            // Nothing confirmed may be lost, but the save under way may have been written without
            // its answer arriving. After round 7 was confirmed, 7 and 8 are both right.
            Assert.InRange(int.Parse(bag.TrimStart('x')), answered[number], answered[number] + 1);
        }
    }

    /// <summary>It may be started anywhere, and its log is for what the owner has to know.</summary>
    [Fact]
    public async Task Neither_foreign_settings_nor_players_who_break_off_trouble_it()
    {
        // A .NET host by default reads appsettings.json from the folder it is started in, and this
        // one cannot be parsed.
        File.WriteAllText(Path.Combine(folder, "appsettings.json"), "{ another program's");
        using Process process = Start(Path.Combine(folder, "elsewhere"), out string address, from: folder);
        for (int i = 0; i < 40; i++)
        {
            using var line = new TcpClient("127.0.0.1", new Uri(address).Port) { LingerState = new(enable: i % 2 == 0, 0) };         // hangs up, or is cut off
            await line.GetStream().WriteAsync("POST /db/Quorvane/QV_first_chk.php HTTP/1.1\r\nHost: x\r\nContent-Type: application/x-www-form-urlencoded\r\nContent-Length: 99\r\n\r\na="u8.ToArray());
            // Gives the server a moment to begin reading the form before the line goes.
            await Task.Delay(5);
        }
        Assert.Equal("save_ok", await new Player(address, 1).Save("x"));
        // Without a signal name, kill asks the process to end in order, so its output closes and
        // can be read to the end. Start has already taken the first line, and nothing may follow
        // it.
        Process.Start("kill", $"{process.Id}").Dispose();
        Assert.Equal("", await process.StandardOutput.ReadToEndAsync());
    }

    /// <summary>
    /// Runs the server as a process and returns once it has printed its first line, which names the
    /// address with the chosen port. If it ends without a line, this throws.
    /// </summary>
    static Process Start(string data, out string address, string from = "")
    {
        string[] command = [typeof(GameServer).Assembly.Location, $"data={data}", "address=http://127.0.0.1:0"];
        Process process = Process.Start(new ProcessStartInfo("dotnet", command) { RedirectStandardOutput = true, WorkingDirectory = from })!;
        address = process.StandardOutput.ReadLine()!.Split(' ').First(static word => word.StartsWith("http"));
        return process;
    }
}
