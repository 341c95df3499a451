namespace Engine;

/// <summary>An effect of many small pictures, described by a text file in content/effects.</summary>
public sealed class Particles : Visual, IAnimated
{
    public string EffectName { get; set; } = "";

    public Particles() { }
    public Particles(string effect) => EffectName = effect;

    /// <summary>Something of the effect is still to be seen.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Starts the effect from the beginning; particles of an earlier start live out their time.</summary>
    public void Play() { }

    /// <summary>Makes no further particles; those alive fade as usual.</summary>
    public void Stop() { }

    /// <summary>Removes everything at once.</summary>
    public void Clear() { }

    public void Advance(float gameSeconds) { }
    public override void Draw(DrawList list) { }
}
