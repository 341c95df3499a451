using System.Numerics;
using Engine;

namespace Desktop.Tests;

/// <summary>Draws real pixels; needs no display.</summary>
public sealed class RendererTests : IDisposable
{
    const int size = 900;                    // square, so there are bars above and below

    static readonly Color red = new(1, 0, 0), green = new(0, 1, 0), veil = new(0, 0, 1, 0.4f);

    readonly Offscreen screen = new(GameArt.Open(), size, size);
    readonly DrawList list = new();

    public RendererTests()
    {
        View.Aspect = 1;                     // as narrow as it gets: 16:9
        list.Begin(View.Size);
        list.SetView(View.FromCanvas);
    }

    [Fact]
    public void Quads_land_in_their_place_in_order_clipped_and_blended()
    {
        Fill(-320, 0, 320, 180, red);
        Fill(0, 0, 320, 180, veil);
        list.PushClip(Matrix3x2.Identity, -640, -360, 0, 0);
        Fill(-100, -100, 100, 100, green);
        list.PopClip();
        Fill(200, -200, 300, -100, new Color(0, 1, 0), additive: true);

        Show();
        Assert.Equal("FF0000", At(-160, 90));
        Assert.Equal("990066", At(160, 90));
        Assert.Equal("00FF00", At(-50, -50));
        Assert.Equal("FF0000", At(-50, 50));
        Assert.Equal("000000", At(50, -50));
        Assert.Equal("00FF00", At(250, -150));
        Assert.Equal("000000", At(0, 400));
    }

    [Fact]
    public void The_background_stops_at_the_bars()
    {
        list.ClearColor = green;

        Show();
        Assert.Equal("00FF00", At(0, 0));
        Assert.Equal("00FF00", At(-630, 350));
        Assert.Equal("000000", At(0, 380));
    }

    void Fill(float left, float bottom, float right, float top, Color color, bool additive = false)
    {
        Picture white = Pictures.Find("white");
        while (white.Page == Picture.NotReady)
        {
            Pictures.Source.Request(white);
            screen.Renderer.TakeUploads();
        }
        var place = Matrix3x2.CreateScale((right - left) / white.Width, (top - bottom) / white.Height)
            * Matrix3x2.CreateTranslation((left + right) / 2, (bottom + top) / 2);
        list.Add(white, place, color, additive);
    }

    byte[] pixels = [];

    void Show()
    {
        screen.Draw(list);
        pixels = screen.Pixels();
    }

    /// <summary>The colour at a place of the canvas, as RRGGBB.</summary>
    string At(float x, float y)
    {
        float scale = size / View.Size.X;
        int column = (int)(size / 2 + x * scale), row = (int)(size / 2 - y * scale);
        return Convert.ToHexString(pixels, (row * size + column) * 4, 3);
    }

    public void Dispose() => screen.Dispose();
}
