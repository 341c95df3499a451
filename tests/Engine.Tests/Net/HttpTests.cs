/*
 * Runs HttpLink against an HttpListener on the loopback address, and LocalServer with no network
 * at all. The test itself plays the web server: it sends a request, takes it from the listener and
 * answers. A reply is completed only by a played frame, so the tests can look at it before
 * Simulation.Frame and after.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Engine.Tests;

public sealed class HttpTests : IDisposable
{
    readonly HttpListener listener = new();
    readonly HttpLink link;

    public HttpTests()
    {
        // Port 0 lets the system pick a free port. The probe must let go of it before the listener
        // can take it.
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        string address = $"http://127.0.0.1:{((IPEndPoint)probe.LocalEndpoint).Port}/game/";
        probe.Stop();
        listener.Prefixes.Add(address);
        listener.Start();
        link = new(address);
    }

    public void Dispose()
    {
        link.Dispose();
        listener.Close();
    }

    /// <summary>
    /// Without a scheme, http and port 5080 are filled in. A given port stays, though 80 vanishes
    /// from the text as the default of http. Null means refused: a foreign scheme, no host, a space
    /// inside, or a port that is no number.
    /// </summary>
    [Theory]
    [InlineData("thatmachine", "http://thatmachine:5080/")]
    [InlineData(" 192.168.1.5:80 ", "http://192.168.1.5/")]
    [InlineData("localhost:6000", "http://localhost:6000/")]
    [InlineData("[::1]", "http://[::1]:5080/")]
    [InlineData("https://play.example/game", "https://play.example/game")]
    [InlineData("ftp://thatmachine", null)]
    [InlineData("http://", null)]
    [InlineData("that machine", null)]
    [InlineData("thatmachine:many", null)]
    public void An_address_is_completed_or_refused(string given, string? whole) => Assert.Equal(whole, HttpLink.Complete(given));

    [Fact]
    public async Task A_form_keeps_its_order_and_an_answer_waits_for_the_next_frame()
    {
        Reply reply = link.Post("name", [("id", "1"), ("team", "팀 & 1"), ("id", "2")]);
        HttpListenerContext request = await listener.GetContextAsync();
        Assert.Equal("/game/name", request.Request.Url!.AbsolutePath);
        // Both ids stay, in their order; the & of the value becomes %26, or it would end the
        // field.
        Assert.Equal("id=1&team=%ED%8C%80+%26+1&id=2", new StreamReader(request.Request.InputStream).ReadToEnd());

        request.Response.Close(Encoding.UTF8.GetBytes("좋아"), willBlock: true);
        // Gives the answer time to arrive while no frame is played; the reply must still be open.
        await Task.Delay(50);
        Assert.False(reply.IsDone);
        RunUntilDone(reply);
        Assert.Equal((200, "좋아"), (reply.Status, reply.Text));
    }

    [Fact]
    public async Task Failures_end_with_an_empty_text()
    {
        // Three ways to fail: an error status, no answer within 0.2 seconds, and no server at the
        // port.
        Reply refused = link.Get("gone"), silent = link.Get("slow", timeoutSeconds: 0.2), nowhere = new HttpLink("http://127.0.0.1:1").Get("x");
        // On a busy machine the impatient one may have left before it is heard: wait only for the other.
        HttpListenerContext request;
        do request = await listener.GetContextAsync();
        while (!request.Request.RawUrl!.EndsWith("gone"));
        request.Response.StatusCode = 404;
        request.Response.Close("not here"u8.ToArray(), willBlock: true);
        // Status 0 stands for no answer at all. The 404 keeps its status but loses its text "not
        // here".
        foreach ((Reply reply, int status) in new[] { (refused, 404), (silent, 0), (nowhere, 0) })
        {
            RunUntilDone(reply);
            Assert.Equal((status, "", false), (reply.Status, reply.Text, reply.Ok));
        }
    }

    [Fact]
    public void A_local_server_answers_by_path_in_the_next_frame()
    {
        var server = new LocalServer
        {
            ["/name"] = static form => $"{form["team"]}:{string.Join('+', form.All("id"))}",
            ["/broken"] = static _ => throw new InvalidOperationException("on purpose"),
        };
        // A query reaches the handler as a form too, where %41+B is read as "A B". Paths match
        // with or without the leading slash.
        Reply named = server.Post("name", [("id", "1"), ("team", "A"), ("id", "2")]), got = server.Get("/name?team=%41+B&id=3");
        // A handler that throws gives 500, a path without a handler 404.
        Reply broken = server.Get("broken"), unknown = server.Get("other");
        Assert.False(named.IsDone);
        Simulation.Frame();
        Assert.Equal(("A:1+2", "A B:3", 500, 404), (named.Text, got.Text, broken.Status, unknown.Status));
    }

    /// <summary>
    /// Has to play the frames itself, as replies are completed in them; gives up after 30 seconds
    /// of real time.
    /// </summary>
    static void RunUntilDone(Reply reply) => Assert.True(SpinWait.SpinUntil(() =>
    {
        Simulation.Frame();
        return reply.IsDone;
    }, TimeSpan.FromSeconds(30)));
}
