namespace Game;

/// <summary>A tile of the street with its houses, behind all else.</summary>
public sealed class street_tile : Visual
{
    public Picture? tile;

    /// <summary>The arena covers all of it, and the first hunter gets out in a street of his own.</summary>
    public static bool is_hidden => battle_mode.now.is_arena || game.tutorial_manager_tutorial_script.tutorial_obj_set.Active;

    public override bool IsEmpty => is_hidden;

    public override void Draw(DrawList list)
    {
        if (tile != null) list.Add(tile, Object.World, Color);
    }
}
