/*
 * Draws quads with the renderer on Painter's thread and compares single pixels read back from the
 * square surface. The constructor gives each test a begun list in canvas coordinates, with the
 * origin in the middle and y pointing up. A test fills the list, then calls Show, which draws it
 * and keeps the pixels, and only then At, which reads from that kept copy.
 */
using System.Numerics;
using Engine;

namespace Desktop.Tests;

/// <summary>Draws real pixels; needs no display.</summary>
public sealed class RendererTests
{
    static readonly Color red = new(1, 0, 0), green = new(0, 1, 0), veil = new(0, 0, 1, 0.4f);

    readonly DrawList list = new();
    byte[] pixels = [];

    public RendererTests()
    {
        View.Aspect = 1;                     // as narrow as it gets: 16:9
        list.Begin(View.Size);
        list.SetView(View.FromCanvas);
    }

    [Fact]
    public void Quads_land_in_their_place_in_order_clipped_and_blended() => Painter.Run(screen =>
    {
        Picture white = Ready(screen, "white");
        Fill(white, -320, 0, 320, 180, red);
        // Blue at 0.4 over full red leaves 0.6 * 255 = 153 (99) of red and adds 0.4 * 255 = 102
        // (66) of blue, hence 990066.
        Fill(white, 0, 0, 320, 180, veil);
        // Only the lower left quarter is open, so the green square shows at (-50, -50) but not at
        // (-50, 50) or (50, -50).
        list.PushClip(Matrix3x2.Identity, -640, -360, 0, 0);
        Fill(white, -100, -100, 100, 100, green);
        list.PopClip();
        Fill(white, 200, -200, 300, -100, green, additive: true);

        Show(screen);
        Assert.Equal("FF0000", At(-160, 90));
        Assert.Equal("990066", At(160, 90));
        Assert.Equal("00FF00", At(-50, -50));
        Assert.Equal("FF0000", At(-50, 50));
        Assert.Equal("000000", At(50, -50));
        Assert.Equal("00FF00", At(250, -150));
        Assert.Equal("000000", At(0, 400));
    });

    [Fact]
    public void The_background_stops_at_the_bars() => Painter.Run(screen =>
    {
        list.ClearColor = green;

        Show(screen);
        Assert.Equal("00FF00", At(0, 0));
        Assert.Equal("00FF00", At(-630, 350));
        Assert.Equal("000000", At(0, 380));
    });

    /// <summary>
    /// Repeats the request and the uploads until the picture has a page, so that the quads drawn
    /// with it really show.
    /// </summary>
    static Picture Ready(Offscreen screen, string name)
    {
        Picture picture = Pictures.Find(name);
        while (picture.Page == Picture.NotReady)
        {
            Pictures.Source.Request(picture);
            screen.Renderer.TakeUploads();
        }
        return picture;
    }

    void Fill(Picture picture, float left, float bottom, float right, float top, Color color, bool additive = false)
    {
        // Scaling comes before the shift, or the shift would be scaled too.
        var place = Matrix3x2.CreateScale((right - left) / picture.Width, (top - bottom) / picture.Height)
            * Matrix3x2.CreateTranslation((left + right) / 2, (bottom + top) / 2);
        list.Add(picture, place, color, additive);
    }

    void Show(Offscreen screen)
    {
        screen.Draw(list);
        pixels = screen.Pixels();
    }

    /// <summary>The colour at a place of the canvas, as RRGGBB.</summary>
    string At(float x, float y)
    {
        float scale = Painter.Size / View.Size.X;
        // Rows count downwards while y points up, hence the minus.
        int column = (int)(Painter.Size / 2 + x * scale), row = (int)(Painter.Size / 2 - y * scale);
        // A pixel takes four bytes; the fourth is left out.
        return Convert.ToHexString(pixels, (row * Painter.Size + column) * 4, 3);
    }
}
