/*
 * Builds the view of a stage tower: the scrolling list, the band and line over what is cleared,
 * the button that leads to the chosen row, and one template row. The mode adds its own parts to
 * the template after the constructor, then calls build(), which copies it once per stage and hides
 * it. Parts added to the template later are missing from the copies. After that height_set() gives
 * the list its height and place.
 */
namespace Game;

public sealed partial class stage_tower
{
    public const float width = 350, height = 518, row_width = width - 16;

    /// <summary>
    /// Colour of the band. In height_set() and gems_show() a parameter of the same name hides it
    /// and means a stage number.
    /// </summary>
    static readonly Color cleared = Color.Hex("#2f8fe0");

    /// <summary>The tower in the middle of a mode's screen. All its rows are copies of the one that the mode goes on to fill.</summary>
    /// <param name="clicks">What a tap on a row and a tap on its gems do.</param>
    public stage_tower(Image window, float x, Func<team_lv_slot_click_chk, (Action row, Action gem)> clicks)
    {
        Image back = window.Image("tower", "ui/panel/slot", x, -21, width, height);
        select_lv_text = back.Label("select_lv_text", "", 0, height / 2 - 26, width - 40, 40, 28, color: cream);
        lv_select_ParticleSystem = effect(back, "highlight", 0, height / 2 - 26);

        back.Image("evening", "stages/corner/evening", 0, -22, row_width, height - 56);
        view = back.Scroll("list", 0, -22, row_width, height - 56, row_width, highest);
        Element content = view.Content;
        // Held at the foot, the list grows upwards, and height_set() can scroll it by stage:
        // opening at 10 gives 250 - 10 * 125 = -1000, which puts the foot of row 10 at 125 above
        // that of the view.
        content.Anchor = content.Pivot = Anchor.Bottom;
        blue_bg = from_foot(content.Image("blue_bg", "ui/basic/white", 0, 0, row_width, row_height, color: cleared.WithAlpha(0.6f)));
        blue_line = from_foot(content.Image("blue_line", "ui/basic/white", 0, 0, row_width, 5, color: color_sky)).Object;

        to_chosen = back.Button("to_chosen", "ui/button_green/normal", chosen_show, -96, 0, 112, 60);
        to_chosen_arrow = to_chosen.Image("arrow", "icons/symbol/up", -26, 3, 34, 34);
        to_chosen_text = to_chosen.Label("stage", "", 18, 3, 54, 44, 30, color: cream);
        // Hidden until chosen_point() finds the chosen row outside the view and moves the button
        // to that edge.
        hidden(to_chosen);

        row = from_foot(content.Image("origin_slot", "ui/tower/floor", 0, 0, row_width, row_height));
        (Action row_click, Action gem_click) = clicks(row.Object.Add<team_lv_slot_click_chk>());
        row.Object.Add<Button>().Bind(row_click);
        // build() finds stage_num, chk, next and btn_gem by these names, so a new name here needs
        // the same change there.
        row.Image("plate", "ui/tower/plate", -116, 14, 62, 56);
        hidden(row.Image("next", "ui/button_green/square", -116, 13, 66, 62));
        row.Label("stage_num", "", -116, 16, 54, 48, 32, color: cream);
        Button gem = row.Button("btn_gem", "ui/button_orange/normal", gem_click, 106, 14, 74, 74);
        gem.Image("icon", "icons/currency/gem", 0, 6, 46, 46);
        gem.Label("reward", gem_shower.reward.ToString(), 0, -24, 70, 24, 19);
        hidden(row.Image("chk", "ui/select/0", 0, 0, row_width, row_height));
    }

    /// <summary>The template of all rows.</summary>
    public Image row { get; }

    /// <summary>
    /// Stands an image on the foot of its parent, so that a greater height reaches upwards: 3
    /// cleared stages make the band 375 high, with the line at its upper edge.
    /// </summary>
    static Image from_foot(Image image)
    {
        image.Anchor = image.Pivot = Anchor.Bottom;
        image.Place = Vector2.Zero;
        return image;
    }
}
