/*
 * Builds the elements that the other half of boss_show moves and fills: the entrance with dusk,
 * slash and name, the life bar, and the effect pools. Frame and the routines use these fields
 * without a null check, so lay_out must run before them.
 */
using static Game.palette;

namespace Game;

public sealed partial class boss_show
{
    public override void lay_out(Canvas canvas)
    {
        Element entrance = canvas.Group("boss_entrance");
        name_place = hidden(entrance);
        dusk = entrance.Image("dusk", "title/street/vignette", color: Color.Hex("#5a0a1e"));
        dusk.Stretch = Vector2.One;
        banner = entrance.Group("banner");
        name_slash = banner.Image("slash", "title/logo/slash", 0, -4, 800, 180);
        name_strip = banner.Group("name", 0, 0, 1000, 120);
        name_text = name_strip.Caption("boss_01_name", 0, 0, 1000, 110, 72);

        const float width = 380;
        Element life = canvas.Group("boss_life", 24, -94, width, 52, Anchor.Top);
        bar_place = hidden(life);
        bar_trail = life.Bar("trail", "yellow", 0, -8, width, 26);
        // As wide as the trail, so equal Fill values end at the same point.
        bar = bar_trail.ParentElement!.Image("life", "ui/bar/red", 0, 0, width, 26);
        bar_trail.ParentElement!.Image("shine", "ui/bar/gloss", 0, 0, width, 26);
        life.Image("skull", "icons/map/boss", -width / 2 - 26, -6, 58, 58);             // clear of his last drop of life
        bar_name_text = life.Caption("boss_01_name", 0, 16, width - 90, 30, 22, color: cream);

        explosion = new(Object, "explosion", 6);
        last_explosion = new(Object, "explosion_large", 2);
        // Eight matches one fall: five blasts and three fountains each play coins once.
        loot = new(Object, "coins", 8);
        dust = new(Object, "landing_dust", 3);
    }
}
