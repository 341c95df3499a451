/*
 * Builds the option window and the small window for changing the team name, and stores in
 * option_script the objects whose visibility shows a setting. A setting with two states has two
 * buttons on one spot, and showing the right one is left to the script. row, on_off and language
 * make the repeated pieces. The scripts whose methods are bound here must be in place before
 * option_layout runs.
 */
namespace Game;

public static partial class main_scene
{
    static void option_layout(Canvas canvas, game_manager game, option_script option)
    {
        Image cover = canvas.Cover("canvas_option", shade);
        option.canvas_option = cover.Object;
        Image window = cover.Panel("window", 0, -20, 980, 570);
        title_strip(window, "OPTION");
        window.Button("close", "icons/symbol/close", close_click, 448, 246, 48, 48, keys: Key.Escape);

        // sound on the left, picture and account on the right
        (option.sound_on_btn, option.sound_off_btn) = on_off(window, "SOUND", "icons/menu/sound", -235, 160, option.sound_off, option.sound_on);
        (option.music_on_btn, option.music_off_btn) = on_off(window, "MUSIC", "icons/menu/music", -235, 70, option.music_off, option.music_on);
        (option.google_on_obj, option.google_off_obj) = on_off(window, "SIGN-IN", "icons/menu/friends", 235, 160, option.google_off, option.google_on);

        Image frames = row(window, "FRAMES", "icons/symbol/fast", 235, 70);
        option.fps_text = frames.Label("fps", "60", 60, 0, 60, 40, 28);
        // The caption names what a tap will do, not the present state. Both buttons lie at 150, so
        // the one that is shown covers the place of the other.
        option.btn_30_fps = frames.Button("fps_30", "ui/button_blue/normal", option.fps_30, 150, 0, 96, 54, "USE 30", 20).Object;
        option.btn_60_fps = frames.Button("fps_60", "ui/button_blue/normal", option.fps_60, 150, 0, 96, 54, "USE 60", 20).Object;

        // Four buttons of 214 in steps of 230 reach 345 + 107 = 452 to either side, just inside
        // the half width of 457. A fifth language needs narrower buttons or a second row.
        Image languages = window.Image("languages", "ui/panel/slot", 0, -32, 914, 88);
        // The first text is the key that language_set receives, the second is what the player
        // reads. What comes back is the cover for the chosen state, not the button.
        option.language_btn_eng_on = language(languages, "ENGLISH", "English", -345, option);
        option.language_btn_kor_on = language(languages, "KOREA", "한국어", -115, option);
        option.language_btn_jpn_on = language(languages, "JAPAN", "日本語", 115, option);
        option.language_btn_twa_on = language(languages, "TAIWAN", "繁體中文", 345, option);

        window.Button("tutorial", "ui/button_blue/normal", game.toto_test_view, -345, -140, 214, 66, "TUTORIAL", 24);
        // Save and load share the place at -115, so one of the two has to be hidden for the other
        // to be used.
        option.cloud_save_btn = window.Button("cloud_save", "ui/button_blue/normal", null, -115, -140, 214, 66, "CLOUD SAVE", 24).Object;
        option.cloud_load_btn = window.Button("cloud_load", "ui/button_blue/normal", null, -115, -140, 214, 66, "CLOUD LOAD", 24).Object;
        option.nick_btn = window.Button("nick", "ui/button_orange/normal", option.nickname_pop_open, 115, -140, 214, 66, "TEAM NAME", 24).Object;
        window.Button("quit", "ui/button_red/normal", game.game_quit_pop_open, 345, -140, 214, 66, "QUIT", 24);
        // The method is bound to the script that is set at this moment, so a script put in later
        // would not get the click.
        option.cafe_button = window.Button("cafe", "ui/button_green/normal", game.db_manager_db_script.cafe_click, 345, -214, 214, 60, "COMMUNITY", 22).Object;

        // Eleven taps on the version open the repair of old saves.
        Label version = window.Label("version", version_text, 0, -225, 160, 40, 20, color: quiet);
        // The button is added to the label's own object, so the text itself takes the taps.
        version.Object.Add<Button>().Bind(game.force_restore_click);

        nick_name_pop_layout(canvas, option);

        // The ui script is looked up at the click and not while the window is built.
        void close_click() => game.ui_manager_ui_script.canvas_close("option");
    }

    /// <summary>
    /// Gives back the strip so that the caller can add its controls. Icon and name stay left of the
    /// middle: the name, 150 wide around -78, ends at -3, which leaves the right half free.
    /// </summary>
    static Image row(Image window, string name, string icon, float x, float y)
    {
        Image back = window.Image(name, "ui/panel/slot", x, y, 444, 76);
        back.Image("icon", icon, -184, 0, 50, 50).KeepsShape = true;
        back.Label("name", name, -78, 0, 150, 40, 24, Align.Left);
        return back;
    }

    /// <summary>Each of the two buttons shows a state, and a tap on it asks for the other one.</summary>
    static (SceneObject on, SceneObject off) on_off(Image window, string name, string icon, float x, float y, Action switch_off, Action switch_on)
    {
        Image back = row(window, name, icon, x, y);
        // The button that reads ON calls switch_off, and the other way round. Both values have the
        // same type, so swapping them, or the two actions in a call, would still compile and turn
        // the setting upside down.
        return (back.Button("on", "ui/button_green/normal", switch_off, 136, 0, 124, 56, "ON", 26).Object,
            back.Button("off", "ui/button_red/normal", switch_on, 136, 0, 124, 56, "OFF", 26).Object);
    }

    static SceneObject language(Image row, string language, string name, float x, option_script option)
    {
        Button button = row.Button(language, "ui/button_violet/normal", null, x, 0, 214, 66, name, 26);
        button.Bind(option.language_set, language);
        // Lies on the same spot with the same size as the violet button, so while it is shown the
        // language looks chosen. It repeats the name because it hides the caption beneath.
        Image chosen = row.Image(language + "_on", "ui/button_orange/normal", x, 0, 214, 66);
        chosen.Label("text", name, 0, 2, 198, 60, 26);
        return chosen.Object;
    }

    static void nick_name_pop_layout(Canvas canvas, option_script option)
    {
        (option.nick_name_pop, Image window) = pop(canvas, "nick_name_pop", 640, 330, "TEAM NAME");
        window.Label("text", "Go back to the title and choose a team name?", 0, 40, 560, 90, 26, wraps: true);
        window.Button("ok", "ui/button_green/normal", option.nickname_btn_click, -130, -90, 220, 72, "OK", 28, keys: Key.Enter);
        window.Button("close", "ui/button_blue/normal", option.nickname_pop_close, 130, -90, 220, 72, "CLOSE", 28, keys: Key.Escape);
        // Kept by the script, so that it can show that the change is under way.
        option.nick_name_pop_wait_obj = spinner(window, 0, -20);
    }
}
