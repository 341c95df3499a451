namespace Game;

/// <summary>A box that stands on a stage. The leader opens it by its name, which also says what is in it.</summary>
public sealed class stage_box : SceneScript
{
    const float mark_height = 150, hop = 16, hops_a_second = 1.4f;
    const float before_all = -2000;                          // the squad likes to stand around a box

    // set by the scene
    public Sprite SpriteRenderer = null!;
    public Collider BoxCollider2D = null!;
    public SceneObject mark = null!;                         // an arrow that points down at what can be opened

    public void show(string what, Picture look)
    {
        Object.Name = what;
        Object.Active = true;
        SpriteRenderer.Picture = look;
        BoxCollider2D.Enabled = true;
    }

    public override void Frame()
    {
        mark.Active = BoxCollider2D.Enabled;
        mark.Position = new(0, mark_height + hop * MathF.Abs(MathF.Sin(MathF.PI * hops_a_second * Time.Now)), before_all);
    }
}
