/*
 * Builds the elements that the celebration moves and fills, under one cover that place switches on
 * and off. Texts start empty and the zone picture is a first filling, as fill sets them for each
 * showing. The answers are made at the same spot, and answers_lay_out spreads them once fill has
 * decided which are active.
 */
using static Game.palette;

namespace Game;

public sealed partial class zone_show
{
    /// <summary>
    /// card_rest is also where show_corou lets the card come to rest, so rays, burst and card keep
    /// one centre.
    /// </summary>
    const float card_rest = 6, answer_step = 262;

    /// <summary>The squad stands on both sides of the picture and looks at it, the leader next to it.</summary>
    static readonly float[] men_x = [-300, 300, -436, 436, -572];

    public override void lay_out(Canvas canvas)
    {
        Image cover = canvas.Cover("zone_show", night.WithAlpha(0.9f));
        place = hidden(cover);
        Image rays = cover.Image("rays", "ui/grant/rays", 0, card_rest, 1900, 1900, color: Color.Hex("#ffb54a").WithAlpha(0.55f));
        rays.Additive = true;
        rays.Object.Add<spin_script>().degrees_a_second = 14;

        slash = cover.Image("slash", "title/logo/slash", 0, 246, 1120, 210);
        letters = cover.Group("letters", 0, 256, 1100, 150);
        title_text = letters.Label("title", "", 0, 0, 1100, 150, 92);

        card = cover.Group("card", 0, card_rest, 420, 268);
        card.Image("frame", "ui/panel/window", 0, 0, 420, 268);
        zone_Image = card.Image("zone", "stages/zone/1", 0, 2, 388, 240);
        shade = card.Image("shade", "white", 0, 2, 388, 240, color: night);
        padlock = card.Image("lock", "icons/symbol/lock", 0, 0, 122, 140);
        tick = card.Image("tick", "icons/symbol/check", 158, -92, 92, 92);
        burst = effect(cover, "grant", 0, card_rest);

        for (int i = 0; i < squad_slots; i++)
        {
            Element man = cover.Group($"man_{i + 1}", men_x[i], -122);
            man.Image("shadow", "shadow", 0, 0, 130, 30, color: Color.Black.WithAlpha(0.6f));
            // Mirrors the men on the right, so that both sides face the picture. men_x needs a
            // place for each squad slot.
            man.Object.Scale = new(men_x[i] < 0 ? 1 : -1, 1, 1);
            // The figure is kept apart from its shadow: the hop moves the figure, and the shadow
            // stays on the ground.
            men[i] = hunter_figure(man, "figure", 0, 0, 1.15f);
        }

        words_below = cover.Group("news", 0, -186, 1000, 100);
        news_text = words_below.Label("news", "", 0, 16, 1000, 56, 42, color: cream);
        hard_text = words_below.Label("hard", "", 0, -26, 1000, 34, 22);

        answers = cover.Group("answers", 0, -290, 800, 76);
        answer("close_string", "blue", stay_click, Key.Escape);
        save_btn = answer("map_out_pop_save_squad_btn_text", "violet", save_click);
        answer("map_load_btn_no_text", "green", camp_click, Key.Enter);

        Button answer(string caption, string look, Action click, params Key[] keys) =>
            answers.Button(caption, $"ui/button_{look}/normal", click, 0, 0, 238, 74, caption, 28, keys: keys);
    }

    /// <summary>Only a full squad can be saved.</summary>
    void answers_lay_out()
    {
        Element[] shown = [.. answers.Object.Children.Where(static answer => answer.Active).Select(static answer => answer.Get<Element>()!)];
        // Centres the row around 0: three buttons stand at -262, 0 and 262, two at -131 and 131.
        // With a width of 238 that leaves 24 between them.
        for (int i = 0; i < shown.Length; i++) shown[i].PlaceX = (i - (shown.Length - 1) / 2f) * answer_step;
    }
}
