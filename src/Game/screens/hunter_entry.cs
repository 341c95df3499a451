namespace Game;

/// <summary>A kind of hunter in the roster: its face, dark as long as nobody of the kind has joined.</summary>
public sealed class hunter_entry
{
    public const float width = 108, height = 104;

    static readonly Color silhouette = Color.Hex("#6a62a4");

    public readonly Button button;
    readonly Image face;
    readonly SceneObject hide_obj, select_img;

    public hunter_entry(Element parent, hunter_kind kind, int number, float x, float y, Action<string> click)
    {
        button = parent.Button(kind.name, "ui/panel/slot", null, x, y, width, height);
        button.Bind(click, kind.name);
        face = button.Image("face", $"icons/faces/{number:00}", 0, 2, 84, 84);
        hide_obj = button.Image("hide", "icons/symbol/lock", 30, -28, 34, 34).Object;
        SceneObject frame = select_img = button.Group("select_img").Object;
        frame.Get<Element>()!.Image("frame", "ui/select/0", 0, 0, width + 6, height + 6);
        frame.Get<Element>()!.Image("mark", "icons/symbol/check", 32, -28, 38, 38);
    }

    /// <summary>Nobody of this kind has joined yet.</summary>
    public bool is_hidden
    {
        set
        {
            hide_obj.Active = value;
            face.Color = value ? silhouette : Color.White;
        }
    }

    /// <summary>In the squad.</summary>
    public bool is_chosen { set => select_img.Active = value; }
}
