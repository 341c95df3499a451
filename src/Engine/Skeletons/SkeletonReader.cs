/*
 * Turns the lines of a skeleton text into a rig with sampled animations, and into the figures that
 * use it. Read hands each line to ReadLine, where the first word picks a handler; a line with
 * another first word belongs to the skin or animation begun above it, which inSkin and animation
 * remember. Bones, slots and curves refer to each other by position in the rig's lists, so a bone
 * or slot must stand above the lines that name it. Skins are only collected at first, and MakeSkin
 * builds their figures after the last line. Handlers take words from a Words cursor and throw
 * Problem, which Read logs before it goes on.
 */
using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>
/// Reads a skeleton file: bones, slots, animations and skins, one a line (content/skeletons/README.md). Places and
/// angles stand there as in art files, y down and clockwise. A damaged line is reported and the rest still counts.
/// </summary>
sealed class SkeletonReader
{
    const float Degree = MathF.PI / 180;

    /// <summary>
    /// What may stand behind the dot in a key line such as BONE.x. "alpha" and "picture" are
    /// missing here because they belong to slots, and ReadKeys handles them first.
    /// </summary>
    static readonly Dictionary<string, Channel> channels = new()
    {
        ["x"] = Channel.X, ["y"] = Channel.Y, ["angle"] = Channel.Angle, ["width"] = Channel.ScaleX, ["height"] = Channel.ScaleY, ["aim"] = Channel.Aim,
    };

    readonly SkeletonFile file = new();
    readonly List<SkinLines> skins = [];
    /// <summary>
    /// Receives the key lines that follow. Other known words set it back to null, so that keys
    /// without an animation are reported as unknown words.
    /// </summary>
    SkeletonAnimation? animation;
    /// <summary>
    /// "cycle" belongs to the animation being read and matters only to Sample, which then joins the
    /// last key to the first. Whether playback loops is decided by the caller of Skeleton.Set or
    /// Queue.
    /// </summary>
    bool cycle, inSkin;

    /// <summary>One skin with the lines below it, put together when the whole file has been read.</summary>
    sealed record SkinLines(int Line, string Header)
    {
        public List<(int Line, string Text)> Details { get; } = [];
    }

    /// <summary>
    /// Try catches this type only, so a mistake in the text has to be thrown as a Problem. Another
    /// exception leaves Read and ends the reading of the whole file.
    /// </summary>
    sealed class Problem(string message) : Exception(message);

    Rig Rig => file.Rig;

    public static SkeletonFile Read(string name, IReadOnlyList<string> lines)
    {
        var reader = new SkeletonReader();
        for (int i = 0; i < lines.Count; i++) Try(i + 1, () => reader.ReadLine(i + 1, lines[i]));
        // A second pass, because a skin's slot and bone names are checked against the rig, which
        // may still grow on lines below the skin.
        foreach (SkinLines skin in reader.skins) reader.MakeSkin(skin, Try);
        return reader.file;

        void Try(int line, Action read)
        {
            try
            {
                read();
            }
            catch (Problem problem)
            {
                Log.Error($"{name}:{line}: {problem.Message}");
            }
        }
    }

    void ReadLine(int line, string text)
    {
        var words = new Words(text);
        // Returns before the state below changes, so blank lines and comments end neither a skin
        // nor an animation.
        if (words.AtEnd) return;

        string first = words.Next("");
        bool known = true;
        // These words win over keys and skin details: a bone called "aim" can be animated as
        // "aim.x", but a line that starts with a bare "aim" goes to ReadAim.
        switch (first)
        {
            case "use": Use(words.Next("the file to use")); break;
            // Inside a skin the guard fails and the line becomes a detail, which sets the unit of
            // that figure instead of the rig's.
            case "unit" when !inSkin: Rig.Unit = words.Number("the unit"); break;
            case "bone": ReadBone(words); break;
            case "limb": ReadLimb(words); break;
            case "loose": ReadLoose(words); break;
            case "aim": ReadAim(words); break;
            case "slot": ReadSlot(words); break;
            case "joint": ReadJoint(words); break;
            case "animation": ReadAnimation(words); break;
            case "skin": ReadSkin(line, text); break;
            default: known = false; break;
        }
        if (known)
        {
            inSkin = first == "skin";
            if (first != "animation") animation = null;
        }
        else if (inSkin) AddDetail(line, text);
        else if (animation != null) ReadKeys(animation, first, words);
        else throw new Problem($"unknown word \"{first}\"");
    }

    /// <summary>
    /// Parents, slots and curves are stored as list positions, so the copied ones fit only if this
    /// rig had no bones or slots before. The animations are shared objects; an "animation" line of
    /// the same name puts a new object in this rig's table and leaves the other rig's alone.
    /// </summary>
    void Use(string name)
    {
        Rig other = Skeletons.Find(name).Rig;
        Rig.Unit = other.Unit;
        Rig.Aim = other.Aim;
        Rig.Bones.AddRange(other.Bones);
        Rig.Slots.AddRange(other.Slots);
        foreach (var (key, value) in other.Animations) Rig.Animations[key] = value;
    }

    // ---- bones

    void ReadBone(Words words)
    {
        string name = words.Next("the bone's name");
        int parent = words.Next("the parent bone") is var above && above == "-" ? -1 : BoneNumber(above);
        // The angle is optional: if an option such as "turn" follows the place, it is 0. Its sign
        // flips because the rig has y up and counts counter-clockwise, so 90 in the file becomes
        // -π/2.
        var bone = new Bone(name, parent, words.Place(), words.AtEnd || !words.NextIsNumber ? 0 : -words.Number("the angle") * Degree);
        while (!words.AtEnd)
            bone = words.Next("") switch
            {
                "turn" => bone with { Turn = words.Number("the share") },
                "look" => bone with { Look = words.Number("the share") },
                "size" => bone with { Scale = words.Pair("the size") },
                var other => throw new Problem($"a bone has no \"{other}\""),
            };
        AddBone(bone);
    }

    /// <summary>
    /// A known name is replaced at its old position, so that the numbers held by children, slots
    /// and curves stay right. The old bone goes entirely, including what a "loose" line gave it.
    /// </summary>
    void AddBone(Bone bone)
    {
        int known = Rig.FindBone(bone.Name);
        if (known < 0) Rig.Bones.Add(bone);
        else Rig.Bones[known] = bone;
    }

    void ReadLimb(Words words)
    {
        string upper = words.Next("the upper bone"), lower = words.Next("the lower bone");
        int parent = BoneNumber(words.Next("the parent bone"));
        Vector2 place = words.Place();
        int target = BoneNumber(words.Next("the bone to reach"));
        // The bend changes its sign like an angle but is not turned into radians.
        var reach = new Reach(target, words.Number("the upper length"), words.Number("the lower length"), -words.Number("the bend"));
        AddBone(new(upper, parent, place, 0) { Reach = reach });
        // The upper bone must be added first, since its number is looked up here. The lower one
        // starts at the upper one's far end: with an upper length of 20 it sits at (0, -20), y
        // being up.
        AddBone(new(lower, Rig.FindBone(upper), new(0, -reach.Upper), 0) { LowerHalf = true });
    }

    void ReadLoose(Words words)
    {
        int bone = BoneNumber(words.Next("the bone"));
        Rig.Bones[bone] = Rig.Bones[bone] with { Loose = words.Place(), LooseLimit = words.Number("the greatest angle") * Degree };
    }

    void ReadAim(Words words)
    {
        int bone = BoneNumber(words.Next("the bone")), target = BoneNumber(words.Next("the target")), tip = BoneNumber(words.Next("the tip"));
        // Unlike the y of a place, the height is not negated: it already counts upwards.
        Rig.Aim = new(bone, target, tip, new(0, words.Number("the height")), words.Number("the distance"));
    }

    int BoneNumber(string name) => Rig.FindBone(name) is >= 0 and var bone ? bone : throw new Problem($"there is no bone \"{name}\"");

    // ---- slots

    void ReadSlot(Words words)
    {
        string name = words.Next("the slot's name");
        int bone = BoneNumber(words.Next("the bone"));
        AddSlot(Options(new(name, bone, words.Next("the picture"), SlotHalf.Whole), words));
    }

    // Two halves of a limb: first both outlines, then both insides, so that no line crosses the joint.
    void ReadJoint(Words words)
    {
        (string name, string picture)[] halves = [Half(), Half()];
        // Kept as text, because a Words can be read only once and each of the four slots reads the
        // options afresh.
        string options = words.Rest();
        // Slots are drawn in list order, so halves A and B give A line, B line, A fill, B fill.
        // Both slots of a half carry the bone's name, and Skeleton changes pictures by slot name,
        // so they change together.
        foreach (SlotHalf half in (SlotHalf[])[SlotHalf.Line, SlotHalf.Fill])
            foreach (var (name, picture) in halves)
                AddSlot(Options(new(name, BoneNumber(name), picture, half), new(options)));

        (string, string) Half()
        {
            // Without a colon the one word serves as both bone and picture.
            string[] parts = words.Next("a half as BONE:PICTURE").Split(':');
            return (parts[0], parts[^1]);
        }
    }

    static SkeletonSlot Options(SkeletonSlot slot, Words words)
    {
        while (!words.AtEnd)
            slot = words.Next("") switch
            {
                "tint" => slot with { Tint = words.Color() },
                "alpha" => slot with { Alpha = words.Number("the opacity") },
                "light" => slot with { Additive = true },
                var other => throw new Problem($"a slot has no \"{other}\""),
            };
        return slot;
    }

    /// <summary>
    /// Slots are always appended, even under a known name, unlike bones.
    /// </summary>
    void AddSlot(SkeletonSlot slot) => Rig.Slots.Add(slot);

    // ---- animations

    void ReadAnimation(Words words)
    {
        string name = words.Next("the animation's name");
        float length = words.Number("the length");
        if (length is <= 0 or > 60) throw new Problem("an animation lasts up to 60 seconds");
        animation = new(name, length);
        cycle = false;
        // Replaces an animation of the same name, such as one that came with "use".
        Rig.Animations[name] = animation;
        while (!words.AtEnd)
            switch (words.Next(""))
            {
                case "cycle": cycle = true; break;
                case "sudden": animation.Blends = false; break;
                case var other: throw new Problem($"an animation is not \"{other}\"");
            }
    }

    void ReadKeys(SkeletonAnimation into, string what, Words words)
    {
        if (what == "take")
        {
            Take(into, words);
            return;
        }
        string[] target = what.Split('.');
        string channel = target.Length > 1 ? target[1] : "";
        if (channel is "alpha" or "picture")
        {
            int slot = Rig.FindSlot(target[0]);
            if (slot < 0) throw new Problem($"there is no slot \"{target[0]}\"");
            // Slot curves get negative numbers, slot 0 being -1 and slot 2 being -3, so they never
            // meet a bone's values. The curve holds the difference from the slot's own alpha: with
            // alpha 0.4 a key of 1 is stored as 0.6.
            if (channel == "picture") ReadSwaps(into, slot, words);
            else AddCurve(into, -1 - slot, words, 0, value => value - Rig.Slots[slot].Alpha);
            return;
        }

        int bone = BoneNumber(target[0]);
        if (words.Peek == "like") Repeat(into, bone, words);
        else if (channel != "")
        {
            if (!channels.TryGetValue(channel, out Channel one)) throw new Problem($"a bone has no \"{channel}\"");
            AddCurve(into, ValueOf(bone, one), words, 0, Converter(one));
        }
        else
        {
            // A bare bone name sets x, y and angle from the same keys, one pass for each part.
            // That replaces earlier curves of these three, so a line such as BONE.x has to come
            // after it.
            string rest = words.Rest();
            for (int i = 0; i < 3; i++) AddCurve(into, ValueOf(bone, (Channel)i), new(rest), i, Converter((Channel)i));
        }
    }

    static int ValueOf(int bone, Channel channel) => bone * Rig.BoneValues + (int)channel;

    /// <summary>
    /// Brings file values to the rig's directions and units. Sizes are kept as the difference from
    /// 1, so a key of 1.2 becomes 0.2 and 0 means unchanged.
    /// </summary>
    static Func<float, float> Converter(Channel channel) => channel switch
    {
        Channel.Y => static value => -value,
        Channel.Angle => static value => -value * Degree,
        Channel.ScaleX or Channel.ScaleY => static value => value - 1,
        _ => static value => value,
    };

    // Keys are TIME:VALUE or TIME:X,Y,ANGLE, with the way to the next key behind a slash.
    void AddCurve(SkeletonAnimation into, int value, Words words, int part, Func<float, float> convert)
    {
        var keys = new List<(float Time, float Value, string Way)>();
        while (!words.AtEnd)
        {
            string word = words.Next("");
            string[] way = word.Split('/'), sides = way[0].Split(':');
            if (sides.Length != 2) throw new Problem($"\"{word}\" is no key TIME:VALUE");
            string[] values = sides[1].Split(',');
            // Parts left out count as 0: "0.5:3" on a bare bone name means x 3, y 0 and angle 0.
            keys.Add((Words.ToNumber(sides[0]), convert(part < values.Length ? Words.ToNumber(values[part]) : 0), way.Length > 1 ? way[1] : ""));
        }
        if (keys.Count == 0) throw new Problem("keys are missing");
        // Equal times are allowed and make a jump, since Sample leaves from the last key already
        // reached.
        for (int i = 1; i < keys.Count; i++)
            if (keys[i].Time < keys[i - 1].Time) throw new Problem("the keys are not in the order of time");

        SetCurve(into, value, Sample(keys, into));
    }

    /// <summary>
    /// Keeps at most one curve for each value, so the later line wins over keys, "like" and "take"
    /// above it.
    /// </summary>
    static void SetCurve(SkeletonAnimation into, int value, float[] samples)
    {
        into.Curves.RemoveAll(curve => curve.Value == value);
        into.Curves.Add((value, samples));
    }

    float[] Sample(List<(float Time, float Value, string Way)> keys, SkeletonAnimation into)
    {
        var samples = new float[into.LastSample + 1];
        for (int i = 0; i <= into.LastSample; i++)
        {
            float time = into.Length * i / into.LastSample;
            // The first key still ahead, or -1 after the last. The small margin counts a key as
            // reached when rounding puts the sample just short of it.
            int next = keys.FindIndex(key => key.Time > time + 1e-5f);
            // Nothing to blend here: outside the keys of an animation without "cycle", with a
            // single key, or after a last key that stands at the end. The nearest key's value is
            // held.
            if ((!cycle && next <= 0) || keys.Count == 1 || (next < 0 && keys[^1].Time >= into.Length))
            {
                samples[i] = next == 0 ? keys[0].Value : keys[^1].Value;
                continue;
            }
            var from = next > 0 ? keys[next - 1] : keys[^1];
            var to = next >= 0 ? keys[next] : keys[0];
            // In a cycle the gap between last and first key runs across the end. With length 1 and
            // keys at 0.2 and 0.8, time 0.9 lies between 0.8 and 1.2, a share of 0.25; time 0.1
            // lies between -0.2 and 0.2, a share of 0.75.
            float start = next == 0 ? from.Time - into.Length : from.Time, end = next < 0 ? to.Time + into.Length : to.Time;
            // A last key beyond the animation's length can leave no span to divide by; then the
            // next key's value is taken.
            float share = end > start ? (time - start) / (end - start) : 1;
            samples[i] = from.Value + (to.Value - from.Value) * Way(from.Way, share);
        }
        return samples;
    }

    /// <summary>
    /// Maps the share of time between two keys to the share of the change. Each way starts at 0 and
    /// ends at 1, except "hold", which stays on the old value until the next key. "over" passes its
    /// goal, reaching about 1.1 near t = 0.58, and comes back.
    /// </summary>
    static float Way(string name, float t) => name switch
    {
        "" => 0.5f * t + 0.5f * t * t * (3 - 2 * t),
        "even" => t,
        "slow" => t * t,
        "fast" => 1 - (1 - t) * (1 - t),
        "over" => 1 + 2.7f * MathF.Pow(t - 1, 3) + 1.7f * MathF.Pow(t - 1, 2),
        "hold" => 0,
        _ => throw new Problem($"unknown way \"{name}\": even, slow, fast, over or hold"),
    };

    /// <summary>
    /// Skeleton.PartOf looks from the back for the last time already reached, so times must ascend;
    /// the first picture also shows before its own time. If two lists name the same slot, the first
    /// one counts.
    /// </summary>
    static void ReadSwaps(SkeletonAnimation into, int slot, Words words)
    {
        var times = new List<float>();
        var pictures = new List<string>();
        while (!words.AtEnd)
        {
            string[] sides = words.Next("").Split(':');
            times.Add(Words.ToNumber(sides[0]));
            pictures.Add(sides[^1]);
        }
        into.Swaps.Add((slot, times.ToArray(), pictures.ToArray()));
    }

    // BONE like OTHER 0.5: the same way, half a round later.
    void Repeat(SkeletonAnimation into, int bone, Words words)
    {
        words.Next("");
        int other = BoneNumber(words.Next("the other bone"));
        // The shift is a share of the length, from 0 up, rounded to whole samples.
        int shift = (int)MathF.Round((words.AtEnd ? 0 : words.Number("the shift")) * into.LastSample);
        // Works on a copy of the list because SetCurve changes it. Only curves already read are
        // found, so the other bone's keys must stand above this line.
        foreach (var (value, samples) in into.Curves.ToArray())
        {
            if (value < 0 || value / Rig.BoneValues != other) continue;
            // The copy runs ahead by the shift. The last sample is left out of the round, as it is
            // the same moment as the first: with LastSample 60 and shift 30, sample 0 takes 30,
            // sample 40 takes 10 and sample 60 takes 30 again.
            float[] shifted = Enumerable.Range(0, samples.Length).Select(i => samples[(i + shift) % into.LastSample]).ToArray();
            SetCurve(into, ValueOf(bone, (Channel)(value % Rig.BoneValues)), shifted);
        }
    }

    /// <summary>
    /// Copies all curves of another animation, slot alphas included but not picture swaps,
    /// stretched to this one's length. Keys meant to differ must stand below it, or they are
    /// overwritten.
    /// </summary>
    void Take(SkeletonAnimation into, Words words)
    {
        string name = words.Next("the animation to take");
        if (!Rig.Animations.TryGetValue(name, out SkeletonAnimation? other)) throw new Problem($"there is no animation \"{name}\"");
        bool backwards = !words.AtEnd && words.Next("") == "backwards";
        foreach (var (value, samples) in other.Curves)
        {
            float[] taken = Enumerable.Range(0, into.LastSample + 1)
                .Select(i => samples[(int)MathF.Round((backwards ? into.LastSample - i : i) / (float)into.LastSample * other.LastSample)]).ToArray();
            SetCurve(into, value, taken);
        }
    }

    // ---- skins

    // "skin NAME_{a,b,c} ..." stands for three skins; {x,y,z} below it gives each its own word.
    void ReadSkin(int line, string text)
    {
        skinStart = skins.Count;
        int open = text.IndexOf('{'), close = text.IndexOf('}');
        // The first pair of braces alone decides how many skins there are: two commas make three.
        int count = open < 0 || close < open ? 1 : text[open..close].Count(c => c == ',') + 1;
        for (int i = 0; i < count; i++) skins.Add(new(line, Choose(text, i)));
    }

    /// <summary>
    /// Position of the first skin from the latest "skin" line; those from here to the end of the
    /// list share the details that follow.
    /// </summary>
    int skinStart;

    void AddDetail(int line, string text)
    {
        for (int i = skinStart; i < skins.Count; i++) skins[i].Details.Add((line, Choose(text, i - skinStart)));
    }

    static string Choose(string text, int number)
    {
        for (int open; (open = text.IndexOf('{')) >= 0;)
        {
            int close = text.IndexOf('}', open);
            if (close < 0) throw new Problem("a \"}\" is missing");
            string[] choices = text[(open + 1)..close].Split(',');
            // A list that is too short repeats its last choice, so {x,y} gives the third skin y,
            // and {x} gives x to all.
            text = text[..open] + choices[Math.Min(number, choices.Length - 1)] + text[(close + 1)..];
        }
        return text;
    }

    /// <summary>
    /// The header and each detail are tried separately: a bad detail is logged and the figure still
    /// made, while a bad header loses the skin with its details.
    /// </summary>
    void MakeSkin(SkinLines skin, Action<int, Action> tryLine) => tryLine(skin.Line, () =>
    {
        var words = new Words(skin.Header);
        words.Next("");
        string name = words.Next("the skin's name"), art = words.Next("the art file");
        Rig rig = Rig;
        var pictures = new Dictionary<string, string>();
        var plays = new Dictionary<string, string>();
        ReadPictures();

        // "plays" is still empty at this point; the "play" details fill it afterwards.
        var figure = new Figure(name, art, rig, pictures, plays);
        foreach (var (line, text) in skin.Details) tryLine(line, () => ReadDetail(figure, plays, new(text)));
        file.Figures[name] = figure;

        void ReadPictures()
        {
            while (!words.AtEnd)
            {
                string word = words.Next("");
                if (word == "on") rig = Skeletons.Find(words.Next("the rig's file")).Rig;
                else if (word.Split('=') is [var slot, var picture]) pictures[slot] = picture;
                else throw new Problem($"\"{word}\" is no SLOT=PICTURE");
            }
            // Checked only after all words are read, because "on" may follow the pairs and change
            // the rig that the names belong to.
            foreach (string slot in pictures.Keys)
                if (rig.FindSlot(slot) < 0) throw new Problem($"there is no slot \"{slot}\"");
        }
    });

    static void ReadDetail(Figure figure, Dictionary<string, string> plays, Words words)
    {
        string what = words.Next("");
        switch (what)
        {
            case "unit": figure.Unit = words.Number("the unit"); break;
            case "play": plays[words.Next("the animation")] = words.Next("the gesture"); break;
            case "hold":
                if (figure.Aim == null) throw new Problem("this figure aims at nothing");
                figure.Aim = figure.Aim with { Pivot = new(0, words.Number("the height")), Distance = words.Number("the distance") };
                break;
            case "place" or "size":
                string name = words.Next("the bone");
                // Searches the figure's own bones, since "on" may have given it another rig than
                // this file's.
                int bone = Array.FindIndex(figure.Bones, each => each.Name == name);
                if (bone < 0) throw new Problem($"there is no bone \"{name}\"");
                figure.Bones[bone] = what == "size" ? figure.Bones[bone] with { Scale = words.Pair("the size") }
                    : figure.Bones[bone] with { Place = words.Place(), Angle = words.AtEnd ? figure.Bones[bone].Angle : -words.Number("the angle") * Degree };
                break;
            default: throw new Problem($"a skin has no \"{what}\"");
        }
    }

    sealed class Words(string line)
    {
        /// <summary>
        /// Only a "#" standing alone starts a comment, so colours such as #ff8000 pass as words.
        /// </summary>
        readonly string[] words = line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).TakeWhile(word => word != "#").ToArray();
        int next;

        public bool AtEnd => next >= words.Length;
        public string Peek => AtEnd ? "" : words[next];
        public bool NextIsNumber => float.TryParse(Peek, CultureInfo.InvariantCulture, out _);

        public string Next(string what) => AtEnd ? throw new Problem($"{what} is missing") : words[next++];
        public float Number(string what) => ToNumber(Next(what));
        public Vector2 Place() => new(Number("x"), -Number("y"));

        /// <summary>
        /// "1.2,0.8" gives two sizes, while a single "1.2" counts for both.
        /// </summary>
        public Vector2 Pair(string what)
        {
            string[] sides = Next(what).Split(',');
            return new(ToNumber(sides[0]), ToNumber(sides[^1]));
        }

        public Color Color()
        {
            string word = Next("the colour");
            return Engine.Color.TryHex(word, out Color color) ? color : throw new Problem($"\"{word}\" is no colour #rrggbb");
        }

        public string Rest()
        {
            string rest = string.Join(' ', words[next..]);
            next = words.Length;
            return rest;
        }

        /// <summary>
        /// The invariant culture keeps the point as decimal sign on every machine. NaN and infinity
        /// are refused, as NaN would slip through range checks such as that of the animation's
        /// length.
        /// </summary>
        public static float ToNumber(string word) =>
            float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out float value) && float.IsFinite(value)
                ? value : throw new Problem($"\"{word}\" is no number");
    }
}
