/*
 * Checks what images and labels put into a draw list, mostly by the area, place and page of the
 * resulting quads. Add makes an image on the canvas with a picture that counts as painted, and
 * DrawnArea draws all visuals and sums up the quads. Drawing starts the shared list anew each
 * time, so a test can change an image and measure again.
 */
using Engine;

namespace Ui;

public sealed class DrawingTests : UiTest
{
    readonly DrawList list = new();
    readonly Picture picture = new("test", -50, -50, 100, 100) { Page = 0, U1 = 1, V1 = 1 };

    Image Add(float width, float height)
    {
        Image image = canvas.Image("image", "test", width: width, height: height);
        image.Picture = picture;
        return image;
    }

    /// <summary>
    /// Width times height is right for upright rectangles, with y growing downward as in the view.
    /// </summary>
    float DrawnArea()
    {
        Visuals.Draw(list);
        float area = 0;
        foreach (Quad quad in list.Quads) area += (quad.TopRight.X - quad.TopLeft.X) * (quad.BottomLeft.Y - quad.TopLeft.Y);
        return area;
    }

    /// <summary>
    /// Steps of 1/16 are exact in binary, so the loop reaches 1 and the quarters are hit exactly.
    /// Only there must area and fill agree: a clock hand that has made a sixteenth of a turn from
    /// the middle of a side covers about 0.052 of a square, not 0.0625. In between it is enough
    /// that the area grows.
    /// </summary>
    [Theory]
    [InlineData(FillKind.LeftToRight)]
    [InlineData(FillKind.BottomToTop)]
    [InlineData(FillKind.Clockwise)]
    public void A_filled_image_covers_its_share(FillKind kind)
    {
        Image image = Add(80, 80);
        image.FillKind = kind;
        float last = 0;
        for (float fill = 0; fill <= 1; fill += 0.0625f)
        {
            image.Fill = fill;
            float area = DrawnArea() / 6400;
            Assert.True(fill == 0 ? area == 0 : area > last);
            if (fill % 0.25f == 0) Assert.Equal(fill, area, 3);
            last = area;
        }
    }

    /// <summary>Cut into slices that grow fainter, a picture still shows each of its rows once and in place.</summary>
    [Fact]
    public void What_fades_upward_stays_whole_below_and_ends_at_the_edge()
    {
        list.Begin(View.Size);
        list.SetView(View.FromCanvas);
        list.Add(picture, System.Numerics.Matrix3x2.Identity, Color.White);
        list.FadeUpward(0, System.Numerics.Matrix3x2.Identity, begins: -10, ends: 30);

        // The fade ends at 30 above the middle, so the topmost slice begins there, 20 below the
        // picture's upper edge and with V0 at 0.2. Each further slice must begin where the one
        // above it ended.
        float row = View.Height / 2 - 30;
        uint last = 0;
        foreach (Quad quad in list.Quads.ToArray().OrderBy(quad => quad.TopLeft.Y))
        {
            Assert.Equal(row, quad.TopLeft.Y, 0.01f);
            Assert.Equal((row - (View.Height / 2 - 50)) / 100, quad.V0, 0.001f);
            // The top byte of the colour is its opacity, which has to rise from slice to slice on
            // the way down and reach 255 in the last.
            Assert.True(quad.Color >> 24 > last);
            (row, last) = (quad.BottomLeft.Y, quad.Color >> 24);
        }
        Assert.Equal((View.Height / 2 + 50, 255u), (row, last));
    }

    /// <summary>
    /// An image of 80 reaches 40 from its middle, so at 39 beyond the edge one unit still shows and
    /// at 41 none. Turned by 45 degrees its corner reaches 40 * 1.414 = 56.6, which lies between 55
    /// and 58.
    /// </summary>
    [Theory]
    [InlineData(39, 0, true)]
    [InlineData(41, 0, false)]
    [InlineData(55, 45, true)]                               // a corner still shows
    [InlineData(58, 45, false)]
    public void Only_what_reaches_into_the_view_is_drawn(float beyond, float turned, bool isDrawn)
    {
        Image image = Add(80, 80);
        image.Object.Rotation = turned;
        foreach (int side in (int[])[-1, 1])
        {
            image.Object.Position = new(side * (View.Size.X / 2 + beyond), 0, 0);
            Visuals.Draw(list);
            Assert.Equal(isDrawn ? 1 : 0, list.Count);

            image.Object.Position = new(0, side * (View.Height / 2 + beyond), 0);
            Visuals.Draw(list);
            Assert.Equal(isDrawn ? 1 : 0, list.Count);
        }
    }

    [Fact]
    public void A_sliced_image_keeps_its_corners()
    {
        Image image = Add(300, 200);
        image.Picture = new("sliced", -50, -50, 100, 100) { Slice = new(20, 20, 20, 20), Page = 0, U1 = 1, V1 = 1 };
        Assert.Equal(60_000, DrawnArea(), 1);

        // The corner keeps its 20 units however large the image is, and takes 20 of the picture's
        // 100, so its U1 and V1 are 0.2.
        Quad corner = list.Quads.ToArray().Single(quad => quad is { U0: 0, V0: 0 });
        Assert.Equal((20f, 20f), (corner.TopRight.X - corner.TopLeft.X, corner.BottomLeft.Y - corner.TopLeft.Y));
        Assert.Equal((0.2, 0.2), (Math.Round(corner.U1, 4), Math.Round(corner.V1, 4)));
    }

    /// <summary>
    /// At 250 the image is larger than its picture of 100, so the double is wanted. Until that has
    /// a page the plain picture fills in, and at a size of 100 the plain one is enough even though
    /// the double is ready.
    /// </summary>
    [Fact]
    public void A_large_icon_is_fine_as_soon_as_that_is_painted()
    {
        Image image = Add(250, 250);
        Assert.Equal(0, DrawnPage());

        picture.Double.Page = 3;
        Assert.Equal(3, DrawnPage());

        image.Size = new(100, 100);
        Assert.Equal(0, DrawnPage());

        int DrawnPage()
        {
            Visuals.Draw(list);
            return Assert.Single(list.Quads.ToArray()).Page;
        }
    }

    [Fact]
    public void A_popup_springs_a_little_too_far_and_settles()
    {
        Image window = Add(100, 100);
        window.SpringsOpen = true;
        // Switching the object off and on starts the opening from its beginning.
        window.Object.Active = false;
        window.Object.Active = true;
        float first = DrawnArea(), largest = 0;
        for (int frame = 0; frame < 9; frame++)
        {
            Simulation.Frame();
            largest = MathF.Max(largest, DrawnArea());
        }
        // Areas grow with the square of the scale: 11 000 means sides about 4.9 percent too long.
        // By the ninth frame the window must rest at its own size.
        Assert.True(first < 8_000 && largest is > 10_050 and < 11_000, $"{first} {largest}");
        Assert.Equal(10_000, DrawnArea(), 1);
    }

    [Fact]
    public void A_screen_of_a_hundred_images_and_sixty_labels_is_drawn_without_garbage()
    {
        IGlyphSource before = Glyphs.Source;
        Glyphs.Source = new SquareGlyphs();
        for (int i = 0; i < 100; i++) Add(60, 60).Place = new(i * 5, 0);
        for (int i = 0; i < 60; i++) canvas.Label("label", $"<color='#FF0000'>Number</color> {i} of 60");
        // Lets lists and caches grow to their final size and the code get compiled, so that the
        // measured frames show only what drawing itself allocates.
        Draw(2000);

        long garbage = GC.GetAllocatedBytesForCurrentThread();
        Draw(500);
        garbage = GC.GetAllocatedBytesForCurrentThread() - garbage;
        // Put back before the assertion, since a failure there would leave the static source
        // replaced for other tests.
        Glyphs.Source = before;
        Assert.Equal(0, garbage);

        void Draw(int times)
        {
            for (int i = 0; i < times; i++)
            {
                list.Begin(View.Size);
                list.SetView(View.FromCanvas);
                canvas.DrawTree(list);
            }
        }
    }
}
