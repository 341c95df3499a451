namespace Game;

/// <summary>The fire of the camp flickers.</summary>
public sealed class camp_fire : SceneScript
{
    public override void Frame()
    {
        float beat = Time.Now * 9;
        Object.Scale = new(1.3f + 0.04f * MathF.Sin(beat * 0.7f), 1.3f + 0.07f * MathF.Sin(beat) + 0.05f * MathF.Sin(beat * 2.3f), 1);
    }
}
