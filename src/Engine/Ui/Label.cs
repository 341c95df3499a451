using System.Numerics;

namespace Engine;

public enum Align { Left, Center, Right }

public enum VerticalAlign { Middle, Top, Bottom }

/// <summary>
/// Text with &lt;color='#RRGGBB'&gt; and &lt;size='21'&gt; tags, on a canvas or in the scene. Rules read its raw text back:
/// only what is seen has its thousands separated.
/// </summary>
public sealed class Label : Element
{
    const float finerStep = 1.4f;            // letters are looked up anew when they are drawn this much larger

    string text = "", caption = "";
    Func<string>? spoken;
    float fontSize = 22;
    Align align = Align.Center;
    VerticalAlign verticalAlign;
    bool richText = true, wraps, fits = true;

    Letter[] letters = [];
    int letterCount;
    Vector2 textSize, sizeLaidOut;
    float pixelsPerUnit;
    IGlyphSource? source;
    bool stale = true;

    /// <summary>As it was written, tags included. A text of one's own takes the place of the caption.</summary>
    public string Text
    {
        get => text;
        set
        {
            caption = "";
            spoken = null;
            if (Rolls && text != value) StartRolling(value);
            Change(ref text, value ?? "");
        }
    }

    /// <summary>A number counts up or down to its new value before the eyes. The text has the new one at once.</summary>
    public bool Rolls { get; set; }

    const float rollSeconds = 0.35f;
    int rollsFrom, rollsTo, rollShown;
    long rollStart = long.MinValue;
    string rollText = "";

    void StartRolling(string? value)
    {
        if (rollStart != long.MinValue) Roll();              // a hidden label has not been drawn since
        int seen = rollStart == long.MinValue ? 0 : rollShown;
        if (rollStart == long.MinValue && !int.TryParse(text, out seen) || !int.TryParse(value, out rollsTo))
        {
            rollStart = long.MinValue;
            return;
        }
        (rollsFrom, rollShown, rollText, rollStart) = (seen, seen, ShownText, Time.RealTicks);
    }

    /// <summary>What stands there at this moment.</summary>
    internal string ShownText => rollStart == long.MinValue ? text : rollText;

    void Roll()
    {
        float time = (Time.RealTicks - rollStart) / (rollSeconds * Time.TicksPerSecond);
        int now = time >= 1 ? rollsTo : rollsTo - (int)((rollsTo - (long)rollsFrom) * (1 - time) * (1 - time));
        if (now != rollShown)
        {
            (rollShown, rollText) = (now, now.ToString());
            stale = true;
        }
        if (time < 1) return;

        rollStart = long.MinValue;
        stale = true;
    }

    /// <summary>Key of the text to show, which follows the player's language; "" for a label with a text of its own.</summary>
    public string Caption
    {
        get => caption;
        set
        {
            caption = value;
            spoken = null;
            RefreshCaption();
        }
    }

    /// <summary>Shows a text put together from words and values, and puts it together again when the language changes.</summary>
    public void Say(Func<string> words)
    {
        caption = "";
        spoken = words;
        RefreshCaption();
    }

    internal void RefreshCaption()
    {
        if (spoken != null) text = spoken();
        else if (caption != "") text = Captions.Find(caption);
        stale = true;                                        // other languages draw the same character differently
    }

    public float FontSize { get => fontSize; set => Change(ref fontSize, value); }
    public Align Align { get => align; set => Change(ref align, value); }
    public VerticalAlign VerticalAlign { get => verticalAlign; set => Change(ref verticalAlign, value); }

    /// <summary>Off for text from outside, such as names of players: tags and numbers are shown as they stand.</summary>
    public bool RichText { get => richText; set => Change(ref richText, value); }

    /// <summary>Breaks lines at the width of the element; 0 wide means never.</summary>
    public bool Wraps { get => wraps; set => Change(ref wraps, value); }

    /// <summary>Makes the letters smaller when the text is too large for the element; a side of 0 sets no limit.</summary>
    public bool Fits { get => fits; set => Change(ref fits, value); }

    public bool Outlined { get; set; } = true;

    /// <summary>Width and height of the text as it is laid out now.</summary>
    public Vector2 TextSize
    {
        get
        {
            LayOut(pixelsPerUnit);
            return textSize;
        }
    }

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;

        field = value;
        stale = true;
    }

    void LayOut(float wantedPixels)
    {
        if (!stale && sizeLaidOut == Size && wantedPixels <= pixelsPerUnit && source == Glyphs.Source) return;

        if (wantedPixels > pixelsPerUnit) pixelsPerUnit = pixelsPerUnit == 0 ? wantedPixels : wantedPixels * finerStep;
        source = Glyphs.Source;
        sizeLaidOut = Size;
        stale = false;
        textSize = TextLayout.Fill(this, pixelsPerUnit, ref letters, out letterCount);
    }

    public override void Draw(DrawList list)
    {
        if (Color.A <= 0 || text.Length == 0) return;

        if (rollStart != long.MinValue) Roll();
        ref readonly Matrix3x2 place = ref Object.World;
        float scale = new Vector2(place.M21, place.M22).Length();
        if (scale == 0) return;

        float unitsSeen = list.Visible.W - list.Visible.Y;
        LayOut(scale * View.PixelsPerUnit * View.Height / unitsSeen);
        ReadOnlySpan<Letter> shown = letters.AsSpan(0, letterCount);

        if (Outlined)
        {
            uint shade = Color.White.WithAlpha(Color.A).Premultiplied();
            foreach (ref readonly Letter letter in shown) Draw(list, letter, letter.Glyph.Outline, place, shade);
        }

        uint plain = Color.Premultiplied(Additive);
        foreach (ref readonly Letter letter in shown)
        {
            uint color = letter.Tint is { } tint ? tint.WithAlpha(tint.A * Color.A).Premultiplied(Additive) : plain;
            Draw(list, letter, letter.Glyph.Fill, place, color);
        }
    }

    static void Draw(DrawList list, in Letter letter, Picture picture, in Matrix3x2 place, uint color)
    {
        float left = letter.X + picture.Left * letter.Size, bottom = letter.Y + picture.Bottom * letter.Size;
        list.Add(picture, place, color, left, bottom, left + picture.Width * letter.Size, bottom + picture.Height * letter.Size,
            picture.U0, picture.V0, picture.U1, picture.V1);
    }

    protected override void Copied()
    {
        letters = [];
        stale = true;
    }
}

/// <summary>A letter of a laid out text: where its baseline begins from the pivot, how large an em is, and its own colour.</summary>
struct Letter
{
    public Glyph Glyph;
    public float X, Y, Size;
    public Color? Tint;
}
