using System.Numerics;

namespace Engine;

/// <summary>A rig in the pictures of one skin, with the bones that the skin moves.</summary>
sealed class Figure
{
    readonly string art;
    readonly Dictionary<string, SkeletonAnimation> animations;
    readonly IReadOnlyDictionary<string, string> gestures;
    readonly Dictionary<(string Picture, SlotHalf Half), FigurePart> parts = [];
    readonly HashSet<string> missed = [];

    /// <param name="art">The art file of all pictures without a path of their own.</param>
    /// <param name="gestures">Animations of this skin's own that are played under a common name.</param>
    public Figure(string name, string art, Rig rig, IReadOnlyDictionary<string, string> pictures, IReadOnlyDictionary<string, string> gestures)
    {
        (Name, this.art, this.gestures) = (name, art, gestures);
        animations = rig.Animations;
        Aim = rig.Aim;
        Unit = rig.Unit;
        Bones = [.. rig.Bones];
        Slots = [.. rig.Slots];
        Parts = Slots.Select(slot => Part(pictures.GetValueOrDefault(slot.Name, slot.Picture), slot.Half)).ToArray();
    }

    public string Name { get; }
    public Bone[] Bones { get; }
    public SkeletonSlot[] Slots { get; }

    /// <summary>What each slot shows in the setup pose.</summary>
    public FigurePart[] Parts { get; }

    public Aim? Aim { get; set; }

    /// <summary>Scene units an art unit measures when the figure's scale is 300.</summary>
    public float Unit { get; set; }

    public IEnumerable<string> AnimationNames => animations.Keys;

    public SkeletonAnimation? Find(string animation)
    {
        if (animations.TryGetValue(gestures.GetValueOrDefault(animation, animation), out SkeletonAnimation? found)) return found;
        if (missed.Add(animation)) Log.Error($"The figure {Name} has no animation \"{animation}\"");
        return null;
    }

    /// <summary>Asked by every shooter at every step, hence no search with a lambda.</summary>
    public int FindBone(string name)
    {
        for (int i = 0; i < Bones.Length; i++)
            if (Bones[i].Name == name) return i;
        return -1;
    }

    public FigurePart Part(string picture, SlotHalf half)
    {
        if (parts.TryGetValue((picture, half), out FigurePart? part)) return part;
        string path = picture is "" or "-" ? "" : picture.Contains('/') ? picture : $"{art}/{picture}";
        return parts[(picture, half)] = new(path, half);
    }

    /// <summary>Where the aimed bone's tip is, seen from the bone.</summary>
    public Vector2 AimTip()
    {
        Vector2 tip = Vector2.Zero;
        for (int bone = Aim!.Tip; bone >= 0 && bone != Aim.Bone; bone = Bones[bone].Parent) tip += Bones[bone].Place;
        return tip;
    }
}

/// <summary>A picture in a slot, in the usual size and with twice the pixels for close views.</summary>
sealed class FigurePart(string path, SlotHalf half)
{
    Picture? usual, sharp, rim;
    IPictureSource? source;

    /// <summary>Null for a part that this figure does not have.</summary>
    public Picture? Find(bool close)
    {
        if (source != Pictures.Source) Look();
        if (!close || usual == null) return usual;

        sharp ??= Pictures.Find(usual.Name + "@2");
        if (sharp.Page != Picture.NotReady || usual.Page == Picture.NotReady) return sharp;

        Pictures.Source.Request(sharp);
        return usual;                                        // steps in until the fine one is painted
    }

    /// <summary>What stands out around it.</summary>
    public Picture? FindRim() => Find(close: false) == null ? null : rim ??= Pictures.Find(path + "~rim");

    void Look()
    {
        source = Pictures.Source;
        usual = sharp = rim = null;
        if (path == "") return;

        Picture found = Pictures.Find(half switch { SlotHalf.Line => path + "~line", SlotHalf.Fill => path + "~fill", _ => path });
        if (!found.Missing) usual = found;
    }
}
