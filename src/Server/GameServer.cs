using System.Globalization;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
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
    const long largestPost = 2 << 20;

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
        WebApplicationBuilder builder = WebApplication.CreateSlimBuilder();
        builder.Logging.SetMinimumLevel(LogLevel.Warning);
        builder.WebHost.UseUrls(address);
        builder.WebHost.ConfigureKestrel(static options => options.Limits.MaxRequestBodySize = largestPost);
        builder.Services.Configure<HostOptions>(static options => options.ShutdownTimeout = TimeSpan.FromSeconds(3));
        WebApplication app = builder.Build();

        var database = new Database(folder);
        var names = new Names(database);
        var saves = new CloudSaves(database, clock);
        var ranking = new Ranking(database, clock);
        var offers = new Offers(database);
        var records = new Records(database, clock);
        await records.ForgetOld();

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
            if (!request.HasFormContentType) throw new BadPostException("error_form");
            return Results.Text(await answer(new(await request.ReadFormAsync())));
        }
        catch (Exception error) when (error is BadPostException or BadHttpRequestException or InvalidDataException)
        {
            return Results.Text(error is BadPostException ? error.Message : "error_form", statusCode: StatusCodes.Status400BadRequest);
        }
    }

    public async ValueTask DisposeAsync()
    {
        await app.StopAsync();
        await app.DisposeAsync();
        await database.DisposeAsync();
    }
}
