using System.Globalization;
using Server;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
Dictionary<string, string> options = args.TakeWhile(static word => word.Contains('=')).Select(static word => word.Split('=', 2)).ToDictionary(static pair => pair[0], static pair => pair[1]);
string folder = options.GetValueOrDefault("data", "server-data"), address = options.GetValueOrDefault("address", "http://0.0.0.0:5080");

string[] command = args[options.Count..];
switch (command)
{
    case []:
        await using (GameServer server = await GameServer.Start(folder, address))
        {
            Console.WriteLine($"The game server answers at {server.Address} and keeps its data in {Path.GetFullPath(folder)}");
            await server.Stopped;
        }
        return 0;

    case ["gift", var audience, var kind, .. var text]:
        await using (var database = new Database(folder)) await new Offers(database).AddGift(audience, kind, string.Join(' ', text));
        return 0;

    case ["restore", var playerCode, .. var sections]:
        await using (var database = new Database(folder)) await new Offers(database).AddRestore(playerCode, sections);
        return 0;

    default:
        Console.Error.WriteLine("""
            usage: Server [data=FOLDER] [address=http://0.0.0.0:5080]     serves until it is stopped
                   Server [data=FOLDER] gift all|kor|asia|eng|jpn|twa KIND TEXT     offers every player a gift once, such as gem_300 or gift_2
                   Server [data=FOLDER] restore PLAYER_CODE gem=300 memo=...        sends one player something, once
            """);
        return 2;
}
