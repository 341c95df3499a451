namespace Game;

/// <summary>Makes a beam swell and thin out.</summary>
public sealed class beam_swell : SceneScript
{
    public override void Frame() => Object.Scale = Object.Scale with { Y = soft_pulse.between(1.15f, 0.75f, Time.Now) };
}
