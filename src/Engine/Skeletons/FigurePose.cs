using System.Numerics;

namespace Engine;

/// <summary>
/// Places the bones of one figure. Whatever changes its animations suddenly, the figure moves on from where it is:
/// the difference to the new pose is kept and fades within a few frames.
/// </summary>
sealed class FigurePose
{
    const float BlendSeconds = 0.055f;       // the difference falls to a third in this time
    const float AimSeconds = 0.03f;
    const float LongestGap = 0.25f;          // a figure that was out of sight longer starts afresh
    const float LongestStretch = 1.3f;       // arms may grow a little rather than let go of a gun
    const float LooseSpring = 190, LooseFriction = 15, LooseWind = 0.0021f, FastestWind = 900;

    readonly Figure figure;
    readonly float[] wanted, shown, rest;
    readonly Matrix3x2[] places;
    readonly float[] turns, swing, swingSpeed;
    readonly Vector2 tip;
    Vector2 lastPlace;
    float aimAngle;
    bool fresh = true;

    public FigurePose(Figure figure)
    {
        this.figure = figure;
        int values = figure.Bones.Length * Rig.BoneValues + figure.Slots.Length;
        (wanted, shown, rest) = (new float[values], new float[values], new float[values]);
        places = new Matrix3x2[figure.Bones.Length];
        (turns, swing, swingSpeed) = (new float[places.Length], new float[places.Length], new float[places.Length]);
        if (figure.Aim != null) tip = figure.AimTip();
    }

    /// <summary>Where each bone is, in art units with y up.</summary>
    public ReadOnlySpan<Matrix3x2> Places => places;

    public float Alpha(int slot) => figure.Slots[slot].Alpha + shown[^(slot + 1)];

    /// <summary>The animations of all tracks write into this one after the other.</summary>
    public Span<float> Begin()
    {
        Array.Clear(wanted);
        return wanted;
    }

    /// <param name="seconds">Time since the last pose.</param>
    /// <param name="blend">An animation has changed since then.</param>
    /// <param name="moved">Bones that the rules have put somewhere, as bone and place.</param>
    /// <param name="place">Where the figure stands, in its own art units and facing right.</param>
    public void Finish(float seconds, bool blend, List<(int Bone, Vector2 Place)> moved, Vector2 place)
    {
        if (fresh || seconds > LongestGap)
        {
            Array.Clear(rest);
            Array.Clear(swing);
            Array.Clear(swingSpeed);
            wanted.CopyTo(shown, 0);
            lastPlace = place;
            blend = false;
        }
        float keep = MathF.Exp(-seconds / BlendSeconds);
        for (int i = 0; i < shown.Length; i++)
        {
            if (blend) rest[i] = shown[i] - wanted[i];
            rest[i] *= keep;
            shown[i] = wanted[i] + rest[i];
        }
        FindAimAngle(seconds, moved);
        Vector2 wind = seconds > 0 ? (lastPlace - place) / seconds : Vector2.Zero;
        if (wind.Length() > FastestWind) wind *= FastestWind / wind.Length();
        lastPlace = place;
        for (int i = 0; i < places.Length; i++)
            if (!figure.Bones[i].LowerHalf) PlaceBone(i, moved, wind, MathF.Min(seconds, 0.05f));
        fresh = false;
    }

    void FindAimAngle(float seconds, List<(int Bone, Vector2 Place)> moved)
    {
        if (figure.Aim is not { } aim) return;

        Vector2 pivot = aim.Pivot / figure.Unit, way = Vector2.UnitX;
        foreach (var (bone, place) in moved)
            if (bone == aim.Target) way = place - pivot;
        float angle = MathF.Atan2(way.Y, way.X);
        float weight = wanted[aim.Bone * Rig.BoneValues + (int)Channel.Aim];
        if (weight == 0) return;             // lowers the gun from where it pointed last
        bool begins = shown[aim.Bone * Rig.BoneValues + (int)Channel.Aim] < 0.1f;
        aimAngle = begins || fresh ? angle : aimAngle + Nearest(angle - aimAngle) * (1 - MathF.Exp(-seconds / AimSeconds));
    }

    static float Nearest(float angle) => MathF.IEEERemainder(angle, MathF.Tau);

    void PlaceBone(int number, List<(int Bone, Vector2 Place)> moved, Vector2 wind, float seconds)
    {
        Bone bone = figure.Bones[number];
        ReadOnlySpan<float> change = shown.AsSpan(number * Rig.BoneValues, Rig.BoneValues);
        Matrix3x2 parent = bone.Parent < 0 ? Matrix3x2.Identity : places[bone.Parent];
        float parentTurn = bone.Parent < 0 ? 0 : turns[bone.Parent];

        Vector2 local = bone.Place + new Vector2(change[(int)Channel.X], change[(int)Channel.Y]);
        foreach (var (other, at) in moved)
            if (other == number) local = at;
        Vector2 place = Vector2.Transform(local, parent);
        if (bone.Reach != null)
        {
            PlaceLimb(number, bone.Reach, place);
            return;
        }

        float own = bone.Angle + change[(int)Channel.Angle];
        if (bone.LooseLimit > 0) own += Swing(number, bone, parentTurn + own, wind, seconds);
        float turn = parentTurn * bone.Turn + own;
        bool free = bone.Turn != 1;          // does not simply go along with its parent
        if (figure.Aim is { } aim)
        {
            float weight = shown[aim.Bone * Rig.BoneValues + (int)Channel.Aim];
            if (bone.Look != 0)
            {
                turn += aimAngle * bone.Look * weight;
                free = true;
            }
            if (number == aim.Bone && weight != 0)
            {
                Vector2 along = new(MathF.Cos(aimAngle), MathF.Sin(aimAngle)), up = new(-along.Y, along.X);
                Vector2 aimed = aim.Pivot / figure.Unit + along * (aim.Distance / figure.Unit - tip.X) - up * tip.Y;
                place = Vector2.Lerp(place, aimed, weight);
                turn += Nearest(aimAngle - turn) * weight;
                free = true;
            }
        }

        Vector2 size = bone.Scale + new Vector2(change[(int)Channel.ScaleX], change[(int)Channel.ScaleY]);
        turns[number] = turn;
        places[number] = free ? Place(size, turn, place) : Place(size, own, local) * parent;
    }

    static Matrix3x2 Place(Vector2 size, float turn, Vector2 place)
    {
        (float sin, float cos) = turn == 0 ? (0, 1) : MathF.SinCos(turn);
        return new(cos * size.X, sin * size.X, -sin * size.Y, cos * size.Y, place.X, place.Y);
    }

    // Two halves of known length find the joint between a shoulder and a hand. Their pictures hang down from the joints.
    void PlaceLimb(int upper, Reach reach, Vector2 start)
    {
        Matrix3x2 target = places[reach.Target];
        Vector2 way = new Vector2(target.M31, target.M32) - start;
        float distance = MathF.Max(way.Length(), MathF.Abs(reach.Upper - reach.Lower) + 0.5f);
        float stretch = Math.Clamp(distance / (reach.Upper + reach.Lower - 0.3f), 1, LongestStretch);
        float first = reach.Upper * stretch, second = reach.Lower * stretch;
        distance = MathF.Min(distance, first + second - 0.01f);
        float straight = MathF.Atan2(way.Y, way.X);
        float corner = MathF.Acos(Math.Clamp((first * first + distance * distance - second * second) / (2 * first * distance), -1, 1));
        float upperAngle = straight + corner * reach.Bend;
        Vector2 joint = start + first * new Vector2(MathF.Cos(upperAngle), MathF.Sin(upperAngle));
        Vector2 end = start + distance * new Vector2(MathF.Cos(straight), MathF.Sin(straight));
        float lowerAngle = MathF.Atan2(end.Y - joint.Y, end.X - joint.X);

        Vector2 size = new(1, stretch);
        turns[upper] = upperAngle + MathF.PI / 2;
        turns[upper + 1] = lowerAngle + MathF.PI / 2;
        places[upper] = Place(size, turns[upper], start);
        places[upper + 1] = Place(size, turns[upper + 1], joint);
    }

    // A pendulum that the figure's own speed blows back.
    float Swing(int number, Bone bone, float turn, Vector2 wind, float seconds)
    {
        (float sin, float cos) = MathF.SinCos(turn + swing[number]);
        Vector2 end = new(bone.Loose.X * cos - bone.Loose.Y * sin, bone.Loose.X * sin + bone.Loose.Y * cos);
        float push = (end.X * wind.Y - end.Y * wind.X) / bone.Loose.Length() * LooseWind;
        swingSpeed[number] += (LooseSpring * (push - swing[number]) - LooseFriction * swingSpeed[number]) * seconds;
        return swing[number] = Math.Clamp(swing[number] + swingSpeed[number] * seconds, -bone.LooseLimit, bone.LooseLimit);
    }
}
