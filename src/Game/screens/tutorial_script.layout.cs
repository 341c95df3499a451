/*
 * Builds what the tutorial shows and leaves it in fields, for the scenes to switch on and move.
 * lay_out is the way in: it sets up the field with its road and car, then the masks, the story,
 * the leader's speech and the two hints on how to steer. Groups that wait for their turn are
 * hidden as they are made. Within a canvas, later things are painted over earlier ones, so moving
 * a line can cover a picture or take the clicks meant for another.
 */
namespace Game;

public sealed partial class tutorial_script
{
    // set by the layout
    public SceneObject tutorial_canvas = null!, tutorial_obj_set = null!, intro_set_obj = null!;
    public SceneObject btn_next = null!, man_bottom_set_obj = null!, btn_next_bottom = null!, tuto_cont_obj = null!, tuto_shot_obj = null!, shot_joy_stick = null!, bg_car_set = null!;
    public Label tutorial_text = null!, tutorial_man_text = null!, tuto_con_text = null!, tuto_dash_text = null!, tuto_shot_text_1 = null!, tuto_shot_text_2 = null!;
    public Element pointer = null!, pointer_arrow = null!;
    public Image bg_hide_top = null!, bg_hide_bottom = null!, intro_black_Image = null!;
    public Skeleton car_SkeletonAnimation = null!;
    public Particles intro_1_ParticleSystem = null!, intro_2_ParticleSystem = null!;

    /// <summary>Pictures 1 to 3 and the detail of each that moves.</summary>
    public readonly Image[] intro_img = new Image[4], intro_img_obj = new Image[4];

    const float sky_height = 120;                            // its middle above that of the screen

    /// <summary>
    /// Shared by the three tiles of the road, and asked for in street_expect_corou while the story
    /// still covers the field.
    /// </summary>
    readonly Picture street = Pictures.Find("intro/field/tile");

    Canvas story_canvas = null!;
    /// <summary>
    /// Numbered by picture from 1, as intro_img is; place 0 stays null, so a loop over these arrays
    /// has to begin at 1.
    /// </summary>
    readonly Skeleton[] intro_scene = new Skeleton[4];       // all that stands before the sky
    Skeleton nearest = null!;                                // of the infected
    Image intro_dark = null!;                                // between one picture and the next

    static readonly (float x, float y)[] fires = [(-1080, 286), (-960, 300)];           // on a tile: a taxi in flames

    // From far to near; places of their feet on the screen.
    static readonly (string skin, float x, float y, float size, string light)[] crowd =
    [
        ("zombie_06", -150, -94, 0.8f, "#a8687c"), ("zombie_10", 90, -92, 0.8f, "#a8687c"), ("zombie_w_01", -560, -96, 0.85f, "#a8687c"), ("zombie_08", 620, -96, 0.8f, "#a8687c"),
        ("zombie_04", -50, -150, 1.25f, "#c08a94"), ("zombie_03", -680, -150, 1.3f, "#a87a90"), ("zombie_08", 120, -160, 1.25f, "#c08a94"), ("zombie_11", 690, -160, 1.4f, "#a87a90"),
        ("zombie_07", -210, -240, 1.9f, "#d8aab0"),
        ("zombie_05", -440, -370, 3f, "#b890b0"), ("zombie_01", 350, -400, 4.2f, "#e8c8d0"),
    ];

    static readonly Color yellow = Color.Hex("#ffd23f");

    const float arrow_height = 92;                           // over the middle of what it points at

    /// <summary>
    /// The ring that bg_slide_corou turns. The tiles get their places from road_set, not from the
    /// layout.
    /// </summary>
    readonly SceneObject[] bg = new SceneObject[3];
    /// <summary>
    /// Both kinds are drawn over the same spot of a hint, so one list has to be off while the other
    /// is seen.
    /// </summary>
    readonly List<SceneObject> key_hints = [], stick_hints = [];

    public override void lay_out(Canvas canvas)
    {
        field_layout();
        // A second name for the object that ui owns, so ui has to be laid out first, and what
        // battle_btn_show does there is seen here too.
        shot_joy_stick = ui.battle_shot_btn;

        story_canvas = canvas;
        // canvas stays the parent of what follows, so switching tutorial_canvas off takes the
        // masks, the story and the hints with it.
        tutorial_canvas = hidden(canvas);
        bg_hide_top = mask(canvas, "bg_hide_top", 290);
        bg_hide_bottom = mask(canvas, "bg_hide_bottom", -290);
        intro_layout(canvas);
        talk_layout(canvas);
        (tuto_cont_obj, tuto_con_text, tuto_dash_text, _) = hint_layout(canvas, "tuto_cont", move_signs, dash_signs);
        (tuto_shot_obj, tuto_shot_text_1, tuto_shot_text_2, Button ok) = hint_layout(canvas, "tuto_shot", aim_signs, fire_signs);
        key_cap(ok, "E", "RB", Key.E, Key.Enter);            // it comes while the player runs about, and Space and the pad's A dash
    }

    /// <summary>
    /// A strip is 220 high, so the one at 290 covers 180 to 400 and leaves the middle of the screen
    /// open, 180 to either side.
    /// </summary>
    static Image mask(Canvas canvas, string name, float y) => canvas.Image(name, "white", 0, y, 3000, 220, color: Color.Black);

    // ---- the field: a road without end, and the car

    void field_layout()
    {
        tutorial_obj_set = hidden(new SceneObject("tutorial_obj_set", Object.Parent!));
        for (int i = 0; i < bg.Length; i++)
        {
            bg[i] = new($"bg_{i + 1}", tutorial_obj_set);
            bg[i].Add(new Sprite { Picture = street });
            // The fires are children of their tile, so they travel with it and jump with it when
            // the ring turns.
            foreach ((float x, float y) in fires) new SceneObject("fire", bg[i]) { Position = new(x, y, 0), Order = 1 }.Add(new Particles("car_fire") { PlaysWhenShown = true });
        }
        bg_car_set = hidden(new SceneObject("bg_car_set", tutorial_obj_set));
        new SceneObject("shadow", bg_car_set) { Order = -1 }.Add(new Sprite("effects/basic/shadow") { Size = new(360, 80), Color = Color.Black.WithAlpha(0.7f) });
        // The leader gets the same figure_scale when he steps out, which keeps the two in
        // proportion.
        car_SkeletonAnimation = new SceneObject("car", bg_car_set) { Scale = new(figure_scale) }.Add(new Skeleton { DataName = "car", SkinName = "car" });
    }

    // ---- the story

    void intro_layout(Canvas canvas)
    {
        Element intro = canvas.Group("intro");
        intro_set_obj = hidden(intro);
        intro_black_Image = intro.Cover("black", Color.Black);
        // The black ground is one large button too, so a click beside btn_next still reaches
        // talk_click.
        intro_black_Image.Object.Add<Button>().Bind(talk_click);
        // The first one on top: it covers the next while that is painted.
        picture(3, "street", "eye", 0, 0);
        picture(2, "earth", "virus", 250, 96);
        picture(1, "ice", "lamp", 446, 242);
        intro.Image("shade", "intro/ground/shade", 0, -262);         // for the words
        // Made after the pictures and the shade but before the words and the button: it dims the
        // first two and leaves the others as they are.
        intro_dark = intro.Cover("dark", Color.Clear);
        // It covers the whole screen even while clear, and would otherwise take the clicks meant
        // for the black ground below.
        intro_dark.CatchesPointer = false;
        intro_1_ParticleSystem = effect(intro, "dust_motes", 0, 100);
        intro_2_ParticleSystem = effect(intro, "embers", 0, -60);
        tutorial_text = intro.Label("tutorial_text", "", 0, -270, 980, 150, 31, color: cream);
        btn_next = hidden(intro.Button("btn_next", "ui/button_blue/square", tutorial_next_click, 546, -296, 72, 72, keys: [Key.Enter, Key.Space]));
        btn_next.Get<Image>()!.Image("icon", "icons/symbol/go", 0, 2, 42, 42);

        void picture(int number, string name, string detail, float x, float y)
        {
            // Children of sky count from its middle, so sky_height is taken off each y given for
            // the screen: the lamp at 242 gets 242 - 120 = 122, and 122 above a sky at 120 is 242
            // again.
            Image sky = intro_img[number] = intro.Image(name, $"intro/{name}/sky", 0, sky_height);
            var scene = new SceneObject("scene", sky.Object) { Position = new(0, -sky_height, 0), Scale = new(Skeleton.NaturalScale) };
            intro_scene[number] = scene.Add(new Skeleton { DataName = $"story_{name}", SkinName = $"story_{name}" });
            // Placed between the scene and the detail, so the crowd stands before the street and
            // the eye lies over the crowd.
            if (number == 3) crowd_layout(sky);
            intro_img_obj[number] = sky.Image(detail, $"intro/{name}/{detail}", x, y - sky_height);
        }
    }

    /// <summary>People as they were on their way to work, and the one who is nearly here.</summary>
    void crowd_layout(Element street)
    {
        foreach ((string skin, float x, float y, float size, string light) in crowd)
        {
            float turned = x > 0 ? -size : size;             // all come toward the middle
            var place = new SceneObject("infected", street.Object) { Position = new(x, y - sky_height, 0), Scale = new Vector3(turned, size, 1) * Skeleton.NaturalScale };
            // The larger the figure, the slower its step: 0.9 / 1.25 gives 0.72, but 0.9 / 4.2
            // only about 0.21.
            Skeleton figure = place.Add(new Skeleton { DataName = "monster_1", SkinName = skin, TimeScale = 0.9f / size });
            figure.Set(0, "walk", loop: true);
            figure.SetTime(0, MathF.Abs(x) * 0.37f);         // nobody walks in step
            figure.Color = Color.Hex(light);
            // Overwritten in each round, so the last entry of crowd remains. It has to be the one
            // whose eyes glare_corou follows.
            nearest = figure;
        }
    }

    // ---- the leader speaks

    void talk_layout(Canvas canvas)
    {
        // From here canvas means the new one, so the pointer belongs to the talk layer as well.
        canvas = canvas.Object.Canvas("talk", layers.screen - 1);              // the bag and other screens cover it
        Image box = canvas.Panel("man_bottom", 0, 76, 900, 130, "ui/panel/window", Anchor.Bottom);
        man_bottom_set_obj = hidden(box);
        Button whole = box.Object.Add<Button>();
        whole.Bind(talk_click);
        whole.TakesFocus = false;                            // the arrow on it is the button of keys and pads
        box.Image("face", "icons/faces/01", -366, 16, 144, 144);
        tutorial_man_text = box.Label("text", "", 32, 0, 620, 112, 26, Align.Left, wraps: true);
        // Stays off until type_corou has written the whole text; until then a click on the box,
        // which goes to talk_click, is what the box answers to.
        btn_next_bottom = hidden(box.Button("btn_next_bottom", "ui/button_green/square", tutorial_next_click, 392, -8, 72, 72, keys: [Key.Enter, Key.Space, Key.Tab]));
        btn_next_bottom.Get<Image>()!.Image("icon", "icons/symbol/go", 0, 2, 44, 44);

        pointer = canvas.Group("pointer");
        pointer.Object.Add(new Particles("highlight") { PlaysWhenShown = true });
        pointer_arrow = pointer.Image("arrow", "icons/symbol/down", 0, arrow_height, 76, 76, color: yellow);
        hidden(pointer);
    }

    // ---- how to steer: two pictures with a line below each

    (SceneObject panel, Label first, Label second, Button ok) hint_layout(Canvas canvas, string name, Action<Element> first, Action<Element> second)
    {
        // The two methods passed in draw the signs of each half. The footer has one button, handed
        // back with the labels because the second hint needs other keys on it.
        Image panel = canvas.Panel(name, 0, 20, 900, 420);
        Label left = half(-215, first), right = half(215, second);
        Button ok = footer(panel, new choice("confirm_string", "green", tutorial_next_click, Key.Enter, Key.Space))[0];
        return (hidden(panel), left, right, ok);

        // x is the middle of a half: 410 wide and 215 off, each reaches from 10 to 420 on its
        // side, which leaves a gap of 20 between them.
        Label half(float x, Action<Element> signs)
        {
            Image place = panel.Image("half", "ui/panel/slot", x, 56, 410, 260);
            signs(place);
            return place.Label("text", "", 0, -76, 380, 90, 22, wraps: true);
        }
    }

    void move_signs(Element place)
    {
        // Caps are 64 wide and stand 68 apart, so 4 stay free between neighbours.
        keys(place, ("W", 0, 80), ("A", -68, 12), ("S", 0, 12), ("D", 68, 12));
        stick(place, "ui/stick/ring", "ui/stick/knob");
    }

    void dash_signs(Element place)
    {
        keys(place, ("SPACE", 0, 44));
        stick_hints.Add(place.Image("dash", "ui/stick/dash", 0, 54, 120, 120).Object);
    }

    void aim_signs(Element place)
    {
        key_hints.Add(place.Image("mouse", "icons/symbol/mouse", 0, 44, 130, 130).Object);
        stick(place, "ui/stick/fire_ring", "ui/stick/fire_knob");
    }

    void fire_signs(Element place)
    {
        keys(place, ("F", -104, 44));
        // Arrow and monster go into neither list of hints, as they hold for keys and sticks alike.
        place.Image("target", "icons/symbol/right", -20, 44, 64, 64, color: cream);
        place.Image("monster", "icons/map/monster", 74, 44, 110, 110).KeepsShape = true;
    }

    void keys(Element place, params (string name, float x, float y)[] caps)
    {
        foreach ((string name, float x, float y) in caps)
        {
            // A name of one letter gets a square cap of 64, a longer one such as SPACE a bar of
            // 220; the label follows the width of the cap.
            Image cap = place.Image($"key_{name}", "ui/panel/card", x, y, name.Length > 1 ? 220 : 64, 64);
            cap.Label("text", name, 0, 2, cap.Size.X, 50, 30, color: night);
            key_hints.Add(cap.Object);
        }
    }

    void stick(Element place, string ring, string knob)
    {
        Image stick = place.Image("stick", ring, 0, 54, 130, 130);
        // Off the middle of the ring, as if pushed. It is a child of the ring, so one entry in
        // stick_hints covers both.
        stick.Image("knob", knob, 22, 8, 66, 66);
        stick_hints.Add(stick.Object);
    }
}
