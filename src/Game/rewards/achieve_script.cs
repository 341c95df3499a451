namespace Game;

/// <summary>The permanent and the daily achievements with what they unlock.</summary>
public sealed partial class achieve_script : screen_script
{
    const int stage_goal = 1000, boss_goal = 15, gate_goal = 10;
    const int bag_step = 6;                                  // slots that an achievement adds

    // ---- what the achievements give; worked out from the won ones and never stored

    /// <summary>Slots that the bag and the storage have gained.</summary>
    public static int achieve_inven_plus, achieve_storage_plus;

    /// <summary>1 for more gold, iron or DNA from map cells and boxes.</summary>
    public static int map_gold_plus_int, map_iron_plus_int, map_dna_plus_int;

    /// <summary>Steps of 5 percent: off the price of a level, or on top of what selling and dismantling bring.</summary>
    public static int item_upgrade_int, drone_upgrade_int, item_broken_bonus_int, drone_broken_bonus_int, item_sell_bonus_int, drone_sell_bonus_int;

    /// <summary>1 for a longer dash.</summary>
    public static int dash_upgrade_int;

    /// <summary>Power points that a run begins with, and rerolls of choice boxes on each map.</summary>
    public static int start_power_point, re_call_total;

    /// <summary>Percent: off every skill's cooldown, on the drones' power, on the attack against bosses.</summary>
    public static int skill_colltime_minus, drone_power_plus, boss_atk_plus;

    /// <summary>Pickups come by themselves after a battle; buttons of the map; battles that play themselves.</summary>
    public static bool magnet_bool, hunter_map_now_btn_bool, force_call_btn_bool, rader_btn_bool, auto_play_btn_show_bool;

    /// <summary>Auto-play is new: the map points to its switch once, and clears this.</summary>
    public static bool auto_map_select_particle_show_bool;

    // ---- the record

    /// <summary>The won achievements, each as "ok", its number and "_".</summary>
    public string achieve_string = "";

    public static int achieve_stage_clear, achieve_boss_kill, achieve_gate_open;
    public static int achieve_item_sell, achieve_drone_sell, achieve_item_broken, achieve_drone_broken;
    public readonly int item_sell_max = 500, drone_sell_max = 100, item_broken_max = 500, drone_broken_max = 100;

    /// <summary>The record has just been read from the save.</summary>
    public void achieve_load()
    {
        auto_map_select_particle_show_bool = false;
        achieve_stage_clear = Math.Min(achieve_stage_clear, stage_goal);
        achieve_boss_kill = Math.Min(achieve_boss_kill, boss_goal);
        achieve_gate_open = Math.Min(achieve_gate_open, gate_goal);
        sales_cap();
        achieve_up_chk();
    }

    public void achieve_save()
    {
        game.store("ACHIEVE_STRING", "ACHIEVE_STAGE", "ACHIEVE_BOSS_KILL", "ACHIEVE_GATE_OPEN");
        game.store("ACHIEVE_ITEM_SELL", "ACHIEVE_DRONE_SELL", "ACHIEVE_ITEM_BROKEN", "ACHIEVE_DRONE_BROKEN");
        game.flush();
    }

    static string token(int number) => $"ok{number}_";
    public bool won(int number) => achieve_string.Contains(token(number));

    /// <summary>How many are won. Foreign text from outside counts as it stands.</summary>
    int won_count => achieve_string.Count(static sign => sign == '_');

    /// <summary>Works out from the won achievements what the player has.</summary>
    public void achieve_up_chk()
    {
        supply_script.supply_max_int = won(15) ? 8 : won(13) ? 7 : won(11) ? 6 : 5;
        supply_script.hunter_max_level = won(24) ? 9 : won(23) ? 8 : won(22) ? 7 : 6;
        achieve_inven_plus = bag_step * won_of(25, 26, 27, 28, 53);
        achieve_storage_plus = bag_step * won_of(29, 30, 31, 32, 54);
        (map_gold_plus_int, map_iron_plus_int, map_dna_plus_int) = (won_of(33), won_of(34), won_of(35));
        (item_upgrade_int, drone_upgrade_int) = (won_of(37, 39), won_of(38, 40));
        (item_broken_bonus_int, drone_broken_bonus_int, item_sell_bonus_int, drone_sell_bonus_int) = (won_of(41), won_of(42), won_of(43), won_of(44));
        dash_upgrade_int = won_of(45);
        start_power_point = won_of(48);
        re_call_total = won_of(56);
        (skill_colltime_minus, drone_power_plus, boss_atk_plus) = (10 * won_of(49), 10 * won_of(55), 10 * won_of(57));
        (magnet_bool, auto_play_btn_show_bool) = (won(12), won(14));
        (hunter_map_now_btn_bool, force_call_btn_bool, rader_btn_bool) = (won(36), won(46), won(47));
        done_marks_set();

        game.inven_manager_inven_script.inven_max_set();
        game.storage_manager_storage_script.storage_max_set();
    }

    int won_of(params ReadOnlySpan<int> numbers)
    {
        int count = 0;
        foreach (int number in numbers)
            if (won(number)) count++;
        return count;
    }
}
