using System.Diagnostics;
using Microsoft.Data.Sqlite;

namespace Engine.Tests;

public sealed class SettingsTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("settings").FullName;
    string File => Path.Combine(folder, "player", "save.db");

    public void Dispose()
    {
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
        Settings.Delete("gone");

        Settings.Open(File);
        Assert.Equal(StoreState.Sound, Settings.State);
        Assert.Equal((int.MinValue, 3f, float.NaN, "이름 *1/2* 'x'\n"),
            (Settings.GetInt("whole"), Settings.GetFloat("real"), Settings.GetFloat("odd"), Settings.GetString("text")));
        Assert.False(Settings.Has("gone"));
        Assert.Equal((7, "none"), (Settings.GetInt("real", 7), Settings.GetString("whole", "none")));
    }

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

    int SaveUntilKilled(int rounds)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(SettingsTests).Assembly.Location, File]) { RedirectStandardOutput = true };
        using Process game = Process.Start(start)!;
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
    [InlineData("deleted")]
    public void A_damaged_file_is_kept_and_the_backup_opens(string damage)
    {
        SaveTwice();
        byte[] bytes = System.IO.File.ReadAllBytes(File);
        if (damage == "emptied") bytes = [];
        if (damage == "overwritten") Array.Fill(bytes, (byte)'?');
        if (damage == "holed") Array.Clear(bytes, 4096, 4096);
        System.IO.File.WriteAllBytes(File, bytes);
        if (damage == "deleted") System.IO.File.Delete(File);

        Settings.Open(File);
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
    void SaveTwice()
    {
        for (int gold = 1; gold <= 2; gold++)
        {
            Settings.Open(File);
            Settings.Set("gold", gold);
        }
        Settings.UseMemory();
    }

    [Fact]
    public void What_could_not_be_stored_is_told_and_tried_again()
    {
        SaveTwice();
        using (var disk = new SqliteConnection($"Data Source={File};Pooling=False"))
        {
            disk.Open();
            using SqliteCommand command = disk.CreateCommand();
            command.CommandText = "CREATE TRIGGER full BEFORE INSERT ON settings WHEN NEW.value = 'too much' BEGIN SELECT RAISE(ABORT, 'disk full'); END";
            command.ExecuteNonQuery();
        }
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
        var start = new ProcessStartInfo("dotnet", [typeof(SettingsTests).Assembly.Location, File]) { RedirectStandardOutput = true };
        using Process game = Process.Start(start)!;
        try
        {
            game.StandardOutput.ReadLine();
            Assert.Contains("already running", Assert.Throws<IOException>(() => Settings.Open(File)).Message);
        }
        finally
        {
            game.Kill();
            game.WaitForExit();
        }
        Assert.Empty(Directory.GetFiles(folder, "*.damaged*", SearchOption.AllDirectories));
    }
}
