using System.Globalization;
using System.Numerics;
using System.Text;

namespace Engine;

/// <summary>A line that the player types into, also through an input method editor.</summary>
public sealed class InputField : Element
{
    const int repeatAfter = 24, repeatEvery = 3;   // frames
    const float caretWidth = 2.5f, caretBlink = 1.1f;

    static readonly Key[] editKeys = [Key.Backspace, Key.Delete, Key.Left, Key.Right, Key.Home, Key.End];

    string text = "";
    int caret, heldFrames;
    float blink;
    Picture? caretPicture;

    public InputField() => CatchesPointer = true;

    /// <summary>The field that is typed into. The host shows its input method editor while there is one.</summary>
    public static InputField? Focused { get; private set; }

    /// <summary>Shows the text. What the player types is never read for tags.</summary>
    public Label? Label { get; set; }

    public string Text
    {
        get => text;
        set
        {
            text = Shortened(value ?? "");
            caret = text.Length;
            WriteLabel();
        }
    }

    /// <summary>In characters as the player counts them.</summary>
    public int MaxLength { get; set; } = 100;

    /// <summary>Asked about every letter that the player types; one that is refused is not taken.</summary>
    public Func<Rune, bool>? Takes;

    /// <summary>Told of every change that the player makes.</summary>
    public Action<string>? Changed;

    /// <summary>Told when the player presses Enter. The line stays open: it may have to be mended.</summary>
    public Action<string>? Submitted;

    public bool HasFocus
    {
        get => Focused == this;
        set
        {
            if (value) Focused = this;
            else if (HasFocus) Focused = null;
            blink = 0;
        }
    }

    internal override void OnRelease(bool tapped)
    {
        if (tapped) HasFocus = true;
    }

    /// <summary>Takes the keys of this frame.</summary>
    internal void Type()
    {
        blink = (blink + Time.RealDelta) % caretBlink;
        string before = text;
        foreach (Rune rune in Input.Typed.EnumerateRunes())
            if (!Rune.IsControl(rune) && Takes?.Invoke(rune) != false) Insert(rune.ToString());
        foreach (Key key in editKeys)
            if (Strikes(key)) Edit(key);

        if (text != before)
        {
            WriteLabel();
            Changed?.Invoke(text);
        }
        if (Input.WasPressed(Key.Enter)) Submitted?.Invoke(text);
        if (Input.WasPressed(Key.Escape)) HasFocus = false;
    }

    /// <summary>These keys mean nothing in a line, and lead on from it to the buttons around.</summary>
    internal static bool IsLeft => Input.WasPressed(Key.Tab) || Input.WasPressed(Key.Up) || Input.WasPressed(Key.Down);

    /// <summary>A key strikes when it goes down, and again and again while it is held.</summary>
    bool Strikes(Key key)
    {
        if (Input.WasPressed(key))
        {
            heldFrames = 0;
            return true;
        }
        return Input.IsHeld(key) && ++heldFrames >= repeatAfter && heldFrames % repeatEvery == 0;
    }

    void Insert(string typed)
    {
        string longer = text.Insert(caret, typed);
        if (Shortened(longer) != longer) return;

        text = longer;
        caret += typed.Length;
    }

    void Edit(Key key)
    {
        blink = 0;
        int before = CharacterBefore(caret), after = caret + StringInfo.GetNextTextElementLength(text, caret);
        (text, caret) = key switch
        {
            Key.Backspace => (text.Remove(before, caret - before), before),
            Key.Delete => (text.Remove(caret, after - caret), caret),
            Key.Left => (text, before),
            Key.Right => (text, after),
            Key.Home => (text, 0),
            _ => (text, text.Length),
        };
    }

    int CharacterBefore(int place)
    {
        int start = 0;
        for (int next = 0; next < place; next += StringInfo.GetNextTextElementLength(text, next)) start = next;
        return start;
    }

    string Shortened(string value)
    {
        var characters = new StringInfo(value);
        return characters.LengthInTextElements <= MaxLength ? value : characters.SubstringByTextElements(0, MaxLength);
    }

    void WriteLabel()
    {
        if (Label == null) return;

        Label.RichText = false;
        Label.Text = text;
    }

    public override void Draw(DrawList list)
    {
        if (!HasFocus || Label == null || blink > caretBlink / 2) return;

        caretPicture ??= Pictures.Find("white");
        float whole = TextLayout.WidthOf(text, Label.FontSize), before = TextLayout.WidthOf(text.AsSpan(0, caret), Label.FontSize);
        Vector4 edges = Label.Bounds;
        float shown = Label.TextSize.X, scale = whole > 0 ? MathF.Min(1, shown / whole) : 1;
        float start = Label.Align switch
        {
            Align.Left => edges.X,
            Align.Right => edges.Z - shown,
            _ => (edges.X + edges.Z - shown) / 2,
        };
        float x = start + before * scale, middle = (edges.Y + edges.W) / 2, half = Label.FontSize * 0.55f;
        list.Add(caretPicture, Label.Object.World, Label.Color.Premultiplied(), x, middle - half, x + caretWidth, middle + half,
            caretPicture.U0, caretPicture.V0, caretPicture.U1, caretPicture.V1);
    }

    protected override void Hidden() => HasFocus = false;
}
