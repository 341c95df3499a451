/*
 * Turns wishes of the form DATA:SKIN:ANIMATIONS into rows, poses a skeleton for each row and
 * paints it cell by cell on one bitmap, saved as PNG at the end. Play moves the figure through
 * time, Show collects its quads and fetches the pictures they need, Store copies uploaded pixels
 * into pages, and Paint draws each quad from its page. The local functions share the sheet, its
 * canvas and the pages, so a page has to be stored before a quad that uses it is painted.
 */
using System.Globalization;
using System.IO.Enumeration;
using System.Numerics;
using Art;
using Engine;
using SkiaSharp;

// Shows figures as the game draws them: a sheet of skins, or animations frame by frame, on one PNG.
if (args.Length < 3 || !float.TryParse(args[1], CultureInfo.InvariantCulture, out float tall) || !int.TryParse(args[2], out int frames))
{
    Console.Error.WriteLine("""
        usage: Figures OUT.png PIXELS FRAMES DATA:SKIN[:ANIMATION[+ANIMATION...]] ...
          PIXELS  height of a hunter on the picture (90 at a window of 720, 135 at 1080)
          FRAMES  pictures of each animation; 1 puts all skins side by side
          SKIN    may hold * ("friend_0:*_a"); further animations play on tracks 1 and 2
          options --content FOLDER, --angle DEGREES of the aim, --left, --hit, --fit ART UNITS for large figures
        """);
    return 2;
}

const float hunterHeight = 120, warmUp = 1.2f;
var wishes = new List<string>();
// room is the cell's width in hunter heights: --fit 240 gives 240 / 120 = 2.
float angle = 0, room = 1.7f;
bool left = false, hit = false;
for (int i = 3; i < args.Length; i++)
    switch (args[i])
    {
        case "--content": Content.Folder = args[++i]; break;
        case "--angle": angle = float.Parse(args[++i], CultureInfo.InvariantCulture); break;
        case "--fit": room = float.Parse(args[++i], CultureInfo.InvariantCulture) / hunterHeight; break;
        case "--left": left = true; break;
        case "--hit": hit = true; break;
        default: wishes.Add(args[i]); break;
    }

PictureBook book = PictureBook.Load(Content.Folder);
foreach (string problem in book.Problems) Console.WriteLine(problem);
Pictures.Source = book;

float scale = tall / hunterHeight;
// At 90 pixels and the usual room a cell is 153 wide and 130 + 12 = 142 high; the 12 hold the
// label.
int cellWidth = (int)(tall * room), cellHeight = (int)(tall * (room - 0.25f)) + 12;
var rows = new List<(string Data, string Skin, string[] Animations)>();
foreach (string wish in wishes)
{
    string[] parts = wish.Split(':');
    string pattern = parts.Length > 1 ? parts[1] : "*";
    string[] animations = parts.Length > 2 ? parts[2].Split('+') : ["idle"];
    // Sorted, because the file system promises no order and the rows should come out alike each
    // time.
    string[] files = Directory.GetFiles(Content.At("skeletons"), parts[0] + ".skel").Select(file => Path.GetFileNameWithoutExtension(file)).Order().ToArray();
    foreach (string file in files)
        rows.AddRange(Skeletons.Skins(file).Where(skin => FileSystemName.MatchesSimpleExpression(pattern, skin)).Select(skin => (file, skin, animations)));
}

// With several frames each row has its own line. Otherwise skins fill lines of about 1500 pixels:
// cells of 153 give 9 columns, and 20 skins then take (20 + 8) / 9 = 3 lines. Clamp needs at least
// one row here, or it throws.
int columns = frames > 1 ? frames : Math.Clamp(1500 / cellWidth, 1, rows.Count), lines = frames > 1 ? rows.Count : (rows.Count + columns - 1) / columns;
using var sheet = new SKBitmap(new SKImageInfo(columns * cellWidth, lines * cellHeight, SKColorType.Rgba8888, SKAlphaType.Premul));
using var canvas = new SKCanvas(sheet);
canvas.Clear(SKColor.Parse("#a89a9c"));
var pages = new Dictionary<int, SKBitmap>();
using var font = new SKFont(SKTypeface.Default, 10);
using var ink = new SKPaint { IsAntialias = true, Color = SKColors.White };

Scenes.Define("figures", static _ => { });
Scenes.Start("figures");
for (int row = 0; row < rows.Count; row++)
{
    var (data, skin, animations) = rows[row];
    // A negative x scale mirrors the figure to face the other way.
    var place = new SceneObject(skin, Scenes.Root) { Scale = new(left ? -300 : 300, 300, 300) };
    var figure = place.Add(new Skeleton { DataName = data, SkinName = skin });
    figure.Rebuild();
    for (int track = 0; track < animations.Length; track++) figure.Set(track, animations[track], loop: true);
    (float sin, float cos) = MathF.SinCos(angle * MathF.PI / 180);
    // The aim is a point 200 units from (0, 60), turned by the angle; 90 degrees puts it at (0,
    // 260).
    figure.SetBone("aim", new Vector2(0, 60) + 200 * new Vector2(cos, sin));
    if (hit) figure.FillPhase = 0.9f;
    // The last animation named sets the length of the strip; the lower bound keeps the divisions
    // below from meeting zero.
    float length = Math.Max(0.01f, figure.Length(animations[^1]));
    // Rounded up to whole loops, so that the strip starts where the loop does: a length of 0.5
    // warms up for 3 loops, 1.5 seconds.
    if (frames > 1) Play(length * MathF.Ceiling(warmUp / length));
    else Play(warmUp);

    for (int frame = 0; frame < frames; frame++)
    {
        int column = frames > 1 ? frame : row % columns, line = frames > 1 ? row : row / columns;
        // The figure's origin stands a little left of the middle, and 12 % of a hunter's height
        // above the label.
        float x = (column + 0.45f) * cellWidth, y = (line + 1) * cellHeight - 0.12f * tall - 12;
        // Sets track 0 to its exact time, so that the small steps of Play add up no error: 4
        // frames of 1 second show 0, 0.25, 0.5 and 0.75. The end is left out, as it is the start
        // of the next loop.
        if (frames > 1) figure.SetTime(0, length * frame / frames);
        Show(figure, x, y);
        canvas.DrawText(frames > 1 && frame > 0 ? "" : $"{skin} {string.Join('+', animations)}", column * cellWidth + 4, (line + 1) * cellHeight - 4, SKTextAlign.Left, font, ink);
        if (frames > 1) Play(length / frames);
    }

    void Play(float seconds)
    {
        var none = new DrawList();
        // Steps last a 60th of a second at most, and the last one takes what remains, so the sum
        // matches the time asked for.
        for (float left = seconds; left > 0; left -= 1 / 60f)
        {
            figure.Advance(MathF.Min(left, 1 / 60f));
            none.Begin(new(sheet.Width, sheet.Height));
            none.SetView(Matrix3x2.Identity);
            figure.Draw(none);
        }
    }
}
using (FileStream output = File.Create(args[0])) sheet.Encode(output, SKEncodedImageFormat.Png, 100);
Console.WriteLine($"{rows.Count} rows, {sheet.Width}x{sheet.Height}");
return 0;

void Show(Skeleton figure, float x, float y)
{
    var list = new DrawList();
    for (int round = 0; round < 2; round++)  // the first one only asks for the pictures
    {
        list.Begin(new(sheet.Width, sheet.Height));
        // The minus turns y around: it grows upwards in the figure but downwards on the bitmap.
        // The origin lands on x, y.
        list.SetView(new(scale, 0, 0, -scale, x, y));
        list.Add(Pictures.Find("shadow"), Matrix3x2.Identity, Color.White);
        figure.Draw(list);
        // Waits until the pictures are ready and empties the upload queue, so that the second
        // round's quads can find their pages.
        book.Prepare([.. Skeletons.PictureNames(figure.DataName, figure.SkinName), "effects/basic/shadow", "shadow"]).Wait();
        while (book.TryTakeUpload(out PageUpload upload)) Store(upload);
    }
    foreach (ref readonly Quad quad in list.Quads) Paint(quad);
}

void Store(in PageUpload upload)
{
    if (!pages.TryGetValue(upload.Page, out SKBitmap? page))
        pages[upload.Page] = page = new(new SKImageInfo(PictureBook.PageWidth, PictureBook.PageHeight, SKColorType.Rgba8888, SKAlphaType.Premul));
    Span<byte> pixels = page.GetPixelSpan();
    // Copied row by row, since an upload covers just a part of the page and the two have rows of
    // different length.
    for (int y = 0; y < upload.Height; y++)
        upload.Pixels.AsSpan(y * upload.Width * 4, upload.Width * 4).CopyTo(pixels[((upload.Y + y) * page.RowBytes + upload.X * 4)..]);
}

void Paint(in Quad quad)
{
    SKBitmap page = pages[quad.Page];
    SKRect from = new(quad.U0 * page.Width, quad.V0 * page.Height, quad.U1 * page.Width, quad.V1 * page.Height);
    // Steps on the sheet for one pixel of the page, used as matrix columns below: 64 page pixels
    // drawn 32 wide give (0.5, 0). This also carries rotation and mirroring.
    Vector2 across = (quad.TopRight - quad.TopLeft) / from.Width, down = (quad.BottomLeft - quad.TopLeft) / from.Height;
    uint color = quad.Color, alpha = color >> 24;
    // Alpha 0 marks light that is added to what lies beneath; its channels are then taken as they
    // are, with 255 as the whole.
    bool additive = alpha == 0;
    uint whole = additive ? 255 : alpha;
    // Quad colours are premultiplied while SKColor is not, so Straight divides the alpha out: 64
    // at alpha 128 becomes 127.
    var tint = new SKColor(Straight(color), Straight(color >> 8), Straight(color >> 16), (byte)whole);
    using var filter = SKColorFilter.CreateBlendMode(tint, SKBlendMode.Modulate);
    using var paint = new SKPaint { ColorFilter = filter, BlendMode = additive ? SKBlendMode.Plus : SKBlendMode.SrcOver };
    using var part = new SKBitmap();
    var area = SKRectI.Round(from);
    // Fails when the area is empty or lies outside the page; such a quad draws nothing.
    if (!page.ExtractSubset(part, area)) return;
    canvas.Save();
    canvas.Concat(new SKMatrix(across.X, down.X, quad.TopLeft.X, across.Y, down.Y, quad.TopLeft.Y, 0, 0, 1));
    using SKImage image = SKImage.FromBitmap(part);
    canvas.DrawImage(image, 0, 0, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
    canvas.Restore();

    byte Straight(uint channel) => (byte)Math.Min(255, (channel & 255) * 255 / whole);
}
