/*
 * Shows the screen that follows the leader's fall. lay_out builds everything once and keeps it
 * hidden; open then picks who is still standing, dresses the figures and starts show_corou, which
 * fades the parts in by one running clock. The two answers are switched off until that clock has
 * run out, and their clicks go to methods of ui. Figures are counted from 0 here, while the game's
 * own squad arrays count from 1.
 */
namespace Game;

/// <summary>
/// The leader has fallen. The street sinks into the dark, he lies in the last light, and those who still stand guard him. Only
/// then the player is asked: whoever was shooting must not answer by accident.
/// </summary>
public sealed class fallen_show : screen_script
{
    /// <summary>
    /// All times are seconds from the start of show_corou. The dark is complete at 0.7, the letters
    /// start at 0.35 while it still falls, and the words fade in from 0.9 over 0.3 seconds, so
    /// their end meets the answers at 1.2.
    /// </summary>
    const float darkness = 0.9f, dark_seconds = 0.7f;
    const float letters_at = 0.35f, words_at = 0.9f, answers_at = 1.2f;
    const float answer_x = 140;

    static readonly Color grief = Color.Hex("#8f88b4");

    /// <summary>The others stand on both sides with their backs to the leader, who falls backwards from his place.</summary>
    static readonly float[] men_x = [76, -250, 250, -390, 390];

    public static fallen_show fallen_show_singleton = null!;

    // set by the layout
    SceneObject place = null!;
    Image dark = null!, light = null!;
    Element letters = null!, slash = null!, words_below = null!, answers = null!;
    readonly Skeleton[] men = new Skeleton[squad_slots];

    public override void Created() => fallen_show_singleton = this;

    public override void lay_out(Canvas canvas)
    {
        dark = canvas.Cover("battle_die_pop", night);
        place = ui.canvas_battle_die_pop = hidden(dark);
        light = dark.Image("light", "effects/basic/glow", 0, -40, 760, 420);
        light.Additive = true;

        slash = dark.Image("slash", "title/logo/slash", 0, 196, 1000, 200);
        letters = dark.Group("letters", 0, 208, 1000, 150);
        letters.Caption("battle_die_title", 0, 0, 1000, 150, 100);

        for (int i = 0; i < squad_slots; i++)
        {
            (float y, float shadow_x, float shadow_width, float size) = i == 0 ? (-110, -70, 300, 1.7f) : (-96, 0, 130, 1.15f);
            Element man = dark.Group($"man_{i + 1}", men_x[i], y);
            man.Image("shadow", "shadow", shadow_x, 0, shadow_width, 30, color: Color.Black.WithAlpha(0.6f));
            // Mirrors those left of the centre, so -250 looks left and 250 looks right. The leader
            // at 76 is not mirrored, and his shadow at -70 therefore lies at about 6, under the
            // fallen body.
            man.Object.Scale = new(men_x[i] >= 0 ? 1 : -1, 1, 1);
            men[i] = hunter_figure(man, "figure", 0, 0, size);
        }

        words_below = dark.Group("words", 0, -184, 1000, 50);
        words_below.Caption("battle_die_info_text", 0, 0, 1000, 50, 26, color: cream);
        answers = dark.Group("answers", 0, -270, 600, 80);
        answer("battle_die_btn_text", "red", -answer_x, ui.canvas_battle_out_click, Key.Escape);
        answer("player_chk_revive_btn_yes_text", "green", answer_x, ui.canvas_revive_click, Key.Enter);

        void answer(string caption, string look, float x, Action click, Key key) =>
            answers.Button(caption, $"ui/button_{look}/normal", click, x, 0, 250, 78, caption, 30, keys: key);
    }

    public void open()
    {
        place.Active = true;
        for (int i = 0; i < squad_slots; i++)
        {
            string hunter = game.man_string[i + 1];
            // The leader is shown in any case, since his hit points are what brought the screen
            // up. The others need a name in their slot and more than 0 hit points; an empty slot
            // is ruled out before its script is read.
            bool is_seen = i == 0 || hunter != "" && game.man_hunter_script[i + 1].hp_now > 0;
            men[i].Object.Parent!.Active = is_seen;
            if (is_seen) hunter_view.dress(men[i], hunter);
        }
        men[0].Set(0, "groggy", loop: false);
        place.StartRoutine(show_corou());
    }

    IEnumerator<Wait> show_corou()
    {
        sounds.boss_fall_play();
        answers.Object.Active = false;
        for (float time = 0; time < answers_at; time += Time.Delta)
        {
            float fallen = Math.Clamp(time / dark_seconds, 0, 1);
            dark.Color = night.WithAlpha(darkness * fallen);
            light.Color = grief.WithAlpha(fallen);
            // Squaring lets the men appear later than the dark: at 0.35 seconds fallen is 0.5,
            // which gives the dark an opacity of 0.45 but the men only 0.25.
            for (int i = 0; i < squad_slots; i++) men[i].Color = (i == 0 ? color_white : grief).WithAlpha(fallen * fallen);
            // slam_down gets the seconds since the letters began and is not called before that;
            // the opacity it returns serves letters and slash alike.
            letters.Opacity = slash.Opacity = time < letters_at ? 0 : win_show.slam_down(letters, slash, time - letters_at);
            words_below.Opacity = Math.Clamp((time - words_at) / 0.3f, 0, 1);
            yield return Wait.NextFrame;
        }
        answers.Object.Active = true;
    }
}
