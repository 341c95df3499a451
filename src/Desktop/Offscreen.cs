using Art;
using Engine;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using SkiaSharp;

namespace Desktop;

/// <summary>Draws pictures into memory, without a visible window and also on machines without a display.</summary>
public sealed class Offscreen : IDisposable
{
    internal readonly Microsoft.Xna.Framework.Game host = new();
    readonly DrawList list = new();
    readonly Microsoft.Xna.Framework.Color[] onePixel = new Microsoft.Xna.Framework.Color[1];
    readonly RenderTarget2D small;
    readonly SpriteBatch copier;

    public Offscreen(PictureBook book, int width, int height)
    {
        _ = new GraphicsDeviceManager(host) { GraphicsProfile = GraphicsProfile.HiDef, SynchronizeWithVerticalRetrace = false };
        host.RunOneFrame();                  // makes the device
        Target = new(host.GraphicsDevice, width, height);
        Renderer = new(host.GraphicsDevice, book);
        small = new(host.GraphicsDevice, 1, 1);
        copier = new(host.GraphicsDevice);
    }

    public Renderer Renderer { get; }
    public GraphicsDevice Device => host.GraphicsDevice;

    /// <summary>Holds the picture drawn last.</summary>
    public RenderTarget2D Target { get; }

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

        public IEnumerable<string> Names => Inner.Names;

        public Picture Find(string name) => Inner.Find(name);

        public void Request(Picture picture)
        {
            Count++;
            Inner.Request(picture);
        }
    }

    public void Draw(DrawList list)
    {
        Device.SetRenderTarget(Target);
        Renderer.Draw(list, Target.Width, Target.Height);
        Device.SetRenderTarget(null);
    }

    /// <summary>Waits until everything given to the device has been drawn.</summary>
    public void Finish()
    {
        // One pixel that depends on the target: reading from the target itself copies all of it.
        Device.SetRenderTarget(small);
        copier.Begin();
        copier.Draw(Target, new Rectangle(0, 0, 1, 1), Microsoft.Xna.Framework.Color.White);
        copier.End();
        Device.SetRenderTarget(null);
        small.GetData(onePixel);
    }

    /// <summary>The picture drawn last: premultiplied RGBA, rows from the top.</summary>
    public byte[] Pixels()
    {
        var pixels = new byte[Target.Width * Target.Height * 4];
        Target.GetData(pixels);
        return pixels;
    }

    public SKBitmap Bitmap()
    {
        var bitmap = new SKBitmap(new SKImageInfo(Target.Width, Target.Height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        System.Runtime.InteropServices.Marshal.Copy(Pixels(), 0, bitmap.GetPixels(), bitmap.ByteCount);
        return bitmap;
    }

    public void Dispose()
    {
        Renderer.Dispose();
        Target.Dispose();
        small.Dispose();
        copier.Dispose();
        host.Dispose();
    }
}
