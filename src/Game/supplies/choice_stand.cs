namespace Game;

/// <summary>A choice box on the street. Its panel tells what is in it.</summary>
public sealed class choice_stand : SceneScript
{
    // set by the layout
    public Sprite box_SpriteRenderer = null!, cost_SpriteRenderer = null!;
    public SceneObject cost_obj = null!;
    public Particles taken_ParticleSystem = null!;
    public choice_panel panel = null!;
    public Collider BoxCollider2D = null!;

    const float jolt = 9;                                    // a lid that flies open shakes its box
    public const float panel_y = 64;
    const float over_heads = 90;

    Vector3 last_place;
    float stretch, stretch_speed, lift;

    public bool is_taken { get; private set; }

    /// <summary>How fast the panel grows.</summary>
    public float grow_rate;

    /// <summary>Puts the box where all others are, with nothing to be seen of what it holds.</summary>
    public void close(choice_box box, bool shown)
    {
        empty();
        is_taken = false;
        Object.Position = default;
        Object.Active = shown;
        last_place = Object.WorldPosition;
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

    /// <summary>Only the box stays, with its lid open.</summary>
    public void take()
    {
        empty();
        is_taken = true;
        bool was_lvup = box_SpriteRenderer.Picture == pictures.lvup_box_SpriteRenderer;
        box_SpriteRenderer.Picture = was_lvup ? pictures.lvup_box_open_SpriteRenderer : pictures.supply_box_open_SpriteRenderer;
        taken_ParticleSystem.Play();
        stretch_speed = jolt;
    }

    void empty()
    {
        lift = 0;
        BoxCollider2D.Enabled = false;
        panel.scale = 0;
        panel.text.Active = cost_obj.Active = false;
    }

    /// <summary>The box leans into its way, grows long in a jump, and quivers when it comes down.</summary>
    public override void Frame()
    {
        const float spring = 420, damping = 13, stretch_a_unit = 0.03f, lean_a_unit = 1.6f, most_lean = 16, lift_rate = 9;
        if (Time.Delta == 0) return;

        Vector3 moved = Object.WorldPosition - last_place;
        last_place = Object.WorldPosition;
        stretch_speed += ((MathF.Abs(moved.Y) * stretch_a_unit - stretch) * spring - stretch_speed * damping) * Time.Delta;
        stretch = Math.Clamp(stretch + stretch_speed * Time.Delta, -0.3f, 0.4f);
        box_SpriteRenderer.Object.Scale = new(1 - stretch * 0.6f, 1 + stretch, 1);
        box_SpriteRenderer.Object.Rotation = Math.Clamp(-moved.X * lean_a_unit, -most_lean, most_lean);

        // The panel of the box that can be opened rises, so that one sees which it is, and the leader below.
        lift = Ease.Toward(lift, ui.box_open_select_obj == Object ? over_heads : 0, lift_rate * Time.Delta);
        panel.Object.Y = panel_y + lift;
    }
}
