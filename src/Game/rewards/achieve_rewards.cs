namespace Game;

/// <summary>The reward keys of the 58 achievements: what grants one, and what a map cell that holds one is called.</summary>
public static class achieve_rewards
{
    static readonly string[] keys =
    [
        "",
        "friend_man_axe", "friend_robot_submachinegun", "friend_girl_archer", "friend_girl_sniper", "friend_man_doctor",               // 1
        "friend_robot_micro", "friend_girl_assasin", "friend_man_firegun", "friend_animal_laser", "friend_man_bomb",
        "supply_1", "magnet", "supply_2", "auto", "supply_3",                                                                          // 11
        "friend_girl_icegun", "friend_man_baseball", "friend_girl_heal", "friend_man_machinegun", "friend_robot_circle",
        "friend_man_flame", "team_lv_22", "team_lv_23", "team_lv_24", "inven_1_25",                                                    // 21
        "inven_2_26", "inven_3_27", "inven_4_28", "storage_1_29", "storage_2_30",
        "storage_3_31", "storage_4_32", "gold_plus_1", "iron_plus_1", "dna_plus_1",                                                    // 31
        "map_call_chk", "item_upgrade_1", "drone_upgrade_1", "item_upgrade_2", "drone_upgrade_2",
        "item_broken_1", "drone_broken_1", "item_sell_1", "drone_sell_1", "team_lv_60",                                                // 41
        "team_lv_20", "team_lv_40", "team_lv_70", "team_lv_80", "friend_girl_police",
        "friend_girl_plasma", "friend_robot_bigdog", "inven_5_53", "storage_5_54", "drone_power_1",                                    // 51
        "re_call", "team_lv_90", "friend_robot_redbull",
    ];

    public static readonly int count = keys.Length - 1;

    /// <summary>The achievement that a key grants, 0 for none. Two go by what earns them as well.</summary>
    public static int number_of(string reward_key) => reward_key switch
    {
        "gate_open" => 9,
        "boss_kill" => 10,
        _ => Math.Max(0, Array.IndexOf(keys, reward_key)),
    };

    /// <summary>What the grant popup shows for it: the hunter that joins, or the achievement itself.</summary>
    public static string popup_of(int number) => is_hunter(keys[number]) ? keys[number] : $"achieve_{number}";

    public static bool is_hunter(string reward_key) => reward_key.StartsWith("friend_", StringComparison.Ordinal);
}
