/*
 * Plays a row of numbered battles and prints a line for each. Run starts battle_soak once with a
 * fixed seed, has it set up and play every battle by number, and adds up the ends and waits, from
 * which it prints the totals after the last one.
 */
using System.Diagnostics;
using Game;
using Showcase;

namespace Bench;

/// <summary>Plays many battles without a window and tells of every one that went wrong.</summary>
static class Soak
{
    const int seed = 7;

    public static int Run(int first, int count)
    {
        battle_soak.start(seed);
        var ends = new SortedDictionary<string, int>();
        var waits = new List<double>();
        double played = 0;
        long start = Stopwatch.GetTimestamp();
        for (int i = first; i < first + count; i++)
        {
            battle_setup battle = battle_soak.number(i);
            long begin = Stopwatch.GetTimestamp();
            battle_result result = battle_soak.play(battle);
            played += result.seconds;
            if (result is { end: "won", kills: > 1 } && battle.cell is not ("boss" or "monster_bigworm")) waits.Add(result.wait);
            ends[result.end] = ends.GetValueOrDefault(result.end) + 1;
            Console.WriteLine($"{i,4} {battle.cell,-16} zone {battle.zone} cleared {battle.cleared,2} level {battle.level} {result.end,-10} {result.kills,4} kills {result.seconds,5:0} s"
                + $" in {Stopwatch.GetElapsedTime(begin).TotalSeconds:0.0} s  {string.Join(',', battle.squad)}");
        }
        foreach ((string end, int times) in ends) Console.WriteLine($"{end}: {times}");
        waits.Sort();
        // Whole-number indices into the sorted waits: of 200, the median is index 100 and the 95 %
        // mark index 190. Without any waits there would be nothing to index.
        if (waits.Count > 0) Console.WriteLine($"seconds for the last monster: median {waits[waits.Count / 2]:0.0}, 95 % {waits[waits.Count * 95 / 100]:0.0}, longest {waits[^1]:0.0}");
        Console.WriteLine($"battle_minutes_per_second {played / 60 / Stopwatch.GetElapsedTime(start).TotalSeconds:0.00}");
        // Lost battles are fine; any other end besides won gives 1. With no battles played, All
        // holds and the result is 0.
        return ends.Keys.All(end => end is "won" or "lost") ? 0 : 1;
    }
}
