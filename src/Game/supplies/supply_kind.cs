namespace Game;

/// <summary>A kind of supply that a run can stack up to five times.</summary>
/// <param name="number">Also that of its picture and of its text.</param>
/// <param name="per_level">What each level adds to the bonus.</param>
/// <param name="bonus">Key of the text that names it.</param>
public sealed record supply_kind(int number, string name, int per_level, string bonus)
{
    public const int highest_level = 5, last_number = 24;

    /// <summary>In the order in which they are offered.</summary>
    public static readonly IReadOnlyList<supply_kind> all =
    [
        new(1, "supply_1_atk", 10, "string_atk_increase"),
        new(2, "supply_2_movespeed", 5, "string_move_speed"),
        new(3, "supply_3_dash", 1, "string_dash_time"),
        new(4, "supply_4_hp", 10, "string_hp_increase"),
        new(5, "supply_5_criatk", 20, "string_cri_atk_increase"),
        new(6, "supply_6_heal", 1, "string_heal"),
        new(7, "supply_7_atkspeed", 5, "string_atk_speed_increase"),
        new(8, "supply_8_bulletspeed", 1, "string_bullet_spd_range"),
        new(9, "supply_9_def", 10, "string_def_increase"),
        new(10, "supply_10_magicitem", 1, "string_magic_item"),
        new(11, "supply_11_avoid", 3, "string_avoid_rate_increase"),
        new(12, "supply_12_crirate", 3, "string_cri_rate_increase"),
        new(13, "supply_13_cross", 5, "string_hp"),
        new(14, "supply_14_fireatk", 20, "string_fire_atk"),
        new(15, "supply_15_iceatk", 20, "string_ice_atk"),
        new(16, "supply_16_elecatk", 20, "string_elec_atk"),
        new(17, "supply_17_cri", 1, "string_cri_rate"),
        new(18, "supply_18_bomb", 20, "string_bomb_atk"),
        new(19, "supply_19_healauto", 1, "string_heal_every_sec"),
        new(20, "supply_20_exp", 5, "string_exp"),
        new(24, "supply_24_robot", 10, "string_robot_all"),
    ];

    public static supply_kind? find(string name) => all.FirstOrDefault(kind => kind.name == name);

    public static supply_kind? find(int number) => all.FirstOrDefault(kind => kind.number == number);

    /// <summary>The supply that wakes the synergy of a hunter kind; "" for a name that is no kind.</summary>
    public static string of_synergy(string hunter) => find(number_of(hunter_kind.face_of(hunter)))?.name ?? "";

    /// <summary>Each hunter kind has the supply of its own face number, but three share that of an earlier kind.</summary>
    public static int number_of(int face) => face switch
    {
        21 => 7,
        22 => 13,
        23 => 16,
        _ => face,
    };
}
