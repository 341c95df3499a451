using System.Collections.Concurrent;

namespace Engine;

/// <summary>An answer that may still be on its way: <c>yield return reply.Wait;</c></summary>
public sealed class Reply
{
    public Reply() => Wait = Wait.Until(() => IsDone);

    /// <summary>Changes only between two frames.</summary>
    public bool IsDone { get; private set; }

    /// <summary>The whole body as text; "" when the request failed.</summary>
    public string Text { get; private set; } = "";

    /// <summary>HTTP status, 0 when no answer came.</summary>
    public int Status { get; private set; }
    public bool Ok => Status is >= 200 and < 300;

    public Wait Wait { get; }

    /// <summary>Answers the request, from any thread. The game sees it at the start of the next frame.</summary>
    public void Complete(int status, string text) => Http.Answer(() =>
    {
        if (IsDone) return;

        Status = status;
        Text = Ok ? text : "";
        IsDone = true;
    });
}

/// <summary>Form posts with ordered fields (a name may come twice) and plain gets. Any number may be on the way.</summary>
public interface IHttp
{
    /// <summary>A request has a chance to be answered.</summary>
    bool IsReachable { get; }

    Reply Post(string path, IReadOnlyList<(string name, string value)> fields, double timeoutSeconds = 10);
    Reply Get(string path, double timeoutSeconds = 10);
}

public static class Http
{
    static readonly ConcurrentQueue<Action> answers = new();

    public static IHttp Client { get; set; } = new Offline();

    internal static void Answer(Action answer) => answers.Enqueue(answer);

    internal static void DeliverReplies()
    {
        while (answers.TryDequeue(out Action? answer)) answer();
    }

    sealed class Offline : IHttp
    {
        public bool IsReachable => false;
        public Reply Post(string path, IReadOnlyList<(string name, string value)> fields, double timeoutSeconds) => Failed();
        public Reply Get(string path, double timeoutSeconds) => Failed();

        static Reply Failed()
        {
            var reply = new Reply();
            reply.Complete(0, "");
            return reply;
        }
    }
}
