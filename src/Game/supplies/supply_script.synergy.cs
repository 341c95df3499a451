using static Game.damage_script;

namespace Game;

/// <summary>Which hunters have a synergy: those above level 5 whose own supply the run holds.</summary>
public sealed partial class supply_script
{
    /// <summary>From this level on a hunter's own supply wakes its synergy.</summary>
    public const int synergy_level = 6;

    const char best_class = '5';
    const int item_special = 5;                              // place of the special among an item's options

    /// <summary>The hunter whose synergy turrets fire.</summary>
    public static hunter_script? synergy_turret_hunter_script;
    public static hunter_script? synergy_man_axe_hunter_script;

    /// <summary>Slot that gets the credit for the protect circle.</summary>
    public static int protect_circle_man_num;

    /// <summary>Answers of <see cref="synergy_bool_chk"/>: the supply is there, and it also works at that level.</summary>
    public bool synergy_item_get_bool, synergy_chk_bool;

    /// <summary>Called when a hunter comes into a battle, is revived or enters a further wave.</summary>
    public void synergy_man_chk(int man_num)
    {
        if (game_state is not (states.battle or states.walk_start or states.car_start)) return;

        hunter_script hunter = game.man_hunter_script[man_num];
        damage_script_singleton.weapon_owner_set(hunter);
        if (hunter.weapon_name == "robot_circle")
        {
            protect_circle_target_obj = hunter.Object;
            protect_circle_man_num = man_num;
            StartRoutine(protect_circle_start_corou(hunter));
        }

        hunter.my_synergy_bool = false;
        if (hunter.hp_now <= 0 || hunter.man_lv < synergy_level || map_script.map_select_string is "car_front" or "car_gold") return;

        synergy_bool_chk(hunter.weapon_name, hunter.man_lv);
        if (synergy_chk_bool) synergy_start(hunter);

        // A guest has no supply of its own: its turrets come with the leader's synergy.
        if (game.man_6_string != "" && game.man_6_hunter_script is { weapon_name: "robot_submachinegun", hp_now: > 0 } guest && leader.my_synergy_bool)
            turrets_start(guest);
    }

    void synergy_start(hunter_script hunter)
    {
        hunter.my_synergy_bool = true;
        synergy_set(hunter.weapon_name, true);
        switch (hunter.weapon_name)
        {
            case "man_pistol":
                game.drone_set_drone_active_script.drone_start_man_pistol(hunter.player_bullet_num, hunter, hunter.weapon_name);
                break;
            case "girl_uzi":
                heal_ground_target_obj = hunter.Object;
                heal_ground_hunter_script = hunter;
                StartRoutine(heal_ground_start_corou());
                break;
            case "man_machinegun": hunter.shot_wait_set(); break;
            case "man_axe": synergy_man_axe_hunter_script = hunter; break;
            case "robot_submachinegun": turrets_start(hunter); break;
            case "man_flame": StartRoutine(fire_ground_walk_corou(hunter.Object, hunter)); break;
            case "animal_laser": player_control_script.dash_cool_time = dash_cool_laser; break;
            case "man_firegun": StartRoutine(fire_roll_start_corou(hunter.Object, hunter)); break;
            case "man_bomb": hunter.StartRoutine(hunter.bomb_mine_start_corou()); break;
        }
    }

    static void turrets_start(hunter_script hunter)
    {
        synergy_turret_hunter_script = hunter;
        hunter.StartRoutine(hunter.turret_start_corou());
    }

    /// <param name="hunter">A hunter string or only the kind.</param>
    public void synergy_bool_chk(string hunter, int level)
    {
        string supply = supply_kind.of_synergy(hunter.Split('*')[0]);
        synergy_item_get_bool = supply != "" && game.supply_string.Contains(supply + ",");
        synergy_chk_bool = synergy_item_get_bool && level >= synergy_level;
    }

    // ---- the special options of the best weapons

    /// <summary>Finds out anew what the squad's weapons add.</summary>
    public void item_special_chk()
    {
        item_sp_option_all_false();
        foreach (int slot in game.filled_slots(squad_slots))
        {
            if (slot > 1 && game.man_hunter_script[slot].hp_now < 1) continue;

            string[] hunter = game.man_string[slot].Split('*');
            foreach (string item in hunter.Skip(1).Take(2)) item_option_special_chk(hunter[0], item);
        }
    }

    static void item_option_special_chk(string kind, string item)
    {
        string[] fields = item.Split('_');
        if (fields is not [[best_class, ..], var type, _, _, _, var options, ..] || !type.Contains("weap")) return;

        string[] specials = options.Split('/');
        if (specials.Length > item_special) item_sp_option_set(kind, specials[item_special]);
    }

    /// <param name="special">"synergy" or "atk"; any other strengthens neither.</param>
    public static void item_sp_option_set(string kind, string special)
    {
        int face = hunter_kind.face_of(kind);
        if (special == "synergy") item_synergy[face] = true;
        else if (special == "atk") item_a[face] = true;
    }

    public void item_sp_option_all_false()
    {
        Array.Clear(item_synergy);
        Array.Clear(item_a);
    }
}
