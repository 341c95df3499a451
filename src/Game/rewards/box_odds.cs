namespace Game;

/// <summary>How many of a thousand boxes hold each class. The draw and the odds on the popup both go by it.</summary>
/// <param name="shares">From class 5 down to class 1; together 1000.</param>
public sealed class box_odds(params int[] shares)
{
    const int whole = 1000;

    /// <summary>The class of one box, from 1 to 5.</summary>
    public int draw()
    {
        int drawn = Rng.Range(0, whole), item_class = shares.Length;
        foreach (int share in shares)
        {
            drawn -= share;
            if (drawn < 0) return item_class;

            item_class--;
        }
        return 1;
    }

    /// <summary>The classes that can come, the best first, with their percent.</summary>
    public IEnumerable<(int item_class, float percent)> chances =>
        shares.Select((share, place) => (shares.Length - place, share * 100f / whole)).Where(static chance => chance.Item2 > 0);
}
