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
/// object's position is that of the element's pivot.
/// </summary>
public class Element : Visual
{
    Vector2 anchor = Engine.Anchor.Center, size;

    public Vector2 Pivot { get; set; } = new(0.5f, 0.5f);

    /// <summary>The point of the parent from which <see cref="Place"/> is measured. Setting it keeps the place.</summary>
    public Vector2 Anchor
    {
        get => anchor;
        set
        {
            Vector2 place = Place;
            anchor = value;
            Place = place;
        }
    }

    public virtual Vector2 Size
    {
        get => size;
        set
        {
            if (size == value) return;
            Vector2 before = size;
            size = value;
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
    public Vector4 Bounds => new(-Pivot.X * Size.X, -Pivot.Y * Size.Y, (1 - Pivot.X) * Size.X, (1 - Pivot.Y) * Size.Y);

    /// <summary>Takes taps and drags, so that nothing below gets them.</summary>
    public virtual bool CatchesPointer => false;

    Vector2 AnchorPoint(Vector2 parentSize) => (anchor - (ParentElement?.Pivot ?? Engine.Anchor.Center)) * parentSize;

    void KeepChildrenAnchored(Vector2 sizeBefore)
    {
        foreach (SceneObject child in Object.Children)
        {
            if (child.Get<Element>() is not { } element) continue;

            Vector2 shift = element.AnchorPoint(size) - element.AnchorPoint(sizeBefore);
            child.Position += new Vector3(shift, 0);
        }
    }

    public override void Draw(DrawList list) { }
}
