namespace Engine;

/// <summary>Stores changes in the background. Those that arrive while it is busy go into its next transaction together.</summary>
sealed class SettingsWriter : IDisposable
{
    readonly SettingsFile file;
    readonly Thread thread;
    readonly Lock gate = new();
    readonly AutoResetEvent work = new(false);
    readonly ManualResetEventSlim idle = new(true);
    Dictionary<string, object?> waiting = [];
    volatile string? trouble;
    bool closing;

    public SettingsWriter(SettingsFile file)
    {
        this.file = file;
        thread = new(Run) { Name = "settings writer", IsBackground = true };
        thread.Start();
    }

    /// <summary>The file that could not take the latest changes; null when it did.</summary>
    public string? Trouble => trouble == null ? null : file.Place;

    public void Hand(Dictionary<string, object?> changes)
    {
        lock (gate)
        {
            foreach ((string key, object? value) in changes) waiting[key] = value;
            idle.Reset();
        }
        work.Set();
    }

    /// <summary>Waits until nothing is left to store; false when it could not be stored.</summary>
    public bool Wait()
    {
        lock (gate)
        {
            if (waiting.Count > 0)           // perhaps left over from a failure: try once more
            {
                idle.Reset();
                work.Set();
            }
        }
        idle.Wait();
        return trouble == null;
    }

    void Run()
    {
        while (true)
        {
            work.WaitOne();
            Dictionary<string, object?> batch;
            lock (gate)
            {
                if (closing) return;

                (batch, waiting) = (waiting, []);
                idle.Reset();
            }
            string? before = trouble;
            trouble = Store(batch);
            lock (gate)
            {
                // What could not be stored waits on, under the newer values that came meanwhile.
                if (trouble != null)
                    foreach ((string key, object? value) in batch) waiting.TryAdd(key, value);
                if (trouble != null || waiting.Count == 0) idle.Set();
            }
            if (trouble != null && trouble != before) Log.Error($"The settings could not be stored in {file.Place}: {trouble}");
        }
    }

    string? Store(Dictionary<string, object?> batch)
    {
        try
        {
            if (batch.Count > 0) file.Store(batch);
            return null;
        }
        catch (Exception error)
        {
            return error.Message;
        }
    }

    public void Dispose()
    {
        lock (gate) closing = true;
        work.Set();
        thread.Join();
        file.Dispose();
    }
}
