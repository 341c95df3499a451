namespace Game;

/// <summary>Swells and shrinks without end, to be noticed; also while the game stands still.</summary>
sealed class beat_script : SceneScript
{
    const float beats_a_second = 1.6f, swell = 0.14f;

    float time;

    public override void Frame()
    {
        time += Time.RealDelta;
        Object.Scale = new(1 + swell * MathF.Sin(time * beats_a_second * MathF.Tau));
    }
}
