namespace Game;

/// <summary>A kind of supply that a run can stack up to five times.</summary>
/// <param name="number">Also that of its picture and of its text.</param>
/// <param name="per_level">What each level adds to the bonus.</param>
public sealed record supply_kind(int number, string name, int per_level)
{
    public const int highest_level = 5, last_number = 24;

    /// <summary>In the order in which they are offered.</summary>
    public static readonly IReadOnlyList<supply_kind> all =
    [
        new(1, "supply_1_atk", 10),
        new(2, "supply_2_movespeed", 5),
        new(3, "supply_3_dash", 1),
        new(4, "supply_4_hp", 10),
        new(5, "supply_5_criatk", 20),
        new(6, "supply_6_heal", 1),
        new(7, "supply_7_atkspeed", 5),
        new(8, "supply_8_bulletspeed", 1),
        new(9, "supply_9_def", 10),
        new(10, "supply_10_magicitem", 1),
        new(11, "supply_11_avoid", 3),
        new(12, "supply_12_crirate", 3),
        new(13, "supply_13_cross", 5),
        new(14, "supply_14_fireatk", 20),
        new(15, "supply_15_iceatk", 20),
        new(16, "supply_16_elecatk", 20),
        new(17, "supply_17_cri", 1),
        new(18, "supply_18_bomb", 20),
        new(19, "supply_19_healauto", 1),
        new(20, "supply_20_exp", 5),
        new(24, "supply_24_robot", 10),
    ];

    public static supply_kind? find(string name) => all.FirstOrDefault(kind => kind.name == name);

    /// <summary>The supply that wakes the synergy of a hunter kind; "" for a name that is no kind.</summary>
    public static string of_synergy(string hunter)
    {
        int number = number_of(hunter_kind.face_of(hunter));
        return all.FirstOrDefault(kind => kind.number == number)?.name ?? "";
    }

    /// <summary>Each hunter kind has the supply of its own face number, but three share that of an earlier kind.</summary>
    public static int number_of(int face) => face switch
    {
        21 => 7,
        22 => 13,
        23 => 16,
        _ => face,
    };
}
