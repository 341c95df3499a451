using System.Numerics;

namespace Engine;

/// <summary>
/// Shows a part of a larger content, which is dragged or turned with the wheel; a map also zooms. Scripts may put
/// the content anywhere: only the player's own moves are held to its edges. Runs on in pauses.
/// </summary>
public sealed class ScrollView : Element, IAnimated
{
    const float friction = 5, pullBack = 14, restSpeed = 8, wheelUnits = 110, zoomPerTurn = 1.15f;

    Vector2 velocity, leftAt;
    bool held, moving;

    public ScrollView() => CatchesPointer = true;

    /// <summary>A child of the view, as large as all that can be scrolled to.</summary>
    public Element Content { get; set; } = null!;
    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;
    public bool Clips { get; set; } = true;

    /// <summary>0 to 1 from left to right and from bottom to top; content that fits the view counts as at its start.</summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            Vector4 all = ContentEdges, seen = Bounds;
            Vector2 overhang = Overhang;
            return new(overhang.X > 0 ? (seen.X - all.X) / overhang.X : 0, overhang.Y > 0 ? (seen.Y - all.Y) / overhang.Y : 1);
        }
        set
        {
            Vector2 way = (NormalizedPosition - value) * Vector2.Max(Overhang, Vector2.Zero);
            Stop();
            Move(way);
        }
    }

    /// <summary>Whether the wheel zooms rather than scrolls.</summary>
    public bool Zooms { get; set; }
    public float MinZoom { get; set; } = 0.5f;
    public float MaxZoom { get; set; } = 2;

    /// <summary>Scale of the content; setting it keeps the middle of the view where it is.</summary>
    public float Zoom
    {
        get => Content.Object.Scale.X;
        set
        {
            Vector4 seen = Bounds;
            ZoomAround(new Vector2(seen.X + seen.Z, seen.Y + seen.W) / 2, value);
        }
    }

    /// <summary>Puts content that a script has moved back inside its edges.</summary>
    public void Settle()
    {
        Stop();
        Move(Excess);
    }

    /// <summary>Ends a glide.</summary>
    public void Stop()
    {
        velocity = default;
        moving = false;
    }

    Vector2 ContentPlace
    {
        get => new(Content.Object.X, Content.Object.Y);
        set => Content.Object.Position = new(value, Content.Object.Z);
    }

    /// <summary>Edges of the content in the view's own units.</summary>
    Vector4 ContentEdges
    {
        get
        {
            Vector4 edges = Content.Bounds * Content.Object.Scale.X;
            Vector2 place = ContentPlace;
            return edges + new Vector4(place.X, place.Y, place.X, place.Y);
        }
    }

    /// <summary>How much wider and higher the content is than the view.</summary>
    Vector2 Overhang => Content.Size * Content.Object.Scale.X - Size;

    internal bool Follows(Vector2 way) => MathF.Abs(way.X) > MathF.Abs(way.Y) ? Horizontal : Vertical;

    /// <summary>There is more to see that way.</summary>
    internal bool HasRoom(Vector2 way)
    {
        const float atEdge = 0.01f;
        float now = Vector2.Dot(NormalizedPosition, Vector2.Abs(way));
        return Follows(way) && (way.X + way.Y > 0 ? now < 1 - atEdge : now > atEdge);
    }

    internal void Hold()
    {
        Stop();
        held = true;
    }

    /// <summary>Called every frame while the content is held, so that a finger at rest takes the swing out of it.</summary>
    internal void DragBy(Vector2 canvasWay)
    {
        Vector2 way = ToOwnUnits(canvasWay);
        Vector2 excess = Excess;
        if (excess.X * way.X < 0) way.X *= 0.4f;
        if (excess.Y * way.Y < 0) way.Y *= 0.4f;
        Move(way);
        velocity = Vector2.Lerp(velocity, way / Time.RealDelta, 0.35f);
    }

    internal void Release()
    {
        held = false;
        moving = true;
        leftAt = ContentPlace;
    }

    /// <summary>As far as one turn of the wheel.</summary>
    internal void ScrollBy(Vector2 way)
    {
        velocity -= way * (wheelUnits * friction);
        Release();
    }

    internal void Turn(float wheel, Vector2 canvasPlace)
    {
        if (Zooms)
        {
            Matrix3x2.Invert(Object.World, out Matrix3x2 back);
            ZoomAround(Vector2.Transform(canvasPlace, back), Zoom * MathF.Pow(zoomPerTurn, wheel));
            Move(Excess);
            return;
        }
        velocity += (Vertical ? new Vector2(0, -wheel) : new Vector2(wheel, 0)) * (wheelUnits * friction);
        Release();
    }

    /// <summary>Scrolls as far as it takes to see an element of the content whole.</summary>
    public void Reveal(Element element)
    {
        if (!Matrix3x2.Invert(Object.World, out Matrix3x2 back)) return;

        Vector2 middle = Vector2.Transform(element.Middle, back), half = Vector2.TransformNormal(element.Size / 2, element.Object.World * back);
        Vector4 seen = Bounds;
        Vector2 way = new(Back(middle.X - half.X, middle.X + half.X, seen.X, seen.Z), Back(middle.Y - half.Y, middle.Y + half.Y, seen.Y, seen.W));
        if (way == Vector2.Zero) return;

        Stop();
        Move(way);

        static float Back(float low, float high, float seenLow, float seenHigh) => low < seenLow ? seenLow - low : high > seenHigh ? seenHigh - high : 0;
    }

    /// <summary>Rows well outside the view are neither drawn nor asked for taps.</summary>
    internal bool Shows(Element row)
    {
        Vector2 size = row.Size;
        if (size == Vector2.Zero) return true;

        // A row's own size as margin leaves room for marks that stick out.
        float zoom = Content.Object.Scale.X;
        Vector2 place = ContentPlace + new Vector2(row.Object.X, row.Object.Y) * zoom, reach = size * zoom * 1.5f;
        Vector4 seen = Bounds;
        return place.X + reach.X > seen.X && place.X - reach.X < seen.Z && place.Y + reach.Y > seen.Y && place.Y - reach.Y < seen.W;
    }

    public void Advance(float gameSeconds)
    {
        if (!moving || held) return;
        if (ContentPlace != leftAt)
        {
            Stop();                          // a script has put the content elsewhere
            return;
        }

        Vector2 excess = Excess;
        Move(velocity * Time.RealDelta + excess * MathF.Min(1, pullBack * Time.RealDelta));
        velocity *= MathF.Exp(-(excess == Vector2.Zero ? friction : friction * 4) * Time.RealDelta);
        leftAt = ContentPlace;
        if (velocity.Length() < restSpeed && excess.Length() < 0.5f)
        {
            Move(Excess);
            Stop();
        }
    }

    /// <summary>The way back to the nearest place at which the content covers the view.</summary>
    Vector2 Excess
    {
        get
        {
            Vector4 all = ContentEdges, seen = Bounds;
            Vector2 overhang = Overhang;
            return new(overhang.X > 0 ? Back(all.X, all.Z, seen.X, seen.Z) : 0, overhang.Y > 0 ? Back(all.Y, all.W, seen.Y, seen.W) : 0);

            static float Back(float low, float high, float seenLow, float seenHigh) =>
                low > seenLow ? seenLow - low : high < seenHigh ? seenHigh - high : 0;
        }
    }

    void Move(Vector2 way)
    {
        Vector2 overhang = Overhang;
        ContentPlace += new Vector2(Horizontal && overhang.X > 0 ? way.X : 0, Vertical && overhang.Y > 0 ? way.Y : 0);
    }

    void ZoomAround(Vector2 fixedPoint, float zoom)
    {
        zoom = Math.Clamp(zoom, MinZoom, MaxZoom);
        ContentPlace = fixedPoint + (ContentPlace - fixedPoint) * (zoom / Zoom);
        Content.Object.Scale = new(zoom, zoom, 1);
    }

    Vector2 ToOwnUnits(Vector2 canvasWay) =>
        Matrix3x2.Invert(Object.World, out Matrix3x2 back) ? Vector2.TransformNormal(canvasWay, back) : Vector2.Zero;
}
