namespace Game;

/// <summary>The small pieces that all layouts are made of.</summary>
public static partial class main_scene
{
    /// <summary>A script that others reach: it sits on an object of its own that is never hidden, so that its routines live on.</summary>
    static T manager<T>(SceneObject root) where T : SceneScript, new() => new SceneObject(typeof(T).Name, root).Add<T>();

    /// <summary>One that has been made already.</summary>
    static T find<T>(SceneObject root) where T : SceneScript => root.Find(typeof(T).Name)!.Get<T>()!;

    static Sprite sprite(SceneObject parent, string name, string picture, float x = 0, float y = 0) =>
        new SceneObject(name, parent) { Position = new(x, y, 0) }.Add(new Sprite(picture));

    static Sprite sprite(SceneObject parent, string name, string picture, float x, float y, float width, float height, Color? color = null) =>
        new SceneObject(name, parent) { Position = new(x, y, 0) }.Add(new Sprite(picture) { Size = new(width, height), Color = color ?? Color.White });

    /// <summary>Lies under whoever stands on the street.</summary>
    static SceneObject shadow(SceneObject parent, float width, float height, float strength = 0.8f)
    {
        SceneObject shadow = sprite(parent, "shadow", "effects/basic/shadow", 0, 0, width, height, Color.Black.WithAlpha(strength)).Object;
        shadow.Order = -1;
        return shadow;
    }

    static SceneObject mark(SceneObject parent, float height, float size, Color color)
    {
        SceneObject mark = sprite(parent, "mark", "icons/symbol/right", 0, height, size, size, color).Object;
        mark.Rotation = -90;
        mark.Add<hover_mark>().height = height;
        return hidden(mark);
    }

    /// <summary>A round bar over somebody's head. Gives back what covers the lost share from the right, by its width.</summary>
    static SceneObject small_bar(SceneObject parent, string colour, float width, int order)
    {
        float height = width * 14 / 64, rim = height / 7;
        sprite(parent, "full", $"effects/mark/bar_{colour}", 0, 0, width, height).Object.Order = order;
        var lost = new SceneObject("black", parent) { Position = new(width / 2 - rim, 0, 0) };
        sprite(lost, "part", "effects/basic/white", rim - width / 2, 0, width - 2 * rim, height - 2 * rim, Color.Hex("#453d66")).Object.Order = order + 1;
        sprite(parent, "rim", "effects/mark/bar_rim", 0, 0, width, height).Object.Order = order + 2;
        return lost;
    }

    static SceneObject collider(SceneObject parent, string name, int layer, Collider shape)
    {
        var place = new SceneObject(name, parent) { Layer = layer };
        place.Add(shape);
        return place;
    }

    static Particles particles(SceneObject parent, string effect, float x, float y) =>
        new SceneObject(effect, parent) { Position = new(x, y, 0) }.Add(new Particles(effect));

    static Label scene_label(SceneObject parent, string name, float size)
    {
        Label label = new SceneObject(name, parent).Add<Label>();
        label.FontSize = size;
        return label;
    }
}
