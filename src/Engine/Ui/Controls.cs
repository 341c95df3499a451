using System.Numerics;

namespace Engine;

public enum Align { Left, Center, Right }

/// <summary>Text with &lt;color='#RRGGBB'&gt; and &lt;size='21'&gt; tags, on a canvas or in the scene. Rules read its raw text back.</summary>
public sealed class Label : Element
{
    public string Text { get; set; } = "";
    public float FontSize { get; set; } = 22;
    public Align Align { get; set; } = Align.Center;

    /// <summary>Off for text from outside, such as names of other players: tags are shown as they stand.</summary>
    public bool RichText { get; set; } = true;

    /// <summary>Breaks lines at the width of the element; 0 wide means never.</summary>
    public bool Wraps { get; set; }

    /// <summary>Makes the letters smaller when the text is too long for the element.</summary>
    public bool Fits { get; set; } = true;

    public bool Outlined { get; set; } = true;

    /// <summary>Width and height of the text as it is laid out now.</summary>
    public Vector2 TextSize => Vector2.Zero;
}

/// <summary>A picture on a canvas, stretched to the element (a sliced one keeps its corners).</summary>
public sealed class Image : Element
{
    public Picture? Picture { get; set; }

    /// <summary>Part that is drawn, from 0 to 1.</summary>
    public float Fill { get; set; } = 1;
    public FillKind FillKind { get; set; }

    /// <summary>Keeps the picture's proportions inside the element.</summary>
    public bool KeepsShape { get; set; }
}

public enum FillKind { LeftToRight, BottomToTop, Clockwise }

/// <summary>Calls an operation when it is tapped. Put an image or label on the same object or below it for its looks.</summary>
public sealed class Button : Element
{
    /// <summary>Off: not tappable, but still drawn and still swallowing taps.</summary>
    public bool Interactable { get; set; } = true;
    public override bool CatchesPointer => true;

    /// <summary>Bind methods rather than lambdas on templates, so that copies call themselves.</summary>
    public Action? Clicked, Pressed, Released;

    public void Bind(Action click) => Clicked = click;
    public void Bind(Action<int> click, int value) => Clicked = () => click(value);
    public void Bind(Action<string> click, string value) => Clicked = () => click(value);

    /// <summary>Passes the button's own object, so a copy passes itself.</summary>
    public void Bind(Action<SceneObject> click) => ClickedObject = click;
    public Action<SceneObject>? ClickedObject;

    /// <summary>Does what a tap does.</summary>
    public void Click()
    {
        Clicked?.Invoke();
        ClickedObject?.Invoke(Object);
    }
}

/// <summary>Shows a part of a larger content, which is dragged or turned with the wheel; optionally pinched.</summary>
public sealed class ScrollView : Element
{
    public Element Content { get; set; } = null!;
    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;
    public bool Clips { get; set; } = true;

    /// <summary>0 to 1 from left to right and from bottom to top.</summary>
    public Vector2 NormalizedPosition { get; set; }

    public bool Zooms { get; set; }
    public float Zoom { get; set; } = 1;
    public float MinZoom { get; set; } = 0.5f;
    public float MaxZoom { get; set; } = 2;
    public override bool CatchesPointer => true;
}

/// <summary>Cuts everything below it to its rectangle.</summary>
public sealed class Mask : Element;

/// <summary>A line that the player types into, also through an input method editor.</summary>
public sealed class InputField : Element
{
    public string Text { get; set; } = "";
    public int MaxLength { get; set; } = 100;
    public bool HasFocus { get; set; }
    public Action<string>? Changed;
    public override bool CatchesPointer => true;
}

/// <summary>An on-screen stick. The game overrides what a press and a release do; the host's keys and pad call the same.</summary>
public class Stick : Element
{
    /// <summary>Each axis from -1 to 1.</summary>
    public Vector2 Value { get; protected set; }
    public float Reach { get; set; } = 80;
    public Element? Ring { get; set; }
    public Element? Knob { get; set; }

    /// <summary>A floating stick puts its ring where it is touched, anywhere on the element.</summary>
    public bool Floats { get; set; }
    public override bool CatchesPointer => true;

    /// <param name="at">Canvas place of the pointer; null when a key or a pad does it.</param>
    public virtual void PointerDown(Vector2? at) { }
    public virtual void PointerDrag(Vector2 at) { }
    public virtual void PointerUp() { }

    /// <summary>Sets the stick from keys or a pad.</summary>
    public void Feed(Vector2 value) => Value = value;
}
