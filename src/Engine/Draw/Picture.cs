using System.Numerics;

namespace Engine;

/// <summary>
/// A drawable picture by name. Its rectangle is given in scene units around its pivot, y up, so that
/// rules and layouts know its size without any pixels; the place in a texture page is filled in when
/// the art is ready.
/// </summary>
public sealed class Picture(string name, float left, float bottom, float width, float height)
{
    public const int NotReady = -1;

    public string Name { get; } = name;
    public float Left { get; } = left;
    public float Bottom { get; } = bottom;
    public float Width { get; } = width;
    public float Height { get; } = height;

    /// <summary>Borders (left, bottom, right, top) that keep their size when an interface image is stretched.</summary>
    public Vector4 Slice { get; init; }

    /// <summary>True for the stand-in of a name that no art file has.</summary>
    public bool Missing { get; init; }

    /// <summary>Pixels a unit, of pictures that also come <see cref="Half"/> as fine.</summary>
    public float Density { get; init; }

    /// <summary>For far views: fewer pixels are read, and thin lines do not flicker.</summary>
    public Picture Half => half ??= Pictures.Find(Name + "@0.5");

    /// <summary>For close views.</summary>
    public Picture Double => twice ??= Pictures.Find(Name + "@2");

    Picture? half, twice;

    /// <summary>Texture page, or <see cref="NotReady"/>; set together with the texture coordinates.</summary>
    public volatile int Page = NotReady;
    public float U0, V0, U1, V1;             // V0 is the top edge

    /// <summary>Without a hole anywhere; known when the art is ready.</summary>
    public bool IsOpaque;

    /// <summary>Hides what is behind it; known when the art is ready.</summary>
    public SolidPart Solid;

    /// <summary>The frame in which it was seen last, by <see cref="Pictures.Frame"/>.</summary>
    public int LastSeen;
}

/// <summary>Finds pictures by name; the art project fills it, headless runs may leave it empty.</summary>
public interface IPictureSource
{
    /// <summary>All pictures that there are.</summary>
    IEnumerable<string> Names { get; }

    /// <summary>Never null: an unknown name gives a stand-in with <see cref="Picture.Missing"/>.</summary>
    Picture Find(string name);

    /// <summary>Asks for the pixels of a picture that is about to be drawn; returns at once.</summary>
    void Request(Picture picture);
}

public static class Pictures
{
    public static IPictureSource Source { get; set; } = new NoPictures();

    /// <summary>Counts what has been drawn, to tell pictures in use from forgotten ones.</summary>
    public static int Frame { get; internal set; }

    public static Picture Find(string name) => Source.Find(name);

    /// <summary>Has a picture painted that will probably be seen soon.</summary>
    public static void Expect(Picture picture)
    {
        picture.LastSeen = Frame;
        if (picture.Page == Picture.NotReady) Source.Request(picture);
    }

    sealed class NoPictures : IPictureSource
    {
        readonly Dictionary<string, Picture> known = [];

        public IEnumerable<string> Names => [];

        public Picture Find(string name)
        {
            if (!known.TryGetValue(name, out Picture? picture))
                known[name] = picture = new(name, -50, -50, 100, 100) { Missing = true };
            return picture;
        }

        public void Request(Picture picture) { }
    }
}
