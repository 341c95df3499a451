namespace Art.Sound;

/// <summary>Turns a patch into samples from -1 to 1.</summary>
internal static class Synth
{
    public const int Rate = 44100;

    /// <param name="pitch">1 plays the pitches as written</param>
    /// <param name="held">seconds a note is held; counts for layers without a length</param>
    public static float[] Play(Patch patch, float pitch, float held, int seed)
    {
        float seconds = 0;
        foreach (Layer layer in patch.Layers) seconds = Math.Max(seconds, layer.EndFor(held));

        float[] sound = new float[(int)(seconds * Rate) + 1];
        foreach (Layer layer in patch.Layers)
            for (int i = 0; i < (int)layer.Times; i++)
                new Voice(layer, pitch, held, ++seed).AddTo(sound.AsSpan((int)((layer.At + i * layer.Gap) * Rate)));

        if (patch.Drive > 0)
            for (int i = 0; i < sound.Length; i++) sound[i] = Saturate(sound[i] * (1 + patch.Drive));
        return sound;
    }

    /// <summary>A sine of a phase from 0 to 1, near enough for the ear and several times as fast.</summary>
    public static float Sine(float phase)
    {
        float x = phase - 0.5f;
        float arch = 16 * x * MathF.Abs(x) - 8 * x;
        return arch * (0.775f + 0.225f * MathF.Abs(arch));
    }

    /// <summary>Presses any value softly into -1 to 1, like an amplifier at its limit.</summary>
    public static float Saturate(float value)
    {
        value = Math.Clamp(value, -3, 3);
        float square = value * value;
        return value * (27 + square) / (27 + 9 * square);
    }
}
