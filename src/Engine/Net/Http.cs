namespace Engine;

/// <summary>An answer that may still be on its way: <c>yield return reply.Wait;</c></summary>
public sealed class Reply
{
    public bool IsDone { get; private set; }

    /// <summary>The whole body as text; "" when the request failed.</summary>
    public string Text { get; private set; } = "";

    /// <summary>HTTP status, 0 when no answer came.</summary>
    public int Status { get; private set; }
    public bool Ok => Status is >= 200 and < 300;

    public Wait Wait => Wait.Until(() => IsDone);

    public void Complete(int status, string text)
    {
        Status = status;
        Text = text;
        IsDone = true;
    }
}

/// <summary>Form posts with ordered fields (a name may come twice) and plain gets.</summary>
public interface IHttp
{
    Reply Post(string path, IReadOnlyList<(string name, string value)> fields, double timeoutSeconds = 10);
    Reply Get(string path, double timeoutSeconds = 10);
}

public static class Http
{
    public static IHttp Client { get; set; } = new Offline();

    sealed class Offline : IHttp
    {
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
