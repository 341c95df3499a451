using SkiaSharp;

namespace Art;

/// <summary>Which pictures share texture pages: those sorted together by depth, the interface with its letters, large backgrounds.</summary>
public enum PageKind { Scene, Interface, Backdrop }

/// <summary>Pixels for the renderer: premultiplied RGBA, rows from the top.</summary>
public readonly record struct PageUpload(int Page, int X, int Y, int Width, int Height, byte[] Pixels);

/// <summary>A rectangle on a page that belongs to one picture until it is freed.</summary>
sealed record Slot(int Page, int X, int Y, int Width, int Height);

/// <summary>Gives out places on texture pages: shelves of similar height, each with its free stretches.</summary>
sealed class Atlas
{
    public const int PageWidth = 4096, PageHeight = 2048;

    sealed class Shelf(int y, int height)
    {
        public readonly int Y = y, Height = height;
        public readonly List<(int Start, int End)> Free = [(0, PageWidth)];
    }

    sealed record Page(PageKind Kind, List<Shelf> Shelves);

    readonly List<Page> pages = [];

    public int PageCount => pages.Count;

    public Slot Place(PageKind kind, int width, int height)
    {
        if (width > PageWidth || height > PageHeight) throw new ArgumentException("picture is larger than a page");
        for (int i = 0; i < pages.Count; i++)
            if (pages[i].Kind == kind && PlaceOn(i, width, height) is { } slot) return slot;
        pages.Add(new(kind, []));
        return PlaceOn(pages.Count - 1, width, height)!;
    }

    Slot? PlaceOn(int number, int width, int height)
    {
        List<Shelf> shelves = pages[number].Shelves;
        int shelfHeight = (height + 7) / 8 * 8;
        int top = shelves.Count > 0 ? shelves[^1].Y + shelves[^1].Height : 0;
        bool room = top + height <= PageHeight;

        // A much higher shelf is only taken when no new one fits.
        Shelf? shelf = Best(shelfHeight + shelfHeight / 4) ?? (room ? null : Best(int.MaxValue));
        if (shelf == null)
        {
            if (!room) return null;
            shelf = new(top, Math.Min(shelfHeight, PageHeight - top));
            shelves.Add(shelf);
        }
        int gap = shelf.Free.FindIndex(free => free.End - free.Start >= width);
        (int start, int end) = shelf.Free[gap];
        if (start + width == end) shelf.Free.RemoveAt(gap);
        else shelf.Free[gap] = (start + width, end);
        return new(number, start, shelf.Y, width, height);

        Shelf? Best(int highest)
        {
            Shelf? best = null;
            foreach (Shelf each in shelves)
                if (each.Height >= height && each.Height <= highest && (best == null || each.Height < best.Height)
                    && each.Free.Exists(free => free.End - free.Start >= width)) best = each;
            return best;
        }
    }

    public void Free(Slot slot)
    {
        List<Shelf> shelves = pages[slot.Page].Shelves;
        Shelf shelf = shelves.Find(each => each.Y == slot.Y)!;
        int start = slot.X, end = slot.X + slot.Width;
        for (int i = shelf.Free.Count - 1; i >= 0; i--)
        {
            (int from, int to) = shelf.Free[i];
            if (to != start && from != end) continue;
            start = Math.Min(start, from);
            end = Math.Max(end, to);
            shelf.Free.RemoveAt(i);
        }
        shelf.Free.Add((start, end));
        while (shelves.Count > 0 && shelves[^1].Free is [(0, PageWidth)]) shelves.RemoveAt(shelves.Count - 1);
    }
}
