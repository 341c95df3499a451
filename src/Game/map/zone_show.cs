/*
 * Plays the celebration of a cleared zone on one clock that counts seconds from its start.
 * celebrate hands a callback to ui.tell; if the map is still shown when it runs, fill sets texts,
 * picture, lock and squad, and show_corou starts. That coroutine first resets what an earlier
 * showing left behind, then moves title, card, men and lock by the time passed, and brings the
 * answers last. fill must come before it, since the padlock being active or not decides how the
 * picture is shaded.
 */
namespace Game;

/// <summary>
/// The greatest moment of a run: its last cell is cleared. It comes on the map, once the win and its rewards are done with, and
/// shows the next zone opening.
/// </summary>
public sealed partial class zone_show : screen_script
{
    /// <summary>
    /// Must stay in this order. opened_move takes 0.35 seconds, so answers_at has to lie at least
    /// that far behind open_at, or the loop ends with the lock half gone.
    /// </summary>
    const float card_at = 0.7f, rattle_at = 1.3f, open_at = 2, answers_at = 2.9f;
    const float rattle_degrees = 11, rattle_rate = 42;
    const float hop = 46, hop_seconds = 0.42f;
    const int last_zone = ui_script.zones, hops = 4;

    public static zone_show zone_show_singleton = null!;

    // set by the layout
    public SceneObject place = null!;
    Element letters = null!, slash = null!, card = null!, words_below = null!, answers = null!;
    Label title_text = null!, news_text = null!, hard_text = null!;
    Image zone_Image = null!, shade = null!, padlock = null!, tick = null!;
    Button save_btn = null!;
    Particles burst = null!;
    readonly Skeleton[] men = new Skeleton[squad_slots];

    bool opens;

    public override void Created() => zone_show_singleton = this;

    /// <param name="is_first">The zone has never been cleared before: it opens the next one and its own hard mode.</param>
    public void celebrate(bool is_first) => ui.tell(place, () =>
    {
        if (!game.map_manager_map_script.canvas_map.Active) return;          // gone home already

        opens = is_first;
        fill();
        StartRoutine(show_corou());
    });

    void fill()
    {
        // A first win of zone 3 gives next 4. A repeated win, or one of the last zone, leaves next
        // at zone, so no lock hangs there and the news takes another text.
        int zone = zone_now_int, next = opens && zone < last_zone ? zone + 1 : zone;
        title_text.Say(() => words.of("zone_won_title", words.of($"zone_text_{zone}")));
        news_text.Say(() => next > zone ? words.of("zone_won_open", words.of($"zone_text_{next}")) : words.of(zone == last_zone ? "zone_won_last" : "zone_won_again"));
        hard_text.Say(() => opens ? words.of("zone_won_hard", words.of($"zone_text_{zone}")) : "");
        zone_Image.Picture = pictures.zone_sprite_script.sprite_img[next];
        padlock.Object.Active = next > zone;
        save_btn.Object.Active = game.man_5_string != "";
        // Has to follow the switch of the save button, because it spreads the buttons that are
        // active.
        answers_lay_out();
        for (int i = 0; i < squad_slots; i++)
        {
            string hunter = game.man_string[i + 1];
            men[i].Object.Parent!.Active = hunter != "";
            if (hunter == "") continue;

            hunter_view.dress(men[i], hunter);
            men[i].Color = color_white;
        }
    }

    IEnumerator<Wait> show_corou()
    {
        shade.Color = shade.Color.WithAlpha(padlock.Object.Active ? 0.72f : 0);
        card.Opacity = words_below.Opacity = tick.Opacity = 0;
        padlock.Opacity = 1;
        padlock.Object.Scale = Vector3.One;
        padlock.Object.Rotation = 0;
        answers.Object.Active = false;
        place.Active = true;
        sounds.zone_won_play();
        bool is_open = false;
        for (float time = 0; time < answers_at; time += Time.Delta)
        {
            letters.Opacity = slash.Opacity = win_show.slam_down(letters, slash, time);
            // Each man starts 0.09 after the one before. The fifth hops from 1.06 to 2.74, so he
            // has landed when the loop ends at 2.9; longer hopping could leave him in the air.
            for (int i = 0; i < squad_slots; i++) men[i].Object.Y = hop_height(time - card_at - 0.09f * i);
            float risen = Math.Clamp((time - card_at) / 0.3f, 0, 1);
            card.Opacity = risen;
            // Slows down as it rises: it begins 90 below its rest, and at 0.85, with risen at 0.5,
            // 22.5 are left.
            card.PlaceY = card_rest - 90 * (1 - risen) * (1 - risen);
            if (time > rattle_at && !is_open)
                padlock.Object.Rotation = rattle_degrees * MathF.Sin((time - rattle_at) * rattle_rate) * (time - rattle_at) / (open_at - rattle_at);
            if (time >= open_at)
            {
                if (!is_open) open();
                is_open = true;
                opened_move(time - open_at);
            }
            yield return Wait.NextFrame;
        }
        answers.Object.Active = true;
    }

    /// <summary>
    /// The absolute sine makes a hop of every half wave: 0.42 seconds long, highest with 46 at
    /// 0.21. Before the start and after 1.68 seconds the height is 0.
    /// </summary>
    static float hop_height(float time) => time < 0 || time > hops * hop_seconds ? 0 : hop * MathF.Abs(MathF.Sin(time / hop_seconds * MathF.PI));

    void open()
    {
        sounds.box_open_play();
        sounds.cheer_play();
        burst.Play();
    }

    /// <summary>The lock flies off, and the zone lies in the light.</summary>
    void opened_move(float time)
    {
        float gone = Math.Clamp(time / 0.35f, 0, 1);
        padlock.Object.Scale = new(1 + gone);
        padlock.Opacity = 1 - gone;
        // Without a lock the picture was bright from the start, so the tick fades in instead.
        if (padlock.Object.Active) shade.Color = shade.Color.WithAlpha(0.72f * (1 - gone));
        else tick.Opacity = gone;
        words_below.Opacity = gone;
        words_below.Object.Scale = new(1 + 0.25f * (1 - gone));
    }

    // ---- what the player answers

    public void stay_click()
    {
        sounds.score_up_play();
        place.Active = false;
    }

    void save_click()
    {
        place.Active = false;
        ui.canvas_open("save_squad");
    }

    void camp_click()
    {
        stay_click();
        ui.map_out_click();
    }
}
