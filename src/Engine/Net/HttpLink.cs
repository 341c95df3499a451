using System.Net.NetworkInformation;
using System.Text;

namespace Engine;

/// <summary>
/// Sends requests to a server, which may still be starting. Paths are taken from the base address; a whole address may be
/// given too.
/// </summary>
public sealed class HttpLink(Task<string> baseAddress) : IHttp, IDisposable
{
    const long longestAnswer = 16 << 20;

    readonly HttpClient client = new() { Timeout = Timeout.InfiniteTimeSpan, MaxResponseContentBufferSize = longestAnswer };

    public HttpLink(string baseAddress) : this(Task.FromResult(baseAddress)) { }

    /// <summary>"that-machine" becomes "http://that-machine:5080". Null for what cannot be a server's address.</summary>
    public static string? Complete(string address)
    {
        const int gamePort = 5080;
        address = address.Trim();
        if (!address.Contains("://"))
        {
            // A scheme without a port of its own tells whether one was named.
            if (!Uri.TryCreate("game://" + address, UriKind.Absolute, out Uri? named) || named.Host == "") return null;
            address = $"http://{named.Host}:{(named.IsDefaultPort ? gamePort : named.Port)}{named.AbsolutePath}";
        }
        return Uri.TryCreate(address, UriKind.Absolute, out Uri? server) && server.Scheme is "http" or "https" && server.Host != "" ? server.AbsoluteUri : null;
    }

    public bool IsReachable => !baseAddress.IsCompleted || baseAddress.IsCompletedSuccessfully && (Server.IsLoopback || NetworkInterface.GetIsNetworkAvailable());

    Uri Server => new(baseAddress.Result.TrimEnd('/') + "/");

    public Reply Post(string path, IReadOnlyList<(string name, string value)> fields, double timeoutSeconds = 10)
    {
        // Taken now: the caller may use its list again at once.
        KeyValuePair<string, string>[] form = fields.Select(field => KeyValuePair.Create(field.name, field.value)).ToArray();
        return Send(HttpMethod.Post, path, () => new FormUrlEncodedContent(form), timeoutSeconds);
    }

    public Reply Get(string path, double timeoutSeconds = 10) => Send(HttpMethod.Get, path, static () => null, timeoutSeconds);

    Reply Send(HttpMethod method, string path, Func<HttpContent?> content, double timeoutSeconds)
    {
        var reply = new Reply();
        Task.Run(async () =>
        {
            try
            {
                using var timeout = new CancellationTokenSource(TimeSpan.FromSeconds(timeoutSeconds));
                await baseAddress.WaitAsync(timeout.Token);
                Uri address = path.Contains("://") ? new(path) : new(Server, path.TrimStart('/'));
                using var request = new HttpRequestMessage(method, address) { Content = content() };
                using HttpResponseMessage response = await client.SendAsync(request, timeout.Token);
                // Always UTF-8, whatever the server says of its answer.
                string text = Encoding.UTF8.GetString(await response.Content.ReadAsByteArrayAsync(timeout.Token));
                reply.Complete((int)response.StatusCode, text.TrimStart('\uFEFF'));
            }
            catch (Exception error)
            {
                Log.Info($"No answer from {path}: {(error is OperationCanceledException ? $"none within {timeoutSeconds} s" : error.Message)}");
                reply.Complete(0, "");
            }
        });
        return reply;
    }

    public void Dispose() => client.Dispose();
}
