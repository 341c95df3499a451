using System.Diagnostics;
using Engine;
using Game;
using Showcase;

namespace Bench;

/// <summary>One player from an empty save until the last zone has fallen: tells whether the game can be won, and how soon.</summary>
static class WholeGame
{
    const int zones = 5;
    const double mostHours = 40;                             // a player who is still there has no way to win

    public static int Run(int seed)
    {
        var watch = Stopwatch.StartNew();
        int errors = Log.ErrorCount, fallen = 0;
        Device.Services.SignIn(static _ => { });             // the shop asks for it, as at the title
        var player = new run_player();
        bool goesOn = player.learn(seed, lesson_manner.willing);
        for (int run = 0; goesOn && fallen < zones; run++)
        {
            player.play(seed + run);
            for (; fallen < game_manager.save_clear_zone_int; fallen++) Print($"zone_{fallen + 1}_hours", player.game_minutes / 60);
            goesOn = player.stuck == 0 && player.game_minutes < 60 * mostHours;
        }
        foreach (string trouble in player.troubles) Console.Error.WriteLine(trouble);

        int exceptions = Log.ErrorCount - errors;
        Print("exceptions", exceptions);
        Print("stuck", player.stuck);
        Print("save_differences", player.save_differences);
        Print("seconds", watch.Elapsed.TotalSeconds);
        return fallen == zones && exceptions + player.stuck + player.save_differences == 0 ? 0 : 1;
    }

    static void Print(string name, double value) => Console.WriteLine($"{name} {value:0.##}");
}
