/*
 * Builds a plate with a turning wheel and a caption in the top right corner. lay_out must run
 * before the first Frame, which keeps the plate active exactly while auto_on_off_bool is set.
 */
namespace Game;

/// <summary>Tells during a battle that it plays itself.</summary>
public sealed class auto_sign : SceneScript
{
    SceneObject sign = null!;

    public void lay_out(Canvas canvas)
    {
        Image plate = canvas.Image("auto_sign", "ui/panel/glass", -80, -98, 128, 38, Anchor.TopRight);
        plate.Image("wheel", "icons/symbol/refresh", -42, 0, 28, 28, color: color_green).Object.Add<spin_script>().degrees_a_second = 90;
        plate.Caption("map_auto_on_text", 16, 1, 84, 30, 20, color: color_green);
        sign = hidden(plate);
    }

    public override void Frame() => sign.Active = map_script.auto_on_off_bool;
}
