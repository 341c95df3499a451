using System.Collections.Concurrent;
using System.Globalization;
using System.Numerics;
using System.Runtime.InteropServices;
using Engine;
using SkiaSharp;

namespace Art;

/// <summary>
/// All pictures of the content folder. Reading them gives names and sizes at once; their pixels are painted on
/// worker threads when they are first drawn or prepared, and wait here until the renderer takes them.
/// </summary>
public sealed class PictureBook : IPictureSource
{
    /// <summary>Every texture page has this size: 32 MB.</summary>
    public const int PageWidth = Atlas.PageWidth, PageHeight = Atlas.PageHeight;

    /// <summary>Pages of one texture, one below the other: what a battle mixes then goes in one call.</summary>
    public const int PagesPerTexture = Atlas.PagesPerTexture;

    // Width and height are those of the painted picture in pixels.
    sealed class Entry(Picture picture, PageKind kind, int width, int height, Func<SKBitmap> paint)
    {
        public readonly Picture Picture = picture;
        public readonly PageKind Kind = kind;
        public readonly int Width = width, Height = height;
        public readonly Func<SKBitmap> Paint = paint;
        public PaintJob? Work;
        public int Asked;                    // first frame in which there was no room for it
        public Slot? Slot;
        public bool Stays;                   // never makes room for others
    }

    const int standInSize = 32;

    // Large pictures go to the renderer in strips of 1 MB: a whole street at once would hold up a frame.
    const int stripLength = 1 << 20;

    /// <summary>So many hold all that is seen at a time and some that is likely to come: 256 MB.</summary>
    public const int UsualPages = 8;

    // Before there are more, pictures that were not seen for so many frames make
    // room, and new ones wait a moment until the last scene is forgotten.
    const int patience = 5;
    static readonly (bool SameKind, int Frames)[] forgotten = [(true, 1800), (true, 300), (true, 60), (false, 60)];

    // Simple shapes that everything uses go by short names.
    static readonly Dictionary<string, string> shortNames = new()
    {
        ["white"] = "ui/basic/white", ["empty"] = "ui/basic/empty", ["glow"] = "effects/basic/glow",
        ["shadow"] = "effects/basic/shadow", ["ring"] = "effects/basic/ring", ["disc"] = "effects/basic/disc",
    };

    readonly Dictionary<string, ArtSheet> sheets;
    readonly Painter painter;
    readonly ConcurrentDictionary<string, Entry> entries = new();
    readonly ConcurrentQueue<string> problems;
    readonly Atlas atlas = new();                            // used under its own lock, like the queue of uploads
    readonly HashSet<Entry> placed = [];                     // all that have a slot
    readonly Queue<(Entry Entry, Slot Slot, SKBitmap Pixels)> uploads = new();
    readonly PaintQueue painting = new();
    readonly byte[] strip = new byte[stripLength];
    int stripTop;                                            // rows of the next picture that the renderer has

    PictureBook(Dictionary<string, ArtSheet> sheets, ConcurrentQueue<string> problems)
    {
        this.sheets = sheets;
        this.problems = problems;
        painter = new(sheets);
    }

    /// <summary>What was wrong in the art, as "file:line: message".</summary>
    public IReadOnlyCollection<string> Problems => problems;

    /// <summary>The names of all parts of all files.</summary>
    public IEnumerable<string> Names => sheets.SelectMany(sheet => sheet.Value.Parts.Keys.Select(part => $"{sheet.Key}/{part}"));

    public int PageCount { get { lock (atlas) return atlas.PageCount; } }

    public static PictureBook Load(string contentFolder)
    {
        var problems = new ConcurrentQueue<string>();
        var read = new ConcurrentDictionary<string, ArtSheet>();
        string[] files = Directory.Exists(contentFolder)
            ? Directory.GetFiles(contentFolder, "*.art", SearchOption.AllDirectories) : [];
        Parallel.ForEach(files, file =>
        {
            string path = Path.GetRelativePath(contentFolder, file).Replace('\\', '/'), name = path[..^".art".Length];
            read[name] = ArtReader.Read(name, path, File.ReadLines(file), problems.Enqueue);
        });

        var sheets = new Dictionary<string, ArtSheet>(read);
        var joined = new HashSet<string>();
        foreach (ArtSheet sheet in sheets.Values) Join(sheet, sheets, joined, problems);
        var book = new PictureBook(sheets, problems);
        book.Check();
        return book;
    }

    static void Join(ArtSheet sheet, Dictionary<string, ArtSheet> sheets, HashSet<string> joined, ConcurrentQueue<string> problems)
    {
        if (!joined.Add(sheet.Name)) return;
        // The last file used wins over the earlier ones.
        foreach (var (line, name) in Enumerable.Reverse(sheet.Uses))
        {
            if (!sheets.TryGetValue(name, out ArtSheet? other))
            {
                problems.Enqueue($"{sheet.Name}.art:{line}: there is no file \"{name}\" to use");
                continue;
            }
            Join(other, sheets, joined, problems);
            sheet.Inherit(other);
        }
    }

    // Colours and copies can only be looked up once all files are joined.
    void Check()
    {
        foreach (ArtSheet sheet in sheets.Values)
            foreach (ArtPart part in sheet.Parts.Values)
                foreach (List<Mark> layer in part.Layers)
                    layer.RemoveAll(mark => Fault(sheet, mark) is { } fault && Report(part, mark, fault));

        bool Report(ArtPart part, Mark mark, string fault)
        {
            problems.Enqueue($"{part.Home.Name}.art:{mark.Line}: {fault}");
            return true;
        }
    }

    string? Fault(ArtSheet sheet, Mark mark)
    {
        if (mark is CopyMark copy) return painter.FindCopy(sheet, copy) == null ? $"there is no part \"{copy.Part}\" to copy" : null;
        try
        {
            var shape = (ShapeMark)mark;
            sheet.Color(shape.Top);
            sheet.Color(shape.Bottom);
            return null;
        }
        catch (ArtException problem)
        {
            return problem.Message;
        }
    }

    /// <summary>
    /// A name is "folder/file/part". "~line" or "~fill" behind it gives only the outline or only the inside, for limbs
    /// of two halves, "~rim" a white shape that stands out around all of it; "@2" at the very end gives twice the pixels
    /// each way for near views, "@0.5" half of them for far ones.
    /// </summary>
    public Picture Find(string name) => entries.GetOrAdd(name, Make).Picture;

    public void Request(Picture picture)
    {
        if (!entries.TryGetValue(picture.Name, out Entry? entry)) return;

        Start(entry, canWait: true);
        if (entry.Work is { } work) work.IsUrgent = true;
    }

    /// <summary>
    /// Paints pictures ahead of their first use. A prefix stands for all pictures found so far that start with it
    /// (a figure asks for halves of some parts and never for others), or, if there are none, for all parts that do.
    /// </summary>
    /// <param name="stays">They keep their texture space also while nothing shows them, and so are there whenever they are needed.</param>
    public Task Prepare(IEnumerable<string> namesOrPrefixes, bool stays = false)
    {
        var wanted = new HashSet<Entry>();
        foreach (string name in namesOrPrefixes)
        {
            int before = wanted.Count;
            if (FindPart(name) != null) wanted.Add(entries.GetOrAdd(name, Make));
            wanted.UnionWith(Under(name));
            if (wanted.Count == before)
                wanted.UnionWith(Names.Where(each => each.StartsWith(name, StringComparison.Ordinal)).Select(each => entries.GetOrAdd(each, Make)));
        }
        foreach (Entry entry in wanted) entry.Stays |= stays;
        // High ones first: pictures of one height fill a shelf of the page without gaps.
        return Task.WhenAll(wanted.OrderByDescending(entry => entry.Height).Select(entry => Start(entry, canWait: false)).ToArray());
    }

    /// <summary>Gives back the texture space of all pictures whose names start so. They are painted again when drawn again.</summary>
    public void Release(IEnumerable<string> prefixes)
    {
        foreach (Entry entry in prefixes.SelectMany(Under))
            lock (atlas) Release(entry);
    }

    void Release(Entry entry)
    {
        entry.Picture.Page = Picture.NotReady;
        entry.Work = null;
        if (entry.Slot != null) atlas.Free(entry.Slot);
        entry.Slot = null;
        placed.Remove(entry);
    }

    /// <summary>
    /// The renderer calls this before it draws; a picture can be drawn once the last strip of it was taken. The pixels
    /// are good until the next call.
    /// </summary>
    public bool TryTakeUpload(out PageUpload upload)
    {
        lock (atlas)
        {
            while (uploads.TryPeek(out var next))
            {
                (Entry entry, Slot slot, SKBitmap bitmap) = next;
                if (entry.Slot != slot)                      // released in the meantime
                {
                    EndUpload(bitmap);
                    continue;
                }

                int row = slot.Width * 4, rows = Math.Min(strip.Length / row, slot.Height - stripTop);
                bitmap.GetPixelSpan().Slice(stripTop * row, rows * row).CopyTo(strip);
                upload = new(slot.Page, slot.X, slot.Y + stripTop, slot.Width, rows, strip);
                stripTop += rows;
                if (stripTop == slot.Height)
                {
                    Show(entry.Picture, slot);
                    EndUpload(bitmap);
                }
                return true;
            }
        }
        upload = default;
        return false;
    }

    void EndUpload(SKBitmap bitmap)
    {
        uploads.Dequeue();
        bitmap.Dispose();
        stripTop = 0;
    }

    // Without the pixel around it that only feeds the filter.
    static void Show(Picture picture, Slot slot)
    {
        picture.U0 = (slot.X + 1f) / PageWidth;
        picture.V0 = (slot.Y + 1f) / PageHeight;
        picture.U1 = (slot.X + slot.Width - 1f) / PageWidth;
        picture.V1 = (slot.Y + slot.Height - 1f) / PageHeight;
        picture.LastSeen = Pictures.Frame;                   // wanted, if not seen yet
        picture.Page = slot.Page;
    }

    /// <summary>Adds a picture that is painted by other means than art files.</summary>
    internal Picture Add(Picture picture, PageKind kind, int width, int height, Func<SKBitmap> paint) =>
        entries.GetOrAdd(picture.Name, _ => new(picture, kind, width, height, paint)).Picture;

    IEnumerable<Entry> Under(string prefix) =>
        entries.Where(entry => entry.Key.StartsWith(prefix, StringComparison.Ordinal)).Select(entry => entry.Value);

    /// <param name="canWait">It will be asked for again in the next frame.</param>
    Task Start(Entry entry, bool canWait)
    {
        lock (atlas)
        {
            if (entry.Work != null) return entry.Work.Done;
            if (FindRoom(entry, canWait) is not { } slot) return Task.CompletedTask;

            entry.Slot = slot;
            placed.Add(entry);
            return PaintAside(entry, slot);
        }
    }

    // On its own, so that asking again for a picture on its way costs no closure.
    Task PaintAside(Entry entry, Slot slot)
    {
        painting.Add(entry.Work = new(() => Paint(entry, slot)));
        return entry.Work.Done;
    }

    Slot? FindRoom(Entry entry, bool canWait)
    {
        if (Place(mayGrow: atlas.PageCount < UsualPages) is { } free) return free;
        if (Forget(old => Array.FindIndex(forgotten, rule => (old.Kind == entry.Kind || !rule.SameKind) && Unseen(old) > rule.Frames)) is { } room) return room;

        // After a change of scene, whatever the new one shows has been seen by the end of the wait.
        if (Pictures.Frame - entry.Asked > 2 * patience) entry.Asked = Pictures.Frame;
        if (canWait && Pictures.Frame - entry.Asked < patience) return null;
        return Forget(static old => Unseen(old) >= patience ? 0 : -1) ?? Place(mayGrow: true);

        // All in one go, as this happens for many pictures in the first frame of a scene. The lowest rank goes first, -1 never.
        Slot? Forget(Func<Entry, int> rankOf)
        {
            var old = new List<(int Rank, Entry Entry)>();
            foreach (Entry each in placed)
                if (!each.Stays && each.Picture.Page >= Atlas.FirstPage(entry.Kind) && rankOf(each) is >= 0 and var rank) old.Add((rank, each));
            // The largest first: one left scene makes more room than a thousand icons. Of two streets the one seen last stays.
            foreach ((_, Entry each) in old.OrderBy(each => each.Rank).ThenByDescending(each => each.Entry.Width * each.Entry.Height).ThenBy(each => each.Entry.Picture.LastSeen))
            {
                Release(each);
                if (Place(mayGrow: false) is { } room) return room;
            }
            return null;
        }

        static int Unseen(Entry old) => Pictures.Frame - old.Picture.LastSeen;

        Slot? Place(bool mayGrow) => atlas.Place(entry.Kind, entry.Width + 2, entry.Height + 2, mayGrow);
    }

    void Paint(Entry entry, Slot slot)
    {
        if (entry.Slot != slot) return;                      // released while it waited

        SKBitmap bitmap = PaintSafely(entry);
        Span<uint> pixels = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        entry.Picture.IsOpaque = entry.Kind == PageKind.Backdrop && IsOpaque(pixels, bitmap.Width, bitmap.Height);
        if (entry.Kind == PageKind.Scene) entry.Picture.Solid = SolidCore.Find(pixels, bitmap.Width, bitmap.Height);
        Extend(pixels, bitmap.Width, bitmap.Height);
        lock (atlas) uploads.Enqueue((entry, slot, bitmap));
    }

    SKBitmap PaintSafely(Entry entry)
    {
        try
        {
            return entry.Paint();
        }
        catch (ArtException problem)
        {
            problems.Enqueue($"{entry.Picture.Name}: {problem.Message}");
            return StandIn(entry.Width, entry.Height);
        }
    }

    static bool IsOpaque(ReadOnlySpan<uint> pixels, int width, int height)
    {
        for (int y = 1; y < height - 1; y++)
            foreach (uint pixel in pixels.Slice(y * width + 1, width - 2))
                if (pixel >> 24 != 255) return false;
        return true;
    }

    // The outermost pixels repeat their neighbours, so that pictures can stand side by side without a seam.
    static void Extend(Span<uint> pixels, int width, int height)
    {
        for (int y = 1; y < height - 1; y++)
        {
            pixels[y * width] = pixels[y * width + 1];
            pixels[(y + 1) * width - 1] = pixels[(y + 1) * width - 2];
        }
        pixels.Slice(width, width).CopyTo(pixels);
        pixels.Slice((height - 2) * width, width).CopyTo(pixels[((height - 1) * width)..]);
    }

    (ArtSheet Sheet, ArtPart Part)? FindPart(string name)
    {
        int slash = name.LastIndexOf('/');
        if (slash < 0 || !sheets.TryGetValue(name[..slash], out ArtSheet? sheet)) return null;
        return sheet.Parts.TryGetValue(name[(slash + 1)..], out ArtPart? part) ? (sheet, part) : null;
    }

    Entry Make(string name)
    {
        string path = name;
        float more = 1;
        if (path.LastIndexOf('@') is var sign and > 0 && float.TryParse(path[(sign + 1)..], CultureInfo.InvariantCulture, out float times) && times is >= 0.25f and <= 8)
        {
            more = times;
            path = path[..sign];
        }
        Half half = path.EndsWith("~line") ? Half.Line : path.EndsWith("~fill") ? Half.Fill : path.EndsWith("~rim") ? Half.Rim : Half.Whole;
        if (half != Half.Whole) path = path[..path.LastIndexOf('~')];
        path = shortNames.GetValueOrDefault(path, path);

        if (FindPart(path) is not var (sheet, part))
            return new(new(name, -50, -50, 100, 100) { Missing = true }, KindOf(path, ""), standInSize, standInSize, () => StandIn(standInSize, standInSize));

        PageKind kind = KindOf(path, sheet.Setting(part, "page", ""));
        float density = sheet.Number(part, "scale", kind == PageKind.Interface ? 1.5f : 1.25f) * more;
        SKRect bounds = painter.Measure(sheet, part);
        if (bounds.Width <= 0 || bounds.Height <= 0) bounds = SKRect.Create(-0.5f, -0.5f, 1, 1);
        if (half == Half.Rim) bounds.Inflate(Painter.RimWidth, Painter.RimWidth);
        density = MathF.Min(density, MathF.Min((PageWidth - 2) / bounds.Width, (PageHeight - 2) / bounds.Height));
        int width = Math.Max(1, (int)(bounds.Width * density)), height = Math.Max(1, (int)(bounds.Height * density));

        float[] slice = sheet.Numbers(part, "slice") ?? new float[4];
        var picture = new Picture(name, bounds.Left, -bounds.Bottom, bounds.Width, bounds.Height)
        {
            Density = kind != PageKind.Interface && more == 1 ? density : 0,
            Slice = new Vector4(slice[0], slice[3], slice[2], slice[1]),     // files say left, top, right, bottom
        };
        return new(picture, kind, width, height, () => painter.Paint(sheet, part, half, bounds, width, height));
    }

    static PageKind KindOf(string path, string setting) => (setting != "" ? setting : path[..Math.Max(0, path.IndexOf('/'))]) switch
    {
        "scene" or "characters" or "monsters" or "effects" => PageKind.Scene,
        "stage" or "stages" or "title" => PageKind.Backdrop,
        _ => PageKind.Interface,
    };

    // A pale card that shows a developer what is missing and disturbs a player little.
    static SKBitmap StandIn(int width, int height)
    {
        var bitmap = new SKBitmap(new SKImageInfo(width + 2, height + 2, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        using var paint = new SKPaint { IsAntialias = true, Color = SKColor.Parse("#b9a6e0").WithAlpha(90) };
        canvas.DrawRoundRect(2, 2, width - 2, height - 2, 6, 6, paint);
        return bitmap;
    }

    /// <summary>One part as a PNG-ready image, for tools that show art files.</summary>
    public SKBitmap Draw(string name, float density)
    {
        if (FindPart(name) is not var (sheet, part)) throw new ArtException($"there is no picture \"{name}\"");
        SKRect bounds = painter.Measure(sheet, part);
        if (bounds.IsEmpty) bounds = SKRect.Create(1, 1);
        return painter.Paint(sheet, part, Half.Whole, bounds, Math.Max(1, (int)(bounds.Width * density)), Math.Max(1, (int)(bounds.Height * density)));
    }
}
