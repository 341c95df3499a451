using System.Globalization;
using System.Runtime.InteropServices;
using Art;
using Art.Sound;
using Desktop;
using Engine;
using Game;
using Server;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;

string? ownFolder = Environment.GetEnvironmentVariable("HUNTERS_DATA");
string data = ownFolder ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Hunters");
Directory.CreateDirectory(data);
try
{
    Settings.Open(Path.Combine(data, "save.db"));
}
catch (IOException error)
{
    Log.Error(error.Message);
    return 1;
}
// Without a server elsewhere the game brings its own, for this machine alone. It starts while the window opens.
string? server = Environment.GetEnvironmentVariable("HUNTERS_SERVER");
Task<GameServer>? own = server != null ? null : Task.Run(() => GameServer.Start(Path.Combine(data, "server"), "http://127.0.0.1:0"));
Http.Client = new HttpLink(own == null ? Task.FromResult(server!) : own.ContinueWith(static started => started.Result.Address));

using var sounds = new SoundDevice(new SoundLibrary(Content.Folder));
Audio.Device = sounds;
game_scenes.define();
PictureBook art = GameArt.Open();
GameArt.PaintAhead(art);
using var window = new GameWindow(art, () => Scenes.Start("title"));
Device.Services = new DesktopServices(data, window.Quit);
using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close);
using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Close);
try
{
    window.Run();
}
finally
{
    if (!Settings.Close()) Log.Error("The last changes could not be saved");
    if (own is { IsCompletedSuccessfully: true }) await own.Result.DisposeAsync();
}
return 0;

void Close(PosixSignalContext signal)
{
    signal.Cancel = true;                    // the window saves first
    window.Quit();
}
