/*
 * Checks playback, blending, skins and loading of skeletons with a small rig written as text. The
 * constructor sends the log to a list and the content folder to a temporary one, then Make writes
 * the rig there and builds a figure from it. Tests start animations on the figure, let Play
 * advance it frame by frame and compare bone places in the scene. The log sink and content folder
 * are static, so Dispose has to put the old ones back.
 */
using System.Numerics;

namespace Engine.Tests.Skeletons;

public sealed class SkeletonTests : IDisposable
{
    /// <summary>
    /// The object stands at (1000, 200) with scale 300, which makes one rig unit one scene unit,
    /// and y counts downward here but upward in the scene. So body at 0 -50 is found at (1000,
    /// 250), and hand at (1000 + 20 + 30, 250). The last line belongs to the skin above it: only
    /// "tall" moves the body to -80.
    /// </summary>
    const string rig = """
        unit 1
        bone body - 0 -50
        bone arm body 20 0
        bone hand arm 30 0
        bone aim - 0 0
        slot door body closed
        animation idle 1 cycle
        body.y 0:0
        animation run 0.5 cycle
        body.x 0:0/even 0.5:10
        animation dash 0.4
        body 0:0,0,0/even 0.4:40,0,0
        animation wave 1 cycle
        arm.angle 0:-90
        skin plain characters/test
        skin tall characters/test
        place body 0 -80
        """;

    /// <summary>
    /// Field initializers run before the constructor's body, so these still see the settings that
    /// were there before the test.
    /// </summary>
    readonly string contentBefore = Content.Folder, folder = Directory.CreateTempSubdirectory("figures").FullName;
    readonly Action<string> sinkBefore = Log.Sink;
    readonly List<string> log = [];
    readonly Skeleton figure;

    public SkeletonTests()
    {
        Log.Sink = log.Add;
        Content.Folder = folder;
        figure = Make(rig);
    }

    public void Dispose()
    {
        Content.Folder = contentBefore;
        Log.Sink = sinkBefore;
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// The file must be written before the figure is rebuilt, as it is loaded by its name. A test
    /// that needs other lines passes another name and leaves the file of the shared figure alone.
    /// </summary>
    Skeleton Make(string lines, string name = "test")
    {
        Directory.CreateDirectory(Content.At("skeletons"));
        File.WriteAllText(Content.At("skeletons", name + ".skel"), lines);
        var place = new SceneObject("figure") { Position = new(1000, 200, 0), Scale = new(300, 300, 300) };
        var made = place.Add(new Skeleton { DataName = name, SkinName = "plain" });
        made.Rebuild();
        return made;
    }

    /// <summary>
    /// Plays whole frames, rounded to the nearest: 0.034 seconds are 2.04 frames and so 2, and 0.38
    /// seconds are 22.8 and so 23.
    /// </summary>
    void Play(double seconds)
    {
        for (int frames = (int)Math.Round(seconds * 60); frames > 0; frames--) figure.Advance(1 / 60f);
    }

    /// <summary>
    /// Six frames lead to 0.1 s, two more fall into the jolt of 0.05 s and show the same place, and
    /// six more lead to 14 / 60 = 0.233 s. Had the jolt held the time back as well, it would still
    /// be below 0.2 s.
    /// </summary>
    [Fact]
    public void A_jolt_stops_what_is_seen_and_not_the_animation()
    {
        figure.Set(0, "dash", loop: false);
        Play(0.1);
        Vector2 before = figure.BonePlace("body");
        figure.Jolt(0.05f, 4);
        Play(0.034);
        Assert.Equal(before, figure.BonePlace("body"));
        Play(0.1);
        Assert.True(figure.GetTime() > 0.2f && figure.BonePlace("body").X > before.X + 8);
    }

    /// <summary>
    /// Hands out one lasting picture per name, without a page. Since Request does nothing, a
    /// picture counts as painted only when the test sets its page.
    /// </summary>
    sealed class UnpaintedPictures : IPictureSource
    {
        readonly Dictionary<string, Picture> known = [];
        public IEnumerable<string> Names => known.Keys;
        public Picture Find(string name) => known.TryGetValue(name, out Picture? picture) ? picture : known[name] = new(name, -10, -10, 20, 20);
        public void Request(Picture picture) { }
    }

    /// <summary>
    /// With boots painted and the head not, nothing is drawn at first. Once both have been seen, a
    /// helmet that is not painted yet leaves out only itself, so the boots remain as the one quad.
    /// </summary>
    [Fact]
    public void A_figure_appears_whole_and_does_not_vanish_for_a_part_that_comes_late()
    {
        IPictureSource before = Pictures.Source;
        try
        {
            var pictures = new UnpaintedPictures();
            Pictures.Source = pictures;
            Skeleton man = Make("unit 1\nbone body - 0 0\nslot head body head\nslot boots body boots\nskin plain characters/test", "man");
            Assert.Equal(0, Drawn("boots"));
            Assert.Equal(2, Drawn("head"));

            man.SetAttachment("head", "helmet");
            Assert.Equal(1, Drawn());
            Assert.Equal(2, Drawn("helmet"));

            // Paints the named picture first, if there is a name, and returns how many quads the
            // figure then adds to a fresh list.
            int Drawn(string painted = "")
            {
                if (painted != "") pictures.Find("characters/test/" + painted).Page = 0;
                var list = new DrawList();
                list.Begin(View.Size);
                list.SetView(Matrix3x2.Identity);
                man.Draw(list);
                return list.Count;
            }
        }
        finally
        {
            Pictures.Source = before;
        }
    }

    [Fact]
    public void A_finished_animation_stays_current_and_holds_its_last_pose()
    {
        figure.Set(0, "dash", loop: false);
        Play(3);
        Assert.Equal("dash", figure.Current());
        Assert.Equal(0.4f, figure.GetTime(), 3);
        Assert.Equal(1040, figure.BonePlace("body").X, 0.5);
    }

    /// <summary>
    /// After 23 frames dash stands at 0.383 of its 0.4 s. Two more frames pass its end, and idle
    /// begins with no more than the time left over.
    /// </summary>
    [Fact]
    public void A_queued_animation_begins_when_the_current_one_has_ended()
    {
        figure.Set(0, "dash", loop: false);
        figure.Queue(0, "idle", loop: true);
        Play(0.38);
        Assert.Equal("dash", figure.Current());
        Play(0.04);
        Assert.Equal("idle", figure.Current());
        Assert.InRange(figure.GetTime(), 0, 0.03f);
    }

    /// <summary>
    /// The queue is filled at 2.5 s, in the middle of the third round of idle. At 2.9 s that round
    /// still runs; at 3.1 s it has ended and run has taken over.
    /// </summary>
    [Fact]
    public void A_loop_with_a_successor_ends_with_its_round()
    {
        figure.Set(0, "idle", loop: true);
        Play(2.5);
        figure.Queue(0, "run", loop: true);
        Play(0.4);
        Assert.Equal("idle", figure.Current());
        Play(0.2);
        Assert.Equal("run", figure.Current());
    }

    [Fact]
    public void Setting_a_loop_that_already_plays_goes_on_and_anything_else_starts_anew()
    {
        figure.Set(0, "run", loop: true);
        Play(0.2);
        figure.Set(0, "run", loop: true);
        Assert.Equal(0.2f, figure.GetTime(), 2);
        figure.Set(0, "run", loop: false);
        Assert.Equal(0, figure.GetTime());
    }

    /// <summary>
    /// Wave has a key for the arm alone, so dash still carries the body to 1040. Turned by -90, the
    /// arm points up and the hand lies 20 beside and 30 above the body.
    /// </summary>
    [Fact]
    public void A_higher_track_moves_only_the_bones_it_has_keys_for()
    {
        figure.Set(0, "dash", loop: false);
        figure.Set(1, "wave", loop: true);
        Play(1);
        Vector2 body = figure.BonePlace("body"), hand = figure.BonePlace("hand");
        Assert.Equal(1040, body.X, 0.5);
        Assert.Equal(body + new Vector2(20, 30), hand, (a, b) => Vector2.Distance(a, b) < 0.5f);

        // Without the track the arm returns to the rig's own pose, with the hand 20 + 30 = 50
        // beside the body.
        figure.ClearTrack(1);
        Play(1);
        Assert.Equal("", figure.Current(1));
        Assert.Equal(body + new Vector2(50, 0), figure.BonePlace("hand"), (a, b) => Vector2.Distance(a, b) < 0.5f);
    }

    /// <summary>
    /// Idle has no key for body.x, so the body has to return from 1040 to 1000. One frame later it
    /// must still be beyond 1015, as a jump would show.
    /// </summary>
    [Fact]
    public void A_change_glides_from_the_pose_in_which_the_figure_was()
    {
        figure.Set(0, "dash", loop: false);
        Play(1);
        float before = figure.BonePlace("body").X;
        figure.Set(0, "idle", loop: true);
        Play(1 / 60.0);
        Assert.InRange(figure.BonePlace("body").X, 1015, before);
        Play(0.5);
        Assert.Equal(1000, figure.BonePlace("body").X, 0.5);
    }

    /// <summary>
    /// At scale (-600, 600) one rig unit counts double and x is mirrored: 1000 - 2 * 50 = 900 and
    /// 200 + 2 * 50 = 300.
    /// </summary>
    [Fact]
    public void Bones_are_found_in_the_scene_also_when_the_figure_faces_left()
    {
        Assert.Equal(new(1050, 250), figure.BonePlace("hand"));
        figure.Object.Scale = new(-600, 600, 300);
        Assert.Equal(new(900, 300), figure.BonePlace("hand"));
    }

    [Fact]
    public void Rebuilding_takes_the_new_look_full_opacity_and_no_animation()
    {
        figure.Set(0, "run", loop: true);
        figure.Color = new(1, 0.5f, 0.5f, 0);
        figure.SkinName = "tall";
        Assert.Equal(250, figure.BonePlace("body").Y);       // counts from the rebuild on
        figure.Rebuild();
        Assert.Equal(280, figure.BonePlace("body").Y);
        Assert.Equal((1, ""), (figure.Color.A, figure.Current()));
    }

    [Fact]
    public void A_frozen_figure_keeps_its_time()
    {
        figure.Set(0, "run", loop: true);
        figure.TimeScale = 0;
        Play(1);
        Assert.Equal(0, figure.GetTime());
    }

    /// <summary>
    /// Animation state and bones set by hand must not be shared between a figure and its clone, or
    /// the copy would move the first one's aim to 1050.
    /// </summary>
    [Fact]
    public void A_copy_plays_on_its_own()
    {
        var root = new SceneObject("root");
        figure.Set(0, "idle", loop: true);
        figure.SetBone("aim", new(5, 5));
        Skeleton copy = figure.Object.Clone(root).Get<Skeleton>()!;
        copy.Set(0, "run", loop: true);
        copy.SetBone("aim", new(50, 5));
        Assert.Equal("idle", figure.Current());
        Assert.Equal(1005, figure.BonePlace("aim").X);
    }

    /// <summary>
    /// The first inserted line has the letter O in place of a zero and stands third in the file;
    /// the leg with the unknown parent stands fifth. The good arm between them still counts, so the
    /// hand is where it is in the undamaged rig.
    /// </summary>
    [Fact]
    public void A_damaged_line_is_reported_with_its_place_and_the_rest_counts()
    {
        Skeleton damaged = Make(rig.Replace("bone arm body 20 0", "bone arm body 20 O\nbone arm body 20 0\nbone leg nobody 1 2"), "damaged");
        Assert.Equal(["ERROR skeletons/damaged.skel:3: \"O\" is no number", "ERROR skeletons/damaged.skel:5: there is no bone \"nobody\""], log);
        Assert.Equal(new(1050, 250), damaged.BonePlace("hand"));
    }

    /// <summary>
    /// The unknown name has no length to wait for, so the queued idle follows after a single frame.
    /// The log gets one entry, not one per frame.
    /// </summary>
    [Fact]
    public void An_unknown_animation_keeps_its_name_and_gives_way_at_once()
    {
        figure.Set(0, "fly", loop: false);
        figure.Queue(0, "idle", loop: true);
        Assert.Equal("fly", figure.Current());
        Play(1 / 60.0);
        Assert.Equal("idle", figure.Current());
        Assert.Single(log);
    }
}
