using System.Text;
using Microsoft.Data.Sqlite;

namespace Engine;

/// <summary>Files with a player's data, databases above all: their owner alone reads them, and a damaged one is kept.</summary>
public static class StoredFile
{
    const UnixFileMode ownerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite;
    const string log = "-wal";

    // The journals go first: they must never be left to a new file under the old name.
    static readonly string[] parts = [log, "-shm", "-journal", ""];

    /// <summary>Makes the file, empty, when there is none. Journals get their rights from it.</summary>
    public static void MakePrivate(string path)
    {
        if (OperatingSystem.IsWindows())
        {
            // A user's own folder is closed to others there.
            if (!File.Exists(path)) File.Create(path).Dispose();
        }
        else if (!File.Exists(path)) new FileStream(path, new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write, UnixCreateMode = ownerOnly }).Dispose();
        else if (File.GetUnixFileMode(path) != ownerOnly)
        {
            try
            {
                File.SetUnixFileMode(path, ownerOnly);
            }
            catch (UnauthorizedAccessException) { }          // some disks know no rights
        }
    }

    /// <summary>Afterwards the file holds the whole text, or what it held before.</summary>
    public static void Write(string path, string text)
    {
        string fresh = path + ".new";
        File.Delete(fresh);
        MakePrivate(fresh);
        using (FileStream file = new(fresh, FileMode.Open, FileAccess.Write))
        {
            file.Write(Encoding.UTF8.GetBytes(text));
            file.Flush(flushToDisk: true);
        }
        File.Move(fresh, path, overwrite: true);
    }

    /// <summary>Tells damage from a file that only cannot be used now.</summary>
    public static bool IsDamage(SqliteException error)
    {
        const int corrupt = 11, notADatabase = 26, cutOff = 522;         // SQLite's result codes
        return error.SqliteErrorCode is corrupt or notADatabase || error.SqliteExtendedErrorCode == cutOff;
    }

    /// <summary>Renames a database with its journals to a name not yet taken. False when there was none.</summary>
    public static bool SetAside(string path)
    {
        bool found = File.Exists(path);
        int number = 1;
        while (parts.Any(part => File.Exists(Aside(part)))) number++;
        foreach (string part in parts)
            if (File.Exists(path + part)) File.Move(path + part, Aside(part));
        return found;

        string Aside(string part) => $"{path}.damaged-{number}{part}";
    }

    /// <summary>
    /// A copy put in place of a database after a crash would be mixed with the log that the crash left. Copies made by SQLite
    /// tell in their header that they keep none.
    /// </summary>
    public static void DropForeignLog(string path)
    {
        const int writeVersion = 18, withoutLog = 1;
        if (!File.Exists(path) || !File.Exists(path + log)) return;

        using (FileStream file = new(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite))
        {
            file.Position = writeVersion;
            if (file.ReadByte() != withoutLog) return;
        }
        File.Delete(path + log);
        File.Delete(path + "-shm");
    }
}
