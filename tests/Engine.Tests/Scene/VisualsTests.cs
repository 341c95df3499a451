/*
 * Checks what Visuals draws, in which order, what it leaves out and what it lets go. Most tests
 * place sprites or an image, let Visuals.Draw fill a DrawList and read its quads or counts; no
 * pixels are involved. Setting Page to 0 makes a picture count as ready, so that it is drawn
 * without being loaded.
 */
using System.Runtime.CompilerServices;

namespace Engine.Tests;

public class VisualsTests : EngineTest
{
    [Fact]
    public void What_has_gone_is_forgotten_though_nothing_is_drawn()
    {
        WeakReference spark = MakeAndDestroy();
        // Only a frame is played, without a draw, so the forgetting must not depend on drawing.
        Simulation.Frame();
        GC.Collect();
        Assert.False(spark.IsAlive);
    }

    [Fact]
    public void What_is_still_hidden_can_be_painted_ahead_and_what_is_missed_is_counted()
    {
        IPictureSource before = Pictures.Source;
        // Stands in for the shared source, which the finally block puts back even after a failed
        // assertion.
        var asked = new Asked(before);
        Pictures.Source = asked;
        try
        {
            Image popup = root.Canvas("canvas", 0).Image("popup", "sign", width: 50, height: 50);
            popup.Object.Active = false;
            var list = new DrawList();
            Visuals.Draw(list);
            Assert.Equal((0, 0), (list.Missing, asked.Names.Count()));

            // Asks for the pictures of hidden objects too, which the draw before did not.
            Visuals.Expect(root);
            Assert.Equal(["sign"], asked.Names);
            popup.Object.Active = true;
            Visuals.Draw(list);
            // The request was only noted, so the picture still has no page and the visible popup
            // is counted as missing.
            Assert.Equal(1, list.Missing);
        }
        finally
        {
            Pictures.Source = before;
        }
    }

    /// <summary>
    /// Finds pictures through the inner source but only writes down requests, so nothing asked for
    /// here gets loaded.
    /// </summary>
    sealed class Asked(IPictureSource inner) : IPictureSource
    {
        readonly List<string> names = [];

        public IEnumerable<string> Names => names;
        public Picture Find(string name) => inner.Find(name);
        public void Request(Picture picture) => names.Add(picture.Name);
    }

    [Fact]
    public void Near_ones_cover_far_ones_and_what_is_on_top_covers_all()
    {
        Make("camera").Add<Camera>();
        foreach ((int number, float depth, bool isOnTop) in new[] { (1, 50f, true), (2, -90f, true), (3, -400f, false), (4, 300f, false), (5, -2f, false) })
        {
            Sprite sprite = Make("sprite").Add<Sprite>();
            sprite.Object.Z = depth;
            sprite.IsOnTop = isOnTop;
            // U0 carries the number, by which the quads are recognised afterwards.
            sprite.Picture = new("test", -50, -50, 100, 100) { Page = 0, U0 = number };
        }
        var list = new DrawList();
        Visuals.Draw(list);
        // The larger z is further away and is drawn first: 300, -2, -400. Those on top follow
        // after all others, in the same order among themselves: 50, -90.
        Assert.Equal([4, 5, 3, 1, 2], list.Quads.ToArray().Select(static quad => (int)quad.U0));
    }

    // The near picture is solid in its middle 80 by 80; the far one measures 20 by 20.
    [Theory]
    [InlineData(0, 0, 1, false, true)]
    [InlineData(24, -24, 1, false, true)]
    [InlineData(35, 0, 1, false, false)]                     // looks out at a side
    [InlineData(0, 0, 0.9f, false, false)]                   // shines through
    [InlineData(0, 0, 1, true, false)]                       // the near one is only light
    [InlineData(28, 28, 1, false, false, 45)]                // beyond the corner of a turned one
    [InlineData(0, 25, 1, false, true, 45)]                  // and in its tip
    public void What_lies_behind_a_solid_part_is_not_drawn(float x, float y, float alpha, bool isLight, bool isHidden, float turned = 0)
    {
        Make("camera").Add<Camera>().Size = View.Height / 2;
        Sprite far = Make("far").Add<Sprite>(), near = Make("near").Add<Sprite>();
        far.Object.Position = new(x, y, 10);
        far.Picture = new("far", -10, -10, 20, 20) { Page = 0 };
        near.Object.Rotation = turned;
        near.Color = Color.White.WithAlpha(alpha);
        near.Additive = isLight;
        // The solid part reaches 40 from the middle. A far one at 24 ends at 34 and is hidden, one
        // at 35 ends at 45 and shows. Turned by 45 degrees, the part covers points whose x and y
        // add up to at most about 56.6: the outer corner (10, 35) lies inside, (38, 38) does not.
        near.Picture = new("near", -50, -50, 100, 100) { Page = 0, Solid = SolidPart.Of(0.1f, 0.1f, 0.9f, 0.9f) };
        var list = new DrawList();
        Visuals.Draw(list);
        Assert.Equal(isHidden ? 1 : 2, list.Count);
    }

    /// <summary>
    /// Kept out of line so that no reference to the object lingers in the test's own frame, which
    /// could keep it alive through the collection.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    WeakReference MakeAndDestroy()
    {
        SceneObject spark = Make("spark");
        spark.Add<Sprite>();
        spark.Destroy();
        return new(spark);
    }
}
