using System.Threading.Channels;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>
/// The server's data in one SQLite file. Changes go through one writer, which stores those that wait in one transaction:
/// a thousand players cost a few flushes to disk. A change is answered only when it is stored.
/// </summary>
public sealed class Database : IAsyncDisposable
{
    const int largestBatch = 500;

    readonly string connectionString;
    readonly Channel<Change> changes = Channel.CreateUnbounded<Change>(new() { SingleReader = true });
    readonly Task writer;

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

    public Database(string folder)
    {
        Directory.CreateDirectory(folder);
        connectionString = new SqliteConnectionStringBuilder { DataSource = Path.Combine(folder, "server.db"), DefaultTimeout = 30 }.ToString();
        SqliteConnection connection = Open();
        connection.Run("PRAGMA journal_mode = WAL");
        connection.Run("PRAGMA synchronous = FULL");
        connection.Run("""
            CREATE TABLE IF NOT EXISTS names (name TEXT PRIMARY KEY, user_id TEXT NOT NULL, player TEXT NOT NULL) WITHOUT ROWID;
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
            try
            {
                connection.Run("BEGIN IMMEDIATE");
                while (batch.Count < largestBatch && changes.Reader.TryRead(out Change? change))
                {
                    // One that fails takes nothing of the others with it.
                    connection.Run("SAVEPOINT change");
                    try
                    {
                        change.Run(connection);
                        batch.Add(change);
                    }
                    catch (Exception error)
                    {
                        connection.Run("ROLLBACK TO change");
                        change.Fail(error);
                    }
                    connection.Run("RELEASE change");
                }
                connection.Run("COMMIT");
                foreach (Change change in batch) change.Done();
            }
            catch (SqliteException error)
            {
                // A full disk, for example: nothing of the batch is stored, and everybody is told so.
                foreach (Change change in batch) change.Fail(error);
                try { connection.Run("ROLLBACK"); }
                catch (SqliteException) { }          // there was no transaction left
                await Task.Delay(100);
            }
        }
        connection.Dispose();
    }

    public async ValueTask DisposeAsync()
    {
        changes.Writer.TryComplete();
        await writer;
        SqliteConnection.ClearAllPools();
    }
}
