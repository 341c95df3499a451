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

    /// <summary>A stretchable background that swallows taps; what stands on it is put into it.</summary>
    public static Image Panel(this Element parent, string name, float x, float y, float width, float height,
        string picture = "ui/panel/window", Vector2? anchor = null)
    {
        Image panel = parent.Image(name, picture, x, y, width, height, anchor);
        panel.CatchesPointer = true;
        panel.SpringsOpen = parent.CatchesPointer && parent.Stretch == Vector2.One;      // the window of a popup, on its cover
        return panel;
    }

    /// <summary>Darkens the whole window and swallows every tap, behind a popup or while the picture fades.</summary>
    public static Image Cover(this Element parent, string name, Color color)
    {
        Image cover = parent.Image(name, "white", 0, 0, View.Size.X, View.Height, color: color);
        cover.Stretch = Vector2.One;
        cover.CatchesPointer = true;
        return cover;
    }

    /// <summary>A bar in its frame. Gives back the moving part: set its <see cref="Engine.Image.Fill"/>.</summary>
    /// <param name="kind">green, red, yellow or blue.</param>
    public static Image Bar(this Element parent, string name, string kind, float x, float y, float width, float height = 24, Vector2? anchor = null)
    {
        Image frame = parent.Image(name, "ui/bar/frame", x, y, width, height, anchor);
        Image bar = frame.Image("fill", $"ui/bar/{kind}", 0, 0, width, height);
        frame.Image("gloss", "ui/bar/gloss", 0, 0, width, height);
        return bar;
    }

    /// <summary>A list or map that is scrolled; put its rows into <see cref="ScrollView.Content"/>, which begins at its top left.</summary>
    public static ScrollView Scroll(this Element parent, string name, float x, float y, float width, float height,
        float contentWidth, float contentHeight, Vector2? anchor = null)
    {
        ScrollView view = parent.Put<ScrollView>(name, x, y, width, height, anchor);
        view.Horizontal = contentWidth > width;
        view.Vertical = contentHeight > height;
        view.Content = view.Group("content", (contentWidth - width) / 2, (height - contentHeight) / 2, contentWidth, contentHeight);
        return view;
    }

    /// <summary>A line to type into.</summary>
    public static InputField Input(this Element parent, string name, float x, float y, float width, float height = 56, float size = 26,
        int maxLength = 100, Vector2? anchor = null)
    {
        Image back = parent.Image(name, "ui/panel/slot", x, y, width, height, anchor);
        Button opens = back.Object.Add<Button>();            // for keys: the pointer goes to the line itself
        InputField field = back.Object.Add<InputField>();
        opens.Bind(() => field.HasFocus = true);
        field.MaxLength = maxLength;
        field.Label = back.Label("text", "", 0, 0, width - 32, height, size, Align.Left);
        return field;
    }

    /// <summary>A stick with its ring and knob. <paramref name="width"/> and <paramref name="height"/> are those of the touched area.</summary>
    public static T Stick<T>(this Element parent, string name, float x, float y, float width, float height, Vector2? anchor = null,
        string ring = "ui/stick/ring", string knob = "ui/stick/knob") where T : Stick, new()
    {
        T stick = parent.Put<T>(name, x, y, width, height, anchor);
        stick.Ring = stick.Image("ring", ring);
        stick.Knob = stick.Ring.Image("knob", knob);
        return stick;
    }

    /// <summary>Places of a grid around the middle, row by row from the top left.</summary>
    public static IEnumerable<(int Index, float X, float Y)> Grid(int count, int columns, float stepX, float stepY = 0)
    {
        int rows = (count + columns - 1) / columns;
        for (int i = 0; i < count; i++)
            yield return (i, (i % columns - (columns - 1) / 2f) * stepX, ((rows - 1) / 2f - i / columns) * stepY);
    }

    public static Label Label(this Element parent, string name, string text, float x = 0, float y = 0, float width = 0, float height = 0,
        float size = 22, Align align = Align.Center, Vector2? anchor = null, Color? color = null, bool wraps = false)
    {
        Label label = parent.Put<Label>(name, x, y, width, height, anchor);
        label.Text = text;
        label.FontSize = size;
        label.Align = align;
        label.Wraps = wraps;
        label.Color = color ?? Color.White;
        label.Outlined = label.Color is not { R: < 0.5f, G: < 0.5f, B: < 0.5f };   // dark letters stand on light cards
        return label;
    }

    /// <summary>A label that says what its key means in the player's language, and is named after it.</summary>
    public static Label Caption(this Element parent, string key, float x = 0, float y = 0, float width = 0, float height = 0,
        float size = 22, Align align = Align.Center, Vector2? anchor = null, Color? color = null, bool wraps = false)
    {
        Label label = parent.Label(key, "", x, y, width, height, size, align, anchor, color, wraps);
        label.Caption = key;
        return label;
    }

    /// <summary>
    /// A tappable picture with an optional caption in a child label "text". One named "ui/button_red/normal" takes up
    /// its "pressed" and "off" looks by itself.
    /// </summary>
    public static Button Button(this Element parent, string name, string picture, Action? click, float x = 0, float y = 0, float width = 0,
        float height = 0, string caption = "", float size = 24, Vector2? anchor = null, params Key[] keys)
    {
        Image image = parent.Image(name, picture, x, y, width, height, anchor);
        Button button = image.Object.Add<Button>();
        button.Keys = keys;
        if (click != null) button.Bind(click);
        if (picture.EndsWith("/normal", StringComparison.Ordinal)) button.Wear(picture);
        if (caption != "") image.Label("text", "", 0, 2, image.Size.X - 16, image.Size.Y, size).Caption = caption;
        return button;
    }

    /// <summary>Gives a button another look, with the pressed one and the one for off that belong to it.</summary>
    public static void Wear(this Button button, string normal)
    {
        string looks = normal[..^"normal".Length];
        Picture picture = button.Object.Get<Image>()!.Picture = Pictures.Find(normal);
        button.Looks = (picture, Pictures.Find(looks + "pressed"), Pictures.Find(looks + "off"));
    }
}
