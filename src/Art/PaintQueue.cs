namespace Art;

/// <summary>A picture that is to be painted.</summary>
sealed class PaintJob(Action paint)
{
    readonly TaskCompletionSource done = new(TaskCreationOptions.RunContinuationsAsynchronously);

    public Task Done => done.Task;

    /// <summary>The player already looks at the place where it belongs.</summary>
    public volatile bool IsUrgent;

    public void Run()
    {
        try
        {
            paint();
            done.SetResult();
        }
        catch (Exception error)
        {
            done.SetException(error);
        }
    }
}

/// <summary>Paints on a few threads, so that the game itself always finds a free processor. What is already missed comes first.</summary>
sealed class PaintQueue
{
    static readonly int mostPainters = Math.Max(1, Environment.ProcessorCount / 2);

    readonly LinkedList<PaintJob> waiting = [];              // also the lock
    int painters;

    public void Add(PaintJob job)
    {
        lock (waiting)
        {
            waiting.AddLast(job);
            if (painters == mostPainters) return;
            painters++;
        }
        Task.Run(Paint);
    }

    void Paint()
    {
        Thread.CurrentThread.Priority = ThreadPriority.BelowNormal;          // the pool puts it back
        while (Next() is { } job) job.Run();
    }

    PaintJob? Next()
    {
        lock (waiting)
        {
            LinkedListNode<PaintJob>? next = waiting.First;
            for (LinkedListNode<PaintJob>? each = next; each != null; each = each.Next)
                if (each.Value.IsUrgent)
                {
                    next = each;
                    break;
                }
            if (next == null) painters--;
            else waiting.Remove(next);
            return next?.Value;
        }
    }
}
