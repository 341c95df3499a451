namespace Game;

/// <summary>
/// Marks on the ground fade where the houses begin, as if these stood on them. One is drawn before all marks and one,
/// which knows the <see cref="first"/>, after them. So the street is drawn in one piece, and a frame changes its texture only once.
/// </summary>
public sealed class house_front : Visual
{
    const float fades = 415, houses_begin = 497, far_away = 1_000_000;

    public house_front? first;
    int marks_begin;

    public override bool IsEmpty => street_tile.is_hidden;

    public override void Draw(DrawList list)
    {
        if (first == null)
        {
            marks_begin = list.Count;
            list.PushClip(Object.World, -far_away, -far_away, far_away, houses_begin);      // ends those that are turned
            return;
        }
        list.FadeUpward(first.marks_begin, Object.World, fades, houses_begin);
        list.PopClip();
    }
}
