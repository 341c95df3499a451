namespace Game;

/// <summary>
/// Marks on the ground end where the houses begin, as if these stood on them. One is drawn before all marks and one,
/// which <see cref="ends"/>, after them. So the street is drawn in one piece, and a frame changes its texture only once.
/// </summary>
public sealed class house_front : Visual
{
    const float houses_begin = 497, far_away = 1_000_000;

    public bool ends;

    public override bool IsEmpty => street_tile.is_hidden;

    public override void Draw(DrawList list)
    {
        if (ends) list.PopClip();
        else list.PushClip(Object.World, -far_away, -far_away, far_away, houses_begin);
    }
}
