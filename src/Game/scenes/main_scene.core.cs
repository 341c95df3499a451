/*
 * Lays out what lies around the battle: sound sources, the top bar with its counters, and the
 * popups. core_layout gives each group a canvas whose order decides what covers what, then calls
 * one method for each popup. The popup methods share pop, which makes a dark cover with a window
 * and returns the cover hidden; its object goes into a field of the manager that later shows it.
 * Buttons are bound to methods of those managers, so the managers must exist before any of this
 * runs.
 */
namespace Game;

public static partial class main_scene
{
    // Layers of the interface, from back to front; battle controls and screens lie between home and top bar.
    const int home_order = 10, screen_order = 50, top_bar_order = 80, option_order = 120, pop_order = 150, black_order = 200;

    internal static readonly Color night = Color.Hex("#120d24");
    /// <summary>
    /// The cover behind popups: the night colour at 72 percent, so the scene still shows through.
    /// </summary>
    static readonly Color shade = night.WithAlpha(0.72f);
    internal static readonly Color quiet = Color.Hex("#cfc8f2");

    static void core_layout(SceneObject root, game_manager game)
    {
        audio_layout(root);
        top_bar_layout(root.Canvas("top_bar", top_bar_order), game);
        option_layout(root.Canvas("option", option_order), game, game.option_option_script);

        // The popups share this canvas, above the options at 120 and below the black cover at 200.
        Canvas pops = root.Canvas("pops", pop_order);
        network_pop_layout(pops, game);
        google_no_pop_layout(pops, game);
        version_pop_layout(pops, game);
        quit_pop_layout(pops, game);
        force_restore_pop_layout(pops, game);
        supply_ad_pop_layout(pops, game.ad_manager_ad_script);
        error_pop_layout(pops, game.db_manager_db_script);

        Canvas black = root.Canvas("black", black_order);
        game.control_dummy_obj = hidden(black.Cover("control_dummy", Color.Clear));
        // Two fields hold one cover: the image serves for changing its colour, the object for
        // showing and hiding it.
        game.all_black_obj_Image = black.Cover("all_black", Color.Black);
        game.all_black_obj = hidden(game.all_black_obj_Image);
    }

    /// <summary>
    /// The three sound managers must have their objects already, because find looks them up. Each
    /// call adds new sources, so call it once for a scene.
    /// </summary>
    static void audio_layout(SceneObject root)
    {
        find<sound_manager>(root).sound_manager_AudioSource = voice<sound_manager>();
        find<sound_bullet_manager>(root).sound_manager_AudioSource = voice<sound_bullet_manager>();
        find<music_manager>(root).music_manager_AudioSource = voice<music_manager>();

        AudioSource voice<T>() where T : SceneScript => find<T>(root).Object.Add<AudioSource>();
    }

    // ---- top bar

    static void top_bar_layout(Canvas bar, game_manager game)
    {
        // Positions count from the top right corner, hence the negative values. option_click reads
        // ui_manager_ui_script only when pressed, so that field may still be empty during the
        // layout.
        game.option_btn = bar.Button("option_btn", "icons/symbol/gear", option_click, -46, -42, 52, 52, anchor: Anchor.TopRight, keys: Key.Escape).Object;
        (game.gem_total_obj, game.gem_text) = counter(bar, "gem", -180, -42);
        (game.gold_total_obj, game.gold_text) = counter(bar, "gold", -366, -42);
        (game.iron_total_obj, game.iron_text) = counter(bar, "iron", -552, -42);
        (game.dna_total_obj, game.dna_text) = counter(bar, "dna", -738, -42);
        (game.stone_total_obj, game.stone_text) = counter(bar, "stone", -180, -98);
        (game.iron_total_battle_obj, game.iron_battle_text) = counter(bar, "iron", -120, -150);
        (game.dna_total_battle_obj, game.dna_battle_text) = counter(bar, "dna", -120, -206);
        // The battle shows its own iron and dna counters below the others; they stay off until
        // then.
        game.iron_total_battle_obj.Active = game.dna_total_battle_obj.Active = false;

        Image info = bar.Panel("stone_info", -250, -190, 380, 110, "ui/panel/card", Anchor.TopRight);
        info.Label("text", "Stones raise the class of your gear. Dismantle strong items to gain them.", 0, 0, 340, 90, 20, color: night, wraps: true);
        // The whole card is a button that closes it, and the stone counter opens it, so it needs
        // no extra close button.
        info.Object.Add<Button>().Bind(game.stone_info_obj_close);
        game.stone_info_obj = hidden(info);
        game.stone_total_obj.Add<Button>().Bind(game.stone_info_obj_open);

        void option_click() => game.ui_manager_ui_script.canvas_open("option");
    }

    /// <summary>
    /// Returns the object for showing and hiding, and the label for the amount. Counters in the
    /// first row stand 186 apart and are 168 wide, which leaves gaps of 18; keep that step when
    /// adding one.
    /// </summary>
    static (SceneObject place, Label text) counter(Canvas bar, string money, float x, float y)
    {
        Image back = bar.Image($"{money}_total", "ui/panel/glass", x, y, 168, 44, Anchor.TopRight);
        // The icon spans -89 to -47 and the back begins at -84, so it juts out by 5. The number
        // starts at -40 and is aligned right, so long amounts grow towards the icon.
        back.Image("icon", $"icons/currency/{money}", -68, 1, 42, 42).KeepsShape = true;
        Label text = back.Label("text", "0", 16, 1, 112, 36, 24, Align.Right);
        return (back.Object, text);
    }

    // ---- popups: a dark cover with a window on it

    static (SceneObject pop, Image window) pop(Canvas canvas, string name, float width, float height, string title)
    {
        // The window is a child of the cover, so hiding the cover hides both. Callers keep the
        // cover as the popup and fill the window.
        Image cover = canvas.Cover(name, shade);
        Image window = cover.Panel("window", 0, 0, width, height);
        if (title != "") title_strip(window, title);
        return (hidden(cover), window);
    }

    static void title_strip(Image window, string title)
    {
        // The strip sits across the upper edge: in a window 340 high its centre is at 164 and it
        // reaches 195, 25 above the edge at 170. It is 420 wide at most; a window of 400 would get
        // 320.
        Image strip = window.Image("title", "ui/panel/title", 0, window.Size.Y / 2 - 6, Math.Min(window.Size.X - 80, 420), 62);
        strip.Label("text", title, 0, 3, strip.Size.X - 40, 50, 30);
    }

    /// <summary>
    /// Returned hidden; whoever starts a wait has to show it, and hide it again afterwards.
    /// </summary>
    static SceneObject spinner(Element parent, float x, float y)
    {
        Image wheel = parent.Image("wait", "icons/symbol/refresh", x, y, 64, 64);
        wheel.Object.Add<spin_script>();
        return hidden(wheel);
    }

    /// <summary>
    /// The four parts go straight into the manager's fields, since the buttons and the wheel are
    /// switched one by one during a try.
    /// </summary>
    static void network_pop_layout(Canvas canvas, game_manager game) =>
        (game.game_network_pop, game.network_btn_1, game.network_btn_2, game.network_wait_obj) = waiting_pop(canvas, "game_network_pop", "NO CONNECTION",
            "The game server cannot be reached.\nPlease check your network connection.", "RETRY", game.network_click, game.network_pop_close);

    static void google_no_pop_layout(Canvas canvas, game_manager game) =>
        (game.google_no_pop, game.google_no_btn_1, game.google_no_btn_2, game.google_wait_obj) = waiting_pop(canvas, "google_no_pop", "SIGN IN",
            "This needs a signed-in player.\nSign in again from the title?", "SIGN IN", game.google_no_pop_restart_click, game.google_no_pop_close);

    /// <summary>A wheel takes the place of its two buttons while the game tries.</summary>
    static (SceneObject pop, SceneObject go, SceneObject close, SceneObject wait) waiting_pop(
        Canvas canvas, string name, string title, string text, string go_text, Action go_click, Action close_click)
    {
        (SceneObject cover, Image window) = pop(canvas, name, 640, 340, title);
        window.Label("text", text, 0, 40, 560, 110, 26, wraps: true);
        // The buttons span -240 to -20 and 20 to 240. Enter tries again and Escape closes.
        Button go = window.Button("go", "ui/button_green/normal", go_click, -130, -95, 220, 72, go_text, 28, keys: Key.Enter);
        Button close = window.Button("close", "ui/button_blue/normal", close_click, 130, -95, 220, 72, "CLOSE", 28, keys: Key.Escape);
        // The wheel spans -32 to 32 and would overlap both buttons by 12, so they have to be
        // hidden while it turns.
        return (cover, go.Object, close.Object, spinner(window, 0, -95));
    }

    static void version_pop_layout(Canvas canvas, game_manager game)
    {
        (game.game_v_pop, Image window) = pop(canvas, "game_v_pop", 640, 320, "NEW VERSION");
        window.Label("text", "A newer version of the game is ready.", 0, 36, 560, 90, 26, wraps: true);
        // The only button: this popup offers no way to close it without going on to the update.
        window.Button("update", "ui/button_green/normal", game.game_v_click, 0, -85, 240, 72, "UPDATE", 28, keys: Key.Enter);
    }

    static void quit_pop_layout(Canvas canvas, game_manager game)
    {
        (game.game_quit_pop, Image window) = pop(canvas, "game_quit_pop", 600, 310, "QUIT");
        window.Label("text", "Do you want to leave the game?", 0, 36, 520, 80, 26, wraps: true);
        window.Button("quit", "ui/button_red/normal", game.game_quit_click, -130, -82, 220, 72, "QUIT", 28, keys: Key.Enter);
        // Escape means stay, so pressing it again in this popup does not leave the game.
        window.Button("stay", "ui/button_blue/normal", game.game_quit_pop_close, 130, -82, 220, 72, "STAY", 28, keys: Key.Escape);
    }

    static void force_restore_pop_layout(Canvas canvas, game_manager game)
    {
        (game.force_restore_pop, Image window) = pop(canvas, "force_restore_pop", 700, 320, "");
        // Starts empty and is kept in a field: the text must be set before the popup is shown. The
        // empty title leaves out the strip.
        game.force_restore_pop_text = window.Label("text", "", 0, 50, 620, 120, 26, wraps: true);
        window.Button("ok", "ui/button_orange/normal", game.force_restore_start, -130, -85, 220, 72, "OK", 28, keys: Key.Enter);
        window.Button("cancel", "ui/button_blue/normal", game.force_restore_pop_close, 130, -85, 220, 72, "CANCEL", 28, keys: Key.Escape);
    }

    static void supply_ad_pop_layout(Canvas canvas, ad_script ads)
    {
        (ads.supply_ad_pop, Image window) = pop(canvas, "supply_ad_pop", 560, 360, "FREE BOX");
        // Both icons stand on the same spot, so the code that opens the popup has to show one and
        // hide the other, and set the text to match.
        ads.supply_ad_pop_icon_hp = window.Image("hp", "icons/currency/heal", 0, 50, 110, 110).Object;
        ads.supply_ad_pop_icon_pp = window.Image("pp", "icons/currency/point", 0, 50, 110, 110).Object;
        ads.supply_ad_pop_text_1 = window.Label("text", "", 0, -34, 480, 40, 28);
        window.Button("ok", "ui/button_green/normal", ads.ad_show, -115, -108, 200, 70, "GET", 28, keys: Key.Enter);
        window.Button("close", "ui/button_blue/normal", ads.supply_ad_pop_close, 115, -108, 200, 70, "CLOSE", 28, keys: Key.Escape);
    }

    static void error_pop_layout(Canvas canvas, db_script db)
    {
        (db.error_pop, Image window) = pop(canvas, "error_pop", 700, 300, "");
        // Takes the upper part of the window, which is free because the empty title draws no
        // strip.
        window.Image("icon", "icons/symbol/alert", 0, 88, 76, 76);
        db.error_pop_text = window.Label("text", "", 0, 6, 620, 90, 26, wraps: true);
        // With a single answer, both keys lead to it.
        window.Button("close", "ui/button_blue/normal", db.error_pop_close, 0, -88, 220, 70, "OK", 28, keys: [Key.Escape, Key.Enter]);
    }
}
