/*
 * Builds the element tree of a choice panel and stores the references that fill, Frame and scale
 * work on. It is entered through put, which adds the script to a new group, has lay_out create the
 * children, and numbers the finished tree last. Light and contents are separate branches, so the
 * light can grow while the contents stay hidden.
 */
namespace Game;

public sealed partial class choice_panel
{
    const float width = 236, height = 246, foot = 26;        // the light rises from a foot and opens to a panel
    /// <summary>
    /// Heights count up from the foot: top is 246 - 6 = 240, picture 240 - 92 = 148, about which
    /// Frame swings the item.
    /// </summary>
    const float top = height - 6, picture = top - 92;

    /// <param name="x">Middle of the foot, as <paramref name="y"/>.</param>
    public static choice_panel put(Element parent, float x, float y)
    {
        Element place = parent.Group("panel", x, y);
        var panel = place.Object.Add<choice_panel>();
        panel.lay_out(place);
        int order = 0;
        keep_order(place.Object, ref order);
        return panel;
    }

    void lay_out(Element place)
    {
        const float left = -width / 2;
        // Divided by full because a grown light is scaled by it: 244 / 1.5 * 1.5 is 244 again.
        light = place.Image("frame", "icons/holo_blue/panel", 0, 0, 244 / full, height / full);
        light.Pivot = Anchor.Bottom;
        light.Place = Vector2.Zero;

        Element content = place.Group("text");
        text = content.Object;
        synergy = content.Group("synergy", 0, picture).Object;
        synergy.Add(new Particles("choice_synergy") { PlaysWhenShown = true });
        item_Image = content.Image("supply_icon", "empty", 0, picture, 96, 96);
        item_Image.KeepsShape = true;
        name_text = content.Label("name_text", "", 0, top - 24, width - 56, 34, 25);
        info_text = content.Label("info_text", "", 0, foot + 38, width - 22, 62, 20, wraps: true);

        Image level = content.Image("lv", "icons/reward/level", left + 32, picture + 28, 46, 46);
        lv_obj = level.Object;
        lv_text = level.Label("lv_text", "", 0, 0, 40, 40, 26);

        man_icon = face("man_icon", picture + 26);
        synergy_icon_more = face("synergy_icon_more", picture - 30);
        new_icon = content.Image("new_icon", "icons/symbol/new", -left - 10, top + 2, 54, 54).Object;
        ad_icon = content.Image("ad_icon", "icons/reward/gift", -left - 14, top - 6, 56, 56).Object;

        Image face(string name, float y)
        {
            // fill hides a missing face through its parent, so each needs its own back; directly
            // under content it would hide the texts too.
            Image back = content.Image(name + "_back", "ui/panel/glass", -left - 32, y, 52, 52);
            return back.Image(name, "icons/faces/01", 0, 2, 46, 46);
        }
    }

    /// <summary>On a street, things of the same depth are drawn by their order; on a canvas it changes nothing.</summary>
    static void keep_order(SceneObject place, ref int order)
    {
        // Numbered before its children, a parent gets a lower order than they do; the shared
        // counter keeps numbers distinct across branches.
        place.Order = order++;
        foreach (SceneObject child in place.Children) keep_order(child, ref order);
    }
}
