/*
 * Builds the title scene once, in lay_out, and leaves the results in fields that the rest of the
 * class works with. The picture goes straight onto the canvas it is given, while the loading bar,
 * name windows, pop-ups and logo each get a layer of their own, with rising numbers. Whatever must
 * not show at first passes through hidden, and the object that returns is kept so that it can be
 * switched on later. Buttons and the name input are wired here to the handlers of the class, so a
 * handler's change of name or signature is felt here.
 */
namespace Game;

/// <summary>The title picture with the squad on the roof, the loading bar, and the windows of a new player.</summary>
public sealed partial class title_script
{
    // Who lands on the roof, from left to right: skeleton set, face and size.
    static readonly (int data, int face, float size)[] squad =
        [(1, 7, 1.5f), (1, 3, 1.55f), (0, 1, 1.7f), (0, 2, 1.5f), (2, 11, 1.35f), (2, 12, 1.5f)];

    /// <summary>
    /// The two audio sources come before any picture. The music source gets its clip here but is
    /// not started, and the other one has no clip yet.
    /// </summary>
    public override void lay_out(Canvas canvas)
    {
        music_AudioSource = Object.Add<AudioSource>();
        music_AudioSource.Clip = "title_music";
        sound_manager_AudioSource = Object.Add<AudioSource>();

        picture_layout(canvas);
        loading_layout(layer("loading", 10));
        name_layout(layer("name", 20));
        pops_layout(layer("pops", 30));
        logo_layout(layer("logo", 40));
    }

    /// <summary>
    /// Black covers the whole screen but lets the pointer through, so what lies beneath can still
    /// be pressed. The logo begins fully transparent and shows only once its colour is changed.
    /// </summary>
    void logo_layout(Canvas canvas)
    {
        all_black_Image = canvas.Cover("all_black", Color.Black);
        all_black_Image.CatchesPointer = false;
        halcrest_logo_Image = canvas.Image("halcrest_logo", "title/maker/quorvane", color: Color.Clear);
    }

    /// <summary>
    /// The sky and the far view stand directly in title_obj, while the figures hang under
    /// title_ani_obj, which starts hidden: the squad can appear later over scenery that is already
    /// there. The order of squad becomes the order of places.hunters, and its first two entries, i
    /// &lt; 2, are mirrored. The start button is a transparent cover, so a press anywhere on it
    /// counts, as do three keys.
    /// </summary>
    void picture_layout(Canvas canvas)
    {
        Element all = canvas.Group("title_obj");
        title_obj = all.Object;
        all.Image("sky", "title/dusk/sky");
        all.Image("far", "title/dusk/far");

        Element picture = all.Group("title_ani");
        title_ani_obj = hidden(picture);
        title_SkeletonAnimation = figure(picture, "picture", "title", "title");
        title_squad_script places = title_ani_obj.Add<title_squad_script>();
        places.picture = title_SkeletonAnimation;
        places.hunters = squad.Select((who, i) => hunter(picture, who.data, who.face, who.size, left: i < 2)).ToArray();

        tab_to_start_text = canvas.Label("tab_to_start", "", 0, 52, 600, 60, 38, anchor: Anchor.Bottom, color: Color.Clear);
        game_v_text = canvas.Label("game_v", "", -70, 26, 120, 30, 18, Align.Right, Anchor.BottomRight);
        screen_btn_obj = hidden(canvas.Cover("screen_btn", Color.Clear));
        Button start = screen_btn_obj.Add<Button>();
        start.Bind(title_tab);
        start.Keys = [Key.Enter, Key.Space, Key.Tab];
    }

    /// <summary>
    /// Face 7 of set 1 uses data "friend_1" and skin "friend_07_a", and starts its idle 2.59
    /// seconds in. The animation is set before its time, since the time belongs to the one playing
    /// on track 0.
    /// </summary>
    static Skeleton hunter(Element picture, int data, int face, float size, bool left)
    {
        Skeleton hunter = figure(picture, "hunter", $"friend_{data}", $"friend_{face:00}_a", size);
        if (left) hunter.Object.Scale *= new Vector3(-1, 1, 1);
        hunter.Set(0, "idle", loop: true);
        hunter.SetTime(0, face * 0.37f);                      // nobody breathes in step
        return hunter;
    }

    /// <summary>
    /// Rebuild comes last because the skeleton needs both its data and its skin by then. A size of
    /// 1 means the natural scale, not a scale of 1.
    /// </summary>
    static Skeleton figure(Element parent, string name, string data, string skin, float size = 1)
    {
        Skeleton figure = new SceneObject(name, parent.Object) { Scale = new(size * Skeleton.NaturalScale) }.Add<Skeleton>();
        figure.DataName = data;
        figure.SkinName = skin;
        figure.Rebuild();
        return figure;
    }

    void loading_layout(Canvas canvas)
    {
        Element bar = canvas.Group("loading", 0, 52, 720, 40, Anchor.Bottom);
        loading_obj = hidden(bar);
        loading_bar_obj = bar.Bar("bar", "yellow", 0, 0, 700, 28);
        loading_bar_obj.Fill = 0;
        loading_num_text = bar.Label("num", "0", 400, 1, 80, 40, 28);
    }

    /// <summary>
    /// Shared by the name window and the one that confirms it, which also have the same size, so
    /// the second covers the first exactly.
    /// </summary>
    const float name_y = -167;

    /// <summary>
    /// Both windows are children of the cover, so hiding canvas_name_input_pop takes them away
    /// together, while make_ok_pop_obj alone decides whether the confirmation shows. Submitting the
    /// input and the green button lead to the same name_create_click. The two buttons, 240 wide and
    /// centred at 130 and -130, leave a gap of 20.
    /// </summary>
    void name_layout(Canvas canvas)
    {
        Image cover = canvas.Cover("name_input_pop", night.WithAlpha(0.4f));         // the squad looks over the window
        canvas_name_input_pop = hidden(cover);

        Image window = cover.Panel("window", 0, name_y, 820, 348);
        window.Caption("player_name_insert_string", 0, 137, 740, 50, 30);
        player_name_insert_text = window.Input("insert", 0, 78, 560, 66, 32, maxLength: 12);
        player_name_insert_text.Submitted = _ => name_create_click();
        player_name_insert_text.Takes = name_letter_chk;
        alert_text = window.Label("alert", "", 0, 14, 740, 62, 23, color: Color.Hex("#ffd65a"), wraps: true);
        window.Caption("bottom_info_text", 0, -38, 740, 40, 19, color: quiet, wraps: true);
        bottom_no_text_info_text = window.Label("no_text_info", "", 0, -68, 740, 28, 19);
        window.Button("create", "ui/button_green/normal", name_create_click, 130, -115, 240, 74, "confirm_string", 30, keys: Key.Enter);
        btn_next_time = window.Button("next_time", "ui/button_blue/normal", start_btn_click_name_next, -130, -115, 240, 74, "player_name_next_btn_text", 28).Object;

        Image made = cover.Panel("make_ok_pop", 0, name_y, 820, 348);
        make_ok_pop_obj = hidden(made);
        made.Caption("player_name_create_ok_text", 0, 118, 740, 60, 32);
        name_final_text = made.Label("name_final", "", 0, 44, 740, 90, 56, color: Color.Hex("#ffd65a"));
        // The name is typed by the player, so tags in it must appear as plain letters instead of
        // styling the text.
        name_final_text.RichText = false;
        made.Button("start", "ui/button_green/normal", start_btn_click, 0, -98, 300, 88, "title_start_btn_text", 34, keys: Key.Enter);
    }

    /// <summary>
    /// The waiting window has no button: only code can close it. The other two each close through
    /// their own handler, by the button or by Enter.
    /// </summary>
    void pops_layout(Canvas canvas)
    {
        Image wait = canvas.Cover("wait_pop", night.WithAlpha(0.6f));
        wait_pop = hidden(wait);
        wait_pop_text = wait.Panel("window", 0, 0, 520, 140).Label("text", "", 0, 0, 480, 60, 32);

        Image nobody = canvas.Cover("google_no_pop", night.WithAlpha(0.7f));
        google_no_pop = hidden(nobody);
        Image window = nobody.Panel("window", 0, 0, 720, 330);
        window.Caption("google_no_pop_text", 0, 50, 640, 120, 26, wraps: true);
        window.Button("ok", "ui/button_green/normal", google_no_pop_click, 0, -88, 240, 76, "confirm_string", 30, keys: Key.Enter);

        Image policy = canvas.Cover("policy", night.WithAlpha(0.7f));
        canvas_policy = hidden(policy);
        Image paper = policy.Panel("window", 0, 0, 860, 340, "ui/panel/card");
        paper.Caption("policy_text", 0, 46, 780, 200, 26, color: night, wraps: true);
        paper.Button("ok", "ui/button_green/normal", policy_close, 0, -108, 240, 76, "confirm_string", 30, keys: Key.Enter);
    }
}
