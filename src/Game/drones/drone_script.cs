using static Game.supply_script;

namespace Game;

/// <summary>The drones that the player owns, and what the equipped one can do.</summary>
public sealed partial class drone_script : screen_script
{
    const int rocket_team = 3, rocket_team_faster = 20;      // so many explosive members save so many percent of a rocket's wait
    const int whole_squad = 5;

    /// <summary>The grid holds the saved list.</summary>
    public static bool drone_max_set_bool;

    // The drone that drone_chk has read last: in battle the equipped one, whose hits count as owner 100.
    public static string drone_weap_name = "";
    public static int drone_weap_type_int = 1;
    public static int drone_power, drone_power_boss, drone_cri_atk;
    public static float drone_cri_rate;
    public static Wait drone_shot_wait_time = Wait.Seconds(0.5);

    /// <summary>What its options add to every hunter, in percent; the rates and the speed in tenths of a percent.</summary>
    public static int drone_man_hp_plus, drone_man_atk_plus, drone_man_def_plus, drone_man_cri_atk_plus;
    public static float drone_man_cri_rate_plus, drone_man_atk_spd_plus, drone_man_avoid_plus;

    // The special drone: owner 101.
    public static string drone_weap_name_2 = "";
    public static int drone_power_2, drone_power_boss_2, drone_cri_atk_2;
    public static float drone_cri_rate_2;
    public static Wait drone_shot_wait_time_2 = Wait.Seconds(0.5);

    int drone_option_atk_plus;                               // percent that its options and stars add to its own power

    public override void Created() => drone_max_set_bool = false;

    // ---- what a drone can do

    /// <summary>Works out the combat values of a drone; whoever reads them calls this first.</summary>
    /// <param name="drone_item_string">A saved drone; "" for none, which adds nothing; or only a type's name: then the options count as before.</param>
    public void drone_chk(string drone_item_string)
    {
        drone_record drone = drone_record.parse(drone_item_string);
        drone_weap_name = drone.type;
        drone_kind? kind = drone_kind.find(drone.type);
        if (kind == null || drone_item_string != kind.name) drone_option_chk(drone);
        if (kind == null) return;

        drone_cri_rate = kind.cri_rate;
        drone_cri_atk = kind.cri_atk;
        drone_weap_type_int = kind.weap_type;
        float wait = kind.wait[drone.grade - 1];
        if (kind.name == "rocket" && m_bonus_script.bomb_chk >= rocket_team) wait -= wait * rocket_team_faster / 100;
        drone_shot_wait_time = Wait.Seconds(wait);

        // Every bonus counts from the bare power, and is rounded down by itself.
        int power = kind.power[drone.grade - 1] + kind.level_power * (drone.level - 1);
        drone_power = power + share(supply_plus_1_atk) + share(artifact_script.artifact_atk_plus_int) + share(element_plus(kind.name)) + share(drone_option_atk_plus);
        drone_power_boss = drone_power + share(artifact_script.artifact_atk_plus_boss_int + achieve_script.boss_atk_plus);
        drone_power += drone_power * achieve_script.drone_power_plus / 100;

        int share(int percent) => power * percent / 100;
    }

    static int element_plus(string type) => type switch
    {
        "rocket" => supply_plus_18_bomb,
        "ice" => supply_plus_15_iceatk,
        "fire" => supply_plus_14_fireatk,
        "elect" => supply_plus_16_elecatk,
        _ => 0,
    };

    void drone_option_chk(drone_record drone)
    {
        drone_man_hp_plus = drone_man_atk_plus = drone_man_def_plus = drone_man_cri_atk_plus = 0;
        drone_man_cri_rate_plus = drone_man_atk_spd_plus = drone_man_avoid_plus = 0;
        drone_option_atk_plus = drone.atk_plus;
        foreach ((char letter, int value) in drone.options)
        {
            switch (letter)
            {
                case 'a': drone_man_hp_plus += value; break;
                case 'b': drone_man_atk_plus += value; break;
                case 'c': drone_man_def_plus += value; break;
                case 'd': drone_man_cri_rate_plus += value; break;
                case 'e': drone_man_cri_atk_plus += value; break;
                case 'f': drone_man_atk_spd_plus += value; break;
                case 'g': drone_man_avoid_plus += value; break;
            }
        }
    }

    // ---- who flies

    /// <summary>Sends out the drones of a battle. The equipped one comes last, so that the values stay its own.</summary>
    public void drone_battle_start_chk()
    {
        if (m_bonus_script.special_chk >= whole_squad) special_drone_start();
        if (!drone_record.is_drone(drone_equip_string) || map_script.map_select_string is "car_front" or "car_gold") return;

        drone_chk(drone_equip_string);
        game.drone_set_drone_active_script.drone_start();
    }

    /// <summary>A squad of nothing but elements gets a drone of its leader's element, as strong as the leader.</summary>
    void special_drone_start()
    {
        drone_weap_name_2 = leader.weap_type_chk_int switch { 2 => "fire", 3 => "ice", 4 => "elect", _ => "rocket" };
        drone_chk(drone_weap_name_2);
        drone_power_2 = skin_manager.man_power[1];
        drone_power_boss_2 = skin_manager.man_boss_power[1];
        (drone_cri_rate_2, drone_cri_atk_2, drone_shot_wait_time_2) = (drone_cri_rate, drone_cri_atk, drone_shot_wait_time);
        game.drone_set_drone_active_script.drone_start_special();
    }
}
