namespace Game;

/// <summary>The upper part of a street's tile once more, so that marks on the ground end where the houses begin.</summary>
public sealed class houses_front : Visual
{
    const float street_end = 497;

    /// <summary>Behind everybody, before all marks on the ground.</summary>
    public const float depth = 1500;

    public override bool IsEmpty => ranking_dungeon_script.ranking_battle_bool;

    public override void Draw(DrawList list)
    {
        if (Object.Parent?.Get<Sprite>()?.Picture is not { } tile) return;

        float top = tile.Bottom + tile.Height, share = (top - street_end) / tile.Height;
        list.Add(tile, Object.World, Color.Premultiplied(), tile.Left, street_end, tile.Left + tile.Width, top,
            tile.U0, tile.V0, tile.U1, tile.V0 + (tile.V1 - tile.V0) * share);
    }
}
