using System.Buffers;
using System.Numerics;

namespace Engine;

/// <summary>
/// An effect of many small pictures, described by a text file in content/effects. It starts at the object and takes
/// over its direction, its mirroring and its own scale, but not the scale of its parents.
/// </summary>
public sealed class Particles : Visual, IAnimated
{
    const int firstRoom = 32, most = 1024;
    const int plenty = 400;                  // shown at once, before new ones come more thinly
    const float warmStep = 0.05f;
    const float farthestTrail = 200;         // units a frame; a longer way is a jump and leaves no trail

    struct Spark
    {
        public Vector2 Place, Speed;         // seen from the object when its emitter follows it
        public float Age, LifeShare;         // share of its life that a second takes
        public float Size, Angle, Spin, Floor;
        public short Emitter, Picture;
    }

    static int frame, shown, shownBefore;    // how many the picture shows, and showed the last time

    string effectName = "";
    Effect? effect;
    Spark[]? sparks;                         // borrowed while something is to be seen
    int count;
    double time;
    bool emitting;
    Vector2 origin, axisX, axisY;
    Vector4 reach;                           // left, bottom, right, top of all particles in the scene

    public Particles() { }
    public Particles(string effect) => EffectName = effect;

    /// <summary>Name of the file in content/effects, without its ending.</summary>
    public string EffectName
    {
        get => effectName;
        set
        {
            if (effectName == value) return;
            Clear();
            effectName = value;
            effect = null;
        }
    }

    /// <summary>Goes on while game time stands still: for popups over a paused game.</summary>
    public bool RealTime { get; set; }

    /// <summary>Starts by itself whenever the object is shown.</summary>
    public bool PlaysWhenShown { get; set; }

    /// <summary>Something of the effect is still to be seen or to come.</summary>
    public bool IsPlaying => emitting || count > 0;

    /// <summary>
    /// Starts the effect from the beginning; particles of an earlier start live out their time. An endless effect
    /// that is playing plays on. Does nothing on a hidden object.
    /// </summary>
    public void Play()
    {
        if (!Object.ActiveInHierarchy) return;

        effect ??= Effect.Find(effectName);
        if (emitting && float.IsInfinity(effect.End)) return;

        emitting = true;
        time = 0;
        FindPlace();
        Emit(-1, 0, origin);
        emitting = effect.End > 0;
        for (float past = 0; past < effect.Warm; past += warmStep) Step(warmStep);
        Measure();
    }

    /// <summary>Makes no further particles; those alive fade as usual.</summary>
    public void Stop() => emitting = false;

    /// <summary>Removes everything at once.</summary>
    public void Clear()
    {
        emitting = false;
        count = 0;
        GiveBack();
    }

    protected override void Shown()
    {
        base.Shown();
        effect ??= Effect.Find(effectName);  // read while the scene is built, not at the first shot
        if (PlaysWhenShown) Play();
    }

    protected override void Hidden() => Clear();

    protected override void Copied()
    {
        sparks = null;
        count = 0;
        emitting = false;
    }

    public void Advance(float gameSeconds)
    {
        float seconds = RealTime ? Time.RealDelta : gameSeconds;
        if (!IsPlaying || seconds == 0) return;

        Step(seconds);
        if (count == 0) GiveBack();
        Measure();
    }

    void Step(float seconds)
    {
        Move(seconds);
        Vector2 before = origin;
        FindPlace();
        if (emitting)
        {
            double last = time;
            time += seconds;
            Emit(last, time, Vector2.Distance(before, origin) < farthestTrail ? before : origin);
            emitting = time < effect!.End;
        }
    }

    void GiveBack()
    {
        if (sparks != null) ArrayPool<Spark>.Shared.Return(sparks);
        sparks = null;
    }

    void FindPlace()
    {
        ref readonly Matrix3x2 world = ref Object.World;
        Vector3 scale = Object.Scale;
        origin = new(world.M31, world.M32);
        axisX = Direction(new(world.M11, world.M12), Vector2.UnitX) * MathF.Abs(scale.X);
        axisY = Direction(new(world.M21, world.M22), Vector2.UnitY) * MathF.Abs(scale.Y);

        static Vector2 Direction(Vector2 axis, Vector2 standard) => axis == Vector2.Zero ? standard : Vector2.Normalize(axis);
    }

    void Emit(double last, double now, Vector2 before)
    {
        Emitter[] emitters = effect!.Emitters;
        for (int e = 0; e < emitters.Length; e++)
        {
            Emitter emitter = emitters[e];
            for (int bursts = emitter.BurstsBy(now) - emitter.BurstsBy(last); bursts > 0; bursts--)
                for (int i = (int)MathF.Round(emitter.Burst.Draw()); i > 0; i--) Add(emitter, e, origin);

            // Spread over the way that the object went, so that fast ones leave an even trail.
            int made = emitter.MadeBy(now) - emitter.MadeBy(last);
            for (int i = 1; i <= made; i++) Add(emitter, e, Vector2.Lerp(before, origin, i / (float)made));
        }
    }

    void Add(Emitter emitter, int number, Vector2 from)
    {
        if (count == most) return;
        // A hundred blasts side by side are still a sight with a few pieces each.
        if (!RealTime && shownBefore > plenty && Pictures.Frame - frame < 2 && !IsAmongFew(plenty / (float)shownBefore)) return;

        MakeRoom();
        Vector2 start = emitter.Offset + emitter.Area * new Vector2(Rng.LooksRange(-1f, 1f), Rng.LooksRange(-1f, 1f));
        (float sin, float cos) = MathF.SinCos(emitter.Angle.Draw() * (MathF.PI / 180));
        float speed = emitter.Speed.Draw();
        Vector2 heading = axisX * cos + axisY * sin;
        float scale = axisY.Length();
        sparks![count++] = new()
        {
            Place = (emitter.Follow ? Vector2.Zero : from) + axisX * start.X + axisY * start.Y,
            // A standing picture still needs a direction to point along.
            Speed = heading * MathF.Max(speed, 0.01f),
            LifeShare = 1 / emitter.Life.Draw(),
            Size = emitter.Vary.Draw() * scale,
            Angle = emitter.Turn.Draw() * (MathF.PI / 180),
            Spin = emitter.Spin.Draw() * (MathF.PI / 180),
            Floor = (emitter.Follow ? 0 : from.Y) + emitter.Floor * scale,
            Emitter = (short)number,
            Picture = (short)Rng.LooksRange(0, emitter.Pictures.Length),
        };
    }

    // Twice as many ask for a quarter: the sum hardly grows any more.
    static bool IsAmongFew(float share) => Rng.LooksRange(0, 1f) < share * share;

    void MakeRoom()
    {
        if (sparks == null) sparks = ArrayPool<Spark>.Shared.Rent(firstRoom);
        else if (count == sparks.Length)
        {
            Spark[] larger = ArrayPool<Spark>.Shared.Rent(count * 2);
            sparks.AsSpan(0, count).CopyTo(larger);
            ArrayPool<Spark>.Shared.Return(sparks);
            sparks = larger;
        }
    }

    void Move(float seconds)
    {
        int alive = 0;
        for (int i = 0; i < count; i++)
        {
            Spark spark = sparks![i];
            spark.Age += spark.LifeShare * seconds;
            if (spark.Age >= 1) continue;

            Emitter emitter = effect!.Emitters[spark.Emitter];
            spark.Speed.Y -= emitter.Gravity * seconds;
            if (emitter.Drag > 0) spark.Speed *= MathF.Exp(-emitter.Drag * seconds);
            spark.Place += spark.Speed * seconds;
            spark.Angle += spark.Spin * seconds;
            if (spark.Place.Y < spark.Floor && spark.Speed.Y < 0)
            {
                spark.Place.Y = spark.Floor;
                spark.Speed *= new Vector2(emitter.Bounce, -emitter.Bounce);
                spark.Spin *= emitter.Bounce;
            }
            sparks[alive++] = spark;         // keeps their order, so that nothing flickers
        }
        count = alive;
    }

    void Measure()
    {
        reach = new(float.MaxValue, float.MaxValue, float.MinValue, float.MinValue);
        for (int i = 0; i < count; i++)
        {
            ref Spark spark = ref sparks![i];
            Emitter emitter = effect!.Emitters[spark.Emitter];
            Vector2 place = emitter.Follow ? spark.Place + origin : spark.Place;
            float size = spark.Size * emitter.SizeAt(spark.Age);
            reach = new(MathF.Min(reach.X, place.X - size), MathF.Min(reach.Y, place.Y - size),
                MathF.Max(reach.Z, place.X + size), MathF.Max(reach.W, place.Y + size));
        }
    }

    public override bool IsEmpty => count == 0;

    public override void Draw(DrawList list)
    {
        if (count == 0) return;

        Vector4 seen = list.Visible;
        if (reach.X > seen.Z || reach.Y > seen.W || reach.Z < seen.X || reach.W < seen.Y) return;

        if (frame != Pictures.Frame) (frame, shownBefore, shown) = (Pictures.Frame, shown, 0);
        shown += count;
        ref readonly Matrix3x2 world = ref Object.World;
        var now = new Vector2(world.M31, world.M32);
        for (int e = 0; e < effect!.Emitters.Length; e++)
        {
            Emitter emitter = effect.Emitters[e];
            for (int i = 0; i < count; i++)
                if (sparks![i].Emitter == e) Draw(list, emitter, in sparks[i], emitter.Follow ? now : Vector2.Zero);
        }
    }

    void Draw(DrawList list, Emitter emitter, in Spark spark, Vector2 from)
    {
        Picture picture = emitter.Picture(spark.Picture);
        float scale = spark.Size * emitter.SizeAt(spark.Age) / MathF.Max(picture.Width, picture.Height);
        (float sin, float cos) = MathF.SinCos(spark.Angle);
        if (emitter.Along)
        {
            float speed = spark.Speed.Length();
            // A picture that came to rest keeps lying flat.
            Vector2 heading = speed > 0 ? spark.Speed / speed : Vector2.UnitX;
            (cos, sin) = (heading.X * cos - heading.Y * sin, heading.Y * cos + heading.X * sin);
        }
        Vector2 place = spark.Place + from;
        list.Add(picture, new Matrix3x2(cos * scale, sin * scale, -sin * scale, cos * scale, place.X, place.Y), emitter.ColorAt(spark.Age, Color));
    }
}
