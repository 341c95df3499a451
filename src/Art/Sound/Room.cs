namespace Art.Sound;

/// <summary>Stereo reverberation: eight delay lines that feed each other.</summary>
internal sealed class Room
{
    const int mask = 4095;
    const float softness = 0.3f;                 // walls swallow high tones first
    const float hum = 1e-18f;                    // keeps fading values out of the slow range of the processor
    static readonly int[] lengths = [1031, 1327, 1523, 1871, 2203, 2539, 3049, 3541];

    readonly float[][] lines = new float[lengths.Length][];
    readonly float[] gains = new float[lengths.Length];
    readonly float[] soft = new float[lengths.Length];
    int place;

    /// <param name="tail">seconds until an echo has faded by 60 dB</param>
    public Room(float tail)
    {
        for (int i = 0; i < lengths.Length; i++)
        {
            lines[i] = new float[mask + 1];
            gains[i] = MathF.Pow(10, -3f * lengths[i] / Synth.Rate / tail);
        }
    }

    public (float Left, float Right) Next(float input)
    {
        Span<float> heard = stackalloc float[lengths.Length];
        float sum = 0;
        for (int i = 0; i < lengths.Length; i++)
        {
            soft[i] += (lines[i][place - lengths[i] & mask] - soft[i]) * (1 - softness);
            heard[i] = soft[i] * gains[i];
            sum += heard[i];
        }
        float shared = sum * (2f / lengths.Length) - input - hum;
        for (int i = 0; i < lengths.Length; i++) lines[i][place] = heard[i] - shared;
        place = place + 1 & mask;
        return (2 * (heard[0] + heard[2] - heard[4] - heard[6]), 2 * (heard[1] + heard[3] - heard[5] - heard[7]));
    }
}
