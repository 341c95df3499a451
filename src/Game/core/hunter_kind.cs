namespace Game;

/// <summary>What a hunter of one of the 24 kinds is worth without gear, and what the weapons of the kind are worth.</summary>
/// <param name="skeleton">Number of the skeleton set that holds the kind.</param>
/// <param name="man_type">1 man, 2 woman, 3 robot, 4 animal.</param>
/// <param name="weap_type">1 normal, 2 flame, 3 ice, 4 electric, 5 explosive, 6 normal at close range.</param>
/// <param name="cri_power">Percent of an ordinary hit.</param>
/// <param name="muzzle">From the hunter to the firing point; none: that of the kind looked up before.</param>
/// <param name="shot_wait">Seconds between two volleys.</param>
/// <param name="perks">Which way the kind grows with its level, see <see cref="level_perks"/>.</param>
/// <param name="weapon_upgrade">Attack that a weapon gains with each level.</param>
/// <param name="weapon_power">Attack of the weapon tiers a to d.</param>
public sealed record hunter_kind(string name, int skeleton, int man_type, int weap_type, int power, int def, int cri_rate, int cri_power, float push_power,
    int headshot, int hp_max, Vector3? muzzle, int muzzle_height, float shot_wait, int avoid_rate, char perks, float weapon_upgrade, int[] weapon_power)
{
    /// <summary>In the order of their face numbers, which begin with 1.</summary>
    public static readonly IReadOnlyList<hunter_kind> all =
    [
        new("man_pistol",          0, 1, 1, 4,  3, 5,  150, 1,    2, 60,  new(55, 0, 0),  80, 0.5f,  10, 'C', 1.7f, [4, 9, 14, 19]),
        new("girl_uzi",            0, 2, 1, 3,  2, 2,  120, 1,    1, 50,  new(55, 0, 0),  80, 1.0f,  15, 'D', 1.4f, [3, 7, 11, 16]),
        new("man_machinegun",      1, 1, 1, 4,  3, 1,  120, 3,    0, 80,  new(68, 0, 0),  40, 0.25f, 3,  'B', 1.7f, [4, 9, 14, 19]),
        new("man_axe",             1, 1, 6, 10, 4, 1,  120, 2,    1, 90,  null,           50, 2.0f,  2,  'E', 2.5f, [10, 18, 25, 32]),
        new("girl_shotgun",        1, 2, 1, 5,  2, 3,  150, 10,   0, 60,  new(60, 0, 0),  60, 1.5f,  5,  'A', 2.0f, [5, 11, 17, 23]),
        new("girl_heal",           1, 2, 1, 3,  2, 1,  120, 1,    1, 50,  new(55, 15, 0), 60, 0.7f,  5,  'B', 1.4f, [3, 7, 11, 16]),
        new("man_roket",           1, 1, 5, 17, 3, 1,  120, 2.5f, 0, 90,  new(60, 0, 0),  80, 4.0f,  1,  'C', 3.2f, [17, 27, 36, 46]),
        new("robot_submachinegun", 1, 3, 1, 4,  3, 5,  150, 1,    1, 80,  new(75, 0, 0),  70, 0.6f,  5,  'E', 1.7f, [4, 9, 14, 19]),
        new("robot_micro",         2, 3, 1, 5,  3, 5,  120, 1,    0, 100, new(80, 0, 0),  80, 0.3f,  1,  'D', 2.0f, [5, 11, 17, 23]),
        new("man_flame",           2, 1, 2, 2,  2, 1,  100, 1,    0, 60,  new(68, 0, 0),  40, 1.0f,  2,  'E', 1.0f, [2, 5, 8, 11]),
        new("animal_laser",        2, 4, 4, 2,  1, 1,  100, 1,    0, 40,  new(70, 0, -1), 80, 1.0f,  20, 'E', 1.0f, [2, 5, 8, 11]),
        new("girl_sniper",         2, 2, 1, 12, 1, 10, 200, 10,   4, 50,  new(80, 0, 0),  60, 1.5f,  10, 'B', 2.8f, [12, 20, 29, 37]),
        new("girl_police",         2, 2, 1, 4,  3, 3,  150, 1,    1, 60,  new(80, 0, -1), 70, 0.7f,  5,  'A', 1.7f, [4, 9, 14, 19]),
        new("man_firegun",         2, 1, 2, 5,  2, 1,  150, 2,    0, 70,  new(70, 0, -1), 60, 0.8f,  3,  'D', 2.0f, [5, 11, 17, 23]),
        new("girl_icegun",         3, 2, 3, 5,  2, 1,  150, 1,    0, 50,  new(70, 0, -1), 60, 0.8f,  5,  'D', 2.0f, [5, 11, 17, 23]),
        new("man_doctor",          3, 1, 4, 5,  1, 2,  150, 1,    0, 50,  new(70, 0, -1), 60, 1.5f,  5,  'D', 2.0f, [5, 11, 17, 23]),
        new("girl_archer",         3, 2, 1, 7,  2, 7,  200, 1,    2, 50,  new(70, 0, -1), 60, 0.7f,  7,  'E', 2.0f, [5, 11, 17, 23]),
        new("man_bomb",            3, 1, 5, 12, 2, 1,  150, 1,    0, 60,  new(70, 0, -1), 60, 2.5f,  2,  'C', 3.0f, [12, 21, 30, 39]),
        new("robot_circle",        3, 3, 3, 4,  2, 1,  150, 1,    0, 80,  new(70, 0, -1), 60, 1.0f,  2,  'E', 1.7f, [4, 9, 14, 19]),
        new("girl_assasin",        3, 2, 1, 4,  2, 7,  200, 1,    2, 50,  new(70, 0, -1), 60, 0.5f,  10, 'E', 1.7f, [4, 9, 14, 19]),
        new("man_baseball",        0, 1, 6, 10, 3, 2,  150, 5,    1, 90,  new(55, 0, 0),  80, 1.5f,  4,  'E', 2.5f, [10, 18, 25, 32]),
        new("girl_plasma",         4, 2, 4, 4,  2, 2,  120, 5,    0, 60,  new(55, 0, 0),  60, 1.7f,  2,  'C', 1.7f, [4, 9, 14, 19]),
        new("robot_bigdog",        4, 3, 4, 4,  2, 2,  150, 5,    0, 70,  new(55, 0, 0),  50, 1.0f,  3,  'E', 1.7f, [4, 9, 14, 19]),
        new("robot_redbull",       4, 3, 2, 7,  3, 1,  120, 5,    0, 90,  new(55, 0, 0),  50, 1.0f,  2,  'E', 2.0f, [5, 11, 17, 23]),
    ];

    static readonly Dictionary<string, int> faces = all.Select((kind, place) => (kind.name, face: place + 1)).ToDictionary(kind => kind.name, kind => kind.face);

    /// <summary>1 to 24, or 0 for a name that is no kind.</summary>
    public static int face_of(string name) => faces.GetValueOrDefault(name);

    /// <summary>The kind's weapon: "pistol" of "man_pistol".</summary>
    public string weapon_word => name[(name.IndexOf('_') + 1)..];
}
