using System.Numerics;
using Art.Sound;

namespace Bench;

/// <summary>Judges recorded sound by figures: how loud it is, and what of it is drowned by the rest.</summary>
static class Ear
{
    const int window = 2048, hop = window / 2;
    const int enoughBands = 6;                               // in which a sound must be louder than all else, to be known for what it is
    const float clearTone = 10;                              // or so many times as strong in a single one
    const float stillest = 1e-6f;                            // a band's energy below which nothing is heard

    // Edges of the bands that the ear tells apart, in Hz.
    static readonly int[] edges = [60, 200, 300, 400, 510, 630, 770, 920, 1080, 1270, 1480, 1720, 2000, 2320, 2700, 3150, 3700, 4400, 5300, 6400, 7700, 9500, 12000, 15500];

    /// <summary>Loudness in LUFS by ITU-R BS.1770: weighted as heads and ears do, pauses left out.</summary>
    public static double Loudness(float[] left, float[] right)
    {
        const int block = SoundLibrary.Rate * 2 / 5, step = block / 4;
        var energy = new double[Math.Max(0, (left.Length - block) / step + 1)];
        foreach (float[] ear in (float[][])[left, right])
        {
            double[] heard = Weighted(ear);
            for (int i = 0; i < energy.Length; i++)
                for (int n = i * step; n < i * step + block; n++) energy[i] += heard[n] * heard[n] / block;
        }
        double[] loud = [.. energy.Where(value => Level(value) > -70)];
        if (loud.Length == 0) return -70;

        double threshold = Level(loud.Average()) - 10;
        return Level(loud.Where(value => Level(value) > threshold).Average());

        static double Level(double value) => 10 * Math.Log10(value + 1e-20) - 0.691;
    }

    // A shelf for the head and a high pass for the ear, for 44,100 samples a second.
    static double[] Weighted(float[] sound)
    {
        double[] shelved = Filter([.. sound], 1.5308412300503478, -2.6509799951547297, 1.1690790799215869, -1.6636551132560204, 0.7125954280732254);
        return Filter(shelved, 1, -2, 1, -1.9891696736297957, 0.9891990357870394);
    }

    static double[] Filter(double[] sound, double b0, double b1, double b2, double a1, double a2)
    {
        double x1 = 0, x2 = 0, y1 = 0, y2 = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            double x = sound[i], y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
            (x2, x1, y2, y1) = (x1, x, y1, y);
            sound[i] = y;
        }
        return sound;
    }

    /// <summary>The spectra of a whole recording, to compare single sounds with.</summary>
    public static Complex[][] Spectra(float[] sound) =>
        Enumerable.Range(0, Math.Max(0, sound.Length / hop - 1)).AsParallel().AsOrdered().Select(i => Spectrum(sound.AsSpan(i * hop, window))).ToArray();

    /// <summary>True when a take stands out for at least a moment.</summary>
    /// <param name="others">What sounds beside it.</param>
    /// <param name="withTake">Whether the take itself is in there as well.</param>
    public static bool Hears(Recorder.Take take, Complex[][] others, bool withTake)
    {
        var own = new float[window];
        for (int i = take.Begin / hop; i < Math.Min(others.Length, take.End / hop + 1); i++)
        {
            Array.Clear(own);
            take.AddTo(own, i * hop, ear: 0);
            Complex[] spectrum = Spectrum(own);
            int louder = 0;
            for (int band = 1; band < edges.Length; band++)
            {
                double mine = 0, rest = 0;
                for (int n = Bin(edges[band - 1]); n < Bin(edges[band]); n++)
                {
                    mine += Energy(spectrum[n]);
                    rest += Energy(withTake ? others[i][n] - spectrum[n] : others[i][n]);
                }
                if (mine > stillest && mine > rest && (++louder == enoughBands || mine > rest * clearTone)) return true;
            }
        }
        return false;

        static int Bin(int hz) => hz * window / SoundLibrary.Rate;
        static double Energy(Complex value) => value.Real * value.Real + value.Imaginary * value.Imaginary;
    }

    static Complex[] Spectrum(ReadOnlySpan<float> sound)
    {
        var values = new Complex[window];
        int bits = BitOperations.Log2(window);
        for (int i = 0; i < window; i++)
        {
            int place = 0;
            for (int bit = 0; bit < bits; bit++) place |= (i >> bit & 1) << bits - 1 - bit;
            values[place] = sound[i] * (0.5 - 0.5 * Math.Cos(Math.Tau * i / window)) * 2 / window;
        }
        for (int half = 1; half < window; half *= 2)
            for (int n = 0; n < half; n++)
            {
                Complex turn = Complex.FromPolarCoordinates(1, -Math.PI * n / half);
                for (int i = n; i < window; i += half * 2)
                {
                    Complex odd = values[i + half] * turn;
                    (values[i], values[i + half]) = (values[i] + odd, values[i] - odd);
                }
            }
        return values;
    }
}
