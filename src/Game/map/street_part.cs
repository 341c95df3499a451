namespace Game;

/// <summary>A stretch of a tile of the street, from one height to another: marks on the ground lie between road and houses.</summary>
public sealed class street_part : Visual
{
    const float houses_begin = 497;

    /// <summary>Behind everybody, before all marks on the ground.</summary>
    public const float houses_depth = 1500;

    public Picture? tile;
    public bool is_houses;

    /// <summary>The arena covers all of it, and the first hunter gets out in a street of his own.</summary>
    public override bool IsEmpty => battle_mode.now.is_arena || game.tutorial_manager_tutorial_script.tutorial_obj_set.Active;

    public override void Draw(DrawList list)
    {
        if (tile == null) return;

        float top = tile.Bottom + tile.Height;
        (float low, float high) = is_houses ? (houses_begin, top) : (tile.Bottom, houses_begin);
        list.AddStrip(tile, Object.World, Color.Premultiplied(), low, high);
    }
}
