/*
 * Builds the elements that the bonus code later fills: a scrolling pop-up with a row for each kind
 * of bonus, and the few lines that a squad screen reserves for active ones. Both get their rows
 * from the same helper and keep them in shared fields, which must be set before bonuses are shown.
 */
namespace Game;

public sealed partial class m_bonus_script
{
    static readonly Color lit = Color.Hex("#5DEC67");

    /// <summary>The list of all bonuses.</summary>
    public override void lay_out(Canvas canvas)
    {
        const float row_height = 76;
        (m_bponus_pop, Image window) = pop(canvas, "member_bonus_pop", 1060, 600, "m_bonus_title");
        close_button(window, m_bonus_pop_close);
        // The content grows with the table: 14 kinds at 76 make 1064, more than the 490 in view,
        // so it scrolls.
        ScrollView list = window.Scroll("list", 0, -16, 1000, 490, 1000, bonus_kinds * row_height);
        // Row i belongs to bonuses[i]; the pop-up's texts and highlights rely on this order.
        b_obj_list = Layout.Grid(bonus_kinds, 1, 0, row_height).Select(place => row(list.Content, place.Y, 980, row_height - 6, 20)).ToArray();
    }

    /// <summary>Room for the bonuses that the squad has now.</summary>
    /// <param name="top">Upper edge of the first line.</param>
    public void lines_layout(Element parent, float top, float width)
    {
        const int lines = 5;
        const float line_height = 37;
        m_bonus_0_obj = parent.Caption("m_bonus_none_text", 0, top - 60, width, 30, 20, color: quiet).Object;
        // Half a line turns the upper edge into a centre: with top 0 the lines sit at -18.5, -55.5
        // and so on. Another call replaces the array, so only the latest rows are filled.
        m_bonus_obj = Enumerable.Range(0, lines).Select(line => row(parent, top - line_height * (line + 0.5f), width, line_height - 3, 16)).ToArray();
    }

    static bonus_row row(Element parent, float y, float width, float height, float size)
    {
        Image back = parent.Image("bonus", "ui/panel/strip", 0, y, width, height);
        SceneObject bg_line = hidden(back.Image("bg_line", "ui/panel/strip", 0, 0, width, height, color: lit));
        Label name = back.Label("name", "", -0.3f * width, 0, 0.36f * width, height - 4, size + 1, Align.Left, wraps: true);
        Label info = back.Label("info", "", 0.19f * width, 0, 0.57f * width, height - 4, size, Align.Left, wraps: true);
        return new(back.Object, name, info, bg_line);
    }
}
