namespace Art.Sound;

/// <summary>Brings finished sounds to a common loudness, free of offset, clicks and clipping.</summary>
internal static class Master
{
    const float usual = 0.13f;                   // loudness of a sound at level 0
    const float loudestPeak = 1.7f;              // what the soft limit may have to press down
    const float window = 0.05f;                  // seconds the ear takes to judge a loudness
    const float ceiling = 0.95f;
    const float silence = 0.0005f;
    const float fade = 0.003f;

    public static short[] Effect(float[] sound, Patch patch)
    {
        if (patch.Room > 0) sound = AddRoom(sound, patch);

        RemoveRumble(sound);

        float peak = 0;
        foreach (float value in sound) peak = Math.Max(peak, MathF.Abs(value));
        if (peak == 0) return new short[Synth.Rate / 100];

        float gain = Math.Min(usual * MathF.Pow(10, patch.Level / 20) / Loudness(sound), loudestPeak / peak);
        int end = sound.Length;
        while (MathF.Abs(sound[end - 1]) * gain < silence) end--;

        short[] samples = new short[end];
        float fadeLength = Math.Min(fade * Synth.Rate, end);
        for (int i = 0; i < end; i++) samples[i] = Sample(sound[i] * gain * Math.Min(1, (end - 1 - i) / fadeLength));
        return samples;
    }

    /// <summary>Rounds the peaks off below the ceiling and leaves everything quieter as it is.</summary>
    public static short Sample(float value)
    {
        const float knee = 0.6f;
        float size = MathF.Abs(value);
        if (size > knee) size = knee + (ceiling - knee) * Synth.Saturate((size - knee) / (ceiling - knee));
        return (short)(MathF.CopySign(size, value) * short.MaxValue);
    }

    /// <summary>Takes out the offset and whatever is too deep to be heard; it would only eat up loudness.</summary>
    public static void RemoveRumble(float[] sound)
    {
        Filter rumble = default;
        rumble.Tune(30, 0.7f);
        for (int i = 0; i < sound.Length; i++) sound[i] = rumble.High(sound[i]);
    }

    static float[] AddRoom(float[] sound, Patch patch)
    {
        float[] wet = new float[sound.Length + (int)(patch.Tail * Synth.Rate)];
        Room room = new(patch.Tail);
        for (int i = 0; i < wet.Length; i++)
        {
            float dry = i < sound.Length ? sound[i] : 0;
            wet[i] = dry + room.Next(dry).Left * patch.Room;
        }
        return wet;
    }

    // The loudest moment counts. Deep tones weigh less, bright ones more, as they do to the ear.
    public static float Loudness(float[] sound)
    {
        int length = (int)(window * Synth.Rate);
        Filter deep = default, bright = default;
        deep.Tune(90, 0.6f);
        bright.Tune(1800, 0.6f);
        float loudest = 0;
        for (int start = 0; start < sound.Length; start += length)
        {
            float energy = 0;
            int end = Math.Min(start + length, sound.Length);
            for (int i = start; i < end; i++)
            {
                float value = deep.High(sound[i]) + 0.6f * bright.High(sound[i]);
                energy += value * value;
            }
            loudest = Math.Max(loudest, energy);
        }
        return MathF.Sqrt(loudest / length);
    }
}
