namespace Game;

public sealed partial class db_script
{
    public override void lay_out(Canvas canvas)
    {
        (error_pop, Image window) = pop(canvas, "error_pop", 700, 300, "", new choice("confirm_string", "blue", error_pop_close, Key.Escape, Key.Enter));
        window.Image("icon", "icons/symbol/alert", 0, 88, 76, 76);
        error_pop_text = window.Label("text", "", 0, 6, 620, 90, 26, wraps: true);
    }
}
