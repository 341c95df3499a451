using System.Numerics;

namespace Engine;

/// <summary>
/// Lays screens out as a picture in words, one element a line. Places are measured from the parent's middle
/// (or from the given anchor), y up.
/// </summary>
public static class Layout
{
    public static Canvas Canvas(this SceneObject parent, string name, int order)
    {
        var place = new SceneObject(name, parent) { Order = order };
        Canvas canvas = place.Add<Canvas>();
        canvas.Size = View.Size;
        return canvas;
    }

    /// <summary>Adds a child object with an element of any kind.</summary>
    public static T Put<T>(this Element parent, string name, float x, float y, float width, float height, Vector2? anchor = null)
        where T : Element, new()
    {
        T element = new SceneObject(name, parent.Object).Add<T>();
        element.Anchor = anchor ?? Anchor.Center;
        element.Size = new(width, height);
        element.Place = new(x, y);
        return element;
    }

    public static Element Group(this Element parent, string name, float x = 0, float y = 0, float width = 0, float height = 0, Vector2? anchor = null) =>
        parent.Put<Element>(name, x, y, width, height, anchor);

    public static Image Image(this Element parent, string name, string picture, float x = 0, float y = 0, float width = 0, float height = 0,
        Vector2? anchor = null, Color? color = null)
    {
        Picture found = Pictures.Find(picture);
        Image image = parent.Put<Image>(name, x, y, width == 0 ? found.Width : width, height == 0 ? found.Height : height, anchor);
        image.Picture = found;
        image.Color = color ?? Color.White;
        return image;
    }

    public static Label Label(this Element parent, string name, string text, float x = 0, float y = 0, float width = 0, float height = 0,
        float size = 22, Align align = Align.Center, Vector2? anchor = null, Color? color = null, bool wraps = false)
    {
        Label label = parent.Put<Label>(name, x, y, width, height == 0 ? size * 1.3f : height, anchor);
        label.Text = text;
        label.FontSize = size;
        label.Align = align;
        label.Wraps = wraps;
        label.Color = color ?? Color.White;
        return label;
    }

    /// <summary>A tappable picture with an optional caption in a child label "text".</summary>
    public static Button Button(this Element parent, string name, string picture, Action click, float x = 0, float y = 0, float width = 0,
        float height = 0, string text = "", float size = 24, Vector2? anchor = null)
    {
        Image image = parent.Image(name, picture, x, y, width, height, anchor);
        Button button = image.Object.Add<Button>();
        button.Size = image.Size;
        button.Bind(click);
        if (text != "") image.Label("text", text, 0, 2, image.Size.X - 16, image.Size.Y, size);
        return button;
    }
}
