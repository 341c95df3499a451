using System.Numerics;

namespace Engine;

/// <summary>A layer of the interface. Layers are drawn by the order of their objects, which may change at run time.</summary>
public sealed class Canvas : Element
{
    public override Vector2 Size { get => base.Size; set => base.Size = value; }

    public void DrawTree(DrawList list)
    {
        Size = View.Size;
        DrawTree(Object, list);
    }

    static void DrawTree(SceneObject place, DrawList list)
    {
        IReadOnlyList<Component> components = place.Components;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is Visual { Enabled: true } visual) visual.Draw(list);
        for (int i = 0; i < place.Children.Count; i++)
            if (place.Children[i].Active) DrawTree(place.Children[i], list);
    }
}
