using System.Numerics;

namespace Engine;

/// <summary>Places on a parent to which an element can be tied, from (0, 0) bottom left to (1, 1) top right.</summary>
public static class Anchor
{
    public static readonly Vector2 Center = new(0.5f, 0.5f), Left = new(0, 0.5f), Right = new(1, 0.5f), Top = new(0.5f, 1), Bottom = new(0.5f, 0),
        TopLeft = new(0, 1), TopRight = new(1, 1), BottomLeft = new(0, 0), BottomRight = new(1, 0);
}

/// <summary>
/// A rectangle of the interface. Units: the canvas is 720 high and as wide as the window asks; y goes up. The
/// object's position is that of the element's pivot. All elements of one object share the rectangle of the first.
/// </summary>
public class Element : Visual
{
    Vector2 anchor = Engine.Anchor.Center, pivot = Engine.Anchor.Center, stretch, size;
    Element? first;
    float opacity = 1;

    Element First => first ?? (Object == null ? this : first = Object.Get<Element>() ?? this);

    public Vector2 Pivot { get => First.pivot; set => First.pivot = value; }

    /// <summary>The point of the parent from which <see cref="Place"/> is measured. Setting it keeps the place.</summary>
    public Vector2 Anchor
    {
        get => First.anchor;
        set
        {
            Vector2 place = Place;
            First.anchor = value;
            Place = place;
        }
    }

    /// <summary>Share of the parent's growth that the element takes part in: (1, 1) keeps a cover as large as the window.</summary>
    public Vector2 Stretch { get => First.stretch; set => First.stretch = value; }

    public Vector2 Size
    {
        get => First.size;
        set
        {
            Vector2 before = First.size;
            if (before == value) return;

            First.size = value;
            KeepChildrenAnchored(before);
        }
    }

    /// <summary>The anchored position, which rules read and write.</summary>
    public Vector2 Place
    {
        get => new Vector2(Object.Position.X, Object.Position.Y) - AnchorPoint(ParentElement?.Size ?? default);
        set
        {
            Vector2 position = value + AnchorPoint(ParentElement?.Size ?? default);
            Object.Position = new(position, Object.Position.Z);
        }
    }

    public float PlaceX { get => Place.X; set => Place = new(value, Place.Y); }
    public float PlaceY { get => Place.Y; set => Place = new(Place.X, value); }

    public Element? ParentElement => Object.Parent?.Get<Element>();

    /// <summary>Edges around the pivot: left, bottom, right, top.</summary>
    public Vector4 Bounds
    {
        get
        {
            Element shape = First;
            Vector2 low = -shape.pivot * shape.size, high = low + shape.size;
            return new(low.X, low.Y, high.X, high.Y);
        }
    }

    /// <summary>Where it is on the canvas, without regard to its pivot.</summary>
    public Vector2 Middle
    {
        get
        {
            Vector4 edges = Bounds;
            return Vector2.Transform(new((edges.X + edges.Z) / 2, (edges.Y + edges.W) / 2), Object.World);
        }
    }

    /// <summary>Of the element with everything below it, from 0 to 1.</summary>
    public float Opacity { get => First.opacity; set => First.opacity = value; }

    /// <summary>Whenever it is shown it springs open, with everything on it. Only the drawing does: it can be tapped at once.</summary>
    public bool SpringsOpen { get; set; }

    const float springSeconds = 0.12f, springFrom = 0.8f;

    /// <summary>In real time.</summary>
    internal long ShownAt { get; private set; }

    /// <summary>In this frame or the one before.</summary>
    internal bool WasJustShown => Time.RealTicks - ShownAt < 2 * Time.FrameTicks;

    internal float Spring => !SpringsOpen ? 1 : springFrom + (1 - springFrom) * Ease.Over((Time.RealTicks - ShownAt) / (springSeconds * Time.TicksPerSecond));

    protected override void Shown()
    {
        base.Shown();
        ShownAt = Time.RealTicks;
    }

    /// <summary>Takes taps and drags, so that nothing below gets them.</summary>
    public virtual bool CatchesPointer { get; set; }

    /// <summary>Whether a place on the canvas lies within the rectangle.</summary>
    public bool Contains(Vector2 canvasPlace)
    {
        if (!Matrix3x2.Invert(Object.World, out Matrix3x2 back)) return false;

        Vector2 at = Vector2.Transform(canvasPlace, back);
        Vector4 bounds = Bounds;
        return at.X >= bounds.X && at.X <= bounds.Z && at.Y >= bounds.Y && at.Y <= bounds.W;
    }

    // What the pointer does to the element that caught it; places are those of the canvas.
    internal virtual void OnPress(Vector2 at) { }
    internal virtual void OnDrag(Vector2 at) { }

    /// <param name="tapped">False when the pointer left the element, or the element was hidden, before the release.</param>
    internal virtual void OnRelease(bool tapped) { }

    Vector2 AnchorPoint(Vector2 parentSize) => (Anchor - (ParentElement?.Pivot ?? Engine.Anchor.Center)) * parentSize;

    void KeepChildrenAnchored(Vector2 sizeBefore)
    {
        foreach (SceneObject child in Object?.Children ?? [])
        {
            if (child.Get<Element>() is not { } element) continue;

            Vector2 shift = element.AnchorPoint(Size) - element.AnchorPoint(sizeBefore);
            child.Position += new Vector3(shift, 0);
            element.Size += element.Stretch * (Size - sizeBefore);
        }
    }

    public override void Draw(DrawList list) { }
}
