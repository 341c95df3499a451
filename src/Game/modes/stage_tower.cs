namespace Game;

/// <summary>
/// A tower of 99 stages, climbed from the bottom: a band over what is cleared, a running border round the chosen stage,
/// and a gem button on every cleared stage whose reward waits.
/// </summary>
public sealed partial class stage_tower
{
    public const int top = 99;
    public const float row_height = 125;
    const float room_above = 6 * row_height, below_opening = 250, highest = (top + 1) * row_height;

    readonly ScrollView view;
    readonly Image blue_bg;
    readonly SceneObject blue_line;
    readonly Label select_lv_text;

    /// <summary>On the button that begins the battle.</summary>
    public Label battle_text = null!;
    readonly Particles lv_select_ParticleSystem;

    /// <summary>By stage, from 1.</summary>
    public readonly SceneObject[] rows = new SceneObject[top + 1], gem_obj = new SceneObject[top + 1];
    readonly SceneObject[] next = new SceneObject[top + 1];
    readonly Image[] chk_Image = new Image[top + 1];
    Image? select_chk_bg_Image;
    Routine? border;

    readonly Button to_chosen;                               // at the edge behind which the chosen row lies
    readonly Image to_chosen_arrow;
    readonly Label to_chosen_text;
    int chosen;

    public void build()
    {
        for (int stage = 1; stage <= top; stage++)
        {
            SceneObject floor = rows[stage] = row.Object.Clone(view.Content.Object, team_lv_slot_click_chk.name_of(stage));
            floor.Position = new(0, row_height * (stage - 1), 0);
            floor.Find("stage_num")!.Get<Label>()!.Text = stage.ToString();
            chk_Image[stage] = floor.Find("chk")!.Get<Image>()!;
            next[stage] = floor.Find("next")!;
            gem_obj[stage] = floor.Find("btn_gem")!;
        }
        row.Object.Active = false;
    }

    /// <param name="reached">The tower can be seen up to six stages above this one.</param>
    /// <param name="cleared">Highest cleared stage.</param>
    /// <param name="opens_at">The stage that the player finds near the foot of the view.</param>
    public void height_set(int reached, int cleared, int opens_at)
    {
        Element content = view.Content;
        content.Size = content.Size with { Y = MathF.Min(highest, reached * row_height + room_above) };
        content.Place = new(0, below_opening - opens_at * row_height);
        view.Settle();
        blue_bg.Size = blue_bg.Size with { Y = cleared * row_height };
        blue_line.Active = cleared > 0;
        blue_line.Position = new(0, cleared * row_height, 0);
    }

    /// <summary>Rewards are taken in order: what is cleared beyond those taken already waits.</summary>
    public void gems_show(int taken, int cleared)
    {
        for (int stage = 1; stage <= top; stage++) gem_obj[stage].Active = stage > taken && stage <= cleared;
    }

    // ---- the chosen stage

    /// <summary>Says which stage the battle button starts, and marks it in the colour of that button.</summary>
    public void text_set(int stage)
    {
        select_lv_text.Text = battle_text.Text = $"Stage. {stage}";
        to_chosen_text.Text = stage.ToString();
        chosen = stage;
        for (int i = 1; i <= top; i++) next[i].Active = i == stage;
    }

    public void mark(int stage)
    {
        for (int i = 1; i <= top; i++) chk_Image[i].Object.Active = i == stage;
        select_chk_bg_Image = chk_Image[stage];
    }

    public void choose(int stage)
    {
        sounds.score_up_play();
        mark(stage);
        text_set(stage);
        lv_select_ParticleSystem.Play();
    }

    void chosen_show() => view.Reveal(rows[chosen].Get<Element>()!);

    /// <summary>The tower opens where abilities are bought. If the stage that will be fought lies elsewhere, the way there is shown.</summary>
    void chosen_point()
    {
        const float enough = 0.6f;                           // of a row
        float foot = view.Content.PlaceY + (chosen - 1) * row_height, above = foot + row_height - view.Size.Y;
        int way = above > (1 - enough) * row_height ? 1 : foot < -(1 - enough) * row_height ? -1 : 0;
        to_chosen.Object.Active = way != 0;
        to_chosen.PlaceY = way * (view.Size.Y / 2 - to_chosen.Size.Y / 2 - 4) + view.PlaceY;
        to_chosen_arrow.Picture = Pictures.Find(way > 0 ? "icons/symbol/up" : "icons/symbol/down");
    }

    /// <summary>Lights run round the chosen row while the screen is open.</summary>
    public void border_start(SceneScript script, SceneObject screen)
    {
        border?.Stop();
        border = script.StartRoutine(chk_bg_ani_start_corou(screen));
    }

    IEnumerator<Wait> chk_bg_ani_start_corou(SceneObject screen)
    {
        IReadOnlyList<Picture> frames = pictures.bg_line_sprite_script.sprite_img;
        for (int frame = 0; screen.Active; frame = (frame + 1) % frames.Count)
        {
            chosen_point();
            if (select_chk_bg_Image != null) select_chk_bg_Image.Picture = frames[frame];
            yield return wait_0033;
        }
    }
}
