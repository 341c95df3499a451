/*
 * Shows the outcome of a star or class upgrade on a panel that covers the workshop window. The
 * constructor builds the panel hidden, and show_corou fills it, makes it visible and runs for as
 * long as it stays open. close only hides the panel; the routine notices that through is_shown and
 * ends, which lets a caller that waits for it go on. The same rows and labels serve each showing,
 * so show_corou sets them anew.
 */
namespace Game;

/// <summary>What a new star or class has made of a thing: it stays until the player has seen it.</summary>
public sealed class upgrade_result
{
    const int most_lines = 3, count_steps = 24;
    const float first_line = -58, line_step = 38;

    readonly SceneObject place;
    readonly item_change change;
    readonly Element[] rows = new Element[most_lines];
    readonly Image[] grades = new Image[most_lines];
    readonly Label[] lines = new Label[most_lines];
    readonly Particles burst;

    public upgrade_result(Image window)
    {
        Image cover = window.Panel("result", 0, 0, window.Size.X, window.Size.Y);
        place = hidden(cover);
        Image light = cover.Image("light", "effects/basic/glow", 0, 96, 620, 400, color: color_yellow.WithAlpha(0.35f));
        light.Additive = true;
        cover.Caption("upgrade_result_title", 0, 222, 600, 60, 42, color: cream);
        change = new(cover, "change", 0, 100, 136);
        burst = effect(cover, "upgrade_green", 117, 100);
        burst.Object.Scale = new(2);
        for (int i = 0; i < most_lines; i++)
        {
            Image row = cover.Image($"gain_{i + 1}", "ui/panel/strip", 0, first_line - i * line_step, 520, line_step - 4);
            rows[i] = row;
            grades[i] = row.Image("grade", "empty", -232, 0, 30, 30);
            lines[i] = row.Label("text", "", 16, 0, 450, 30, 20, color: healthy);
        }
        footer(cover, new choice("confirm_string", "green", close, Key.Enter, Key.Escape));
    }

    /// <summary>
    /// Asks for activity in the hierarchy, so it also turns false when a parent of the panel is
    /// hidden, and a running show_corou ends then too.
    /// </summary>
    public bool is_shown => place.ActiveInHierarchy;

    public void close()
    {
        sounds.score_up_play();
        place.Active = false;
    }

    /// <summary>The new power counts up, and what has been gained flickers in.</summary>
    public IEnumerator<Wait> show_corou(item_facts before, item_facts after)
    {
        change.show(before.look, before.power, after.look, after.power);
        (string text, Picture? grade)[] gains = [.. gained(before, after).Take(most_lines)];
        for (int i = 0; i < most_lines; i++)
        {
            // Rows beyond the number of gains are switched off, or they would still show the text
            // of an earlier upgrade.
            rows[i].Object.Active = i < gains.Length;
            if (i < gains.Length) (lines[i].Text, grades[i].Picture) = gains[i];
        }
        // Must come before the counting: both loops below run only while is_shown is true.
        place.Active = true;
        burst.EffectName = $"upgrade_{workshop_script.colour_of(after)}";
        burst.Play();

        // A text that does not parse leaves 0, so the count then starts from 0.
        int.TryParse(before.power, out int from);
        int.TryParse(after.power, out int to);
        for (int step = 1; step <= count_steps && is_shown; step++)
        {
            // Multiplying before dividing keeps the integer steps even and makes the last one land
            // on the target: from 100 to 148, step 12 gives 100 + 48 * 12 / 24 = 124 and step 24
            // gives 148.
            change.power_after.Text = (from + (to - from) * step / count_steps).ToString("N0");
            foreach (Label line in lines) line.Enabled = step % 4 < 2;
            yield return wait_0033;
        }
        // A player who closes early can stop the loop on a dark step, and the labels are used
        // again next time.
        foreach (Label line in lines) line.Enabled = true;
        while (is_shown) yield return Wait.NextFrame;
    }

    /// <summary>
    /// The star line goes first, so it is kept when the caller cuts the list to three. Options are
    /// compared by their text, wherever they stand; one without a grade at its index gets no
    /// picture.
    /// </summary>
    static IEnumerable<(string, Picture?)> gained(item_facts before, item_facts after)
    {
        if (after.star_line != before.star_line) yield return (after.star_line, null);
        for (int i = 0; i < after.options.Length; i++)
            if (!before.options.Contains(after.options[i])) yield return (after.options[i], after.grades.ElementAtOrDefault(i));
    }
}
