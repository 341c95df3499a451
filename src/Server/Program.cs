/*
 * Runs the server or one upkeep command, chosen by the words it is started with. Leading key=value
 * words set the data folder and the address; what follows picks the command. Serving lasts until
 * the server stops, while the other commands open the database, do one thing and close it again.
 * The exit code is 0 when done, 2 for words that are refused, 1 when files or the database fail.
 */
using System.Globalization;
using Microsoft.Data.Sqlite;
using Server;

// Records writes its times without naming a culture, then cuts and compares them as text, so
// another calendar or separator would spoil them.
CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
string folder = "server-data", address = "http://0.0.0.0:5080";
int options = 0;
// Stops at the first word without "=", so the gem=300 after "restore PLAYER_CODE" is not taken for
// an option.
foreach (string word in args.TakeWhile(static word => word.Contains('=')))
{
    string[] pair = word.Split('=', 2);
    switch (pair[0])
    {
        case "data": folder = pair[1]; break;
        case "address": address = pair[1]; break;
        default: return Refuse($"There is no option \"{pair[0]}\", only data and address, such as address=http://0.0.0.0:6000");
    }
    // With "data=x restore P gem=300" this ends at 1: the command starts at args[1], its sections
    // at args[3].
    options++;
}
if (!address.StartsWith("http://", StringComparison.Ordinal)) return Refuse($"The address begins with http://, not as \"{address}\"; a proxy in front of the server can speak HTTPS");

try
{
    switch (args[options..])
    {
        case []:
            await using (GameServer server = await GameServer.Start(folder, address))
            {
                Console.WriteLine($"The game server answers at {server.Address} and keeps its data in {Path.GetFullPath(folder)}");
                await server.Stopped;
            }
            return 0;

        case ["gift", var audience, var kind, .. var text]:
            await using (Database database = Database.OfServer(folder)) await new Offers(database).AddGift(audience, kind, string.Join(' ', text));
            return 0;

        // The discard demands at least one section; without it the usage is shown.
        case ["restore", var player, _, ..]:
            await using (Database database = Database.OfServer(folder))
            {
                var offers = new Offers(database);
                // Checked before storing, since a mistyped code would leave a repair waiting for
                // nobody.
                if (!offers.Knows(player)) return Refuse($"No player has the code \"{player}\"");
                await offers.AddRestore(player, args[(options + 2)..]);
            }
            return 0;

        case ["backup", var file]:
            await using (Database database = Database.OfServer(folder)) database.CopyTo(file);
            return 0;

        default:
            Console.Error.WriteLine("""
                usage: Server [data=FOLDER] [address=http://0.0.0.0:5080]     serves until it is stopped
                       Server [data=FOLDER] gift all|kor|asia|eng|jpn|twa KIND TEXT     offers every player a gift once, such as gem_300 or gift_2
                       Server [data=FOLDER] restore PLAYER_CODE gem=300 memo=...        sends one player something, once
                       Server [data=FOLDER] backup FILE                                 copies the data, also while the server runs
                """);
            return 2;
    }
}
catch (ArgumentException error)
{
    return Refuse(error.Message);
}
catch (Exception error) when (error is IOException or UnauthorizedAccessException or SqliteException or FormatException or InvalidOperationException)
{
    Console.Error.WriteLine($"{error.Message} (data in {Path.GetFullPath(folder)})");
    return 1;
}

static int Refuse(string reason)
{
    Console.Error.WriteLine(reason);
    return 2;
}
