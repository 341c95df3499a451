namespace Game;

/// <summary>Makes a beam tremble in its thickness.</summary>
public sealed class beam_flicker : SceneScript
{
    public override void Frame() => Object.Scale = Object.Scale with { Y = Rng.LooksRange(0.75f, 1.15f) };
}
