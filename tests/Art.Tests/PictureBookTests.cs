/*
 * Writes small .art files into a temporary folder, loads them as a PictureBook and checks
 * problems, colours, solid parts, places on the pages and what a DrawList draws. After Prepare the
 * pixels wait as uploads, and a picture gets its Page only once TryTakeUpload has handed over its
 * last piece, so the tests drain the uploads before they draw. Two tests put their book into the
 * static Pictures.Source and must put the old source back.
 */
using System.Numerics;
using Engine;

namespace Art.Tests;

public sealed class PictureBookTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("art").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    /// <summary>
    /// A file name may hold a folder, which must exist before the text is written. File monsters/a
    /// with part body gives the picture monsters/a/body.
    /// </summary>
    PictureBook Load(params (string File, string Text)[] files)
    {
        foreach (var (file, text) in files)
        {
            string path = Path.Combine(folder, file + ".art");
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path, text);
        }
        return PictureBook.Load(folder);
    }

    /// <summary>
    /// Takes a single upload, so it suits pictures small enough to come in one piece, in a book
    /// with no other upload waiting.
    /// </summary>
    static async Task<(Picture Picture, PageUpload Upload)> Paint(PictureBook book, string name)
    {
        Picture picture = book.Find(name);
        await book.Prepare([name]);
        Assert.True(book.TryTakeUpload(out PageUpload upload));
        return (picture, upload);
    }

    static (byte R, byte G, byte B, byte A) Middle(PageUpload upload)
    {
        // Rows lie one after the other with four bytes to a pixel: in a 40 by 30 upload the middle
        // is pixel 15 * 40 + 20 = 620, at byte 2480.
        int i = (upload.Height / 2 * upload.Width + upload.Width / 2) * 4;
        return (upload.Pixels[i], upload.Pixels[i + 1], upload.Pixels[i + 2], upload.Pixels[i + 3]);
    }

    [Theory]
    [InlineData("red box 0 0 ten 4", "number")]
    [InlineData("red box 0 0", "missing")]
    [InlineData("red cloud 0 0", "cloud")]
    [InlineData("green ell 0 0 5", "green")]
    [InlineData("copy nobody", "nobody")]
    [InlineData("use monsters/nobody", "nobody")]
    [InlineData("red blob 1,1 2,2", "3 points")]
    [InlineData("set colour 4", "colour")]
    public async Task a_damaged_line_is_named_and_the_rest_is_drawn(string damaged, string reason)
    {
        PictureBook book = Load(("monsters/a", $"= red #ff0000\npart body\n{damaged}\nred! box -10 -10 20 20 0"), ("monsters/b", "part x"));

        string problem = Assert.Single(book.Problems);
        Assert.StartsWith("monsters/a.art:3: ", problem);
        Assert.Contains(reason, problem);
        Assert.Equal((255, 0, 0, 255), Middle((await Paint(book, "monsters/a/body")).Upload));
        Assert.False(book.Find("monsters/b/x").Missing);
    }

    [Fact]
    public async Task a_variant_replaces_colours_and_parts_of_the_file_it_uses()
    {
        // The sleeve is defined as cloth, so changing only cloth must turn the arm blue too. The
        // torso is replaced whole, the hat is hidden, and painting the base file last shows that
        // it keeps its own red.
        PictureBook book = Load(
            ("characters/body", "= cloth #ff0000\n= sleeve cloth\npart torso\ncloth! box -9 -9 18 18 0\npart arm\nsleeve! box -9 -9 18 18 0\npart hat\ncloth! box 0 0 5 5 0"),
            ("characters/blue", "use characters/body\n= cloth #0000ff\nhide hat\npart torso\n#00ff00! box -9 -9 18 18 0"));

        Assert.Empty(book.Problems);
        Assert.Equal((0, 0, 255, 255), Middle((await Paint(book, "characters/blue/arm")).Upload));
        Assert.Equal((0, 255, 0, 255), Middle((await Paint(book, "characters/blue/torso")).Upload));
        Assert.Equal((255, 0, 0, 255), Middle((await Paint(book, "characters/body/arm")).Upload));
        Assert.True(book.Find("characters/blue/hat").Missing);
    }

    /// <summary>
    /// The expected sizes are those of the largest upright rectangle inside the shape. A circle of
    /// radius 20 holds a square of side 40 / √2 = 28.3, and the L-shaped polygon, 40 by 40 overall,
    /// holds one of its arms, 12 by 40.
    /// </summary>
    [Theory]
    [InlineData("box -20 -20 40 40 0", 40, 40)]
    [InlineData("ell 0 0 20", 28, 28)]
    [InlineData("poly 0 -20,-20 20,-20 20,-8 -8,-8 -8,20 -20,20", 12, 40)]
    public async Task the_solid_part_of_a_picture_lies_within_its_shape(string shape, float width, float height)
    {
        PictureBook book = Load(("effects/a", $"set outline 0\nset edge 0\nset scale 4\npart a\n#ff0000! {shape}"));
        Picture picture = (await Paint(book, "effects/a/a")).Picture;
        Assert.Empty(book.Problems);
        SolidPart solid = picture.Solid;
        // The solid edges are fractions of the picture in steps of 1/255. Comparing smaller with
        // smaller and larger with larger lets either arm of the L pass; the result may fall 3
        // short but not exceed the shape.
        float wide = (solid.Right - solid.Left) / 255f * picture.Width, high = (solid.Bottom - solid.Top) / 255f * picture.Height;
        Assert.InRange(MathF.Min(wide, high), MathF.Min(width, height) - 3, MathF.Min(width, height));
        Assert.InRange(MathF.Max(wide, high), MathF.Max(width, height) - 3, MathF.Max(width, height));
    }

    [Fact]
    public async Task released_space_is_used_again_and_pictures_never_overlap()
    {
        string parts = string.Concat(Enumerable.Range(0, 60).Select(i => $"part p{i}\n#ffffff box 0 0 {20 + i * 7} {200 - i * 3} 4\n"));
        PictureBook book = Load(("effects/many", parts), ("effects/more", parts));

        for (int round = 0; round < 12; round++)
        {
            await book.Prepare(["effects/many/", "effects/more/"]);
            var taken = new List<PageUpload>();
            while (book.TryTakeUpload(out PageUpload upload)) taken.Add(upload);
            // The first round paints both files. After that only the file released at the end of
            // the round before is painted again, hence 60.
            Assert.Equal(round == 0 ? 120 : 60, taken.Count);
            for (int i = 0; i < taken.Count; i++)
                for (int k = 0; k < i; k++)
                    Assert.False(Overlap(taken[i], taken[k]), $"round {round}: {taken[i]} and {taken[k]}");
            book.Release([round % 2 == 0 ? "effects/many/" : "effects/more/"]);
        }
        Assert.Equal(1, book.PageCount);

        // Strict comparisons let neighbours share an edge: one that ends at 10 and one that begins
        // at 10 do not overlap.
        static bool Overlap(PageUpload a, PageUpload b) =>
            a.Page == b.Page && a.X < b.X + b.Width && b.X < a.X + a.Width && a.Y < b.Y + b.Height && b.Y < a.Y + a.Height;
    }

    [Fact]
    public async Task a_large_picture_reaches_the_renderer_in_strips_and_is_shown_whole()
    {
        PictureBook book = Load(("stages/a", "part street\nset size 0 0 2000 1000\n#808080! box 0 0 2000 1000\n"));
        Picture street = book.Find("stages/a/street");
        await book.Prepare([street.Name]);

        int rows = 0, strips = 0;
        // The page is set only when the last strip is taken. Each strip must begin at the row
        // where the one before ended, and running out of uploads too early fails the test instead
        // of looping on.
        for (; street.Page == Picture.NotReady; strips++)
        {
            Assert.True(book.TryTakeUpload(out PageUpload strip));
            Assert.Equal(rows, strip.Y);
            rows += strip.Height;
        }
        Assert.InRange(strips, 5, 50);
        // The last row of the strips lies outside the picture's texture coordinates.
        Assert.Equal(street.V1 * PictureBook.PageHeight, rows - 1, 0.01);
        Assert.False(book.TryTakeUpload(out _));
    }

    [Fact]
    public async Task scenes_that_were_left_make_room_for_the_next_one_but_signs_and_icons_stay()
    {
        string scenes = string.Concat(Enumerable.Range(0, 12).Select(i => $"part s{i}\nset size 0 0 3000 1500\n#808080! box 0 0 3000 1500\n"));
        PictureBook book = Load(("stages/all", scenes), ("stages/signs", "part digit\n#ffffff box 0 0 20 20 0"), ("ui/icon", "part coin\n#ffffff box 0 0 20 20 0"));
        await book.Prepare(["ui/icon/coin"]);
        // The digit lies in stages/ like the scenes, so it is prepared with the flag; the coin in
        // ui/ has to stay without it.
        await book.Prepare(["stages/signs/digit"], stays: true);
        var list = new DrawList();
        (IPictureSource before, Pictures.Source) = (Pictures.Source, book);
        try
        {
            for (int i = 0; i < 12; i++)
            {
                Picture scene = book.Find($"stages/all/s{i}");
                // No scene is prepared here. One that is not ready counts as missing, and drawing
                // it has to set off its painting, so the draw is repeated until the pixels have
                // come.
                Assert.True(SpinWait.SpinUntil(() => Draw(scene), TimeSpan.FromSeconds(20)), $"scene {i} is never drawn");
            }
        }
        finally
        {
            Pictures.Source = before;
        }
        Assert.Equal(PictureBook.UsualPages, book.PageCount);
        Assert.Equal(["stages/all/s0"], new[] { "stages/all/s0", "stages/signs/digit", "ui/icon/coin" }.Where(name => book.Find(name).Page == Picture.NotReady));

        bool Draw(Picture scene)
        {
            while (book.TryTakeUpload(out _)) { }
            list.Begin(View.Size);
            list.Add(scene, Matrix3x2.Identity, Color.White);
            return list.Missing == 0;
        }
    }

    [Fact]
    public async Task what_a_battle_mixes_shares_a_texture_whatever_streets_were_painted_before()
    {
        string streets = string.Concat(Enumerable.Range(0, 3).Select(i => $"part s{i}\nset size 0 0 3000 1500\n#808080! box 0 0 3000 1500\n"));
        PictureBook book = Load(("stages/all", streets), ("effects/a", "part glow\nset size 0 0 3200 1600\n#ffffff box 0 0 9 9 0"), ("ui/icon", "part coin\n#ffffff box 0 0 20 20 0"),
            ("monsters/a", "part leg\nset size 0 0 3200 1600\n#ffffff box 0 0 9 9 0"));
        string[] mixed = ["effects/a/glow", "ui/icon/coin", "monsters/a/leg"];
        foreach (string name in (string[])["stages/all/", .. mixed]) await book.Prepare([name]);
        while (book.TryTakeUpload(out _)) { }

        // Integer division turns a page number into the number of the texture that holds it.
        Assert.Single(mixed.Select(name => book.Find(name).Page / PictureBook.PagesPerTexture).Distinct());
    }

    [Fact]
    public async Task far_pictures_come_with_half_the_pixels_and_the_other_size_steps_in()
    {
        PictureBook book = Load(("characters/a", "part leg\n#808080! box -50 -100 100 200 0"));
        Picture leg = book.Find("characters/a/leg");
        (IPictureSource before, Pictures.Source) = (Pictures.Source, book);
        try
        {
            await book.Prepare([leg.Name]);
            while (book.TryTakeUpload(out _)) { }
            float full = Texels(scale: 2);

            // At this scale the half size is wanted but its pixels have not been taken yet, so the
            // full one stands in.
            Assert.Equal(full, Texels(scale: 0.4f));
            Assert.True(SpinWait.SpinUntil(() => book.TryTakeUpload(out _), TimeSpan.FromSeconds(20)), "the small one is never painted");
            Assert.Equal(full / 2, Texels(scale: 0.4f), full * 0.02);
            Assert.Equal(full, Texels(scale: 2));
        }
        finally
        {
            Pictures.Source = before;
        }

        float Texels(float scale)
        {
            var list = new DrawList();
            list.Begin(View.Size);
            list.SetView(View.FromCanvas);
            list.Add(leg, Matrix3x2.CreateScale(scale), Color.White);
            Quad quad = Assert.Single(list.Quads.ToArray());
            // The quad's height in texture coordinates, times the page height, is the number of
            // pixel rows it is drawn from.
            return (quad.V1 - quad.V0) * PictureBook.PageHeight;
        }
    }

    [Fact]
    public async Task a_picture_can_be_drawn_once_the_renderer_has_its_pixels()
    {
        PictureBook book = Load(("characters/a", "part leg\n#808080 box -10 0 20 40 5"));
        Picture leg = book.Find("characters/a/leg");
        await book.Prepare(["characters/a/leg"]);
        Assert.Equal(Picture.NotReady, leg.Page);

        Assert.True(book.TryTakeUpload(out PageUpload upload));

        Assert.Equal(upload.Page, leg.Page);
        // The picture begins one pixel inside its upload, which leaves a border.
        Assert.Equal(upload.X + 1, leg.U0 * PictureBook.PageWidth, 0.01);
        // In the file the box spans y 0 to 40, in the scene -40 to 0; both bounds reach a little
        // beyond.
        Assert.True(leg.Bottom < -40 && leg.Bottom + leg.Height > 0, "the file's y runs down, the scene's up");
    }

    [Fact]
    public void the_games_own_art_has_no_damaged_line()
    {
        PictureBook book = PictureBook.Load(Content.Folder);

        Assert.Empty(book.Problems);
        Assert.All(["white", "empty", "glow", "shadow", "ring", "disc"], name => Assert.False(book.Find(name).Missing, name));
    }
}
