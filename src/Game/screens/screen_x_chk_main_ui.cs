namespace Game;

/// <summary>Measures the window: where it is too narrow for one row of buttons beside the start button, the camp has two.</summary>
public sealed class screen_x_chk_main_ui : SceneScript
{
    const float one_row = 1420;

    float width;

    public override void Frame()
    {
        if (width == View.Size.X) return;

        width = View.Size.X;
        ui.screen_ui_set(width < one_row ? 2 : 0);
    }
}
