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
    bool failed, closing;

    public SettingsWriter(SettingsFile file)
    {
        this.file = file;
        thread = new(Run) { Name = "settings writer", IsBackground = true };
        thread.Start();
    }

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
        lock (gate) return !failed;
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
            Exception? error = Store(batch);
            lock (gate)
            {
                failed = error != null;
                // What could not be stored waits on, under the newer values that came meanwhile.
                if (failed)
                    foreach ((string key, object? value) in batch) waiting.TryAdd(key, value);
                if (failed || waiting.Count == 0) idle.Set();
            }
            if (error != null) Log.Error("The settings could not be stored", error);
        }
    }

    Exception? Store(Dictionary<string, object?> batch)
    {
        try
        {
            if (batch.Count > 0) file.Store(batch);
            return null;
        }
        catch (Exception error)
        {
            return error;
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
