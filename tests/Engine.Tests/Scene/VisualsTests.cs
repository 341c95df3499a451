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

    [MethodImpl(MethodImplOptions.NoInlining)]
    WeakReference MakeAndDestroy()
    {
        SceneObject spark = Make("spark");
        spark.Add<Sprite>();
        spark.Destroy();
        return new(spark);
    }
}
