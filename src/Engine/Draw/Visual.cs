using System.Numerics;

namespace Engine;

/// <summary>Something that draws itself: in the scene by depth, or on a canvas in the order of the tree.</summary>
public abstract class Visual : Component
{
    public Color Color { get; set; } = Color.White;

    /// <summary>Adds light instead of covering what is behind.</summary>
    public bool Additive { get; set; }

    /// <summary>Off: not drawn, while the object stays shown.</summary>
    public bool Enabled { get; set; } = true;

    /// <summary>Lies over all of the scene that does not: what is to be read, whoever stands before it.</summary>
    public bool IsOnTop { get; set; }

    /// <summary>Nothing to draw right now: most effects of a crowd are silent, and need no place in the order.</summary>
    public virtual bool IsEmpty => false;

    public abstract void Draw(DrawList list);

    protected override void Shown() => Visuals.Enlist(this);
}

/// <summary>A visual that changes with time.</summary>
public interface IAnimated
{
    void Advance(float gameSeconds);
}

/// <summary>A plain picture in the scene.</summary>
public sealed class Sprite : Visual
{
    public Picture? Picture { get; set; }

    public Sprite() { }
    public Sprite(string picture) => Picture = Pictures.Find(picture);

    /// <summary>Size in units before the object's own scale; zero keeps the picture's size.</summary>
    public Vector2 Size { get; set; }

    public override void Draw(DrawList list)
    {
        if (Picture == null) return;

        if (Size == Vector2.Zero) list.Add(Picture, Object.World, Color, Additive);
        else list.Add(Picture, Matrix3x2.CreateScale(Size.X / Picture.Width, Size.Y / Picture.Height) * Object.World, Color, Additive);
    }
}

/// <summary>All shown visuals of the scene; puts them in order and draws them.</summary>
public static class Visuals
{
    static readonly Enlisted<Visual> world = new();
    static readonly Enlisted<Visual> animated = new();
    static readonly Enlisted<Canvas> canvases = new();
    static readonly List<Canvas> inOrder = [];
    static readonly DrawList ahead = new();                  // never shown: it only asks for pictures
    static ulong[] keys = new ulong[1024];
    static Visual[] sorted = new Visual[1024];

    /// <summary>A cover of the whole picture. While it is closed, the host may take its time to paint what lies under it.</summary>
    public static Image? Curtain { get; set; }

    public static bool IsCurtainClosed => Curtain is { Color.A: >= 1, Object.ActiveInHierarchy: true };

    internal static void Enlist(Visual visual)
    {
        if (visual is Canvas canvas) canvases.Add(canvas);
        else if (!IsOnCanvas(visual.Object)) world.Add(visual);
        if (visual is IAnimated) animated.Add(visual);
    }

    static bool IsOnCanvas(SceneObject? place)
    {
        for (; place != null; place = place.Parent)
            if (place.Get<Canvas>() != null) return true;
        return false;
    }

    internal static void Advance()
    {
        for (int i = 0, count = animated.Count; i < count; i++)
            if (animated[i] is IAnimated visual) visual.Advance(Time.Delta);
        animated.RemoveGone();
        world.RemoveGone();                                  // not only when it is drawn: some hosts never do
    }

    /// <summary>The shown canvases, the lowest first.</summary>
    public static IReadOnlyList<Canvas> Canvases
    {
        get
        {
            inOrder.Clear();
            canvases.RemoveGone();
            for (int i = 0; i < canvases.Count; i++)
            {
                Canvas canvas = canvases[i]!;
                int place = inOrder.Count;
                while (place > 0 && inOrder[place - 1].Object.Order > canvas.Object.Order) place--;
                inOrder.Insert(place, canvas);
            }
            return inOrder;
        }
    }

    /// <summary>Writes the whole picture of this moment into the list.</summary>
    public static void Draw(DrawList list)
    {
        list.Begin(View.Size);
        IReadOnlyList<Canvas> layers = Canvases;
        if (Camera.Main is { } camera)
        {
            list.ClearColor = camera.Background;
            list.SetView(camera.ToView);
            if (IsCurtainClosed) list.SeeAll();              // what stands beyond the edge is likely to be seen next
            if (!IsSceneHidden(layers)) DrawWorld(list);
        }
        for (int i = 0; i < layers.Count; i++)
        {
            list.SetView(View.FromCanvas);
            layers[i].DrawTree(list);
        }
        list.DropHidden();
    }

    /// <summary>Has the images and figures of a part of the interface painted that will be shown soon.</summary>
    public static void Expect(SceneObject place)
    {
        ahead.Begin(View.Size);
        ahead.SetView(View.FromCanvas);
        ahead.SeeAll();
        ExpectTree(place);
    }

    static void ExpectTree(SceneObject place)
    {
        foreach (Component component in place.Components)
            if (component is Skeleton figure) figure.Expect(ahead);
            else if (component is Image image) image.Draw(ahead);
        foreach (SceneObject child in place.Children) ExpectTree(child);
    }

    static bool IsSceneHidden(IReadOnlyList<Canvas> layers)
    {
        for (int i = 0; i < layers.Count; i++)
            if (layers[i].HidesScene) return true;
        return false;
    }

    static void DrawWorld(DrawList list)
    {
        world.RemoveGone();
        if (keys.Length < world.Count)
        {
            Array.Resize(ref keys, world.Count * 2);
            Array.Resize(ref sorted, world.Count * 2);
        }

        int count = 0;
        for (int i = 0; i < world.Count; i++)
        {
            Visual visual = world[i]!;
            if (!visual.Enabled || visual.IsEmpty) continue;

            sorted[count] = visual;
            keys[count++] = SortKey(visual, i);
        }
        Array.Sort(keys, sorted, 0, count);
        for (int i = 0; i < count; i++) sorted[i].Draw(list);
        Array.Clear(sorted, 0, count);
    }

    /// <summary>What lies on top last; far ones first, then by order, then as they were shown.</summary>
    static ulong SortKey(Visual visual, int number)
    {
        SceneObject place = visual.Object;
        uint depth = BitConverter.SingleToUInt32Bits(place.WorldPosition.Z + 0f);
        depth = (depth & 0x80000000) == 0 ? ~depth & 0x7fffffff : depth;
        depth = depth >> 1 | (visual.IsOnTop ? 0x80000000 : 0);
        ushort order = (ushort)Math.Clamp(place.Order + 0x8000, 0, 0xffff);
        return (ulong)depth << 32 | (ulong)order << 16 | (ushort)number;
    }

    internal static void Clear()
    {
        world.Clear();
        animated.Clear();
        canvases.Clear();
        Curtain = null;
        Camera.Main = null;
    }
}
