/*
 * Reads effects from text files, one word with its values a line, and keeps each for the rest of
 * the run. Effect.Find looks in a shared dictionary first and reads the file only on a miss. Read
 * then walks the lines: "emit" starts a new emitter, "use" copies the emitters of another effect
 * by way of Find, and any other line goes to EffectWords.Apply, which sets a value on the emitter
 * begun last. The parsers report bad text by throwing, and Read turns that into a log line with
 * path and line number. Emitters, End and Warm are set only after the last line.
 */
using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>The emitters of an effect, from the back to the front, as its file in content/effects describes them.</summary>
sealed class Effect
{
    static readonly Dictionary<string, Effect> known = [];

    public Emitter[] Emitters { get; private set; } = [];
    public float End { get; private set; }
    public float Warm { get; private set; }

    /// <summary>
    /// Never null. A name without a file gives an effect with no emitters, which stays in the
    /// dictionary, so the error is logged only on the first request. Callers share one instance for
    /// each name.
    /// </summary>
    public static Effect Find(string name)
    {
        if (known.TryGetValue(name, out Effect? effect)) return effect;

        // Known before it is read: an effect that uses itself finds itself still empty.
        known[name] = effect = new();
        string path = Content.At("effects", name + ".fx");
        if (File.Exists(path)) effect.Read(File.ReadAllLines(path), path);
        else if (name != "") Log.Error($"There is no effect {path}");
        return effect;
    }

    void Read(string[] lines, string path)
    {
        var emitters = new List<Emitter>();
        // A "use" line does not change this: words after it still go to the emitter of the last
        // "emit", not to the copied ones.
        var own = new Emitter();             // takes what stands before the first emitter
        for (int i = 0; i < lines.Length; i++)
        {
            string line = lines[i].Trim();
            // A # directly followed by a letter is no remark; it is read as a word and reported as
            // unknown.
            if (line == "" || line.StartsWith("# ") || line == "#") continue;

            string[] words = line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            // A bad line costs only itself: the lines before and after it still count.
            try
            {
                if (words[0] == "use") Use(words, emitters);
                else if (words[0] == "emit") emitters.Add(own = new());
                else EffectWords.Apply(own, words[0], words.AsSpan(1));
            }
            catch (Exception error) when (error is FormatException or IndexOutOfRangeException or OverflowException)
            {
                string reason = error is IndexOutOfRangeException ? $"\"{words[0]}\" needs more numbers" : error.Message;
                Log.Error($"{path}:{i + 1}: {reason}");
            }
        }
        // Copies that came through "use" were prepared in their own effect already, but are
        // prepared again here with their changed values.
        foreach (Emitter emitter in emitters) emitter.Prepare();
        Emitters = [.. emitters];
        // 0 without emitters, since Max would throw on an empty sequence.
        End = emitters.Select(static emitter => emitter.End).DefaultIfEmpty().Max();
        Warm = emitters.Select(static emitter => emitter.Warm).DefaultIfEmpty().Max();
    }

    /// <summary>"use NAME size 0.5 colour #ff8040 delay 0.1": takes over another effect, changed as a whole.</summary>
    static void Use(string[] words, List<Emitter> emitters)
    {
        float size = 1, delay = 0;
        Color color = Color.White;
        // Options come in pairs after the name. All are parsed before the first emitter is added,
        // so a faulty "use" adds nothing.
        for (int i = 2; i < words.Length; i += 2)
        {
            string value = words[i + 1];
            if (words[i] == "size") size = EffectWords.Number(value);
            else if (words[i] == "delay") delay = EffectWords.Number(value);
            else if (words[i] == "colour") color = Color.Hex(value);
            else throw new FormatException($"\"use\" knows no \"{words[i]}\"");
        }
        // Lengths and speeds are scaled, times are not: with size 0.5 a speed of 4..6 becomes
        // 2..3, while life stays. Delays add up through nested uses, 0.1 within 0.2 giving 0.3.
        // The copies leave the other effect's emitters unchanged.
        foreach (Emitter emitter in Find(words[1]).Emitters)
            emitters.Add(emitter with
            {
                Delay = emitter.Delay + delay,
                Offset = emitter.Offset * size,
                Area = emitter.Area * size,
                Speed = new(emitter.Speed.From * size, emitter.Speed.To * size),
                Gravity = emitter.Gravity * size,
                Floor = emitter.Floor * size,
                Size = Array.ConvertAll(emitter.Size, value => value * size),
                Colors = Array.ConvertAll(emitter.Colors, value => value * color),
            });
    }
}

/// <summary>The words of the effect files.</summary>
static class EffectWords
{
    public static void Apply(Emitter emitter, string word, ReadOnlySpan<string> values)
    {
        switch (word)
        {
            case "picture": emitter.Pictures = Convert(values, static name => "effects/" + name); break;
            case "burst": emitter.Burst = Range(values[0]); break;
            case "every": emitter.Every = Positive(values[0]); break;
            case "rate": emitter.Rate = Number(values[0]); break;
            case "delay": emitter.Delay = Number(values[0]); break;
            case "warm": emitter.Warm = Positive(values[0]); break;
            case "time": emitter.Duration = Number(values[0]); break;
            case "at": emitter.Offset = Point(values); break;
            case "area": emitter.Area = Point(values); break;
            // Both ends must be above 0, so "0..2" is refused.
            case "life": emitter.Life = new(Positive(Range(values[0]).From), Positive(Range(values[0]).To)); break;
            case "angle": emitter.Angle = Range(values[0]); break;
            case "speed": emitter.Speed = Range(values[0]); break;
            case "vary": emitter.Vary = Range(values[0]); break;
            case "turn": emitter.Turn = Range(values[0]); break;
            case "spin": emitter.Spin = Range(values[0]); break;
            case "gravity": emitter.Gravity = Number(values[0]); break;
            case "drag": emitter.Drag = Number(values[0]); break;
            // Both numbers are parsed before either is assigned, so a missing bounce leaves the
            // floor as it was.
            case "floor": (emitter.Floor, emitter.Bounce) = (Number(values[0]), Number(values[1])); break;
            case "along": emitter.Along = true; break;
            case "follow": emitter.Follow = true; break;
            case "add": emitter.Additive = true; break;
            case "size": emitter.Size = Convert(values, Number); break;
            case "colour": emitter.Colors = Convert(values, Color.Hex); break;
            case "alpha": emitter.Alpha = Convert(values, Number); break;
            default: throw new FormatException($"no effect knows the word \"{word}\"");
        }
    }

    /// <summary>
    /// Throws on an empty list, as values[0] does for the other words, so that Read reports both
    /// alike.
    /// </summary>
    static T[] Convert<T>(ReadOnlySpan<string> values, Converter<string, T> convert) =>
        values.Length > 0 ? Array.ConvertAll(values.ToArray(), convert) : throw new IndexOutOfRangeException();

    static Vector2 Point(ReadOnlySpan<string> values) => new(Number(values[0]), Number(values[1]));

    /// <summary>
    /// Takes a decimal point whatever the system's language, and refuses infinity and NaN.
    /// </summary>
    public static float Number(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float value) && float.IsFinite(value)
            ? value : throw new FormatException($"\"{text}\" is no number");

    static float Positive(string text) => Positive(Number(text));
    static float Positive(float value) => value > 0 ? value : throw new FormatException("it must be more than 0");

    /// <summary>"3" or "3..5".</summary>
    static Between Range(string text)
    {
        // Splits at the first pair of dots, so ".5..1" gives 0.5 and 1. The ends are kept as
        // written, not sorted.
        int dots = text.IndexOf("..", StringComparison.Ordinal);
        return dots < 0 ? new(Number(text), Number(text)) : new(Number(text[..dots]), Number(text[(dots + 2)..]));
    }
}
