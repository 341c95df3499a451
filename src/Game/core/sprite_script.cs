using Engine;

namespace Game;

/// <summary>Pictures of one kind, read by number.</summary>
public sealed class sprite_script(string pictures, int count)
{
    public readonly Picture[] sprite_img = Enumerable.Range(0, count).Select(number => Pictures.Find($"{pictures}/{number}")).ToArray();
}
