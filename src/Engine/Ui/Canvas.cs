using System.Numerics;

namespace Engine;

/// <summary>A layer of the interface. Layers are drawn by the order of their objects, which may change at run time.</summary>
public sealed class Canvas : Element
{
    /// <summary>Covers the whole window with a ground of its own: the scene behind it need not be drawn.</summary>
    public bool HidesScene { get; set; }

    /// <summary>Takes up the shape of the window; whatever is anchored to an edge moves with it.</summary>
    internal void FitView() => Size = View.Size;

    public void DrawTree(DrawList list)
    {
        FitView();
        Draw(Object, list, View.FromCanvas);
    }

    static void Draw(SceneObject place, DrawList list, in Matrix3x2 view)
    {
        Button? button = place.Get<Button>();
        button?.Dress();
        int before = list.Count;
        Element? element = place.Get<Element>();
        float size = (button?.Squeeze ?? 1) * (element?.Spring ?? 1);
        if (size != 1)
        {
            // Only the drawing shrinks: the object's scale belongs to the rules.
            Matrix3x2 squeezed = Matrix3x2.CreateScale(size, element!.Middle) * view;
            list.SetView(squeezed);
            DrawParts(place, list, squeezed, button?.Warmth ?? 0);
            list.SetView(view);
        }
        else DrawParts(place, list, view);

        if (element is { Opacity: < 1 }) list.Fade(before, element.Opacity);
        if (button is { Interactable: false, Dims: true }) list.Darken(before, button.Looks == null ? Button.DisabledBrightness : Button.OffBrightness);
    }

    /// <param name="light">Falls on the object's own picture, not on what is written on it.</param>
    static void DrawParts(SceneObject place, DrawList list, in Matrix3x2 view, float light = 0)
    {
        IReadOnlyList<Component> components = place.Components;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is Visual { Enabled: true } visual) visual.Draw(list);

        if (light > 0) place.Get<Image>()?.DrawLight(list, light);

        Element? window = WindowOf(place);
        if (window != null)
        {
            Vector4 edges = window.Bounds;
            list.PushClip(place.World, edges.X, edges.Y, edges.Z, edges.W);
        }

        IReadOnlyList<SceneObject> children = place.Children;
        for (int i = 0; i < children.Count; i++)
            if (children[i].Active && !IsLayer(children[i]) && !IsScrolledAway(children[i])) Draw(children[i], list, view);

        if (window != null) list.PopClip();
    }

    /// <summary>The element that cuts what is below an object, if there is one.</summary>
    internal static Element? WindowOf(SceneObject place)
    {
        IReadOnlyList<Component> components = place.Components;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is Mask { Enabled: true } or ScrollView { Clips: true }) return (Element)components[i];
        return null;
    }

    /// <summary>A canvas inside another one has its own place in the order of layers.</summary>
    internal static bool IsLayer(SceneObject place) => place.Components is [Canvas, ..];

    /// <summary>Rows of a list that are out of sight cost nothing.</summary>
    static bool IsScrolledAway(SceneObject place) =>
        place.Parent!.Parent?.Get<ScrollView>() is { Clips: true } view && view.Content?.Object == place.Parent
        && place.Get<Element>() is { } row && !view.Shows(row);
}
