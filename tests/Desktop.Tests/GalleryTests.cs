/*
 * Makes one test of each gallery view: shows it on an offscreen screen, runs the simulation, draws
 * it and looks at the log and the pixels. Watched wraps the picture source and logs a request for
 * a missing picture as an error, so both kinds of failure end in one list.
 */
using System.Runtime.InteropServices;
using Engine;
using Game;
using Showcase;

namespace Desktop.Tests;

/// <summary>Whatever the gallery has can be shown, with all its pictures and without an error.</summary>
public sealed class GalleryTests
{
    public static TheoryData<string> Views => new(gallery.views.Select(view => view.name));

    [Theory]
    [MemberData(nameof(Views))]
    public void Every_view_shows_something_complete(string name) => Painter.Run(screen =>
    {
        IPictureSource pictures = Pictures.Source;
        Action<string> sink = Log.Sink;
        List<string> log = [];
        // The sink and the picture source are static, so they are put back even when a view
        // throws.
        Log.Sink = log.Add;
        Pictures.Source = new Watched(pictures, log);
        try
        {
            gallery.find(name)!.show(new(new Dictionary<string, string>()));
            Simulation.Run(1);
            screen.DrawScene();
        }
        finally
        {
            Pictures.Source = pictures;
            Log.Sink = sink;
        }

        Assert.Empty(log.Where(line => line.StartsWith("ERROR")).Distinct());
        // Four bytes are read as one colour; a blank screen would have very few.
        Assert.True(MemoryMarshal.Cast<byte, uint>(screen.Pixels()).ToArray().Distinct().Count() > 100, "the picture is all but empty");
    });

    sealed class Watched(IPictureSource inner, List<string> log) : IPictureSource
    {
        public IEnumerable<string> Names => inner.Names;

        public Picture Find(string name) => inner.Find(name);

        public void Request(Picture picture)
        {
            if (picture.Missing) log.Add($"ERROR no picture is named {picture.Name}");
            inner.Request(picture);
        }
    }
}
