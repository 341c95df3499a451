/*
 * Shows one named gallery view, either live in a window or, with out=, as a PNG drawn off screen.
 * Without arguments it lists the views. For a PNG the view is set up once, then the simulation
 * runs on between pictures, and the cropped moments are laid side by side on one sheet. The exit
 * code is 2 for a bad command line and 1 if errors were logged while making the PNG.
 */
using System.Globalization;
using Art.Sound;
using Desktop;
using Engine;
using Game;
using Showcase;
using SkiaSharp;

// Set before any number is read, so that 0.1 means the same whatever the machine's language.
CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;

if (args.Length == 0)
{
    Console.WriteLine("""
        usage: Gallery NAME [key=value ...] [seconds=N] [out=FILE.png]
          without out= the view plays in a window
          language=KOREA      or JAPAN or TAIWAN
          size=1440x720       size of the PNG
          strip=8 every=0.1   several moments on one PNG, to judge motion
          crop=X,Y,W,H        only this part of the picture, in pixels

        """);
    foreach (gallery_view each in gallery.views) Console.WriteLine($"{each.name,-20} {each.shows}");
    return 0;
}

if (gallery.find(args[0]) is not { } view) return Fail($"there is no view \"{args[0]}\"; run without a name for the list");
// IndexOf gives -1 without a "=" and 0 without a key; both are refused.
if (args.Skip(1).FirstOrDefault(word => word.IndexOf('=') < 1) is { } odd) return Fail($"\"{odd}\" should be key=value");

// Splits at the first "=" only, so a value may hold more of them; a key given twice throws.
var options = new gallery_options(args.Skip(1).Select(word => word.Split('=', 2)).ToDictionary(pair => pair[0], pair => pair[1]));
float seconds = options.real("seconds", 1), every = options.real("every", 0.1f);
int strip = options.number("strip", 1);
string output = options.text("out");
int[] size = Numbers("size", "1440x720", 'x', 2), crop = Numbers("crop", $"0,0,{size[0]},{size[1]}", ',', 4);

if (output == "")
{
    using var sounds = new SoundDevice(new SoundLibrary(Content.Folder));
    Audio.Device = sounds;
    using var window = new GameWindow(Task.Run(GameArt.Open), () => gallery.show(view, options));
    window.Run();
    return 0;
}

View.Aspect = (float)size[0] / size[1];
using var screen = new Offscreen(GameArt.Open(), size[0], size[1]);
// A fixed seed, so that chance falls alike in each run.
Rng.Rules = new(1);
gallery.show(view, options);
// Asked after show, once the view has had its turn to read the options.
foreach (string key in options.unused) Console.Error.WriteLine($"{view.name} does not know \"{key}\"");

// Aims at a sheet about 1.5 times as wide as high: 8 moments of 1440x720 give the root of 6,
// rounded up to 3 columns, and so 3 lines.
int columns = (int)MathF.Ceiling(MathF.Sqrt(strip * (float)crop[3] / crop[2] * 1.5f));
columns = Math.Clamp(columns, 1, strip);
using var sheet = new SKBitmap(crop[2] * columns, crop[3] * ((strip + columns - 1) / columns));
using (var canvas = new SKCanvas(sheet))
{
    for (int i = 0; i < strip; i++)
    {
        // Time adds up: seconds=1 and every=0.1 show 1.0, 1.1, 1.2 and so on.
        Simulation.Run(i == 0 ? seconds : every);
        screen.DrawScene();
        using SKBitmap picture = screen.Bitmap();
        var place = SKRect.Create(i % columns * crop[2], i / columns * crop[3], crop[2], crop[3]);
        canvas.DrawBitmap(picture, SKRect.Create(crop[0], crop[1], crop[2], crop[3]), place, SKSamplingOptions.Default);
    }
}
using (FileStream file = File.Create(output)) sheet.Encode(file, SKEncodedImageFormat.Png, 100);
return Log.ErrorCount == 0 ? 0 : 1;

int[] Numbers(string key, string standard, char separator, int count)
{
    int[] numbers = options.text(key, standard).Split(separator).Select(int.Parse).ToArray();
    return numbers.Length == count && numbers.All(number => number >= 0) ? numbers : throw new FormatException($"{key} should look like {standard}");
}

static int Fail(string message)
{
    Console.Error.WriteLine(message);
    return 2;
}
