namespace Game;

/// <summary>A choice box on the street. Its panel tells what is in it.</summary>
public sealed class choice_stand : SceneScript
{
    // set by the layout
    public Sprite box_SpriteRenderer = null!, cost_SpriteRenderer = null!;
    public SceneObject cost_obj = null!;
    public choice_panel panel = null!;
    public Collider BoxCollider2D = null!;

    /// <summary>How fast the panel grows.</summary>
    public float grow_rate;

    /// <summary>Puts the box where all others are, with nothing to be seen of what it holds.</summary>
    public void close(choice_box box, bool shown)
    {
        take();
        Object.Position = default;
        Object.Active = shown;
        box_SpriteRenderer.Picture = box.box_picture;
    }

    public void fill(choice_box box)
    {
        box_SpriteRenderer.Picture = box.box_picture;
        panel.fill(box);
        cost_SpriteRenderer.Picture = pictures.num_yellow_sprite_script.sprite_img[box.cost];
        cost_obj.Active = !box.is_free;
    }

    public void grow(float size, float rate) => panel.scale = Ease.Toward(panel.scale, size, rate * Time.Delta);

    public void open()
    {
        panel.scale = choice_panel.full;
        BoxCollider2D.Enabled = true;
    }

    /// <summary>Only the empty box stays.</summary>
    public void take()
    {
        BoxCollider2D.Enabled = false;
        panel.scale = 0;
        panel.text.Active = cost_obj.Active = false;
    }
}
