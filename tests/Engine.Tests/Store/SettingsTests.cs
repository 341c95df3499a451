/*
 * Checks that settings survive restarts, kills, damaged files and failed writes. Opening the same
 * file again stands for a restart, while a real crash is made by starting this test assembly as a
 * process of its own, which saves in a loop until it is killed. SaveTwice prepares a file and a
 * backup that differ, so the gold read afterwards tells which of them was opened. Settings is
 * static, hence a test has to leave the file with UseMemory before another process or the test
 * itself touches it.
 */
using System.Diagnostics;
using Microsoft.Data.Sqlite;

namespace Engine.Tests;

public sealed class SettingsTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("settings").FullName;
    /// <summary>
    /// Hides System.IO.File within this class, which is why that one is written in full. The folder
    /// "player" does not exist at first; opening the settings has to create it.
    /// </summary>
    string File => Path.Combine(folder, "player", "save.db");

    public void Dispose()
    {
        // The store must leave the file before its folder can be deleted.
        Settings.UseMemory();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Values_come_back_with_their_types_after_a_restart()
    {
        Settings.Open(File);
        Settings.Set("whole", int.MinValue);
        Settings.Set("real", 3f);
        Settings.Set("odd", float.NaN);
        Settings.Set("text", "이름 *1/2* 'x'\n");
        Settings.Set("gone", 1);
        Settings.Flush();
        // Comes after the flush on purpose: opening anew has to bring this change to the file as
        // well.
        Settings.Delete("gone");

        Settings.Open(File);
        Assert.Equal(StoreState.Sound, Settings.State);
        // Tuples compare their parts with Equals, by which NaN equals NaN; with == this could not
        // hold.
        Assert.Equal((int.MinValue, 3f, float.NaN, "이름 *1/2* 'x'\n"),
            (Settings.GetInt("whole"), Settings.GetFloat("real"), Settings.GetFloat("odd"), Settings.GetString("text")));
        Assert.False(Settings.Has("gone"));
        // A value of another type counts as absent and yields the default: 3f is not read as a
        // whole number, though it would fit.
        Assert.Equal((7, "none"), (Settings.GetInt("real", 7), Settings.GetString("whole", "none")));
    }

    /// <summary>
    /// Each round writes its number first and last, with a text whose length follows from it: round
    /// 23 has 23 * 400 = 9200 letters. If these three agree, no flush was stored by half. The
    /// number may be above the last one printed, since the process goes on until it is killed, but
    /// never below.
    /// </summary>
    [Fact]
    public void A_killed_game_keeps_every_flush_whole()
    {
        for (int kill = 0; kill < 5; kill++)
        {
            int known = SaveUntilKilled(rounds: 4 + kill * 3);

            Settings.Open(File);
            Assert.Equal(StoreState.Sound, Settings.State);
            int first = Settings.GetInt("first");
            Assert.True(first >= known, $"{known} was stored, {first} is there");
            Assert.Equal((first, first % 50 * 400), (Settings.GetInt("last"), Settings.GetString("text").Length));
            Settings.UseMemory();
        }
    }

    /// <summary>
    /// Runs the test assembly as a program, with the path of the save file as its argument. Its
    /// output is redirected because the printed rounds tell the test how far it has come.
    /// </summary>
    Process StartSaving() =>
        Process.Start(new ProcessStartInfo("dotnet", [typeof(SettingsTests).Assembly.Location, File]) { RedirectStandardOutput = true })!;

    /// <summary>
    /// Returns the last round read from the output. The process prints every fifth round, so on a
    /// new file four lines mean that round 20 is stored.
    /// </summary>
    int SaveUntilKilled(int rounds)
    {
        using Process game = StartSaving();
        string line = "0";
        for (int i = 0; i < rounds; i++) line = game.StandardOutput.ReadLine()!;
        game.Kill();
        game.WaitForExit();
        return int.Parse(line);
    }

    [Theory]
    [InlineData("emptied")]
    [InlineData("overwritten")]
    [InlineData("holed")]
    [InlineData("cut off")]
    [InlineData("cut off in a long text")]
    [InlineData("deleted")]
    [InlineData("another program's")]
    public void A_damaged_file_is_kept_and_the_backup_opens(string damage)
    {
        // With pages of 4096 bytes, a text of 9000 letters does not fit into one, so SQLite
        // continues it on overflow pages.
        SaveTwice(text: new('x', damage == "cut off in a long text" ? 9000 : 0));
        byte[] bytes = System.IO.File.ReadAllBytes(File);
        if (damage == "emptied") bytes = [];
        if (damage == "overwritten") Array.Fill(bytes, (byte)'?');
        // Clears the second block of 4096 bytes and leaves the file's header readable, so the
        // header alone does not give this damage away.
        if (damage == "holed") Array.Clear(bytes, 4096, 4096);
        if (damage.StartsWith("cut off")) bytes = bytes[..^1];
        System.IO.File.WriteAllBytes(File, bytes);
        if (damage == "another program's")
        {
            // Leaves a sound database whose table has other columns. The bytes are read again
            // because the kept file must equal this state.
            Sql(File, "DROP TABLE settings; CREATE TABLE settings (id INTEGER, colour TEXT)");
            bytes = System.IO.File.ReadAllBytes(File);
        }
        if (damage == "deleted") System.IO.File.Delete(File);

        Settings.Open(File);
        // 1 gold is the backup's value; the damaged file had 2.
        Assert.Equal((StoreState.FromBackup, 1), (Settings.State, Settings.GetInt("gold")));
        if (damage != "deleted") Assert.Equal(bytes, System.IO.File.ReadAllBytes(File + ".damaged-1"));

        Settings.Set("gold", 3);
        Settings.Open(File);
        Assert.Equal((StoreState.Sound, 3), (Settings.State, Settings.GetInt("gold")));
    }

    [Fact]
    public void Without_a_readable_backup_the_game_begins_anew_and_says_so()
    {
        SaveTwice();
        System.IO.File.WriteAllText(File, "no settings");
        System.IO.File.WriteAllText(File + ".backup", "none here");

        Settings.Open(File);
        Assert.Equal((StoreState.Lost, false), (Settings.State, Settings.Has("gold")));
        Assert.Equal("no settings", System.IO.File.ReadAllText(File + ".damaged-1"));
        Assert.Equal("none here", System.IO.File.ReadAllText(File + ".backup.damaged-1"));
    }

    /// <summary>Leaves 2 gold in the file and 1 in the backup.</summary>
    void SaveTwice(string text = "")
    {
        for (int gold = 1; gold <= 2; gold++)
        {
            Settings.Open(File);
            Settings.Set("gold", gold);
            Settings.Set("text", text);
        }
        Settings.UseMemory();
    }

    /// <summary>The game was killed; then the player puts an older save in place of the last one.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_save_put_in_place_of_another_is_not_mixed_with_what_a_crash_left(bool fromGameWithLog)
    {
        SaveTwice();
        string older = File + ".older";
        System.IO.File.Copy(File + ".backup", older);
        if (fromGameWithLog)
        {
            using var crashed = new SqliteConnection($"Data Source={File};Pooling=False");
            crashed.Open();
            using SqliteCommand command = crashed.CreateCommand();
            command.CommandText = "PRAGMA journal_mode = WAL; UPDATE settings SET value = 999";
            command.ExecuteNonQuery();
            // Copied while the connection is open, because SQLite removes the log when the last
            // connection closes. It can be put back only after this block has closed it.
            System.IO.File.Copy(File + "-wal", File + ".left");
        }
        else KillWhileStoring();
        if (fromGameWithLog) System.IO.File.Move(File + ".left", File + "-wal");
        System.IO.File.Copy(older, File, overwrite: true);

        Settings.Open(File);
        // The older save has 1 gold and no rounds. A value of 999 or a round above 0 would come
        // from the log or journal that was left beside it.
        Assert.Equal((StoreState.Sound, 1, 0), (Settings.State, Settings.GetInt("gold"), Settings.GetInt("first")));
    }

    /// <summary>Leaves the journal of a store that did not end. Killing alone seldom hits that moment.</summary>
    void KillWhileStoring()
    {
        string journal = File + "-journal";
        byte[] left = [];
        using Process game = StartSaving();
        try
        {
            for (int i = 0; i < 3; i++) game.StandardOutput.ReadLine();
            Assert.True(SpinWait.SpinUntil(isValid, TimeSpan.FromSeconds(60)));
        }
        finally
        {
            game.Kill();
            game.WaitForExit();
        }
        // Only now that the process has ended can nothing change the journal again, so the copy
        // taken in the middle of a store stays.
        System.IO.File.WriteAllBytes(journal, left);

        // Each call replaces the copy in "left", and the wait stops at the first valid one, so
        // that is the one kept. SQLite can end a transaction by clearing the journal's header,
        // hence the check of the first byte. The count of pages stands at byte 8; comparing it
        // with 0 works in either byte order.
        bool isValid()
        {
            using FileStream now = new(journal, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
            using MemoryStream copy = new();
            now.CopyTo(copy);
            left = copy.ToArray();
            return left.Length > 4096 && left[0] != 0 && BitConverter.ToInt32(left, 8) != 0;         // SQLite writes the count of pages last
        }
    }

    static void Sql(string file, string text)
    {
        // Pooling would keep the file open after the connection is disposed, and it could then not
        // be replaced or deleted everywhere.
        using var connection = new SqliteConnection($"Data Source={file};Pooling=False");
        connection.Open();
        using SqliteCommand command = connection.CreateCommand();
        command.CommandText = text;
        command.ExecuteNonQuery();
    }

    /// <summary>
    /// The trigger refuses one value and so makes the first flush fail. The second flush sets only
    /// the text anew, yet the 5 gold must arrive too: what a failed flush held stays pending.
    /// </summary>
    [Fact]
    public void What_could_not_be_stored_is_told_and_tried_again()
    {
        SaveTwice();
        Sql(File, "CREATE TRIGGER full BEFORE INSERT ON settings WHEN NEW.value = 'too much' BEGIN SELECT RAISE(ABORT, 'disk full'); END");
        Settings.Open(File);
        Settings.Set("gold", 5);
        Settings.Set("text", "too much");
        Settings.Flush();
        Assert.False(Settings.WaitForWriter());
        Settings.Set("text", "less");
        Settings.Flush();
        Assert.True(Settings.WaitForWriter());

        Settings.Open(File);
        Assert.Equal((5, "less"), (Settings.GetInt("gold"), Settings.GetString("text")));
    }

    [Fact]
    public void A_second_game_cannot_write_over_the_first()
    {
        using Process game = StartSaving();
        try
        {
            // The first printed line proves that the other process has the file open. A file in
            // use must not be taken for a damaged one, hence the look for kept copies at the end.
            game.StandardOutput.ReadLine();
            Assert.Contains("already running", Assert.Throws<StoreInUseException>(() => Settings.Open(File)).Message);
        }
        finally
        {
            game.Kill();
            game.WaitForExit();
        }
        Assert.Empty(Directory.GetFiles(folder, "*.damaged*", SearchOption.AllDirectories));
    }
}
