/*
 * Filters a signal one sample at a time: Tune must come first and may be repeated between samples,
 * and Low, High and Band each advance the same state, so call just one of them per sample.
 */
namespace Art.Sound;

/// <summary>A two-pole state variable filter; stays stable while its frequency moves.</summary>
internal struct Filter
{
    const float highest = Synth.Rate * 0.45f;

    float damping, a1, a2, a3;
    float band, low;

    public void Tune(float hz, float q)
    {
        // The tangent runs to infinity at half the sample rate, so hz is held below that.
        float g = MathF.Tan(MathF.PI * Math.Min(hz, highest) / Synth.Rate);
        damping = 1 / q;
        a1 = 1 / (1 + g * (g + damping));
        a2 = g * a1;
        a3 = g * a2;
    }

    public float Low(float input)
    {
        Step(input, out _, out float result);
        return result;
    }

    public float High(float input)
    {
        Step(input, out float middle, out float below);
        return input - damping * middle - below;
    }

    public float Band(float input)
    {
        Step(input, out float result, out _);
        return damping * result;
    }

    void Step(float input, out float middle, out float below)
    {
        float rest = input - low;
        middle = a1 * band + a2 * rest;
        below = low + a2 * band + a3 * rest;
        band = 2 * middle - band;
        low = 2 * below - low;
    }
}
