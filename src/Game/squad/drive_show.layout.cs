/*
 * Builds the strip at the top of the screen; while driving, progress() fills its bar and moves the
 * car icon up to half of way_width either side.
 */
namespace Game;

public sealed partial class drive_show
{
    const float way_width = 330;

    public override void lay_out(Canvas canvas)
    {
        Element strip = canvas.Group("way", 10, -96, way_width, 60, Anchor.Top);
        way_place = hidden(strip);
        way = strip.Bar("way", "yellow", 0, 0, way_width + 20, 20);
        strip.Image("flag", "stages/finish/flag", way_width / 2 + 20, 8, 34, 48).KeepsShape = true;
        way_car = strip.Image("car", "icons/squad_car/whole", 0, 8, 66, 42);
        ((Image)way_car).KeepsShape = true;
    }
}
