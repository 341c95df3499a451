namespace Game;

/// <summary>An amount of each kind of money.</summary>
public readonly record struct price(int gold = 0, int iron = 0, int gems = 0, int stones = 0)
{
    public static price operator +(price one, price other) =>
        new(one.gold + other.gold, one.iron + other.iron, one.gems + other.gems, one.stones + other.stones);
}
