using Art;
using Engine;

namespace Desktop;

/// <summary>Hands the art in the content folder to the engine. What is damaged is named in the log; the rest is there.</summary>
public static class GameArt
{
    // Sizes of an em in pixels, from small print to the largest numbers.
    static readonly float[] printSizes = [20, 30, 46], numberSizes = [70, 110];
    const string numberLetters = "0123456789+-.:,";
    static readonly string[] interfaceFolders = ["ui/", "icons/", "effects/", "stages/zone/", "stages/map/"];

    public static PictureBook Open()
    {
        NativeHeap.Share();
        PictureBook book = PictureBook.Load(Content.Folder);
        foreach (string problem in book.Problems) Log.Error(problem);
        Pictures.Source = book;
        Glyphs.Source = new GlyphBook(book);
        return book;
    }

    /// <summary>Also paints what a battle shows all of a sudden, so that no digit or sign is missing in its first frames.</summary>
    public static PictureBook OpenAndPaint()
    {
        PictureBook book = Open();
        string print = string.Concat(Enumerable.Range('!', '~' - '!' + 1).Select(letter => (char)letter));
        var letters = (GlyphBook)Glyphs.Source;
        foreach (float size in printSizes) letters.Prepare(print, size, stays: true);
        foreach (float size in numberSizes) letters.Prepare(numberLetters, size, stays: true);
        book.Prepare(["ui/stick/", "ui/panel/", "icons/symbol/", "icons/currency/", "icons/map/"], stays: true);
        return book;
    }

    /// <summary>Paints what screens, popups and effects are made of, so that none of them appears piece by piece.</summary>
    /// <returns>How much of it is done, from 0 to 1.</returns>
    public static Func<float> PaintInterface(PictureBook book)
    {
        // Even to ask for so many takes a tenth of a second, which the title would stand still.
        Task<Task[]> asked = Task.Run(() => book.Names.Where(name => interfaceFolders.Any(name.StartsWith))
            .OrderByDescending(name => book.Find(name).Height).Select(name => book.Prepare([name])).ToArray());
        return () => asked.IsCompleted ? asked.Result.Count(picture => picture.IsCompleted) / (float)asked.Result.Length : 0;
    }
}
