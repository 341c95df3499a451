using System.Diagnostics;
using Engine;
using Showcase;

namespace Bench;

/// <summary>Players who begin at the camp and play run after run; each of them keeps what it has won.</summary>
static class Runs
{
    const int runsOfAPlayer = 10;

    public static int Run(int count, int first, int gear)
    {
        var watch = Stopwatch.StartNew();
        int errors = Log.ErrorCount;
        Device.Services.SignIn(static _ => { });             // the shop asks for it, as at the title
        var player = new run_player();
        for (int run = first; run < first + count; run++)
        {
            if ((run - first) % runsOfAPlayer == 0) player.begin(seed: run, gear);
            player.play(seed: run);
        }
        foreach (string trouble in player.troubles) Console.Error.WriteLine(trouble);

        int exceptions = Log.ErrorCount - errors;
        Print("runs", count);
        Print("zones", player.zones);
        Print("cells", player.cells);
        Print("won", player.won);
        Print("lost", player.lost);
        Print("game_minutes", Math.Round(player.game_minutes));
        Print("exceptions", exceptions);
        Print("stuck", player.stuck);
        Print("save_differences", player.save_differences);
        Print("seconds", Math.Round(watch.Elapsed.TotalSeconds));
        return exceptions + player.stuck + player.save_differences == 0 ? 0 : 1;
    }

    static void Print(string name, double value) => Console.WriteLine($"{name} {value}");
}
