namespace Game;

/// <summary>A card of the popup: the same box with its panel, and a button that buys it.</summary>
public sealed class choice_card : SceneScript
{
    const float leave_height = 700, away = 698, leave_rate = 7;

    // set by the layout
    public Element RectTransform = null!;
    public Image box = null!;
    public choice_panel panel = null!;
    public SceneObject select_map_supply_btn = null!, price = null!, free = null!;
    public Label text_cost = null!;
    public Particles map_supply_ParticleSystem = null!;

    Routine leaving;

    /// <summary>It has been bought and flies out.</summary>
    public bool box_out_bool => leaving.Running;

    public bool is_out => RectTransform.PlaceY > away;

    public void fill(choice_box offer)
    {
        leaving.Stop();
        panel.fill(offer);
        panel.scale = choice_panel.full;
        box.Picture = offer.box_picture;
        text_cost.Text = offer.cost.ToString();
        price.Active = !offer.is_free;
        free.Active = offer.is_free;
        select_map_supply_btn.Active = false;
    }

    /// <summary>A bought card stands still for a moment and shoots up.</summary>
    public void leave(float x, Action then)
    {
        leaving = StartRoutine(map_supply_box_out(x, then));
    }

    IEnumerator<Wait> map_supply_box_out(float x, Action then)
    {
        select_map_supply_btn.Active = false;
        map_supply_ParticleSystem.Play();
        yield return wait_05;

        for (; !is_out; RectTransform.Place = Ease.Toward(RectTransform.Place, new Vector2(x, leave_height), leave_rate * Time.Delta)) yield return Wait.NextFrame;
        then();
    }
}
