/*
 * Builds the option window and the nickname pop-up, and keeps in fields the objects that the rest
 * of the class has to reach later. lay_out makes the window first, because the rows, buttons and
 * labels are placed inside it. on_off takes a captioned strip from row and puts two buttons on one
 * spot of it, and language does much the same with a button and a picture. Such a pair is meant to
 * show one half at a time.
 */
namespace Game;

public sealed partial class option_script
{
    /// <summary>
    /// Positions count from the middle of the parent. Rows 444 wide at -235 and 235 reach from -457
    /// to -13 and from 13 to 457, which gives them the same outer edges as the language panel of
    /// 914.
    /// </summary>
    public override void lay_out(Canvas canvas)
    {
        (canvas_option, Image window) = screen(canvas, "option_title_text", close_click, 980, 570);

        // sound on the left, picture and account on the right
        (sound_on_btn, sound_off_btn) = on_off(window, "option_sound_text", "icons/menu/sound", -235, 160, sound_off, sound_on);
        (music_on_btn, music_off_btn) = on_off(window, "option_music_text", "icons/menu/music", -235, 70, music_off, music_on);
        (google_on_obj, google_off_obj) = on_off(window, "option_sign_in_text", "icons/menu/friends", 235, 160, google_off, google_on);

        // Built from row directly, as on_off has no place for a number: the label takes 30 to 90
        // and the buttons 102 to 198, inside a right edge of 222.
        Image frames = row(window, "option_frames_text", "icons/symbol/fast", 235, 70);
        fps_text = frames.Label("fps", "60", 60, 0, 60, 40, 28);
        (btn_30_fps, btn_60_fps) = one_switch(frames.Button("fps_30", "ui/button_blue/normal", fps_30, 150, 0, 96, 54, "option_30_text", 20),
            frames.Button("fps_60", "ui/button_blue/normal", fps_60, 150, 0, 96, 54, "option_60_text", 20));

        // Every language names itself.
        Image languages = window.Image("languages", "ui/panel/slot", 0, -32, 914, 88);
        // Four buttons of 214 at steps of 230 leave gaps of 16 and reach from -452 to 452, so a
        // fifth would need narrower ones.
        language_btn_eng_on = language(languages, "ENGLISH", "English", -345);
        language_btn_kor_on = language(languages, "KOREA", "한국어", -115);
        language_btn_jpn_on = language(languages, "JAPAN", "日本語", 115);
        language_btn_twa_on = language(languages, "TAIWAN", "繁體中文", 345);

        tutorial_btn = window.Button("tutorial", "ui/button_blue/normal", game.toto_test_view, -345, -140, 214, 66, "option_tutorial_text", 24).Object;
        cloud_save_btn = window.Button("cloud_save", "ui/button_blue/normal", cloud_save_pop_open, -115, -140, 214, 66, "option_cloud_save_text", 24).Object;
        // Lies exactly on the save button, so whoever shows one of the two has to hide the other.
        cloud_load_btn = window.Button("cloud_load", "ui/button_blue/normal", cloud_load_pop_open, -115, -140, 214, 66, "option_cloud_load_text", 24).Object;
        cloud_chk_btn = window.Button("cloud_chk", "ui/button_violet/normal", cloud_chk_click, -115, -212, 214, 60, "option_cloud_chk_text", 22).Object;
        cloud_save_delay_text = window.Label("delay", "", -345, -212, 220, 40, 21, color: quiet);
        nick_btn = window.Button("nick", "ui/button_blue/normal", nickname_pop_open, 115, -140, 214, 66, "option_nickname_btn_text", 24).Object;
        window.Button("quit", "ui/button_red/normal", game.game_quit_pop_open, 345, -140, 214, 66, "quit_pop_btn_yes_text", 24);
        cafe_button = window.Button("cafe", "ui/button_green/normal", game.db_manager_db_script.cafe_click, 345, -214, 214, 60, "option_community_text", 22).Object;

        // Eleven taps on the version open the repair of old saves.
        Label version = window.Label("version", version_text, 115, -212, 160, 40, 20, color: quiet);
        // A label takes no taps by itself, hence the added button. Each tap calls
        // force_restore_click, so the counting is done there and not here.
        version.Object.Add<Button>().Bind(game.force_restore_click);

        (nick_name_pop, Image name_window) = pop(canvas, "nick_name_pop", 640, 330, "option_nickname_btn_text",
            new("confirm_string", "green", nickname_btn_click, Key.Enter), new("close_string", "blue", nickname_pop_close, Key.Escape));
        message(name_window, "option_nickname_pop_text", 40);
        nick_name_pop_wait_obj = spinner(name_window, 0, -20);
        cloud_layout(canvas);
    }

    static void close_click() => ui.canvas_close("option");

    static Image row(Image window, string caption, string icon, float x, float y)
    {
        // The caption serves twice, as the name of the object and as the key of its text.
        Image back = window.Image(caption, "ui/panel/slot", x, y, 444, 76);
        back.Image("icon", icon, -184, 0, 50, 50).KeepsShape = true;
        back.Caption(caption, -78, 0, 150, 40, 24, Align.Left);
        return back;
    }

    /// <summary>Each of the two buttons shows a state, and a tap on it asks for the other one.</summary>
    static (SceneObject on, SceneObject off) on_off(Image window, string caption, string icon, float x, float y, Action switch_off, Action switch_on)
    {
        Image back = row(window, caption, icon, x, y);
        return one_switch(back.Button("on", "ui/button_green/normal", switch_off, 136, 0, 124, 56, "option_on_text", 26),
            back.Button("off", "ui/button_red/normal", switch_on, 136, 0, 124, 56, "option_off_text", 26));
    }

    SceneObject language(Image row, string language, string name, float x)
    {
        Button button = row.Button(language, "ui/button_violet/normal", null, x, 0, 214, 66);
        button.Label("text", name, 0, 2, 198, 60, 26);
        // Bound only now because the handler needs the key of the language, which is why the
        // button was made with null.
        button.Bind(language_set, language);
        // Same place and size as the button, so it stands in for it once this language is chosen.
        Image chosen = row.Image(language + "_on", "ui/button_orange/normal", x, 0, 214, 66);
        chosen.Label("text", name, 0, 2, 198, 60, 26);
        return chosen.Object;
    }
}
