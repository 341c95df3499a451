using System.Diagnostics;
using System.Threading.Channels;
using Engine;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>
/// The server's data in one SQLite file. Changes go through one writer, which stores those that wait in one transaction:
/// a thousand players cost a few flushes to disk. A change is answered only when it is stored.
/// </summary>
public sealed class Database : IAsyncDisposable
{
    const int largestBatch = 500;
    static readonly TimeSpan silence = TimeSpan.FromMinutes(10);

    readonly string connectionString;
    readonly Channel<Change> changes = Channel.CreateUnbounded<Change>(new() { SingleReader = true });
    readonly Task writer;
    string? trouble;
    long toldAt;

    abstract class Change
    {
        public abstract void Run(SqliteConnection connection);
        public abstract void Done();
        public abstract void Fail(Exception error);
    }

    sealed class Change<T>(Func<SqliteConnection, T> change) : Change
    {
        readonly TaskCompletionSource<T> answer = new(TaskCreationOptions.RunContinuationsAsynchronously);
        T result = default!;

        public Task<T> Answer => answer.Task;
        public override void Run(SqliteConnection connection) => result = change(connection);
        public override void Done() => answer.TrySetResult(result);
        public override void Fail(Exception error) => answer.TrySetException(error);
    }

    static string FileIn(string folder) => Path.Combine(folder, "server.db");

    /// <summary>For the server itself: a damaged file is set aside, and everything begins anew.</summary>
    public static Database Start(string folder)
    {
        string file = FileIn(folder);
        StoredFile.DropForeignLog(file);
        if (File.Exists(file) && !IsSound(file))
        {
            StoredFile.SetAside(file);
            Log.Error($"{Path.GetFullPath(file)} was damaged. It is kept beside the new one");
        }
        return new(folder);
    }

    /// <summary>For commands beside a server.</summary>
    /// <exception cref="FileNotFoundException">No server has been there.</exception>
    public static Database OfServer(string folder) => File.Exists(FileIn(folder)) ? new(folder) : throw new FileNotFoundException("No server keeps its data there");

    static bool IsSound(string file)
    {
        try
        {
            using var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
            connection.Open();
            return connection.Text("PRAGMA quick_check(1)") == "ok";
        }
        catch (SqliteException error) when (StoredFile.IsDamage(error))
        {
            return false;
        }
    }

    public Database(string folder)
    {
        Directory.CreateDirectory(folder);
        StoredFile.MakePrivate(FileIn(folder));
        connectionString = new SqliteConnectionStringBuilder { DataSource = FileIn(folder), DefaultTimeout = 30 }.ToString();
        SqliteConnection connection = Open();
        connection.Run("PRAGMA journal_mode = WAL");
        connection.Run("PRAGMA synchronous = FULL");
        connection.Run("""
            CREATE TABLE IF NOT EXISTS names (name TEXT PRIMARY KEY, user_id TEXT NOT NULL, player TEXT NOT NULL) WITHOUT ROWID;
            CREATE INDEX IF NOT EXISTS names_by_player ON names (player);
            CREATE INDEX IF NOT EXISTS names_by_user ON names (user_id);
            CREATE TABLE IF NOT EXISTS saves (user_id TEXT PRIMARY KEY, saved_at TEXT NOT NULL, team_lv TEXT NOT NULL, player_name TEXT NOT NULL, record TEXT NOT NULL);
            CREATE TABLE IF NOT EXISTS scores (day TEXT, player TEXT, name TEXT NOT NULL, score INTEGER NOT NULL, details TEXT NOT NULL, awarded INTEGER NOT NULL DEFAULT 0, PRIMARY KEY (day, player)) WITHOUT ROWID;
            CREATE INDEX IF NOT EXISTS best_scores ON scores (day, score DESC);
            CREATE TABLE IF NOT EXISTS records (at TEXT NOT NULL, kind TEXT NOT NULL, player TEXT NOT NULL, form TEXT NOT NULL);
            CREATE INDEX IF NOT EXISTS records_by_time ON records (at);
            CREATE TABLE IF NOT EXISTS gifts (id INTEGER PRIMARY KEY, audience TEXT NOT NULL, kind TEXT NOT NULL, text TEXT NOT NULL);
            CREATE TABLE IF NOT EXISTS gifts_sent (gift INTEGER, player TEXT, PRIMARY KEY (gift, player)) WITHOUT ROWID;
            CREATE TABLE IF NOT EXISTS restores (id INTEGER PRIMARY KEY, player TEXT NOT NULL, block TEXT NOT NULL);
            CREATE INDEX IF NOT EXISTS restores_by_player ON restores (player);
            """);
        writer = Task.Factory.StartNew(() => WriteAll(connection), TaskCreationOptions.LongRunning).Unwrap();
    }

    SqliteConnection Open()
    {
        var connection = new SqliteConnection(connectionString);
        connection.Open();
        return connection;
    }

    /// <summary>Reads what is stored now, beside the writer.</summary>
    public T Read<T>(Func<SqliteConnection, T> read)
    {
        using SqliteConnection connection = Open();
        return read(connection);
    }

    /// <summary>A whole copy as of now. The file alone would miss what still stands in its log.</summary>
    public void CopyTo(string file)
    {
        StoredFile.MakePrivate(file);
        Read(connection => connection.Run("VACUUM INTO $1", file));
    }

    /// <summary>Changes something; the answer comes when it is on the disk.</summary>
    public Task<T> Write<T>(Func<SqliteConnection, T> change)
    {
        var waiting = new Change<T>(change);
        if (!changes.Writer.TryWrite(waiting)) waiting.Fail(new ObjectDisposedException(nameof(Database)));
        return waiting.Answer;
    }

    async Task WriteAll(SqliteConnection connection)
    {
        var batch = new List<Change>();
        while (await changes.Reader.WaitToReadAsync())
        {
            batch.Clear();
            while (batch.Count < largestBatch && changes.Reader.TryRead(out Change? change)) batch.Add(change);
            try
            {
                connection.Run("BEGIN IMMEDIATE");
                foreach (Change change in batch) RunAlone(connection, change);
                connection.Run("COMMIT");
                foreach (Change change in batch) change.Done();
            }
            catch (Exception error)
            {
                // A full disk, for example: nothing of the batch is stored, and everybody is told so.
                foreach (Change change in batch) change.Fail(error);
                Tell(connection, error);
                try { connection.Run("ROLLBACK"); }
                catch (SqliteException) { }          // there was no transaction left
                await Task.Delay(100);
            }
        }
        connection.Dispose();
    }

    /// <summary>The same trouble now and then, not for every player.</summary>
    void Tell(SqliteConnection connection, Exception error)
    {
        if (error.Message == trouble && Stopwatch.GetElapsedTime(toldAt) < silence) return;

        Log.Error($"{connection.DataSource} takes no changes: {error.Message}");
        (trouble, toldAt) = (error.Message, Stopwatch.GetTimestamp());
    }

    /// <summary>One that fails takes nothing of the others with it, unless SQLite has given up the whole transaction.</summary>
    void RunAlone(SqliteConnection connection, Change change)
    {
        connection.Run("SAVEPOINT change");
        try
        {
            change.Run(connection);
        }
        catch (Exception error)
        {
            change.Fail(error);
            if (error is SqliteException) Tell(connection, error);
            connection.Run("ROLLBACK TO change");
        }
        connection.Run("RELEASE change");
    }

    public async ValueTask DisposeAsync()
    {
        changes.Writer.TryComplete();
        await writer;
        SqliteConnection.ClearAllPools();
    }
}
