using System.Runtime.CompilerServices;

namespace Engine.Tests;

public class VisualsTests : EngineTest
{
    [Fact]
    public void What_has_gone_is_forgotten_though_nothing_is_drawn()
    {
        WeakReference spark = MakeAndDestroy();
        Simulation.Frame();
        GC.Collect();
        Assert.False(spark.IsAlive);
    }

    [Fact]
    public void What_is_still_hidden_can_be_painted_ahead_and_what_is_missed_is_counted()
    {
        IPictureSource before = Pictures.Source;
        var asked = new Asked(before);
        Pictures.Source = asked;
        try
        {
            Image popup = root.Canvas("canvas", 0).Image("popup", "sign", width: 50, height: 50);
            popup.Object.Active = false;
            var list = new DrawList();
            Visuals.Draw(list);
            Assert.Equal((0, 0), (list.Missing, asked.Names.Count()));

            Visuals.Expect(root);
            Assert.Equal(["sign"], asked.Names);
            popup.Object.Active = true;
            Visuals.Draw(list);
            Assert.Equal(1, list.Missing);
        }
        finally
        {
            Pictures.Source = before;
        }
    }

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
            sprite.Picture = new("test", -50, -50, 100, 100) { Page = 0, U0 = number };
        }
        var list = new DrawList();
        Visuals.Draw(list);
        Assert.Equal([4, 5, 3, 1, 2], list.Quads.ToArray().Select(static quad => (int)quad.U0));
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    WeakReference MakeAndDestroy()
    {
        SceneObject spark = Make("spark");
        spark.Add<Sprite>();
        spark.Destroy();
        return new(spark);
    }
}
