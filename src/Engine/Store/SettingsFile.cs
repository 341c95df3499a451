using System.Buffers.Binary;
using Microsoft.Data.Sqlite;

namespace Engine;

/// <summary>
/// The SQLite file of the settings. At each start a copy of a file that opened well becomes the backup;
/// a damaged file is set aside, never overwritten. Between two changes all of it is in this one file, so that a player may copy
/// it and put an older one in its place.
/// </summary>
sealed class SettingsFile : IDisposable
{
    const int busy = 5, corrupt = 11;         // SQLite's result codes
    const string table = "CREATE TABLE settings (key TEXT PRIMARY KEY, value) WITHOUT ROWID";

    readonly SqliteConnection connection;
    int version;                             // counts the stores

    public string Place => connection.DataSource;

    SettingsFile(string path)
    {
        connection = new(new SqliteConnectionStringBuilder
        {
            DataSource = path,
            Pooling = false,
            DefaultTimeout = 1,
            Mode = SqliteOpenMode.ReadWrite,
        }.ToString());
    }

    public static SettingsFile Open(string path, out Dictionary<string, object> values, out StoreState state)
    {
        try
        {
            return OpenOrMake(path, out values, out state);
        }
        catch (SqliteException error)
        {
            throw new IOException($"{path}: {error.Message}", error);
        }
    }

    static SettingsFile OpenOrMake(string path, out Dictionary<string, object> values, out StoreState state)
    {
        string backup = path + ".backup", fresh = path + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        state = StoreState.Sound;
        if (TryOpen(path, out values) is { } found)
        {
            found.BackUp(backup, fresh);
            return found;
        }

        bool wasThere = StoredFile.SetAside(path);
        // A file made under another name first: a crash here leaves none that looks damaged.
        File.Delete(fresh);
        if (TryOpen(backup, out _) is { } copy)
        {
            state = StoreState.FromBackup;
            using (copy) copy.CopyTo(fresh);
        }
        else
        {
            if (StoredFile.SetAside(backup) || wasThere) state = StoreState.Lost;
            Create(fresh);
        }
        File.Move(fresh, path);
        return TryOpen(path, out values) ?? throw new IOException($"{path} cannot be read back; the disk may be failing");
    }

    /// <summary>Null when the file is missing or damaged.</summary>
    static SettingsFile? TryOpen(string path, out Dictionary<string, object> values)
    {
        values = [];
        if (!File.Exists(path)) return null;

        StoredFile.DropForeignLog(path);
        DropForeignJournal(path);
        var file = new SettingsFile(path);
        try
        {
            values = file.Load();
            return file;
        }
        catch (SqliteException error) when (StoredFile.IsDamage(error))
        {
            Log.Error($"{path} is damaged: {error.Message}");
            file.Dispose();
            return null;
        }
        catch (SqliteException error)
        {
            file.Dispose();
            if (error.SqliteErrorCode == busy) throw new StoreInUseException(path);
            throw;
        }
    }

    /// <summary>
    /// A game killed while it stored leaves a journal that SQLite undoes in whatever file lies there now. Each store counts the
    /// file's version up before all else, so the journal begins with the version that it belongs to.
    /// </summary>
    static void DropForeignJournal(string path)
    {
        const int sectorSize = 20, pageNumber = 4, version = 60;     // where they stand, and how long a page's number is
        string journal = path + "-journal";
        if (!File.Exists(journal)) return;

        long kept = Number(path, version), page = Number(journal, sectorSize);
        bool knowsVersion = Number(journal, page) == 1;
        long stores = kept - Number(journal, page + pageNumber + version);
        // A game that still runs counts on between the two looks.
        if (knowsVersion && stores is not (0 or 1) && Number(path, version) == kept) File.Delete(journal);

        static long Number(string path, long at)
        {
            using FileStream file = new(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite) { Position = at };
            Span<byte> bytes = stackalloc byte[4];
            return file.ReadAtLeast(bytes, 4, throwOnEndOfStream: false) == 4 ? BinaryPrimitives.ReadUInt32BigEndian(bytes) : 0;
        }
    }

    Dictionary<string, object> Load()
    {
        // SQLite would take an empty file for a new one and write into it.
        if (new FileInfo(Place).Length == 0) throw new SqliteException("it is empty", corrupt);

        StoredFile.MakePrivate(Place);
        connection.Open();
        Execute("PRAGMA locking_mode = EXCLUSIVE");
        using SqliteCommand command = connection.CreateCommand();
        command.CommandText = "PRAGMA integrity_check(1)";
        if (command.ExecuteScalar() is not "ok") throw new SqliteException("the integrity check failed", corrupt);

        // SQLite reads zeros where the last page was cut off, and finds them sound.
        command.CommandText = "PRAGMA page_size";
        if (new FileInfo(Place).Length % (long)command.ExecuteScalar()! != 0) throw new SqliteException("its end is missing", corrupt);

        command.CommandText = "SELECT sql FROM sqlite_schema WHERE name = 'settings'";
        if (command.ExecuteScalar() is not table) throw new SqliteException("there are no settings in it", corrupt);

        var values = new Dictionary<string, object>();
        command.CommandText = "SELECT key, value FROM settings";
        using SqliteDataReader rows = command.ExecuteReader();
        while (rows.Read())
        {
            object? value = rows.GetValue(1) switch
            {
                long whole when whole == (int)whole => (int)whole,
                double real => (float)real,
                string text => text,
                DBNull => float.NaN,         // SQLite has no other form for it
                _ => null,
            };
            if (value != null) values[rows.GetString(0)] = value;
        }
        rows.Close();
        command.CommandText = "PRAGMA user_version";
        version = (int)(long)command.ExecuteScalar()!;
        // The lock is taken here and kept: a second game must not write over the first one's save.
        Execute("PRAGMA journal_mode = TRUNCATE; PRAGMA synchronous = FULL; BEGIN EXCLUSIVE; COMMIT");
        return values;
    }

    public void Store(Dictionary<string, object?> changes)
    {
        using SqliteTransaction transaction = connection.BeginTransaction();
        Prepare($"PRAGMA user_version = {version + 1}").ExecuteNonQuery();
        using SqliteCommand set = Prepare("INSERT INTO settings VALUES ($key, $value) ON CONFLICT (key) DO UPDATE SET value = $value");
        using SqliteCommand delete = Prepare("DELETE FROM settings WHERE key = $key");
        foreach ((string key, object? value) in changes)
        {
            SqliteCommand command = value == null ? delete : set;
            command.Parameters.Clear();
            command.Parameters.AddWithValue("$key", key);
            if (value != null) command.Parameters.AddWithValue("$value", value is float.NaN ? DBNull.Value : value);
            command.ExecuteNonQuery();
        }
        transaction.Commit();
        version++;

        SqliteCommand Prepare(string text)
        {
            SqliteCommand command = connection.CreateCommand();
            command.Transaction = transaction;
            command.CommandText = text;
            return command;
        }
    }

    static void Create(string path)
    {
        StoredFile.MakePrivate(path);
        using var file = new SettingsFile(path);
        file.connection.Open();
        file.Execute(table);
    }

    void BackUp(string backup, string fresh)
    {
        try
        {
            File.Delete(fresh);
            CopyTo(fresh);
            File.Move(fresh, backup, overwrite: true);
        }
        catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"{backup} could not be renewed: {error.Message}");
        }
    }

    void CopyTo(string path)
    {
        StoredFile.MakePrivate(path);
        using (SqliteCommand command = connection.CreateCommand())
        {
            command.CommandText = "VACUUM INTO $path";
            command.Parameters.AddWithValue("$path", path);
            command.ExecuteNonQuery();
        }
        // SQLite leaves such a copy to the system's cache, but it is about to take the place of an older one.
        using FileStream copy = new(path, FileMode.Open, FileAccess.ReadWrite);
        copy.Flush(flushToDisk: true);
    }

    void Execute(string text)
    {
        using SqliteCommand command = connection.CreateCommand();
        command.CommandText = text;
        command.ExecuteNonQuery();
    }

    public void Dispose() => connection.Dispose();
}
