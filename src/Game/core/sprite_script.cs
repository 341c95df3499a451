using Engine;

namespace Game;

/// <summary>Pictures of one kind, read by number.</summary>
public sealed class sprite_script(IEnumerable<string> pictures)
{
    public readonly Picture[] sprite_img = pictures.Select(Pictures.Find).ToArray();

    /// <param name="pattern">Name of the pictures with {0} for the number, which begins with 0.</param>
    public sprite_script(string pattern, int count) : this(Enumerable.Range(0, count).Select(number => string.Format(pattern, number))) { }
}
