namespace Art;

/// <summary>Which pictures share texture pages: those sorted together by depth, the interface with its letters, large backgrounds.</summary>
public enum PageKind { Scene, Interface, Backdrop }

/// <summary>Pixels for the renderer: premultiplied RGBA, rows from the top, perhaps with others behind them.</summary>
public readonly record struct PageUpload(int Page, int X, int Y, int Width, int Height, byte[] Pixels);

/// <summary>A rectangle on a page that belongs to one picture until it is freed.</summary>
sealed record Slot(int Page, int X, int Y, int Width, int Height);

/// <summary>Gives out places on texture pages: shelves of similar height, each with its free stretches.</summary>
sealed class Atlas
{
    public const int PageWidth = 4096, PageHeight = 2048;

    /// <summary>So many pages in a row lie on one texture.</summary>
    public const int PagesPerTexture = 4;

    sealed class Shelf(int y, int height)
    {
        public readonly int Y = y;
        public int Height = height;
        public readonly List<(int Start, int End)> Free = [(0, PageWidth)];

        public bool IsEmpty => Free is [(0, PageWidth)];
    }

    sealed record Page(List<Shelf> Shelves)
    {
        public PageKind Kind;
    }

    readonly List<Page> pages = [];

    public int PageCount => pages.Count;

    /// <summary>
    /// Figures, effects and letters take turns in the depth of a battle. They have the first texture to themselves: if
    /// backgrounds drove some of them onto another one, the texture would change hundreds of times a frame.
    /// </summary>
    public static int FirstPage(PageKind kind) => kind == PageKind.Backdrop ? PagesPerTexture : 0;

    /// <summary>Null when there is no room on the pages that there are, unless one more may be taken.</summary>
    public Slot? Place(PageKind kind, int width, int height, bool mayGrow)
    {
        if (width > PageWidth || height > PageHeight) throw new ArgumentException("picture is larger than a page");
        for (int i = 0; i < pages.Count; i++)
            if (pages[i].Kind == kind && PlaceOn(i, width, height) is { } slot) return slot;

        int first = FirstPage(kind);
        int empty = first < pages.Count ? pages.FindIndex(first, page => page.Shelves.Count == 0) : -1;
        if (empty < 0)
        {
            if (!mayGrow) return null;
            empty = Math.Max(first, pages.Count);
            while (pages.Count <= empty) pages.Add(new([]));
        }
        pages[empty].Kind = kind;
        return PlaceOn(empty, width, height);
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
        if (shelf.IsEmpty && shelf.Height > shelfHeight)
        {
            shelves.Insert(shelves.IndexOf(shelf) + 1, new(shelf.Y + shelfHeight, shelf.Height - shelfHeight));
            shelf.Height = shelfHeight;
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
        for (int i = shelves.Count - 1; i > 0; i--)
        {
            if (!shelves[i - 1].IsEmpty || !shelves[i].IsEmpty) continue;
            shelves[i - 1].Height += shelves[i].Height;
            shelves.RemoveAt(i);
        }
        if (shelves[^1].IsEmpty) shelves.RemoveAt(shelves.Count - 1);
    }
}
