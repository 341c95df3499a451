namespace Game;

/// <summary>A box that stands on a stage. The leader opens it by its name, which also says what is in it.</summary>
public sealed class stage_box : SceneScript
{
    // set by the scene
    public Sprite SpriteRenderer = null!;
    public Collider BoxCollider2D = null!;
    public SceneObject mark = null!;                         // over a box that can still be opened

    public void show(string what, Picture look)
    {
        Object.Name = what;
        Object.Active = true;
        SpriteRenderer.Picture = look;
        BoxCollider2D.Enabled = true;
    }

    public override void Frame() => mark.Active = BoxCollider2D.Enabled;
}
