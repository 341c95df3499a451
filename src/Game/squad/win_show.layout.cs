/*
 * Builds the hidden win banner and spreads its amounts in a row. lay_out fills the fields that
 * letters_corou later animates, so it must run first; won_lay_out runs in celebrate once won is
 * counted.
 */
namespace Game;

public sealed partial class win_show
{
    const float row_y = 128, row_step = 170;

    public override void lay_out(Canvas canvas)
    {
        Element words = canvas.Group("win");
        place = hidden(words);
        slash = words.Image("slash", "title/logo/slash", 0, 214, 980, 216);
        letters = words.Group("letters", 0, 226, 900, 160);
        letters.Caption("battle_clear_text", 0, 0, 900, 160, 104);

        // The order must match the kinds in total: gold, iron, dna, kills.
        ReadOnlySpan<string> icons = ["currency/gold", "currency/iron", "currency/dna", "map/monster"];
        for (int i = 0; i < kinds; i++)
        {
            won_place[i] = words.Image($"won_{i}", "ui/panel/glass", 0, row_y, 150, 48);
            won_place[i].Image("icon", $"icons/{icons[i]}", -50, 1, 44, 44).KeepsShape = true;
            won_text[i] = won_place[i].Label("amount", "", 20, 1, 100, 40, 28);
        }
        confetti = new(Object, "confetti", 2);
    }

    /// <summary>Only what there is, side by side.</summary>
    void won_lay_out()
    {
        int shown = won.Count(static amount => amount > 0), next = 0;
        for (int i = 0; i < kinds; i++)
        {
            won_place[i].Object.Active = won[i] > 0;
            // Centres the shown ones around zero: two stand at -85 and 85, three at -170, 0 and
            // 170. next advances only for amounts above zero, so there are no gaps.
            if (won[i] > 0) won_place[i].Place = new((next++ - (shown - 1) / 2f) * row_step, row_y);
        }
    }
}
