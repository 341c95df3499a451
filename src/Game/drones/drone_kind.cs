namespace Game;

/// <summary>What the drones of a type have in common.</summary>
/// <param name="cri_rate">Percent.</param>
/// <param name="cri_atk">Percent of the ordinary damage.</param>
/// <param name="weap_type">As the hunters' weapons: 1 plain, 2 fire, 3 ice, 4 electric, 5 explosive.</param>
/// <param name="level_power">Power that each level adds.</param>
/// <param name="power">By class, from 1 to 5.</param>
/// <param name="wait">Seconds between two shots, by class.</param>
/// <param name="light">Colour of its engine.</param>
/// <param name="muzzle">Effect of its shots.</param>
public sealed record drone_kind(string name, float cri_rate, int cri_atk, int weap_type, int level_power, int[] power, float[] wait, Color light, string muzzle = "muzzle_orange")
{
    static readonly int[] strong = [5, 9, 15, 23, 35], weak = [3, 5, 8, 12, 18];

    static readonly Dictionary<string, drone_kind> all = new drone_kind[]
    {
        new("normal", 4, 150, 1, 2, strong, [0.55f, 0.45f, 0.35f, 0.25f, 0.15f], Color.Hex("#6fc4ff")),
        new("double", 3, 200, 1, 1, weak, [0.6f, 0.5f, 0.4f, 0.3f, 0.2f], Color.Hex("#ffc45a")),
        new("multi", 2, 150, 1, 1, weak, [0.8f, 0.7f, 0.6f, 0.5f, 0.4f], Color.Hex("#ff8a8a")),
        new("rocket", 1, 120, 5, 4, [15, 23, 35, 51, 75], [5, 4.5f, 4, 3.5f, 3], Color.Hex("#ffd34a"), "muzzle_rocket"),
        new("roll", 3, 120, 1, 2, strong, [0.7f, 0.6f, 0.5f, 0.4f, 0.3f], Color.Hex("#5ae8d4")),
        new("ice", 2, 150, 3, 2, strong, [0.9f, 0.8f, 0.7f, 0.6f, 0.5f], Color.Hex("#a8f0ff"), "muzzle_blue"),
        new("fire", 2, 150, 2, 2, strong, [0.9f, 0.8f, 0.7f, 0.6f, 0.5f], Color.Hex("#ff9a3c")),
        new("elect", 3, 170, 4, 2, strong, [0.8f, 0.9f, 0.7f, 0.6f, 0.5f], Color.Hex("#c890ff"), "muzzle_blue"),
    }.ToDictionary(kind => kind.name);

    public static readonly string[] names = [.. all.Keys];

    public static drone_kind? find(string name) => all.GetValueOrDefault(name);
}
