using System.Globalization;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.HttpOverrides;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace Server;

/// <summary>
/// The game server: team names, cloud saves, the ranking, and what waits for a player at the start. It runs as a program of
/// its own for many players, or inside the game for one.
/// </summary>
public sealed class GameServer : IAsyncDisposable
{
    // The fullest save takes a fifth of it.
    const long largestPost = 256 << 10, readAhead = 64 << 10;

    readonly WebApplication app;
    readonly Database database;

    GameServer(WebApplication app, Database database) => (this.app, this.database) = (app, database);

    public string Address => app.Urls.First();

    /// <summary>Ends when the program is told to stop.</summary>
    public Task Stopped => app.WaitForShutdownAsync();

    /// <param name="address">"http://127.0.0.1:0" answers this machine alone, on any free port.</param>
    public static async Task<GameServer> Start(string folder, string address, TimeProvider? clock = null)
    {
        clock ??= TimeProvider.System;
        // An empty one reads no settings from wherever it is started, nor watches the folders there.
        WebApplicationBuilder builder = WebApplication.CreateEmptyBuilder(new() { ContentRootPath = AppContext.BaseDirectory });
        builder.Logging.AddSimpleConsole().SetMinimumLevel(LogLevel.Warning);
        builder.WebHost.UseKestrelCore().UseUrls(address);
        builder.Services.AddRoutingCore();
        builder.Logging.AddFilter("Microsoft.Extensions.Hosting", LogLevel.None);        // whoever starts it tells why it cannot
        builder.WebHost.ConfigureKestrel(static options => (options.Limits.MaxRequestBodySize, options.Limits.MaxRequestBufferSize) = (largestPost, readAhead));
        builder.Services.AddRateLimiter(Limits.Set);
        builder.Services.Configure<HostOptions>(static options => options.ShutdownTimeout = TimeSpan.FromSeconds(3));
        WebApplication app = builder.Build();

        // A proxy on this machine tells whom it speaks for.
        app.UseForwardedHeaders(new() { ForwardedHeaders = ForwardedHeaders.XForwardedFor });
        app.UseRateLimiter();

        Database database = Database.Start(folder);
        var names = new Names(database);
        var saves = new CloudSaves(database, clock);
        var ranking = new Ranking(database, clock);
        var offers = new Offers(database);
        var records = new Records(database, clock);

        app.MapGet("/datetime.php", () => clock.GetLocalNow().ToString("yyyy-MM-dd HH:mm:ss ddd", CultureInfo.InvariantCulture));
        post("name_insert", names.Insert);
        post("cloud_save_new", saves.Answer);
        post("ranking_get", form => Task.FromResult(ranking.Board(form)));
        post("ranking_send", ranking.Send);
        post("ranking_award_chk", ranking.Award);
        post("first_chk", offers.FirstCheck);
        foreach (string record in (string[])["clear_data_send", "gem_use_insert", "event_get"]) post(record, form => records.Keep(record, form));

        await app.StartAsync();
        return new(app, database);

        void post(string name, Func<Post, Task<string>> answer) =>
            app.MapPost($"/db/Quorvane/QV_{name}.php", (HttpRequest request) => Answer(request, answer));
    }

    static async Task<IResult> Answer(HttpRequest request, Func<Post, Task<string>> answer)
    {
        try
        {
            return Results.Text(await answer(new(await Form(request), Limits.Address(request.HttpContext))));
        }
        catch (BadPostException error)
        {
            return Results.Text(error.Message, statusCode: StatusCodes.Status400BadRequest);
        }
        catch (SqliteException)
        {
            return Results.Text("error_storage", statusCode: StatusCodes.Status503ServiceUnavailable);
        }
    }

    /// <summary>A body that ends early, is too long or speaks a forbidden encoding fails in many ways.</summary>
    static async Task<IFormCollection> Form(HttpRequest request)
    {
        try
        {
            return await request.ReadFormAsync();
        }
        catch (ConnectionResetException)
        {
            request.HttpContext.Abort();             // nobody is left to answer
            throw new BadPostException("error_form");
        }
        // Kestrel itself has to learn of a client that broke off, or it reads on and fails.
        catch (Exception error) when (error is not BadHttpRequestException { StatusCode: StatusCodes.Status400BadRequest })
        {
            throw new BadPostException("error_form");
        }
    }

    public async ValueTask DisposeAsync()
    {
        await app.StopAsync();
        await app.DisposeAsync();
        await database.DisposeAsync();
    }
}
