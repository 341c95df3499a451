using System.Numerics;

namespace Engine;

/// <summary>A figure of bones and pictures that plays named animations on numbered tracks.</summary>
public sealed class Skeleton : Visual, IAnimated
{
    public const int TrackCount = 4;

    /// <summary>The object's scale at which a figure has its natural size: hunters stand 140 units tall then.</summary>
    public const float NaturalScale = 300;

    const float closeView = 1.5f;            // pixels an art unit measures from which the finer pictures are worth it

    const float CatchUpSeconds = 0.035f;     // after a jolt: the rest of the way falls to a third in this time

    struct Track
    {
        public string? Name;
        public SkeletonAnimation? Animation;
        public float Time;
        public bool Loop;
    }

    readonly Track[] tracks = new Track[TrackCount];
    readonly List<(int Track, string Name, bool Loop)> queue = [];
    readonly List<(int Bone, Vector2 Place)> moved = [];
    FigurePart?[] attached = [];
    Figure? figure;
    FigurePose? pose;
    float sincePose, reach, joltLeft, joltStrength;
    Vector2 joltPlace, lag;
    bool posed, blend, isWhole;
    int lastDrawn;

    /// <summary>Name of the bones and animations, and name of the look; both count from the next <see cref="Rebuild"/>.</summary>
    public string DataName { get; set; } = "";

    /// <summary>Rules also read it as the kind of a monster, and may change it without a rebuild.</summary>
    public string SkinName { get; set; } = "";

    /// <summary>Colour that the figure is filled with, and how far: the flash of a hit. At 1 it is twice as bright, at 3 nearly white.</summary>
    public Color FillColor { get; set; } = Color.White;
    public float FillPhase { get; set; }

    /// <summary>A line of light around the whole figure, so that it stands out in a crowd; clear for none.</summary>
    public Color RimColor { get; set; } = Color.Clear;

    /// <summary>Speed of all tracks; 0 freezes the figure.</summary>
    public float TimeScale { get; set; } = 1;

    /// <summary>Goes on while game time stands still: for screens over a paused game.</summary>
    public bool RealTime { get; set; }

    /// <summary>Takes up the data and skin names: setup pose, no animation, full alpha.</summary>
    public void Rebuild()
    {
        figure = Skeletons.Find(DataName, SkinName);
        pose = null;
        attached = new FigurePart?[figure?.Slots.Length ?? 0];
        Array.Clear(tracks);
        queue.Clear();
        moved.Clear();
        Color = Color.WithAlpha(1);
        posed = blend = isWhole = false;
        reach = joltLeft = 0;
        lag = default;
    }

    // A figure that nobody has built yet is built when it is first asked for something.
    Figure? Figure
    {
        get
        {
            if (figure == null && DataName != "") Rebuild();
            return figure;
        }
    }

    protected override void Copied() => pose = null;

    // ---- animations

    /// <summary>Plays an animation at once. One that already loops on the track goes on without a visible restart.</summary>
    public void Set(int track, string animation, bool loop)
    {
        EmptyQueue(track);
        ref Track now = ref tracks[track];
        if (!(loop && now.Loop && now.Name == animation)) Start(track, animation, loop);
    }

    /// <summary>Plays an animation after the current one has ended (a looping one: at the end of its round).</summary>
    public void Queue(int track, string animation, bool loop)
    {
        if (tracks[track].Name == null) Start(track, animation, loop);
        else queue.Add((track, animation, loop));
    }

    void Start(int track, string animation, bool loop, float time = 0)
    {
        SkeletonAnimation? found = Figure?.Find(animation);
        tracks[track] = new() { Name = animation, Animation = found, Loop = loop, Time = time };
        blend |= found is { Blends: true };
        posed = false;
    }

    /// <summary>Name of the current animation, also when it has ended and holds its last pose; "" when there is none.</summary>
    public string Current(int track = 0) => tracks[track].Name ?? "";

    public void ClearTrack(int track)
    {
        EmptyQueue(track);
        if (tracks[track].Name == null) return;

        tracks[track] = default;
        blend = true;
        posed = false;
    }

    public void ClearTracks()
    {
        for (int i = 0; i < TrackCount; i++) ClearTrack(i);
    }

    /// <summary>Gives all slots their first pictures again. Bones follow the animations anyway.</summary>
    public void SetupPose() => Array.Clear(attached);

    /// <summary>Seconds into the current animation of a track.</summary>
    public float GetTime(int track = 0) => tracks[track].Time;

    public void SetTime(int track, float seconds)
    {
        ref Track now = ref tracks[track];
        float length = now.Animation?.Length ?? 0;
        now.Time = now.Loop && length > 0 ? seconds % length : Math.Clamp(seconds, 0, length);
        posed = false;
    }

    /// <summary>Length of an animation in seconds; 0 when the figure does not know it.</summary>
    public float Length(string animation) => Figure?.Find(animation)?.Length ?? 0;

    public void Advance(float gameSeconds)
    {
        float seconds = (RealTime ? Time.RealDelta : gameSeconds) * TimeScale;
        if (seconds == 0) return;

        sincePose += seconds;
        if (joltLeft > 0)
        {
            joltLeft -= seconds;
            lag = joltPlace - ScenePlace;
        }
        else if (lag != default) lag = lag.LengthSquared() < 1 ? default : lag * MathF.Exp(-seconds / CatchUpSeconds);
        posed = false;
        for (int i = 0; i < TrackCount; i++)
            if (tracks[i].Name != null) Advance(i, seconds);
    }

    void Advance(int track, float seconds)
    {
        ref Track now = ref tracks[track];
        float length = now.Animation?.Length ?? 0;
        now.Time += seconds;
        if (now.Time < length) return;

        int next = NextInQueue(track);
        if (next >= 0)
        {
            var (_, name, loop) = queue[next];
            queue.RemoveAt(next);
            Start(track, name, loop, now.Time - length);
        }
        else now.Time = now.Loop && length > 0 ? now.Time % length : length;
    }

    void EmptyQueue(int track)
    {
        for (int next; (next = NextInQueue(track)) >= 0;) queue.RemoveAt(next);
    }

    int NextInQueue(int track)
    {
        for (int i = 0; i < queue.Count; i++)
            if (queue[i].Track == track) return i;
        return -1;
    }

    /// <summary>For the eye only: the figure stops where and as it is and trembles. Its object and animations go on, and it catches up.</summary>
    /// <param name="strength">In scene units.</param>
    public void Jolt(float seconds, float strength)
    {
        (joltLeft, joltStrength) = (seconds, strength);
        joltPlace = ScenePlace + lag;
    }

    Vector2 ScenePlace => new(Object.World.M31, Object.World.M32);

    // ---- bones and slots

    /// <summary>Shows another picture of the skin in a slot; "" empties it.</summary>
    public void SetAttachment(string slot, string attachment)
    {
        if (Figure == null) return;
        for (int i = 0; i < attached.Length; i++)
            if (figure!.Slots[i].Name == slot) attached[i] = figure.Part(attachment, figure.Slots[i].Half);
    }

    /// <summary>Moves a bone (such as "aim") to a place in the figure's own units: scene units, seen from its feet and facing right.</summary>
    public void SetBone(string bone, Vector2 place)
    {
        int number = Figure?.FindBone(bone) ?? -1;
        if (number < 0) return;

        posed = false;
        place /= figure!.Unit;
        for (int i = 0; i < moved.Count; i++)
            if (moved[i].Bone == number)
            {
                moved[i] = (number, place);
                return;
            }
        moved.Add((number, place));
    }

    /// <summary>Where a bone is in the scene: muzzles, hands.</summary>
    public Vector2 BonePlace(string bone)
    {
        int number = Figure?.FindBone(bone) ?? -1;
        if (number < 0) return Object == null ? default : new(Object.WorldPosition.X, Object.WorldPosition.Y);

        Matrix3x2 place = Pose().Places[number] * ToScene;
        return new(place.M31, place.M32);
    }

    /// <summary>Left, bottom, right and top of the figure as it stands now, in shares of its object's scale.</summary>
    public Vector4 Bounds()
    {
        if (Figure == null) return default;

        FigurePose now = Pose();
        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        for (int i = 0; i < figure!.Slots.Length; i++)
        {
            if (now.Alpha(i) < 0.5f || PartOf(i).Find(close: false) is not { } picture) continue;
            for (int corner = 0; corner < 4; corner++)
            {
                Vector2 place = new(picture.Left + (corner & 1) * picture.Width, picture.Bottom + (corner >> 1) * picture.Height);
                place = Vector2.Transform(place, now.Places[figure.Slots[i].Bone]);
                (low, high) = (Vector2.Min(low, place), Vector2.Max(high, place));
            }
        }
        return low.X > high.X ? default : new Vector4(low, high.X, high.Y) * (figure.Unit / NaturalScale);
    }

    Matrix3x2 ToScene => Matrix3x2.CreateScale(figure!.Unit / NaturalScale) * Object.World;

    FigurePose Pose()
    {
        if (pose != null && (posed || joltLeft > 0)) return pose;
        pose ??= new(figure!);

        Span<float> values = pose.Begin();
        foreach (ref readonly Track track in tracks.AsSpan()) track.Animation?.Apply(track.Time, values);

        // Loose parts feel the figure's way in art units, as if it faced right. A frozen one cannot glide into its pose.
        Matrix3x2 place = ToScene;
        float width = place.M11 != 0 ? place.M11 : 1, height = place.M22 != 0 ? place.M22 : 1;
        pose.Finish(TimeScale == 0 ? float.PositiveInfinity : sincePose, blend, moved, new(place.M31 / width, place.M32 / height));
        sincePose = 0;
        blend = false;
        posed = true;
        return pose;
    }

    // ---- drawing

    /// <summary>Asks for its pictures before it is shown, and does not begin from the pose in which it did.</summary>
    internal void Expect(DrawList list)
    {
        Draw(list);
        pose = null;
        posed = false;
    }

    public override void Draw(DrawList list) => Draw(list, opacity: 1);

    /// <summary>Draws the figure once more, thinly or some way aside of where it is.</summary>
    public void Draw(DrawList list, float opacity, Vector2 aside = default)
    {
        if (Color.A <= 0 || Figure == null) return;

        Matrix3x2 toScene = ToScene;
        float size = MathF.Max(MathF.Abs(toScene.M11) + MathF.Abs(toScene.M12), MathF.Abs(toScene.M22) + MathF.Abs(toScene.M21));
        if (size == 0 || !IsInSight(list.Visible, toScene.M31, toScene.M32, size)) return;

        FigurePose now = Pose();
        toScene.Translation += lag + aside;
        if (joltLeft > 0) toScene.M31 += (int)MathF.Round(joltLeft / Time.FrameSeconds) % 2 == 0 ? joltStrength : -joltStrength;
        if (reach == 0) reach = FindReach(now);
        bool close = size * list.Pixels > closeView;
        int first = list.Count;
        if (RimColor.A > 0) DrawRim(list, now, toScene, opacity * opacity);   // the parts above it do not cover a thin one
        int missing = list.Missing;
        Color light = FillColor.WithAlpha(Color.A);
        for (int i = 0; i < figure!.Slots.Length; i++)
        {
            SkeletonSlot slot = figure.Slots[i];
            float alpha = now.Alpha(i) * opacity;
            if (alpha <= 0.01f || PartOf(i).Find(close) is not { } picture) continue;

            Matrix3x2 place = now.Places[slot.Bone] * toScene;
            Color tint = slot.Tint * Color;
            list.Add(picture, place, tint.WithAlpha(tint.A * alpha), Additive || slot.Additive);
            if (slot.Additive) continue;
            for (float fill = FillPhase; fill > 0; fill--) list.Add(picture, place, light.WithAlpha(light.A * alpha * MathF.Min(fill, 1)), additive: true);
        }
        ShowWhole(list, first, isComplete: list.Missing == missing);
    }

    /// <summary>
    /// Nobody appears piece by piece. Whoever stands there already goes on without the one part that is still being painted.
    /// </summary>
    void ShowWhole(DrawList list, int first, bool isComplete)
    {
        if (Pictures.Frame - lastDrawn > 1) isWhole = false;
        lastDrawn = Pictures.Frame;
        isWhole |= isComplete;
        if (!isWhole) list.TakeBack(first);
    }

    void DrawRim(DrawList list, FigurePose now, in Matrix3x2 toScene, float opacity)
    {
        Color light = RimColor.WithAlpha(RimColor.A * Color.A * opacity);
        for (int i = 0; i < figure!.Slots.Length; i++)
        {
            SkeletonSlot slot = figure.Slots[i];
            if (!slot.Additive && now.Alpha(i) > 0.5f && PartOf(i).FindRim() is { } picture) list.Add(picture, now.Places[slot.Bone] * toScene, light);
        }
    }

    bool IsInSight(Vector4 visible, float x, float y, float size)
    {
        if (reach == 0) return true;         // not known before the first drawing
        float far = reach * size;
        return x + far > visible.X && x - far < visible.Z && y + far > visible.Y && y - far < visible.W;
    }

    FigurePart PartOf(int slot)
    {
        if (attached[slot] is { } chosen) return chosen;
        for (int i = TrackCount - 1; i >= 0; i--)
            if (tracks[i].Animation is { Swaps.Count: > 0 } animation)
                foreach (var (target, times, pictures) in animation.Swaps)
                {
                    if (figure!.Slots[target].Name != figure.Slots[slot].Name) continue;
                    int now = times.Length - 1;
                    while (now > 0 && times[now] > tracks[i].Time) now--;
                    return figure.Part(pictures[now], figure.Slots[slot].Half);
                }
        return figure!.Parts[slot];
    }

    // Animations move the parts away from where they are now, hence the share on top.
    float FindReach(FigurePose now)
    {
        float far = 1;
        for (int i = 0; i < figure!.Slots.Length; i++)
        {
            if (PartOf(i).Find(close: false) is not { } picture) continue;
            Matrix3x2 place = now.Places[figure.Slots[i].Bone];
            far = MathF.Max(far, new Vector2(place.M31, place.M32).Length() + MathF.Max(picture.Width, picture.Height));
        }
        return far * 1.25f;
    }
}
