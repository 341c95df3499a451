/*
 * Finds the content folder above the first target, loads all art below it, and picks the parts
 * whose names match the targets. The chosen parts are painted first, because their sizes decide
 * the places in the rows and the size of the sheet. Only then is the sheet drawn, captioned and
 * written as PNG. Problems found while loading are printed but do not stop the run.
 */
using System.Diagnostics;
using System.Globalization;
using Art;
using SkiaSharp;

// Shows what art files draw: all of their parts side by side on one PNG.
if (args.Length < 2)
{
    Console.Error.WriteLine("usage: ArtSheet FILE.art[/PART] OUT.png [PIXELS PER UNIT] [#BACKGROUND]");
    Console.Error.WriteLine("       A folder shows all of its files; several files are joined by commas.");
    return 2;
}

const int gap = 10, caption = 14, widest = 1500;
string[] targets = args[0].Split(',').Select(Path.GetFullPath).ToArray();
// Only the first target is climbed from; the others are taken relative to the folder found here.
string content = targets[0];
while (Path.GetFileName(content) is not ("content" or "")) content = Path.GetDirectoryName(content) ?? "";
if (content == "")
{
    Console.Error.WriteLine($"{args[0]} is not below a folder named content");
    return 2;
}

float density = args.Length > 2 ? float.Parse(args[2], CultureInfo.InvariantCulture) : 1.25f;
SKColor ground = SKColor.Parse(args.Length > 3 ? args[3] : "#8d8a9c");
var watch = Stopwatch.StartNew();
PictureBook book = PictureBook.Load(content);
double loading = watch.Elapsed.TotalMilliseconds;
foreach (string problem in book.Problems) Console.WriteLine(problem);

// Turns paths into the book's names: content/units/man.art/gun becomes units/man/gun, and the
// content folder itself becomes ".".
string[] wanted = targets.Select(target => Path.GetRelativePath(content, target).Replace('\\', '/').Replace(".art", "")).ToArray();
// The added slash keeps units/man from matching units/manor/x. Sorting looks at the name up to its
// last slash and is stable, so parts of one file keep the book's order.
string[] parts = wanted.SelectMany(want => book.Names
    .Where(name => want == "." || name == want || name.StartsWith(want + "/"))
    .OrderBy(name => name[..name.LastIndexOf('/')], StringComparer.Ordinal)).ToArray();
watch.Restart();
SKBitmap[] pictures = parts.Select(part => book.Draw(part, density)).ToArray();
double painting = watch.Elapsed.TotalMilliseconds;

var places = new SKPointI[pictures.Length];
int x = gap, y = gap, row = 0, width = gap;
for (int i = 0; i < pictures.Length; i++)
{
    // A row breaks only when it already holds something, so a picture wider than the limit gets a
    // row to itself.
    if (x > gap && x + pictures[i].Width > widest) (x, y, row) = (gap, y + row + caption + gap, 0);
    places[i] = new(x, y);
    // Narrow pictures still take 60 pixels, to leave room for the caption.
    x += Math.Max(pictures[i].Width, 60) + gap;
    row = Math.Max(row, pictures[i].Height);
    width = Math.Max(width, x);
}

// y is still the top of the last row, so that row's height and caption are added here.
using var sheet = new SKBitmap(width, y + row + caption + gap);
using (var canvas = new SKCanvas(sheet))
{
    canvas.Clear(ground);
    using var font = new SKFont(SKTypeface.Default, 10);
    using var ink = new SKPaint { IsAntialias = true, Color = SKColors.White };
    for (int i = 0; i < pictures.Length; i++)
    {
        canvas.DrawBitmap(pictures[i], places[i].X, places[i].Y, SKSamplingOptions.Default);
        canvas.DrawText(parts[i][(parts[i].LastIndexOf('/') + 1)..], places[i].X, places[i].Y + pictures[i].Height + 10, SKTextAlign.Left, font, ink);
    }
}
using (FileStream output = File.Create(args[1])) sheet.Encode(output, SKEncodedImageFormat.Png, 100);
Console.WriteLine(FormattableString.Invariant(
    $"{parts.Length} pictures, {sheet.Width}x{sheet.Height}; all files read in {loading:0} ms, painted in {painting:0} ms"));
return 0;
