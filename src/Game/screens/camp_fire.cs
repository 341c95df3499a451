namespace Game;

/// <summary>The fire of the camp flickers, and its light on the ground with it.</summary>
public sealed class camp_fire : SceneScript
{
    static readonly Color warm = Color.Hex("#ff9a3c");

    public Sprite light = null!;                             // set by the scene

    public override void Frame()
    {
        float beat = Time.Now * 9, flicker = 0.07f * MathF.Sin(beat) + 0.05f * MathF.Sin(beat * 2.3f);
        Object.Scale = new(1.3f + 0.04f * MathF.Sin(beat * 0.7f), 1.3f + flicker, 1);
        light.Color = warm.WithAlpha(0.42f + flicker);
        light.Object.Scale = new(1 + flicker / 2);
    }
}
