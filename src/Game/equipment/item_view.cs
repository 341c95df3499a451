namespace Game;

/// <summary>
/// An item in its frame: picture, class, stars, level, lock and new mark. Every grid and every slot of the game is made
/// of these; <see cref="item_card"/> is the large form.
/// </summary>
public sealed class item_view
{
    /// <summary>Width and height that all its parts are measured for.</summary>
    public const float natural = 92;

    static readonly Color outline = Color.Hex("#3a3468");
    static readonly Dictionary<string, string> worn_looks = new() { ["weap"] = "icons/weapon_a/man_pistol", ["armo"] = "icons/type/armour", ["pack"] = "icons/type/pack" };

    readonly Image frame, picture, class_icon, star;
    readonly Label level;
    readonly SceneObject lock_icon, new_icon, x_mark, chk;
    Picture? waits_for;

    /// <summary>Taps on the frame. It swallows none as long as nothing is bound.</summary>
    public readonly Button button;

    public item_view(Element parent, string name, float x, float y, float size = natural, Vector2? anchor = null)
    {
        frame = parent.Image(name, "ui/class_0/item", x, y, natural, natural + 4, anchor);
        frame.Object.Scale = new(size / natural);
        button = frame.Object.Add<Button>();
        button.CatchesPointer = false;
        picture = frame.Image("icon", "empty", 0, 3, 66, 66);
        picture.KeepsShape = true;
        class_icon = frame.Image("class_icon", "empty", -31, 32, 28, 28);
        level = frame.Label("level", "", 18, -24, 48, 22, 17, Align.Right, color: cream);
        star = frame.Image("star", "empty", 0, -41, 84, 19);
        star.KeepsShape = true;
        lock_icon = hidden(frame.Image("lock_icon", "icons/symbol/lock", 32, 31, 28, 28));
        new_icon = hidden(frame.Image("new_icon", "icons/symbol/new_dot", 34, 36, 24, 24));
        x_mark = hidden(frame.Image("inven_x", "white", 0, 1, 82, 84, color: shade));
        chk = hidden(frame.Image("chk", "ui/select/0", 0, 1, natural + 8, natural + 10));
        chk.Get<Image>()!.Image("mark", "icons/symbol/check", -28, -26, 36, 36);
    }

    /// <summary>A place on a hunter. While it is empty, it shows the outline of what belongs into it.</summary>
    /// <param name="gear">"weap", "armo" or "pack".</param>
    public static item_view on_hunter(Element parent, string gear, float x, float y, float size) =>
        new(parent, gear, x, y, size) { waits_for = Pictures.Find($"{worn_looks[gear]}~rim") };

    public SceneObject Object => frame.Object;
    public Element place => frame;

    /// <summary>What it shows now.</summary>
    public item_look look { get; private set; }

    /// <summary>Shows gear by its record; "" empties the frame.</summary>
    /// <param name="tells_new">Marks what the player has not looked at yet.</param>
    public void show(string item_string, bool tells_new = false) => show(item_look.of(item_string), tells_new);

    public void show(item_look look, bool tells_new = false)
    {
        this.look = look;
        frame.Picture = pictures.item_frame_sprite_script.sprite_img[look.item_class];
        picture.Picture = look.picture ?? waits_for ?? pictures.empty_sprite;
        picture.Color = look.picture == null ? outline : Color.White;
        class_icon.Picture = pictures.class_icon_sprite_script.sprite_img[look.item_class];
        star.Picture = pictures.star_left_sprite_script.sprite_img[look.stars];
        level.Text = look.item_class == 0 ? "" : $"Lv {look.level}";
        lock_icon.Active = look.is_locked;
        new_icon.Active = tells_new && look.is_new;
    }

    /// <summary>What a tap does, with the number of the place.</summary>
    public void bind(Action<int> click, int number)
    {
        button.CatchesPointer = true;
        button.Bind(click, number);
    }

    public void bind(Action<string> click, string what)
    {
        button.CatchesPointer = true;
        button.Bind(click, what);
    }

    /// <summary>Cannot be chosen now, or is no place of the grid yet: dark, and a tap does nothing.</summary>
    public bool is_barred { get => x_mark.Active; set => x_mark.Active = value; }

    /// <summary>Chosen for the workshop.</summary>
    public bool is_chosen { get => chk.Active; set => chk.Active = value; }
}
