using System.Globalization;
using System.Numerics;
using System.Text;

namespace Engine;

/// <summary>Reads the tags of a text, breaks it into lines and puts every letter in its place.</summary>
static class TextLayout
{
    const float shortestPhrase = 0.5f;       // share of a line that may stay empty for the sake of a whole word
    const float smallest = 0.45f, smallestForWords = 0.7f, fitStep = 0.94f;
    const int firstWide = 0x1100;            // Hangul, kana and ideographs come after the narrow scripts
    const int firstHangul = 0xac00, lastHangul = 0xd7a3;
    const int breakPoint = 0x200b;           // nothing to see, but a line may end here
    const string neverFirst = "、。，．！？：；）」』】〉》〕］｝ー…・ゃゅょっぁぃぅぇぉャュョッァィゥェォ!?,.:;)]}%";
    const string neverLast = "（「『【〈《〔［｛([{";

    struct Item
    {
        public int CodePoint;
        public Glyph Glyph;
        public float Size;
        public Color? Tint;

        public readonly float Advance => Glyph.Advance * Size;
        public readonly bool IsBlank => CodePoint is ' ' or '\n' or 0x3000 or breakPoint;
    }

    readonly record struct Line(int Start, int End, float Width, float Size);

    // Used again for every label: texts are laid out one after another.
    static Item[] items = new Item[256];
    static int count;
    static int phrasesCut;                   // by the latest breaking of lines
    static readonly List<Line> lines = [];
    static readonly Stack<Color?> tints = new();
    static readonly Stack<float> sizes = new();

    /// <summary>Gives back the width and height of the text.</summary>
    public static Vector2 Fill(Label label, float pixelsPerUnit, ref Letter[] letters, out int letterCount)
    {
        Read(label, pixelsPerUnit);
        float scale = FindScale(label, out Vector2 size);

        if (letters.Length < count) letters = new Letter[Math.Max(count, letters.Length * 2)];
        letterCount = 0;
        Vector4 box = label.Bounds;
        float top = label.VerticalAlign switch
        {
            VerticalAlign.Top => box.W,
            VerticalAlign.Bottom => box.Y + size.Y,
            _ => (box.Y + box.W + size.Y) / 2,
        };
        foreach (Line line in lines)
        {
            float width = line.Width * scale;
            float x = label.Align switch
            {
                Align.Left => box.X,
                Align.Right => box.Z - width,
                _ => (box.X + box.Z - width) / 2,
            };
            float baseline = top - Glyphs.Source.Ascent * line.Size * scale;
            for (int i = line.Start; i < line.End; i++)
            {
                ref Item item = ref items[i];
                if (!item.IsBlank)
                    letters[letterCount++] = new() { Glyph = item.Glyph, X = x, Y = baseline, Size = item.Size * scale, Tint = item.Tint };
                x += item.Advance * scale;
            }
            top -= LineHeight(line.Size) * scale;
        }
        return size;
    }

    /// <summary>Width of a line without tags, blanks at its end included.</summary>
    public static float WidthOf(ReadOnlySpan<char> line, float size)
    {
        float width = 0;
        foreach (Rune rune in line.EnumerateRunes()) width += Glyphs.Source.Find(rune.Value, size).Advance * size;
        return width;
    }

    static float LineHeight(float size) => (Glyphs.Source.Ascent + Glyphs.Source.Descent) * size;

    /// <summary>Breaks the lines, with smaller letters if need be, until the text fits its element.</summary>
    static float FindScale(Label label, out Vector2 size)
    {
        Vector2 room = label.Size;
        bool wraps = label.Wraps && room.X > 0;
        for (float scale = 1; ; scale *= fitStep)
        {
            bool wordsWhole = BreakLines(wraps ? room.X / scale : float.PositiveInfinity);
            if (wraps && wordsWhole && lines.Count > 1 && label.Align == Align.Center) Balance(room.X / scale);
            size = Measure() * scale;
            float share = MathF.Min(room.X > 0 ? room.X / size.X : 1, room.Y > 0 ? room.Y / size.Y : 1);
            if (!label.Fits || scale < smallest || !(share < 0.999f) && (wordsWhole || scale < smallestForWords)) return scale;
            if (wraps) continue;

            size *= share;
            return share;
        }
    }

    /// <summary>Makes lines about equally long, so that no last one holds a single word.</summary>
    static void Balance(float room)
    {
        const int steps = 5;
        int wanted = lines.Count, cut = phrasesCut;
        float enough = room, tooNarrow = room / 2;
        for (int i = 0; i < steps; i++)
        {
            float middle = (enough + tooNarrow) / 2;
            if (BreakLines(middle) && lines.Count == wanted && phrasesCut <= cut) enough = middle;
            else tooNarrow = middle;
        }
        BreakLines(enough);
    }

    static Vector2 Measure()
    {
        Vector2 size = default;
        foreach (Line line in lines) size = new(MathF.Max(size.X, line.Width), size.Y + LineHeight(line.Size));
        return size;
    }

    // ---- lines

    /// <summary>False when a word had to be cut.</summary>
    static bool BreakLines(float room)
    {
        lines.Clear();
        phrasesCut = 0;
        bool wordsWhole = true;
        int start = 0, lastBreak = 0, lastPhrase = 0;
        float phraseWidth = 0;
        float width = 0;
        for (int i = 0; i < count; i++)
        {
            if (items[i].CodePoint == '\n')
            {
                AddLine(start, i);
                start = lastBreak = lastPhrase = i + 1;
                width = 0;
                continue;
            }

            if (i > start && MayBreakBefore(i))
            {
                lastBreak = i;
                if (BeginsPhrase(i)) (lastPhrase, phraseWidth) = (i, width);
            }
            width += items[i].Advance;
            if (width <= room || items[i].IsBlank || i == start) continue;

            // A word longer than the line is cut where it must be.
            int end = lastBreak > start ? lastBreak : i;
            if (lastPhrase > start && phraseWidth > room * shortestPhrase) end = lastPhrase;
            else phrasesCut++;
            wordsWhole &= lastBreak > start;
            AddLine(start, end);
            start = lastBreak = lastPhrase = end;
            width = 0;
            for (int k = start; k <= i; k++) width += items[k].Advance;
        }
        AddLine(start, count);
        return wordsWhole;
    }

    static bool MayBreakBefore(int index)
    {
        int before = items[index - 1].CodePoint, after = items[index].CodePoint;
        if (items[index].IsBlank) return false;
        if (items[index - 1].IsBlank) return after != ':';
        if (neverFirst.Contains((char)after) || neverLast.Contains((char)before)) return false;
        if (IsKatakana(before) && IsKatakana(after)) return false;              // they spell one word
        return BreaksAnywhere(before) || BreaksAnywhere(after);
    }

    /// <summary>Where lines break best. In Japanese a word mostly begins where hiragana ends.</summary>
    static bool BeginsPhrase(int index)
    {
        int before = items[index - 1].CodePoint;
        return items[index - 1].IsBlank || char.IsPunctuation((char)before) || IsHiragana(before) && !IsHiragana(items[index].CodePoint);
    }

    static bool IsHiragana(int letter) => letter is >= 0x3041 and <= 0x309f;
    static bool IsKatakana(int letter) => letter is >= 0x30a1 and <= 0x30ff;

    /// <summary>Chinese and Japanese need no blanks; Korean has them.</summary>
    static bool BreaksAnywhere(int letter) => letter >= firstWide && letter is < firstHangul or > lastHangul;

    static void AddLine(int start, int end)
    {
        int inkEnd = end;
        while (inkEnd > start && items[inkEnd - 1].IsBlank) inkEnd--;

        float width = 0, size = 0;
        for (int i = start; i < inkEnd; i++)
        {
            width += items[i].Advance;
            size = MathF.Max(size, items[i].Size);
        }
        if (size == 0) size = items[Math.Min(start, Math.Max(count - 1, 0))].Size;
        lines.Add(new(start, inkEnd, width, size));
    }

    // ---- tags

    static void Read(Label label, float pixelsPerUnit)
    {
        string text = label.ShownText;
        count = 0;
        tints.Clear();
        sizes.Clear();
        Color? tint = null;
        float size = label.FontSize;
        if (items.Length < text.Length * 2) items = new Item[text.Length * 2];
        items[0].Size = size;
        int digitsLeft = 0;
        for (int i = 0; i < text.Length;)
        {
            if (label.RichText && text[i] == '<' && TakeTag(text.AsSpan(i), ref tint, ref size) is > 0 and var length)
            {
                i += length;
                continue;
            }

            if (digitsLeft == 0 && label.RichText) digitsLeft = WholeNumber(text, i);
            Rune.DecodeFromUtf16(text.AsSpan(i), out Rune rune, out int used);
            i += used;
            if (rune.Value == '\r') continue;

            Add(rune.Value);
            if (digitsLeft > 0 && --digitsLeft > 0 && digitsLeft % 3 == 0) Add(',');
        }

        void Add(int codePoint) => items[count++] = new()
        {
            CodePoint = codePoint,
            Glyph = Glyphs.Source.Find(codePoint is '\n' or breakPoint ? ' ' : codePoint, size * pixelsPerUnit),
            Size = codePoint == breakPoint ? 0 : size,
            Tint = tint,
        };
    }

    /// <summary>How many digits the number has that begins here; 0 within a number or a word, behind its point, and for the year of a date.</summary>
    static int WholeNumber(string text, int start)
    {
        if (!char.IsAsciiDigit(text[start]) || start > 0 && (char.IsAsciiLetterOrDigit(text[start - 1]) || text[start - 1] == '.')) return 0;

        int end = start;
        while (end < text.Length && char.IsAsciiDigit(text[end])) end++;
        bool isYear = end + 1 < text.Length && text[end] == '-' && char.IsAsciiDigit(text[end + 1]);
        return isYear ? 0 : end - start;
    }

    /// <summary>Letters have dark outlines and mostly stand on dark ground: a dim tint is lifted until it can be read there.</summary>
    static Color Readable(Color tint)
    {
        const float dimmest = 0.7f;
        float light = MathF.Max(tint.R, MathF.Max(tint.G, tint.B));
        float lift = light is > 0 and < dimmest ? dimmest / light : 1;
        return new(tint.R * lift, tint.G * lift, tint.B * lift, tint.A);
    }

    /// <summary>Length of the tag at the start of the text; 0 when it is none, so that it is shown as it stands.</summary>
    static int TakeTag(ReadOnlySpan<char> text, ref Color? tint, ref float size)
    {
        int end = text.IndexOf('>');
        if (end < 0) return 0;

        ReadOnlySpan<char> tag = text[1..end];
        if (tag is "/color") tint = tints.Count > 0 ? tints.Pop() : tint;
        else if (tag is "/size") size = sizes.Count > 0 ? sizes.Pop() : size;
        else if (tag.StartsWith("color=") && Color.TryHex(tag[6..].Trim("'\" "), out Color color))
        {
            tints.Push(tint);
            tint = Readable(color);
        }
        else if (tag.StartsWith("size=") && float.TryParse(tag[5..].Trim("'\" "), CultureInfo.InvariantCulture, out float wanted) && wanted > 0)
        {
            sizes.Push(size);
            size = wanted;
        }
        else return 0;
        return end + 1;
    }
}
