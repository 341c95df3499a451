/*
 * Checks how scene objects are copied and placed, in which order scripts come to life, how a scene
 * loads in the background, and the bounds of whole random draws. The base class gives each test an
 * empty scene; the tests about scenes define and start their own. Scripts report through fields or
 * the shared list, which the test reads afterwards.
 */
using System.Numerics;

namespace Engine.Tests;

public class SceneTests : EngineTest
{
    /// <summary>
    /// Carries the kinds of reference that a copy has to turn to its own parts: an object below it,
    /// a list of scripts and a delegate.
    /// </summary>
    sealed class Part : SceneScript
    {
        public SceneObject? Muzzle;
        public readonly List<Part> Friends = [];
        public Action? Call;
        public int Calls, CreatedCount;
        public void Answer() => Calls++;
        public override void Created() => CreatedCount++;
    }

    [Fact]
    public void A_copy_points_at_its_own_parts()
    {
        SceneObject template = Make("hunter");
        Part part = template.Add<Part>();
        part.Muzzle = Make("muzzle", template);
        part.Friends.Add(part);
        // Bound to this very script; in the copy it must be bound to the twin, so calling it there
        // counts (0, 1).
        part.Call = part.Answer;
        template.Add(Collider.Circle(3));
        template.Tag = "monster";
        template.Active = false;

        SceneObject copy = template.Clone();
        Part twin = copy.Get<Part>()!;
        twin.Call!();

        Assert.Equal("hunter(Clone)", copy.Name);
        Assert.Equal("monster", copy.Tag);
        Assert.False(copy.Active);
        Assert.Same(copy.Find("muzzle"), twin.Muzzle);
        Assert.Same(twin, Assert.Single(twin.Friends));
        Assert.Equal((0, 1), (part.Calls, twin.Calls));
        Assert.NotNull(copy.Get<Collider>());
    }

    [Fact]
    public void Places_follow_mirrored_and_turned_parents()
    {
        SceneObject parent = Make("parent"), child = Make("child", parent);
        child.Position = new(1, 0, 1);
        parent.Position = new(100, 50, 50);
        parent.Scale = new(-300, 300, 300);
        // Each axis is the parent's place plus the child's place times the scale: 100 - 300, 50 +
        // 0 and 50 + 300.
        Assert.Equal(new Vector3(-200, 50, 350), child.WorldPosition);

        parent.Scale = new(10, 10, 10);
        parent.Rotation = 90;
        // Turned by 90 degrees, the child's x points up: 50 + 1 * 10 = 60.
        Assert.Equal(60, child.WorldPosition.Y, 3);

        // The way back: 30 above the parent, divided by the scale of 10, is 3 along the child's
        // own x.
        child.WorldPosition = new(100, 80, 50);
        Assert.Equal(3, child.Position.X, 3);
    }

    /// <summary>
    /// Static so that scripts, which the scene makes without arguments, can write to it; the test
    /// has to clear it first.
    /// </summary>
    static readonly List<string> order = [];

    abstract class Ordered : SceneScript
    {
        public override void Created() => order.Add("make " + GetType().Name);
        public override void FirstFrame() => order.Add("first " + GetType().Name);
    }
    sealed class Texts : Ordered;
    sealed class Game : Ordered;
    sealed class Others : Ordered;

    [Fact]
    public void All_scripts_are_made_before_the_first_frames_which_keep_their_order()
    {
        order.Clear();
        // The first list goes before all others and the second after them; scripts in neither,
        // like Others, come in between.
        Scenes.FirstFrameOrder([typeof(Texts)], [typeof(Game)]);
        Scenes.Define("ordered", scene =>
        {
            scene.Add<Game>();
            scene.Add<Others>();
            scene.Add<Texts>();
        });
        Scenes.Start("ordered");
        Simulation.Frame();
        // The order is shared by all scenes, so it is emptied before the assertion can fail.
        Scenes.FirstFrameOrder([], []);
        Assert.Equal(["make Game", "make Others", "make Texts", "first Texts", "first Others", "first Game"], order);
    }

    [Fact]
    public void A_background_scene_waits_until_it_may_begin_and_starts_the_clock()
    {
        bool built = false;
        Scenes.Define("main", _ => built = true);
        SceneLoad load = Scenes.LoadInBackground("main");
        // However long it runs, the load stops at 0.9 and builds nothing until it is allowed to.
        Simulation.Run(0.5);
        Assert.False(built);
        Assert.Equal(0.9f, load.Progress);

        // The new scene must not inherit the pause: its start sets the scale back to 1.
        Time.Scale = 0;
        load.AllowActivation = true;
        Simulation.Frame();
        Assert.True(built);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void Whole_draws_include_the_first_bound_also_when_it_is_the_larger()
    {
        var drawn = new HashSet<int>();
        // 3 is included and -2 is not, which leaves five values. With 2000 draws, missing one of
        // them by chance is practically impossible.
        for (int i = 0; i < 2000; i++) drawn.Add(Rng.Range(3, -2));
        Assert.Equal([-1, 0, 1, 2, 3], drawn.Order());
    }
}
