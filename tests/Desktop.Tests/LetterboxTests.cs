/*
 * Checks how the picture is fitted into a window, how large the first window is, and how a mouse
 * position becomes a canvas position.
 */
using Engine;
using Microsoft.Xna.Framework;

namespace Desktop.Tests;

public sealed class LetterboxTests
{
    /// <summary>
    /// A window of 1000 by 1000 is held to 16:9 and one of 3000 by 900 to 2.4:1, with the rest
    /// split evenly: (3000 - 2160) / 2 = 420.
    /// </summary>
    [Theory]
    [InlineData(1440, 720, 0, 0, 1440, 720)]
    [InlineData(1000, 1000, 0, 219, 1000, 562)]
    [InlineData(3000, 900, 420, 0, 2160, 900)]
    [InlineData(1, 1, 0, 0, 1, 1)]
    public void The_picture_keeps_to_the_shapes_of_the_game(int width, int height, int x, int y, int pictureWidth, int pictureHeight) =>
        Assert.Equal(new Rectangle(x, y, pictureWidth, pictureHeight), Letterbox.Fit(width, height));

    [Theory]
    [InlineData(1920, 1080, 1440, 720)]
    [InlineData(1366, 768, 1229, 614)]
    [InlineData(3840, 2160, 2880, 1440)]
    [InlineData(1280, 1024, 1152, 576)]
    public void The_first_window_fits_the_desktop(int width, int height, int windowWidth, int windowHeight) =>
        Assert.Equal((windowWidth, windowHeight), Letterbox.FirstWindow(width, height));

    [Fact]
    public void The_mouse_points_at_what_is_drawn_there()
    {
        Rectangle picture = Letterbox.Fit(3000, 900);
        View.Aspect = (float)picture.Width / picture.Height;

        Assert.Equal(new(0, 0), Letterbox.ToCanvas(picture.Center, picture));
        // The canvas has its origin in the middle and y running up, so the top left corner is
        // negative in x and positive in y.
        Assert.Equal(-View.Size.X / 2, Letterbox.ToCanvas(picture.Location, picture).X, tolerance: 0.01f);
        Assert.Equal(View.Height / 2, Letterbox.ToCanvas(picture.Location, picture).Y, tolerance: 0.01f);
    }
}
