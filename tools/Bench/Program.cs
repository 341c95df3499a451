/*
 * Picks a benchmark by the first argument and returns its result as the exit code; unknown
 * commands get the usage and 2. The battle benchmark is written out here: it paints the pictures,
 * shows the crowd, warms up, times 1800 simulated frames and then 120 frames drawn in two ways.
 * These phases go on with the same simulation, and the measured ones share one DrawList, so their
 * order matters.
 */
using System.Diagnostics;
using System.Globalization;
using Art;
using Bench;
using Desktop;
using Engine;
using Game;
using Showcase;

// Arguments and figures use a decimal point whatever the machine's language, on threads started
// later as well.
CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
if (args is ["soak", ..])
{
    // Numbers count by position: "soak 50 300" plays 50 battles from number 300 on. A missing
    // second number becomes 0 through ElementAtOrDefault, while a missing first one needs its own
    // default.
    int[] numbers = args.Skip(1).Select(int.Parse).ToArray();
    return Soak.Run(first: numbers.ElementAtOrDefault(1), count: numbers.Length > 0 ? numbers[0] : 200);
}
if (args is ["zones", ..])
{
    int[] numbers = args.Skip(1).Select(int.Parse).ToArray();
    return Zones.Run(times: numbers.Length > 0 ? numbers[0] : 4, only: numbers.ElementAtOrDefault(1));
}
if (args is ["bag"]) return Bag.Run();
if (args is ["sound", ..]) return Sounds.Run(folder: args.ElementAtOrDefault(1));
if (args is ["play", ..]) return Play.Run(minutes: args.Length > 1 ? double.Parse(args[1]) : 10);
if (args is ["server", ..])
{
    int[] numbers = args.Skip(1).Select(int.Parse).ToArray();
    return await ServerLoad.Run(players: numbers.Length > 0 ? numbers[0] : 1000, stormBytes: numbers.Length > 1 ? numbers[1] : 200_000);
}
if (args is ["run", ..])
{
    int[] numbers = args.Skip(1).Select(int.Parse).ToArray();
    return Runs.Run(count: numbers.Length > 0 ? numbers[0] : 50, first: numbers.ElementAtOrDefault(1), gear: numbers.ElementAtOrDefault(2));
}
if (args is ["game", ..]) return WholeGame.Run(seed: args.Length > 1 ? int.Parse(args[1]) : 1);
// This pattern and the next must stand before the plain "hands", which would match them too and
// fail to parse "part" as a number.
if (args is ["hands", "part", ..]) return Hands.Part(int.Parse(args[2]), int.Parse(args[3]), int.Parse(args[4]));
if (args is ["hands", "shorten", ..]) return Hands.Shorten(int.Parse(args[2]), args[3]);
if (args is ["hands", ..])
{
    int[] numbers = args.Skip(1).Select(int.Parse).ToArray();
    return Hands.Run(count: numbers.Length > 0 ? numbers[0] : 200, first: numbers.Length > 1 ? numbers[1] : 1, processes: numbers.ElementAtOrDefault(2));
}
// Everything unmatched ends here, an empty argument list included. The pattern has no slice, so
// "battle" with further words gets the usage too.
if (args is not ["battle"])
{
    Console.Error.WriteLine("""
        usage: Bench battle                cost of a frame in the largest battle
               Bench bag                   how fast a full bag opens and scrolls
               Bench sound [folder]        how loud music, weapons and effects are in battle, and what is drowned; the folder gets them as WAV files
               Bench play [10]             so many minutes from the title on, in the real window: how long single frames take
               Bench soak [200] [first]    so many battles by auto-play, from the camp back to it
               Bench server [1000] [bytes] so many players who save, load and send scores side by side, then a storm of large saves
               Bench game [seed]           a new player until the last zone has fallen: hours of play for each, and what went wrong
               Bench run [50] [first] [gear]  so many runs from the camp to the camp, by a sensible player; gear=1 to 5: with that of a zone
               Bench hands [200] [first] [processes]  so many runs by impatient hands: what they lose, and where they get stuck
               Bench zones [4] [zone]      how squads with the zones' gear fare by auto-play, so many battles of each kind
        (build it with -c Release)
        """);
    return 2;
}

const int width = 1440, height = 720, seed = 7;
const int warmUpFrames = 2400, stepFrames = 1800, drawnFrames = 120;

PictureBook book = GameArt.OpenAndPaint();
using var screen = new Offscreen(book, width, height);
// As the game does behind its loading bar: it decides what lies on which texture.
for (Func<float> painted = GameArt.PaintInterface(book); painted() < 1; Thread.Sleep(1)) screen.Renderer.TakeUploads();
View.Aspect = (float)width / height;
Rng.Rules = new(seed);
gallery.find("crowd")!.show(new(new Dictionary<string, string>()));

// Draws meanwhile, so that all pictures are painted and all code is compiled for speed.
var list = new DrawList();
for (int i = 0; i < warmUpFrames; i++)
{
    Simulation.Frame();
    if (i % 20 == 0) screen.DrawScene();
}

// Half a minute of battle, up to the finished list of quads.
var steps = new double[stepFrames];
int collections = GC.CollectionCount(2);
// This list has not been drawn into yet; 60 rounds beforehand keep what the first uses allocate
// out of the count that starts next.
for (int i = 0; i < 60; i++) Visuals.Draw(list);
// Counts what this thread allocates in both the step and Visuals.Draw, although the stopwatch
// below covers the step alone.
long allocated = GC.GetAllocatedBytesForCurrentThread();
for (int i = 0; i < steps.Length; i++)
{
    long start = Stopwatch.GetTimestamp();
    Simulation.Frame();
    steps[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    Visuals.Draw(list);
}
allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
collections = GC.CollectionCount(2) - collections;

// The same list in turn by the renderer and by the bare loop, each up to the finished picture.
var bare = new BareLoop(screen);
var times = new (double Renderer, double Bare)[drawnFrames];
for (int i = 0; i < times.Length; i++)
{
    Simulation.Frame();
    Visuals.Draw(list);
    // The order changes from frame to frame, so that neither side gains by running second. For i =
    // 0 the renderer is first, for i = 1 the bare loop; the next line puts the pair back in the
    // order (Renderer, Bare).
    double first = Measure(i % 2 == 0), second = Measure(i % 2 != 0);
    times[i] = i % 2 == 0 ? (first, second) : (second, first);
}

// What a second of this battle costs; the median, as other programs get in the way now and then.
double secondMs = steps.Chunk(60).Select(second => second.Sum()).Order().ElementAt(stepFrames / 60 / 2);
// Sorting has to wait until here, as the chunks of 60 above need the steps in order of time.
Array.Sort(steps);
double rendererMs = Median(times.Select(time => time.Renderer)), bareMs = Median(times.Select(time => time.Bare));
Print("step_ms_median", steps[steps.Length / 2]);
Print("step_ms_p99", steps[steps.Length * 99 / 100]);
// A second of battle is 1/60 minute and takes secondMs / 1000 seconds: at 20 ms that is 0.0167 /
// 0.02 = 0.83 battle minutes per second.
Print("battle_minutes_per_second", 1 / 60.0 / (secondMs / 1000));
Print("alloc_bytes_per_frame", allocated / stepFrames);
Print("gen2_collections", collections);
Print("quads", list.Count);
Print("draw_calls", screen.Renderer.DrawCalls);
// The median of the ratios, not the ratio of the medians: both times of a pair belong to the same
// list, so a heavy frame weighs on both sides alike.
Print("draw_ratio", Median(times.Select(time => time.Renderer / time.Bare)));
Print("renderer_ms_median", rendererMs);
Print("bare_ms_median", bareMs);
return Log.ErrorCount == 0 ? 0 : 1;

double Measure(bool renderer)
{
    long start = Stopwatch.GetTimestamp();
    if (renderer) screen.Draw(list);
    else bare.Draw(list);
    screen.Finish();
    return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
}

// The index comes from drawnFrames and not from the sequence, so this fits sequences of that
// length. Of 120 values it takes index 60, the upper of the two in the middle.
static double Median(IEnumerable<double> values) => values.Order().ElementAt(drawnFrames / 2);

static void Print(string name, double value) => Console.WriteLine($"{name} {value:0.###}");
