using System.Collections.Concurrent;
using System.Runtime.ExceptionServices;

namespace Desktop.Tests;

/// <summary>
/// The one offscreen device of all tests. A graphics device belongs to the thread that made it, and the test
/// runner changes threads, so everything that draws goes through <see cref="Run"/>.
/// </summary>
static class Painter
{
    public const int Size = 900;             // square, so there are bars above and below

    static readonly BlockingCollection<Action<Offscreen>> work = [];

    static Painter() => new Thread(Paint) { IsBackground = true }.Start();

    static void Paint()
    {
        var screen = new Offscreen(GameArt.Open(), Size, Size);
        foreach (Action<Offscreen> job in work.GetConsumingEnumerable()) job(screen);
    }

    public static void Run(Action<Offscreen> test)
    {
        using var done = new ManualResetEventSlim();
        ExceptionDispatchInfo? failure = null;
        work.Add(screen =>
        {
            try
            {
                test(screen);
            }
            catch (Exception error)
            {
                failure = ExceptionDispatchInfo.Capture(error);
            }
            done.Set();
        });
        done.Wait();
        failure?.Throw();
    }
}
