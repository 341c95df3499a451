using System.Numerics;

namespace Engine;

/// <summary>An on-screen stick. The game overrides what a press and a release do; the host's keys and pad call the same.</summary>
public class Stick : Element
{
    public Stick() => CatchesPointer = true;

    /// <summary>Each axis from -1 to 1.</summary>
    public Vector2 Value { get; protected set; }

    /// <summary>How far the knob goes from the middle of the ring.</summary>
    public float Reach { get; set; } = 80;
    public Element? Ring { get; set; }

    /// <summary>A child of the ring, or of the stick when there is no ring.</summary>
    public Element? Knob { get; set; }

    /// <summary>A floating stick shows its ring where it is touched, anywhere on the element, and hides it afterwards.</summary>
    public bool Floats { get; set; }

    /// <summary>Off: neither drawn nor touched, while keys and pads still move it and the mouse reaches what lies behind.</summary>
    public bool IsOnScreen
    {
        get => CatchesPointer;
        set
        {
            CatchesPointer = value;
            if (Ring != null) Ring.Object.Scale = value ? Vector3.One : Vector3.Zero;
        }
    }

    /// <param name="at">Canvas place of the pointer; null when a key or a pad does it.</param>
    public virtual void PointerDown(Vector2? at)
    {
        if (Floats && Ring != null)
        {
            if (at is { } place) Ring.Object.WorldPosition = new(place, Ring.Object.WorldPosition.Z);
            Ring.Object.Active = true;
        }
        if (at is { } touched) PointerDrag(touched);
    }

    public virtual void PointerDrag(Vector2 at)
    {
        if (!Matrix3x2.Invert((Ring ?? this).Object.World, out Matrix3x2 back)) return;

        Feed(Vector2.Transform(at, back) / Reach);
    }

    public virtual void PointerUp()
    {
        Feed(Vector2.Zero);
        if (Floats && Ring != null) Ring.Object.Active = false;
    }

    /// <summary>Sets the stick from keys or a pad; a value longer than 1 is shortened.</summary>
    public void Feed(Vector2 value)
    {
        float length = value.Length();
        Value = length > 1 ? value / length : value;
        if (Knob != null) Knob.Place = Value * Reach;
    }

    internal sealed override void OnPress(Vector2 at)
    {
        Input.UsesTouch = true;
        PointerDown(at);
    }

    internal sealed override void OnDrag(Vector2 at) => PointerDrag(at);
    internal sealed override void OnRelease(bool tapped) => PointerUp();
}
