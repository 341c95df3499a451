/*
 * Decides when an achievement has been earned and hands its reward key to achieve_active, which
 * grants and saves it. Reports enter through achieve_chk, which passes them to a counter or to a
 * check of the squad, supplies or zone. Sales are only counted by achieve_item_drone_sell_plus,
 * and achieve_item_drone_sell_chk grants them later. The zone_get methods answer in static flags
 * whether a reward is still to be had. The counters are static and capped at their goals.
 */
namespace Game;

/// <summary>What earns the achievements. Others report what happens by name; each report grants one at the most.</summary>
public sealed partial class achieve_script
{
    const int auto_goal = 15;
    const int fast_zone = 1200;                              // seconds
    const int fewest_machines = 4;

    /// <summary>
    /// Ascending by level, because team_lv_chk takes the first match. The number must be the one
    /// that the key stands for, or the check for won would look at another achievement; the digits
    /// in a key are not always the level. Grants also use this table to find the level of a number.
    /// </summary>
    static readonly (int level, int number, string key)[] team_levels =
    [
        (10, 22, "team_lv_22"), (20, 46, "team_lv_20"), (30, 23, "team_lv_23"), (40, 47, "team_lv_40"), (50, 24, "team_lv_24"),
        (60, 45, "team_lv_60"), (70, 48, "team_lv_70"), (80, 49, "team_lv_80"), (90, 57, "team_lv_90"),
    ];

    /// <summary>Who joins when a zone is cleared fast.</summary>
    static readonly string[] fast_hunters = ["", "friend_man_axe", "friend_girl_archer", "friend_man_doctor", "friend_girl_assasin", "friend_girl_plasma"];

    // answers of the questions below, read right after the call
    public static bool zone_show_friend_chk_bool, zone_show_inven_bool, zone_show_storage_bool;
    public static bool zone_show_gold_iron_dna_plus_bool, zone_show_upgrade_achieve_bool;

    /// <param name="what">"stage", "boss_kill", "gate_open", "team_lv", "supply", "drone_get" or "zone_clear".</param>
    public void achieve_chk(string what)
    {
        // An unknown name, or a report whose achievement is won already, falls through without
        // counting or saving.
        switch (what)
        {
            case "stage": stage_chk(); break;
            case "boss_kill" when !won(10): count_up(ref achieve_boss_kill, boss_goal, what); break;
            case "gate_open" when !won(9): count_up(ref achieve_gate_open, gate_goal, what); break;
            case "team_lv": team_lv_chk(); break;
            case "supply": supply_goal_chk(); break;
            case "drone_get" when !won(16) && drone_equip_string.StartsWith('5') && drone_equip_string.Contains("_ice_"): achieve_active("friend_girl_icegun"); break;
            case "zone_clear": zone_clear_chk(); break;
        }
    }

    void stage_chk()
    {
        achieve_stage_clear++;
        achieve_save();
        achieve_stage_clear = Math.Min(achieve_stage_clear, stage_goal);
        // Only one can be granted for a stage. The counter stays at its cap and the second test
        // uses >=, so a grant that was passed over is made up for at a later stage.
        if (!won(12) && achieve_stage_clear == stage_goal) achieve_active("magnet");
        else if (!won(14) && achieve_stage_clear >= auto_goal) achieve_active("auto");
    }

    void count_up(ref int counter, int goal, string reward_key)
    {
        // The count stops at the goal, so a report at the cap asks for the grant again as long as
        // it is not won.
        counter = Math.Min(counter + 1, goal);
        achieve_save();
        if (counter == goal) achieve_active(reward_key);
    }

    void team_lv_chk()
    {
        foreach ((int level, int number, string key) in team_levels)
        {
            // A team at level 30 with none of these won gets 22, 46 and 23 from three reports, one
            // each.
            if (game.team_lv < level || won(number)) continue;

            achieve_active(key);
            return;
        }
    }

    void supply_goal_chk()
    {
        // The weakest of places 1 to 5 decides: counts of 4, 4, 4, 4 and 3 earn the first two
        // steps over two reports, while the third waits for the last supply.
        int lowest = game.supply_manager_supply_script.supply_get_count[1..6].Min();
        if (!won(11)) grant_at(2, "supply_1");
        else if (!won(13)) grant_at(3, "supply_2");
        else if (!won(15)) grant_at(4, "supply_3");

        void grant_at(int level, string key)
        {
            if (lowest >= level) achieve_active(key);
        }
    }

    void zone_clear_chk()
    {
        // Also keeps the index into fast_hunters within its places.
        if (zone_now_int is < 1 or > 5) return;

        string fast = fast_hunters[zone_now_int];
        // The fast hunter goes first: zone 5 cleared in 1100 seconds with four machines brings
        // only that hunter, and the robot can follow at a later clear. Exactly 1200 seconds still
        // counts as fast.
        if (ui_script.battle_time_int <= fast_zone && !won(achieve_rewards.number_of(fast))) achieve_active(fast);
        else if (zone_now_int == 5 && !won(58) && machines_in_squad() >= fewest_machines) achieve_active("friend_robot_redbull");
    }

    /// <summary>
    /// Looks at filled slots only; a name that contains both words counts once.
    /// </summary>
    static int machines_in_squad() =>
        game.filled_slots(squad_slots).Select(static slot => game.man_hunter_script[slot].weapon_name).Count(static kind => kind.Contains("robot") || kind.Contains("animal"));

    // ---- sales: counted as they happen, granted when the screen closes

    /// <param name="what">"item_sell", "item_broken", "drone_sell" or "drone_broken".</param>
    public void achieve_item_drone_sell_plus(string what, int count)
    {
        switch (what)
        {
            case "item_sell": achieve_item_sell += count; break;
            case "item_broken": achieve_item_broken += count; break;
            case "drone_sell": achieve_drone_sell += count; break;
            case "drone_broken": achieve_drone_broken += count; break;
        }
        sales_cap();
    }

    /// <summary>
    /// Also run by achieve_load, so saved counts are held to the same limits. 499 sold and 5 more
    /// give 500.
    /// </summary>
    void sales_cap()
    {
        achieve_item_sell = Math.Min(achieve_item_sell, item_sell_max);
        achieve_drone_sell = Math.Min(achieve_drone_sell, drone_sell_max);
        achieve_item_broken = Math.Min(achieve_item_broken, item_broken_max);
        achieve_drone_broken = Math.Min(achieve_drone_broken, drone_broken_max);
    }

    /// <summary>
    /// Grants one per call, broken ones before sold ones. Capped counters keep their value, so
    /// another goal that has been met is granted by the next call.
    /// </summary>
    public void achieve_item_drone_sell_chk()
    {
        if (achieve_item_broken >= item_broken_max && !won(41)) achieve_active("item_broken_1");
        else if (achieve_drone_broken >= drone_broken_max && !won(42)) achieve_active("drone_broken_1");
        else if (achieve_item_sell >= item_sell_max && !won(43)) achieve_active("item_sell_1");
        else if (achieve_drone_sell >= drone_sell_max && !won(44)) achieve_active("drone_sell_1");
    }

    // ---- may a map still offer it?

    /// <summary>A hunter that joined by another way is not offered again.</summary>
    public void zone_get_friend_chk(string chk_name) => zone_show_friend_chk_bool = !owns(chk_name.Replace("friend_", ""));

    public void zone_get_inven_chk(string chk_name) => zone_show_inven_bool = !won_by(chk_name);
    public void zone_get_storage_chk(string chk_name) => zone_show_storage_bool = !won_by(chk_name);
    public void zone_get_gold_iron_dna_plus_chk(string chk_name) => zone_show_gold_iron_dna_plus_bool = !won_by(chk_name);
    public void zone_get_upgrade_achieve_chk(string chk_name) => zone_show_upgrade_achieve_bool = !won_by(chk_name);

    /// <summary>
    /// The record holds numbers, so the key is translated first.
    /// </summary>
    bool won_by(string reward_key) => won(achieve_rewards.number_of(reward_key));
}
