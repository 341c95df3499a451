/*
 * Sets up the data folder, settings, server link and sound, runs the window until it quits, then
 * closes the settings and stops its own server. Early failures leave through StartError.Tell,
 * whose result becomes the exit code, before a server or window exists.
 */
using System.Globalization;
using System.Runtime.InteropServices;
using Art.Sound;
using Desktop;
using Engine;
using Game;
using Server;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;

string data = "";
try
{
    // An empty variable counts as unset. Create makes the system's base folder if it is missing,
    // not Hunters inside it.
    data = Environment.GetEnvironmentVariable("HUNTERS_DATA") is { Length: > 0 } own
        ? own : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Hunters");
    Device.Services = new DesktopServices(data);
    Settings.Open(Path.Combine(data, "save.db"));
}
catch (StoreInUseException error)
{
    return StartError.Tell("start_in_use", error.Message);
}
catch (Exception error) when (error is IOException or UnauthorizedAccessException)
{
    return StartError.Tell("start_no_room", error.Message);
}
// Without a server elsewhere the game brings its own, for this machine alone. It starts while the window opens.
string elsewhere = Environment.GetEnvironmentVariable("HUNTERS_SERVER") ?? "";
// Complete gives null for an address it cannot use; stopping here is what makes the ! below hold.
if (elsewhere != "" && HttpLink.Complete(elsewhere) == null) return StartError.Tell("start_wrong_server", elsewhere);

// Port 0 lets the system pick a free port, so the address is known only once the task is done.
Task<GameServer>? server = elsewhere != "" ? null : Task.Run(() => GameServer.Start(Path.Combine(data, "server"), "http://127.0.0.1:0"));
Http.Client = new HttpLink(server == null ? Task.FromResult(HttpLink.Complete(elsewhere)!) : Address(server));

using var sounds = new SoundDevice(new SoundLibrary(Content.Folder));
Audio.Device = sounds;
game_scenes.define();
using var window = new GameWindow(Task.Run(GameArt.OpenAndPaint), () => Scenes.Start("title"));
((DesktopServices)Device.Services).Quitting += window.Quit;
using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close);
using var hungUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Close);
using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Close);
try
{
    window.Run();
}
finally
{
    if (!Settings.Close()) Log.Error("The last changes could not be saved");
    // Result neither blocks nor throws here, since only a server that has started gets past the
    // pattern.
    if (server is { IsCompletedSuccessfully: true }) await server.Result.DisposeAsync();
}
return 0;

// The game goes on without one.
static async Task<string> Address(Task<GameServer> server)
{
    try
    {
        return (await server).Address;
    }
    catch (Exception error)
    {
        Log.Error($"The game's own server cannot start: {error.Message}");
        throw;
    }
}

void Close(PosixSignalContext signal)
{
    // Without Cancel the signal's default action would end the process before the finally block.
    signal.Cancel = true;                    // the window saves first
    window.Quit();
}
