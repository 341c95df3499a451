namespace Game;

/// <summary>What a weapon, an armour or a pack is worth by tier, class (1 to 5) and level.</summary>
public sealed partial class skin_manager
{
    const int classes = 5;

    /// <summary>By how many upgrades a class lifts a weapon's attack.</summary>
    static readonly int[] class_upgrades = [0, 2, 5, 9, 15];

    // tier: value of classes 1 to 5, and growth with the level
    static readonly Dictionary<string, (int[] values, float growth)> armours = new()
    {
        ["a"] = ([2, 4, 7, 11, 17], 1),
        ["b"] = ([3, 5, 9, 13, 20], 1.1f),
        ["c"] = ([4, 6, 10, 15, 22], 1.2f),
        ["d"] = ([5, 8, 12, 17, 25], 1.3f),
        ["e"] = ([6, 9, 13, 19, 27], 1.4f),
    };

    static readonly Dictionary<string, (int[] values, float growth)> packs = new()
    {
        ["a"] = ([2, 4, 7, 11, 17], 1),
        ["b"] = ([3, 5, 9, 14, 21], 1.2f),
        ["c"] = ([4, 7, 11, 17, 25], 1.4f),
        ["d"] = ([5, 8, 13, 19, 29], 1.6f),
        ["e"] = ([6, 9, 15, 21, 32], 1.7f),
    };

    // ---- answers

    /// <summary>Face number of the hunters that carry the weapon.</summary>
    public static int weap_man_num;

    public static int item_weap_power_origin, item_armo_def_origin, item_pack_hp_origin;

    /// <summary>Attack that the weapon gains with each level.</summary>
    public static float item_weap_power_upgrade_float;

    public int weap_type_icon_num;
    public sprite_script select_item_weap_sprite_script = null!;

    /// <param name="kind_path">"man/pistol" or "man_pistol".</param>
    /// <param name="item_class">0 when only owner and pictures are wanted.</param>
    public void item_weap_sprite_chk(string kind_path, string tier, int item_class)
    {
        int face = hunter_kind.face_of(kind_path.Replace('/', '_'));
        if (face == 0) return;

        hunter_kind kind = hunter_kind.all[face - 1];
        weap_man_num = face;
        weap_type_icon_num = kind.weap_type;
        select_item_weap_sprite_script = pictures.item_weap_sprite_script[face];

        int power = tier switch { "a" => 0, "b" => 1, "c" => 2, "d" => 3, _ => -1 };
        if (power >= 0) item_weap_power_origin_set(kind.weapon_power[power], item_class, kind.weapon_upgrade);
    }

    public void item_weap_power_origin_set(int power, int item_class, float upgrade)
    {
        item_weap_power_upgrade_float = upgrade;
        int lifted = item_class is >= 1 and <= classes ? power + (int)(class_upgrades[item_class - 1] * upgrade) : item_weap_power_origin;
        item_weap_power_origin = (int)(lifted - upgrade);
    }

    public void item_armo_def_chk(string tier, int item_class, int level) => item_armo_def_origin = gear_value(armours, tier, item_class, level);
    public void item_pack_hp_chk(string tier, int item_class, int level) => item_pack_hp_origin = gear_value(packs, tier, item_class, level);

    static int gear_value(Dictionary<string, (int[] values, float growth)> gear, string tier, int item_class, int level)
    {
        if (!gear.TryGetValue(tier, out var worth)) return 1;

        // Rounded to single precision after each step: halves fall where players know them.
        float product = level * worth.growth;
        float grown = product - worth.growth;
        return (item_class is >= 1 and <= classes ? worth.values[item_class - 1] : 1) + (int)MathF.Round(grown, MidpointRounding.ToEven);
    }
}
