using Engine;

namespace Game;

/// <summary>An obstacle on the street. It stops shots, and breaks when it has taken enough of them.</summary>
public sealed class wall_hit_script : SceneScript
{
    const int unbreakable = 100;

    /// <summary>Hits it stands; from 100 on it never breaks.</summary>
    public int wall_destroy_int = unbreakable;
    public int wall_destroy_chk_int;
    public bool destroy_bool;

    public Sprite this_SpriteRenderer = null!;               // set by the scene
    public Collider this_BoxCollider2D = null!;

    public void reset_obj() { }
    public void reset_obj_bonus_wall() { }
}
