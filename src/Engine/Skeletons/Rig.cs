using System.Numerics;

namespace Engine;

/// <summary>What an animation can change. All values are differences from the setup, so that 0 changes nothing.</summary>
enum Channel { X, Y, Angle, ScaleX, ScaleY, Aim }

/// <summary>One bone in its setup place. Lengths are art units with y up, angles radians counter-clockwise.</summary>
sealed record Bone(string Name, int Parent, Vector2 Place, float Angle)
{
    public Vector2 Scale { get; init; } = Vector2.One;

    /// <summary>Share of the parent's rotation that the bone takes part in: a head stays level at 0.</summary>
    public float Turn { get; init; } = 1;

    /// <summary>Share of the aiming angle that is added: the eyes follow the gun.</summary>
    public float Look { get; init; }

    /// <summary>Direction and length of something loose (hair, scarf, tail) that trails behind, and how far it may swing.</summary>
    public Vector2 Loose { get; init; }
    public float LooseLimit { get; init; }

    /// <summary>Set on the upper half of a limb, whose lower half is the next bone: its end reaches for the target bone.</summary>
    public Reach? Reach { get; init; }
    public bool LowerHalf { get; init; }
}

sealed record Reach(int Target, float Upper, float Lower, float Bend);

/// <summary>The bone turns about a pivot so that its tip, a bone below it, points at the target from a fixed distance.</summary>
sealed record Aim(int Bone, int Target, int Tip, Vector2 Pivot, float Distance);

enum SlotHalf { Whole, Line, Fill }

/// <summary>A place in the drawing order that shows one picture of the skin on a bone.</summary>
sealed record SkeletonSlot(string Name, int Bone, string Picture, SlotHalf Half)
{
    public Color Tint { get; init; } = Color.White;
    public float Alpha { get; init; } = 1;
    public bool Additive { get; init; }
}

/// <summary>An animation, sampled sixty times a second when it is read, so that playing it needs no search for keys.</summary>
sealed class SkeletonAnimation(string name, float length)
{
    public const float SamplesPerSecond = 60;

    public string Name { get; } = name;
    public float Length { get; } = length;

    /// <summary>False: the figure jumps into the first pose, as a recoil must.</summary>
    public bool Blends { get; set; } = true;

    public int LastSample { get; } = Math.Max(1, (int)MathF.Round(length * SamplesPerSecond));

    /// <summary>Place in the pose (slots count backwards from its end, so that a rig can grow) and the values over time.</summary>
    public List<(int Value, float[] Samples)> Curves { get; } = [];

    /// <summary>Pictures that change at certain times.</summary>
    public List<(int Slot, float[] Times, string[] Pictures)> Swaps { get; } = [];

    public void Apply(float seconds, Span<float> pose)
    {
        float at = Length > 0 ? Math.Clamp(seconds / Length, 0, 1) * LastSample : LastSample;
        int before = Math.Min((int)at, LastSample - 1);
        float share = at - before;
        foreach (var (value, samples) in Curves)
            pose[value >= 0 ? value : pose.Length + value] = samples[before] + (samples[before + 1] - samples[before]) * share;
    }
}

/// <summary>Bones, slots and animations that any number of figures share.</summary>
sealed class Rig
{
    public const int BoneValues = 6;

    public List<Bone> Bones { get; } = [];
    public List<SkeletonSlot> Slots { get; } = [];
    public Dictionary<string, SkeletonAnimation> Animations { get; } = [];
    public Aim? Aim { get; set; }

    /// <summary>Scene units an art unit measures when the figure's scale is 300.</summary>
    public float Unit { get; set; } = 1;

    public int FindBone(string name) => Bones.FindIndex(bone => bone.Name == name);
    public int FindSlot(string name) => Slots.FindIndex(slot => slot.Name == name);
}
