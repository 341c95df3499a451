/*
 * Mixes one layer of a patch into a buffer of samples. The constructor fixes the length and seeds
 * the noise; AddTo then walks the buffer in blocks of 32 samples, where Pitch gives the frequency,
 * Oscillate fills the raw wave, Colour filters it and Envelope shapes its loudness. Phases,
 * filters, shake and string carry over from block to block, so a voice serves for one AddTo call.
 * Chance comes from the one generator in Noise, so the same layer, pitch, length and seed give the
 * same samples.
 */
using System.Diagnostics.CodeAnalysis;

namespace Art.Sound;

/// <summary>Plays one layer once. Pitch, filters and envelope move in blocks; the ear cannot follow faster.</summary>
internal sealed class Voice
{
    /// <summary>
    /// Length of phases and modulators. Oscillate indexes them by voice and Partials by partial, so
    /// neither a layer's Voices nor a table of partials may exceed it.
    /// </summary>
    public const int MaxVoices = 8;
    const int block = 32;
    const float throatSharpness = 5;
    const float silence = 6.9f;                  // e^-6.9 is -60 dB

    // Partials of a struck bar and of a cymbal, as multiples of the lowest.
    static readonly float[] barPartials = [1, 2.76f, 5.4f, 8.93f];
    static readonly float[] cymbalPartials = [1, 1.342f, 1.231f, 1.653f, 1.952f, 2.152f];
    static readonly float[][] formants = [[730, 1090, 2440], [530, 1840, 2480], [270, 2290, 3010], [450, 800, 2830], [300, 870, 2240]];
    static readonly float[] formantVolumes = [1, 0.6f, 0.25f];

    readonly Layer layer;
    readonly float pitch;
    readonly float seconds;
    readonly float[] phases = new float[MaxVoices];
    readonly float[] modulators = new float[MaxVoices];
    readonly Filter[] throat = new Filter[3];
    Filter low, high, band;
    uint random;
    float shake;
    float[]? theString;
    int stringPlace;
    float stringTuning, bridge, lastSoft;

    public Voice(Layer layer, float pitch, float held, int seed)
    {
        this.layer = layer;
        this.pitch = pitch;
        seconds = layer.LengthFor(held);
        // Setting the lowest bit keeps the state from being 0, where the shifts in Noise would
        // stay for good.
        random = (uint)seed * 2654435761u | 1;
        for (int i = 0; i < 4; i++) Noise();
        // Voices in unison start apart; a single one starts at 0, so that drums hit alike every time.
        if (layer.Voices > 1)
            for (int i = 0; i < MaxVoices; i++) phases[i] = Noise() * 0.5f + 0.5f;
    }

    public void AddTo(Span<float> sound)
    {
        Span<float> wave = stackalloc float[block];
        int length = Math.Min((int)(seconds * Synth.Rate), sound.Length);
        float level = Envelope(0);
        for (int start = 0; start < length; start += block)
        {
            Span<float> part = wave[..Math.Min(block, length - start)];
            float time = (float)start / Synth.Rate;
            // Fall bends the course of the sweeps: 1 runs evenly, while 2 has covered 0.75 of the
            // way at half time.
            float progress = 1 - MathF.Pow(1 - time / seconds, layer.Fall);

            Oscillate(part, Pitch(time, progress), layer.Index.Slide(progress), time);
            Colour(part, progress);

            // Loudness runs in a straight line between the envelope at both ends of the block,
            // since a jump every 32 samples could be heard.
            float next = Envelope(time + (float)block / Synth.Rate);
            float slope = (next - level) / block;
            Span<float> target = sound.Slice(start, part.Length);
            for (int i = 0; i < part.Length; i++)
            {
                float value = part[i] * level;
                if (layer.Drive > 0) value = Synth.Saturate(value * (1 + layer.Drive));
                target[i] += value * layer.Volume;
                level += slope;
            }
            level = next;
        }
    }

    /// <summary>
    /// Bend counts in semitones, so 12 doubles the frequency. Shake goes a fifth of the way to a
    /// new random target at each block, so it wanders instead of jumping.
    /// </summary>
    float Pitch(float time, float progress)
    {
        float bend = layer.Vibrato * Synth.Sine(time * layer.Rate % 1);
        if (layer.Shake > 0)
        {
            shake += (Noise() * layer.Shake - shake) * 0.2f;
            bend += shake;
        }
        float hz = layer.Hz.Glide(progress) * pitch;
        return bend == 0 ? hz : hz * float.Exp2(bend / 12);
    }

    float Envelope(float time)
    {
        // Leaving here keeps the division by Release from being 0 / 0; before the end, a Release
        // of 0 gives infinity, which Min turns into 1.
        if (time >= seconds) return 0;
        float rest = time - layer.Attack - layer.Hold;
        float level = 1;
        if (time < layer.Attack)
        {
            level = time / layer.Attack;
        }
        else if (rest > 0)
        {
            float decay = layer.Decay > 0 ? layer.Decay : seconds - layer.Attack - layer.Hold;
            level = layer.Sustain + (1 - layer.Sustain) * MathF.Exp(-silence * rest / decay);
        }
        if (layer.Chop > 0) level *= 1 - layer.Chop * (0.5f + 0.5f * Synth.Sine(time * layer.Rate % 1));
        return level * Math.Min(1, (seconds - time) / layer.Release);
    }

    void Oscillate(Span<float> wave, float hz, float index, float time)
    {
        // In cycles per sample. The cap, 19845 Hz, lies below half the rate, above which a tone
        // would fold back as a false lower one.
        float step = Math.Min(hz / Synth.Rate, 0.45f);
        switch (layer.Source)
        {
            case Source.Noise:
                for (int i = 0; i < wave.Length; i++) wave[i] = Noise();
                break;
            case Source.Crackle:
                // Step serves as a chance here: at 441 Hz about one sample in a hundred clicks.
                for (int i = 0; i < wave.Length; i++) wave[i] = MathF.Abs(Noise()) < step ? Noise() * 4 : 0;
                break;
            case Source.Pluck:
                Pluck(wave, hz);
                break;
            case Source.Metal:
                Partials(wave, cymbalPartials, step, phase => phase < 0.5f ? 0.3f : -0.3f, fading: 0, time);
                break;
            case Source.Bell:
                Partials(wave, barPartials, step, Synth.Sine, fading: 1, time);
                break;
            default:
                wave.Clear();
                int voices = (int)layer.Voices;
                for (int i = 0; i < voices; i++)
                {
                    // Three voices get -1, 0 and 1 times Detune, in cents; a single one is set
                    // apart because the division would be 0 / 0. The root in the volume keeps many
                    // voices about as loud as one.
                    float spread = voices == 1 ? 0 : 2f * i / (voices - 1) - 1;
                    float voiceStep = spread == 0 ? step : step * float.Exp2(spread * layer.Detune / 1200);
                    AddWave(wave, ref phases[i], ref modulators[i], voiceStep, index, 1 / MathF.Sqrt(voices));
                }
                break;
        }
    }

    void AddWave(Span<float> wave, ref float phase, ref float modulator, float step, float index, float volume)
    {
        float modulatorStep = step * layer.Ratio;
        for (int i = 0; i < wave.Length; i++)
        {
            wave[i] += volume * layer.Source switch
            {
                Source.Saw => 2 * phase - 1 - Corner(phase, step),
                Source.Square => (phase < 0.5f ? 1 : -1) + Corner(phase, step) - Corner((phase + 0.5f) % 1, step),
                Source.Triangle => 4 * MathF.Abs(phase - 0.5f) - 1,
                _ when index > 0 => Modulated(phase, modulator, index),
                _ => Synth.Sine(phase),
            };
            phase += step;
            if (phase >= 1) phase -= 1;
            modulator += modulatorStep;
            modulator -= (int)modulator;
        }
    }

    static float Modulated(float phase, float modulator, float index)
    {
        // Index is in radians, hence the division by Tau. Floor, unlike a remainder, also brings a
        // negative phase into 0 to 1: -0.25 becomes 0.75.
        float turned = phase + index / MathF.Tau * Synth.Sine(modulator);
        return Synth.Sine(turned - MathF.Floor(turned));
    }

    // Rounds the jump of a saw or square over two samples, which keeps high notes from jangling.
    static float Corner(float phase, float step)
    {
        // Rises from -1 at the jump to 0 one step later; the branch below rises from 0 to 1 just
        // before it. A saw thus meets the jump at 0 from both sides.
        if (phase < step)
        {
            float near = phase / step;
            return near + near - near * near - 1;
        }
        if (phase > 1 - step)
        {
            float near = (phase - 1) / step;
            return near * near + near + near + 1;
        }
        return 0;
    }

    void Partials(Span<float> wave, float[] partials, float step, Func<float, float> shape, float fading, float time)
    {
        wave.Clear();
        for (int n = 0; n < partials.Length; n++)
        {
            float partialStep = step * partials[n];
            if (partialStep > 0.45f) continue;
            // With fading 1, partial n starts at 1 / (1 + n) and loses n times 60 dB over the
            // voice's length, so high ones die first; partial 0 is left to Envelope.
            float volume = MathF.Exp(-fading * time / seconds * silence * n) / (1 + fading * n);
            for (int i = 0; i < wave.Length; i++)
            {
                wave[i] += shape(phases[n]) * volume;
                phases[n] += partialStep;
                if (phases[n] >= 1) phases[n] -= 1;
            }
        }
    }

    // A burst of noise runs round in a string and loses its edge at every turn.
    void Pluck(Span<float> wave, float hz)
    {
        // Tuned once, by the first block's pitch: later sweeps and vibrato do not reach the
        // string.
        if (theString == null) TightenString(hz);
        for (int i = 0; i < wave.Length; i++)
        {
            int next = stringPlace + 1 == theString.Length ? 0 : stringPlace + 1;
            wave[i] = theString[stringPlace];
            float soft = (theString[stringPlace] + theString[next]) * 0.4985f;
            // An all-pass filter, which delays by part of a sample and leaves the loudness of each
            // frequency alone. Here bridge still holds its last output and lastSoft its last
            // input.
            bridge = stringTuning * (soft - bridge) + lastSoft;
            lastSoft = soft;
            theString[stringPlace] = bridge;
            stringPlace = next;
        }
    }

    // Whole samples alone would put high notes up to a quarter tone out of tune: the bridge delays the rest.
    [MemberNotNull(nameof(theString))]
    void TightenString(float hz)
    {
        const float softLead = 0.5f, leastRest = 0.2f;      // in samples; softening with the next one looks ahead
        float period = Synth.Rate / hz + softLead;
        // At 441 Hz the period is 100.5, so the string gets 100 samples, and the rest of 0.5 gives
        // a tuning of 1/3.
        theString = new float[Math.Max(2, (int)(period - leastRest))];
        float rest = period - theString.Length;
        stringTuning = (1 - rest) / (1 + rest);

        float soft = 0;
        for (int i = 0; i < theString.Length; i++) theString[i] = soft = soft * 0.4f + Noise() * 0.6f;
        float middle = theString.Average();
        for (int i = 0; i < theString.Length; i++) theString[i] = (theString[i] - middle) * 2;
    }

    void Colour(Span<float> wave, float progress)
    {
        // The filters work in series, and From alone switches each on. A High, Band or Low that
        // starts at 0 is therefore skipped, which also keeps Glide from dividing by 0.
        if (layer.Vowel.From >= 0)
        {
            float[] from = formants[(int)layer.Vowel.From], to = formants[(int)layer.Vowel.To];
            for (int i = 0; i < throat.Length; i++) throat[i].Tune(new Sweep(from[i], to[i]).Glide(progress), throatSharpness);
            for (int i = 0; i < wave.Length; i++)
            {
                float sum = 0;
                for (int n = 0; n < throat.Length; n++) sum += throat[n].Band(wave[i]) * formantVolumes[n];
                wave[i] = sum * 4;
            }
        }
        if (layer.High.From > 0)
        {
            high.Tune(layer.High.Glide(progress), 0.7f);
            for (int i = 0; i < wave.Length; i++) wave[i] = high.High(wave[i]);
        }
        if (layer.Band.From > 0)
        {
            band.Tune(layer.Band.Glide(progress), layer.Q);
            for (int i = 0; i < wave.Length; i++) wave[i] = band.Band(wave[i]) * 2;
        }
        if (layer.Low.From > 0)
        {
            low.Tune(layer.Low.Glide(progress), layer.Q);
            for (int i = 0; i < wave.Length; i++) wave[i] = low.Low(wave[i]);
        }
    }

    float Noise()
    {
        // Xorshift: each call moves the voice's only random state, so one more draw anywhere
        // changes all noise after it. Read as signed, the bits give -1 to 1.
        random ^= random << 13;
        random ^= random >> 17;
        random ^= random << 5;
        return (int)random * (1f / int.MaxValue);
    }
}
