using Engine;

namespace Game;

/// <summary>Drops pickups on the battlefield.</summary>
public sealed class item_manager : SceneScript
{
    public static item_manager item_manager_sington = null!;

    public override void Created() => item_manager_sington = this;

    public void item_drop(string what, float pos_x, float pos_y, float pos_z) { }
    public void item_drop_many(string what, float pos_x, float pos_y, float pos_z) { }

    public IEnumerator<Wait> item_ground_set_corou(string what)
    {
        yield break;
    }
}
