/*
 * Builds the cloud popups and fills the fields that the click handlers and routines switch on and
 * off. The save and load windows hold several panels of the window's own size on top of each
 * other, so the routines must show one at a time. question, wait_panel and found_panel build the
 * panels that both windows need, and all but the question start hidden. It has to run before
 * canvas_option_open, which already uses the three popup objects.
 */
namespace Game;

public sealed partial class option_script
{
    void cloud_layout(Canvas canvas)
    {
        (cloud_save_pop_obj, Image save) = pop(canvas, "cloud_save_pop", 720, 400, "option_cloud_save_text");
        // The first confirmation sends only "save_chk"; the one on the found panel below sends
        // "save". Both need a lambda because the click takes an argument, while cloud_load_click
        // can be passed as it is.
        cloud_save_ask = question(save, "cloud_save_info_text", "cloud_save_bottom_Text", new("close_string", "blue", cloud_save_pop_close, Key.Escape), new("confirm_string", "green", static () => game.option_option_script.cloud_save_click("save_chk"), Key.Enter));
        (cloud_save_wait_pop, cloud_save_wait_text, cloud_save_error_close_btn) = wait_panel(save, cloud_save_pop_close);
        // hidden hands back the scene object, so the next line fetches its element again to place
        // the contents.
        cloud_save_ok_pop = hidden(save.Group("ok", 0, 0, 720, 400));
        Element ok = cloud_save_ok_pop.Get<Element>()!;
        ok.Image("check", "icons/symbol/check", 0, 86, 90, 90);
        ok.Caption("cloud_save_ok_Text", 0, 0, 640, 60, 28, color: cream);
        // With a single choice, both Enter and Escape lead to it.
        footer(ok, new choice("confirm_string", "green", cloud_save_pop_close, Key.Enter, Key.Escape));
        (save_ruok_pop_obj, save_chk_name_text, save_chk_time_text) = found_panel(save, "cloud_save_overwhite_Text",
            new("close_string", "blue", cloud_save_ruok_pop_close, Key.Escape), new("savesquad_btn_save_text_1", "green", static () => game.option_option_script.cloud_save_click("save"), Key.Enter));

        (cloud_load_pop_obj, Image load) = pop(canvas, "cloud_load_pop", 720, 400, "option_cloud_load_text");
        cloud_load_ask = question(load, "cloud_load_info_text", "cloud_load_bottom_Text", new("close_string", "blue", cloud_load_pop_close, Key.Escape), new("confirm_string", "green", cloud_load_click, Key.Enter));
        (cloud_load_wait_pop, cloud_load_wait_text, cloud_load_error_close_btn) = wait_panel(load, cloud_load_pop_close);
        (cloud_load_ok_pop, cloud_load_chk_name_text, cloud_load_chk_time_text) = found_panel(load, "cloud_load_ok_Text",
            new("close_string", "blue", cloud_load_pop_close, Key.Escape), new("confirm_string", "green", cloud_load_ok_restart_click, Key.Enter));

        (cloud_chk_pop_obj, Image look) = pop(canvas, "cloud_chk_pop", 620, 340, "option_cloud_chk_text", new choice("close_string", "blue", cloud_chk_close, Key.Escape, Key.Enter));
        // The spinner and the view share the window; cloud_chk_corou shows the spinner until the
        // answer is there and then the view.
        cloud_chk_wait_obj = spinner(look, 0, 20);
        Element view = look.Group("view", 0, 0, 620, 340);
        cloud_chk_view_obj = view.Object;
        cloud_chk_name_text = view.Label("name", "", 0, 50, 560, 70, 30, color: cream, wraps: true);
        cloud_chk_time_text = view.Label("time", "", 0, -10, 560, 40, 24);
    }

    /// <summary>
    /// Only the object is returned, since both texts are fixed captions that no routine writes to.
    /// </summary>
    static SceneObject question(Image window, string caption, string small, choice no, choice yes)
    {
        Element ask = window.Group("ask", 0, 0, window.Size.X, window.Size.Y);
        ask.Caption(caption, 0, 80, 640, 60, 28, wraps: true);
        ask.Caption(small, 0, 0, 640, 80, 20, color: quiet, wraps: true);
        footer(ask, no, yes);
        return ask.Object;
    }

    static (SceneObject panel, Label text, SceneObject close) wait_panel(Image window, Action close)
    {
        Element panel = window.Group("wait", 0, 0, window.Size.X, window.Size.Y);
        Label text = panel.Label("text", "", 0, 40, 640, 120, 28, wraps: true);
        // The footer gets one choice, so its button is at index 0. It is hidden apart from its
        // panel: showing the panel leaves it hidden until refused or the load routine turns it on.
        return (hidden(panel), text, hidden(footer(panel, new choice("close_string", "blue", close, Key.Escape, Key.Enter))[0]));
    }

    /// <summary>Whose save the server keeps, and from when.</summary>
    static (SceneObject panel, Label name, Label time) found_panel(Image window, string caption, choice no, choice yes)
    {
        Element panel = window.Group("found", 0, 0, window.Size.X, window.Size.Y);
        panel.Caption(caption, 0, 110, 640, 60, 25, wraps: true);
        Label name = panel.Label("name", "", 0, 46, 640, 50, 34, color: cream);
        // The label shows a player's name from the server's answer, so characters such as "<b>" in
        // it appear as typed and don't format the line.
        name.RichText = false;
        Label time = panel.Label("time", "", 0, 0, 640, 36, 23);
        footer(panel, no, yes);
        return (hidden(panel), name, time);
    }
}
