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

    [MethodImpl(MethodImplOptions.NoInlining)]
    WeakReference MakeAndDestroy()
    {
        SceneObject spark = Make("spark");
        spark.Add<Sprite>();
        spark.Destroy();
        return new(spark);
    }
}
