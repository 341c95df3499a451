/*
 * Holds three rows of on/off switches, one place per hunter kind, and gives the places named
 * properties. The properties return references, so reading or assigning one works directly on the
 * array. Writers reach the same places by number: synergy_set and item_sp_option_set look the kind
 * up with hunter_kind.face_of, so each fixed index here has to equal that kind's face number. The
 * arrays are static, so they belong to no single supply_script object. item_special_chk clears and
 * refills the two item rows but leaves the synergy row as it is.
 */
namespace Game;

/// <summary>The switches that shots, hunters and monsters ask for, kept by face number.</summary>
public sealed partial class supply_script
{
    /// <summary>
    /// One place more than there are kinds, since the properties count from 1 and leave place 0
    /// alone. The order matters: static fields are set in the order they are written, and the later
    /// two take their length from synergy, which would still be null if it came after them.
    /// </summary>
    static readonly bool[] synergy = new bool[hunter_kind.all.Count + 1], item_synergy = new bool[synergy.Length], item_a = new bool[synergy.Length];

    // The kind's synergy works in this battle.
    public static ref bool synergy_man_pistol_bool => ref synergy[1];
    /// <summary>
    /// Alone this gives the healing ground five pulses; it grows and gives seven only when
    /// girl_uzi_item_synergy_bool is on as well.
    /// </summary>
    public static ref bool synergy_girl_uzi_bool => ref synergy[2];
    public static ref bool synergy_man_machinegun_bool => ref synergy[3];
    /// <summary>
    /// Tells only that the synergy is on; synergy_start keeps the hunter it belongs to in
    /// synergy_man_axe_hunter_script.
    /// </summary>
    public static ref bool synergy_man_axe_bool => ref synergy[4];
    public static ref bool synergy_girl_shotgun_bool => ref synergy[5];
    public static ref bool synergy_girl_heal_bool => ref synergy[6];
    public static ref bool synergy_man_roket_bool => ref synergy[7];
    /// <summary>
    /// A guest's turrets do not write this switch: synergy_man_chk starts them directly once the
    /// leader has a synergy of its own.
    /// </summary>
    public static ref bool synergy_robot_submachinegun_bool => ref synergy[8];
    public static ref bool synergy_robot_micro_bool => ref synergy[9];
    public static ref bool synergy_man_flame_bool => ref synergy[10];
    public static ref bool synergy_animal_laser_bool => ref synergy[11];
    public static ref bool synergy_girl_sniper_bool => ref synergy[12];
    public static ref bool synergy_girl_police_bool => ref synergy[13];
    public static ref bool synergy_man_firegun_bool => ref synergy[14];
    public static ref bool synergy_girl_icegun_bool => ref synergy[15];
    public static ref bool synergy_man_doctor_bool => ref synergy[16];
    public static ref bool synergy_girl_archer_bool => ref synergy[17];
    public static ref bool synergy_man_bomb_bool => ref synergy[18];
    /// <summary>
    /// The protect circle does not wait for this switch: synergy_man_chk starts it before it looks
    /// at the hunter's level and supply.
    /// </summary>
    public static ref bool synergy_robot_circle_bool => ref synergy[19];
    public static ref bool synergy_girl_assasin_bool => ref synergy[20];
    public static ref bool synergy_man_baseball_bool => ref synergy[21];
    public static ref bool synergy_girl_plasma_bool => ref synergy[22];
    public static ref bool synergy_robot_bigdog_bool => ref synergy[23];
    public static ref bool synergy_robot_redbull_bool => ref synergy[24];

    // A weapon of the highest class strengthens the kind's synergy.
    public static ref bool man_pistol_item_synergy_bool => ref item_synergy[1];
    public static ref bool girl_uzi_item_synergy_bool => ref item_synergy[2];
    public static ref bool man_machinegun_item_synergy_bool => ref item_synergy[3];
    public static ref bool man_axe_item_synergy_bool => ref item_synergy[4];
    public static ref bool girl_shotgun_item_synergy_bool => ref item_synergy[5];
    public static ref bool girl_heal_item_synergy_bool => ref item_synergy[6];
    public static ref bool man_roket_item_synergy_bool => ref item_synergy[7];
    public static ref bool robot_submachinegun_item_synergy_bool => ref item_synergy[8];
    public static ref bool robot_micro_item_synergy_bool => ref item_synergy[9];
    public static ref bool man_flame_item_synergy_bool => ref item_synergy[10];
    public static ref bool animal_laser_item_synergy_bool => ref item_synergy[11];
    public static ref bool girl_sniper_item_synergy_bool => ref item_synergy[12];
    public static ref bool girl_police_item_synergy_bool => ref item_synergy[13];
    /// <summary>
    /// Read anew at each volley of fire_roll_start_corou, so a change of weapon counts from the
    /// next volley on.
    /// </summary>
    public static ref bool man_firegun_item_synergy_bool => ref item_synergy[14];
    public static ref bool girl_icegun_item_synergy_bool => ref item_synergy[15];
    /// <summary>
    /// Read at each shot that shock_beam_corou lets through, where it adds the two side beams.
    /// </summary>
    public static ref bool man_doctor_item_synergy_bool => ref item_synergy[16];
    public static ref bool girl_archer_item_synergy_bool => ref item_synergy[17];
    public static ref bool man_bomb_item_synergy_bool => ref item_synergy[18];
    public static ref bool robot_circle_item_synergy_bool => ref item_synergy[19];
    public static ref bool girl_assasin_item_synergy_bool => ref item_synergy[20];
    public static ref bool man_baseball_item_synergy_bool => ref item_synergy[21];
    public static ref bool girl_plasma_item_synergy_bool => ref item_synergy[22];
    public static ref bool robot_bigdog_item_synergy_bool => ref item_synergy[23];
    public static ref bool robot_redbull_item_synergy_bool => ref item_synergy[24];

    // A weapon of the highest class strengthens the kind's attack.
    public static ref bool man_pistol_item_a_bool => ref item_a[1];
    /// <summary>
    /// Set by the special "atk", the sixth part of an item's options: "0/b12/d20/a5/c7/atk" splits
    /// into six parts and part 5 is "atk". An item has one such place, so it strengthens either the
    /// attack or the synergy; a hunter needs both items for both.
    /// </summary>
    public static ref bool girl_uzi_item_a_bool => ref item_a[2];
    public static ref bool man_machinegun_item_a_bool => ref item_a[3];
    public static ref bool man_axe_item_a_bool => ref item_a[4];
    public static ref bool girl_shotgun_item_a_bool => ref item_a[5];
    public static ref bool girl_heal_item_a_bool => ref item_a[6];
    public static ref bool man_roket_item_a_bool => ref item_a[7];
    public static ref bool robot_submachinegun_item_a_bool => ref item_a[8];
    public static ref bool robot_micro_item_a_bool => ref item_a[9];
    public static ref bool man_flame_item_a_bool => ref item_a[10];
    public static ref bool animal_laser_item_a_bool => ref item_a[11];
    public static ref bool girl_sniper_item_a_bool => ref item_a[12];
    public static ref bool girl_police_item_a_bool => ref item_a[13];
    public static ref bool man_firegun_item_a_bool => ref item_a[14];
    public static ref bool girl_icegun_item_a_bool => ref item_a[15];
    public static ref bool man_doctor_item_a_bool => ref item_a[16];
    public static ref bool girl_archer_item_a_bool => ref item_a[17];
    public static ref bool man_bomb_item_a_bool => ref item_a[18];
    public static ref bool robot_circle_item_a_bool => ref item_a[19];
    public static ref bool girl_assasin_item_a_bool => ref item_a[20];
    public static ref bool man_baseball_item_a_bool => ref item_a[21];
    public static ref bool girl_plasma_item_a_bool => ref item_a[22];
    public static ref bool robot_bigdog_item_a_bool => ref item_a[23];
    /// <summary>
    /// The highest index in use: the arrays need at least 25 places, so with fewer than 24 kinds in
    /// hunter_kind.all this access would throw.
    /// </summary>
    public static ref bool robot_redbull_item_a_bool => ref item_a[24];

    /// <summary>Switches the synergy of a kind for all shots of that kind.</summary>
    public static void synergy_set(string kind, bool on) => synergy[hunter_kind.face_of(kind)] = on;
}
