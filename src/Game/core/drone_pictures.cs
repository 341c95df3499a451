namespace Game;

/// <summary>A drone is put together from body, gun and centre; each set goes by the drone's class, 1 to 5.</summary>
public sealed class drone_pictures(string type)
{
    public readonly sprite_script icon = layer(type, "icon"), body = layer(type, "body"), gun = layer(type, "gun"), center = layer(type, "center");

    // The two best classes share the second look.
    static sprite_script layer(string type, string part) => new(new[] { 1, 1, 1, 1, 2, 2 }.Select(look => $"icons/drone_{type}/{part}_{look}"));
}
