/*
 * Builds the title scene in code. build first makes the title_script with its two audio sources,
 * then hands it to one layout method per canvas; each creates its elements and stores in the
 * script's fields those that the script has to reach later. Buttons are bound straight to the
 * script's methods, so what happens on a click is decided there and not here. Windows that wait
 * for their moment go through hidden as they are made, and the squad of the animated picture comes
 * from the table at the top.
 */
using static Game.main_scene;

namespace Game;

/// <summary>What the title scene contains and where it stands.</summary>
public static class title_scene
{
    // Who lands on the roof, from left to right: skeleton set, face and size.
    static readonly (int data, int face, float size)[] squad =
        [(1, 7, 1.5f), (1, 3, 1.55f), (0, 1, 1.7f), (0, 2, 1.5f), (2, 11, 1.35f), (2, 12, 1.5f)];

    public static void build(SceneObject root)
    {
        title_script title = new SceneObject("title_script", root).Add<title_script>();
        title.music_AudioSource = title.Object.Add<AudioSource>();
        title.music_AudioSource.Clip = "title_music";
        title.sound_manager_AudioSource = title.Object.Add<AudioSource>();

        picture_layout(root.Canvas("title", 0), title);
        loading_layout(root.Canvas("loading", 10), title);
        name_layout(root.Canvas("name", 20), title);
        pops_layout(root.Canvas("pops", 30), title);
        logo_layout(root.Canvas("logo", 40), title);
    }

    static void logo_layout(Canvas canvas, title_script title)
    {
        title.all_black_Image = canvas.Cover("all_black", Color.Black);
        // The cover spans the whole screen, so without this it would keep clicks from what lies
        // beneath, even once it is transparent.
        title.all_black_Image.CatchesPointer = false;
        title.halcrest_logo_Image = canvas.Image("halcrest_logo", "title/maker/quorvane", color: Color.Clear);
    }

    static void picture_layout(Canvas canvas, title_script title)
    {
        Element all = canvas.Group("title_obj");
        title.title_obj = all.Object;
        all.Image("sky", "title/dusk/sky");
        all.Image("far", "title/dusk/far");

        Element picture = all.Group("title_ani");
        title.title_ani_obj = hidden(picture);
        title.title_SkeletonAnimation = figure(picture, "picture", "title", "title");
        // The squad's order matters here: title_squad_script puts the hunter at index i on the
        // bone hero_(i + 1), so the first entry stands on hero_1 and the sixth on hero_6. The
        // first two are mirrored. Both fields are needed before its first Frame, which reads the
        // picture for each hunter.
        var places = title.title_ani_obj.Add<title_squad_script>();
        places.picture = title.title_SkeletonAnimation;
        places.hunters = squad.Select((who, i) => hunter(picture, who.data, who.face, who.size, left: i < 2)).ToArray();

        // Starts fully transparent and without words; both the text and the colour are left to the
        // script.
        title.tab_to_start_text = canvas.Label("tab_to_start", "", 0, 52, 600, 60, 38, anchor: Anchor.Bottom, color: Color.Clear);
        title.game_v_text = canvas.Label("game_v", "", -70, 26, 120, 30, 18, Align.Right, Anchor.BottomRight);
        // A cover without colour makes the whole screen one button: it can't be seen but takes a
        // click anywhere, and three keys do the same.
        title.screen_btn_obj = hidden(canvas.Cover("screen_btn", Color.Clear));
        Button start = title.screen_btn_obj.Add<Button>();
        start.Bind(title.title_tab);
        start.Keys = [Key.Enter, Key.Space, Key.Tab];
    }

    static Skeleton hunter(Element picture, int data, int face, float size, bool left)
    {
        // Data 1 with face 7 gives the skeleton "friend_1" and the skin "friend_07_a". The size is
        // already in the scale that comes back, so mirroring multiplies X by -1 instead of setting
        // a new scale, which would lose it.
        Skeleton hunter = figure(picture, "hunter", $"friend_{data}", $"friend_{face:00}_a", size);
        if (left) hunter.Object.Scale *= new Vector3(-1, 1, 1);
        hunter.Set(0, "idle", loop: true);
        // Face 3 starts at 1.11 and face 7 at 2.59 of the idle animation. The animation has to be
        // set on track 0 first, as this moves the time on that same track.
        hunter.SetTime(0, face * 0.37f);                      // nobody breathes in step
        return hunter;
    }

    static Skeleton figure(Element parent, string name, string data, string skin, float size = 1)
    {
        Skeleton figure = new SceneObject(name, parent.Object) { Scale = new(size * Skeleton.NaturalScale) }.Add<Skeleton>();
        figure.DataName = data;
        figure.SkinName = skin;
        // Both names must be set by now, since the figure is built from them; callers start
        // animations only on the figure that comes back.
        figure.Rebuild();
        return figure;
    }

    static void loading_layout(Canvas canvas, title_script title)
    {
        Element bar = canvas.Group("loading", 0, 52, 720, 40, Anchor.Bottom);
        title.loading_obj = hidden(bar);
        title.loading_bar_obj = bar.Bar("bar", "yellow", 0, 0, 700, 28);
        title.loading_bar_obj.Fill = 0;
        title.loading_num_text = bar.Label("num", "0", 400, 1, 80, 40, 28);
    }

    static void name_layout(Canvas canvas, title_script title)
    {
        Image cover = canvas.Cover("name_input_pop", night.WithAlpha(0.7f));
        title.canvas_name_input_pop = hidden(cover);

        Image window = cover.Panel("window", 0, 10, 820, 470);
        title.player_name_top_text = window.Label("top", "", 0, 180, 740, 50, 30);
        title.player_name_insert_text = window.Input("insert", 0, 104, 560, 68, 32, maxLength: 12);
        // Submitting the field and pressing the create button lead to the same method; the
        // submitted text is dropped because that method takes no argument.
        title.player_name_insert_text.Submitted = _ => title.name_create_click();
        title.alert_text = window.Label("alert", "", 0, 28, 740, 70, 24, color: Color.Hex("#ffd65a"), wraps: true);
        title.bottom_info_text = window.Label("info", "", 0, -44, 740, 60, 20, color: quiet, wraps: true);
        title.bottom_no_text_info_text = window.Label("no_text_info", "", 0, -86, 740, 30, 20);
        window.Button("create", "ui/button_green/normal", title.name_create_click, 130, -155, 240, 78, "OK", 30, keys: Key.Enter);
        Button skip = window.Button("next_time", "ui/button_blue/normal", title.start_btn_click_name_next, -130, -155, 240, 78, "Skip", 28);
        title.btn_next_time = skip.Object;
        // Relies on the button having a child called "text" that carries its label; without such a
        // child the build fails here.
        title.player_name_next_btn_text = skip.Object.Find("text")!.Get<Label>()!;

        Image made = cover.Panel("make_ok_pop", 0, 10, 820, 470);
        title.make_ok_pop_obj = hidden(made);
        title.player_name_create_ok_text = made.Label("create_ok", "", 0, 120, 740, 60, 32);
        title.name_final_text = made.Label("name_final", "", 0, 26, 740, 90, 56, color: Color.Hex("#ffd65a"));
        // The name is shown as it was typed: tags in it must appear as plain characters and not
        // change the label's look.
        title.name_final_text.RichText = false;
        made.Button("start", "ui/button_orange/normal", title.start_btn_click, 0, -130, 300, 88, "START", 34, keys: Key.Enter);
    }

    static void pops_layout(Canvas canvas, title_script title)
    {
        Image wait = canvas.Cover("wait_pop", night.WithAlpha(0.6f));
        title.wait_pop = hidden(wait);
        title.wait_pop_text = wait.Panel("window", 0, 0, 520, 140, "ui/panel/glass").Label("text", "", 0, 0, 480, 60, 32);

        Image nobody = canvas.Cover("google_no_pop", night.WithAlpha(0.7f));
        title.google_no_pop = hidden(nobody);
        Image window = nobody.Panel("window", 0, 0, 720, 330);
        title.google_no_pop_text = window.Label("text", "", 0, 50, 640, 120, 26, wraps: true);
        window.Button("ok", "ui/button_green/normal", title.google_no_pop_click, 0, -88, 240, 76, "OK", 30, keys: Key.Enter);

        Image policy = canvas.Cover("policy", night.WithAlpha(0.7f));
        title.canvas_policy = hidden(policy);
        Image paper = policy.Panel("window", 0, 0, 860, 460, "ui/panel/card");
        // The Korean text says that save data is kept on this device, and that team name and
        // records go to the game server for rankings and cloud saves. It is fixed here and no
        // field of the script holds it, so a change of wording or language has to be made in this
        // line.
        paper.Label("text", "게임의 저장 정보는 이 기기에 보관됩니다.\n\n팀 이름과 기록은 순위와 클라우드 저장을 위해 게임 서버로 보내집니다.", 0, 50, 760, 260, 26, color: night, wraps: true);
        paper.Button("ok", "ui/button_green/normal", title.policy_close, 0, -160, 240, 76, "확인", 30, keys: Key.Enter);
    }
}
