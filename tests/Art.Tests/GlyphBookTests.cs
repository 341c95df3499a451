using Engine;

namespace Art.Tests;

public sealed class GlyphBookTests
{
    [Theory]
    [InlineData("KOREA")]
    [InlineData("ENGLISH")]
    [InlineData("JAPAN")]
    [InlineData("TAIWAN")]
    public async Task a_line_of_mixed_writing_has_no_empty_letter(string language)
    {
        const string line = "사냥꾼 Lv.12 の戦い カ 獵人戰鬥 飛彈 込";
        PictureBook book = PictureBook.Load("");
        var letters = new GlyphBook(book);
        Glyphs.Language = language;
        try
        {
            await letters.Prepare(line.Replace(" ", ""), 30);
            var shapes = new HashSet<string>();
            int painted = 0;
            while (book.TryTakeUpload(out PageUpload upload))
            {
                painted++;
                byte[] pixels = upload.Pixels[..(upload.Width * upload.Height * 4)];
                Assert.Contains(pixels, value => value != 0);
                shapes.Add(Convert.ToHexString(pixels));
            }

            // Faces draw one and the same box for every letter they lack.
            int different = line.Where(letter => letter != ' ').Distinct().Count() * 2;
            Assert.Equal(different, painted);
            Assert.Equal(different, shapes.Count);
            Glyph space = letters.Find(' ', 30);
            Assert.True(space.Advance is > 0.1f and < 0.5f);
        }
        finally
        {
            Glyphs.Language = "ENGLISH";
        }
    }
}
