using Engine;
using Microsoft.Xna.Framework;

namespace Desktop;

/// <summary>Where the picture lies in the window: all of it, or with bars where the window is too narrow or too wide.</summary>
public static class Letterbox
{
    const int usualWidth = 1440, usualHeight = 720;
    const float roomOfDesktop = 0.9f;                        // the rest is for the title bar and what else stands there
    const int usualDesktopWidth = 1920, usualDesktopHeight = 1080;

    /// <summary>
    /// Size of the window at the first start: the usual one, as much of it as a smaller desktop has room for, and more on
    /// a larger one, whose pixels are smaller.
    /// </summary>
    public static (int Width, int Height) FirstWindow(int desktopWidth, int desktopHeight)
    {
        float room = roomOfDesktop * Math.Min((float)desktopWidth / usualWidth, (float)desktopHeight / usualHeight);
        float larger = Math.Min((float)desktopWidth / usualDesktopWidth, (float)desktopHeight / usualDesktopHeight);
        float share = Math.Min(Math.Max(1, larger), room);
        return ((int)(usualWidth * share), (int)(usualHeight * share));
    }

    public static Rectangle Fit(int width, int height)
    {
        float aspect = Math.Clamp((float)width / height, View.NarrowestAspect, View.WidestAspect);
        int fitWidth = Math.Min(width, (int)MathF.Round(height * aspect));
        int fitHeight = Math.Min(height, (int)MathF.Round(width / aspect));
        return new((width - fitWidth) / 2, (height - fitHeight) / 2, fitWidth, fitHeight);
    }

    /// <summary>From a pixel of the window to canvas units: origin in the middle, y up.</summary>
    public static System.Numerics.Vector2 ToCanvas(Point pixel, Rectangle picture)
    {
        float scale = View.Height / picture.Height;
        return new((pixel.X - picture.Center.X) * scale, (picture.Center.Y - pixel.Y) * scale);
    }
}
