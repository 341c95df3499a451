/*
 * Plays many seeded runs of random input and reports what went wrong. Run starts child processes
 * that print tab-separated lines, as Part does, and collects those through Read. It then has one
 * hit of each sort cut down in another child, the work of Shorten, and prints the totals. A count
 * of one is played in this process by Replay, which lists each deed.
 */
using System.Diagnostics;
using Showcase;

namespace Bench;

/// <summary>
/// Players with impatient hands, as many side by side as the machine has cores. What they run into is shortened to the fewest
/// moves that still lead there.
/// </summary>
static class Hands
{
    /// <summary>
    /// Part writes these lines and Run splits them at tabs: seed, kind, what and words after a hit,
    /// seed and frames after a finished run. A tab or line break inside a field would upset the
    /// split.
    /// </summary>
    const string hitMark = "HIT\t", doneMark = "DONE\t";

    public static int Run(int count, int first, int processes)
    {
        if (count == 1) return Replay(first);

        var watch = Stopwatch.StartNew();
        var hits = new List<(int Seed, string Kind, string What, string Words)>();
        long frames = 0;
        int runs = 0;
        // Zero or less asks for one process per core; there are never more processes than runs.
        processes = Math.Min(processes > 0 ? processes : Environment.ProcessorCount, count);
        // Each child starts one seed later and steps by the number of processes. With first 100,
        // count 10 and 4 processes, the second plays 101, 105 and 109.
        Task.WaitAll([.. Enumerable.Range(0, processes).Select(part => Task.Run(() => Read(Start("part", first + part, first + count, processes), line =>
        {
            string[] fields = line.Split('\t');
            // Lines arrive from several tasks at once; the lock guards runs and frames as well as
            // the list.
            lock (hits)
            {
                if (line.StartsWith(hitMark, StringComparison.Ordinal)) hits.Add((int.Parse(fields[1]), fields[2], fields[3], fields[4]));
                if (line.StartsWith(doneMark, StringComparison.Ordinal)) (runs, frames) = (runs + 1, frames + long.Parse(fields[2]));
            }
        })))]);

        // Children finish in no fixed order, so sorting keeps the report comparable.
        foreach (var hit in hits.OrderBy(hit => hit.Kind).ThenBy(hit => hit.What).ThenBy(hit => hit.Seed)) Console.WriteLine($"{hit.Kind} {hit.Seed}: {hit.Words}");

        // One of each kind is shortened.
        var shortest = hits.GroupBy(hit => hit.What).Select(group => group.MinBy(hit => hit.Seed)).ToArray();
        Parallel.ForEach(shortest, new ParallelOptions { MaxDegreeOfParallelism = processes }, hit =>
        {
            var lines = new List<string>();
            Read(Start("shorten", hit.Seed, hit.What), lines.Add);
            // The lock keeps each report in one piece. The printed "hands 1" and seed ask for a
            // count of one, which replays that run.
            lock (hits) Console.WriteLine($"\n{hit.What}: {hits.Count(other => other.What == hit.What)} times; hands 1 {hit.Seed}\n{string.Join('\n', lines)}");
        });

        Console.WriteLine();
        // A run counts only once its done line has come: 1000 asked and 990 done leaves 10, added
        // to the exceptions.
        int missing = count - runs;                          // a process that died with its runs
        Print("runs", runs);
        Print("stuck", Count("stuck"));
        Print("lost", Count("lost"));
        Print("exceptions", Count("exceptions") + missing);
        // Whole minutes only, by integer division: 9000 frames give 2.
        Print("game_minutes", frames / 3600);
        Print("seconds", watch.Elapsed.TotalSeconds);
        return hits.Count + missing == 0 ? 0 : 1;

        int Count(string kind) => hits.Count(hit => hit.Kind == kind);
    }

    static void Print(string name, double value) => Console.WriteLine($"{name} {value:0}");

    // ---- in processes of their own: much of the game's state is static

    static Process Start(params object[] args)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!) { RedirectStandardOutput = true };
        // Under the dotnet host the process path is the host itself, so the assembly has to be its
        // first argument.
        if (Path.GetFileNameWithoutExtension(Environment.ProcessPath) == "dotnet") start.ArgumentList.Add(typeof(Hands).Assembly.Location);
        start.ArgumentList.Add("hands");
        foreach (object arg in args) start.ArgumentList.Add($"{arg}");
        // Server garbage collection sets up heaps for each core, which would multiply over so many
        // processes.
        start.Environment["DOTNET_gcServer"] = "0";
        return Process.Start(start)!;
    }

    static void Read(Process process, Action<string> take)
    {
        using (process)
        {
            while (process.StandardOutput.ReadLine() is { } line) take(line);
            // Waiting comes after the output has ended; a child blocked on a full pipe would
            // otherwise never exit.
            process.WaitForExit();
        }
    }

    /// <summary>Every so many-th run, from one seed up to another.</summary>
    public static int Part(int first, int end, int step)
    {
        static_state.remember();
        for (int seed = first; seed < end; seed += step)
        {
            random_hands hands = random_hands.play(seed);
            foreach (hands_hit hit in hands.hits) Console.WriteLine($"{hitMark}{seed}\t{hit.kind}\t{hit.what}\t{hit.words}");
            // Written after the run's hits, as the sign that it came to its end.
            Console.WriteLine($"{doneMark}{seed}\t{hands.played}");
        }
        return 0;
    }

    static int Replay(int seed)
    {
        static_state.remember();
        random_hands hands = random_hands.play(seed);
        foreach (string deed in hands.deeds) Console.WriteLine(deed);
        foreach (hands_hit hit in hands.hits) Console.WriteLine($"{hit.kind} {seed}: {hit.words}");
        Print("runs", 1);
        foreach (string kind in (string[])["stuck", "lost", "exceptions"]) Print(kind, hands.hits.Count(hit => hit.kind == kind));
        return hands.hits.Count == 0 ? 0 : 1;
    }

    /// <summary>Leaves out ever smaller parts of what the hands did, as long as the same goes wrong.</summary>
    public static int Shorten(int seed, string what)
    {
        static_state.remember();
        random_hands best = random_hands.play(seed);
        List<hand_move> moves = [.. best.all_moves];
        // In Part other seeds may have run before this one in the same process, so a hit need not
        // come back here.
        if (!best.hits.Exists(hit => hit.what == what))
        {
            Console.WriteLine("  (not again in a process of its own)");
            return 1;
        }
        // Ten moves are tried in pieces of 5, 3, 2 and 1. Size 1 has to end the loop itself, since
        // rounding up would keep it at 1.
        for (int size = (moves.Count + 1) / 2; size > 0; size = size == 1 ? 0 : (size + 1) / 2)
        {
            for (int at = 0; at < moves.Count;)
            {
                List<hand_move> fewer = [.. moves[..at], .. moves[Math.Min(at + size, moves.Count)..]];
                random_hands hands = random_hands.play(seed, fewer);
                // After a successful cut the position stays, because the following moves have slid
                // into it. Moves and best change together, so best always holds the hit printed at
                // the end.
                if (hands.hits.Exists(hit => hit.what == what)) (moves, best) = (fewer, hands);
                else at += size;
            }
        }
        foreach (string deed in best.deeds) Console.WriteLine($"  {deed}");
        Console.WriteLine($"  then: {best.hits.First(hit => hit.what == what).words}");
        return 0;
    }
}
