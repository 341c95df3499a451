namespace Game;

/// <summary>An arrow that hops over something and points down at it, in front of whoever crowds around.</summary>
public sealed class hover_mark : SceneScript
{
    const float hop = 16, hops_a_second = 1.4f;
    const float before_all = -2000;

    public float height;                                     // set by the scene

    public override void Frame() =>
        Object.Position = new(0, height + hop * MathF.Abs(MathF.Sin(MathF.PI * hops_a_second * Time.Now)), before_all);
}
