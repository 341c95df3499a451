namespace Art.Sound;

/// <summary>One note, hit or chord of a pattern; times in bars.</summary>
internal readonly record struct Step(char Kind, double Start, double Length, int Degree, int Shift, int Octave)
{
    public const char Note = '1';

    public bool IsChord => Kind is 'c' or 'C';
    public float Accent => Kind switch { 'X' or 'C' => 1.25f, 'o' => 0.5f, _ => 1 };
}

/// <summary>
/// Bars between "|", each cut into as many equal steps as it has signs:
/// 1-9 a step of the scale (with ^ or _ before it for sharp or flat, ' or , after it for an octave up or down),
/// x a hit (X hard, o soft), c a chord (C hard), - holds the note before, . is silent.
/// </summary>
internal sealed class Pattern
{
    public readonly List<Step> Steps = [];
    public int Bars { get; private set; }

    public static Pattern Parse(string text)
    {
        Pattern pattern = new();
        foreach (string bar in text.Split('|')) pattern.AddBar(bar);
        return pattern;
    }

    void AddBar(string bar)
    {
        List<Step> signs = [];
        int shift = 0;
        foreach (char sign in bar)
        {
            switch (sign)
            {
                case ' ': break;
                case '^': shift++; break;
                case '_': shift--; break;
                case '\'' or ',' when signs.Count > 0 && signs[^1].Kind == Step.Note:
                    signs[^1] = signs[^1] with { Octave = signs[^1].Octave + (sign == ',' ? -1 : 1) };
                    break;
                case >= '1' and <= '9':
                    signs.Add(new(Step.Note, 0, 0, sign - '1', shift, 0));
                    shift = 0;
                    break;
                case 'x' or 'X' or 'o' or 'c' or 'C' or '-' or '.':
                    signs.Add(new(sign, 0, 0, 0, 0, 0));
                    break;
                default:
                    throw new FormatException($"'{sign}' is no sign of a pattern");
            }
        }
        if (signs.Count == 0) throw new FormatException("a bar is empty");

        double length = 1.0 / signs.Count;
        for (int i = 0; i < signs.Count; i++)
        {
            if (signs[i].Kind == '.') continue;
            if (signs[i].Kind != '-') Steps.Add(signs[i] with { Start = Bars + i * length, Length = length });
            else if (Steps.Count > 0) Steps[^1] = Steps[^1] with { Length = Bars + (i + 1) * length - Steps[^1].Start };
        }
        Bars++;
    }
}
