/*
 * Builds one squad slot as two siblings on a common place: a faint face for nobody, and a button
 * that carries portrait, level, supply, stats and the revive button. is_filled shows one sibling
 * and hides the other. The constructor leaves the level and stat values blank; whoever holds the
 * card fills the public labels and images and switches the public objects.
 */
namespace Game;

/// <summary>A member of the run's squad at a glance: how it fares, what it is worth, and whether its synergy works.</summary>
public sealed class squad_card
{
    public const float width = 232, height = 300;
    const int stats = 7;
    const float stat_height = 26;

    /// <summary>
    /// Entry i captions the row of stats_text[i], so both keep one order, and fewer entries than
    /// stats would make the constructor fail.
    /// </summary>
    static readonly string[] captions = ["string_hp", "string_atk", "string_def", "string_cri_rate", "string_cri_atk", "string_atk_speed", "string_avoid_rate"];

    public readonly Image man_face, synergy_supply_Image;
    public readonly Label man_lv_text;

    /// <summary>Hit points, attack, defence, critical rate and damage, attack speed, evasion.</summary>
    public readonly Label[] stats_text = new Label[stats];

    /// <summary>The run has the member's synergy supply; it is strong enough for it; it has fallen; it may be revived.</summary>
    public readonly SceneObject supply, synergy_obj, die_icon, revive_btn;
    public readonly Particles man_revive_ParticleSystem;

    readonly SceneObject card, empty;

    public squad_card(Element parent, int slot, float x, float y, Action<int> look, Action<int> revive)
    {
        Image place = parent.Image($"man_{slot}_slot_empty", "ui/panel/slot", x, y, width, height);
        empty = place.Image("nobody", "icons/faces/00", 0, 0, 90, 90, color: Color.White.WithAlpha(0.35f)).Object;
        Button button = place.Button($"man_{slot}_slot", "ui/panel/glass", null, 0, 0, width, height);
        button.Bind(look, slot);
        card = button.Object;

        // Shares the point 72, 80 with the supply picture, so the two must move together.
        Element glow = button.Group("synergy", 72, 80);
        synergy_obj = glow.Object;
        synergy_obj.Add(new Particles("choice_synergy") { PlaysWhenShown = true, RealTime = true });
        man_face = button.Image("face", "icons/faces/01", -66, 92, 88, 88);
        man_lv_text = button.Label("man_lv", "", 12, 124, 76, 30, 22, color: cream);
        Image back = button.Image("supply", "ui/panel/slot", 72, 80, 60, 60);
        supply = back.Object;
        synergy_supply_Image = back.Image("supply_icon", "empty", 0, 0, 50, 50);
        synergy_supply_Image.KeepsShape = true;

        for (int i = 0; i < stats; i++)
        {
            // Rows step down by 26: the first lies at 28, the seventh at 28 - 6 * 26 = -128. A
            // height of 24 leaves a gap of 2.
            Image row = button.Image($"stat_{i + 1}", "ui/panel/strip", 0, 28 - i * stat_height, width - 18, stat_height - 2);
            row.Caption(captions[i], -62, 0, 78, 22, 16, Align.Left, color: quiet);
            stats_text[i] = row.Label("value", "", 42, 0, 118, 24, 17, Align.Right);
        }

        // Lies on the same point as the face, a little smaller, to cross it out.
        die_icon = button.Image("die_icon", "icons/symbol/cross", -66, 92, 76, 76).Object;
        Button again = button.Button("revive", "ui/button_green/normal", null, 42, 80, 124, 50, "player_chk_revive_btn_yes_text", 20);
        again.Bind(revive, slot);
        revive_btn = again.Object;
        man_revive_ParticleSystem = effect(button, "revive", -66, 70);
        is_filled = false;
    }

    /// <summary>
    /// Hides whatever hangs on the button too, yet leaves the own switches of supply, synergy_obj,
    /// die_icon and revive_btn as they were.
    /// </summary>
    public bool is_filled
    {
        set
        {
            card.Active = value;
            empty.Active = !value;
        }
    }
}
