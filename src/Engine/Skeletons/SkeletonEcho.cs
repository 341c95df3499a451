namespace Engine;

/// <summary>Shows a figure once more at its own depth: thinly over those who hide it.</summary>
public sealed class SkeletonEcho : Visual
{
    public Skeleton? Of;

    /// <summary>From 0, nothing, to 1.</summary>
    public float Strength;

    public override bool IsEmpty => Strength < 0.02f;

    public override void Draw(DrawList list) => Of?.Draw(list, Strength);
}
