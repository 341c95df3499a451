using System.Globalization;
using System.Runtime.InteropServices;
using Art;
using Art.Sound;
using Desktop;
using Engine;
using Game;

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
string? server = Environment.GetEnvironmentVariable("HUNTERS_SERVER");
Http.Client = server == null ? local_server.create() : new HttpLink(server);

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
}
return 0;

void Close(PosixSignalContext signal)
{
    signal.Cancel = true;                    // the window saves first
    window.Quit();
}
