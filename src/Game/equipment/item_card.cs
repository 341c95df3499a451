/*
 * Draws one item in full: picture, name, level, power and up to five option lines. The constructor
 * makes all the parts once, and each show refills them from item_facts, so a card can be used
 * again for any number of items. show with a string reads the record and passes the facts on;
 * options_show can also be called alone to renew only the lines. Those are stacked anew each time,
 * because a wrapped text makes its line taller and pushes the ones below it down.
 */
namespace Game;

/// <summary>The large form of <see cref="item_view"/>: what an item is called, how strong it is and what it adds.</summary>
public sealed class item_card
{
    public const float width = 340, height = 380;
    /// <summary>
    /// Plain lines reach from 38 down to 38 - 5 * 36 = -142. Options beyond the fifth are not
    /// shown.
    /// </summary>
    const int lines = 5;
    const float line_height = 36, first_line = 38;            // the upper edge of the first one

    static readonly Color star_color = Color.Hex("#ffb52e");

    /// <summary>One option: its grade, its text, and the mark of the one that has been changed.</summary>
    public sealed record option_line(Button button, Image row, Image grade, Label text, SceneObject changed, SceneObject chosen);

    public readonly item_view item;
    public readonly Label power, star_line;
    public readonly option_line[] options = new option_line[lines];
    readonly Element place;
    readonly Label name, level, make, power_gain;
    readonly Image type_icon, owner_face;

    public item_card(Element parent, string name, float x, float y)
    {
        place = parent.Group(name, x, y, width, height);
        item = new(place, "item", -112, 128, 108);
        this.name = place.Label("name", "", 30, 164, 162, 52, 22, Align.Left, wraps: true);
        level = place.Label("level", "", 54, 128, 208, 26, 19, Align.Left);
        type_icon = place.Image("type", "empty", -34, 94, 34, 34);
        power = place.Label("power", "", 34, 95, 88, 40, 34, Align.Left, color: cream);
        power_gain = place.Label("power_gain", "", 116, 93, 84, 28, 20, Align.Left, color: healthy);
        owner_face = place.Image("owner", "empty", 106, 94, 44, 44);
        make = place.Label("make", "", 148, 94, 30, 36, 26, color: quiet);
        star_line = place.Label("star_line", "", 0, 54, width - 16, 26, 19, color: star_color);
        for (int i = 0; i < lines; i++) options[i] = line(i);
    }

    option_line line(int number)
    {
        // Places are centres, hence the half line: the first row sits at 20, the last at -124. The
        // 3 taken from the height is the gap between rows.
        Image row = place.Image($"option_{number + 1}", "ui/panel/strip", 0, first_line - (number + 0.5f) * line_height, width - 8, line_height - 3);
        Button button = row.Object.Add<Button>();
        // Rows ignore the pointer until a user of the card turns this on through options.
        button.CatchesPointer = false;
        SceneObject chosen = row.Image("chosen", "ui/select/0", 0, 0, width, line_height + 6).Object;
        chosen.Active = false;
        Image grade = row.Image("grade", "empty", -146, 0, 28, 28), changed = row.Image("changed", "icons/symbol/refresh", 148, 0, 24, 24, color: star_color);
        return new(button, row, grade, row.Label("text", "", 2, 0, 262, 0, 18, Align.Left), changed.Object, chosen);
    }

    public SceneObject Object => place.Object;

    /// <summary>False for a damaged record, which changes nothing.</summary>
    public bool show(string item_string)
    {
        if (item_facts.of(item_string) is not { } facts) return false;

        show(facts);
        return true;
    }

    public void show(item_facts facts)
    {
        item.show(facts.look, tells_new: true);
        name.Text = facts.name;
        name.Color = facts.name_color;
        level.Text = level_text(facts.look.level, facts.max_level);
        power.Text = facts.power;
        // Emptied when there is no gain, or the text of the item shown before would remain.
        power_gain.Text = facts.power_gain > 0 ? $"(+{facts.power_gain}%)" : "";
        type_icon.Picture = facts.type_icon;
        owner_face.Picture = facts.owner_face;
        make.Text = facts.make;
        star_line.Text = facts.star_line;
        options_show(facts);
    }

    public void options_show(item_facts facts)
    {
        float top = first_line;
        for (int i = 0; i < lines; i++)
        {
            option_line option = options[i];
            // The button sits on the row's own object, so this hides the row with everything in
            // it.
            option.button.Object.Active = i < facts.options.Length;
            option.text.Text = i < facts.options.Length ? facts.options[i] : "";
            // The text must be set before it is measured. One 50 high makes a line of 54: the row
            // is then 51 high with its centre at 38 - 27 = 11, and the next line starts at -16.
            float line = MathF.Max(line_height, height_of(option.text) + 4);
            option.row.Size = option.row.Size with { Y = line - 3 };
            option.row.PlaceY = top - line / 2;
            top -= line;
            option.grade.Picture = i < facts.grades.Length ? facts.grades[i] : null;
            // changed_option counts from 1, so 0 marks no line.
            option.changed.Active = facts.changed_option == i + 1;
            // A choice belongs to the item shown before, so it is cleared with every refill.
            option.chosen.Active = false;
        }
    }

    /// <summary>A text that is a little too long gets smaller letters, a longer one a second line.</summary>
    static float height_of(Label text)
    {
        const float little = 1.2f;
        // Both are switched off first so that TextSize gives the natural width in one line, not
        // the result of the last layout.
        text.Wraps = text.Fits = false;
        // The rows are 262 wide, so the limit is about 314: a text of 300 stays on one line and is
        // shrunk to fit, one of 330 wraps.
        text.Wraps = text.TextSize.X > little * text.Size.X;
        text.Fits = true;
        return text.TextSize.Y;
    }

    public static string level_text(int level, int max_level) => $"Lv : {level}<color='#777777'>  (Max : {max_level})</color>";
}
