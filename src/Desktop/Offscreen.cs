using Art;
using Engine;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using SkiaSharp;

namespace Desktop;

/// <summary>Draws pictures into memory, without a visible window and also on machines without a display.</summary>
public sealed class Offscreen : IDisposable
{
    readonly Microsoft.Xna.Framework.Game host = new();
    readonly RenderTarget2D target;
    readonly DrawList list = new();

    public Offscreen(PictureBook book, int width, int height)
    {
        _ = new GraphicsDeviceManager(host) { GraphicsProfile = GraphicsProfile.HiDef, SynchronizeWithVerticalRetrace = false };
        host.RunOneFrame();                  // makes the device
        target = new(host.GraphicsDevice, width, height);
        Renderer = new(host.GraphicsDevice, book);
    }

    public Renderer Renderer { get; }
    public GraphicsDevice Device => host.GraphicsDevice;

    /// <summary>Draws the scene as it is now, waiting for pictures that are still being painted.</summary>
    public void DrawScene()
    {
        var requests = new CountedRequests(Pictures.Source);
        Pictures.Source = requests;
        for (bool complete = false; !complete;)
        {
            requests.Count = 0;
            Visuals.Draw(list);
            Draw(list);
            complete = requests.Count == 0;
            if (!complete) Thread.Sleep(1);
        }
        Pictures.Source = requests.Inner;
    }

    sealed class CountedRequests(IPictureSource inner) : IPictureSource
    {
        public readonly IPictureSource Inner = inner;
        public int Count;

        public Picture Find(string name) => Inner.Find(name);

        public void Request(Picture picture)
        {
            Count++;
            Inner.Request(picture);
        }
    }

    public void Draw(DrawList list)
    {
        Device.SetRenderTarget(target);
        Renderer.Draw(list, target.Width, target.Height);
        Device.SetRenderTarget(null);
    }

    /// <summary>The picture drawn last: premultiplied RGBA, rows from the top.</summary>
    public byte[] Pixels()
    {
        var pixels = new byte[target.Width * target.Height * 4];
        target.GetData(pixels);
        return pixels;
    }

    public SKBitmap Bitmap()
    {
        var bitmap = new SKBitmap(new SKImageInfo(target.Width, target.Height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        System.Runtime.InteropServices.Marshal.Copy(Pixels(), 0, bitmap.GetPixels(), bitmap.ByteCount);
        return bitmap;
    }

    public void Dispose()
    {
        Renderer.Dispose();
        target.Dispose();
        host.Dispose();
    }
}
