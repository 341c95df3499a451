using Art;
using Engine;

namespace Desktop;

/// <summary>Hands the art in the content folder to the engine. What is damaged is named in the log; the rest is there.</summary>
public static class GameArt
{
    public static PictureBook Open()
    {
        NativeHeap.Share();
        PictureBook book = PictureBook.Load(Content.Folder);
        foreach (string problem in book.Problems) Log.Error(problem);
        Pictures.Source = book;
        Glyphs.Source = new GlyphBook(book);
        return book;
    }
}
