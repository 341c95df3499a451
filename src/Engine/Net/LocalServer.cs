using System.Net;

namespace Engine;

/// <summary>What a request brought to a <see cref="LocalServer"/>.</summary>
public sealed record Form(IReadOnlyList<(string name, string value)> Fields)
{
    /// <summary>The first field of a name, or "".</summary>
    public string this[string name] => All(name).FirstOrDefault("");

    public IEnumerable<string> All(string name) => Fields.Where(field => field.name == name).Select(field => field.value);
}

/// <summary>
/// Answers requests within the program: <c>Http.Client = new LocalServer { ["/name"] = form => "ok" };</c>
/// A path without an answer gives 404, an answer that throws 500.
/// </summary>
public sealed class LocalServer : IHttp
{
    readonly Dictionary<string, Func<Form, string>> answers = [];

    public Func<Form, string> this[string path]
    {
        set => answers[path.Trim('/')] = value;
    }

    public bool IsReachable => true;

    public Reply Post(string path, IReadOnlyList<(string name, string value)> fields, double timeoutSeconds = 10) => Answer(path, [.. fields]);

    public Reply Get(string path, double timeoutSeconds = 10)
    {
        string[] parts = path.Split('?', 2);
        var fields = parts.Length == 1 ? [] : parts[1].Split('&').Select(static field =>
        {
            string[] pair = field.Split('=', 2);
            return (WebUtility.UrlDecode(pair[0]), pair.Length == 1 ? "" : WebUtility.UrlDecode(pair[1]));
        });
        return Answer(parts[0], [.. fields]);
    }

    Reply Answer(string path, IReadOnlyList<(string name, string value)> fields)
    {
        var reply = new Reply();
        if (!answers.TryGetValue(path.Trim('/'), out Func<Form, string>? answer)) reply.Complete(404, "");
        else
        {
            try
            {
                reply.Complete(200, answer(new(fields)));
            }
            catch (Exception error)
            {
                Log.Error($"The answer to {path} failed", error);
                reply.Complete(500, "");
            }
        }
        return reply;
    }
}
