namespace Game;

/// <summary>A drone is put together from body, gun and centre; each set has two looks, the second for the two best classes.</summary>
public sealed class drone_pictures(string type)
{
    public readonly sprite_script icon = layer(type, "icon"), body = layer(type, "body"), gun = layer(type, "gun"), center = layer(type, "center");

    static sprite_script layer(string type, string part) => new(["empty", $"icons/drone_{type}/{part}_1", $"icons/drone_{type}/{part}_2"]);
}
