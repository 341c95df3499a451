using System.Numerics;

namespace Engine;

/// <summary>Calls an operation when it is tapped. Put an image or label on the same object or below it for its looks.</summary>
public sealed class Button : Element
{
    internal const float DisabledBrightness = 0.55f, OffBrightness = 0.85f;
    const float squeezeUnits = 6, squeezeMost = 0.08f, squeezeSeconds = 0.07f;
    const float warmSeconds = 0.09f, warmUnits = 4, warmMost = 0.05f, warmLight = 0.2f;
    const float largestSqueezed = 600;       // a cover that closes a popup must not shake the whole screen

    bool held;
    float pressure, warmth;                  // 0 to 1, follow the finger and the mouse above it
    Action? clicked;
    Action<SceneObject>? clickedObject;
    Action<int>? clickedNumber;
    Action<string>? clickedText;
    int number;
    string text = "";

    public Button() => CatchesPointer = true;

    /// <summary>Off: not tappable, but still drawn and still swallowing taps.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Off: the frame of keys and pads passes it by; only the pointer reaches it.</summary>
    public bool TakesFocus { get; set; } = true;

    /// <summary>Pictures that the image on the same object wears as long as its own is the normal one.</summary>
    public (Picture Normal, Picture Pressed, Picture Off)? Looks { get; set; }

    /// <summary>Looks darker while it is not tappable.</summary>
    public bool Dims { get; set; } = true;

    /// <summary>Each of these keys does what a tap does, as long as nothing covers the button.</summary>
    public Key[] Keys { get; set; } = [];

    /// <summary>Its keys are for others first: options that are always at hand leave Escape to an open screen.</summary>
    public bool KeysLast { get; set; }

    /// <summary>It leaves what nobody can come back to: any key must have been struck for it, as Escape always must.</summary>
    public bool LeadsAway { get; set; }

    /// <summary>The button that takes this one's place when it is tapped, and gives it back: together they are one switch.</summary>
    public Button? Other { get; private set; }

    public void SwitchWith(Button other) => (Other, other.Other) = (other, this);

    public Action? Pressed, Released;

    /// <summary>What a tap does. Bind methods rather than lambdas on templates, so that copies call themselves.</summary>
    public void Bind(Action click)
    {
        Unbind();
        clicked = click;
    }

    public void Bind(Action<int> click, int value)
    {
        Unbind();
        (clickedNumber, number) = (click, value);
    }

    public void Bind(Action<string> click, string value)
    {
        Unbind();
        (clickedText, text) = (click, value);
    }

    /// <summary>Passes the button's own object, so a copy passes itself.</summary>
    public void Bind(Action<SceneObject> click)
    {
        Unbind();
        clickedObject = click;
    }

    void Unbind()
    {
        clicked = null;
        clickedObject = null;
        clickedNumber = null;
        clickedText = null;
    }

    /// <summary>A tap on its middle would reach it: it is shown, and nothing covers it.</summary>
    public bool IsInFront => Object.ActiveInHierarchy && UiEvents.Find(Middle) == this;

    /// <summary>Does what a tap does.</summary>
    public void Click()
    {
        clicked?.Invoke();
        clickedObject?.Invoke(Object);
        clickedNumber?.Invoke(number);
        clickedText?.Invoke(text);
    }

    internal override void OnPress(Vector2 at)
    {
        if (!Interactable) return;

        held = true;
        UiEvents.Follow(this);
        Pressed?.Invoke();
    }

    internal override void OnRelease(bool tapped)
    {
        if (!held) return;

        held = false;
        Released?.Invoke();
        if (tapped && Interactable) Click();
    }

    // ---- looks

    internal void Dress()
    {
        if (Looks is { } looks && Object.Get<Image>() is { } image)
            image.StandIn = image.Picture != looks.Normal ? null : held ? looks.Pressed : Interactable ? null : looks.Off;
    }

    internal float Squeeze { get; private set; } = 1;

    /// <summary>Light that it gives off under the mouse.</summary>
    internal float Warmth => MathF.Max(Size.X, Size.Y) > largestSqueezed ? 0 : warmth * warmLight;

    /// <summary>Follows finger and mouse in real time; false when the button is at rest again.</summary>
    internal bool MoveSqueeze()
    {
        pressure = Ease.Step(pressure, held ? 1 : 0, Time.RealDelta / squeezeSeconds);
        bool hovered = Input.PointerOver == this;
        warmth = Ease.Step(warmth, hovered ? 1 : 0, Time.RealDelta / warmSeconds);
        float largest = MathF.Max(Size.X, Size.Y), size = MathF.Max(largest, 1);
        Squeeze = largest > largestSqueezed ? 1 : 1 + warmth * MathF.Min(warmMost, warmUnits / size) - pressure * MathF.Min(squeezeMost, squeezeUnits / size);
        return held || hovered || pressure > 0 || warmth > 0;
    }

    protected override void Copied()
    {
        held = false;
        pressure = warmth = 0;
        Squeeze = 1;
    }
}
