namespace Game;

/// <summary>What a choice box tells about itself in its panel of light. The same stands over the boxes of a street and on cards.</summary>
public sealed partial class choice_panel : SceneScript
{
    public const float full = 1.5f;                          // scale of the light when it has grown

    // set by the layout
    public Image light = null!, item_Image = null!, man_icon = null!, synergy_icon_more = null!;
    public SceneObject text = null!, lv_obj = null!, new_icon = null!, ad_icon = null!, synergy = null!;
    public Label lv_text = null!, name_text = null!, info_text = null!;

    /// <summary>Only the light grows and shrinks, on its foot.</summary>
    public float scale { get => light.Object.Scale.X; set => light.Object.Scale = new(value); }

    public void fill(choice_box box)
    {
        light.Picture = box.holo_picture;
        item_Image.Picture = box.item_picture;
        (lv_text.Text, name_text.Text, info_text.Text) = (box.lv_text, box.name_text, box.info_text);
        (name_text.Color, info_text.Color) = (box.name_color, box.info_color);
        lv_obj.Active = box.lv_text != "";
        new_icon.Active = box.is_new;
        ad_icon.Active = box.is_free;
        synergy.Active = box.wakes_synergy;
        show(man_icon, box.man_icon);
        show(synergy_icon_more, box.synergy_icon_more);

        static void show(Image image, Picture? picture)
        {
            image.Object.Parent!.Active = picture != null;
            image.Picture = picture;
        }
    }

    /// <summary>What is offered floats in the light.</summary>
    public override void Frame()
    {
        const float reach = 4, swings_a_second = 0.45f, apart = 0.004f;
        float turn = Time.Now * swings_a_second + Object.WorldPosition.X * apart;
        item_Image.Object.Y = picture + reach * MathF.Sin(turn * 2 * MathF.PI);
    }
}
