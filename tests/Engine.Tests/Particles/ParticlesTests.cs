/*
 * Plays small effect descriptions in scenes of their own and counts or measures the quads that
 * come out. Show writes the description into a temporary content folder and starts a scene with a
 * camera and the effect; Drawn then tells how many particles are visible. The content folder, the
 * log sink and the simulation are static, so the constructor sets them up for each test and
 * Dispose puts them back or resets them.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class ParticlesTests : IDisposable
{
    /// <summary>
    /// Field initialisers run before the constructor's body, so these still catch the old folder
    /// and, below, the old sink.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("content").FullName, contentBefore = Content.Folder;
    readonly Action<string> sinkBefore = Log.Sink;
    readonly List<string> log = [];
    /// <summary>
    /// Static because the test runner makes a new object for each test; so no two effects share a
    /// file or scene name.
    /// </summary>
    static int number;

    public ParticlesTests()
    {
        Content.Folder = folder;
        Log.Sink = log.Add;
        Directory.CreateDirectory(Content.At("effects"));
        Simulation.Reset();
    }

    public void Dispose()
    {
        Content.Folder = contentBefore;
        Log.Sink = sinkBefore;
        Simulation.Reset();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Puts an effect, one word with its values between two semicolons, alone into a scene.</summary>
    static Particles Show(string description, Action<SceneObject>? arrange = null)
    {
        string name = $"test_{number++}";
        // Each part becomes a line of its own, so its position is the line number in the log.
        File.WriteAllText(Content.At("effects", name + ".fx"), description.Replace(";", "\n"));
        Particles effect = null!;
        Scenes.Define(name, root =>
        {
            new SceneObject("camera", root).Add<Camera>();
            var place = new SceneObject("place", root);
            // Runs before the effect is added, so the effect finds its place already arranged.
            arrange?.Invoke(place);
            effect = place.Add(new Particles(name));
        });
        // Builds the scene before it returns, which is what fills in the effect.
        Scenes.Start(name);
        return effect;
    }

    static int Drawn()
    {
        // A page makes the pictures count; there are no pixels here.
        Pictures.Find("effects/basic/glow").Page = 0;
        var list = new DrawList();
        Visuals.Draw(list);
        return list.Count;
    }

    [Fact]
    public void A_burst_is_seen_at_once_and_a_new_start_leaves_the_old_one_its_time()
    {
        // The first burst lives from 0 to 0.5 and the second from 0.3 to 0.8: ten are seen at 0.3,
        // five at 0.6 and none at 0.9.
        Particles effect = Show("emit;burst 5;life 0.5");
        effect.Play();
        Assert.Equal(5, Drawn());
        Simulation.Run(0.3);
        effect.Play();
        Assert.Equal(10, Drawn());
        Simulation.Run(0.3);
        Assert.Equal(5, Drawn());
        Simulation.Run(0.3);
        Assert.Equal((0, false), (Drawn(), effect.IsPlaying));
    }

    [Fact]
    public void An_endless_effect_fades_after_its_stop()
    {
        Particles effect = Show("emit;rate 30;life 0.5");
        effect.Play();
        Simulation.Run(1);
        int full = Drawn();
        effect.Play();
        // Ends only the supply: those in the air are still drawn, and the effect counts as playing
        // until the last has gone.
        effect.Stop();
        // 30 a second living half a second make 15, give or take one at the edges.
        Assert.InRange(full, 14, 16);
        Assert.Equal((full, true), (Drawn(), effect.IsPlaying));
        Simulation.Run(0.6);
        Assert.False(effect.IsPlaying);
    }

    [Fact]
    public void Only_real_time_effects_go_on_in_a_pause_and_hiding_ends_all()
    {
        Particles effect = Show("emit;burst 1;life 0.5");
        effect.Play();
        // Game time stands still, so a life of 0.5 outlasts a whole second; in real time the same
        // second ends it.
        Time.Scale = 0;
        Simulation.Run(1);
        Assert.True(effect.IsPlaying);
        effect.RealTime = true;
        Simulation.Run(1);
        Assert.False(effect.IsPlaying);

        effect.Play();
        effect.Object.Active = false;
        Assert.False(effect.IsPlaying);
        // Has no effect on a hidden object, and showing the object later does not make up for it.
        effect.Play();
        effect.Object.Active = true;
        Assert.Equal((0, false), (Drawn(), effect.IsPlaying));
    }

    [Fact]
    public void A_mirrored_figure_of_any_scale_throws_particles_the_other_way_at_their_own_size()
    {
        // Angle 0 points right, but the parent's negative width turns it left. Its scale of 300
        // must change neither the speed nor the size.
        Particles effect = Show("emit;burst 1;life 2;angle 0;speed 100;size 20", static place =>
        {
            var body = new SceneObject("body", place.Parent) { Scale = new(-300, 300, 300) };
            place.SetParent(body);
        });
        effect.Play();
        Simulation.Run(1);
        Pictures.Find("effects/basic/glow").Page = 0;
        var list = new DrawList();
        Visuals.Draw(list);
        Quad quad = list.Quads[0];
        // One unit measures 0.75 on the view, so after a second the particle is 75 left of the
        // middle and 15 wide.
        const float unit = 720 / 960f;
        Assert.Equal(View.Size.X / 2 - 100 * unit, (quad.TopLeft.X + quad.TopRight.X) / 2, 0.5f);
        Assert.Equal(20 * unit, Vector2.Distance(quad.TopLeft, quad.TopRight), 0.01f);
    }

    [Fact]
    public void Running_allocates_nothing_and_leaves_the_rules_chance_alone()
    {
        Particles effect = Show("emit;rate 200;life 0.5;speed 50..90;floor -10 0.5;gravity 300");
        effect.Play();
        // Brings the effect to its full number first, so that growing buffers are not measured.
        Simulation.Run(2);
        // If the effect drew from this source, its next value would no longer be the first one of
        // seed 5.
        Rng.Rules = new(5);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 60; i++) effect.Advance(1 / 60f);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.Equal(new RandomSource(5).Next(), Rng.Rules.Next());
    }

    [Fact]
    public void A_damaged_line_is_named_and_the_rest_plays()
    {
        Particles effect = Show("emit;life x;burst 3;colour red;floor 1;sise 4;emit;burst 2");
        effect.Play();
        Assert.Equal(5, Drawn());
        Assert.Equal(["2", "4", "5", "6"], log.Select(line => line.Split(".fx:")[1].Split(':')[0]));
    }

    [Fact]
    public void The_games_own_effects_are_all_readable()
    {
        // Reads the real effects, while the sink still collects complaints, so one unreadable line
        // fails the test.
        Content.Folder = contentBefore;
        string[] names = Directory.GetFiles(Content.At("effects"), "*.fx").Select(file => Path.GetFileNameWithoutExtension(file)).ToArray();
        Scenes.Define("all effects", root =>
        {
            foreach (string name in names) new SceneObject(name, root).Add(new Particles(name) { PlaysWhenShown = true });
        });
        Scenes.Start("all effects");
        Assert.Empty(log);
        Assert.All(Scenes.Root.Children, place => Assert.True(place.Get<Particles>()!.IsPlaying, place.Name));
    }
}
